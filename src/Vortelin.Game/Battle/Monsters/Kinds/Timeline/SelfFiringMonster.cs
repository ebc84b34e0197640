namespace Vortelin.Game;

/// <summary>A monster whose timeline starts its guns, which then keep their own rhythm.</summary>
public abstract class SelfFiringMonster : TimelineMonster
{
    public abstract void StartShot();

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

/// <summary>Fires all its listed guns.</summary>
public sealed class Monster02Controller : SelfFiringMonster
{
    public override TypeEnemy typeEnemy => TypeEnemy.Monster_02;

    public override void StartShot() => _listGuns.ForEach(gun => gun.SetUpShot());
}

/// <summary>Follows its target with its eye as it fires.</summary>
public sealed class Monster04Controller : SelfFiringMonster
{
    public required GunController gun;
    public required Node eye;
    public required Node eyeHole;
    public required FindTargetController findTarget;
    public float eyeHoleRadius;

    public override TypeEnemy typeEnemy => TypeEnemy.Monster_04;
    protected override IEnumerable<GunController> OwnGuns => [gun];

    public override void StartShot() => gun.SetUpShot();

    protected override void OnUpdate()
    {
        var lookAtTarget = isInstalled ? findTarget.FindTarget() : null;
        if (Targets.IsLive(lookAtTarget))
            eye.Position =
                eyeHole.Position + (lookAtTarget.Position - eyeHole.Position).Normalized.Limited(eyeHoleRadius);
    }
}

/// <summary>Fires one gun until the moment that it dies.</summary>
public sealed class Monster12Controller : SelfFiringMonster
{
    public required GunController gun;

    public override TypeEnemy typeEnemy => TypeEnemy.Monster_12;
    protected override IEnumerable<GunController> OwnGuns => [gun];

    public override void StartShot() => gun.SetUpShot();

    public override void SetUpDie()
    {
        base.SetUpDie();
        StopGuns();
    }
}
