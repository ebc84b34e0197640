/*
 * Equips a mount during battle. InstallActiveSkillToHost looks up the skill's level row, creates
 * its launcher under the player manager's node, hands it the scaled damage and sets the skill
 * button's cooldown, while InstallWeaponToHost creates an extra gun on the host's own node and
 * starts it shooting.
 */
namespace Vortelin.Game;

/// <summary>Turns skills, equipment and weapon power-ups into bonuses and objects on a mount or a pet.</summary>
public static partial class UtilitiesForHost
{
    private static bool IsInBattle => SceneNames.IsBattle(Scenes.CurrentName) && GamePlayManager.Current != null;

    private static PlayerManager Team => GamePlayManager.instance.playerManager;

    public static void InstallActiveSkillToHost(
        IMountController host,
        CharactorParameterBonus parameterBonus,
        ActiveSkillDetail skill
    )
    {
        if (!IsInBattle || !skill.unLocked || skill.myInfo is not { } info)
            return;
        // Level 1 reads row 0; a level outside the table ends here, before anything is created or
        // the button is changed.
        if (info.levelInfo.ElementAtOrDefault(skill.level - 1) is not { } row)
            return;
        if (info.LoadSkillLauncherRef()?.CreateNode(Team.Node).Get<WaveSkillController>() is not { } launcher)
            return;

        // The mount's level counts from the second on, and the special bonus multiplies the
        // result: 40 basic damage with 50 percent at mount level 3 gives 80, and a 25 percent
        // bonus makes it 100.
        var damage = row.basicDamagePerHit * (row.percentDamageBonus * (host.currentLevelOfMount - 1) / 100 + 1);
        damage += damage * parameterBonus.percentDamageSpecialSkillBonus / 100;
        launcher.Install(host, skill.level, damage, row.numShotLoop);
        launcher.icon = info.avatar;
        host.currentActiveSkill = launcher;
        GamePlayManager.instance.btnSkill.timeDelay = row.cooldown;
    }

    /// <summary>Starts the spread or the homing shot; any other type gives null.</summary>
    public static IWeaponXController? InstallWeaponToHost(
        IMountController host,
        CharactorParameterBonus parameterBonus,
        IWeaponXController.Type weaponType
    )
    {
        SLog.LogNotify($"<######> Install new weapon: {weaponType}");
        var slot = weaponType switch
        {
            IWeaponXController.Type.HomingShot => Team.additionalGunLauncher.weaponHomingShot,
            IWeaponXController.Type.SpreadShot => Team.additionalGunLauncher.weaponSpreadShot,
            _ => null,
        };
        if (slot?.Create(host.Node) is not WeaponSpreadController weapon)
            return null;
        weapon.Initialize(host, parameterBonus);
        weapon.Install();
        weapon.SetUpShot();
        return weapon;
    }
}
