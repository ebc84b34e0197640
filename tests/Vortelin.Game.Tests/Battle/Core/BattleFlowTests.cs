/*
 * Plays battles through the running game and checks how they start, pause, score, end and settle.
 * Tests bring a battle to a chosen moment, act on it through simulated input or direct calls, and
 * let game time pass before they assert. Live state is read from Battle, Mount and Tally, while
 * lasting results are read from Data and Player once the menu is back or the game has restarted.
 * The last test plays the same seeded battle three times to compare what each one leaves behind.
 */
using static Vortelin.Game.GameSetting;

namespace Vortelin.Tests;

public class BattleFlowTests : BattleTest
{
    [Fact]
    public void The_battle_waits_for_the_first_touch()
    {
        OpenBattle();
        RunSeconds(5);
        // Five idle seconds must leave the state at none and the enemy count at zero, so spawning
        // waits for the touch too.
        Assert.Equal((GamePlayManager.State.none, 0), (Battle.currentState, Tally.totalNumberOfEnemies));

        FightUntil(() => Tally.numEnemiesKilled > 0, timeLimit: 20);

        Assert.True(Battle.IsPlaying && Tally.score > 0);
    }

    /// <summary>
    /// Covers two presses that begin before the battle does. The first lands on the open field
    /// while the mount is still arriving and must steer once touch is accepted, without being
    /// lifted. The second begins on an item's buy button and must not start the battle, even though
    /// it's dragged to the middle of the screen.
    /// </summary>
    [Fact]
    public void A_button_held_since_the_mount_flew_in_steers_it_and_one_held_on_an_item_does_not()
    {
        RunUntil(() => !SceneLoader.isLoading);
        new BattlePlan().Launch();
        // Nothing of the interface may lie under the centre, or the press would land on that
        // instead of the field.
        RunUntil(() => GamePlayManager.Current?.Mount != null && UiPointer.HitTest(Screen.Size / 2) == null);
        Finger.Press(Screen.Size / 2);
        Assert.False(BattlePlan.IsReadyForTouch);
        RunUntil(() => BattlePlan.IsReadyForTouch);
        Finger.Move(new(100, 0));
        Assert.True(Mount.Position.X > 0.5f, $"The mount is at {Mount.Position}.");
        RunUntil(() => Battle.IsPlaying);
        Finger.Release();

        BattlePlan.SkipMenu();
        Player.specialSkillItem = 1;
        OpenBattle();
        RunSeconds(1);
        Finger.Press(UiProbe.PointToTap(Scenes.FindAll<ConsumableItemInGameController>()[0].btnBuy.Node) ?? default);
        // Move takes an offset, so the target minus the current pointer position brings the finger
        // to the exact centre.
        Finger.Move(Screen.Size / 2 - Input.PointerPosition);
        RunSeconds(1);
        Assert.False(Battle.IsPlaying);
    }

    [Fact]
    public void A_survival_run_scores_for_its_time_except_in_the_clouds()
    {
        StartBattle(new() { Mode = GamePlayMode.SurvivalDodging });
        RunSeconds(2);
        // Two seconds give about 20 points, so time alone is worth roughly 10 points a second.
        Assert.InRange(Tally.score, 18, 22);

        Battle.waveManager.currentState = WaveManager.State.ChangeStage;
        // The score is read only after a short run in the new state, so points from the change
        // itself don't disturb the comparison over the next second.
        RunSeconds(0.3f);
        var score = Tally.score;
        RunSeconds(1);

        Assert.Equal(score, Tally.score);
    }

    /// <summary>
    /// Pauses four times in one battle. The first three resumes start below normal speed and the
    /// fourth doesn't. A second after each of them, the check that permits a higher time scale must
    /// pass again, so no slowed resume may leave it blocked.
    /// </summary>
    [Fact]
    public void Three_resumes_are_gentle_and_none_blocks_later_speed_ups()
    {
        StartEmptyBattle();
        List<bool> wasSlowed = [];

        for (var pause = 0; pause < 4; pause++)
        {
            PressBack();
            Assert.Equal(0, Time.Scale);
            Battle.ClosePauseScreen();
            wasSlowed.Add(Time.Scale < 1);
            RunSeconds(1);
            Assert.True(CheckLogicGamePlay.CheckIncreaseTimeScaleNow(Battle));
        }

        Assert.Equal([true, true, true, false], wasSlowed);
    }

    /// <summary>
    /// Leaving the window and pressing back must both open the pause, also for a novice whose pause
    /// button is disabled. Pointer movement after that must not shift the mount from the place it
    /// had been steered to.
    /// </summary>
    [Theory]
    [InlineData(false, false)]
    [InlineData(true, false)]
    [InlineData(false, true)]
    [InlineData(true, true)]
    public void The_battle_can_be_paused_while_the_pointer_steers_and_the_mount_stays_put(bool byLeaving, bool isNovice)
    {
        StartEmptyBattle();
        if (isNovice)
            Battle.btnPause.SetDisableForever();
        RunSeconds(1);
        Finger.Press(Screen.Size / 2);
        Finger.Move(new(50, 50));
        var place = Mount.Position;

        if (byLeaving)
        {
            // Leaving ends the press before the loop is paused, so the later SendMove arrives with
            // no finger held down.
            Input.SendLetGo();
            GameLoop.SetPaused(true);
            GameLoop.SetPaused(false);
            Input.SendMove(Screen.Size / 3);
            RunFrames(3);
        }
        else
        {
            PressBack();
            Finger.Move(new(100, 100));
        }
        Assert.Equal((GamePlayManager.SubState.pause, place), (Battle.currentSubState, Mount.Position));

        PressBack();
        RunSeconds(1);
        Finger.Move(new(-50, -50));
        // After resuming, a finger that was never lifted steers again and the place changes. After
        // leaving, the press is gone, so the same movement leaves the mount where it was.
        Assert.Equal(byLeaving, place == Mount.Position);
    }

    /// <summary>
    /// No frame runs between opening the pause and the hit, so protection has to begin within the
    /// call itself. Closing the pause lifts it just as directly: the next hit costs one heart.
    /// </summary>
    [Fact]
    public void A_pause_holds_off_the_hit_of_its_own_frame()
    {
        StartEmptyBattle();
        var hearts = Mount.hp;
        Battle.OpenPauseScreen();
        Mount.SetUpHitByEnemy();
        Assert.Equal(hearts, Mount.hp);

        Battle.ClosePauseScreen();
        Mount.SetUpHitByEnemy();
        Assert.Equal(hearts - 1, Mount.hp);
    }

    /// <summary>
    /// The conversation has already stopped time, and a request to pause during it must be ignored,
    /// leaving the sub-state at none.
    /// </summary>
    [Fact]
    public void The_pause_does_not_open_under_a_conversation()
    {
        StartEmptyBattle();
        Dialogue_Manager.StartShowDialogueList(GameInformation.instance.dialogueMrVezaHelpToRevive, stopTime: true);

        Battle.OpenPauseScreen();

        Assert.Equal(GamePlayManager.SubState.none, Battle.currentSubState);
    }

    [Fact]
    public void Quitting_during_the_victory_leaves_it_a_victory()
    {
        StartEmptyBattle(new() { Map = 6, IsFirstVisit = true });
        Battle.SetUpEndGame(true);
        RunSeconds(0.5f);

        // Back is pressed while the victory is under way, when it must not open the pause.
        PressBack();
        Assert.Equal(GamePlayManager.SubState.none, Battle.currentSubState);
        Battle.Quit();
        RunUntilMenu();

        Assert.True(Data.dataSubmitScoreStoryMode?.isWin);
        // Winning map 6 on its first visit moves the story to 7, and quitting half a second later
        // must not turn that into a loss.
        Assert.Equal(7, Data.storyModeData.currentMap);
    }

    /// <summary>
    /// A battle closed while still running keeps its map at 6 but pays the 50 gold collected. A won
    /// one also pays the map's own gold and moves on to 7. The result has to be the same 0.5 and 4
    /// seconds after the win, so nothing may be paid twice or dropped in between.
    /// </summary>
    [Theory]
    [InlineData(false, 0, 6)]
    [InlineData(true, 0.5f, 7)]
    [InlineData(true, 4, 7)]
    public void Closing_the_window_settles_the_battle_once(bool isWon, float secondsSinceTheEnd, int mapReached)
    {
        StartEmptyBattle(new() { Map = 6, IsFirstVisit = true });
        var gold = Player.gold;
        Tally.gold = 50;
        if (isWon)
            Battle.SetUpEndGame(true);
        RunSeconds(secondsSinceTheEnd);

        RestartGame();

        var reward = isWon ? StoryMaps[6].rewards.Sum(reward => reward.QuantityOf(ItemInfo.ItemID.gold)) : 0;
        Assert.Equal((mapReached, gold + 50 + reward), (Data.storyModeData.currentMap, Player.gold));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Closing_the_window_credits_a_VIPs_bonus_chest_once(bool isWon)
    {
        StartEmptyBattle(new() { Map = 5 });
        Player.vipData.vipLevel = GameInformation.instance.vipInfo.FindFirstVipLevelWithFreeVideoRewardBox();
        var gold = Player.gold;
        // With no additional rewards to choose from, the chest comes out as the 200 gold asserted
        // below.
        GameInformation.instance.gamePlayAdditionalRewardInfo.additionalRewards.Clear();
        Tally.numberOfAdditionalRewardChest = 1;
        if (isWon)
        {
            // In the won case the menu is reached before the restart, so the chest has already
            // been credited and the restart must not add another 200.
            Battle.SetUpEndGame(true);
            RunUntilMenu();
        }

        RestartGame();

        Assert.Equal((gold + 200, 1), (Player.gold, Data.gamePlayAdditionalRewardData.numberOfRewardReceived));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Closing_the_window_gathers_what_is_on_the_field_after_a_win_alone(bool isWon)
    {
        StartEmptyBattle();
        var gold = Player.gold;
        Battle.SetUpEndGame(isWon);
        RunSeconds(0.5f);
        // The coin appears after the end has begun and is worth 10 gold. Closing the window
        // collects it for a win and leaves it behind after a loss.
        Battle.itemManager.CreateItem(Items.Gold02, new(0, 4));

        RestartGame();

        Assert.Equal(isWon ? gold + 10 : gold, Player.gold);
    }

    /// <summary>
    /// Drops the boss of map 9 and then interrupts the battle in different ways: closing, quitting,
    /// or a mount that is falling or already lost. In each case the map must count as won, the
    /// story must reach 10 and the boss's loot must be in the tally.
    /// </summary>
    [Theory]
    [InlineData("the window closes during the fall", 0.5f)]
    [InlineData("the window closes", 6)]
    [InlineData("the player quits", 0.5f)]
    [InlineData("the mount falls too", 0)]
    [InlineData("a revival is about to be offered", 1)]
    [InlineData("the mount was lost for good", 0)]
    public void Once_its_last_boss_falls_a_map_is_won_whatever_happens(string what, float secondsAfterTheFall)
    {
        StoryMaps[9].mapDetail.listStagesInfo[0].pathWaveBoss = "Waves/Bosses/Finale";
        StartBattle(new() { Map = 9, IsFirstVisit = true });
        Battle.waveManager.indexWaveToFightBoss = 1;
        Mount.BecomeImmortal();
        RunUntil(() => Battle.bossHealthBar.Node.IsActive);
        // The tally is held in a local because the battle it belongs to is gone by the time it's
        // checked.
        var (tally, boss) = (Tally, Battle.enemyContainer.listEnemies.OfType<IBossController>().First());
        if (what is "the mount falls too" or "a revival is about to be offered")
        {
            // The mask can only switch the helper off. It keeps its value when the mount falls
            // too, and is cleared where the revival panel has to open instead.
            Battle.letsMrVezaHelpToRevive &= what == "the mount falls too";
            (Mount.hp, Mount.immortal) = (1, false);
            Mount.SetUpHitByEnemy();
            Assert.Equal(IMountController.State.waitToRevive, Mount.currentState);
        }
        if (what == "a revival is about to be offered")
            RunUntil(() => Battle.panelAskForRevive.Node.IsActive);
        if (what == "the mount was lost for good")
        {
            Mount.ForceToDie();
            // The loss is already running when the boss falls, so the win has to replace it.
            RunUntil(() => Battle.IsEnding);
        }

        boss.SetUpDie();
        RunSeconds(secondsAfterTheFall);
        if (what == "the window closes")
        {
            // The boss is gone, and the last conversation goes on.
            Assert.True(Dialogue_Manager.instance.IsPlaying && !CheckLogicGamePlay.CheckCanBeCollided(Mount));
            RestartGame();
        }
        else if (what == "the window closes during the fall")
        {
            RestartGame();
        }
        else
        {
            if (what == "the player quits")
                Battle.Quit();
            // A revival offer that was open must be withdrawn once the boss is down.
            Assert.False(Battle.panelAskForRevive.Node.IsActive);
            RunUntilMenu();
        }

        Assert.True(tally.gold > 0, "The boss's loot is lost.");
        // The boss counts as defeated, which is what the third star asks for.
        Assert.Equal((10, true), (Data.storyModeData.currentMap, Data.storyModeData.listStarData[9].stars[2]));
    }

    [Fact]
    public void A_map_without_a_boss_is_won_once_its_last_monster_is_gone()
    {
        StoryMaps[9].mapDetail.listStagesInfo[0].pathWaveBoss = "";
        StartBattle(new() { Map = 9, IsFirstVisit = true });
        Battle.waveManager.indexWaveToFightBoss = 2;
        Mount.BecomeImmortal();
        FightUntil(() => Battle.waveManager.HasWonMap);
        // The map is already won while the ending hasn't begun. Closing the window in that gap
        // must still move the story from 9 to 10.
        Assert.False(Battle.IsEnding);

        RestartGame();
        Assert.Equal(10, Data.storyModeData.currentMap);
    }

    [Fact]
    public void An_authored_map_is_won_even_if_its_last_monsters_go_just_after_the_mount()
    {
        StartBattle(new() { Map = 7, IsFirstVisit = true });
        RunUntil(() => Battle.enemyContainer.listEnemies.Count > 0);
        var group = Battle.MapController.Node.GetInChildren<LE_ObjectGroupBT>();
        // Marks the group as the one that ends the game, so removing its enemies finishes the map.
        group?.SetUpEndGameAfterThisBehaviour = true;
        Mount.ForceToDie();
        // The ending caused by the mount's death must be under way before the enemies go, since
        // that order is what the test is about.
        RunUntil(() => Battle.IsEnding);

        group?.listEnemies.ListAllEnemies.ForEach(holder => holder.SetUpDieEnemy());
        RunUntilMenu();

        Assert.Equal(8, Data.storyModeData.currentMap);
    }

    /// <summary>
    /// The pace is raised to 1.2 and the raid is then lost with the last heart. The menu must be
    /// back at a time scale of 1.
    /// </summary>
    [Fact]
    public void A_raid_that_is_lost_leaves_its_pace_behind()
    {
        StartEmptyBattle(new() { Mode = GamePlayMode.BossRaid });
        WaveManager.SetPace(1.2f);
        Mount.hp = 1;

        Mount.SetUpHitByEnemy();
        RunUntilMenu();

        Assert.Equal(1, Time.Scale);
    }

    /// <summary>
    /// A null name means that only the stored result is checked for that mode, not the analytics
    /// log.
    /// </summary>
    [Theory]
    [InlineData(GamePlayMode.StoryMode, "story_level_quit")]
    [InlineData(GamePlayMode.Endless, "league_game_quit")]
    [InlineData(GamePlayMode.TowerOfTrials, "tower_of_trials_quit")]
    [InlineData(GamePlayMode.BossRaid, "boss_raid_quit")]
    [InlineData(GamePlayMode.InterChange, null)]
    [InlineData(GamePlayMode.ElementalLand, null)]
    [InlineData(GamePlayMode.SurvivalDodging, null)]
    [InlineData(GamePlayMode.TourDeSky, null)]
    public void Every_mode_can_be_left_and_leaves_one_result(GamePlayMode mode, string? reported)
    {
        StartEmptyBattle(new() { Mode = mode });

        Battle.OpenPauseScreen();
        Battle.Quit();
        RunUntilMenu();

        object?[] results =
        [
            Data.dataSubmitScoreStoryMode,
            Data.dataSubmitScoreEndlessMode,
            Data.dataSubmitScoreTowerOfTrials,
            Data.dataSubmitScoreBossRaid,
            Data.dataSubmitScoreDungeonEvent,
        ];
        // Exactly one of the five slots may be filled, so a result stored under a second mode
        // fails as well.
        Assert.Single(results, result => result != null);
        if (reported != null)
            Assert.Contains(ReadLog("analytics"), line => line.Contains(reported));
    }

    [Fact]
    public void A_failed_post_is_offered_again_and_giving_up_leads_to_the_login()
    {
        StartEmptyBattle();

        new ScorePost(Battle).OnFailure(WebserviceHelper.nullResponseError);
        RunSeconds(1);
        // Single also asserts that the offer shows just one cancel button.
        Finger.Tap(UiProbe.Tappables().Single(button => button.Text == Constant.kCancel).Node);

        RunUntil(() => Scenes.CurrentName == SceneNames.Login);
    }

    [Fact]
    public void Battles_in_a_row_behave_alike_and_leave_nothing_behind()
    {
        List<int> kills = [];
        List<(int Routines, int Tweens, int Nodes, int Colliders)> leftovers = [];
        List<WeakReference> battles = [];

        for (var round = 0; round < 3; round++)
        {
            kills.Add(PlayForAWhile(battles));
            leftovers.Add((Scheduler.Running.Count(), Tween.AliveCount, NodeCount(), ColliderCount()));
        }
        // Collects the battles that nothing refers to any longer, so the weak references below
        // show which ones are still held.
        GC.Collect();

        // The counts must match from round to round, not be zero: routines and nodes may remain as
        // long as they don't grow. Tweens and colliders must be gone altogether.
        Assert.Single(leftovers.Distinct());
        Assert.Equal((0, 0), (leftovers[0].Tweens, leftovers[0].Colliders));
        Assert.Single(kills.Distinct());

        // A listener left on anything that lasts would keep its battle alive. Only the latest is still referred to.
        Assert.Equal([false, false, true], battles.Select(battle => battle.IsAlive));
    }

    /// <summary>
    /// Plays about 1800 frames of map 6 and returns the kills. The fixed seed and the aligned
    /// physics step make rounds comparable: with a StepBlend of 0.25, the remaining 0.75 of a step
    /// is run first. The battle is handled only in here and passed on as a weak reference, so the
    /// calling loop doesn't keep it alive.
    /// </summary>
    private static int PlayForAWhile(List<WeakReference> battles)
    {
        // Each battle starts right on a physics step.
        GameLoop.Step((1 - Time.StepBlend) * Time.FixedDelta);
        Rng.Seed(1);
        StartBattle(new() { Map = 6 });
        battles.Add(new(Battle));
        var end = Time.FrameCount + 1800;
        FightUntil(() => Time.FrameCount > end);
        Battle.Quit();
        RunUntilMenu();
        // Gives whatever still runs after the return to the menu time to finish before the caller
        // counts leftovers.
        RunSeconds(2);
        return Tally.numEnemiesKilled;
    }

    /// <summary>
    /// Includes the persistent root, since nodes left there would outlive the battle's scene.
    /// </summary>
    private static int NodeCount() =>
        Scenes.Root.SelfAndDescendants().Concat(Scenes.PersistentRoot.SelfAndDescendants()).Count();

    /// <summary>
    /// One slot is enough for the results, because the test expects none within 1000 units of the
    /// origin.
    /// </summary>
    private static int ColliderCount() => Physics.OverlapCircle(Vector2.Zero, 1000, new Collider[1], Physics.AllLayers);
}
