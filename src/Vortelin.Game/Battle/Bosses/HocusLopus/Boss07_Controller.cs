/*
 * Drives the fight as one endless loop: refill the wheel when no unchosen ball is left, then roll
 * an attack and run it to its end. Balls sit in two lists: listBallSpawned keeps them until they
 * are destroyed, for cleanup, while listBallController keeps those that may still be picked to
 * explode. Install must come first, as it spawns the wheel that the summoning and the cleanup use.
 */
namespace Vortelin.Game;

/// <summary>The bunny boss: a wheel of exploding balls, lasers, and crowds of bunnies.</summary>
public sealed partial class Boss07_Controller : BunnyBossController
{
    private const float WheelDegreesPerSecond = 100;
    private const int BulletsPerBall = 10;

    public required ITemplate<Boss07Ball_Controller> prefabBallController;
    public required ITemplate<Boss07Wheel_Controller> prefabWheelController;
    public required ITemplate<Boss07Laser_Controller> prefabLaserController;
    public float moveDuration = 0.4f;

    public readonly List<Boss07Laser_Controller> listLaser = [];
    public readonly List<Boss07Ball_Controller> listBallSpawned = [];

    /// <summary>The balls that have not been chosen to explode yet.</summary>
    private readonly List<Boss07Ball_Controller> listBallController = [];

    private Boss07Wheel_Controller wheelController
    {
        get => field ?? throw new InvalidOperationException("The boss has not been installed.");
        set;
    }

    private bool HasBunnies => listMiniBunnyController.Count > 0;

    public override void Install(int hpLevel, int atkLevel, int index)
    {
        base.Install(hpLevel, atkLevel, index);
        wheelController = Pools.Bosses.Spawn(prefabWheelController, BodyCenter, parent: Node);
    }

    protected override Routine SetUpIntro() => StartRoutine(Descend(viewObject.Node, height: 2.5f, moveDuration));

    protected override Routine SetUpAttack() => StartRoutine(Control());

    protected override void DestroyParts()
    {
        base.DestroyParts();
        // The loops walk copies, since a ball's destroy callback removes it from listBallSpawned,
        // and a list that changes during foreach throws.
        foreach (var laser in listLaser.ToArray())
            laser.SelfDestruction();
        foreach (var ball in listBallSpawned.ToArray())
            ball.DestroyEnemy();
        wheelController.SelfDestruction();
    }

    private static Vector2 GetNextPosition() => new(Rng.Sign * Rng.Range(0.25f, 2.5f), 3.5f + Rng.Range(-0.5f, 1f));

    private IEnumerator Control()
    {
        yield return Wait.PhysicsStep;
        Ready();
        while (true)
        {
            if (listBallController.Count == 0)
                yield return SummonBallsRoutine();
            // A roll whose guard fails gives null and the loop rolls again without waiting. With
            // bunnies on the field, for example, 2 and 3 are refused, but 1 has no guard, so an
            // attack can still come up.
            var attack = Rng.Range(0, 4) switch
            {
                0 when listBallController.Count > 0 => ExplodeAllBalls(),
                1 => MoveAndShootLaserToPlayer(),
                2 when !HasBunnies => SummonAndHurlBunnies(),
                3 when !HasBunnies => SummonZigzagAndSweep(),
                _ => null,
            };
            if (attack != null)
                yield return attack;
        }
    }

    private IEnumerator SummonBallsRoutine()
    {
        yield return PlayUntilComplete(TriggerSummonBalls);
        foreach (var holder in wheelController.listBallHolder)
        {
            var ball = CreateBallController();
            ball.targetHolder = holder;
            ball.Run();
            ball.StartMoveToHolder(0.2f);
        }
        AudioManager.PlaySound(Sounds.bossSummon);
        // The clip is over, so hits get their reaction again while the wheel is still starting up.
        isUseSkill = false;
        yield return WaitForSeconds(0.2f);

        wheelController.StartRotate(moveSpeedMultiplierThisLevel * WheelDegreesPerSecond);
        yield return WaitForSeconds(0.8f);
        Trigger(TriggerIdle);
        yield return WaitForSeconds(0.4f);
    }

    private Boss07Ball_Controller CreateBallController()
    {
        var ball = SpawnInstalled(prefabBallController, viewObject.holdBall.Position);
        ball.callbackOnDestroy = OnDestroyedBall;
        listBallSpawned.Add(ball);
        listBallController.Add(ball);
        return ball;
    }

    private void OnDestroyedBall(Boss07Ball_Controller ball)
    {
        listBallSpawned.Remove(ball);
        listBallController.Remove(ball);
    }

    private IEnumerator ExplodeAllBalls()
    {
        wheelController.StopRotate();
        while (listBallController.Count > 0)
        {
            var ball = Rng.Pick(listBallController);
            // Removed before its warning starts, so that it can't be picked twice. Picks are 0.4
            // apart and a warning is given 0.8, so warnings overlap, and this routine can return
            // while the last ball is still warning.
            listBallController.Remove(ball);
            StartRoutine(ExplodeOneBall(ball));
            yield return WaitForSeconds(0.4f);
        }
    }

    private IEnumerator ExplodeOneBall(Boss07Ball_Controller ball)
    {
        yield return ball.StartWarn(0.8f);
        // The ball may have been destroyed during its warning, and DestroyParts sets the gun to
        // null.
        if (!ball.IsAlive || myGunController == null)
            yield break;
        ball.SetUpDie();
        // One gun serves all the balls, so it is moved to each just before it fires.
        myGunController.Position = ball.Position;
        AudioManager.PlaySound(Sounds.explosionBomb);
        myGunController.StartShoot(BulletsPerBall);
    }
}
