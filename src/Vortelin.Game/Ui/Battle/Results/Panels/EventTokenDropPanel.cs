/*
 * Presents a battle's event tokens and offers to multiply them for a video. The mode and token
 * must be set before Load, which works out the amounts and decides whether the offer is visible.
 * Show then plays the entrance. After a validated video the bonus is kept and saved first, and
 * only then does the celebration run: fireworks, the count, and the bonus popping in.
 */
namespace Vortelin.Game;

/// <summary>The offer to multiply a battle's event tokens by watching a video, with the tokens that it is about.</summary>
public sealed class EventTokenDropPanel : Component
{
    private const float GrowSeconds = 0.3f;
    private const float PopSeconds = 0.15f;
    private const float SettleSeconds = 0.1f;
    private const float CountSeconds = 0.5f;
    private const float BonusScale = 3;
    private const float ShakeStrength = 0.05f;

    /// <summary>Shows the token in place of gold.</summary>
    public required GoldCollectedController goldCollected;
    public required Image imageToken;
    public required Label txtBonusGold;
    public required Label txtBonusPostGold;
    public required Label txtGoldMultiplier;
    public required Label txtLimit;
    public required Node watchAdsHolder;
    public required Node rewardsHolder;
    public required Node psFirework;

    /// <summary>The mode that the offer belongs to.</summary>
    public GameSetting.GamePlayMode gamePlayMode;
    public ItemInfo.ItemID tokenId;

    /// <summary>
    /// Holds tokens, not gold, with the battle's bonus included.
    /// </summary>
    public int GoldCollected { get; private set; }

    /// <summary>
    /// The whole amount after multiplying, not just the part that the video adds.
    /// </summary>
    public int TargetGold { get; private set; }

    /// <summary>
    /// Needs both a remaining use and the running game mode to match this panel's mode.
    /// </summary>
    public bool ShouldShowClaimAds(int maxTimes, int collected) =>
        maxTimes - collected > 0 && GameSetting.gamePlayMode == gamePlayMode;

    /// <param name="collected">How often the offer was taken today, of at most <paramref name="maxTimes"/>.</param>
    public void Load(int goldCollected, int bonusGold, int bonusMultiplier, int collected, int maxTimes)
    {
        imageToken.Sprite = RewardLook.IconOf(DOListItem.Instance.GetItemInfo(tokenId));
        watchAdsHolder.SetActive(ShouldShowClaimAds(maxTimes, collected));
        GoldCollected = goldCollected + bonusGold;
        // With 10 tokens, a bonus of 2 and a multiplier of 3, 12 were collected, the target is 36
        // and the label says +24.
        TargetGold = bonusMultiplier * GoldCollected;
        this.goldCollected.Set(goldCollected, bonusGold);
        txtBonusGold.Text = txtBonusPostGold.Text = $"+{TargetGold - GoldCollected}";
        txtGoldMultiplier.Text = $"x{bonusMultiplier}";
        txtLimit.Text = $"({maxTimes - collected})";
        // Clears what an earlier showing may have left; the rewards stay hidden until Appear.
        CleanUp();
        txtBonusPostGold.Node.SetActive(false);
    }

    public Routine Show()
    {
        Node.SetActive(true);
        return StartRoutine(Appear());
    }

    public void CleanUp()
    {
        psFirework.SetActive(false);
        rewardsHolder.SetActive(false);
    }

    /// <summary>Lets a developer see the count from nothing to the whole prize.</summary>
    public void TestAnim()
    {
        goldCollected.Set(0, 0);
        goldCollected.SetWithAnim(TargetGold, 1, callback: null);
    }

    public void OnButtonWatchAds() => MenuAd.Show(this, "event_token_drop", _ => OnRewardVideoValidated());

    public void OnRewardVideoValidated()
    {
        // Keeps only the difference, 24 in the example in Load, not the whole target.
        RewardClaim.Keep(new(tokenId, TargetGold - GoldCollected));
        DataManager.JustWatchRVGoldBonus = true;
        DataManager.Save();
        MainMenuScreenController.Current?.UpdateCashValue();
        PostWatchAds();
    }

    private void PostWatchAds()
    {
        watchAdsHolder.SetActive(false);
        psFirework.SetActive(true);
        // The bonus label waits for the end of the count, as PopBonus is its callback.
        goldCollected.SetWithAnim(GoldCollected, CountSeconds, PopBonus);
    }

    private void PopBonus()
    {
        var bonus = txtBonusPostGold.Node;
        bonus.SetActive(true);
        // Starts at three times its size and shrinks to normal; the shake and the sound come when
        // it lands.
        bonus.Scale = new Vector2(BonusScale);
        bonus
            .TweenScale(1, PopSeconds)
            .Eased(Ease.InOutQuad)
            .OnComplete(() =>
            {
                Node.ShakePosition(ShakeStrength, 0.2f);
                PlayAppearSound();
            });
    }

    private IEnumerator Appear()
    {
        var cell = goldCollected.Node;
        // Both start at zero size before the holder is switched on, so they don't flash at full
        // size before growing.
        cell.Scale = watchAdsHolder.Scale = Vector2.Zero;
        rewardsHolder.SetActive(true);
        PlayAppearSound();
        // Comes to rest slightly enlarged at 1.12; the last pulse brings the panel back to 1.
        yield return Pulse(1.3f, 1.12f);
        yield return cell.TweenScale(1, GrowSeconds).WaitForEnd();
        // Load may have hidden the offer, and then its growth is skipped rather than waited for.
        if (watchAdsHolder.ActiveSelf)
            yield return watchAdsHolder.TweenScale(1, GrowSeconds).WaitForEnd();
        yield return Pulse(0.9f, 1);
    }

    /// <summary>
    /// Scales to the peak and then to the rest size, 0.25 seconds in all, and the caller can wait
    /// for the end.
    /// </summary>
    private Wait Pulse(float peak, float rest) =>
        Tween
            .Sequence(Node)
            .Then(Node.TweenScale(peak, PopSeconds).Eased(Ease.InOutSine))
            .Then(Node.TweenScale(rest, SettleSeconds).Eased(Ease.InOutSine))
            .WaitForEnd();

    private static void PlayAppearSound() =>
        AudioManager.PlaySound(DataAudioList.Instance.listAudioInGamePlay.soundRewardAppear);
}
