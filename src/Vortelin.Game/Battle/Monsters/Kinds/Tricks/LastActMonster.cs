namespace Vortelin.Game;

/// <summary>Stops and plays a dying animation, at whose end it strikes a last blow and dies.</summary>
public abstract class LastActMonster : PlainPathMonster
{
    protected bool isDying;

    public override void SetUpDie()
    {
        if (isDying || !CanStartDying)
            return;
        canBeDamaged = false;
        effectFreeze.OrNull()?.ForcedToDisappear();
        ClearAllStatusEffect();
        PauseMoving();

        // An authored map's group would carry the blast on, and on to the player.
        SetFollowPosition(null);
        SetFollowPositionSFM(null);
        isDying = true;
        Trigger(AnimatorConstants.Die);
    }

    public void OnAnimationDieFinished()
    {
        StrikeLastBlow();
        base.SetUpDie();
    }

    public override void ResetData()
    {
        base.ResetData();
        isDying = false;
    }

    protected abstract void StrikeLastBlow();
}

/// <summary>Ends in an explosion, which is stronger in a stronger wave.</summary>
public class ExplodingMonster : LastActMonster
{
    public ITemplate? explosionPrefab;
    public float explosionDamage;

    protected override void StrikeLastBlow() => Detonate(explosionPrefab, explosionDamage);
}

/// <summary>Fuseling, the powder keg.</summary>
public sealed class Monster22Controller : ExplodingMonster
{
    public override TypeEnemy typeEnemy => TypeEnemy.Monster_22;
}

/// <summary>Driftmine, the sea mine.</summary>
public sealed class Monster54Controller : ExplodingMonster
{
    public override TypeEnemy typeEnemy => TypeEnemy.Monster_54;
}

/// <summary>Ends in a volley, and nothing moves it until it has fired.</summary>
public sealed class Monster43Controller : LastActMonster
{
    public required GunController gun;

    public override TypeEnemy typeEnemy => TypeEnemy.Monster_43;

    public override void InstallExtras() => InstallGun(gun);

    public override void ResumeMoving()
    {
        if (!isDying)
            base.ResumeMoving();
    }

    public override void Retreat()
    {
        if (!isDying)
            base.Retreat();
    }

    protected override void StrikeLastBlow()
    {
        gun.SetUpShot();
        JumpToState();
    }
}
