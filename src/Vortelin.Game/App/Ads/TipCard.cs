namespace Vortelin.Game;

/// <summary>A full-screen ad: a tip that counts as watched after five seconds, and can be closed at any time.</summary>
public sealed class TipCard : Component
{
    public const string Path = "Ads/TipCard";
    public const float Duration = 5;

    private const string BackKeyEntry = "TipCard_Close";

    public required Label tip;
    public required Label countdown;
    public required ProgressBar progress;

    /// <summary>Takes the countdown's place once the card has been watched.</summary>
    public required Button finishButton;

    private bool isRewarded;
    private double openedAt;
    private float formerTimeScale;
    private Action<bool>? onClosed;

    /// <summary>The frame that opens the card began before it, and doesn't count: whoever asked goes by the clock.</summary>
    private float SecondsShown => (float)(Time.RealNow - openedAt);

    private bool IsWatched => SecondsShown >= Duration;

    /// <param name="onClosed">Told whether the card was watched to its end.</param>
    public static void Open(bool isRewarded, Action<bool> onClosed)
    {
        if (Catalog.Load<ITemplate<TipCard>>(Path) is { } template)
            template.Create(Scenes.PersistentRoot).Begin(isRewarded, onClosed);
        else
            onClosed(false);
    }

    /// <summary>Closes the card under a game that ends, if it has been watched, so that what it brings is saved.</summary>
    public static void CollectOnLeaving() => Scenes.FindAll<TipCard>().FirstOrDefault(card => card.IsWatched)?.Close();

    public void Close()
    {
        PressBackKeyController.instance.RemoveCallback(BackKeyEntry);
        if (Time.Scale == 0)
            Time.Scale = formerTimeScale;
        Node.Destroy();
        onClosed?.Invoke(IsWatched);
    }

    protected override void OnUpdate() => Refresh();

    private void Begin(bool rewarded, Action<bool> closed)
    {
        (isRewarded, onClosed, openedAt) = (rewarded, closed, Time.RealNow);
        // The game stands still behind an ad, so that no offer's countdown runs out meanwhile.
        (formerTimeScale, Time.Scale) = (Time.Scale, 0);
        tip.Text = GameTips.Pick();
        finishButton.Label.Text = Loc.Get(isRewarded ? "Ads/Collect" : "Ads/Continue");
        PressBackKeyController.instance.RegisterCallback(BackKeyEntry, Close, CanvasOrder.FullScreenAd);
        Refresh();
    }

    private void Refresh()
    {
        var secondsLeft = Maths.CeilToInt(Duration - SecondsShown);
        progress.Value = SecondsShown / Duration;
        countdown.Text = Loc.Format(isRewarded ? "Ads/RewardIn" : "Ads/ContinueIn", secondsLeft);
        countdown.Node.SetActive(!IsWatched);
        finishButton.Node.SetActive(IsWatched);
    }
}
