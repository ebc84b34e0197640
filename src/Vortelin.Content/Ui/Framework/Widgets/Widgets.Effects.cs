using static Vortelin.Content.Kit;

namespace Vortelin.Content;

public static partial class Widgets
{
    /// <summary>A title with a coloured halo.</summary>
    public static GlowText GlowingTitle(Color glow, float fontSize = 56)
    {
        var (halo, title) = (Title(), Title().Sized(fontSize));
        halo.Style = halo.Style with { Outline = glow };
        var text = Stack(
                Glow(0, glow).Fill(-fontSize * 0.8f),
                halo.Tint(glow).On(Anchor.Center, 0, -fontSize * 0.08f),
                title
            )
            .Hug()
            .Named("GlowText")
            .Attach(new GlowText { target = title, source = halo });
        text.BindSize();
        return text;
    }

    /// <summary>A line that floats over its parent; its CreateLine gives it its ends.</summary>
    /// <param name="pattern">A sprite that repeats and flows along it; without one it is plain.</param>
    public static UILineHelper Connector(Color color, float thickness = 12, string? pattern = null)
    {
        var line = Stack()
            .On(Anchor.Center)
            .Named("Connector")
            .Attach(new Polyline { Color = color, Thickness = thickness });
        if (pattern != null && Sprite.Load(pattern) is { } sprite)
            (line.Sprite, line.TileLength) = (sprite, thickness * sprite.Size.X / sprite.Size.Y);
        return line.Node.Attach(new UILineHelper { lineRender = line, PlayAnimation = pattern != null });
    }

    /// <summary>Makes anything a button that squashes, springs back, and only then clicks.</summary>
    public static ButtonController SpringButton(params Node[] children)
    {
        var body = Stack(children).Grouped(out var group);
        var node = Stack(body, Blocker()).Hug().Named("SpringButton");
        var animator = node.Attach(new Animator { UsesRealTime = true })
            .Add(new Clip("Normal", 1))
            .Add(new Clip("Pressed", 0.08f).Scale(body, (0, 1), (0.08f, 0.85f)))
            .Add(new Clip("Released", 0.2f).Scale(body, (0, 0.85f), (0.2f, 1, Ease.OutBack)), then: "Normal")
            .Add(new Clip("Disabled", 1).Track(() => group.GreyAmount, grey => group.GreyAmount = grey, (0, 1)));
        return node.Attach(new ButtonController { myAnimator = animator, soundOnClicked = "buttonClicked" });
    }

    /// <summary>A square button that flips between two icons.</summary>
    public static UIToggleButtonController FlipButton(string iconOn, string iconOff)
    {
        var button = Button(Tone.Quiet, Icon(iconOn).Hidden().As(out var on), Icon(iconOff).As(out var off))
            .Size(92, 100)
            .Named("FlipButton");
        return button.Node.Attach(
            new UIToggleButtonController
            {
                button = button,
                imageOn = on,
                imageOff = off,
            }
        );
    }

    /// <summary>Lets a box shrink away when it is told to hide.</summary>
    public static HideSelf Vanishing(Node box)
    {
        var self = box.Attach(new HideSelf { hideSelfAnim = box.Attach(new Animator()) });
        self.hideSelfAnim.Add(new Clip("Shown", 1))
            .Add(new Clip(HideSelf.HideState, 0.2f).Scale(box, (0, 1), (0.2f, 0, Ease.InBack)).AtEnd(self.hide));
        return self;
    }
}
