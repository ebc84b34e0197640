namespace Vortelin.Game;

/// <summary>The enemy holders of a behaviour-tree group.</summary>
public sealed class LE_ListEnemies : Component
{
    public List<LE_EnemyHolder> ListAllEnemies = [];

    private int numberMonsterLeft;
    private bool isEnded;

    public event Action? onAllEnemyDie;

    /// <summary>Brings the enemies in, one a frame.</summary>
    public void InitMonsters(int hp, int atk, float goldDropRate, Action onFinished) =>
        StartRoutine(BringIn(hp, atk, goldDropRate, onFinished));

    /// <summary>Removes whichever enemies are left, one a frame, even after the group itself is gone.</summary>
    public void ForceEndBehaviourGroup(Action? onFinished)
    {
        if (isEnded)
        {
            onFinished?.Invoke();
            return;
        }
        isEnded = true;
        Scheduler.Run(RemoveAll(onFinished));
    }

    public void CalculateMonsterPrefabToCache(TemplateCounts needs) =>
        needs.Cover(ListAllEnemies.Select(holder => holder._prefab).Where(enemy => !BaseEnemyGroup.IsBoss(enemy)));

    private IEnumerator BringIn(int hp, int atk, float goldDropRate, Action onFinished)
    {
        numberMonsterLeft = ListAllEnemies.Count;
        foreach (var holder in ListAllEnemies)
        {
            holder.InitMonsterInfo(hp, atk, goldDropRate, OnMonsterDie);
            if (!holder.waitsForCue)
                holder.SetUpReadyToMove();
            yield return null;
        }
        onFinished();
    }

    private void OnMonsterDie()
    {
        if (--numberMonsterLeft <= 0)
            ForceEndBehaviourGroup(onAllEnemyDie);
    }

    private IEnumerator RemoveAll(Action? onFinished)
    {
        foreach (var holder in ListAllEnemies.Where(holder => !holder.IsFinished))
        {
            holder.SetUpDieEnemy();
            yield return null;
        }
        // The last of them may have left in the middle of the behaviour tree's step.
        yield return null;
        onFinished?.Invoke();
    }
}
