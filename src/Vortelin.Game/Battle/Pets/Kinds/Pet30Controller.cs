namespace Vortelin.Game;

/// <summary>Trinket has no gun; it conjures an item after every few kills, except while a boss is fought.</summary>
public sealed class Pet30Controller : FlyingPetController
{
    public List<ItemTypeDrop> listItem = [];

    /// <summary>The least (X) and the most (Y) that an item rises above the pet.</summary>
    public Vector2 velocity = new(2, 4);

    /// <summary>The deaths that pass between two drops.</summary>
    public int totalEnemiesToKill = 1;

    private int currentEnemiesKilled;

    public override void InstallGun() { }

    public override void ResetData()
    {
        Battle.callbackManager.callbackEnemyDie -= CountDeath;
        base.ResetData();
    }

    public ItemTypeDrop? GetRandomItem()
    {
        var roll = Rng.Range(0, listItem.Sum(entry => entry.weight));
        return listItem.Find(entry => (roll -= entry.weight) < 0);
    }

    protected override void OnInstalled() => Battle.callbackManager.callbackEnemyDie += CountDeath;

    private void CountDeath()
    {
        var waves = Battle.waveManager;
        if (currentEnemiesKilled < totalEnemiesToKill || waves.indexWave == waves.indexWaveToFightBoss)
        {
            currentEnemiesKilled++;
            return;
        }

        currentEnemiesKilled = 0;
        if (GetRandomItem()?.item is not { } template)
            return;

        var item = Pools.Items.SpawnNode(template, Position, rotation: 0).Require<ItemController>();
        item.isFromPet30 = true;
        item.Install(Position + Vector2.Up * Rng.Range(velocity.X, velocity.Y));
    }
}
