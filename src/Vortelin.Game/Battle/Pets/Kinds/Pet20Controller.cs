/*
 * Celebrates by firing at ten times the attack speed for timeShot seconds, or until silenced.
 */
namespace Vortelin.Game;

/// <summary>Fetchit fires far faster for a while after each power-up that it fetches.</summary>
public sealed class Pet20Controller : CollectorPetController
{
    private const float FrenzyRate = 10;

    public float timeShot = 3;

    protected override IEnumerator Celebrate()
    {
        gunController.SetAttackSpeedMultiplier(FrenzyRate);
        gunController.ResumeShot();
        for (var elapsed = 0f; elapsed < timeShot && !IsSilent; elapsed += Time.FixedDelta)
            yield return Wait.PhysicsStep;
        gunController.SetAttackSpeedMultiplier(1);
        // Paused again because the pet still has to fly back; RunErrand resumes the gun
        // afterwards.
        gunController.PauseShot();
    }

    protected override void OnHide()
    {
        // Covers a celebration cut off before its own reset.
        gunController.SetAttackSpeedMultiplier(1);
        base.OnHide();
    }
}
