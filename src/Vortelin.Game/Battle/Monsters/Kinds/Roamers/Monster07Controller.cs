namespace Vortelin.Game;

/// <summary>A living missile: it gathers speed, steers at the player for a while, and then flies straight on.</summary>
public sealed class Monster07Controller : IMonsterController
{
    private const float EntryY = 7;
    private const float EntrySpread = 4;
    private const float Down = 180;

    /// <summary>How far an attacking chaser may swing beyond the view and still come back, as a box around it.</summary>
    private static readonly Vector2 SwingRoom = new(5);

    public required FindTargetController findTargetController;
    public required Node compass;
    public float speed;
    public float acceleration;

    /// <summary>Degrees a second.</summary>
    public float rotSpeed;

    /// <summary>Seconds of steering; they pass more slowly under a slow.</summary>
    public float timeFollowTarget;

    /// <summary>A hit pushes it by this many times its distance from the point of impact.</summary>
    public float knockbackRange;

    /// <summary>The length of that push.</summary>
    public float time;

    private float currentSpeed;
    private float tmpTimeFollow;
    private bool isSteering;

    public override TypeEnemy typeEnemy => TypeEnemy.Monster_07;

    private bool IsGone =>
        state switch
        {
            // Without a target it can fall past the side of the view and never enter.
            State.intro => Position.Y < -EntryY,
            State.attack => Constant.IsOutOfCamera(Position, SwingRoom),
            State.retreat => !IsInView,
            _ => false,
        };

    public override void InstallExtras()
    {
        tmpTimeFollow = 0;
        Position = new(Rng.Range(-EntrySpread, EntrySpread), EntryY);
    }

    public override void Run()
    {
        base.Run();
        SetUpFollow();
    }

    /// <summary>Takes aim anew and starts again from the first speed, unless the steering time is used up.</summary>
    public void SetUpFollow()
    {
        if (!isInstalled || tmpTimeFollow >= timeFollowTarget)
            return;
        var targetLocked = findTargetController.FindTarget();
        compass.Rotation = targetLocked == null ? Down : Heading.Towards(compass.Position, targetLocked.Position);
        currentSpeed = speed * moveSpeedMultiplierThisLevel;
        isSteering = true;
    }

    public override void SetUpHit(IBulletInfo? bulletInfo, Vector2 posOfHit)
    {
        base.SetUpHit(bulletInfo, posOfHit);
        if (state == State.attack && !isKnockBackByBullet && IsInView)
            SetUpKnockBack(time, (Position - posOfHit) * knockbackRange);
    }

    public override void PauseMoving() => isSteering = false;

    public override void ResumeMoving() => SetUpFollow();

    protected override void OnPhysicsStep()
    {
        if (state == State.none)
            return;
        if (isSteering)
            Steer();
        if (!isKnockBack)
        {
            currentSpeed += acceleration * moveSpeedMultiplierThisLevel * Pace * Time.FixedDelta;
            Constant.TweenMoveAtObjBaseOnCompass(Node, compass, currentSpeed * Pace);
        }
        if (IsGone)
            LeaveField();
    }

    private void Steer()
    {
        if (findTargetController.FindTarget() is { } targetLocked)
            Constant.TweenLookAt(compass, targetLocked.Position, rotSpeed);
        tmpTimeFollow += Pace * Time.FixedDelta;
        isSteering = tmpTimeFollow < timeFollowTarget;
    }
}
