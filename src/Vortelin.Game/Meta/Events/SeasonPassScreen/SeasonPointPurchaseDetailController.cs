/*
 * Trades 100 diamonds for 100 season points as long as the season isn't maxed out. The button
 * handler checks that first and the diamonds second, and only then does BuyPoints take payment,
 * add the points and notify the owner through onBuySeasonPoint. RefreshUI swaps the buying view
 * for the full one, on opening and after each press.
 */
namespace Vortelin.Game;

/// <summary>Sells a level's worth of season points for diamonds.</summary>
public sealed class SeasonPointPurchaseDetailController : BackKeyPanel
{
    public const int Price = 100;

    private const int Points = 100;

    public required Label textRewardQuantity;
    public required Node containerBuyPoint;
    public required Node containerFullPoint;
    public Action? onBuySeasonPoint;

    private static PlayerData Player => DataManager.Instance.playerData;

    private static SeasonPassData Season => Player.seasonPassData;

    protected override string BackKeyEntry => "SeasonPointPurchaseDetailController_Hide";

    public void RefreshUI()
    {
        containerFullPoint.SetActive(Season.IsMaxedOut());
        containerBuyPoint.SetActive(!Season.IsMaxedOut());
        textRewardQuantity.Text = $"{Season.maxPoint}";
    }

    public void OnPurchaseSeasonPointButtonClicked()
    {
        // Tested on the press as well as in the view, since the points may have changed after the
        // last refresh.
        if (!Season.IsMaxedOut())
        {
            // Exactly 100 diamonds are enough; with 99 the player is prompted to buy more.
            if (Player.diamond >= Price)
                BuyPoints();
            else
                ApplicationManager.instance.PromptForBuyDiamond(Price);
        }
        // Runs after a purchase too, because the new points may have filled the track.
        RefreshUI();
    }

    public void OnSeasonPointIconClicked() =>
        PopupManager.Instance.CreatePopupInfo(new StackableItemData(ItemInfo.ItemID.SeasonPoint, Points));

    protected override void OnOpening() => RefreshUI();

    protected override void OnShown() =>
        ApplicationManager.instance.LogEvent(
            "battle_point_purchase_popup_open",
            new() { ["battle_pass_season_id"] = Season.ID, ["player_lv"] = Player.level }
        );

    private void BuyPoints()
    {
        Player.Diamond -= Price;
        Season.AddPoints(Points);
        PopupManager.Instance.CreatePopupSSPointColect(Points);
        // Logged after AddPoints, so battle_pass_lv is the level after the purchase.
        ApplicationManager.instance.LogEvent(
            "battle_point_purchased",
            new()
            {
                ["battle_pass_season_id"] = Season.ID,
                ["player_lv"] = Player.level,
                ["battle_pass_purchased"] = $"{Season.paid}",
                ["battle_pass_lv"] = Season.currentStep,
            }
        );
        // Comes last, so that the handler finds the diamonds and the points already changed.
        onBuySeasonPoint?.Invoke();
    }
}
