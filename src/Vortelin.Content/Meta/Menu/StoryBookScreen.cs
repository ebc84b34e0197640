/*
 * Builds the story book as a dialog with a paged view, one page for each entry in the level-up
 * story data, and a hidden piece for the unlock flight. A page has its own controller for its
 * text, pieces and burst; the book's controller holds those page controllers, the view and the
 * flight. The view asks StoryBookController whether a page may be entered and tells the book when
 * the page has changed. The story data must be loaded before the template is built, because the
 * pages are made from it at that moment.
 */
using static Vortelin.Content.Kit;

namespace Vortelin.Content;

/// <summary>The story book.</summary>
public sealed class StoryBookScreen : IContentModule
{
    /// <summary>
    /// The side of one piece in the grid. The flying piece uses it too, so it matches the size of
    /// the place where it belongs.
    /// </summary>
    private const float PieceSize = 280;

    /// <summary>The scale of a frame whose corners must hold a square picture.</summary>
    private const float TightCorners = 0.6f;

    private static readonly Template<StoryBookController> Template = new("StoryBook", Build);

    public void Register() => MenuContent.AddScreen<StoryBookUIData>(UIKeys.StoryBook, Template);

    private static StoryBookController Build(Node node)
    {
        // ToList matters because the pages are used twice, as nodes in the view and as controllers
        // in the book. A lazy query would build a second set, and the controllers would then drive
        // pages that are not on screen.
        var pages = GameInformation.instance.levelUpInfos.storyPages.Select((_, index) => BuildPage(index)).ToList();
        var box = Dialog(
                Heading("StoryBook/Title"),
                CloseButton().As(out var close),
                Pages([.. pages.Select(page => page.Node)]).Height(850).As(out var view),
                Row(
                    IconButton(UiIcon.Left, Tone.Info).OnClick(view.Previous).As(out var previous),
                    Text().Grow().As(out var number),
                    IconButton(UiIcon.Right, Tone.Info).OnClick(view.Next).As(out var next)
                )
            )
            .Width(710);
        var flight = Flight();
        // The flight belongs to the box and not to a page, so it does not move along with the
        // paged view.
        box.Add(flight);
        var book = Widgets.Modal(
            node.Hidden(),
            close,
            new StoryBookController
            {
                contentPanel = box,
                pages = pages,
                txtPageIndex = number,
                horizontalScrollSnap = view,
                previousButton = previous,
                nextButton = next,
                unlockEffect = flight,
            }
        );
        // The view is made before the book's controller and knows nothing of it, so the rule and
        // the listener are set here. The arrows act on the view alone, and the page number follows
        // through PageChanged.
        view.CanMoveTo = StoryBookController.ShouldMoveToPage;
        view.PageChanged += book.UpdatePageIndex;
        return book;
    }

    /// <summary>
    /// The stack has no size of its own and the piece is centred on it, so the stack's position is
    /// also the middle of the piece. It starts hidden.
    /// </summary>
    private static StoryUnlockEffectController Flight()
    {
        var outline = Selection();
        outline.ArtScale = TightCorners;
        var piece = Picture().Size(PieceSize).On(Anchor.Center).With(outline);
        return Stack(piece)
            .Size(0)
            .On(Anchor.Bottom)
            .Hidden()
            .Attach(
                new StoryUnlockEffectController
                {
                    storyPiece = piece,
                    timeMove = 0.8f,
                    midPoint = 0.4f,
                    midPointDeltaX = new Vector2(-1.2f, 1.2f),
                    scale2 = 0.8f,
                    scale3 = 0.3f,
                }
            );
    }

    private static StoryPageController BuildPage(int page)
    {
        // The slightly negative fill lets a piece reach half a unit past its socket on each side,
        // so neighbours in the gapless grid overlap a little. The list is kept because the sockets
        // and the piece controllers must share the same pictures.
        var pieces = Enumerable.Range(0, StoryPage.Pieces).Select(_ => Picture().Wide().Fill(-0.5f)).ToList();
        var sockets = pieces.Select((piece, index) => Socket(LevelUpInfo.LevelOfPiece(page, index)).With(piece));
        var burst = Widgets.Particles(260, Emitters.Ring(Color.White), Emitters.Sparks(Palette.Gold, 22)).Hidden();
        var frame = Patch(Palette.Ink).Fill(-7);
        frame.ArtScale = TightCorners;
        // Two columns of 280 make a side of 560. The square holds exactly four pieces, so another
        // value of StoryPage.Pieces needs another grid and size.
        var picture = Stack(frame, Grid(2, new Vector2(PieceSize), 0, [.. sockets])).Size(2 * PieceSize);
        var paper = Paper(picture, Writing(lines: 6).Grow().As(out var tale)).Padding(30).Gap(20);
        return Stack(paper, burst)
            .Attach(
                new StoryPageController
                {
                    txtContent = tale,
                    pieceCtrls = pieces.ConvertAll(piece => new StoryPieceController(piece)),
                    unlockParticle = burst,
                }
            );
    }

    /// <summary>The place of a piece, which names the level that brings it.</summary>
    private static Node Socket(int level) =>
        Column(
            gap: 6,
            Surface("Ui/Kit/card").Fill(4),
            Icon(UiIcon.Lock, 84),
            Text().Showing(Loc.Format("StoryBook/AtLevel", level))
        );
}
