using System.Runtime.InteropServices;

namespace Vortelin.Desktop;

/// <summary>SDL's numbers for the events that we read.</summary>
internal enum SdlEventKind : uint
{
    Quit = 0x100,
    Window = 0x200,
    KeyDown = 0x300,
    KeyUp = 0x301,
    Text = 0x303,
    MouseMove = 0x400,
    MouseDown,
    MouseUp,
    Wheel,
}

/// <summary>What a window event reports.</summary>
internal enum WindowChange : byte
{
    Exposed = 3,
    SizeChanged = 6,
    Maximised = 8,
    Restored,
    FocusGained = 12,
    FocusLost,
    Close,
    OtherDisplay = 18,
}

/// <summary>The fields that we read of SDL's events. They overlap; <see cref="Kind"/> says which are meant.</summary>
[StructLayout(LayoutKind.Explicit, Size = 56)]
internal unsafe struct SdlEvent
{
    public const byte LeftButton = 1;
    public const byte MiddleButton = 2;
    public const byte RightButton = 3;
    private const ushort ControlOrCommand = 0x00C0 | 0x0C00;
    private const int PlaceOfV = 25;

    [FieldOffset(0)]
    public SdlEventKind Kind;

    [FieldOffset(12)]
    public WindowChange Change;

    [FieldOffset(13)]
    public byte Repeat;

    /// <summary>Which key it is on the keyboard, whatever letter the player's language has there.</summary>
    [FieldOffset(16)]
    public int ScanCode;

    [FieldOffset(20)]
    public int KeyCode;

    [FieldOffset(24)]
    public ushort Modifiers;

    [FieldOffset(16)]
    public byte Button;

    [FieldOffset(20)]
    public int X;

    [FieldOffset(24)]
    public int Y;

    /// <summary>In notches; a trackpad gives fractions.</summary>
    [FieldOffset(32)]
    public float WheelY;

    [FieldOffset(12)]
    private fixed byte text[32];

    /// <summary>Whether the key pressed means "paste". Where it types no Latin letter, its place counts.</summary>
    public readonly bool IsPaste =>
        (Modifiers & ControlOrCommand) != 0 && (KeyCode == 'v' || (KeyCode > sbyte.MaxValue && ScanCode == PlaceOfV));

    public readonly string Text
    {
        get
        {
            fixed (byte* start = text)
                return Marshal.PtrToStringUTF8((nint)start) ?? "";
        }
    }
}
