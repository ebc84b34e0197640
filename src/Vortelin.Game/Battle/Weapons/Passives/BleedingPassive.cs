/*
 * Gives each counted hit its own Bleed routine, which adds a wound, waits thirty seconds and takes
 * one off again; SetWounds turns the count into the bonus and refreshes the host's armed guns.
 */
namespace Vortelin.Game;

/// <summary>Attack speed for a while after each hit on the mount. The wounds stack.</summary>
internal sealed class BleedingPassive : GunPassive
{
    private const float Seconds = 30;

    private int wounds;

    public override void OnBonusesStopped()
    {
        // Routines go first: one left running would later take a wound off the cleared count and
        // bring it to -1.
        StopRoutines();
        SetWounds(0);
    }

    protected override bool IsEnabledBy(CharactorParameterBonus bonus) => bonus.percentAtkSpeedBonusWhenBeBleeding > 0;

    protected override void Subscribe() =>
        Hub.callbackMountIsBleeding += Guarded(DoActionCheckIncreaseParameterWhenMountHit);

    protected override void Unsubscribe() =>
        Hub.callbackMountIsBleeding -= Guarded(DoActionCheckIncreaseParameterWhenMountHit);

    private void DoActionCheckIncreaseParameterWhenMountHit()
    {
        if (MayCount)
            Run(Bleed());
    }

    private IEnumerator Bleed()
    {
        SetWounds(wounds + 1);
        yield return Wait.Seconds(Seconds);
        SetWounds(wounds - 1);
    }

    private void SetWounds(int count)
    {
        wounds = count;
        // At 5 a wound, three open wounds give 15.
        Bonus._tmpTotalPercentAtkSpeedBonusWhenBeBleeding = Bonus.percentAtkSpeedBonusWhenBeBleeding * count;
        SLog.Log($"Mount is Bleeding : {Bonus._tmpTotalPercentAtkSpeedBonusWhenBeBleeding}");
        RefreshGuns();
    }
}
