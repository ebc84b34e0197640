namespace Vortelin.Game;

/// <summary>
/// The player's profile: identity, currencies, level, stamina and perks. The names and order of the fields in this file
/// are the save format. Balances have no lower bound: check before spending.
/// </summary>
public partial class PlayerData
{
    private const int StartingExp = 50;

    /// <summary>Empty for a guest.</summary>
    public string socialId = "";
    public int gold;
    public int genericShipPart;

    /// <summary>Change it through <see cref="Diamond"/>.</summary>
    public int diamond;

    /// <summary>The single piggy balance of earlier versions; <see cref="ValidateData"/> moves it.</summary>
    public float piggyBank;
    public int piggyLevelIndex;
    public List<PiggySpentTracker>? listPiggySpent;
    public int socialPoint;
    public int medal;
    public int specialSkillItem;
    public int petDoubleExpItem;

    /// <summary>Empty until the player has made an account.</summary>
    public string name = "";
    public string avatarUrl = "";
    public int level;

    /// <summary>Free stamina refills in hand.</summary>
    public int staminaPackCount;
    public int changeNameCount;

    /// <summary>Experience towards the next level.</summary>
    public int exp;

    public bool hasEggHatchSeasonPerk;
    public bool hasUsedDailyEggHatch;
    public int dailyEggHatchUsed;
    public bool hasEggChangeDropRateSeasonPerk;
    public bool hasGoldSeasonPerk;
    public bool hasDoublePetEXPPerk;
    public bool hasFreeDailyShopRefreshPerk;
    public bool hasIncreaseEquipmentUpgradeRatePerk;
    public bool hasReviveSeasonPerk;

    /// <summary>Free daily-shop refreshes left today.</summary>
    public int freeDailyRefreshUseCount;

    /// <summary>The number of account logins.</summary>
    public int totalLoginTime;
    public DateTime firstLoginTime;
    public bool settedFirstLoginTime;

    /// <summary>No diamond has been spent since the last purchase.</summary>
    public bool justBoughtIAPPackage;
    public string idIAPPackageBoughtRecent = "";
    private DateTime nextEggHatchPerkTime;
    public List<IAPTracker>? listPurchasedIAP = [];
    public List<StackableItemNum>? stackableItemNums;
    public List<TokenRemainEventData>? tokenRemainEventData;

    /// <summary>A monthly card gives video rewards without the videos.</summary>
    public bool CanRemoveAdsReward;
    private WSStaminaInfo? _staminaInfo;
    public VipData vipData = new();
    public SeasonPassData seasonPassData = new();
    public MonthlyPackData MonthlyPackData = new();
    public StarterPackData StarterPackData = new();
    public List<int> ChapterBoxClaimed = [];
    public List<int> SpecialBoxClaimed = [];
    public int usedFreeReviveCount;
    public int usedFreeReviveSkipRvCount;
    public int countPopupPremiumForInterstitial;
    public int interstitialShowOnDay;

    /// <summary>When the next stamina point comes; <see cref="zeroTime"/> while none is on its way.</summary>
    public DateTime timeToRegainStamina;

    /// <summary>The levels reached that the level-up screen has yet to show and to reward.</summary>
    public List<int> levelsReached = [];

    /// <summary>The id of the device on which this progress began. Unlike the device's own, it moves with a backup.</summary>
    private string firstDeviceId = "";

    /// <summary>
    /// The account as the web service knows it; empty for a guest. Anyone may choose the same profile name, so the name
    /// finds a backup but doesn't say who plays.
    /// </summary>
    public string accountId => string.IsNullOrEmpty(socialId) ? "" : $"{socialId}-{firstDeviceId}";

    public string userId => accountId == "" ? Services.Device.UniqueId : accountId;

    /// <summary>
    /// Whether an id is or was the player's own: linking an account changes it, and earlier versions took the account alone.
    /// </summary>
    public bool HasPlayedAs(string? id) =>
        id == userId
        || id == socialId
        || id == Services.Device.UniqueId
        || firstDeviceId != "" && id?.EndsWith(firstDeviceId, StringComparison.Ordinal) == true;

    public bool hasCreatedAccount => !string.IsNullOrEmpty(name);

    /// <summary>Whether nobody is signed in to the platform's games service. Nothing in the game uses it at present.</summary>
    public bool isGuest => !Services.Games.IsAuthenticated;

    private static DateTime Now => DateTimeHelper.Instance.GetTimeNow();

    public void InitData()
    {
        level = 1;
        exp = StartingExp;
        name = "";
        firstDeviceId = Services.Device.UniqueId;
        vipData = new VipData();
        staminaPackCount = 0;

        // The regain time still lies in the distant past, so this fills the bar.
        reCaculateStamina();
    }

    public void ValidateData()
    {
        stackableItemNums ??= [];
        if (firstDeviceId == "")
            firstDeviceId = Services.Device.UniqueId;
        if (!settedFirstLoginTime)
        {
            firstLoginTime = Now;
            settedFirstLoginTime = true;
        }
        // The tables may ask for less than when it was earned.
        AddExp(0);
        piggyLevelIndex = Math.Max(0, piggyLevelIndex);
        MigratePiggyBank();
        MonthlyPackData.MonthlyCardData.RestoreSpoiltDates();
        MonthlyPackData.SuperMonthlyCardData.RestoreSpoiltDates();
        MonthlyPackData.RestoreTriggerRewards(GameInformation.instance.MonthlyPackConfig);
        UpdateMonthlyPackData();
    }

    /// <summary>Raises as many levels as the experience covers, and notes each for the level-up screen.</summary>
    public void AddExp(int exp)
    {
        var tables = GameInformation.instance;
        this.exp += exp;
        while (!tables.isLevelMaxed(level))
        {
            var needed = tables.GetExpForLevel(level);
            if (this.exp < needed)
                return;
            this.exp -= needed;
            levelsReached.Add(++level);
            ApplicationManager.instance.LogMilestone("level_up", level, 2, 5, 10, 15, 20);
            ApplicationManager.instance.LogEvent("level_up", new() { ["level_id"] = level });
        }
        this.exp = 0;
    }

    /// <summary>Works the monthly cards' benefits out again from the cards that are running.</summary>
    public void UpdateMonthlyPackData()
    {
        MonthlyPackData.FreeReviveCount = 0;
        CanRemoveAdsReward = false;
        foreach (var benefit in MonthlyPackData.TriggerRewardList)
        {
            if (benefit.Key == MonthlyRewardType.RemoveRewardAds)
                CanRemoveAdsReward = true;
            else if (benefit.Key == MonthlyRewardType.FreeRevive)
                MonthlyPackData.FreeReviveCount = benefit.Value;
        }
    }

    public void AddPurchaseIap(string iapId, string version = "")
    {
        Log.Info($"[LOG] AddPurchaseIap {iapId} {VersionInfoData.fullVersionCode}");
        (listPurchasedIAP ??= []).Add(
            new IAPTracker
            {
                iapId = iapId,
                purchasedDate = DateTimeHelper.Instance.LocalNow,
                version = string.IsNullOrEmpty(version) ? VersionInfoData.fullVersionCode : version,
            }
        );
    }

    public bool CheckChapterBoxIsClaimed(int chapter) => ChapterBoxClaimed.Contains(chapter);

    public void AddChapterBoxClaimed(int chapter)
    {
        if (!CheckChapterBoxIsClaimed(chapter))
            ChapterBoxClaimed.Add(chapter);
    }

    public bool CheckSpecialBoxIsClaimed(int mapIndex) => SpecialBoxClaimed.Contains(mapIndex);

    public void AddSpecialBoxClaimed(int mapIndex)
    {
        if (!CheckSpecialBoxIsClaimed(mapIndex))
            SpecialBoxClaimed.Add(mapIndex);
    }
}
