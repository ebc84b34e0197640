/*
 * Joins the parts of an authored map to the battle. OnCreate links the groups' camera requests to
 * the main camera, and OnStart begins to fill the monster pool. SavingEditMapInfo replaces the
 * levels that the map was drawn with; it must come before BeginMap, which hands them to the
 * groups.
 */
namespace Vortelin.Game;

/// <summary>The root of an authored map: its background, camera path, groups of enemies and star goals.</summary>
public sealed class LE_MapContent : Component
{
    public required LE_BackgroundEditor _bgEditor;
    public required LE_CameraEditor _cameraEditor;
    public required LE_GameplayContent _gamplayContent;
    public EStarTarget _star1;
    public EStarTarget _star2;
    public EStarTarget _star3;
    public int _playerMaxHP;
    public InitMapInfo _initMapInfo = new();
    public float _goldDropRate;

    /// <summary>What is added to the attack level, from the first group (0) to the last (1).</summary>
    public Curve _atkLevelCurve = Curve.Constant(0);

    private static GamePlayManager Battle => GamePlayManager.instance;

    public void SavingEditMapInfo(
        MapDetail.AtkLevelGenerator attack,
        MapDetail.HpLevelGenerator hp,
        Curve atkLevelCurve,
        float goldDropRate
    )
    {
        var attackLevel = new MinMaxLevelGenerate
        {
            initialValue = attack.minEnemyAttackLevel,
            curveValue = atkLevelCurve,
        };
        // The minimum levels serve as the base, and the curve is added to the attack. With a
        // minimum of 10 and a curve that ends at 5, the last of several groups gets 15.
        SavingEditMapInfo(new InitMapInfo { _hpLevel = hp.minEnemyHpLevel, _attackLevel = attackLevel }, goldDropRate);
    }

    /// <summary>
    /// The curve is kept in both places so that they agree: BeginMap uses the one inside the info,
    /// while MapController falls back on _atkLevelCurve.
    /// </summary>
    public void SavingEditMapInfo(InitMapInfo info, float goldDropRate) =>
        (_initMapInfo, _goldDropRate, _atkLevelCurve) = (info, goldDropRate, info._attackLevel.curveValue);

    public void BeginMap()
    {
        // From here on the background moves along with that node instead of the map's own.
        _bgEditor.Node.SetParent(Battle.shakeController.Node);
        _gamplayContent.ImmediatelyActivate(_initMapInfo._hpLevel, _initMapInfo._attackLevel, _goldDropRate);
    }

    protected override void OnCreate()
    {
        _gamplayContent.OnNeedStopCamera += Battle.MainCamera.StopCameraNow;
        _gamplayContent.OnFreeCamera += Battle.MainCamera.ResumeTheCamera;
    }

    protected override void OnStart() => _gamplayContent.CacheMonsterList();
}
