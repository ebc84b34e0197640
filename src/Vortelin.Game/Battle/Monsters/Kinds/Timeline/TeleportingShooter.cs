namespace Vortelin.Game;

/// <summary>A teleporter whose timeline alternates <see cref="MonsterMoveWithTeleportController.Move"/> and <see cref="Shot"/>.</summary>
public class TeleportingShooter : MonsterMoveWithTeleportController
{
    /// <summary>The template attaches it beside the monster.</summary>
    public readonly CorvaEventScheduler myEventScheduler = new();
    public List<string> listRandomSfxShot = [];

    public GunController gun
    {
        get => field ?? throw new InvalidOperationException($"{Node.Name} has no gun.");
        set;
    }

    /// <summary>Not in the middle of a blink, whose fades the shot animation would cut.</summary>
    public void Shot()
    {
        if (!isMoving)
            Trigger(AnimatorConstants.Shot);
    }

    public void OnAnimShotEventFired()
    {
        if (IsAlive)
            gun.SetUpShot();
    }

    public override void InstallExtras()
    {
        InstallGuns([gun], listRandomSfxShot);
        myEventScheduler.speed = attackSpeedMulplierThisLevel;
    }

    public override void Run()
    {
        base.Run();
        myEventScheduler.Run();
    }

    public override void ResetData()
    {
        base.ResetData();
        myEventScheduler.Reset();
    }

    protected override void OnPaceChanged()
    {
        base.OnPaceChanged();
        KeepPace(myEventScheduler);
    }
}

/// <summary>Its volley, once begun, ignores slows and freezes.</summary>
public sealed class Monster10Controller : TeleportingShooter
{
    public override TypeEnemy typeEnemy => TypeEnemy.Monster_10;
}

/// <summary>Fires in waves, which come faster at higher levels.</summary>
public sealed class Monster11Controller : TeleportingShooter
{
    private float? saveTimeDelayForEachWaveOfGun;

    public override TypeEnemy typeEnemy => TypeEnemy.Monster_11;

    public override void InstallExtras()
    {
        base.InstallExtras();
        QuickenWaves(gun, ref saveTimeDelayForEachWaveOfGun);
    }

    public override void Retreat()
    {
        base.Retreat();
        StopGuns();
    }

    protected override void OnPaceChanged()
    {
        base.OnPaceChanged();
        KeepPaceOfGuns();
    }
}
