using static Vortelin.Content.Formations;

namespace Vortelin.Content;

/// <summary>
/// Which formations each monster flies. A row becomes the monster's type in the wave tables, and each of its
/// formations a pattern at "Waves/Patterns/", the monster's name and the formation's.
/// </summary>
public sealed class Troops : IContentModule
{
    public const string PatternFolder = "Waves/Patterns/";

    // What a monster costs of a wave's budget, as a factor on its formation's weight.
    private const float Mild = 1;
    private const float Tricky = 1.3f;
    private const float Armed = 1.5f;
    private const float Fierce = 2;

    /// <summary>
    /// Tougher versions of every type, named like "Veteran/Monster01", and of every boss. An endless run's hit-point
    /// level settles at what the team can easily beat, so its stages use these.
    /// </summary>
    internal static readonly (string Name, float HpMultiplier)[] Ranks =
    [
        ("Veteran", 2),
        ("Elite", 3.5f),
        ("Legend", 6),
    ];

    private static readonly Troop[] All =
    [
        // Swarms.
        new("Monster01", Mild, Wall, Vee, Column, Stairs, Snake, Gates, Block, Crescent),
        new("Monster08", Mild, Swoop, Snake, Zigzag, Loop, Pincer, Fountain, Funnel),
        new("Monster31", Mild, Wall, Vee, Diamond, Gates, Wheel, Shower, Coil),
        new("Monster32", Mild, Snake, Swoop, Braid, Cross, Loop, Crescent, Coil),
        new("Monster33", Mild, Vee, Stairs, Wheel, Diamond, Block, Shower, Crescent),
        new("Monster52", Tricky, Column, Swoop, Pincer, Zigzag, Fountain, Braid, Funnel),
        new("Monster53", Mild, Snake, Stairs, Cross, Loop, Wheel, Pincer, Coil, Funnel),
        new("MonsterCS01", Mild, Hedge, Rank with { Weight = 1 }, Phalanx),
        new("MonsterCS04", Mild, Stairs, Drift, Gates, Diamond, Shower),
        new("Monster17", Mild, Lone),
        // Dangerous to kill, or to let near.
        new("Monster16", Tricky, Drift, Flanks, Arc),
        new("Monster22", Tricky, Drift, Vee, Sentry.With("Monster31", Halo)),
        new("Monster54", Tricky, Wall, Wheel, Drift),
        new("Monster43", Armed, Drift, Flanks, Strafe),
        new("Monster21", Tricky, Strafe, Patrol, Pair.With("Monster01", Hedge)),
        new(
            "Monster26",
            Armed,
            Snake.Towing("Monster26Minion"),
            Zigzag.Towing("Monster26Minion"),
            Loop.Towing("Monster26Minion")
        ),
        new("Monster20", Tricky, Drift, Flanks, Lone),
        new("Monster27", Armed, Sentry, Patrol, Pair, Sentry.With("Monster01", Hedge)),
        new("Monster09", Tricky, Lone, Flanks, Strafe),
        new("Monster29", Tricky, Lone, Strafe, Patrol),
        new("Monster30", Tricky, Drift, Arc, Strafe),
        new(
            "Monster24",
            Tricky,
            Sentry.With("Monster31", Halo),
            Pair.With("Monster31", Hedge),
            Patrol.With("Monster41", Pair)
        ),
        // Dashers and chasers.
        new("Monster06", Tricky, Sentry, Pair, Arc, Rank),
        new("Monster48", Armed, Pair, Arc, Corners, Rank),
        new("Monster07", Tricky, Solo, Couple, Volley),
        new("MonsterCS06", Fierce, Sentry, Corners),
        // Those that find their own way.
        new("Monster10", Armed, Solo, Couple),
        new("Monster11", Fierce, Solo, Couple),
        new("Monster18", Fierce, Solo),
        new("Monster25", Tricky, Solo, Solo.With("Monster01", Wall)),
        new("Monster50", Armed, Solo, Couple),
        new("Monster51", Tricky, Solo, Couple, Volley),
        new("Monster55", Tricky, Couple, Volley),
        new("Monster56", Armed, Solo, Couple),
        new("Monster58", Tricky, Couple, Volley),
        // Shooters.
        new("Monster41", Armed, Sentry, Pair, Patrol, Strafe, Arc),
        new("Monster02", Armed, Sentry, Pair, Flanks, Sentry.With("Monster01", Hedge)),
        new("Monster13", Armed, Sentry, Pair, Corners, Strafe),
        new("MonsterCS02", Armed, Pair, Arc, Rank),
        new("Monster04", Armed, Sentry, Corners, Eight, Arc),
        new("Monster05", Fierce, Sentry, Lone, Pair),
        new("Monster12", Armed, Sentry, Pair, Patrol, Eight),
        new("Monster14", Armed, Sentry, Pair, Strafe, Arc),
        new("Monster15", Armed, Patrol, Corners, Flanks, Carousel),
        new("Monster03", Fierce, Sentry, Pair, Sentry.With("Monster31", Hedge)),
        new("Monster19", Armed, Pair, Drift, Arc, Rank),
        new("MonsterCS03", Armed, Pair, Arc),
        new("MonsterCS03b", Fierce, Sentry, Pair),
        new("MonsterCS05", Armed, Flanks, Strafe, Drift),
        new("Monster23", Armed, Sentry, Corners, Eight),
        new("Monster28", Armed, Sentry, Pair, Strafe, Carousel),
        new("Monster34", Armed, Sentry, Patrol, Pair),
        new("Monster35", Fierce, Sentry, Pair, Sentry.With("Monster32", Halo)),
        new("Monster36", Armed, Sentry, Corners, Eight),
        new("Monster37", Fierce, Sentry, Patrol, Pair),
        new("Monster38", Armed, Sentry, Pair, Eight),
        new("Monster39", Fierce, Sentry, Corners, Patrol),
        new("Monster40", Armed, Pair, Flanks, Arc),
        new("Monster42", Armed, Pair, Strafe, Rank),
        new("Monster44", Armed, Sentry, Corners, Carousel),
        new("Monster45", Fierce, Sentry, Pair, Patrol.With("Monster33", Hedge)),
        new("Monster46", Armed, Patrol, Pair, Drift),
        new("Monster47", Fierce, Sentry, Eight, Sentry.With("Monster31", Halo)),
        new("Monster49", Fierce, Sentry, Corners, Patrol),
        // Champions, which maps call for by hand.
        new("MiniBossMonster01", Fierce, Champion(Solo)),
        new("MiniBossMonster05", Fierce, Champion(Sentry), Champion(Patrol)),
        // Side waves.
        new("MagicChest", Mild, Lone, Meander, Bow),
        new("EventMonster01", Fierce, Champion(Sentry), Champion(Patrol)),
    ];

    /// <summary>The types of the numbered monsters, by their kinds.</summary>
    public static MonsterTypeList ListByKind()
    {
        var list = new MonsterTypeList();
        foreach (var troop in All.Where(troop => troop.IsNumbered))
        {
            var kind = Enum.Parse<IEnemyController.TypeEnemy>(troop.Kind.Replace("Monster", "Monster_"));
            list.monsterTypes.Add(new() { typeEnemy = kind, monsterType = MonsterTypeInfo.FromTable(troop.Kind) });
        }
        return list;
    }

    public void Register()
    {
        foreach (var troop in All)
        {
            var type = TypeOf(troop, hpMultiplier: 1);
            Catalog.Register(MonsterTypeInfo.Folder + troop.Kind, type);
            foreach (var pattern in type.listWavePatternInfo)
                Catalog.Register(PatternFolder + pattern.wavePattern.Name, pattern.wavePattern);
            foreach (var (rank, hpMultiplier) in Ranks)
                Catalog.Register($"{MonsterTypeInfo.Folder}{rank}/{troop.Kind}", TypeOf(troop, hpMultiplier));
        }
    }

    /// <summary>Stays long enough to be beaten.</summary>
    private static Formation Champion(Formation formation) => formation with { Stay = 25 };

    private static MonsterTypeInfo TypeOf(Troop troop, float hpMultiplier)
    {
        var patterns = troop.Formations.Select(formation => new WavePatternInfo
        {
            wavePattern = new Template<WaveController>(
                $"{troop.Kind}/{formation.Name}",
                node => Build(node, troop, formation, hpMultiplier)
            ),
        });
        return new() { listWavePatternInfo = [.. patterns] };
    }

    private static WaveController Build(Node node, Troop troop, Formation formation, float hpMultiplier)
    {
        var wave = WavePattern.Build(node, troop.Kind, formation);
        wave.monsterHpMultiplier = hpMultiplier;
        wave.weight = formation.Weight * troop.Threat;
        wave.numberOfConcurrentWave = 1;

        // Every type of a stage is as likely as any other, however many formations it has.
        wave.appearanceRate = 1f / troop.Formations.Length;
        return wave;
    }

    private sealed record Troop(string Kind, float Threat, params Formation[] Formations)
    {
        public bool IsNumbered => Kind.StartsWith("Monster", StringComparison.Ordinal) && char.IsDigit(Kind[7]);
    }
}
