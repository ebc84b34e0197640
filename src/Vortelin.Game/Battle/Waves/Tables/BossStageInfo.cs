namespace Vortelin.Game;

/// <summary>The boss waves that a generated stage may end with.</summary>
public sealed class BossStageInfo
{
    public List<string> pathsWaveBoss = [];
}
