namespace Vortelin.Game;

/// <summary>Opens the mount screen, which is built anew each time and destroys itself when it closes.</summary>
public sealed class UIMountDetail_Manager : Component
{
    private const float SettleSeconds = 0.35f;

    public required Canvas canvas;
    public required ITemplate<UIMountDetail_Controller> assetController;
    public required ElementSprites scenery;
    public Action? callbackOnClose;

    static UIMountDetail_Manager() => GameLoop.ResetOnShutdown(() => instance = null);

    /// <summary>Null until the screen is first opened in a menu scene.</summary>
    public static UIMountDetail_Manager? instance
    {
        get => field.OrNull();
        private set;
    }

    /// <summary>Null while the screen is closed.</summary>
    public UIMountDetail_Controller? controller
    {
        get => field.OrNull();
        private set;
    }

    /// <summary>Opens the screen at a mount, by default the current one. A screen that is up is only refreshed.</summary>
    public Routine StartShow(
        MountDetail? mountDetail,
        Action? onClose = null,
        IControllerData? controllerData = null,
        Action? onShowCompleted = null
    )
    {
        callbackOnClose = onClose;
        var screen = controller ??= assetController.Create(Node);
        screen.SetCanvas(canvas);
        screen.InitData(controllerData);
        return StartRoutine(Show());

        IEnumerator Show()
        {
            if (screen.isShowing)
                screen.RefreshUncovered();
            else
                yield return screen.StartShow(mountDetail ?? screen.mountDetail, OnClose);
            yield return Wait.Seconds(SettleSeconds);
            onShowCompleted?.Invoke();
        }
    }

    public void OnClose()
    {
        callbackOnClose?.Invoke();
        StartHide();
    }

    public Routine? StartHide() => controller?.StartHide();

    protected override void OnCreate() => instance = this;
}
