namespace Vortelin.Game;

/// <summary>What the top bar shows over a screen.</summary>
public class UITopBarData
{
    public bool IsShowAvatarPanel;
    public bool IsShowPerkPanel;
    public List<ItemInfo.ItemID> Resources = [];
}
