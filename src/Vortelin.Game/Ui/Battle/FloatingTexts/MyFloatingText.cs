/*
 * Show records where the text stands and draws a random slip; from then on OnUpdate derives
 * position and alpha from the age alone, until the node goes back to its pool.
 */
namespace Vortelin.Game;

/// <summary>A text that slips aside, sinks a little and fades. It moves itself, so that a kill allocates no tweens.</summary>
public sealed class MyFloatingText : Component
{
    private const float LifeTime = 1.3f;
    private const float SlipSpeed = 0.3f;
    private const float SinkTime = 1;

    private static readonly Rect SlipRange = Rect.FromCorners(new(-0.2f, -0.02f), new(0.2f, 0.01f));
    private static readonly Vector2 Sink = new(0.1f, -0.2f);

    public required WorldText tmPro;

    private Vector2 origin;
    private Vector2 slip;
    private float age;

    public void Show(string content)
    {
        (tmPro.Text, tmPro.Alpha, origin, age) = (content, 1, Position, 0);
        slip = SlipRange.PointAt(new(Rng.Cosmetic.Value, Rng.Cosmetic.Value));
    }

    public void SelfDestruction()
    {
        // An inactive node is left alone, so a repeated call doesn't release it twice.
        if (Node.ActiveSelf)
            Pool.Release(Node);
    }

    protected override void OnUpdate()
    {
        age += Time.Delta;
        // A longer slip takes longer, up to about 0.67 s, and the sink starts when it ends. The
        // sink needs 1 s more, so a far slip is released at 1.3 s, before it has fully sunk.
        var slipTime = slip.Length() / SlipSpeed;
        var sink = slip.X > 0 ? Sink : Sink.SetX(-Sink.X);
        Position = origin + slip * Share(0, slipTime) + sink * Share(slipTime, slipTime + SinkTime);
        tmPro.Alpha = 1 - Ease.InSine.Evaluate(Maths.Clamp01(age / LifeTime));
        if (age >= LifeTime)
            SelfDestruction();
    }

    private float Share(float start, float end) => Ease.OutQuad.Evaluate(Maths.InverseLerp(start, end, age));
}
