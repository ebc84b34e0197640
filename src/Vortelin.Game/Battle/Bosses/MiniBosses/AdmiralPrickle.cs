namespace Vortelin.Game;

/// <summary>Fires its left and its right gun after each hop, and then its big one three times.</summary>
public class MiniBoss05Controller : HoppingMiniBoss
{
    private const int BigShots = 3;

    public required Guns guns;

    public override TypeEnemy typeEnemy => TypeEnemy.MiniBoss_05;

    protected override IEnumerator FireQuickShots()
    {
        yield return FireQuickShot(guns.Left);
        yield return FireQuickShot(guns.Right);
    }

    protected override IEnumerator BigShotAttack()
    {
        yield return HopTo(new(0, 2.5f));
        for (var shot = 0; shot < BigShots; shot++)
            yield return FireBigShot("Attack", guns.Big);
    }

    private IEnumerator FireQuickShot(GunController gun)
    {
        Trigger("Attack");
        gun.SetUpShot();
        return WaitForAttackByAttackSpeed(attackSpeedOfWeakAttack);
    }

    public sealed record Guns(GunController Left, GunController Right, GunController Big);
}

/// <summary>The raid form, which sits its breaks out at the top of the field.</summary>
public sealed class MiniBoss05BossRaidController : MiniBoss05Controller
{
    protected override IEnumerator DoActionAttack() => RaidInTurn(TakeBreak, QuickShotAttack, BigShotAttack);

    private IEnumerator TakeBreak()
    {
        yield return BeginBreak(new(0, 3.5f));
        Trigger("Attack");
        yield return Wait.While(() => IsOnBreak);
    }
}
