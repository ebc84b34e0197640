namespace Vortelin.Game;

/// <summary>The small spinner shown while a screen is being built. Shows and hides are not counted.</summary>
public sealed class MiniLoading : Singleton<MiniLoading>
{
    /// <summary>Builds a screen under the spinner, which stays until the screen's pictures have been drawn.</summary>
    public static T Build<T>(Func<T> create)
    {
        var spinner = Instance;
        spinner.ShowLoading();
        spinner.StopAllRoutines();
        spinner.StartRoutine(spinner.HideWhenDrawn());
        return create();
    }

    public void ShowLoading() => Node.SetActive(true);

    public void HideLoading() => Node.SetActive(false);

    protected override void OnRegistered() => HideLoading();

    private IEnumerator HideWhenDrawn()
    {
        // Its pictures are asked for as it unfolds.
        yield return Wait.RealSeconds(CommonTweenFunction.ShowDuration);
        yield return Wait.While(() => SpriteAtlas.IsBehind);
        HideLoading();
    }
}
