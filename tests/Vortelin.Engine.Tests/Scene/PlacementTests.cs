/*
 * Checks how a node's place, turn and scale in the world follow from its parent's, and that a
 * change of parent leaves them as they were.
 */
namespace Vortelin.Engine.Tests;

public sealed class PlacementTests : EngineTest
{
    /// <summary>
    /// The child's (0.5, 0.5) doubles to (1, 1); turning the parent by 180 mirrors x to -1 and the
    /// angle 30 to 150.
    /// </summary>
    [Theory]
    [InlineData(0, 1, 1, 30)]
    [InlineData(180, -1, 1, 150)]
    public void A_child_follows_its_parents_scale_and_mirroring(float turn, float x, float y, float aim)
    {
        var parent = Node.Create("parent");
        var child = parent.AddChild("child", new Vector2(0.5f, 0.5f));
        child.LocalRotation = 30;
        // Reading the position first would expose a cached value that outlives the parent's
        // change.
        _ = child.Position;

        (parent.Scale, parent.Turn) = (new Vector2(2), turn);

        Assert.True(Vector2.Distance(new Vector2(x, y), child.Position) < 1e-4f);
        Assert.Equal(aim, child.Right.Angle, tolerance: 1e-3);
    }

    [Fact]
    public void Changing_parent_can_keep_the_placement_in_the_world()
    {
        var parent = Node.Create("parent");
        (parent.Position, parent.Rotation, parent.Scale) = (new Vector2(3, 1), 90, new Vector2(2));
        var node = Node.Create("node");
        (node.Position, node.Rotation) = (new Vector2(1, 1), -10);

        node.SetParent(parent);

        Assert.True(Vector2.Distance(Vector2.One, node.Position) < 1e-4f);
        // Angles read back from 0 upwards, so -10 becomes 350.
        Assert.Equal(350, node.Rotation, tolerance: 1e-3);
        Assert.Equal(Vector2.One, node.WorldScale);
    }
}
