namespace Vortelin.Playtest;

/// <summary>Writes what the saves hold now as the accepted format, unless that would cost existing saves something.</summary>
internal sealed class SaveFormatCommand : ICommand
{
    public string Usage => "save-format";

    public string Summary => $"Accepts new saved fields and enumeration members into {SaveFormat.PinnedFile}.";

    public void Run(Arguments arguments)
    {
        var format = new SaveFormat();
        if (format.Gone.ToList() is { Count: > 0 } gone)
        {
            throw new PlaytestFailure(
                "Existing saves hold these. If they may lose them, first delete the lines from the file:\n"
                    + string.Join('\n', gone)
            );
        }
        File.WriteAllLines(SaveFormat.PinnedFile, format.Lines);
    }
}
