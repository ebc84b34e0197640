/*
 * Plays two attacks that begin by summoning a crowd. In one, the sides are filled one after the
 * other and the bunnies are hurled singly, from alternate sides, until both are used up. In the
 * other, a grid appears at once and zigzags down while the boss moves on and fires its sweeping
 * laser. Both start a routine for each bunny and wait for the whole set, and both work on
 * listMiniBunnyController, whose bunnies can be killed at any moment between the steps.
 */
namespace Vortelin.Game;

// The crowds of bunnies: hurled one by one, or sent zigzagging down the field.
public sealed partial class Boss07_Controller
{
    private const float SlideSeconds = 0.2f;
    private const float SettleSeconds = 1;
    private const int CrowdSize = 30;
    private const float VolleySpeed = 8;
    private const float FallHeight = 10;
    private const float FallSeconds = 3;
    private const int ZigzagRows = 3;
    private const int ZigzagColumns = 4;

    private static readonly Vector2 SummoningSpot = new(0, 3.5f);

    /// <summary>On each side.</summary>
    public float maxBunnyAmount = 10;

    /// <summary>The speed of a side's first bunny; later ones approach the maximum.</summary>
    public float minBunnySpeed = 2;
    /// <summary>
    /// The speed follows the number left on the side: of 10 bunnies the first flies at 2 and the
    /// last at 3.8, since one is still counted when it is hurled. Bunnies killed while waiting
    /// raise it for the rest.
    /// </summary>
    public float maxBunnySpeed = 4;

    /// <summary>Sends every bunny straight down the field. Nothing in the game uses it at present.</summary>
    public void ShootAllBunnyZigzag()
    {
        foreach (var bunny in listMiniBunnyController.ToArray())
            bunny.StartLob(bunny.Position.MoveY(-FallHeight), FallSeconds);
    }

    /// <summary>
    /// Crowds one side of the field at once. Like the volley below, it is for fights that are staged.
    /// Nothing in the game uses it at present.
    /// </summary>
    public IEnumerator Tutorial_SummonAllBunnies1SideRoutine(int side)
    {
        viewObject.StartSetFlip(side > 0);
        yield return PlayUntilShoot(TriggerSummonBunny1Side);
        for (var i = 0; i < CrowdSize; i++)
        {
            var place = new Vector2(3 * side + Rng.Range(-1.5f, 1.5f), 3.5f + Rng.Range(-2f, 2f));
            SummonOneBunny(place.SetX(place.X - HalfWidth * side), side, SlideSeconds);
            yield return null;
        }
        isUseSkill = false;
        yield return Wait.Seconds(0.4f);
    }

    /// <summary>Hurls every bunny at the player in one volley. Nothing in the game uses it at present.</summary>
    public IEnumerator Turotial_ShootAllBunnyToPlayer1SideRoutine()
    {
        viewObject.StartSetFlip(Position.X < 0);
        yield return PlayUntilShoot(TriggerShootBunny);
        foreach (var bunny in listMiniBunnyController.ToArray())
            ShootOneBunnyToPlayer(bunny, VolleySpeed);
        yield return animationEvent.WaitUntilComplete();
    }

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
            var place = new Vector2(2 * side + Rng.Range(-0.5f, 0.5f), Position.Y + Rng.Range(-1f, 1f));
            // The routines overlap, with one started per frame, so the wait below lasts about one
            // settling time after the last summons and not one for each bunny.
            summons.Add(StartRoutine(SummonOneBunnyRoutine(place, side)));
            yield return null;
        }
        yield return summons;
        yield return animationEvent.WaitUntilComplete();
    }

    private IEnumerator ShootAllBunniesToPlayerRoutine()
    {
        // These are separate lists, so hurling can shorten them without touching the boss's own.
        // The summoning puts bunnies between 1.5 and 2.5 from the middle, so each falls on one
        // side.
        var left = listMiniBunnyController.FindAll(bunny => bunny.Position.X < 0);
        var right = listMiniBunnyController.FindAll(bunny => bunny.Position.X > 0);
        for (var side = Rng.Sign; left.Count + right.Count > 0; side = -side)
        {
            var crowd = side < 0 ? left : right;
            // A killed bunny stays in these lists until it is dropped here. If that empties the
            // side, the turn passes to the other one without a pause, and the loop ends when both
            // are empty.
            crowd.RemoveAll(bunny => !bunny.Node.IsActive);
            if (crowd.Count == 0)
                continue;

            viewObject.StartSetFlip(side > 0);
            yield return PlayUntilShoot(TriggerShootBunny);
            ShootOneBunnyToPlayer(crowd[0], Maths.Lerp(minBunnySpeed, maxBunnySpeed, 1 - crowd.Count / maxBunnyAmount));
            crowd.RemoveAt(0);
            yield return animationEvent.WaitUntilComplete();
        }
        isUseSkill = false;
        yield return Wait.While(() => HasBunnies);
    }

    private void ShootOneBunnyToPlayer(Boss07MiniBunny_Controller bunny, float shootSpeed)
    {
        // The bunny may have died during the boss's wind-up, after the crowd was last sorted out.
        if (!bunny.Node.IsActive)
            return;
        // In a lesson the bunnies are to miss.
        var above = new Vector2(0, GameSetting.gamePlayMode == GameSetting.GamePlayMode.Tutorial ? 3 : 0);
        // The sum is worked out before the ?? applies, so a missing player makes the whole of it
        // null and the bunny flies downwards with a random slant.
        var aim = transformPlayer?.Position + above - bunny.Position ?? new Vector2(Rng.Range(-1f, 1f), -1);
        Hurl(bunny, aim.Normalized, shootSpeed);
    }

    private IEnumerator SummonZigzagAndSweep()
    {
        yield return DoActionMoveWithDuration(SummoningSpot, 0.4f);
        yield return SummonAllBunniesAtOnce();
        // If the whole grid was shot while it was being summoned, the attack ends here, without
        // the move and the laser.
        if (!HasBunnies)
            yield break;

        var direction = Rng.Sign;
        // One direction for all keeps the grid in shape as it comes down.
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
                // The columns lie at 0.4, 1.2, 2 and 2.8 and are mirrored to the left, which keeps
                // the gap at 0.8 across the middle too. The rows are 2, 3 and 4 below the boss,
                // for 24 bunnies in all.
                var place = new Vector2(0.4f + 0.8f * column, Position.Y - (row + 2));
                summons.Add(StartRoutine(SummonOneBunnyRoutine(place.SetX(-place.X), -1)));
                summons.Add(StartRoutine(SummonOneBunnyRoutine(place, 1)));
                yield return null;
            }
        }
        yield return summons;
        yield return animationEvent.WaitUntilComplete();
        isUseSkill = false;
    }

    private IEnumerator SummonOneBunnyRoutine(Vector2 place, int side)
    {
        SummonOneBunny(place, side, SlideSeconds);
        // The wait outlasts the slide of 0.2 seconds, so a bunny has stood still for a while
        // before its summons counts as done.
        yield return Wait.Seconds(SettleSeconds);
    }
}
