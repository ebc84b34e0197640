/*
 * Checks how a rectangle's anchors, pivot and offsets turn into positions, in its parent, in the
 * world and on the screen. The tests place boxes, change the parent or the camera, and compare the
 * areas with sums done by hand. The y axis points up, and positions inside a parent are measured
 * from its pivot.
 */
namespace Vortelin.Tests;

public sealed class UiRectTests : UiTest
{
    [Fact]
    public void Children_follow_their_anchors_when_the_parent_changes()
    {
        var parent = Box(Root, 200, 100);
        var corner = Box(parent, 20, 20);
        corner.Pivot = corner.AnchorMin = corner.AnchorMax = Anchor.TopRight;
        corner.AnchoredPosition = new Vector2(-5, -5);
        var cover = Box(parent);
        cover.Stretch(new Edges(10, 20, 30, 40));

        parent.Size = new Vector2(400, 300);
        // With the pivot at the bottom left, areas in the parent count from that corner. The small
        // box starts at 400 - 5 - 20 = 375 and 300 - 5 - 20 = 275.
        parent.Pivot = Anchor.BottomLeft;

        AssertNear(new Rect(375, 275, 20, 20), corner.AreaIn(parent));
        // The edges run left, top, right, bottom: the width is 400 - 10 - 30 and the height 300 -
        // 20 - 40.
        AssertNear(new Rect(10, 40, 360, 240), cover.AreaIn(parent));
        Assert.Equal(new Vector2(-30, -20), cover.OffsetMax);
    }

    [Fact]
    public void Moving_the_node_moves_the_anchored_position()
    {
        var parent = Box(Root, 200, 100);
        var child = Box(parent, 20, 20);
        child.SetAnchors(Anchor.Right, Anchor.Right);

        // The right edge is 100 from the middle, so 70 is stored as 30 short of it. At a width of
        // 400 that edge is at 200, and the node moves to 170.
        child.Node.LocalPosition = new Vector2(70, 5);
        parent.Width = 400;

        Assert.Equal(new Vector2(-30, 5), child.AnchoredPosition);
        Assert.Equal(new Vector2(170, 5), child.Node.LocalPosition);
    }

    [Fact]
    public void An_instance_created_at_a_world_point_stands_there()
    {
        var parent = Box(Root, 200, 100);
        parent.Pivot = Anchor.TopLeft;
        var template = new Template("Coin", node => node.Rect.Size = new Vector2(10));

        Assert.True(Vector2.Distance(new(1, 2), template.CreateNode(parent, new Vector2(1, 2)).Position) < 1e-4f);
        // Without a point the instance stands in the parent's middle, which lies at (100, -50)
        // from a top left pivot.
        Assert.Equal(new Vector2(100, -50), template.CreateNode(parent).LocalPosition);
    }

    [Fact]
    public void The_canvas_covers_what_the_camera_sees()
    {
        var box = Box(Root, 100, 100);
        var camera = Node.Create("Camera").Attach(new Camera { Size = 8 });
        camera.Position = new Vector2(3, 40);
        RunFrames();

        AssertNear(camera.View, Root.Rect.WorldArea);
        AssertNear(Rect.FromCenter(Middle, new Vector2(100)), box.ScreenArea);
    }
}
