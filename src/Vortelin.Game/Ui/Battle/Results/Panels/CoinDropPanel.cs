/*
 * Offers extra story gold for a watched video. Load works out the amount and keeps the offer
 * hidden, ShowOffer reveals it once the loot is on screen, and a validated video pays it out.
 */
namespace Vortelin.Game;

/// <summary>The offer to multiply a story battle's gold by watching a video.</summary>
public sealed class CoinDropPanel : Component
{
    public required Label txtBonusGold;
    public required Label txtGoldMultiplier;
    public required Label txtLimit;
    public required Node watchAdsHolder;

    private int extraGold;

    private static VideoAdInfo Rules => GameInformation.instance.videoAdInfo;

    private static int VideosLeft => Rules.MaxCoinDropTimeStoryMode - DataManager.Instance.videoAdData.coinDropRVCount;

    public static bool ShouldShowClaimAds() =>
        GameSetting.gamePlayMode == GameSetting.GamePlayMode.StoryMode && VideosLeft > 0;

    public void Load(int goldCollected, int bonusGold)
    {
        watchAdsHolder.SetActive(false);
        // Only what comes on top of the gold already collected: 100 plus a bonus of 20 at a
        // multiplier of 3 gives 240.
        extraGold = (goldCollected + bonusGold) * (Rules.CoinDropStoryModeMultiplier - 1);
        txtBonusGold.Text = $"+{StringUtils.FormatNumberCurrency(extraGold)}";
        txtGoldMultiplier.Text = $"X{Rules.CoinDropStoryModeMultiplier}";
        txtLimit.Text = $"({VideosLeft})";
    }

    /// <summary>
    /// Without gold, outside story mode or with no videos left, the offer stays hidden.
    /// </summary>
    public void ShowOffer() => watchAdsHolder.SetActive(extraGold > 0 && ShouldShowClaimAds());

    public void OnButtonWatchAds() => MenuAd.Show(this, "coin_drop_story_mode", _ => OnRewardVideoValidated());

    private void OnRewardVideoValidated()
    {
        var data = DataManager.Instance;
        // The used video and the gold are both changed before Save, so they are stored together.
        data.videoAdData.coinDropRVCount++;
        data.playerData.UpdateBalance(PriceInfo.Currency.gold, extraGold);
        DataManager.JustWatchRVGoldBonus = true;
        DataManager.Save();
        MainMenuScreenController.Current?.UpdateCashValue();
        watchAdsHolder.SetActive(false);
        PopupManager.Instance.CreatePopupReward(new StackableItemData(ItemInfo.ItemID.gold, extraGold));
    }
}
