/*
 * Plays the tutorial battle by letting one Pupil act each time the wait tests IsDone, then
 * releases the pointer.
 */
namespace Vortelin.Playtest;

internal sealed partial class Session
{
    private const float LongestTutorial = 600;

    /// <summary>Plays the tutorial battle until a condition holds or its scene is left.</summary>
    public void PlayTutorial(bool movesUnasked = true, Func<GameplayTutorialManager, bool>? until = null)
    {
        WaitUntil(() => GameplayTutorialManager.instance != null, "the tutorial battle");
        var pupil = new Pupil(movesUnasked);
        WaitUntil(IsDone, "the tutorial to go on", LongestTutorial);
        Bot.LetGo();

        bool IsDone()
        {
            // The condition is tested before the pupil acts, so the pupil sends nothing more once
            // it holds.
            if (GameplayTutorialManager.instance is not { } battle || until?.Invoke(battle) == true)
                return true;
            pupil.Act();
            return false;
        }
    }
}
