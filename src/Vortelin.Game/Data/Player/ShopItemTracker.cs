namespace Vortelin.Game;

/// <summary>The videos watched towards one shop item. Saved: the fields' names and order are the format.</summary>
public class ShopItemTracker
{
    public string UID = "";
    public int NumAdsWatched;
}
