/*
 * Sells premium eggs and chests singly or in tens, and opens them with the guarantee on.
 * InitBasicData gets both prices from OfferFor and loads them into the buttons; a click reads the
 * price back from its button and hands it to BuyEgg in the base class. A subclass overrides
 * OfferFor to price its chest from another source, as the soul stone chest does during its event.
 */
using static Vortelin.Game.MissionInfomation;
using ItemID = Vortelin.Game.ItemInfo.ItemID;

namespace Vortelin.Game;

/// <summary>A premium egg or chest, sold one or ten at a time, with its guarantees of stars.</summary>
public class ShopPanelRowController : ShopChestRow
{
    public required ChestOfferView offers;

    protected override int TicketsPerOpening => IsPetEgg ? Tickets.petEgg : Tickets.equipmentChest;

    /// <summary>
    /// First throws if the chest isn't in the shop's listing, so SetData must have been given a
    /// listed id before any price is read.
    /// </summary>
    private EggInShopInfo Listing => Shop.myInfo.eggInfos.First(egg => egg.itemId == eggId);

    public override DateTime GetNextFreeTime() =>
        IsPetEgg ? Shop.nextFreePremiumDroneChest : Shop.nextFreePremiumEquipmentChest;

    /// <summary>
    /// With no sale running, the percentage falls back to 0.
    /// </summary>
    public PriceInfo GetEggPriceAfterEvent() =>
        Listing.priceInfo.Less(
            (IsPetEgg ? ShopCounter.Sale?.percentDecreasePetEgg : ShopCounter.Sale?.percentDecreaseEquipmentEgg) ?? 0
        );

    public override void InitBasicData()
    {
        ShowOffer(offers.btnBuyEgg, offers.txtBuy1Egg, 1, OnButtonBuy1EggClick);
        ShowOffer(offers.btnBuy10Egg, offers.txtBuy10Egg, MostAtOnce, OnButtonBuy10EggClick);

        UpdateGuaranteeText();
        base.InitBasicData();
    }

    public void OnButtonBuy1EggClick() => BuyEgg(1, offers.btnBuyEgg.priceInfo);

    public void OnButtonBuy10EggClick() => BuyEgg(MostAtOnce, offers.btnBuy10Egg.priceInfo);

    public void UpdateGuaranteeText() =>
        offers.guaranteeTexts.ShowEach(ShopCounter.GuaranteeLines(eggId), (label, line) => label.Text = line);

    /// <summary>The price of one or of ten, and the amount that it replaces.</summary>
    protected virtual (PriceInfo Price, int OldAmount) OfferFor(int quantity)
    {
        // The multiplier is cut to a whole number and applies to the old price too. A listing at
        // 300 that a sale lowers to 270, with a multiplier of 9, makes ten cost 2430 in place of
        // 2700.
        int times = quantity == 1 ? 1 : (int)Listing.x10MultiPrice;
        var price = GetEggPriceAfterEvent();
        price.price *= times;
        return (price, Listing.priceInfo.price * times);
    }

    /// <summary>
    /// Unlike the common rows, a premium row hides the button during the wait.
    /// </summary>
    protected override void ShowFreeButton(bool isFree) => view.freeBuyBtn.Node.SetActive(isFree);

    protected override void UseFreeOpening()
    {
        // The wait runs from the moment of opening, not from when it fell due, so unused free
        // openings don't pile up.
        var now = DateTimeHelper.Instance.GetTimeNow();
        if (IsPetEgg)
            Shop.nextFreePremiumDroneChest = now.AddSeconds(Shop.myInfo.GetFreePremiumEggDroneCountdownTime);
        else
            Shop.nextFreePremiumEquipmentChest = now.AddSeconds(Shop.myInfo.GetFreePremiumEggEquipmentCountdownTime);
    }

    protected override IEnumerator CreditOpenings(PriceInfo price, int quantity)
    {
        // Other chests that use this row are still rolled and credited, but without the log or the
        // mission. Here ten openings count as ten.
        if (eggId is ItemID.petEgg2 or ItemID.equipmentEgg2)
        {
            LogPurchase(price);
            ShopCounter.CountMission(MissionValueType.BuyInGachaShop, quantity);
        }
        return ChestOpening.Together(RollAndCredit(quantity, useGuarantee: true));
    }

    private void ShowOffer(ShopBuyButton button, Label caption, int quantity, Action onClick)
    {
        var (price, oldAmount) = OfferFor(quantity);
        // The old price is passed only when it says something: 300 beside 270 is shown, while 0 or
        // an amount equal to the price gives null.
        var oldPrice = oldAmount > 0 && oldAmount != price.price ? new PriceInfo(price.currency, oldAmount) : null;
        caption.Text = $"{Loc.Get("UI/Buy")} {quantity}";
        // Both buy buttons are hidden while the player holds any of this chest, so the stock is
        // opened first.
        button.Node.SetActive(GetFreeRemain() == 0);
        button.Load(price, _ => onClick(), oldPrice);
    }

    private void LogPurchase(PriceInfo price)
    {
        var (app, player) = (ApplicationManager.instance, Data.playerData);
        app.LogEvent(IsPetEgg ? "buy_egg_premium" : "buy_chest_premium", new() { ["price"] = price.price });
        if (player.justBoughtIAPPackage)
            app.LogEvent(
                IsPetEgg ? "iap_to_gacha_premium_box" : "iap_to_gacha_equipment",
                new() { ["iap_id"] = player.idIAPPackageBoughtRecent, ["player_lv"] = player.level }
            );
    }
}
