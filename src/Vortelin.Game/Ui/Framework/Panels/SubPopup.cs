namespace Vortelin.Game;

/// <summary>A popup that a screen opens over itself, outside the menu's stack. The back key closes it.</summary>
public abstract class SubPopup : GuiBase
{
    private readonly BackKeyPlace backKey = new();

    public Action? onBeginAnimClosed;

    /// <summary>Raised once it has closed.</summary>
    public Action? onBack;

    protected virtual string BackKeyEntry => $"{GetType().Name}_{nameof(OnButtonCloseClicked)}";

    public override void Show()
    {
        TakeBackKey();
        base.Show();
    }

    public void OnButtonCloseClicked()
    {
        onBeginAnimClosed?.Invoke();
        backKey.Leave();
        Hide(OnClosed);
    }

    /// <summary>A popup that is drawn over any screen keeps the back key when a screen opens below it.</summary>
    protected void TakeBackKey()
    {
        var order = mainCanvas?.SortingOrder ?? 0;
        backKey.Take(BackKeyEntry, OnButtonCloseClicked, order < CanvasOrder.ScreenDialog ? 0 : order);
    }

    protected virtual void OnClosed() => onBack?.Invoke();
}
