/*
 * Verbs for touch and keys, for waiting, and for steering the script itself. Goals are judged by
 * Shows, which the waiting verbs poll through the session until their patience runs out. The verbs
 * if and repeat carry another step in their words and pass it back to Do, so they can be nested.
 */
namespace Vortelin.Playtest;

internal sealed partial class Walkthrough
{
    /// <summary>
    /// Seconds that a waiting verb allows when the step has no "within".
    /// </summary>
    private const float DefaultPatience = 30;
    private const float PauseBetweenTaps = 0.4f;

    [Verb("tap TARGET", "Taps a \"text\", an @Node or an @Outer/Node once it can be reached; add [2] for the second.")]
    private void Tap(Line line) => session.Tap(line[0]);

    [Verb("tap-at X Y", "Taps a point of the 768 x 1365 screen, counted from the bottom left.")]
    private void TapAt(Line line) => session.Tap(line.Point(0));

    [Verb(
        "tap-until GOAL TARGET... [within N]",
        "Taps whichever target is there, again and again, until the goal shows. \"anywhere\" always is."
    )]
    private void TapUntil(Line line)
    {
        // The targets end at the word "within", so the number after it is not taken for one.
        var targets = line.Words.Skip(1).TakeWhile(word => word != "within").Select(word => new Target(word)).ToList();
        // A condition with a side effect: each time the session asks it, it pauses, looks for the
        // goal and, failing that, taps. The look comes before the tap, so a goal that already
        // shows is reached without touching anything.
        bool TapsItsWayThere()
        {
            session.Wait(PauseBetweenTaps);
            if (Shows(line[0]))
                return true;
            session.TryTap(targets);
            return false;
        }

        session.WaitUntil(TapsItsWayThere, $"\"{line[0]}\"", line.NumberAfter("within", DefaultPatience));
    }

    [Verb("drag X1 Y1 X2 Y2 [over SECONDS]", "Presses at one point, moves to another and lets go.")]
    private void Drag(Line line) => session.Drag(line.Point(0), line.Point(2), line.NumberAfter("over", 0.3f));

    [Verb("type TEXT", "Types into the field that has the focus.")]
    private void Type(Line line) => session.Type(line[0]);

    /// <summary>
    /// Without "times" the key is pressed once, and "times 0" presses nothing. The name may be in
    /// any case.
    /// </summary>
    [Verb("key NAME [times N]", "Presses Enter, Backspace, Delete, Left, Right, Home or End.")]
    private void PressKey(Line line)
    {
        for (var press = 0; press < line.NumberAfter("times", 1); press++)
            session.Press(Enum.Parse<Key>(line[0], ignoreCase: true));
    }

    [Verb("back", "Presses the back key.")]
    private void Back(Line line) => session.Press(Key.Back);

    [Verb("wait SECONDS", "Lets the game run.")]
    private void Wait(Line line) => session.Wait(line.Number(0));

    [Verb("wait-for GOAL [within N]", "Waits until a \"text\", an @Node or a scene:Name shows.")]
    private void WaitFor(Line line) =>
        session.WaitUntil(() => Shows(line[0]), $"\"{line[0]}\"", line.NumberAfter("within", DefaultPatience));

    [Verb("wait-gone GOAL [within N]", "Waits until it no longer shows.")]
    private void WaitGone(Line line) =>
        session.WaitUntil(() => !Shows(line[0]), $"\"{line[0]}\" to go", line.NumberAfter("within", DefaultPatience));

    [Verb("if GOAL STEP", "Does the step only when the goal shows right now.")]
    private void If(Line line)
    {
        if (Shows(line[0]))
            Do(line.From(1));
    }

    /// <summary>
    /// The step is carried out afresh each round, so "repeat 3 if GOAL tap TARGET" looks for the
    /// goal three times.
    /// </summary>
    [Verb("repeat N STEP", "Does a step several times.")]
    private void Repeat(Line line)
    {
        for (var round = 0; round < line.Number(0); round++)
            Do(line.From(1));
    }

    /// <summary>
    /// ReadAll already puts the steps of a plain include line in its place. This runs when the
    /// include is carried by another step, as in "if GOAL include NAME".
    /// </summary>
    [Verb("include NAME", "Plays another walkthrough here.")]
    private void Include(Line line) => PlayBeginning(Line.ReadAll(line[0]));

    /// <summary>
    /// Only the prefix "scene" is special. Other goals are used whole, even with a colon in them:
    /// "12:30" is looked for as a target.
    /// </summary>
    private static bool Shows(string goal) =>
        goal.Split(':', 2) is ["scene", var scene] ? Scenes.CurrentName == scene : new Target(goal).IsShown;
}
