/*
 * A leap is a single tween sequence, and whether attackTween is alive is all that records it:
 * Attack refuses to start another while it runs, and the gun's delay stands still. The position
 * has two possible drivers, the formation's follow step and the tween, so Attack leaves the
 * formation before it moves and joins again when the sequence completes. The two concrete monsters
 * differ only in what calls Attack, a hit or a timer.
 */
namespace Vortelin.Game;

/// <summary>Fires from its place in the formation, and leaves it to leap at the player.</summary>
public abstract class LeapingMonster : FormationMonster
{
    private const float WindUpDelay = 0.1f;

    public required DelayedGun weapon;
    public required FindTargetController findTarget;

    /// <summary>Units a second.</summary>
    public float jumpSpeed = 2;

    private Tween? attackTween;

    public override TypeEnemy typeEnemy => TypeEnemy.Monster_03;
    public bool IsLeaping => attackTween is { IsAlive: true };

    public override void InstallExtras() => InstallGuns([weapon.gun], weapon.listRandomSfxShot);

    /// <summary>Backs off, leaps at the target, and returns.</summary>
    public override void Attack()
    {
        if (!IsAlive || IsLeaping || !didFinishIntroPath || findTarget.FindTarget() is not { } found)
            return;
        var (home, target) = (Position, found.Position);
        // From home (0, 4) to a target at (3, -2) this gives (0.5, 5), a little towards the target
        // sideways and a sixth of the height difference upwards.
        var windUp = home + new Vector2(Math.Min((target.X - home.X) / 2, 0.5f), (home.Y - target.Y) / 6);
        // didFinishIntroPath stays true during the leap, so the follow step would otherwise keep
        // pulling the monster back to its slot against the tween.
        LeaveFormation();
        attackTween = Tween
            .Sequence(Node)
            .Rest(WindUpDelay)
            .Then(Move(home, windUp, jumpSpeed / 3).Eased(Ease.OutQuad))
            .Then(Move(windUp, target, jumpSpeed).Eased(Ease.InCubic))
            .Then(Move(target, home, jumpSpeed).Linear())
            .OnComplete(JoinFormation);
        // OnPaceChanged reaches only a tween that exists already, so a leap begun under a slow has
        // to take the pace here.
        attackTween.TimeScale = Pace;
    }

    protected override void OnIntroPathFinished()
    {
        base.OnIntroPathFinished();
        weapon.StartShot(this, () => IsLeaping);
    }

    protected override void OnPaceChanged()
    {
        base.OnPaceChanged();
        attackTween?.TimeScale = Pace;
    }

    private Tween Move(Vector2 from, Vector2 to, float speed) =>
        Node.TweenPosition(to, Vector2.Distance(from, to) / speed);
}

/// <summary>Leaps whenever it is hit.</summary>
public sealed class MonsterCS03Controller : LeapingMonster
{
    public override void SetUpHit(IBulletInfo? bulletInfo, Vector2 posOfHit)
    {
        base.SetUpHit(bulletInfo, posOfHit);
        // Hits during a leap change nothing about it, since Attack returns while IsLeaping is
        // true.
        Attack();
    }
}

/// <summary>Leaps by the clock.</summary>
public sealed class MonsterCS03Controller2 : LeapingMonster
{
    /// <summary>X is the least delay before the first leap and Y the greatest.</summary>
    public Vector2 baseStartAttackDelay;

    /// <summary>Leaps a second.</summary>
    public float attackSpeed;

    protected override void OnIntroPathFinished()
    {
        base.OnIntroPathFinished();
        StartRoutine(DoActionAttack());
    }

    private IEnumerator DoActionAttack()
    {
        yield return DelayedGun.Delay(this, Rng.Range(baseStartAttackDelay.X, baseStartAttackDelay.Y));
        while (true)
        {
            Attack();
            // At 0.5 leaps a second and a level multiplier of 2 this waits 1 second. Unlike the
            // first delay it leaves Pace out, and a call that comes during a leap is dropped, not
            // queued.
            yield return Wait.Seconds(1 / attackSpeed / attackSpeedMulplierThisLevel);
        }
    }
}
