namespace Vortelin.Game;

public partial class DataManager
{
    private const float DefaultSensitivity = 1.1f;
    private const float FormerDefaultSensitivity = 1.5f;
    private const string SensitivityMigratedKey = "NEW_SENSITIVE";

    /// <summary>The result screen's extra-chest video was watched.</summary>
    public static bool JustWatchRvBox;

    /// <summary>A battle's coin-drop or token-drop video was watched.</summary>
    public static bool JustWatchRVGoldBonus;

    /// <summary>Purchases and rewards save at once, and don't wait for the next pause.</summary>
    public static bool ContinuousSave;
    public static bool didLoadSeasonPrize;

    private static DataManager? instance;

    static DataManager() =>
        GameLoop.ResetOnShutdown(() =>
        {
            instance = null;
            JustWatchRvBox = JustWatchRVGoldBonus = ContinuousSave = didLoadSeasonPrize = false;
            isSaving = isFileUnreadable = false;
            LastWrite.Wait();
            lastWritten = null;
            WentBackTo = null;
            Saving = null;
        });

    /// <summary>The one save root. A load, a reset and a cloud restore replace it: keep no record across those.</summary>
    public static DataManager Instance
    {
        get => instance ?? throw new InvalidOperationException("The save has not been loaded yet.");
        set => instance = value;
    }

    public static bool isInited => instance != null;

    /// <summary>
    /// Loads and validates the save, or makes a new one when there is none. After <paramref name="onFailed"/> nothing is
    /// loaded and nothing written: the caller may try again, restore a copy or reset.
    /// </summary>
    public static void Init(Action? onFinished, Action<Exception>? onFailed = null) =>
        Load(
            onCompleted: () =>
            {
                ContinuousSave = FirebaseInit.GetInt(RemoteKeys.continuousSave) == 1;
                onFinished?.Invoke();
            },
            onFailed
        );

    /// <summary>Installs and validates a root. If that fails, the former root is put back and the failure answered.</summary>
    public static Exception? TryInstall(DataManager root)
    {
        var (former, formerRaid) = (instance, BossRaidStorage.Instance.LoadedData);
        instance = root;
        try
        {
            root.ValidateDataAfterLoading();
            return null;
        }
        catch (Exception error)
        {
            instance = former;
            BossRaidStorage.Instance.Adopt(formerRaid);
            return error;
        }
    }

    /// <summary>Replaces the save by a new player's, and writes it.</summary>
    public static void ResetToDefault()
    {
        var now = DateTimeHelper.Instance.GetTimeNow();
        Instance = new DataManager
        {
            lastLogedInDate = now.Date,
            lastTimeOnline = now,
            positionOfButtonSkillInGame = PositionOfButtonSkillInGame.MiddleLeft,
            sensitivity = DefaultSensitivity,
            tutorialComplete = [],
            needShowEndlessModeTutorial = true,
        };
        BossRaidStorage.ResetData();
        Instance.missionData.InitFirstMission();
        Instance.GiveStartingMount();
        Instance.ValidateDataAfterLoading();
        AudioManager.Current?.Init();
        Save();
    }

    /// <summary>Brings the records in line with today's tables and clock. They reach each other through <see cref="Instance"/>, so install the root first.</summary>
    public void ValidateDataAfterLoading()
    {
        battleDefaultTab = BattleDefaultTab.Story;
        MigrateSensitivity();
        if (bossRaid != null)
            BossRaidStorage.Instance.Adopt(bossRaid);

        mountData.ValidateData();
        vudidoduData.CheckForNewPet();
        storyModeData.ValidateData();
        shopData.ValidateData();
        luckyWheelData.ValidateData();
        inventoryData.ValidateData();
        storyModeData.CheckWhenLogin();
        dungeonTowerOfTrialsData.CheckWhenLogin();
        CheckAndFixDateTimeBug();
        missionData.MarkProgressAsSeen();
        petData.ValidateData();
        ValidatePreSeasonPassData();
        playerData.ValidateData();
        _dailyLoginRewardData?.ValidateData();
        mailBoxData.ValidateData();

        isShowedPackOnSessionPerDay = false;
        countSessionOnPerDay = Preferences.GetInt(PreferenceKeys.SessionsToday, 0);
        Log.Info($"### Init count session: {countSessionOnPerDay}");
    }

    private void GiveStartingMount()
    {
        var mount =
            mountData.GetMountDetail(IMountInfo.MountType.Brivel_00)
            ?? throw new InvalidOperationException("The starting mount is not enabled.");
        mount.ForcedSummon();
        mountData.currentMountDetail = mount;
        mountData.originalMountType = mount.mountType;
    }

    /// <summary>At the first start on a device only: from then on the former default is the player's own choice.</summary>
    private void MigrateSensitivity()
    {
        if (Preferences.GetInt(SensitivityMigratedKey, 0) != 0)
            return;
        if (sensitivity == FormerDefaultSensitivity)
            sensitivity = DefaultSensitivity;
        Preferences.SetInt(SensitivityMigratedKey, 1);
    }

    /// <summary>Sees to it that nothing has longer to wait than it takes.</summary>
    public void CheckAndFixDateTimeBug()
    {
        videoAdData.CheckAndFixDateTimeBug();
        shopData.CheckAndFixDateTimeBug();
        inventoryData.eggStoreData.CheckAndFixDateTimeBug();
        luckyWheelData.CheckAndFixDateTimeBug();
        gamePlayAdditionalRewardData.CheckAndFixDateTimeBug();
        playerData.CheckAndFixDateTimeBug();
        cashShopData.CheckAndFixDateTimeBug();
        treasureHuntData.CheckAndFixDateTimeBug();
        specialOfferPackData.CheckAndFixDateTimeBug();
        lastSaveTime = lastSaveTime.AtMostAhead(0);
        // While the clock is behind, the season and the league's week have not begun yet. They must not end when it is put right.
        if (calendar.Today != DateTimeHelper.Instance.GetTimeNow().Date)
            return;
        nextSeasonPassDate = nextSeasonPassDate.NotAfter(DateTimeHelper.Instance.CalculateNextMonth());
        leaderboardDataV2.leagueEndDate = leaderboardDataV2.leagueEndDate.NotAfter(
            DateTimeHelper.GetNextMondayOfWeek()
        );
    }

    private void ValidatePreSeasonPassData()
    {
        var pass = playerData.seasonPassData;
        pass.ValidateData();
        // The calendar ends a season that is over, once yesterday's missions have paid into it.
        if (!pass.paid)
            playerData.ResetAllPerks();
    }
}
