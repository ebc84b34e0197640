namespace Vortelin.Tests;

public class InterpolationTests : EngineTest
{
    [Fact]
    public void StepsAreDrawnAsEvenMovesEvenWhenTheNodeSpinsEveryFrame()
    {
        var node = Node.Create("Bullet").Attach(new SpinningBullet()).Node;
        RunFrames(3);
        for (var frame = 0; frame < 20; frame++)
        {
            var before = node.DrawnMatrix.Translation.Y;
            RunFrames();
            Assert.Equal(SpinningBullet.Speed * FrameTime, node.DrawnMatrix.Translation.Y - before, 0.001f);
        }
    }

    [Fact]
    public void ANodeRespawnedWithinAStepIsDrawnWhereItIsPut()
    {
        var bullet = Node.Create("Bullet").Attach(new SpinningBullet());
        RunFrames(3);
        bullet.RespawnAt = new Vector2(1, 0);
        RunUntil(() => bullet.RespawnAt is null);
        Assert.Equal(new Vector2(1, 0), bullet.Node.DrawnMatrix.Translation);
    }

    private sealed class SpinningBullet : Component
    {
        public const float Speed = 6;

        public Vector2? RespawnAt { get; set; }

        protected override void OnUpdate() => Node.LocalRotation += 5;

        protected override void OnPhysicsStep()
        {
            Node.Move(new Vector2(0, Speed * Time.Delta));
            if (RespawnAt is not { } place)
                return;
            Node.SetActive(false);
            Node.SetActive(true);
            (Position, RespawnAt) = (place, null);
        }
    }
}
