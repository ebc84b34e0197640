namespace Vortelin.Game;

/// <summary>Turns a node so that its top points back along the way it has come across the view.</summary>
internal sealed class BackwardFacing(Node node, float smallestTurn = 0)
{
    private const float SmallestMove = 0.1f;

    private Vector2 lastPostition = CameraController.PlaceInView(node);
    private float lastZAngle;
    private float aim;

    /// <summary>One physics step of turning, at no more than this many degrees a second.</summary>
    public void Step(float rotSpeed)
    {
        var place = CameraController.PlaceInView(node);
        var wayBack = lastPostition - place;
        if (wayBack.LengthSquared() >= SmallestMove * SmallestMove)
        {
            var zAngle = wayBack.Angle - 90;
            if (Math.Abs(lastZAngle - zAngle) >= smallestTurn)
                aim = zAngle;
            lastPostition = place;
            lastZAngle = zAngle;
        }

        node.Rotation = Maths.RotateTowards(node.Rotation, aim, rotSpeed * Time.FixedDelta);
    }
}
