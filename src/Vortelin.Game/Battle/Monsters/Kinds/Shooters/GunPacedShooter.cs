namespace Vortelin.Game;

/// <summary>Shoots at its gun's own rate. A freeze or a retreat cuts the volley short.</summary>
public class GunPacedShooter : SingleGunShooter
{
    public override float timeDelayToShot => gun.timeDelayToShot / slowFactor;
    protected override Wait Step => Wait.PhysicsStep;

    public override void Retreat()
    {
        base.Retreat();
        StopGuns();
    }

    protected override void OnPaceChanged()
    {
        base.OnPaceChanged();
        SlowGuns();
        if (isFreeze)
            StopGuns();
    }
}

/// <summary>Downpour, which rains on whoever is below.</summary>
public sealed class Monster14Controller : GunPacedShooter
{
    public override TypeEnemy typeEnemy => TypeEnemy.Monster_14;
}

/// <summary>Cinder, which drops strings of flames.</summary>
public sealed class Monster15Controller : GunPacedShooter
{
    public override TypeEnemy typeEnemy => TypeEnemy.Monster_15;
}
