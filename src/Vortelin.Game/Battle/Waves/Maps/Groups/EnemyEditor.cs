/*
 * Brings one enemy into a scripted group after a delay, ties it to this node and hands it the
 * orders of the movers. Activate waits, then Place spawns the enemy and starts the point's own
 * mover; that mover and the enclosing group both give their orders through the Behaviour methods.
 * The point counts as finished when its mover completes or its enemy reports its end, and
 * ObjectGroup waits for that.
 */
namespace Vortelin.Game;

/// <summary>A point of a scripted group that places one enemy, which then keeps to it exactly.</summary>
public sealed class EnemyEditor : Component, IMoverListener
{
    private const string Folder = "Prefabs/GamePlay/Characters/Enemies/";

    public EnemyType _enemyType;
    public GradeType _enemyGrade;
    public float _delayToActivate;
    public bool _isDestroyWhenMoveEnd;

    /// <summary>The point's own mover.</summary>
    public BaseEnemyBehaviourController? _enemyBehaviourController;

    /// <summary>Null once it is gone: by then its pool may have handed it to someone else.</summary>
    private IEnemyController? _enemy;

    public bool IsFinished { get; private set; }

    /// <summary>Where an enemy's template is in the catalog; empty for none.</summary>
    public static string PathOf(EnemyType type, GradeType grade = GradeType.Grade1) =>
        type switch
        {
            EnemyType.NONE => "",
            >= EnemyType.Boss01 => $"{Folder}Bosses/{type}/{type}_Controller",
            >= EnemyType.MiniBossMonster03 => $"{Folder}MiniBosses/{type}",
            >= EnemyType.Monster01 and <= EnemyType.Monster49 => $"{Folder}Monsters/{type}/{type}_{grade}",
            _ => $"{Folder}Monsters/{type}/{type}",
        };

    /// <summary>
    /// The casts drop the fraction of a level: 3.9 becomes 3.
    /// </summary>
    public void Activate(float hpLv, float atkLv, float goldDropRate) =>
        After(_delayToActivate, () => Place((int)hpLv, (int)atkLv, goldDropRate));

    /// <summary>
    /// Like the orders below, this does nothing before the enemy is placed or after it is gone.
    /// </summary>
    public void BehaviourOnNeedAttack() => _enemy?.Attack();

    public void BehaviourOnBecomeImmortal() => _enemy?.IsInvisible = true;

    public void BehaviourOnBecomeNormal() => _enemy?.IsInvisible = false;

    public void BehaviourOnFreeAttack() => _enemy?.AutoAttack();

    public void BehaviourOnFollowGroup() => _enemy?.StopAutoAttack();

    public void BehaviourOnCompleted()
    {
        // The point is finished here even if its enemy stays on the field.
        IsFinished = true;
        if (_isDestroyWhenMoveEnd)
            _enemy?.LeaveField();
    }

    private void Place(int hpLevel, int atkLevel, float goldDropRate)
    {
        // Without a template no enemy appears, but the mover below still runs, and its completion
        // can still finish the point.
        if (Constant.GetAssest<ITemplate>(PathOf(_enemyType, _enemyGrade)) is { } template)
        {
            _enemy = BaseEnemyGroup.Spawn(template, Position);
            _enemy.SetFollowPosition(Node);
            _enemy.Install(hpLevel, atkLevel, 0);
            _enemy.IsInvisible = false;
            _enemy.DropRateItemStoryLevelNew = goldDropRate;
            // Assigned rather than added, so it replaces what an earlier user of the pooled enemy
            // left. It is set before Run so that an early end is noticed too.
            _enemy.OnFinished = EnemyOnFinished;
            _enemy.Run();
        }
        _enemyBehaviourController?.RunFor(this);
    }

    private void EnemyOnFinished(IWaveController enemy) => (IsFinished, _enemy) = (true, null);
}
