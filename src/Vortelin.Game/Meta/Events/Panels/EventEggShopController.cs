namespace Vortelin.Game;

/// <summary>The panel of an event that sells its own egg or chest for diamonds, a limited number of times.</summary>
public abstract class EventEggShopController(ItemInfo.ItemID egg, int diamondCost) : EventDetailController
{
    public const int limitMax = 10;

    public required Node buttonOpenEgg;
    public required Label textCost;
    public required Label textBuyCount;
    public required Node textOutOfStock;
    public required RewardCellList featuredCells;

    protected abstract int BuyCount { get; set; }

    /// <summary>While this is set, the event's running weights take part in the rolls.</summary>
    protected abstract bool Available { set; }

    protected abstract IEnumerable<WSRewardData> Featured { get; }

    private static MainMenuScreenController Hub => MainMenuScreenController.instance;

    private PriceInfo Price => new(PriceInfo.Currency.diamond, diamondCost);

    public override void InitData(IEventData record, IEventInfo info)
    {
        base.InitData(record, info);
        featuredCells.Show(Featured);
        RefreshUI();
    }

    public override void OnCloseClicked()
    {
        base.OnCloseClicked();
        Available = false;
    }

    public void RefreshUI()
    {
        textCost.Text = $"{diamondCost}";
        textBuyCount.Text = Loc.Format("UI/Limit", $"{BuyCount}/{limitMax}");
        buttonOpenEgg.SetActive(BuyCount < limitMax && !IsOver);
        textOutOfStock.SetActive(BuyCount >= limitMax);
    }

    public void OnButtonBuyEgg()
    {
        if (IsOver)
            PopupManager.ShowError(Loc.Get("Error/EventExpired"));
        else if (!Data.inventoryData.CanBuyWithPrice(Price))
            ApplicationManager.instance.PromptForBuyDiamond(diamondCost, RefreshUI);
        else if (!Hub.eggOpener.isShowing() && BuyCount < limitMax)
            BuyEgg();
    }

    protected override void OnOpening()
    {
        base.OnOpening();
        Available = true;
    }

    protected override void OnEventOver() => RefreshUI();

    /// <summary>Paid, credited and counted in one go, so that quitting during the show changes nothing.</summary>
    private void BuyEgg()
    {
        // The events are read anew at midnight, which switches it off under an open panel.
        Available = true;
        var rewards = UtilitiesForWebserviceOffline.CreateRewardsWhenBuyEgg(egg, null, useGuarantee: false);
        Available = isShowing;
        foreach (var reward in rewards)
        {
            UtilitiesForWebserviceOffline.ReceiveReward(reward);
            Data.inventoryData.ConsumeCash(Price);
            if (reward.AsPet != null)
                Data.missionData.AddValueToOrderedMission(MissionInfomation.MissionValueType.BuyPet, 1);
        }
        BuyCount++;
        RefreshUI();
        Hub.UpdateCashValue();
        Hub.eggOpener.Show(GameInformation.instance.GetItemInfo(egg)?.icon, hideTheNest: true);
        Hub.eggOpener.Hide(
            () => Scheduler.Run(UtilitiesForWebserviceOffline.CreatePopUpRewards(rewards, false, false)),
            haveFinishAnimation: true
        );
    }
}
