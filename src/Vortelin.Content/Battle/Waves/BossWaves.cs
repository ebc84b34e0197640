using System.Globalization;
using System.Text.RegularExpressions;

namespace Vortelin.Content;

/// <summary>
/// A wave for each boss, at "Waves/Bosses/" and the boss's name: Boss01, MiniBoss03, Raid03. The tougher ones are at
/// "Waves/Bosses/Veteran/Boss01" and the like, and the mini-bosses of endless runs at "Waves/Bosses/Endless/MiniBoss03".
/// </summary>
public sealed class BossWaves : IContentModule
{
    public const string Folder = "Waves/Bosses/";

    /// <summary>How long a defeated boss's coins are left to fly before anybody speaks.</summary>
    private const float SilenceAfterBoss = 1.5f;

    /// <summary>Each wave's name, and the path of its boss.</summary>
    public static IEnumerable<(string Name, string BossPath)> All =>
        [
            .. Numbers("Boss(..)").Select(boss => ($"Boss{boss:00}", BossCatalog.Boss(boss))),
            .. MiniBosses.Select(boss => ($"MiniBoss{boss:00}", BossCatalog.MiniBoss(boss))),
            .. Numbers("MiniBoss_(..)_Raid").Select(boss => ($"Raid{boss:00}", BossCatalog.Raid(boss))),
        ];

    private static IEnumerable<int> MiniBosses => Numbers("MiniBoss_(..)");

    public void Register()
    {
        foreach (var (name, bossPath) in All)
        {
            Catalog.Register(Folder + name, WaveOf(name, bossPath, hpMultiplier: 1));
            foreach (var (rank, hpMultiplier) in Troops.Ranks)
                Catalog.Register($"{Folder}{rank}/{name}", WaveOf(name, bossPath, hpMultiplier));
        }
        foreach (var boss in MiniBosses)
        {
            var name = $"MiniBoss{boss:00}";
            Catalog.Register($"{Folder}Endless/{name}", WaveOf(name, BossCatalog.Endless(boss), hpMultiplier: 1));
        }
        Catalog.Register(Folder + "Finale", new Template<WaveController>("Finale", BuildFinale));
    }

    /// <summary>The numbers of the bosses whose rows have ids like the pattern.</summary>
    private static IEnumerable<int> Numbers(string pattern) =>
        Tables
            .Load<List<BossRow>>("bosses/kinds")
            .Select(row => Regex.Match(row.id, $"^{pattern}$"))
            .Where(match => match.Success)
            .Select(match => int.Parse(match.Groups[1].Value, CultureInfo.InvariantCulture))
            .Order();

    /// <summary>The story's last fight, and the last words about it.</summary>
    private static WaveController BuildFinale(Node node)
    {
        var wave = WavePattern.BuildBoss(node, Catalog.Load<ITemplate>(BossCatalog.Boss(8)));
        wave.monsters[0].waitUntilThisWaveFinish = true;
        WavePattern.AddTalk(wave, "ending").time = SilenceAfterBoss;
        return wave;
    }

    private static Template<WaveController> WaveOf(string name, string bossPath, float hpMultiplier) =>
        new(
            name,
            node =>
            {
                var wave = WavePattern.BuildBoss(node, Catalog.Load<ITemplate>(bossPath));
                wave.monsterHpMultiplier = hpMultiplier;
                return wave;
            }
        );
}
