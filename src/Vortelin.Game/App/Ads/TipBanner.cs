namespace Vortelin.Game;

/// <summary>A banner ad: a strip along the bottom of the screen whose tip changes now and then.</summary>
public sealed class TipBanner : Component
{
    public const string Path = "Ads/TipBanner";

    /// <summary>Low enough that a mount at the bottom of a battle stays in sight above it.</summary>
    public const float Height = 68;

    private const float SecondsPerTip = 12;

    public required Label tip;

    public static TipBanner? Open() => Catalog.Load<ITemplate<TipBanner>>(Path)?.Create(Scenes.PersistentRoot);

    protected override void OnEnable() => StartRoutine(RotateTips());

    private IEnumerator RotateTips()
    {
        while (true)
        {
            tip.Text = GameTips.Pick();
            yield return Wait.RealSeconds(SecondsPerTip);
        }
    }
}
