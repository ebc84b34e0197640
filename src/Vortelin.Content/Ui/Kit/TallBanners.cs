namespace Vortelin.Content;

/// <summary>What stands to both sides of a picture that is taller than the screen, and scrolls with it.</summary>
/// <param name="thingsOf">Lists those of a side, given whether it is the left one, when a wide window first shows it.</param>
public sealed class TallBanners(UiRect picture, Func<bool, IEnumerable<TallBanners.Thing>> thingsOf) : SideScenery
{
    private List<Thing>? left;
    private List<Thing>? right;

    public override void Draw(DrawList list, Rect area, int side)
    {
        var view = Camera.Main.View;
        var scale = area.Height / Screen.Height;
        var foot = (picture.WorldArea.Bottom - view.Bottom) / view.Height * area.Height;
        foreach (var thing in side < 0 ? left ??= [.. thingsOf(true)] : right ??= [.. thingsOf(false)])
        {
            var box = Rect.FromCenter(new Vector2(thing.X, thing.Y) * scale, new Vector2(thing.Width * scale));
            box = box with { Y = box.Y + foot };
            if (box.Overlaps(area) && thing.Sprite is { } sprite)
                list.Stretched(sprite, FitWidth(box, sprite), Matrix3x2.Identity, Color.White.SetAlpha(thing.Alpha));
        }
    }

    private static Rect FitWidth(Rect box, Sprite sprite) =>
        Rect.FromCenter(box.Center, new Vector2(box.Width, box.Width * sprite.Size.Y / sprite.Size.X));

    /// <param name="X">How far from the screen its middle lies, in canvas units.</param>
    /// <param name="Y">How far above the picture's foot.</param>
    public sealed record Thing(string Path, float X, float Y, float Width, float Alpha = 1)
    {
        private readonly Lazy<Sprite?> sprite = new(() => Sprite.Load(Path));

        /// <summary>Loaded when it first comes into view.</summary>
        public Sprite? Sprite => sprite.Value;
    }
}
