/*
 * Turns a score into cues sorted by start, then mixes them stretch by stretch as Play is called.
 * Each call goes on from the position, the next cue and the sounding notes that the last one left,
 * so calls must follow one another and not overlap. PlayBeforeTheEnd starts the cues that fall due
 * and adds up the sounding notes; the reverb goes over the finished mix.
 */
namespace Vortelin.Engine;

/// <summary>
/// Plays a score from its start, without an end and without a seam. A note is synthesised when it first sounds
/// and kept for its next time, so that minutes of music need no more memory than their notes.
/// </summary>
internal sealed class Performance
{
    private readonly Score score;
    private readonly List<Cue> cues = [];
    private readonly List<Sounding> sounding = [];
    /// <summary>
    /// The instrument in the key is compared by reference, which works because all cues take their
    /// array from the score's own dictionary.
    /// </summary>
    private readonly Dictionary<(Tone[] Instrument, int Pitch, float Length, int Hit), KeptSound> notes = [];
    private readonly Room room = new();
    private readonly int length;
    private float[] noteBuffer = [];
    private int position;
    private int nextCue;

    public Performance(Score score)
    {
        this.score = score;
        length = Samples.Count(score.Duration);
        score.FindSections();
        var firstBeat = 0;
        foreach (var (name, chords) in score.Sections())
        {
            foreach (var track in score.TracksIn(name))
                AddCues(track, firstBeat, chords);
            firstBeat += chords.Length * Score.BeatsPerBar;
        }
        cues.Sort(static (one, other) => one.Start.CompareTo(other.Start));
    }

    /// <summary>Writes the next stretch, left and right in turn.</summary>
    public void Play(Span<float> output)
    {
        output.Clear();
        for (var done = 0; done < output.Length; )
        {
            // A chunk stops at the end of the piece. With a length of 1000, position 900 and 300
            // frames wanted, it plays 100 frames, wraps to 0 and plays the other 200.
            var frames = Math.Min((output.Length - done) / Mixer.Channels, length - position);
            PlayBeforeTheEnd(output.Slice(done, frames * Mixer.Channels));
            done += frames * Mixer.Channels;
            position += frames;
            // The sounding notes stay in their list, so the last ones ring on over the beginning.
            if (position == length)
                (position, nextCue) = (0, 0);
        }

        // The room keeps its echoes between calls, so they carry across stretches and across the
        // wrap.
        for (var i = 0; i < output.Length; i += Mixer.Channels)
        {
            var echo = score.Reverb * room.Next(new(output[i], output[i + 1]));
            output[i] += echo.X;
            output[i + 1] += echo.Y;
        }
    }

    private void AddCues(Track track, int firstBeat, string[] chords)
    {
        // A step of 0.5 beats gives 8 steps to a bar, so step 9 of a line takes the section's
        // second chord.
        var stepsPerBar = Maths.RoundToInt(Score.BeatsPerBar / track.Step);
        if (track.Words().Length % stepsPerBar != 0)
            throw new InvalidDataException($"A line for the {track.Instrument} does not fill whole bars.");

        var instrument = score.Instruments[track.Instrument];
        // An instrument that needs no note is treated as a drum, and its cues cycle through
        // several hits. Others get hit 0, so equal notes share one rendering.
        var hits = instrument.All(tone => tone.SoundsWithoutNote) ? Tone.HitsOfADrum : 1;
        // Panning only turns the far side down: a pan of 0.5 gives 0.5 on the left and 1 on the
        // right.
        foreach (var note in track.Read(chords.Length * stepsPerBar, step => chords[step / stepsPerBar]))
            cues.Add(
                new Cue(
                    Start: Samples.Count((firstBeat + note.Start) * score.BeatSeconds),
                    instrument,
                    note.Pitch,
                    Length: note.Length * score.BeatSeconds,
                    Hit: cues.Count % hits,
                    Left: note.Volume * score.Volume * Math.Min(1, 1 - track.Pan),
                    Right: note.Volume * score.Volume * Math.Min(1, 1 + track.Pan),
                    RightDelay: Samples.Count(track.Spread)
                )
            );
    }

    private void PlayBeforeTheEnd(Span<float> output)
    {
        var frames = output.Length / Mixer.Channels;
        // Stopping at the first cue that is too late relies on the sorting. A cue 100 frames ahead
        // of the position gets the offset -100.
        for (; nextCue < cues.Count && cues[nextCue].Start < position + frames; nextCue++)
            sounding.Add(new Sounding(cues[nextCue], NoteOf(cues[nextCue]), Offset: position - cues[nextCue].Start));

        // Runs backwards so that removing a note doesn't skip another. A note stays until its
        // delayed right side has ended too.
        for (var i = sounding.Count - 1; i >= 0; i--)
        {
            var (cue, note, offset) = sounding[i];
            Add(note, offset, cue.Left, output);
            Add(note, offset - cue.RightDelay, cue.Right, output[1..]);
            if (offset + frames >= note.Samples.Length + cue.RightDelay)
                sounding.RemoveAt(i);
            else
                sounding[i] = new Sounding(cue, note, offset + frames);
        }
    }

    /// <summary>Adds a note to every second sample. A negative offset is the time until it starts.</summary>
    private static void Add(in KeptSound note, int offset, float volume, Span<float> output)
    {
        // Rounding up lets both sides cover the same frames: 8 samples from the left and the 7
        // left after skipping one both give 4.
        var first = Math.Max(0, -offset);
        var end = Math.Min((output.Length + 1) / Mixer.Channels, note.Samples.Length - offset);
        for (var i = first; i < end; i++)
            output[i * Mixer.Channels] += volume * note.Unit * note.Samples[offset + i];
    }

    private KeptSound NoteOf(Cue cue)
    {
        var key = (cue.Instrument, cue.Pitch, cue.Length, cue.Hit);
        // KeptSound.Of copies the samples into an array of its own, so the buffer can serve the
        // next note.
        if (!notes.TryGetValue(key, out var note))
            notes[key] = note = KeptSound.Of(Tone.Play(cue.Instrument, cue.Pitch, cue.Length, ref noteBuffer, cue.Hit));
        return note;
    }

    private readonly record struct Cue(
        int Start,
        Tone[] Instrument,
        int Pitch,
        float Length,
        int Hit,
        float Left,
        float Right,
        int RightDelay
    );

    private readonly record struct Sounding(Cue Cue, KeptSound Note, int Offset);
}
