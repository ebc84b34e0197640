namespace Vortelin.Game;

/// <summary>What the weekly league and the trophy league have in common.</summary>
public static class Leagues
{
    private const int MostRewards = 20;

    /// <summary>Eggs, pets and pieces come in a mail each.</summary>
    private const int MostPieces = 20;
    private const int MostOfAnItem = 1_000_000;

    public static List<SeasonV2PrizeItem> WeeklyTiers => GameInformation.instance.leagueInfo.seasonV2PrizeInfos.prizes;

    public static List<LeagueSeasonPrizeItem> TrophyTiers => GameInformation.instance.leagueInfo.seasonPrizeInfo.prizes;

    public static SeasonV2PrizeItem TierOfScore(int score) =>
        WeeklyTiers.FindLast(tier => tier.minScore <= score) ?? WeeklyTiers[0];

    public static LeagueSeasonPrizeItem TierOfTrophies(int trophies) =>
        TrophyTiers.FindLast(tier => tier.minTrophy <= trophies) ?? TrophyTiers[0];

    public static LeagueSeasonPrizeItem? Tier(League id) => TrophyTiers.Find(tier => tier.id == id);

    public static LeagueDailyInfo? DailyPrizes(League id) =>
        GameInformation.instance.leagueInfo.dailyPrizeInfo.leagues.Find(table => table.currentLeague == id);

    /// <summary>The player's present name on their own line, and another player's with its markup made harmless.</summary>
    public static string NameOn(WSLeaderBoardItem line) =>
        TextMarkup.Escape(
            OutsideText.Line(line.isMe() ? DataManager.Instance.playerData.name : line.name, OutsideText.LongestName)
        );

    /// <summary>The rewards of a reply that exist, in amounts that the player can be given.</summary>
    public static List<WSRewardData> Sound(IEnumerable<WSRewardData>? rewards) =>
        [.. (rewards ?? []).Where(IsSound).Take(MostRewards)];

    /// <summary>Those who stand before the player's own line, each once, from the highest score down.</summary>
    public static IEnumerable<WSLeaderBoardItem> PlayersAhead(IEnumerable<WSLeaderBoardItem> table) =>
        table
            .TakeWhile(line => !line.isMe())
            .OrderByDescending(line => line.score)
            .ThenByDescending(line => line.updatedAtTime)
            .DistinctBy(line => line.playerId);

    /// <summary>A routine that shows the time left every second, and ends when there is none.</summary>
    public static IEnumerator CountDown(DateTime end, ClockController clock, Action<TimeSpan> show)
    {
        while (end - DateTimeHelper.Instance.GetTimeNow() is { Ticks: > 0 } left)
        {
            show(left);
            clock.Tick();
            yield return Wait.Seconds(1);
        }
    }

    /// <summary>Puts rewards into cells, and hides the cells that are left over or would show none of an item.</summary>
    public static void FillCells(
        IReadOnlyList<RewardCellController> cells,
        IEnumerable<WSRewardData> rewards,
        bool forceShowQuantity = false
    )
    {
        foreach (var (index, cell) in cells.Index())
        {
            var reward = rewards.ElementAtOrDefault(index) is { AsItem: not { quantity: <= 0 } } shown ? shown : null;
            cell.Node.SetActive(reward != null);
            if (reward != null)
                cell.SetData(reward, forceShowQuantity);
        }
    }

    private static bool IsSound(WSRewardData reward)
    {
        var tables = GameInformation.instance;
        if (reward.AsItem is { } stack)
        {
            var isEgg = ItemInfo.ItemTypeForId(stack.infoId) == ItemType.Egg;
            return stack.FindInfo() != null
                && stack.quantity > 0
                && stack.quantity <= (isEgg ? MostPieces : MostOfAnItem);
        }
        return reward.AsPet is { } pet
            ? tables.GetPetInfo(pet.petType) != null && reward.petCount is > 0 and <= MostPieces
            : reward.AsEquipment is { } piece
                && tables.GetItemInfo(piece.infoId) != null
                && reward.equipmentCount is > 0 and <= MostPieces;
    }

    /// <summary>Pays the stamina for an endless battle and enters it, or tells the player what is in the way.</summary>
    /// <param name="beforeLeaving">The last moment to change the save before it is written.</param>
    public static void StartEndlessBattle(GameplayModeUIData? screen, RunCostView runCost, Action beforeLeaving)
    {
        var data = DataManager.Instance;
        var cost = GameInformation.instance.endlessModeInfo.energyCost;
        if (
            SceneLoader.isLoading
            || !BattleStart.HasRoomForLoot(screen?.OnPlayGameWhenFullPet, screen?.OnPlayGameWhenFullEquipment)
            || !BattleStart.HasStamina(cost)
        )
            return;
        WebserviceHelper.Instance.StartGame(ServiceReply.BehindOverlay<WSStartGameResponse>(Enter));

        void Enter(WSStartGameResponse reply)
        {
            BattleStart.OfferPartners();
            data.playerData.gold = reply.gold;
            data.currentDungeonEventData = null;
            data.battleDefaultTab = BattleDefaultTab.Endless;
            data.needShowEndlessModeTutorial = false;
            data.InitEventInGameData();
            runCost.PlayPayment();
            beforeLeaving();
            BattleStart.Enter(GameSetting.GamePlayMode.Endless, reply);
            data.playerData.reCaculateStamina();
        }
    }
}
