namespace Vortelin.Desktop;

// The window's size, as it is to open the next time.
public sealed partial class DesktopWindow
{
    private readonly string? placementFile;
    private WindowPlacement placement;

    private WindowFlags Flags => Sdl.SDL_GetWindowFlags(handle);

    /// <summary>Where nothing manages windows this one can only keep its size, but SDL would take it to fill the screen.</summary>
    private static bool IsManaged => Sdl.VideoDriver != "x11" || X11.HasWindowManager;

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
        placement = placement with { IsFullScreen = !placement.IsFullScreen };
        FollowFullScreen();
        // In full screen the system forgets what the window was before.
        if (!placement.IsFullScreen)
            Maximise();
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

    /// <summary>Notes how large the window is when it is neither maximised nor full screen.</summary>
    private void NotePlacement()
    {
        var flags = Flags;
        if ((flags & (WindowFlags.DesktopFullScreen | WindowFlags.Minimised)) != 0)
            return;
        placement = placement with { IsMaximised = flags.HasFlag(WindowFlags.Maximised) };
        if (placement.IsMaximised)
            return;
        Sdl.SDL_GetWindowSize(handle, out var width, out var height);
        placement = placement with { Width = width, Height = height };
    }

    private void SavePlacement()
    {
        if (placementFile is not null)
            placement.Save(placementFile);
    }
}
