using System.Diagnostics;

namespace Vortelin.Desktop;

// The window's size, as it is to open the next time.
public sealed partial class DesktopWindow
{
    private readonly string? placementFile;
    private readonly WindowPlacement? saved;
    private readonly Sdl.EventWatch followSize;
    private WindowPlacement placement;
    private SizeHistory sizes;

    private WindowFlags Flags => Sdl.SDL_GetWindowFlags(handle);

    /// <summary>Where nothing manages windows this one can only keep its size, but SDL would take it to fill the screen.</summary>
    private static bool IsManaged => Sdl.VideoDriver != "x11" || X11.HasWindowManager;

    /// <summary>In full screen the system forgets what it was before.</summary>
    private bool IsMaximised =>
        placement.IsFullScreen || !IsManaged
            ? placement.IsMaximised
            : Flags.HasFlag(WindowFlags.Maximised) || sizes.IsMaximised;

    /// <summary>Puts the window away. Where nothing manages windows, it only loses the focus.</summary>
    public void Minimise()
    {
        Sdl.SDL_MinimizeWindow(handle);
        HasFocus = false;
    }

    private void ToggleFullScreen()
    {
        // What is dragged would leap, since another size moves the pointer over the picture.
        Input.SendLetGo();
        var (width, height) = sizes.Normal;
        placement = placement with { IsFullScreen = !placement.IsFullScreen, IsMaximised = IsMaximised };
        FollowFullScreen();
        if (!placement.IsFullScreen)
            Maximise();
        // Whatever sizes the window went through on the way, the normal one is the same.
        sizes = new SizeHistory(width, height);
    }

    private void FollowFullScreen()
    {
        if (IsManaged)
            Sdl.SDL_SetWindowFullscreen(handle, placement.IsFullScreen ? WindowFlags.DesktopFullScreen : 0);
    }

    private void Maximise()
    {
        if (placement.IsMaximised && IsManaged)
            Sdl.SDL_MaximizeWindow(handle);
    }

    /// <summary>
    /// SDL calls this as soon as it learns of an event, on whichever thread. By the time that the queue is read, it has
    /// dropped all sizes but the last.
    /// </summary>
    private int FollowSize(nint data, in SdlEvent happened)
    {
        const int Ignored = 0;
        if (
            happened.Kind != SdlEventKind.Window
            || (Flags & (WindowFlags.DesktopFullScreen | WindowFlags.Minimised)) != 0
        )
            return Ignored;

        var now = Stopwatch.GetElapsedTime(0).TotalSeconds;
        switch (happened.Change)
        {
            case WindowChange.SizeChanged:
                Sdl.SDL_GetWindowSize(handle, out var width, out var height);
                sizes.Resize(width, height, Flags.HasFlag(WindowFlags.Maximised), now);
                break;
            case WindowChange.Maximised:
                sizes.Maximise(now);
                break;
        }
        return Ignored;
    }

    private void SavePlacement()
    {
        if (placementFile is null)
            return;
        var (width, height) = sizes.Normal;
        // If the saved size was too large for this display, it is kept for the next one.
        if (saved != null && (width, height) == (placement.Width, placement.Height))
            (width, height) = (saved.Width, saved.Height);
        new WindowPlacement(width, height, placement.IsFullScreen, IsMaximised).Save(placementFile);
    }
}
