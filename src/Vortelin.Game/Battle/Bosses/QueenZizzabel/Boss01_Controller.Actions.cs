/*
 * Scripts the boss's four attacks as coroutines, each of which NextAttack runs to its end before
 * the next begins. The coroutines move the boss and start clips, while the public On... methods do
 * the work at the right moment of a clip. The two sides meet in shared fields: gatheringPoint,
 * queue and isLastVolley for the volleys, beehive for the throw. A coroutine must therefore set
 * these before it starts the clip whose events read them.
 */
namespace Vortelin.Game;

// The four actions, and the clip events that time them.
public sealed partial class Boss01_Controller
{
    private const int LastShotOfVolley = 2;
    private const float StingRange = 12;
    private const float HiveDepthBehind = 20;
    private const float HiveDepthInFront = -4;

    private static readonly Vector2 GatheringOffset = new(0, -2.5f);
    private static readonly Vector2 HiveOffset = new(0, 2.6f);

    /// <summary>The gathered bees in firing order; null stands for one that has to be made afresh.</summary>
    private readonly List<Boss01MiniBee_Controller?> queue = [];
    private Vector2 gatheringPoint;
    private bool isLastVolley;

    /// <summary>The hive of the current throw.</summary>
    private Boss01Beehive_Controller? beehive;

    public void OnGather(int index)
    {
        // A faster level shortens the glide: 0.4 seconds at a multiplier of 2 becomes 0.2.
        var duration = settings.shootBeeContinuous.gatherDuration / bulletSpeedMultiplierThisLevel;
        hexagon.listMinibee[index]?.StartGather(gatheringPoint, duration);
        // Either slot may be empty, as a bee can be killed before its turn comes.
        hexagon.listMinibee[PartnerOf(index)]?.StartGather(gatheringPoint, duration);
        AudioManager.PlaySound(Sounds.bossAtk);
    }

    public void OnShootMiniBee(int index)
    {
        FireBee(side: -1, reloads: true);
        // The closing shot of the last volley makes no replacement, as nothing would be left to
        // fire it.
        FireBee(side: 1, reloads: !isLastVolley || index != LastShotOfVolley);
        AudioManager.PlaySound(Sounds.bossAtk);
    }

    public void OnSummonBeehive()
    {
        beehive?.myAnimator?.SetTrigger("Begin");
        AudioManager.PlaySound(Sounds.bossChargeEnergy);
    }

    /// <summary>
    /// Does nothing if the hive was broken before the clip reached its throw.
    /// </summary>
    public void OnThrowBeehive() =>
        beehive?.SetUpMovePlayer(bulletSpeedMultiplierThisLevel * settings.throwBeehive.speed);

    /// <summary>In the half of a range that lies away from the side of zero that the boss is on.</summary>
    private static float DrawAcross(float current, float min, float max) =>
        current > 0 ? Rng.Range(min, (min + max) / 2) : Rng.Range((min + max) / 2, max);

    private IEnumerator MoveAndShoot()
    {
        var command = settings.moveAndShoot;
        yield return FillBee();
        hexagon.Rotate(Slide(command.hexagonRotationEarly, command.hexagonRotationLate));
        viewObject.StartIdle();

        for (var darts = Rng.Range(command.moveCountMin, command.moveCountMax); darts > 0; darts--)
        {
            // Each dart crosses the field: from x = 1, with limits of -2 and 2, the next x lies
            // between -2 and 0.
            var spot = new Vector2(
                DrawAcross(Position.X, command.positionMin.X, command.positionMax.X),
                DrawAcross(Position.Y, command.positionMin.Y, command.positionMax.Y)
            );
            yield return DoActionMoveWithDuration(spot, command.moveDuration);
            yield return WaitForSeconds(command.delay);
            DropStings(command.speedMiniSting * bulletSpeedMultiplierThisLevel);
            yield return WaitForSeconds(Rng.Range(0.8f, 1f));
            viewObject.StartIdle();
        }
    }

    private void DropStings(float speed)
    {
        // Empty slots drop out here, so only living bees sting, and without any there is no sound.
        var bees = hexagon.listMinibee.OfType<Boss01MiniBee_Controller>().ToList();
        foreach (var bee in bees)
        {
            bee.Shoot();
            CreateMiniSting(bee.Position).SetUpMove(speed, bee.Position + Vector2.Down * StingRange);
        }
        if (bees.Count > 0)
            AudioManager.PlaySound(Sounds.bossAtk);
    }

    private Boss01MiniSting_Controller CreateMiniSting(Vector2 position)
    {
        var sting = Pools.Bosses.Spawn(prefabMiniSting, position, rotation: 180);
        sting.Install(this);
        return sting;
    }

    private IEnumerator ShootBeeContinuous()
    {
        var command = settings.shootBeeContinuous;
        // Leftovers of an earlier run would be fired ahead of the bees that are appended below.
        queue.Clear();
        yield return FillBee();
        yield return DoActionMoveWithDuration(new(0, command.positionY), command.duration);

        hexagon.canRotate = false;
        // Taken once the boss has arrived, and before the clip, because OnGather sends the bees
        // here and FireBee makes new ones here.
        gatheringPoint = Position + GatheringOffset;
        yield return viewObject.GatherBees();
        // Handed over only after the gathering clip, since OnGather looks the bees up by slot.
        // Empty slots are copied as null, so six places are queued however many bees have died.
        queue.AddRange(hexagon.listMinibee);
        // The bees now belong to the queue alone; emptied slots are what makes the closing FillBee
        // supply a new formation.
        Array.Clear(hexagon.listMinibee);

        // Fewer hit points mean more volleys: with 2 early and 6 late, half the hit points give 4.
        for (var left = Maths.RoundToInt(Slide(command.repeatCountEarly, command.repeatCountLate)); left > 0; left--)
        {
            isLastVolley = left == 1;
            yield return viewObject.ShootContinuous();
        }
        viewObject.StartIdle();
        yield return FillBee();
        hexagon.canRotate = true;
    }

    /// <param name="side">Which way the bee veers.</param>
    /// <param name="reloads">Whether a fresh bee takes its place when it was the last in the queue.</param>
    private void FireBee(int side, bool reloads)
    {
        // Null comes from an empty queue as well as from a place whose bee was killed; either way
        // a new bee is made at the gathering point.
        var bee = queue.FirstOrDefault() ?? CreateBee(gatheringPoint);
        if (queue.Count > 0)
            queue.RemoveAt(0);
        bee.StartFlyToPlayer(side, transformPlayer);
        // Once the first six places are used up, this keeps one bee waiting for the next shot.
        if (reloads && queue.Count == 0)
            queue.Add(CreateBee(gatheringPoint));
    }

    private IEnumerator ThrowBeehive()
    {
        var command = settings.throwBeehive;
        yield return DoActionMoveWithDuration(new(0, command.positionY), 0.3f);

        // Between 1 and 3 hives by default; half the hit points give 2.
        for (var left = Maths.RoundToInt(Slide(command.repeatCountEarly, command.repeatCountLate)); left > 0; left--)
        {
            beehive = CreateBeehive(Position + HiveOffset);
            Trigger("SummonBeehive");
            yield return Wait.Seconds(0.2f);
            // DestroyBehive clears the field when the hive is broken during the wait. That ends
            // the whole action, not just this throw.
            if (beehive == null)
            {
                Trigger("Idle");
                yield return Wait.Seconds(0.5f);
                break;
            }

            beehive.Node.Depth += HiveDepthInFront;
            beehive.myAnimator?.SetTrigger("End");
            yield return PlayToEnd("SummonBeehiveEnd");
            yield return WaitForSeconds(0.1f);
        }
        Trigger("Idle");
        beehive = null;
    }

    private Boss01Beehive_Controller CreateBeehive(Vector2 position)
    {
        var hive = SpawnInstalled(prefabBeehive, position);
        (hive.Node.Depth, hive.callbackOnDestroy) = (HiveDepthBehind, DestroyBehive);
        listBeehives.Add(hive);
        // The callback and the list entry are in place before the hive starts to run.
        hive.Run();
        return hive;
    }

    private void DestroyBehive(Boss01Beehive_Controller hive)
    {
        listBeehives.Remove(hive);
        // A hive thrown earlier may end its flight while the next is being summoned, and mustn't
        // clear the field of the current one.
        if (beehive == hive)
            beehive = null;
    }

    private IEnumerator ShootHexagon()
    {
        var command = settings.shootMiniBeeHexagon;
        yield return FillBee();
        hexagon.Rotate(Slide(command.hexagonRotationEarly, command.hexagonRotationLate));
        yield return DoActionMoveWithDuration(new(0, command.positionY), command.duration);
        yield return viewObject.BeginShootAll();
        yield return hexagon.FlyToPlayer();
        yield return viewObject.EndShootAll();
        // The charge destroys the bees that flew in it, so the formation is filled again before
        // the next attack.
        yield return FillBee();
    }
}
