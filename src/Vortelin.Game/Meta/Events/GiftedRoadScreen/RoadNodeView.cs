using STATUS = Vortelin.Game.MetaEvent_RoadGiftData.STATUS;

namespace Vortelin.Game;

/// <summary>A node of the road that can be bought, and its look while locked, open and bought.</summary>
public abstract class RoadNodeView : ShopItemUi
{
    public required RoadNodeLook look;

    public EventRoadGiftTracker itemData { get; private set; } = new();

    public void SetData(EventRoadGiftTracker tracker)
    {
        itemData = tracker;
        look.goLock.SetActive(tracker.Status == STATUS.LOCKED);
        look.goCompleted.SetActive(tracker.Status == STATUS.PURCHASED);
        shopBuyButton.Node.SetActive(tracker.Status != STATUS.PURCHASED);
        SetLit(tracker.Status == STATUS.AVAILABLE);
    }

    public override void OnClickBuy(PriceInfo priceInfo)
    {
        if (itemData.Status == STATUS.AVAILABLE)
            base.OnClickBuy(priceInfo);
        else
            PopupManager.Toast("Error/PleaseCollectPreviuousReward");
    }

    protected void SetLit(bool isLit)
    {
        look.shinyVFX.SetActive(isLit);
        look.grayScale.GreyAmount = isLit ? 0 : look.unlitGrey;
    }
}

/// <summary>The pieces of a node that change with its state.</summary>
public sealed record RoadNodeLook(CanvasGroup grayScale, float unlitGrey, Node shinyVFX, Node goLock, Node goCompleted);
