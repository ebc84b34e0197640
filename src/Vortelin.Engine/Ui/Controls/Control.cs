namespace Vortelin.Engine;

/// <summary>Something that the player operates. Its whole rectangle catches the pointer.</summary>
public abstract class Control : UiComponent, IPressTarget
{
    /// <summary>This control's own switch; a <see cref="CanvasGroup"/> above it can also disable it.</summary>
    public bool Interactable { get; set; } = true;

    public bool IsInteractable => Interactable && CanvasGroup.Combined(Node).Interactable;

    /// <summary>True while the pointer holds it down.</summary>
    public bool IsPressed { get; private set; }

    public virtual void OnPointerDown(PointerEvent pointer) => IsPressed = IsInteractable;

    public void OnPointerExit(PointerEvent pointer) => IsPressed = false;

    public void OnPointerUp(PointerEvent pointer) => IsPressed = false;

    public virtual void OnPointerClick(PointerEvent pointer) { }

    protected override void OnDisable() => IsPressed = false;
}
