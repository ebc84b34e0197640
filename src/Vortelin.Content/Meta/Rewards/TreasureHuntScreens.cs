/*
 * Builds the treasure hunt's user interface from four templates: the tab, a row for a land, the
 * dialog for sending a mount, and a mount's cell. Only the tab is registered with the menu; it
 * hands the row and detail templates to its controller, and the dialog does the same with the cell
 * template. Each builder lays out its nodes, attaches a controller holding references to them, and
 * connects the buttons last, because the handlers are methods of that controller.
 */
using static Vortelin.Content.Kit;

namespace Vortelin.Content;

/// <summary>The treasure hunt's tab with its cards of lands, and the dialog in which a mount is sent off.</summary>
public sealed class TreasureHuntScreens : IContentModule
{
    /// <summary>
    /// Shared by the four buttons of a row and the column that holds them, so that any of them
    /// fills the column exactly.
    /// </summary>
    private const float ButtonWidth = 200;
    private const float MountCellSize = 104;
    /// <summary>
    /// Number of reward cells made for the dialog, and so the length of posibleRewardCells.
    /// </summary>
    private const int RewardsOfALand = 3;
    /// <summary>
    /// Pictures per land type, numbered from 0: a type named fire uses fire0 to fire3. Raising the
    /// number calls for another picture for every type.
    /// </summary>
    private const int PicturesOfALand = 4;

    /// <summary>
    /// The name hides the Row method imported from Kit within this class, which is why the layouts
    /// below write Kit.Row in full.
    /// </summary>
    private static readonly Template<TreasureHuntPanelRowController> Row = new("TreasureLand", BuildRow);
    private static readonly Template<IdleBrivelCell> MountCell = new("IdleMount", BuildMountCell);
    private static readonly Template<TreasureHuntDetailController> Detail = new("TreasureHuntDetail", BuildDetail);
    private static readonly Template<TreasureHuntPanelController> Tab = new("TreasureHunt", BuildTab);

    public void Register() => MenuContent.AddTab(TabType.TREASURE_HUNT, Tab);

    private static TreasureHuntPanelController BuildTab(Node node)
    {
        var refresh = SmallButton(
                Tone.Info,
                Icon(UiIcon.Refresh, 36),
                Amount(UiIcon.Diamond, Caption().As(out var price))
            )
            .Named("Refresh");
        // The countdown and the lock notice sit side by side in one inset, and the controller gets
        // them as separate nodes to show in turn.
        var timer = Kit.Row(gap: 14, Body("TreasureHunt/NewLandsIn"), Text().Width(140).As(out var timeLeft), refresh);
        var locked = Amount(UiIcon.Lock, Text().As(out var lockText));
        node.Add(
            Page(
                    Place.Treasure,
                    Heading("Feature/TreasureHunt").As(out var title),
                    back: null,
                    Inset(timer, locked),
                    List().Grow().As(out var list)
                )
                .Padding(new Edges(Top: TopBarHeight, Bottom: Widgets.TabBarHeight))
        );

        // Animates just the title, from nothing to full size; the list is in place from the start.
        var appear = new Clip("Appear", 0.5f).Scale(title, (0, 0.3f), (0.5f, 1, Ease.OutBack));
        // The controller gets the list's content node as the container for its rows, not the list
        // itself, so that they scroll.
        var panel = node.Attach(
            new TreasureHuntPanelController
            {
                anim = node.Attach(new Animator()).Add(appear),
                detailTemplate = Detail,
                rowTemplate = Row,
                rowContainer = list.Content,
                panelTimeLeftLock = locked,
                txtLock = lockText,
                panelTimeLeftNormal = timer,
                txtTimeLeft = timeLeft,
                txtRefreshNow = price,
            }
        );
        refresh.Clicked += panel.OnRefreshClick;
        return panel;
    }

    /// <summary>
    /// Lays out one land with the controls for all its states at once. Which of them show is for
    /// the row controller, as nothing is hidden here.
    /// </summary>
    private static TreasureHuntPanelRowController BuildRow(Node node)
    {
        var start = Button(Tone.Main, "TreasureHunt/Explore").Width(ButtonWidth).Named("Explore");
        var claim = Button(Tone.Confirm, "TreasureHunt/Collect").Width(ButtonWidth).Named("Collect");
        var finish = PriceButton(
                Tone.Special,
                Icon(UiIcon.Diamond),
                Text().As(out var finishPrice),
                "TreasureHunt/FinishNow"
            )
            .Width(ButtonWidth)
            .Named("FinishNow");
        var unlock = PriceButton(
                Tone.Special,
                Icon().As(out var currency),
                Text().As(out var unlockPrice),
                "TreasureHunt/Unlock"
            )
            .Width(ButtonWidth)
            .Named("Unlock");
        var padlock = Icon(UiIcon.Lock, 80);
        var done = Icon(UiIcon.Check, 80);

        // The soulstone's picture is left open and passed out, while gold and diamond are fixed
        // icons.
        var finds = Kit.Row(gap: 6, Icon(size: 72).As(out var stone), Icon(UiIcon.Gold, 46), Icon(UiIcon.Diamond, 46));
        // The picture given here is a starting one; the same surface is handed on as background,
        // next to the full set to choose from.
        var land = Surface("Rewards/Lands/fire0")
            .Height(190)
            .With(
                Icon(size: 160).At(Anchor.Center, 50, 0).As(out var hunter),
                Column(
                        gap: 4,
                        Kit.Row(gap: 8, Icon(size: 40).As(out var element), Text().As(out var name)).Align(Anchor.Left),
                        finds.Align(Anchor.Left),
                        Caption().Align(Anchor.Left).As(out var time)
                    )
                    .Width(300)
                    .At(Anchor.Left, 26),
                Kit.Row(start, finish, claim, unlock, padlock, done).Width(ButtonWidth).At(Anchor.Right, -22)
            );
        node.Add(land);

        // The type's name becomes part of the picture path, so renaming a member of
        // TreasureLandType also changes which pictures are loaded. The dictionary has an entry for
        // each member and is made anew for every row.
        var row = node.Attach(
            new TreasureHuntPanelRowController
            {
                backgrounds = Enum.GetValues<TreasureLandType>()
                    .ToDictionary(
                        type => type,
                        type =>
                            Enumerable
                                .Range(0, PicturesOfALand)
                                .Select(slot => Sprite.Load($"Rewards/Lands/{type}{slot}"))
                                .ToArray()
                    ),
                background = land,
                elementSprites = PetWidgets.ElementIcons,
                imgElement = element,
                imgSoulstone = stone,
                imgHunter = hunter,
                txtName = name,
                txtCountdown = time,
                txtClaimNowPrice = finishPrice,
                btnStart = start,
                btnClaimNow = finish,
                btnClaim = claim,
                lockFeature = padlock,
                btnUnlockThisLand = unlock,
                imgUnlockCurrency = currency,
                txtUnlockPrice = unlockPrice,
                claimedReward = done,
            }
        );
        // Two similar names to keep apart: finish, which carries a price, goes to
        // OnClaimNowClicked, and claim, which has none, goes to OnClaimClicked.
        start.Clicked += row.OnStartClicked;
        finish.Clicked += row.OnClaimNowClicked;
        claim.Clicked += row.OnClaimClicked;
        unlock.Clicked += row.OnUnlockClicked;
        return row;
    }

    private static TreasureHuntDetailController BuildDetail(Node node)
    {
        // Made ahead of the dialog because they are needed twice: their nodes go into the layout
        // and the cells themselves into the controller.
        RewardCellController[] finds = [.. Enumerable.Range(0, RewardsOfALand).Select(_ => Widgets.RewardCell(96))];
        // The chosen mount uses the same template as the cells of the grid, so both look alike and
        // are filled in the same way.
        var chosen = MountCell.Build().Named("Chosen");
        // The template makes the cell tappable. Here it only displays the choice, so its group
        // lets the pointer through and its click handler isn't reached.
        chosen.Node.Attach(new CanvasGroup { BlocksPointer = false });
        var figures = Column(
            gap: 8,
            Figure("TreasureHunt/MiningPower", Text().Tint(Palette.Gold).As(out var power)),
            Figure("TreasureHunt/Time", Text().As(out var time))
        );
        // The grid has five columns of 104 with gaps of 8, which makes 5 * 104 + 4 * 8 = 552
        // across. A larger MountCellSize widens the dialog's needs fivefold.
        var box = Dialog(
            Heading().As(out var title),
            CloseButton().As(out var close),
            Kit.Row(gap: 14, [Body("TreasureHunt/Finds"), .. finds.Select(cell => cell.Node)]),
            Card(Kit.Row(gap: 24, chosen, figures.Grow())),
            Kit.Row(gap: 16, Icon(size: 60).As(out var element), Note("TreasureHunt/ChooseHint", lines: 2).Grow()),
            Inset(Grid(5, new Vector2(MountCellSize), 8).Named("Mounts").As(out var grid)),
            Button(Tone.Main, "TreasureHunt/Send").As(out var send)
        );

        // Modal takes the close button along with the controller, so only the send button is left
        // to connect by hand.
        var detail = Widgets.Modal(
            node,
            close,
            new TreasureHuntDetailController
            {
                contentPanel = box,
                treasureHuntTut = Tables.Load<DataDialogueList>("rewards/treasure-hunt-dialogue"),
                elementSprites = PetWidgets.ElementIcons,
                imgElement = element,
                txtName = title,
                posibleRewardCells = finds,
                cellTemplate = MountCell,
                cellContainer = grid,
                selectedCell = chosen,
                txtMiningPower = power,
                txtTimeMining = time,
            },
            CanvasOrder.ScreenDialog
        );
        send.Clicked += detail.OnStartClicked;
        return detail;
    }

    /// <summary>
    /// The spacer takes up the free width and pushes the value to the right edge, so the values of
    /// both figures line up.
    /// </summary>
    private static Node Figure(string key, Label value) => Kit.Row(Body(key), Spacer(), value);

    /// <summary>
    /// Builds one mount to choose from, used for the grid as well as for the chosen mount.
    /// </summary>
    private static IdleBrivelCell BuildMountCell(Node node)
    {
        var frame = Cell(size: MountCellSize);
        // The picture is inset by 8 to leave the frame visible, and the rim is added after it so
        // that it lies over the picture's edge.
        frame.Node.Add(Picture().Wide().Fill(8).As(out var icon), Widgets.RimOf(frame));
        node.Add(Tappable(frame).Named("Mount").As(out var button));
        // The frame is passed as imgBorder together with a plain sprite and one per element, so a
        // cell changes its look by swapping the frame's sprite.
        var cell = node.Attach(
            new IdleBrivelCell
            {
                imgIcon = icon,
                imgBorder = frame,
                sprNormal = CellSprite(CellFrame.Plain),
                sprWood = Widgets.ElementFrame("wood"),
                sprFire = Widgets.ElementFrame("fire"),
                sprWater = Widgets.ElementFrame("water"),
            }
        );
        button.Clicked += cell.OnClick;
        return cell;
    }
}
