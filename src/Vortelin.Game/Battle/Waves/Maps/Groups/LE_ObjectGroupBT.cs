/*
 * Runs a group of enemies and items from its trigger to its teardown. Activate keeps the levels
 * and arms the activator, whose trigger calls StartTheBehaviour; that brings the enemies in over
 * several frames, and StartTree follows once they are in. EndTheBehaviour is reached from the end
 * of the tree or the loss of the last enemy, and it clears up, reports the end and destroys the
 * node.
 */
namespace Vortelin.Game;

/// <summary>Enemies and items that a behaviour tree drives. It ends with the tree, or when its enemies are gone.</summary>
public sealed class LE_ObjectGroupBT : BaseEnemyGroup
{
    public enum FSMTaskStatus
    {
        Waiting = 0,
        Running = 1,
        Ending = 2,
    }

    /// <summary>The blackboard's name for the group itself.</summary>
    public const string GroupVariable = "FSMController";

    /// <summary>The blackboard's name for the factor on the group's speeds.</summary>
    public const string PaceVariable = "AtkValue";

    /// <summary>Holds the camera for as long as the group runs.</summary>
    public bool stopTheCamera;

    /// <summary>Resumes the camera at the end, whoever stopped it.</summary>
    public bool forceResumeCamera;
    public required LE_Activator activator;
    public required BehaviourTreeOwner behaviourTreeOwner;
    public required LE_ListEnemies listEnemies;
    public LE_ListItems? listItems;
    public Action? triggerActionOnStart;
    public Action? triggerActionOnEnd;
    public FSMTaskStatus myStatus;

    private float _hpLevel;
    private float _atkLevel;
    private float _goldDropRate;

    public override bool HoldsCamera => stopTheCamera && myStatus == FSMTaskStatus.Running;

    /// <summary>
    /// The group before plays no part here: the activator alone decides the start.
    /// </summary>
    public override void Activate(float hpLv, float atkLv, float goldDropRate, BaseEnemyGroup? previous)
    {
        (_hpLevel, _atkLevel, _goldDropRate) = (hpLv, atkLv, goldDropRate);
        myStatus = FSMTaskStatus.Waiting;
        activator.onTrigger += StartTheBehaviour;
        activator.BeginToCheckTrigger();
    }

    public override void UpdateDictionaryPrefabsMonsterInStage(TemplateCounts needs) =>
        listEnemies.CalculateMonsterPrefabToCache(needs);

    public void StartTheBehaviour()
    {
        // A group that was ended before its trigger came must not start afterwards.
        if (myStatus == FSMTaskStatus.Ending)
            return;

        myStatus = FSMTaskStatus.Running;
        Battle.waveManager.CountAuthoredWave(_hpLevel, _atkLevel);
        if (stopTheCamera)
            Battle.callbackManager.onNeedToStopCameraNow?.Invoke();
        listEnemies.onAllEnemyDie += EndTheBehaviour;
        listEnemies.InitMonsters((int)_hpLevel, (int)_atkLevel, _goldDropRate, StartTree);
    }

    public void EndTheBehaviour()
    {
        myStatus = FSMTaskStatus.Ending;
        // The tree and the enemies can both report the end, so a later call stops here and the
        // wave is not reported twice.
        if (IsFinished)
            return;

        IsFinished = true;
        behaviourTreeOwner.Stop();
        // Removing the stragglers can bring the enemy count to zero and so call this method again;
        // IsFinished is already set by then.
        listEnemies.ForceEndBehaviourGroup(null);
        if (stopTheCamera || forceResumeCamera)
            Battle.callbackManager.onNeedToResumeCamera?.Invoke();
        if (SetUpEndGameAfterThisBehaviour)
            SetUpEndGame();
        triggerActionOnEnd?.Invoke();

        // LE_GameplayContent looks through this list for groups that hold the camera, so a group
        // about to be destroyed must leave it. The number of ends it waits for was taken earlier
        // and does not change.
        Node.GetInParents<LE_GameplayContent>()?.ListEnemyGroup.Remove(this);
        // Destruction waits for the end of the frame, as this call may come from inside the tree's
        // own step.
        Scheduler.Run(Scheduler.Delay(Wait.EndOfFrame, Node.Destroy));
        SimpleObserverSubject.Instance.FireEvent(EObserverEvent.OBJECT_GROUP_BT_FINISHED);
    }

    private void StartTree()
    {
        listItems?.InitItems();
        // The blackboard is filled before the tree starts, so its first step finds both values. At
        // attack level 21 the pace is 20 * 0.015 + 1 = 1.3.
        behaviourTreeOwner.Blackboard[GroupVariable] = this;
        behaviourTreeOwner.Blackboard[PaceVariable] = MapController.PaceAt(_atkLevel);
        behaviourTreeOwner.Start(EndTheBehaviour);
        triggerActionOnStart?.Invoke();
    }
}
