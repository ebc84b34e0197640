namespace Vortelin.Game;

/// <summary>Switches on and off the shine that draws the player's eye to an image.</summary>
public static class HighlighterManager
{
    public static void StartSetVisible(Image? imageSource, bool isVisible)
    {
        if (isVisible)
            StartShow(imageSource);
        else
            StartHide(imageSource);
    }

    /// <summary>Starts the sweep from the left. An image that is not on screen is left alone.</summary>
    public static void StartShow(Image? imageSource)
    {
        if (imageSource == null || !imageSource.Node.IsActive)
            return;
        StartHide(imageSource);
        imageSource.Node.Attach(new HighlighterController { imageSource = imageSource });
    }

    public static void StartHide(Image? imageSource)
    {
        if (imageSource != null && imageSource.Node.Get<HighlighterController>() is { } controller)
            imageSource.Node.Detach(controller);
    }

    /// <summary>Takes the shine off every image. Nothing in the game uses it at present.</summary>
    public static void Clear()
    {
        foreach (var root in new[] { Scenes.PersistentRoot, Scenes.Root })
        {
            foreach (var controller in root.GetAllInChildren<HighlighterController>(includeInactive: true))
                StartHide(controller.imageSource);
        }
    }
}

/// <summary>Sweeps a shine across its image again and again, in game time.</summary>
public sealed class HighlighterController : Component
{
    private const float SweepSeconds = 1.5f;

    public required Image imageSource;

    private float progress;

    protected override void OnUpdate()
    {
        progress = progress > 1 ? 0 : progress + Time.Delta / SweepSeconds;
        imageSource.Shine = Maths.SmoothStep(0, 1, progress);
    }

    protected override void OnDisable() => imageSource.Shine = 0;
}
