namespace Vortelin.Game;

/// <summary>Damage while many enemies are on the screen.</summary>
internal sealed class CrowdPassive : GunPassive
{
    protected override bool IsEnabledBy(CharactorParameterBonus bonus) =>
        bonus.percentDamageBonusWhenHaveManyEnemiesInScreen > 0;

    protected override void Subscribe()
    {
        GamePlayManager.instance.enemyContainer.RegisterActionCheckQuantityEnemiesInScreen();
        Hub.callbackWhenHaveManyEnemiesInScreen += DoActionIncreaseWhenHaveManyEnemiesInScreen;
        Hub.callbackWhenHaveNotMuchEnemiesInScreen += DoActionDecreaseWhenHaveNotMuchEnemiesInScreen;
    }

    protected override void Unsubscribe()
    {
        Hub.callbackWhenHaveManyEnemiesInScreen -= DoActionIncreaseWhenHaveManyEnemiesInScreen;
        Hub.callbackWhenHaveNotMuchEnemiesInScreen -= DoActionDecreaseWhenHaveNotMuchEnemiesInScreen;
    }

    private void DoActionIncreaseWhenHaveManyEnemiesInScreen() =>
        Set(Bonus.percentDamageBonusWhenHaveManyEnemiesInScreen);

    private void DoActionDecreaseWhenHaveNotMuchEnemiesInScreen() => Set(0);

    private void Set(float damage)
    {
        if (!IsAwake)
            return;
        Bonus._tmpTotalPercentDamageBonusWhenHaveManyEnemiesInScreen = damage;
        Gun.SetInfoAgain();
    }
}
