/*
 * Listens for resource changes while enabled and rolls the number to each new amount of its own
 * item. Enabling also reads the current amount, as changes made while it was disabled were not
 * heard.
 */
namespace Vortelin.Game;

/// <summary>A counter that follows how much the player has of one item.</summary>
public sealed class ResourceDisplayController : Component
{
    public required RollingNumber txtResource;
    public required ItemInfo.ItemID typeResource;

    /// <summary>Whose icon it shows, unless it counts the season's tokens.</summary>
    public PriceInfo.Currency typeCurrency;
    public Image? resourceImg;

    public void InitData()
    {
        // A currency with no entry in the icon table is looked up without throwing.
        resourceImg?.Sprite =
            typeResource == ItemInfo.ItemID.FortuneToken
                ? CurrencyCostItemUI.TokenSprite
                : GameInformation.instance.commonSprites.currencyIcon.GetValueOrDefault(typeCurrency);
        UpdateValue(DataManager.Instance.playerData.GetStackableItemNum(typeResource));
    }

    public void UpdateResourceData(ItemInfo.ItemID type, int amount)
    {
        // The handler hears about other items too, so their amounts must be filtered out.
        if (type == typeResource)
            UpdateValue(amount);
    }

    public void UpdateValue(int amount) => txtResource.RollTo(amount);

    /// <summary>
    /// Only the season's tokens lead anywhere; for other items a tap does nothing.
    /// </summary>
    public void OnBuyMore()
    {
        if (typeResource == ItemInfo.ItemID.FortuneToken)
            MainMenuScreenController.instance.ShowFortuneTokenPopup();
    }

    protected override void OnEnable()
    {
        GameDefineConstant.RegisterHandleResource(UpdateResourceData);
        InitData();
    }

    protected override void OnDisable() => GameDefineConstant.UnRegisterHandleResource(UpdateResourceData);
}
