/*
 * Moves to the mirrored side of the field while a second routine keeps starting the shot clip,
 * whose event starts the gun. Its death starts the other gun, and RemoveBullets clears what both
 * have saved.
 */
namespace Vortelin.Game;

/// <summary>Crosses the field firing when its boss says so, and bursts into bullets when it dies.</summary>
public sealed class Miniboss35MinionController : IBossUnderlingController
{
    private const float ShotInterval = 1.5f;

    public required GunController gun;

    /// <summary>For its burst.</summary>
    public required GunController gunSpread;

    public override void InstallExtras() => gun.canAddBulletToSaveList = gunSpread.canAddBulletToSaveList = true;

    public override void SetUpDie()
    {
        // Checked before the burst, so that a call which can't start a death releases no bullets.
        if (!CanStartDying)
            return;
        JumpToState();
        gunSpread.SetUpShot();
        gunSpread.SetUpStopShot();
        base.SetUpDie();
    }

    public Routine MoveToOtherSideAndShot(float time) => StartRoutine(MoveToOtherSideAndShotRoutine(time));

    public void OnShotAnimEventTriggered() => gun.SetUpShot();

    public void RemoveBullets()
    {
        gun.RemoveAllBulletFromSaveList();
        gunSpread.RemoveAllBulletFromSaveList();
    }

    private IEnumerator MoveToOtherSideAndShotRoutine(float time)
    {
        var shooting = StartRoutine(ShootRoutine());
        // Only x is mirrored: from x = 2 it ends at -2, at the same height.
        yield return DoActionMoveWithDuration(Position.SetX(-Position.X), time);
        // The shooting loop has no end of its own, so it must be stopped on arrival.
        shooting.Stop();
    }

    private IEnumerator ShootRoutine()
    {
        while (true)
        {
            Trigger("Shot");
            yield return WaitForSeconds(ShotInterval);
        }
    }
}
