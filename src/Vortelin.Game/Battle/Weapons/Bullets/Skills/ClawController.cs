namespace Vortelin.Game;

/// <summary>A skill's claw, which shakes the screen as it sets off and as it strikes.</summary>
public sealed class ClawController : BulletController
{
    public string? explodeSfx;

    public override void SetUpMove(Ease ease = Ease.Default)
    {
        base.SetUpMove(ease);
        HitEffects.ShakeWorld();
    }

    /// <summary>For the animation, at the moment of the strike.</summary>
    public void OnExplode() => HitEffects.ShakeWorld(explodeSfx);
}
