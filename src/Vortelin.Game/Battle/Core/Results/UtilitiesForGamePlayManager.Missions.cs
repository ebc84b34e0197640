/*
 * Turns a battle's tally into mission progress, in two passes. Before the post, SetDataEndGame
 * stores the list of killed monster kinds and the statistics to send; after the reply,
 * AddValueToMissionData applies the counts to the local missions. ReportedCounts feeds both
 * passes, whereas FurtherCounts and WeeklyFeats feed only the local one. The first pass has to run
 * first, because the second reads the typeMonstersKilled that it stored.
 */
using static Vortelin.Game.MissionInfomation;
using static Vortelin.Game.MissionInfomation.MissionValueType;

namespace Vortelin.Game;

// What a battle does for the missions.
public static partial class UtilitiesForGamePlayManager
{
    // The weekly missions for which battles look by id.
    internal const int BossesInOneBattleMission = 3014;
    /// <summary>
    /// Gold and boss missions with a threshold are looked up through TargetOf, which gives null
    /// when the mission isn't among the current weekly ones.
    /// </summary>
    internal const int GoldInOneBattleMission = 3019;
    internal const int KillsWithOneSkillMission = 3021;
    internal const int BossWithoutPowerUpMission = 3023;
    internal const int BossWithoutDamageMission = 3026;

    /// <summary>
    /// The highest monster number that is looked up, inclusive. A kind numbered above it would be
    /// left out of the list until this is raised.
    /// </summary>
    private const int ListedMonsterKinds = 51;

    /// <summary>The kinds of monster that were killed, as values of <see cref="IEnemyController.TypeEnemy"/>.</summary>
    public static List<int> GenerateListMonsterKilled(GamePlayManager gamePlayManager)
    {
        List<int> kinds = [];
        for (var number = 1; number <= ListedMonsterKinds; number++)
        {
            // Numbers start at 1, so number 1 gives Monster_01 itself and number 51 the value 50
            // above it. This relies on the enum values being consecutive. Each kind is listed
            // once, however many were killed.
            if (gamePlayManager.collectionInfo.KillsOfMonster(number) > 0)
                kinds.Add((int)IEnemyController.TypeEnemy.Monster_01 + number - 1);
        }
        return kinds;
    }

    /// <summary>
    /// Sends a count only if it isn't zero and a main or daily mission of its kind is still open;
    /// weekly missions don't open a kind here. Boss counts rely on consecutive enum values too:
    /// boss 1 goes to KillBoss01Bee and boss 2 to the value after it.
    /// </summary>
    public static List<WSMissionStatistic> GenerateMissionStatistic(GamePlayManager gamePlayManager)
    {
        var tally = gamePlayManager.collectionInfo;
        List<WSMissionStatistic> list =
        [
            .. ReportedCounts(tally)
                .Where(count => count.Value != 0 && HasMissionWithType(count.Kind))
                .Select(count => new WSMissionStatistic { type = (int)count.Kind, quantity = count.Value }),
        ];
        // This kind carries the list of monster kinds where the others carry a quantity, so it
        // can't come from ReportedCounts.
        if (tally.typeMonstersKilled.Count > 0 && HasMissionWithType(KillXTypeOfMonster))
            list.Add(new() { type = (int)KillXTypeOfMonster, typeMonsters = tally.typeMonstersKilled });
        return list;
    }

    /// <summary>Whether a main or daily mission of this kind is still open.</summary>
    public static bool HasMissionWithType(MissionValueType kind) =>
        Missions
            .currentMissions.Concat(Missions.dailyMissions)
            .Any(mission => mission.IsOfType(kind) && !mission.IsCompleted());

    /// <summary>
    /// Flattens the weeks and takes the first match, or null if no week has the id. Completion
    /// isn't looked at, so a finished mission is still returned.
    /// </summary>
    public static WSWeeklyMissionDetail? GetWeeklyMissionID(int id) =>
        Missions.currentWeeklyMissions.SelectMany(week => week).FirstOrDefault(mission => mission.missionId == id);

    /// <summary>
    /// Runs from ScorePost once the reply is in, and only for battles whose rules allow mission
    /// statistics. Calling it twice for one battle would add its counts twice.
    /// </summary>
    public static void AddValueToMissionData(GamePlayManager gamePlayManager)
    {
        var tally = gamePlayManager.collectionInfo;
        Trace(tally);
        // The progress of this kind lies in the list, so the number passed along is 0.
        Missions.AddValueToOrderedMission(KillXTypeOfMonster, 0, tally.typeMonstersKilled);
        // Zeros are passed on as well, unlike in the posted statistics. WeeklyFeats is a lazy
        // iterator, so its missions are looked up only after the counts before it have been added.
        foreach (var (kind, value) in ReportedCounts(tally).Concat(FurtherCounts(tally)).Concat(WeeklyFeats(tally)))
            Missions.AddValueToOrderedMission(kind, value);
        // A score is a level reached and not an amount to sum up, so it is set where the counts
        // are added.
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

    /// <summary>
    /// Works from basicGold, which SetDataEndGame notes before the bonus callback is raised, so the
    /// bonus isn't applied on top of itself. The bonus is cut to a whole number: 99 gold at 0.25
    /// gives 24.75, hence 24 more and 123 in all.
    /// </summary>
    private static int GoldWithBonus(CollectionInfo tally) =>
        tally.basicGold + (int)(Data.playerData.GetBonusGold * tally.basicGold);

    /// <summary>The counts that also go into the posted statistics.</summary>
    private static Count<MissionValueType>[] ReportedCounts(CollectionInfo tally) =>
        [
            new(CollectGold, GoldWithBonus(tally)),
            new(CollectTeamPowerUp, tally.teamPowerUpCollectedCount),
            new(CollectDualShotPowerUp, tally.dualShotCollectedCount),
            new(CollectDoubleScorePowerUp, tally.doubleScoreCollectedCount),
            new(CollectSpecialSkill, tally.specialSkillCollectedCount),
            new(UseSpecialSkill, tally.specialSkillUsedCount),
            new(KillMacicalChest, tally.numMonsterMagicChestKilled),
            new(
                CollectPowerUp,
                tally.teamPowerUpCollectedCount
                    + tally.dualShotCollectedCount
                    + tally.doubleScoreCollectedCount
                    + tally.specialSkillCollectedCount
            ),
            new(KillBoss, tally.numBossesKilled),
            .. Enumerable
                .Range(1, CollectionInfo.BossKinds)
                .Select(boss => new Count<MissionValueType>(KillBoss01Bee + boss - 1, tally.KillsOfBoss(boss))),
        ];

    /// <summary>
    /// These reach the local missions only. Some tallies feed two kinds: petLevelsGained counts for
    /// both pet level missions, and numBossesKilled appears here as well as in ReportedCounts.
    /// </summary>
    private static Count<MissionValueType>[] FurtherCounts(CollectionInfo tally) =>
        [
            new(UseFriendHelp, tally.requestFriend == "" ? 0 : 1),
            new(BuyConsumableItem, tally.listConsumableItemUseInGame.Sum(used => used.quantity)),
            new(KillMonster, tally.numMonstersKilled),
            new(KillMonsterWithSuperShot, tally.numMonstersKilledUsingSuperShot),
            new(KillMonsterWithSpecialSkill, tally.numMonstersKilledUsingSpecialSkill),
            new(KillMonsterWithPet, tally.numMonstersKilledUsingPet),
            new(KillMagicalChestInLeague, tally.numMonsterMagicChestKilledInLeague),
            new(KillBossWithSpecialSkill, tally.numBossKilledUsingSpecialSkill),
            new(KillBossWithPet, tally.numBossKilledUsingPet),
            new(KillMonstersWithMeleeX3, tally.numMonstersKilledUsingMelee),
            new(DoPoison, tally.numMonstersPoisoned),
            new(KillTavrin, tally.numBoss08Killed),
            new(KillCogmaw, tally.numBoss06Killed),
            new(LeaveEnemiesAlive, tally.numEnemiesAlived),
            new(CollectDuringDoubleScore, tally.numScoreCollectedDuringDoubleScore),
            new(CollectEggDuringEndless, tally.numberOfEgg),
            new(KillTavrinPrerequisite, tally.numBossesKilled),
            new(LeaveChestsAlive, tally.numMonsterMagicChestAlived),
            new(LevelUpPet, tally.petLevelsGained),
            new(LevelUpPetInBattle, tally.petLevelsGained),
        ];

    /// <summary>What weekly missions ask of a single battle.</summary>
    private static IEnumerable<Count<MissionValueType>> WeeklyFeats(CollectionInfo tally)
    {
        if (TargetOf(GoldInOneBattleMission) is { } goldTarget)
        {
            // The target is compared with the gold before the bonus, while the mission receives
            // the amount with it. With a target of 100, 100 basic gold and a bonus of 0.25, the
            // test passes and 125 is reported.
            if (tally.basicGold >= goldTarget)
            {
                SLog.Log($"Adding gold for mission 3019 data: {GoldWithBonus(tally)}");
                yield return new(CollectGoldPerSession, GoldWithBonus(tally));
            }
            else
            {
                SLog.Log($"Not enough gold! ({GoldWithBonus(tally)}/{goldTarget})");
            }
        }
        // No target is checked here: while the mission is present, the best run is passed on as it
        // is, even if it is 0.
        if (GetWeeklyMissionID(BossWithoutPowerUpMission) != null)
            yield return new(KillBossWithoutPowerUp, tally.maxStageWithoutAnyPowerUp);
        // A comparison with null is false, so a missing mission yields nothing without a check of
        // its own. The whole count is passed on, not just the target: 7 bosses against a target of
        // 5 yield 7.
        if (tally.numBossesKilled >= TargetOf(BossesInOneBattleMission))
            yield return new(KillBossPerSession, tally.numBossesKilled);
        if (tally.maxStageWithoutLosingHealth >= TargetOf(BossWithoutDamageMission))
            yield return new(KillBossWithoutTakingDamage, tally.maxStageWithoutLosingHealth);
        if (GetWeeklyMissionID(KillsWithOneSkillMission) != null)
            yield return new(KillMonsterWith1SpecialSkillPerSession, tally.numMonstersKilledWith1SpecialSkillMax);

        static int? TargetOf(int missionId) => GetWeeklyMissionID(missionId)?.GetRealTargetValue();
    }
}
