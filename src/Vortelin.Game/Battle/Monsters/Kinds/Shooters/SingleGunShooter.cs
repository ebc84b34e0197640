namespace Vortelin.Game;

/// <summary>A shooting monster with one gun.</summary>
public class SingleGunShooter : ShootingMonster
{
    public GunController gun
    {
        get => field ?? throw new InvalidOperationException($"{Node.Name} has no gun.");
        set;
    }

    protected override IEnumerable<GunController> OwnGuns => [gun];

    public void OnAnimShotEvent() => gun.SetUpShot();
}

/// <summary>Its gun is one of the listed ones, which an authored map can fire too.</summary>
public sealed class Monster13Controller : SingleGunShooter
{
    public override TypeEnemy typeEnemy => TypeEnemy.Monster_13;
    protected override Wait Step => Wait.PhysicsStep;

    public override void Retreat()
    {
        base.Retreat();
        Trigger(AnimatorConstants.Idle);
    }
}

/// <summary>Fires a limited number of shots for each entry of its timeline.</summary>
public sealed class Monster19Controller : SingleGunShooter
{
    public int maxNumberOfShot = 2;

    public override TypeEnemy typeEnemy => TypeEnemy.Monster_19;
    protected override Wait Step => Wait.PhysicsStep;

    protected override IEnumerator DoActionShot()
    {
        for (var count = 0; count < maxNumberOfShot; count++)
            yield return ShootAndPause(count);
    }
}

/// <summary>A plain shooter on the physics clock.</summary>
public sealed class Monster28Controller : SingleGunShooter
{
    public override TypeEnemy typeEnemy => TypeEnemy.Monster_28;
    protected override Wait Step => Wait.PhysicsStep;
}

/// <summary>Throws a boomerang with either hand.</summary>
public sealed class Monster36Controller : SingleGunShooter
{
    public override TypeEnemy typeEnemy => TypeEnemy.Monster_36;

    protected override void BeginShot(int count) =>
        Trigger(Rng.Range(0, 2) == 0 ? AnimatorConstants.ShotLeft : AnimatorConstants.ShotRight);
}

/// <summary>Croaker, which spits tadpoles.</summary>
public sealed class Monster41Controller : SingleGunShooter
{
    public override TypeEnemy typeEnemy => TypeEnemy.Monster_41;
}

/// <summary>Tootle, which sends out minnows.</summary>
public sealed class Monster44Controller : SingleGunShooter
{
    public override TypeEnemy typeEnemy => TypeEnemy.Monster_44;
}
