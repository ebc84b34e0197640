/*
 * Checks how experience becomes level-up screens in the menu, by whichever route it comes, and
 * what those screens wait for. The tests gain experience through an entry of Sources, the
 * inventory or Player.AddExp, then let game time run and read Hub.TopKey, the key of the screen on
 * top, which is empty when none is open. DismissUntil moves a test forward by closing level-up
 * screens until a condition holds, and WatchEveryLevel uses it to follow a whole series and its
 * diamonds. The constructor fixes the start at level 4 with no experience, which the expected
 * numbers rest on.
 */
using ItemID = Vortelin.Game.ItemInfo.ItemID;

namespace Vortelin.Tests;

/// <summary>Every level reached is shown on a screen of its own, which gives its rewards once.</summary>
public class LevelUpTests : MenuTest
{
    /// <summary>
    /// From level 4 this makes levels 5, 6 and 7, so three screens are expected.
    /// </summary>
    private const int Levels = 3;

    /// <summary>
    /// The keys are repeated as inline data of the theory below, so a renamed source must be
    /// renamed there too. The other tests use "a mission" as the plain way to gain experience with
    /// the menu open.
    /// </summary>
    private static readonly Dictionary<string, Action<int>> Sources = new()
    {
        ["mail"] = exp =>
        {
            Data.mailBoxData.CreateAndAddNewMail("", MailDetail.MailType.Event, new WSRewardData(ItemID.exp, exp), 60);
            // The mail is taken from the end of the list, so this relies on new mails being
            // appended.
            Data.mailBoxData.ClaimMail(Data.mailBoxData.listMails[^1], _ => { });
        },
        ["yesterday's missions"] = exp =>
        {
            // The reward is replaced before the mission is completed, and the reset then comes
            // while nothing has claimed it.
            var mission = Data.missionData.dailyMissions[0];
            mission.GetMissionInfo()?.rewards = [new(ItemID.exp, exp)];
            mission.ForceComplete();
            Data.missionData.ResetDailyMission();
        },
        ["a mission"] = exp =>
        {
            // The inventory changes the data, and the two calls on the Hub then let the open menu
            // react to it.
            Data.inventoryData.AddStackableItem(ItemID.exp, exp);
            Hub.ShowEffectAndGainExp(exp, Vector2.Zero);
            Hub.UpdateCashValue();
        },
    };

    public LevelUpTests()
    {
        MenuCheats.Advance(maps: 20, level: 4);
        MenuCheats.StartSeason();
        Player.exp = 0;
    }

    /// <summary>
    /// Sums the cost of leaving levels 4, 5 and 6 and adds 5, so a player who starts at level 4
    /// with nothing ends at level 7 with 5 points over. The tests look for that remainder in the
    /// bar.
    /// </summary>
    private static int ExpForLevels => Enumerable.Range(4, Levels).Sum(Info.GetExpForLevel) + 5;

    [Theory]
    [InlineData("mail")]
    [InlineData("yesterday's missions")]
    [InlineData("a mission")]
    public void Levels_reached_in_the_menu_are_shown_in_turn(string source)
    {
        OpenMenu();
        // Read before the gain, because WatchEveryLevel adds the rewards to this balance itself.
        var diamonds = Player.diamond;
        Sources[source](ExpForLevels);
        WatchEveryLevel(diamonds);

        Assert.Equal($"{4 + Levels}", Hub.levelBar.txtLevel.Text);
        Assert.StartsWith("5/", Hub.levelBar.txtExp.Text);
    }

    [Fact]
    public void Levels_reached_elsewhere_wait_for_the_menu_even_over_a_restart()
    {
        Data.inventoryData.AddStackableItem(ItemID.exp, ExpForLevels);
        // Read after the gain, with the rewards still expected on top: they come with the screens,
        // after the restart.
        var diamonds = Player.diamond;
        RestartGame();
        MenuCheats.SkipIntroductions();
        LoadMenu();
        WatchEveryLevel(diamonds);

        // A second restart shows that levels already presented were also struck from the saved
        // list.
        RestartGame();
        OpenMenu();
        Assert.Empty(Player.levelsReached);
    }

    [Fact]
    public void The_books_last_piece_is_shown_though_a_level_without_one_came_with_it()
    {
        Player.level = 48;
        OpenMenu();
        // Pays for two levels at once, 48 to 49 and 49 to 50, so both wait in the queue together.
        Sources["a mission"](Info.GetExpForLevel(48) + Info.GetExpForLevel(49));
        DismissUntil(() => Shows("Page 12/12"));
        RunSeconds(4);
        Assert.All(
            Hub.GetScreen<StoryBookController>(UIKeys.StoryBook).pages[^1].pieceCtrls,
            piece => Assert.Equal((true, 1), (piece.image.Enabled, piece.image.Alpha))
        );

        PressBack();
        // The book interrupts the series without ending it: the screen for level 50 must still
        // follow.
        DismissUntil(() => Scenes.Find<LevelUpPanelController>()?.txtNewLevel.Text == "50");
        DismissUntil(() => Hub.TopKey == "");
    }

    [Theory]
    [InlineData(-1, true)]
    [InlineData(5, false)]
    public void Only_a_bar_that_lacked_stamina_is_called_refilled(int stamina, bool isRefilled)
    {
        OpenMenu();
        // One point below the maximum counts as refilled, while five above it leaves nothing to
        // refill.
        Player.staminaInfo.stamina = Player.maxStamina + stamina;
        Sources["a mission"](Info.GetExpForLevel(Player.level));
        DismissUntil(() => Hub.TopKey == UIKeys.LevelUp);
        RunSeconds(1);
        Assert.Equal(isRefilled, Shows("refilled"));
    }

    [Fact]
    public void A_level_reached_during_a_conversation_is_shown_after_it()
    {
        OpenMenu();
        Dialogue_Manager.StartShowDialogueList(Info.dialogueLeagueTutorial);
        Sources["a mission"](Info.GetExpForLevel(Player.level));
        RunSeconds(4);
        // The level has been recorded but not shown, since the conversation is still going on.
        Assert.Equal(("", 1), (Hub.TopKey, Player.levelsReached.Count));

        // At most 40 taps half a second apart, so a conversation that doesn't end fails the
        // assertion below instead of hanging the test.
        for (var taps = 0; taps < 40 && Dialogue_Manager.instance.IsPlaying; taps++)
        {
            Finger.Tap(Screen.Size / 2);
            RunSeconds(0.5f);
        }
        RunSeconds(1);
        Assert.Equal(UIKeys.LevelUp, Hub.TopKey);
    }

    [Fact]
    public void A_screen_that_was_closing_as_a_level_was_reached_stays_closed()
    {
        OpenMenu();
        Show(UIKeys.Mailbox);
        Player.AddExp(Info.GetExpForLevel(Player.level));
        Input.SendKey(Key.Back);
        // A few frames leave the mailbox part of the way through closing when the level is
        // announced by hand.
        RunFrames(5);
        Hub.levelBar.onLevelUp?.Invoke(Player.level);
        DismissUntil(() => Hub.TopKey == UIKeys.LevelUp);
        DismissUntil(() => Hub.TopKey != UIKeys.LevelUp);
        RunSeconds(1);
        Assert.Equal("", Hub.TopKey);
    }

    [Fact]
    public void A_level_waits_for_the_answer_to_a_question_that_may_close_the_screen_beneath()
    {
        OpenMenu();
        Home.OnEggBtn();
        // Agreeing closes the egg panel under the question, so a level-up screen opened earlier
        // would have its stack changed beneath it.
        PopupManager.Confirm("Close the nest?", () => Hub.GuiEggPanel?.OnHide());
        Sources["a mission"](Info.GetExpForLevel(Player.level));
        RunSeconds(4);
        // The question is a popup and doesn't count in TopKey, which still names the panel
        // beneath.
        Assert.Equal(UIKeys.EggPanel, Hub.TopKey);

        Finger.Tap(Assert.IsType<PopupDialogController>(TopPopup).objButtonSubmit);
        DismissUntil(() => Hub.TopKey == UIKeys.LevelUp);
        DismissUntil(() => Hub.TopKey != UIKeys.LevelUp);
        RunSeconds(1);
        Assert.Equal("", Hub.TopKey);
    }

    [Fact]
    public void A_level_is_shown_over_the_place_that_the_player_was_going_to()
    {
        OpenMenu();
        Hub.homePanel.OnEggBtn();
        RunSeconds(1);
        Player.AddExp(Info.GetExpForLevel(Player.level));
        Hub.GuiEggPanel?.OnGoToBtn();
        RunSeconds(3);
        Assert.Equal(UIKeys.LevelUp, Hub.TopKey);
        DismissUntil(() => Hub.TopKey != UIKeys.LevelUp);
        RunSeconds(1);
        Assert.Equal(UIKeys.LeaderboardLeague, Hub.TopKey);
    }

    /// <summary>
    /// Expects the screens for levels 5 to 7 in order, with the diamonds of each paid by the time
    /// it is seen. The amounts come from the game's own reward table, so changed rewards need no
    /// change here.
    /// </summary>
    private static void WatchEveryLevel(int diamonds)
    {
        for (var level = 5; level < 5 + Levels; level++)
        {
            DismissUntil(() => Scenes.Find<LevelUpPanelController>()?.txtNewLevel.Text == $"{level}");
            var rewards = Info.levelUpInfos.GenerateLevelUpReward(level, Data.mountData.originalMountType);
            diamonds += rewards.Where(reward => reward.infoId == ItemID.diamond).Sum(reward => reward.quantity);
            Assert.Equal(diamonds, Player.diamond);
        }
        DismissUntil(() => Hub.TopKey != UIKeys.LevelUp);
        // Three more seconds would reveal a late screen or a second payment.
        RunSeconds(3);
        Assert.Equal(("", diamonds), (Hub.TopKey, Player.diamond));
    }

    /// <summary>
    /// Tries up to 20 times, 0.7 seconds apart, or 14 seconds of game time, and fails if the
    /// condition still doesn't hold. The back key is pressed only over a level-up screen, so a test
    /// has to close other screens itself.
    /// </summary>
    private static void DismissUntil(Func<bool> condition)
    {
        for (var tries = 0; tries < 20 && !condition(); tries++)
        {
            RunSeconds(0.7f);
            // The condition is checked again after the wait, so that the screen a test is looking
            // for isn't dismissed as soon as it appears.
            if (!condition() && Hub.TopKey == UIKeys.LevelUp)
                PressBack();
        }
        Assert.True(condition());
    }
}
