using System.Runtime.InteropServices;

namespace Vortelin.Desktop;

/// <summary>The few calls into MonoGame's bundled SDL for which MonoGame has nothing good enough of its own.</summary>
internal static unsafe partial class Sdl
{
    public const uint AudioSystem = 0x10;
    public const uint VideoSystem = 0x20;
    public const uint HiddenOpenGlWindow = 0x8 | 0x2;
    public const uint DesktopFullScreen = 0x1001;
    public const int Centred = 0x2FFF0000;
    public const uint RgbaPixels = 0x16762004;
    public const ushort Signed16BitSamples = 0x8010;

    private const string Library = "sdl";

    static Sdl() =>
        NativeLibrary.SetDllImportResolver(
            typeof(Sdl).Assembly,
            (name, assembly, search) => name == Library ? NativeLibrary.Load(FileName, assembly, search) : 0
        );

    public static string Error => Marshal.PtrToStringUTF8(SDL_GetError()) ?? "";

    public static string? VideoDriver => Marshal.PtrToStringUTF8(SDL_GetCurrentVideoDriver());

    private static string FileName =>
        OperatingSystem.IsWindows() ? "SDL2.dll"
        : OperatingSystem.IsMacOS() ? "libSDL2-2.0.0.dylib"
        : "libSDL2-2.0.so.0";

    public static string ReadClipboard()
    {
        var text = SDL_GetClipboardText();
        var copy = Marshal.PtrToStringUTF8(text) ?? "";
        SDL_free(text);
        return copy;
    }

    [LibraryImport(Library)]
    public static partial int SDL_InitSubSystem(uint systems);

    [LibraryImport(Library, StringMarshalling = StringMarshalling.Utf8)]
    public static partial int SDL_SetHint(string name, string value);

    [LibraryImport(Library)]
    public static partial int SDL_PollEvent(out SdlEvent next);

    [LibraryImport(Library)]
    public static partial int SDL_GetDisplayUsableBounds(int display, out Bounds bounds);

    [LibraryImport(Library)]
    public static partial int SDL_GetCurrentDisplayMode(int display, out DisplayMode mode);

    [LibraryImport(Library, StringMarshalling = StringMarshalling.Utf8)]
    public static partial nint SDL_CreateWindow(string title, int x, int y, int width, int height, uint flags);

    [LibraryImport(Library)]
    public static partial void SDL_DestroyWindow(nint window);

    [LibraryImport(Library)]
    public static partial void SDL_ShowWindow(nint window);

    [LibraryImport(Library)]
    public static partial void SDL_GetWindowSize(nint window, out int width, out int height);

    [LibraryImport(Library)]
    public static partial void SDL_SetWindowMinimumSize(nint window, int width, int height);

    [LibraryImport(Library)]
    public static partial void SDL_SetWindowPosition(nint window, int x, int y);

    [LibraryImport(Library)]
    public static partial int SDL_SetWindowFullscreen(nint window, uint flags);

    [LibraryImport(Library)]
    public static partial void SDL_SetWindowIcon(nint window, nint surface);

    [LibraryImport(Library)]
    public static partial nint SDL_CreateRGBSurfaceWithFormatFrom(
        nint pixels,
        int width,
        int height,
        int depth,
        int stride,
        uint format
    );

    [LibraryImport(Library)]
    public static partial void SDL_FreeSurface(nint surface);

    [LibraryImport(Library)]
    public static partial nint SDL_GL_CreateContext(nint window);

    [LibraryImport(Library)]
    public static partial void SDL_GL_DeleteContext(nint context);

    [LibraryImport(Library)]
    public static partial void SDL_GL_GetDrawableSize(nint window, out int width, out int height);

    [LibraryImport(Library, StringMarshalling = StringMarshalling.Utf8)]
    public static partial uint SDL_OpenAudioDevice(
        string? device,
        int isCapture,
        in AudioFormat wanted,
        nint obtained,
        int allowedChanges
    );

    [LibraryImport(Library)]
    public static partial void SDL_PauseAudioDevice(uint device, int isPaused);

    [LibraryImport(Library)]
    public static partial void SDL_CloseAudioDevice(uint device);

    [LibraryImport(Library, StringMarshalling = StringMarshalling.Utf8)]
    public static partial int SDL_SetClipboardText(string text);

    [LibraryImport(Library)]
    private static partial nint SDL_GetClipboardText();

    [LibraryImport(Library)]
    private static partial void SDL_free(nint memory);

    [LibraryImport(Library)]
    private static partial nint SDL_GetError();

    [LibraryImport(Library)]
    private static partial nint SDL_GetCurrentVideoDriver();

    public readonly record struct Bounds(int X, int Y, int Width, int Height);

    public readonly record struct DisplayMode(uint Format, int Width, int Height, int RefreshRate, nint DriverData);

    [StructLayout(LayoutKind.Sequential)]
    public struct AudioFormat
    {
        public int SampleRate;
        public ushort SampleFormat;
        public byte Channels;
        public byte Silence;
        public ushort BufferSamples;
        public ushort Padding;
        public uint BufferBytes;
        public delegate* unmanaged<nint, short*, int, void> Fill;
        public nint UserData;
    }
}
