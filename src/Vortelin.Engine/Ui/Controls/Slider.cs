namespace Vortelin.Engine;

/// <summary>A level bar whose value the player sets by pressing or dragging.</summary>
public sealed class Slider : ProgressBar, IPressTarget, IDragTarget
{
    /// <summary>Travels across the width of its parent.</summary>
    public required UiRect Handle { get; init; }

    private bool IsInteractable => CanvasGroup.Combined(Node).Interactable;

    public void OnPointerDown(PointerEvent pointer) => OnDrag(pointer);

    public bool WantsDrag(PointerEvent pointer) => IsInteractable;

    public void OnDrag(PointerEvent pointer)
    {
        if (IsInteractable && Handle.Node.Parent?.Rect is { } track)
            Fraction = Maths.InverseLerp(track.Area.Left, track.Area.Right, track.FromScreen(pointer.Position).X);
    }

    private protected override void ShowValue()
    {
        base.ShowValue();
        var anchor = new Vector2(Fraction, 0.5f);
        Handle.SetAnchors(anchor, anchor);
    }
}
