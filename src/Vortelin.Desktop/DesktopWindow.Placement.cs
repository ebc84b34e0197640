using SDL;
using static SDL.SDL3;

namespace Vortelin.Desktop;

// The window's size, as it is to open the next time.
public sealed unsafe partial class DesktopWindow
{
    private readonly string? placementFile;
    private WindowPlacement placement;

    private SDL_WindowFlags Flags => SDL_GetWindowFlags(handle);

    /// <summary>Puts the window away. Where nothing manages windows, it only loses the focus.</summary>
    public void Minimise()
    {
        SDL_MinimizeWindow(handle);
        HasFocus = false;
    }

    private void ToggleFullScreen()
    {
        // What is dragged would leap, since another size moves the pointer over the picture.
        Input.SendLetGo();
        placement = placement with { IsFullScreen = !placement.IsFullScreen };
        SDL_SetWindowFullscreen(handle, placement.IsFullScreen);
    }

    /// <summary>Notes how large the window is when it is neither maximised nor full screen.</summary>
    private void NotePlacement()
    {
        var flags = Flags;
        if ((flags & (SDL_WindowFlags.SDL_WINDOW_FULLSCREEN | SDL_WindowFlags.SDL_WINDOW_MINIMIZED)) != 0)
            return;
        placement = placement with { IsMaximised = flags.HasFlag(SDL_WindowFlags.SDL_WINDOW_MAXIMIZED) };
        if (placement.IsMaximised)
            return;
        int width,
            height;
        SDL_GetWindowSize(handle, &width, &height);
        placement = placement with { Width = width, Height = height };
    }

    private void SavePlacement()
    {
        if (placementFile is not null)
            placement.Save(placementFile);
    }
}
