namespace Vortelin.Game;

/// <summary>A map laid out by hand instead of generated from waves.</summary>
public sealed class MapCustomDetail : MapDetail
{
    // TODO(LE_MapContent): narrow to Template<LE_MapContent>.
    public Template? mapEditorPrefab;
    public float _goldDropRate;
    public Curve? atkLevelCurve;

    public override bool IsCustomMapDetail() => true;
}
