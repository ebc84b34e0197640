/*
 * Each value is its constant's own name, taken with nameof, so renaming a constant also changes
 * the key it stands for. MenuContent looks screens up by such a key and, for a screen made from a
 * template, builds the catalog path from it. A key can be added there once, as a second Add
 * throws. For an unknown key RuleOf falls back to the popup rule, while Prepare and Open throw.
 */
namespace Vortelin.Game;

/// <summary>The keys by which the menu's screens are opened.</summary>
public static class UIKeys
{
    public const string Achievement = nameof(Achievement);
    public const string AdsInterstitial = nameof(AdsInterstitial);
    public const string Battle = nameof(Battle);
    public const string BossRaidPanel = nameof(BossRaidPanel);
    public const string BuyFortuneToken = nameof(BuyFortuneToken);
    public const string CashShop = nameof(CashShop);
    /// <summary>
    /// The settings screen opens this one over itself; a ChangeNameUIData record can bring a
    /// callback for its closing.
    /// </summary>
    public const string ChangeName = nameof(ChangeName);
    public const string ChapterPack = nameof(ChapterPack);
    public const string DailyLogin = nameof(DailyLogin);
    public const string DungeonEvent = nameof(DungeonEvent);
    public const string EggDetail = nameof(EggDetail);
    public const string EggPanel = nameof(EggPanel);
    public const string EventGiftedRoad = nameof(EventGiftedRoad);
    public const string EventGiftedRoadPack = nameof(EventGiftedRoadPack);
    public const string EventList = nameof(EventList);
    public const string FeatureUnlock = nameof(FeatureUnlock);
    public const string GameplayResult = nameof(GameplayResult);
    public const string LeaderboardLeague = nameof(LeaderboardLeague);
    public const string LeagueUp = nameof(LeagueUp);
    public const string LevelUp = nameof(LevelUp);
    public const string LuckyWheel = nameof(LuckyWheel);
    public const string Mailbox = nameof(Mailbox);
    public const string MonthlyPack = nameof(MonthlyPack);
    public const string MountDetail = nameof(MountDetail);
    public const string PetDetail = nameof(PetDetail);
    /// <summary>
    /// As an example of the path, a template added under this key is registered as
    /// "Menu/Screens/PetList".
    /// </summary>
    public const string PetList = nameof(PetList);
    public const string PiggyBank = nameof(PiggyBank);
    public const string RankUp = nameof(RankUp);
    public const string RateApp = nameof(RateApp);
    public const string Setting = nameof(Setting);
    public const string SpecialOffer = nameof(SpecialOffer);
    public const string StarterPack = nameof(StarterPack);
    /// <summary>
    /// The settings screen's button for this is enabled from level 2.
    /// </summary>
    public const string StoryBook = nameof(StoryBook);
    public const string TowerTrialPanel = nameof(TowerTrialPanel);
    public const string VipPanel = nameof(VipPanel);
    public const string Vudidodu = nameof(Vudidodu);
}
