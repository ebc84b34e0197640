using System.Diagnostics.CodeAnalysis;

namespace Vortelin.Game;

/// <summary>The player's shop state. The fields and their order are the save format.</summary>
public partial class ShopData
{
    public enum GoldEggRowType
    {
        PetEgg = 0,
        EquipmentEgg = 1,
    }

    private const int FirstFreeEggMinutes = 15;

    /// <summary>Unused, like <see cref="goldEggRowType"/> and <see cref="currentFreeEquimentId"/>.</summary>
    public FrameData? frameData;
    public DailyShopData dailyShopV2 = new();
    public GoldEggRowType goldEggRowType;
    public SuperBonusData superBonusData = new();
    public DateTime nextFreeChestTime;
    public ItemInfo.ItemID currentFreeEggId = ItemInfo.ItemID.petEgg1;
    public ItemInfo.ItemID currentFreeEquimentId = ItemInfo.ItemID.equipmentEgg1;
    public DateTime nextFreeShipShardChest;

    /// <summary>In these names a "drone" chest is a pet egg.</summary>
    public DateTime nextFreeDroneChest;
    public ItemInfo.ItemID freeDroneId = ItemInfo.ItemID.petEgg1;
    public DateTime nextFreeEquipmentChest;
    public ItemInfo.ItemID freeEquipmentId = ItemInfo.ItemID.equipmentEgg1;
    public DateTime nextFreePremiumEquipmentChest;
    public DateTime nextFreePremiumDroneChest;
    public List<ChestGuaranteeByStarData> chestGuaranteeByStarDatas = [];
    public int currentOpenPremiumDroneFromAds;
    public int currentOpenPremiumEquipmentFromAds;
    public int currentOpenNormalEquipmentFromAds;
    public int currentOpenNormalDroneFromAds;
    public int currentOpenShipShardFromAds;
    public List<int>? boughtChapterPack;
    public int lastSawChapterPack = -1;

    /// <summary>Lost story battles left before the chapter pack may pop up.</summary>
    public int loseBattleCountToShowChapterPack;

    public ShopInfo myInfo => GameInformation.instance.shopInfo;

    /// <summary>The eggs and chests that have a row in the shop, where those that the player holds are opened.</summary>
    public IEnumerable<ItemInfo.ItemID> ChestsOnShow =>
        myInfo.eggInfos.Select(egg => egg.itemId).Union([freeDroneId, freeEquipmentId]);

    /// <summary>Sets up a new player's shop.</summary>
    public void InitData()
    {
        StockDailyShop();
        nextFreeChestTime = DateTimeHelper.Instance.GetTimeNow().AddMinutes(FirstFreeEggMinutes);
    }

    /// <summary>Supplies whatever a loaded save lacks and takes in the remote tuning.</summary>
    public void ValidateData()
    {
        if (dailyShopV2?.items is not { Count: > 0 } slots || !slots.TrueForAll(slot => slot.IsWhole))
            StockDailyShop();

        if (
            superBonusData?.rewards.TrueForAll(prize => prize.rewardData is not { } data || RewardRules.Knows(data))
            != true
        )
            superBonusData = new SuperBonusData { ticket = superBonusData?.ticket ?? 0 };
        if (superBonusData.refreshTime == DateTime.MinValue)
            superBonusData.CheckAndRefreshRewardForNewWeek();

        dailyShopV2.buyMountSoulstoneHistories ??= [];
        dailyShopV2.buyPetShardHistories ??= [];
        myInfo.SyncRemoteConfig();
        chestGuaranteeByStarDatas ??= [];
        ValidateGuarantee();
    }

    public void CheckAndFixDateTimeBug()
    {
        dailyShopV2.CheckAndFixDateTimeBug();
        RepairChestTimers();
    }

    public void AddBoughtChapterPack(int chapter)
    {
        if (!CheckIsBoughtChapterPack(chapter))
            (boughtChapterPack ??= []).Add(chapter);
    }

    public bool CheckIsBoughtChapterPack(int chapter) => boughtChapterPack?.Contains(chapter) == true;

    /// <summary>The unbought packs of the chapters reached so far.</summary>
    public List<ChapterPackInfo> GetCurrentChapterPacks()
    {
        var reached = DataManager.Instance.storyModeData.currentStage + 1;
        return GameInformation
            .instance.GetchapterPackInfos()
            .FindAll(pack => pack.chapter <= reached && !CheckIsBoughtChapterPack(pack.chapter));
    }

    public void RefreshLoseBattleToShowChapterPack() =>
        loseBattleCountToShowChapterPack = Rng.Range(
            FirebaseInit.GetInt(RemoteKeys.loseTimeAutoPopupChapterPackMin),
            FirebaseInit.GetInt(RemoteKeys.loseTimeAutoPopupChapterPackMax) + 1
        );

    [MemberNotNull(nameof(dailyShopV2))]
    private void StockDailyShop()
    {
        dailyShopV2 ??= new DailyShopData();
        dailyShopV2.refreshTimeLeft = myInfo.dailyShopInfo.refreshFreeTimeLeft;
        dailyShopV2.items = UtilitiesForWebserviceOffline.CreateNewDailyShopItemData() ?? [];
    }
}
