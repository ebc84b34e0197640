namespace Vortelin.Game;

/// <summary>A banner ad: a strip along the bottom of the screen whose tip changes now and then.</summary>
public sealed class TipBanner : Component
{
    public const string Path = "Ads/TipBanner";
    public const float Height = 96;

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
