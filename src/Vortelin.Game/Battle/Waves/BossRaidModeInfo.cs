namespace Vortelin.Game;

/// <summary>The rules of a boss raid.</summary>
// TODO(GamePlayModeInfo): derive from it, and add the raid's wave leader, level generator and switches.
public sealed class BossRaidModeInfo
{
    /// <summary>One for each day of the week.</summary>
    public List<SOBossRaidStageInfo> listStageInfo = [];
}
