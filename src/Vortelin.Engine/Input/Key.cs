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

    /// <summary>Only ever held; typed, it is a letter like any other.</summary>
    Space,

    /// <summary>Any key beside these, unless it types a letter.</summary>
    Other,

    /// <summary>The right mouse button.</summary>
    SecondButton,
}
