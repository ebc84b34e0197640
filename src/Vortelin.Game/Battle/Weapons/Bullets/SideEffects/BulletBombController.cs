namespace Vortelin.Game;

/// <summary>Lands a little to one side of where it was aimed, and explodes there.</summary>
public sealed class BulletBombController : BulletController
{
    public override void SetUpMove(Ease ease = Ease.Default)
    {
        if (!TryStartMoving())
            return;
        destination.X += Rng.Range(-1f, 1f);
        GlideToDestination(Accelerating(ease));
    }

    protected override void OnArrived()
    {
        ExplodeHere();
        SelfDestruction();
    }
}
