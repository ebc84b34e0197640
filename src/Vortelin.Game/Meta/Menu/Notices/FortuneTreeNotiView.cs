namespace Vortelin.Game;

/// <summary>Shows the way to the fortune tree's next level.</summary>
public sealed class FortuneTreeNotiView : InGameNotiView
{
    public required Label txtTittle;
    public required Label txtLevel;
    public required Label txtNextLevel;

    public override IN_GAME_NOTI NotiType => IN_GAME_NOTI.FORTUNE_TREE;

    public void Load(int row, int nextRow, int tokens, int tokensNeeded, int added)
    {
        imgIcon.Sprite = GameInformation.instance.FortuneTreeEventData.GetCurrentSeasonTreeData()?.LogoSprite;
        txtTittle.Text = Loc.Get(MainMenuScreenController.instance.GetFeatureName(FeatureKeys.FortuneTree));
        txtLevel.Text = Loc.Format("UI/FortuneTree/Level", row);
        txtNextLevel.Text = Loc.Format("UI/FortuneTree/Level", nextRow);
        Show(tokens, tokensNeeded);
        ResourceFlyController.Instance.Play(ItemInfo.ItemID.FortuneToken, imgIcon, added);
    }

    protected override bool TryOpen()
    {
        if (MainMenuScreenController.instance.IsValidFlowQueue())
            return false;
        PressBackKeyController.instance.NavigateToHomeScreen(() => MainMenuScreenController.Current?.ShowRoadGift());
        return true;
    }
}
