namespace Vortelin.Game;

/// <summary>What the top bar shows over a screen.</summary>
public class UITopBarData
{
    public bool IsShowAvatarPanel = true;
    public bool IsShowPerkPanel = true;
    public List<ItemInfo.ItemID> Resources = [];
}
