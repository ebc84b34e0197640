/*
 * Holds the names and the order of the keys in players' saves against a list written by hand. Each
 * row pairs a record type with its keys, parted by blanks, and the one test method compares that
 * list with the fields that SavedFields says are written. A listed field that was renamed,
 * removed, moved or no longer saved fails its row, while a field that is not listed is ignored.
 * The rows share no state and need no running game, since types alone are looked at.
 */
namespace Vortelin.Tests;

/// <summary>Field names are the keys of players' saves: renaming one silently drops what it held. New ones may be added.</summary>
public class SavedKeysTests
{
    /// <summary>
    /// Spelling and case are part of the key, so names such as settedFirstLoginTime or
    /// _numSoulStonesNeedToUpdragePassiveSkill must stay as they are. Names in angle brackets are
    /// the backing fields that the compiler makes for auto-properties: renaming such a property, or
    /// giving it a hand-written field, changes its key. A new field passes without being listed,
    /// but nothing guards it until its name is added to the row, at the place where the field is
    /// written. A new record type likewise needs a row of its own.
    /// </summary>
    [Theory]
    [InlineData(
        typeof(MetaEvent_21_Data),
        """
            eventName eventSlogan eventDescription available petWeights petBuyCount myType eventDetail _timeExpire
            _jSonData timeToInActive timeToActive eventId _timeStart
            """
    )]
    [InlineData(
        typeof(DataManager),
        """
            IsFirstInit tmpLevelUpRewards musicVolume soundVolume positionOfButtonSkillInGame sensitivity
            canUseForceTouchForIOS canUseDoubleFinger isHighFPS currentDialogStoryMode bestScoreInWeek2 cachedBestTeam
            _leaderboardDataV2 _androidLocalNotificationIds didShowTreasureHuntTutorial
            didShowDialogueFirstTimeFailedInStoryMode didShowDialogueIntroduceStarterMission didShowPermissionIOSTut
            didRefuseToReceiveNotification needShowEndlessModeTutorial didOpenDungeon
            didShowLeagueModeTutorialThroughStarter _remindRatingData battleDefaultTab SpecialOffer_KeyBoughtDaily
            SpecialOffer_KeyBoughtWeekly SpecialOffer_KeyBoughtPlaygame SpecialOffer_KeyBoughtStarted loginCount
            todayGamePlayCount finishedDailyMissionCount featureUnlocks tutorialComplete TimePlayBattleInDay
            lastLogedInDateByServerTime lastLogedInDate lastSaveTime lastRefuseSavePopup lastDateOnline lastTimeOnline
            countSession timezoneOffset featuredMonsters rewardVersion lastReceiveEndSeasonReward
            countGamePlayToShowVideoAds currentLeagueDate nextSeasonPassDate needTrackLifeTimeSpent timeSpentInSecond
            _freeDailyData ShopItemTrackers _storyModeData _missionData _achievementData _minigameRescueData _playerData
            _inventoryData _frameData _mountData _petData _vudidoduData eventInGame_04_Data metaEvent_04_Data
            metaEvent_05_Data metaEvent_06_Data metaEvent_18_Data metaEvent_19_Data metaEvent_20_Data metaEvent_21_Data
            metaEvent_22_Data metaEvent_DoubleFirstBuyDiamond metaEvent_ShipShardChest metaEvent_RoadGift
            <listGlobalEventData>k__BackingField <listMetaEventData>k__BackingField <listEventInGameData>k__BackingField
            <eventInGameData>k__BackingField <listDungeonEventData>k__BackingField
            <currentDungeonEventData>k__BackingField _dungeonTowerOfTrialsData isPayingUser _randomProvider
            _gamePlayAdditionalRewardData _mailBoxDataData _shopData _videoAdData _treasureHuntData _luckyWheelData
            _cashShopData _specialOfferPackData _purchasedTransactionIds _endlessModeRewardData _dailyLoginRewardData
            _gachaData _listDropTokenTracker cachedBestBossRaidTeam
            """
    )]
    [InlineData(
        typeof(PlayerData),
        """
            socialId gold genericShipPart diamond piggyBank piggyLevelIndex listPiggySpent socialPoint medal
            specialSkillItem petDoubleExpItem name avatarUrl level staminaPackCount changeNameCount exp
            hasEggHatchSeasonPerk hasUsedDailyEggHatch dailyEggHatchUsed hasEggChangeDropRateSeasonPerk
            hasGoldSeasonPerk hasDoublePetEXPPerk hasFreeDailyShopRefreshPerk hasIncreaseEquipmentUpgradeRatePerk
            hasReviveSeasonPerk freeDailyRefreshUseCount totalLoginTime firstLoginTime settedFirstLoginTime
            justBoughtIAPPackage idIAPPackageBoughtRecent nextEggHatchPerkTime listPurchasedIAP stackableItemNums
            tokenRemainEventData CanRemoveAdsReward _staminaInfo vipData seasonPassData MonthlyPackData StarterPackData
            ChapterBoxClaimed SpecialBoxClaimed usedFreeReviveCount usedFreeReviveSkipRvCount
            countPopupPremiumForInterstitial interstitialShowOnDay timeToRegainStamina
            """
    )]
    [InlineData(typeof(PiggySpentTracker), "levelIdx piggySpent markedFullNoti")]
    [InlineData(typeof(IAPTracker), "iapId purchasedDate version")]
    [InlineData(typeof(StackableItemNum), "itemId quantity")]
    [InlineData(
        typeof(PlayerData.TokenRemainEventData),
        "remainData eventId eventHash eventType endTime realClientTime extentData"
    )]
    [InlineData(typeof(VipData), "vipLevel vipPoint")]
    [InlineData(
        typeof(InventoryData),
        """
            didCheckFlatAttack didCheckFlatAttackInfinity didCheckZeroBaseValue didGenerateUnlockedEquipments
            currentEquipmentId _equipments unlockedEquipments basicSlotEquipmentInfo countTimeExtendSlotEquipment
            _eggStoreData
            """
    )]
    [InlineData(typeof(EggStoreData), "_slots")]
    [InlineData(typeof(EggSlotData), "status egg mountType endTime")]
    [InlineData(typeof(BasicSlotInfo), "currentSlot priceInfoNeedToExtend")]
    [InlineData(typeof(PriceInfo), "packId price currency")]
    [InlineData(typeof(ItemData), "infoId")]
    [InlineData(typeof(StackableItemData), "quantity extent")]
    [InlineData(typeof(EquipmentItemData), "isNew id level rarity primaryStat substats")]
    [InlineData(typeof(EquipmentItemStatData), "id _value baseValue")]
    [InlineData(typeof(MountData), "listMountDetail currentMountType originalMountType")]
    [InlineData(
        typeof(MountDetail),
        """
            level levelEvolution exp mountType soulStone levelSkills _activeSkills _passiveSkills hasSummoned weaponId
            clothesId jewelryId
            """
    )]
    [InlineData(typeof(ActiveSkillDetail), "myType mountType level levelMax levelCanBeUnlocked unLocked myIndex")]
    [InlineData(
        typeof(PassiveSkillDetail),
        """
            _numSoulStonesNeedToUpdragePassiveSkill typeHost myType mountType petID level levelMax levelCanBeUnlocked
            unLocked myIndex
            """
    )]
    [InlineData(
        typeof(PetData),
        "_petShards listPetDetail basicSlotPetInfo countTimeExtendSlotPet currentIdCreated petOnLeftId petOnRightId"
    )]
    [InlineData(
        typeof(PetDetail),
        "isNew level levelEvolution id exp petType _passiveSkills isLocked salePriceDefault isSummoned numberOfReroll"
    )]
    [InlineData(typeof(PetShard), "petType quantity shardRequired")]
    [InlineData(typeof(VudidoduData), "globalVudidoduInfo myVudidodu")]
    [InlineData(
        typeof(MissionData),
        """
            completedOldStarterMissions initializedNewMissions _currentMissions _currentWeeklyMissions
            finishedMainMissionDate currentDailyMissionDate _dailyMissions
            """
    )]
    [InlineData(
        typeof(WSOrderedMissionDetail),
        """
            week missionId isClaimedReward currentValue targetValue underlyingTargetValue currentTargetValue
            _fixedTargetValue typeMonsters
            """
    )]
    [InlineData(
        typeof(StoryModeData),
        """
            stars listStarData highScore lastCurrentStage _currentStage _subCurrentMap _currentMap
            <currentMapSelected>k__BackingField <currentStageSelected>k__BackingField
            <subCurrentMapSelected>k__BackingField
            """
    )]
    [InlineData(typeof(StoryModeStarData), "stars")]
    [InlineData(typeof(TreasureHuntData), "refreshTime treasureLandDatas idCount")]
    [InlineData(typeof(TreasureLandData), "isUnlocked id type status rewards miningPower endTime mountType")]
    [InlineData(
        typeof(LuckyWheelData),
        """
            spinLeft rewards listSlotIndex refreshTime refreshPrice numberOfFreeRoll numberOfAdsWatched
            dontShowAgainToday lastWatchAdsTime currentSelectedPosition gameCountLeft
            """
    )]
    [InlineData(typeof(MailBoxData), "autoGeneratedMailId listMails")]
    [InlineData(typeof(MailDetail), "id name kind avatar reward hasSeen timeLeft friendName eventName message")]
    [InlineData(
        typeof(VideoAdData),
        """
            isInitFirstTime destroyedEggCount piggyRVCount nextDestroyEggTime earnedGoldCount nextEarnGoldTime
            earnedDiamondCount nextEarnDiamondTime earnedWingCount nextEarnWingTime earnedFreeChestCount
            nextEarnEggFreeChestTime nextEarnEquimentFreeChestTime earnedLuckyWheelCount nextEarnLuckyWheelTime
            coinDropRVCount
            """
    )]
    [InlineData(typeof(FreeDailyData), "lists")]
    [InlineData(typeof(RowFreeDailyData), "type num")]
    [InlineData(typeof(ShopItemTracker), "UID NumAdsWatched")]
    [InlineData(typeof(DropTokenTracker), "Key ItemId Count")]
    [InlineData(typeof(DailyLoginRewardData), "lastReceiveRewardDate numberOfRewardReceived")]
    [InlineData(typeof(EndlessModeRewardData), "receivedRewardToday currentPoint")]
    [InlineData(
        typeof(BossRaidStorage.BossRaidData),
        "_didOpen _bossCoin _lastRefresh _lastDailyRefresh _shopData _leaderBoardData _currentSeed _currentAttempt"
    )]
    [InlineData(
        typeof(CountAdjustStorage.CountAdjusteventData),
        """
            lastDate countIAPTransaction countAdComplete countAdInterstitialShow countAdRewardCompleted
            countLeagueGameStart countLoginReward countGachaDrone countGachaEquipment countAdClick countPresentOffer
            """
    )]
    public void A_record_keeps_its_keys_in_their_order(Type record, string keys)
    {
        // Long rows run over several lines, and the source may have either kind of line ending, so
        // carriage return and line feed both separate names. With "\r\n" an empty piece arises
        // between the two characters, as in "a b\r\nc", and RemoveEmptyEntries drops it to leave
        // a, b, c. No field name can contain a blank, so even the names in angle brackets stay
        // whole.
        var expected = keys.Split([' ', '\r', '\n'], StringSplitOptions.RemoveEmptyEntries);

        // The written names are cut down to the listed ones and then compared as a sequence. Take
        // the row "Key ItemId Count": written fields Key, Extra, ItemId, Count pass, because Extra
        // is filtered out. Key, Count, ItemId fail on the order, and ItemId, Count fail because
        // Key is missing. A listed name that is written twice, say by a class and its base, fails
        // as well, since both pass the filter.
        Assert.Equal(expected, SavedFields.Of(record).Written.Select(field => field.Name).Where(expected.Contains));
    }
}
