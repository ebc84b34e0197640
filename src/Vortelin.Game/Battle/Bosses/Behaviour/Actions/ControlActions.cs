namespace Vortelin.Game;

/// <summary>Lets game time pass.</summary>
public sealed class BossActWait : IBossAction
{
    public float waitTime;

    public IEnumerator Execute(BossActionListSO.Action action, BossBehaviorController behaviorController)
    {
        yield return Wait.Seconds(waitTime);
    }
}

/// <summary>Sets off one of the controller's events.</summary>
public sealed class BossActTriggerEvent : IBossAction
{
    public uint index;

    public IEnumerator Execute(BossActionListSO.Action action, BossBehaviorController behaviorController)
    {
        behaviorController.TriggerEvent((int)index);
        yield return null;
    }
}

/// <summary>Runs another list, in its turn or alongside the rest.</summary>
public sealed class BossActChildActionList : IBossAction
{
    public BossActionListSO? actionList;

    public IEnumerator Execute(BossActionListSO.Action action, BossBehaviorController behaviorController)
    {
        var child = behaviorController.Run(behaviorController.DoActionSequence(actionList));
        yield return action.WaitForCompletion ? child : null;
    }
}

/// <summary>Has a limb run one of the controller's scripts for limbs.</summary>
public sealed class BossActExecuteUnderling : IBossAction
{
    public int underlingIndex;
    public int underlingActionIndex;

    public IEnumerator Execute(BossActionListSO.Action action, BossBehaviorController behaviorController)
    {
        var order = behaviorController.Run(
            behaviorController.ExecuteUnderlingAction(underlingIndex, underlingActionIndex)
        );
        yield return action.WaitForCompletion ? order : null;
    }
}

/// <summary>Decides whether the boss can be hurt.</summary>
public sealed class BossActSetState : IBossAction
{
    public bool canBeDamaged = true;

    public IEnumerator Execute(BossActionListSO.Action action, BossBehaviorController behaviorController)
    {
        behaviorController.bossController.canBeDamaged = canBeDamaged;
        yield return null;
    }
}

/// <summary>Ends the entrance. A script without this leaves its boss invulnerable.</summary>
public sealed class BossActReady : IBossAction
{
    public IEnumerator Execute(BossActionListSO.Action action, BossBehaviorController behaviorController)
    {
        behaviorController.bossController.Ready();
        yield return null;
    }
}
