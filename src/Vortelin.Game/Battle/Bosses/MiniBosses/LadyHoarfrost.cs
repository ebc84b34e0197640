/*
 * Picks among three behaviours through its base class, which calls Perform for the chosen one and
 * roams for PauseBefore's seconds ahead of the next. Here the script only moves the boss and
 * starts clips, and the clips' events call the OnShot methods, which start the guns. A clip
 * without its event would therefore play and fire nothing.
 */
namespace Vortelin.Game;

/// <summary>Keeps to one line: it looses birds, dashes left and right to fire sideways, or fires all round.</summary>
public class MiniBoss15Controller : RoamingMiniBoss<MiniBoss15Controller.State>
{
    public new enum State
    {
        MoveAroundAndShot = 0,
        MoveAndShotLeftRightQuick = 1,
        ShotAround = 2,
    }

    private const float positionY = 3;

    /// <summary>How far short of the roaming band's ends a dash stops.</summary>
    private const float DashMargin = 0.5f;

    public required Guns guns;
    public float moveAroundDuration = 2;
    public float attackSpeedOfAttacks = 1;

    /// <summary>
    /// Both ends of the range become 3, so roaming and dashing stay at one height.
    /// </summary>
    public MiniBoss15Controller() => positionYRange = new(positionY);

    public override TypeEnemy typeEnemy => TypeEnemy.MiniBoss_15;

    public void OnShot4BirdAnimEventTriggered() => guns.Birds.SetUpShot();

    public void OnShotLeftAnimEventTriggered() => guns.Left.SetUpShot();

    public void OnShotRightAnimEventTriggered() => guns.Right.SetUpShot();

    public void OnShotAroundAnimEventTriggered() => guns.Around.SetUpShot();

    protected override IEnumerator Perform(State chosen) =>
        chosen switch
        {
            State.MoveAroundAndShot => Roam(Volleys("Shot4Bird", 2, 4, attackSpeedOfAttacks)),
            State.ShotAround => Roam(Volleys("ShotAround", 3, 5, attackSpeedOfAttacks)),
            _ => DashAndShoot(),
        };

    /// <summary>
    /// The pause depends on what comes next: with the default values it is 2 seconds, but 2 / 4 =
    /// 0.5 before the dashes.
    /// </summary>
    protected override float PauseBefore(State next) =>
        moveAroundDuration / (next == State.MoveAndShotLeftRightQuick ? moveSpeedQuickMultiplier : 1);

    private IEnumerator DashAndShoot()
    {
        foreach (var side in new[] { -1, 1, -1 })
        {
            // By default it stops at x = -1.5, 1.5 and -1.5 again, each clip firing towards the
            // nearer side.
            yield return DashAbove(side * (positionXMax - DashMargin));
            yield return Play(side < 0 ? "ShotLeft" : "ShotRight");
        }
    }

    public sealed record Guns(GunController Birds, GunController Left, GunController Right, GunController Around);
}

/// <summary>The raid form.</summary>
public sealed class MiniBoss15BossRaidController : MiniBoss15Controller
{
    protected override IEnumerator AttackRoutine() => RaidCombos(DoAction, SitOutWaves);
}
