/*
 * Plays maps 0 to 59 from start to settlement with hits of a billion damage, then checks that no
 * health was lost and that kills equal the enemies counted. The condition given to RunUntil is
 * also the driver: while play goes on it renews the mount's immortality, hits the enemies and taps
 * dialogue away, then reports whether the battle is settled.
 */
namespace Vortelin.Tests;

public sealed class StarTests : BattleTest
{
    private const float ShotInterval = 0.5f;

    public static TheoryData<int> Maps => [.. Enumerable.Range(0, 60)];

    /// <summary>Shoots everything in view that can be hurt, so what is left at the end can't be defeated at all.</summary>
    [Theory]
    [MemberData(nameof(Maps))]
    public void Whoever_misses_nothing_and_is_never_hit_earns_every_star(int map)
    {
        StartBattle(new() { Map = map });
        var battle = Battle;
        var shot = new IBulletInfo
        {
            isInstalled = true,
            valueDetail = { damageBasic = 1e9f, armorPierceDamage = 1e9f },
        };
        var nextShot = Time.RealNow;
        RunUntil(
            () =>
            {
                // The first volley is due at once, because nextShot starts at the current time;
                // later ones are at least half a second apart on the Time.RealNow clock.
                if (battle.IsPlaying && Time.RealNow >= nextShot)
                {
                    nextShot = Time.RealNow + ShotInterval;
                    battle.Mount?.BecomeImmortal();
                    ShootAll(shot);
                    AnswerDialogue();
                }
                return battle.IsSettled;
            },
            timeLimit: 600
        );

        var (tally, goals) = (battle.collectionInfo, battle.MapController);
        Assert.Equal((0, tally.totalNumberOfEnemies), (tally.healthLost, tally.numEnemiesKilled));
        // Only maps on the new map system have these two targets checked. A missing target fails
        // too, since null == true is false.
        if (goals is { IsUseNewMapSystem: true })
            Assert.True(goals.Start2Target?.IsComplete() == true && goals.Start3Target?.IsComplete() == true);
    }

    private static void ShootAll(IBulletInfo shot)
    {
        // ToArray takes a snapshot, so a hit that removes an enemy from the list can't break the
        // loop.
        foreach (var enemy in Battle.enemyContainer.listEnemies.ToArray())
        {
            if (enemy is { canBeDamaged: true, Node.IsActive: true } && Targets.IsOnScreen(enemy))
                enemy.SetUpHit(shot, enemy.Position);
        }
    }

    private static void AnswerDialogue()
    {
        if (!Dialogue_Manager.instance.IsPlaying)
            return;
        Input.SendPress(Screen.Size / 2);
        Input.SendRelease(Screen.Size / 2);
    }
}
