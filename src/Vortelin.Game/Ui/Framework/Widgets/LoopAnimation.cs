/*
 * Enabling switches the animator off, and a real-time tween switches it on 0.2 seconds later for
 * the first play. OnUpdate counts _timer down from the moment of enabling, not from that first
 * play, and replays the state whenever it runs out.
 */
namespace Vortelin.Game;

/// <summary>Replays one state of an animator at a fixed interval, to catch the eye now and then.</summary>
public sealed class LoopAnimation : Component
{
    private const float StartDelay = 0.2f;

    public required Animator animator;
    public required string AnimKey;
    public required float LoopInterval;

    private float _timer;
    private Tween? delayTween;

    public void ForceStop()
    {
        // A pending Begin would switch the animator back on after the stop.
        delayTween?.Kill();
        animator.PlayNow(AnimKey);
        animator.Enabled = false;
        Node.Scale = Vector2.One;
        Node.LocalPosition = new Vector2(Node.LocalPosition.X, 0);
    }

    protected override void OnEnable()
    {
        _timer = LoopInterval;
        animator.Enabled = false;
        delayTween?.Kill();
        delayTween = Tween.After(StartDelay, Begin).For(this).InRealTime();
    }

    protected override void OnUpdate()
    {
        _timer -= Time.Delta;
        if (_timer > 0)
            return;

        _timer = LoopInterval;
        animator.Play(AnimKey);
    }

    private void Begin()
    {
        animator.Enabled = true;
        animator.Play(AnimKey);
    }
}
