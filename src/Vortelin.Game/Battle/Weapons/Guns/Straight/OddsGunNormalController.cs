namespace Vortelin.Game;

/// <summary>
/// Fires one bullet from each of several muzzles in turn, with its own damage and their look and element.
/// </summary>
public sealed class OddsGunNormalController : GunController
{
    public required List<GunNormalController> gunControllers;

    private int indexGun;

    public override StyleShot styleShot => StyleShot.oddosGunNormal;

    /// <summary>A shot is a whole round.</summary>
    protected override bool HasCompletedShot => indexGun == 0;

    protected override void OnInstalled(GunInfo? gunInfo)
    {
        base.OnInstalled(gunInfo);
        foreach (var gun in gunControllers)
            gun.currentLevelOfBullet = currentLevelOfBullet;
    }

    protected override void SetUpShotAction(Ease bulletEase)
    {
        if (gunControllers.Count < 2)
        {
            Log.Error("SetUp chưa đủ số gun!"); // Fewer guns are set up than needed.
            return;
        }
        indexGun = 0;
        base.SetUpShotAction(bulletEase);
    }

    protected override IEnumerator FireShot(Ease bulletEase)
    {
        var currentGun = gunControllers[indexGun];
        var (position, heading) = (currentGun.Position, currentGun.Node.Rotation);
        var bullet = Spawn<BulletController>(currentGun.currentBulletPrefab, position, heading);
        Load(bullet, position + Heading.Ahead(heading, currentRangeShot));
        bullet.bulletInfo.valueDetail.element = currentGun.currentElementOfBullet;
        bullet.Node.Scale = new Vector2(bulletScale);
        bullet.SetUpMove();
        indexGun = (indexGun + 1) % gunControllers.Count;
        yield break;
    }
}
