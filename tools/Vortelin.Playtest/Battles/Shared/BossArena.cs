namespace Vortelin.Playtest;

/// <summary>Brings any boss straight into a running battle.</summary>
public static class BossArena
{
    private const int AttackLevel = 100;

    public static IEnumerable<string> Names => BossWaves.All.Select(wave => wave.Name);

    public static bool Exists(string name) => WaveOf(name).Prototype.monsters[0].defaultPrefab != null;

    public static bool IsRaid(string name) => name.StartsWith("Raid", StringComparison.Ordinal);

    /// <summary>A battle of the mode that the boss belongs in.</summary>
    public static BattlePlan PlanFor(string name) =>
        new() { Mode = IsRaid(name) ? GameSetting.GamePlayMode.BossRaid : GameSetting.GamePlayMode.StoryMode };

    /// <summary>Installs and runs the boss's wave, without the warning.</summary>
    public static IBossController Summon(string name, int hpLevel = 0)
    {
        var wave = Pools.Waves.Spawn(WaveOf(name));
        wave.Install(hpLevel, AttackLevel, 0);
        wave.Run();
        return GamePlayManager.instance.enemyContainer.listEnemies.OfType<IBossController>().First();
    }

    private static ITemplate<WaveController> WaveOf(string name) =>
        Catalog.Load<ITemplate<WaveController>>(BossWaves.Folder + name)
        ?? throw new ArgumentException($"There is no boss {name}.");
}
