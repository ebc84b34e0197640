namespace Vortelin.Game;

/// <summary>A monster that a gun fires. It can be shot down, and then counts as a bullet rather than as a kill.</summary>
public class MonsterBulletController : IMonsterController
{
    public required MonsterBulletMovementController movementController;

    public void Install(IGunController gun, Vector2 destination, int indexOfBullet)
    {
        InstallAsBullet(indexOfBullet);
        movementController.Install(gun, destination);
    }

    public virtual void Install(BulletController bullet, Vector2 destination, int indexOfBullet)
    {
        InstallAsBullet(indexOfBullet);
        movementController.Install(bullet, destination);
    }

    public virtual void SetUpMove(Ease ease)
    {
        Run();
        movementController.SetUpMove(ease);
    }

    public virtual void SetUpFollow(Node? target)
    {
        Run();
        movementController.SetUpFollow(target);
    }

    /// <summary>Hops to a point, waits there, and then flies at or after the target.</summary>
    public void SetUpMoveToFirstPointAndShot(
        Vector2 firstPoint,
        float timeDelayToShot,
        float rangeShot,
        bool orientate,
        bool isPursue,
        Node? target,
        Ease easeOfShot
    )
    {
        Run();
        movementController.SetUpMoveToFirstPointAndShot(
            firstPoint,
            target,
            new(timeDelayToShot, rangeShot, orientate, isPursue, easeOfShot)
        );
    }

    public override void PauseMoving() => movementController.PauseMoving();

    public override void ResumeMoving() => movementController.ResumeMoving();

    public override void ResetData()
    {
        base.ResetData();
        movementController.ResetData();
    }

    public override void CountTotalEnemiesSummoned() { }

    public override void CountTotalEnemiesKilled() => Tally.numBulletsDestroyed++;

    protected virtual void OnBulletMovementFinished() => DestroyEnemy();

    protected override void OnPaceChanged()
    {
        base.OnPaceChanged();
        movementController.speedMultiplierByEffect = Pace;
    }

    private void InstallAsBullet(int indexOfBullet)
    {
        Install(Battle.waveManager.waveHpLevel, Battle.waveManager.waveAttackLevel, 1000 - 10 * indexOfBullet);
        movementController.bodyInfo = bodyCharInfo;
        movementController.onMovementFinished = OnBulletMovementFinished;
    }
}

/// <summary>A monster bullet that bursts into a volley when it is shot down.</summary>
public class MonsterBulletShootOnDieController : MonsterBulletController
{
    public required GunController gunController;

    public override void SetUpDie()
    {
        if (CanStartDying)
            Burst();
        base.SetUpDie();
    }

    /// <summary>Only what the gun fires before its first pause gets out.</summary>
    protected void Burst()
    {
        gunController.Install(this, 1);
        ChangeSpeedForGunBaseOnLevel(gunController);
        gunController.SetUpShot();
        gunController.ResetData();
    }
}

/// <summary>A monster bullet that bursts at the end of its flight too.</summary>
public sealed class MonsterBulletShootOnDestroyController : MonsterBulletShootOnDieController
{
    protected override void OnBulletMovementFinished()
    {
        if (!IsAlive)
            return;
        Burst();
        base.OnBulletMovementFinished();
    }
}
