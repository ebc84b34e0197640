namespace Vortelin.Game;

/// <summary>A counter that follows how much the player has of one item.</summary>
public sealed class ResourceDisplayController : Component
{
    public required RollingNumber txtResource;
    public required ItemInfo.ItemID typeResource;
    public Image? resourceImg;

    public void InitData()
    {
        if (typeResource == ItemInfo.ItemID.FortuneToken)
            resourceImg?.Sprite = CurrencyCostItemUI.TokenSprite;
        UpdateValue(DataManager.Instance.playerData.GetStackableItemNum(typeResource));
    }

    public void UpdateResourceData(ItemInfo.ItemID type, int amount)
    {
        if (type == typeResource)
            UpdateValue(amount);
    }

    public void UpdateValue(int amount) => txtResource.RollTo(amount);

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
