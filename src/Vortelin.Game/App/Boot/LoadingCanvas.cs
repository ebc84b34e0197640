namespace Vortelin.Game;

/// <summary>The busy overlay that covers the screen during a scene change or any other wait.</summary>
public sealed class LoadingCanvas : Singleton<LoadingCanvas>
{
    /// <summary>An opaque sheet that hides a scene while it is being built.</summary>
    public required Node sceneCover;

    public bool IsShowing => Node.IsActive;

    public void Show()
    {
        sceneCover.SetActive(SceneLoader.isLoading);
        Node.SetActive(true);
    }

    public void Hide() => Node.SetActive(false);

    protected override void OnRegistered() => Hide();
}
