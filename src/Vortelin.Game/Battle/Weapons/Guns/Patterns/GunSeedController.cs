namespace Vortelin.Game;

/// <summary>Fires harmless seeds; one that touches an enemy is swapped for a real bullet that clings to it.</summary>
public abstract class GunSeedController : GunNormalController
{
    public required ITemplate HarmlessBulletPrefab;

    /// <summary>Turns a second of the ring about the enemy.</summary>
    public float bulletRotationSpeed;

    public abstract void OnTouchEnemy(BulletController seed, Node enemy);

    protected override BulletController CreateBullet(int indexOfBullet, Vector2 position, Vector2 destination) =>
        Load(SpawnNumbered(HarmlessBulletPrefab, indexOfBullet, position), destination);

    /// <summary>A seed that meets a full holder flies on.</summary>
    protected void Plant<THolder>(BulletController seed, Node enemy)
        where THolder : ClingingBulletsHolder, new()
    {
        var holder = enemy.Get<THolder>() ?? enemy.Attach(new THolder { rotationSpeed = bulletRotationSpeed });
        if (holder.IsFull)
            return;
        var position = seed.Position;
        seed.bulletInfo.countEnemyHit++;
        seed.SelfDestruction();
        holder.AddNewBullet(Spawn<ClingingBulletController>(bulletPrefab, position, Node.Rotation), this);
    }
}

/// <summary>Sticks <see cref="BulletBubbleController"/>s to enemies.</summary>
public sealed class GunBubbleController : GunSeedController
{
    public override void OnTouchEnemy(BulletController seed, Node enemy) => Plant<BubbleBulletsHolder>(seed, enemy);
}

/// <summary>Sets <see cref="BulletOrbitController"/>s circling enemies.</summary>
public sealed class GunOrbitController : GunSeedController
{
    public override void OnTouchEnemy(BulletController seed, Node enemy) => Plant<OrbitBulletsHolder>(seed, enemy);
}
