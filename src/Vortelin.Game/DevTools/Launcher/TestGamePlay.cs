/*
 * Runs the test launcher's screen, from picking a map to loading the battle. The Start methods
 * call StartGame directly, while the Open methods show a list whose callback stores the choice and
 * then calls it. StartGame stops saving, sets the mode and dungeon, writes the player's team into
 * the live records and keeps the partner's in the static myPartnerInfo, then loads the scene.
 * After the battle TryReturn loads the launcher again, and OnStart restores both teams from where
 * StartGame left them.
 */
using static Vortelin.Game.GameSetting;
using MountType = Vortelin.Game.IMountInfo.MountType;

namespace Vortelin.Game;

/// <summary>The test launcher: composes the player's and a partner's team, and starts a battle of any mode with them.</summary>
public sealed class TestGamePlay : Component
{
    private const int Riches = 9_999_999;

    public required TestTeam player;
    public required TestTeam partner;
    public required TestGamePlay_ListMapStoryMode panelListMapStoryMode;
    public required TestGamePlay_ListMapTowerOfTrials panelListMapTowerTrials;
    public required TestGamePlay_ListMapBossRaid panelListMapBossRaid;
    public required ITemplate<UILanguageController> languageTemplate;

    /// <summary>
    /// The flag and the partner must last through scene changes, so they are static and are cleared
    /// only at shutdown.
    /// </summary>
    static TestGamePlay() => GameLoop.ResetOnShutdown(() => (TestFlag, myPartnerInfo) = (false, null));

    /// <summary>Set once a test has changed the records. From then on the run writes no save, storage or backup.</summary>
    public static bool TestFlag { get; private set; }

    public static PartnerInfo? myPartnerInfo { get; private set; }

    /// <summary>
    /// Needs test mode as well as the flag, because StopSaving alone may be called without a
    /// launcher battle.
    /// </summary>
    public static bool IsTestBattle => isTestMode && TestFlag;

    private static DataManager Data => DataManager.Instance;

    /// <summary>
    /// Created from the template on first use and kept for later openings.
    /// </summary>
    private UILanguageController languageController => field ??= languageTemplate.Create();

    public static void StopSaving() => TestFlag = true;

    /// <summary>After a test battle, goes back to the launcher and says so.</summary>
    public static bool TryReturn()
    {
        // The result tells the caller whether the launcher is being loaded, so that it can leave
        // out its own way back.
        if (IsTestBattle)
            SceneLoader.Instance.LoadLevel(SceneNames.TestLauncher);
        return IsTestBattle;
    }

    /// <summary>The owned mount of a kind, which is added and summoned if need be.</summary>
    public static MountDetail SummonedMount(MountType kind)
    {
        // Looks among the owned mounts first, then adds one, and throws if that gives null too. An
        // owned mount is also force-summoned.
        var mount =
            Data.mountData.GetMountDetail(kind)
            ?? Data.mountData.AddNewMount(kind)
            ?? throw new ArgumentException($"There is no mount {kind}.");
        mount.ForcedSummon();
        return mount;
    }

    public void StartEndlessMode() => StartGame(GamePlayMode.Endless);

    public void StartTutorialMode() => StartGame(GamePlayMode.Tutorial);

    public void StartDodgingMode() => StartGame(GamePlayMode.SurvivalDodging, new DungeonEventData());

    public void OpentListMapStoryMap() =>
        panelListMapStoryMode.Show(map =>
        {
            Data.storyModeData.mapInfoSelected = map;
            StartGame(GamePlayMode.StoryMode);
        });

    /// <summary>
    /// The tower takes its map through a dungeon event, so one is made around the chosen map and
    /// handed to StartGame.
    /// </summary>
    public void OpentListMapTowerOfTrials() =>
        panelListMapTowerTrials.Show(map => StartGame(GamePlayMode.TowerOfTrials, TowerOn(map)));

    public void OpentListMapBossRaid() =>
        panelListMapBossRaid.Show(stage =>
        {
            // The raid is told its stage by index through its own storage, which must be set
            // before the scene loads.
            BossRaidStorage.Instance.Data.CurrentStageIndex = stage;
            StartGame(GamePlayMode.BossRaid);
        });

    public void OpenPanelChooseLanguage() =>
        languageController.Show(code =>
        {
            Loc.Language = code;
            languageController.Hide();
        });

    protected override void OnStart()
    {
        // Set only once a battle has been started from here, so a first visit skips this and the
        // teams keep their defaults. Priming comes before Refresh so that the restored teams are
        // the ones displayed.
        if (myPartnerInfo is { } last)
        {
            player.Prime(
                Data.mountData.currentMountDetail,
                Data.petData.currentPetOnLeftDetail,
                Data.petData.currentPetOnRightDetail
            );
            partner.Prime(last.mountDetail, last.petOnLeftDetail, last.petOnRightDetail);
        }
        player.Refresh();
        partner.Refresh();
    }

    private static DungeonEvent_04_Data TowerOn(MapInfo map)
    {
        var tower = DungeonEvent_04_Data.CreateForTest();
        (tower.eventId, tower.mapInfoSelected) = ("hehehehe", map);
        return tower;
    }

    private void StartGame(GamePlayMode mode, DungeonEventData? dungeon = null)
    {
        // Comes first, so that none of the changes below can reach the player's save.
        StopSaving();
        gamePlayMode = mode;
        // Null for the modes without a dungeon, which also clears the event of an earlier test.
        Data.currentDungeonEventData = dungeon;

        var pets = Data.petData;
        // Emptied before either team is assembled, so that pets of earlier tests are gone and
        // nothing that Assemble adds is lost.
        pets.listPetDetail.Clear();
        (Data.mountData.currentMountDetail, pets.currentPetOnLeftDetail, pets.currentPetOnRightDetail) =
            player.Assemble();
        // The partner's team goes into myPartnerInfo and not into the current mount and pets,
        // which are the player's.
        var (mount, left, right) = partner.Assemble();
        myPartnerInfo = new PartnerInfo(
            "Test partner",
            "0",
            "veza",
            "",
            mount,
            left,
            right,
            null,
            null,
            null,
            canUseInGame: true
        );
        Data.playerData.gold = Data.playerData.Diamond = Riches;

        // Loaded last, when the mode, teams and balance are in place for the new scene. Only the
        // tutorial has a scene of its own.
        SceneLoader.Instance.LoadLevel(mode == GamePlayMode.Tutorial ? SceneNames.Tutorial : SceneNames.GamePlay);
    }
}
