namespace Vortelin.Game;

/// <summary>A gun that its monster starts after a random delay, once or again and again.</summary>
public sealed class DelayedGun
{
    public required GunController gun;
    public List<string> listRandomSfxShot = [];

    /// <summary>X is the least delay before the first shot and Y the greatest.</summary>
    public Vector2 baseStartShotDelay;

    /// <summary>Shots a second; 0 leaves the rhythm to the gun.</summary>
    public float shotSpeed;

    private Routine? actionShot;

    /// <summary>Waits for designed seconds, which the monster's level shortens and its slows stretch.</summary>
    public static IEnumerator Delay(IEnemyController monster, float seconds, Func<bool>? isBusy = null)
    {
        while (seconds > 0)
        {
            yield return null;
            if (isBusy?.Invoke() != true)
                seconds -= Time.Delta * monster.attackSpeedMulplierThisLevel * monster.Pace;
        }
    }

    /// <param name="isBusy">While it answers true, no time passes.</param>
    public void StartShot(IEnemyController monster, Func<bool>? isBusy = null)
    {
        if (!actionShot.IsActive)
            actionShot = monster.StartRoutine(DoActionShot(monster, isBusy));
    }

    private IEnumerator DoActionShot(IEnemyController monster, Func<bool>? isBusy)
    {
        yield return Delay(monster, Rng.Range(baseStartShotDelay.X, baseStartShotDelay.Y), isBusy);
        gun.SetUpShot();
        while (shotSpeed > 0)
        {
            yield return Delay(monster, 1 / shotSpeed, isBusy);
            gun.SetUpShot();
        }
    }
}
