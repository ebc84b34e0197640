/*
 * Tests data records and small calculations mostly on their own, without going through the
 * service: random streams, frames, reward and pack records, event boards and the offline league.
 * Most tests build a record, call one method on it and compare the result as a tuple or list. Only
 * the stream test saves and restarts the game, to see that a position survives.
 */
namespace Vortelin.Tests;

public sealed class RecordTests : ServiceTest
{
    [Fact]
    public void A_stream_goes_on_where_it_was_after_a_restart()
    {
        static double[] Draw(SeededRandom stream) => [.. Enumerable.Range(0, 200).Select(_ => stream.NextDouble())];
        var first = Draw(RandomProvider.Stream(RandomProvider.ShopEgg));
        DataManager.Save();
        // These numbers are drawn after the save, so the saved position is 200 draws in. After the
        // restart the stream must give them once more.
        var expected = Draw(RandomProvider.Stream(RandomProvider.ShopEgg));

        StartGame();

        Assert.Equal(expected, Draw(RandomProvider.Stream(RandomProvider.ShopEgg)));
        // Another stream has numbers of its own and is not a copy of the first.
        Assert.NotEqual(first, Draw(RandomProvider.Stream(RandomProvider.ShopEquipment)));
    }

    [Fact]
    public void Records_answer_from_what_they_hold()
    {
        Assert.Equal(
            [FrameId.Ice],
            Enum.GetValues<FrameId>()
                .Where(id =>
                {
                    Data.frameData.selectedFrame = FrameId.Ice;
                    return new FrameItemData { id = id }.isEquipped();
                })
        );
        var reward = new RewardInfo(new RewardInfo(ItemInfo.ItemID.gold, 5, claim: true));
        Assert.Equal((ItemInfo.ItemID.gold, 5, true), (reward.reward, reward.quantity, reward.claim));
        var offered = Info.cashShopInfo.weeklyPacks[0];
        var pack = new WSSpecialPack { packageId = offered.packageId, timeLeft = 90 };
        // The duration is looked up in the shop by packageId, and the expiry is the current time
        // plus timeLeft.
        Assert.Equal((offered.duration, Now.AddSeconds(90)), (pack.duration, pack.expireTime));
    }

    [Fact]
    public void Ranges_are_even_and_take_their_bounds_in_either_order()
    {
        var stream = new SeededRandom(3);

        // The bounds are swapped on purpose. For whole numbers the upper one is left out, so 2, 3
        // and 4 share 9000 draws, about 3000 each. The fixed seed makes the counts repeatable.
        var counts = Enumerable.Range(0, 9000).CountBy(_ => stream.Range(5, 2)).ToDictionary();

        Assert.Equal([2, 3, 4], counts.Keys.Order());
        Assert.All(counts.Values, count => Assert.InRange(count, 2800, 3200));
        Assert.InRange(stream.Range(5f, 2f), 2, 5);
        // Equal bounds leave no room to draw from, and the bound itself comes back.
        Assert.Equal(3, stream.Range(3, 3));
    }

    [Fact]
    public void A_board_is_ranked_gains_the_player_and_shows_who_moved()
    {
        var board = new WSEventLeaderboardResponse
        {
            leaderboard =
            [
                new()
                {
                    playerId = "late",
                    score = 50,
                    updatedAtTime = new(2026, 1, 2),
                },
                new()
                {
                    playerId = "early",
                    score = 50,
                    updatedAtTime = new(2026, 1, 1),
                },
                new() { playerId = "best", score = 90 },
            ],
        };

        board.PreprocessData();
        // Run a second time to show that the player isn't added twice.
        board.PreprocessData();
        // These are the former ranks. The change is new minus old: "best" went from 3 to 1, so -2.
        // A row without a former rank gets 0.
        board.GenerateRankChanged([new() { playerId = "best", rank = 3 }, new() { playerId = "early", rank = 2 }]);

        // Equal scores are ordered by time, the earlier one first, and the player, who has no
        // score yet, comes last.
        Assert.Equal(
            [("best", 1, -2), ("early", 2, 0), ("late", 3, 0), (Player.userId, 4, 0)],
            board.leaderboard.Select(row => (row.playerId ?? "", row.rank, row.rankChangedValue))
        );
    }

    [Fact]
    public void Rivals_get_stronger_up_the_board()
    {
        var league = new LeaderboardDataV2();

        league.InitValueOfflineIfNeeded();

        var rivals = Assert.IsType<List<WSLeaderBoardItem>>(league.npcs);
        Assert.Equal(
            (50, "NPC1050", 5, 3),
            (rivals.Count, rivals[0].playerId, rivals[0].level, rivals[0].brivelLevelEvolution)
        );
        Assert.Equal(rivals.Select(row => row.score).OrderDescending(), rivals.Select(row => row.score));
        // Both score ranges run from a number to one below its double.
        Assert.InRange(rivals[0].score, 61600, 123199);
        Assert.InRange(rivals[^1].score, 50, 99);
        Assert.Equal(DayOfWeek.Monday, league.leagueEndDate.DayOfWeek);
    }

    [Theory]
    [InlineData(FrameAvailableState.Hired, 0, FrameId.Ice)]
    [InlineData(FrameAvailableState.Hired, -1, FrameId.None)]
    [InlineData(FrameAvailableState.Owned, -1, FrameId.Ice)]
    public void Only_the_end_of_its_own_hire_takes_a_frame_off(FrameAvailableState state, int secondsLeft, FrameId worn)
    {
        // Hero's hire has always run out, but it isn't worn, so it must not take Ice off. Ice goes
        // only when it is hired itself and below zero: 0 seconds left still keeps it, and an owned
        // frame ignores the time.
        var frames = new FrameData { selectedFrame = FrameId.Ice };
        frames.frames.Add(
            new()
            {
                id = FrameId.Hero,
                availableState = FrameAvailableState.Hired,
                timeLeft = -5,
            }
        );
        frames.frames.Add(
            new()
            {
                id = FrameId.Ice,
                availableState = state,
                timeLeft = secondsLeft,
            }
        );

        frames.RefreshAllFramesState();

        Assert.Equal((worn, FrameAvailableState.None), (frames.selectedFrame, frames.frames[0].availableState));
    }
}
