/*
 * Keeps the index of the chosen tab, tells listeners when it changes, and moves the highlight
 * along the row. ChangeTab stores the index, raises the event and then replaces any running slide
 * with a new SlideTo. OnStart places the highlight without a slide, at whatever index is set by
 * then.
 */
namespace Vortelin.Game;

/// <summary>A small row of tabs with a highlight that slides to the chosen one.</summary>
public sealed class UIUpgradeTabNavigation : Component
{
    private const float SlideRate = 7.5f;

    /// <summary>In canvas units.</summary>
    private const float ArrivalDistance = 1;

    public required IReadOnlyList<Button> listButton;
    public required UiRect rectHightlight;

    /// <summary>By tab: what is shown only while it is chosen.</summary>
    public IReadOnlyList<Node> _gameObjectToggleEnables = [];
    public bool SyncHighlightWidth = true;
    public int currentTabIndex;

    private Routine? change;

    public event Action<int>? OnChangeTab;

    private bool _isChangingTab => change.IsActive;

    public void ChangeTab(int index, bool force = false)
    {
        // Force lets the tab that is already chosen raise the event and slide again.
        if (!force && index == currentTabIndex)
            return;

        currentTabIndex = index;
        OnChangeTab?.Invoke(index);
        change?.Stop();
        // On an inactive node the index and the event still go through, only the slide is left
        // out.
        if (Node.IsActive)
            change = StartRoutine(SlideTo(index));
    }

    /// <summary>A highlight that still slides turns to the new tab.</summary>
    public void ButtonTabOnClick(int index) => ChangeTab(index);

    protected override void OnStart()
    {
        if (SyncHighlightWidth && listButton is [var first, ..])
            rectHightlight.Width = first.Rect.Width;
        if (!_isChangingTab)
            MoveHighlight(DistanceTo(currentTabIndex));
    }

    private IEnumerator SlideTo(int index)
    {
        for (var i = 0; i < _gameObjectToggleEnables.Count; i++)
            _gameObjectToggleEnables[i].SetActive(i == index);

        while (Math.Abs(DistanceTo(index)) > ArrivalDistance)
        {
            // The step is a share of what is left, so the slide slows down: at 60 frames a second
            // the share is 7.5 / 60 = 0.125, and 80 units shrink to 70. The clamp keeps a frame
            // longer than about 0.13 seconds from overshooting.
            MoveHighlight(DistanceTo(index) * Maths.Clamp01(Time.Delta * SlideRate));
            yield return null;
        }
    }

    private float DistanceTo(int index) =>
        listButton[index].Rect.AreaIn(Node).Center.X - rectHightlight.AreaIn(Node).Center.X;

    private void MoveHighlight(float distance) => rectHightlight.AnchoredPosition += new Vector2(distance, 0);
}
