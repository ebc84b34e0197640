/*
 * Drives the developers' battle launcher: composing a team, starting a battle in a chosen mode,
 * reviving in it and returning. Tests open the launcher scene through the base class, set its
 * fields or click its options, and then read the running battle or the pet and mount that the
 * editors produce. Battles started here must not reach the player's save, which is checked by
 * comparing the save files before and after. A battle replaces the launcher scene, so a launcher
 * fetched earlier must be looked up again after coming back.
 */
namespace Vortelin.Game.Tests;

public sealed class TestLauncherTests : DeveloperTest
{
    private static TestGamePlay OpenLauncher() => Open<TestGamePlay>(scenes => scenes.BattleLauncher());

    [Theory, InlineData(true), InlineData(false)]
    public void A_test_battle_leaves_every_file_of_the_save_alone(bool isDeveloper)
    {
        // The flag counts only from the next start, so the game is booted again for both cases.
        IsDeveloper = isDeveloper;
        StartGame();
        PetCheats.FillCollection();
        var launcher = OpenLauncher();
        // Filling the collection may still be writing files. Without this wait a late write would
        // change them after the first snapshot and look like a leak from the battle.
        BaseUserStorage.ListAllStorage.ToList().ForEach(storage => storage.WaitForWrites());
        var before = SavedFiles();

        launcher.StartEndlessMode();
        WaitForScene();
        // Boss coins live in a storage of their own, so this dirties more than the player data.
        // Quitting below then gives the game its last chance to write.
        BossRaidStorage.Instance.Data.BossCoin += 5;
        Assert.Equal(9_999_999, Player.gold);
        Assert.False(DataManager.TrySave());
        QuitGame();

        Assert.NotEmpty(before);
        Assert.Equal(before, SavedFiles());
    }

    [Theory]
    [InlineData("Endless", GameSetting.GamePlayMode.Endless)]
    [InlineData("Dodging", GameSetting.GamePlayMode.SurvivalDodging)]
    [InlineData("Story", GameSetting.GamePlayMode.StoryMode)]
    [InlineData("Tower of trials", GameSetting.GamePlayMode.TowerOfTrials)]
    [InlineData("Boss raid", GameSetting.GamePlayMode.BossRaid)]
    public void Every_mode_flies_the_composed_team_and_comes_back(string button, GameSetting.GamePlayMode mode)
    {
        var launcher = OpenLauncher();
        launcher.player.currentMount = IMountInfo.MountType.Brivel_03;
        launcher.partner.left.currentPet = IPetInfo.PetType.None;
        Assert.Single(Scenes.FindAll<Label>(), label => label.Text == button).Node.GetInParents<Button>()?.Click();
        // Some modes first offer a list, of which the second entry is taken. Where no list opens
        // there is no such entry and nothing is clicked.
        Scenes.FindAll<TestGamePlay_Option>().ElementAtOrDefault(1)?.button.Click();
        RunUntil(() => BattlePlan.IsReadyForTouch);
        Assert.Equal(
            (mode, IMountInfo.MountType.Brivel_03),
            (GameSetting.gamePlayMode, GamePlayManager.instance.Mount?.mountDetail.mountType)
        );

        Input.SendPress(new(384, 300));
        RunSeconds(4);
        GamePlayManager.instance.SetUpEndGame(_isWin: false);
        RunUntil(() => Scenes.CurrentName == SceneNames.TestLauncher);
        WaitForScene();

        // The launcher scene has been loaded anew, so this is another controller, and its texts
        // show that the team outlived the battle.
        launcher = Assert.Single(Scenes.FindAll<TestGamePlay>());
        Assert.Equal(("Brivel_03", "None"), (launcher.player.txtMount.Text, launcher.partner.left.txtPet.Text));
    }

    [Theory, InlineData(true), InlineData(false)]
    public void In_a_test_battle_either_button_revives_at_once_and_for_nothing(bool byVideo)
    {
        OpenLauncher().StartEndlessMode();
        RunUntil(() => BattlePlan.IsReadyForTouch);
        Finger.Tap(new Vector2(384, 300));
        RunSeconds(3);
        // The balance is read before the rider dies, so the comparison at the end would reveal a
        // price taken by either button.
        var (battle, diamonds) = (GamePlayManager.instance, Player.diamond);
        var offer = battle.panelAskForRevive;
        Options.DieInBattle();
        var revive = (byVideo ? offer.btn_ReviveByVideoAds : offer.btn_ReviveByDiamond).Node;
        // The offer needs time to appear, and a tap before the button can be reached would miss
        // it.
        RunUntil(() => UiProbe.PointToTap(revive) != null);

        Finger.Tap(revive);

        Assert.Empty(Scenes.FindAll<TipCard>());
        RunUntil(() => battle.Mount is { } mount && CheckLogicGamePlay.IsFlying(mount));
        Assert.Equal(diamonds, Player.diamond);
    }

    [Fact]
    public void A_pet_takes_one_skill_for_each_evolution_and_entries_are_clamped()
    {
        var slot = OpenLauncher().player.left;
        var editor = slot.panelPetDetail;
        slot.OnPetDetailClicked();
        (editor.inputLevel.Text, editor.inputLevelEvolution.Text) = ("-4", "2");
        editor.CheckValueLevel();
        editor.CheckValueLevelEvolution();
        for (var press = 0; press < 3; press++)
        {
            editor.AddMorePassiveSkill();
            Scenes.Find<TestGamePlay_Option>()?.button.Click();
        }

        var pet = slot.Assemble();
        Assert.Equal((1, 2, 2), (pet?.level, pet?.levelEvolution, pet?.passiveSkills.Count));

        var skill = SkillsIn(editor.passiveSkillContainer)[0];
        skill.skillLevel.Text = "3";
        skill.CheckValueLevelSkill();
        // The pet was assembled before this edit and still shows level 3, so it shares its skills
        // with the editor. Removing a skill is checked on a newly assembled pet.
        Assert.Equal(3, pet?.passiveSkills[0].level);
        skill.btnRemove.Click();
        Assert.Equal(1, slot.Assemble()?.passiveSkills.Count);
    }

    [Fact]
    public void A_team_is_chosen_from_lists_and_a_mounts_stars_unlock_its_skills()
    {
        var team = OpenLauncher().player;
        Choose(team.OpenListMount, 2);
        Choose(team.left.OpenListPet, 1);
        var pet = team.left.currentPet;
        Assert.Equal((IMountInfo.MountType.Brivel_02, false), (team.currentMount, pet == IPetInfo.PetType.None));
        // Leaving the list by its back button must close it and keep the pet chosen before.
        team.left.OpenListPet();
        team.left.panelListPet.OnButtonBackClicked();
        Assert.Equal((pet, false), (team.left.currentPet, team.left.panelListPet.Node.ActiveSelf));

        team.OnMountDetailClicked();
        var editor = team.panelMountDetail;
        var mount = Assert.IsType<MountDetail>(editor.mountDetail);
        // Going from the most stars down to the basic number checks that the list also shrinks: a
        // skill is shown only if its unlock level is at most the stars entered.
        foreach (var stars in new[] { mount.levelEvolutionMax, mount.myInfo.basicLevelEvolution })
        {
            editor.inputLevelEvolution.Text = $"{stars}";
            editor.CheckValueLevelEvolution();
            var unlocked = mount.passiveSkills.Count(skill => skill.levelCanBeUnlocked <= stars);
            Assert.Equal(unlocked, SkillsIn(editor.passiveSkillContainer).Count);
        }
        var special = SkillsIn(editor.activeSkillContainer)[0];
        special.skillLevel.Text = "99";
        special.CheckValueLevelSkill();
        // The entry of 99 is cut to 5, the highest level of this skill.
        Assert.Equal(5, mount.activeSkills[0].level);

        // Rows are counted over the options of the whole scene, so only one list may be open at a
        // time.
        static void Choose(Action open, int row)
        {
            open();
            Scenes.FindAll<TestGamePlay_Option>()[row].button.Click();
        }
    }

    [Fact]
    public void The_launcher_offers_the_languages_and_the_tutorial()
    {
        var launcher = OpenLauncher();
        launcher.OpenPanelChooseLanguage();
        RunSeconds(1);
        Finger.Tap("English");
        Finger.Tap("OK");
        RunSeconds(1);
        Assert.Equal(("en-US", false), (Loc.Language, Shows("English")));

        launcher.StartTutorialMode();
        RunUntil(() => Scenes.CurrentName == SceneNames.Tutorial);
    }

    private static IReadOnlyList<TestGamePlay_PanelSkillDetail> SkillsIn(Node list) =>
        list.GetAllInChildren<TestGamePlay_PanelSkillDetail>();

    /// <summary>
    /// Files are ordered by path so that two snapshots line up. Only their contents are compared.
    /// </summary>
    private List<string> SavedFiles() =>
        [.. Directory.GetFiles(DataFolder, "*.dat", SearchOption.AllDirectories).Order().Select(File.ReadAllText)];
}
