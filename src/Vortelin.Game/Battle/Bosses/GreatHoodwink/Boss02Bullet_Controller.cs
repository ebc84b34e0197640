/*
 * Flies one shot in either of two ways, after a launch that both share. SetUpMove starts the
 * stepping that StepFlight serves, while ShotAtApple runs a routine that moves the feather towards
 * a point by itself. Install comes before either. TryLaunch sets the speed and heading they rely
 * on, and when it refuses, the call does nothing.
 */
namespace Vortelin.Game;

/// <summary>A feather: it flies straight, curls, or homes on an apple to knock it down.</summary>
public sealed class Boss02Bullet_Controller : BossBullet
{
    private const float FallbackRange = 10;

    public ITemplate? effectHitApple;

    public void Install(Boss02_Controller boss) => ArmAsShot(this, boss.listFeathers);

    /// <summary>The course bends by <paramref name="rotSpeed"/> degrees a second.</summary>
    public void SetUpMove(Vector2 direction, float speed, float rotSpeed)
    {
        if (!TryLaunch(direction, speed))
            return;
        this.rotSpeed = rotSpeed;
        StartStepping();
    }

    public void ShotAtApple(Boss02Apple_Controller apple, float speedOfFeather, float speedOfApple)
    {
        if (TryLaunch(apple.Position - Position, speedOfFeather))
            StartRoutine(DoAcionShotAtApple(apple, speedOfApple));
    }

    protected override void StepFlight()
    {
        // At speed 3 and 15 degrees a second the path is a circle of about 11.5 units' radius; at
        // 0 degrees it is straight.
        Node.Rotation += rotSpeed * Time.FixedDelta;
        Node.Move(Node.Up * speed * Time.FixedDelta);
    }

    private bool TryLaunch(Vector2 direction, float launchSpeed)
    {
        if (!TryStartMoving())
            return false;
        (speed, Node.Rotation) = (launchSpeed, Heading.Towards(Vector2.Zero, direction));
        StartAutoDestroy();
        return true;
    }

    private IEnumerator DoAcionShotAtApple(Boss02Apple_Controller apple, float speedOfApple)
    {
        var fallback = Position + Node.Up * FallbackRange;
        var hasApple = true;
        Vector2 goal;
        do
        {
            yield return Wait.PhysicsStep;
            // An apple once lost stays lost, even if the same object is live again; the feather
            // then makes for the fixed point ahead of its launch.
            hasApple &= Targets.IsLive(apple);
            goal = hasApple ? apple.Position : fallback;
            Position = Vector2.MoveTowards(Position, goal, speed * Time.FixedDelta);
        } while (!Constant.V2Equal(Position, goal));

        if (hasApple)
        {
            ShowEffect(effectHitApple);
            apple.KnockDown(speedOfApple);
        }
        SelfDestruction();
    }
}
