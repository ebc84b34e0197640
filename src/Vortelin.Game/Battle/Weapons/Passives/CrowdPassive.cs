namespace Vortelin.Game;

/// <summary>Damage while many enemies are on the screen.</summary>
internal sealed class CrowdPassive : GunPassive
{
    public override void Clear() => Set(0);

    protected override bool IsEnabledBy(CharactorParameterBonus bonus) =>
        bonus.percentDamageBonusWhenHaveManyEnemiesInScreen > 0;

    protected override void Subscribe()
    {
        GamePlayManager.instance.enemyContainer.RegisterActionCheckQuantityEnemiesInScreen();
        Hub.callbackWhenHaveManyEnemiesInScreen += Guarded(
            DoActionIncreaseWhenHaveManyEnemiesInScreen,
            "DoActionIncreaseWhenBeingSurrounded"
        );
        Hub.callbackWhenHaveNotMuchEnemiesInScreen += Guarded(
            DoActionDecreaseWhenHaveNotMuchEnemiesInScreen,
            "DoActionDecreaseWhenNotBeingSurrounded"
        );
    }

    protected override void Unsubscribe()
    {
        Hub.callbackWhenHaveManyEnemiesInScreen -= Guarded(DoActionIncreaseWhenHaveManyEnemiesInScreen);
        Hub.callbackWhenHaveNotMuchEnemiesInScreen -= Guarded(DoActionDecreaseWhenHaveNotMuchEnemiesInScreen);
    }

    private void DoActionIncreaseWhenHaveManyEnemiesInScreen()
    {
        if (IsAwake)
            Set(Bonus.percentDamageBonusWhenHaveManyEnemiesInScreen);
    }

    /// <summary>A gun that is switched off hears of this too, or it would come back with the bonus.</summary>
    private void DoActionDecreaseWhenHaveNotMuchEnemiesInScreen() => Set(0);

    private void Set(float damage)
    {
        SLog.Log($"{(damage > 0 ? "Bị bao vây" : "Phá vòng vây")}: {damage}"); // Surrounded, or out of the ring.
        Bonus._tmpTotalPercentDamageBonusWhenHaveManyEnemiesInScreen = damage;
        Gun.SetInfoAgain();
    }
}
