/*
 * Hands its gravityInfo to the enemy behind each collider that it touches. SetUpMove opens the
 * pull as the glide and the growth begin, and ResetData shuts it and restores the scale before
 * another launch.
 */
namespace Vortelin.Game;

/// <summary>Grows as it flies and drags along the enemies that it touches, up to the top of the view.</summary>
public sealed class GravityBulletController : BulletController
{
    private const float FullScale = 3;

    public required GravityInfo gravityInfo;
    public ITemplate? effDestroy;

    public override void ResetData(bool autoAddManager = false)
    {
        base.ResetData(autoAddManager);
        gravityInfo.canMagnet = false;
        Node.Scale = Vector2.One;
    }

    public override void SetUpMove(Ease ease = Ease.Default)
    {
        if (!TryStartMoving())
            return;
        gravityInfo.canMagnet = true;
        GlideToDestination(Accelerating(ease));
        Node.TweenScale(FullScale, timeToMove);
        StartStepping();
    }

    public override void OnEventTriggerEnter2D(Collider other) =>
        Targets.EnemyBehind(other)?.SetUpGravitated(gravityInfo);

    protected override void StepFlight()
    {
        // The margin is a third of the checked height: with a height of 3 and a top of 10, the
        // flight ends at 9.
        if (Position.Y < Camera.Main.View.Top - currentSizeCheckOutOfCamera.Y / 3)
            return;
        HitEffects.Show(effDestroy, Position);
        SelfDestruction();
    }
}
