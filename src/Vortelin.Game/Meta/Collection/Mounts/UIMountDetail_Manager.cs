namespace Vortelin.Game;

/// <summary>Opens the mount screen, which is built anew each time and destroys itself when it closes.</summary>
public sealed class UIMountDetail_Manager : Component
{
    public required Canvas canvas;
    public required ITemplate<UIMountDetail_Controller> assetController;
    public required ElementSprites scenery;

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
    public void StartShow(MountDetail? mountDetail, IControllerData controllerData)
    {
        var screen = controller ??= assetController.Create(Node);
        screen.SetCanvas(canvas);
        screen.InitData(controllerData);
        if (screen.isShowing)
            screen.RefreshUncovered();
        else
            screen.StartShow(mountDetail ?? screen.mountDetail, () => StartHide());
    }

    public Routine? StartHide() => controller?.StartHide();

    protected override void OnCreate() => instance = this;
}
