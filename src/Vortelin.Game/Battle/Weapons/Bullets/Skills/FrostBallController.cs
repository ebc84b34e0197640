namespace Vortelin.Game;

/// <summary>A skill's ball of frost, which bursts where it lands.</summary>
public sealed class FrostBallController : BulletController
{
    public override void SetUpMove(Ease ease = Ease.Default)
    {
        if (TryStartMoving())
            GlideToDestination(ease == Ease.Default ? Ease.Default : Ease.InSine);
    }

    protected override void OnArrived()
    {
        if (bulletInfo.canExplode)
        {
            ExplodeHere();
            HitEffects.ShakeWorld();
        }
        SelfDestruction();
    }
}
