/*
 * Runs what the shop's chest rows share: showing what is held, counting down to the next free
 * opening, and opening chests that were bought, earned by a video or held. SetData has to come
 * before InitBasicData, because the item, its stock and its free time are looked up by eggId. The
 * three ways to open meet in OnBuyEggSuccess, where the subclass's CreditOpenings grants the
 * rewards, the price is consumed and the save is requested before the animation plays. Subclasses
 * also supply the next free time, the tickets and the look of the free button.
 */
using static Vortelin.Game.MissionInfomation;
using ItemID = Vortelin.Game.ItemInfo.ItemID;

namespace Vortelin.Game;

/// <summary>
/// A row for one kind of egg or chest, which comes free for a video now and then and opens those that the player holds.
/// Every opening is paid, credited and saved in one step; the animation and the popups only show it.
/// </summary>
public abstract class ShopChestRow : Component
{
    /// <summary>
    /// Caps one opening of held chests, and is also the size of the larger bundle in the priced
    /// rows.
    /// </summary>
    protected const int MostAtOnce = 10;

    public required ChestRowView view;

    /// <summary>Called once an opening's rewards have been shown.</summary>
    public Action? didBuyAnEgg;

    /// <summary>
    /// Kept so that a restart can stop the old routine; otherwise two would write to the same
    /// label.
    /// </summary>
    private Routine? countdown;

    public ItemID eggId { get; private set; } = ItemID.none;

    protected static DataManager Data => DataManager.Instance;
    protected static ShopData Shop => Data.shopData;
    protected static MainMenuScreenController Hub => MainMenuScreenController.instance;
    protected static TicketEarnedPerEgg Tickets => Shop.superBonusData.info.ticketEarnedPerEgg;
    protected bool IsPetEgg => eggId is ItemID.petEgg1 or ItemID.petEgg2;
    protected abstract int TicketsPerOpening { get; }

    public void SetData(ItemID eggId) => this.eggId = eggId;

    /// <summary>How many of these the player holds unopened.</summary>
    public int GetFreeRemain() => Data.playerData.GetStackableItemNum(eggId);

    public abstract DateTime GetNextFreeTime();

    /// <summary>
    /// Anything under one second counts as free, so a row whose wait has just run out needs no
    /// further tick.
    /// </summary>
    public bool isFreeWhiteEggAvailable() => ShopCounter.SecondsUntil(GetNextFreeTime()) < 1;

    public virtual void InitBasicData()
    {
        if (DOListItem.Instance.GetItemInfo(eggId) is { } eggInfo)
        {
            view.imgWhiteEgg.Sprite = eggInfo.icon;
            view.txtWhiteEggName.SetText(eggInfo.myName);
            view.whiteEggPopUpInfo.title = eggInfo.myName;
            view.descriptionText.Text = view.whiteEggPopUpInfo.message = eggInfo.description;
        }
        ShowTickets();
        ShowHeld();
        InitCountdownData();
    }

    /// <summary>
    /// Can be called again at any time, as the old routine is stopped first. An inactive node gets
    /// no countdown, so a row must be activated before this runs.
    /// </summary>
    public void InitCountdownData()
    {
        countdown?.Stop();
        ShowFreeState();
        if (Node.IsActive && !isFreeWhiteEggAvailable())
            countdown = StartRoutine(CountDown());
    }

    /// <summary>
    /// A free opening costs a video, so its badge needs both the time to be up and a video to be
    /// ready. That is why a newly loaded ad runs this again.
    /// </summary>
    public void CalculateNotificationBadge()
    {
        var isReady = isFreeWhiteEggAvailable() && AdsMediation.Instance.IsRewardedVideoReady();
        ShopCounter.SetBadge(view.freeBuyBtn, isReady);
        HighlighterManager.StartSetVisible(view.freeBuyBtn.Image, isReady);
        ShopCounter.SetBadge(view.openFreeMultiButton, GetFreeRemain() > 0);
    }

    /// <summary>
    /// Only starts the video. The opening itself waits for OnRewardVideoValidated, and the start is
    /// logged only if ShowVideo reports success.
    /// </summary>
    public void OnWatchFreeAds()
    {
        if (isFreeWhiteEggAvailable() && ShopCounter.ShowVideo(OnRewardVideoValidated))
            AdsAnalytics.LogVideoStart(VideoStartPlacement);
    }

    /// <summary>Opens one of those that the player holds. Nothing in the game uses it at present.</summary>
    public void OpenFreeX1() => OpenHeld(atMost: 1);

    /// <summary>Opens as many as are opened at once.</summary>
    public void OpenFreeAll() => OpenHeld(MostAtOnce);

    protected virtual string VideoStartPlacement => "egg";
    protected virtual bool OpensInNest => false;

    /// <summary>Starts the wait for the next free opening.</summary>
    protected abstract void UseFreeOpening();

    /// <summary>Rolls, credits and counts the openings, and returns the routine that shows them.</summary>
    protected abstract IEnumerator CreditOpenings(PriceInfo price, int quantity);

    protected abstract void ShowFreeButton(bool isFree);

    /// <summary>
    /// Checks that the price can be paid but takes nothing yet; OnBuyEggSuccess consumes it after
    /// the rewards are credited. Nothing is bought while another opening is on screen.
    /// </summary>
    protected virtual void BuyEgg(int quantity, PriceInfo price)
    {
        if (!Hub.eggOpener.isShowing() && ShopCounter.CanPayOrPrompt(price))
            OnBuyEggSuccess(price, quantity);
    }

    /// <summary>Rolls and credits pets or equipment, with the missions, event points and tickets that go with them.</summary>
    protected List<WSRewardData> RollAndCredit(int quantity, bool useGuarantee)
    {
        // The premium egg and the premium chest each draw from a stream of their own, shared by
        // all openings of this call. Other kinds pass null.
        var stream = eggId switch
        {
            ItemID.petEgg2 => RandomProvider.Stream(RandomProvider.ShopEgg),
            ItemID.equipmentEgg2 => RandomProvider.Stream(RandomProvider.ShopEquipment),
            _ => null,
        };
        var rewards = new List<WSRewardData>();
        for (var i = 0; i < quantity; i++)
        {
            var opening = UtilitiesForWebserviceOffline.CreateRewardsWhenBuyEgg(eggId, stream, useGuarantee);
            opening.ForEach(Credit);
            rewards.AddRange(opening);
        }
        // Points and tickets go by openings, not by the rewards inside them: ten openings at 5
        // points each add 50, however many pets come out.
        if (Data.metaEvent_04_Data is { IsInForce: true } exchange)
            exchange.totalPoint += quantity * PointsIn(exchange);
        Shop.superBonusData.ticket += quantity * TicketsPerOpening;
        return rewards;
    }

    protected override void OnEnable()
    {
        // Each listener here needs its matching removal in OnDisable. A disabled row misses these
        // events, so it has to be filled again when it is next shown.
        EventSystemServiceStatic.AddListener(this, EventNames.RewardedAdLoaded, CalculateNotificationBadge);
        EventSystemServiceStatic.AddListener<ItemID, int>(this, EventNames.ReceiveStackableItemNum, OnItemReceived);
    }

    protected override void OnDisable()
    {
        EventSystemServiceStatic.RemoveListener(this, EventNames.RewardedAdLoaded, CalculateNotificationBadge);
        EventSystemServiceStatic.RemoveListener<ItemID, int>(this, EventNames.ReceiveStackableItemNum, OnItemReceived);
    }

    /// <summary>
    /// Items count for no mission. Of the rest, a reward without a pet is taken to be equipment.
    /// </summary>
    private static void Credit(WSRewardData reward)
    {
        UtilitiesForWebserviceOffline.ReceiveReward(reward);
        if (reward.AsItem == null)
            ShopCounter.CountMission(reward.AsPet == null ? MissionValueType.BuyEquipment : MissionValueType.BuyPet);
    }

    private int PointsIn(MetaEvent_04_Data exchange) =>
        eggId switch
        {
            ItemID.petEgg1 => exchange.pointBonusWhenBuyNormalPetEgg,
            ItemID.petEgg2 => exchange.pointBonusWhenBuyRarePetEgg,
            ItemID.equipmentEgg1 => exchange.pointBonusWhenBuyNormalEquipmentEgg,
            ItemID.equipmentEgg2 => exchange.pointBonusWhenBuyRareEquipmentEgg,
            _ => 0,
        };

    /// <summary>
    /// Redraws the row when its own chest arrives from elsewhere, since the stock decides which
    /// buttons show.
    /// </summary>
    private void OnItemReceived(ItemID item, int _)
    {
        if (item == eggId)
            InitBasicData();
    }

    private void OnRewardVideoValidated()
    {
        // The callback comes after the video, when the row may be gone or another opening may be
        // showing. The free opening is spent only past this check.
        if (this == null || Hub.eggOpener.isShowing())
            return;
        // The new wait starts before OnBuyEggSuccess, so that the save requested there covers both
        // the wait and the rewards.
        UseFreeOpening();
        OnBuyEggSuccess(new PriceInfo(PriceInfo.Currency.ads, 1), 1);
        string placement =
            IsPetEgg ? "shop_drone_box"
            : ItemInfo.IsShipShardChest(eggId) ? "shop_ship_shard"
            : "shop_equipment_chest";
        AdsAnalytics.LogVideoComplete(placement);
    }

    private void OpenHeld(int atMost)
    {
        // With 13 held and a limit of 10, this opens 10 and leaves 3. With none held the count is
        // 0 and nothing happens.
        var count = Math.Min(GetFreeRemain(), atMost);
        if (count < 1 || Hub.eggOpener.isShowing())
            return;
        // The chests are taken before the rewards are credited, so the save in OnBuyEggSuccess
        // holds both changes together.
        Data.playerData.MinusStackableItemNum(eggId, count);
        OnBuyEggSuccess(new PriceInfo(PriceInfo.Currency.free, 1), count);
        InitBasicData();
    }

    private void OnBuyEggSuccess(PriceInfo price, int quantity)
    {
        // CreditOpenings must grant the rewards during this call. An override written as an
        // iterator would do nothing until the animation ran it, after the save, so overrides do
        // the work first and return another method's iterator.
        var showing = CreditOpenings(price, quantity);
        // Spending diamonds forgets the latest store purchase, which the openings still log.
        Data.inventoryData.ConsumeCash(price);
        DataManager.SaveOrDefer();
        ChestOpening.Play(view.imgWhiteEgg.Sprite, showing, () => didBuyAnEgg?.Invoke(), OpensInNest);
    }

    private void ShowTickets()
    {
        var tickets = Loc.Format("Shop/Tickets", TicketsPerOpening);
        view.txtBonus.Text = $"{tickets} / {Loc.Get(IsPetEgg ? "UI/Egg" : "UI/Chest")}";
        view.txtBonus.Node.Parent?.SetActive(TicketsPerOpening > 0);
    }

    private void ShowHeld()
    {
        var held = GetFreeRemain();
        view.openFreeMultiButton.Node.SetActive(held > 0);
        // The button names what one press opens, while the other label gives the full stock: 13
        // held reads x10 here and 13 below.
        view.openFreeMultiText.Text = $"{Loc.Get("EggDetail/Open")} x{Math.Min(held, MostAtOnce)}";
        view.txtBuy10EggValue.Text = Loc.Format("Shop/Held", held);
    }

    private void ShowFreeState()
    {
        var isFree = isFreeWhiteEggAvailable();
        view.txtWhiteEggCountdown.Node.SetActive(!isFree);
        ShowFreeButton(isFree);
        CalculateNotificationBadge();
    }

    private IEnumerator CountDown()
    {
        // The remaining time is worked out afresh on each pass, so a late tick can't make the
        // clock drift.
        while (ShopCounter.SecondsUntil(GetNextFreeTime()) is var seconds and > 0)
        {
            view.txtWhiteEggCountdown.Text = $"{Loc.Get("UI/Shop_FreeIn")} {TimeText.Clock(seconds)}";
            yield return Wait.Seconds(1);
        }
        ShowFreeState();
        ShopPanelController.UpdateBadges();
    }
}
