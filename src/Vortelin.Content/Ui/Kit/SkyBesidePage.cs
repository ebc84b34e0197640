namespace Vortelin.Content;

/// <summary>The evening sky beside a page that hides the scene, whatever scenery that has.</summary>
public sealed class SkyBesidePage : Graphic
{
    private readonly SkyBanners sky = new();

    protected override void Draw(DrawList list, Rect area, in Matrix3x2 toWorld, in Paint paint) => list.AddSides(sky);
}
