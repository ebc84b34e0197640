namespace Vortelin.Content;

/// <summary>The paths at which waves and authored maps look for bosses.</summary>
public static class BossCatalog
{
    private const string Enemies = "Prefabs/GamePlay/Characters/Enemies/";

    public static string Boss(int number) => $"{Enemies}Bosses/Boss{number:00}/Boss{number:00}_Controller";

    public static string MiniBoss(int number) => $"{Enemies}MiniBosses/MiniBossMonster{number:00}";

    public static string Raid(int number) => MiniBoss(number) + "_Raid";

    public static string Endless(int number) => MiniBoss(number) + "_Endless";

    /// <summary>Enters a mini-boss that is built on the row of its number, and its form for endless runs.</summary>
    public static void AddMiniBoss<T>(int number, Func<BossBuilder, T> make)
        where T : IBossController
    {
        var id = $"MiniBoss_{number:00}";
        Catalog.Register(MiniBoss(number), BossBuilder.Template(id, make));
        Catalog.Register(Endless(number), BossBuilder.EndlessTemplate(id, make));
    }

    public static void AddRaid<T>(int number, Func<BossBuilder, T> make)
        where T : IBossController =>
        Catalog.Register(Raid(number), BossBuilder.Template($"MiniBoss_{number:00}_Raid", make));
}
