/*
 * Runs a fixed cycle of bats, rest, spreads and rest. Both attacks consist of rounds that begin
 * with a hop to a new spot, and they call the guns directly after a wind-up. The raid form reuses
 * the same cycle and adds a break, during which it only gestures.
 */
namespace Vortelin.Game;

/// <summary>Hops along the top of the field, and lets loose bats and waves of spreads in turn.</summary>
public class MiniBoss12Controller : MiniBossController
{
    private const int Rounds = 3;
    private const int BatsPerRound = 5;

    public required Guns guns;
    public float delayBetweenEachWaveOfShot;

    /// <summary>Bats a second.</summary>
    public required float spawnBatAttackSpeed;
    public float delayAfterSpawnBat = 1;
    public float moveDurationBetweenAttacks = 1;
    public float delayBetweenAttackBehaviors = 2;

    public override TypeEnemy typeEnemy => TypeEnemy.MiniBoss_12;

    protected override float EntranceSeconds => 0.65f;
    /// <summary>
    /// Both forms take their order from here, so a change to the cycle reaches the raid as well.
    /// </summary>
    protected Func<IEnumerator>[] Attacks => [SpawnBatsAttackRoutine, Rest, ShootSpeadBulletAttackRoutine, Rest];

    protected override IEnumerator DoActionAttack() => FightInTurn(Attacks);

    protected IEnumerator Rest() => WaitForAttackByDuration(delayBetweenAttackBehaviors);

    private IEnumerator ShootSpeadBulletAttackRoutine()
    {
        for (var round = 0; round < Rounds; round++)
        {
            yield return HopTo(SpotOnSlant(), moveDurationBetweenAttacks);
            // Every gun gets its own wind-up, so two spread guns make six wind-ups and six shots
            // over the three rounds.
            foreach (var gun in guns.Spreads)
            {
                yield return WindUp("Attack");
                yield return FireOut(gun);
                yield return WaitForAttackByDuration(delayBetweenEachWaveOfShot);
            }
        }
    }

    private IEnumerator SpawnBatsAttackRoutine()
    {
        for (var round = 0; round < Rounds; round++)
        {
            yield return HopTo(SpotOnSlant(), moveDurationBetweenAttacks);
            yield return WindUp("Attack");
            // One wind-up serves the whole round of five, which makes fifteen bats in an attack.
            // The last bat is followed by its normal interval too, and delayAfterSpawnBat comes on
            // top of that.
            for (var bat = 0; bat < BatsPerRound; bat++)
            {
                guns.SpawnBat.SetUpShot();
                yield return WaitForAttackByAttackSpeed(spawnBatAttackSpeed);
            }
            yield return WaitForAttackByDuration(delayAfterSpawnBat);
        }
    }

    /// <param name="Spreads">Fired one after the other.</param>
    public sealed record Guns(GunController[] Spreads, GunController SpawnBat);
}

/// <summary>The raid form, which keeps up its gestures during a break but doesn't fire.</summary>
public sealed class MiniBoss12BossRaidController : MiniBoss12Controller
{
    protected override IEnumerator DoActionAttack() => RaidInTurn(TakeBreak, Attacks);

    private IEnumerator TakeBreak()
    {
        yield return BeginBreak(Perch);
        // The flag is looked at only between gestures, so a break that ends during a wind-up still
        // lasts until the rest after it is over.
        while (IsOnBreak)
        {
            yield return WindUp("Attack");
            yield return Rest();
        }
    }
}
