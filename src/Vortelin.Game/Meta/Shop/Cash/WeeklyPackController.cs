/*
 * Fills one page of the carousel from a look and a pack, and switches its buttons with the pack's
 * state. SetData has to come first, because the click handlers and RefreshAvailability work on the
 * pack it stores. RefreshAvailability runs again after unsubscribing, and is handed to the timer
 * as its callback.
 */
namespace Vortelin.Game;

/// <summary>The page of a pack that can be bought once in a week, a month or a quarter, or be subscribed to.</summary>
public sealed class WeeklyPackController : Component
{
    public required Label txtName;
    public required Label txtDescription;
    public required Image imgBG;
    public required VipPointsView vipPoints;
    public required RewardCellList rewardCells;
    public required OfferTimer timeLeft;
    public required Button btnBuy;
    public required Label txtPrice;
    public required Button btnSubcribe;
    public required Label txtSubscribePrice;
    public required Button btnUnsubcribe;

    private WSSpecialPack specialPack = new();

    public void SetData(SpecialPackUI uiInfo, WSSpecialPack pack)
    {
        specialPack = pack;
        var rewards = pack.info?.rewards ?? [];
        rewardCells.Show(rewards.WithoutVipPoints());
        vipPoints.ShowWithBonus(rewards.VipPoints());
        txtName.Text = uiInfo.myName;
        txtDescription.Text = Loc.Format(uiInfo.descriptionTerm, pack.durationInDays);
        txtPrice.Text = txtSubscribePrice.Text = StorePrice.Text(pack.packageId);
        imgBG.Sprite = uiInfo.background;
        // The look's own background shows until the download arrives. By then the image may be
        // gone, which OrNull covers.
        if (!string.IsNullOrEmpty(pack.backgroundUrl))
            WebserviceHelper.Instance.GetImage(pack.backgroundUrl, picture => imgBG.OrNull()?.Sprite = picture);
        RefreshAvailability();
    }

    public void OnClickBuy() => IAPManager.instance.InitiatePurchase(specialPack.packageId);

    /// <summary>The days that are paid for stay.</summary>
    public void OnClickUnsubscribe()
    {
        // Written to the pack object that SetData received, so its other holders see the change.
        specialPack.isSubscribed = false;
        DataManager.SaveOrDefer();
        RefreshAvailability();
    }

    private void RefreshAvailability()
    {
        var isRunning = ShopCounter.SecondsUntil(specialPack.expireTime) > 0;
        // What isn't a weekly pack counts as a subscription. Exactly one of the three buttons
        // shows: buy for a weekly pack, otherwise subscribe or unsubscribe.
        var isSubscription = !Products.IsWeeklyPack(specialPack.packageId);
        btnBuy.Node.SetActive(!isSubscription);
        // A weekly pack that is still running can't be bought again until it expires.
        btnBuy.Interactable = !isRunning;
        btnSubcribe.Node.SetActive(isSubscription && !specialPack.isSubscribed);
        btnUnsubcribe.Node.SetActive(isSubscription && specialPack.isSubscribed);
        if (isRunning)
            timeLeft.Run(specialPack.expireTime, left => TimeText.Days(left), RefreshAvailability);
        else
            timeLeft.Node.SetActive(false);
    }
}
