/*
 * Shows one avatar frame and lets the player hire, buy, wear or take it off. SetData gives the row
 * its frame and the player's record of it; InitBasicData then draws both, and InitCountdownData
 * follows the time of a hire. Each click checks the state and price, then asks the service. The
 * replies change the shared frame data, save it and raise onStateChanged, on which the owner can
 * refresh the row.
 */
namespace Vortelin.Game;

/// <summary>An avatar frame, to hire for some days or buy for good, and then to wear.</summary>
public sealed class ShopFrameRowController : Component
{
    public required Label txtName;
    public required Image imgBorder;
    public required Image imgBG;
    public required Image imgAvatar;
    public required Button btnSelect;
    public required Label txtSelect;
    public required Node imgSelected;
    public required Node expireDateContainer;
    public required Label txtExpireDate;
    public required Label txtExpireDateValue;
    public required ShopBuyButton btnHire;
    public required ShopBuyButton btnBuy;
    public Action? onStateChanged;

    /// <summary>
    /// Null when the player has no record of the frame, which counts the same as the state None.
    /// </summary>
    private FrameItemData? data;
    private Routine? countdown;

    public FrameItemInfo info { get; private set; } = new();

    private static FrameData Frames => DataManager.Instance.frameData;
    private static int HireSeconds => GameInformation.instance.frameInfo.hireDuration;
    private FrameAvailableState State => data?.availableState ?? FrameAvailableState.None;
    /// <summary>
    /// The state is tested as well, so a frame whose hire has run out doesn't show as worn even
    /// while it is still the selected one.
    /// </summary>
    private bool IsWorn => State != FrameAvailableState.None && Frames.selectedFrame == info.id;

    public void SetData(FrameItemInfo info, FrameItemData? data) => (this.info, this.data) = (info, data);

    public void InitBasicData()
    {
        var isHeld = State != FrameAvailableState.None;
        txtName.Text = info.myName;
        (imgBorder.Sprite, imgBG.Sprite) = (info.sprFrame, info.sprBackground);
        imgAvatar.Sprite = MainMenuScreenController.Current?.imgAvatar.Sprite;
        imgSelected.SetActive(IsWorn);
        btnSelect.Node.SetActive(isHeld);
        txtSelect.Text = Loc.Get(IsWorn ? "Shop/TakeOff" : "Shop/Wear");

        // Only an owned frame hides this. A frame not held shows how long a hire would last, and a
        // hired one shows when it ends.
        expireDateContainer.SetActive(State != FrameAvailableState.Owned);
        txtExpireDate.Text = Loc.Get(isHeld ? "UI/ExpireIn" : "UI/HireDuration");
        // Whole days only: 604800 seconds give 7, and 90000 give 1. For a hired frame the
        // countdown replaces this text, so InitCountdownData has to come after this method.
        txtExpireDateValue.Text = Loc.Format("UI/HireDurationFormat", TimeSpan.FromSeconds(HireSeconds).Days);
        btnHire.Node.SetActive(!isHeld);
        btnHire.Load(info.hirePrice, _ => OnButtonHireClicked());
        // A hired frame can still be bought. The enabled flag governs buying alone, and the hire
        // button ignores it.
        btnBuy.Node.SetActive(State != FrameAvailableState.Owned && info.enabled);
        btnBuy.Load(info.buyPrice, _ => OnButtonBuyClicked());
    }

    public void InitCountdownData()
    {
        countdown?.Stop();
        if (data is { availableState: FrameAvailableState.Hired })
            countdown = StartRoutine(CountDown(data));
    }

    public void OnButtonHireClicked()
    {
        // The state is tested first, so a frame already held never leads to a prompt for more
        // currency.
        if (State == FrameAvailableState.None && ShopCounter.CanPayOrPrompt(info.hirePrice))
            WebserviceHelper.Instance.HireFrame(info.id, Acquiring(info.id, FrameAvailableState.Hired, info.hirePrice));
    }

    public void OnButtonBuyClicked()
    {
        if (State != FrameAvailableState.Owned && ShopCounter.CanPayOrPrompt(info.buyPrice))
            WebserviceHelper.Instance.BuyFrame(info.id, Acquiring(info.id, FrameAvailableState.Owned, info.buyPrice));
    }

    public void OnButtonEquipClicked()
    {
        // Kept for the reply, because SetData may have given the row another frame by then.
        var frame = info.id;
        if (IsWorn)
            WebserviceHelper.Instance.UnEquipFrame(frame, ServiceReply.BehindOverlay(() => Wear(FrameId.None)));
        else if (State != FrameAvailableState.None)
            WebserviceHelper.Instance.EquipFrame(frame, ServiceReply.BehindOverlay(() => Wear(frame)));
    }

    /// <summary>
    /// Frame, state and price are fixed at the click, so the reply books what was asked for,
    /// whatever the row shows by then.
    /// </summary>
    private Action<bool, WSError?, WSBuyFrameResponse?> Acquiring(
        FrameId frame,
        FrameAvailableState state,
        PriceInfo price
    ) =>
        ServiceReply.BehindOverlay<WSBuyFrameResponse>(
            reply => Acquire(frame, state, price, reply),
            ServiceReply.ShowError
        );

    private void Acquire(FrameId frame, FrameAvailableState state, PriceInfo price, WSBuyFrameResponse reply)
    {
        var record = Frames.frames.Find(held => held.id == frame);
        // An existing record, such as that of an ended hire, is used again, so the list doesn't
        // gain a second one for the same frame.
        if (record == null)
            Frames.frames.Add(record = new FrameItemData { id = frame });
        record.availableState = state;
        if (state == FrameAvailableState.Hired)
            record.timeLeft = HireSeconds;

        // A service may ask less than the price, but what it says can neither take more nor give.
        var player = DataManager.Instance.playerData;
        var (gold, diamond) = WebserviceHelper.BalancesAfter(price);
        // With 500 gold and a price of 100, the result lies between 400 and 500: an answer of 450
        // is taken, 300 becomes 400, 900 becomes 500, and no answer gives 400.
        player.gold = Math.Clamp(reply.gold ?? gold, gold, player.gold);
        player.Diamond = Math.Clamp(reply.diamond ?? diamond, diamond, player.Diamond);
        MainMenuScreenController.Current?.UpdateCashValue();
        // A frame already selected stays on, and the new one is put on only if there was none.
        // Called in both cases and last, because Wear also saves the record and the balances.
        Wear(Frames.selectedFrame == FrameId.None ? frame : Frames.selectedFrame);
    }

    private void Wear(FrameId frame)
    {
        Frames.selectedFrame = frame;
        DataManager.SaveOrDefer();
        // The row's own record isn't replaced here, so after a first hire or purchase it needs a
        // new SetData to show the frame as held.
        onStateChanged?.Invoke();
    }

    /// <summary>
    /// Runs while the record says hired. It ends when RefreshState changes that, or when a purchase
    /// marks the same record as owned, and then reports the change.
    /// </summary>
    private IEnumerator CountDown(FrameItemData hire)
    {
        while (hire.availableState == FrameAvailableState.Hired)
        {
            txtExpireDateValue.Text = TimeText.ToTheMinute(
                TimeSpan.FromSeconds(ShopCounter.SecondsUntil(hire.expiredDate))
            );
            yield return Wait.Seconds(1);
            hire.RefreshState();
        }
        onStateChanged?.Invoke();
    }
}
