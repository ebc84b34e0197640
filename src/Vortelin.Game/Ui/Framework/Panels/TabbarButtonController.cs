/*
 * Turns a click on the tab's button into a call with its tab type, and switches the lock display
 * and the highlight animation. Init and AssignEvent must both have run before a click has an
 * effect.
 */
namespace Vortelin.Game;

/// <summary>One button of the menu's tab bar. It can be pressed while locked, so that the bar can say why.</summary>
public sealed class TabbarButtonController : Component
{
    public enum TabBarButtonState
    {
        Normal = 0,
        Highlighted = 1,
    }

    public required TabType tabType;
    public required Button btn;
    public required Node content;
    public required Node lockObj;
    public Animator? anim;
    public Animator? contentAnim;

    private Action<TabType>? _onClickTabbar;

    public TabBarButtonState currentState { get; private set; }

    /// <summary>
    /// Call this once: each further call adds the handler again, and one click would report twice.
    /// </summary>
    public void Init() => btn.Clicked += OnClickBtn;

    public void AssignEvent(Action<TabType> onClickTabbar) => _onClickTabbar = onClickTabbar;

    public void OnClickBtn() => _onClickTabbar?.Invoke(tabType);

    public void SetUnlockTab(bool isUnlocked)
    {
        content.SetActive(isUnlocked);
        lockObj.SetActive(!isUnlocked);
    }

    public void SetTabState(TabBarButtonState state)
    {
        // The state starts as Normal, so a first request for Normal sets no trigger.
        if (state == currentState)
            return;

        currentState = state;
        var trigger = state == TabBarButtonState.Highlighted ? "Highlight" : "Normal";
        anim?.SetTrigger(trigger);
        contentAnim?.SetTrigger(trigger);
    }
}
