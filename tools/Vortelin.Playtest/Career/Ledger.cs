/*
 * Splits a career's time and income among named pursuits. Book makes one account the open one and
 * runs its actions; Update, hooked to the session's steps by Career.Play, credits each frame's
 * time and gains to whichever account is open. ToString lays the accounts out as a table, in the
 * order in which they were first booked.
 */
namespace Vortelin.Playtest;

/// <summary>How long each of a career's pursuits took, and what came in meanwhile.</summary>
internal sealed class Ledger
{
    /// <summary>
    /// The order here fixes the index into held and Income as well as the table's columns.
    /// </summary>
    private static readonly (string Name, Func<DataManager, int> Amount)[] Goods =
    [
        ("gold", data => data.playerData.gold),
        ("diamonds", data => data.playerData.diamond),
        ("stones", data => data.mountData.currentMountDetail?.soulStone ?? 0),
        ("pets", data => data.petData.listPetDetail.Count),
        ("gear", data => data.inventoryData.equipments.Count),
    ];

    private readonly OrderedDictionary<string, Account> accounts = [];
    private readonly int[] held = new int[Goods.Length];
    private Account? open;

    public double MinutesOn(string pursuit) => accounts.GetValueOrDefault(pursuit)?.Minutes ?? 0;

    /// <summary>Does things on a pursuit's account.</summary>
    public void Book(string pursuit, params ReadOnlySpan<Action> actions)
    {
        accounts.TryAdd(pursuit, new());
        // The account stays open after its actions, so frames up to the next Book still count
        // towards it.
        open = accounts[pursuit];
        foreach (var action in actions)
            action();
    }

    /// <summary>Call before every frame.</summary>
    public void Update()
    {
        open?.Minutes += Session.FrameTime / 60;
        for (var good = 0; good < Goods.Length; good++)
        {
            var amount = Goods[good].Amount(DataManager.Instance);
            // Only rises count: gold going from 500 to 300 adds nothing, and from there to 450
            // adds 150. While no account is open nothing is credited, but held still keeps up.
            open?.Income[good] += Math.Max(0, amount - held[good]);
            held[good] = amount;
        }
    }

    public override string ToString() =>
        string.Join(
            '\n',
            accounts
                .Select(entry =>
                    Row(entry.Key, [$"{entry.Value.Minutes:0}", .. entry.Value.Income.Select(sum => $"{sum}")])
                )
                .Prepend(Row("", ["minutes", .. Goods.Select(good => good.Name)]))
        );

    private static string Row(string title, string[] cells) =>
        title.PadRight(26) + string.Concat(cells.Select(cell => cell.PadLeft(10)));

    private sealed class Account
    {
        public double Minutes { get; set; }

        public int[] Income { get; } = new int[Goods.Length];
    }
}
