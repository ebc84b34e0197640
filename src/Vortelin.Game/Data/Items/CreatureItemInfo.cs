namespace Vortelin.Game;

/// <summary>A soul stone or a pet shard. Its texts are formats that take the name of its creature.</summary>
public class CreatureItemInfo : ItemInfo
{
    public override string myName => Loc.Format(nameTerm, CreatureName);

    public override string description => Loc.Format(descriptionTerm, CreatureName);

    private string? CreatureName =>
        ItemType == ItemType.PetShard
            ? GameInformation.instance.GetPetInfo(PetTypeFromItemId(id))?.petName
            : GameInformation.instance.mountInfos.Find(mount => ItemIdFromMountType(mount.mountType) == id)?.mountName;

    public override void OnLoaded()
    {
        // A shard shows its pet; the cell's frame tells the two apart.
        if (ItemType == ItemType.PetShard)
            pathIcon = $"Sprites/PetIcons/Icon_{PetTypeFromItemId(id)}";
        base.OnLoaded();
    }
}
