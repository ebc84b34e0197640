/*
 * Handles the rows whose opening is earned with a video, plus a buy button where the shop's table
 * sets a currency. Whatever the source of an opening, CreditOpenings logs it, counts the mission
 * and credits the rewards without the guarantee, then returns a routine that shows them and blinks
 * the row.
 */
using static Vortelin.Game.MissionInfomation;
using ItemID = Vortelin.Game.ItemInfo.ItemID;

namespace Vortelin.Game;

/// <summary>A common egg or chest: free for a video every few hours, and for sale only if the table gives it a price.</summary>
public sealed class ShopPanelFreeEggRowController : ShopChestRow
{
    private const float BlinkSeconds = 0.25f;

    public required ShopBuyButton shopBuyButton;
    public required CanvasGroup canvasGroup;

    protected override int TicketsPerOpening => Tickets.videoEgg;
    protected override string VideoStartPlacement => "gold";
    protected override bool OpensInNest => IsPetEgg;

    public override DateTime GetNextFreeTime() => IsPetEgg ? Shop.nextFreeDroneChest : Shop.nextFreeEquipmentChest;

    public override void InitBasicData()
    {
        base.InitBasicData();
        // Comes after the base call, which has just written the item's own name. The other ids
        // keep that name.
        if (eggId is ItemID.petEgg1 or ItemID.equipmentEgg1)
            view.txtWhiteEggName.SetText(Loc.Get(IsPetEgg ? "UI/Gift Egg" : "UI/Gift Chest"));

        var price = IsPetEgg ? Shop.myInfo.priceInfoCommonChestDrone : Shop.myInfo.priceInfoCommonChestEquipment;
        shopBuyButton.Node.SetActive(price.currency != PriceInfo.Currency.none);
        // BuyEgg receives the price that the button passes back, not one looked up again at the
        // click.
        shopBuyButton.Load(price, shown => BuyEgg(1, shown));
    }

    protected override void ShowFreeButton(bool isFree)
    {
        // Held chests take the place of the video button. With none held it stays visible during
        // the wait, but can't be pressed.
        view.freeBuyBtn.Node.SetActive(GetFreeRemain() == 0);
        view.freeBuyBtn.Interactable = isFree;
    }

    protected override void UseFreeOpening()
    {
        Shop.OnReceiveFreeChest(eggId);
        Shop.ResetFreeEgg();
    }

    protected override IEnumerator CreditOpenings(PriceInfo price, int quantity)
    {
        ApplicationManager.instance.LogEvent(
            eggId switch
            {
                ItemID.petEgg1 => "buy_egg_common_free",
                ItemID.petEgg2 => "buy_egg_premium_free",
                ItemID.equipmentEgg1 => "buy_chest_common",
                _ => "buy_chest_premium",
            }
        );
        // Counted once for each call, however many chests are opened together.
        ShopCounter.CountMission(MissionValueType.OpenFreeGacha);
        return ShowAndBlink(RollAndCredit(quantity, useGuarantee: false));
    }

    private IEnumerator ShowAndBlink(List<WSRewardData> rewards)
    {
        yield return ChestOpening.Together(rewards);
        canvasGroup.TweenAlpha(0, BlinkSeconds).From(1).Yoyo(2);
    }
}
