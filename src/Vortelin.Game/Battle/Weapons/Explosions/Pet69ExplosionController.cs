namespace Vortelin.Game;

/// <summary>An explosion that throws a fan of landing pieces as it ends.</summary>
public sealed class Pet69ExplosionController : ExplosionController
{
    public required ITemplate prefabPoisonFruit;

    /// <summary>Shown at once at each landing spot.</summary>
    public ITemplate? prefabPoisonPit;

    /// <summary>The heading of the first piece; the others follow clockwise.</summary>
    public float startAngle;
    public int numberOfBullet;
    public float speedOfBullet;
    public float rangeShot;
    public float dDegree;

    public override void SelfDestruction()
    {
        if (!Node.IsActive)
            return;
        for (var i = 0; i < numberOfBullet; i++)
            Throw(Position + Heading.Ahead(startAngle - dDegree * i, rangeShot));
        base.SelfDestruction();
    }

    private void Throw(Vector2 spot)
    {
        var piece = Pools.BulletsOfPlayer.SpawnNode(prefabPoisonFruit, Position).Require<BulletController>();
        var pierces = piece.bulletInfo.canPenetrated;
        piece.Install(bulletInfo, spot);
        piece.bulletInfo.canPenetrated = pierces;
        piece.speed = speedOfBullet;
        piece.SetUpMove();
        GamePlayManager.instance.explosionManager.CreateExplosion(prefabPoisonPit, spot);
    }
}
