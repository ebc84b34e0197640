/*
 * Steers by a direction whose signs flip at the edges, while the base class calls Advance with the
 * paced time and Launch for each child. SetUpHit starts a short pop and cuts speedMultiplierByHit,
 * which Advance then restores. The pop's tween also serves as a lock: while it lives, Advance
 * doesn't move the body.
 */
namespace Vortelin.Game;

/// <summary>Drifts down, bouncing off the sides and the top. Hits make it flinch and lose its speed for a while.</summary>
public sealed class Monster50Controller : SplittingMonster<Monster50Controller>
{
    private const float EntryY = 7;
    private const float EntrySpread = 3;
    private const float EntryHaste = 4;
    private const float SpeedWhenHit = 0.2f;
    private const float RecoveryPerSecond = 0.3f;
    private const float PopScale = 1.4f;
    private const float PopSeconds = 0.06f;
    private const float PopNudge = 0.02f;

    /// <summary>The part that pops when it is hit.</summary>
    public required Node hitEffectTaker;

    private Vector2 direction;
    private float speedMultiplierByHit = 1;
    private Tween? hitEffectTween;

    public override TypeEnemy typeEnemy => TypeEnemy.Monster_50;

    public override void InstallExtras()
    {
        base.InstallExtras();
        (speedMultiplierByHit, hitEffectTaker.Scale) = (1, Vector2.One);
        Position = new(Rng.Range(-EntrySpread, EntrySpread), EntryY);
        // Not normalized: with X at 1, it covers about 1.41 times the distance of a straight fall.
        direction = new(Rng.Range(-1f, 1f), -1);
    }

    public override void SetUpHit(IBulletInfo? bulletInfo, Vector2 posOfHit)
    {
        if (!isInstalled || state == State.intro)
            return;
        base.SetUpHit(bulletInfo, posOfHit);
        Pop();
        if (state == State.attack && !isKnockBackByBullet)
            speedMultiplierByHit = SpeedWhenHit;
    }

    protected override void Advance(float seconds)
    {
        // From 0.2 back to 1 takes 0.8 / 0.3, about 2.7 seconds. It recovers during a pop too.
        speedMultiplierByHit = Math.Min(speedMultiplierByHit + RecoveryPerSecond * seconds, 1);
        if (hitEffectTween is { IsAlive: true })
            return;
        Position +=
            direction * (moveSpeed * SpeedFactor * speedMultiplierByHit * (canBeDamaged ? 1 : EntryHaste) * seconds);
        direction.X = OffTheSides(direction.X);
        // Forced downwards, not flipped, so that a second frame above the edge doesn't send it up
        // again.
        if (Box.Top > Field.Top)
            direction.Y = -Math.Abs(direction.Y);
    }

    protected override void Launch(Monster50Controller child, int childIndex)
    {
        child.Install(hpLevel, atkLevel, childIndex);
        // Set after Install, so that the downward direction from InstallExtras doesn't replace
        // this upward one.
        child.direction = new(Rng.Range(-1f, 1f), 1);
    }

    private void Pop()
    {
        hitEffectTween?.Kill();
        myAnimator?.Speed = 0;
        hitEffectTaker.Scale = new(PopScale);
        hitEffectTween = Tween
            .Sequence(Node)
            .Then(hitEffectTaker.TweenScale(1, PopSeconds))
            .With(Node.TweenY(PopNudge, PopSeconds).Relative())
            .OnComplete(RefreshAnimatorSpeed);
    }
}
