/*
 * Checks that an offer the player can't afford opens the prompt for the missing currency and
 * leaves gold and diamonds alone. The Deals table maps a readable name to the steps that attempt
 * one purchase; Names feeds the keys to the theory, which looks the steps up again and runs them.
 * The steps use the live menu and its data, so they may run only after the menu is open.
 */
namespace Vortelin.Tests;

/// <summary>What the player can't pay for leads to where the missing currency is sold.</summary>
public sealed class TooDearTests : MenuTest
{
    private static readonly Dictionary<string, Action> Deals = new()
    {
        ["an egg opened at once"] = () => Home.OnEggOpenNowClick(Data.inventoryData.eggStoreData.slots[0]),
        ["an egg taken away"] = () =>
        {
            Show(UIKeys.EggDetail, new EggDetailUIData { slotData = Data.inventoryData.eggStoreData.slots[0] });
            Hub.GetScreen<EggDetailController>(UIKeys.EggDetail).OnButtonRemoveClick();
            RunSeconds(1);
            // If the removal screen did not open, the call is skipped; the test then fails for
            // want of a prompt.
            Scenes.Find<EggRemoveController>()?.OnDiamondRemoveClicked();
        },
        ["a spin"] = () =>
        {
            // A free spin left over would be used without asking for diamonds.
            Data.luckyWheelData.numberOfFreeRoll = 0;
            Show(UIKeys.LuckyWheel);
            Hub.GetScreen<LuckyWheelController>(UIKeys.LuckyWheel).OnButtonSpinDiamondClicked();
        },
        ["other lands"] = () => OpenTab<TreasureHuntPanelController>(ScreenID.TreasureHunt).OnRefreshClick(),
        ["one more land"] = () =>
        {
            OpenTab<TreasureHuntPanelController>(ScreenID.TreasureHunt);
            Scenes.FindAll<TreasureHuntPanelRowController>().Last(row => !row.data.isUnlocked).OnUnlockClicked();
        },
        ["places for pets"] = () =>
        {
            Show(UIKeys.PetList);
            Scenes.FindAll<UIPetList_Controller>().Single().OnClickButtonSubmitPetExpansion();
        },
        ["season points"] = () =>
        {
            OpenTab<SeasonPassPanel>(ScreenID.Mission).OnPointBuyOpenClicked();
            RunSeconds(1);
            Scenes.Find<SeasonPointPurchaseDetailController>()?.OnPurchaseSeasonPointButtonClicked();
        },
        ["a feed"] = () => Home.OnClickButtonUpgrade(),
    };

    public static TheoryData<string> Names => [.. Deals.Keys];

    /// <summary>
    /// Progress, season and egg are set up before the menu opens, so that the offers exist. The
    /// purse is set last, since 1 gold and 1 diamond must be what the deal finds.
    /// </summary>
    [Theory, MemberData(nameof(Names))]
    public void What_is_too_dear_leads_to_more_of_its_currency_and_takes_nothing(string name)
    {
        MenuCheats.Advance(maps: 20, level: 12);
        MenuCheats.StartSeason();
        Data.inventoryData.AddStackableItem(ItemInfo.ItemID.SuperMagicalEgg, 1);
        OpenMenu();
        (Player.gold, Player.diamond) = (1, 1);

        Deals[name]();
        RunSeconds(1);

        Assert.Equal((1, 1), (Player.gold, Player.diamond));
        var title = Scenes.Find<PromptForResourceController>()?.txtTitle.Text;
        // Without a prompt the title is null and matches neither text. It doubles as the failure
        // message, showing what was found instead.
        Assert.True(title == Loc.Get("UI/NotEnoughGold") || title == Loc.Get("UI/NotEnoughDiamond"), title);
    }

    /// <summary>
    /// Single makes the helper fail at once if the panel is missing or present twice.
    /// </summary>
    private static T OpenTab<T>(ScreenID place)
        where T : Component
    {
        Hub.GoToScreen(place);
        RunSeconds(2);
        return Scenes.FindAll<T>().Single();
    }
}
