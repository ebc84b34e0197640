/*
 * Adds percentDamageBonus for every counted kill and takes the whole sum away once a second passes
 * without one. The kill handler sets the clock to zero, and TimeCombo, started by Subscribe,
 * advances it each physics step.
 */
namespace Vortelin.Game;

/// <summary>Damage that grows with kills in quick succession.</summary>
internal sealed class BloodThirstPassive : GunPassive
{
    private const float ComboSeconds = 1;

    /// <summary>Seconds since the last kill; null once the combo is over.</summary>
    private float? tmpCountTimeWhenGetCombo;

    private SkillBloodThirstyValueDetail Thirst => Bonus.bloodThirstyValueDetail;

    public override void OnBonusesStopped() => Set(0);

    public override void OnBonusesResumed() => RunAgain(TimeCombo());

    protected override bool IsEnabledBy(CharactorParameterBonus bonus) =>
        bonus.bloodThirstyValueDetail.percentDamageBonus > 0;

    protected override void Subscribe()
    {
        Hub.callbackEnemyDie += Guarded(DoActionIncreaseWhenGetCombo);
        Run(TimeCombo());
    }

    protected override void Unsubscribe() => Hub.callbackEnemyDie -= Guarded(DoActionIncreaseWhenGetCombo);

    private void DoActionIncreaseWhenGetCombo()
    {
        if (!MayCount)
            return;
        tmpCountTimeWhenGetCombo = 0;
        // With 5 a kill and a limit of 12, successive kills give 5, 10 and 12, as Set caps the
        // sum.
        Set(Thirst.totalPercentDamageBonus + Thirst.percentDamageBonus);
    }

    private void DoActionDecreaseWhenNotGetCombo()
    {
        tmpCountTimeWhenGetCombo = null;
        Set(0);
    }

    private IEnumerator TimeCombo()
    {
        while (true)
        {
            yield return Wait.PhysicsStep;
            // Null plus a number stays null and compares false, so nothing happens until the next
            // kill; while MayGrow is false the clock stands still.
            if (MayGrow && (tmpCountTimeWhenGetCombo += Time.FixedDelta) >= ComboSeconds)
                DoActionDecreaseWhenNotGetCombo();
        }
    }

    private void Set(float damage)
    {
        Thirst.totalPercentDamageBonus = MathF.Min(damage, Thirst.limitPercentDamageBonus);
        RefreshGuns();
    }
}
