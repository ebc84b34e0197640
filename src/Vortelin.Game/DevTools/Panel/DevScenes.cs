namespace Vortelin.Game;

/// <summary>The test scenes, and the buttons of the developer panel that open them.</summary>
public sealed class DevScenes
{
    public const string Weapon = "TestWeapon";
    public const string Prototypes = "TestPrototypes";
    public const string Behaviour = "TestBehaviour";
    public const string Wave = "TestWave";
    public const string Stage = "TestStage";
    public const string Map = "TestMap";
    public const string Props = "TestProps";
    public const string Lightning = "TestLightning";
    public const string Pooling = "TestPool";
    public const string Canvases = "TestCanvases";
    public const string Panels = "TestPanels";
    public const string Tools = "TestTools";
    public const string Widgets = "TestWidgets";
    public const string Capture = "TestCapture";
    public const string ServiceLoad = "TestServiceLoad";
    public const string SocketLoad = "TestSocketLoad";
    public const string GuestLogin = "TestLogin";

    public const string Category = "Scenes";

    [Option(Category)]
    public void BattleLauncher() => Open(SceneNames.TestLauncher);

    [Option(Category)]
    public void WeaponRange() => OpenBattle(Weapon);

    [Option(Category)]
    public void PrototypeWeapons() => OpenBattle(Prototypes);

    [Option(Category)]
    public void EnemyBehaviours() => OpenBattle(Behaviour);

    [Option(Category)]
    public void SingleWave() => OpenBattle(Wave);

    [Option(Category)]
    public void PrototypeStage() => OpenBattle(Stage);

    [Option(Category)]
    public void AuthoredMap() => OpenBattle(Map);

    [Option(Category)]
    public void MovingProps() => OpenBattle(Props);

    [Option(Category)]
    public void LightningEffects() => Open(Lightning);

    [Option(Category)]
    public void ObjectPool() => Open(Pooling);

    [Option(Category)]
    public void StackedCanvases() => Open(Canvases);

    [Option(Category)]
    public void PanelNavigation() => Open(Panels);

    [Option(Category)]
    public void SmallTools() => Open(Tools);

    [Option(Category)]
    public void WidgetSamples() => Open(Widgets);

    [Option(Category)]
    public void Registration() => OpenWithoutSaving(SceneNames.Register);

    [Option(Category)]
    public void CaptureStudio() => Open(Capture);

    [Option(Category)]
    public void ServiceLoadTest() => OpenWithoutSaving(ServiceLoad);

    [Option(Category)]
    public void SocketLoadTest() => Open(SocketLoad);

    [Option(Category)]
    public void LoginTest() => OpenWithoutSaving(GuestLogin);

    [Option(Category)]
    public void BackToGame() => Leave();

    public static void Leave() =>
        SceneLoader.Instance.LoadLevel(
            DataManager.Instance.playerData.hasCreatedAccount ? SceneNames.MainMenu : SceneNames.Login
        );

    /// <summary>Saves first, since a test may stop all saving.</summary>
    private static void Open(string scene)
    {
        StorageHelper.LoadData();
        StorageHelper.SaveData();
        DataManager.Save();
        SceneLoader.Instance.LoadLevel(scene);
    }

    private static void OpenWithoutSaving(string scene)
    {
        Open(scene);
        TestGamePlay.StopSaving();
    }

    private static void OpenBattle(string scene)
    {
        OpenWithoutSaving(scene);
        GameSetting.gamePlayMode = GameSetting.GamePlayMode.Endless;
        var mounts = DataManager.Instance.mountData;
        mounts.currentMountDetail ??= TestGamePlay.SummonedMount(IMountInfo.MountType.Brivel_00);
    }
}
