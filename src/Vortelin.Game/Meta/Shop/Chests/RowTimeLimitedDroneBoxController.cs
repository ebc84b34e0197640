/*
 * Shows one time-limited banner and passes its purchases, help taps and expiry to callbacks.
 * SetDataForBanner fills in the pets, texts and pity and starts the countdown; SetPriceForBanner
 * loads the two buttons and then their badges. A tap on a price goes through Buy, which checks
 * that the player can pay before it calls the owner. The row itself grants nothing and takes no
 * payment. SetCallBackForBanner has to be called for any of this to reach the owner, since a
 * missing callback is skipped.
 */
namespace Vortelin.Game;

/// <summary>The row of one time-limited banner: its featured pets, pity counter, time left and two prices.</summary>
public sealed class RowTimeLimitedDroneBoxController : Component
{
    public required Image artWork;
    public required Label _txtTittle;

    /// <summary>Says that the pets shown are not the only ones.</summary>
    public required Label txtContents;
    public required Label _txtPityCount;
    public required Label _txtClock;
    public required ClockController _clockControl;
    public required Node _featureDroneContainer;
    public required Func<DroneIconCell> createFeatureCell;
    public required ShopBuyButton _btnBuyOne;
    public required Label _textBuyOne;
    public required ShopBuyButton _btnBuyTen;
    public required Label _textBuyTen;

    private int _maxPity;
    private Action<string, int>? _actionBuy;
    private Action? _actionHelp;
    private Action<string>? _actionCooldownEnd;
    /// <summary>
    /// The running countdown, kept so that a new one can stop it.
    /// </summary>
    private Routine? countdown;

    public string DroneBoxID { get; private set; } = "";

    public void SetDataForBanner(GachaControllerV2.TLDBBannerInfo bannerInfo, int currentPity)
    {
        // The cells are rebuilt only for another banner, so this comparison must come before
        // DroneBoxID is overwritten. A changed pet list under the same id isn't redrawn.
        if (DroneBoxID != bannerInfo.droneBoxID)
            UpdateFeatureDroneCell(bannerInfo.listDroneFeatureDisplay);
        (DroneBoxID, _maxPity) = (bannerInfo.droneBoxID, bannerInfo.bannerPity);
        _txtTittle.Text = TitleOf(bannerInfo);
        // Gives the first and last group with a weight above zero, counted from 1: weights 0, 0,
        // 5, 3 give 3 and 4. With no such group both are 0, as the search returns -1.
        txtContents.Text = Loc.Format(
            "Shop/BannerContents",
            Array.FindIndex(bannerInfo.groupWeight, weight => weight > 0) + 1,
            Array.FindLastIndex(bannerInfo.groupWeight, weight => weight > 0) + 1
        );
        // A banner without artwork keeps the picture already there.
        artWork.Sprite = bannerInfo.artWork ?? artWork.Sprite;
        // Needs _maxPity, which was set above.
        UpdatePityCounter(currentPity);
        UpdateTimeForBanner(bannerInfo.timeLeftInSeconds);
    }

    public void SetPriceForBanner(PriceInfo priceDiamondOne, PriceInfo priceDiamondTen)
    {
        ShowOffer(_btnBuyOne, _textBuyOne, 1, priceDiamondOne);
        ShowOffer(_btnBuyTen, _textBuyTen, TimeLimitedDroneBoxGachaController.BundleSize, priceDiamondTen);
        // Comes last because it reads the prices back from the buttons.
        CalculateNotificationBadge();
    }

    public void SetCallBackForBanner(Action<string, int>? onBuy, Action? onClickHelp, Action<string>? onCooldownEnd) =>
        (_actionBuy, _actionHelp, _actionCooldownEnd) = (onBuy, onClickHelp, onCooldownEnd);

    public void UpdatePityCounter(int currentPity) =>
        _txtPityCount.Text = ShopCounter.FormatProgress(Loc.Get("Item/TLCBPityGuarenteeIn"), currentPity, _maxPity);

    public void UpdateTimeForBanner(float timeLeft)
    {
        // Without this, two countdowns would write to the same clock and each would report the
        // end.
        countdown?.Stop();
        // The end is fixed once and the rest measured against it, so late ticks don't add up to a
        // drift.
        countdown = StartRoutine(CountDown(DateTimeHelper.Instance.GetTimeNow().AddSeconds(timeLeft)));
    }

    public void CalculateNotificationBadge()
    {
        // Each button is judged by its own price, so the badge may show on the single purchase and
        // not on the ten.
        foreach (var button in new[] { _btnBuyOne, _btnBuyTen })
            ShopCounter.SetBadge(button, DataManager.Instance.inventoryData.CanBuyWithPrice(button.priceInfo));
    }

    public void DoActionHelp() => _actionHelp?.Invoke();

    /// <summary>Several banners run at once, so each is named after its first pet.</summary>
    private static string TitleOf(GachaControllerV2.TLDBBannerInfo banner) =>
        banner.listDroneFeatureDisplay is [var first, ..] && GameInformation.instance.GetPetInfo(first.petID) is { } pet
            ? Loc.Format("Shop/BannerTitle", Loc.Get("Item/TLDB"), pet.petName)
            : Loc.Get("Item/TLDB");

    private void UpdateFeatureDroneCell(List<GachaControllerV2.DroneFeatureDisplayInfo> pets)
    {
        _featureDroneContainer.ClearChildren();
        foreach (var pet in pets)
        {
            var cell = createFeatureCell();
            _featureDroneContainer.Add(cell);
            cell.InitDataForDroneFeature(pet.petID, pet.levelEvolution);
        }
    }

    private void ShowOffer(ShopBuyButton button, Label caption, int count, PriceInfo price)
    {
        caption.Text = $"{Loc.Get("UI/Buy")} {count}";
        button.Load(price, _ => Buy(count, price));
    }

    private void Buy(int count, PriceInfo price)
    {
        // If the player can't pay, the owner never hears of the tap.
        if (ShopCounter.CanPayOrPrompt(price))
            _actionBuy?.Invoke(DroneBoxID, count);
    }

    private IEnumerator CountDown(DateTime end)
    {
        // Ends at zero or below, so a banner with no time left skips the loop and goes straight to
        // its end.
        while (ShopCounter.SecondsUntil(end) is > 0 and var seconds)
        {
            _txtClock.Text = TimeText.TwoDigitDays(TimeSpan.FromSeconds(seconds));
            yield return Wait.Seconds(1);
            _clockControl.Tick();
        }
        // Puts the callback at least one step after the routine's first, even when the loop never
        // ran.
        yield return null;
        _actionCooldownEnd?.Invoke(DroneBoxID);
    }
}
