/*
 * Checks where nodes are drawn when frames and physics steps do not fall together. A
 * SpinningBullet moves in physics steps and turns in frame updates, and the tests read its drawn
 * matrix after running frames.
 */
namespace Vortelin.Tests;

public class InterpolationTests : EngineTest
{
    [Fact]
    public void Steps_are_drawn_as_even_moves_even_when_the_node_spins_every_frame()
    {
        var node = Node.Create("Bullet").Attach(new SpinningBullet()).Node;
        // The first frames let the drawing settle before differences are measured; from then on
        // even a frame without a step must show its share of the way.
        RunFrames(3);
        for (var frame = 0; frame < 20; frame++)
        {
            var before = node.DrawnMatrix.Translation.Y;
            RunFrames();
            Assert.Equal(SpinningBullet.Speed * FrameTime, node.DrawnMatrix.Translation.Y - before, 0.001f);
        }
    }

    [Fact]
    public void A_node_respawned_within_a_step_is_drawn_where_it_is_put()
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
            // The move comes before the respawn, so this step holds a motion that must not be
            // blended into the new place.
            Node.Move(new Vector2(0, Speed * Time.Delta));
            if (RespawnAt is not { } place)
                return;
            Node.SetActive(false);
            Node.SetActive(true);
            (Position, RespawnAt) = (place, null);
        }
    }
}
