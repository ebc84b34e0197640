namespace Vortelin.Engine;

/// <summary>
/// The pointer and the keys in the current frame. The host sends events whenever they happen; they are dealt out
/// so that a press and its release never share a frame, and so no click is too quick to be seen.
/// </summary>
public static class Input
{
    private static readonly Queue<Event> Pending = new();
    private static readonly List<(Key Key, bool IsHeld)> PendingHolds = [];
    private static readonly HashSet<Key> Held = [];
    private static readonly HashSet<Key> WentDown = [];
    private static readonly HashSet<Key> WentUp = [];
    private static Key? pressedKey;

    static Input() => GameLoop.ResetOnShutdown(Reset);

    private enum EventKind
    {
        Move,
        Press,
        Release,
        LetGo,
        Wheel,
        Key,
        Text,
    }

    /// <summary>Where the pointer is on the <see cref="Screen"/>.</summary>
    public static Vector2 PointerPosition { get; private set; }

    /// <summary>How far the pointer moved since the last frame; zero in the frame of a press.</summary>
    public static Vector2 PointerDelta { get; private set; }

    public static bool IsPointerDown { get; private set; }

    public static bool WasPointerPressed { get; private set; }

    public static bool WasPointerReleased { get; private set; }

    /// <summary>The release was not the player's doing, and so no click.</summary>
    public static bool WasPointerTakenAway { get; private set; }

    /// <summary>The notches that the wheel turned; positive is away from the player.</summary>
    public static float Wheel { get; private set; }

    public static string TypedText { get; private set; } = "";

    /// <summary>A text field has the keyboard. The host passes on <see cref="TypedText"/> only then.</summary>
    public static bool IsTyping { get; set; }

    /// <summary>True while sent events still wait for their frame.</summary>
    public static bool HasPendingEvents => Pending.Count > 0;

    /// <summary>The pointer or any key went down, letters included.</summary>
    public static bool WasAnyPressed => WasPointerPressed || pressedKey != null || TypedText != "";

    public static bool WasPressed(Key key) => pressedKey == key;

    public static bool IsHeld(Key key) => Held.Contains(key);

    /// <summary>The key went down in this frame, and may be up again. Unlike a press, it is told of any number of keys.</summary>
    public static bool WentDownNow(Key key) => WentDown.Contains(key);

    public static bool WentUpNow(Key key) => WentUp.Contains(key);

    public static void SendHold(Key key, bool isHeld) => PendingHolds.Add((key, isHeld));

    public static void SendMove(Vector2 position) => Pending.Enqueue(new(EventKind.Move, position));

    public static void SendPress(Vector2 position) => Pending.Enqueue(new(EventKind.Press, position));

    public static void SendRelease(Vector2 position) => Pending.Enqueue(new(EventKind.Release, position));

    /// <summary>Lets go of the pointer, where it is, and of every held key: the player has turned to another window.</summary>
    public static void SendLetGo()
    {
        PendingHolds.AddRange(Held.Select(key => (key, false)));
        Pending.Enqueue(new(EventKind.LetGo));
    }

    public static void SendWheel(float notches) => Pending.Enqueue(new(EventKind.Wheel, new Vector2(0, notches)));

    public static void SendKey(Key key) => Pending.Enqueue(new(EventKind.Key, Key: key));

    public static void SendText(string text) => Pending.Enqueue(new(EventKind.Text, Text: text));

    internal static void BeginFrame()
    {
        var before = PointerPosition;
        (WasPointerPressed, WasPointerReleased, WasPointerTakenAway) = (false, false, false);
        (Wheel, TypedText, pressedKey) = (0, "", null);
        FollowHolds();

        while (Pending.TryDequeue(out var next))
        {
            Apply(next);
            if (next.Kind is EventKind.Press or EventKind.Release or EventKind.LetGo or EventKind.Key)
                break;
        }
        PointerDelta = WasPointerPressed ? Vector2.Zero : PointerPosition - before;
    }

    private static void FollowHolds()
    {
        WentDown.Clear();
        WentUp.Clear();
        foreach (var (key, isHeld) in PendingHolds)
        {
            if (isHeld ? Held.Add(key) : Held.Remove(key))
                (isHeld ? WentDown : WentUp).Add(key);
        }
        PendingHolds.Clear();
    }

    private static void Apply(Event input)
    {
        switch (input.Kind)
        {
            case EventKind.Move:
                PointerPosition = input.Value;
                break;
            case EventKind.Press:
                (PointerPosition, WasPointerPressed, IsPointerDown) = (input.Value, !IsPointerDown, true);
                break;
            case EventKind.Release:
                (PointerPosition, WasPointerReleased, IsPointerDown) = (input.Value, IsPointerDown, false);
                break;
            case EventKind.LetGo:
                (WasPointerReleased, WasPointerTakenAway, IsPointerDown) = (IsPointerDown, IsPointerDown, false);
                break;
            case EventKind.Wheel:
                Wheel += input.Value.Y;
                break;
            case EventKind.Key:
                pressedKey = input.Key;
                break;
            case EventKind.Text:
                TypedText += input.Text;
                break;
        }
    }

    private static void Reset()
    {
        Pending.Clear();
        PendingHolds.Clear();
        Held.Clear();
        (PointerPosition, IsPointerDown, IsTyping) = (Vector2.Zero, false, false);
        BeginFrame();
    }

    private readonly record struct Event(EventKind Kind, Vector2 Value = default, Key Key = default, string Text = "");
}
