/*
 * Runs on every late update: DebugOptions decides whether the label is active, and only an active
 * one is placed and given UiPointer's description.
 */
namespace Vortelin.Game;

/// <summary>Names what the pointer is over, presses and drags.</summary>
public sealed class EventSystemDebugUI : TestUI
{
    /// <summary>
    /// The top edge lies at 1136 - 1000 = 136 on the reference screen.
    /// </summary>
    private static readonly Rect Area = new(0, SCREEN_SIZE.Y - 1000, 300, 50);

    public required Label label;

    protected override void UpdateGUI()
    {
        label.Node.SetActive(DebugOptions.Current.ShowEventSystemDebug);
        if (!label.Node.ActiveSelf)
            return;
        Place(label.Node.Rect, Area);
        label.Text = "EventSystem : " + UiPointer.Describe();
    }
}
