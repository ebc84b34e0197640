/*
 * Answers a hit by spawning copies where the bullet is, each on its own heading. Bullets fired by
 * a gun and pieces of another bullet both subscribe SetUpSunder to the hit callback. Bequeath
 * gives each copy the split count and the ignored enemies before it moves, so that splitting ends
 * and the copy spares the enemy it starts inside.
 */
namespace Vortelin.Game;

/// <summary>Splits into a fan of copies when it hits; the copies split in their turn, up to a limit.</summary>
public sealed class BulletAutoSunderController : BulletController, IContactExit
{
    public int numBulletClone;

    /// <summary>Degrees between neighbouring copies.</summary>
    public int dDegreeSunder;

    /// <summary>The generations that may split.</summary>
    public int maxTimeSunder;

    public int countTimeSunder { get; private set; }

    /// <summary>The enemies that ignore this bullet until it has left them.</summary>
    public List<Node> lastEnemies { get; } = [];

    public override void ResetData(bool autoAddManager = false)
    {
        base.ResetData(autoAddManager);
        lastEnemies.Clear();
        countTimeSunder = 0;
        bulletInfo.style = IBulletInfo.BulletStyle.bulletSunder;
        bulletInfo.mainCollider?.Node.SetActive(true);
    }

    public override void Install(BulletController _bullet, Vector2 _des)
    {
        if (isInstalled)
            return;
        base.Install(_bullet, _des);
        // Pieces do not pass through OnFired, so they subscribe here.
        bulletInfo.callbackHitEnemy += SetUpSunder;
    }

    public void SetUpSunder(Node target)
    {
        if (countTimeSunder < maxTimeSunder && bulletInfo.whichGun is { currentBulletPrefab: { } prefab } gun)
        {
            lastEnemies.Add(target);
            // Raised before the copies inherit it: with a limit of 2, the first bullet and its
            // copies split, but the copies' copies do not.
            countTimeSunder++;
            // Centres the fan on the present heading: 3 copies 20 degrees apart fly at +20, 0 and
            // -20.
            var firstHeading = myCompass.Rotation + dDegreeSunder * (numBulletClone - 1) / 2;
            for (var i = 0; i < numBulletClone; i++)
                Bequeath(SpawnPiece(prefab, firstHeading - i * dDegreeSunder, gun.currentRangeShot));
        }
        bulletInfo.mainCollider?.Node.SetActive(false);
    }

    void IContactExit.OnContactExit(Collider other)
    {
        if (Targets.EnemyBody(other) is { } enemy)
            lastEnemies.Remove(enemy);
    }

    protected override void OnFired(IGunController gun) => bulletInfo.callbackHitEnemy += SetUpSunder;

    protected override void OnPhysicsStep()
    {
        base.OnPhysicsStep();
        lastEnemies.RemoveAll(static enemy => !enemy.IsActive);
    }

    private void Bequeath(BulletController piece)
    {
        piece.bulletInfo.hasSetCritical = false;
        if (piece is BulletAutoSunderController copy)
        {
            copy.countTimeSunder = countTimeSunder;
            // An exit removes one entry, so a duplicate would keep an enemy listed after the copy
            // had left it.
            copy.lastEnemies.AddRange(lastEnemies.Distinct());
        }
        piece.SetUpMove();
    }
}
