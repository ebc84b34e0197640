namespace Vortelin.Game;

/// <summary>Fires two spirals and three volleys of crystals, and then bounces round the whole view.</summary>
public class MiniBoss14Controller : MiniBossController
{
    private const int Spirals = 2;
    private const int CrystalVolleys = 3;

    /// <summary>How near its centre comes to an edge of the view.</summary>
    private const float BounceMargin = 0.5f;

    public required GunController gunSpiral;
    public required GunController gunCrystal;
    public float bouncingAttackDuration = 6;
    public float bouncingAttackMoveSpeed = 4;
    public float moveDurationBetweenAttacks = 1;
    public float delayAfterShootCrystal = 1;

    /// <summary>Its up direction is that of the bounce, and carries over to the next one.</summary>
    public required Node compass;

    public override TypeEnemy typeEnemy => TypeEnemy.MiniBoss_14;

    protected Func<IEnumerator>[] Attacks => [MoveAndShootSpiralRoutine, MoveAndShootCrystalsRoutine, MoveAndBounce];

    /// <summary>Bounces for some seconds beside whatever else it does.</summary>
    public Routine Bounce(float time) => StartRoutine(MoveAndBounce(time));

    protected override IEnumerator DoActionAttack() => FightInTurn(Attacks);

    private IEnumerator MoveAndShootSpiralRoutine()
    {
        for (var pass = 0; pass < Spirals; pass++)
        {
            yield return Hop(moveDurationBetweenAttacks);
            Trigger("Attack");
            yield return FireOut(gunSpiral);
        }
    }

    private IEnumerator MoveAndShootCrystalsRoutine()
    {
        for (var pass = 0; pass < CrystalVolleys; pass++)
        {
            yield return Hop(moveDurationBetweenAttacks);
            Trigger("Attack");
            gunCrystal.SetUpShot();
            yield return WaitForAttackByDuration(delayAfterShootCrystal);
        }
    }

    private IEnumerator MoveAndBounce() => MoveAndBounce(bouncingAttackDuration);

    private IEnumerator MoveAndBounce(float duration)
    {
        Trigger("Move");
        for (var elapsed = 0f; elapsed < duration; )
        {
            yield return Wait.PhysicsStep;
            TurnAtEdge();
            var step = Time.FixedDelta * this.speedScaleAfterSlowEffect * moveSpeedMultiplierThisLevel;
            elapsed += step;
            Position += compass.Up * step * bouncingAttackMoveSpeed;
        }
    }

    /// <summary>One edge at a time, the sides first.</summary>
    private void TurnAtEdge()
    {
        var (heading, place) = (compass.Up, Position - Camera.Main.Position);
        var limit = Constant.SizeOfCamera() / 2 - new Vector2(BounceMargin);
        if (Math.Sign(heading.X) * place.X > limit.X)
            compass.Rotation = -compass.Rotation;
        else if (heading.Y > 0 ? Position != ClearOfHealthBar(Position) : place.Y < -limit.Y)
            compass.Rotation = 180 - compass.Rotation;
    }
}

/// <summary>The raid form, which keeps up its gestures during a break but doesn't fire.</summary>
public sealed class MiniBoss14BossRaidController : MiniBoss14Controller
{
    protected override IEnumerator DoActionAttack() => RaidInTurn(TakeBreak, Attacks);

    private IEnumerator TakeBreak()
    {
        yield return BeginBreak(Perch);
        while (IsOnBreak)
        {
            Trigger("Attack");
            yield return WaitForAttackByDuration(delayAfterShootCrystal);
        }
    }
}
