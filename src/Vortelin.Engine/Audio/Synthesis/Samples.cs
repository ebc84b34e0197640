/*
 * Changes buffers in place, one value per frame. Recipe.Render sets the level last, because reverb
 * and fade can both alter the loudest sample.
 */
namespace Vortelin.Engine;

/// <summary>Operations on whole buffers of samples.</summary>
internal static class Samples
{
    public static int Count(float seconds) => (int)(seconds * Mixer.SampleRate);

    public static void Add(ReadOnlySpan<float> sound, Span<float> buffer, float volume)
    {
        for (var i = 0; i < sound.Length && i < buffer.Length; i++)
            buffer[i] += sound[i] * volume;
    }

    /// <summary>
    /// Feeds both ears the same sample and keeps only the left echo; an amount of 0 leaves the
    /// buffer alone.
    /// </summary>
    public static void AddReverb(float[] buffer, float amount)
    {
        var room = new Room();
        for (var i = 0; amount > 0 && i < buffer.Length; i++)
            buffer[i] += amount * room.Next(new(buffer[i])).X;
    }

    /// <summary>Scales a buffer so that its loudest sample has the given level.</summary>
    public static void Normalise(float[] buffer, float peak)
    {
        var loudest = buffer.Max(Math.Abs);
        // Silence is left as it is, which avoids dividing by zero.
        for (var i = 0; loudest > 0 && i < buffer.Length; i++)
            buffer[i] *= peak / loudest;
    }

    public static void FadeOut(float[] buffer, float seconds)
    {
        var count = Math.Min(Count(seconds), buffer.Length);
        // Works back from the end: a count of 4 scales the last samples by 0.75, 0.5, 0.25 and 0.
        for (var i = 0; i < count; i++)
            buffer[^(i + 1)] *= (float)i / count;
    }
}
