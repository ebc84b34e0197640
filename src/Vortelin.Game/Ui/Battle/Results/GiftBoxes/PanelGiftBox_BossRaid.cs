/*
 * Replays a raid's score as a bar that fills from empty once per broken health bar, while a
 * counter goes up. Install stores the outcome and resets the display, so it has to come before
 * DoActionShow. After the full bars, a last fill shows the share of the unbroken one, and the box
 * opens if there are rewards.
 */
namespace Vortelin.Game;

/// <summary>The raid's gift box: its bar fills once for every health bar broken, and then as far as the next one got.</summary>
public sealed class PanelGiftBox_BossRaid : Component
{
    private const float FirstPause = 0.35f;
    private const float SecondsPerBar = 0.5f;
    private const float ShortestCount = 1;
    private const float LongestCount = 2.5f;
    private const float LastFillSeconds = 1;
    private const float LastPause = 1.25f;
    private const float CounterSwell = 1.75f;

    public required GiftBoxView box;
    public required Label textHealthBarCount;

    /// <summary>Takes the count's place once there is nothing left to win.</summary>
    public required Node textCleared;
    public required PanelGiftBoxOpenerController panelGiftBoxOpener;

    private IReadOnlyList<WSRewardData> rewards = [];
    private int healthBarCount;
    private int score;

    /// <summary>Each bar takes more score than the one before.</summary>
    private float ShareOfNextBar
    {
        get
        {
            var raid = GameInformation.instance.bossRaidInfo;
            float ScoreOf(int bar) => raid.ScorePerHealthBar * (bar + raid.BaseCoefficient);
            // Takes the cost of the broken bars from the score and divides the rest by the cost of
            // the next. With 100 per bar and a base coefficient of 1, bars cost 100, 200 and 300;
            // a score of 450 with 2 broken leaves 150 of 300, or 0.5.
            return (score - Enumerable.Range(0, healthBarCount).Sum(ScoreOf)) / ScoreOf(healthBarCount);
        }
    }

    public void Install(IReadOnlyList<WSRewardData> rewards, int healthBarCount, int score)
    {
        (this.rewards, this.healthBarCount, this.score) = (rewards, healthBarCount, score);
        textHealthBarCount.Text = "x0";
        textCleared.SetActive(false);
        box.SetProgress(0);
    }

    /// <summary>Shows the box as won already. Nothing in the game uses it at present.</summary>
    public void ShowWhenClearMap()
    {
        box.SetAvailable(false);
        textHealthBarCount.Node.SetActive(false);
        textCleared.SetActive(true);
    }

    public IEnumerator DoActionShow()
    {
        yield return Wait.Seconds(FirstPause);
        // The full bars share this time: 1 bar takes 1 second, 4 take 2 seconds, and 10 are held
        // to 2.5, a quarter of a second each.
        var totalTime = Math.Clamp(healthBarCount * SecondsPerBar, ShortestCount, LongestCount);
        // Without a broken bar the loop below is skipped, so its shortest time is spent waiting
        // instead.
        if (healthBarCount == 0)
            yield return Wait.Seconds(totalTime);
        for (var bar = 1; bar <= healthBarCount; bar++)
            yield return CountBar(bar, totalTime / healthBarCount);

        yield return Fill(ShareOfNextBar, LastFillSeconds).Eased(Ease.InOutQuad).WaitForEnd();
        yield return Wait.Seconds(LastPause);
        if (rewards.Count > 0)
            yield return GiftBoxView.Open(panelGiftBoxOpener, rewards);
    }

    private IEnumerator CountBar(int bar, float seconds)
    {
        yield return Fill(1, seconds).Linear().WaitForEnd();
        AudioManager.PlaySound(DataAudioList.Instance.listAudioInUi.soundProgress);
        textHealthBarCount.Text = $"x{bar}";
        var counter = textHealthBarCount.Node;
        // The swell isn't waited for. It takes 0.69 of a bar's time, so it is over before the next
        // bar is full.
        Tween
            .Sequence(counter)
            .Then(counter.TweenScale(CounterSwell, 0.49f * seconds))
            .Then(counter.TweenScale(1, 0.2f * seconds));
    }

    /// <summary>
    /// Starts from 0 on each call, which is what makes the bar begin again after every health bar.
    /// </summary>
    private Tween Fill(float share, float seconds) => Tween.Value(0f, share, seconds, box.SetProgress).For(this);
}
