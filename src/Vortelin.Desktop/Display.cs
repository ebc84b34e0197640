using SDL;
using static SDL.SDL3;

namespace Vortelin.Desktop;

/// <summary>No window can be opened. The message is one sentence for the player.</summary>
public sealed class NoWindowException(string message) : Exception(message);

/// <summary>The room for a window on the main display.</summary>
internal sealed record Display(int Width, int Height)
{
    public const string NoDriver = "Vortelin needs a graphics driver, but this computer has none that works.";
    private const string NoDisplay = "Vortelin needs a display, but there is none to open a window on.";

    /// <exception cref="NoWindowException">There is no display.</exception>
    public static unsafe Display Connect()
    {
        SDL_SetAppMetadata(DesktopWindow.Title, (Utf8String)null, DesktopWindow.Title);
        SDL_SetHint(SDL_HINT_NO_SIGNAL_HANDLERS, "1"u8);
        SDL_SetHint(SDL_HINT_MOUSE_FOCUS_CLICKTHROUGH, "1"u8);
        // Under some window managers the second version of X's input extension tells of a quick click twice.
        SDL_SetHint("SDL_VIDEO_X11_XINPUT2"u8, "0"u8);

        SDL_Rect bounds;
        if (!SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO) || !SDL_GetDisplayUsableBounds(SDL_GetPrimaryDisplay(), &bounds))
            throw new NoWindowException(NoDisplay);
        X11.OutliveErrors();
        return new Display(bounds.w, bounds.h);
    }

    /// <summary>The refreshes a second of the display that shows most of a window, or 0 if it doesn't say.</summary>
    public static unsafe float RefreshRateUnder(SDL_Window* window)
    {
        var mode = SDL_GetCurrentDisplayMode(SDL_GetDisplayForWindow(window));
        return mode == null ? 0 : mode->refresh_rate;
    }
}
