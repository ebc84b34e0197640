namespace Vortelin.Game;

/// <summary>A battle against enemies that were placed by hand, in place of waves.</summary>
public sealed class BehaviorGamePlayManager(BattleField battleField, CanvasGameplayController hud, BattleModes modes)
    : GamePlayManager(battleField, hud, modes)
{
    public required BehaviorActivator behaviorAssigner;

    protected override IEnumerator ShowPlayerAndStartRoutine()
    {
        yield return base.ShowPlayerAndStartRoutine();
        Mount?.myCallbackManager.onFirstTouch += () => btnPause.Show(false);
    }

    protected override void OnIntroFinished() => InviteFirstTouch();

    protected override void StartWaves() => behaviorAssigner.Install();
}
