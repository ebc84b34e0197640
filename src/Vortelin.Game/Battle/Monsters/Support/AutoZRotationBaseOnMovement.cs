/*
 * While enabled, turns the node a tenth of the way per update towards a 20-degree lean, or towards
 * upright when x is steady.
 */
namespace Vortelin.Game;

/// <summary>Leans a body into its sideways motion.</summary>
public sealed class AutoZRotationBaseOnMovement : Component, IUpdateItem
{
    private const float LeanDegrees = 20;
    private const float ShareEachFrame = 0.1f;

    private float lastXPosition;

    public void updateManual(float deltaTime)
    {
        var x = Position.X;
        // Moving from x 2 to 3 gives a lean of -20.
        var lean = Maths.Approximately(x, lastXPosition) ? 0 : Maths.Sign(lastXPosition - x) * LeanDegrees;
        Node.Rotation = Maths.LerpAngle(Node.Rotation, lean, ShareEachFrame);
        lastXPosition = x;
    }

    protected override void OnEnable() => UpdateManager.Instance?.Add(this);

    protected override void OnDisable() => UpdateManager.Instance?.Remove(this);
}
