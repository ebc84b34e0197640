/*
 * Draws a line of jittered points between two anchor nodes and fades it out.
 * LightningBeamController starts its lines one physics step apart through SetUpLightning, and goes
 * back to its pool once they have all switched their nodes off. In between, OnLateUpdate redraws
 * the line from the anchors' current positions, so it follows moving ends.
 */
namespace Vortelin.Game;

/// <summary>One jagged line of a bolt. It flickers, fades and switches itself off.</summary>
public sealed class LightningController : Component
{
    private const float FadePerSecond = 12;

    public required LineRenderer lineRenderer;

    /// <summary>The number of points, both ends included.</summary>
    public int numOfSegments = 12;

    /// <summary>The furthest that a point strays to one side.</summary>
    public float radius = 0.5f;
    public Color colour = new(0, 0.5f, 1);

    private Node? startAnchor;
    private Node? endAnchor;
    /// <summary>
    /// Starts at the colour's own alpha and may dip below zero on the last frame, hence the clamp
    /// in Opacity. From 1 it lasts 1/12 of a second.
    /// </summary>
    private float alpha;

    public float Opacity => Maths.Clamp01(alpha);

    public void SetUpLightning(Node start, Node end, float width)
    {
        (startAnchor, endAnchor, alpha) = (start, end, colour.A);
        if (width != LightningBeamController.DesignedWidth)
            lineRenderer.SetWidth(width);
        Node.SetActive(true);
        Redraw();
    }

    protected override void OnLateUpdate()
    {
        // While time stands still the line keeps its shape, instead of flickering without fading.
        if (Time.Delta == 0)
            return;
        Redraw();
        if ((alpha -= FadePerSecond * Time.Delta) <= 0)
            Node.SetActive(false);
    }

    private void Redraw()
    {
        if (startAnchor == null || endAnchor == null)
            return;
        var (from, to) = (startAnchor.Position, endAnchor.Position);
        var side = (to - from).Normalized.Perpendicular;
        // At least 1, so the division below holds even for one point or none; 12 points give steps
        // 0 to 11.
        var last = Math.Max(numOfSegments - 1, 1);
        lineRenderer.PointCount = last + 1;
        for (var i = 0; i <= last; i++)
        {
            var stray = i == 0 || i == last ? 0 : Rng.Cosmetic.Range(-radius, radius);
            lineRenderer.Points[i] = Vector2.Lerp(from, to, (float)i / last) + side * stray;
        }
        lineRenderer.StartColor = lineRenderer.EndColor = colour.SetAlpha(alpha);
    }
}
