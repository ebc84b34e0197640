namespace Vortelin.Game;

/// <summary>Flailfin hits with a swinging tail. Its gun never fires, and only rates the tail's damage.</summary>
public sealed class Pet59Controller : CuedPetController
{
    public required TailOfPet59Controller tailController;
    public required BulletController bullet;

    private Vector2 savePosLocalOfTrail;

    protected override void OnCreate()
    {
        savePosLocalOfTrail = tailController.Node.LocalPosition;
        tailController.body2D.Sleep();
    }

    public override void ResetData()
    {
        StowTail();
        base.ResetData();
    }

    protected override void OnGunRated()
    {
        var record = bullet.bulletInfo;
        record.Init(gunController, false);
        record.callbackShowEffectHit = bullet.AddEffectHit;
        record.callbackShowEffectCritical = bullet.AddEffectCritical;

        // The one record serves every hit, and would keep its first critical roll for all of them.
        record.callbackHitEnemy = _ => record.hasSetCritical = false;
    }

    protected override void OnFly()
    {
        // Out from under the pet, so that only the rope moves it.
        tailController.Node.SetParent(Pools.BulletsOfPlayer.Node);
        tailController.body2D.WakeUp();
    }

    protected override void OnHide() => StowTail();

    private void StowTail()
    {
        tailController.body2D.Sleep();
        tailController.Node.SetParent(Node);
        tailController.Node.LocalPosition = savePosLocalOfTrail;
        tailController.Node.LocalRotation = 0;
        tailController.trailRenderer.Clear();
    }
}
