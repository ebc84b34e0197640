/*
 * Records a battle first, then renders each sound of the library to a WAV file and prints its
 * measures with the number of times it was started in that battle. The recording has to come first
 * because its play counts go into the lines of the single sounds. The mix itself is written last,
 * through the same WriteWave.
 */
namespace Vortelin.Playtest;

/// <summary>Writes every sound as a WAV file, with its measures.</summary>
internal sealed class SoundsCommand : ICommand
{
    public string Usage => "sounds DIR";

    public string Summary =>
        "Writes every sound, and the mix of a late battle, as WAV files, and prints their measures.";

    public void Run(Arguments arguments)
    {
        var folder = Directory.CreateDirectory(arguments.Word(0, "The folder")).FullName;
        var mix = BattleMix.Record(arguments.Number("seed", 1));
        // Ordinal order keeps the report the same whatever the language of the machine, so two
        // runs can be compared line by line.
        foreach (var (id, clip) in SoundLibrary.All.OrderBy(sound => sound.Key, StringComparer.Ordinal))
        {
            float[] samples = clip.Render();
            WriteWave(Path.Combine(folder, $"{id}.wav"), samples);
            string plays = mix.Plays.TryGetValue(id, out int count) ? $", {count} times in the battle" : "";
            Console.WriteLine($"{id, -32}{clip.Duration, 5:0.00} s, {SoundMeasures.Of(samples, clip.IsMusic)}{plays}");
        }
        WriteWave(Path.Combine(folder, "battle.wav"), mix.Samples);
        Console.WriteLine(mix);
    }

    /// <summary>
    /// Writes 16-bit PCM. The samples are interleaved by channel and expected within -1 to 1, since
    /// they are only scaled by 32767 and cut to a short: 0.5 becomes 16383.
    /// </summary>
    private static void WriteWave(string path, float[] samples)
    {
        const short Uncompressed = 1;
        // BinaryWriter picks the width of a field by its type, so the constants and casts to short
        // below are part of the format; an int in their place would shift all that follows.
        const short BytesInAFrame = sizeof(short) * Mixer.Channels;
        const int FormatLength = 16;
        // The bytes between the RIFF length field and the samples: 8 for "WAVEfmt ", 4 for the
        // format length, 16 for the format and 8 for the head of the data chunk.
        const int HeaderLength = 36;

        using var file = new BinaryWriter(File.Create(path));
        file.Write("RIFF"u8);
        file.Write(HeaderLength + samples.Length * sizeof(short));
        file.Write("WAVEfmt "u8);
        file.Write(FormatLength);
        file.Write(Uncompressed);
        file.Write((short)Mixer.Channels);
        file.Write(Mixer.SampleRate);
        file.Write(Mixer.SampleRate * BytesInAFrame);
        file.Write(BytesInAFrame);
        file.Write((short)(sizeof(short) * 8));
        file.Write("data"u8);
        file.Write(samples.Length * sizeof(short));
        foreach (var sample in samples)
            file.Write((short)(sample * short.MaxValue));
    }
}
