namespace Vortelin.Game;

/// <summary>The small spinner shown while a screen is being built. Shows and hides are not counted.</summary>
public sealed class MiniLoading : Singleton<MiniLoading>
{
    public void ShowLoading() => Node.SetActive(true);

    public void HideLoading() => Node.SetActive(false);

    protected override void OnRegistered() => HideLoading();
}
