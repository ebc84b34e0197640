/*
 * Collects an event item by time instead of touch. Each frame CheckMyCollider either releases an
 * item that has left the view, moves the bar through TrackMount, or, once the bar is full, asks
 * XuLyAnItem to collect. Collection may be refused, in which case the loop asks again next frame.
 * Success clears canBeCollected, which ends the loop, and the disappearing clip then releases the
 * item.
 */
namespace Vortelin.Game;

/// <summary>An event item in a bubble. A touch doesn't take it: the mount must stay close until its bar has filled.</summary>
public sealed class ItemEventController : ItemController
{
    private const float ViewMargin = 1;
    private const float ExtraPaceWhenFull = 1.5f;

    /// <summary>Its clip for the trigger "DisAppear" must end by calling <see cref="ItemController.SelfDestruction"/>.</summary>
    public required Animator myAnimator;
    public required Node effectBubbleBreak;

    /// <summary>Drawn from the item to the mount while the bar fills.</summary>
    public required LineRenderer line;
    public required Node progressBar;
    public required SpriteRenderer myRendererProgressBar;
    public float timeToCollectComplete = 1;
    public float timeAwayToResetProgress = 1;

    public float Progress { get; private set; }

    public bool checkComplete => Progress >= 1;

    protected override string CollectSound => Sounds.collectItemEvent;

    public override void ResetData()
    {
        // The base stops the routines and leaves the registry first; then the bar, line and bubble
        // are cleared for the next use.
        base.ResetData();
        effectBubbleBreak.SetActive(false);
        ShowProgress(0, null);
    }

    public void SetUpDisAppear()
    {
        myAnimator.SetTrigger(AnimatorConstants.DisAppear);
        effectBubbleBreak.SetActive(true);
    }

    protected override void OnCreate() => ResetData();

    protected override void Apply(IMountController mount) => Tally.totalEventItemCollected++;

    protected override void LeaveField() => SetUpDisAppear();

    protected override IEnumerator CheckMyCollider()
    {
        while (canBeCollected)
        {
            if (HasDriftedOff())
                SelfDestruction();
            else if (!checkComplete)
                TrackMount(Battle.Mount);
            else if (Battle.Mount is { } mount)
                XuLyAnItem(mount);
            yield return null;
        }
    }

    private bool HasDriftedOff()
    {
        var place = Position - CameraController.CameraPosition;
        var reach = Constant.HalfSizeOfCamera() + new Vector2(ViewMargin);
        // Leaving by the top doesn't count, as items may fall in from there. Sideways the whole
        // width must be out: with a reach of 6 and a width of 2, the centre must be more than 7
        // away.
        return place.Y < -reach.Y || Math.Abs(place.X) - Box.rect.Width / 2 > reach.X;
    }

    private void TrackMount(IMountController? mount)
    {
        // Contact is with the magnet aura, not the body. Losing it drains the bar gradually: with
        // timeAwayToResetProgress at 2, a half-full bar is empty after one second.
        if (mount != null && Box.IsOverLap(mount.myMagnetAura))
            ShowProgress(Progress + Time.Delta / timeToCollectComplete, mount);
        else
            ShowProgress(Progress - Time.Delta / timeAwayToResetProgress, null);
    }

    private void ShowProgress(float progress, IMountController? holder)
    {
        myRendererProgressBar.Progress = Progress = Maths.Clamp01(progress);
        progressBar.SetActive(Progress is > 0 and < 1);
        // The animation quickens with the bar, to 1.75 at half, and drops back to 1 when full, so
        // the disappearing clip runs at normal pace.
        myAnimator.Speed = checkComplete ? 1 : 1 + Progress * ExtraPaceWhenFull;
        line.Enabled = holder != null && !checkComplete;
        if (holder != null)
            line.SetPoints(Position, holder.Position);
    }
}
