using static Vortelin.Content.Kit;

namespace Vortelin.Content;

/// <summary>The drawings that the menu's layouts share.</summary>
public static class MenuArt
{
    public const string Sheet = "Menu/Home/";

    /// <summary>A tile of the home screen: an icon with a caption over its lower edge.</summary>
    public static Button Tile(string icon, string key, float size = 100) =>
        Tile(Icon(icon), Caption(key), size).Named(Path.GetFileName(key));

    /// <summary>The caption may be wider than the tile.</summary>
    public static Button Tile(Image icon, Label caption, float size = 100)
    {
        var tile = TileButton(icon, caption, size);
        caption.Sized(22).Width(size + 24);
        return tile;
    }

    /// <summary>A countdown astride a tile's upper edge.</summary>
    public static CDTimeView TileCountdown() =>
        Stack(Patch(Palette.Night).Fill(), Caption().Sized(22).Width(122).On(Anchor.Center).As(out var time))
            .Size(132, 26)
            .On(Anchor.Top, 0, -3)
            .Attach(new CDTimeView { txtTimer = time });

    /// <summary>A clock whose hand a countdown turns.</summary>
    public static ClockController Clock(float size = 48)
    {
        var needle = Icon(Sheet + "needle", size).On(Anchor.Center);
        return Stack(Icon(Sheet + "dial", size), needle).Size(size).Attach(new ClockController { needle = needle });
    }
}
