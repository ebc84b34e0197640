using static Vortelin.Game.MissionInfomation.MissionValueType;
using static Vortelin.Game.UtilitiesForGamePlayManager;

namespace Vortelin.Playtest;

/// <summary>Every mission asks for something that can be counted, and gives something for it.</summary>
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
        var missions = Tables.Records.OfType<MissionInfomation>().ToList();
        foreach (var mission in missions)
        {
            if (mission.TargetAtLevel(playerLevel: 1) <= 0)
                Report($"The mission {mission.id} is done from the beginning. Give it a valueTarget.");
            if (mission.rewards.Count == 0)
                Report($"The mission {mission.id} gives nothing. Give it rewards.");
            if (FeatsOfOneBattle.TryGetValue(mission.type, out var id) && id != mission.id)
                Report($"Nothing counts {mission.type} for the mission {mission.id}, only for {id}.");
        }
        return $"{missions.Count} missions";
    }
}
