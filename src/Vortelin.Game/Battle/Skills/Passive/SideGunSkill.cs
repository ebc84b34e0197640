namespace Vortelin.Game;

/// <summary>A gun with bullets of its own, which do a percentage of the mount's damage.</summary>
public abstract class SideGunSkill<TLevel> : GunSkillController<TLevel>
    where TLevel : class, new()
{
    protected abstract float percentDamageFromHost { get; }

    protected abstract float atkSpeed { get; }

    protected override void OnInstall()
    {
        gun.Install(host, level);
        gun.currentElementOfBullet = host.element;
        gun.basicAttackSpeed = atkSpeed;
        gun.ApplyAttackSpeedMultiplier();
        OnHostLevelUp();
    }

    protected override void OnHostLevelUp()
    {
        gun.basicDamage = ShareOfHostDamage(percentDamageFromHost);
        gun.SetInfoAgain();
    }
}

/// <summary>Lobs fireballs that explode.</summary>
public sealed class SkillFireBallController : SideGunSkill<SkillFireballValueLevelDetail>
{
    protected override float percentDamageFromHost => Row.percentDamageFromHost;

    protected override float atkSpeed => Row.atkSpeed;
}

/// <summary>Throws icicles to both sides.</summary>
public sealed class SkillDiagonalIceController : SideGunSkill<SkillDiagonalIceValueLevelDetail>
{
    protected override float percentDamageFromHost => Row.percentDamageFromHost;

    protected override float atkSpeed => Row.atkSpeed;
}

/// <summary>Lets fly leaves that seek enemies.</summary>
public sealed class SkillHomingLeavesController : SideGunSkill<SkillHomingLeavesValueLevelDetail>
{
    protected override float percentDamageFromHost => Row.percentDamageFromHost;

    protected override float atkSpeed => Row.atkSpeed;
}
