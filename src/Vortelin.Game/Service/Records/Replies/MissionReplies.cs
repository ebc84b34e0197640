namespace Vortelin.Game;

/// <summary>The missions of the new day.</summary>
public class WSRefreshOnNewDayResponse : WSBaseDataResponse
{
    public List<WSDailyMissionDetail>? dailyMissions;
}

/// <summary>The rewards of the level that a mission's experience reaches, if it reaches one.</summary>
public class WSClaimMissionRewardResponse : WSBaseDataResponse
{
    public List<StackableItemData>? levelUpRewards;
}
