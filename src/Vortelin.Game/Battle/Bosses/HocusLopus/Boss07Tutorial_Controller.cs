/*
 * Runs the staged fight as one chain of routines: rings of bunnies hurled from alternate sides,
 * then fans fired while two summoning balls shoot on their own, then the finale. Each phase is
 * yielded in turn, so the next starts only when the loop of the one before has ended, and those
 * loops end on the boss's hit points. TakeDamage holds the hit points at a floor, so that the boss
 * lives to play the finale. The summoning balls call back into this class to fire, and to leave
 * its list when they are destroyed.
 */
namespace Vortelin.Game;

/// <summary>
/// The tutorial's boss, which plays three scripted phases. Shots can't finish it: that is left to the special skill.
/// </summary>
public sealed partial class Boss07Tutorial_Controller : BunnyBossController
{
    /// <summary>The share of its hit points at which damage stops.</summary>
    public const float HealthFloor = 0.25f;

    private const float MoveSeconds = 0.4f;
    private const float RingHeight = 3.5f;

    private static readonly Vector2 Stage = new(0, 2.5f);

    public required ITemplate<Boss07SummoningBall_Controller> prefabSummoningBallController;
    public required ITemplate prefabBossAppearEffect;
    public required ITemplate prefabMagicEffect1;
    public required ITemplate prefabSummonBallEffect;

    public float bunnyFlyingSpeedInPhase1 = 8;
    public int bunnyQuantityBossSummonInPhase1 = 10;
    public float bunnyHealthPhase1Threshold = 0.7f;

    public float bossMoveRangeInPhase2 = 1.5f;

    /// <summary>The fans of one round.</summary>
    public int bunnyQuantityBossShootInPhase2 = 3;

    /// <summary>The bunnies of one fan; at least 2.</summary>
    public int bunntyQuantityInOneShotInPhase2 = 3;

    /// <summary>The width of a fan, in degrees.</summary>
    public float bunnyRangeInPhase2 = 90;
    public float bunnyFlyingSpeedInPhase2 = 5;
    public float bunnyBossShootPhase2Delay = 0.1f;
    public float bunnyHealthPhase2Threshold = 0.15f;
    public int bunnyQuantityBallShoot = 3;

    public readonly List<Boss07SummoningBall_Controller> listSummoningBallController = [];

    public int currentPhase { get; private set; }

    /// <summary>
    /// The test against the floor is needed because TakeDamage holds the hit points at a quarter: a
    /// threshold of 0.15 alone would never be reached, and the phase would not end.
    /// </summary>
    private bool IsInPhase2 => ratioCurrentHp > bunnyHealthPhase2Threshold && hp > HealthFloor * maxHp;

    public override void Install(int hpLevel, int atkLevel, int index)
    {
        base.Install(hpLevel, atkLevel, index);
        currentPhase = 0;
    }

    public override void TakeDamage(IBulletInfo? bulletInfo, float hpLost)
    {
        // With 100 hit points at most the floor is 25: at 30 left, a hit of 20 is cut to 5, and at
        // 25 a further hit passes on 0. The final clamp matters because IsInPhase2 asks for
        // strictly more than the floor, so a remainder just above it would keep the phase going.
        var floor = HealthFloor * maxHp;
        var reachesFloor = hp - hpLost <= floor;
        base.TakeDamage(bulletInfo, reachesFloor ? Math.Max(0, hp - floor) : hpLost);

        // The subtraction may round to just above it.
        if (reachesFloor)
            hp = Math.Min(hp, floor);
    }

    /// <summary>The whole fight. The tutorial starts it, and is handed back to at its end.</summary>
    public IEnumerator Tutorial_ControlRoutine()
    {
        yield return Wait.PhysicsStep;
        isUseSkill = false;
        Ready();
        yield return Tutorial_Phase1Routine();
        yield return Tutorial_Phase2Routine();
        yield return Tutorial_Phase3Routine();
    }

    public void OnSummoningBallShootPlayer(Boss07SummoningBall_Controller ball, Vector2 direction) =>
        CreateMiniBunnyController(ball.Position).StartLob(ball.Position + direction * 10, 2);

    public void OnDestroyedSummoningBall(Boss07SummoningBall_Controller ball) =>
        listSummoningBallController.Remove(ball);

    protected override Routine SetUpIntro() => StartRoutine(AppearInTutorialRoutine());

    private IEnumerator AppearInTutorialRoutine()
    {
        yield return Wait.PhysicsStep;
        // The boss is put on its stage before the view is switched on, so it first shows in the
        // right place.
        Position = Stage;
        viewObject.Node.SetActive(true);
        yield return PlayUntilShoot(TriggerSummonBalls);
        ShowEffect(prefabBossAppearEffect);
        yield return animationEvent.WaitUntilComplete();
        isUseSkill = false;
    }

    private EffectController? ShowEffect(ITemplate effect) =>
        Battle.effectManager.CreateEffect(effect, Position, getBehaviour: true);

    private IEnumerator Tutorial_Phase1Routine()
    {
        currentPhase = 1;
        var side = -1;
        do
        {
            // The side flips before its first use, so the first ring is on the right, at x = 1,
            // with the boss on the left, at x = -2. The health test comes after the round, so at
            // least one ring is played, and it waits until no bunny is left.
            side = -side;
            yield return DoActionMoveWithDuration(new(-2 * side, RingHeight), MoveSeconds);
            yield return SummonRing(side);
            yield return HurlRing(side);
            yield return Wait.Until(() => listMiniBunnyController.Count == 0);
        } while (ratioCurrentHp > bunnyHealthPhase1Threshold);
    }

    private IEnumerator SummonRing(int side)
    {
        viewObject.StartSetFlip(side > 0);
        yield return PlayUntilShoot(TriggerSummonBunny1Side);

        // One bunny takes the centre and the others share a circle of radius 1. With 10 there are
        // nine on the circle, 40 degrees apart, from 80 round to 400, which is 40 again. A count
        // of 1 skips the loop and so the division by zero.
        var (centre, count) = (new Vector2(side, RingHeight), bunnyQuantityBossSummonInPhase1);
        SummonOneBunny(centre, side, MoveSeconds);
        for (var i = 1; i < count; i++)
            SummonOneBunny(centre + Vector2.FromAngle((i + 1) * 360f / (count - 1)), side, MoveSeconds);
        isUseSkill = false;
        yield return Wait.Seconds(MoveSeconds);
    }

    /// <summary>All fly the same way, so the ring keeps its shape.</summary>
    private IEnumerator HurlRing(int side)
    {
        viewObject.StartSetFlip(Position.X < 0);
        yield return PlayUntilShoot(TriggerShootBunny);

        // Aimed from the ring's centre and not from each bunny, which gives them all one
        // direction; without a player it is straight down.
        var direction = (transformPlayer?.Position - new Vector2(side, RingHeight))?.Normalized ?? Vector2.Down;
        foreach (var bunny in listMiniBunnyController)
            Hurl(bunny, direction, bunnyFlyingSpeedInPhase1);
        isUseSkill = false;
        yield return animationEvent.WaitUntilComplete();
    }

    private IEnumerator Tutorial_Phase2Routine()
    {
        currentPhase = 2;
        yield return DoActionMoveWithDuration(new(0, 3), MoveSeconds);
        yield return PlayUntilComplete(TriggerShootLaserBegin);
        isUseSkill = false;
        ShowEffect(prefabMagicEffect1);
        yield return Wait.Seconds(0.5f);

        CreateSummoningBallController(new(-1, 1.5f));
        CreateSummoningBallController(new(1, 1.5f));
        yield return Wait.Seconds(1);
        while (IsInPhase2)
            yield return FanRound();
    }

    private IEnumerator FanRound()
    {
        for (var fan = 0; fan < bunnyQuantityBossShootInPhase2 && IsInPhase2; fan++)
        {
            yield return PlayUntilShoot(TriggerSummonBunny2Sides);
            // Hits can end the phase during the wind-up, so it is tested again before the fan is
            // fired. The steps after the loop are guarded for the same reason, so the finale isn't
            // held up.
            if (!IsInPhase2)
                yield break;
            FireFan();
            yield return Wait.Seconds(bunnyBossShootPhase2Delay);
        }
        isUseSkill = false;
        if (IsInPhase2)
            yield return DoActionMoveWithDuration(Position.SetX(DrawOtherLane()), MoveSeconds);
        if (IsInPhase2)
            yield return Wait.Seconds(1);
    }

    private float DrawOtherLane()
    {
        float x;
        // Draws again until the lane differs from the present one, so the boss really moves. The
        // range must not be zero, or every draw would be 0 and the loop could not end with the
        // boss at x = 0.
        do x = bossMoveRangeInPhase2 * Rng.Range(-1, 2);
        while (x == Position.X);
        return x;
    }

    private void FireFan()
    {
        var count = bunntyQuantityInOneShotInPhase2;
        for (var i = 0; i < count; i++)
        {
            // Spreads the fan evenly about straight down: 3 bunnies over 90 degrees get -45, 0 and
            // 45. The division by count - 1 is why a fan needs at least 2.
            var direction = Vector2.Down.Rotated(bunnyRangeInPhase2 * (i / (count - 1f) - 0.5f));
            CreateMiniBunnyController(Position).StartShoot(direction, bunnyFlyingSpeedInPhase2);
        }
    }

    private Boss07SummoningBall_Controller CreateSummoningBallController(Vector2 position)
    {
        var ball = SpawnInstalled(prefabSummoningBallController, position);
        // The ball needs its boss before it runs, because its firing loop ends at once without
        // one.
        ball.boss07Controller = this;
        listSummoningBallController.Add(ball);
        Battle.effectManager.CreateEffect(prefabSummonBallEffect, position);
        ball.Run();
        return ball;
    }
}
