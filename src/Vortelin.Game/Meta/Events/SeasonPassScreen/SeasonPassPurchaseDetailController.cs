/*
 * Shows what the premium track is worth, how that compares with the price, and a preview of its
 * most valuable rewards, and starts the store purchase. RefreshUI works this out anew from the
 * season's rewards and the value table on each opening. The outcome of the purchase isn't handled
 * here: SeasonPassPanel listens for it and hides this panel.
 */
namespace Vortelin.Game;

/// <summary>Sells the season's premium track, and shows the best of what it holds.</summary>
public sealed class SeasonPassPurchaseDetailController : BackKeyPanel
{
    private const int WorthRounding = 100;
    private const float DiamondsForThePrice = 199.59999f;

    public required RewardCellList listPopUpRewards;
    public required int previewCount;
    public required SeasonPassItemValue seasonPassItemValue;
    public required Label totalPremiumValueText;
    public required Label XValueText;
    public required Label priceText;
    public required CDTimeView seasonEnd;

    private static SeasonPassData Season => DataManager.Instance.playerData.seasonPassData;

    protected override string BackKeyEntry => "SeasonPassPurchaseDetailController_Hide";

    public void OnBuySeasonPass() => IAPManager.instance.InitiatePurchase(Products.SeasonPass);

    public void RefreshUI()
    {
        var valued = (Season.rewards ?? [])
            .Select(slot => slot.premiumReward)
            .Where(reward => !ItemInfo.IsItemAPerk(reward.reward) && WorthOf(reward) > 0)
            .ToList();
        // The sum loses its fraction, then goes up to a multiple of 100: 4321.5 becomes 4321, then
        // 4400. Divided by DiamondsForThePrice that is about 22.04, shown as 23.
        var worth = Constant.CeilToNearestInterval((int)valued.Sum(WorthOf), WorthRounding);
        totalPremiumValueText.Text = Loc.Format("UI/BattlePassPremiumRewardValue", worth);
        XValueText.Text = Loc.Format("UI/Value", MathF.Ceiling(worth / DiamondsForThePrice));
        priceText.Text = IAPManager.instance.localizedPriceStringForProduct(Products.SeasonPass);

        seasonEnd.Load(DateTimeHelper.Instance.CalculateNextMonth());
        seasonEnd.Play();

        // Of two that are worth the same, the later level's comes first.
        valued.Reverse();
        // OrderByDescending is a stable sort, so the reversed order holds among rewards of equal
        // worth.
        listPopUpRewards.Show(
            valued
                .OrderByDescending(WorthOf)
                .Take(previewCount)
                .Select(reward => new WSRewardData(reward.reward, reward.quantity))
        );
    }

    protected override void OnOpening() => RefreshUI();

    protected override void OnShown() =>
        ApplicationManager.instance.LogEvent(
            "battle_pass_purchase_popup_open",
            new() { ["battle_pass_season_id"] = Season.ID }
        );

    /// <summary>
    /// The table's value is per piece, so 5 pieces valued at 20 are worth 100. An item without an
    /// entry is worth 0, which keeps it out of the list in RefreshUI.
    /// </summary>
    private float WorthOf(RewardInfo reward) =>
        (seasonPassItemValue.dataValues.Find(entry => entry.id == reward.reward)?.value ?? 0) * reward.quantity;
}
