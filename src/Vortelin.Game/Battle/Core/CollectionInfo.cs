namespace Vortelin.Game;

/// <summary>The tally of everything that one battle produces. The result screens read it after the battle is gone.</summary>
public partial class CollectionInfo
{
    public List<ConsumableItemDetail> listConsumableItemUseInGame = [];
    public List<ItemData> rewards = [];
    public Dictionary<ItemInfo.ItemID, int> DictEventTokenCollected = [];
    public string wordEventCollected = "";
    public int totalEventItemCollected;
    public int numberOfEgg;
    public int numberOfAdditionalRewardChest;

    /// <summary>What a VIP's bonus chest held, once that is credited.</summary>
    public List<WSRewardData>? vipChest;

    /// <summary>Some of what the battle brought waits in the mail box, which the player hasn't been told yet.</summary>
    public bool hasSentMail;

    // Settled when the battle ends. A "basic" value is the one before bonuses.
    public int basicGold;
    public int equipmentBonusGold;
    public int basicScore;
    public int highScore;
    public int basicExp;
    public int exp;
    public int stars;
    public int levelPassed;
    public int petLevelsGained;

    /// <summary>The nest had no room for the egg, which is lost.</summary>
    public bool isFullEgg;
    public bool hasBestScore;

    // Pick-ups.
    public int gold01Count;
    public int gold10Count;
    public int gold20Count;
    public int gold30Count;
    public int gold50Count;

    /// <summary>At most nine.</summary>
    public int teamPowerUpCollectedCount;
    public int dualShotCollectedCount;
    public int doubleScoreCollectedCount;
    public int specialSkillCollectedCount;
    public int maxDualShotContinuouslyCollectedCount;

    // Enemies. "Alived" ones got away.
    public int totalNumberOfEnemies;
    public int numEnemiesKilled;
    public int numEnemiesAlived;
    public int totalNumberOfMonster;
    public int numMonstersKilled;
    public int totalNumberOfBosses;
    public int numBossesKilled;
    public int numMonsterMagicChestKilled;
    public int numMonsterMagicChestKilledInLeague;
    public int numMonsterMagicChestAlived;
    public int numEventMonster01Killed;
    public int totalWave;
    public int numWaveCleared;

    // Feats that missions and achievements ask for.
    public int numMonstersKilledUsingSuperShot;
    public int numMonstersKilledUsingSpecialSkill;
    public int numMonstersKilledWith1SpecialSkillMax;
    public int numMonstersKilledUsingMelee;
    public int numMonstersKilledUsingPet;
    public int numMonsterKilledUsingMonster21Bomb;
    public int numMonstersPoisoned;
    public int numBulletsDestroyed;
    public int numScoreCollectedDuringDoubleScore;
    public int numBossKilledUsingSpecialSkill;
    public int numBossKilledUsingPet;
    public bool boss06Poisoned;
    public int specialSkillUsedCount;
    public int riradudaSwitchElementCount;
    public int antabaEatBulletCount;
    public int coinTealGoldCount;
    public int bossKilledByDuskmaneCount;
    public int maxStageWithoutSpecialSkill;
    public int maxStageWithoutAnyPowerUp;
    public int maxStageWithoutLosingHealth;
    public int healthLost;
    public bool mountLostHp;

    /// <summary>Which of a story map's three goals a won battle has met, in the order of the saved flags.</summary>
    public bool[] goalsMet = [];

    private int _score;

    /// <summary>The score has been posted. Shots that are still in the air must not raise it on the result.</summary>
    public bool IsScoreFinal { get; set; }

    public int gold
    {
        get;
        set
        {
            field = value;
            ShownTallyPanel?.UpdateGoldInfoPanel(value);
        }
    }

    public int diamond { get; set; }

    /// <summary>A boss raid ignores changes: it scores through <see cref="BossRaidScore"/> alone.</summary>
    public int score
    {
        get => _score;
        set
        {
            if (IsScoreFinal || GameSetting.gamePlayMode == GameSetting.GamePlayMode.BossRaid)
                return;
            _score = value;
            ShownTallyPanel?.UpdateScoreInfoPanel(value);
        }
    }

    public int BossRaidScore
    {
        get => _score;
        set
        {
            if (IsScoreFinal)
                return;
            _score = value;
            ShownRaidBar?.SetScore(value);
        }
    }

    /// <summary>In a boss raid, the health bars broken.</summary>
    public int BossRaidMultiplier
    {
        get;
        set
        {
            if (IsScoreFinal)
                return;
            field = value;
            ShownRaidBar?.SetMultiplier(value);
        }
    }

    /// <summary>From 0 to 1; not a number before the first enemy.</summary>
    public float percentEnemiesKilled => (float)numEnemiesKilled / totalNumberOfEnemies;

    /// <summary>The current run of dual-gun pick-ups.</summary>
    public int dualShotContinuouslyCollectedCount
    {
        get;
        set
        {
            field = value;
            maxDualShotContinuouslyCollectedCount = Math.Max(maxDualShotContinuouslyCollectedCount, value);
        }
    }

    /// <summary>The social id of the partner who helped, or empty.</summary>
    public string requestFriend { get; set; } = "";
    public List<int> typeMonstersKilled { get; set; } = [];
    public List<WSMissionStatistic> missionStatistics { get; set; } = [];
    public List<WSAchievementStatistic> achievementStatistics { get; set; } = [];
    public int lastLvOfPetOnLeft { get; set; }
    public int lastExpOfPetOnLeft { get; set; }
    public int lastLvOfPetOnRight { get; set; }
    public int lastExpOfPetOnRight { get; set; }

    private static CollectInfoController? ShownTallyPanel => IfShown(GamePlayManager.Current?.collectObject);

    private static BossRaidHealthBarController? ShownRaidBar => IfShown(GamePlayManager.Current?.bossRaidHealthBar);

    public void AddConsumableItemUseInGame(ConsumableItemInfo.Type _itemType, int _quantityUsed)
    {
        if (listConsumableItemUseInGame.Find(used => used.type == _itemType) is { } entry)
            entry.quantity += _quantityUsed;
        else
            listConsumableItemUseInGame.Add(new(_itemType, _quantityUsed));
    }

    public void CountLeaveEnemyAlive() => numEnemiesAlived++;

    private static T? IfShown<T>(T? widget)
        where T : Component => widget != null && widget.Node.ActiveSelf ? widget : null;
}
