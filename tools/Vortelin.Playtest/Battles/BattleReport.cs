/*
 * Turns a battle's counters and states into text for the console and for failure messages, and
 * sums up the bosses' health. It keeps no state and reads the battle anew on each call.
 */
namespace Vortelin.Playtest;

/// <summary>Puts the state of a battle into words.</summary>
internal static class BattleReport
{
    public static string Result(GamePlayManager battle, double seconds)
    {
        var tally = battle.collectionInfo;
        // The win is asked for first, so a battle that was won is called won even if it was also
        // quit.
        var outcome =
            battle.isWin ? "won"
            : battle.didQuitByUser ? "left"
            : "lost";
        return $"{outcome} after {seconds:0} s: wave {battle.waveManager.indexWave}, "
            + $"{tally.numEnemiesKilled}/{tally.totalNumberOfEnemies} enemies, {tally.numBossesKilled} bosses, "
            + $"{tally.healthLost} hits taken, {tally.specialSkillUsedCount} skills, "
            + $"{tally.teamPowerUpCollectedCount} level-ups, {tally.gold} gold, score {tally.score}";
    }

    /// <summary>What a battle that has stopped advancing is waiting for.</summary>
    public static string Standing(GamePlayManager battle) =>
        $"Battle {battle.currentState}, mount {battle.Mount?.currentState}, "
        + $"wave {battle.waveManager.indexWave} ({battle.waveManager.currentState}). Enemies: "
        + string.Join(", ", Enemies(battle).Select(enemy => $"{enemy.Node.Name} at {enemy.Position:0.0}"));

    /// <summary>
    /// Session watches this sum to tell whether a battle advances, so wearing down a boss counts as
    /// progress even while nothing falls. Without a boss it is 0.
    /// </summary>
    public static float BossHealth(GamePlayManager battle) =>
        Enemies(battle).OfType<IBossController>().Sum(boss => boss.hp);

    private static IEnumerable<IEnemyController> Enemies(GamePlayManager battle) =>
        battle.enemyContainer.listEnemies.Where(enemy => enemy != null);
}
