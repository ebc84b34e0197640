namespace Vortelin.Game;

/// <summary>A laser's warning line, its beam and the line with which it hits, all in world positions.</summary>
public sealed class Boss07Laser_Object : Component
{
    /// <summary>Where along the beam its middle point lies.</summary>
    private const float Shoulder = 0.9f;

    public required EdgeCollider edgeCollider2d;
    public required LineRenderer_Controller lineWarning;
    public required LineRenderer lineRendererLaser;

    /// <summary>They round off the beam's start and end.</summary>
    public required (SpriteRenderer Start, SpriteRenderer End) caps;

    public Vector2 fromPosition { get; private set; }

    public Vector2 toPosition { get; private set; }

    /// <summary>The warning line's.</summary>
    public LineRenderer lineRenderer => lineWarning.lineRenderer;

    /// <summary>The beam's width at its start and at its end, at a scale of 1.</summary>
    public float startSize = 0.4f;
    public float endSize = 0.5f;

    /// <summary>Nothing in the game uses it at present.</summary>
    public void StartChangeLaserScale(float scale) =>
        (lineRendererLaser.StartWidth, lineRendererLaser.EndWidth) = (startSize * scale, endSize * scale);

    public void StartRefreshLaserAndCollider(Vector2 from, Vector2 to)
    {
        (fromPosition, toPosition) = (edgeCollider2d.From, edgeCollider2d.To) = (from, to);
        lineRendererLaser.Enabled = caps.Start.Enabled = caps.End.Enabled = from != to;
        (caps.Start.Node.Position, caps.End.Node.Position) = (from, to);
        lineRendererLaser.SetPoints(from, Vector2.Lerp(from, to, Shoulder), to);
    }
}
