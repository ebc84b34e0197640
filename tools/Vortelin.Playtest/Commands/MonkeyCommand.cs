/*
 * Gives the game random input until its clock has moved on by the minutes asked for, and fails if
 * the letters on the screen stay the same for too long. A walkthrough can be played first to bring
 * the game somewhere. Each round does one action through Act, lets the game run for a moment and
 * compares the texts. The session's seed feeds the random choices.
 */
namespace Vortelin.Playtest;

internal sealed class MonkeyCommand : ICommand
{
    /// <summary>A screen that shows the same for this many seconds, whatever is done to it, cannot be left.</summary>
    private const float LongestStandstill = 180;

    public string Usage => "monkey [--minutes N] [--after WALKTHROUGH]";

    public string Summary => "Taps, drags and presses the back key at random for so many minutes of game time.";

    public void Run(Arguments arguments)
    {
        using var session = new Session(arguments);
        if (arguments.Text("after") is { } preparation)
            new Walkthrough(session, arguments).Play(preparation);

        var random = new RandomSource(session.Host.Seed);
        var end = session.Clock.UtcNow.AddMinutes(arguments.Number("minutes", 5));
        var (lastTexts, lastChange, actions) = ("", session.Clock.UtcNow, 0);
        while (session.Clock.UtcNow < end)
        {
            // Comes before the check for a started game, so that a game that was closed is started
            // again in the same round and the run goes on.
            if (GameLoop.IsQuitRequested)
                session.QuitGame();
            if (!session.IsStarted)
                session.StartGame();

            Act(session, random);
            session.Wait(random.Range(0.05f, 0.8f));
            actions++;

            // Countdowns tick on a stuck screen too, so digits are left out of the comparison.
            string texts = string.Concat(
                UiProbe.VisibleLabels().SelectMany(label => label.PlainText).Where(char.IsLetter)
            );
            // Any change starts the count anew, and time is taken from the session's clock, not
            // the real one.
            if (texts != lastTexts)
                (lastTexts, lastChange) = (texts, session.Clock.UtcNow);
            else if ((session.Clock.UtcNow - lastChange).TotalSeconds > LongestStandstill)
                throw session.Failure($"Nothing changed for {LongestStandstill} s.");
        }
        session.QuitGame();
        Console.WriteLine($"Survived {actions} actions.");
    }

    private static void Act(Session session, RandomSource random)
    {
        // Draws anew at each call, so a drag gets two separate ends.
        Vector2 Anywhere() => Screen.Size * new Vector2(random.Value, random.Value);

        // One draw decides, and the cases are tried in order. With nothing to tap, the first guard
        // fails and a draw of 0.3 falls through to a tap anywhere.
        switch (random.Value)
        {
            case < 0.7f when UiProbe.Tappables() is { Count: > 0 } tappables:
                session.Tap(random.Pick(tappables).Point);
                break;
            case < 0.78f:
                session.Tap(Anywhere());
                break;
            case < 0.9f:
                session.Drag(Anywhere(), Anywhere(), random.Range(0.1f, 0.8f));
                break;
            case < 0.92f:
                session.Type("Monkey");
                break;
            default:
                session.Press(Key.Back);
                break;
        }
    }
}
