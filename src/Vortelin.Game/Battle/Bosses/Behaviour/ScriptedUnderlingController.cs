namespace Vortelin.Game;

/// <summary>A minion that the events of its boss's script summon, fire and dismiss. Its bullets go when it does.</summary>
public sealed class ScriptedUnderlingController : IBossUnderlingController
{
    public override void InstallExtras() => gunGroupController?.canAddBulletToSaveList = true;

    public override void ResetData()
    {
        gunGroupController?.SetUpStopShot();
        base.ResetData();
    }
}
