/*
 * Renders every sound of SoundLibrary, measures it, and searches the source text for something
 * that plays it. Run judges music by its distance from the middle loudness of all music, and
 * effects by fixed limits, both through FaultOf. UsedSounds combines the ids that are quoted in
 * the code or the tables with those behind the roles that the code reads.
 */
using System.Text.RegularExpressions;

namespace Vortelin.Playtest;

/// <summary>Every sound has somebody who plays it, and is clean: heard, but neither clipping, clicking nor piercing.</summary>
internal sealed partial class SoundCheck : ContentCheck
{
    private const float HighestPeak = 0.8f;
    private const float LargestOffset = 0.005f;
    private const float LargestEdge = 0.02f;
    private const float MostShrillness = 0.35f;
    /// <summary>
    /// In decibels, like the loudness it is compared with, so -40 is quieter than -12. Both limits
    /// themselves still pass.
    /// </summary>
    private const float QuietestEffect = -40;
    private const float LoudestEffect = -12;

    /// <summary>How many decibels a piece of music may lie from the middle one.</summary>
    private const float MusicSpread = 2.5f;

    private static readonly object[] RoleLists = [new ListAudioInGamePlay(), new ListAudioInUi()];

    public override string Run()
    {
        var used = UsedSounds();
        // Sounds are rendered side by side, so rendering one must not change what another uses.
        // The order of the results, and so of the reports, isn't fixed.
        var measured = SoundLibrary
            .All.AsParallel()
            .Select(sound => (Id: sound.Key, sound.Value.IsMusic, Measures: Measure(sound.Key, sound.Value)))
            .ToList();
        float[] music = [.. measured.Where(sound => sound.IsMusic).Select(sound => sound.Measures.Loudness).Order()];
        // Of 5 pieces this is the third, and of 4 the louder of the two in the middle. There has
        // to be at least one piece of music, or the index throws.
        var middle = music[music.Length / 2];

        foreach (var (id, isMusic, measures) in measured)
        {
            if (!used.Contains(id))
                Report($"Nothing plays the sound {id}.");
            // With a middle of -20, music may lie between -22.5 and -17.5.
            var (quietest, loudest) = isMusic
                ? (middle - MusicSpread, middle + MusicSpread)
                : (QuietestEffect, LoudestEffect);
            if (FaultOf(measures, quietest, loudest) is { } fault)
                Report($"The sound {id} {fault}: {measures}.");
        }
        return $"{measured.Count} sounds";
    }

    private static SoundMeasures Measure(string id, SoundClip sound)
    {
        try
        {
            return SoundMeasures.Of(sound.Render(), sound.IsMusic);
        }
        catch (Exception exception)
        {
            // Wrapped to add the id, as the error alone would not tell which of the parallel
            // sounds failed.
            throw new InvalidDataException($"The sound {id} can't be played: {exception.Message}", exception);
        }
    }

    /// <summary>
    /// Names only the first fault that fits, so a sound may show another once that is cured. The
    /// peak is tested with "not &lt;=" because NaN fails every comparison and would slip past a
    /// plain "&gt;".
    /// </summary>
    internal static string? FaultOf(
        SoundMeasures sound,
        float quietest = QuietestEffect,
        float loudest = LoudestEffect
    ) =>
        sound switch
        {
            { Peak: not <= HighestPeak } => "leaves no room for others",
            { Offset: > LargestOffset } => "is off centre",
            { Edge: > LargestEdge } => "clicks at its ends",
            { Shrillness: > MostShrillness } => "is piercing",
            _ when sound.Loudness < quietest => "is too quiet",
            _ when sound.Loudness > loudest => "is too loud",
            _ => null,
        };

    /// <summary>Those that the code or a table spells out, and those of the roles that the code reads.</summary>
    private static HashSet<string> UsedSounds()
    {
        // The role lists' own files are left out: they quote their ids, which would then count as
        // used even if no code reads the role.
        var sources = Repository
            .CodeAndTables()
            .Where(file => !RoleLists.Any(list => list.GetType().Name == Path.GetFileNameWithoutExtension(file)))
            .Select(File.ReadAllText)
            .ToList();
        HashSet<string> Found(Regex pattern) =>
            [.. sources.SelectMany(source => pattern.Matches(source)).Select(match => match.Groups[1].Value)];

        var (used, readRoles) = (Found(QuotedWord()), Found(ReadRole()));
        foreach (var list in RoleLists)
        {
            // A role holds several ids or a single one. A string is no IEnumerable<string>, so a
            // single id takes the second way and is added whole.
            foreach (var role in list.GetType().GetFields().Where(role => readRoles.Contains(role.Name)))
                used.UnionWith(role.GetValue(list) as IEnumerable<string> ?? [$"{role.GetValue(list)}"]);
        }
        return used;
    }

    /// <summary>
    /// Finds any quoted word, sound or not. The surplus does no harm, since the set is only asked
    /// for known ids.
    /// </summary>
    [GeneratedRegex("\"(\\w+)\"")]
    private static partial Regex QuotedWord();

    /// <summary>
    /// Captures the member after the dot, as in sounds.hit, which gives hit. A role list held under
    /// a name that doesn't fit the pattern would leave its roles unread here.
    /// </summary>
    [GeneratedRegex(@"(?:[lL]istAudioIn\w+|[sS]ounds|[aA]udio)\s*\.(\w+)")]
    private static partial Regex ReadRole();
}
