namespace Vortelin.Game;

/// <summary>The sign above a list that grows as the list is pulled down, and turns once the pull is enough.</summary>
public sealed class DragToRefreshIndicatorController : Component
{
    public required Node indicator;
    public required Animator indicatorAnim;

    /// <summary>How far the list must be pulled.</summary>
    public float preferedHeight = 120;

    private bool isAnimating;

    public void SetIndicatorValue(float value)
    {
        indicator.Scale = new Vector2(Maths.Clamp01(value));
        if (isAnimating == value >= 1)
            return;

        isAnimating = !isAnimating;
        if (Node.IsActive)
            indicatorAnim.SetTrigger(isAnimating ? "Play" : "Idle");
    }

    protected override void OnEnable() => isAnimating = false;
}
