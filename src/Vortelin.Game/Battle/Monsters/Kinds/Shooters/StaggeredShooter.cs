namespace Vortelin.Game;

/// <summary>Waits a random time before its first shot, so that a row of them doesn't fire as one.</summary>
public class StaggeredShooter : SingleGunShooter
{
    /// <summary>X is the least delay and Y the greatest.</summary>
    public Vector2 baseStartShotDelay;

    private float startShotDelay;

    public override void InstallExtras()
    {
        base.InstallExtras();
        startShotDelay = Rng.Range(baseStartShotDelay.X, baseStartShotDelay.Y) / attackSpeedMulplierThisLevel;
    }

    protected override IEnumerator DoActionShot()
    {
        for (var waited = 0f; waited < startShotDelay; waited += Time.Delta * Pace)
            yield return null;
        yield return base.DoActionShot();
    }
}

/// <summary>Jackflare, which flares up in five directions.</summary>
public sealed class Monster40Controller : StaggeredShooter
{
    public override TypeEnemy typeEnemy => TypeEnemy.Monster_40;
}

/// <summary>Broodlegs, which drops bursting eggs.</summary>
public sealed class Monster42Controller : StaggeredShooter
{
    public override TypeEnemy typeEnemy => TypeEnemy.Monster_42;
}
