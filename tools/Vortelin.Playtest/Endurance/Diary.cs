using System.Globalization;

namespace Vortelin.Playtest;

/// <summary>What the player was shown to have and when, noted frame by frame by a game that expects to be killed.</summary>
internal sealed class Diary : IDisposable
{
    /// <summary>What may be lost: all that has been shown for less than these seconds.</summary>
    private const double Grace = 11;
    private const double LongestSilence = 0.25;

    private readonly StreamWriter pages;
    private string lastEntry = "";
    private double lastTime = double.MinValue;

    /// <summary>How long the game had been played before its present start.</summary>
    private double earlierTime;

    public Diary(string path) => pages = new StreamWriter(path) { AutoFlush = true };

    /// <summary>Everything countable that the player has. A battle has cost its price from its start, and brings its loot at its end.</summary>
    public static string Possessions()
    {
        var data = DataManager.Instance;
        var balances = Balances
            .Of(data)
            // It grows by itself.
            .Where(balance => balance.Amount != 0 && balance.Name != "stamina")
            .Select(balance => $"{balance.Amount} {balance.Name}");
        return string.Join(
            ", ",
            [
                .. balances,
                $"level {data.playerData.level} + {data.playerData.exp}",
                $"map {data.storyModeData.currentMap} with {data.storyModeData.GetTotalStars()} stars",
                $"{data.petData.listPetDetail.Count} pets",
                $"{data.inventoryData.equipments.Count} pieces",
                $"{data.inventoryData.eggStoreData.numberOfEmptySlot} free nests",
                $"{data.mailBoxData.listMails.Count} mails",
                $"{data.mountData.listMountDetail.Sum(mount => mount.level)} mount levels",
                $"{data.mountData.listMountDetail.Sum(mount => mount.soulStone)} soul stones",
                $"{data.loginCount} logins",
            ]
        );
    }

    /// <summary>Says what is wrong with the possessions that a killed game has left on disk; null if nothing is.</summary>
    public static string? Compare(string path, string found)
    {
        var entries = Read(path);
        var end = entries[^1].Time;
        // The last entry before the grace was still on show as it began.
        var first = Math.Max(0, entries.FindLastIndex(entry => entry.Time <= end - Grace));
        var shown = entries[first..].ConvertAll(entry => entry.Possessions);
        if (shown.Contains(found))
            return null;
        return $"The save holds\n  {found}\nand the player had been shown\n  {string.Join("\n  ", shown.Distinct())}";
    }

    /// <summary>The game's clock at the last entry.</summary>
    public static DateTime EndOf(string path) => new(Read(path)[^1].Ticks, DateTimeKind.Utc);

    public void Note()
    {
        if (!DataManager.isInited)
            return;
        if (earlierTime + Time.RealNow < lastTime)
            earlierTime = lastTime;
        var (entry, time) = (Possessions(), earlierTime + Time.RealNow);
        if (entry == lastEntry && time < lastTime + LongestSilence)
            return;
        (lastEntry, lastTime) = (entry, time);
        pages.WriteLine(string.Create(CultureInfo.InvariantCulture, $"{time}|{Clock.UtcNow.Ticks}|{entry}"));
    }

    public void Dispose() => pages.Dispose();

    /// <summary>The kill may have cut the last line short.</summary>
    private static List<(double Time, long Ticks, string Possessions)> Read(string path) =>
        [
            .. File.ReadAllText(path)
                .Split('\n')[..^1]
                .Select(line => line.Split('|', 3))
                .Select(parts =>
                    (
                        double.Parse(parts[0], CultureInfo.InvariantCulture),
                        long.Parse(parts[1], CultureInfo.InvariantCulture),
                        parts[2]
                    )
                ),
        ];
}
