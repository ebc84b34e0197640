using static Vortelin.Game.IEnemyController;

namespace Vortelin.Game;

/// <summary>A point of a map that one enemy follows, and through which a behaviour tree commands that enemy.</summary>
public sealed class LE_EnemyHolder : Component
{
    public enum Status
    {
        Inactive = 0,
        Active = 1,
        Die = 2,
    }

    public required ITemplate _prefab;

    /// <summary>Stays hidden until the tree calls <see cref="SetUpReadyToMove"/>, so it can't shoot from the wings.</summary>
    public bool waitsForCue;

    // When the list has entries, these replace the enemy's own drops.
    public float itemDropRate;
    public List<ItemTypeDrop> listItemCanDrop = [];
    public RandomValue numItemCanDrop = new();

    private Action? _onMonsterDie;
    private bool isReadyToMove;

    /// <summary>Null once it is gone: by then its pool may have handed it to someone else.</summary>
    public IEnemyController? enemy { get; private set; }

    public bool IsFinished { get; private set; }

    /// <summary>The share of its pace that ice leaves the enemy. What leads the holder goes by it.</summary>
    public float Pace => enemy?.Pace ?? 1;

    /// <summary>Nothing in the game uses it at present.</summary>
    public Status MonsterStatus => IsFinished ? Status.Die : Status.Active;

    public void InitMonsterInfo(int hp, int atk, float goldDropRate, Action onMonsterDie)
    {
        _onMonsterDie = onMonsterDie;
        enemy = BaseEnemyGroup.Spawn(_prefab, Position);
        enemy.Install(hp, atk, 0);
        enemy.Position = Position;
        enemy.Node.SetActive(false);
        enemy.SetFollowPositionSFM(Node);
        enemy.DropRateItemStoryLevelNew = goldDropRate;
        enemy.IsNewLESystem = true;
        if (listItemCanDrop.Count == 0)
            return;

        enemy.listItemCanDrop = listItemCanDrop;
        enemy.itemDropRate = itemDropRate;
        enemy.numItemCanDrop = numItemCanDrop;
    }

    public void SetUpReadyToMove()
    {
        if (isReadyToMove || enemy == null)
            return;

        isReadyToMove = true;
        enemy.Node.SetActive(true);
        enemy.OnFinished = _ => MarkGone();
        enemy.Run();
    }

    /// <summary>Removes the enemy at once. It does not count as killed, unless it has no hit points left.</summary>
    public void SetUpDieEnemy()
    {
        enemy.OrNull()?.LeaveField();
        MarkGone();
    }

    /// <summary>Kills the enemy.</summary>
    public void SeftDestruction() => enemy?.SetUpDie();

    public void Shoot() => enemy?.Attack();

    /// <summary>Lets the enemy attack by itself, or only when told to.</summary>
    public void SetFireAtWillMode(EnemyControlMode mode)
    {
        if (mode == EnemyControlMode.Free)
            enemy?.AutoAttack();
        else
            enemy?.StopAutoAttack();
    }

    /// <summary>Lets the enemy move by itself, or follow this holder.</summary>
    public void SetEnemyMovementControlStatus(EnemyControlMode mode) => enemy?.MovementStatus = mode;

    public void MoveGuilderToPosition(Vector2 position) => Position = position;

    private void MarkGone()
    {
        if (IsFinished)
            return;
        IsFinished = true;
        enemy = null;
        _onMonsterDie?.Invoke();
    }
}
