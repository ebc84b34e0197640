namespace Vortelin.Content;

/// <summary>The title's evening sky, which goes on beside every screen but a battle.</summary>
public sealed class SkyBanners : SideScenery
{
    /// <summary>How far apart a thing's copies are, in a window that has room for several.</summary>
    private const float Period = 8.4f;

    private static readonly Color Dusk = Color.Hex("#b4a4d2");

    /// <summary>Far things first.</summary>
    private static readonly Thing[] Things =
    [
        new("Cloud", Left: 5.2f, Right: 2.2f, Y: 7.6f, Width: 1.7f, Alpha: 0.2f, Drift: 0.04f),
        new("Grove", Left: 4.9f, Right: 1.9f, Y: 4.9f, Width: 1.5f, Alpha: 0.75f),
        new("Tower", Left: 2.3f, Right: 4.6f, Y: 6.3f, Width: 1.8f, Alpha: 0.75f),
        new("Cloud", Left: 1.4f, Right: 3.5f, Y: 4.4f, Width: 2.6f, Alpha: 0.35f, Drift: 0.07f),
        new("CloudBank", Left: 1, Right: 5, Y: 1.5f, Width: Period, Alpha: 0.45f, Drift: 0.03f),
        new("CloudBank", Left: 4, Right: 0, Y: 0.2f, Width: Period, Alpha: 0.8f, Drift: -0.05f),
    ];

    /// <summary>Skies that a scene has in front of the usual one.</summary>
    public List<SpriteRenderer> Skies { get; init; } = [];

    private readonly Sprite? sky = Load("Sky"),
        stars = Load("Stars");

    public override void Draw(DrawList list, Rect area, int side)
    {
        if (sky != null)
            list.Stretched(sky, area, Matrix3x2.Identity, Dusk);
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
        foreach (var thing in Things)
            thing.Draw(list, area.Width, side);
        SideFrame.DrawEdge(list, area);
    }

    private static Sprite? Load(string name) => Sprite.Load($"Title/Scenery/{name}");

    /// <param name="Left">How far from the screen its middle lies on the left side.</param>
    private sealed record Thing(
        string Name,
        float Left,
        float Right,
        float Y,
        float Width,
        float Alpha,
        float Drift = 0
    )
    {
        private readonly Sprite? sprite = Load(Name);

        public void Draw(DrawList list, float sideWidth, int side)
        {
            if (sprite is null)
                return;
            // The left side is mirrored, but the wind blows one way.
            var drift = (float)(Time.RealNow * Drift * side % Period);
            var size = new Vector2(Width, Width * sprite.Size.Y / sprite.Size.X);
            var left = Maths.Repeat((side < 0 ? Left : Right) + drift + Width / 2, Period) - Width;
            for (; left < sideWidth; left += Period)
                list.Stretched(
                    sprite,
                    new Rect(left, Y - size.Y / 2, size.X, size.Y),
                    Matrix3x2.Identity,
                    Dusk.SetAlpha(Alpha)
                );
        }
    }
}
