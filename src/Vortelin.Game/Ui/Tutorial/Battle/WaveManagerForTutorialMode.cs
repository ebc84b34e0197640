/*
 * Prepares the enemies of the tutorial battle. Install fixes the wave levels, and
 * CreatePoolOfEnemies runs one routine that gathers the waves, counts the monsters they need and
 * fills the pools. That order matters, as each stage reads what the one before it stored.
 */
namespace Vortelin.Game;

/// <summary>Runs no waves itself: it fixes the levels of those that the tutorial's script spawns, and fills their pools.</summary>
public sealed class WaveManagerForTutorialMode : WaveManager
{
    private List<ITemplate<WaveController>> listWaveMonsterCatched = [];

    public override void Install()
    {
        base.Install();
        waveAttackLevel = Rules.GetWaveAttackLevelInWaveManager(0);
        waveHpLevel = Rules.GetWaveHpLevelInWaveManager(0, Rules.GetTotalTeamPowerInWaveManager());
    }

    /// <summary>
    /// Only the call at the start fills pools; any other gets null and starts nothing.
    /// </summary>
    public override Routine? CreatePoolOfEnemies(bool _isStartGame) =>
        _isStartGame ? StartRoutine(DoActionSetUpFirstInAStageForTutorialMode()) : null;

    private IEnumerator DoActionSetUpFirstInAStageForTutorialMode()
    {
        yield return null;
        // Counts from before must not add to these; they are cleared again once the pools are
        // filled.
        ClearCounts();
        yield return DoActionGetPoolWaveFirstInStage();
        yield return DoActionGetPoolMonsterFirstInAStage();
        yield return CreatePoolWaveControllerRoutine(true);
        yield return CreatePoolEnemiesRoutine(true);
        yield return CreatePoolOfOthersRoutine(true);
        ClearCounts();
    }

    private IEnumerator DoActionGetPoolWaveFirstInStage()
    {
        yield return LoadMagicChestWaves();
        yield return myUtility.GetListWaveMonsterForTutorialMode(
            (waves, counts) => (listWaveMonsterCatched, tempDictionaryWave) = (waves, counts)
        );
        // Must follow the load above, whose callback replaces the dictionary and would drop
        // entries added earlier.
        tempDictionaryWave.AddEach(listWaveMonsterMagicChestCached, 1);
    }

    private IEnumerator DoActionGetPoolMonsterFirstInAStage()
    {
        yield return myUtility.GetListMonsterPrefabForTutorialMode(
            listWaveMonsterCatched,
            counts => tempDictionaryMonster = counts
        );
        tempDictionaryMonster.AddEach(listPrefabMonsterMagicChestCached, 1);
        CountNeedsOfMonsters();
    }
}
