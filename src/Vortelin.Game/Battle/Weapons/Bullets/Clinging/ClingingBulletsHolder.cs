namespace Vortelin.Game;

/// <summary>Added to an enemy to carry the bullets that cling to it. They end when the enemy leaves.</summary>
public abstract class ClingingBulletsHolder : Component
{
    protected readonly List<ClingingBulletController> listOrbitBulletController = [];

    /// <summary>Turns a second.</summary>
    public float rotationSpeed;

    public bool IsFull => listOrbitBulletController.Count >= Capacity;
    protected abstract int Capacity { get; }

    public void AddNewBullet(ClingingBulletController bullet, GunSeedController gun)
    {
        if (IsFull)
            return;
        listOrbitBulletController.Add(bullet);
        bullet.isBulletOfEnemy = gun.isGunOfEnemy;
        bullet.Install(gun, Vector2.Zero);
        bullet.orbitBulletsHolder = this;
        RefreshPositions();
        bullet.SetUpMove();
    }

    /// <summary>Lets go of a bullet that has ended, for whatever reason.</summary>
    public void OnDestroyBullet(ClingingBulletController bullet)
    {
        listOrbitBulletController.Remove(bullet);
        RefreshPositions();
    }

    public virtual Vector2 PlaceOf(ClingingBulletController bullet) => Position;

    protected virtual void RefreshPositions()
    {
        for (var i = 0; i < listOrbitBulletController.Count; i++)
            listOrbitBulletController[i].indexOfBullet = i;
    }

    protected virtual void EndAll()
    {
        foreach (var bullet in listOrbitBulletController.ToArray())
            bullet.SelfDestruction();
    }

    protected override void OnDisable()
    {
        // When the whole battle is taken down there is nowhere left to burst in.
        if (GamePlayManager.Current is { Node.IsActive: true })
            EndAll();
    }
}

/// <summary>Keeps up to five bullets circling its enemy, evenly spaced.</summary>
public sealed class OrbitBulletsHolder : ClingingBulletsHolder
{
    private float turned;

    protected override int Capacity => 5;

    public override Vector2 PlaceOf(ClingingBulletController bullet) =>
        Position + Vector2.Down.Rotated(turned + bullet.indexOfBullet * 360f / listOrbitBulletController.Count);

    protected override void OnPhysicsStep() => turned = Maths.WrapAngle(turned + rotationSpeed * 360 * Time.FixedDelta);
}

/// <summary>Keeps up to three bubbles on its enemy, each larger than the last. They all burst together.</summary>
public sealed class BubbleBulletsHolder : ClingingBulletsHolder
{
    protected override int Capacity => 3;

    public void ExplodeAllBullets()
    {
        var count = listOrbitBulletController.Count;
        foreach (var bubble in listOrbitBulletController.OfType<BulletBubbleController>())
            bubble.Explode(bubble.explosionScaleInc * count + 1);
        base.EndAll();
    }

    protected override void EndAll() => ExplodeAllBullets();

    protected override void RefreshPositions()
    {
        base.RefreshPositions();
        foreach (var bubble in listOrbitBulletController.OfType<BulletBubbleController>())
            bubble.Node.Scale = new Vector2(1 + bubble.scaleInc * bubble.indexOfBullet);
    }
}
