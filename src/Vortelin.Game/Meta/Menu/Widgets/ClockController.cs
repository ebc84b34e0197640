namespace Vortelin.Game;

/// <summary>A little clock beside a countdown, whose hand moves on with every second.</summary>
public sealed class ClockController : Component
{
    private const float DegreesPerTick = 45;

    public required Node needle;

    public void Tick()
    {
        needle.CompleteTweens();
        needle.TweenLocalRotation(needle.LocalRotation - DegreesPerTick, 0.2f);
    }
}
