namespace Vortelin.Game;

/// <summary>The events of <see cref="EventSystemServiceStatic"/>. Those without a remark carry no arguments.</summary>
public static class EventNames
{
    public const string FetchRemoteComplete = "OnFetchRemoteComplete";
    public const string RefreshRoadGiftUi = "REFRESH_ROAD_GIFT_UI";
    public const string RefreshEventPack = "REFRESH_EVENT_PACK";

    /// <summary>Carries the product id.</summary>
    public const string BuyIapSuccess = "OnBuyIAPSuccess";
    public const string IapValidateComplete = "EVENT_POPUP_IAP_VALIDATE_COMPLETE";
    public const string BoughtPromoPack = "HAD_BOUGHT_PROMO_PACK";
    public const string EndPiggyBank = "END_PIGGY_BANK";
    public const string PiggyBankRefresh = "EVENT_PIGGY_BANK_REFRESH";

    /// <summary>Carries the item id and the amount.</summary>
    public const string CollectEventToken = "COLLECT_EVENT_TOKEN";
    public const string PetUpgradeFinish = "OnPetUpgradeFinish";

    /// <summary>Carries the item id and the quantity.</summary>
    public const string ReceiveStackableItemNum = "OnReceiveStackableItemNum";
    public const string SettingOpen = "OnSettingOpen";
    public const string SettingClose = "OnSettingClose";
    public const string SpecialOfferEnded = "OnSpecialOfferEnded";
    public const string SpecialOfferClosed = "EVENT_POPUP_SPECIAL_OFFER_CLOSED";
    public const string UpdateChestShipShardGuarantee = "OnUpdateChestShipShardGuarantee";
    public const string RefreshCurrency = "REFRESH_CURRENCY";
    public const string RewardedAdLoaded = "OnRvAdLoaded";
    public const string CashShopOpen = "OnCashShopOpen";
}
