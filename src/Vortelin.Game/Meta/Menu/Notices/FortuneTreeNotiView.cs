namespace Vortelin.Game;

/// <summary>Shows the way to the fortune tree's next level.</summary>
public sealed class FortuneTreeNotiView : InGameNotiView
{
    public required Label txtTittle;
    public required Label txtLevel;
    public required Label txtNextLevel;

    /// <summary>The tokens of an earlier one are no progress in the next.</summary>
    private int shownFestival;

    public override IN_GAME_NOTI NotiType => IN_GAME_NOTI.FORTUNE_TREE;

    public void Load(int row, int nextRow, int tokens, int tokensNeeded, int added)
    {
        imgIcon.Sprite = GameInformation.instance.FortuneTreeEventData.GetCurrentSeasonTreeData()?.LogoSprite;
        txtTittle.Text = Loc.Get(MainMenuScreenController.instance.GetFeatureName(FeatureKeys.FortuneTree));
        txtLevel.Text = Loc.Format("UI/FortuneTree/Level", row);
        txtNextLevel.Text = Loc.Format("UI/FortuneTree/Level", nextRow);
        var festival = DataManager.Instance.FortuneTreeOperatingSeason;
        Show(tokens, tokensNeeded, fromStart: festival != shownFestival);
        shownFestival = festival;
        ResourceFlyController.Instance.Play(ItemInfo.ItemID.FortuneToken, imgIcon, added);
    }

    /// <summary>The way home would close what the menu is presenting.</summary>
    protected override bool CanOpen => !MainMenuScreenController.instance.IsValidFlowQueue();

    protected override void Open() => MainMenuScreenController.Current?.ShowRoadGift();
}
