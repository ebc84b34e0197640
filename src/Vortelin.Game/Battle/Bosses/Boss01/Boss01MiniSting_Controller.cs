/*
 * Install arms the bullet and enters it in its boss's list, SetUpMove sends it off, and
 * SelfDestruction takes it off the list and returns it to the bosses' pool.
 */
namespace Vortelin.Game;

/// <summary>The bullet that a bee drops. Its boss keeps a list of them, to clear them away when it dies.</summary>
public sealed class Boss01MiniSting_Controller : BulletController
{
    private Boss01_Controller? myBoss;

    public void Install(Boss01_Controller boss)
    {
        myBoss = boss;
        isInstalled = bulletInfo.isInstalled = true;
        bulletInfo.callbackSelfDestruction = SelfDestruction;
        boss.listMiniStings.Add(this);
    }

    public void SetUpMove(float speed, Vector2 destination)
    {
        (this.speed, this.destination, autoDestroyWhenOutOfCamera) = (speed, destination, true);
        SetUpMove();
    }

    public override void OnEventTriggerEnter2D(Collider other)
    {
        if (!Node.IsActive || other.Tag != Tags.Skill)
            return;
        GamePlayManager.instance.collectionInfo.numBulletsDestroyed++;
        SelfDestruction();
    }

    public override void SelfDestruction()
    {
        // An inactive bullet is left alone, so a repeated call does not despawn it again.
        if (!Node.IsActive)
            return;
        // This changes the boss's list, so a loop that destroys bullets should walk a copy.
        myBoss?.listMiniStings.Remove(this);
        Pools.Bosses.Despawn(Node);
    }
}
