/*
 * Lets Career play in the running session, with days and minutes cut to whole numbers.
 */
namespace Vortelin.Playtest;

internal sealed partial class Walkthrough
{
    [Verb("career DAYS MINUTES", "Plays as a new player would, for so many days of so many minutes.")]
    private void PlayCareer(Line line) =>
        new Career(session) { MinutesADay = (int)line.Number(1) }.Play((int)line.Number(0));
}
