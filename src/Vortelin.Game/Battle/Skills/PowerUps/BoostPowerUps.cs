/*
 * Pickups whose Apply passes the effect on to the mount and, for some, updates the battle tally.
 * The dual gun lengthens the run of dual shots, the double score and the special skill end it, and
 * the life bonus leaves it alone.
 */
namespace Vortelin.Game;

/// <summary>Doubles the mount's gun for a while.</summary>
public sealed class ItemDualGunController : PowerUpController
{
    public override TypePowerUp typePowerUp => TypePowerUp.DualGun;

    protected override void Apply(IMountController mount)
    {
        CountDualShot();
        mount.GetItemDualGun();
    }
}

/// <summary>Doubles the score for a while.</summary>
public sealed class ItemDoubleScoreController : PowerUpController
{
    public override TypePowerUp typePowerUp => TypePowerUp.DoubleScore;

    protected override void Apply(IMountController mount)
    {
        Tally.doubleScoreCollectedCount++;
        // Resets only the run; the total of dual shots stays.
        EndDualShotRun();
        mount.GetItemDoubleScore();
    }
}

/// <summary>A charge for the skill button.</summary>
public sealed class ItemBrivelSpecialSkillController : PowerUpController
{
    public override TypePowerUp typePowerUp => TypePowerUp.BrivelSpecialSkill;

    protected override void Apply(IMountController mount)
    {
        Tally.specialSkillCollectedCount++;
        EndDualShotRun();
        SLog.Log("Collect Brivel Special Skill PowerUp");
        // The charge goes to the battle's current mount, not to the one passed in; without one the
        // pickup is still counted.
        if (Battle.playerManager.GetMount() != null)
            Battle.Mount?.GetItemBrivelSpecialSkill();
    }
}

/// <summary>Refills life that is burning away.</summary>
public sealed class ItemHpBonusController : PowerUpController
{
    public float hpBonus;

    public override TypePowerUp typePowerUp => TypePowerUp.HpBonus;

    protected override void Apply(IMountController mount) => mount.GetItemHpBonus(hpBonus);
}
