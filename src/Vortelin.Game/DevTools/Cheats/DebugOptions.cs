namespace Vortelin.Game;

/// <summary>The cheats and test actions of the developer panel. Those for a battle or the menu do nothing elsewhere.</summary>
public sealed partial class DebugOptions
{
    private const string AddItem = "AddItem";
    private const string Utils = "Utils";
    private const string Resource = "Resource";
    private const int Windfall = 9999;

    public static bool IsAutoMove;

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
    public void CheatAddItem() => Data.inventoryData.AddStackableItem(CheatItemId, NumAdd);

    [Option(AddItem)]
    public void CheatAddItemAsInt() => Data.inventoryData.AddStackableItem((ItemInfo.ItemID)CheatItemIdAsInt, NumAdd);

    [Option(AddItem)]
    public void CheatAllItem()
    {
        // An egg takes a slot whatever its quantity.
        if (NumAdd == 0)
            return;
        foreach (var item in Enum.GetValues<ItemInfo.ItemID>())
            Data.inventoryData.AddStackableItem(item, NumAdd);
    }

    [Option(Resource)]
    public void CheatResource() => Player.UpdateBalance(ResourceTYpe, ResourceAmount);

    [Option(Utils, 3)]
    public void CheatGold()
    {
        Player.gold += Windfall;
        Save();
    }

    [Option(Utils, 4)]
    public void CheatDiamond()
    {
        Player.diamond += Windfall;
        Save();
    }

    [Option(Utils, 5)]
    public void ResetPayingUser()
    {
        Data.isPayingUser = false;
        Save();
    }

    [Option(Utils, 5)]
    public void ResetSaveAccountButton()
    {
        Data.lastSaveTime = Now.AddDays(-2);
        Save();
    }

    [Option(Utils, 5)]
    public void RelaunchButton() => Relaunch();

    [Option(Utils, 6)]
    public void GeneFakeMailBox() => UtilitiesForWebserviceOffline.TestForMailBox();

    private static void Save()
    {
        DataManager.Save();
        Preferences.Flush();
    }

    private static void Relaunch()
    {
        Save();
        Data.mainMenuDefaultScreen = MainMenuDefaultScene.None;
        SceneLoader.Instance.LoadLevel(SceneNames.MainMenu);
    }
}
