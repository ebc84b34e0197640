namespace Vortelin.Game;

/// <summary>A straight line between two places of a screen, whose pattern can flow along it.</summary>
public sealed class UILineHelper : Component
{
    public required Polyline lineRender;
    public bool PlayAnimation;

    /// <summary>Patterns a second.</summary>
    public float MoveSpeed = 1;

    /// <summary>The points are positions in the world, as <see cref="Node.Position"/> gives them.</summary>
    public void CreateLine(Vector2 pointA, Vector2 pointB) =>
        lineRender.Points = pointA == pointB ? [] : [lineRender.Node.ToLocal(pointA), lineRender.Node.ToLocal(pointB)];

    protected override void OnUpdate()
    {
        if (PlayAnimation)
            lineRender.Scroll = Maths.Repeat(lineRender.Scroll + MoveSpeed * Time.Delta, 1);
    }
}
