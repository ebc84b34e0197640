/*
 * Builds the rows for rankings and prize lists, along with the avatars and prize cells they use.
 * Weekly, Ranked, Plain and Season each pass a small factory, and any extra nodes, to Assemble,
 * which builds the common line and attaches the controller. Tier has a layout of its own and
 * bypasses Assemble. SlidingList sets up a list that gets Weekly as its row template.
 */
using static Vortelin.Content.Kit;

namespace Vortelin.Content;

/// <summary>The rows of every ranking in the game, and of the lists of league prizes.</summary>
public static class LeagueRows
{
    public const float Height = 104;

    private const float AvatarSize = 72;
    private const float MedalSize = 64;
    private const int MostPrizes = 4;

    /// <summary>
    /// Heads and Colours have to stay above RivalFaces: static fields are set in the order of the
    /// text, and RivalFaces reads both. The 7 × 6 = 42 faces start with pilot in fire; number 6 is
    /// curls in fire and number 7 pilot in water. An eighth head would share the factor 2 with the
    /// colours and give 24 pairs twice over instead of 48.
    /// </summary>
    private static readonly string[] Heads = ["pilot", "braids", "knight", "wizard", "scout", "pirate", "curls"];
    private static readonly string[] Colours = ["fire", "water", "wood", "violet", "rose", "teal"];

    /// <summary>The two counts have no common factor, so every head comes in every colour and neighbours share neither.</summary>
    private static readonly string[] RivalFaces =
    [
        .. Enumerable
            .Range(0, Heads.Length * Colours.Length)
            .Select(i => $"Menu/Rivals/{Heads[i % Heads.Length]}?palette={Colours[i % Colours.Length]}"),
    ];

    public static readonly Template<LeaderboardRowV2Controller> Weekly = new(
        "WeeklyRow",
        node =>
        {
            // Goes to Assemble by two ways: as an extra, which gives it a place in the line, and
            // through the factory, which gives it to the controller. Without the first it would
            // have no parent and stay off the screen.
            var arrow = Icon(UiIcon.Upgrade, 40);
            node.Grouped(out var group).Across(Anchor.Top).Height(Height);
            return Assemble(
                node,
                parts => new LeaderboardRowV2Controller
                {
                    parts = parts,
                    canvasGroup = group,
                    imgRankUp = arrow,
                },
                arrow
            );
        }
    );

    public static readonly Template<LeaderboardRowController> Ranked = new(
        "RankedRow",
        node =>
        {
            var (up, down, moved) = (Icon(UiIcon.Upgrade, 32), Icon(UiIcon.Downgrade, 32), Caption());
            var trophies = Amount(Icon(size: 48).As(out var badge), Caption().As(out var count));
            return Assemble(
                node,
                parts => new LeaderboardRowController
                {
                    parts = parts,
                    txtRanchanged = moved,
                    imgRankUp = up,
                    imgRankDown = down,
                    trophyContainer = trophies,
                    iconTrophy = badge,
                    txtTrophy = count,
                },
                Row(gap: 2, up, down, moved),
                trophies
            );
        }
    );

    /// <summary>
    /// Without extras the score follows the name directly.
    /// </summary>
    public static readonly Template<EndlessModeRankUpRowController> Plain = new(
        "PlainRow",
        node => Assemble(node, parts => new EndlessModeRankUpRowController { parts = parts })
    );

    public static readonly Template<SeasonResultRowController> Season = new(
        "SeasonRow",
        node =>
        {
            var badge = Icon(size: 56);
            return Assemble(node, parts => new SeasonResultRowController { parts = parts, imgLeague = badge }, badge);
        }
    );

    public static readonly Template<LeagueFeaturedMonsterController> FeaturedMonster = new(
        "FeaturedMonster",
        node =>
        {
            node.Add(Cell(CellFrame.Plain, Icon().As(out var icon), size: 104));
            return node.Attach(new LeagueFeaturedMonsterController { icon = icon });
        }
    );

    public static readonly Template<LeagueSeasonPrizesRowController> Tier = new(
        "TierRow",
        node =>
        {
            var cells = PrizeCells(84);
            var mine = LitCard().Fill();
            var words = Column(
                gap: 0,
                Text().Align(Anchor.Left).As(out var name),
                Caption().Align(Anchor.Left).Tint(Palette.Gold).As(out var score)
            );
            // With all its cells the line needs 92 for the badge, 4 × 84 for the cells, 5 × 6 for
            // the gaps and 42 for padding, 500 units in all; the words grow into the rest.
            var line = Row(
                gap: 6,
                [Icon(size: 92).As(out var badge), words.Grow(), .. cells.Select(cell => cell.Node)]
            );
            node.Add(Stack(Card().Fill(), mine, line.Padding(new Edges(24, 10, 18, 10))).Height(116));
            return node.Attach(
                new LeagueSeasonPrizesRowController
                {
                    imgLeague = badge,
                    txtLeagueName = name,
                    txtMinScore = score,
                    isMe = mine,
                    rewardCtrls = cells,
                }
            );
        }
    );

    /// <summary>A list of weekly rows that can be pulled down to reload.</summary>
    public static SlidingRanking SlidingList()
    {
        var rows = new Node("Rows");
        var list = List(Widgets.RefreshIndicator().As(out var indicator), rows);
        var pull = new ScrollRectDragToRefreshController
        {
            scrollRect = list,
            dragToRefreshIndicator = indicator,
            isDragToRefreshEnable = true,
        };
        // The inner Attach runs first, so the pull controller is on the node before SlidingRanking
        // is. No row is built here; SlidingRanking gets the template and the container instead.
        return list.Node.Attach(
            new SlidingRanking
            {
                rowTemplate = Weekly,
                playerCardTemplate = PlayerCard.Template,
                rowContainer = rows.Rect,
                dragToRefreshController = list.Node.Attach(pull),
            }
        );
    }

    /// <summary>
    /// Makes MostPrizes cells however many prizes there are, so the spare ones are left to the
    /// controller that receives them.
    /// </summary>
    public static RewardCellController[] PrizeCells(float size) =>
        [.. Enumerable.Range(0, MostPrizes).Select(_ => Widgets.RewardCell(size))];

    /// <summary>
    /// The sprite is read while the picture still shows the rider, which keeps that one at hand as
    /// defaultAvatar when imgAvatar gets another.
    /// </summary>
    public static AvatarView Avatar(float size)
    {
        var picture = Icon(MenuArt.Sheet + "rider", size * 0.8f).On(Anchor.Center);
        return Stack(Disc(size).Tint(Palette.Night).On(Anchor.Center), picture)
            .Size(size, size)
            .Attach(
                new AvatarView
                {
                    imgAvatar = picture,
                    defaultAvatar = picture.Sprite,
                    rivalAvatars = RivalFaces,
                }
            );
    }

    /// <param name="extras">What this kind of row shows between the name and the score.</param>
    private static T Assemble<T>(Node node, Func<LeagueRowParts, T> create, params Node[] extras)
        where T : LeagueRow
    {
        // The three discs lie on one spot under the rank, and the array passes them on in the
        // order gold, silver, bronze.
        Node[] medals = [Medal(Palette.Gold), Medal(Color.Hex("#c9d4f0")), Medal(Color.Hex("#e09458"))];
        var avatar = Avatar(AvatarSize);
        // Added after the portrait so that it lies in front: 98 units against 72, which leaves 13
        // standing out on each side.
        avatar.Node.Add(Icon(size: AvatarSize + 26).On(Anchor.Center).As(out var frame));
        var line = Row(
            gap: 14,
            [
                Stack([.. medals, Text().As(out var rank)]).Size(MedalSize, MedalSize),
                avatar,
                Text().Align(Anchor.Left).Grow().As(out var name),
                .. extras,
                Text().Tint(Palette.Gold).Align(Anchor.Right).MinSize(100).As(out var score),
            ]
        );
        var (mine, backdrop) = (LitCard().Fill(), Surface("Ui/Frames/Backdrop").Fill(5));
        var button = Tappable(Card().Fill(), mine, backdrop, line.Padding(new Edges(16, 0, 24, 0)))
            .Wide()
            .Height(Height);
        // A row starts deaf to taps even though OnClick is bound below; it reacts once something
        // sets Enabled.
        button.Enabled = false;
        node.Add(button);

        // The factory runs this late because LeagueRowParts takes the finished button and the
        // pieces inside it.
        var row = node.Attach(
            create(new LeagueRowParts(button, rank, name, score, avatar, frame, backdrop, mine, medals))
        );
        button.Clicked += row.OnClick;
        return row;
    }

    private static Node Medal(Color color) => Disc(MedalSize - 8).Tint(color).On(Anchor.Center);
}
