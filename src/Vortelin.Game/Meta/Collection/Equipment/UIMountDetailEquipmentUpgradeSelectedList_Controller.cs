/*
 * Keeps the chosen sacrifices in one list and draws them into a fixed row of slots. Each change to
 * the list is followed by a redraw of all slots, so removing a piece moves the later ones up.
 * Other code reads the list itself, so it sees each change at once.
 */
namespace Vortelin.Game;

/// <summary>The sacrifices of an upgrade, in the order in which they were picked.</summary>
public sealed class UIMountDetailEquipmentUpgradeSelectedList_Controller : Component
{
    public required IReadOnlyList<SacrificeCell> listSelectedListItem;
    public readonly List<EquipmentItemData> listEquipmentDetail = [];

    /// <summary>Starts again with empty slots.</summary>
    public void StartShow()
    {
        listEquipmentDetail.Clear();
        foreach (var (i, slot) in listSelectedListItem.Index())
            slot.StartShow(null, i * SacrificeCell.FlipSeconds);
    }

    public void StartAddEquipment(EquipmentItemData piece)
    {
        // A piece can be sacrificed only once, so picking it again just redraws the slots.
        if (!listEquipmentDetail.Contains(piece))
            listEquipmentDetail.Add(piece);
        StartRefresh();
    }

    public void StartRemoveEquipment(EquipmentItemData piece)
    {
        listEquipmentDetail.Remove(piece);
        StartRefresh();
    }

    public void StartRefresh()
    {
        foreach (var (i, slot) in listSelectedListItem.Index())
            slot.StartChange(listEquipmentDetail.ElementAtOrDefault(i));
    }
}
