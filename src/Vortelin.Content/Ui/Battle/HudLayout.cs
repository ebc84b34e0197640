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
    public static Image Throbbing(this Image image, float scale = 1.12f, float seconds = 0.9f) =>
        image.Breathing(scale, seconds);

    /// <summary>The dark disc behind a gauge or a portrait.</summary>
    public static Image Socket(float size) => Kit.Picture("Ui/Battle/socket").Size(size).On(Anchor.Center);
}
