/*
 * Holds what each map of the story and the tower announces against what its waves can bring. For
 * every map, WavesOf gathers the templates of its waves, KindsIn follows them down to kinds of
 * enemies, and Run reports an announced kind that isn't among them. The same pass checks the
 * backgrounds, the weights of the swarms and the numbers of the waves. The days of the boss raid
 * come last, apart from the maps.
 */
using EnemyKind = Vortelin.Game.IEnemyController.TypeEnemy;

namespace Vortelin.Playtest;

/// <summary>Every enemy that a map promises beforehand can come in one of its waves, and every wave that it sets comes.</summary>
internal sealed class EncounterCheck : ContentCheck
{
    public override string Run()
    {
        var info = GameInformation.instance;
        var story = info.mapStoryModeInfo.listStageInfo.SelectMany(
            (stage, s) => stage.listMapInfo.Select((map, m) => (Name: $"Map {s + 1}-{m + 1}", map))
        );
        var tower = info.mapTowerOfTrialsInfo.listMapInfo.Select(
            (map, m) => (Name: $"Floor {m + 1} of the tower", map)
        );
        var promises = 0;
        foreach (var (name, map) in story.Concat(tower))
        {
            // OfType drops the nulls that WavesOf can give for a template that isn't found, so
            // these add no kinds. Distinct keeps a wave that several stages share from being
            // walked again.
            var coming = WavesOf(map.mapDetail).OfType<ITemplate>().Distinct().SelectMany(KindsIn).ToHashSet();
            promises += map.listEnemyInfo.Count;
            foreach (var promised in map.listEnemyInfo.Where(enemy => !coming.Contains(enemy.monsterType)))
                Report($"{name} lists {promised.monsterType} in listEnemyInfo, which never comes there.");
            FindLands(map.mapDetail.listStagesInfo.SelectMany(stage => stage.pathBgs));
            foreach (var stage in map.mapDetail.listStagesInfo.Where(stage => !CanFillWaves(stage)))
                Report($"{name} has no swarm of weight 1, so its waves can stay half empty.");
            foreach (var number in map.mapDetail.listWaveDataSetUpInfo.Select(wave => wave.indexInWave))
            {
                if (!WaveNumbers(map.mapDetail).Contains(number))
                    Report($"{name} sets the wave {number}, which never comes. The boss takes the last of each stage.");
            }
        }
        var days = info.bossRaidInfo.ModeInfo.listStageInfo;
        if (days.Count != 7)
            Report($"modes/boss-raid.json has {days.Count} days, but a week has seven.");
        // Only the last part of each path counts, so the two may lie in different folders.
        foreach (var day in days.Where(day => Path.GetFileName(day.BossPath) != Path.GetFileName(day.I2KeyDescription)))
            Report($"The raid against {day.BossPath} is described by {day.I2KeyDescription}.");
        return $"{promises} enemies promised by maps";
    }

    private static void FindLands(IEnumerable<string> backgrounds)
    {
        var lands = Tables.Load<Dictionary<string, List<LandLayer>>>("battle/lands");
        foreach (var path in backgrounds.Distinct())
        {
            FindPicture(path);
            // A picture that isn't found, one without a land and a land without a row all end in
            // the same message. Clouds are looked up only for a known land.
            if (Sprite.Find(path)?.Data("land") is not { } land || !lands.ContainsKey(land))
                Log.Missing("land of battle/lands.json, for the data-land of", path);
            else
                FindPicture($"Lands/{land}/clouds");
        }
    }

    /// <summary>The numbers of a map's waves of monsters: they run on over its stages, each of which ends with a boss's.</summary>
    private static List<int> WaveNumbers(MapDetail map)
    {
        // Here first is the number of waves in the stages before. With a numWaveToFightBoss of 5
        // and then 3, the stages add 1 to 4 and then 6 and 7, as 5 and 8 are the bosses'. Math.Max
        // is there for a stage of 0, since Enumerable.Range throws on a negative count.
        var (numbers, first) = (new List<int>(), 0);
        foreach (var stage in map.listStagesInfo)
        {
            numbers.AddRange(Enumerable.Range(first + 1, Math.Max(stage.numWaveToFightBoss - 1, 0)));
            first += stage.numWaveToFightBoss;
        }
        return numbers;
    }

    /// <summary>
    /// A custom map is judged by its one prefab alone. Any other brings the waves it sets itself
    /// and those of its stages.
    /// </summary>
    private static IEnumerable<ITemplate?> WavesOf(MapDetail map) =>
        map is MapCustomDetail custom
            ? [custom.mapEditorPrefab]
            : map
                .listWaveDataSetUpInfo.SelectMany(wave => wave.listWaveControllers)
                .Concat(map.listStagesInfo.SelectMany(WavesOf));

    /// <summary>A wave is drawn until its weight is used up, and what is left of that at last takes the lightest swarms.</summary>
    private static bool CanFillWaves(LimitedStageInfo stage) =>
        stage.overideStage != null
        || stage.listWaveTypeInfo.Count == 0
        || stage
            .listWaveTypeInfo.SelectMany(group => group.listMonsterTypeInfo)
            .SelectMany(type => type.monsterTypeInfo.listWavePatternInfo)
            .Select(pattern => pattern.wavePattern.Prototype)
            .Any(wave => wave.weight <= 1 && wave.monsters.Count > 3);

    private static IEnumerable<ITemplate?> WavesOf(LimitedStageInfo stage)
    {
        IEnumerable<ITemplate> drawn = stage
            .listWaveTypeInfo.SelectMany(group => group.listMonsterTypeInfo)
            .SelectMany(type => type.monsterTypeInfo.listWavePatternInfo)
            .Select(pattern => pattern.wavePattern);
        // An override takes the place of the whole pool, but the boss's wave is added either way.
        return (stage.overideStage == null ? drawn : [stage.overideStage]).Append(
            Catalog.Find<ITemplate>(stage.pathWaveBoss)
        );
    }

    /// <summary>The kind of an enemy, or those that a wave or a map of any make places.</summary>
    private static IEnumerable<EnemyKind> KindsIn(ITemplate template)
    {
        var node = template.PrototypeNode;
        // A template that is itself an enemy ends the recursion. All others are searched for what
        // they place, so templates must not place each other in a circle.
        if (node.Get<IEnemyController>() is { } enemy)
            return [enemy.typeEnemy];
        return All<WaveContainer>()
            .Select(slot => slot.TemplateAt(1))
            .Concat(All<LE_EnemyHolder>().Select(holder => holder._prefab))
            .Concat(
                All<EnemyEditor>().Select(p => Catalog.Find<ITemplate>(EnemyEditor.PathOf(p._enemyType, p._enemyGrade)))
            )
            .OfType<ITemplate>()
            .SelectMany(KindsIn);

        List<T> All<T>()
            where T : class => node.GetAllInChildren<T>(includeInactive: true);
    }
}
