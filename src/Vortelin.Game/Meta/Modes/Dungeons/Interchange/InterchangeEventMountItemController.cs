/*
 * Shows one mount in a card and reports taps on it. StartShow unfolds the cell when the panel
 * appears, and StartChange flips it later if its mount is a different one.
 */
namespace Vortelin.Game;

/// <summary>A cell that holds a reserve mount or is empty, and flips over when that changes.</summary>
public sealed class InterchangeEventMountItemController : Component
{
    private const float ShowSeconds = 0.4f;
    private const float FlipSeconds = 0.1f;

    public required TeamMemberCard itemPanel;
    public Action<MountDetail>? callbackOnClick;

    private MountDetail? mountDetail;

    /// <summary>
    /// Starts with full height and no width, so the cell opens sideways; a change starts with no
    /// height and opens upright.
    /// </summary>
    public void StartShow(MountDetail? mount, float delay) => Unfold(mount, from: Vector2.UnitY, ShowSeconds, delay);

    public void StartChange(MountDetail? mount)
    {
        if (mount != mountDetail)
            Unfold(mount, from: Vector2.UnitX, FlipSeconds, delay: 0);
    }

    public void OnClick()
    {
        // An empty cell ignores taps.
        if (mountDetail != null)
            callbackOnClick?.Invoke(mountDetail);
    }

    private void Unfold(MountDetail? mount, Vector2 from, float seconds, float delay)
    {
        itemPanel.SetData(mountDetail = mount);
        // A running tween is finished first, or it would go on changing the scale that is set
        // next.
        itemPanel.Node.CompleteTweens();
        itemPanel.Node.Scale = from;
        itemPanel.Node.TweenScale(Vector2.One, seconds).Delayed(delay);
    }
}
