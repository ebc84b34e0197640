namespace Vortelin.Engine;

/// <summary>A field that takes the keyboard from a press on it until Enter or a press elsewhere.</summary>
public sealed class TextInput : Control
{
    private const double BlinkSeconds = 1;

    private string text = "";
    private int caret;
    private double lastEditTime;

    /// <summary>The first character in view, once the text has outgrown the field.</summary>
    private int firstShown;

    /// <summary>Raised on every change of the text, by the player or by code.</summary>
    public event Action<string>? Changed;

    /// <summary>Raised when the field loses the keyboard, also by Enter.</summary>
    public event Action<string>? EditEnded;

    /// <summary>Raised by Enter, after <see cref="EditEnded"/>.</summary>
    public event Action<string>? Submitted;

    /// <summary>Raised by Backspace at the start of the text, where it has nothing to erase.</summary>
    public event Action? BackedOut;

    /// <summary>Shows the text, on one line.</summary>
    public required Label Label { get; init; }

    /// <summary>Shown while the field is empty.</summary>
    public required Label Hint { get; init; }

    /// <summary>The most characters; 0 for any number.</summary>
    public int CharacterLimit { get; set; }

    public bool IsFocused { get; private set; }

    public string Text
    {
        get => text;
        set => Replace(0, text.Length, value);
    }

    public void Focus()
    {
        if (IsFocused || !IsActiveAndEnabled)
            return;
        Scenes.FindAll<TextInput>().ForEach(other => other.EndEdit());
        IsFocused = Input.IsTyping = true;
        UiPointer.Pressed += EndEditIfElsewhere;
        MoveCaret(text.Length);
    }

    public void EndEdit()
    {
        if (!IsFocused)
            return;
        DropFocus();
        EditEnded?.Invoke(text);
    }

    public override void OnPointerDown(PointerEvent pointer)
    {
        base.OnPointerDown(pointer);
        if (IsInteractable)
            Focus();
    }

    protected override void OnEnable() => ShowText();

    protected override void OnUpdate()
    {
        if (!IsInteractable)
            EndEdit();
        if (!IsFocused)
            return;

        var isCaretLit = (Time.RealNow - lastEditTime) % BlinkSeconds < BlinkSeconds / 2;
        Label.Caret = isCaretLit ? caret - firstShown : null;
        if (Input.TypedText.Length > 0)
            Replace(caret, 0, Input.TypedText);
        ReadKeys();
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        if (IsFocused)
            DropFocus();
    }

    private void ReadKeys()
    {
        if (Input.WasPressed(Key.Backspace) && caret > 0)
            Replace(caret - 1, 1, "");
        else if (Input.WasPressed(Key.Backspace))
            BackedOut?.Invoke();
        else if (Input.WasPressed(Key.Delete) && caret < text.Length)
            Replace(caret, 1, "");
        else if (Input.WasPressed(Key.Paste))
            Replace(caret, 0, Clipboard.Text);
        else if (Input.WasPressed(Key.Left))
            MoveCaret(caret - 1);
        else if (Input.WasPressed(Key.Right))
            MoveCaret(caret + 1);
        else if (Input.WasPressed(Key.Home))
            MoveCaret(0);
        else if (Input.WasPressed(Key.End))
            MoveCaret(text.Length);
        else if (Input.WasPressed(Key.Enter))
            PressEnter();
    }

    private void PressEnter()
    {
        EndEdit();
        Submitted?.Invoke(text);
    }

    private void Replace(int start, int length, string typed)
    {
        int room = CharacterLimit > 0 ? CharacterLimit - text.Length + length : int.MaxValue;
        var added = string.Concat(typed.Where(IsAllowed).Take(room));
        var before = text;
        text = text.Remove(start, length).Insert(start, added);
        MoveCaret(start + added.Length);
        if (text != before)
            Changed?.Invoke(text);
    }

    /// <summary>What the typeface lacks would show as question marks.</summary>
    private static bool IsAllowed(char character) =>
        !char.IsControl(character) && !char.IsSurrogate(character) && Font.Of(FontWeight.Regular).Has(character);

    private void MoveCaret(int index)
    {
        caret = Maths.Clamp(index, 0, text.Length);
        lastEditTime = Time.RealNow;
        ShowText();
    }

    private void ShowText()
    {
        Hint.Enabled = text.Length == 0;
        ShowWithout(0);
        if (!IsActiveAndEnabled || !Label.Overflows)
            return;

        // Halving, as whole documents get pasted by mistake.
        var (tooFew, enough) = (0, text.Length);
        while (enough - tooFew > 1)
        {
            var middle = (tooFew + enough) / 2;
            ShowWithout(middle);
            if (Label.Overflows)
                tooFew = middle;
            else
                enough = middle;
        }
        ShowWithout(enough);
    }

    /// <summary>Gives up so many characters: first those after the caret, then those before it.</summary>
    private void ShowWithout(int count)
    {
        firstShown = Math.Max(count - (text.Length - caret), 0);
        Label.Text = text[firstShown..Math.Max(text.Length - count, caret)];
    }

    private void EndEditIfElsewhere(PointerEvent pointer)
    {
        if (pointer.Hit?.IsWithin(Node) != true)
            EndEdit();
    }

    private void DropFocus()
    {
        IsFocused = Input.IsTyping = false;
        Label.Caret = null;
        UiPointer.Pressed -= EndEditIfElsewhere;
    }
}
