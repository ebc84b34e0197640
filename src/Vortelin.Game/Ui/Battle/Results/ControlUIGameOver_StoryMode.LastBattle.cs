namespace Vortelin.Game;

public partial class ControlUIGameOver_StoryMode
{
    /// <summary>The last story battle was lost.</summary>
    public static bool justLose;

    static ControlUIGameOver_StoryMode() => GameLoop.ResetOnShutdown(() => justLose = false);
}
