namespace Vortelin.Game;

public partial class DataManager
{
    /// <summary>The story map that opens endless mode, the leagues and the missions.</summary>
    public int endlessUnlockStage => 15;

    public int FortuneTreeOperatingSeason => metaEvent_RoadGift?.OperatingSeason ?? 1;

    /// <summary>Nothing in the game uses it at present.</summary>
    public DailyShopInfo? EventGiftedRoadExchangeInfo => metaEvent_RoadGift?.exchangeShop;

    public bool IsUnlockLeagueMode() => storyModeData.currentMap >= endlessUnlockStage;

    public bool CheckMissionUnlock() => IsUnlockLeagueMode();

    public bool CheckStarterPackUnlock() =>
        !playerData.StarterPackData.IsPaid() && HasReachedMap(RemoteKeys.enable_starter_pack);

    public bool CheckMonthlyPackUnlock() => HasReachedMap(RemoteKeys.enable_monthly_pack);

    public bool CheckFeatureAvailable(string key) =>
        key switch
        {
            FeatureKeys.FortuneTree => metaEvent_RoadGift != null && metaEvent_RoadGift.IsEventActive,
            FeatureKeys.StarterPack => CheckStarterPackUnlock(),
            FeatureKeys.MonthlyPack => CheckMonthlyPackUnlock(),
            FeatureKeys.Mission => CheckMissionUnlock(),
            FeatureKeys.TreasureHunt => treasureHuntData.isFeatureUnlocked(),
            _ => true,
        };

    public bool CheckFeatureUnlockValid(string key) => FeatureUnlock.Contains(key);

    public void RemoveFeatureUnlock(string key) => FeatureUnlock.Remove(key);

    /// <summary>True until the player has both won the first map and fed the mount.</summary>
    public bool IsInGamePlayTutorial() =>
        !TutorialComplete.Contains(TutorialKeys.FirstStage) || !TutorialComplete.Contains(TutorialKeys.FeedMount);

    public bool IsSpecialOfferEnabled() =>
        storyModeData.GetCurrentLevel() >= GameInformation.instance.specialOfferUnlockLevel;

    /// <summary>The remote value counts maps from 1.</summary>
    private bool HasReachedMap(RemoteKey key) => storyModeData.currentMap >= FirebaseInit.GetInt(key) - 1;
}
