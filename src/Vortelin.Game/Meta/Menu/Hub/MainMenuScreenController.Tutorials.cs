/*
 * Decides which tutorials and hints the player is due and puts them on flowQueue in the order they
 * are checked. ValidateOldUser adds outgrown tutorials to TutorialComplete, and the queueing
 * methods skip what they find there, so it affects only checks made after it. CheckShowTutorial
 * takes the lessons first and the team hints last, because those depend on what is already queued.
 */
namespace Vortelin.Game;

// Which tutorials and hints are due.
public sealed partial class MainMenuScreenController
{
    /// <summary>
    /// Serves both ends of the feeding lesson: with 4 battles today it is due, with 5
    /// ValidateOldUser marks it as seen.
    /// </summary>
    private const int BattlesBeforeFeeding = 4;
    private const int LastLevelWithLoseHint = 50;
    private const int LastMapWithTeamHints = 80;

    private bool hasPetBatter;
    private bool hasBetterEquipment;

    /// <summary>Marks as seen the tutorials that a player has outgrown.</summary>
    private static void ValidateOldUser()
    {
        var map = Data.storyModeData.currentMap;
        var isPastEndless = map > Data.endlessUnlockStage;
        // Far along the map with no tutorial recorded. Once the loop below has added keys, the
        // next call finds the list filled and this is false.
        var isVeteran = isPastEndless && Data.TutorialComplete.Count == 0;
        var hasFedMount = Data.mountData.listMountDetail.Exists(mount => mount.level > 1);
        (string Key, bool IsOutgrown)[] tutorials =
        [
            (TutorialKeys.FirstStage, isVeteran || map > 0 || Data.todayGamePlayCount >= 2),
            (TutorialKeys.FeedMount, isVeteran || hasFedMount || Data.todayGamePlayCount > BattlesBeforeFeeding),
            (TutorialKeys.EquipPet, isVeteran || (map >= 7 && Data.petData.listPetDetail.Count > 0)),
            (UIKeys.ChangeName, !isVeteran && Player.changeNameCount >= 1),
            (TutorialKeys.EndlessMode, isPastEndless),
            (TutorialKeys.StartMission, isPastEndless),
        ];
        foreach (var (key, isOutgrown) in tutorials)
        {
            // Checking first keeps a key from being added twice.
            if (isOutgrown && !HasSeen(key))
                Data.TutorialComplete.Add(key);
        }
        DataManager.Save();
    }

    private static bool HasSeen(string key) => Data.TutorialComplete.Contains(key);

    private void CheckShowTutorial()
    {
        QueueTutorial(TutorialKeys.FirstStage);
        // Battles have no pause button before this lesson. Who flies few a day must get there too.
        if (Math.Max(Data.todayGamePlayCount, Data.storyModeData.currentMap) >= BattlesBeforeFeeding)
            QueueTutorial(TutorialKeys.FeedMount);
        if (Data.petData.listPetDetail.Count > 0)
            QueueTutorial(TutorialKeys.EquipPet);
        if (Data.CheckMissionUnlock())
            QueueLeagueTutorials();
        if (NeedsHintAfterLosing())
            QueueTutorial(TutorialKeys.LoseGame, isMain: false);
        if (Data.mainMenuDefaultScreen == MainMenuDefaultScene.Home)
            QueueTeamHints();
    }

    private void QueueTutorial(string key, bool isMain = true)
    {
        // Without a Tutorials object the comparison with true fails as well, and nothing is
        // queued.
        if (HasSeen(key) || Tutorials?.CanPlay(key) != true)
            return;
        flowQueue.Enqueue(new(key, new(FlowType.Tutorial, isMain)));
        hasTutorial = true;
    }

    private void QueueLeagueTutorials()
    {
        CheckShowFeature(FeatureKeys.Arena, TabIcon(TabType.EVENT));
        QueueTutorial(TutorialKeys.EndlessMode);
        // Queueing doesn't mark a lesson as seen, so the name change and the mission lesson wait
        // until a later check finds the endless one done.
        if (!HasSeen(TutorialKeys.EndlessMode))
            return;
        if (!HasSeen(UIKeys.ChangeName))
        {
            flowQueue.Enqueue(new(UIKeys.ChangeName, new(FlowType.Screen, isMainTutorial: true)));
            hasTutorial = true;
        }
        if (HasSeen(TutorialKeys.StartMission))
            return;
        CheckShowFeature(FeatureKeys.Mission, TabIcon(TabType.MISSION));
        QueueTutorial(TutorialKeys.StartMission);
    }

    /// <summary>
    /// The hint needs a mount that can still rise and gold of at least its expLimit. Level 50 still
    /// qualifies, 51 does not.
    /// </summary>
    private static bool NeedsHintAfterLosing() =>
        justLose
        && IsBackFromBattle
        && GameSetting.gamePlayMode == GameSetting.GamePlayMode.StoryMode
        && Data.mountData.currentMountDetail is { } mount
        && mount.level < mount.levelMax
        && Player.gold >= mount.expLimit
        && Data.storyModeData.GetCurrentLevel() <= LastLevelWithLoseHint;

    /// <summary>Leads the player to equipment and pets that are better than those in use.</summary>
    private void QueueTeamHints()
    {
        // A queued lesson on equipping pets silences both hints for this pass, which is why the
        // lessons must be queued earlier. Map 80 still gets hints, 81 does not.
        var givesHints =
            Data.storyModeData.currentMap <= LastMapWithTeamHints
            && flowQueue.All(flow => flow.Key != TutorialKeys.EquipPet);
        hasPetBatter = givesHints && Data.CheckHasPetBetter();
        hasBetterEquipment = givesHints && Data.CheckHasEquipmentBetter();
        if (hasBetterEquipment)
            QueueScreen(UIKeys.MountDetail, new MountDetailUIData { TabInit = MountDetailUIData.EquipmentTab });
        if (hasPetBatter)
            QueueScreen(UIKeys.PetList);
    }

    /// <summary>
    /// The tab's enum value is the index, so iconTransforms must keep the order of TabType.
    /// </summary>
    private Node TabIcon(TabType tab) => tabBarPanelController.iconTransforms[(int)tab];
}
