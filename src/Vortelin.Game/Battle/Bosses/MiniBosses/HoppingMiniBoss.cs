/*
 * After the entrance it alternates for ever between two attacks, through FightInTurn. The quick
 * one hops to a random spot and runs FireQuickShots, three times over. Subclasses supply that and
 * BigShotAttack, which can be built from HopTo and FireBigShot.
 */
namespace Vortelin.Game;

/// <summary>A mini-boss that fires quick shots between three hops, and then big shots from the middle.</summary>
public abstract class HoppingMiniBoss : MiniBossController
{
    private const int Hops = 3;

    /// <summary>Shots a second.</summary>
    public float attackSpeedOfWeakAttack = 0.3f;
    public float attackSpeedOfStrongAttack = 0.3f;
    public required float moveDurationBetweenAttacks;

    protected override IEnumerator DoActionAttack() => FightInTurn(QuickShotAttack, BigShotAttack);

    protected IEnumerator QuickShotAttack()
    {
        for (var hop = 0; hop < Hops; hop++)
        {
            yield return Hop(moveDurationBetweenAttacks);
            yield return FireQuickShots();
        }
    }

    protected abstract IEnumerator FireQuickShots();

    protected abstract IEnumerator BigShotAttack();

    protected IEnumerator HopTo(Vector2 spot) => HopTo(spot, moveDurationBetweenAttacks);

    /// <summary>
    /// WindUp ends at the moment the clip shoots, so the gun starts in step with it. Without a gun
    /// the gesture and the wait still run.
    /// </summary>
    protected IEnumerator FireBigShot(string trigger, GunController? gun)
    {
        yield return WindUp(trigger);
        gun?.SetUpShot();
        yield return WaitForAttackByAttackSpeed(attackSpeedOfStrongAttack);
    }
}
