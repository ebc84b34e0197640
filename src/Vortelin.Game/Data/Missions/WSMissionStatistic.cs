namespace Vortelin.Game;

/// <summary>What one battle counted towards a kind of mission.</summary>
public sealed class WSMissionStatistic
{
    /// <summary>The number of a <see cref="MissionInfomation.MissionValueType"/>.</summary>
    public int type;
    public int quantity;
    public List<int>? typeMonsters;
}
