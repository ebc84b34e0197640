/*
 * Tests the screens around the leagues: the weekly league, the trophy league, the rank-up and the
 * rows and cards they are made of. Tests of whole screens set up services and data first, start
 * the game, open the menu and a screen, then run game time and look at nodes, texts and mails. A
 * service can be replaced through AdjustServices, which takes effect at the next start:
 * FixedService gives one reply to all requests, and Lacking fails a single page. Smaller tests
 * create a row or card from its template, or call a rule directly.
 */
namespace Vortelin.Game.Tests;

public sealed class LeagueScreenTests : MenuTest
{
    [Fact]
    public void A_week_that_ends_on_screen_mails_its_prizes_once_and_equipment_piece_by_piece()
    {
        MenuCheats.Advance(maps: 15, level: 6);
        OpenMenu();
        Data.bestScoreInWeek2 = 30_000;
        // Replaces the prizes of the tier this score belongs to, so the number of mails is known.
        Leagues.TierOfScore(30_000).rewards =
        [
            WSRewardData.OfEquipment(new(), count: 2),
            new(ItemInfo.ItemID.gold, 500),
        ];
        Show(UIKeys.LeaderboardLeague);
        var mails = Data.mailBoxData.listMails.Count;

        TestClock.Move(TimeSpan.FromDays(7));
        RunSeconds(10);

        // Two mails for the two pieces of equipment and one for the gold.
        Assert.Equal(mails + 3, Data.mailBoxData.listMails.Count);
        // The result counts as collected, so it can't be paid again later.
        Assert.False(Data.leaderboardDataV2.hasReward);
    }

    [Fact]
    public void After_a_trophy_season_the_next_is_counted_down_and_then_opens()
    {
        OpenMenu();
        Show(LeagueLeaderboardPanelController.ScreenKey);
        var screen = Hub.GetScreen<LeagueLeaderboardPanelController>(LeagueLeaderboardPanelController.ScreenKey);
        Assert.True(screen.panelLeaderboard.ActiveSelf);
        var rival = screen.Node.GetAllInChildren<LeaderboardRowController>().First(row => row.Node.IsActive);
        rival.OnClick();
        RunSeconds(1);
        // The profile must show the name by the same rule as the row that was tapped.
        Assert.Equal(Leagues.NameOn(rival.item), Scenes.Find<ViewPlayerInfoController>()?.txtName.Text);
        PressBack();

        TestClock.Move(TimeSpan.FromDays(1));
        RunSeconds(2);
        // One day on, the season is over and the screen counts down to the next Monday.
        Assert.True(screen.panelEndOfSeason.ActiveSelf && screen.nextSeasonTimeLeftContainer.ActiveSelf);
        var left = DateTimeHelper.GetNextMondayOfWeek() - Now;
        Assert.StartsWith($"{left.Days}d", screen.txtTimeLeftNextSeason.PlainText);

        // Moves exactly to the start of the next season; the screen must notice it while open.
        TestClock.Move(left);
        RunSeconds(2);
        Assert.True(screen.panelLeaderboard.ActiveSelf);
        Assert.False(screen.panelEndOfSeason.ActiveSelf);
    }

    [Fact]
    public void Prizes_of_the_trophy_league_outlast_the_game_until_each_has_been_shown()
    {
        const string Reply = """
            {"s":200,"data":{"version":4,"dailyMatchResult":{"rankMe":1,"me":{"currentSeasonLeague":1}},
            "seasonResult":{"me":{"currentSeasonLeague":1},"rewards":[{"item":{"infoId":1,"quantity":500}}]}}}
            """;
        AdjustServices = services => services with { Http = new FixedService(Reply) };
        // Both visits receive the same reply, yet only one entry may be kept.
        for (var visit = 0; visit < 2; visit++)
        {
            RestartGame();
            MenuCheats.Advance(maps: 15, level: 6);
            OpenMenu();
            RunUntil(() => Home.finishedLoadLeagueReward);
        }
        Assert.Single(Home.listLeagueRewards);

        // The league's screen pays the first result as it shows it, and the game is closed under it.
        AdjustServices = services => services with { Http = new FixedService(null) };
        List<int> paid = [];
        // With the service gone, prizes can only come from the save. Each visit restarts the game,
        // so this also shows what was saved as paid.
        for (var visit = 0; visit < 3; visit++)
        {
            RestartGame();
            OpenMenu();
            RunSeconds(1);
            var mails = Data.mailBoxData.listMails.Count;
            Show(LeagueLeaderboardPanelController.ScreenKey);
            RunSeconds(1);
            paid.Add(Data.mailBoxData.listMails.Count - mails);
        }

        // The first visit pays at least one mail, the second the one that remained, and the third
        // nothing. The counts are shown on failure.
        Assert.True(paid is [> 0, 1, 0], string.Join(' ', paid));
    }

    [Fact]
    public void Without_the_seasons_prizes_the_trophy_league_still_opens()
    {
        // Wraps the service in use, so that all other pages still answer.
        AdjustServices = services => services with { Http = new Lacking(services.Http, "/game/league") };
        RestartGame();
        OpenMenu();
        Data.bestScoreInWeek2 = 77;
        Show(LeagueLeaderboardPanelController.ScreenKey);
        // Leaves ample time for the failing request to be given up.
        RunSeconds(60);
        var screen = Hub.GetScreen<LeagueLeaderboardPanelController>(LeagueLeaderboardPanelController.ScreenKey);
        Assert.Equal((true, false), (screen.panelLeaderboard.ActiveSelf, LoadingCanvas.Instance.IsShowing));
        Assert.False(DataManager.didLoadSeasonPrize);
        // The board is empty, and says nothing about the player's week.
        Assert.Equal(77, Data.bestScoreInWeek2);
    }

    /// <summary>
    /// A league row offers no sending at all. A friend's row does, but can be tapped only if that
    /// friend can receive stamina.
    /// </summary>
    [Theory]
    [InlineData(LeaderboardRowController.RowType.League, true, false, false)]
    [InlineData(LeaderboardRowController.RowType.Friend, false, true, false)]
    [InlineData(LeaderboardRowController.RowType.Friend, true, true, true)]
    public void Only_a_friend_who_can_receive_stamina_can_be_sent_some(
        LeaderboardRowController.RowType type,
        bool canReceive,
        bool isOffered,
        bool isClickable
    )
    {
        var row = LeagueRows.Ranked.Create();
        row.btnSendEnergy = Content.Kit.Tappable(Content.Kit.Icon());
        // The arrow starts hidden, so SetData must be what shows it.
        row.rightArrow = Content.Kit.Stack().Hidden();

        row.SetData(type, new() { playerId = "friend", canReceiveStamina = canReceive }, showTrophyForMe: false);

        Assert.Equal(isOffered, row.btnSendEnergy.Node.ActiveSelf);
        Assert.Equal(isClickable, row.btnSendEnergy.Interactable && row.rightArrow.ActiveSelf);
    }

    [Fact]
    public void A_seasons_monster_shows_its_portrait()
    {
        var monster = new MonsterInfoItem { avatarPath = "Portraits/Veza" };
        var badge = LeagueRows.FeaturedMonster.Create();
        badge.SetData(monster);
        // Asks for a sprite that isn't null first, as two missing pictures would be equal as well.
        Assert.True(badge.icon.Sprite is { } shown && shown == monster.avatar);
    }

    [Fact]
    public void A_new_best_climbs_the_old_table_and_renumbers_the_rows_it_passes()
    {
        OpenMenu();
        Data.bestScoreInWeek2 = 9000;
        ApplicationManager.instance.GenerateLeaderboard(null);
        var table = Data.leaderboardDataV2.leaderboards;
        var ranking = Content.LeagueRows.SlidingList();
        Content.Kit.Canvas(Hub.Node.AddChild("Board")).Node.Add(ranking);
        // Lays out the table as it stood before the new score, which gives the climb its starting
        // place.
        ranking.LayOutRows(table, isRankUp: false, animated: false);

        // One point more than the second row has, so the player should end in second place.
        ranking.ShowNewScoreInOldPlace(table[1].score + 1, isRankUp: true);
        ranking.StartRoutine(ranking.ShowRankUpThenNewOpponent(isLoading: () => true, () => { }));
        RunSeconds(3);

        // The order of the children needn't be the order on screen, so the rows are sorted by
        // height, the topmost first.
        var rows = ranking
            .rowContainer.Node.Children.OrderByDescending(row => row.Rect.AnchoredPosition.Y)
            .Select(row => row.Require<LeaderboardRowV2Controller>())
            .ToList();
        Assert.True(rows[1].item.isMe());
        // The rows passed must take new numbers, so that ranks 1 to 17 read downwards without a
        // gap or a repeat.
        Assert.Equal(Enumerable.Range(1, 17).Select(rank => $"{rank}"), rows.Select(row => row.parts.txtRank.Text));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(4)]
    public void The_rank_up_ends_with_the_player_over_those_beaten(int count)
    {
        OpenMenu();
        // Four rows are handed over whatever the count, so the screen must hide those not beaten.
        List<WSLeaderBoardItem> below =
        [
            .. Enumerable.Range(0, 4).Select(i => new WSLeaderBoardItem { playerId = $"{i}" }),
        ];
        Hub.TriggerShowUI(
            UIKeys.RankUp,
            new RankUpUIData
            {
                wsRankChanged = new()
                {
                    rankMe = 7,
                    me = WSLeaderBoardItem.GenerateLeaderboardItemOfCurrentUser(900),
                    fourBelow = below,
                    placesGained = count,
                },
            }
        );
        // Long enough for the animation to end, as the rows are judged by where they come to rest.
        RunSeconds(5);

        var screen = Hub.GetScreen<EndlessModeRankUpController>(UIKeys.RankUp);
        var fromTheTop = screen
            .below4Rows.Append(screen.myRow)
            .Where(row => row.Node.IsActive)
            .OrderByDescending(row => row.Node.Rect.WorldArea.Top);
        // The player stands at rank 7 above the beaten: with a count of 4 the ranks are 7 to 11,
        // with 0 only 7.
        Assert.Equal(Enumerable.Range(7, count + 1), fromTheTop.Select(row => row.item.rank));
        Assert.Equal(count, Texts.Count(text => text == "Beaten!"));
    }

    [Fact]
    public void A_league_pays_only_pets_and_gear_that_exist_and_no_heaps_of_them()
    {
        const IPetInfo.PetType Pet = IPetInfo.PetType.Pet_05;
        const ItemInfo.ItemID Piece = ItemInfo.ItemID.Equipment_Weapon_03;
        WSRewardData[] due = [Pets(Pet, 1), Gear(Piece, 20)];
        // None of a thing, 21 of it, and kinds that don't exist are all refused, while 20 is still
        // allowed.
        WSRewardData[] wrong =
        [
            Pets(Pet, 0),
            Pets(Pet, 21),
            Pets((IPetInfo.PetType)9999, 1),
            Gear(Piece, 21),
            Gear(0, 0),
        ];

        // The wrong ones come first, so the good ones must be picked out, and in their order.
        Assert.Equal(due, Leagues.Sound([.. wrong, .. due]));

        static WSRewardData Pets(IPetInfo.PetType type, int count) =>
            WSRewardData.OfPet(new WSPetDetail { petType = type }, count);

        static WSRewardData Gear(ItemInfo.ItemID kind, int count) =>
            WSRewardData.OfEquipment(new WSEquipmentDetail { infoId = kind }, count);
    }

    [Fact]
    public void A_card_shows_whatever_numbers_and_markup_another_player_sends()
    {
        OpenMenu();
        // Numbers far beyond the usual, as another player's data may hold anything; showing them
        // must not throw.
        var line = new WSLeaderBoardItem
        {
            name = "<b>Eve",
            vipLevel = 999,
            brivelType = 77,
            leftPetType = 3,
            leftPetLevelEvolution = 99,
            hatType = 123456,
        };

        Content.PlayerCard.Template.Create().Show(line);
        RunSeconds(1);

        // The tag is part of the text shown, so it isn't taken as markup.
        Assert.Contains("<b>Eve", Texts);
    }

    [Fact]
    public void The_players_own_card_wears_the_crown_of_their_vip_level()
    {
        OpenMenu();
        // Set before the card's line is generated, since the line is made from the player's data.
        Data.playerData.vipData.vipLevel = 5;
        var card = Content.PlayerCard.Template.Create();

        card.Show(WSLeaderBoardItem.GenerateLeaderboardItemOfCurrentUser(100));

        // The level is itself the index into the sprites.
        Assert.Same(card.vipLevelSprites[5], card.imgVipLevel.Sprite);
    }

    /// <summary>
    /// No reply and a web page instead of JSON are the two ways to break. The weekly league and the
    /// raid fall back on generated rivals, whose names are looked for; the trophy league has none
    /// and shows a message.
    /// </summary>
    [Theory]
    [InlineData(UIKeys.LeaderboardLeague, null, "NPC")]
    [InlineData(UIKeys.LeaderboardLeague, "<html>", "NPC")]
    [InlineData(UIKeys.BossRaidPanel, null, "GuEst")]
    [InlineData(UIKeys.BossRaidPanel, "<html>", "GuEst")]
    [InlineData(LeagueLeaderboardPanelController.ScreenKey, null, "can't be reached")]
    [InlineData(LeagueLeaderboardPanelController.ScreenKey, "<html>", "can't be reached")]
    public void With_a_broken_service_a_board_opens_or_says_why_not(string screen, string? reply, string shown)
    {
        AdjustServices = services => services with { Http = new FixedService(reply) };
        RestartGame();
        // The raid's board needs its unlock level to open.
        MenuCheats.Advance(maps: 15, Info.bossRaidUnlockLevel);
        OpenMenu();

        Show(screen);

        RunUntil(() => Shows(shown));
        Assert.False(LoadingCanvas.Instance.IsShowing);
    }

    /// <summary>
    /// A player with 500 in third place has 700 next, the lowest score above; a player leading with
    /// 900 has nobody above and gets their own row.
    /// </summary>
    [Theory]
    [InlineData(2, 700)]
    [InlineData(0, 900)]
    public void The_next_to_pass_is_the_lowest_score_above_the_player_or_the_player(int ownPlace, int score)
    {
        List<WSLeaderBoardItem> table =
        [
            .. new[] { 900, 700, 500 }.Select(points => new WSLeaderBoardItem
            {
                score = points,
                playerId = $"{points}",
            }),
        ];
        // Puts the player in place of a row but keeps its score, so the table stays in order.
        table[ownPlace] = WSLeaderBoardItem.GenerateLeaderboardItemOfCurrentUser(table[ownPlace].score);

        Assert.Equal(score, GuiLeaguePanelControl.NextToPass(table)?.score);
    }

    /// <summary>A service that has all pages but one.</summary>
    private sealed class Lacking(HttpMessageHandler service, string page) : DelegatingHandler(service)
    {
        /// <summary>
        /// Fails through the returned task, as a lost connection does. A request without an address
        /// is passed on, since the comparison with null is false.
        /// </summary>
        protected override Task<HttpResponseMessage> SendAsync(
            HttpRequestMessage request,
            CancellationToken cancellationToken
        ) =>
            request.RequestUri?.AbsolutePath.EndsWith(page) == true
                ? Task.FromException<HttpResponseMessage>(new HttpRequestException("No route"))
                : base.SendAsync(request, cancellationToken);
    }
}
