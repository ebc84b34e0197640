namespace Vortelin.Game;

/// <summary>Lends the mount balls of lightning for a while.</summary>
public sealed class ItemWeaponThunderBallController : PowerUpController
{
    public override TypePowerUp typePowerUp => TypePowerUp.ThunderBall;

    protected override void Apply(IMountController mount) => mount.GetItemWeaponThunderBall();
}

/// <summary>Lends the mount balls of ice for a while.</summary>
public sealed class ItemWeaponIceBallController : PowerUpController
{
    public override TypePowerUp typePowerUp => TypePowerUp.IceBall;

    protected override void Apply(IMountController mount) => mount.GetItemWeaponIceBall();
}

/// <summary>Lends the mount piercing icicles for a while.</summary>
public sealed class ItemWeaponIcePierceController : PowerUpController
{
    public override TypePowerUp typePowerUp => TypePowerUp.IcePierce;

    protected override void Apply(IMountController mount) => mount.GetItemWeaponIcePierce();
}

/// <summary>Lends the mount homing leaves for a while.</summary>
public sealed class ItemWeaponHomingLeafController : PowerUpController
{
    public override TypePowerUp typePowerUp => TypePowerUp.HomingLeaf;

    protected override void Apply(IMountController mount) => mount.GetItemWeaponHomingLeaf();
}

/// <summary>Lends the mount thorns for a while.</summary>
public sealed class ItemWeaponThornController : PowerUpController
{
    public override TypePowerUp typePowerUp => TypePowerUp.Thorn;

    protected override void Apply(IMountController mount) => mount.GetItemWeaponThorn();
}

/// <summary>Lends the mount a fire storm for a while.</summary>
public sealed class ItemWeaponFireStormController : PowerUpController
{
    public override TypePowerUp typePowerUp => TypePowerUp.FireStorm;

    protected override void Apply(IMountController mount) => mount.GetItemWeaponFireStorm();
}

/// <summary>Lends the mount a breath of fire for a while.</summary>
public sealed class ItemWeaponFireAirController : PowerUpController
{
    public override TypePowerUp typePowerUp => TypePowerUp.FireAir;

    protected override void Apply(IMountController mount) => mount.GetItemWeaponFireAir();
}

/// <summary>Lends the mount flying leaves for a while.</summary>
public sealed class ItemWeaponFlyingLeafController : PowerUpController
{
    public override TypePowerUp typePowerUp => TypePowerUp.FlyingLeaf;

    protected override void Apply(IMountController mount) => mount.GetItemWeaponFlyingLeaf();
}

/// <summary>A team level-up that also adds a fan of shots.</summary>
public sealed class ItemSpreadShot : PowerUpController
{
    public override TypePowerUp typePowerUp => TypePowerUp.SpreadShot;

    protected override void Apply(IMountController mount)
    {
        Battle.GetLevelPowerUp();
        Battle.playerManager.GetItemWeapon(IWeaponXController.Type.SpreadShot);
    }
}

/// <summary>A team level-up that also adds shots that seek enemies.</summary>
public sealed class ItemHomingShot : PowerUpController
{
    public override TypePowerUp typePowerUp => TypePowerUp.HomingShot;

    protected override void Apply(IMountController mount)
    {
        Battle.GetLevelPowerUp();
        Battle.playerManager.GetItemWeapon(IWeaponXController.Type.HomingShot);
    }
}
