using System.Globalization;

namespace Vortelin.Game;

/// <summary>The designer record of an item. Its icon and text keys follow from its id unless the row gives them.</summary>
public partial class ItemInfo : DataObject<ItemInfo>, ITableRecord
{
    /// <summary>The table that lists every item.</summary>
    public const string TablePath = "items/all";

    public ItemID id;
    public string pathIcon = "";

    [NonSerialized]
    public Sprite? loadedIcon;

    public string nameTerm = "";
    public string descriptionTerm = "";

    /// <summary>Comma-separated integers that fill the placeholders of the description.</summary>
    public string FormatDescValue = "";

    public virtual string myName => Loc.Get(nameTerm);

    public virtual string description => Format(Loc.Get(descriptionTerm));

    public Sprite? icon => loadedIcon ?? Sprite.Load(pathIcon);

    public ItemType ItemType => ItemTypeForId(id);

    /// <summary>Lets a table name an item by its id alone.</summary>
    public static ItemInfo FromTable(string name)
    {
        var id = Enum.Parse<ItemID>(name);
        return Tables.Load<List<ItemInfo>>(TablePath).Find(item => item.id == id)
            ?? throw new FormatException($"{name} is not in the item table");
    }

    public virtual void OnLoaded()
    {
        if (pathIcon == "")
            pathIcon = (ItemType == ItemType.MountSoulStone ? "Sprites/AvartarItems/SoulStones/" : "Icons/Items/") + id;
        if (nameTerm == "")
            nameTerm = $"Item/{id}_Name";
        if (descriptionTerm == "")
            descriptionTerm = $"Item/{id}_Description";
    }

    private string Format(string text)
    {
        if (FormatDescValue == "")
            return text;
        var values = FormatDescValue.Split(',').Select(value => (object)int.Parse(value, CultureInfo.InvariantCulture));
        return string.Format(text, [.. values]);
    }
}
