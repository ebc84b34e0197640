namespace Vortelin.Game;

/// <summary>The parameters of the notice before an interstitial.</summary>
public sealed class GuiAdsNotifyData : BaseUIData
{
    /// <summary>Shows the ad. It is handed the action that closes the notice.</summary>
    public Action<Action>? OnShowAdsAction;
}

/// <summary>Tells the player that an interstitial is coming, and starts it after a moment or at a tap.</summary>
public sealed class GuiAdsNotify : GuiBase
{
    private const float DimAlpha = 0.9f;

    public float showDuration = 2;

    private readonly BackKeyPlace backKey = new();
    private GuiAdsNotifyData? _data;
    private Routine? _onFinishGuiHandle;

    public bool IsShow { get; private set; }

    public override void InitData(IControllerData? data)
    {
        _data = data as GuiAdsNotifyData;
        ApplyOrderLayer(_data);
    }

    public override void Show()
    {
        if (IsShow)
            return;

        IsShow = true;
        Node.SetActive(true);
        backKey.Take($"{nameof(GuiAdsNotify)}_{nameof(OnClickButtonMain)}", OnClickButtonMain);
        StartRoutine(CommonTweenFunction.ShowWithFadeValue(contentPanel, backgroundImg, DimAlpha));
        _onFinishGuiHandle = After(showDuration, OnHide);
    }

    public void OnClickButtonMain()
    {
        _onFinishGuiHandle?.Stop();
        if (IsShow)
            OnHide();
    }

    private void OnHide()
    {
        if (_data is not { OnShowAdsAction: { } showAds } data)
            return;

        data.OnShowAdsAction = null;
        showAds(() =>
        {
            IsShow = false;
            backKey.Leave();
            Hide(() => data.onHideComplete?.Invoke(data.UIKey));
        });
    }
}
