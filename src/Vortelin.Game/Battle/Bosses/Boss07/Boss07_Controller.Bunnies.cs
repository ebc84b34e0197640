/*
 * Runs two bunny attacks as coroutines. SummonAndHurlBunnies fills the left side, then the right,
 * and throws the bunnies singly from alternating sides. SummonZigzagAndSweep calls up a grid on
 * both sides, sets it zigzagging, then moves the boss and fires a laser. Both work from the shared
 * listMiniBunnyController and wait on animationEvent to keep in step with the clips.
 */
namespace Vortelin.Game;

// The crowds of bunnies: hurled one by one, or sent zigzagging down the field.
public sealed partial class Boss07_Controller
{
    private const float SlideSeconds = 0.2f;
    private const float SettleSeconds = 1;
    private const int ZigzagRows = 3;
    private const int ZigzagColumns = 4;

    private static readonly Vector2 SummoningSpot = new(0, 3.5f);

    /// <summary>On each side.</summary>
    public float maxBunnyAmount = 10;

    /// <summary>The speed of a side's first bunny; later ones approach the maximum.</summary>
    public float minBunnySpeed = 2;
    public float maxBunnySpeed = 4;

    private IEnumerator SummonAndHurlBunnies()
    {
        yield return DoActionMoveWithDuration(SummoningSpot, 0.4f);
        yield return SummonAllBunnies1SideRoutine(side: -1);
        yield return SummonAllBunnies1SideRoutine(side: 1);
        yield return ShootAllBunniesToPlayerRoutine();
        isUseSkill = false;
        Trigger(TriggerIdle);
    }

    private IEnumerator SummonAllBunnies1SideRoutine(int side)
    {
        viewObject.StartSetFlip(side > 0);
        yield return PlayUntilShoot(TriggerSummonBunny1Side);
        var summons = new WaitForCoroutines();
        for (var i = 0; i < maxBunnyAmount; i++)
        {
            // Side -1 gives an X from about -2.5 to -1.5, and side 1 the mirror of that, so the
            // sign of X later tells the sides apart.
            var place = new Vector2(2 * side + Rng.Range(-0.5f, 0.5f), Position.Y + Rng.Range(-1f, 1f));
            summons.Add(StartRoutine(SummonOneBunnyRoutine(place, side)));
            yield return null;
        }
        yield return summons;
        yield return animationEvent.WaitUntilComplete();
    }

    private IEnumerator ShootAllBunniesToPlayerRoutine()
    {
        // FindAll makes new lists, so taking bunnies out of a crowd leaves the shared list alone.
        var left = listMiniBunnyController.FindAll(bunny => bunny.Position.X < 0);
        var right = listMiniBunnyController.FindAll(bunny => bunny.Position.X > 0);
        for (var side = Rng.Sign; left.Count + right.Count > 0; side = -side)
        {
            var crowd = side < 0 ? left : right;
            // Bunnies can vanish during the waits between throws. An empty side is passed over, so
            // the other then throws every time.
            crowd.RemoveAll(bunny => !bunny.Node.IsActive);
            if (crowd.Count == 0)
                continue;

            viewObject.StartSetFlip(side > 0);
            yield return PlayUntilShoot(TriggerShootBunny);
            // Speed rises as the crowd shrinks: with 10 a side and speeds 2 to 4, 10 left gives 2,
            // 5 left gives 3 and the last gets 3.8. The float maxBunnyAmount keeps the division
            // from being cut to a whole number.
            ShootOneBunnyToPlayer(crowd[0], Maths.Lerp(minBunnySpeed, maxBunnySpeed, 1 - crowd.Count / maxBunnyAmount));
            crowd.RemoveAt(0);
            yield return animationEvent.WaitUntilComplete();
        }
        isUseSkill = false;
        yield return Wait.While(() => HasBunnies);
    }

    private void ShootOneBunnyToPlayer(Boss07MiniBunny_Controller bunny, float shootSpeed)
    {
        // The bunny was chosen before the wait for the clip's shoot moment, and may be gone by
        // now.
        if (!bunny.Node.IsActive)
            return;
        // The subtraction binds before the ??, so without a player it is null and the bunny goes
        // downwards, at most 45 degrees to either side.
        var aim = transformPlayer?.Position - bunny.Position ?? new Vector2(Rng.Range(-1f, 1f), -1);
        Hurl(bunny, aim.Normalized, shootSpeed);
    }

    private IEnumerator SummonZigzagAndSweep()
    {
        yield return DoActionMoveWithDuration(SummoningSpot, 0.4f);
        yield return SummonAllBunniesAtOnce();
        if (!HasBunnies)
            yield break;

        var direction = Rng.Sign;
        // Walks a copy, so the list may change while the bunnies set off.
        foreach (var bunny in listMiniBunnyController.ToArray())
            bunny.StartMoveZigzag(direction);
        yield return DoActionMoveWithDuration(GetNextPosition(), moveDuration);
        yield return ShootLaserFollowPlayerRoutine();
    }

    private IEnumerator SummonAllBunniesAtOnce()
    {
        yield return PlayUntilShoot(TriggerSummonBunny2Sides);
        var summons = new WaitForCoroutines();
        for (var row = 0; row < ZigzagRows; row++)
        {
            for (var column = 0; column < ZigzagColumns; column++)
            {
                // Columns stand at X 0.4, 1.2, 2 and 2.8, each mirrored on the left, and rows at
                // 2, 3 and 4 below the boss: 24 bunnies, a pair each frame.
                var place = new Vector2(0.4f + 0.8f * column, Position.Y - (row + 2));
                summons.Add(StartRoutine(SummonOneBunnyRoutine(place.WithX(-place.X), -1)));
                summons.Add(StartRoutine(SummonOneBunnyRoutine(place, 1)));
                yield return null;
            }
        }
        yield return summons;
        yield return animationEvent.WaitUntilComplete();
        // Cleared here, so it is also done when SummonZigzagAndSweep ends early for lack of
        // bunnies.
        isUseSkill = false;
    }

    /// <summary>
    /// The wait starts along with the slide and outlasts it, so whoever awaits the summons goes on
    /// about a second after the last bunny appears.
    /// </summary>
    private IEnumerator SummonOneBunnyRoutine(Vector2 place, int side)
    {
        SummonOneBunny(place, side, SlideSeconds);
        yield return Wait.Seconds(SettleSeconds);
    }
}
