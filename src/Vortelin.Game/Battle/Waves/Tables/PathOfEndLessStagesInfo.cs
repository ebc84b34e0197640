namespace Vortelin.Game;

/// <summary>A place in an endless mode's run of stages.</summary>
public sealed class PathOfEndLessStagesInfo
{
    public EndlessStageInfo? endlessStageInfo;

    /// <summary>Whether the stage may come again once the run has been played through.</summary>
    public bool canLoop;
}
