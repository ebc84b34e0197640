namespace Vortelin.Content;

/// <summary>A wave for each boss, at "Waves/Bosses/" and the boss's name: Boss01, MiniBoss03, Raid03.</summary>
public sealed class BossWaves : IContentModule
{
    private const string Enemies = "Prefabs/GamePlay/Characters/Enemies/";

    public void Register()
    {
        foreach (var boss in Enumerable.Range(1, 8))
            Add($"Boss{boss:00}", $"Bosses/Boss{boss:00}/Boss{boss:00}_Controller");
        foreach (var mini in new[] { 3, 4, 5, 10, 11, 12, 14, 15, 19, 35, 37, 39, 49 })
            Add($"MiniBoss{mini:00}", $"MiniBosses/MiniBossMonster{mini:00}");
        foreach (var raid in new[] { 3, 5, 11, 12, 14, 15, 35 })
            Add($"Raid{raid:00}", $"MiniBosses/MiniBossMonster{raid:00}_Raid");
    }

    // TODO(Boss08Controller): once every boss exists, Load instead of Find. Until then its map ends without it.
    private static void Add(string name, string bossPath) =>
        Catalog.Register(
            "Waves/Bosses/" + name,
            new Template<WaveController>(
                name,
                node => WavePattern.BuildBoss(node, Catalog.Find<ITemplate>(Enemies + bossPath))
            )
        );
}
