/*
 * Fills the sides of a wide window with sky, stars and drifting scenery, chosen by the place that
 * the page's sprite names. A draw first compares the page's sprite with the one last shown and
 * calls EnterPlace if they differ, which replaces the sky and both lists of things. It then paints
 * from back to front: the sky, the scene's own skies, the stars, the things of that side and the
 * edge from SideFrame.
 */
namespace Vortelin.Content;

/// <summary>
/// The sky beside a screen, and what floats there. The page behind the screen names its place with "data-place"; without one it
/// is the title's evening sky.
/// </summary>
public sealed class SkyBanners(Image? page = null) : SideScenery
{
    /// <summary>How far apart a thing's copies are, in a window that has room for several.</summary>
    private const float Period = 8.4f;

    private static readonly Color Dusk = Color.Hex("#b4a4d2");

    private readonly Sprite? stars = Sprite.Load("Title/Scenery/Stars");
    private Sprite? sky;
    private Sprite? shownPage;
    private Thing[] left = [],
        right = [];

    /// <summary>Skies that a scene has in front of the usual one.</summary>
    public List<SpriteRenderer> Skies { get; init; } = [];

    public override void Draw(DrawList list, Rect area, int side)
    {
        // Without a page both sprites are null and so equal; the test for a missing sky is what
        // brings about the first load then.
        if (sky is null || page?.Sprite != shownPage)
            EnterPlace();
        if (sky != null)
            list.Stretched(sky, area, Matrix3x2.Identity, Dusk);
        // Sprite and colour are read at each draw, so a sky that the scene tints or fades changes
        // here too.
        foreach (var other in Skies)
            if (other.Sprite != null)
                list.Stretched(other.Sprite, area, Matrix3x2.Identity, Dusk * other.Color);
        if (stars != null)
            for (var x = side - 1f; x < area.Width; x += stars.WorldSize.X)
                list.Stretched(
                    stars,
                    new Rect(x, area.Height - stars.WorldSize.Y, stars.WorldSize.X, stars.WorldSize.Y),
                    Matrix3x2.Identity,
                    Dusk
                );
        foreach (var thing in side < 0 ? left : right)
            thing.Draw(list, area.Width);
        SideFrame.DrawEdge(list, area);
    }

    private void EnterPlace()
    {
        shownPage = page?.Sprite;
        var place = shownPage?.Data("place") ?? "Evening";
        sky = Sprite.Load($"Places/Skies/{place}");

        // Far things first.
        left =
        [
            new("Title/Scenery/Cloud", X: 5.2f, Y: 7.8f, Width: 1.7f, Alpha: 0.2f, Drift: -0.04f),
            new("Title/Scenery/Grove", X: 5.1f, Y: 4.5f, Width: 1.1f, Alpha: 0.6f),
            new($"Places/Sides/{place}Left", X: 2.7f, Y: 6.4f, Width: 3.2f, Alpha: 0.85f),
            new("Title/Scenery/Cloud", X: 1.4f, Y: 4, Width: 2.6f, Alpha: 0.3f, Drift: -0.07f),
            new("Title/Scenery/CloudBank", X: 1, Y: 1.5f, Width: Period, Alpha: 0.35f, Drift: -0.03f),
            new("Title/Scenery/CloudBank", X: 4, Y: 0.2f, Width: Period, Alpha: 0.6f, Drift: 0.05f),
        ];
        right =
        [
            new("Title/Scenery/Grove", X: 1.5f, Y: 7.9f, Width: 0.9f, Alpha: 0.5f),
            new("Title/Scenery/Cloud", X: 5.3f, Y: 8.5f, Width: 1.5f, Alpha: 0.2f, Drift: 0.04f),
            new($"Places/Sides/{place}Right", X: 3.6f, Y: 5.5f, Width: 3.5f, Alpha: 0.85f),
            new("Title/Scenery/Cloud", X: 1.3f, Y: 3.6f, Width: 2.2f, Alpha: 0.3f, Drift: 0.07f),
            new("Title/Scenery/CloudBank", X: 5, Y: 1.3f, Width: Period, Alpha: 0.35f, Drift: 0.03f),
            new("Title/Scenery/CloudBank", X: 0, Y: 0.1f, Width: Period, Alpha: 0.6f, Drift: -0.05f),
        ];
    }

    /// <param name="X">How far from the screen its middle lies.</param>
    private sealed record Thing(string Path, float X, float Y, float Width, float Alpha, float Drift = 0)
    {
        private readonly Sprite? sprite = Sprite.Load(Path);

        public void Draw(DrawList list, float sideWidth)
        {
            if (sprite is null)
                return;
            // The remainder is taken before the cast, so that a long running time doesn't make the
            // movement coarse. It keeps the sign of Drift, and Repeat brings a negative sum back
            // into range.
            var drift = (float)(Time.RealNow * Drift % Period);
            var size = new Vector2(Width, Width * sprite.Size.Y / sprite.Size.X);
            // Puts the right edge of the nearest copy between 0 and Period, so that no copy before
            // it could reach the area. A cloud at X 1.4 that is 2.6 wide gives 2.7 - 2.6 = 0.1 for
            // its left edge without drift, and the next copy starts at 8.5. The cloud banks are as
            // wide as Period, so their copies join without a gap.
            var near = Maths.Repeat(X + drift + Width / 2, Period) - Width;
            for (; near < sideWidth; near += Period)
                list.Stretched(
                    sprite,
                    new Rect(near, Y - size.Y / 2, size.X, size.Y),
                    Matrix3x2.Identity,
                    Dusk.SetAlpha(Alpha)
                );
        }
    }
}
