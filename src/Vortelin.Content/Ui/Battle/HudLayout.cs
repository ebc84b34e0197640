namespace Vortelin.Content;

/// <summary>The measures and small touches that the parts of the battle's display share.</summary>
internal static class HudLayout
{
    public const float Margin = 16;

    /// <summary>The top of the row under hearts, score and gold.</summary>
    public const float SecondRow = -96;

    /// <summary>The side of the round things down the right edge.</summary>
    public const float DialSize = 80;

    /// <summary>Swells and shrinks for ever, also while the battle stands still.</summary>
    public static Image Throbbing(this Image image, float scale = 1.12f, float seconds = 0.9f)
    {
        var throb = new Clip("Idle", seconds).Scale(image, (0, 1), (seconds / 2, scale), (seconds, 1)).Loop();
        image.Node.Attach(new Animator { UsesRealTime = true }).Add(throb);
        return image;
    }

    /// <summary>Pops into view each time that it is switched on.</summary>
    public static Node Popping(this Node node)
    {
        var pop = new Clip("Pop", 0.22f).Scale(node, (0, 0.8f), (0.22f, 1, Ease.OutBack));
        node.Attach(new Animator { UsesRealTime = true }).Add(pop);
        return node;
    }

    /// <summary>The dark disc behind a gauge or a portrait.</summary>
    public static Image Socket(float size) => Kit.Picture("Ui/Battle/socket").Size(size).On(Anchor.Center);
}
