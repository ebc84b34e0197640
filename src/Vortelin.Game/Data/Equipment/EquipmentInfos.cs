namespace Vortelin.Game;

/// <summary>Designer values that all equipment shares.</summary>
public sealed class EquipmentInfos
{
    // The range of the flat-attack sub-stat.
    public float flatAttackMin = 50;
    public float flatAttackMax = 250;
    public EquipmentStatDescription statDescription = new();
}
