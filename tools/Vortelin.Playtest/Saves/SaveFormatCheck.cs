/*
 * Compares the format derived from the code with the pinned file and reports each unreadable
 * shape, each lost line and, failing those losses, any other difference.
 */
namespace Vortelin.Playtest;

/// <summary>Existing saves keep their meaning, and new fields come back from one.</summary>
internal sealed class SaveFormatCheck : ContentCheck
{
    public override string Run()
    {
        var format = new SaveFormat();
        foreach (var fault in format.Unreadable)
            Report(fault);
        foreach (var line in format.Gone)
            Report($"{line}: existing saves hold this, and would lose or misread it");
        // Lost lines also make the sequences differ, so this advice appears only when accepting
        // would cost nothing.
        if (!format.Gone.Any() && !format.Lines.SequenceEqual(File.ReadLines(SaveFormat.PinnedFile)))
            Report("The save has new fields or another order. To accept them, run scripts/playtest save-format");
        return $"{format.Lines.Count()} saved fields and enumeration members";
    }
}
