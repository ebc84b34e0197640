namespace Vortelin.Content;

/// <summary>The sign of waiting: an egg that rocks inside a turning swirl of the three elements.</summary>
public static class Emblem
{
    private const float SwirlDegreesPerSecond = -160;
    private const float EggShare = 0.4f;

    public static Node Build(float size)
    {
        var egg = Kit.Icon("Boot/Emblem/egg", size * EggShare).At(Anchor.Center).Rocking(degrees: 9, seconds: 1.2f);
        return Kit.Stack(Swirl(size, SwirlDegreesPerSecond), egg).Size(size).Named("Emblem");
    }

    public static Image Swirl(float size, float degreesPerSecond)
    {
        var swirl = Kit.Icon("Boot/Emblem/swirl", size).At(Anchor.Center);
        swirl.Node.Attach(new RotateSelf { direction = 1, speed = degreesPerSecond });
        return swirl;
    }
}
