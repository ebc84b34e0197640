namespace Vortelin.Content;

/// <summary>The scene of a battle. Each manager is built in a partial file beside its templates.</summary>
public sealed partial class BattleScene : IContentModule
{
    public void Register()
    {
        RegisterBackgrounds();
        Scenes.Register(
            SceneNames.GamePlay,
            root =>
                Build(root, (field, hud, modes) => new GamePlayManager(field, hud, modes) { allowConsumeBuy = true })
        );
    }

    /// <summary>Builds a battle around its own kind of root and of wave manager, as the tutorial has.</summary>
    public static T Build<T>(
        Node root,
        Func<BattleField, CanvasGameplayController, BattleModes, T> createRoot,
        Func<Node, WaveManager>? buildWaves = null
    )
        where T : GamePlayManager
    {
        // First in the tree, so that the hooks of everything else find the root, the camera and the dispatchers.
        var services = root.AddChild("Battle");
        var (camera, shake) = BuildCameraRig(services.AddChild("CameraRig"));
        services.Attach(new TouchManager());
        services.Attach(new UpdateManager());
        services.Attach(new FixedUpdateManager());
        services.Attach(new FollowManager());
        services.Attach(new BulletManager());
        services.AddChild(nameof(AutoDestroyManager)).Attach(new AutoDestroyManager());
        services.Attach(new CoroutineManager());
        services.AddChild(nameof(PreplaySounds)).Attach(new PreplaySounds());
        if (GameLoop.Host.IsDeveloper)
            MapScreens.Pictures.Create(services);

        var background = BuildBackground(root.AddChild("Background"));
        var field = new BattleField
        {
            MainCamera = camera,
            shakeController = shake,
            backgroundManager = background,
            cloudController = BuildCloud(camera.Node.AddChild("Cloud"), background),
            mist = BuildMist(camera.Node.AddChild("Mist")),
            stageTitle = BuildStageTitle(root.AddChild("StageTitle")),
            countdownCirclePrefab = Widgets.CountdownCircle,
            timeScaleManager = services.Attach(new TimeScaleManager()),
            enemyContainer = services.Attach(new EnemyContainerController()),
            itemGoldContainer = services.Attach(new ItemGoldContainerController()),
            powerUpContainer = services.Attach(new PowerUpContainerController()),
            itemContainer = services.Attach(new ItemContainerController()),
            eventManager = BuildEventManager(root.AddChild("Events")),
            poolManager = BuildPoolManager(root.AddChild("PoolManager")),
            effectManager = BuildEffectManager(root.AddChild("EffectManager")),
            explosionManager = BuildExplosionManager(root.AddChild("ExplosionManager")),
            playerManager = BuildPlayerManager(root.AddChild("PlayerManager")),
            waveManager = (buildWaves ?? BuildWaveManager)(root.AddChild("WaveManager")),
            MapController = BuildMapController(root.AddChild("MapController")),
            itemManager = BuildItemManager(root.AddChild("ItemManager")),
            floatingTextManager = BuildFloatingTextManager(root.AddChild("FloatingTextManager")),
        };
        // Over the scenery alone: the team, the stage's title and the steering hint stay bright.
        var shadow = camera.Node.AddChild("Shadow").Attach(Veil(Color.Black, SortingLayer.Background, order: 101));
        return services.Attach(createRoot(field, BuildHud(root.AddChild("Hud"), shadow), BuildModes()));
    }
}
