/*
 * Drives the developer panel, its cheats and the sample scenes as a tester would, by invoking
 * options, pressing buttons and sending input, and then reads the result from the saved data, the
 * scene or the log. Because these actions take effect over frames, a step is usually followed by
 * RunSeconds, RunFrames or RunUntil before it is checked. Tests that read the log subscribe to
 * Log.Written only around the calls of interest. Progress that a screen depends on is set up
 * through MenuCheats before the menu is opened.
 */
namespace Vortelin.Game.Tests;

public sealed class DevPanelTests : DeveloperTest
{
    [Fact]
    public void Without_the_switch_nothing_is_on_offer()
    {
        // The switch has to be off before the game starts, since the panel is looked for only
        // after that start.
        IsDeveloper = false;
        StartGame();
        DataManagerUI.Create();

        Assert.Null(DevPanel.Current);
        Assert.Null(DataManagerUI.instance);
        Assert.False(GameSetting.isTestMode);
    }

    [Fact]
    public void Every_option_runs_in_the_menu()
    {
        MenuCheats.Advance(20, 12);
        MenuCheats.StartSeason();
        OpenMenu();
        DevPanel.Instance.Open();
        Options.NumAdd = 1;
        // Options that merely show a value have no Run and are left out. False sorts before true,
        // so those that open a scene come last, after the ones that need the menu. OrderBy reads
        // the whole list before the first option runs, so the options can change the panel without
        // upsetting the loop.
        foreach (
            var option in DevPanel
                .Instance.Options.Where(option => option.Run != null)
                .OrderBy(option => option.Category == DevScenes.Category)
        )
        {
            option.Run?.Invoke();
            // Deleting the data takes away the state that the remaining options work on, so the
            // menu is opened afresh.
            if (option.Name == nameof(ApplicationManager.DeleteAllSavedData))
                OpenMenu();
            WaitForScene();
        }
    }

    [Fact]
    public void Battle_options_act_on_the_battle()
    {
        Open<TestGamePlay>(scenes => scenes.BattleLauncher()).StartEndlessMode();
        RunUntil(() => BattlePlan.IsReadyForTouch);
        // The battle waits for a touch, and this press sets it going. The cheats need a running
        // battle with a mount.
        Input.SendPress(new(384, 300));
        RunSeconds(2);
        var (battle, cheats) = (GamePlayManager.instance, DevPanel.Instance.Node.Require<CheatAndGUIGamePlay>());

        // Fast comes first, so the loop leaves the game at normal speed for the timed steps below.
        foreach (var isFast in new[] { true, false })
        {
            cheats.FourTimesSpeed = isFast;
            Assert.Equal((isFast, isFast ? 4 : 1), (cheats.FourTimesSpeed, Time.Scale));
        }
        cheats.ToggleSuperShoot();
        cheats.ToggleIncreaseGunLevel();
        cheats.ToggleMountCollision();
        Options.CheatScore();
        Options.CollectSpecialSkill();
        Options.SetImmuneToDamage();
        RunSeconds(1);

        Assert.True(battle.collectionInfo.score >= 100);
        Assert.True(battle.Mount?.currentTimeUseWeaponFireStorm > 0);
        Assert.False(battle.Mount?.myMainCollider.IsActiveAndEnabled);

        var console = Assert.Single(Scenes.FindAll<Tallowfern.Console>());
        // Emptied first, so that only the two calls below supply lines.
        console.Clear();
        Options.LogSkillValues();
        battle.Mount?.gunController.ShowInfoAboutThisGun();
        // Each line is cut at its first colon, and only names wholly in capitals count, so
        // ordinary messages in between do no harm. The names must match the log letter by letter,
        // odd spellings included.
        Assert.Equal(
            ["DMG ACTIVE SKILL", "DMG PASSIVE SKILL OF MOUNT", "DAMAGE", "ATK SPEED", "CTIT"],
            console
                .Lines.Select(line => line.message.Split(':')[0].Trim())
                .Distinct()
                .Where(name => name == name.ToUpper())
        );
        // Nothing is asserted after the death; the three seconds give its follow-up time to run
        // and to fail the test by an exception.
        Options.DieInBattle();
        RunSeconds(3);
    }

    /// <summary>
    /// The field starts at 1, and each refused entry leaves that 1 in place. The refused ones are
    /// zero, a negative number, a word and a number beyond the int limit of 2,147,483,647.
    /// </summary>
    [
        Theory,
        InlineData("7", 7),
        InlineData("0", 1),
        InlineData("-2", 1),
        InlineData("many", 1),
        InlineData("99999999999", 1)
    ]
    public void A_field_keeps_its_value_unless_the_entry_is_good(string typed, int expected)
    {
        OptionEntry.OptionsOf(Options).Single(option => option.Name == nameof(Options.SpawnGoldLimit)).Enter(typed);

        Assert.Equal(expected, Options.SpawnGoldLimit);
    }

    [Fact]
    public void Clearing_chapters_gives_stars_and_refuses_one_beyond_the_story()
    {
        MenuCheats.SkipIntroductions();
        // A chapter beyond the story must neither move the progress nor start loading a scene.
        Options.TargetChapter = 999;
        Options.CheatStage();
        Assert.Equal((0, false), (Data.storyModeData.currentMap, SceneLoader.isLoading));

        Options.TargetChapter = 2;
        Options.CheatStage();
        // Two chapters of five maps with 3 stars each give map 10 and 30 stars. The stage is an
        // index, so chapter 2 reads as 1.
        Assert.Equal(
            (10, 1, 30),
            (Data.storyModeData.currentMap, Data.storyModeData.lastCurrentStage, Data.storyModeData.GetTotalStars())
        );
    }

    [Fact]
    public void The_clock_is_moved_by_a_day_and_put_back()
    {
        // The date is noted before the move and the handler attached in time, so the count of 1
        // also shows that the day change is announced just once.
        var (today, newDays) = (Options.GameTime.Date, 0);
        DateTimeHelper.Instance.OnChangeToNewDay += () => newDays++;

        OptionEntry.OptionsOf(Options).Single(option => option.Name == "Day+1").Run?.Invoke();
        Assert.Equal((today.AddDays(1), 1), (Options.GameTime.Date, newDays));

        Assert.True(Options.IsSimulating);
        Options.IsSimulating = false;
        Assert.Equal(today, Options.GameTime.Date);
    }

    /// <summary>
    /// The count starts at 0 and stays there when stepped back. Set to one below the number of
    /// rewards, the next step wraps to 0 instead of reaching the full count.
    /// </summary>
    [Fact]
    public void The_login_day_wraps_forwards_and_stops_at_the_first()
    {
        Options.ComeToPrevDay();
        Assert.Equal(0, Data.dailyLoginRewardData.numberOfRewardReceived);

        Data.dailyLoginRewardData.numberOfRewardReceived = GameInformation.instance.loginRewardInfo.rewards.Count - 1;
        Options.ComeToNextDay();
        Assert.Equal(0, Data.dailyLoginRewardData.numberOfRewardReceived);
    }

    [Fact]
    public void Unlocking_skips_six_pets_and_clearing_leaves_none_equipped()
    {
        // Clearing first makes the 93 a count of what the unlocking added, whatever the player
        // owned at the start.
        ApplicationManager.instance.CheatClearAllPets();
        ApplicationManager.instance.CheatUnlockAllPets();
        Assert.Equal(93, Data.petData.listPetDetail.Count);

        // The equipped pet is held apart from the list, so emptying the list alone would leave it
        // in its slot.
        Data.petData.currentPetOnLeftDetail = Data.petData.listPetDetail[0];
        ApplicationManager.instance.CheatClearAllPets();
        Assert.Null(Data.petData.currentPetOnLeftDetail);
    }

    [Fact]
    public void Missions_can_be_completed_from_their_own_buttons_or_all_at_once()
    {
        MenuCheats.Advance(20, 40);
        MenuCheats.StartSeason();
        OpenMenu();
        Hub.GoToScreen(ScreenID.Mission);
        RunSeconds(2);
        var tab = Hub.seasonPassPanel!.missionController.missionTab;
        var rows = tab.containerDailyMissions.GetAllInChildren<DailyMissionListRowController>();
        // All rows must start incomplete, or the later comparison could not tell which button
        // completed a mission.
        Assert.DoesNotContain(rows, row => row.missionDetail.IsCompleted());

        rows[0].OnClickButtonDetailPanel();
        RunSeconds(1);
        tab.missionDetailPanel.OnClickButtonForceComplete();
        RunSeconds(1);
        // Only the first row may have changed. The button in the row itself, used next, goes
        // further and claims the reward too.
        Assert.Equal([rows[0]], rows.Where(row => row.missionDetail.IsCompleted()));
        rows[1].OnClickButtonForceComplete();
        RunSeconds(1);
        Assert.True(rows[1].missionDetail.isClaimedReward);

        ApplicationManager.instance.CheatForceCompleteForAllDailyMissions();
        Assert.All(Data.missionData.dailyMissions, mission => Assert.True(mission.IsCompleted()));
    }

    [Fact]
    public void The_missions_are_listed_with_what_they_count()
    {
        MenuCheats.Advance(20, 40);
        MenuCheats.StartSeason();
        List<string> lines = [];
        Log.Written += Record;
        // The checks go by position, so the daily command has to run first and each command's
        // opening entry has to carry its first mission.
        ApplicationManager.instance.CheatDumpDailyMissionInternalData();
        ApplicationManager.instance.CheatDumpSPMissionInternalData();
        Log.Written -= Record;

        Assert.Contains($"{Data.missionData.dailyMissions[0].missionId} (", lines[0]);
        Assert.Contains($"ID: {Data.missionData.currentWeeklyMissions[0][0].missionId} Type: ", lines[1]);

        void Record(LogEntry entry) => lines.Add(entry.Message);
    }

    [Fact]
    public void A_collection_is_opened_item_by_item()
    {
        var items = OptionEntry.ContentsOf(new List<int> { 7, 8 }).ToList();
        Assert.Equal(["[0] 7", "[1] 8"], items.ConvertAll(item => $"{item.Name} {item.Text}"));
    }

    [Fact]
    public void The_pointers_state_is_shown_on_request_and_the_console_is_moved_by_its_title()
    {
        Options.ShowEventSystemDebug = true;
        RunFrames(2);
        Assert.True(Shows("EventSystem : "));

        Assert.Single(Scenes.FindAll<Tallowfern.Console>()).show = true;
        RunFrames(2);
        var handle = Assert.Single(Scenes.FindAll<WindowHandle>());
        var before = handle.window.AnchoredPosition;
        // The drag starts 20 units inside the corner, so that it lands on the title. The window
        // may lag by the distance the pointer covers before a drag is recognised, hence the
        // tolerance.
        Finger.Drag(handle.Node.Rect.ScreenArea.Min + new Vector2(20), new(0, -80));
        Assert.Equal(before.Y - 80, handle.window.AnchoredPosition.Y, UiPointer.DragThreshold);
    }

    [Fact]
    public void What_a_sample_cannot_fetch_it_reports()
    {
        Assert.Equal("Error 404 - NOT_FOUND: No table", $"{new GoogleSheetError(404, "NOT_FOUND", "No table")}");
        // The service without a response has to be in place before the game starts, as the
        // services are adjusted for that start.
        AdjustServices = services => services with { Http = new FixedService(null) };
        StartGame();
        var sample = Node.Create("Sample").Attach(new MonstersController { image = Kit.Icon(), uri = "https://a.b/c" });
        List<string> errors = [];
        Log.Written += Record;
        sample.Download();
        RunUntil(() => errors.Count > 0, timeLimit: 120);
        Log.Written -= Record;
        // The failure is reported through the log, and the image stays disabled because there is
        // no picture to show.
        Assert.StartsWith("Request Finished with Error!", errors[0]);
        Assert.False(sample.image.Enabled);

        void Record(LogEntry entry)
        {
            if (entry.Level == LogLevel.Error)
                errors.Add(entry.Message);
        }
    }

    [Fact]
    public void The_frame_rate_is_measured_and_the_samples_write_their_lines()
    {
        var meter = Node.Create("Rate").Attach(new FPSdebug());
        List<string> lines = [];
        Log.Written += Record;
        new ObjectInspectorExample().someVoidMethodClickToDumpLog();
        Options.TestCreatePopupDialog();
        RunSeconds(1);
        Finger.Tap(Constant.kYes);
        RunSeconds(1);
        Log.Written -= Record;

        string[] expected = ["I'm a log from a button in the Inspector!", "Submit!"];
        // Intersect drops unrelated lines and repeats but keeps the order of the log, so the
        // button's line must come before the answer to the dialog.
        Assert.Equal(expected, lines.Intersect(expected));
        // The meter needs the seconds above to gather frames. It may differ from the current
        // frame's rate by one frame per second.
        Assert.Equal(1 / Time.RealDelta, meter.GetFPS(), 1f);

        void Record(LogEntry entry) => lines.Add(entry.Message);
    }

    [Fact]
    public void The_test_scenes_end_as_they_say()
    {
        var range = Open<TestWeaponManager>(scenes => scenes.WeaponRange());
        range.SetUpEndGame(true);
        RunSeconds(1);
        Assert.False(range.HasEnded);

        Open<TestWaveController>(scenes => scenes.SingleWave());
        RunUntil(() => BattlePlan.IsReadyForTouch);
        Finger.Tap(Screen.Size / 2);
        var isOver = false;
        Log.Written += Watch;
        // Each round kills the enemies present at that moment, and later waves fall in later
        // rounds until the log reports the end. ToList makes a copy, because a dying enemy may
        // leave the list while it is being walked.
        RunUntil(() =>
        {
            GamePlayManager.instance.enemyContainer.listEnemies.ToList().ForEach(enemy => enemy.SetUpDie());
            return isOver;
        });
        Log.Written -= Watch;

        // Quitting the sample leads back to the login scene, which takes effect within two frames.
        Open<TestMultipleCanvasScrollRect>(scenes => scenes.StackedCanvases()).OnButtonQuitClick();
        RunFrames(2);
        Assert.Equal(SceneNames.Login, Scenes.CurrentName);

        void Watch(LogEntry entry) => isOver |= entry.Message == "WaveController Finished";
    }

    /// <summary>
    /// Only neighbours are merged: the three leading lines become one, while the last "a" comes
    /// after "b" and keeps its own entry.
    /// </summary>
    [Fact]
    public void The_console_shows_repeats_once()
    {
        var console = Assert.Single(Scenes.FindAll<Tallowfern.Console>());
        console.Clear();
        foreach (var line in new[] { "a", "a", "a", "b", "a" })
            Log.Info(line);

        Assert.Equal(["a", "b", "a"], console.Lines.Select(line => line.message));
    }

    /// <summary>
    /// The held key collects several frames of an unchanging picture. Thinning must run before
    /// writing, so that the equal frames shrink to one and a single file, number 0, reaches the
    /// disk.
    /// </summary>
    [Fact]
    public void Held_space_records_frames_that_are_thinned_and_written()
    {
        var capture = DevPanel.Instance.Node.Require<ScreenCapture>();
        capture.ScreenshotWidth = 32;
        Input.SendHold(Key.Space, true);
        RunSeconds(0.3f);
        Input.SendHold(Key.Space, false);
        RunSeconds(0.1f);
        // The range is wide because the number of frames in 0.3 seconds depends on the capture
        // rate.
        Assert.InRange(capture.FramesKept, 3, 10);

        capture.StartRemoveDuplicate();
        capture.StartWriteAllFilestoDisk();
        Assert.Equal(
            ["Capture_0.png"],
            Directory.GetFiles(Path.Combine(DataFolder, "PNGsForGIF")).Select(Path.GetFileName)
        );
    }
}
