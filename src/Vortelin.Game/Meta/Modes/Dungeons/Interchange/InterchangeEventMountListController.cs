namespace Vortelin.Game;

/// <summary>Mounts in rows of cells, without gaps: those to choose from, or those chosen.</summary>
public sealed class InterchangeEventMountListController : Component
{
    public required ITemplate<InterchangeEventMountItemController> prefabItemController;
    public required Node cellHolder;
    public int itemAmountPerRow = 5;

    /// <summary>There are at least this many cells.</summary>
    public int minItemAmount = 10;

    /// <summary>Seconds between two cells of a row appearing.</summary>
    public float delay = 0.2f;
    public Action<MountDetail>? callbackOnClick;

    private readonly List<InterchangeEventMountItemController> listItemController = [];

    public List<MountDetail> listMountDetail { get; private set; } = [];

    public bool HasFreeCell => listMountDetail.Count < listItemController.Count;

    public void StartShow(List<MountDetail> mounts)
    {
        listMountDetail = mounts;
        var rowAmount = Maths.CeilToInt((float)Math.Max(mounts.Count, minItemAmount) / itemAmountPerRow);
        listItemController.GrowTo(rowAmount * itemAmountPerRow, prefabItemController, cellHolder);

        foreach (var (index, cell) in listItemController.Index())
        {
            cell.callbackOnClick = callbackOnClick;
            cell.StartShow(mounts.ElementAtOrDefault(index), index % itemAmountPerRow * delay);
        }
    }

    public void StartAdd(MountDetail mount)
    {
        listMountDetail.Add(mount);
        StartChange();
    }

    /// <summary>False when the mount is not here.</summary>
    public bool StartRemove(MountDetail mount)
    {
        var wasHere = listMountDetail.Remove(mount);
        StartChange();
        return wasHere;
    }

    private void StartChange()
    {
        foreach (var (index, cell) in listItemController.Index())
            cell.StartChange(listMountDetail.ElementAtOrDefault(index));
    }
}
