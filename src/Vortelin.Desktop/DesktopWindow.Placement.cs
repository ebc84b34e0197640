namespace Vortelin.Desktop;

// The window's size, as it is to open the next time.
public sealed partial class DesktopWindow
{
    private readonly string? placementFile;
    private WindowPlacement placement;

    /// <summary>What the window was before it last changed its size.</summary>
    private WindowPlacement earlierPlacement;

    private WindowFlags Flags => Sdl.SDL_GetWindowFlags(handle);

    /// <summary>In full screen the system forgets what it was before.</summary>
    private bool IsMaximised => placement.IsFullScreen ? placement.IsMaximised : Flags.HasFlag(WindowFlags.Maximised);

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
        placement = placement with { IsFullScreen = !placement.IsFullScreen, IsMaximised = IsMaximised };
        Sdl.SDL_SetWindowFullscreen(handle, placement.IsFullScreen ? WindowFlags.DesktopFullScreen : 0);
        if (placement is { IsFullScreen: false, IsMaximised: true })
            Sdl.SDL_MaximizeWindow(handle);
    }

    private void FollowSize(WindowChange change)
    {
        Sdl.SDL_GetWindowSize(handle, out var width, out var height);
        if (change == WindowChange.Maximised)
        {
            // Some systems report the new size before they say what it is.
            if ((placement.Width, placement.Height) == (width, height))
                placement = placement with { Width = earlierPlacement.Width, Height = earlierPlacement.Height };
        }
        else if ((Flags & (WindowFlags.DesktopFullScreen | WindowFlags.Maximised | WindowFlags.Minimised)) == 0)
        {
            (earlierPlacement, placement) = (placement, placement with { Width = width, Height = height });
        }
    }

    private void SavePlacement()
    {
        if (placementFile is not null)
            (placement with { IsMaximised = IsMaximised }).Save(placementFile);
    }
}
