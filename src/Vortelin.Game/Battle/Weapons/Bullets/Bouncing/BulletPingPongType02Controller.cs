/*
 * Steps along its heading with the physics and mirrors that heading whenever its box crosses the
 * side it is flying towards. SetUpMove records the launch damage and restores the colour, trail
 * and particle size that earlier bounces changed. StepFlight then tests the sides before each step
 * and leaves the rest of a bounce to Bounce.
 */
namespace Vortelin.Game;

/// <summary>Bounces between the sides of the view, stronger and redder each time.</summary>
public sealed class BulletPingPongType02Controller : BulletController
{
    private const float Reddening = 0.2f;

    public required SpriteRenderer spriteRenderer;
    public TrailRenderer? trailRenderer;
    public ParticleEmitter? particle;

    /// <summary>A share of the damage at launch.</summary>
    public float damageRatioIncreasePerbouncing = 0.5f;
    public float speedMultiplierPerBouncing = 0.3f;
    public float effectStartSize = 1;
    public float effectSizeIncreasePerBouncing = 0.1f;

    private float originalDamage;

    public override void SetUpMove(Ease ease = Ease.Default)
    {
        if (!TryStartMoving())
            return;
        originalDamage = bulletInfo.valueDetail.damageBasic;
        spriteRenderer.Color = Color.White;
        trailRenderer?.Clear();
        SizeParticles(effectStartSize);
        WatchCameraIfWanted();
        StartStepping();
    }

    protected override void StepFlight()
    {
        var room = Camera.Main.View;
        var box = Rect.FromCenter(Position, currentSizeCheckOutOfCamera);
        var fliesRight = myCompass.Rotation > 180;
        // Only the side ahead is tested, so a box still over the edge after a bounce does not
        // bounce again. A heading of exactly 0 meets neither side.
        if (fliesRight ? box.Right > room.Right : box.Left < room.Left && myCompass.Rotation > 0)
        {
            Bounce();
            if (fliesRight && particle != null)
                SizeParticles(particle.StartSize.Max);
        }
        StepForward(speed);
    }

    private void Bounce()
    {
        myCompass.Rotation = -myCompass.Rotation;
        // Damage grows by a fixed amount, from 10 to 15 to 20 at a ratio of 0.5, whereas the speed
        // factor compounds.
        bulletInfo.valueDetail.damageBasic += originalDamage * damageRatioIncreasePerbouncing;
        speed *= speedMultiplierPerBouncing;
        // White loses a fifth of its green and blue each time, reaching pure red after about five
        // bounces.
        var pale = MathF.Max(spriteRenderer.Color.G - Reddening, 0);
        spriteRenderer.Color = new Color(1, pale, pale);
    }

    private void SizeParticles(float smallest) =>
        particle?.StartSize = new FloatRange(smallest, smallest + effectSizeIncreasePerBouncing);
}
