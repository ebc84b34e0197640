namespace Vortelin.Playtest;

/// <summary>Brings any boss straight into a running battle.</summary>
public static class BossArena
{
    private const int AttackLevel = 100;

    /// <summary>The first with a boss; a map without one switches the health bar off.</summary>
    private const int StoryMap = 1;

    public static IEnumerable<string> Names => BossWaves.All.Select(wave => wave.Name);

    public static bool IsRaid(string name) => name.StartsWith("Raid", StringComparison.Ordinal);

    /// <summary>A battle of the mode that the boss belongs in.</summary>
    public static BattlePlan PlanFor(string name) =>
        IsRaid(name)
            ? new() { Mode = GameSetting.GamePlayMode.BossRaid }
            : new() { Mode = GameSetting.GamePlayMode.StoryMode, Map = StoryMap };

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
