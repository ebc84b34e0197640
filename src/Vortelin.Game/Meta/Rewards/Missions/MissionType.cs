namespace Vortelin.Game;

/// <summary>The list that a mission is on.</summary>
public enum MissionType
{
    StarterMission = 0,
    DailyMission = 1,
    WeeklyMission = 2,
}

/// <summary>How a mission is drawn: a full row with buttons, or a compact cell that is one button.</summary>
public enum MissionUIType
{
    Row = 0,
    Cell = 1,
}
