using static Vortelin.Content.Kit;

namespace Vortelin.Content;

/// <summary>The drawings that the menu's layouts share.</summary>
public static class MenuArt
{
    public const string Sheet = "Menu/Home/";

    /// <summary>How far a tile's caption reaches past it at most. Leave as much room beside a tile.</summary>
    public const float CaptionOverhang = 30;

    /// <summary>A tile of the home screen: an icon with a caption over its lower edge.</summary>
    public static Button Tile(string icon, string key, float size = 100) =>
        Tile(Icon(icon), Caption(key), size).Named(Path.GetFileName(key));

    /// <summary>The caption may be wider than the tile.</summary>
    public static Button Tile(Image icon, Label caption, float size = 100)
    {
        var tile = TileButton(icon, caption, size);
        caption.Sized(22).Width(size + 2 * CaptionOverhang);
        return tile;
    }

    /// <summary>A countdown under a tile's caption.</summary>
    public static CDTimeView TileCountdown() =>
        Stack(Caption().Sized(22).Tint(Palette.Gold).Fill().As(out var time))
            .Size(100 + 2 * CaptionOverhang, 26)
            .On(Anchor.Bottom, 0, -27)
            .Attach(new CDTimeView { txtTimer = time, originColor = Palette.Gold });

    /// <summary>A clock whose hand a countdown turns.</summary>
    public static ClockController Clock(float size = 48)
    {
        var needle = Icon(Sheet + "needle", size).On(Anchor.Center);
        return Stack(Icon(Sheet + "dial", size), needle).Size(size).Attach(new ClockController { needle = needle });
    }
}
