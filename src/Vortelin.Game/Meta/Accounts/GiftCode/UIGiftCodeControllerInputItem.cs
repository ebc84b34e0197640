using System.Text.RegularExpressions;

namespace Vortelin.Game;

/// <summary>One box of a gift code. It keeps letters, digits and underscores, in upper case.</summary>
public sealed partial class UIGiftCodeControllerInputItem : Component
{
    public const int Length = 4;

    public required TextInput inputCode;

    /// <summary>Gets the caret when this box is full, and whatever is pasted beyond that.</summary>
    public UIGiftCodeControllerInputItem? next;

    /// <summary>Gets the caret back when there is nothing left to erase here, and loses its last character.</summary>
    public UIGiftCodeControllerInputItem? previous;

    public void ClearText() => inputCode.Text = "";

    public void OnValueChange(string value)
    {
        var clean = OtherCharacters().Replace(value, "").ToUpperInvariant();
        if (clean != value || clean.Length > Length)
        {
            // Setting the text comes back here with what fits.
            inputCode.Text = clean[..Math.Min(clean.Length, Length)];
            if (clean.Length > Length && next != null)
                next.inputCode.Text += clean[Length..];
        }
        else if (clean.Length == Length && next != null)
        {
            // In this frame the next box would read the same keys again.
            After(0, next.inputCode.Focus);
        }
    }

    protected override void OnCreate()
    {
        inputCode.Changed += OnValueChange;
        inputCode.BackedOut += () => After(0, () => previous?.EraseLast());
    }

    private void EraseLast()
    {
        inputCode.Focus();
        inputCode.Text = inputCode.Text[..Math.Max(inputCode.Text.Length - 1, 0)];
    }

    [GeneratedRegex(@"\W")]
    private static partial Regex OtherCharacters();
}
