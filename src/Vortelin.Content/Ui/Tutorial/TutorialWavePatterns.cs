/*
 * Defines the waves that TutorialScene gives to its script, as templates that each build a
 * WaveController on a node. Wave and ChestWave wrap WavePattern.Build, and the boss has a builder
 * of its own. The templates are static and so shared by all tutorial battles; settings of a single
 * wave belong inside the building lambdas.
 */
using static Vortelin.Content.Formation;

namespace Vortelin.Content;

/// <summary>The hand-picked waves of the tutorial battle: harmless swarms, and chests that stay until they are opened.</summary>
internal static class TutorialWavePatterns
{
    private const string Chest = "MagicChest";

    /// <summary>
    /// The index can be negative, hence the Abs: places -1 and 1 both get 0.45, so the line comes
    /// as a wedge with its middle ahead.
    /// </summary>
    public static readonly Template<WaveController> FirstTargets = Wave(
        "Monster01",
        new("FirstTargets", 1, Abreast(5, i => Flight.Down(i * 0.95f, 1.7f).At(Math.Abs(i) * 0.45f)))
    );
    public static readonly Template<WaveController> Stream = Wave("Monster08", Formations.Snake);
    /// <summary>
    /// Rows alternate between 6 and 5 monsters, which makes 6 + 5 + 6 + 5 + 6 = 28, and the last
    /// row gets 4 * 0.42 = 1.68.
    /// </summary>
    public static readonly Template<WaveController> Crowd = Wave(
        "Monster01",
        new(
            "Crowd",
            1,
            [
                .. Enumerable
                    .Range(0, 5)
                    .SelectMany(row => Abreast(6 - row % 2, i => Flight.Down(i * 0.9f, 2.2f).At(row * 0.42f))),
            ]
        )
    );
    public static readonly Template<WaveController> Ring = Wave("Monster31", Formations.Wheel);
    public static readonly Template<WaveController> Rearguard = Wave("Monster01", Formations.Vee);
    public static readonly Template<WaveController> PowerUpChest = ChestWave("PowerUpChest", height: 2.2f);
    public static readonly Template<WaveController> EggChest = ChestWave("EggChest", height: 1.6f, Items.Egg);
    public static readonly Template<WaveController> Boss = new(
        "TutorialBoss",
        node => WavePattern.BuildBoss(node, HocusLopus.TutorialForm)
    );

    /// <summary>
    /// The template's name comes from the formation: "Crowd" becomes "TutorialCrowd".
    /// </summary>
    private static Template<WaveController> Wave(string kind, Formation formation) =>
        new("Tutorial" + formation.Name, node => WavePattern.Build(node, kind, formation));

    /// <summary>It sweeps the whole width and never retreats, so that it crosses the fire of a player who stays put.</summary>
    private static Template<WaveController> ChestWave(string name, float height, Template? onlyDrop = null) =>
        new(
            name,
            node =>
            {
                var patrol = Flight.Circling(1.5f, turn => Flight.OnEllipse(turn, 2.3f, 0.4f).MoveY(height));
                var wave = WavePattern.Build(node, Chest, new(name, 1, [patrol]) { Play = 0 });
                wave.retreatTime = 0;
                // Without onlyDrop the chest keeps the prefab that WavePattern.Build chose. The
                // formation has a single flight, so entry 0 is the one to replace.
                if (onlyDrop != null)
                    wave.monsters[0].defaultPrefab = ChestOf(onlyDrop);
                return wave;
            }
        );

    /// <summary>
    /// The list holds one entry, so its weight has no rival and a drop can only be the given item.
    /// </summary>
    private static Template<IMonsterController> ChestOf(Template item) =>
        SharedTemplates.Of(
            "TutorialChest",
            item,
            node =>
            {
                var chest = new MonsterBuilder(node, Chest, 0).Build();
                (chest.listItemCanDrop, chest.itemDropRate, chest.numItemCanDrop) = (
                    [new() { item = item, weight = 1 }],
                    1,
                    new(1, 2)
                );
                return chest;
            }
        );
}
