namespace Vortelin.Engine;

/// <summary>A scene change under way. A routine can wait for it.</summary>
public sealed class SceneLoad(string name) : WaitCondition
{
    /// <summary>Where the progress holds until the activation is allowed.</summary>
    public const float ReadyProgress = 0.9f;

    public string Name => name;

    public bool AllowActivation { get; set; }

    public float Progress { get; internal set; }

    public bool IsDone => Progress >= 1;

    public override bool KeepWaiting => !IsDone;
}
