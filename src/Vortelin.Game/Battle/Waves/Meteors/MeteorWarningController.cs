/*
 * Shows a warning for a set time at an x chosen by the meteor type, then calls back so that the
 * owner can drop the meteor at meteorHolder. Install has to come before Move, which starts the
 * Warn routine. The line then fades and the object ends itself, and ResetData clears what the next
 * use must not inherit.
 */
namespace Vortelin.Game;

/// <summary>A marker and a line down the screen that show where a meteor is about to fall.</summary>
public sealed class MeteorWarningController : EffectController
{
    public enum TypeMeteor
    {
        /// <summary>Where its slot is.</summary>
        Custom = 0,
        /// <summary>
        /// Takes its x from limX and stays there.
        /// </summary>
        Random = 1,

        /// <summary>Where the mount is when the warning starts.</summary>
        Orientate = 2,

        /// <summary>Starts anywhere and follows the mount.</summary>
        Pursue = 3,
        /// <summary>
        /// Starts at the mount's x and follows it from there.
        /// </summary>
        OrientateAndPursue = 4,
    }

    /// <summary>Out of sight, where it waits for its turn.</summary>
    public static readonly Vector2 defaultPos = new(0, 10);

    private const float MarkerHeight = 4.3f;
    private const float LineReach = 6;
    private const float MeteorLead = 1.5f;
    private const float PursuitSpeed = 3;
    private const float FadeTime = 0.2f;

    public required LineRenderer_Controller myLine;

    /// <summary>Where the meteor enters.</summary>
    public required Node meteorHolder;
    public required RandomValue limX;

    private TypeMeteor myTypeMeteor;
    private Action<MeteorWarningController>? onFinished;
    private float timeDelayToSpawn;
    private int index;
    private Vector2 spawnPos;
    private Routine? actionMove;

    private static IMountController? Mount => GamePlayManager.instance.Mount;

    public void Install(
        TypeMeteor myTypeMeteor,
        float timeDelayToSpawn,
        int index,
        Vector2 spawnPos,
        Action<MeteorWarningController> onFinished
    )
    {
        this.myTypeMeteor = myTypeMeteor;
        this.timeDelayToSpawn = timeDelayToSpawn;
        this.index = index;
        this.spawnPos = spawnPos;
        this.onFinished = onFinished;
    }

    /// <summary>Starts the warning; null when it has already started.</summary>
    public Routine? Move() => actionMove != null ? null : actionMove = StartRoutine(Warn());

    /// <summary>Calls the meteor off.</summary>
    public void StopAllCoroutineAndSelfDestruction()
    {
        // With Warn stopped its callback isn't reached, so no meteor drops; the marker stays for
        // FadeTime more.
        actionMove?.Stop();
        onFinished = null;
        After(FadeTime, SelfDestruction);
    }

    public override void ResetData()
    {
        base.ResetData();
        myLine.StartChangePosition(Vector2.Zero, Vector2.Zero);
        // Warn ends by fading the line to 0, so a reused warning would be invisible without this.
        myLine.lineRenderer.Alpha = 1;
        Position = defaultPos;
        // Warn leaves this set when it ends, and Move refuses to start until it is null again.
        actionMove = null;
        onFinished = null;
    }

    private IEnumerator Warn()
    {
        // Gives each index its own depth: index 3 lies at -0.3.
        Node.Depth = -0.1f * index;
        PlaceAt(StartingX());
        Node.SkipInterpolation();
        meteorHolder.Position = Position.MoveY(MeteorLead);

        var pursues = myTypeMeteor is TypeMeteor.Pursue or TypeMeteor.OrientateAndPursue;
        for (var elapsed = 0f; elapsed < timeDelayToSpawn; elapsed += Time.FixedDelta)
        {
            yield return Wait.PhysicsStep;
            // Only the X of a slanted step is kept, so the marker closes in more slowly than
            // PursuitSpeed: with the mount 3 across and 4 below, X gains 1.8 a second, not 3.
            // Without a mount the marker stays put.
            if (pursues && Mount is { } mount)
                PlaceAt(Vector2.MoveTowards(Position, mount.Position, PursuitSpeed * Time.FixedDelta).X);
        }

        // Called before the fade, so the meteor is already falling while the line disappears.
        onFinished?.Invoke(this);
        yield return myLine.lineRenderer.TweenAlpha(0, FadeTime).WaitForEnd();
        SelfDestruction();
    }

    /// <summary>
    /// Without a mount, the types that aim at it start at 0.
    /// </summary>
    private float StartingX() =>
        myTypeMeteor switch
        {
            TypeMeteor.Custom => spawnPos.X,
            TypeMeteor.Random or TypeMeteor.Pursue => limX.Random(),
            _ => Mount?.Position.X ?? 0,
        };

    private void PlaceAt(float x)
    {
        Position = new(x, MarkerHeight);
        myLine.StartChangePosition(new(x, LineReach), new(x, -LineReach));
    }
}
