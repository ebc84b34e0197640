using System.Runtime.InteropServices;

namespace Vortelin.Desktop;

/// <summary>Streams the mixer to the sound device, from the device's own thread so that a slow frame is not heard.</summary>
internal sealed unsafe class SoundOutput : IDisposable
{
    private const ushort BufferSamples = 1024;

    private readonly uint device;

    private SoundOutput(uint device) => this.device = device;

    /// <summary>False once the device has been unplugged, or its sound server has ended.</summary>
    public bool IsConnected => Sdl.SDL_GetAudioDeviceStatus(device) != Sdl.AudioStopped;

    /// <summary>Null when there is no sound device.</summary>
    public static SoundOutput? Open()
    {
        if (PulseServer.LacksOutput())
        {
            Log.Info("Playing without sound: the sound server has no output.");
            return null;
        }
        QuietenAlsa();
        var format = new Sdl.AudioFormat
        {
            SampleRate = Mixer.SampleRate,
            SampleFormat = Sdl.Signed16BitSamples,
            Channels = Mixer.Channels,
            BufferSamples = BufferSamples,
            Fill = &Fill,
        };
        var device = Sdl.SDL_InitSubSystem(Sdl.AudioSystem) == 0 ? Sdl.SDL_OpenAudioDevice(null, 0, format, 0, 0) : 0;
        if (device == 0)
        {
            Log.Info($"Playing without sound: {Sdl.Error}");
            return null;
        }

        var output = new SoundOutput(device);
        output.SetPaused(false);
        return output;
    }

    public void SetPaused(bool isPaused) => Sdl.SDL_PauseAudioDevice(device, isPaused ? 1 : 0);

    public void Dispose() => Sdl.SDL_CloseAudioDevice(device);

    /// <summary>Without a sound card, Linux's sound library would fill the terminal with complaints.</summary>
    private static void QuietenAlsa()
    {
        if (
            NativeLibrary.TryLoad("libasound.so.2", out var alsa)
            && NativeLibrary.TryGetExport(alsa, "snd_lib_error_set_handler", out var setHandler)
        )
            ((delegate* unmanaged<delegate* unmanaged<void>, int>)setHandler)(&Ignore);

        [UnmanagedCallersOnly]
        static void Ignore() { }
    }

    [UnmanagedCallersOnly]
    private static void Fill(nint userData, short* samples, int byteCount)
    {
        var buffer = new Span<short>(samples, byteCount / sizeof(short));
        try
        {
            Mixer.Fill(buffer);
        }
        catch (Exception exception)
        {
            // Nothing may be thrown into native code.
            buffer.Clear();
            Log.Exception(exception, "Mixing");
        }
    }
}
