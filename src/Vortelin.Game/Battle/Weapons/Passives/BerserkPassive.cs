/*
 * Counts enemy deaths in the host's bonus block and, at the thirtieth, runs Rage, which switches
 * the bonus on, waits timeDuration and switches it off. Both switches go through SetBerserk, which
 * also refreshes the host's armed guns.
 */
namespace Vortelin.Game;

/// <summary>A spell of attack speed after every thirty kills.</summary>
internal sealed class BerserkPassive : GunPassive
{
    private const int KillsNeeded = 30;

    private SkillBerserkValueLevelDetail Berserk => Bonus.berserkValueDetail;

    public override void OnBonusesStopped()
    {
        // Rage is stopped first, or its own ending could later cut a new spell short.
        StopRoutines();
        SetBerserk(false);
    }

    public override void Clear()
    {
        base.Clear();
        // Kills counted so far survive OnBonusesStopped, so they need their own reset here.
        Berserk.totalEnemyKilled = 0;
    }

    protected override bool IsEnabledBy(CharactorParameterBonus bonus) =>
        bonus.berserkValueDetail.percentAtkSpeedBonus > 0;

    protected override void Subscribe()
    {
        Hub.callbackEnemyDie += Guarded(DoActionIncreaseWhenBerserk);
        if (Gun.whoShot is not { } host)
            return;
        // Another gun of the same host may have asked for its look already.
        Berserk.callbackBerserk -= host.SetUpEffectStatusBerserk;
        Berserk.callbackBerserk += host.SetUpEffectStatusBerserk;
        Berserk.callbackFinishBerserk -= host.SetUpFinishEffectStatusBerserk;
        Berserk.callbackFinishBerserk += host.SetUpFinishEffectStatusBerserk;
    }

    protected override void Unsubscribe() => Hub.callbackEnemyDie -= Guarded(DoActionIncreaseWhenBerserk);

    private void DoActionIncreaseWhenBerserk()
    {
        // The order matters: the count rises only if this gun does the counting for the host and
        // no spell is running, so kills during a spell add nothing.
        if (!MayCount || Berserk.isBerserk || ++Berserk.totalEnemyKilled < KillsNeeded)
            return;
        Berserk.totalEnemyKilled = 0;
        Run(Rage());
    }

    private IEnumerator Rage()
    {
        SetBerserk(true);
        yield return Wait.Seconds(Berserk.timeDuration);
        SetBerserk(false);
    }

    private void SetBerserk(bool isBerserk)
    {
        Berserk.isBerserk = isBerserk;
        Berserk.totalpercentAtkSpeedBonus = isBerserk ? Berserk.percentAtkSpeedBonus : 0;
        RefreshGuns();
    }
}
