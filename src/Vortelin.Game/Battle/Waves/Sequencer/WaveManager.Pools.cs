/*
 * Counts which prefabs the coming stage needs and sizes the object pools to match. The main
 * routine keeps a fixed order: clear the counts and the last stage's plan, count waves, count
 * monsters and what they need, drop sub-pools that are no longer counted, and fill the rest. The
 * tempDictionary counts are shared by these steps and cleared again at the end. At the start of a
 * battle the pools are filled at once and no sub-pool is removed; at a stage change the filling is
 * spread over frames.
 */
namespace Vortelin.Game;

// Fills the pools before a stage, so that nothing has to be built while the player fights.
public partial class WaveManager
{
    private const int LeadersAtOnce = 3;
    private const int CopiesOfEachPowerUp = 10;
    private const int MostBulletsOrEffects = 50;
    private const int numberOfPoolObjectCanBeLoadPerTime = 5;

    protected TemplateCounts tempDictionaryWave = [];
    /// <summary>
    /// Replaced as a whole by the callback in GenerateListOfMonstersRoutine, so a reference to it
    /// must not be kept across that step.
    /// </summary>
    protected TemplateCounts tempDictionaryMonster = [];
    protected readonly TemplateCounts tempDictionaryBulletOfEnemy = [];
    protected readonly TemplateCounts tempDictionaryEffectOfEnemy = [];
    private readonly TemplateCounts tempDictionaryBoss = [];

    /// <summary>
    /// Loaded on first use and then kept. A missing asset throws here, before a leader is ever
    /// spawned.
    /// </summary>
    public ITemplate<WaveLeaderController> waveLeaderPrefab =>
        field ??=
            Constant.GetAssest<ITemplate<WaveLeaderController>>(Rules.currentPathOfWaveLeader)
            ?? throw new InvalidOperationException("The mode has no wave leader.");

    /// <summary>Prepares the current stage: at once when the battle starts, and over frames at a stage change.</summary>
    public virtual Routine? CreatePoolOfEnemies(bool _isStartGame) =>
        StartRoutine(CreatePoolOfEnemiesRoutine(_isStartGame));

    protected void ClearCounts()
    {
        tempDictionaryWave.Clear();
        tempDictionaryMonster.Clear();
        tempDictionaryBulletOfEnemy.Clear();
        tempDictionaryEffectOfEnemy.Clear();
        tempDictionaryBoss.Clear();
    }

    /// <summary>Adds what the counted monsters shoot, show and summon. Underlings' own needs are not looked into.</summary>
    protected void CountNeedsOfMonsters()
    {
        // Works on a copy, since CountNeeds may add underlings to the same counts; those additions
        // are not visited.
        foreach (var (monster, copies) in tempDictionaryMonster.ToArray())
            CountNeeds(monster, copies, tempDictionaryMonster);
    }

    protected IEnumerator CreatePoolWaveControllerRoutine(bool _isStartGame) =>
        Fill(Pools.Waves, tempDictionaryWave, _isStartGame);

    protected IEnumerator CreatePoolEnemiesRoutine(bool _isStartGame) =>
        Fill(Pools.Monsters, tempDictionaryMonster, _isStartGame);

    protected IEnumerator CreatePoolOfOthersRoutine(bool _isStartGame)
    {
        yield return Fill(Pools.BulletsOfEnemy, tempDictionaryBulletOfEnemy, _isStartGame, MostBulletsOrEffects);
        yield return Fill(Pools.EffectsOfEnemy, tempDictionaryEffectOfEnemy, _isStartGame, MostBulletsOrEffects);
        yield return null;
    }

    /// <summary>
    /// Sizes each sub-pool to the wanted number, capped by most: 80 bullets with a cap of 50 count
    /// as 50. Trim comes first, for sub-pools left over from an earlier stage. When filling over
    /// time, the counts are read across frames, so they must not change until the routine is done.
    /// </summary>
    private static IEnumerator Fill(Pool pool, TemplateCounts counts, bool atOnce, int most = int.MaxValue)
    {
        foreach (var (template, wanted) in counts)
        {
            var (subPool, count) = (pool.For(template), Math.Min(wanted, most));
            subPool.Trim(count);
            if (atOnce)
                subPool.Preload(count);
            else
                yield return subPool.PreloadOverTime(count, numberOfPoolObjectCanBeLoadPerTime);
        }
    }

    /// <summary>Sub-pools with objects in use stay too: a side wave that is still running waits for those.</summary>
    private static void RemoveSubPools(Pool pool, IEnumerable<ITemplate> keep)
    {
        var inUse = pool.SubPools.Where(subPool => subPool.Spawned.Count > 0).Select(subPool => subPool.Template);
        pool.Clear([.. keep, .. inUse]);
    }

    private IEnumerator CreatePoolOfEnemiesRoutine(bool _isStartGame)
    {
        ClearCounts();
        // Cleared before the first pause, so that the last stage's boss and plan are not taken up
        // while the new ones are being worked out.
        waveBossCached = null;
        listWaveMonsterInfo = null;
        yield return null;

        if (!_isStartGame)
            ClearAllPools();
        CreatePoolWaveLeader();
        yield return GenerateListOfWavesRoutine();
        yield return GenerateListOfMonstersRoutine();
        // Has to wait until waves and monsters are counted, because it keeps the sub-pools that
        // have a count or objects in use. Run earlier, it would drop pools that the new stage
        // could use again.
        if (!_isStartGame)
            RemoveUnusedSubPools();

        yield return CreatePoolWaveControllerRoutine(_isStartGame);
        yield return CreatePoolEnemiesRoutine(_isStartGame);
        yield return Fill(Pools.Bosses, tempDictionaryBoss, _isStartGame);
        yield return CreatePoolOfOthersRoutine(_isStartGame);
        ClearCounts();
    }

    private void CreatePoolWaveLeader()
    {
        Pools.WavesLeader.For(waveLeaderPrefab).Preload(LeadersAtOnce);
        // An existing sub-pool marks a power-up as prepared, so later stages do not preload it
        // again.
        foreach (var drop in waveLeaderPrefab.Prototype.listItemCanDrop)
        {
            if (drop.item != null && Pools.Items.FindSubPool(drop.item) == null)
                Pools.Items.For(drop.item).Preload(CopiesOfEachPowerUp);
        }
    }

    /// <summary>Runs while nothing is counted, so a weak device starts each stage with empty pools.</summary>
    private void ClearAllPools()
    {
        RemoveSubPools(Pools.Bosses, []);
        if (typeDevice == TypeDevice.Low)
            RemoveUnusedSubPools();
    }

    private void RemoveUnusedSubPools()
    {
        RemoveSubPools(Pools.Waves, tempDictionaryWave.Keys);
        RemoveSubPools(Pools.Monsters, tempDictionaryMonster.Keys);
        RemoveSubPools(Pools.EffectsOfEnemy, tempDictionaryEffectOfEnemy.Keys);
        RemoveSubPools(Pools.BulletsOfEnemy, tempDictionaryBulletOfEnemy.Keys);
    }

    private IEnumerator GenerateListOfMonstersRoutine()
    {
        yield return myUtility.GetListMonsterPrefabFromListWaveMonsterInfo(
            listWaveMonsterInfo,
            totalTeamPower,
            counts => tempDictionaryMonster = counts
        );
        // These are added after the callback above has replaced the dictionary, or they would be
        // lost, and before CountNeedsOfMonsters, so that their own needs are counted too.
        tempDictionaryMonster.AddEach(listPrefabMonsterMagicChestCached, ChestWavesAtOnce);
        tempDictionaryMonster.AddEach(listPrefabMeteorCached, 1);
        tempDictionaryMonster.AddEach(listPrefabEventMonsterCached, 1);
        CountNeedsOfMonsters();

        if (prefabBossCached == null)
            yield break;
        tempDictionaryBoss.TryAdd(prefabBossCached, 1);
        // The boss's underlings go into the boss counts, and so into the boss pool rather than the
        // monster pool.
        CountNeeds(prefabBossCached, 1, tempDictionaryBoss);
    }

    private void CountNeeds(ITemplate enemy, int copies, TemplateCounts underlings)
    {
        if (enemy.PrototypeNode.Get<IEnemyController>() is not { } prototype)
            return;
        ItemManager.Prepare(prototype.listItemCanDrop);
        foreach (var need in prototype.listPrefabNeedToCreateInPool)
        {
            var counts = need.myType switch
            {
                PrefabNeedToCreateInPool.Type.Enemy => underlings,
                PrefabNeedToCreateInPool.Type.Bullet => tempDictionaryBulletOfEnemy,
                PrefabNeedToCreateInPool.Type.Effect => tempDictionaryEffectOfEnemy,
                _ => null,
            };
            // Quantities scale with the copies: 4 monsters that need 3 bullets each add 12. A type
            // without a dictionary gives null and is skipped.
            counts?.Increase(need.prefab, need.quantity * copies);
        }
    }
}
