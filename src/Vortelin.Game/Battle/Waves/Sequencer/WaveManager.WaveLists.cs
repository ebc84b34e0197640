/*
 * Works out which waves one stage will hold and counts them in tempDictionaryWave.
 * GenerateListOfWavesRoutine drives it: it loads the chest, meteor and event waves, then the
 * stage's boss, then has PlanMonsterWaves draw monster types and turn their patterns into waves.
 * The lookups in myUtility hand results back through callbacks that fill the fields, so each step
 * must finish before the next reads them. The routine also raises Battle.collectionInfo.totalWave,
 * so a second run for one stage would count it twice.
 */
using WaveTemplate = Vortelin.Engine.ITemplate<Vortelin.Game.WaveController>;

namespace Vortelin.Game;

// What a stage will hold, worked out before it runs.
public partial class WaveManager
{
    private const int ChestWavesAtOnce = 2;

    /// <summary>Finds the patterns of the monsters that endless mode features.</summary>
    public MonsterTypeList monsterTypeList = new();

    // The side waves are looked up once in a battle.
    protected List<WaveTemplate>? listWaveMonsterMagicChestCached;
    protected List<ITemplate>? listPrefabMonsterMagicChestCached;
    private List<WaveTemplate>? listWaveMeteorCached;
    private List<ITemplate>? listPrefabMeteorCached;
    private List<WaveEventInfo>? listWaveEventInfoCached;
    private List<WaveTemplate>? listWaveEventMonsterCached;
    private List<ITemplate>? listPrefabEventMonsterCached;

    /// <summary>
    /// Unlike the side waves, the boss is looked up again on each run of
    /// GenerateListOfWavesRoutine, by the current indexStage.
    /// </summary>
    private WaveTemplate? waveBossCached;
    private ITemplate? prefabBossCached;
    private List<WaveMonsterInfo>? listWaveMonsterInfo;

    /// <summary>The waves that the map sets by hand, by their number.</summary>
    private readonly Dictionary<int, List<WaveTemplate>> waveDataSetupDics = [];

    /// <summary>
    /// Only the first monster of each pattern is tested, so a match further down its list doesn't
    /// count; an empty list or a missing prefab makes that pattern fail.
    /// </summary>
    public static bool HasMonster21InWavePattern(MonsterTypeInfo info) =>
        info.listWavePatternInfo.Exists(pattern =>
            pattern.wavePattern.Prototype.monsters is [{ defaultPrefab: { } first }, ..]
            && first.Name.Contains("MonsterHolder_21")
        );

    /// <summary>Draws the stage's monster types, and gives all their patterns. A type drawn twice counts twice.</summary>
    public List<WavePatternInfo> GetAllWavePatterns(
        List<ListWaveTypeInfo> _listWaveTypeInfo,
        List<MapDetail.WaveDataSetUpInfo>? _listWaveData
    )
    {
        waveDataSetupDics.Clear();
        foreach (var handSet in _listWaveData ?? [])
            waveDataSetupDics[handSet.indexInWave] = handSet.listWaveControllers;

        // The list must be built here: the draws are random and lazy, and Contains below would
        // otherwise roll a new set for each featured type.
        var chosen = _listWaveTypeInfo.SelectMany(DrawTypes).ToList();
        var featured = FeaturedTypes().Where(type => !chosen.Contains(type));
        return [.. chosen.Concat(featured).SelectMany(type => type.listWavePatternInfo)];
    }

    protected IEnumerator LoadMagicChestWaves()
    {
        if (listWaveMonsterMagicChestCached == null)
        {
            yield return myUtility.GetListWaveAndPrefabMonsterMagicChestInStage(
                (waves, chests) =>
                    (listWaveMonsterMagicChestCached, listPrefabMonsterMagicChestCached) = (waves, chests)
            );
        }
    }

    private IEnumerator GenerateListOfWavesRoutine()
    {
        yield return LoadSideWaves();
        yield return myUtility.GetWaveAndPrefabBossInStage(
            indexStage,
            (wave, boss) => (waveBossCached, prefabBossCached) = (wave, boss)
        );
        if (waveBossCached != null)
            Battle.collectionInfo.totalWave++;

        var place = Rules.GetIndexStageFromWaveManager(indexStage);
        if (place == GamePlayModeInfo.NoStage)
        {
            SLog.LogError("Get Wave Monster Error!");
            yield break;
        }

        yield return PlanMonsterWaves(place);
        // The callback replaces the whole dictionary, so the side waves and the boss can only be
        // added after it.
        yield return myUtility.GetListWaveMonsterFromListWaveMonsterInfo(
            listWaveMonsterInfo,
            counts => tempDictionaryWave = counts
        );
        tempDictionaryWave.AddEach(listWaveMonsterMagicChestCached, ChestWavesAtOnce);
        tempDictionaryWave.AddEach(listWaveMeteorCached, 1);
        tempDictionaryWave.AddEach(listWaveEventMonsterCached, 1);
        tempDictionaryWave.Increase(waveBossCached, 1);
    }

    private IEnumerator LoadSideWaves()
    {
        yield return LoadMagicChestWaves();
        // The meteor list answers for the event lists too, since both are loaded in the same pass
        // below.
        if (listWaveMeteorCached != null)
            yield break;

        yield return myUtility.GetListWaveAndPrefabMeteorInStage(
            (waves, meteors) => (listWaveMeteorCached, listPrefabMeteorCached) = (waves, meteors)
        );
        yield return myUtility.GetListWaveEventMonsterInStage(
            (plans, waves, monsters) =>
                (listWaveEventInfoCached, listWaveEventMonsterCached, listPrefabEventMonsterCached) = (
                    plans,
                    waves,
                    monsters
                )
        );
    }

    private IEnumerator PlanMonsterWaves(int place)
    {
        var handSet = (Rules as LimitedModeInfo)?.myMapDetail?.listWaveDataSetUpInfo;
        var patterns = GetAllWavePatterns(Rules.GetWaveTypesOfStage(place), handSet);
        yield return myUtility.GetListWaveMonsterInfoInStage(
            indexWave,
            weightLimitShiftRate,
            patterns,
            waves =>
            {
                listWaveMonsterInfo = waves;
                // Counts patterns, not waves: two waves holding 2 and 3 patterns add 5.
                Battle.collectionInfo.totalWave += waves.Sum(wave => wave.listWaveMonster.Count);
            }
        );
    }

    private IEnumerable<MonsterTypeInfo> DrawTypes(ListWaveTypeInfo group)
    {
        var entries = group.listMonsterTypeInfo;
        var count = Math.Max(group.numTypesCanBeCreated.RandomInt(), 0);
        // Asking for at least as many types as there are entries takes each entry once and ignores
        // the weights. Fewer are picked one by one, with repeats possible: 2 from 3 entries may
        // give the same one twice. An empty group takes the first branch, since count is at least
        // 0, so WeightedPick isn't called on an empty list.
        var drawn =
            count >= entries.Count
                ? entries
                : Enumerable.Range(0, count).Select(_ => WeightedPick.From(entries, WeightOf));
        return drawn.Select(entry => entry?.monsterTypeInfo).OfType<MonsterTypeInfo>();
    }

    private float WeightOf(SecondaryMonsterTypeInfo entry)
    {
        var isFavoured =
            indexStage == indexStageToAdjustSpawnRate
            && Data.missionData.IsWeeklyMissionActive(MissionInfomation.MissionValueType.KillMonstersWithMonster21Bomb)
            && HasMonster21InWavePattern(entry.monsterTypeInfo);
        if (!isFavoured)
            return entry.weight;

        SLog.Log($"Modifying monster 21's spawning rate now! (stage {indexStage})");
        // This replaces the entry's own weight instead of scaling it, and matters only in groups
        // where DrawTypes picks by weight.
        return GameInformation.instance.endlessModeInfo.monster21OverrideWeightForMission;
    }

    private IEnumerable<MonsterTypeInfo> FeaturedTypes()
    {
        var kinds = GameSetting.gamePlayMode == GameSetting.GamePlayMode.Endless ? Data.featuredMonsters : null;
        // A kind that monsterTypes doesn't list gives null here, which OfType drops.
        return (kinds ?? [])
            .Select(kind => monsterTypeList.monsterTypes.Find(item => (int)item.typeEnemy == kind)?.monsterType)
            .OfType<MonsterTypeInfo>();
    }
}
