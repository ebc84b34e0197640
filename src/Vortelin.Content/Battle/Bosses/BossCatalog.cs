namespace Vortelin.Content;

/// <summary>The paths at which waves and authored maps look for bosses.</summary>
public static class BossCatalog
{
    private const string Enemies = "Prefabs/GamePlay/Characters/Enemies/";

    public static string Boss(int number) => $"{Enemies}Bosses/Boss{number:00}/Boss{number:00}_Controller";

    public static string MiniBoss(int number) => $"{Enemies}MiniBosses/MiniBossMonster{number:00}";

    public static string Raid(int number) => MiniBoss(number) + "_Raid";

    /// <summary>Enters a mini-boss that is built on the row of its number.</summary>
    public static void AddMiniBoss<T>(int number, Func<BossBuilder, T> make)
        where T : IBossController =>
        Catalog.Register(MiniBoss(number), BossBuilder.Template($"MiniBoss_{number:00}", make));

    public static void AddRaid<T>(int number, Func<BossBuilder, T> make)
        where T : IBossController =>
        Catalog.Register(Raid(number), BossBuilder.Template($"MiniBoss_{number:00}_Raid", make));
}
