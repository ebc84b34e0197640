/*
 * Supplies the developer panel with settable arguments, such as an item and an amount, and with
 * actions that use them on the live records. The item cheats all go through Give, which reads
 * NumAdd and decides how many to add, while the resource cheat reads its own currency and amount.
 * The gold, diamond, paying user, save time and relaunch actions call DataManager.Save themselves
 * once the change is made. The panel's values live in Current, which is replaced as a whole on
 * shutdown.
 */
namespace Vortelin.Game;

/// <summary>The cheats and test actions of the developer panel. Those for a battle or the menu do nothing elsewhere.</summary>
public sealed partial class DebugOptions
{
    private const string AddItem = "AddItem";
    private const string Utils = "Utils";
    private const string Resource = "Resource";
    private const int Windfall = 9999;

    public static bool IsAutoMove;

    /// <summary>
    /// Static state would outlast the game loop, so shutdown puts back fresh options and turns
    /// auto-move off for the next run.
    /// </summary>
    static DebugOptions() => GameLoop.ResetOnShutdown(() => (Current, IsAutoMove) = (new(), false));

    public static DebugOptions Current { get; private set; } = new();

    [Option(AddItem)]
    public int NumAdd { get; set; }

    [Option(AddItem)]
    public ItemInfo.ItemID CheatItemId { get; set; } = ItemInfo.ItemID.gold;

    [Option(AddItem)]
    public int CheatItemIdAsInt { get; set; }

    [Option(Resource)]
    public int ResourceAmount { get; set; }

    [Option(Resource)]
    public PriceInfo.Currency ResourceTYpe { get; set; } = PriceInfo.Currency.gold;

    private static DataManager Data => DataManager.Instance;
    private static PlayerData Player => Data.playerData;
    private static DateTime Now => DateTimeHelper.Instance.GetTimeNow();

    [Option]
    public void CheatBossCoin() => BossRaidStorage.Instance.Data.BossCoin += Windfall;

    [Option]
    public void CheatBPPoint() => Player.seasonPassData.currentPoint = 100;

    [Option]
    public void ForceSpecialOffer() => Data.loginCount = Data.todayGamePlayCount = 100_000;

    [Option(AddItem)]
    public void CheatAddItem() => Give(CheatItemId);

    /// <summary>
    /// The cast accepts numbers that name no item, so Give's check of the reward's fate is what
    /// decides whether one is added.
    /// </summary>
    [Option(AddItem)]
    public void CheatAddItemAsInt() => Give((ItemInfo.ItemID)CheatItemIdAsInt);

    [Option(AddItem)]
    public void CheatAllItem() => Array.ForEach(Enum.GetValues<ItemInfo.ItemID>(), Give);

    private void Give(ItemInfo.ItemID item)
    {
        // NumAdd starts at zero, so the item cheats do nothing until an amount is entered. The
        // fate check lets CheatAllItem pass over values that the reward rules don't know.
        if (NumAdd == 0 || RewardRules.FateOf(item) == RewardFate.Unknown)
            return;
        // Thousands of eggs would hatch one by one.
        var quantity = RewardRules.FateOf(item) == RewardFate.Kept ? NumAdd : 1;
        Data.inventoryData.AddStackableItem(item, quantity);
    }

    [Option(Resource)]
    public void CheatResource() => Player.UpdateBalance(ResourceTYpe, ResourceAmount);

    [Option(Utils, 3)]
    public void CheatGold()
    {
        Player.gold += Windfall;
        DataManager.Save();
    }

    [Option(Utils, 4)]
    public void CheatDiamond()
    {
        Player.diamond += Windfall;
        DataManager.Save();
    }

    [Option(Utils, 5)]
    public void ResetPayingUser()
    {
        Data.isPayingUser = false;
        DataManager.Save();
    }

    [Option(Utils, 5)]
    public void ResetSaveAccountButton()
    {
        Data.lastSaveTime = Now.AddDays(-2);
        DataManager.Save();
    }

    [Option(Utils, 5)]
    public void RelaunchButton() => Relaunch();

    [Option(Utils, 6)]
    public void GeneFakeMailBox() => UtilitiesForWebserviceOffline.TestForMailBox();

    private static void Relaunch()
    {
        // Saved before the menu loads, so that what other cheats changed in memory is written
        // first.
        DataManager.Save();
        Data.mainMenuDefaultScreen = MainMenuDefaultScene.None;
        SceneLoader.Instance.LoadLevel(SceneNames.MainMenu);
    }
}
