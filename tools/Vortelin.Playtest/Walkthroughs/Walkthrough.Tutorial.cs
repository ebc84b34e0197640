/*
 * Plays the tutorial battle through the session, handing it a test for the step to reach.
 */
namespace Vortelin.Playtest;

internal sealed partial class Walkthrough
{
    [Verb(
        "learn [idly] [until STEP]",
        "Plays the tutorial battle; idly, the mount only moves for what it is told to fetch."
    )]
    private void Learn(Line line)
    {
        // The step is the last word and must match the enum's case.
        TutorialStep? goal = line.Words.Contains("until") ? Enum.Parse<TutorialStep>(line.Words[^1]) : null;
        session.PlayTutorial(!line.Words.Contains("idly"), battle => battle.tutorialController.currentStep == goal);
    }
}
