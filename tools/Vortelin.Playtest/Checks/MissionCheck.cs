/*
 * Looks for missions and achievements that could never be finished, are finished at once or give
 * nothing. Run judges each row by its target, its rewards and its type, with types that nothing
 * counts named in the patterns. For feats of a single battle it also compares the row's id with
 * FeatsOfOneBattle, so that table must change along with the ids battles use.
 */
using static Vortelin.Game.AchievementValueType;
using static Vortelin.Game.MissionInfomation.MissionValueType;
using static Vortelin.Game.UtilitiesForGamePlayManager;

namespace Vortelin.Playtest;

/// <summary>Every mission and achievement asks for something that can be counted, and gives something for it.</summary>
internal sealed class MissionCheck : ContentCheck
{
    /// <summary>What a single battle must bring. Battles look for these missions by id.</summary>
    private static readonly Dictionary<MissionInfomation.MissionValueType, int> FeatsOfOneBattle = new()
    {
        [KillBossPerSession] = BossesInOneBattleMission,
        [CollectGoldPerSession] = GoldInOneBattleMission,
        [KillMonsterWith1SpecialSkillPerSession] = KillsWithOneSkillMission,
        [KillBossWithoutPowerUp] = BossWithoutPowerUpMission,
        [KillBossWithoutTakingDamage] = BossWithoutDamageMission,
    };

    public override string Run()
    {
        // Missions are taken from the records of all tables, so one is checked whichever table it
        // stands in.
        var missions = Tables.Records.OfType<MissionInfomation>().ToList();
        foreach (var mission in missions)
        {
            // The target can depend on the player's level and is tried at level 1 only.
            if (mission.TargetAtLevel(playerLevel: 1) <= 0)
                Report($"The mission {mission.id} is done from the beginning. Give it a valueTarget.");
            // The sum is 0 for an empty list as well as for rewards that are all 0, so both are
            // caught.
            if (mission.rewards.Sum(reward => reward.numberOfRewardItem) <= 0)
                Report($"The mission {mission.id} gives nothing. Give it rewards.");
            if (mission.type is EvolveBrivel or UpgrageSkillBrivel or InviteFriend or SendEnergy)
                Report($"Nothing counts {mission.type} for the mission {mission.id}.");
            // Stars are counted by way of the one mission with this id, so any other mission of
            // the type relies on that row being there.
            if (mission.type == CollectStars && GameInformation.instance.GetMissionInfo(CollectStarsMission) == null)
                Report($"Battles count no stars for the mission {mission.id} without a mission {CollectStarsMission}.");
            // A type that isn't in the table passes. For one that is, a second mission of the same
            // type is reported, because its id can't be the expected one too.
            if (FeatsOfOneBattle.TryGetValue(mission.type, out var id) && id != mission.id)
                Report($"Nothing counts {mission.type} for the mission {mission.id}, only for {id}.");
        }
        var achievements = GameInformation.instance.achievementInfos;
        foreach (var achievement in achievements)
        {
            if (achievement.valueTarget <= 0 || achievement.rewards.Sum(reward => reward.numberOfRewardItem) <= 0)
                Report($"The achievement {achievement.id} needs a valueTarget and rewards above 0.");
            // A picture is optional here, and only one that is set gets checked.
            achievement.picture?.Check();
            if (achievement.type is FriendsNumber or Top10TourTheSky or Top10FireFlies)
                Report($"Nothing counts {achievement.type} for the achievement {achievement.id}.");
        }
        return $"{missions.Count} missions, {achievements.Count} achievements";
    }
}
