namespace Vortelin.Game;

/// <summary>What one battle counted towards a kind of achievement.</summary>
public sealed class WSAchievementStatistic
{
    /// <summary>The number of an <see cref="AchievementValueType"/>.</summary>
    public int type;
    public int quantity;
}
