namespace Vortelin.Game;

/// <summary>Half of a split shadow. It sets off away from the player and curls back.</summary>
public sealed class Boss03MiniShadow_Controller : BossBullet
{
    public const string StingTrigger = "Sting";

    public required HomingMissle homingMissle;
    public required Animator animator;
    public ITemplate? effectDestroy;

    private float speedMultiplierByLevel;

    public void Install(Boss03_Controller boss, float animatorSpeed)
    {
        (animator.Speed, speedMultiplierByLevel) = (animatorSpeed, boss.bulletSpeedMultiplierThisLevel);
        animator.SetTrigger(StingTrigger);
        boss.listMiniShadowController.Add(this);
        Node.Depth = boss.listMiniShadowController.Count;
        Arm(() => boss.listMiniShadowController.Remove(this));
    }

    /// <summary>Without a target it flies off upwards, so that it never hangs in the field.</summary>
    public void StartFollow(Node? transformTarget)
    {
        var away = transformTarget == null ? Vector2.Up : (Position - transformTarget.Position).Normalized;
        homingMissle.targetTransform = transformTarget;
        homingMissle.originDirection = away.Rotated(Rng.Range(-90f, 90f));
        homingMissle.Shoot(speedMultiplierByLevel);
    }

    protected override void OnSweptAway() => ShowEffect(effectDestroy);
}
