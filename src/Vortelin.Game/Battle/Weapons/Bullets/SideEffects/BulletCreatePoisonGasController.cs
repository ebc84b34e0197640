namespace Vortelin.Game;

/// <summary>Leaves a cloud of poison where it hits. Its explosion template is the cloud.</summary>
public sealed class BulletCreatePoisonGasController : BulletController
{
    public float basicRadiusToxicSmoke = 1.5f;

    public override void AddEffectExplode(IBulletInfo _bulletInfo, Node? _target, Vector2 _posOfHit)
    {
        _bulletInfo.SetCritical();
        if (Constant.V2Equal(_posOfHit, Constant.posOfHitNull))
            return;
        var explosions = GamePlayManager.instance.explosionManager;
        explosions.CreatePoisonGas(explosionBonus, _posOfHit, basicRadiusToxicSmoke, bulletInfo);
    }
}
