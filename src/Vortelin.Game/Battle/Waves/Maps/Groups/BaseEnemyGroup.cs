namespace Vortelin.Game;

/// <summary>A group of enemies in an authored map.</summary>
public abstract class BaseEnemyGroup : Component
{
    /// <summary>The end of this group wins the battle. Only behaviour-tree groups honour it.</summary>
    public bool SetUpEndGameAfterThisBehaviour;

    public event Action? OnNeedStopCamera;

    public event Action? OnFreeCamera;

    public bool IsFinished { get; protected set; }

    /// <summary>It has stopped the camera, and is not yet finished.</summary>
    public abstract bool HoldsCamera { get; }

    protected static GamePlayManager Battle => GamePlayManager.instance;

    /// <summary>Takes an enemy from the pool that its kind lives in.</summary>
    public static IEnemyController Spawn(ITemplate template, Vector2 position)
    {
        var pool = IsBoss(template) ? Pools.Bosses : Pools.Monsters;
        return pool.SpawnNode(template, position).Require<IEnemyController>();
    }

    public static bool IsBoss(ITemplate template) => template.PrototypeNode.Require<IEnemyController>().isBoss;

    /// <summary>Arms the group with its levels and the group before it.</summary>
    public abstract void Activate(float hpLv, float atkLv, float goldDropRate, BaseEnemyGroup? previous);

    /// <summary>Adds the monsters that should be waiting in their pool when the group starts.</summary>
    public virtual void UpdateDictionaryPrefabsMonsterInStage(TemplateCounts needs) { }

    /// <summary>Wins the battle.</summary>
    public void SetUpEndGame() => Battle.SetUpEndGame(true, false);

    protected void StopCamera() => OnNeedStopCamera?.Invoke();

    protected void FreeCamera() => OnFreeCamera?.Invoke();
}
