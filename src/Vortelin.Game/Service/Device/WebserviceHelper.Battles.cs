namespace Vortelin.Game;

// Starting battles, reviving and posting story and boss-raid scores, answered on the device. Rewards in a reply are
// already credited; a price is answered as the balance after paying, which the caller stores.
public partial class WebserviceHelper
{
    /// <summary>Takes the stamina of an endless battle.</summary>
    public void StartGame(Action<bool, WSError?, WSStartGameResponse> onFinished) =>
        StartGame(Info.endlessModeInfo.energyCost, onFinished);

    public void StartGame(int stamina, Action<bool, WSError?, WSStartGameResponse> onFinished)
    {
        Player.ConsumeStamina(stamina);
        Answer(
            onFinished,
            new()
            {
                gameId = $"{GameSetting.gamePlayMode}",
                gold = Player.gold,
                staminaInfo = Player.staminaInfo,
            }
        );
    }

    /// <summary>Takes no stamina.</summary>
    public void StartGameStoryMode(Action<bool, WSError?, WSStartGameStoryModeResponse>? onFinished) =>
        Answer(
            onFinished,
            new() { gameId = nameof(GameSetting.GamePlayMode.StoryMode), staminaInfo = Player.staminaInfo }
        );

    /// <param name="diamondNeedToRevive">The price that the revive panel shows.</param>
    public void Revive(int diamondNeedToRevive, Action<bool, WSError?, WSReviveResponse>? onFinished) =>
        Answer(onFinished, new() { diamond = Player.diamond - diamondNeedToRevive });

    /// <summary>Keeps the map's high score and, on its first win, credits its rewards.</summary>
    public void PostScoreStoryMode(
        CollectionInfo collectionInGame,
        bool isWin,
        Action<bool, WSError?, WSPostScoreStoryModeResponse>? onFinished
    )
    {
        Data.todayGamePlayCount++;
        if (TestGamePlay.IsTestBattle)
        {
            Answer(onFinished, TestReplies.Story(collectionInGame.score, isWin));
            return;
        }

        var story = Data.storyModeData;
        var index = Math.Min(story.CurrentMapSelected, story.highScore.Count - 1);
        var reply = new WSPostScoreStoryModeResponse { highScore = story.highScore[index] };
        story.highScore[index] = Math.Max(reply.highScore, collectionInGame.score);

        if (isWin && story.CurrentMapSelected == story.currentMap)
        {
            var oldLevel = Player.level;
            reply.rewards = CreditBattleRewards(story.mapInfoSelected?.rewards ?? [], collectionInGame);
            reply.levelUpRewards = LevelUpRewards(oldLevel, Player.level);
        }
        Answer(onFinished, reply);
    }

    /// <summary>Pays boss coins for the health bars broken, keeps the day's high score and saves.</summary>
    public void PostScoreBossRaid(
        CollectionInfo collectionInGame,
        Action<bool, WSError?, WSPostScoreStoryModeResponse>? onFinished
    )
    {
        Data.todayGamePlayCount++;
        var oldLevel = Player.level;
        var coins = collectionInGame.BossRaidMultiplier * Info.bossRaidInfo.BossCoinPerHealthBar;

        // A week that ended during the raid must not take what the raid brings.
        BossRaidStorage.Instance.Data.CheckForRefresh();
        var board = BossRaidStorage.Instance.Data.LeaderBoardData;
        var reply = new WSPostScoreStoryModeResponse
        {
            rewards = coins > 0 && ReceiveReward(new(ItemInfo.ItemID.bossRaidCoin, coins)) is { } paid ? [paid] : [],
            levelUpRewards = LevelUpRewards(oldLevel, Player.level),
            highScore = board.HighScore,
        };
        if (reply.highScore < collectionInGame.score)
            board.HighScore = collectionInGame.score;
        DataManager.Save();
        BossRaidStorage.Instance.Save();

        var team = Data.cachedBestBossRaidTeam = BetterTeam(Data.cachedBestBossRaidTeam, collectionInGame.score);
        if (Services.Device.IsReachable)
        {
            PostBossRaidData(
                Player.level,
                team,
                (ok, _, _) =>
                {
                    if (ok && Data.cachedBestBossRaidTeam == team)
                        Data.cachedBestBossRaidTeam = null;
                }
            );
        }
        Answer(onFinished, reply);
    }

    /// <summary>Credits one reward and returns the entry to list for it; null for a mount. A pet is kept as given.</summary>
    public WSRewardData? ReceiveReward(WSRewardData reward)
    {
        if (reward.AsPet is not { } pet)
            return CreditBattleRewards([reward], tally: null).FirstOrDefault();
        RewardClaim.Keep(reward);
        return WSRewardData.OfPet(pet, reward.petCount);
    }

    /// <summary>Credits a battle's rewards, and lists them as the player gets them.</summary>
    private static List<WSRewardData> CreditBattleRewards(IEnumerable<WSRewardData> rewards, CollectionInfo? tally)
    {
        var claim = new RewardClaim(RewardRoute.Battle, MailDetail.MailType.Event);
        claim.CreditAnew(rewards.Select(reward => new WSRewardData(reward)));
        if (tally != null)
            tally.hasSentMail |= claim.HasSentMail;
        return claim.Given;
    }

    /// <summary>The row still waiting to be accepted by the service, unless this battle beat it.</summary>
    private static WSLeaderBoardItem BetterTeam(WSLeaderBoardItem? pending, int score) =>
        pending != null && pending.score >= score
            ? pending
            : WSLeaderBoardItem.GenerateLeaderboardItemOfCurrentUser(score);
}
