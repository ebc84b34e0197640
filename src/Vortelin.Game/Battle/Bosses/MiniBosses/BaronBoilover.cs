namespace Vortelin.Game;

/// <summary>Fires its three small guns in turn, and then its two big ones left and right.</summary>
public class MiniBoss03Controller : HoppingMiniBoss
{
    private const int QuickShotsPerHop = 9;
    private const int BigShotsPerSide = 6;

    public required Guns guns;

    public override TypeEnemy typeEnemy => TypeEnemy.MiniBoss_03;

    protected virtual bool RestsAfterLastQuickShot => true;

    protected override IEnumerator FireQuickShots()
    {
        Trigger("Attack");
        for (var shot = 1; shot <= QuickShotsPerHop; shot++)
        {
            guns.Weak[(shot - 1) % guns.Weak.Length].SetUpShot();
            if (shot < QuickShotsPerHop || RestsAfterLastQuickShot)
                yield return WaitForAttackByAttackSpeed(attackSpeedOfWeakAttack);
        }
    }

    protected override IEnumerator BigShotAttack()
    {
        yield return HopTo(new(0, 2));
        for (var pair = 0; pair < BigShotsPerSide; pair++)
        {
            yield return FireBigShot("StrongAttack", guns.RandomLeft);
            yield return FireBigShot("StrongAttack", guns.RandomRight);
        }
    }

    /// <param name="Weak">Fired in turn.</param>
    public sealed record Guns(GunController[] Weak, GunController RandomLeft, GunController RandomRight);
}

/// <summary>The raid form, which keeps up its gestures during a break but doesn't fire.</summary>
public sealed class MiniBoss03BossRaidController : MiniBoss03Controller
{
    protected override bool RestsAfterLastQuickShot => false;

    protected override IEnumerator DoActionAttack() => RaidInTurn(TakeBreak, QuickShotAttack, BigShotAttack);

    private IEnumerator TakeBreak()
    {
        yield return BeginBreak(Post);
        while (IsOnBreak)
            yield return FireBigShot("StrongAttack", gun: null);
    }
}
