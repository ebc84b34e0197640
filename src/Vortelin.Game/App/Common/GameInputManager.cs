namespace Vortelin.Game;

/// <summary>
/// Answers questions about the keys and the mouse by their classic codes, and reports every press of a key or of the
/// pointer, for whatever waits for "any button". Nothing in the game asks for a single key or button at present.
/// </summary>
public sealed class GameInputManager : Singleton<GameInputManager>
{
    private static readonly Dictionary<int, Key> keyCodes = new()
    {
        [8] = Key.Backspace,
        [9] = Key.Tab,
        [13] = Key.Enter,
        [27] = Key.Back,
        [32] = Key.Space,
        [273] = Key.Up,
        [274] = Key.Down,
        [275] = Key.Right,
        [276] = Key.Left,
        [303] = Key.RightShift,
        [304] = Key.LeftShift,
        [305] = Key.RightControl,
        [306] = Key.LeftControl,
        [307] = Key.RightAlt,
        [308] = Key.LeftAlt,
    };

    public event Action? OnAnyButtonPressedEvent;

    public static Vector2 PointerPosition => Input.PointerPosition;

    /// <summary>Makes the one instance, if there is none yet.</summary>
    public static void Setup()
    {
        if (Current == null)
            Node.Create(nameof(GameInputManager)).Attach(new GameInputManager());
    }

    /// <summary>The key went down in this frame; false for a code that the game doesn't know.</summary>
    public static bool IsKeyDown(int keyCode) => Find(keyCode) is { } key && Input.WentDownNow(key);

    public static bool IsKeyPressed(int keyCode) => Find(keyCode) is { } key && Input.IsHeld(key);

    public static bool IsKeyUp(int keyCode) => Find(keyCode) is { } key && Input.WentUpNow(key);

    /// <summary>The button (0 left, 1 right, 2 middle) went down in this frame.</summary>
    public static bool MouseButtonDown(int button) =>
        button == 0 ? Input.WasPointerPressed : FindButton(button) is { } key && Input.WentDownNow(key);

    public static bool MouseButtonPressed(int button) =>
        button == 0 ? Input.IsPointerDown : FindButton(button) is { } key && Input.IsHeld(key);

    public static bool MouseButtonUp(int button) =>
        button == 0 ? Input.WasPointerReleased : FindButton(button) is { } key && Input.WentUpNow(key);

    protected override void OnUpdate()
    {
        if (Input.WasAnyPressed)
            OnAnyButtonPressedEvent?.Invoke();
    }

    private static Key? Find(int keyCode) =>
        keyCode switch
        {
            >= '0' and <= '9' => Key.Digit0 + (keyCode - '0'),
            >= 'a' and <= 'z' => Key.A + (keyCode - 'a'),
            _ => keyCodes.TryGetValue(keyCode, out var key) ? key : null,
        };

    private static Key? FindButton(int button) =>
        button switch
        {
            1 => Key.SecondButton,
            2 => Key.MiddleButton,
            _ => null,
        };
}
