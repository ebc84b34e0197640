/*
 * Builds the boss raid page, a banner with today's boss over three tabs, and a separate popup
 * about tickets. Register ties the page to its screen key and lets the hub prepare the mode with
 * the data before it is shown. Build gets its tabs from BoardTab, InfoTab and ShopTab, lays them
 * over one another in a stack, and hands them with the tab bar to the panel controller. Clicks and
 * tab changes are connected last, since their handlers belong to that controller.
 */
using static Vortelin.Content.Kit;

namespace Vortelin.Content;

/// <summary>The screen of the boss raid with its three tabs, and the popup for a day without attempts.</summary>
public sealed class RaidScreen : IContentModule
{
    private const string Ticket = "Icons/Items/bossRaidTicket";
    private const string Coin = "Icons/Items/bossRaidCoin";

    public static readonly Template<PopupBossRaidTicket> TicketPopup = new("PopupBossRaidTicket", BuildTicketPopup);

    private static readonly Template<UIBossRaidPanelController> Template = new("BossRaid", Build);

    /// <summary>
    /// The rules are a template of their own, which InfoTab passes to a loader instead of building
    /// them along with the page.
    /// </summary>
    private static readonly Template<DelayCanvasGroupAppear> Rules = new("RaidRules", BuildRules);

    public void Register() =>
        MenuContent.AddScreen<BossRaidUIData>(
            UIKeys.BossRaidPanel,
            Template,
            ScreenRule.Page,
            (hub, data) => hub.PrepareMode(data)
        );

    private static UIBossRaidPanelController Build(Node node)
    {
        // This stack is only the place for the creature. The portrait is made in it before any
        // boss is known, and Portray fills it later through the showPortrait callback.
        var stage = Stack().Size(300).On(Anchor.Right, -176, 0);
        var portrait = Creature.Portrait(stage, 330, 290);
        var words = Column(
                gap: 2,
                Row(gap: 8, Icon(size: 40).As(out var element), Caption("BossRaid/Today").Tint(Palette.Gold))
                    .Align(Anchor.Left),
                Heading(lines: 2).Align(Anchor.TopLeft).As(out var name)
            )
            .Width(340)
            .At(Anchor.TopLeft, 32, -24);
        // The amount is wrapped in a button, so the number of attempts can be tapped. The label
        // inside is handed out for the controller to fill.
        var ticket = Tappable(Amount(Ticket, Text().As(out var attempts)))
            .At(Anchor.BottomLeft, 28, 70)
            .Named("Ticket");
        var timer = ModePage.Timer(out var clock, out var timeLeft).At(Anchor.BottomLeft, 32, 24);
        var banner = Stack(Surface("Menu/Arena/Lair").Fill(), stage, words, ticket, timer)
            .Size(ModePage.BannerSize.X, ModePage.BannerSize.Y);

        var tabs = Tabs("BossRaid/Ranking", "BossRaid/Info", "BossRaid/Shop");
        // All three tabs start hidden and share one stack, so a tab stays out of sight until
        // something shows it. Keep this order in step with the captions of the tab bar above.
        var (board, info, shop) = (BoardTab(), InfoTab(), ShopTab());
        var body = Column(gap: 12, banner, tabs, Stack(board, info, shop).Grow());
        var upgrade = Button(Tone.Info, "Leaderboard/Upgrade").Named("Upgrade");
        var play = ModePage.PayingPlayButton(out var runCost);
        // ModePage.Build puts the canvas on the node, so this call has to come before the Require
        // for a Canvas below. The node is hidden first, which means the page does not appear
        // merely by being built.
        var page = ModePage.Build(node.Hidden(), Place.Raid, Heading("Arena/Raid"), out var back, body, upgrade, play);

        // The showPortrait callback finds the boss's row by the name of its node, so renaming that
        // node changes which drawing is looked up. The element sprites are passed by position as
        // fire, wood and water, and swapping two would show wrong icons without an error.
        var screen = node.Attach(
            new UIBossRaidPanelController
            {
                mainCanvas = node.Require<Canvas>(),
                contentPanel = page,
                _textClock = timeLeft,
                clock = clock,
                _attempt = attempts,
                textBossName = name,
                imageElement = element,
                elementSprites = new(Sprite.Load(UiIcon.Fire), Sprite.Load(UiIcon.Wood), Sprite.Load(UiIcon.Water)),
                showPortrait = boss => Portray(portrait, BossRow.Of(boss.Node.Name)),
                runCost = runCost,
                _toggles = tabs,
                _bossRaidLeaderBoardController = board,
                _bossRaidInfoController = info,
                _bossRaidDailyShopController = shop,
            }
        );
        // Every toggle reports to the same handler. A switch from one tab to another changes two
        // toggles, so the handler may be called for the one turned off as well.
        foreach (var tab in tabs.Toggles)
            tab.Changed += screen.OnToggleValueChanged;
        back.Clicked += screen.OnButtonCloseClicked;
        ticket.Clicked += screen.OnTicketClicked;
        upgrade.Clicked += screen.OnUpgradeClicked;
        play.Clicked += screen.OnButtonPlayClick;
        return screen;
    }

    /// <summary>
    /// The row supplies the drawing's name, the stage and the palette, so bosses can share one
    /// drawing and differ in the other two.
    /// </summary>
    private static void Portray(CreatureRig portrait, BossRow boss) =>
        portrait.Show("Creatures/Bosses/" + boss.drawing, boss.stage, boss.palette);

    private static UIBossRaidLeaderBoardController BoardTab()
    {
        var ranking = LeagueRows.SlidingList();
        return Stack(ranking).Hidden().Attach(new UIBossRaidLeaderBoardController { ranking = ranking });
    }

    private static UIBossRaidInfoController InfoTab() =>
        Column(
                gap: 12,
                Card(Body(lines: 4).As(out var description)),
                Column().Attach(new TabContentLoader { template = Rules })
            )
            .Align(Anchor.Top)
            .Hidden()
            .Attach(new UIBossRaidInfoController { _textBossInfoDescription = description });

    /// <summary>
    /// The canvas group spans the whole inset, which lets the controller fade the three rules as
    /// one.
    /// </summary>
    private static DelayCanvasGroupAppear BuildRules(Node node) =>
        node.With(
                Inset(
                    Rule("Icons/Glyphs/hourglass", "BossRaid/RuleTime"),
                    Rule(Coin, "BossRaid/RuleCoins"),
                    Rule(Ticket, "BossRaid/RuleTickets")
                )
            )
            .Grouped(out var group)
            .Attach(new DelayCanvasGroupAppear { canvasGroup = group });

    private static Node Rule(string icon, string key) =>
        Row(gap: 16, Icon(icon, 68), Body(key, lines: 2).Align(Anchor.Left).Grow());

    /// <summary>
    /// The offers are not built here: the controller gets the card template and the list's content
    /// node as the container for them. Only the header with the balance and the time left is
    /// complete from the start.
    /// </summary>
    private static UIBossRaidShopController ShopTab()
    {
        const int columns = 3;
        const float gap = 8;
        var coins = Tappable(Amount(Coin, Text().As(out var balance))).Named("BossCoins");
        var header = Row(
            gap: 10,
            coins,
            Spacer(),
            Note("BossRaid/CoinsVanishIn"),
            Caption().Width(170).As(out var timeLeft)
        );
        var offers = GridList(columns, DailyShopSection.CardSize, gap);
        // The width covers three cards and five gaps. Were a card 200 wide, this would give 3 *
        // 208 + 16 = 640.
        var tab = Column(gap: 4, header, offers.Width(columns * (DailyShopSection.CardSize.X + gap) + 2 * gap).Grow())
            .Hidden()
            .Attach(
                new UIBossRaidShopController
                {
                    rowTemplate = DailyShopSection.RaidCard,
                    _rowContainer = offers.Content,
                    _textBossPoint = balance,
                    _textRefreshTime = timeLeft,
                }
            );
        coins.Clicked += tab.OnClickedBossCoin;
        return tab;
    }

    /// <summary>
    /// Title, message and button caption are created blank and passed to the controller, so the
    /// popup shows no text of its own until they are set. It has no close button, and OK is the
    /// only control connected here.
    /// </summary>
    private static PopupBossRaidTicket BuildTicketPopup(Node node)
    {
        var ok = Button(Tone.Confirm).Width(260).Named("Submit");
        var tickets = Amount(Icon(Ticket, 130), Title().As(out var count));
        BasicPopups.PopUp(
            node,
            Dialog(Heading().As(out var title), close: null, tickets, Body(lines: 3).As(out var message), ok)
        );
        var popup = node.Attach(
            new PopupBossRaidTicket
            {
                textTitle = title,
                textMessage = message,
                textSubmitButton = ok.Label,
                _textTicket = count,
            }
        );
        ok.Clicked += popup.OnButtonSubmitClicked;
        return popup;
    }
}
