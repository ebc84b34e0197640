/*
 * Draws one collected thing as an icon with a quantity and remembers how to explain it. Each Set
 * method replaces the picture and normally the popup that OnClick opens, so a cell can be filled
 * again for something else.
 */
namespace Vortelin.Game;

/// <summary>The cell of something picked up in battle. A tap says what it is.</summary>
public sealed class CollectedCellController : Component
{
    private const float LostEggAlpha = 0.5f;

    public required Image icon;
    public required Label txtQuantity;
    public required Node panelQuantityInfo;
    public required Sprite? eggSprite;
    public required Sprite? eventItemSprite;

    private Action? explain;

    private static PopupManager Popups => PopupManager.Instance;

    /// <param name="isFull">The nest had no room for it.</param>
    public void SetEgg(bool isFull)
    {
        (icon.Sprite, icon.Alpha) = (eggSprite, isFull ? LostEggAlpha : 1);
        // The extra panel appears only for an egg that found no room, which is also drawn half
        // transparent.
        panelQuantityInfo.SetActive(isFull);
        explain = () => Popups.CreatePopupInfo(Loc.Get("UI/Egg Collected"), "", Loc.Get("UI/Egg Collected Desc"));
    }

    public void SetItem(ItemInfo.ItemID itemId, int quantity, int bonus = 0)
    {
        // Serves only to look up the icon and description, so its own quantity is 0.
        var item = new StackableItemData(itemId, 0);
        icon.Sprite = item.myInfo.icon;
        // A bonus goes on a second line in green: 5 with a bonus of 2 reads 5 and below it +2.
        txtQuantity.Text = bonus > 0 ? $"{quantity}\n<color=#48FF00FF>+{bonus}</color>" : $"{quantity}";
        explain = () => Popups.CreatePopupInfo(item);
    }

    public void SetEventItems(int quantity)
    {
        (icon.Sprite, txtQuantity.Text) = (eventItemSprite, $"{quantity}");
        explain = () => Popups.CreatePopupInfo(Loc.Get("UI/Firefly"), "", Loc.Get("UI/Firefly Desc"));
    }

    public void SetToken(ItemInfo.ItemID itemId, int quantity)
    {
        var info = GameInformation.instance.GetItemInfo(itemId);
        (icon.Sprite, txtQuantity.Text) = (RewardLook.IconOf(info), $"{Math.Max(0, quantity)}");
        // An unknown item gets no new explanation.
        if (info != null)
            explain = () => Popups.CreatePopupInfo(info.myName, "", info.description);
    }

    /// <summary>
    /// Does nothing while no explanation has been set.
    /// </summary>
    public void OnClick() => explain?.Invoke();
}
