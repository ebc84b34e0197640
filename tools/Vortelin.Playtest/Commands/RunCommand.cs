/*
 * Holds two commands about walkthroughs: one plays the walkthrough named by the first plain word
 * in a session of its own, the other prints the steps on offer.
 */
namespace Vortelin.Playtest;

/// <summary>Plays one walkthrough.</summary>
internal sealed class RunCommand : ICommand
{
    public string Usage => "run NAME|FILE [--shots DIR [--every-tap]]";

    public string Summary => "Plays a walkthrough: tests/walkthroughs/NAME.play, or any file.";

    public void Run(Arguments arguments)
    {
        using var session = new Session(arguments);
        new Walkthrough(session, arguments).Play(arguments.Word(0, "The walkthrough"));
        // A walkthrough can end with the game already closed, and then there is nothing to quit.
        if (session.IsStarted)
            session.QuitGame();
    }
}

/// <summary>Prints the steps that walkthroughs can use.</summary>
internal sealed class VerbsCommand : ICommand
{
    public string Usage => "verbs";

    public string Summary => "Lists the steps that a walkthrough can take.";

    /// <summary>
    /// The restart step is described here, ahead of those in Walkthrough.Manual.
    /// </summary>
    public void Run(Arguments arguments) =>
        Console.WriteLine(
            $"""
              restart
                  Closes the game and goes on in a new process.
            {Walkthrough.Manual}
            """
        );
}
