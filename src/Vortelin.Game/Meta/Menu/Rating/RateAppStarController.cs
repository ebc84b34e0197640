/*
 * Remembers the position that SetData gives it and hands it back through onClick, so one handler
 * can serve the whole row; until SetData runs, a click would report index 0.
 */
namespace Vortelin.Game;

/// <summary>One star of the rating prompt.</summary>
public sealed class RateAppStarController : Component
{
    public required Image foreground;
    public Action<int>? onClick;

    private int index;

    public void SetData(int starIndex, bool enabled)
    {
        index = starIndex;
        foreground.Node.SetActive(enabled);
    }

    public void OnClick() => onClick?.Invoke(index);
}
