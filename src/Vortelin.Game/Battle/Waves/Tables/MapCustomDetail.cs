namespace Vortelin.Game;

/// <summary>A map laid out by hand instead of generated from waves.</summary>
public sealed class MapCustomDetail : MapDetail
{
    public required ITemplate<LE_MapContent> mapEditorPrefab;
    public float _goldDropRate;
    public Curve? atkLevelCurve;

    public override bool IsCustomMapDetail() => true;
}
