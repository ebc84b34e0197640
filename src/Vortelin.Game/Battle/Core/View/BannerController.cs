namespace Vortelin.Game;

/// <summary>Moves the banners: the strips of land beside the field, which only a wide window shows.</summary>
public sealed class BannerController : ScrollingScenery
{
    public BannerController() => (speedNormal, speedFightBoss, speedAfterFightBoss) = (3, 1.5f, 15);

    /// <summary>How far they have slid down so far.</summary>
    public double Travelled { get; private set; }

    protected override void OnUpdate() => Travelled += currentSpeed * Time.Delta;
}
