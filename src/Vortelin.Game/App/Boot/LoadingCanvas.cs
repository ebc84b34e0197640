namespace Vortelin.Game;

/// <summary>The busy overlay that covers the screen during a scene change or any other wait.</summary>
public sealed class LoadingCanvas : Singleton<LoadingCanvas>
{
    public bool IsShowing => Node.IsActive;

    public void Show() => Node.SetActive(true);

    public void Hide() => Node.SetActive(false);

    protected override void OnRegistered() => Hide();
}
