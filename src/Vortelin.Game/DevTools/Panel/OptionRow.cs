/*
 * Binds one OptionEntry to whichever of four controls suits it. Show picks and activates that
 * control, Refresh copies the entry's current value into the controls, and edits go back through
 * the entry's Enter or Set.
 */
namespace Vortelin.Game;

/// <summary>Shows a value on the developer panel with the control that suits its type.</summary>
public sealed class OptionRow : Component
{
    public required Label title;
    public required Label readOut;
    public required TextInput input;
    public required Toggle toggle;
    public required Button opener;

    private OptionEntry entry = new("");

    /// <summary>Binds the row; choices and records are opened on the panel.</summary>
    public void Show(OptionEntry shown, DevPanel panel)
    {
        entry = shown;
        Node.Name = title.Text = entry.Name;
        ControlFor(entry).Node.SetActive(true);
        // Enter leaves the value alone when the text can't be converted, so the refresh puts the
        // stored value back over rejected text.
        input.EditEnded += text =>
        {
            entry.Enter(text);
            Refresh();
        };
        toggle.Changed += isOn => entry.Set?.Invoke(isOn);
        opener.Clicked += () => panel.OpenValue(entry);
        Refresh();
    }

    public void Refresh()
    {
        var text = entry.Text;
        readOut.Text = opener.Label.Text = text;
        toggle.SetSilently(entry.Get() is true);
        if (!input.IsFocused)
            input.Text = text;
    }

    /// <summary>
    /// The order of the arms matters: a null record has nothing to open and is only read out, and
    /// an enum without a setter is caught before the enum arm.
    /// </summary>
    private Component ControlFor(OptionEntry shown) =>
        shown switch
        {
            { IsPlain: false } when shown.Get() != null => opener,
            { IsPlain: false } or { Set: null } => readOut,
            { Type.IsEnum: true } => opener,
            _ when shown.Type == typeof(bool) => toggle,
            _ => input,
        };
}
