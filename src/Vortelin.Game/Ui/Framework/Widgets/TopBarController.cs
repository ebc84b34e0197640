namespace Vortelin.Game;

/// <summary>The bar across the top of the menu, of which each screen chooses the parts.</summary>
public sealed class TopBarController : Component
{
    public required Node pnlAvatar;
    public required Node pnlPerk;

    /// <summary>The counter of each resource.</summary>
    public required Dictionary<ItemInfo.ItemID, Node> ResourceDics;

    public void InitData(UITopBarData data)
    {
        pnlAvatar.SetActive(data.IsShowAvatarPanel);
        pnlPerk.SetActive(data.IsShowPerkPanel);
        foreach (var (item, counter) in ResourceDics)
            counter.SetActive(data.Resources.Contains(item));
    }
}
