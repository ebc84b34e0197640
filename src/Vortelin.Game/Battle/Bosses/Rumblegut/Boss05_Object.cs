/*
 * Plays the shooting and charging gestures for the boss to wait on. Charge starts its particles at
 * the call, and the boss stops them in OnLiberate.
 */
namespace Vortelin.Game;

/// <summary>The dragon boss's figure.</summary>
public sealed class Boss05_Object : BossView
{
    public const string ShootTrigger = "Shoot";
    public const string ChargeTrigger = "Charge";

    public required ParticleEmitter particleCharge;
    public required Node holderGun;

    public IEnumerator Shoot() => Play(ShootTrigger);

    public IEnumerator Charge()
    {
        particleCharge.Play();
        return Play(ChargeTrigger);
    }

    public void StartFlip() => SetFlip(!IsFlip());
}
