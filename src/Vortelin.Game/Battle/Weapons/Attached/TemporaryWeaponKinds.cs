namespace Vortelin.Game;

/// <summary>A beam of fire.</summary>
public sealed class WeaponFireAirController : WeaponTemporaryController<GunLaserController>
{
    protected override string? ShotSound => null;
    protected override float StartDelay => 0;
    protected override float FadeSeconds => GunLaserController.FadeSeconds;
}

/// <summary>A storm of flames.</summary>
public sealed class WeaponFireStormController : WeaponTemporaryController<GunParticleNonStopController>
{
    protected override string? ShotSound => HitEffects.Sounds.usingPowerUpFireStorm;
}

/// <summary>Weaving streams of leaves.</summary>
public sealed class WeaponFlyingLeafController : WeaponTemporaryController<GunParticleNonStopController>
{
    protected override string? ShotSound => HitEffects.Sounds.usingPowerUpFlyingLeaf;
}

/// <summary>A school of fish.</summary>
public sealed class WeaponSchoolFishController : WeaponTemporaryController<GunParticleNonStopController>
{
    protected override string? ShotSound => HitEffects.Sounds.usingPowerUpFireStorm;
}

/// <summary>A tumble of raccoon dogs.</summary>
public sealed class WeaponTanukiController : WeaponTemporaryController<GunParticleNonStopController>
{
    protected override string? ShotSound => HitEffects.Sounds.usingPowerUpFlyingLeaf;
}

/// <summary>A fan of thorns.</summary>
public sealed class WeaponThornController : WeaponTemporaryController<GunParticleNonStopController>
{
    protected override string? ShotSound => HitEffects.Sounds.usingPowerUpThorn;
}

/// <summary>Leaves that gather beside the mount and then chase enemies.</summary>
public sealed class WeaponHomingLeafController : WeaponTemporaryController<GunSpreadAndPursueController>
{
    protected override string? ShotSound => HitEffects.Sounds.usingPowerUpHomingLeaf;
    protected override bool FollowsSmoothly => true;

    protected override void OnInstalled() => gunController.isSuperShot = true;
}

/// <summary>Balls of ice that gather about the mount and then fly.</summary>
public sealed class WeaponIceBallController : WeaponTemporaryController<GunSpreadAndPursueController>
{
    protected override string? ShotSound => HitEffects.Sounds.usingPowerUpIceBall;
    protected override bool FollowsSmoothly => true;

    protected override void OnInstalled() => gunController.isSuperShot = true;
}

/// <summary>Lances of ice that pierce.</summary>
public sealed class WeaponIcePierceController : WeaponTemporaryController<GunParticleController>
{
    protected override string? ShotSound => HitEffects.Sounds.usingPowerUpIcePierce;
    protected override bool FollowsSmoothly => true;

    protected override void OnInstalled() => gunController.myBulletInfo.style = IBulletInfo.BulletStyle.SuperShot;
}
