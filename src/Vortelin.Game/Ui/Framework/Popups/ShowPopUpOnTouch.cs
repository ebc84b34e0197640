namespace Vortelin.Game;

/// <summary>How a tap is answered.</summary>
public enum PopUpType
{
    Toast = 0,
    InfoBox = 1,
}

/// <summary>Whether a text is shown as it is, or is the key of one.</summary>
public enum TextType
{
    RawText = 0,
    LocalizedTerm = 1,
}

/// <summary>Answers a tap on its node with a toast or a tooltip.</summary>
public class ShowPopUpOnTouch : Component, IPressTarget
{
    /// <summary>Heads the tooltip; a toast leaves it out.</summary>
    public string title = "";
    public string message = "";
    public PopUpType type;
    public TextType textType;

    public virtual void OnPointerDown(PointerEvent pointer) { }

    public virtual void OnPointerClick(PointerEvent pointer)
    {
        var text = Resolve(message);
        if (type == PopUpType.Toast)
        {
            PopupManager.Instance.CreateToast(text);
            return;
        }

        if (title != "")
            text = $"<color='orange'>{Resolve(title)}</color>\n{text}";
        if (text != "" && !Loc.IsRightToLeft)
            PopupManager.Instance.CreatePopupInfo(text);
    }

    private string Resolve(string text) => textType == TextType.LocalizedTerm && text != "" ? Loc.Get(text) : text;
}

/// <summary>Says why the button on its node is switched off.</summary>
public class ShowPopUpIfButtonIsDisable : ShowPopUpOnTouch
{
    private bool wasDisabled;

    // Noted at the press, since the click itself may switch the button off.
    public override void OnPointerDown(PointerEvent pointer) =>
        wasDisabled = Node.Get<Control>() is { Interactable: false };

    public override void OnPointerClick(PointerEvent pointer)
    {
        if (wasDisabled)
            base.OnPointerClick(pointer);
    }
}

/// <summary>Says why the toggle on its node is switched off.</summary>
public sealed class ShowPopUpIfToggleIsDisable : ShowPopUpIfButtonIsDisable;
