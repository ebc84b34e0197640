namespace Vortelin.Playtest;

/// <summary>Every item has its icon and texts. Their paths follow from its id, so no table spells them out.</summary>
internal sealed class ItemCheck : ContentCheck
{
    public override string Run()
    {
        var items = GameInformation.instance.itemInfos;
        foreach (var item in items)
            _ = (item.icon, item.myName, item.description);
        return $"{items.Count} items";
    }
}
