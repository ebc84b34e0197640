/*
 * Builds the rank-up animation as one clip for each possible number of beaten rivals, from none to
 * RivalRows. Build creates the rows, stamps and bubble once, and every clip moves these same
 * nodes. Climb writes the player's part of a clip and AddRival adds one rival to it, both timed by
 * the shared constants. The clips move the outer movers, while the event trigger shakes the rows
 * inside them, so the two motions do not overwrite each other.
 */
using static Vortelin.Content.Kit;

namespace Vortelin.Content;

/// <summary>The rivals slide in, and the player's row rams them from below and takes the top place.</summary>
internal static class RankUpScreen
{
    /// <summary>
    /// The distance from one row's top to the next: the row height and a gap of 14.
    /// </summary>
    private const float RowPitch = LeagueRows.Height + 14;
    private const float RowWidth = 680;
    /// <summary>
    /// Also sets the number of clips and the table's height, which has room for one row more, the
    /// player's.
    /// </summary>
    private const int RivalRows = 4;

    // Seconds, from the start of the clip unless they are lengths.
    private const float Stagger = 0.12f;
    /// <summary>
    /// The last of four rivals enters at 0.12 * 4 = 0.48 and is in place at 0.78, before the strike
    /// at 1.1. Keep that order when changing these times.
    /// </summary>
    private const float SlideLength = 0.3f;
    private const float Strike = 1.1f;
    /// <summary>
    /// With four rivals the last blow falls at 1.1 + 0.12 * 3 = 1.46 and its shake is raised at
    /// 1.66, just before this moment.
    /// </summary>
    private const float Rise = 1.7f;
    private const float Arrival = 2.2f;
    private const float BubbleGone = 4;

    public static readonly Template<EndlessModeRankUpController> Template = new("RankUp", Build);

    private static EndlessModeRankUpController Build(Node node)
    {
        // Stored as an array because the same slots are used for the stamps, the table, the events
        // and the clips.
        Slot[] rivals = [.. Enumerable.Range(0, RivalRows).Select(_ => new Slot())];
        Node[] stamps = [.. rivals.Select(rival => rival.Stamp())];
        var mine = new Slot();
        var bubble = Bubble().On(Anchor.Center, 110, 6).Hidden();
        mine.Mover.Add(bubble);
        // The player's mover goes in before the rivals. SetPlayerAbove is raised shortly before
        // the climb, when the row has to pass over them.
        var table = Stack([mine.Mover, .. rivals.Select(rival => rival.Mover)])
            .Size(RowWidth, (RivalRows + 1) * RowPitch);
        var content = LeagueAnnouncements.Stage(node, "Leaderboard/RankUp", out var next, table);

        // The rows and the stamps are in the same order as the rivals, so the index that AddRival
        // sends with an event selects the right one.
        var events = node.Attach(
            new EndlessModeRankUpAnimationEventTrigger
            {
                panelPlayer = mine.Mover,
                panelsToShake = [.. rivals.Select(rival => rival.Row.Node)],
                panelTextDefeated = stamps,
                shakeDuration = 0.35f,
                shakeStrength = 14,
                shakeVibration = 24,
                punchStrenght = new(0, 26),
                punchDuration = 0.2f,
                punchVibration = 6,
                sfxSlideIn = "switchTab",
                sfxMoveUp = "storyPieceFly",
                sfxDefeat = "storyPieceReach",
                sfxAttack = "critical",
                sfxRankUp = "sfxStarSuccess",
            }
        );
        var animator = node.Attach(new Animator());
        // Runs from 0 to RivalRows inclusive, which gives five clips. With a count of 0 the inner
        // loop adds no rival and just the player moves.
        for (var count = 0; count <= RivalRows; count++)
        {
            var clip = Climb(mine, count, bubble, events);
            // The blow travels upwards. For a count of 3 the lowest rival, index 2, is hit at 1.1,
            // the next at 1.22 and the top one at 1.34.
            for (var index = 0; index < count; index++)
                AddRival(
                    clip,
                    rivals[index].Mover,
                    stamps[index],
                    index,
                    Strike + Stagger * (count - 1 - index),
                    events
                );
            animator.Add(clip);
        }

        var screen = node.Attach(
            new EndlessModeRankUpController
            {
                mainCanvas = node.Require<Canvas>(),
                contentPanel = content,
                animator = animator,
                animationEvent = events,
                myRow = mine.Row,
                below4Rows = [.. rivals.Select(rival => rival.Row)],
            }
        );
        next.Clicked += screen.OnButtonNextClicked;
        return screen;
    }

    /// <summary>The player's part, starting below so many rivals.</summary>
    private static Clip Climb(
        Slot mine,
        int count,
        EmotionController bubble,
        EndlessModeRankUpAnimationEventTrigger events
    )
    {
        // Rows go down from 0 in negative steps. With three rivals at 0, -1 and -2 pitches the
        // player starts at -3, and ends at 0 when they have each moved down by one.
        var start = -count * RowPitch;
        // The row waits until 0.7, draws back by 60, strikes upwards past its place by 16 at 1.1
        // and settles at 1.3. It then climbs from 1.7 to 2.2. ClipFor supplies the name, so the
        // clip and the controller agree on it.
        return new Clip(EndlessModeRankUpController.ClipFor(count), BubbleGone)
            .MoveY(
                mine.Mover,
                (0, start),
                (Strike - 0.4f, start),
                (Strike - 0.1f, start - 60, Ease.OutQuad),
                (Strike, start + 16, Ease.InQuad),
                (Strike + 0.2f, start),
                (Rise, start),
                (Arrival, 0, Ease.OutBack)
            )
            .Scale(mine.Mover, (0, 1), (Rise - 0.15f, 1), (Rise, 1.06f), (Arrival, 1.06f), (Arrival + 0.2f, 1))
            .Visible(bubble, Arrival)
            .Event(Strike - 0.05f, events.PlaySFXAttack)
            .Event(Rise - 0.15f, events.SetPlayerAbove)
            .Event(Rise, events.PlaySFXMoveUp)
            .Event(Arrival, events.PlaySFXRankUp)
            .Event(BubbleGone, bubble.SetDisAppear);
    }

    /// <param name="hit">When the blow reaches this rival.</param>
    private static void AddRival(
        Clip clip,
        Node mover,
        Node stamp,
        int index,
        float hit,
        EndlessModeRankUpAnimationEventTrigger events
    )
    {
        // The delay counts from index + 1, so the top rival enters at 0.12 and not at the very
        // start.
        var (entrance, place) = (Stagger * (index + 1), -index * RowPitch);
        // The rival waits one screen width to the side until its entrance, and drops one row
        // during the player's climb. The lambdas capture the index parameter, which is a separate
        // copy for each call, so the changing loop counter in Build does not affect them.
        clip.MoveX(mover, (0, Screen.Width), (entrance, Screen.Width), (entrance + SlideLength, 0, Ease.OutCubic))
            .MoveY(mover, (0, place), (Rise, place), (Arrival, place - RowPitch, Ease.OutCubic))
            .Scale(stamp, (0, 0), (hit, 0), (hit + 0.25f, 1, Ease.OutBack))
            .Event(entrance, () => events.PlaySFXSlineIn(index))
            .Event(hit, () => events.PunchPlayerPanel(index))
            .Event(hit + 0.2f, () => events.ShakePlayerPanel(index));
    }

    /// <summary>
    /// The clips scale the face and not the holder, so they stay apart from the visibility that
    /// Climb sets on the bubble.
    /// </summary>
    private static EmotionController Bubble()
    {
        var face = Icon(RescueClimb.Sheet + "starry").Fill();
        var holder = Stack(face).Size(96);
        var animator = holder
            .Attach(new Animator())
            .Add(new Clip("Appear", 0.3f).Scale(face, (0, 0), (0.3f, 1, Ease.OutBack)))
            .Add(new Clip("DisAppear", 0.2f).Scale(face, (0, 1), (0.2f, 0)));
        return holder.Attach(new EmotionController { myAnimator = animator });
    }

    /// <summary>A row inside a mover, so that the clip can carry it while a tween shakes it.</summary>
    private sealed class Slot
    {
        /// <summary>
        /// Row is set by its property initializer, which runs before this constructor, so it can be
        /// used here.
        /// </summary>
        public Slot() => Mover = Stack(Row.Fill()).Across(Anchor.Top).Height(LeagueRows.Height);

        public EndlessModeRankUpRowController Row { get; } = LeagueRows.Plain.Build();
        public Node Mover { get; }

        /// <summary>
        /// Adds a new stamp on each call, so call it once per rival. The stamp is a child of the
        /// row and moves and shakes with it.
        /// </summary>
        public Node Stamp()
        {
            var stamp = Stack(Text("Leaderboard/Defeated").Tint(Palette.Bad).Rotated(8)).On(Anchor.Center, 110, 0);
            Row.Node.Add(stamp);
            return stamp;
        }
    }
}
