namespace Vortelin.Game;

/// <summary>The maps and tuning of the tower of trials. Times are in seconds.</summary>
public sealed class MapTowerOfTrialsInfo : ITableRecord
{
    private const int OneWeek = 7 * 24 * 60 * 60;

    public List<MapInfo> listMapInfo = [];

    /// <summary>For each floor, the maps that it may be.</summary>
    public List<PoolIdMapTowerOfTrialsInfo> poolIdInfo = [];

    /// <summary>Runs from the lowest floor to the top.</summary>
    public MapCurve? curve;

    /// <summary>The place whose background is shown by the maps that name none.</summary>
    public string setting = "";
    public string nameTerm = "";
    public string descriptionTerm = "";
    public string sloganTerm = "";
    public int timeForMaxKey = OneWeek;
    public int diamondNeedToRefresh = 50;
    public int staminaCost = 1;
    public List<int> diamondForRevive = [];

    public string myName => Loc.Get(nameTerm);
    public string myDescription => Loc.Get(descriptionTerm);
    public string mySlogan => Loc.Get(sloganTerm);

    public void OnLoaded()
    {
        foreach (var (floor, pool) in poolIdInfo.Index())
            pool.mapId.ForEach(id => curve?.Apply(listMapInfo[id], floor, poolIdInfo.Count, setting));
    }
}

/// <summary>The maps that one floor is drawn from.</summary>
public sealed class PoolIdMapTowerOfTrialsInfo
{
    public List<int> mapId = [];
}
