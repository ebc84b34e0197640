/*
 * Contacts keep a list of the enemy colliders inside the zone, and the Hurt routine goes through
 * that list at each tick. Movement is separate: SetUpMove runs a tween to a point, while
 * SetUpFollow runs a routine that trails an enemy. SelfDestruction either ends the zone at once or
 * first stops the routines and the particles and leaves after a short fade.
 */
namespace Vortelin.Game;

/// <summary>
/// A zone that hurts everything inside it ten times a second. It can travel to a point or ride on an enemy.
/// </summary>
public sealed class ExplosionType02Controller : ExplosionController, IContactEnter, IContactExit
{
    /// <summary>As a <c>timeToSelfDestruction</c>: it ends when it arrives.</summary>
    public const float UntilArrival = -1;
    public const float FadeSeconds = 0.5f;

    /// <summary>Physics steps between two ticks. Frames would make them rarer at some frame rates.</summary>
    private const int TickSteps = 5;
    private const float FollowSmoothing = 0.1f;

    public bool followTarget;

    /// <summary>Lets its particles die out before it leaves.</summary>
    public bool destroyParticleBeforeSelfDestruction;
    public List<ParticleEmitter> myParticleSystem = [];

    private readonly List<Collider> collidedWithMe = [];
    private Tween? moveTween;
    private Routine? actionFollow;
    private bool isFading;

    public override bool canFollowTarget => followTarget;

    public override void ResetData()
    {
        base.ResetData();
        collidedWithMe.Clear();
        isFading = false;
    }

    public override void SetUpMove(Vector2 destination, float speed)
    {
        moveTween?.Kill();
        // The tween takes a time, not a speed: 6 units at speed 3 take 2 seconds.
        moveTween = Node.TweenPosition(destination, Vector2.Distance(Position, destination) / speed);
        if (timeToSelfDestruction == UntilArrival)
            moveTween.OnComplete(SelfDestruction);
    }

    public override void SetUpFollow(IEnemyController target)
    {
        // While one follow is running, a call with another target is ignored.
        if (!actionFollow.IsActive)
            actionFollow = StartRoutine(Follow(target));
    }

    public override void SelfDestruction()
    {
        // A second call during the fade would otherwise schedule the end twice.
        if (isFading)
            return;
        if (!destroyParticleBeforeSelfDestruction)
        {
            base.SelfDestruction();
            return;
        }
        isFading = true;
        StopAllRoutines();
        collidedWithMe.Clear();
        SetBurning(false);
        After(FadeSeconds, base.SelfDestruction);
    }

    void IContactEnter.OnContactEnter(Collider other)
    {
        if (other.Tag == Tags.Enemy)
            collidedWithMe.Add(other);
    }

    void IContactExit.OnContactExit(Collider other) => collidedWithMe.Remove(other);

    protected override void OnExplode()
    {
        // A zone that ends on arrival must not also end by timer. The &= can only clear
        // autoDestroy, so one that was already off stays off.
        autoDestroy &= timeToSelfDestruction != UntilArrival;
        SetBurning(true);
        StartRoutine(Hurt());
        base.OnExplode();
    }

    private void SetBurning(bool isBurning)
    {
        bulletInfo.mainCollider?.Enabled = isBurning;
        foreach (var emitter in myParticleSystem)
            emitter.IsEmitting = isBurning;
    }

    private IEnumerator Hurt()
    {
        while (true)
        {
            for (var step = 0; step < TickSteps; step++)
                yield return Wait.PhysicsStep;
            // Goes by index because a tick may make a collider leave the list, and a foreach would
            // throw when the list changes under it.
            for (var i = 0; i < collidedWithMe.Count; i++)
            {
                if (Targets.EnemyBehind(collidedWithMe[i]) is { } enemy)
                    Tick(enemy);
            }
        }
    }

    private IEnumerator Follow(IEnemyController target)
    {
        // SmoothDamp carries its speed from frame to frame in this variable, so it has to outlive
        // the loop's passes.
        var velocity = Vector2.Zero;
        while (target.Node.IsActive && target.hp > 0)
        {
            // The zone waits in place while its target is off screen and takes up the chase when
            // it is back.
            if (Targets.IsOnScreen(target))
                Position = Vector2.SmoothDamp(Position, target.Position, ref velocity, FollowSmoothing);
            yield return null;
        }
    }
}
