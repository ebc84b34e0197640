/*
 * Builds the page for picking reserve mounts: the starting team on top, the chosen reserves in a
 * grid of five columns, and the list to pick from in the height that is left. Build creates the
 * widgets first, attaches one panel controller that receives them, and connects the buttons last,
 * because their handlers belong to that controller. The grid and the list are each given a list
 * controller with the same cell template, so a change to BuildCell shows in both.
 */
using static Vortelin.Content.Kit;

namespace Vortelin.Content;

/// <summary>The screen on which the reserves of an interchange run are picked.</summary>
internal static class InterchangeScreen
{
    private const int Columns = 5;
    private const float MountSize = 124;
    private const float CellGap = 12;

    public static readonly Template<InterchangeEventPanelController> Template = new("Interchange", Build);

    private static readonly Template<InterchangeEventMountItemController> MountCell = new("Reserve", BuildCell);

    private static InterchangeEventPanelController Build(Node node)
    {
        // The mount in the middle is drawn 1.2 times as large as its pets, so 130 here gives pets
        // of 130 and a mount of 156.
        var team = TeamCards.Team(130, out var left, out var mount, out var right);
        var slots = Grid(Columns, new Vector2(MountSize), CellGap).Named("Chosen");
        var stable = GridList(Columns, new Vector2(MountSize), CellGap).Named("Stable");
        var none = Note("Dungeons/NoReserves");
        var body = Column(
            gap: 14,
            Card(Title("Dungeons/StartingTeam"), team),
            Inset(Title("Dungeons/Reserves"), slots),
            Title("Dungeons/PickReserves"),
            none,
            stable.Grow()
        );
        var start = Button(Tone.Main, Heading("Leaderboard/Leaderboard_Start")).MinSize(340, 116).Named("Start");
        // Cover adds no canvas, so this page has to be built inside a screen that has one. Of the
        // two list controllers only the selection gets a minimum of five items, one full row of
        // the grid.
        var screen = node.Attach(
            new InterchangeEventPanelController
            {
                contentPanel = ModePage.Cover(
                    node.Fill(),
                    Place.Portal,
                    Heading("Dungeons/Interchange"),
                    out var back,
                    body,
                    start
                ),
                mountController = mount,
                leftPetController = left,
                rightPetController = right,
                txtNoReserves = none,
                mountListController = stable.Node.Attach(
                    new InterchangeEventMountListController
                    {
                        prefabItemController = MountCell,
                        cellHolder = stable.Content,
                    }
                ),
                mountSelectionController = slots.Attach(
                    new InterchangeEventMountListController
                    {
                        prefabItemController = MountCell,
                        cellHolder = slots,
                        minItemAmount = Columns,
                        delay = 0.1f,
                    }
                ),
            }
        );
        back.Clicked += screen.OnButtonCloseClicked;
        start.Clicked += screen.OnClickButtonSubmit;
        return screen;

        static Label Title(string key) => Caption(key).Sized(26).Tint(Palette.Gold);
    }

    private static InterchangeEventMountItemController BuildCell(Node node)
    {
        // The card is made inside the button and handed out through As, so the cell's controller
        // and the button refer to the same card.
        var button = Tappable(TeamCards.Mount(MountSize).As(out var card));
        var cell = node.With(button).Attach(new InterchangeEventMountItemController { itemPanel = card });
        button.Clicked += cell.OnClick;
        return cell;
    }
}
