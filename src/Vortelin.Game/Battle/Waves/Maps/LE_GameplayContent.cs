namespace Vortelin.Game;

/// <summary>The groups of an authored map: it fills the monster pool for them, arms them, and counts their ends.</summary>
public sealed class LE_GameplayContent : Component, ISimpleObserver
{
    /// <summary>One group's monsters may still be dying when the next group takes its own.</summary>
    private const float PoolReserve = 1.5f;
    private const int MonstersBuiltPerFrame = 5;

    private int completedWaves;

    public event Action? OnNeedStopCamera;

    public event Action? OnFreeCamera;

    /// <summary>In the order of the map. A behaviour-tree group takes itself out when it ends.</summary>
    public List<BaseEnemyGroup> ListEnemyGroup { get; } = [];

    /// <summary>Arms every group; each then waits for its own trigger.</summary>
    public void ImmediatelyActivate(float hpLv, MinMaxLevelGenerate atkLv, float goldDropRate)
    {
        var groups = ListEnemyGroup.ToArray();
        var step = groups.Length > 1 ? 1f / (groups.Length - 1) : 0;
        foreach (var (i, group) in groups.Index())
            group.Activate(hpLv, atkLv.GetCurrentLevel(step * i), goldDropRate, groups.ElementAtOrDefault(i - 1));
        StartRoutine(WatchForFinish(groups.Length));
    }

    public void CacheMonsterList() => StartRoutine(CachingMonsterPrefabInfo());

    public void ReceiveEvent(EObserverEvent eventName) => completedWaves++;

    protected override void OnCreate()
    {
        foreach (var group in ListEnemyGroup)
        {
            group.OnNeedStopCamera += () => OnNeedStopCamera?.Invoke();
            group.OnFreeCamera += () => FreeCameraFor(group);
        }
        SimpleObserverSubject.Instance.RegisterEvent(EObserverEvent.OBJECT_GROUP_BT_FINISHED, this);
    }

    /// <summary>The stragglers of one group must not send the camera on in the middle of another's fight.</summary>
    private void FreeCameraFor(BaseEnemyGroup group)
    {
        if (!ListEnemyGroup.Exists(other => other != group && other.HoldsCamera))
            OnFreeCamera?.Invoke();
    }

    private IEnumerator WatchForFinish(int totalWaves)
    {
        yield return Wait.Until(() => completedWaves == totalWaves);
        OnFreeCamera?.Invoke();
    }

    private IEnumerator CachingMonsterPrefabInfo()
    {
        var needs = new TemplateCounts();
        foreach (var group in ListEnemyGroup)
            group.UpdateDictionaryPrefabsMonsterInStage(needs);
        foreach (var (monster, count) in needs)
            yield return Pools.Monsters.For(monster).PreloadOverTime((int)(count * PoolReserve), MonstersBuiltPerFrame);
    }
}
