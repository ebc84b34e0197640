using System.Runtime.InteropServices;

namespace Vortelin.Desktop;

/// <summary>Streams the mixer to the sound device, from the device's own thread so that a slow frame is not heard.</summary>
/// <remarks>
/// Another thread opens the device, and looks for one again when it has been unplugged or its sound server has ended:
/// a server that is just starting may take its time to answer.
/// </remarks>
internal sealed unsafe class SoundOutput : IDisposable
{
    private const ushort BufferSamples = 1024;

    private const int SearchMilliseconds = 2000;

    /// <summary>How long a server that doesn't answer may hold up the end of the game.</summary>
    private const int ClosingMilliseconds = 500;

    private readonly Lock access = new();
    private readonly ManualResetEventSlim isClosing = new();
    private readonly Thread keeper;
    private uint device;
    private volatile bool isPaused;
    private bool isSilent;

    public SoundOutput()
    {
        keeper = new Thread(KeepOpen) { IsBackground = true, Name = "Sound device" };
        keeper.Start();
    }

    /// <summary>The device itself rests a little later, when all has faded out.</summary>
    public void SetPaused(bool isPaused)
    {
        lock (access)
        {
            Mixer.IsPaused = this.isPaused = isPaused;
            if (device != 0 && !isPaused)
                Sdl.SDL_PauseAudioDevice(device, 0);
        }
    }

    public void Dispose()
    {
        isClosing.Set();
        keeper.Join(ClosingMilliseconds);
    }

    private void KeepOpen()
    {
        QuietenAlsa();
        var wasPaused = false;
        do
        {
            if (wasPaused)
                Rest();
            wasPaused = isPaused;
            if (device != 0 && Sdl.SDL_GetAudioDeviceStatus(device) == Sdl.AudioStopped)
                Close();
            if (device == 0 && !isPaused)
                Open();
        } while (!isClosing.Wait(SearchMilliseconds));
        Close();
    }

    private void Rest()
    {
        lock (access)
        {
            if (device != 0 && isPaused)
                Sdl.SDL_PauseAudioDevice(device, 1);
        }
    }

    private void Open()
    {
        if (PulseServer.LacksOutput())
        {
            ReportSilence("the sound server has no output.");
            return;
        }
        var format = new Sdl.AudioFormat
        {
            SampleRate = Mixer.SampleRate,
            SampleFormat = Sdl.Signed16BitSamples,
            Channels = Mixer.Channels,
            BufferSamples = BufferSamples,
            Fill = &Fill,
        };
        if (Sdl.SDL_InitSubSystem(Sdl.AudioSystem) != 0)
        {
            ReportSilence(Sdl.Error);
            return;
        }
        var opened = Sdl.SDL_OpenAudioDevice(null, 0, format, 0, 0);
        if (opened == 0)
        {
            ReportSilence(Sdl.Error);
            Sdl.SDL_QuitSubSystem(Sdl.AudioSystem);
            return;
        }
        Mixer.DropEffects();
        lock (access)
        {
            device = opened;
            Sdl.SDL_PauseAudioDevice(device, isPaused ? 1 : 0);
        }
        isSilent = false;
    }

    /// <summary>Leaves the sound server too, since SDL would never connect to the next one.</summary>
    private void Close()
    {
        if (device == 0)
            return;
        var closed = device;
        lock (access)
            device = 0;
        Sdl.SDL_CloseAudioDevice(closed);
        Sdl.SDL_QuitSubSystem(Sdl.AudioSystem);
    }

    /// <summary>Once, however long the search goes on.</summary>
    private void ReportSilence(string reason)
    {
        if (!isSilent)
            Log.Info($"Playing without sound: {reason}");
        isSilent = true;
    }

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
