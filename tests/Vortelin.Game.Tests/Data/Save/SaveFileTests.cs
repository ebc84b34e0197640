/*
 * Takes the save file through its whole life: first write, round trip, old formats, damage, failed
 * writes and recovery. StartGame begins again from what is on disk, as after a crash, so anything
 * not yet written is lost. RestartGame closes the game first, and closing saves. A write goes
 * through the temporary file beside the main one, and many tests disturb one of the two before
 * they start the game. What the player is told is read through PopupText.
 */
using System.IO.Compression;

namespace Vortelin.Tests;

public class SaveFileTests : GameTest
{
    private string MainPath => Path.Combine(DataFolder, "PlayerInfo1.dat");

    private string TemporaryPath => Path.Combine(DataFolder, "PlayerInfo1.tmp");

    /// <summary>
    /// Null when no popup is open, but also when the top one is of another kind.
    /// </summary>
    private static string? PopupText =>
        TopPopup switch
        {
            PopupMessageController message => message.textMessage.Text,
            PopupDialogController dialog => dialog.textMessage.Text,
            _ => null,
        };

    [Fact]
    public void A_save_can_be_exported_for_inspection_plain_and_packed()
    {
        Player.gold = 4321;
        Data.SaveForDebug(Data);

        var plain = File.ReadAllText(Path.Combine(DataFolder, "debug-user-json.dat"));
        using var packed = new GZipStream(
            File.OpenRead(Path.Combine(DataFolder, "debug-user.dat")),
            CompressionMode.Decompress
        );
        Assert.Contains("\"gold\":4321", plain);
        // The packed export is scrambled first and compressed second, so it is unpacked in the
        // reverse order.
        Assert.Equal(
            plain,
            SaveGameSimpleEncoder.EncryptDecrypt(new StreamReader(packed).ReadToEnd(), Settings.ScramblingKey)
        );
    }

    [Fact]
    public void A_write_that_fails_in_the_background_is_told_too()
    {
        SavesAllTheTime = true;
        StartGame();
        Scenes.Register(SceneNames.MainMenu, _ => { });
        Scenes.Load(SceneNames.MainMenu);
        RunFrames();
        // A folder with the name of the temporary file makes each write fail at its first step.
        Directory.CreateDirectory(TemporaryPath);
        Player.gold = 77;

        // The failure comes from a background write, so frames must go on until the message
        // appears.
        RunUntil(ChatServer.Paced(() => PopupText == Loc.Format("Error/CantSave", DataFolder)), ChatServer.Patience);

        Directory.Delete(TemporaryPath);
    }

    [Fact]
    public void A_first_start_writes_a_new_players_save()
    {
        var text = SaveGameSimpleEncoder.EncryptDecrypt(File.ReadAllText(MainPath), Settings.ScramblingKey);

        // Pins the order and the number format of the text. The sensitivity is the float 1.1
        // written with 15 digits.
        Assert.StartsWith(
            """{"IsFirstInit":false,"tmpLevelUpRewards":null,"musicVolume":1.0,"soundVolume":1.0,"""
                + "\"positionOfButtonSkillInGame\":1,\"sensitivity\":1.10000002384186,",
            text
        );
        Assert.Contains("\"tutorialComplete\":[]", text);
        Assert.Contains("\"<listGlobalEventData>k__BackingField\":", text);
        // Equal lengths mean one byte for each character and no byte order mark in front.
        Assert.Equal(text.Length, new FileInfo(MainPath).Length);
        Assert.False(File.Exists(TemporaryPath));
        Assert.True(
            Data.mountData.currentMountDetail is { mountType: IMountInfo.MountType.Brivel_00, hasSummoned: true }
        );
        Assert.Equal((1, 50, Player.maxStamina), (Player.level, Player.exp, Player.staminaInfo.stamina));
    }

    [Fact]
    public void A_played_save_comes_back_equal()
    {
        PlayAWhile();
        // Validation may change the data, so it runs before the snapshot that the loaded game is
        // compared with.
        Data.ValidateDataAfterLoading();
        var played = DataManager.GenerateDataJsonString();
        DataManager.Save();
        // Drawn after saving, so the file holds the generator as it was before this draw. The
        // loaded game must then draw the same number; a draw before the save would put it one step
        // ahead.
        var nextDraw = Data.randomProvider.GetOrCreateNewRandomObject(RandomProvider.ShopEgg).NextDouble();

        StartGame();

        Assert.Equal(played, DataManager.GenerateDataJsonStringWithTarget(DataManager.Load(played)));
        Assert.Equal(
            ("Zoë", 3, 3),
            (Player.name, Data.petData.listPetDetail.Count, Data.inventoryData.equipments.Count)
        );
        Assert.Equal(EggStatus.Hatching, Data.inventoryData.eggStoreData.slots[0].status);
        Assert.Equal(nextDraw, Data.randomProvider.GetOrCreateNewRandomObject(RandomProvider.ShopEgg).NextDouble());
    }

    [Fact]
    public void A_hand_written_save_from_an_earlier_version_loads()
    {
        // This text lacks most fields, has one that is no longer known, and claims a save time far
        // in the future. Loading has to cope with all three.
        new SaveFile(DataFolder, "PlayerInfo1").Write(
            """
            {"sensitivity":1.5,"lastSaveTime":"01/01/2099 00:00:00","retired":{"a":1},
            "_playerData":{"gold":1200,"level":4,"piggyBank":120.0},
            "_missionData":{"finishedMainMissionDate":"05/06/2024 10:00:00"}}
            """
        );
        // Without this mark the saved sensitivity is replaced by the default once, so 1.5 becomes
        // 1.1. The end of the test shows that a later choice of 1.5 is kept.
        Preferences.Delete("NEW_SENSITIVE");
        Preferences.Flush();

        StartGame();

        Assert.Equal((1200, 4, 1.1f), (Player.gold, Player.level, Data.sensitivity));
        // The old piggy bank field is emptied and its 120 moves to the present count.
        Assert.Equal((0f, 120f), (Player.piggyBank, Player.CurrentPiggyBankSpent()));
        Assert.True(Data.lastSaveTime <= DateTimeHelper.Instance.GetTimeNow());
        Assert.True(Data.missionData.completedOldStarterMissions);
        Assert.NotNull(Data.mountData.currentMountDetail);

        Data.sensitivity = 1.5f;
        RestartGame();
        Assert.Equal(1.5f, Data.sensitivity);
    }

    /// <summary>
    /// Both cases expect the same result: closing saves whatever enableSave says.
    /// </summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Closing_the_window_saves_what_the_menus_never_do(bool savesOnPause)
    {
        StorageHelper.LoadData();
        ApplicationManager.enableSave = savesOnPause;
        Player.gold = 400;
        // Feeding takes all 400 gold and raises the mount to level 2. Gold at 0 and level 2 after
        // the restart therefore show that both sides of the trade were saved together.
        Data.mountData.currentMountDetail?.Feed(400, _ => { });
        BossRaidStorage.Instance.Data.BossCoin = 9;

        RestartGame();

        Assert.Equal((2, 0), (Data.mountData.currentMountDetail?.level, Player.gold));
        Assert.Equal(9, BossRaidStorage.Instance.Data.BossCoin);
    }

    /// <summary>
    /// The first three damage the bytes themselves. The last two are written properly and fail by
    /// content: a list where a record belongs, and a misspelt name that leaves the save without its
    /// player data. An unknown name alone is no damage, as the hand-written save shows.
    /// </summary>
    [Theory]
    [InlineData("truncated")]
    [InlineData("empty")]
    [InlineData("garbage")]
    [InlineData("""{"_playerData":{"seasonPassData":[7]}}""")]
    [InlineData("""{"_plbyerData":{"gold":5000}}""")]
    public void An_unreadable_save_asks_the_player_and_is_kept_through_a_reset(string damage)
    {
        var whole = File.ReadAllBytes(MainPath);
        if (damage.StartsWith('{'))
            new SaveFile(DataFolder, "PlayerInfo1").Write(damage);
        else
            File.WriteAllBytes(
                MainPath,
                damage switch
                {
                    "truncated" => whole[..(whole.Length / 2)],
                    "empty" => [],
                    _ => [0xFF, 0, 7, 0xC3],
                }
            );
        var broken = File.ReadAllBytes(MainPath);

        StartGame();
        RunUntil(() => TopPopup != null);
        Assert.Equal(Loc.Get("Error/CantReadSaveFile"), PopupText);
        Assert.False(DataManager.isInited);

        // Closing normally saves. Here nothing was loaded, so it must not write over the broken
        // file.
        RestartGame();
        RunUntil(() => TopPopup != null);
        Assert.Equal(broken, File.ReadAllBytes(MainPath));

        // The reset sets the broken file aside under a new name before a fresh save takes its
        // place.
        DataManager.ResetToDefault();
        Assert.Equal(broken, File.ReadAllBytes(Path.Combine(DataFolder, "PlayerInfo1.unreadable-1.dat")));
        StartGame();
        Assert.True(DataManager.isInited);
    }

    [Fact]
    public void A_save_whose_key_is_lost_with_the_settings_is_not_called_unreadable_alone()
    {
        // The file was scrambled with the former key, so it cannot be read with this one. The
        // settings are the cause and are reported first; the message about the save follows once
        // that one is closed.
        Settings = Settings with { ScramblingKey = "another", UnreadableLine = 3 };
        StartGame();
        RunUntil(() => TopPopup != null);

        Assert.Equal(Loc.Format("Error/UnreadableSettings", 3), PopupText);
        Assert.IsType<PopupMessageController>(TopPopup).OnButtonSubmitClicked();
        Assert.Equal(Loc.Get("Error/CantReadSaveFile"), PopupText);
    }

    [Fact]
    public void A_write_that_fails_tells_the_player_and_leaves_the_old_save_whole()
    {
        var before = File.ReadAllBytes(MainPath);
        // Unlike permissions, a folder in the way also stops an administrator.
        Directory.CreateDirectory(TemporaryPath);
        Player.gold = 77;

        // The message would cover a battle, and waits for its end.
        Enter(SceneNames.GamePlay);
        DataManager.Save();
        Assert.Null(TopPopup);
        Enter(SceneNames.MainMenu);
        // Two failures in a row must show one message, not two.
        DataManager.Save();
        DataManager.Save();

        Assert.Equal(Loc.Format("Error/CantSave", DataFolder), PopupText);
        Assert.Single(PopupManager.Instance.popupsActive);
        Assert.Equal(before, File.ReadAllBytes(MainPath));

        // A change of scene closes the message, which comes back until it is read.
        PopupManager.Instance.UnActiveAllPopups();
        DataManager.Save();
        // Closing the message by its button counts as having read it. Neither the saves of the
        // other store nor another failure may bring it back after that.
        Assert.IsType<PopupMessageController>(TopPopup).OnButtonSubmitClicked();
        BossRaidStorage.Instance.Load();
        BossRaidStorage.Instance.Save();
        BossRaidStorage.Instance.WaitForWrites();
        DataManager.Save();
        Assert.Empty(PopupManager.Instance.popupsActive);

        // The warning on quitting appears even though the message was read, as the changes are
        // still unsaved.
        QuitDialog.Show(() => { });
        Assert.Equal(Loc.Get("UI/QuitUnsavedWarning"), PopupText);

        Directory.Delete(TemporaryPath);
        DataManager.Save();
        StartGame();
        // Once the obstacle is gone, the next save writes the 77 that all the failed ones could
        // not.
        Assert.Equal(77, Player.gold);

        static void Enter(string scene)
        {
            // An empty scene is enough, as just the name of the current one matters here.
            Scenes.Register(scene, _ => { });
            Scenes.Load(scene);
            RunFrames();
        }
    }

    [Fact]
    public void A_damaged_save_gives_way_to_the_last_that_loaded_and_a_deleted_one_to_a_new_game()
    {
        Player.gold = 77;
        // The restart saves 77 and loads it again, which makes it the last save known to load. The
        // 88 is written but never loaded, so it is lost with the damaged file.
        RestartGame();
        Player.gold = 88;
        DataManager.Save();
        File.WriteAllText(MainPath, "gar");

        StartGame();

        Assert.Equal(77, Player.gold);
        Assert.StartsWith("Your latest save is damaged", PopupText);
        // The next save sets the damaged file aside and writes a good one, so the start after it
        // brings no message.
        DataManager.Save();
        Assert.True(File.Exists(Path.Combine(DataFolder, "PlayerInfo1.unreadable-1.dat")));
        StartGame();
        Assert.Equal((77, null), (Player.gold, PopupText));

        LoginPreferences.Type = LoginType.GooglePlay;
        // A missing file is not damage. The game starts anew with 0 gold, although a copy with 77
        // had loaded before.
        File.Delete(MainPath);
        StartGame();
        Assert.Equal((0, null), (Player.gold, PopupText));
    }

    [Fact]
    public void A_save_that_another_program_holds_for_a_moment_is_not_taken_for_damaged()
    {
        // The lock shuts out other readers and is released after 100 milliseconds, so Read has to
        // keep trying at least that long.
        var held = new FileStream(MainPath, FileMode.Open, FileAccess.Read, FileShare.None);
        Task.Delay(100).ContinueWith(_ => held.Dispose(), TaskScheduler.Default);

        Assert.NotNull(new SaveFile(DataFolder, "PlayerInfo1").Read());
    }

    [Fact]
    public void A_window_writes_every_change_within_ten_seconds_and_an_equal_save_never()
    {
        SavesAllTheTime = true;
        StartGame();
        RunSeconds(1);
        Player.gold = 77;
        // Just over ten seconds. StartGame does not save, so the 77 can only come from the timed
        // write.
        RunSeconds(10.1f);
        StartGame();
        Assert.Equal(77, Player.gold);

        DataManager.Save();
        var written = File.GetLastWriteTimeUtc(MainPath);
        // True is also the answer when there is nothing to write; the unchanged time shows that
        // the file was left alone.
        Assert.True(DataManager.SaveChanges());
        Assert.Equal(written, File.GetLastWriteTimeUtc(MainPath));
    }

    [Fact]
    public void What_the_player_is_given_outlasts_a_crash()
    {
        var expected = Player.diamond + 500;
        // Keep has to write to disk by itself, as no save comes before the next start.
        RewardClaim.Keep(new(ItemInfo.ItemID.diamond, 500));

        StartGame();

        Assert.Equal(expected, Player.diamond);
    }

    /// <summary>
    /// Level and experience are set directly, past AddExp, to imitate a save made when a level took
    /// more. Loading uses up the need of level 8 and carries the other 5 into level 9.
    /// </summary>
    [Fact]
    public void Experience_that_is_more_than_a_level_takes_by_now_raises_it()
    {
        (Player.level, Player.exp) = (8, Info.GetExpForLevel(8) + 5);
        DataManager.Save();

        StartGame();

        Assert.Equal((9, 5), (Player.level, Player.exp));
    }

    [Fact]
    public void What_was_switched_off_stays_silent_at_the_next_start()
    {
        (AudioManager.instance.isEnableMusic, AudioManager.instance.isEnableSound) = (false, false);
        DataManager.Save();

        StartGame();
        // The switch is saved apart from the volume, which stays above zero while the music is
        // off.
        Assert.True(AudioManager.instance is { isEnableMusic: false, isEnableSound: false, musicVolume: > 0 });

        // Setting a volume above zero turns the sound on again and leaves the music off.
        AudioManager.instance.soundVolume = 0.5f;
        DataManager.Save();
        StartGame();
        Assert.True(AudioManager.instance is { isEnableMusic: false, isEnableSound: true });
    }

    [Fact]
    public void A_new_player_hears_the_game_though_the_last_had_muted_it()
    {
        (AudioManager.instance.musicVolume, AudioManager.instance.soundVolume) = (0, 0);
        (AudioManager.instance.isEnableMusic, AudioManager.instance.isEnableSound) = (false, false);

        DataManager.ResetToDefault();

        Assert.True(AudioManager.instance is { isEnableMusic: true, isEnableSound: true });
    }

    [Fact]
    public void An_interrupted_write_loses_nothing()
    {
        Player.gold = 5;
        DataManager.Save();
        // A leftover temporary file beside a whole main file is ignored.
        File.WriteAllText(TemporaryPath, "half a sa");
        StartGame();
        Assert.Equal(5, Player.gold);

        // Now the temporary file is the only copy, as when a write stops just before its last
        // rename. It must be loaded as the save.
        File.Move(MainPath, TemporaryPath, overwrite: true);
        StartGame();
        Assert.Equal(5, Player.gold);
    }

    /// <summary>
    /// The lone temporary file is the only good copy, and a new write would start by overwriting
    /// it. It therefore has to become the main file first, even if that write then fails.
    /// </summary>
    [Fact]
    public void A_lone_temporary_file_is_promoted_before_the_next_write_starts()
    {
        var before = File.ReadAllBytes(MainPath);
        File.Move(MainPath, TemporaryPath);

        // A write that gets no further than its first step.
        Assert.ThrowsAny<Exception>(() => new SaveFile(DataFolder, "PlayerInfo1").Write(null!));

        Assert.Equal(before, File.ReadAllBytes(MainPath));
    }

    [Fact]
    public void The_scrambling_key_is_a_setting()
    {
        Settings = Settings with { ScramblingKey = "another key 14" };

        StartGame();
        RunUntil(() => TopPopup != null);

        Assert.False(DataManager.isInited);
    }

    /// <summary>
    /// Fills as many parts of the save as it can, so that the round trip has something to lose. The
    /// name holds a letter outside ASCII on purpose.
    /// </summary>
    private static void PlayAWhile()
    {
        Player.name = "Zoë";
        // Limited to items that are kept as such in the inventory.
        foreach (var item in Info.itemInfos.Where(item => RewardRules.FateOf(item.id) == RewardFate.Kept))
            Data.inventoryData.AddStackableItem(item.id, 150);
        // The egg must be in store before slot 0 can hatch it; the round trip then expects that
        // slot to be hatching.
        Data.inventoryData.AddStackableItem(ItemInfo.ItemID.silverEgg, 1);
        Data.inventoryData.eggStoreData.HatchEgg(0);
        Data.storyModeData.currentMap = 16;
        Player.UnlockPerk(ItemInfo.ItemID.EggHatchPerk);
        Player.AddPurchaseIap("pack");
        // Three rounds of one pet egg and one gear egg give the 3 pets and 3 pieces of gear that
        // are counted after loading.
        for (var i = 0; i < 3; i++)
        {
            foreach (var chest in new[] { ItemInfo.ItemID.petEgg2, ItemInfo.ItemID.equipmentEgg2 })
                UtilitiesForWebserviceOffline.ReceiveReward(
                    Assert.IsType<WSRewardData>(UtilitiesForWebserviceOffline.GetOpenRewardData(chest))
                );
        }
        // Has to follow the loop, which supplies the first piece of gear.
        Data.mountData.currentMountDetail?.EquipEquipment(Data.inventoryData.equipments[0]);
        UtilitiesForWebserviceOffline.CreateMail(new WSRewardData(ItemInfo.ItemID.gold, 5), MailDetail.MailType.Event);
        ApplicationManager.instance.RepopulateWeeklyMissionCache();
    }
}
