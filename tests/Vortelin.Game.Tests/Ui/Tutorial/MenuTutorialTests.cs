/*
 * Plays the menu's tutorials and checks when they are due, what they change and whether the menu
 * can be used afterwards. A test first sets up the player's data, opens the menu, and then either
 * runs one lesson through Play or lets the hub decide by itself what to queue. Play puts the
 * lesson into the hub's flow queue and taps until StepByStepTutorialController reports that it is
 * over. Results are read from the saved data, from the queue, or from the place where the focus
 * window stands.
 */
namespace Vortelin.Tests;

public sealed class MenuTutorialTests : MenuTest
{
    /// <summary>
    /// The spot that Play taps by default. It only moves a lesson on and does not press the upgrade
    /// button, which a test has to pass as its own spot.
    /// </summary>
    private static readonly Vector2 Corner = new(20, 700);

    /// <summary>
    /// A missing mount gives 0, which differs from the starting level 1, so a test fails on the
    /// comparison and not on a null reference.
    /// </summary>
    private static int MountLevel => Data.mountData.currentMountDetail?.level ?? 0;

    /// <summary>
    /// The feeding fails in two ways: in the first case there is no gold, in the second there is
    /// enough but the taps go to the corner and miss the button.
    /// </summary>
    [Theory]
    [InlineData(TutorialKeys.FeedMount, 0)]
    [InlineData(TutorialKeys.LoseGame, 5000)]
    public void A_feeding_that_came_to_nothing_is_not_made_up_for_in_the_next_tutorial(string key, int gold)
    {
        PetCheats.Add(6, stars: 1);
        Player.gold = gold;
        OpenMenu();
        Play(key);
        // With gold at hand, a feeding left over from the first lesson could now go through. It
        // would show as level 2 or as less than 5000 gold.
        Player.gold = 5000;
        Play(TutorialKeys.EquipPet);
        Assert.Equal((1, 5000), (MountLevel, Player.gold));
    }

    /// <summary>
    /// Four battles today or four maps won are enough: 1 battle with map 4 passes just like 4
    /// battles with map 0. Without gold, or with a mount already at level 40, the lesson is not
    /// given.
    /// </summary>
    [Theory]
    [InlineData(0, 4, 0, 1, false)]
    [InlineData(5000, 4, 0, 1, true)]
    [InlineData(5000, 1, 4, 1, true)]
    [InlineData(100000, 1, 12, 40, false)]
    public void The_feeding_lesson_comes_after_four_battles_to_players_who_can_pay_for_their_first_meal(
        int gold,
        int battlesToday,
        int mapsWon,
        int mountLevel,
        bool isGiven
    )
    {
        OpenMenu();
        Data.mountData.currentMountDetail!.level = mountLevel;
        (Player.gold, Data.todayGamePlayCount, Data.storyModeData.currentMap) = (gold, battlesToday, mapsWon);
        // The lesson counts as done in the opened menu, so its mark is removed to let the hub
        // judge it afresh.
        Data.TutorialComplete.Remove(TutorialKeys.FeedMount);
        Hub.CheckShowUIAndTutorial();
        RunSeconds(1);
        Assert.Equal(isGiven, Dialogue_Manager.instance.IsPlaying);
        // A lesson that is not given is ticked off at once, so that it does not come up later. One
        // that is given stays unmarked while its talk is still on screen.
        Assert.Equal(!isGiven, Data.TutorialComplete.Contains(TutorialKeys.FeedMount));
    }

    [Fact]
    public void A_defeat_brings_no_advice_to_feed_when_the_feeding_lesson_has_just_spent_the_gold()
    {
        // Enough for the first meal, which brings the mount to level 2, but what remains must not
        // lead to the advice for another one.
        Player.gold = 450;
        OpenMenu();
        Play(TutorialKeys.FeedMount);
        Play(TutorialKeys.LoseGame);
        Assert.Equal(2, MountLevel);
        Assert.False(Data.didShowDialogueFirstTimeFailedInStoryMode);
        // Waits until the upgrade button can be reached by a tap again, which shows that no
        // overlay was left behind.
        RunUntil(() => UiProbe.PointToTap(Home.buttonUpgrade) != null);
    }

    [Fact]
    public void A_defeat_brings_no_advice_to_feed_while_the_mount_can_evolve_instead()
    {
        (Player.gold, Data.mountData.currentMountDetail!.soulStone) = (5000, 5000);
        OpenMenu();
        // There is gold for a meal here, so it can only be the soul stones, which allow the mount
        // to evolve, that hold the advice back.
        Play(TutorialKeys.LoseGame);
        Assert.False(Data.didShowDialogueFirstTimeFailedInStoryMode);
    }

    [Theory, InlineData(MainMenuDefaultScene.Story, true), InlineData(MainMenuDefaultScene.None, false)]
    public void A_defeat_brings_advice_when_the_player_comes_back_but_not_when_the_menu_only_changes_its_language(
        MainMenuDefaultScene cameFrom,
        bool isAdvised
    )
    {
        // Both cases can afford a meal, so that the place the player came from is the only
        // difference between them.
        Player.gold = 5000;
        MenuCheats.SkipIntroductions();
        (Data.mainMenuDefaultScreen, GameSetting.gamePlayMode) = (cameFrom, GameSetting.GamePlayMode.StoryMode);
        // The stored result of a story battle that was not won; it is the same in both cases,
        // although only the return from the story may use it.
        Data.dataSubmitScoreStoryMode = new(new(null, null, null, new CollectionInfo(), false, false), new());
        LoadMenu();
        // The queue is read without playing it, as the question is only whether the lesson was
        // lined up.
        Assert.Equal(isAdvised, Hub.FlowQueue.Any(flow => flow.Key == TutorialKeys.LoseGame));
    }

    [Fact]
    public void After_a_defeat_a_tap_on_the_button_feeds_once()
    {
        (Player.gold, Data.didShowDialogueFirstTimeFailedInStoryMode) = (5000, true);
        OpenMenu();
        // Play goes on tapping the button until the lesson is over, so level 2 proves that the
        // further taps did not feed again.
        Play(TutorialKeys.LoseGame, Home.buttonUpgrade.Node.Rect.ScreenArea.Center);
        Assert.Equal(2, MountLevel);
    }

    [Fact]
    public void ThePetLessonPassesOverFood_AndLeavesTheMenuUsable()
    {
        // The food has more stars than the real pet. A choice by stars alone would put it on the
        // wing.
        PetCheats.Add((int)IPetInfo.PetType.PetFoodExp, stars: 3);
        var pet = PetCheats.Add(6, stars: 1);
        OpenMenu();
        Play(TutorialKeys.EquipPet);
        Assert.Same(pet, Data.petData.currentPetOnLeftDetail);
        Assert.Contains(TutorialKeys.EquipPet, Data.TutorialComplete);
        Assert.True(PressBackKeyController.instance is { enableCheckBackKey: true } keys && keys.IsOnHomeScreen());
        RunUntil(() => UiProbe.PointToTap(Home.buttonUpgrade) != null);
    }

    /// <summary>
    /// The pet with three stars stays outside the team in both cases, so a better pet alone does
    /// not make the lesson due; with both wings taken it is refused.
    /// </summary>
    [Theory, InlineData(1, true), InlineData(2, false)]
    public void The_pet_lesson_fills_a_free_wing_only(int petsInTeam, bool isDue)
    {
        List<PetDetail> pets = [PetCheats.Add(6, stars: 1), PetCheats.Add(7, stars: 1), PetCheats.Add(8, stars: 3)];
        Data.petData.currentPetOnLeftDetail = pets[0];
        Data.petData.currentPetOnRightDetail = petsInTeam > 1 ? pets[1] : null;
        OpenMenu();
        var lessons = Scenes.Root.GetInChildren<IMenuTutorial>(includeInactive: true);
        // If no lesson object is found the result is null, which equals neither true nor false, so
        // the test fails.
        Assert.Equal(isDue, lessons?.CanPlay(TutorialKeys.EquipPet));
    }

    [Fact]
    public void A_lesson_is_not_disturbed_by_notices_and_ways_home()
    {
        PetCheats.Add(6, stars: 1);
        MenuCheats.Advance(maps: 30, level: 12);
        OpenMenu();
        Hub.TriggerShowUI(UIKeys.Setting);
        RunSeconds(1);
        Player.UpdatePiggyBalance(10);
        RunSeconds(1);
        // The point is taken while the notice is visible, and IsType also rejects null. The lesson
        // below is then tapped at this very spot, where the notice would open the piggy bank.
        var notice = Assert.IsType<Vector2>(UiProbe.PointToTap(InGameNotiController.Instance!.piggyView.Node));
        // The second way to the piggy bank: a callback waiting for the return to the home screen,
        // which must not break into the lesson either.
        PressBackKeyController.instance.NavigateToHomeScreen(() => Hub.TriggerShowUI(UIKeys.PiggyBank));

        Play(TutorialKeys.EquipPet, notice);

        RunSeconds(3);
        Assert.NotEqual(UIKeys.PiggyBank, Hub.TopKey);
    }

    [Theory]
    [InlineData(TutorialKeys.SecondStage, 1, GameSetting.GamePlayMode.StoryMode)]
    [InlineData(TutorialKeys.EndlessMode, 15, GameSetting.GamePlayMode.Endless)]
    public void A_lesson_that_leads_to_a_battle_starts_it(string key, int mapsCleared, GameSetting.GamePlayMode mode)
    {
        MenuCheats.Advance(mapsCleared, level: 5);
        Data.needShowEndlessModeTutorial = true;
        OpenMenu();
        Play(key);
        // The lesson may be over before the battle scene has loaded, so the scene is awaited
        // before the mode is read.
        RunUntil(() => Scenes.CurrentName == SceneNames.GamePlay);
        Assert.Equal(mode, GameSetting.gamePlayMode);
        Assert.Contains(key, Data.TutorialComplete);
        Assert.False(StepByStepTutorialController.isPlaying);
    }

    [Fact]
    public void Without_stamina_the_endless_lesson_ends_before_the_battle_and_nothing_covers_the_place_it_has_led_to()
    {
        MenuCheats.Advance(maps: 15, level: 5);
        OpenMenu();
        Player.staminaInfo.stamina = 0;
        // The settings screen is queued behind the lesson. If it opened over the lobby, its play
        // button could not be tapped and the last assertion would fail.
        Play(TutorialKeys.EndlessMode, followedBy: UIKeys.Setting);
        RunSeconds(1);
        var lobby = Hub.FindScreen<LeagueLeaderboardPanelV2Controller>(UIKeys.LeaderboardLeague);
        Assert.NotNull(UiProbe.PointToTap(lobby!.buttonPlay));
    }

    /// <summary>
    /// With false, the feature still has to be presented before the lesson. With true, the
    /// presentation is already marked as seen but the lesson is not, as after closing the game in
    /// between.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void TheFirstCageIsPointedOut_AndThenTheStartOfItsRescue(bool wasClosedAfterPresentation)
    {
        MenuCheats.Advance(maps: 5, level: 3);
        Data.storyModeData.lastCurrentStage = Data.minigameRescueData.lastClearedStageIndex = 0;
        OpenMenu();
        Data.TutorialComplete.Remove(TutorialKeys.PetRescue);
        if (!wasClosedAfterPresentation)
            Data.FeatureUnlock.Remove(FeatureKeys.PetRescue);
        Hub.GoToScreen(ScreenID.StoryMode);
        RunSeconds(3);
        var offer = Scenes.FindAll<UIStoryMode_Controller>().Single().popupGotoMiniGameController;
        // The number of windows before the offer is left open; the assertion inside ends the test
        // after 21 taps that led nowhere.
        for (var taps = 0; !offer.Node.IsActive; taps++)
        {
            Assert.InRange(taps, 0, 20);
            Finger.Tap(Corner);
            RunSeconds(1);
        }

        // Single also demands that there is exactly one mask. The centres may lie up to 5 units
        // apart, which leaves room for rounding or padding of the window.
        var window = Scenes.FindAll<ForcedTutorialController>().Single().focusedRect;
        Assert.InRange(Vector2.Distance(window.ScreenArea.Center, offer.buttonStart.Node.Rect.ScreenArea.Center), 0, 5);
    }

    [Fact]
    public void TheMissionLessonTalksOnce_AndFollowsTheFirstMission()
    {
        MenuCheats.Advance(maps: 15, level: 5);
        OpenMenu();
        Data.didShowDialogueIntroduceStarterMission = false;
        Play(TutorialKeys.StartMission);
        RunSeconds(2);
        Assert.True(Data.didShowDialogueIntroduceStarterMission);
        // The lesson starts from the missions but has to lead on to where the first one is
        // fulfilled, so another tab must be open at the end.
        Assert.NotEqual(TabType.MISSION, Hub.tabBarPanelController.currentTab);
    }

    [Fact]
    public void The_mission_lesson_points_at_the_reward_of_a_mission_that_is_already_done()
    {
        MenuCheats.Advance(maps: 15, level: 5);
        Data.didShowDialogueIntroduceStarterMission = true;
        OpenMenu();
        Player.gold = 5000;
        // Feeds the mount directly, twice by a full level, so that a mission is completed without
        // a lesson; the check of the claim button below confirms it.
        for (var meal = 0; meal < 2; meal++)
            Data.mountData.currentMountDetail!.Feed(Data.mountData.currentMountDetail.expLimit, result: null);
        Data.TutorialComplete.Remove(TutorialKeys.StartMission);
        Hub.CheckShowUIAndTutorial();
        RunSeconds(1);
        Finger.Tap(Corner);
        RunSeconds(2);

        // Inactive masks can stay in the scene, so only the one on display is taken.
        var window = Scenes.FindAll<ForcedTutorialController>().Single(mask => mask.Node.IsActive).focusedRect;
        var claim = Hub.seasonPassPanel!.GetMissionTutorialTransform()!.buttonClaim!.Node;
        Assert.True(claim.IsActive);
        Assert.InRange(Vector2.Distance(window.ScreenArea.Center, claim.Rect.ScreenArea.Center), 0, 5);
    }

    [Fact]
    public void The_missions_are_presented_after_the_first_endless_flight()
    {
        MenuCheats.Advance(maps: Data.endlessUnlockStage, level: 5);
        MenuCheats.SkipIntroductions();
        // Everything else was skipped just before; these two marks are taken away again to make
        // the mission feature and its lesson new to the player.
        Data.TutorialComplete.Remove(TutorialKeys.StartMission);
        Data.RemoveFeatureUnlock(FeatureKeys.Mission);
        LoadMenu();
        // Intersect keeps the order of the queue and drops other flows, so this checks that the
        // feature is presented before its lesson starts.
        Assert.Equal(
            [UIKeys.FeatureUnlock, TutorialKeys.StartMission],
            Hub.FlowQueue.Select(flow => flow.Key).Intersect([UIKeys.FeatureUnlock, TutorialKeys.StartMission])
        );
        for (var taps = 0; !Hub.IsFree; taps++)
        {
            Assert.InRange(taps, 0, 60);
            Finger.Tap(Corner);
            RunSeconds(0.5f);
        }
        Assert.Contains(TutorialKeys.StartMission, Data.TutorialComplete);
        Assert.Contains(FeatureKeys.Mission, Data.FeatureUnlock);
    }

    /// <summary>Queues a tutorial and taps one spot until it is over.</summary>
    private static void Play(string key, Vector2? spot = null, string? followedBy = null)
    {
        // A lesson that is marked as complete would not be played again.
        Data.TutorialComplete.Remove(key);
        Hub.FlowQueue.Enqueue(new(key, new(FlowType.Tutorial, isMainTutorial: true)));
        if (followedBy != null)
            Hub.QueueScreen(followedBy);
        // Anything queued to follow must be in the queue before this starts the lesson. A lesson
        // that is not due leaves isPlaying false, and the loop below then makes no tap.
        Hub.CheckFlowQueueNext();
        for (var taps = 0; StepByStepTutorialController.isPlaying; taps++)
        {
            // Stops a lesson that hangs: after 61 taps, about 24 seconds of game time, the test
            // fails instead of running on.
            Assert.InRange(taps, 0, 60);
            Finger.Tap(spot ?? Corner);
            RunSeconds(0.4f);
        }
    }
}
