namespace Vortelin.Desktop;

public sealed partial class DesktopWindow
{
    /// <summary>SDL's codes for keys that type nothing are their scan codes with this bit.</summary>
    private const int NoCharacter = 1 << 30;
    private const int F11 = NoCharacter | 68;

    private static readonly Dictionary<int, Key> Keys = new()
    {
        ['\e'] = Key.Back,
        ['\r'] = Key.Enter,
        ['\b'] = Key.Backspace,
        [127] = Key.Delete,
        [NoCharacter | 74] = Key.Home,
        [NoCharacter | 77] = Key.End,
        [NoCharacter | 79] = Key.Right,
        [NoCharacter | 80] = Key.Left,
        [NoCharacter | 81] = Key.Down,
        [NoCharacter | 82] = Key.Up,
        [NoCharacter | 88] = Key.Enter,
    };

    /// <summary>The keys that the game can also ask about while they are held, besides digits and letters.</summary>
    private static readonly Dictionary<int, Key> HeldKeys = new()
    {
        [' '] = Key.Space,
        ['\t'] = Key.Tab,
        [NoCharacter | 224] = Key.LeftControl,
        [NoCharacter | 225] = Key.LeftShift,
        [NoCharacter | 226] = Key.LeftAlt,
        [NoCharacter | 228] = Key.RightControl,
        [NoCharacter | 229] = Key.RightShift,
        [NoCharacter | 230] = Key.RightAlt,
    };

    private bool isTyping;

    /// <summary>The last key pasted, and is still held. Some keyboards also send the letter.</summary>
    private bool hasPasted;

    /// <summary>The game has been told that the mouse button went down, and nothing since.</summary>
    private bool isPressed;

    /// <summary>The mouse button was let go over another window, which SDL missed. It will leave the next press out.</summary>
    private bool isReleaseMissed;

    /// <summary>The player has come back since the last call. SDL may then catch up on a release by itself.</summary>
    private bool hasReturned;

    public bool HasFocus { get; private set; } = true;

    /// <summary>False keeps the mouse and keys from the game, for when a script plays it.</summary>
    public bool PassesInput { get; set; } = true;

    /// <summary>Hands the game all that the player has done since the last call.</summary>
    public void ReadEvents()
    {
        FollowTyping();
        MakeUpForMissedRelease();
        hasReturned = false;
        while (Sdl.SDL_PollEvent(out var next) != 0)
        {
            HandleOwn(next);
            if (PassesInput && HasFocus)
                PassOn(next);
        }
    }

    private void HandleOwn(in SdlEvent happened)
    {
        switch (happened)
        {
            case { Kind: SdlEventKind.Quit } or { Kind: SdlEventKind.Window, Change: WindowChange.Close }:
                isClosing = true;
                break;
            case { Kind: SdlEventKind.MouseDown }:
                HasFocus = true;
                break;
            case { Kind: SdlEventKind.Window, Change: WindowChange.FocusGained }:
                HasFocus = hasReturned = true;
                break;
            case { Kind: SdlEventKind.Window, Change: WindowChange.FocusLost }:
                HasFocus = isPressed = false;
                Input.SendLetGo();
                break;
            case {
                Kind: SdlEventKind.Window,
                Change: WindowChange.Exposed
                    or WindowChange.SizeChanged
                    or WindowChange.Maximised
                    or WindowChange.Restored
            }:
                isStale = true;
                NotePlacement();
                break;
            case { Kind: SdlEventKind.Window, Change: WindowChange.OtherDisplay }:
                MeetDisplay();
                break;
            case { Kind: SdlEventKind.KeyDown, KeyCode: F11, Repeat: 0 }:
                ToggleFullScreen();
                break;
        }
    }

    /// <summary>Typing is on only in a text field: elsewhere it would call up an input method's windows.</summary>
    private void FollowTyping()
    {
        if (isTyping == Input.IsTyping)
            return;
        isTyping = Input.IsTyping;
        if (isTyping)
            Sdl.SDL_StartTextInput();
        else
            Sdl.SDL_StopTextInput();
    }

    /// <summary>
    /// Finds out that a release was missed, and passes on the press that SDL then leaves out. The system's state can be
    /// old until the pointer moves, so this also looks after the player's return.
    /// </summary>
    private void MakeUpForMissedRelease()
    {
        const uint LeftButton = 1;
        if (isPressed)
            return;
        var isDown = (Sdl.SDL_GetGlobalMouseState(out _, out _) & LeftButton) != 0;
        // In this order, or a release that still waits to be read would count as missed.
        Sdl.SDL_PumpEvents();
        if ((Sdl.SDL_GetMouseState(out var x, out var y) & LeftButton) == 0)
            return;
        if (!isReleaseMissed)
            isReleaseMissed = !isDown;
        else if (isDown && HasFocus && PassesInput && Sdl.SDL_GetMouseFocus() == handle)
            Press(OnScreen(x, y));
    }

    private void Press(Vector2 position)
    {
        (isPressed, isReleaseMissed) = (true, false);
        Input.SendPress(position);
    }

    private static Key? HeldKeyOf(in SdlEvent happened) =>
        happened switch
        {
            { Kind: SdlEventKind.MouseDown or SdlEventKind.MouseUp, Button: SdlEvent.RightButton } => Key.SecondButton,
            { Kind: SdlEventKind.MouseDown or SdlEventKind.MouseUp, Button: SdlEvent.MiddleButton } => Key.MiddleButton,
            { Kind: not (SdlEventKind.KeyDown or SdlEventKind.KeyUp) } => null,
            { KeyCode: >= '0' and <= '9' } => Key.Digit0 + (happened.KeyCode - '0'),
            { KeyCode: >= 'a' and <= 'z' } => Key.A + (happened.KeyCode - 'a'),
            _ when HeldKeys.TryGetValue(happened.KeyCode, out var held) => held,
            _ when Keys.TryGetValue(happened.KeyCode, out var key) => key,
            _ => null,
        };

    private void PassOn(in SdlEvent happened)
    {
        if (HeldKeyOf(happened) is { } held)
            Input.SendHold(held, happened.Kind is SdlEventKind.KeyDown or SdlEventKind.MouseDown);
        if (happened.Kind is SdlEventKind.KeyDown or SdlEventKind.KeyUp)
            hasPasted = happened.IsPaste;
        switch (happened)
        {
            case { Kind: SdlEventKind.MouseMove }:
                Input.SendMove(OnScreen(happened));
                break;
            case { Kind: SdlEventKind.MouseDown, Button: SdlEvent.LeftButton }:
                Press(OnScreen(happened));
                break;
            case { Kind: SdlEventKind.MouseUp, Button: SdlEvent.LeftButton }:
                // So quick a click that the press was never seen.
                if (isReleaseMissed && !hasReturned)
                    Press(OnScreen(happened));
                isPressed = isReleaseMissed = false;
                Input.SendRelease(OnScreen(happened));
                break;
            case { Kind: SdlEventKind.MouseDown, Button: SdlEvent.RightButton }:
                Input.SendKey(Key.SecondButton);
                break;
            case { Kind: SdlEventKind.Wheel }:
                Input.SendWheel(happened.WheelY);
                break;
            case { Kind: SdlEventKind.Text }:
                if (!hasPasted)
                    Input.SendText(happened.Text);
                break;
            case { Kind: SdlEventKind.KeyDown, IsPaste: true }:
                Input.SendKey(Key.Paste);
                break;
            case { Kind: SdlEventKind.KeyDown } when Keys.TryGetValue(happened.KeyCode, out var key):
                // Held down, Escape would close one screen after another.
                if (happened.Repeat == 0 || key is not (Key.Back or Key.Enter))
                    Input.SendKey(key);
                break;
            // Not F11, Alt, Print Screen and the like: those are meant for the window or the system.
            case { Kind: SdlEventKind.KeyDown, Repeat: 0, KeyCode: > 0 and < NoCharacter } when !isTyping:
                Input.SendKey(Key.Other);
                break;
        }
    }

    private Vector2 OnScreen(in SdlEvent happened) => OnScreen(happened.X, happened.Y);

    private Vector2 OnScreen(int x, int y)
    {
        Sdl.SDL_GetWindowSize(handle, out var width, out var height);
        return new Letterbox(width, height).ToScreen(x, y);
    }
}
