/*
 * Gives shooters two delays, a short one between guns and a long one after the burst, both scaled
 * by level and slows. Each monster here replaces the DoActionShot loop that StartShot runs.
 * Monster03Controller fires its guns straight from the loop. The other two only trigger an
 * animation there, and its event picks the gun through indexGun.
 */
namespace Vortelin.Game;

/// <summary>Fires its guns one after another, and then rests for longer.</summary>
public abstract class BurstShooter : ShootingMonster
{
    public float baseTimeDelayChangeNextGun = 0.2f;
    public float baseShotDelay = 2;

    /// <summary>
    /// At an attack speed of 1 and a slow factor of 0.5, 0.2 seconds become 0.4.
    /// </summary>
    public float timeDelayChangeNextGun => AtPace(baseTimeDelayChangeNextGun);
    public float shotDelay => AtPace(baseShotDelay);

    /// <summary>A freeze holds it, but a slow that comes later doesn't stretch it.</summary>
    protected IEnumerator Pause(float seconds) => DoActionWaitToNextShot(() => seconds);
}

/// <summary>Fires middle, left and right, without an animation.</summary>
public sealed class Monster03Controller : BurstShooter
{
    public required GunController gun;
    public required GunController gunLeft;
    public required GunController gunRight;

    public Monster03Controller() => (baseTimeDelayChangeNextGun, baseShotDelay) = (0.3f, 0.8f);

    public override TypeEnemy typeEnemy => TypeEnemy.Monster_03;
    protected override IEnumerable<GunController> OwnGuns => [gun, gunLeft, gunRight];
    protected override Wait Step => Wait.PhysicsStep;

    protected override IEnumerator DoActionShot()
    {
        while (true)
        {
            yield return WaitUntilCanShoot();
            gun.SetUpShot();
            // Passed as a function, so a slow that starts during the pause stretches it.
            yield return DoActionWaitToNextShot(() => timeDelayChangeNextGun);
            gunLeft.SetUpShot();
            yield return DoActionWaitToNextShot(() => timeDelayChangeNextGun);
            gunRight.SetUpShot();
            // Unlike the pauses above, this wait is fixed when it starts and doesn't look at
            // canShot; WaitUntilCanShoot does so before the next burst.
            yield return Wait.Seconds(shotDelay);
        }
    }
}

/// <summary>Fires two guns in turn.</summary>
public sealed class Monster35Controller : BurstShooter
{
    public required GunController gunA;
    public required GunController gunB;

    private int indexGun;

    public override TypeEnemy typeEnemy => TypeEnemy.Monster_35;
    protected override IEnumerable<GunController> OwnGuns => [gunA, gunB];

    /// <summary>
    /// Counts fired shots: 0 takes gunA, 1 gunB, 2 gunA again.
    /// </summary>
    public void OnAnimShotEvent() => (indexGun++ % 2 == 0 ? gunA : gunB).SetUpShot();

    public override void ResetData()
    {
        base.ResetData();
        indexGun = 0;
    }

    protected override IEnumerator DoActionShot()
    {
        for (var count = 0; ; count++)
        {
            yield return WaitUntilCanShoot();
            BeginShot(count);
            // Count 0 is followed by the short delay and count 1 by the long one, which closes the
            // pair.
            yield return Pause(count % 2 == 0 ? timeDelayChangeNextGun : shotDelay);
        }
    }
}

/// <summary>Fires right, middle and left.</summary>
public sealed class Monster45Controller : BurstShooter
{
    public required GunController gunLeft;
    public required GunController gunRight;
    public required GunController gunMiddle;

    private int indexGun;

    public override TypeEnemy typeEnemy => TypeEnemy.Monster_45;
    protected override IEnumerable<GunController> OwnGuns => [gunMiddle, gunLeft, gunRight];
    protected override Wait Step => Wait.PhysicsStep;

    /// <summary>
    /// The loop has already moved indexGun on when the event comes, so a burst reads 1, 2, 0:
    /// right, middle, left.
    /// </summary>
    public void OnAnimShotEvent() =>
        (
            indexGun switch
            {
                0 => gunLeft,
                1 => gunRight,
                _ => gunMiddle,
            }
        ).SetUpShot();

    public override void ResetData()
    {
        base.ResetData();
        indexGun = 0;
    }

    protected override IEnumerator DoActionShot()
    {
        while (true)
        {
            yield return WaitUntilCanShoot();
            BeginShot(indexGun);
            indexGun = (indexGun + 1) % 3;
            // Back at 0, three shots are done and the long rest is due.
            yield return Pause(indexGun == 0 ? shotDelay : timeDelayChangeNextGun);
        }
    }
}
