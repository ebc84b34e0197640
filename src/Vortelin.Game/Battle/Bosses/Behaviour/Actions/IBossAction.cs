namespace Vortelin.Game;

/// <summary>One thing that a script makes a boss do.</summary>
public interface IBossAction
{
    IEnumerator Execute(BossActionListSO.Action action, BossBehaviorController behaviorController);
}
