namespace Vortelin.Game;

/// <summary>A boss without code of its own: its <see cref="BossBehaviorController"/> does all the fighting.</summary>
public sealed class ScriptedBossController : IBossController
{
    public required TypeEnemy kind;

    public override TypeEnemy typeEnemy => kind;
}
