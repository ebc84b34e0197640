/*
 * SetData binds the row to a land and slot, draws both, and activates the one control that
 * DueControl picks. While a hunt is on, CountDownTheHunt updates the time and the price each
 * second, then marks the land finished and calls SetData again to bring up the claim button.
 * Clicks are passed on with the row itself, from which the owner reads data, index and
 * FinishNowPrice.
 */
using static Vortelin.Game.TreasureLandData;

namespace Vortelin.Game;

/// <summary>One treasure land, with the one button that fits its state.</summary>
public sealed class TreasureHuntPanelRowController : Component
{
    /// <summary>By type, a picture for each slot, so that no two lands in the list look alike.</summary>
    public required IReadOnlyDictionary<TreasureLandType, Sprite?[]> backgrounds;
    public required Image background;
    public required ElementSprites elementSprites;
    public required Image imgElement;
    public required Image imgSoulstone;
    public required Image imgHunter;
    public required Label txtName;
    public required Label txtCountdown;
    public required Label txtClaimNowPrice;
    public required Node btnStart;
    public required Node btnClaimNow;
    public required Node btnClaim;
    public required Node lockFeature;
    public required Node btnUnlockThisLand;
    public required Image imgUnlockCurrency;
    public required Label txtUnlockPrice;
    public required Node claimedReward;
    public Action<TreasureHuntPanelRowController>? onStart;
    public Action<TreasureHuntPanelRowController>? onClaimNow;
    public Action<TreasureHuntPanelRowController>? onClaim;
    public Action<TreasureHuntPanelRowController>? onUnlock;

    public TreasureLandData data { get; private set; } = new();

    /// <summary>The land's slot.</summary>
    public int index { get; private set; }

    /// <summary>The diamonds that would end the hunt now.</summary>
    public int FinishNowPrice =>
        Maths.CeilToInt((float)SecondsLeft / GameInformation.instance.timeFor1DiamondInTreasureHunt);

    private static TreasureHuntData Hunt => DataManager.Instance.treasureHuntData;

    /// <summary>
    /// Cut to whole seconds and held at 0, so that an ended hunt gives neither a negative time nor
    /// a negative price.
    /// </summary>
    private int SecondsLeft => (int)Math.Max(0, (data.endTime - DateTimeHelper.Instance.GetTimeNow()).TotalSeconds);

    public void SetData(TreasureLandData land, int slot)
    {
        (data, index) = (land, slot);
        // The mount stays in the picture after the hunt has ended, until its reward is claimed.
        var isAway = land.status is Status.Hunting or Status.FinishHunting;
        var price = Hunt.myInfo.GetUnlockPriceForLand(slot);

        // The slot wraps round the pictures of its type: with 3 pictures, slot 4 shows number 1.
        // Each type needs at least one picture, because a remainder by 0 throws.
        background.Sprite = backgrounds[land.type][slot % backgrounds[land.type].Length];
        imgElement.Sprite = elementSprites.For(land.element);
        imgSoulstone.Sprite = IconOf(land.rewards.FirstOrDefault());
        imgHunter.Node.SetActive(isAway);
        imgHunter.Sprite = isAway
            ? DataManager.Instance.mountData.GetMountDetail(land.mountType)?.GetCurrentModelInfo().modelSprite
            : null;
        txtName.Text = land.myInfo.nameOfLand;
        // Cleared for lands in every state; only the countdown started below writes to it again.
        txtCountdown.Text = "";
        txtUnlockPrice.Text = StringUtils.FormatNumberCurrency(price.price);
        imgUnlockCurrency.Sprite = IconOf(PriceInfo.CurrencyToItemId(price.currency));

        var due = DueControl();
        // Comparing each control with the chosen one also switches off whatever the previous state
        // had shown.
        foreach (
            var control in new[] { lockFeature, btnUnlockThisLand, btnStart, btnClaimNow, btnClaim, claimedReward }
        )
            control.SetActive(control == due);
        CalculateNotificationBadge();

        // Ends the countdown of an earlier binding, so that two never run on one row. It must come
        // before the new one starts, or it would stop that as well.
        StopAllRoutines();
        if (land.status == Status.Hunting)
            StartRoutine(CountDownTheHunt());
    }

    public void OnStartClicked() => onStart?.Invoke(this);

    public void OnClaimNowClicked() => onClaimNow?.Invoke(this);

    public void OnClaimClicked() => onClaim?.Invoke(this);

    public void OnUnlockClicked() => onUnlock?.Invoke(this);

    private static Sprite? IconOf(ItemInfo.ItemID id) => GameInformation.instance.GetItemInfo(id)?.icon;

    /// <summary>
    /// The order of the arms matters: the feature's lock hides everything else, and a closed slot
    /// offers its unlocking although its land is already New.
    /// </summary>
    private Node DueControl() =>
        data switch
        {
            _ when !Hunt.isFeatureUnlocked() => lockFeature,
            { isUnlocked: false } => btnUnlockThisLand,
            { status: Status.New } => btnStart,
            { status: Status.Hunting } => btnClaimNow,
            { status: Status.FinishHunting } => btnClaim,
            _ => claimedReward,
        };

    private void CalculateNotificationBadge()
    {
        if (MainMenuScreenController.Current?.noticeBadgeManager is not { } badges)
            return;
        var isNews = !DataManager.Instance.didShowTreasureHuntTutorial;
        // Until the tutorial has been seen, the start button is badged red even with no idle
        // mount; later it is green and needs one.
        badges.SetBadge(
            btnStart,
            isNews ? NoticeBadgeType.Red : NoticeBadgeType.Green,
            isNews || Hunt.IdleMounts().Any()
        );
        // Can be due at all times, since SetData activates btnClaim only for a finished hunt.
        badges.SetBadge(btnClaim, NoticeBadgeType.Green, isDue: true);
    }

    private IEnumerator CountDownTheHunt()
    {
        while (SecondsLeft > 0)
        {
            txtCountdown.Text = TimeText.Clock(SecondsLeft);
            // The price is rounded up: at 600 seconds to the diamond, 601 seconds left cost 2 and
            // 600 cost 1.
            txtClaimNowPrice.Text = $"{FinishNowPrice}";
            yield return Wait.Seconds(1);
        }
        // Set before the two calls below: the badge counts finished lands, and SetData would start
        // another countdown if the status were still Hunting.
        data.status = Status.FinishHunting;
        MainMenuScreenController.Current?.CalculateBadgeForPanel(TabType.TREASURE_HUNT);
        SetData(data, index);
    }
}
