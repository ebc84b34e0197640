using static Vortelin.Game.MissionInfomation;
using static Vortelin.Game.MissionInfomation.MissionValueType;

namespace Vortelin.Game;

// What a battle does for the missions.
public static partial class UtilitiesForGamePlayManager
{
    private const int ListedMonsterKinds = 51;
    private const int BossesInOneBattleMission = 3014;
    private const int GoldInOneBattleMission = 3019;
    private const int KillsWithOneSkillMission = 3021;
    private const int BossWithoutPowerUpMission = 3023;
    private const int BossWithoutDamageMission = 3026;

    /// <summary>The kinds of monster that were killed, as values of <see cref="IEnemyController.TypeEnemy"/>.</summary>
    public static List<int> GenerateListMonsterKilled(GamePlayManager gamePlayManager) =>
        [
            .. Enumerable
                .Range(1, ListedMonsterKinds)
                .Where(number => gamePlayManager.collectionInfo.KillsOfMonster(number) > 0)
                .Select(number => (int)IEnemyController.TypeEnemy.Monster_01 + number - 1),
        ];

    public static List<WSMissionStatistic> GenerateMissionStatistic(GamePlayManager gamePlayManager)
    {
        var tally = gamePlayManager.collectionInfo;
        List<WSMissionStatistic> list =
        [
            .. ReportedCounts(tally)
                .Where(count => count.Value != 0 && HasMissionWithType(count.Kind))
                .Select(count => new WSMissionStatistic { type = (int)count.Kind, quantity = count.Value }),
        ];
        if (tally.typeMonstersKilled.Count > 0 && HasMissionWithType(KillXTypeOfMonster))
            list.Add(new() { type = (int)KillXTypeOfMonster, typeMonsters = tally.typeMonstersKilled });
        return list;
    }

    /// <summary>Whether a main or daily mission of this kind is still open.</summary>
    public static bool HasMissionWithType(MissionValueType kind) =>
        Missions
            .currentMissions.Concat(Missions.dailyMissions)
            .Any(mission => mission.IsOfType(kind) && !mission.IsCompleted());

    public static WSWeeklyMissionDetail? GetWeeklyMissionID(int id) =>
        Missions.currentWeeklyMissions.SelectMany(week => week).FirstOrDefault(mission => mission.missionId == id);

    public static void AddValueToMissionData(GamePlayManager gamePlayManager)
    {
        var tally = gamePlayManager.collectionInfo;
        Trace(tally);
        Missions.AddValueToOrderedMission(KillXTypeOfMonster, 0, tally.typeMonstersKilled);
        foreach (var (kind, value) in ReportedCounts(tally).Concat(FurtherCounts(tally)).Concat(WeeklyFeats(tally)))
        {
            if (value != 0)
                Missions.AddValueToOrderedMission(kind, value);
        }
        Missions.SetValueToOrderedMission(GetHighScore, tally.score);
    }

    /// <summary>Tells a developer the feats that no screen shows.</summary>
    private static void Trace(CollectionInfo tally)
    {
        SLog.Log($"MonstersKilledUsingPet: {tally.numMonstersKilledUsingPet}");
        SLog.Log($"MonstersKilledUsingSpecialSkill: {tally.numMonstersKilledUsingSpecialSkill}");
        SLog.Log($"MonstersKilledUsingSuperShot: {tally.numMonstersKilledUsingSuperShot}");
        SLog.Log($"MonsterMagicChestKilled: {tally.numMonsterMagicChestKilled}");
        SLog.Log($"MonstersPoisoned = {tally.numMonstersPoisoned}");
        SLog.Log($"ScoreCollectedDuringDoubleScore= {tally.numScoreCollectedDuringDoubleScore}");
        SLog.Log($"MaxStageWithoutAnyPowerUp = {tally.maxStageWithoutAnyPowerUp}");
        SLog.Log($"EnemiesAlived = {tally.numEnemiesAlived}");
        SLog.Log($"MonstersMeleed: {tally.numMonstersKilledUsingMelee}");
        SLog.Log($"BossKilledUsingSpecialSkill: {tally.numBossKilledUsingSpecialSkill}");
        SLog.Log($"Boss06Killed (KillCogmaw): {tally.numBoss06Killed}");
    }

    private static int GoldWithBonus(CollectionInfo tally) =>
        tally.basicGold + (int)(Data.playerData.GetBonusGold * tally.basicGold);

    /// <summary>The counts that also go into the posted statistics.</summary>
    private static (MissionValueType Kind, int Value)[] ReportedCounts(CollectionInfo tally) =>
        [
            (CollectGold, GoldWithBonus(tally)),
            (CollectTeamPowerUp, tally.levelUpsCollected),
            (CollectDualShotPowerUp, tally.dualShotCollectedCount),
            (CollectDoubleScorePowerUp, tally.doubleScoreCollectedCount),
            (CollectSpecialSkill, tally.specialSkillCollectedCount),
            (UseSpecialSkill, tally.specialSkillUsedCount),
            (KillMacicalChest, tally.numMonsterMagicChestKilled),
            (
                CollectPowerUp,
                tally.levelUpsCollected
                    + tally.dualShotCollectedCount
                    + tally.doubleScoreCollectedCount
                    + tally.specialSkillCollectedCount
            ),
            (KillBoss, tally.numBossesKilled),
            .. Enumerable
                .Range(1, CollectionInfo.BossKinds)
                .Select(boss => (KillBoss01Bee + boss - 1, tally.KillsOfBoss(boss))),
        ];

    private static (MissionValueType Kind, int Value)[] FurtherCounts(CollectionInfo tally) =>
        [
            (UseFriendHelp, tally.requestFriend == "" ? 0 : 1),
            (BuyConsumableItem, tally.listConsumableItemUseInGame.Sum(used => used.quantity)),
            (KillMonster, tally.numMonstersKilled),
            (KillMonsterWithSuperShot, tally.numMonstersKilledUsingSuperShot),
            (KillMonsterWithSpecialSkill, tally.numMonstersKilledUsingSpecialSkill),
            (KillMonsterWithPet, tally.numMonstersKilledUsingPet),
            (KillMagicalChestInLeague, tally.numMonsterMagicChestKilledInLeague),
            (KillBossWithSpecialSkill, tally.numBossKilledUsingSpecialSkill),
            (KillBossWithPet, tally.numBossKilledUsingPet),
            (KillMonstersWithMeleeX3, tally.numMonstersKilledUsingMelee),
            (DoPoison, tally.numMonstersPoisoned),
            (KillTavrin, tally.numBoss08Killed),
            (KillCogmaw, tally.numBoss06Killed),
            (LeaveEnemiesAlive, tally.numEnemiesAlived),
            (CollectDuringDoubleScore, tally.numScoreCollectedDuringDoubleScore),
            (CollectEggDuringEndless, tally.numberOfEgg),
            (KillTavrinPrerequisite, tally.numBossesKilled),
            (LeaveChestsAlive, tally.numMonsterMagicChestAlived),
            (LevelUpPet, tally.petLevelsGained),
            (LevelUpPetInBattle, tally.petLevelsGained),
        ];

    /// <summary>What weekly missions ask of a single battle.</summary>
    private static IEnumerable<(MissionValueType Kind, int Value)> WeeklyFeats(CollectionInfo tally)
    {
        if (TargetOf(GoldInOneBattleMission) is { } goldTarget)
        {
            if (tally.basicGold >= goldTarget)
            {
                SLog.Log($"Adding gold for mission 3019 data: {GoldWithBonus(tally)}");
                yield return (CollectGoldPerSession, GoldWithBonus(tally));
            }
            else
            {
                SLog.Log($"Not enough gold! ({GoldWithBonus(tally)}/{goldTarget})");
            }
        }
        if (GetWeeklyMissionID(BossWithoutPowerUpMission) != null)
            yield return (KillBossWithoutPowerUp, tally.maxStageWithoutAnyPowerUp);
        if (tally.numBossesKilled >= TargetOf(BossesInOneBattleMission))
            yield return (KillBossPerSession, tally.numBossesKilled);
        if (tally.maxStageWithoutLosingHealth >= TargetOf(BossWithoutDamageMission))
            yield return (KillBossWithoutTakingDamage, tally.maxStageWithoutLosingHealth);
        if (GetWeeklyMissionID(KillsWithOneSkillMission) != null)
            yield return (KillMonsterWith1SpecialSkillPerSession, tally.numMonstersKilledWith1SpecialSkillMax);

        static int? TargetOf(int missionId) => GetWeeklyMissionID(missionId)?.GetRealTargetValue();
    }
}
