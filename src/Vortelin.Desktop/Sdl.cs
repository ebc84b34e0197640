/*
 * Declares the part of SDL 2's C interface that can be called from here, with its constants and
 * the structures it shares with C#. The imports name a made-up library, "sdl", which a resolver
 * set by the static constructor turns into the file name for the running system. Most members pass
 * straight through to SDL; a few wrap a call to copy its text, free its memory or pick one value
 * out of its answer. Windows, renderers, textures and surfaces are bare handles, which the caller
 * has to release.
 */
using System.Runtime.InteropServices;

namespace Vortelin.Desktop;

/// <summary>How a window is, or is to be made.</summary>
[Flags]
internal enum WindowFlags : uint
{
    OpenGl = 0x2,
    Hidden = 0x8,
    Resizable = 0x20,
    Minimised = 0x40,
    Maximised = 0x80,
    /// <summary>
    /// Two bits, 0x1000 and 0x1. A test must compare both, since 0x1 alone is the full screen that
    /// changes the display's mode.
    /// </summary>
    DesktopFullScreen = 0x1001,
    HighDensity = 0x2000,
}

/// <summary>The calls into SDL, the library that knows each system's windows, graphics and sound.</summary>
internal static unsafe partial class Sdl
{
    public const uint AudioSystem = 0x10;
    public const uint VideoSystem = 0x20;
    public const int AudioStopped = 0;
    /// <summary>
    /// Stands in for x or y when a window is created, and not for a real coordinate.
    /// </summary>
    public const int Centred = 0x2FFF0000;
    public const uint RgbaPixels = 0x16762004;
    public const int GlDepthBits = 6;
    public const int GlMajorVersion = 17;
    public const int GlMinorVersion = 18;
    /// <summary>
    /// The low byte gives 16 bits a sample and the top bit the sign, which fits the short pointer
    /// that Fill receives.
    /// </summary>
    public const ushort Signed16BitSamples = 0x8010;

    private const string Library = "sdl";

    /// <summary>
    /// Runs before the first call of any import here. An assembly can have only one resolver, and
    /// setting a second throws. For other names, such as PulseServer's, it gives 0, which leaves
    /// them to the usual search.
    /// </summary>
    static Sdl() =>
        NativeLibrary.SetDllImportResolver(
            typeof(Sdl).Assembly,
            (name, assembly, search) => name == Library ? NativeLibrary.Load(FileName, assembly, search) : 0
        );

    /// <summary>
    /// SDL owns this text, so it isn't freed. A success doesn't clear it: read it only after a call
    /// has reported failure.
    /// </summary>
    public static string Error => Marshal.PtrToStringUTF8(SDL_GetError()) ?? "";

    /// <summary>Adds a colour to what shows through beside its alpha, by which it has been multiplied already.</summary>
    public static uint PremultipliedBlending
    {
        get
        {
            const int One = 2;
            const int OneMinusSourceAlpha = 6;
            const int Add = 1;
            // Gives source + destination * (1 - alpha), for colour and alpha alike. White at half
            // alpha is stored as 0.5; over 0.4 it gives 0.5 + 0.4 * 0.5 = 0.7.
            return SDL_ComposeCustomBlendMode(One, OneMinusSourceAlpha, Add, One, OneMinusSourceAlpha, Add);
        }
    }

    /// <summary>
    /// Null until the video system has been started.
    /// </summary>
    public static string? VideoDriver => Marshal.PtrToStringUTF8(SDL_GetCurrentVideoDriver());

    private static string FileName =>
        OperatingSystem.IsWindows() ? "SDL2.dll"
        : OperatingSystem.IsMacOS() ? "libSDL2-2.0.0.dylib"
        : "libSDL2-2.0.so.0";

    public static string ReadClipboard()
    {
        // SDL allocates this text for the caller, so it must be copied first and then given back
        // through SDL's own free.
        var text = SDL_GetClipboardText();
        var copy = Marshal.PtrToStringUTF8(text) ?? "";
        SDL_free(text);
        return copy;
    }

    /// <summary>What Windows itself calls one of SDL's windows.</summary>
    public static nint SystemWindow(nint window)
    {
        // The version that is asked for, the kind of system, and then what that system has.
        var answer = stackalloc nint[32];
        // SDL reads the version from the buffer and refuses the request without it. In a 64-bit
        // process version and kind fill the first 8 bytes, so the window's handle is answer[1].
        SDL_GetVersion(answer);
        return SDL_GetWindowWMInfo(window, answer) != 0 ? answer[1] : 0;
    }

    /// <summary>
    /// Gives 0 on success and a negative number on failure. SDL counts the starts of each system,
    /// so each needs its own SDL_QuitSubSystem.
    /// </summary>
    [LibraryImport(Library)]
    public static partial int SDL_InitSubSystem(uint systems);

    [LibraryImport(Library)]
    public static partial void SDL_QuitSubSystem(uint systems);

    [LibraryImport(Library, StringMarshalling = StringMarshalling.Utf8)]
    public static partial int SDL_SetHint(string name, string value);

    /// <summary>
    /// With 0 for the last argument, a value that the player has set stays.
    /// </summary>
    [LibraryImport(Library, StringMarshalling = StringMarshalling.Utf8)]
    public static partial int SDL_setenv(string name, string value, int overwrites);

    /// <summary>
    /// Gives 1 with an event and 0 once the queue is empty, so call it until it gives 0.
    /// </summary>
    [LibraryImport(Library)]
    public static partial int SDL_PollEvent(out SdlEvent next);

    /// <summary>Takes in what the system has to tell, and queues it as events.</summary>
    [LibraryImport(Library)]
    public static partial void SDL_PumpEvents();

    /// <summary>Without a place to store it, the event stays in the queue.</summary>
    [LibraryImport(Library)]
    public static partial int SDL_WaitEventTimeout(nint noEvent, int milliseconds);

    [LibraryImport(Library)]
    public static partial void SDL_EnableScreenSaver();

    [LibraryImport(Library)]
    public static partial void SDL_DisableScreenSaver();

    [LibraryImport(Library)]
    public static partial void SDL_StartTextInput();

    [LibraryImport(Library)]
    public static partial void SDL_StopTextInput();

    [LibraryImport(Library, StringMarshalling = StringMarshalling.Utf8)]
    public static partial int SDL_ShowSimpleMessageBox(uint kind, string title, string message, nint window);

    [LibraryImport(Library)]
    public static partial int SDL_GetDisplayUsableBounds(int display, out Bounds bounds);

    [LibraryImport(Library)]
    public static partial int SDL_GetCurrentDisplayMode(int display, out DisplayMode mode);

    [LibraryImport(Library, StringMarshalling = StringMarshalling.Utf8)]
    public static partial nint SDL_CreateWindow(string title, int x, int y, int width, int height, WindowFlags flags);

    [LibraryImport(Library)]
    public static partial void SDL_DestroyWindow(nint window);

    [LibraryImport(Library)]
    public static partial void SDL_ShowWindow(nint window);

    /// <summary>The buttons that SDL takes to be down, by the events of its own windows.</summary>
    [LibraryImport(Library)]
    public static partial uint SDL_GetMouseState(out int x, out int y);

    /// <summary>The window that the pointer is over, if it is one of the game's.</summary>
    [LibraryImport(Library)]
    public static partial nint SDL_GetMouseFocus();

    /// <summary>The buttons that are down, wherever the pointer is.</summary>
    [LibraryImport(Library)]
    public static partial uint SDL_GetGlobalMouseState(out int x, out int y);

    [LibraryImport(Library)]
    public static partial void SDL_GetWindowSize(nint window, out int width, out int height);

    [LibraryImport(Library)]
    public static partial void SDL_SetWindowMinimumSize(nint window, int width, int height);

    [LibraryImport(Library)]
    public static partial void SDL_MaximizeWindow(nint window);

    [LibraryImport(Library)]
    public static partial void SDL_MinimizeWindow(nint window);

    [LibraryImport(Library)]
    public static partial WindowFlags SDL_GetWindowFlags(nint window);

    [LibraryImport(Library)]
    public static partial int SDL_GetWindowDisplayIndex(nint window);

    /// <summary>
    /// Flags of 0 bring the window back from full screen.
    /// </summary>
    [LibraryImport(Library)]
    public static partial int SDL_SetWindowFullscreen(nint window, WindowFlags flags);

    [LibraryImport(Library)]
    public static partial void SDL_SetWindowIcon(nint window, nint surface);

    /// <summary>
    /// The surface uses the caller's pixels without copying them, so they must stay pinned until
    /// SDL_FreeSurface. Depth is in bits a pixel, stride in bytes a row.
    /// </summary>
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

    /// <summary>
    /// Takes effect on windows and contexts made afterwards, so set it before SDL_CreateWindow.
    /// </summary>
    [LibraryImport(Library)]
    public static partial int SDL_GL_SetAttribute(int attribute, int value);

    [LibraryImport(Library)]
    public static partial nint SDL_GL_GetCurrentContext();

    [LibraryImport(Library)]
    public static partial int SDL_GL_SetSwapInterval(int refreshes);

    /// <summary>
    /// A driver of -1 takes the first that supports the flags. The result is 0 on failure.
    /// </summary>
    [LibraryImport(Library)]
    public static partial nint SDL_CreateRenderer(nint window, int driver, uint flags);

    /// <summary>
    /// Frees the renderer's textures too, so their handles are invalid afterwards.
    /// </summary>
    [LibraryImport(Library)]
    public static partial void SDL_DestroyRenderer(nint renderer);

    /// <summary>
    /// In pixels, whereas SDL_GetWindowSize gives the system's units; on a dense display the two
    /// differ.
    /// </summary>
    [LibraryImport(Library)]
    public static partial int SDL_GetRendererOutputSize(nint renderer, out int width, out int height);

    [LibraryImport(Library)]
    public static partial int SDL_RenderSetVSync(nint renderer, int isOn);

    [LibraryImport(Library)]
    public static partial int SDL_SetRenderDrawColor(nint renderer, byte red, byte green, byte blue, byte alpha);

    [LibraryImport(Library)]
    public static partial int SDL_RenderClear(nint renderer);

    [LibraryImport(Library)]
    public static partial int SDL_RenderSetViewport(nint renderer, in Bounds area);

    /// <summary>
    /// The area counts from the viewport's corner, not the window's.
    /// </summary>
    [LibraryImport(Library)]
    public static partial int SDL_RenderSetClipRect(nint renderer, in Bounds area);

    /// <summary>
    /// Strides are in bytes, so all three pointers may lead into one array of interleaved vertices.
    /// The index size is 1, 2 or 4 bytes.
    /// </summary>
    [LibraryImport(Library)]
    public static partial int SDL_RenderGeometryRaw(
        nint renderer,
        nint texture,
        void* positions,
        int positionStride,
        void* colors,
        int colorStride,
        void* textureCoordinates,
        int textureCoordinateStride,
        int vertexCount,
        void* indices,
        int indexCount,
        int indexSize
    );

    /// <summary>
    /// Call it before SDL_RenderPresent, after which the drawn picture is no longer certain to be
    /// there.
    /// </summary>
    [LibraryImport(Library)]
    public static partial int SDL_RenderReadPixels(
        nint renderer,
        in Bounds area,
        uint format,
        void* pixels,
        int stride
    );

    [LibraryImport(Library)]
    public static partial void SDL_RenderPresent(nint renderer);

    [LibraryImport(Library)]
    public static partial nint SDL_CreateTexture(nint renderer, uint format, int access, int width, int height);

    [LibraryImport(Library)]
    public static partial int SDL_SetTextureBlendMode(nint texture, uint blendMode);

    [LibraryImport(Library)]
    public static partial int SDL_SetTextureScaleMode(nint texture, int scaleMode);

    [LibraryImport(Library)]
    public static partial int SDL_UpdateTexture(nint texture, in Bounds area, void* pixels, int stride);

    [LibraryImport(Library)]
    public static partial void SDL_DestroyTexture(nint texture);

    /// <summary>
    /// A null device means the usual one, and a result of 0 means failure. The device opens paused
    /// and calls Fill for sound only after SDL_PauseAudioDevice with 0.
    /// </summary>
    [LibraryImport(Library, StringMarshalling = StringMarshalling.Utf8)]
    public static partial uint SDL_OpenAudioDevice(
        string? device,
        int isCapture,
        in AudioFormat wanted,
        nint obtained,
        int allowedChanges
    );

    [LibraryImport(Library)]
    public static partial int SDL_GetAudioDeviceStatus(uint device);

    [LibraryImport(Library)]
    public static partial void SDL_PauseAudioDevice(uint device, int isPaused);

    [LibraryImport(Library)]
    public static partial void SDL_CloseAudioDevice(uint device);

    [LibraryImport(Library, StringMarshalling = StringMarshalling.Utf8)]
    public static partial int SDL_SetClipboardText(string text);

    [LibraryImport(Library)]
    private static partial uint SDL_ComposeCustomBlendMode(
        int source,
        int destination,
        int operation,
        int alphaSource,
        int alphaDestination,
        int alphaOperation
    );

    [LibraryImport(Library)]
    private static partial void SDL_GetVersion(nint* version);

    [LibraryImport(Library)]
    private static partial int SDL_GetWindowWMInfo(nint window, nint* answer);

    [LibraryImport(Library)]
    private static partial nint SDL_GetClipboardText();

    [LibraryImport(Library)]
    private static partial void SDL_free(nint memory);

    [LibraryImport(Library)]
    private static partial nint SDL_GetError();

    [LibraryImport(Library)]
    private static partial nint SDL_GetCurrentVideoDriver();

    /// <summary>
    /// Passed by address as SDL's rectangle, so the order of the four numbers is fixed.
    /// </summary>
    public readonly record struct Bounds(int X, int Y, int Width, int Height);

    /// <summary>
    /// The refresh rate is 0 where the system doesn't tell it, so check before dividing by it.
    /// </summary>
    public readonly record struct DisplayMode(uint Format, int Width, int Height, int RefreshRate, nint DriverData);

    /// <summary>
    /// Has the layout of SDL_AudioSpec, so no field may move. SDL works out Silence and BufferBytes
    /// itself.
    /// </summary>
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
        /// <summary>
        /// Called on SDL's audio thread with a length in bytes, not samples: 512 stereo frames come
        /// as 2048, which is 1024 shorts.
        /// </summary>
        public delegate* unmanaged<nint, short*, int, void> Fill;
        public nint UserData;
    }
}
