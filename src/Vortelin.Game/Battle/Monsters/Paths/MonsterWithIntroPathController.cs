/*
 * Takes a monster from an optional intro path to its end position, then hands over once to the
 * subclass through OnIntroPathFinished. Install stores the route, and Run starts the intro.
 * Reaching the last waypoint leads to a pause, then a straight tween, then FinishIntro. The path
 * is flown by the inherited spline mover, but the last stretch is a separate tween, so pace
 * changes and resets must reach both.
 */
namespace Vortelin.Game;

/// <summary>Flies an intro path and then straight to its place, where its kind takes over. It never retreats.</summary>
public abstract class MonsterWithIntroPathController : MonsterWithSplineMoveController
{
    public WaypointPath? introPath;
    public Node? endPosition;
    public float introPathSpeedMuliplier = 1;
    public float introPathSpeedUpDuration = 1;
    public float delayAfterIntroPath;

    private Tween? moveToEndPositionTween;

    public bool didFinishIntroPath { get; private set; }

    /// <summary>Where the monster belongs; without a place of its own, where it is.</summary>
    protected Vector2 Place => endPosition.OrNull()?.Position ?? Position;

    /// <summary>Installs with a wave slot's settings. A relative move ends the path at the spawn point.</summary>
    public void Install(
        int hpLevel,
        int atkLevel,
        int index,
        WaypointPath? introPath,
        Node? endPosition,
        PathType pathType,
        float overideMonsterSpeed,
        bool isRelativeMove
    )
    {
        // Must come before Install, which works out currentSpeed from the originalSpeed that this
        // call may replace.
        TakeSlotSettings(overideMonsterSpeed, pathType, isRelativeMove ? introPath?[introPath.Count - 1] : null);
        Install(hpLevel, atkLevel, index, introPath, endPosition);
    }

    public void Install(int hpLevel, int atkLevel, int index, WaypointPath? introPath, Node? endPosition)
    {
        (this.introPath, this.endPosition) = (introPath, endPosition);
        Install(hpLevel, atkLevel, index);
    }

    public override void Run()
    {
        base.Run();
        StartIntro();
    }

    public virtual void StartIntro()
    {
        // With no path there is no flight or delay, so OnIntroPathFinished runs inside this call.
        if (introPath == null)
        {
            Position = Place;
            FinishIntro();
            return;
        }
        StartSpeedUp(introPathSpeedMuliplier, introPathSpeedUpDuration);
        Fly(introPath, DelayAfterIntro);
    }

    public override void ResetData()
    {
        base.ResetData();
        moveToEndPositionTween?.Kill();
        (introPath, endPosition, didFinishIntroPath) = (null, null, false);
    }

    protected virtual void OnIntroPathFinished() { }

    protected override void OnPaceChanged()
    {
        base.OnPaceChanged();
        // The base only updates the spline mover, so the tween gets the pace as its time scale.
        moveToEndPositionTween?.TimeScale = Pace;
    }

    private void DelayAfterIntro()
    {
        // Ends the boost even if its timer is still running, because the path can finish first.
        EndSpeedUp();
        After(delayAfterIntroPath, MoveToEndPosition);
    }

    private void MoveToEndPosition()
    {
        // Place is read once here, so moving endPosition later does not redirect the tween.
        moveToEndPositionTween = Node.TweenPosition(Place, currentSpeed).SpeedBased().Linear().OnComplete(FinishIntro);
        moveToEndPositionTween.TimeScale = Pace;
    }

    private void FinishIntro()
    {
        if (didFinishIntroPath)
            return;
        didFinishIntroPath = true;
        OnIntroPathFinished();
    }
}
