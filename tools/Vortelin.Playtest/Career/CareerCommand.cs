/*
 * Turns the command line into a Career and plays it in a freshly started game, with "novice"
 * changing the bot and "casual" switching off keenness.
 */
namespace Vortelin.Playtest;

/// <summary>Plays from a new save to the end of the story, day after day.</summary>
internal sealed class CareerCommand : ICommand
{
    private const int LongestCareer = 60;

    public string Usage => "career [--days N] [--minutes N] [--novice] [--casual] [--battles]";

    public string Summary =>
        "Plays the story from an empty data folder, so many minutes a day, and prints a line for each day and what each pursuit paid.";

    public void Run(Arguments arguments)
    {
        using var session = new Session(arguments).StartGame();
        var career = new Career(session)
        {
            MinutesADay = arguments.Number("minutes", Career.UsualMinutesADay),
            NewBot = arguments.Has("novice") ? Bot.Novice : Bot.Regular,
            IsKeen = !arguments.Has("casual"),
            ListsBattles = arguments.Has("battles"),
        };
        career.Play(arguments.Number("days", LongestCareer));
        // Only a run without "--days" has to finish the story within 60 days; with a number of
        // days given, it may stop anywhere along the way.
        if (!Career.IsStoryOver && !arguments.Has("days"))
            throw session.Failure($"The story is not over after {LongestCareer} days.");
    }
}
