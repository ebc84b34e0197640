/*
 * Plays the tutorial battle from its opening to the main menu and checks its script, its boss and
 * the account it leaves behind. Open loads a scene, and PlayUntil lets a simulated pupil play
 * until a condition holds, so a test can stop at a chosen step, interfere and play on. Script and
 * Boss look up the running battle anew on each use. A test that needs them after the scene has
 * changed has to keep its own reference.
 */
namespace Vortelin.Tests;

public sealed class TutorialBattleTests : BattleTest
{
    private static GamePlayTutorialController Script => ((GameplayTutorialManager)Battle).tutorialController;

    /// <summary>
    /// Null until the boss has joined the enemies, so conditions use Boss?. and simply stay false
    /// until then.
    /// </summary>
    private static Boss07Tutorial_Controller? Boss =>
        Battle.enemyContainer.listEnemies.OfType<Boss07Tutorial_Controller>().FirstOrDefault();

    [Theory]
    [InlineData(2, true)]
    [InlineData(3, true)]
    [InlineData(4, false)]
    [InlineData(5, false)]
    [InlineData(6, false)]
    public void Every_lesson_is_reached_and_the_account_is_created(int seed, bool movesUnasked)
    {
        Rng.Seed(seed);
        Open(SceneNames.Tutorial);
        // Kept before playing, because Battle no longer refers to this scene once the main menu is
        // open.
        var script = Script;

        PlayUntil(() => Scenes.CurrentName == SceneNames.MainMenu, movesUnasked);

        Assert.Equal(TutorialStep.EndGame, script.currentStep);
        Assert.Equal((1, 1, 1), (Tally.numberOfEgg, Tally.specialSkillUsedCount, Tally.KillsOfBoss(7)));
        Assert.Equal((5, 1f), (Player.specialSkillItem, Time.Scale));
        // Read before the restart, to compare what the battle tallied with what the saved account
        // holds afterwards.
        var gold = Tally.gold;
        RestartGame();
        Assert.Equal((gold, 5), (Player.gold, Player.specialSkillItem));
        Assert.Matches(@"^Guest\d{1,6}$", Player.name);
    }

    [Fact]
    public void The_boss_stops_at_a_quarter_which_ends_its_second_phase_whatever_the_threshold()
    {
        Open(SceneNames.Tutorial);
        PlayUntil(() => Boss?.currentPhase == 1);
        var boss = Assert.IsType<Boss07Tutorial_Controller>(Boss);
        // Below the quarter at which the boss stops taking damage. Ten times its full health
        // leaves it at 0.25, which is still above 0.15, and yet the phase has to end.
        boss.bunnyHealthPhase2Threshold = 0.15f;

        boss.TakeDamage(null, 10 * boss.maxHp);
        // A further hit at the limit must not push the health below it.
        boss.TakeDamage(null, 1);

        Assert.Equal(0.25, boss.ratioCurrentHp, precision: 4);
        PlayUntil(() => boss.currentPhase == 3);
    }

    [Fact]
    public void A_player_who_falls_in_every_phase_is_rescued_and_still_finishes()
    {
        Open(SceneNames.Tutorial);
        for (var phase = 1; phase <= 3; phase++)
        {
            // Waiting for flight makes sure that the rescue from the previous fall is over, so
            // each round brings down a mount that is up again.
            PlayUntil(() => Boss?.currentPhase >= phase && CheckLogicGamePlay.IsFlying(Mount));
            (Mount.hp, Mount.immortal) = (1, false);
            Mount.SetUpHitByEnemy();
            // Gives the fall time to begin; otherwise the next round could take the same flight
            // for a new one.
            RunSeconds(1);
        }

        PlayUntil(() => Scenes.CurrentName == SceneNames.MainMenu);

        Assert.Equal((true, 1), (Battle.isWin, Tally.specialSkillUsedCount));
    }

    [Fact]
    public void The_skill_button_stays_locked_until_its_lesson()
    {
        Open(SceneNames.Tutorial);
        PlayUntil(() =>
        {
            var isLesson = Script.currentStep == TutorialStep.LetPlayerPressButtonSkill;
            // Checked each time the condition is asked, so it covers the steps before the lesson
            // as well as the unlocking in the lesson itself.
            Assert.Equal(isLesson, Battle.btnSkill.canBeTouched);
            return isLesson;
        });
    }

    [Fact]
    public void The_pets_hold_their_fire_while_the_boss_is_announced()
    {
        Open(SceneNames.Tutorial);
        PlayUntil(() => Script.currentStep == TutorialStep.LetPlayerCollectEgg);
        var info = GameInformation.instance.GetPetInfo(IPetInfo.PetType.Pet_11);
        Assert.NotNull(info);
        var template = (ITemplate)Catalog.All[$"Prefabs/Gameplay/Characters/Pets/{info.petType}"];
        // The same pet is used on both sides. The guns are installed before the pets fly up, so
        // that there is something to hold back during the warning.
        Battle.playerManager.AddPetInTutorial(template, template, info, info);
        Battle.Pets.ForEach(pet => pet.InstallGun());
        Battle.Pets.ForEach(pet => pet.SetUpFly());

        PlayUntil(() => Battle.bossWarning.Node.IsActive);
        RunSeconds(0.5f);
        Assert.All(Battle.Pets, pet => Assert.False(pet.gunController.canShot));

        PlayUntil(() => Boss?.canBeDamaged == true);
        RunSeconds(3);
        Assert.All(Battle.Pets, pet => Assert.True(pet.gunController.canShot));
    }

    [Fact]
    public void A_step_that_is_no_more_is_passed_over_and_the_script_can_be_ended_at_any_time()
    {
        Open(SceneNames.Tutorial);
        PlayUntil(() => Script.currentStep == TutorialStep.ShowHandGuideAndStartMove);
        var script = Script;
        // If the current step is at index 4, the foreign step goes in at 5, and a single
        // PlayNextScene has to reach 6 or later.
        var place = script.listTutorialStep.IndexOf(script.currentStep) + 1;
        script.listTutorialStep.Insert(place, TutorialStep.BuyConsumableItem);
        script.PlayNextScene(0);
        Assert.True(script.listTutorialStep.IndexOf(script.currentStep) > place);

        script.SetEndTutorialStep();
        script.PlayNextScene(0);

        Assert.Equal(TutorialStep.EndGame, script.currentStep);
        PlayUntil(() => Scenes.CurrentName == SceneNames.MainMenu);
    }

    [Fact]
    public void The_egg_waits_in_reach_for_a_player_who_takes_their_time()
    {
        Open(SceneNames.Tutorial);
        PlayUntil(() => Script.currentStep == TutorialStep.LetPlayerCollectEgg, movesUnasked: false);

        // Nobody plays during this minute, so the egg is left alone and has to remain within the
        // visible height.
        RunSeconds(60);

        var egg = Assert.IsType<ItemEggController>(Pools.Items.Node.GetInChildren<ItemEggController>());
        Assert.InRange(egg.Position.Y, -4.6f, 4.6f);
        Assert.Equal((true, egg.Position), (Script.focusCollectEgg.IsActive, Script.focusCollectEgg.Position));
        PlayUntil(() => Script.currentStep == TutorialStep.CreateWaveBoss);
        Assert.False(Script.focusCollectEgg.IsActive);
    }

    /// <summary>
    /// Only Facebook has a prefix of its own; the other platforms fall back to "Guest". The doubled
    /// braces in the pattern stand for single ones in an interpolated string.
    /// </summary>
    [Theory]
    [InlineData(LoginType.Guest, "Guest")]
    [InlineData(LoginType.Facebook, "Facebook")]
    [InlineData(LoginType.GooglePlay, "Guest")]
    [InlineData(LoginType.GameCenter, "Guest")]
    public void An_account_that_brings_no_name_gets_one_made_up(LoginType type, string prefix)
    {
        LoginPreferences.Type = type;

        Assert.Matches($@"^{prefix}\d{{1,6}}$", GameplayTutorialManager.MakePlayerName());
    }

    [Fact]
    public void Skipping_the_story_while_it_fades_opens_the_tutorial_once()
    {
        Open(SceneNames.Cutscene);
        var cutscene = Assert.IsType<CutsceneController>(Scenes.Root.GetInChildren<CutsceneController>());
        cutscene.OnFinished();
        RunSeconds(1);

        // The end of the cutscene has already begun to open the tutorial. A second load would
        // replace the battle, which the comparison after three seconds would reveal.
        cutscene.Skip();
        RunUntil(() => !SceneLoader.isLoading);
        var battle = Battle;
        RunSeconds(3);

        Assert.Same(battle, GameplayTutorialManager.instance);
        Assert.False(cutscene.audioSourceMusic.IsPlaying);
    }

    private static void Open(string scene)
    {
        // Waits for a load that is still under way, so that the new request does not run into it.
        RunUntil(() => !SceneLoader.isLoading);
        SceneLoader.Instance.LoadLevel(scene);
        RunUntil(() => !SceneLoader.isLoading);
    }

    private static void PlayUntil(Func<bool> condition, bool movesUnasked = true)
    {
        var pupil = new Pupil(movesUnasked);
        RunUntil(
            () =>
            {
                // Asked before the pupil acts, so the game is handed back as it was when the
                // condition came true.
                if (condition())
                    return true;
                pupil.Act();
                return false;
            },
            timeLimit: 400
        );
        // Releases the finger, or a steering move would carry on into the steps that follow.
        Bot.LetGo();
    }
}
