/*
 * Registers the list of dungeon events as a menu page and the event result in the catalog, and
 * builds the page and its cards. The page's controller receives the board templates, and a second
 * controller on the list's own node receives the card template, from which the cards are built. A
 * card passes its labels, status sprites, button and padlock to its own controller, which also
 * handles the Enter click. The poster layout here is shared with the event boards.
 */
using static Vortelin.Content.Kit;

namespace Vortelin.Content;

/// <summary>The list of dungeon events, and its cards.</summary>
public sealed class DungeonListScreen : IContentModule
{
    /// <summary>
    /// The poster takes 220, the gap 4 and the padding twice 10, which leaves 92 for the row of
    /// facts. Change this together with the poster's height.
    /// </summary>
    private const float CardHeight = 336;

    private static readonly Template<UIDungeonEvent_Controller> Template = new("Dungeons", Build);
    private static readonly Template<UIDungeonEventListItem_Controller> EventCard = new("Dungeon", BuildCard);

    public void Register()
    {
        MenuContent.AddScreen(UIKeys.DungeonEvent, Template, ScreenRule.Page);
        // The result is not a menu screen with a UI key; it is looked up in the catalog by this
        // path.
        Catalog.Register(EventResultController.TemplatePath, EventPopups.Result);
    }

    /// <summary>An event's picture, with words over its empty left side.</summary>
    internal static Image Poster(params Node[] words) =>
        Picture().Size(680, 220).With(Column(gap: 4, words).Width(410).At(Anchor.Left, 24, 0));

    private static UIDungeonEvent_Controller Build(Node node)
    {
        var intro = Row(gap: 16, Vortex(), Body("Dungeons/Intro", lines: 3).Align(Anchor.Left).Grow());
        // The list and the note lie in the same stack and take the same room. Each goes to a
        // controller, and neither is hidden here.
        var (list, empty) = (List(), EmptyNote("Dungeons/None", UiIcon.Clock));
        var body = Column(gap: 10, intro, Stack(list, empty).Grow());
        var page = ModePage.Build(node.Hidden(), Place.Portal, Heading("Home/Dungeons"), out var back, body);
        // The list controller is attached while this initializer runs, so it already exists when
        // the screen controller is attached to the node.
        var screen = node.Attach(
            new UIDungeonEvent_Controller
            {
                mainCanvas = node.Require<Canvas>(),
                contentPanel = page,
                eventLeaderboardTemplate = EventBoards.Ordinary,
                tourTheSkyTemplate = EventBoards.Tour,
                dungeonEventListController = list.Node.Attach(
                    new UIDungeonEventList_Controller { cardTemplate = EventCard, scrollview = list }
                ),
                txtListEmpty = empty,
            }
        );
        back.Clicked += screen.OnButtonCloseClicked;
        return screen;
    }

    /// <summary>
    /// The picture is 150 wide in a stack of 140, so it reaches 5 units past each side without
    /// taking more room in the row.
    /// </summary>
    private static Node Vortex()
    {
        var vortex = Icon("Sprites/DungeonEvents/vortex", 150).On(Anchor.Center);
        return Stack(vortex).Size(140).Attach(new UIDungeonEventBanner_Controller { imageVortex = vortex });
    }

    private static UIDungeonEventListItem_Controller BuildCard(Node node)
    {
        var poster = Poster(
            Heading().Align(Anchor.Left).As(out var name),
            Caption(lines: 3).Align(Anchor.Left).As(out var slogan)
        );
        var facts = Column(
            gap: 0,
            Row(
                    gap: 10,
                    Icon(size: 34).As(out var mark),
                    Caption().Tint(Palette.Gold).As(out var status),
                    Note(lines: 1).As(out var time)
                )
                .Align(Anchor.Left),
            Caption().Align(Anchor.Left).As(out var keys)
        );
        // Both the button and the padlock have a place in the row. Which of them shows is left to
        // the controller, which holds both.
        var (enter, padlock) = (SmallButton(Tone.Main, "Arena/Enter").Width(190).Named("Enter"), Icon(UiIcon.Lock, 64));
        var face = Card(poster, Row(facts.Grow(), enter, padlock).Padding(12, 0).Grow()).Gap(4).Padding(10);
        // The node keeps the fixed height and the face only fills it. The controller holds the
        // face's Rect, so it can act on the content while the card's place in the list stays the
        // same.
        node.Height(CardHeight).Add(face.Fill());

        // The status icon is made without a picture, so the three possible sprites are loaded here
        // for the controller to choose from.
        var card = node.Attach(
            new UIDungeonEventListItem_Controller
            {
                textName = name,
                textDescription = slogan,
                textTime = time,
                textKey = keys,
                textStatus = status,
                imgStatus = mark,
                sprPreparing = Sprite.Load(UiIcon.Clock),
                sprOpenning = Sprite.Load(UiIcon.Unlock),
                sprClosed = Sprite.Load(UiIcon.Lock),
                imageBackground = poster,
                buttonEnter = enter,
                panelContent = face.Rect,
                panelLock = padlock,
            }
        );
        enter.Clicked += card.OnClickEnter;
        return card;
    }
}
