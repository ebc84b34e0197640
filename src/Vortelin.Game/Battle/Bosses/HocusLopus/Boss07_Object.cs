namespace Vortelin.Game;

/// <summary>The drawn body of the bunny boss, with the points where its balls and lasers start.</summary>
public sealed class Boss07_Object : Component
{
    public required Node holdBall;
    public required Node holdLaser;

    /// <summary>The balls that it juggles while it calls up those of the wheel.</summary>
    public List<Node> groupBalls = [];
    public Node? holdBallGlow;

    public void StartChangeBallVisible(bool isVisible) => groupBalls.ForEach(ball => ball.SetActive(isVisible));

    public void StartChangeBallGlowVisible(bool isVisible) => holdBallGlow?.SetActive(isVisible);

    /// <summary>Its gestures are drawn towards the left; flipped, they go to the right.</summary>
    public void StartSetFlip(bool isFlip) => Node.Scale = Node.Scale.SetX(isFlip ? -1 : Math.Abs(Node.Scale.X));
}
