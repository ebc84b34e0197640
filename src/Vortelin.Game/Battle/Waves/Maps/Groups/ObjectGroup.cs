/*
 * Starts a set of enemy points and nested groups together and passes the orders of a mover down to
 * them. Activate runs two routines side by side: StartWhenDue goes through the waits and then
 * activates the members, while WatchForFinish waits until they are finished and frees the camera.
 * Orders travel down through Tell, level by level, and the camera requests of nested groups travel
 * up through the events joined in OnCreate.
 */
namespace Vortelin.Game;

/// <summary>A scripted group: enemy points and further groups, which a mover carries along together.</summary>
public sealed class ObjectGroup : BaseEnemyGroup, IMoverListener
{
    public List<ObjectGroup> _listEnemyGroup = [];
    public List<EnemyEditor> _listEnemy = [];
    public float _delayToActivate;

    /// <summary>Stops the camera when the group is seen, until it is finished.</summary>
    public bool _forceStopCamera;
    public bool _waitActiveForPreviousGroup;

    /// <summary>The point that must come on screen first.</summary>
    public MapActivator? _activator;
    public BaseEnemyBehaviourController? _enemyBehaviourController;

    private bool hasBeenSeen;

    public override bool HoldsCamera => _forceStopCamera && hasBeenSeen && !IsFinished;

    public override void Activate(float hpLv, float atkLv, float goldDropRate, BaseEnemyGroup? previous)
    {
        StartRoutine(StartWhenDue(hpLv, atkLv, goldDropRate, previous));
        StartRoutine(WatchForFinish());
    }

    public void BehaviourOnNeedAttack() => Tell(static member => member.BehaviourOnNeedAttack());

    public void BehaviourOnBecomeImmortal() => Tell(static member => member.BehaviourOnBecomeImmortal());

    public void BehaviourOnBecomeNormal() => Tell(static member => member.BehaviourOnBecomeNormal());

    public void BehaviourOnFreeAttack() => Tell(static member => member.BehaviourOnFreeAttack());

    public void BehaviourOnFollowGroup() => Tell(static member => member.BehaviourOnFollowGroup());

    /// <summary>
    /// The end of the mover finishes the group for whoever waits on it, though members may still be
    /// fighting. It is not passed down, and the camera is freed later, by WatchForFinish.
    /// </summary>
    public void BehaviourOnCompleted() => IsFinished = true;

    protected override void OnCreate()
    {
        foreach (var nested in _listEnemyGroup)
        {
            nested.OnNeedStopCamera += StopCamera;
            nested.OnFreeCamera += FreeCamera;
        }
    }

    private void Tell(Action<IMoverListener> order)
    {
        _listEnemyGroup.ForEach(order);
        _listEnemy.ForEach(order);
    }

    private IEnumerator StartWhenDue(float hpLv, float atkLv, float goldDropRate, BaseEnemyGroup? previous)
    {
        if (_activator != null)
            yield return Wait.Until(() => _activator.IsVisible);
        // Set before StopCamera, so HoldsCamera already answers true when the request goes out.
        hasBeenSeen = true;
        if (_forceStopCamera)
            StopCamera();
        // The camera has been stopped by now, so it stands still during this wait and the delay
        // after it.
        if (_waitActiveForPreviousGroup)
            yield return Wait.Until(() => previous == null || previous.IsFinished);
        if (_delayToActivate > 0)
            yield return Wait.Seconds(_delayToActivate);

        // Nested groups come through here as well, so they are counted as waves of their own.
        Battle.waveManager.CountAuthoredWave(hpLv, atkLv);
        _enemyBehaviourController?.RunFor(this);
        // For the first group the index is -1, which gives null, so it has no one to wait for. The
        // second gets the first, and so on.
        foreach (var (i, nested) in _listEnemyGroup.Index())
            nested.Activate(hpLv, atkLv, goldDropRate, _listEnemyGroup.ElementAtOrDefault(i - 1));
        foreach (var point in _listEnemy)
            point.Activate(hpLv, atkLv, goldDropRate);
    }

    private IEnumerator WatchForFinish()
    {
        // TrueForAll holds for an empty list, so a group without members finishes at the first
        // check.
        yield return Wait.Until(() =>
            _listEnemyGroup.TrueForAll(static nested => nested.IsFinished)
            && _listEnemy.TrueForAll(static point => point.IsFinished)
        );
        IsFinished = true;
        // This goes out even if the group never stopped the camera; LE_GameplayContent holds it
        // back while another group in its list needs the camera.
        FreeCamera();
    }
}
