/*
 * Offers two templates, one for conversations and one for the mask that leads the player to a
 * control. Their build methods lay out the elements first and then hand them to a controller,
 * which works them from there on. The conversation has four speech boxes, one for each corner,
 * which start hidden. The animators run in real time, so they go on while the game is paused.
 */
using static Vortelin.Content.Kit;

namespace Vortelin.Content;

/// <summary>The speech boxes of conversations, and the mask that points at the control to press.</summary>
public static class TutorialOverlays
{
    /// <summary>
    /// Heights of the two rows, from the canvas's centre. They lie 450 apart, while a box is 220
    /// high.
    /// </summary>
    private const float TopRow = 150;
    private const float BottomRow = -300;
    private const float WindowSize = 190;

    /// <summary>So large that it covers the screen wherever its window is.</summary>
    private const float ShadeSize = 3000;

    public static readonly Template<Dialogue_Manager> Dialogues = new(nameof(Dialogue_Manager), BuildDialogues);

    /// <summary>It starts hidden.</summary>
    public static readonly Template<ForcedTutorialController> FocusMask = new(
        nameof(ForcedTutorialController),
        BuildFocusMask
    );

    private static Dialogue_Manager BuildDialogues(Node node)
    {
        var canvas = Canvas(node, CanvasOrder.Dialogue)
            .With(
                Blocker(),
                Dimmer(0.45f).As(out var shade),
                SpeechBox(isLeft: true, TopRow).As(out var topLeft),
                SpeechBox(isLeft: false, TopRow).As(out var topRight),
                SpeechBox(isLeft: true, BottomRow).As(out var bottomLeft),
                SpeechBox(isLeft: false, BottomRow).As(out var bottomRight)
            );
        return node.Attach(
            new Dialogue_Manager
            {
                canvas = canvas,
                image = shade,
                panelDialogueTopLeft = topLeft,
                panelDialogueTopRight = topRight,
                panelDialogueBottomLeft = bottomLeft,
                panelDialogueBottomRight = bottomRight,
            }
        );
    }

    private static Dialogue_Controller SpeechBox(bool isLeft, float y)
    {
        // One layout serves both sides: offsets across are multiplied by 1 or -1, so that they
        // lead from the box's outer corner towards its middle. The name tag, for example, is at
        // 280 or -280, just past the portrait, which is 270 wide.
        var (corner, inwards) = isLeft ? (Anchor.TopLeft, 1) : (Anchor.TopRight, -1);
        var portrait = Icon(size: 270).At(corner, inwards * 6, 232);
        var name = Text().Sized(28);
        var cursor = Icon(UiIcon.Down, 44).At(Anchor.BottomRight, -20, 16);
        // Starts out fully transparent. It comes after the message but before the name tag and the
        // cursor, so when the controller makes it visible it covers only the text.
        var cover = Surface("Ui/Kit/paper").Tint(Palette.Night.SetAlpha(0)).Fill();
        var paper = Paper(Writing(lines: 4).Sized(30).Align(Anchor.TopLeft).Grow().As(out var message))
            .Padding(new Edges(32, 38, 64, 22))
            .With(cover, Tag(Tone.Special, name).Height(52).Padding(24, 0).At(corner, inwards * 280, 28), cursor);
        var box = Stack(portrait, paper).Size(720, 220).On(Anchor.Center, 0, y).Named("SpeechBox").Hidden();

        var bob = new Clip("Bob", 0.4f).MoveY(cursor, (0, 0), (0.2f, -10, Ease.InOutSine), (0.4f, 0, Ease.InOutSine));
        cursor.Node.Attach(new Animator { UsesRealTime = true }).Add(bob.Loop());
        var pop = new Clip("Show", 0.25f)
            .Scale(box, (0, 0.85f), (0.2f, 1, Ease.OutBack))
            .MoveY(portrait, (0, -70), (0.25f, 0, Ease.OutBack));
        box.Attach(new Animator { UsesRealTime = true }).Add(pop);
        return box.Attach(
            new Dialogue_Controller
            {
                imageAvatar = portrait,
                imageCover = cover,
                objectCursor = cursor,
                textName = name,
                textMessage = message,
            }
        );
    }

    private static ForcedTutorialController BuildFocusMask(Node node)
    {
        var outline = Stack(
                Selection().As(out var ring),
                TapArea().Named("Focus").As(out var inside),
                Picture("Ui/Widgets/hand").Size(130).On(Anchor.Right, 34, -42).As(out var hand)
            )
            .On(Anchor.Center);
        // The spotlight picture is far larger than the window and centred on it, so its shade
        // moves along when the window is moved to a control.
        var window = Stack(Picture("Ui/Widgets/spotlight").Size(ShadeSize).On(Anchor.Center).As(out var light), outline)
            .Size(WindowSize)
            .On(Anchor.Center);
        // The area for presses outside fills the canvas and comes first, so that the window's own
        // area lies above it and gets the presses inside.
        Canvas(node.Hidden().Grouped(out var group), CanvasOrder.TutorialMask)
            .With(TapArea().As(out var outside), window);

        // First and last keys are equal, so the loop has no jump.
        var beckon = new Clip("Beckon", 0.9f)
            .Scale(ring, (0, 1), (0.45f, 1.05f, Ease.InOutSine), (0.9f, 1, Ease.InOutSine))
            .Move(
                hand,
                (0, Vector2.Zero),
                (0.45f, new Vector2(-20, 20), Ease.InOutSine),
                (0.9f, Vector2.Zero, Ease.InOutSine)
            );
        node.Attach(new Animator { UsesRealTime = true }).Add(beckon.Loop());

        var mask = node.Attach(
            new ForcedTutorialController
            {
                canvasGroup = group,
                focusedRect = window.Rect,
                outline = outline.Rect,
                light = light,
                smallestLight = WindowSize,
            }
        );
        // Connected last, because the controller needs the window's rects before it can be made,
        // and the two areas need the controller.
        inside.Clicked += mask.OnFocusedRectClicked;
        outside.Clicked += mask.OnFocusedBackgroundRectClicked;
        return mask;
    }
}
