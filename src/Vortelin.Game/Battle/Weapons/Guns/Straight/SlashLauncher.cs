namespace Vortelin.Game;

/// <summary>Drops a slash on a target when asked. It has no cycle of its own.</summary>
public sealed class SlashLauncher : IGunController
{
    public override TypeGun typeGun => TypeGun.slash;

    public void ShotAtTarget(Node target)
    {
        if (!isInstalled)
            SLog.LogError("SlashLauncher need to be Installed");
        if (!isInstalled || currentBulletPrefab is not { } prefab)
            return;
        SetCheckCallBackForGun();
        var slash = Pools.BulletsOfPlayer.SpawnNode(prefab, target.Position).Require<SlashController>();
        slash.Install(this, Vector2.Zero);
        slash.SetUpFollow(target);
    }
}
