/*
 * Fills a node with small exhibits, mostly a captioned picture with one behaviour component
 * attached. AddTo is the way in; Prop builds the stand and returns its renderer, so that the
 * caller can attach the behaviour to the picture's own node. The follower and the chest need
 * several components that refer to one another, so they have methods of their own.
 */
namespace Vortelin.Content;

/// <summary>A labelled prop for each of the small behaviours that no creature or weapon carries.</summary>
internal static class SampleProps
{
    private const string Needle = "Bullets/Friend/sword?palette=steel";

    public static void AddTo(Node field)
    {
        Prop(field, nameof(Rotate), "Items/Loot/gem", new(-1.9f, 0.4f)).Node.Attach(new Rotate());
        Prop(field, nameof(LookAtPlayer), Needle, new(0, 0.4f)).Node.Attach(new LookAtPlayer());
        Prop(field, nameof(AutoDisable), "Items/Loot/bubble", new(1.9f, 0.4f))
            .Node.Attach(new AutoDisable { time = 5 });
        AddFollower(field);
        AddFountain(field);
    }

    /// <summary>A sight that stays on the mount, with a reading of which way it moves.</summary>
    private static void AddFollower(Node field)
    {
        var sight = WeaponParts.Picture(field, "Effects/Marks/crosshair", 1.3f, SortingLayer.Effect).Node;
        // The inner Attach runs first, so the target finder is already on the node when the
        // follower receives it.
        sight.Attach(new FollowController { findTargetController = sight.Attach(new FindTargetController()) });
        var motion = sight.Attach(new DirectionInfo());
        var reading = Caption(sight, "", below: 0.9f);
        // The looping clip lasts 0.1 seconds and writes the reading at its end, so the text is
        // renewed about ten times a second.
        sight
            .Attach(new Animator())
            .Add(new Clip("Read", 0.1f).AtEnd(() => reading.Text = $"{motion.direction:0.00}").Loop());
    }

    /// <summary>A chest that throws every kind of power-up once it is in view.</summary>
    private static void AddFountain(Node field)
    {
        // The renderer is kept, not just its node, because the visibility watcher needs it as its
        // target. Nothing else here starts the launcher: the throw is set up when the watcher's
        // activator reports the chest visible.
        var chest = Prop(field, nameof(ItemLauncherController), "Items/Loot/chest", new(0, 2));
        var launcher = chest.Node.Attach(
            new ItemLauncherController
            {
                listItemCanDrop = [.. PowerUps.All.Select(item => new ItemTypeDrop { item = item, weight = 1 })],
                timeDelay = 3,
            }
        );
        var watcher = chest.Node.Attach(new VisibilityWatcher { Target = chest });
        chest.Node.Attach(new ActivatorController { watcher = watcher, onBecameVisible = launcher.SetUpThrowItem });
    }

    private static SpriteRenderer Prop(Node field, string name, string picture, Vector2 place)
    {
        var stand = field.AddChild(name, place);
        Caption(stand, name, below: 0.65f);
        return WeaponParts.Picture(stand, picture, 0.8f, SortingLayer.Enemy);
    }

    /// <summary>
    /// The distance is given as a positive number and negated here, so 0.65 puts the caption at y =
    /// -0.65.
    /// </summary>
    private static WorldText Caption(Node parent, string text, float below)
    {
        var caption = parent.AddChild("Caption", new(0, -below)).Attach(FieldHints.Lettering(22, Color.White));
        caption.Text = text;
        return caption;
    }
}
