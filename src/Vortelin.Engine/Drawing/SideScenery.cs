namespace Vortelin.Engine;

/// <summary>Fills a wide window to both sides of the screen. Of those that are enabled, the last one does.</summary>
public abstract class SideScenery : Component
{
    private static readonly List<SideScenery> Active = [];

    internal static SideScenery? Current => Active.Count > 0 ? Active[^1] : null;

    /// <summary>
    /// Draws one side, seen from the screen's lower corner: x leads away from the screen, so the left side is mirrored. In
    /// these units the screen is as high as the view of a camera of <see cref="Camera.DefaultSize"/>.
    /// </summary>
    /// <param name="side">-1 for the left, 1 for the right.</param>
    public abstract void Draw(DrawList list, Rect area, int side);

    protected override void OnEnable() => Active.Add(this);

    protected override void OnDisable() => Active.Remove(this);
}
