using System.Text.RegularExpressions;

namespace Vortelin.Game;

/// <summary>One box of a gift code. It keeps letters, digits and underscores, in upper case.</summary>
public sealed partial class UIGiftCodeControllerInputItem : Component
{
    public required TextInput inputCode;

    /// <summary>Gets the caret when this box is full.</summary>
    public UIGiftCodeControllerInputItem? next;

    public void ClearText() => inputCode.Text = "";

    public void OnValueChange(string value)
    {
        inputCode.Text = OtherCharacters().Replace(value, "").ToUpperInvariant();
        if (inputCode.Text.Length == inputCode.MaxLength)
            next?.inputCode.Focus();
    }

    protected override void OnCreate() => inputCode.Changed += OnValueChange;

    [GeneratedRegex(@"\W")]
    private static partial Regex OtherCharacters();
}
