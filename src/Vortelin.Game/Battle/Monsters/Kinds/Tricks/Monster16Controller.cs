/*
 * Scales one body part by the hit points lost, and delays the base's death by half a second, in
 * which the monster stands still and can't be damaged. DestroyEnemy then fires the final gun.
 */
namespace Vortelin.Game;

/// <summary>Swells as it is hurt, and bursts into a last volley.</summary>
public sealed class Monster16Controller : PlainPathMonster
{
    private const float SwellSeconds = 0.1f;
    private const float DyingSeconds = 0.5f;

    public required GunController finalGun;
    public required Node scaledBodyPartOnHit;

    /// <summary>The part's scale when no hit points are left.</summary>
    public float maxScale = 2;

    private Tween? myTween;
    private Routine? actionDelayToDie;

    public override TypeEnemy typeEnemy => TypeEnemy.Monster_16;

    public override void InstallExtras() => InstallGun(finalGun);

    public override void SetUpHit(IBulletInfo? bulletInfo, Vector2 posOfHit)
    {
        // Read before the base handles the hit, so that the hit which empties hp still swells the
        // part.
        var canScaleMyTransform = hp > 0;
        base.SetUpHit(bulletInfo, posOfHit);
        if (!canScaleMyTransform)
            return;
        myTween?.Kill();
        // With maxScale 2, a ratio of 0.25 gives 1.75.
        myTween = scaledBodyPartOnHit.TweenScale(Maths.Lerp(maxScale, 1, ratioCurrentHp), SwellSeconds);
    }

    public override void SetUpDie()
    {
        if (!CanStartDying || actionDelayToDie.IsActive)
            return;
        canBeDamaged = false;
        PauseMoving();
        myAnimator?.Play("Die");
        actionDelayToDie = After(DyingSeconds, base.SetUpDie);
    }

    public override void DestroyEnemy()
    {
        // A monster removed in any other state goes without a volley.
        if (state == State.die)
            finalGun.SetUpShot();
        base.DestroyEnemy();
    }

    public override void ResetData()
    {
        base.ResetData();
        // A tween still running would overwrite the scale set next.
        myTween?.Kill();
        scaledBodyPartOnHit.Scale = Vector2.One;
    }
}
