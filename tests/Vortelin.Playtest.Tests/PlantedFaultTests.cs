/*
 * Plants a known defect in a running game and expects the playtest tools to report it in words
 * that point to it. Tests of the monkey, the crawl and the battle run expect a PlaytestFailure or
 * a list of idle controls, while tests of the content checks read the defects collected by the
 * session. The content has to be loaded before it can be spoilt, which is why those tests wait for
 * ContentCheck.BootTime first. Each session belongs to the test that opened it and is disposed
 * with it.
 */
namespace Vortelin.Playtest.Tests;

/// <summary>A long run that finds nothing only counts if it would have found something.</summary>
public sealed class PlantedFaultTests
{
    /// <summary>
    /// Two ways to be stuck: an overlay that swallows the back key keeps the monkey from the menu,
    /// while one that ignores the key is named as the thing in the way.
    /// </summary>
    [Theory]
    [InlineData(true, "not led back to the menu")]
    [InlineData(false, "but Trap/")]
    public void The_monkey_reports_an_overlay_that_only_quitting_would_remove(bool takesBackKey, string report)
    {
        using var session = OpenMenu();
        var trap = Node.Create("Trap");
        Kit.Canvas(trap, order: 50);
        trap.Add(Kit.Dimmer());
        if (takesBackKey)
            PressBackKeyController.instance.RegisterCallback("Trap", () => { });

        // The 600 seconds are only an upper limit, since the failure ends the run as soon as the
        // trap is noticed.
        var failure = Assert.Throws<PlaytestFailure>(() => new Monkey(session, seed: 1).Play(seconds: 600));

        Assert.Contains(report, failure.Message);
    }

    [Fact]
    public void The_monkey_reports_a_debt()
    {
        using var session = OpenMenu();
        BossRaidStorage.Instance.Data.BossCoin = -1;

        var failure = Assert.Throws<PlaytestFailure>(() => new Monkey(session, seed: 1).Play(seconds: 1));

        Assert.Contains("-1 raid coins", failure.Message);
    }

    /// <summary>
    /// The gold changes after the state was taken, so the old state is out of date for as long as
    /// the new one is shown. One second of loss is accepted, thirteen are not.
    /// </summary>
    [Theory]
    [InlineData(1, true)]
    [InlineData(13, false)]
    public void A_killed_game_may_only_lose_what_is_newer_than_a_save_may_be_old(float secondsShown, bool isForgiven)
    {
        using var session = OpenMenu();
        var path = Path.Combine(session.Host.DataFolder, "diary.txt");
        using var diary = new Diary(path);
        // The first entry is written before time runs, so the diary also knows the state from
        // which the session starts.
        diary.Note();
        session.Stepping += diary.Note;
        session.Wait(1);
        var saved = Diary.Possessions();

        DataManager.Instance.playerData.gold++;
        session.Wait(secondsShown);

        Assert.Equal(isForgiven, Diary.Compare(path, saved) == null);
        // A state that was not in the diary at any time has to be reported, however short the time
        // shown.
        Assert.NotNull(Diary.Compare(path, $"9 gold, {saved}"));
    }

    [Fact]
    public void A_click_that_its_target_does_not_hear_fails_the_run()
    {
        using var session = OpenSampleScreen();
        // This tap succeeds and shows that the button works, so the failure below can only come
        // from the cancelled click.
        session.Tap("@More");
        UiPointer.Pressed += _ => UiPointer.CancelClick();

        var failure = Assert.Throws<PlaytestFailure>(() => session.Tap("@More"));

        Assert.Contains("has not heard", failure.Message);
    }

    [Fact]
    public void The_crawl_finds_what_does_nothing_behind_another_button_and_beside_a_ticking_clock()
    {
        var crawl = new ButtonCrawl();

        // The screen is passed as a method, so the crawl can open a fresh one itself. Two taps in
        // a row are needed, because the hidden row only appears after a tap on More.
        crawl.Run("a sample", mostTapsInARow: 2, OpenSampleScreen);

        Assert.Equal(3, crawl.Controls);
        // Collection also fixes the number and the order, so More, which does reveal something,
        // must not be listed as idle.
        Assert.Collection(
            crawl.IdleControls,
            idle => Assert.Contains("Deaf", idle.Key),
            idle => Assert.Contains("Unwired", idle.Key)
        );
    }

    [Fact]
    public void Meeting_rivals_reports_gold_that_goes_missing()
    {
        var sound = SoundFolder.Record();
        using var session = sound.Copy.Resume(seed: 1);
        using var start = new DamagedStart(session, sound, new Arguments());
        start.Damage(Victim.Rivals);
        // Takes one gold per step while a screen is open above the menu. The pattern does not
        // match when there is no menu, so nothing is lost during loading.
        session.Stepping += () =>
        {
            if (MainMenuScreenController.Current is { TopKey: not "" })
                DataManager.Instance.playerData.gold--;
        };

        Assert.Contains("gold from ", Assert.Throws<PlaytestFailure>(start.Play).Message);
    }

    [Fact]
    public void A_map_that_the_invulnerable_bot_does_not_win_fails_the_run()
    {
        // Without any minutes the bot cannot finish the map, although it cannot be killed either.
        var arguments = new Arguments("--map", "0", "--invulnerable", "--minutes", "0");

        var failure = Assert.Throws<PlaytestFailure>(() => new BattleCommand().Run(arguments));

        Assert.Equal("StoryMode 0 was not won.", failure.Message);
    }

    /// <summary>
    /// One fault is named per sound: level 1 is louder than the 0.7 that counts as too loud, but is
    /// reported for leaving no room. The piercing tone differs from the accepted ones in its pitch,
    /// not in an extreme level.
    /// </summary>
    [Theory]
    [InlineData(440, 0.2f, 0, null)]
    [InlineData(440, 1, 0, "leaves no room for others")]
    [InlineData(440, 0.3f, 0.05f, "is off centre")]
    [InlineData(440, 0.002f, 0, "is too quiet")]
    [InlineData(440, 0.7f, 0, "is too loud")]
    [InlineData(9000, 0.3f, 0, "is piercing")]
    public void A_flawed_sound_is_named(float hz, float level, float offset, string? fault)
    {
        float[] samples = new float[Mixer.SampleRate];
        for (int i = 0; i < samples.Length; i++)
        {
            float time = (float)i / Mixer.SampleRate;
            // The outer sine swells from 0 to 1 at half a second and back, so the sound starts and
            // ends in silence without a click. At its height an offset of 0.05 and a level of 0.3
            // reach 0.35.
            samples[i] = MathF.Sin(MathF.PI * time) * (offset + level * MathF.Sin(MathF.Tau * hz * time));
        }

        // Each sample is written twice in a row, the same for the left and the right channel,
        // which makes one second of stereo.
        Assert.Equal(
            fault,
            SoundCheck.FaultOf(
                SoundMeasures.Of([.. samples.SelectMany(sample => new[] { sample, sample })], isMusic: false)
            )
        );
    }

    [Fact]
    public void The_check_names_a_screen_without_a_canvas()
    {
        using var session = new Session(new Arguments()).StartGame();
        session.Wait(ContentCheck.BootTime);
        // The template attaches a GuiBase but no canvas, which is the one thing the check has to
        // miss.
        MenuContent.AddScreen(
            "Bare",
            new Template<GuiBase>("BareScreen", node => node.Attach(new GuiBase { contentPanel = node }))
        );

        new ScreenCheck().Run();

        // Single demands that this is the only defect, so the game's own screens must pass the
        // same check.
        Assert.Contains("BareScreen", Assert.Single(session.TakeDefects()));
    }

    [Fact]
    public void The_check_names_a_button_that_nobody_listens_to()
    {
        using var session = new Session(new Arguments()).StartGame();
        session.Wait(ContentCheck.BootTime);
        // The button gets no OnClick, and registering it in the catalog puts it among the
        // templates that the check looks through.
        Catalog.Register("Deaf", new Template("Deaf", node => node.Add(Kit.Button(Tone.Confirm, "UI/Notice"))));

        new ButtonCheck().Run();

        Assert.Contains("Deaf", Assert.Single(session.TakeDefects()));
    }

    [Fact]
    public void The_check_names_an_enemy_that_a_map_promises_and_never_brings()
    {
        using var session = new Session(new Arguments()).StartGame();
        session.Wait(ContentCheck.BootTime);
        // The indexes count from 0 and the report from 1, so [2] and [1] become map 3-2.
        var map = GameInformation.instance.mapStoryModeInfo.listStageInfo[2].listMapInfo[1];
        map.listEnemyInfo[0] = MapInfo.EnemyInfo.FromTable("Monster_58");

        new EncounterCheck().Run();

        Assert.Contains("Map 3-2 lists Monster_58", Assert.Single(session.TakeDefects()));
    }

    [Fact]
    public void The_check_names_a_boss_with_two_portraits()
    {
        using var session = new Session(new Arguments()).StartGame();
        session.Wait(ContentCheck.BootTime);
        var portraits = GameInformation.instance.monsterInfos.monsterInfos;
        // The first row is added a second time, so Boss01 appears twice.
        portraits.Add(portraits[0]);

        new KindCheck().Run();

        Assert.Contains("bosses/portraits.json gives Boss01 2 rows", Assert.Single(session.TakeDefects()));
    }

    [Fact]
    public void The_check_names_what_a_new_chapter_lacks()
    {
        using var session = new Session(new Arguments()).StartGame();
        session.Wait(ContentCheck.BootTime);
        var chapters = GameInformation.instance.mapStoryModeInfo.listStageInfo;
        // With five chapters before, Count is now 6: the rescue is missed after chapter 5, the
        // former last one, while the boxes and the bestiary line are missed for chapter 6.
        chapters.Add(new() { setting = "Isles" });

        new ChapterCheck().Run();

        // One new chapter causes several defects, so they are joined and searched for each
        // expected part.
        var defects = string.Join('\n', session.TakeDefects());
        Assert.Contains($"rescue to lead on from the chapter \"{chapters.Count - 1}\"", defects);
        Assert.Contains($"game/story-boxes.json for the chapter \"{chapters.Count}\"", defects);
        Assert.Contains($"line in docs/bestiary.md \"{chapters.Count} |", defects);
    }

    [Fact]
    public void The_check_names_a_time_in_the_wrong_unit()
    {
        using var session = new Session(new Arguments()).StartGame();
        session.Wait(ContentCheck.BootTime);
        MonsterTable.Instance.kinds[1].interval = 2200;

        new GapCheck().Run();

        // Looks for one matching defect among possibly several, as a changed interval may be
        // noticed in more than one way.
        Assert.Contains(session.TakeDefects(), defect => defect.Contains("has a \"interval\" of 2200"));
    }

    [Fact]
    public void The_check_names_a_skill_that_nobody_can_learn()
    {
        using var session = new Session(new Arguments()).StartGame();
        session.Wait(ContentCheck.BootTime);
        // The skill has to go from the pool of each pet, since a single one that still offers it
        // would make it learnable.
        foreach (var pet in GameInformation.instance.petInfos)
            pet.poolSkill.Remove(IPassiveSkillInfo.Type.BreakOut);

        new SkillCheck().Run();

        Assert.Contains("Nobody has the skill BreakOut", Assert.Single(session.TakeDefects()));
    }

    [Fact]
    public void The_gallery_names_a_text_that_does_not_fit()
    {
        var picture = new GalleryPicture(
            "sample",
            session =>
            {
                session.OpenEmptyScene();
                var screen = Node.Create("Sample");
                Kit.Canvas(screen, order: 1);
                // The first text has ample room and the second has not; the single flaw expected
                // below shows that only the second is reported.
                screen.Add(Kit.Text().Showing("Hello").Size(200, 60), Kit.Text().Showing("Too long").Size(20, 10));
            }
        );

        var flaw = Assert.Single(GalleryCommand.Take(picture, folder: null, new Arguments()));

        Assert.Contains("\"Too long\" does not fit", flaw);
    }

    /// <summary>
    /// The caller owns the returned session and has to dispose it, as the tests do with using.
    /// </summary>
    private static Session OpenMenu()
    {
        var session = new Session(new Arguments()).StartGame();
        session.OpenMenu();
        return session;
    }

    private static Session OpenSampleScreen()
    {
        var session = new Session(new Arguments()).StartGame();
        session.OpenEmptyScene();
        var screen = Node.Create("Sample");
        Kit.Canvas(screen, order: 1);
        // Deaf has a listener that does nothing and Unwired has none at all. Both sit in a hidden
        // row, so they can only be reached through More.
        screen.Add(
            Kit.Column(
                Kit.Text().As(out var clock),
                Kit.Button(Tone.Confirm, "Setting/Setting_Load").Named("More").As(out var more),
                Kit.Row(
                        Kit.Button(Tone.Confirm, "Setting/Setting_Load").Named("Deaf").OnClick(() => { }),
                        Kit.Switch().Named("Unwired")
                    )
                    .Hidden()
                    .As(out var behind)
            )
        );
        more.Clicked += () => behind.SetActive(true);
        // The text changes about once a second without any tap, so a tool that takes any change on
        // screen for an answer would wrongly pass the idle controls.
        session.Stepping += () => clock.Text = $"{Time.RealNow:0}";
        return session;
    }
}
