namespace Vortelin.Game;

/// <summary>The parameters of the notice before an interstitial.</summary>
public sealed class GuiAdsNotifyData : BaseUIData
{
    /// <summary>Shows the ad. It is handed the action that closes the notice.</summary>
    public Action<Action>? OnShowAdsAction;
}

/// <summary>Tells the player that an interstitial is coming, and starts it after a moment or at a tap.</summary>
public sealed class GuiAdsNotify : BackKeyPanel
{
    private const float DimAlpha = 0.9f;

    public float showDuration = 2;

    private Routine? _onFinishGuiHandle;

    protected override string BackKeyEntry => $"{nameof(GuiAdsNotify)}_{nameof(OnClickButtonMain)}";

    public override void OnCloseClicked() => OnClickButtonMain();

    public void OnClickButtonMain()
    {
        _onFinishGuiHandle?.Stop();
        OnHide();
    }

    protected override IEnumerator Unfold() =>
        CommonTweenFunction.ShowWithFadeValue(contentPanel, backgroundImg, DimAlpha, OnShown);

    protected override void OnOpening() => _onFinishGuiHandle = After(showDuration, OnHide);

    private void OnHide()
    {
        if (_uiControllerData is not GuiAdsNotifyData { OnShowAdsAction: { } showAds } data)
            return;

        data.OnShowAdsAction = null;
        showAds(() => Hide());
    }
}
