/*
 * Ends in two stages: SelfDestruction sets off the explosion, turns the collider off and starts
 * the shrinking and fading, and only the finished fade calls the base method that releases the
 * bullet. Until then the node stays active.
 */
namespace Vortelin.Game;

/// <summary>Releases its explosion wherever it ends, and shrinks away.</summary>
public sealed class BulletDarkHoleController : BulletController
{
    private const float FadeSeconds = 0.2f;

    public required SpriteRenderer bodySpriteRenderer;

    private Tween? fade;
    private bool hasExploded;

    public override void ResetData(bool autoAddManager = false)
    {
        // A fade left running would go on dimming the reused bullet and then release it.
        fade?.Kill();
        (fade, hasExploded) = (null, false);
        bodySpriteRenderer.Alpha = 1;
        bulletInfo.mainCollider?.Enabled = true;
        base.ResetData(autoAddManager);
    }

    /// <summary>A hit asks for the explosion and then ends the bullet, which asks again.</summary>
    public override void AddEffectExplode(IBulletInfo _bulletInfo, Node? _target, Vector2 _posOfHit)
    {
        if (hasExploded)
            return;
        hasExploded = true;
        base.AddEffectExplode(_bulletInfo, _target, _posOfHit);
    }

    public override void SelfDestruction()
    {
        // A running fade marks an ending already under way, so further calls neither restart it
        // nor release the bullet twice.
        if (fade != null || !Node.IsActive)
            return;
        ExplodeHere();
        bulletInfo.mainCollider?.Enabled = false;
        Node.TweenScale(0, FadeSeconds).Eased(Ease.InSine);
        fade = bodySpriteRenderer.TweenAlpha(0, FadeSeconds).Eased(Ease.InSine).OnComplete(base.SelfDestruction);
    }
}
