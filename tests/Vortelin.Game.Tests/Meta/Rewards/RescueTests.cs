/*
 * Plays the rescue minigame, a climb from line to line past hidden bombs, and checks its rewards,
 * its saved state and the revive offered after a death. Enter opens stage 2 from the menu, and
 * Climb then moves the player up with a bomb rate that decides whether bombs go off. BuyRevive
 * answers the offer that follows a death. Several tests restart the game in between and enter
 * again, so what they check afterwards comes from the saved record.
 */
namespace Vortelin.Tests;

public sealed class RescueTests : MenuTest
{
    /// <summary>
    /// The line on which a climb with a bomb rate of 100 first kills the player.
    /// </summary>
    private const int FirstChestLine = 4;

    private static MinigameRescueManager Rescue => MinigameRescueManager.Instance;
    private static MinigameRescueData Record => Data.minigameRescueData;

    [Fact]
    public void Every_stages_rescue_fits_the_climb()
    {
        Enter();
        foreach (var stage in GameInformation.instance.mapStoryModeInfo.listStageInfo.SkipLast(1))
        {
            var info = Assert.IsType<MapRescueInfo>(stage.rescueMinigameInfo);
            Assert.NotNull(info.GetRewardPetModelSprite());
            Assert.NotNull(info.GetRewardPetIcon());
            // The start line has no step of its own, so there is one step fewer than there are
            // lines.
            Assert.Equal(Rescue.NodeLines.Count - 1, info.steps.Count);
            Assert.All(
                Rescue.NodeLines.Skip(1).Zip(info.steps),
                pair =>
                {
                    // Bombs lie on exactly those lines that hide their rewards.
                    Assert.Equal(pair.First.HiddenRewardLine, pair.Second.BombCount > 0);
                    // Bombs and rewards share the nodes of a line. With three nodes and one bomb,
                    // for example, one or two rewards fit.
                    Assert.InRange(pair.Second.rewards.Count, 1, pair.First.Nodes.Count - pair.Second.BombCount);
                }
            );
        }
    }

    [Fact]
    public void A_game_is_taken_up_where_it_was_left_and_pays_each_reward_once()
    {
        Enter();
        var gold = Player.gold;
        Climb(4, bombRate: -1);
        var (place, ahead) = (Rescue.playerPos, RewardsAhead());
        PressBack();
        RunUntil(() => MainMenuScreenController.Current != null);

        RestartGame();
        Enter();
        Assert.Equal(place, Rescue.playerPos);
        Assert.Equal(ahead, RewardsAhead());
        Climb(6, bombRate: -1);

        // The gold was noted before the first climb, so the received rewards must cover both
        // halves of the game, and a reward paid again after the restart would break the sum.
        Assert.Equal(gold + Rescue.receivedRewards.Sum(reward => reward.QuantityOf(ItemInfo.ItemID.gold)), Player.gold);
        Assert.Single(Data.petData.listPetDetail, pet => pet.petType == IPetInfo.PetType.Pet_15);
        Assert.Equal((true, 2, true), (Record.isLastGameWin, Record.lastClearedStageIndex, Record.HasFinishedGame));

        static int[] RewardsAhead() =>
            [.. Rescue.NodeLines.Skip(5).SelectMany(line => line.Nodes).Select(node => node.visibleReward.RewardIndex)];
    }

    [Fact]
    public void The_back_key_closes_the_rules_before_it_leaves()
    {
        Enter();
        Rescue.ShowInfoPanel();
        RunSeconds(1);
        Assert.True(Rescue.infoPanel.ActiveSelf);

        // The toast is up when the back key is pressed, and the press must still reach the rules
        // panel.
        PopupManager.Instance.CreateToast("Nothing to wait for");
        PressBack();
        RunSeconds(1);
        Assert.Equal((false, SceneNames.Minigame), (Rescue.infoPanel.ActiveSelf, Scenes.CurrentName));
        PressBack();
        RunUntil(() => MainMenuScreenController.Current != null);
    }

    [Fact]
    public void A_bought_revive_is_saved_at_once_and_a_second_bomb_loses_the_game()
    {
        Enter();
        Climb(FirstChestLine, bombRate: 100);
        Assert.True(Rescue.confirmPanel.IsActive);
        BuyRevive();
        RunUntil(() => !Rescue.isDie);
        Assert.False(Record.IsGameEndedWithoutConclusion);

        RestartGame();
        Enter();
        // The revive was bought before the restart, so the player must stand alive on the line of
        // the bomb.
        Assert.Equal((false, FirstChestLine), (Rescue.isDie, Rescue.playerPos.y));
        Climb(2, bombRate: 100);
        Assert.False(Rescue.confirmPanel.IsActive);
        // A lost game moves lastClearedStageIndex on to 2 just as a won one does. Climb relies on
        // this to notice the end.
        Assert.Equal((false, 2, true), (Record.isLastGameWin, Record.lastClearedStageIndex, Record.HasFinishedGame));
    }

    [Fact]
    public void An_offer_that_nobody_answered_comes_back_and_is_still_the_only_one()
    {
        Enter();
        Climb(FirstChestLine, bombRate: 100);
        RestartGame();
        // The player is dead, yet the game does not count as over while the offer is unanswered.
        Assert.False(Record.IsGameEndedWithoutConclusion);

        Enter();
        RunUntil(() => Rescue.confirmPanel.IsActive && !Rescue.DisableUI);
        BuyRevive();
        RunUntil(() => !Rescue.isDie && !Rescue.DisableUI);
        Finger.Tap("OK");
        RunSeconds(0.5f);
        Climb(2, bombRate: 100);
        Assert.False(Rescue.confirmPanel.IsActive);
        Assert.Equal((false, 2, true), (Record.isLastGameWin, Record.lastClearedStageIndex, Record.HasFinishedGame));
    }

    [Fact]
    public void A_revive_paid_for_as_the_game_is_killed_counts()
    {
        Enter();
        Climb(FirstChestLine, bombRate: 100);
        // The purchase is reported directly and the game started again with no frame run in
        // between, so the revive must be kept by the purchase call itself.
        IAPManager.instance.OnPurchaseCompleted(new(Products.RescueRevive, "just before the end", Clock.UtcNow));
        StartGame();
        Enter();
        Assert.Equal((false, FirstChestLine), (Rescue.isDie, Rescue.playerPos.y));
    }

    [Fact]
    public void The_offer_gives_way_to_the_caged_pet_while_its_button_is_held_or_until_a_second_tap_or_the_back_key()
    {
        Enter();
        Climb(FirstChestLine, bombRate: 100);
        RunSeconds(0.2f);
        var button = Assert.Single(Scenes.FindAll<RescueLookButton>());
        // Until the button can be reached there is no point to tap, and the press below would fall
        // back to the default position.
        RunUntil(() => UiProbe.PointToTap(button.Node) != null);

        // The finger lets go either by lifting or by sliding off the button. After sliding it is
        // still down, which is why a Release follows the loop.
        foreach (var letGo in new[] { Finger.Release, () => Finger.Move(new(0, 500)) })
        {
            Finger.Press(UiProbe.PointToTap(button.Node) ?? default);
            RunSeconds(1);
            Assert.Equal(0, Rescue.confirmPanelContent.Alpha);
            letGo();
            RunSeconds(1);
            Assert.Equal(1, Rescue.confirmPanelContent.Alpha);
        }
        Finger.Release();

        // Taps switch the offer off and on. The odd number of them leaves it hidden, so the back
        // key has something to bring back.
        foreach (var alpha in new[] { 0, 1, 0 })
        {
            Finger.Tap(button);
            RunSeconds(1);
            Assert.Equal(alpha, Rescue.confirmPanelContent.Alpha);
        }
        Rescue.OnBackPressed();
        RunSeconds(1);
        Assert.Equal(1, Rescue.confirmPanelContent.Alpha);
    }

    [Fact]
    public void A_revived_player_climbs_on_and_a_dead_one_cannot()
    {
        Enter();
        Climb(FirstChestLine, bombRate: 100);
        Rescue.On_ConfirmPanel_Pressed();
        // The move is called directly instead of tapped, so the refusal has to come from the move
        // itself and not from a panel lying over the island.
        Rescue.PlayerMoveTo(Rescue.CurrentNode.NextNodes[0]);
        Assert.Equal(FirstChestLine, Rescue.playerPos.y);

        Rescue.On_ConfirmPanel_Pressed();
        BuyRevive();
        RunUntil(() => !Rescue.isDie && !Rescue.DisableUI);
        PressBack();
        TopPopup?.Close();
        RunSeconds(0.5f);
        Climb(1, bombRate: 100);
        Assert.Equal(FirstChestLine + 1, Rescue.playerPos.y);
    }

    [Fact]
    public void A_scroll_that_has_nowhere_to_go_leaves_the_map_free_to_drag()
    {
        Enter();
        // Right after entering there is no distance to scroll. The call reports this with false
        // and must not leave the map locked.
        Assert.False(Rescue.ScrollMapToPlayer(lockMapScroll: true));
        Assert.True(Rescue.mapScrollRect.Vertical);
    }

    /// <summary>
    /// Marks stage 1 as cleared and selects stage 2, so a later lastClearedStageIndex of 2 shows
    /// that the game was concluded. Returns once the screen accepts input, because taps made
    /// earlier could be lost.
    /// </summary>
    private static void Enter()
    {
        OpenMenu();
        (Record.lastClearedStageIndex, Record.SelectedStageIndex) = (1, 2);
        SceneLoader.Instance.LoadLevel(SceneNames.Minigame);
        RunUntil(() => MinigameRescueManager.Current is { StageID: > 0, DisableUI: false });
    }

    private static void BuyRevive()
    {
        Rescue.OnRevivePressed();
        AgreeToBuy();
        RunSeconds(1);
    }

    /// <summary>
    /// Taps the first next island for the given number of lines, with the bomb rate set on every
    /// line beforehand. The tests use -1 to survive the climb and 100 to be hit by the first bomb.
    /// </summary>
    private static void Climb(int lines, int bombRate)
    {
        // Copies, since the tables outlive the test.
        foreach (var line in Rescue.NodeLines)
            line.stepInfo = new()
            {
                BombCount = line.stepInfo.BombCount,
                rewards = line.stepInfo.rewards,
                BombExplodeRate = bombRate,
            };
        for (var line = 0; line < lines; line++)
        {
            // The caged pet does for its island.
            var island = Rescue.CurrentNode.NextNodes[0];
            if (island.petImage is { } pet)
                Finger.Tap(pet.Node.Rect.ScreenArea.PointAt(new(0.5f, 0.8f)));
            else
                Finger.Tap(island.button);
            // A concluded game need not give the controls back, so the change of
            // lastClearedStageIndex, which Enter set to 1, also ends the wait.
            RunUntil(() => !Rescue.DisableUI || Record.lastClearedStageIndex > 1);
        }
    }
}
