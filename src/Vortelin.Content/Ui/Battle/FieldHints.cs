/*
 * Provides templates for a hand that shows how to steer and for floating text, along with the
 * lettering they share. The hand runs endlessly along a path with a trail of twinkles behind it,
 * while its written hint stays in place. The controllers receive the finished parts.
 */
namespace Vortelin.Content;

/// <summary>What the display puts into the field itself: the steering hint, floating scores and monsters' health.</summary>
public static class FieldHints
{
    public static readonly Template<HandGuideController> HandGuide = new(
        "HandGuide",
        node =>
        {
            // An empty carrier that moves along the path. The picture is its child and sits off
            // centre, so the trail follows the carrier's point and not the middle of the picture.
            var hand = node.AddChild("Hand");
            // World space leaves the twinkles where they were emitted. Otherwise they would travel
            // with the hand and draw no trail.
            var trail = hand.Attach(Emitters.Twinkles(Color.White));
            (trail.IsWorldSpace, trail.Radius) = (true, (0, 0.1f));
            var picture = hand.AddChild("Picture", new(0.14f, -0.44f));
            // A child of the node and not of the hand, so the text does not move with it.
            var hint = node.AddChild("Hint", new(0, 1.6f)).Hidden();
            hint.Attach(Lettering(38, Color.White)).Text = Loc.Get("Hud/DragToFly");
            // The path passes (0, -0.6) again halfway, between the right and left loops, and so
            // draws a figure of eight lying on its side. Looping leads from the last point back to
            // the first.
            var mover = new SplineMover
            {
                Path = WaypointPath.Create(
                    node,
                    "Path",
                    new(0, -0.6f),
                    new(1.3f, -0.3f),
                    new(1.3f, -0.9f),
                    new(0, -0.6f),
                    new(-1.3f, -0.3f),
                    new(-1.3f, -0.9f)
                ),
                Loop = PathLoop.Loop,
                Speed = 2.6f,
            };
            return node.Attach(
                new HandGuideController
                {
                    mySprite = picture.Attach(new SpriteRenderer("Ui/Battle/hand", SortingLayer.Foreground)),
                    myTrail = trail,
                    hint = hint,
                    splineMove = hand.Attach(mover),
                }
            );
        }
    );

    public static readonly Template<MyFloatingText> FloatingText = new(
        "FloatingText",
        node => node.Attach(new MyFloatingText { tmPro = node.Attach(Lettering(27, Palette.Gold)) })
    );

    /// <summary>Heavy outlined type over the field.</summary>
    public static WorldText Lettering(float size, Color color) =>
        new()
        {
            Style = new()
            {
                Size = size,
                Weight = FontWeight.Heavy,
                Outline = Palette.Ink,
                Wraps = false,
            },
            Color = color,
            SortingLayer = SortingLayer.Lettering,
        };
}
