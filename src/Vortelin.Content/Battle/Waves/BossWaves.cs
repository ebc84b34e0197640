namespace Vortelin.Content;

/// <summary>A wave for each boss, at "Waves/Bosses/" and the boss's name: Boss01, MiniBoss03, Raid03.</summary>
public sealed class BossWaves : IContentModule
{
    public const string Folder = "Waves/Bosses/";

    private static readonly int[] MiniBosses = [3, 4, 5, 10, 11, 12, 14, 15, 19, 35, 37, 39, 49];
    private static readonly int[] RaidBosses = [3, 5, 11, 12, 14, 15, 35];

    /// <summary>Each wave's name, and the path of its boss.</summary>
    public static IEnumerable<(string Name, string BossPath)> All =>
        [
            .. Enumerable.Range(1, 10).Select(boss => ($"Boss{boss:00}", BossCatalog.Boss(boss))),
            .. MiniBosses.Select(boss => ($"MiniBoss{boss:00}", BossCatalog.MiniBoss(boss))),
            .. RaidBosses.Select(boss => ($"Raid{boss:00}", BossCatalog.Raid(boss))),
        ];

    public void Register()
    {
        foreach (var (name, bossPath) in All)
        {
            Catalog.Register(
                Folder + name,
                new Template<WaveController>(
                    name,
                    node => WavePattern.BuildBoss(node, Catalog.Load<ITemplate>(bossPath))
                )
            );
        }
    }
}
