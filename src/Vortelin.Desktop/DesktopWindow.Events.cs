/*
 * Turns SDL's events into calls on the game's Input and into changes of the window's own state.
 * The game loop calls ReadEvents once a turn, which empties the queue; each event goes to
 * HandleOwn first and then, if the game may have input, to PassOn. HandleOwn sets the flags that
 * the loop reads afterwards: isClosing ends it, HasFocus decides whether it pauses, and isStale
 * asks for a redraw during a pause.
 */
using SDL;
using static SDL.SDL_EventType;
using static SDL.SDL3;

namespace Vortelin.Desktop;

public sealed unsafe partial class DesktopWindow
{
    /// <summary>
    /// Keys that are sent both as held and as pressed. Those in HeldKeys are sent as held, and a
    /// press of them counts at most as Key.Other.
    /// </summary>
    private static readonly Dictionary<uint, Key> Keys = new()
    {
        [SDLK_ESCAPE] = Key.Back,
        [SDLK_RETURN] = Key.Enter,
        [SDLK_KP_ENTER] = Key.Enter,
        [SDLK_BACKSPACE] = Key.Backspace,
        [SDLK_DELETE] = Key.Delete,
        [SDLK_HOME] = Key.Home,
        [SDLK_END] = Key.End,
        [SDLK_RIGHT] = Key.Right,
        [SDLK_LEFT] = Key.Left,
        [SDLK_DOWN] = Key.Down,
        [SDLK_UP] = Key.Up,
    };

    /// <summary>The keys that the game can also ask about while they are held, besides digits and letters.</summary>
    private static readonly Dictionary<uint, Key> HeldKeys = new()
    {
        [SDLK_SPACE] = Key.Space,
        [SDLK_TAB] = Key.Tab,
        [SDLK_LCTRL] = Key.LeftControl,
        [SDLK_LSHIFT] = Key.LeftShift,
        [SDLK_LALT] = Key.LeftAlt,
        [SDLK_RCTRL] = Key.RightControl,
        [SDLK_RSHIFT] = Key.RightShift,
        [SDLK_RALT] = Key.RightAlt,
    };

    public bool HasFocus { get; private set; } = true;

    /// <summary>False keeps the mouse and keys from the game, for when a script plays it.</summary>
    public bool PassesInput { get; set; } = true;

    /// <summary>Hands the game all that the player has done since the last call.</summary>
    public void ReadEvents()
    {
        // Comes before the polling, so that a text field entered in the last step already receives
        // the text typed now.
        FollowTyping();
        SDL_Event next;
        while (SDL_PollEvent(&next))
        {
            // Has to come before the check of HasFocus: a click that brings the focus back is then
            // passed on to the game as well.
            HandleOwn(next);
            if (PassesInput && HasFocus)
                PassOn(next);
        }
    }

    private void HandleOwn(in SDL_Event happened)
    {
        switch (happened.Type)
        {
            case SDL_EVENT_QUIT:
                isClosing = true;
                break;
            // Minimise clears HasFocus by itself, and where no window manager answers, no focus
            // event follows. A click is then what wakes the game.
            case SDL_EVENT_MOUSE_BUTTON_DOWN or SDL_EVENT_WINDOW_FOCUS_GAINED:
                HasFocus = true;
                break;
            case SDL_EVENT_WINDOW_FOCUS_LOST:
                HasFocus = false;
                // Once HasFocus is false, releases no longer reach PassOn, so whatever is held
                // must be let go here or it would stay held.
                Input.SendLetGo();
                X11.LetGoOfMouse(handle);
                break;
            case SDL_EVENT_WINDOW_EXPOSED:
                isStale = true;
                break;
            case SDL_EVENT_WINDOW_RESIZED:
                NotePlacement();
                break;
            case SDL_EVENT_WINDOW_DISPLAY_CHANGED:
                // Forgets the old refresh rate and the driver's hold, so the next WaitForFrame
                // synchronises with the new display.
                MeetDisplay();
                break;
            case SDL_EVENT_AUDIO_DEVICE_ADDED:
                sound.Open();
                break;
            // Repeats are left out, or holding F11 would switch back and forth.
            case SDL_EVENT_KEY_DOWN when (uint)happened.key.key == SDLK_F11 && !happened.key.repeat:
                ToggleFullScreen();
                break;
        }
    }

    /// <summary>Typing is on only in a text field: elsewhere it would call up an input method's windows.</summary>
    private void FollowTyping()
    {
        // Acts only on a change, since this runs at every turn of the loop.
        if (Input.IsTyping == SDL_TextInputActive(handle))
            return;
        if (Input.IsTyping)
            SDL_StartTextInput(handle);
        else
            SDL_StopTextInput(handle);
    }

    private void PassOn(in SDL_Event happened)
    {
        switch (happened.Type)
        {
            case SDL_EVENT_MOUSE_MOTION:
                Input.SendMove(OnScreen(happened.motion.x, happened.motion.y));
                break;
            case SDL_EVENT_MOUSE_BUTTON_DOWN or SDL_EVENT_MOUSE_BUTTON_UP:
                PassOn(happened.button);
                break;
            case SDL_EVENT_MOUSE_WHEEL:
                Input.SendWheel(happened.wheel.y);
                break;
            case SDL_EVENT_TEXT_INPUT:
                Input.SendText(happened.text.GetText() ?? "");
                break;
            case SDL_EVENT_KEY_DOWN or SDL_EVENT_KEY_UP:
                PassOn(happened.key);
                break;
        }
    }

    private void PassOn(in SDL_MouseButtonEvent happened)
    {
        var position = OnScreen(happened.x, happened.y);
        switch (happened.Button)
        {
            case SDLButton.SDL_BUTTON_LEFT when happened.down:
                Input.SendPress(position);
                break;
            case SDLButton.SDL_BUTTON_LEFT:
                Input.SendRelease(position);
                break;
            case SDLButton.SDL_BUTTON_MIDDLE:
                Input.SendHold(Key.MiddleButton, happened.down);
                break;
            case SDLButton.SDL_BUTTON_RIGHT:
                // The right button counts both as a held key and, on its way down, as a single key
                // press.
                Input.SendHold(Key.SecondButton, happened.down);
                if (happened.down)
                    Input.SendKey(Key.SecondButton);
                break;
        }
    }

    private void PassOn(in SDL_KeyboardEvent happened)
    {
        var code = (uint)happened.key;
        var isKnown = Keys.TryGetValue(code, out var key);
        // The second lookup runs only if the first fails and then fills key. isKnown stays false
        // for such keys, which matters for the presses below.
        if (isKnown || HeldKeys.TryGetValue(code, out key))
            Input.SendHold(key, happened.down);
        else if (code is >= SDLK_0 and <= SDLK_9)
            Input.SendHold(Key.Digit0 + (int)(code - SDLK_0), happened.down);
        else if (code is >= SDLK_A and <= SDLK_Z)
            Input.SendHold(Key.A + (int)(code - SDLK_A), happened.down);

        // A release only ends the hold; what follows is for presses alone.
        if (!happened.down)
            return;
        // Stands first because V is not in Keys and would otherwise count as Key.Other.
        // SDL_KMOD_GUI is the Command or Windows key.
        if (code == SDLK_V && (happened.mod & (SDL_Keymod.SDL_KMOD_CTRL | SDL_Keymod.SDL_KMOD_GUI)) != 0)
            Input.SendKey(Key.Paste);
        // Held down, Escape would close one screen after another.
        else if (isKnown && (!happened.repeat || key is not (Key.Back or Key.Enter)))
            Input.SendKey(key);
        // Not F11, Alt, Print Screen and the like: those are meant for the window or the system.
        else if (!isKnown && !happened.repeat && !Input.IsTyping && code < SDLK_EXTENDED_MASK)
            Input.SendKey(Key.Other);
    }

    /// <summary>
    /// Mouse events come in window coordinates, which on a dense display are fewer than the
    /// canvas's pixels. The letterbox is therefore laid out from the window's size, unlike Area,
    /// which uses the canvas's. Fractions are cut off: 10.9 becomes 10.
    /// </summary>
    private Vector2 OnScreen(float x, float y)
    {
        int width,
            height;
        SDL_GetWindowSize(handle, &width, &height);
        return new Letterbox(width, height).ToScreen((int)x, (int)y);
    }
}
