namespace Vortelin.Game;

/// <summary>A weapon of the mount beside its main gun, which deals a share of that gun's damage.</summary>
public abstract class IWeaponXController : Component
{
    public enum Type
    {
        Unknown = 0,
        FireAir = 1,
        FireStorm = 2,
        FlyingLeaf = 3,
        HomingLeaf = 4,
        IceBall = 5,
        IcePierce = 6,
        SchoolFish = 7,
        Tanuki = 8,
        Thorn = 9,
        ThunderBall = 10,
        WeaponX00 = 11,
        WeaponX01 = 12,
        WeaponX02 = 13,
        SpreadShot = 14,
        HomingShot = 15,
    }

    public Type type;
    public bool isInstalled;
    public bool isInitFirst;
    public IMountController? host;
    public List<PrefabNeedToCreateInPool> listPrefabNeedToCreateInPool = [];

    /// <summary>In percent of the damage of the host's gun.</summary>
    public float percentDamageFromHost;

    public virtual void ResetData() => (isInstalled, isInitFirst) = (false, false);

    public void CreatePrefabInPoolFirst() => PoolManagerForGamePlay.WarmUp(listPrefabNeedToCreateInPool);

    public virtual void OnDispose() { }

    protected void TakeDamageShare(IGunController gun)
    {
        gun.basicDamage = (host?.gunController.currentDamageOfBullet ?? 0) * percentDamageFromHost / 100;
        gun.SetInfoAgain();
    }
}
