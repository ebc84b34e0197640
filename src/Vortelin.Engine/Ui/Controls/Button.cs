namespace Vortelin.Engine;

/// <summary>A control that is clicked.</summary>
public class Button : Control
{
    public event Action? Clicked;

    /// <summary>A click while it is not interactable, for telling the player why.</summary>
    public event Action? Refused;

    /// <summary>Whether a click would reach anybody.</summary>
    public virtual bool HasListeners => Clicked is not null;

    /// <summary>The sound of a click; null for none.</summary>
    public string? ClickSound { get; set; }

    /// <summary>The picture that stands for the button, if it has one.</summary>
    public Image? Image { get; set; }

    /// <summary>The first label on the button.</summary>
    public Label Label =>
        Node.GetInChildren<Label>(includeInactive: true)
        ?? throw new InvalidOperationException($"{this} has no label.");

    /// <summary>Does what a click does, without its sound and whether or not it is interactable.</summary>
    public virtual void Click() => Clicked?.Invoke();

    public override void OnPointerClick(PointerEvent pointer)
    {
        if (!IsInteractable)
        {
            Refused?.Invoke();
            return;
        }
        if (ClickSound is not null)
            Sound.Play(ClickSound);
        Click();
    }
}
