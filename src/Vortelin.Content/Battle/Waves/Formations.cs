/*
 * Builds the formations that stages and maps fly, once, as static fields shared by all who use
 * them. Each field places and times its flights through the helpers of Flight and Formation, and
 * the private methods at the bottom supply curves, which Tracing samples into routes or Circling
 * into rounds. With, Then and Towing return copies, so combining formations leaves these fields as
 * they are. Static fields initialise in the order they stand: none here builds on another, and one
 * that did would have to stand below it.
 */
using static Vortelin.Content.Flight;
using static Vortelin.Content.Formation;

namespace Vortelin.Content;

/// <summary>The shapes in which monsters come. Each is mirrored at random when it is played.</summary>
public static class Formations
{
    // Swarms that cross the field once.

    public static readonly Formation Wall = new("Wall", 1, Abreast(5, i => Down(i * 1.05f, 1.7f)));
    /// <summary>
    /// Train starts the six 1.05 / 2.5 = 0.42 seconds apart, which keeps 1.05 units between them at
    /// that speed. A single file can be shifted by as much as 1.9 and still be inside the field's
    /// half width of 2.88.
    /// </summary>
    public static readonly Formation Column = new("Column", 1, Train(6, Down(0, 2.5f))) { Play = 1.9f };
    /// <summary>
    /// Places run from -2 to 2, so the middle starts at 0, its neighbours at 0.4 and the outermost
    /// at 0.8 seconds: the point leads.
    /// </summary>
    public static readonly Formation Vee = new("Vee", 1, Abreast(5, i => Down(i * 0.85f, 2).At(Math.Abs(i) * 0.4f)))
    {
        Play = 0.7f,
    };
    public static readonly Formation Stairs = new(
        "Stairs",
        1,
        Each(6, i => Down(i * 0.84f - 2.1f, 2.1f).At(i * 0.45f))
    );
    public static readonly Formation Snake = new("Snake", 1, Train(7, Weave(1.5f, 2, 3))) { Play = 0.6f };
    public static readonly Formation Swoop = new(
        "Swoop",
        1,
        Train(6, Along(3.2f, -2.2f, Top, -2, 2.5f, -0.9f, 0.2f, 0.9f, 0.2f, 2, 2.5f, 2.2f, Top))
    );
    public static readonly Formation Zigzag = new(
        "Zigzag",
        1.2f,
        Train(7, Along(3.3f, -Side, 4.2f, 1.6f, 3.4f, 2.1f, 2.6f, 1.4f, 2, -1.5f, 1.4f, -2, 0.5f, -1.3f, 0, Side, -1))
    );
    public static readonly Formation Loop = new("Loop", 1.2f, Train(7, LoopTheLoop())) { Play = 0.6f };
    /// <summary>
    /// Rows of 1, 2, 3, 2 and 1, each 0.45 seconds and so 0.81 units behind the one before. Two
    /// abreast fly at 0.85 to either side, in the gaps of the row of three at 0 and 1.6.
    /// </summary>
    public static readonly Formation Diamond = new(
        "Diamond",
        1.3f,
        [
            Down(0, 1.8f),
            .. Abreast(2, i => Down(i * 1.7f, 1.8f).At(0.45f)),
            .. Abreast(3, i => Down(i * 1.6f, 1.8f).At(0.9f)),
            .. Abreast(2, i => Down(i * 1.7f, 1.8f).At(1.35f)),
            Down(0, 1.8f).At(1.8f),
        ]
    )
    {
        Play = 0.8f,
    };
    public static readonly Formation Pincer = new(
        "Pincer",
        1.4f,
        BothSides(Train(4, Along(2.8f, -Side, 4.4f, -2, 3.8f, -0.7f, 2.4f, -0.5f, 0, -1.1f, -3, -2.2f, Bottom)))
    );
    /// <summary>
    /// Both trains pass (0, 1.4). A train starts a monster every 1.3 / 2.8 = 0.46 seconds, and the
    /// lag of half that lets the mirrored ones through the gaps, so it has to follow any change of
    /// spacing or speed.
    /// </summary>
    public static readonly Formation Cross = new(
        "Cross",
        1.4f,
        BothSides(Train(4, Along(2.8f, -3, Top, 0, 1.4f, Side, -5.5f), 1.3f), 0.23f)
    );
    /// <summary>
    /// The mirrored trains share the way down the middle and part below 1.6. With 1.8 / 3 = 0.6
    /// seconds between monsters and a lag of 0.3, they alternate left and right.
    /// </summary>
    public static readonly Formation Fountain = new(
        "Fountain",
        1.4f,
        BothSides(Train(4, Along(3, 0, Top, 0, 1.6f, -0.8f, 0.3f, -1.9f, 0.9f, -2.3f, 2.8f, -Side, 4.4f), 1.8f), 0.3f)
    );
    public static readonly Formation Wheel = new("Wheel", 1.3f, Each(6, i => Spoke(i / 6f))) { Play = 0.9f };
    public static readonly Formation Braid = new(
        "Braid",
        1.6f,
        BothSides(Train(5, Weave(1.7f, 1.5f, 2.8f), 1.2f), 0.2f)
    );

    /// <summary>Two rows, each with a gap to slip through.</summary>
    public static readonly Formation Gates = new(
        "Gates",
        1.4f,
        [.. Each(4, i => Down(i * 0.95f - 2.3f, 1.7f)), .. Each(4, i => Down(2.3f - i * 0.95f, 1.7f).At(1.9f))]
    );
    /// <summary>
    /// Whole-number division makes i / 4 the row, and i % 4 is the column: monster 6 flies at 2 *
    /// 1.05 - 1.575 = 0.525 and starts 0.7 seconds in.
    /// </summary>
    public static readonly Formation Block = new(
        "Block",
        1.9f,
        Each(12, i => Down(i % 4 * 1.05f - 1.575f, 1.4f).At(i / 4 * 0.7f))
    )
    {
        Play = 0.7f,
    };

    /// <summary>
    /// The wings lead: places 0.5, 1.5 and 2.5 start at 0.865, 0.585 and 0.025 seconds. The 0.9
    /// keeps these times above zero for six; seven abreast would put the ends at -0.36.
    /// </summary>
    public static readonly Formation Crescent = new(
        "Crescent",
        1.1f,
        Abreast(6, i => Down(i * 0.85f, 1.9f).At(0.9f - i * i * 0.14f))
    );

    public static readonly Formation Funnel = new(
        "Funnel",
        1.1f,
        BothSides(Train(3, Along(2.3f, -2.3f, Top, -2.1f, 3, -0.7f, 0, -0.6f, -3, -0.6f, Bottom)))
    );

    /// <summary>
    /// As 3 and 7 share no factor, the lanes come up once each, in the order 0, 3, 6, 2, 5, 1, 4,
    /// at least three apart from one monster to the next. Another count needs another modulus.
    /// </summary>
    public static readonly Formation Shower = new(
        "Shower",
        1.2f,
        Each(7, i => Down((i * 3 % 7 - 3) * 0.72f, 1.9f + i % 3 * 0.35f).At(i * 0.3f))
    );

    public static readonly Formation Coil = new("Coil", 1.2f, Train(7, SpiralInwards()));

    // A few that pass slowly, for monsters that need room or time.

    public static readonly Formation Lone = new("Lone", 0.8f, [Weave(0.9f, 1, 1.4f)]) { Play = 1.2f };
    public static readonly Formation Drift = new(
        "Drift",
        1.2f,
        [Down(-1.7f, 1.4f), Down(1.7f, 1.4f).At(0.9f), Down(0, 1.4f).At(1.8f)]
    );
    public static readonly Formation Strafe = new(
        "Strafe",
        1.1f,
        Train(3, Along(1.6f, -Side, 3.7f, -1.4f, 2.9f, 1.4f, 2.9f, Side, 3.7f), 1.6f)
    );
    public static readonly Formation Flanks = new(
        "Flanks",
        1,
        BothSides([Along(1.6f, -1.2f, Top, -1.9f, 3, -1.9f, 0.5f, -Side, -2)], 0.6f)
    );

    // For chests: long ways through the upper field, which leave time to break them.

    public static readonly Formation Meander = new("Meander", 1, [Weave(1.8f, 1.5f, 1.8f)]);
    public static readonly Formation Bow = new("Bow", 1, [Along(1.3f, -Side, 4, -1.5f, 2, 1.5f, 2, Side, 4)]);

    // Stations that are held until the wave retreats.

    public static readonly Formation Sentry = new("Sentry", 0.7f, [To(0, 2.9f)]) { Play = 1.5f };
    public static readonly Formation Pair = new("Pair", 1, Abreast(2, i => To(i * 3, 2.8f))) { Play = 0.5f };
    public static readonly Formation Arc = new(
        "Arc",
        1.4f,
        Abreast(3, i => To(i * 1.8f, 2.2f + Math.Abs(i) * 0.9f).At(Math.Abs(i) * 0.5f))
    );
    public static readonly Formation Rank = new("Rank", 1.8f, Each(4, i => To(i * 1.3f - 1.95f, 3.1f).At(i * 0.35f)));
    /// <summary>
    /// Along only gives a route to fly through; Holding turns its last point, (-1.9, 2.3), into a
    /// station.
    /// </summary>
    public static readonly Formation Corners = new(
        "Corners",
        1,
        BothSides([Along(3, -Side, 1, -2.5f, 1.5f, -1.9f, 2.3f).Holding()], 0.4f)
    );
    /// <summary>
    /// Circling enters at turn 0, here the ellipse's top at (0, 3.2), and its 1.3 replaces the
    /// faster speed of To on the way in as well.
    /// </summary>
    public static readonly Formation Patrol = new(
        "Patrol",
        0.8f,
        [Circling(1.3f, turn => new Vector2(0, 2.9f) + OnEllipse(turn, 1.9f, 0.3f))]
    );
    public static readonly Formation Carousel = new(
        "Carousel",
        1.4f,
        Each(3, i => Circling(1.3f, turn => new Vector2(0, 2.3f) + OnEllipse(turn + i / 3f, 1.5f, 1)))
    )
    {
        Play = 0.6f,
    };
    /// <summary>
    /// The curve crosses itself at turns 0 and 0.5, so half a turn between the two would bring them
    /// to the middle together; 0.4 avoids that. They enter at turns 0.15 and 0.55, about (1.54,
    /// 3.27) and (-0.59, 3.01).
    /// </summary>
    public static readonly Formation Eight = new(
        "Eight",
        1.1f,
        Each(2, i => Circling(1.5f, turn => FigureOfEight(turn + i * 0.4f + 0.15f)))
    );

    /// <summary>A low row that screens whatever holds above it.</summary>
    public static readonly Formation Hedge = new("Hedge", 1, Abreast(5, i => To(i, 1 + Math.Abs(i) * 0.25f)));

    public static readonly Formation Phalanx = new(
        "Phalanx",
        1.4f,
        Each(8, i => To(i % 4 * 1.1f - 1.65f, 2.4f + i / 4 * 0.95f).At(i * 0.12f))
    )
    {
        // Stepping swings the ranks by 0.7, so the outermost column gets to 1.65 + 0.7 + 0.3 of
        // Play = 2.65, still within 2.88.
        Advances = true,
    };

    /// <summary>A ring that turns around the middle station.</summary>
    public static readonly Formation Halo = new(
        "Halo",
        1.2f,
        Each(6, i => Circling(1.5f, turn => new Vector2(0, 2.6f) + OnEllipse(turn + i / 6f, 1.4f, 1.3f)))
    )
    {
        Play = 0.8f,
    };

    // For monsters that find their own way: only the times count, and for some the starting places.

    public static readonly Formation Solo = Loose("Solo", 0.8f, 1);
    public static readonly Formation Couple = Loose("Couple", 1.2f, 2);
    public static readonly Formation Volley = Loose("Volley", 1.8f, 4);

    /// <summary>
    /// Even numbers go left and odd ones right, each pair 0.9 further in: four stand at -1.6, 1.6,
    /// -0.7 and 0.7. A third pair would come out at -0.2 and so change sides.
    /// </summary>
    private static Formation Loose(string name, float weight, int count) =>
        new(name, weight, Each(count, i => To((i % 2 * 2 - 1) * (1.6f - i / 2 * 0.9f), 2.8f).At(i * 0.9f)));

    /// <summary>
    /// Eight samples a turn catch each crest, and the one added closes the last interval: 2 turns
    /// take 17. Whole or half turns begin and end in the middle, so a mirrored weave meets this one
    /// there.
    /// </summary>
    private static Flight Weave(float reach, float turns, float speed) =>
        Tracing(
            speed,
            (int)(turns * 8) + 1,
            t => new(MathF.Sin(t * turns * MathF.Tau) * reach, Maths.Lerp(Top, Bottom, t))
        );

    /// <summary>
    /// The wheel's hub starts and ends one radius beyond Top and Bottom, so that no part of the rim
    /// is in view at either end. It turns twice on the way down, sampled every twelfth of a turn.
    /// </summary>
    private static Flight Spoke(float phase) =>
        Tracing(
            2.6f,
            25,
            t => new Vector2(0, Maths.Lerp(Top + 1.3f, Bottom - 1.3f, t)) + OnEllipse(phase + t * 2, 1.3f, 1.3f)
        );

    /// <summary>
    /// The numbers are x and y in turn, so they have to be added or removed in pairs. The route
    /// comes down on the left, goes round anticlockwise and leaves at the bottom.
    /// </summary>
    private static Flight LoopTheLoop() =>
        Along(
            3.4f,
            -1.6f,
            Top,
            -1.6f,
            2.2f,
            -1,
            0.6f,
            0.5f,
            0.3f,
            1.6f,
            1.6f,
            1,
            3,
            -0.4f,
            3,
            -1.3f,
            1.6f,
            -1,
            -2,
            0.6f,
            Bottom
        );

    private static Flight SpiralInwards()
    {
        // Subtracting t turns it clockwise, from (2.3, 1.8) on the right, where the way in comes
        // down, to (0.8, 1.8), while the radius shrinks from 2.3 to 0.8.
        var turn = Tracing(3.4f, 9, t => new Vector2(0, 1.8f) + OnEllipse(0.75f - t, 2.3f - 1.5f * t, 2.3f - 1.5f * t));
        // The spiral itself lies within the field, so a point above and one below are added to
        // bring monsters in and out unseen.
        return turn with { Route = [new(2.1f, Top), .. turn.Route, new(0.4f, -2), new(0, Bottom)] };
    }

    /// <summary>
    /// Height swings twice for each swing sideways, which crosses the loops at (0, 2.6). Both sines
    /// repeat, so turns beyond 1 are fine.
    /// </summary>
    private static Vector2 FigureOfEight(float turn) =>
        new(MathF.Sin(turn * MathF.Tau) * 1.9f, 2.6f + MathF.Sin(turn * 2 * MathF.Tau) * 0.7f);
}
