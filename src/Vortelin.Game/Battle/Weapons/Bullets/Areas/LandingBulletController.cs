namespace Vortelin.Game;

/// <summary>Flies harmlessly to a spot, grows there into a hurting patch, and withers.</summary>
public abstract class LandingBulletController : BulletController
{
    public const float WitherSeconds = 0.3f;

    /// <summary>How long it stays, its withering included.</summary>
    public float selfDestructionTime;

    /// <summary>With the state "Seed" and the triggers "Grow" and "Destroy".</summary>
    public required Animator animator;

    public override void SetUpMove(Ease ease = Ease.Default)
    {
        if (!TryStartMoving())
            return;
        animator.PlayNow("Seed");
        bulletInfo.mainCollider?.Enabled = false;
        Launch(ease);
    }

    protected abstract void Launch(Ease ease);

    protected override void OnArrived() => StartRoutine(Stay());

    private IEnumerator Stay()
    {
        Node.Rotation = 0;
        bulletInfo.mainCollider?.Enabled = true;
        animator.SetTrigger(AnimatorConstants.Grow);
        yield return Wait.Seconds(selfDestructionTime - WitherSeconds);
        animator.SetTrigger(AnimatorConstants.Destroy);
        yield return Wait.Seconds(WitherSeconds);
        SelfDestruction();
    }
}

/// <summary>A seed that lands as one of several looks.</summary>
public sealed class Pet69BulletPieceController : LandingBulletController
{
    public required SpriteRenderer spriteRenderer;
    public SpriteRenderer? spriteRendererGlow;
    public required IReadOnlyList<Sprite?> variations;

    protected override void Launch(Ease ease)
    {
        spriteRenderer.Sprite = Rng.Cosmetic.Pick(variations);
        spriteRendererGlow?.Sprite = spriteRenderer.Sprite;
        GlideToDestination(Ease.InCubic);
    }
}

/// <summary>A toadstool that lands a little to one side of where it was aimed.</summary>
public sealed class PoisonuosMushroomController : LandingBulletController
{
    protected override void Launch(Ease ease)
    {
        destination.X += Rng.Range(-1f, 1f);
        GlideToDestination(Accelerating(ease));
    }
}
