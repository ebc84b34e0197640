namespace Vortelin.Game;

/// <summary>One stat of an owned piece. The names and order of its fields are the save format.</summary>
public sealed class EquipmentItemStatData
{
    public EquipmentItemStatId id;
    private float _value;

    /// <summary>The value first drawn; upgrades add fractions of it.</summary>
    public float baseValue;

    public EquipmentItemStatData() { }

    public EquipmentItemStatData(EquipmentItemStatData other)
    {
        id = other.id;
        _value = other._value;
        baseValue = other.baseValue;
    }

    public float value
    {
        get => _value;
        set => _value = value;
    }
}
