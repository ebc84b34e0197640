namespace Vortelin.Tests;

/// <summary>Widgets that only their test scene holds today.</summary>
public class SpareWidgetTests : GameTest
{
    private readonly Node screen = new("Screen");

    public SpareWidgetTests()
    {
        Kit.Canvas(screen);
        LoadingCanvas.Instance.Hide();
        Scenes.Root.Add(screen);
    }

    [Fact]
    public void A_toggle_button_flips_pops_and_sounds()
    {
        List<string> sounds = [];
        List<bool> answers = [];
        var button = Kit.Tappable(Kit.Icon(UiIcon.Check).As(out var on), Kit.Icon(UiIcon.Close).As(out var off))
            .At(Anchor.Center);
        button.Node.Attach(
            new UIToggleButtonController
            {
                button = button,
                imageOn = on,
                imageOff = off,
                callbackOnClick = answers.Add,
            }
        );
        button.Node.Attach(new ButtonAnimAndCheckInteraction { button = button, triggerOnClickOnly = true });
        button.Node.Attach(new AudioManagerPlayerOnTouchDown { clip = "switchTab" });
        button.Node.Attach(new AudioManagerPlayerOnTouchDown2 { clip = "shopCoin" });
        screen.Add(button);
        Sound.Started += sounds.Add;
        RunFrames(2);

        Finger.Tap(button.Node);
        RunFrames(4);
        Assert.True(button.Node.Scale.X > 1);
        Assert.Equal((true, false), (on.Node.IsActive, off.Node.IsActive));
        Assert.Equal(["shopCoin", "switchTab"], sounds.Intersect(["shopCoin", "switchTab"]));

        RunSeconds(1);
        Finger.Tap(button.Node);
        Assert.Equal([true, false], answers);
        Sound.Started -= sounds.Add;
    }

    [Fact]
    public void Grids_fit_their_cells_to_the_room_they_have()
    {
        var (wide, tall) = (Grid(cells: 4), Grid(cells: 6));
        wide.Node.Attach(new CustomGridLayout { _gridContainer = wide, _column = 4 });
        tall.Node.Attach(new CustomSizeGrid { gridLayout = tall });
        screen.Add(wide.Node, tall.Node);
        RunFrames(3);

        Assert.Equal(new Vector2(150, 75), wide.CellSize);
        Assert.Equal(new Vector2(100, 95), tall.CellSize);

        static GridLayout Grid(int cells) =>
            Kit.Grid(2, new Vector2(100, 50), 0, [.. Enumerable.Range(0, cells).Select(_ => Kit.Stack())])
                .Size(600, 300)
                .At(Anchor.Center)
                .Require<GridLayout>();
    }

    [Fact]
    public void A_parallax_layer_travels_its_share_and_a_twin_keeps_up_with_it()
    {
        var list = Kit.List(Kit.Stack().Height(3000)).Size(400, 500).At(Anchor.Center);
        var (layer, twin) = (Kit.Stack().Size(80).At(Anchor.Center), Kit.Stack().At(Anchor.Top));
        screen.Add(list, layer, twin);
        RunFrames(2);
        layer.Attach(new ScrollParallaxLayer { scrollRect = list });
        twin.Attach(new MatchRectransform { target = layer.Rect });

        list.Content.AnchoredPosition += new Vector2(0, 200);
        RunFrames(3);
        Assert.Equal(100, layer.Rect.AnchoredPosition.Y, 0.1f);
        Assert.Equal((layer.Position, layer.Rect.Size), (twin.Position, twin.Rect.Size));
    }

    [Fact]
    public void A_panel_takes_touches_only_while_it_is_zoomed_in()
    {
        var box = Kit.Panel().Size(300).At(Anchor.Center).Grouped(out var group);
        var panel = box.Attach(new UIPanel { canvasGroup = group });
        screen.Add(box);

        panel.StartZoomIn(0.5f);
        panel.StartZoomOutAndStop(0.2f);
        RunSeconds(1);
        Assert.Equal((0, false), (box.Scale.Y, group.BlocksPointer));

        panel.StartZoomIn(0.2f);
        RunSeconds(1);
        Assert.Equal((1, true), (box.Scale.Y, group.BlocksPointer));
    }
}
