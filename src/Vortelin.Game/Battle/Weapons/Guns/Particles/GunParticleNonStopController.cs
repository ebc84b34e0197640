/*
 * Starts its emitters once and leaves them playing, while the shot routine merely times the sound;
 * stopping, pausing and resetting must therefore switch the emitters off themselves.
 */
namespace Vortelin.Game;

/// <summary>Keeps its emitters playing for as long as it shoots; only its sound follows the attack speed.</summary>
public sealed class GunParticleNonStopController : ParticleGun
{
    public override void ResetData()
    {
        base.ResetData();
        SetEmitting(false);
    }

    protected override IEnumerator DoActionShot()
    {
        SetEmitting(true);
        while (state == State.shot)
        {
            // The wait comes first, so the first sound follows one gap after the start. The gap is
            // read anew each turn.
            yield return Wait.Seconds(ShotGap);
            if (CheckLogicGamePlay.CanAttack(this))
                PlayShotSound();
        }
    }

    protected override void OnStopped()
    {
        // The base ends the sound routine, which alone would leave the emitters playing.
        base.OnStopped();
        SetEmitting(false);
    }

    protected override void OnPausedChanged(bool isPaused) => SetEmitting(!isPaused);

    private void SetEmitting(bool isEmitting)
    {
        foreach (var gun in guns)
        {
            if (isEmitting)
                gun.gunDetail.Play();
            else
                gun.gunDetail.Stop();
        }
    }
}
