namespace Vortelin.Content;

/// <summary>
/// What the monsters' rows give to the waves: a row with formations becomes a type in the wave tables, and each of its
/// formations a pattern at "Waves/Patterns/", the monster's name and the formation's.
/// </summary>
public sealed class Troops : IContentModule
{
    public const string PatternFolder = "Waves/Patterns/";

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

    private static IEnumerable<Monsters.Row> All => Monsters.Rows.Where(row => row.Formations.Length > 0);

    /// <summary>The types of the numbered monsters, by their kinds.</summary>
    public static MonsterTypeList ListByKind() =>
        new()
        {
            monsterTypes =
            [
                .. All.Where(troop => troop.Type != default)
                    .Select(troop => new MonsterTypeListItem
                    {
                        typeEnemy = troop.Type,
                        monsterType = MonsterTypeInfo.FromTable(troop.Kind),
                    }),
            ],
        };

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

    private static MonsterTypeInfo TypeOf(Monsters.Row troop, float hpMultiplier)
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

    private static WaveController Build(Node node, Monsters.Row troop, Formation formation, float hpMultiplier)
    {
        var wave = WavePattern.Build(node, troop.Kind, formation);
        wave.monsterHpMultiplier = hpMultiplier;
        wave.weight = formation.Weight * troop.Threat;
        wave.numberOfConcurrentWave = 1;

        // Every type of a stage is as likely as any other, however many formations it has.
        wave.appearanceRate = 1f / troop.Formations.Length;
        return wave;
    }
}
