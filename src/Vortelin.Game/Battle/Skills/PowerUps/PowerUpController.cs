/*
 * Base for pickups with an effect on the battle: a subclass names its type and puts the effect in
 * Apply, while this class enters the pickup in the battle's power-up container and takes it out.
 * It also holds the dual-shot counting that subclasses share.
 */
namespace Vortelin.Game;

/// <summary>A collectible that changes the fight.</summary>
public abstract class PowerUpController : ItemController
{
    public enum TypePowerUp
    {
        Unknown = 0,
        DualGun = 1,
        DoubleScore = 2,
        BrivelSpecialSkill = 3,
        TeamLevelUp = 4,
        ThunderBall = 5,
        IceBall = 6,
        IcePierce = 7,
        HomingLeaf = 8,
        Thorn = 9,
        FireStorm = 10,
        FireAir = 11,
        FlyingLeaf = 12,
        SuperShot = 13,
        Zudirav = 14,
        SpreadShot = 15,
        HomingShot = 16,
        HpBonus = 100,
    }

    public abstract TypePowerUp typePowerUp { get; }

    protected override string CollectSound => Sounds.collectPowerUp;

    protected static void CountDualShot()
    {
        Tally.dualShotCollectedCount++;
        Tally.dualShotContinuouslyCollectedCount++;
    }

    /// <summary>
    /// Two dual shots and then a double score leave the total 2 higher and the run at 0.
    /// </summary>
    protected static void EndDualShotRun() => Tally.dualShotContinuouslyCollectedCount = 0;

    protected override void JoinRegistry() => Battle.powerUpContainer.AddItemPowerUp(this);

    protected override void LeaveRegistry() => Battle.powerUpContainer.RemovePowerUp(this);
}
