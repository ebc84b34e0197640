namespace Vortelin.Game;

/// <summary>A pet that leans into sideways movement, and its gun with it.</summary>
public abstract class TiltingPetController : PlainPetController
{
    private const float FastestTilt = 100;

    public float angleLimit;

    /// <summary>Degrees of tilt for each unit moved, times the length of a physics step.</summary>
    public float unitToAngle = 1;

    /// <summary>The smallest move in one physics step that counts.</summary>
    public float threshold = 0.05f;
    public float smoothTimeWhenIdle = 0.3f;
    public float smoothTimeWhenMoving = 0.01f;
    public float delayBeforeIdle = 0.1f;

    private float Tilt
    {
        get => Maths.DeltaAngle(0, Node.Rotation);
        set => Node.Rotation = value;
    }

    public override void ResetState()
    {
        base.ResetState();
        Tilt = 0;
    }

    protected override void OnFly()
    {
        base.OnFly();
        StartRoutine(DoActionRotateGun4());
    }

    protected override void OnRevive()
    {
        base.OnFly();
        StartRoutine(DoActionRotateGun());
    }

    /// <summary>The pet keeps its tilt until it moves the other way.</summary>
    private IEnumerator DoActionRotateGun4()
    {
        while (true)
        {
            var lastX = Position.X;
            yield return Wait.PhysicsStep;
            var leftwards = lastX - Position.X;
            if (Math.Abs(leftwards) > threshold)
                Tilt = Maths.Clamp(Tilt + leftwards * unitToAngle * Time.FixedDelta, -angleLimit, angleLimit);
        }
    }

    /// <summary>The pet leans fully to the side of its first move, and straightens once it is still.</summary>
    private IEnumerator DoActionRotateGun()
    {
        var (target, speed, lastMoveTime) = (0f, 0f, Time.Now);
        while (true)
        {
            var last = CameraController.PlaceInView(Node);
            yield return Wait.PhysicsStep;
            var move = CameraController.PlaceInView(Node) - last;
            var movesSideways = Math.Abs(move.X) > threshold;
            if (movesSideways && target == 0)
                target = -Maths.Sign(move.X) * angleLimit;
            if (movesSideways || Math.Abs(move.Y) > threshold)
                lastMoveTime = Time.Now;

            var isIdle = Time.Now - lastMoveTime > delayBeforeIdle;
            if (isIdle)
                target = 0;
            Tilt = Maths.SmoothDamp(
                Tilt,
                target,
                ref speed,
                isIdle ? smoothTimeWhenIdle : smoothTimeWhenMoving,
                FastestTilt
            );
        }
    }
}
