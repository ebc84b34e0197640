namespace Vortelin.Game;

/// <summary>An enemy kind's resistances in percent; 100 is immune.</summary>
public sealed class ResistanceDetail
{
    public float poisonResistance;
    public float burnedResistance;
    public float coldResistance;
}
