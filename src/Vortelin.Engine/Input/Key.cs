namespace Vortelin.Engine;

/// <summary>The keys that the game tells apart. Letters arrive as <see cref="Input.TypedText"/>.</summary>
public enum Key
{
    /// <summary>Escape.</summary>
    Back,
    Enter,
    Backspace,
    Delete,
    Left,
    Right,
    Up,
    Down,
    Home,
    End,
    Paste,

    /// <summary>Only ever held, like those below; typed, it is a letter like any other.</summary>
    Space,
    Tab,
    LeftShift,
    RightShift,
    LeftControl,
    RightControl,
    LeftAlt,
    RightAlt,
    MiddleButton,

    /// <summary>The main row's zero. The other digits follow it.</summary>
    Digit0,
    Digit9 = Digit0 + 9,

    /// <summary>The other letters follow it.</summary>
    A,
    Z = A + 25,

    /// <summary>Any other key that has a character, while nothing is typed.</summary>
    Other,

    /// <summary>The right mouse button.</summary>
    SecondButton,
}
