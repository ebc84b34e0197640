namespace Vortelin.Game;

/// <summary>The busy overlay that covers the screen during a scene change or any other wait.</summary>
public sealed class LoadingCanvas : Singleton<LoadingCanvas>
{
    /// <summary>An opaque sheet that hides a scene while it is being built.</summary>
    public required Node sceneCover;
    public required Canvas canvas;

    public bool IsShowing => Node.IsActive;

    public void Show()
    {
        sceneCover.SetActive(SceneLoader.isLoading);
        // What the player has asked of a popup takes no second press.
        if (PopupManager.Current is { IsAsking: true })
            canvas.SortingOrder = CanvasOrder.LoadingOverPopups;
        Node.SetActive(true);
    }

    /// <summary>Goes below the popups, since one that opens during a wait tells how it went.</summary>
    public void MakeWayForPopup() => canvas.SortingOrder = CanvasOrder.Loading;

    /// <summary>During a scene change it stays, whatever other wait has ended.</summary>
    public void Hide()
    {
        Node.SetActive(SceneLoader.isLoading);
        canvas.SortingOrder = CanvasOrder.Loading;
    }

    protected override void OnRegistered() => Hide();
}
