using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Vortelin.Desktop;

/// <summary>
/// Streams the mixer to whichever sound device the player uses, from the device's own thread so that a slow frame is not heard.
/// </summary>
internal sealed unsafe partial class SoundOutput : IDisposable
{
    private const int BlockLength = 2048;

    private SDL_AudioStream* stream;

    public SoundOutput()
    {
        if (!LacksOutput() && SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO))
            Open();
        if (stream == null)
            Log.Info($"Playing without sound: {SDL_GetError()}");
    }

    /// <summary>Starts to play, unless it does already or there is still no device.</summary>
    public void Open()
    {
        if (stream != null)
            return;
        var format = new SDL_AudioSpec
        {
            format = SDL_AUDIO_S16,
            channels = Mixer.Channels,
            freq = Mixer.SampleRate,
        };
        // Twice the usual, or a busy computer holds the mixer up for too long.
        SDL_SetHint(SDL_HINT_AUDIO_DEVICE_SAMPLE_FRAMES, "2048"u8);
        Mixer.DropEffects();
        stream = SDL_OpenAudioDeviceStream(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &format, &Fill, 0);
        SDL_ResumeAudioStreamDevice(stream);
    }

    public void Dispose() => SDL_DestroyAudioStream(stream);

    /// <summary>Whether Linux's usual sound server runs and has no output at all, which SDL wouldn't survive.</summary>
    private static bool LacksOutput()
    {
        const int Playback = 1;
        const int NoEntity = 5;
        if (!OperatingSystem.IsLinux())
            return false;
        try
        {
            var format = new PulseFormat(SampleFormat: 3, Mixer.SampleRate, Mixer.Channels);
            var title = DesktopWindow.Title;
            var connection = pa_simple_new(null, title, Playback, null, title, format, 0, 0, out var error);
            if (connection != 0)
                pa_simple_free(connection);
            return connection == 0 && error == NoEntity;
        }
        catch (DllNotFoundException)
        {
            return false;
        }
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Fill(nint userData, SDL_AudioStream* stream, int missing, int total)
    {
        var block = stackalloc short[BlockLength];
        for (var left = missing / sizeof(short); left > 0; left -= BlockLength)
        {
            var samples = new Span<short>(block, Math.Min(left, BlockLength));
            try
            {
                Mixer.Fill(samples);
            }
            catch (Exception exception)
            {
                // Nothing may be thrown into native code.
                samples.Clear();
                Log.Exception(exception, "Mixing");
            }
            SDL_PutAudioStreamData(stream, (nint)block, samples.Length * sizeof(short));
        }
    }

    [LibraryImport("libpulse-simple.so.0", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint pa_simple_new(
        string? server,
        string name,
        int direction,
        string? device,
        string streamName,
        in PulseFormat format,
        nint channels,
        nint buffering,
        out int error
    );

    [LibraryImport("libpulse-simple.so.0")]
    private static partial void pa_simple_free(nint connection);

    private readonly record struct PulseFormat(int SampleFormat, int SampleRate, byte Channels);
}
