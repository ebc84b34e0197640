namespace Vortelin.Engine;

/// <summary>A sound in half the memory, with the level that one step of its samples stands for.</summary>
internal readonly record struct KeptSound(short[] Samples, float Unit)
{
    public static KeptSound Of(ReadOnlySpan<float> sound)
    {
        var loudest = 1e-9f;
        foreach (var sample in sound)
            loudest = Math.Max(loudest, Math.Abs(sample));

        var unit = loudest / short.MaxValue;
        var samples = new short[sound.Length];
        for (var i = 0; i < samples.Length; i++)
            samples[i] = (short)(sound[i] / unit);
        return new(samples, unit);
    }
}
