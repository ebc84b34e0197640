namespace Vortelin.Game;

/// <summary>Loads an authored map into the battle, in place of the generated waves, and keeps its star goals.</summary>
public sealed class MapController : Component
{
    /// <summary>A map to try out; only a test scene has one.</summary>
    public LE_MapEditor? _mapEditorUltilty;

    /// <summary>The map in play.</summary>
    public LE_MapContent? MapEditor { get; private set; }

    public IStarTarget? Start1Target { get; private set; }
    public IStarTarget? Start2Target { get; private set; }
    public IStarTarget? Start3Target { get; private set; }
    public int PlayerMaxHP { get; private set; }

    public bool IsUseNewMapSystem => MapEditor != null;

    public bool IsSceneTestMapSystem => _mapEditorUltilty != null;

    /// <summary>How much faster the camera and the groups move for an attack level.</summary>
    public static float PaceAt(float attackLevel) => (attackLevel - 1) * 0.015f + 1;

    public static IStarTarget GetInstanceStarTarget(EStarTarget kind) =>
        kind switch
        {
            EStarTarget.COMPLETE_STAGE => new StarTargetCompleteStage(),
            EStarTarget.DONT_LOST_HP => new StarTargetDontLostHP(),
            EStarTarget.CLEAR_ALL_MONSTER => new StarTargetClearAllMonster(),
            EStarTarget.COLLECT_ALL_GOLD => new StarTargetCollectAllGold(),
            EStarTarget.SAVE_ALL_HOSTAGES => new StarTargetSaveAllHostages(),
            EStarTarget.DESTROY_ALL_OBJECT => new StarTargetDestroyAllObject(),
            _ => throw new ArgumentException("Chưa implement class mới"), // The new class has no goal yet.
        };

    /// <summary>Does nothing for a map that isn't authored.</summary>
    public void InitMap(MapDetail mapDetail)
    {
        if (mapDetail is not MapCustomDetail custom)
            return;

        var map = custom.mapEditorPrefab.Create(Node);
        map.SavingEditMapInfo(
            custom.atkLevelGenerator,
            custom.hpLevelGenerator,
            custom.atkLevelCurve ?? map._atkLevelCurve,
            custom._goldDropRate
        );
        Play(map);
        GuideCamera(map, custom.atkLevelGenerator.GetCurrentAtkLevel(0));
    }

    /// <summary>Loads a map of the catalog with the levels that it was drawn with, and leaves the camera where it is.</summary>
    public void InitMap(int currentStage, int currentMap)
    {
        if (Catalog.Load<ITemplate<LE_MapContent>>($"Maps/map_new_{currentStage}_{currentMap}") is not { } template)
            return;

        var map = template.Create(Node);
        map._cameraEditor.Node.SetActive(false);
        Play(map);
    }

    /// <summary>Loads the test scene's map.</summary>
    public void SeftInit()
    {
        if (_mapEditorUltilty is not { } source)
            return;

        var map = source.MapContent.Create(Node);
        map.SavingEditMapInfo(source.MapInfo, source.GoldDropRate);
        Play(map);
        GuideCamera(map, source.MapInfo._attackLevel.GetCurrentLevel(0));
    }

    public void BeginGame() => MapEditor?.BeginMap();

    protected override void OnDestroy()
    {
        foreach (var goal in new[] { Start1Target, Start2Target, Start3Target }.OfType<ISimpleObserver>())
            SimpleObserverSubject.Instance.UnregisterAll(goal);
    }

    private static void GuideCamera(LE_MapContent map, float attackLevel) =>
        GamePlayManager.instance.MainCamera.InitCameraInformation(
            map._cameraEditor.GetWayPointInformation(),
            PaceAt(attackLevel)
        );

    private void Play(LE_MapContent map)
    {
        MapEditor = map;
        map.Position = Vector2.Zero;
        Start1Target = GetInstanceStarTarget(map._star1);
        Start2Target = GetInstanceStarTarget(map._star2);
        Start3Target = GetInstanceStarTarget(map._star3);
        PlayerMaxHP = map._playerMaxHP;
    }
}

/// <summary>A map and the levels to try it at, for a test scene.</summary>
public sealed record LE_MapEditor(ITemplate<LE_MapContent> MapContent, InitMapInfo MapInfo, float GoldDropRate = -1);
