/*
 * Keeps its own velocity and integrates it in the physics step while isFalling is set. Hits reach
 * that velocity through SetUpKnockBack, which replaces the usual push with a new upward speed. It
 * ends by exploding, by a skill hit that kills it without a blast, or by dropping below the view.
 */
namespace Vortelin.Game;

/// <summary>
/// A lit bomb that falls, bounces off the sides and is batted up by shots. Its animation sets it off. It counts as no
/// enemy, and nothing slows, freezes or pulls it.
/// </summary>
public sealed class Monster21BombController : IMonsterController
{
    public Vector2 velocity;
    public Vector2 acceleration;

    /// <summary>The upward speed that a hit gives it.</summary>
    public float knockBackMagnitudeOnHit;
    public ITemplate? explosionPrefab;
    public float explosionDamage;

    private Vector2 currentVelocity;
    private bool isFalling;

    public override void Run()
    {
        base.Run();
        SetUpMove();
    }

    public void SetUpMove()
    {
        // A call in mid-fall is ignored and keeps the speed gained. After a pause the fall starts
        // again from the designed velocity, not from the speed it had.
        if (isInstalled && !isFalling)
            (currentVelocity, isFalling) = (velocity, true);
    }

    public void Explode()
    {
        // A bomb that has died already must not go off as well, and a second call makes no second
        // blast.
        if (!IsAlive)
            return;
        Detonate(explosionPrefab, explosionDamage)?.bulletInfo.style = IBulletInfo.BulletStyle.Monster21Bomb;
        SetUpDie();
    }

    public override void SetUpHit(IBulletInfo? bulletInfo, Vector2 posOfHit)
    {
        if (!IsAlive || !canBeDamaged)
            return;
        if (bulletInfo?.style == IBulletInfo.BulletStyle.skill)
        {
            SetUpDie();
            return;
        }
        base.SetUpHit(bulletInfo, posOfHit);
        // Over a time of 1 the distance equals the speed, so a magnitude of 6 sends it up at 6
        // units a second.
        if (state == State.attack && !isKnockBackByBullet && IsInView)
            SetUpKnockBack(1, new Vector2(0, knockBackMagnitudeOnHit));
    }

    public override void SetUpKnockBack(float time, Vector2 knockBackRange)
    {
        if (IsAlive)
            currentVelocity = new(0, knockBackRange.Y / time);
    }

    public override void SetUpSlow(float time, float percentSpeedSlow) { }

    public override void SetUpFreeze(float time) { }

    public override void SetUpGravitated(GravityInfo gravityInfo) { }

    public override void PauseMoving() => isFalling = false;

    public override void ResumeMoving() => SetUpMove();

    public override void CountTotalEnemiesSummoned() { }

    public override void CountTotalEnemiesKilled() { }

    public override void ResetData()
    {
        base.ResetData();
        // Left set, it would make SetUpMove refuse to start the bomb when the pool hands it out
        // again.
        isFalling = false;
    }

    /// <summary>
    /// Worked out anew at each update, so a bomb outside the view takes no hits, even after it has
    /// been inside.
    /// </summary>
    protected override void OnUpdate() => canBeDamaged = state != State.none && IsInView;

    protected override void OnPhysicsStep()
    {
        if (!isFalling)
            return;
        currentVelocity += acceleration * Time.FixedDelta;
        Position += currentVelocity * Time.FixedDelta;

        // Past a side, the sideways speed is pointed inwards, not merely flipped: at an offset of
        // 3.2 with a half width of 3, both 2 and -2 become -2. A bomb still outside on the next
        // step therefore keeps coming back. The top has no limit.
        var (offset, half) = (Position - Camera.Main.Position, Constant.HalfSizeOfCamera());
        if (offset.Y < -half.Y - 1)
            DestroyEnemy();
        else if (Math.Abs(offset.X) > half.X)
            currentVelocity.X = -Math.Sign(offset.X) * Math.Abs(currentVelocity.X);
    }
}
