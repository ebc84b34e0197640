namespace Vortelin.Game;

/// <summary>For the bullets that a skill places by itself, without a gun.</summary>
internal static class SkillShots
{
    /// <summary>Makes the shot the mount's own, and lets it pass through whatever it hits.</summary>
    public static void ArmForSkill(this IBulletInfo shot, IMountController mount, float damage)
    {
        shot.valueDetail.damageBasic = damage;
        shot.valueDetail.element = mount.element;
        shot.whoShot = mount;
        shot.canPenetrated = true;
        shot.isInstalled = true;
    }
}
