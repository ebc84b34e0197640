namespace Vortelin.Game;

/// <summary>A copy of the cat boss. It waits in the field, throws shurikens with its master, and is itself thrown.</summary>
public sealed class Boss03Shadow_Controller : BossBullet
{
    public const string StabTrigger = "Stab";

    /// <summary>It draws back a little before it gathers pace.</summary>
    private const float FirstSpeed = -0.1f;

    public required Animator animator;
    public required Node transformHand;
    public ITemplate? effectDestroy;

    private Routine? behaviorMove;

    public void Install(Boss03_Controller boss, float animatorSpeed)
    {
        animator.Speed = animatorSpeed;
        boss.listShadowSpawned.Add(this);
        boss.listShadowController.Add(this);
        Node.Depth = boss.listShadowSpawned.Count;
        Arm(() =>
        {
            boss.listShadowSpawned.Remove(this);
            boss.listShadowController.Remove(this);
            ShowEffect(effectDestroy);
        });
    }

    public void Stab() => animator.SetTrigger(StabTrigger);

    public void StartShoot(Vector2 direction, float acceleration) => StartRoutine(Shoot(direction, acceleration));

    /// <summary>Replaces the glide that is under way.</summary>
    public Routine StartMove(Vector2 destination, float duration)
    {
        behaviorMove?.Stop();
        var start = Position;
        return behaviorMove = StartRoutine(
            Smoothly(duration, share => Position = Vector2.Lerp(start, destination, share))
        );
    }

    /// <summary>Turns its head from straight up to a direction.</summary>
    public void StartRotateToDirection(Vector2 toDirection, float duration)
    {
        var angle = Vector2.SignedAngle(Vector2.Up, toDirection);
        StartRoutine(Smoothly(duration, share => Node.Rotation = angle * share));
    }

    /// <summary>Keeps turning its head to a target, at radians a second, until the routine is stopped.</summary>
    public Routine StartRotateTowardTransform(Node target, float speed) =>
        StartRoutine(RotateTowardTransform(target, speed));

    private static IEnumerator Smoothly(float duration, Action<float> show) =>
        BossScripting.Steps(duration, share => show(Maths.SmoothStep(0, 1, share)));

    private IEnumerator RotateTowardTransform(Node target, float radiansPerSecond)
    {
        while (target != null)
        {
            var head = Steering.Turn(Node.Up, Position, target.Position, radiansPerSecond);
            Node.Rotation = Heading.Towards(Vector2.Zero, head);
            yield return Wait.PhysicsStep;
        }
    }

    private IEnumerator Shoot(Vector2 direction, float acceleration)
    {
        speed = FirstSpeed;
        while (true)
        {
            speed += acceleration * Time.FixedDelta;
            Node.Move(direction * speed * Time.FixedDelta);
            yield return Wait.PhysicsStep;
        }
    }
}
