/*
 * Chooses between two roaming volleys and a series of jumps. Volleys set triggers, and the public
 * OnShot methods, there for animation events, fire the guns. A jump is a Leap followed by a Crash,
 * which share the marker: Leap places it and Crash reads the landing height from it. Between the
 * two the boss can't be damaged, so they must stay paired.
 */
namespace Vortelin.Game;

/// <summary>Fires spreads ahead and to the sides, and leaps out of view to crash down where its target stood.</summary>
public sealed class MiniBoss37Controller : RoamingMiniBoss<MiniBoss37Controller.State>
{
    public new enum State
    {
        ShotAtMiddle = 0,
        ShotLeftAndRight = 1,
        JumpToPlayer = 2,
    }

    private const float ExtraPauseBeforeJumps = 1;
    private const float LeapHeight = 7;
    private const float LeapSeconds = 0.3f;
    private const float FallSeconds = 0.5f;
    private const float BounceHeight = 1;
    private const float BounceSeconds = 0.1f;

    /// <summary>How far below the marker its feet come to rest.</summary>
    private const float LandingDepth = 0.5f;

    public required GunController gunMiddle;
    public required GunController gunLeft;
    public required GunController gunRight;
    public required Template markerPrefab;
    public float attackSpeedShootSpread = 2.5f;
    public float delayAfterLand = 0.5f;
    public float delayBetweenAttackBehaviors = 1;
    public float delayAfterFirstJump = 0.5f;

    /// <summary>Shows where it will land. One serves all its lives.</summary>
    public Node marker => field ??= markerPrefab.CreateNode();

    public override TypeEnemy typeEnemy => TypeEnemy.MiniBoss_37;

    public override void InstallExtras()
    {
        // The marker outlives a death, so a new life has to start with it hidden.
        base.InstallExtras();
        marker.SetActive(false);
    }

    public override void SetUpDie()
    {
        // Death can interrupt a jump before JumpSeries reaches its own hiding of the marker.
        marker.SetActive(false);
        base.SetUpDie();
    }

    public void OnShotSpreadMiddleAnimEventTriggered() => gunMiddle.SetUpShot();

    public void OnShotLeftAnimEventTriggered() => gunLeft.SetUpShot();

    public void OnShotRightAnimEventTriggered() => gunRight.SetUpShot();

    protected override IEnumerator Perform(State chosen) =>
        chosen switch
        {
            State.ShotAtMiddle => Roam(Volleys("ShotSpreadMiddle", 3, 4, attackSpeedShootSpread)),
            State.ShotLeftAndRight => Roam(Volleys(EitherSide, 3, 4, attackSpeedShootSpread)),
            _ => JumpSeries(),
        };

    /// <summary>
    /// With the default delay of 1, a series of jumps comes after 2 seconds and a volley after 1.
    /// </summary>
    protected override float PauseBefore(State next) =>
        delayBetweenAttackBehaviors + (next == State.JumpToPlayer ? ExtraPauseBeforeJumps : 0);

    private static string EitherSide() => Rng.Value < 0.5f ? "ShotSpreadLeft" : "ShotSpreadRight";

    private IEnumerator JumpSeries()
    {
        var jumps = Rng.Range(3, 6);
        // If the target disappears, no further jump starts, but the landing clip and the return to
        // height below still run.
        for (var jump = 0; jump < jumps && transformPlayer is { } target; jump++)
        {
            yield return Leap(target.Position);
            if (jump == 0)
                yield return WaitForSeconds(delayAfterFirstJump);
            yield return Crash();
        }
        yield return Play("Land");
        yield return WaitForSeconds(delayAfterLand);
        marker.SetActive(false);
        // The crashes leave it down where the target stood, so it climbs back to a roaming height,
        // keeping its x.
        yield return DoActionMoveWithSpeed(Position.SetY(RandomHeight()), moveSpeed);
    }

    private IEnumerator Leap(Vector2 spot)
    {
        yield return Play("KneeDown");
        // The spot was read before the kneeling clip, so a target that moves during the clip or
        // later is not followed.
        marker.Position = spot;
        marker.SetActive(true);
        AudioManager.PlaySound(Sounds.miniboss37Jump);
        Trigger("JumpUp");
        canBeDamaged = false;
        yield return Node.TweenY(LeapHeight, LeapSeconds).WaitForEnd();
        // The sideways move is made in one step at the top of the leap, so that the fall is
        // straight down onto the marker.
        Position = Position.SetX(spot.X);
    }

    private IEnumerator Crash()
    {
        // Half the body's height lifts its centre so that the feet are near the marker. With the
        // marker at y = -2 and a body 3 high, the centre stops at -2 + 1.5 - 0.5 = -1.
        var ground = marker.Position.Y + bodyCharInfo.sizeOnCamera.Y / 2 - LandingDepth;
        yield return MoveY(ground, FallSeconds, Ease.InCubic);
        canBeDamaged = true;
        AudioManager.PlaySound(Sounds.miniboss37LandImpact);
        yield return MoveY(ground + BounceHeight, BounceSeconds, Ease.OutCubic);
        yield return MoveY(ground, BounceSeconds, Ease.InCubic);
        AudioManager.PlaySound(Sounds.miniboss37LandImpact, 0.5f);
    }

    /// <summary>
    /// A level's attack speed shortens the fall and the bounces: at 2, the fall takes 0.25 seconds
    /// instead of 0.5. The leap upward doesn't pass through here and keeps its time.
    /// </summary>
    private Wait MoveY(float y, float seconds, Ease ease) =>
        Node.TweenY(y, seconds / attackSpeedMulplierThisLevel).Eased(ease).WaitForEnd();
}
