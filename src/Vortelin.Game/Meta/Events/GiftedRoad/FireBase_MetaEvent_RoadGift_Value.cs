namespace Vortelin.Game;

/// <summary>The configuration of one tree of the gifted road; the field names are its JSON keys.</summary>
public class FireBase_MetaEvent_RoadGift_Value : FireBase_Event_Value
{
    public int SeasonLoop;
    public List<List<EventRoadGiftPathItem>> PathConfig = [];
    public int PathVersion;
    public List<EventItemDropConfig> DropConfig = [];
    public EventSubmarineVolcanoPackInfo? eventPackInfo;
    public int maxAdsEarnEventPackPerDay;
    public int freeRefreshDaily;
    public int maxRefreshDaily;
    public DailyShopInfo? exchangeShop;
}
