namespace Vortelin.Game;

/// <summary>Offers a mount for diamonds to a player who lacks its soul stones.</summary>
public sealed class UIMountDetailQuickSummon_Controller : MountScreenPart
{
    private const string BackKeyEntry = "UIMountDetailQuickSummon_Controller_OnButtonBackClicked";

    public required Label txtName;
    public required IReadOnlyList<Node> stars;
    public required Image imgAvatar;
    public required Image imgSoulstone;
    public required Label txtSummonPrice;
    public required Label txtQuickSummonPrice;
    public required Label txtCurrentSoulstone;
    public required Label txtTotalSoulstone;
    public required Node panelContents;
    public required Image imageBackground;
    public required Button buttonBack;
    public Action? onQuickSummonClicked;

    public void Show(MountDetail mountDetail)
    {
        PressBackKeyController.instance.RegisterCallback(BackKeyEntry, OnButtonBackClicked);
        var info = mountDetail.myInfo;
        txtName.Text = info.mountName;
        stars.ShowFirst(info.basicLevelEvolution);
        imgAvatar.Sprite = info.models[info.basicLevelEvolution - 1].modelSprite;
        imgSoulstone.Sprite = info.shardIcon;
        txtQuickSummonPrice.Text = $"{mountDetail.diamondNeedToSummon}";
        txtCurrentSoulstone.Text = $"{mountDetail.soulStone}";
        txtTotalSoulstone.Text = $"{mountDetail.numSoulStonesNeedToSummon}";
        txtSummonPrice.Text = $"{mountDetail.goldNeedToSummon}";
        Restart(CommonTweenFunction.Show(panelContents, imageBackground, buttonBack));
    }

    public void Hide(Action? onFinished = null)
    {
        PressBackKeyController.instance.RemoveCallback(BackKeyEntry);
        Restart(CommonTweenFunction.Hide(panelContents, imageBackground, buttonBack, Finish));

        void Finish()
        {
            Node.SetActive(false);
            onFinished?.Invoke();
        }
    }

    public void OnButtonSummonClick() => PopupManager.Toast("MountPetDetail/Not enough soulstones");

    public void OnButtonQuickSummonClick()
    {
        if (Player.Diamond < Mount.diamondNeedToSummon)
            ApplicationManager.instance.PromptForBuyDiamond(Mount.diamondNeedToSummon);
        else
            Hide(onQuickSummonClicked);
    }

    public void OnButtonBackClicked() => Hide();

    protected override void OnDestroy() => PressBackKeyController.Current?.RemoveCallback(BackKeyEntry);
}
