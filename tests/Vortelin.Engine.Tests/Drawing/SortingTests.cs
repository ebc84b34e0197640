/*
 * Checks the order in which renderers are drawn, from back to front. Probes write their names into
 * one shared list when drawn, and Order empties that list, builds a drawing and joins the names.
 */
namespace Vortelin.Tests;

public class SortingTests : EngineTest
{
    private readonly List<string> drawn = [];

    [Fact]
    public void Layer_comes_before_order_before_depth_before_age()
    {
        Add("top").SortingLayer = SortingLayer.Effect;
        Add("ordered").SortingOrder = 9;
        var old = Add("old");
        var young = Add("young");
        // A greater depth lies further back.
        Add("deep").Node.Depth = 1;
        Assert.Equal("deep old young ordered top", Order());

        // Age counts from the last time a renderer was switched on, so this makes the older one
        // the younger.
        old.Enabled = false;
        old.Enabled = true;
        Assert.Equal("deep young old ordered top", Order());

        young.SortingLayer = SortingLayer.UI;
        old.Node.Destroy();
        Assert.Equal("deep ordered top young", Order());
    }

    [Fact]
    public void A_group_takes_one_place_and_follows_changes_of_the_tree()
    {
        // The children's orders of 50 and -50 count only within the group, which as a whole stands
        // at 1, between 0 and 2. Without the group they compete with "over" at 2, and "front"
        // passes it.
        var group = Node.Create("Group").Attach(new SortingGroup { SortingOrder = 1 });
        Add("front", group).SortingOrder = 50;
        Add("back", group).SortingOrder = -50;
        var loose = Add("loose");
        Add("over").SortingOrder = 2;
        Assert.Equal("loose back front over", Order());

        loose.Node.SetParent(group);
        Assert.Equal("back loose front over", Order());

        group.Enabled = false;
        Assert.Equal("back loose over front", Order());

        group.Enabled = true;
        Assert.Equal("back loose front over", Order());
    }

    private Probe Add(string name, Node? parent = null) =>
        (parent ?? Scenes.Root).AddChild(name).Attach(new Probe(drawn));

    private string Order()
    {
        drawn.Clear();
        SceneDrawing.Build(SoftwareCanvas.NewList(), 9, 16);
        return string.Join(' ', drawn);
    }

    private sealed class Probe(List<string> drawn) : Renderer
    {
        public override void Draw(DrawList list) => drawn.Add(Node.Name);
    }
}
