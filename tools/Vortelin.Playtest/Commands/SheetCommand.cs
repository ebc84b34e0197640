/*
 * Starts the game and draws the art named by the second and later words into the picture named by
 * the first.
 */
namespace Vortelin.Playtest;

/// <summary>Writes a contact sheet of some art.</summary>
internal sealed class SheetCommand : ICommand
{
    public string Usage => "sheet OUT.png PATH...";

    public string Summary => "Draws sprites, sheets or folders of art side by side.";

    public void Run(Arguments arguments)
    {
        using var session = new Session(arguments).StartGame();
        ContactSheet.Save(arguments.Word(0, "The picture's name"), arguments.Words.Skip(1));
        // Comes last, so that defects met while drawing count too.
        session.FailOnDefects();
    }
}
