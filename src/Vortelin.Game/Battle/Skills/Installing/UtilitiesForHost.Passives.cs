/*
 * Turns the passive skills of a mount or a pet into battle effects. Both public overloads first
 * ask CanInstall, then let AddBonus raise the plain numbers of the bonus passed in, and add the
 * blood thirst and team bonuses unless the host is a partner. A mount also goes through
 * AddMountSkill, which can hook callbacks or, through Launch, create objects that act by
 * themselves. Values come from the skill's levelInfo, where level 1 is row 0, so CanInstall has to
 * come before any lookup.
 */
namespace Vortelin.Game;

public static partial class UtilitiesForHost
{
    public static void InstallPassiveSkillToHost(
        IMountController host,
        CharactorParameterBonus parameterBonus,
        PassiveSkillDetail skill
    )
    {
        if (!CanInstall(skill))
            return;
        AddBonus(parameterBonus, skill);
        // AddMountSkill writes to the mount's own parameterBonus, not to the one passed in, so the
        // two differ in effect if a caller passes another object.
        if (skill.myInfo is IMountSkillInfo)
            AddMountSkill(host, skill);
        if (!host.isPartner)
        {
            AddBloodThirst(parameterBonus, skill);
            AddTeamBonus(parameterBonus, skill);
        }

        // The aura is made only when the callback runs, not at installation. Because of ??=, a
        // second berserk skill or a repeated callback keeps the aura that is already there.
        if (skill.myInfo is SkillBerserkInfo berserk)
            host.myCallbackManager.callbackLoadAuraFromSkill += () =>
                host.auraBerserk ??= berserk.GetAuraController(host.Node);
    }

    /// <summary>
    /// A pet gets the shared bonuses in its own parameterBonus, but never passes through
    /// AddMountSkill. A skill that only a mount can use therefore matches nothing here and has no
    /// effect.
    /// </summary>
    public static void InstallPassiveSkillToHost(
        IPetController host,
        CharactorParameterBonus parameterBonus,
        PassiveSkillDetail skill
    )
    {
        if (!CanInstall(skill))
            return;
        AddBonus(parameterBonus, skill);
        // The pattern also demands a mount: a pet without one gets neither the blood thirst nor
        // the team bonus.
        if (host is { isPartner: false, host: { } mount })
        {
            AddBloodThirst(parameterBonus, skill);
            AddTeamBonus(mount.parameterBonus, skill);
            // The team bonus sits in the mount's numbers, so it must go when the pet leaves. The
            // callback holds the mount found at installation and takes the bonus off that one,
            // even if the pet's host has changed by then. The row is looked up again at that time,
            // so the amounts cancel out only while skill.level stays the same.
            host.callbackLeaveMount += () => AddTeamBonus(mount.parameterBonus, skill, sign: -1);
        }

        if (skill.myInfo is SkillBerserkInfo berserk)
            host.callbackLoadAuraFromSkill += () =>
                host.auraBerserk = host.auraBerserk.OrNull() ?? berserk.GetAuraController(host.Node);
    }

    /// <summary>
    /// Level must lie within 1 and levelMax, which keeps level - 1 from going negative in the
    /// lookups. Without a myInfo, levelMax is null, the comparison is false and the skill is
    /// refused.
    /// </summary>
    private static bool CanInstall(PassiveSkillDetail skill) =>
        IsInBattle && skill.unLocked && skill.level >= 1 && skill.level <= skill.myInfo?.levelMax;

    /// <summary>The skills that work alike on a mount and on a pet.</summary>
    private static void AddBonus(CharactorParameterBonus bonus, PassiveSkillDetail skill)
    {
        var row = skill.level - 1;
        switch (skill.myInfo)
        {
            case SkillComboStrikeInfo combo:
                bonus.comboStrikeValueDetail.percentDamageBonus += combo.levelInfo[row].percentDamageBonus;
                bonus.comboStrikeValueDetail.limitPercentDamageBonus += combo.levelInfo[row].limitPercentDamageBonus;
                break;
            case SkillBerserkInfo berserk:
                bonus.berserkValueDetail.percentAtkSpeedBonus += berserk.levelInfo[row].percentAtkSpeedBonus;
                bonus.berserkValueDetail.timeDuration += berserk.levelInfo[row].timeDuration;
                break;
            case SkillSuddenDeathInfo suddenDeath:
                // This threshold is set, not added: the last such skill installed decides.
                bonus.killIfPercentHpOfEnemyRemain = suddenDeath.levelInfo[row].percentHP;
                break;
            default:
                AddPlainBonus(bonus, skill.myInfo, row);
                break;
        }
    }

    /// <summary>
    /// Each arm adds one number of the level's row to one field, so different skills can feed the
    /// same field and their values add up. The last arm takes a null info and the skills handled
    /// elsewhere, such as those of AddMountSkill, and changes nothing. A new plain skill needs an
    /// arm here, or it is silently ignored.
    /// </summary>
    private static void AddPlainBonus(CharactorParameterBonus bonus, IPassiveSkillInfo? info, int row) =>
        _ = info switch
        {
            SkillEagleEyesInfo s => bonus.criticalChanceBonusWhenShootMiss += s.levelInfo[row].criticalBonus,
            SkillBossSharpshooterInfo s => bonus.criticalChanceBonusWhenFightBoss += s.levelInfo[row].criticalBonus,
            SkillSwiftHandsInfo s => bonus.percentAtkSpeedBonus += s.levelInfo[row].percentAtkSpeedBonus,
            SkillExploitTheUnbenefitcalInfo s => bonus.percentDamageBonusWhenEnemyIsUnbenefitcal += s.levelInfo[
                row
            ].percentDamageBonus,
            SkillExploitTheWeakInfo s => bonus.percentDamageBonusWhenEnemyIsWeak += s.levelInfo[row].percentDamageBonus,
            SkillGreatAmmunitionInfo s => bonus.percentDamageBonus += s.levelInfo[row].percentDamageBonus,
            SkillElementalAbuseInfo s => bonus.percentDamageBonusWhenEnemyHasElementalAbuse += s.levelInfo[
                row
            ].percentDamageBonus,
            SkillBossFighterInfo s => bonus.percentDamageBonusWhenFightBoss += s.levelInfo[row].percentDamageBonus,
            SkillSteadyAimInfo s => bonus.criticalBonusWhenMountStandStill += s.levelInfo[row].criticalBonus,
            SkillCloseCombatInfo s => bonus.percentDamageBonusWhenEnemyClose += s.levelInfo[row].percentDamageBonus,
            SkillSharpshooterInfo s => bonus.criticalChanceBonus += s.levelInfo[row].criticalBonus,
            SkillAlchemyInfo s => bonus.percentGoldCollectedBonus += s.levelInfo[row].percentGoldCollectedBonus,
            SkillMedalistInfo s => bonus.percentScoreCollectedBonus += s.levelInfo[row].percentScoreCollectedBonus,
            SkillTormentBoostInfo s => bonus.percentStatusEffectAppearBonus += s.levelInfo[
                row
            ].percentStatusEffectAppearBonus,
            SkillTormentExtenderInfo s => bonus.percentStatusEffectTimeBonus += s.levelInfo[
                row
            ].percentTimeDurationBonus,
            SkillTormentReimburserInfo s => bonus.percentStatusEffectAppearBonusWhenMissBefore += s.levelInfo[
                row
            ].percentStatusEffectAppearBonusWhenMissBefore,
            SkillChainPowerInfo s => bonus.percentDamageBonusToNextTarget += s.levelInfo[row].percentDamageBonus,
            SkillFuryInfo s => bonus.criticalChanceBonusToNextTarget += s.levelInfo[row].criticalBonus,
            SkillNearSightInfo s => bonus.criticalChanceBonusWhenEnemyClose += s.levelInfo[row].criticalBonus,
            SkillFearlessInfo s => bonus.percentDamageBonusWhenHaveManyEnemiesInScreen += s.levelInfo[
                row
            ].percentDamageBonus,
            SkillSpeedDoseInfo s => bonus.percentAtkSpeedBonusInTheMomentAfterUsingSpecialSkill += s.levelInfo[
                row
            ].percentAtkSpeedBonus,
            SkillPatienceBInfo s => bonus.criticalChanceBonusInTheMomentAfterUsingSpecialSkill += s.levelInfo[
                row
            ].criticalChanceBonus,
            SkillAttackStimulantInfo s => bonus.percentDamageBonusAfterUsingSpecialSkill += s.levelInfo[
                row
            ].percentDamageBonus,
            SkillDisabuseBInfo s => bonus.criticalChanceBonusAfterUsingSpecialSkill += s.levelInfo[
                row
            ].criticalChanceBonus,
            SkillDisabuseCInfo s => bonus.percentAtkSpeedBonusAfterUsingSpecialSkill += s.levelInfo[
                row
            ].percentAtkSpeedBonus,
            SkillFirstTouchInfo s => bonus.percentDamageBonusAtFirstHit += s.levelInfo[row].percentDamageBonus,
            SkillFirstCritInfo s => bonus.criticalChanceBonusAtFirstHit += s.levelInfo[row].criticalChanceBonus,
            SkillThirdShotInfo s => bonus.percentDamageBonusAfterThreeTimesShot += s.levelInfo[row].percentDamageBonus,
            SkillUnknownDInfo s => bonus.criticalChanceBonusAfterThreeTimesShot += s.levelInfo[row].criticalChanceBonus,
            SkillBreakOutInfo s => bonus.percentDamageBonusWhenBeSurrounded += s.levelInfo[row].percentDamageBonus,
            SkillBleedingInfo s => bonus.percentAtkSpeedBonusWhenBeBleeding += s.levelInfo[row].percentAtkSpeedBonus,
            _ => 0,
        };

    /// <summary>A partner's team doesn't bring this skill.</summary>
    private static void AddBloodThirst(CharactorParameterBonus bonus, PassiveSkillDetail skill)
    {
        // Both overloads call this for every skill that gets past their partner check, so other
        // skills have to be turned away here.
        if (skill.myInfo is not SkillBloodThirstyInfo thirst)
            return;
        var row = thirst.levelInfo[skill.level - 1];
        bonus.bloodThirstyValueDetail.percentDamageBonus = row.percentDamageBonus;
        bonus.bloodThirstyValueDetail.limitPercentDamageBonus += row.limitPercentDamageBonus;
    }

    /// <summary>The skills that count for the mount, whoever has them. A partner's team doesn't bring them.</summary>
    /// <param name="sign">-1 takes off what 1 has added.</param>
    private static void AddTeamBonus(CharactorParameterBonus ofMount, PassiveSkillDetail skill, int sign = 1)
    {
        // With a percentDecreaseCooldown of 5, sign 1 adds 5 to the mount's countdown bonus and
        // sign -1 brings it back by 5. Skills of other types leave the mount unchanged.
        var row = skill.level - 1;
        if (skill.myInfo is SkillWealthyMagicInfo wealth)
            ofMount.percentGetDoubleCoinFromMonster += sign * wealth.levelInfo[row].percentGetDoubleCoin;
        else if (skill.myInfo is SkillSpecialSkillQuicklyInfo haste)
            ofMount.percentDecreaseSpecialSkillCountdown += sign * haste.levelInfo[row].percentDecreaseCooldown;
    }

    /// <summary>The skills that only a mount can use.</summary>
    private static void AddMountSkill(IMountController mount, PassiveSkillDetail skill)
    {
        // Level and bonus are copied at installation, so the callback below goes on using these
        // two even if skill.level changes later.
        var (level, bonus) = (skill.level, mount.parameterBonus);
        switch (skill.myInfo)
        {
            case SkillLeadershipInfo leadership:
                bonus.percentDamageBonusBuffToPet += leadership.levelInfo[level - 1].percentDamageBonusToPet;
                break;
            case SkillInspiringCompanionInfo companion:
                bonus.percentExpBonusToPet += companion.levelInfo[level - 1].percentExpBonusToPet;
                break;
            case SkillQuickLearnerInfo learner:
                // The bonus grows with each level-up item: a row value of 2 gives 6 after three of
                // them. SetInfoAgain comes after the sum, so that the guns are set up with the
                // raised value.
                mount.myCallbackManager.onCollectItemLevelUp += () =>
                {
                    bonus.percentDamageBonusFromPowerUp += learner.levelInfo[level - 1].percentDamageFromPowerUpBonus;
                    mount.gunController.SetInfoAgain();
                };
                break;
            // These cases look alike but can't be merged: Launch infers TLevel from the type of
            // each info, and a shared base type would lose it.
            case SkillFireballInfo info:
                Launch(info.SkillLauncherRef, info, mount, level);
                break;
            case SkillDiagonalIceInfo info:
                Launch(info.SkillLauncherRef, info, mount, level);
                break;
            case SkillHomingLeavesInfo info:
                Launch(info.SkillLauncherRef, info, mount, level);
                break;
            case SkillBodyDivisionInfo info:
                Launch(info.SkillLauncherRef, info, mount, level);
                break;
            case SkillElementSwitchInfo info:
                Launch(info.SkillLauncherRef, info, mount, level);
                break;
            case SkillExtraGunsInfo info:
                Launch(info.SkillLauncherRef, info, mount, level);
                break;
            // This one is created under the team's node instead of the mount's, though still at
            // the mount's position.
            case SkillWanderingSoulsInfo info:
                Launch(info.SkillLauncherRef, info, mount, level, Team.Node);
                break;
            // The template comes from the mount itself, not from a path. On another mount, or when
            // goldenFleece is null, the guard fails and the skill does nothing.
            case SkillTheGoldenFleeceInfo info when mount is Mount07Controller { goldenFleece: { } fleece }:
                fleece.Create(mount.Node).InitFirst(info, mount, level);
                break;
        }
    }

    /// <summary>
    /// Creates the skill's object at the mount's position and starts it with the full level, not a
    /// row index. TLevel ties the info to a controller that reads the same kind of row, so the
    /// template at the path must carry a PassiveSkillController of that type. When no template is
    /// found, the ?. skips the whole chain, and neither an object nor an error comes from this
    /// call.
    /// </summary>
    private static void Launch<TLevel>(
        string path,
        LevelledPassiveSkillInfo<TLevel> info,
        IMountController mount,
        int level,
        Node? parent = null
    )
        where TLevel : class, new() =>
        Constant
            .GetAssest<Template>(path)
            ?.CreateNode(parent ?? mount.Node, mount.Position)
            .Require<PassiveSkillController<TLevel>>()
            .InitFirst(info, mount, level);
}
