namespace Vortelin.Game;

/// <summary>A pet kind in a weighted pool.</summary>
public class PetTypeAndWeight : Weightable
{
    public IPetInfo.PetType petType;

    public PetTypeAndWeight Clone() => (PetTypeAndWeight)MemberwiseClone();

    public override string ToString() => $"{base.ToString()}, PetType: {petType}";
}

/// <summary>A mount kind in a weighted pool.</summary>
public class MountTypeAndWeight : Weightable
{
    public IMountInfo.MountType mountType;

    public MountTypeAndWeight Clone() => (MountTypeAndWeight)MemberwiseClone();

    public override string ToString() => $"{base.ToString()}, MountType: {mountType}";
}

/// <summary>An item in a weighted pool.</summary>
public class ItemIdAndWeight : Weightable
{
    public ItemInfo.ItemID itemId;

    public ItemIdAndWeight Clone() => (ItemIdAndWeight)MemberwiseClone();

    public override string ToString() => $"{base.ToString()}, ItemId: {itemId}";
}
