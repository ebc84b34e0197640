namespace Vortelin.Game;

/// <summary>Mirrormin may leave a decoy where its shot defeats a monster.</summary>
public sealed class Pet48Controller : PlainPetController
{
    public required ITemplate<PuppetController> puppetPrefab;

    /// <summary>From 0 to 1.</summary>
    public float createPuppetRate;
    public float timeLifeOfPuppet;
    public int hpOfPuppet;

    protected override void OnInstallGun()
    {
        base.OnInstallGun();
        gunController.callbackKillEnemy = InitCallbackKillEnemy;
    }

    private void InitCallbackKillEnemy(IEnemyController _enemy)
    {
        if (!_enemy.isBoss && Rng.Value < createPuppetRate)
            PuppetController.Place(puppetPrefab, _enemy.Position, timeLifeOfPuppet, hpOfPuppet);
    }
}
