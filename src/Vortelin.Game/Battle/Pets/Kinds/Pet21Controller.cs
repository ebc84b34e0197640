namespace Vortelin.Game;

/// <summary>Duskmane bursts into a ring of fire at each power-up that it fetches.</summary>
public sealed class Pet21Controller : CollectorPetController
{
    public required FireHoleController myFireHole;
    public float basicDurationOfFireHole;

    /// <summary>Seconds more for each level-up power-up that the pet has taken.</summary>
    public float additionalDurationOfFireHole;

    private bool isBurning;

    public override void ResetData()
    {
        base.ResetData();
        isBurning = false;
        myFireHole.ResetData();
        myFireHole.Node.SetActive(false);
    }

    protected override void OnInstallGun()
    {
        base.OnInstallGun();
        gunController.callbackKillEnemy = InitCallbackKillEnemy;
    }

    protected override IEnumerator Celebrate()
    {
        isBurning = true;
        myFireHole.Install();
        myFireHole.timeDuration = basicDurationOfFireHole + additionalDurationOfFireHole * powerUpCollected;
        myFireHole.onFinished = () => isBurning = false;
        myFireHole.bulletInfo.Init(gunController, true);
        myFireHole.bulletInfo.BecomeArea();
        myFireHole.SetUpExplode();
        yield return Wait.While(() => isBurning);
    }

    protected override void OnSilenced()
    {
        PutOutFire();
        base.OnSilenced();
    }

    protected override void OnHide()
    {
        PutOutFire();
        base.OnHide();
    }

    private void PutOutFire()
    {
        if (isBurning)
            myFireHole.ForcedFinish();
    }

    private void InitCallbackKillEnemy(IEnemyController enemy)
    {
        // The splitting boss falls only with its last form, and a boss that loses a limb fights on.
        var isWholeBoss = enemy switch
        {
            IMegaBossUnderlingController => false,
            Boss06FormController => Battle.bossHealthBar.GetCurrentHp() <= 0,
            _ => enemy.isBoss,
        };
        if (!isPartner && isWholeBoss)
            Battle.collectionInfo.bossKilledByDuskmaneCount++;
    }
}
