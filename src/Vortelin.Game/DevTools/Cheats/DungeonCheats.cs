/*
 * Builds dungeon events by hand and puts them in the live event list, and makes up the standings
 * and prizes that go with them. Open gets the event object and its text key from Create, fills in
 * the shared fields, and replaces a listed event of the same kind. SampleStandings stands behind
 * the IEventStandings interface: UseSampleStandings installs it as the source for every event,
 * while ShowSampleResult uses its own instance to fill one result screen. SummonEveryMount works
 * apart from these, on the player's mount records.
 */
namespace Vortelin.Game;

/// <summary>Opens the dungeon events that nothing schedules, for developers and playtests.</summary>
public static class DungeonCheats
{
    /// <summary>
    /// An event opens with all its keys, as this is both the current and the largest number.
    /// </summary>
    private const int Keys = 3;
    /// <summary>
    /// Two hours for a key, so three used keys take six hours to return if they come back one after
    /// another.
    /// </summary>
    private const int SecondsPerKey = 7200;
    private const int RefillPrice = 50;
    private const int Stamina = 2;
    private const int TeamLevel = 20;

    /// <summary>Lists one event of a kind, until the menu is next loaded.</summary>
    public static DungeonEventData Open(IEventData.Type kind)
    {
        // Throws for a kind without a timed event, before the list is touched. The text key also
        // serves as the event's id.
        var (dungeon, texts) = Create(kind);
        (dungeon.myType, dungeon.eventId, dungeon.isOpenToAll) = (kind, texts, true);
        dungeon.myName = Loc.Get($"Dungeons/{texts}");
        dungeon.mySlogan = Loc.Get($"Dungeons/{texts}_Slogan");
        dungeon.myDescription = Loc.Get($"Dungeons/{texts}_Description");
        (dungeon.timeToActive, dungeon.timeToInActive) = (
            DateTimeHelper.Instance.LocalNow.AddDays(-1),
            DateTimeHelper.Instance.LocalNow.AddDays(3)
        );
        (dungeon.currentKey, dungeon.maxCurrentKey, dungeon.timeFor1Key) = (Keys, Keys, SecondsPerKey);
        (dungeon.diamondNeedToRestoreFullKey, dungeon.staminaCost) = (RefillPrice, Stamina);
        // Spread into a new collection, so a change to this event's revive prices leaves the
        // tower's own list alone.
        dungeon.diamondForRevive = [.. GameInformation.instance.mapTowerOfTrialsInfo.diamondForRevive];
        // Called after the times, keys and open-to-all flag are set, so that the check sees the
        // finished event.
        dungeon.CheckUnLockAgain();

        // The list may be null, in which case an empty one is made and stored. Removing the kind
        // first means that opening it twice leaves one entry, the newer, at the front.
        var events = DataManager.Instance.listDungeonEventData ??= [];
        events.RemoveAll(listed => listed.myType == kind);
        events.Insert(0, dungeon);
        return dungeon;
    }

    /// <summary>Gives every event made-up rivals and prizes.</summary>
    public static void UseSampleStandings() => EventStandings.Source = new SampleStandings();

    /// <summary>Shows how a made-up event ended, with the second prize won.</summary>
    public static void ShowSampleResult()
    {
        const int podium = 3;
        var standings = new SampleStandings();
        var result = new WSEventResult { name = Loc.Get("Dungeons/FireLand"), prize = EventPrize.Prize2 };
        // SampleStandings calls back before LoadPrizes returns, so prizeInfo is set by the time
        // the result is shown. A source that answered later would leave it empty here.
        standings.LoadPrizes("", prizes => result.prizeInfo = prizes?.Find(tier => tier.prize == result.prize));
        // Highest score first, which both the ranks and the podium slice rely on. The board has 24
        // rivals and the player, so a slice of three always fits.
        var board = SampleStandings.Board().OrderByDescending(line => line.score).ToList();
        foreach (var (index, line) in board.Index())
            line.rank = index + 1;
        (result.top3, result.me) = (board[..podium], board.Find(line => line.isMe()));
        // Without the template nothing is shown.
        Catalog.Load<ITemplate<EventResultController>>(EventResultController.TemplatePath)?.Create().Show(result);
    }

    /// <summary>Gives the player reserves for the interchange.</summary>
    public static void SummonEveryMount()
    {
        // An owned mount is reused and a missing one is added. When AddNewMount gives null, the
        // assignment is skipped and the loop goes on.
        var mounts = DataManager.Instance.mountData;
        foreach (var kind in GameInformation.instance.mountInfos.Where(info => info.canEnable))
            (mounts.GetMountDetail(kind.mountType) ?? mounts.AddNewMount(kind.mountType))?.hasSummoned = true;
    }

    /// <summary>
    /// Pairs each kind with its data class and the key under which its name, slogan and description
    /// are found.
    /// </summary>
    private static (DungeonEventData Dungeon, string Texts) Create(IEventData.Type kind) =>
        kind switch
        {
            IEventData.Type.DungeonEvent_00 => (new DungeonEventData(), "Survival"),
            IEventData.Type.DungeonEvent_01 => (new DungeonEvent_01_Data(), "Interchange"),
            IEventData.Type.DungeonEvent_02 => (new DungeonEvent_02_Data(), "FireLand"),
            IEventData.Type.DungeonEvent_03 => (Tour(), "TourDeSky"),
            _ => throw new ArgumentException($"{kind} is no timed dungeon event."),
        };

    /// <summary>
    /// The tour comes with its own mount and two pets, all at level 20 and evolution 3, rather than
    /// with the player's.
    /// </summary>
    private static DungeonEvent_03_Data Tour() =>
        new()
        {
            mount = new(IMountInfo.MountType.Brivel_02) { level = TeamLevel, levelEvolution = 3 },
            leftPet = Pet(IPetInfo.PetType.Pet_11),
            rightPet = Pet(IPetInfo.PetType.Pet_03),
        };

    private static PetDetail Pet(IPetInfo.PetType kind) =>
        new(
            new WSPetDetail
            {
                petType = kind,
                level = TeamLevel,
                levelEvolution = 3,
            }
        );

    private sealed class SampleStandings : IEventStandings
    {
        private const int Rivals = 24;

        /// <summary>
        /// Made anew on each call. The rivals are given 1,350 to 32,400 in equal steps, and the
        /// player's 26,000 falls between the 19th (25,650) and the 20th (27,000).
        /// </summary>
        public static List<WSLeaderBoardItem> Board() =>
            [
                .. Enumerable
                    .Range(1, Rivals)
                    .Select(index => GeneratedRival.Create($"Rival{index}", index, 1350 * index, Rng.Shared)),
                WSLeaderBoardItem.GenerateLeaderboardItemOfCurrentUser(26_000),
            ];

        /// <summary>
        /// Answers at once with success, whatever board is asked for.
        /// </summary>
        public void LoadBoard(string boardId, Action<bool, WSError?, WSEventLeaderboardResponse?> onFinished) =>
            onFinished(true, null, new() { leaderboard = Board() });

        /// <summary>
        /// Each tier sets a different condition: a rank of 3, a percentage of 30 or a score of
        /// 5,000. The event id is ignored.
        /// </summary>
        public void LoadPrizes(string eventId, Action<List<DungeonEventPrize>?> onFinished) =>
            onFinished([
                new()
                {
                    prize = EventPrize.Prize1,
                    absoluteRank = 3,
                    rewards = Purse(200),
                },
                new()
                {
                    prize = EventPrize.Prize2,
                    percentageRank = 30,
                    rewards = Purse(80),
                },
                new()
                {
                    prize = EventPrize.Prize3,
                    minimumScore = 5000,
                    rewards = Purse(20),
                },
            ]);

        /// <summary>
        /// Gold is a hundred times the diamonds, so Purse(80) holds 80 diamonds and 8,000 gold.
        /// </summary>
        private static List<WSRewardData> Purse(int diamonds) =>
            [new(ItemInfo.ItemID.diamond, diamonds), new(ItemInfo.ItemID.gold, 100 * diamonds)];
    }
}
