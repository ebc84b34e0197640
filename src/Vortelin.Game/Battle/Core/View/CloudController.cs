namespace Vortelin.Game;

/// <summary>
/// The bank of cloud that the mount flies through between two stages, in the colours of the land that it leaves. Its node is off
/// at all other times.
/// </summary>
public sealed class CloudController : Component
{
    private const float PuffsPerSecond = 15;
    private const float FadeDuration = 2;

    public required ParticleEmitter cloud;
    public required SpriteRenderer fog;

    /// <summary>Any tile of the ground: its drawing names the land.</summary>
    public required SpriteRenderer ground;

    /// <summary>The clouds of the land below, which also say what colour its fog has.</summary>
    public Sprite? LandClouds => ground.Sprite?.Data("land") is { } land ? Sprite.Load($"Lands/{land}/clouds") : null;

    public void ResetData()
    {
        StopAllRoutines();
        Tween.KillAll(fog);
        fog.Alpha = 0;
    }

    /// <summary>Calls back once the view is covered. A second call before that replaces the first.</summary>
    public void Show(Func<Routine?>? _onFinished)
    {
        ResetData();
        cloud.Sprite = LandClouds;
        if (cloud.Sprite?.Data("fog") is { } colour)
            fog.Color = Color.Hex(colour).SetAlpha(0);
        Node.SetActive(true);
        cloud.Rate = PuffsPerSecond;
        fog.TweenAlpha(1, FadeDuration).OnComplete(() => _onFinished?.Invoke());
    }

    public void Hide(Func<Routine?>? _onFinished)
    {
        Tween.KillAll(fog);
        cloud.Rate = 0;
        fog.TweenAlpha(0, FadeDuration).OnComplete(() => StartRoutine(SwitchOffAfter(_onFinished)));
    }

    private IEnumerator SwitchOffAfter(Func<Routine?>? onFinished)
    {
        yield return onFinished?.Invoke();
        Node.SetActive(false);
    }
}
