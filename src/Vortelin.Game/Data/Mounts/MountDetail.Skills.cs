/*
 * Builds the mount's active and passive skills from its definition and saved levels, unlocks them
 * by evolution level and upgrades them. The skill lists are made on first use or by BuildSkills,
 * and both kinds share one run of slot numbers. An upgrade has two steps: a Check method previews
 * it locally through PreviewUpgrade, then an Upgrade method sends it to the service through
 * UpgradeSkill. Balances and the new skill level come from the service's reply.
 */
using Status = Vortelin.Game.UpgradeSkillMountResult.Status;

namespace Vortelin.Game;

public sealed partial class MountDetail
{
    /// <summary>
    /// Reported as the new level when the preview finds no usable skill to take a level from.
    /// </summary>
    private const int NoLevel = -1;

    public List<ActiveSkillDetail> activeSkills => _activeSkills ??= BuildActiveSkills();
    public List<PassiveSkillDetail> passiveSkills => _passiveSkills ??= BuildPassiveSkills();

    private bool HasAllSkillsAtMaxLevel =>
        activeSkills.Concat<IOwnedSkill>(passiveSkills).All(owned => owned.IsMaxLevel());

    /// <summary>The locked passive skills that an evolution level opens; null for a mount without any.</summary>
    public List<PassiveSkillDetail>? GetListPassiveSkillCanBeUnlocked(int levelEvolution) =>
        passiveSkills.Count == 0 ? null : passiveSkills.FindAll(skill => skill.CanUnlock(levelEvolution));

    /// <summary>Unlocks the passive skills that the mount has grown into, and returns them.</summary>
    public List<PassiveSkillDetail>? UnlockPassiveSkill()
    {
        // FindAll fills a separate list before any skill is unlocked, so the caller receives
        // exactly the skills handled by this call.
        var reached = GetListPassiveSkillCanBeUnlocked(levelEvolution);
        reached?.ForEach(skill => skill.Unlock(levelEvolution));
        return reached;
    }

    public void CheckUpgradePassiveSkill(
        PassiveSkillDetail? passiveSkillDetail,
        Action<UpgradePassiveSkillMountResult>? result
    )
    {
        // The two price lookups are passed as functions, since PreviewUpgrade may only ask for a
        // price once it knows that the skill exists and is below its maximum.
        var (status, newLevel) = PreviewUpgrade(
            passiveSkills,
            passiveSkillDetail,
            MountData.SoulStoneNeedToUpgradePassiveSkill,
            MountData.GoldNeedToUpgradePassiveSkill
        );
        result?.Invoke(new(status, newLevel));
    }

    public void CheckUpgradeActiveSkill(
        ActiveSkillDetail? activeSkillDetail,
        Action<UpgradeActiveSkillMountResult>? result
    )
    {
        var (status, newLevel) = PreviewUpgrade(
            activeSkills,
            activeSkillDetail,
            MountData.SoulStoneNeedToUpgradeActiveSkill,
            MountData.GoldNeedToUpgradeActiveSkill
        );
        result?.Invoke(new(status, newLevel));
    }

    /// <summary>Upgrades without checking: call <see cref="CheckUpgradePassiveSkill"/> first.</summary>
    public void UpgradePassiveSkill(
        PassiveSkillDetail passiveSkillDetail,
        Action<UpgradePassiveSkillMountResult>? result
    ) =>
        UpgradeSkill(
            passiveSkillDetail,
            (status, error) => result?.Invoke(new(status, passiveSkillDetail.level, error))
        );

    /// <summary>Upgrades without checking: call <see cref="CheckUpgradeActiveSkill"/> first.</summary>
    public void UpgradeActiveSkill(
        ActiveSkillDetail activeSkillDetail,
        Action<UpgradeActiveSkillMountResult>? result
    ) =>
        UpgradeSkill(activeSkillDetail, (status, error) => result?.Invoke(new(status, activeSkillDetail.level, error)));

    /// <summary>
    /// Checks run from the mount to the skill to the cost, and the first failure decides the
    /// status. The level returned is NoLevel for an unusable skill, the current level at the
    /// maximum, and otherwise the next one, even when the player cannot pay. A skill at level 3
    /// with too few soul stones gives NotEnoughSoulStone and 4.
    /// </summary>
    private (Status, int newLevel) PreviewUpgrade(
        IReadOnlyList<IOwnedSkill> owned,
        IOwnedSkill? skill,
        Func<int, int> soulStonePrice,
        Func<int, int> goldPrice
    )
    {
        if (!hasSummoned)
            return (Status.NotBeSummonedYet, NoLevel);
        if (owned.Count == 0)
            return (Status.SkillIsNull, NoLevel);
        if (skill == null || !owned.Contains(skill))
            return (Status.IndexSkillIsWrong, NoLevel);
        if (!skill.IsUnlocked)
            return (Status.IndexSkillIsNotUnlocked, NoLevel);
        if (skill.IsMaxLevel())
            return (Status.IndexSkillIsMax, skill.Level);
        if (soulStone < soulStonePrice(skill.Level))
            return (Status.NotEnoughSoulStone, skill.Level + 1);
        return (Player.gold < goldPrice(skill.Level) ? Status.NotEnoughGold : Status.Successful, skill.Level + 1);
    }

    /// <summary>
    /// Nothing is spent or raised until the service replies, so a failed request leaves balances
    /// and level as they were.
    /// </summary>
    private void UpgradeSkill(IOwnedSkill skill, Action<Status, WSError?> report) =>
        WebserviceHelper.Instance.UpgradeMountSkill(
            mountType,
            skill.Slot,
            ServiceReply.BehindOverlay<WSUpgradeMountSkillResponse>(
                reply =>
                {
                    soulStone = reply.soulStone;
                    Player.gold = reply.gold;
                    // The reply lists levels by slot across both kinds of skill. The new level
                    // must be stored before the achievement check and before report, because both
                    // read it from the skill.
                    skill.Level = reply.levelSkills[skill.Slot];
                    if (HasAllSkillsAtMaxLevel)
                        CountAchievement(AchievementValueType.BrivelMaxSkill);
                    report(Status.Successful, null);
                },
                error => report(Status.ErrorFromServer, error)
            )
        );

    /// <summary>
    /// Replaces both lists, which is needed once levelSkills or levelEvolution has been filled in
    /// by a constructor. Skill objects taken from earlier lists no longer belong to the mount, and
    /// PreviewUpgrade compares against the current lists.
    /// </summary>
    private void BuildSkills()
    {
        _activeSkills = BuildActiveSkills();
        _passiveSkills = BuildPassiveSkills();
    }

    private List<ActiveSkillDetail> BuildActiveSkills()
    {
        var skills = new List<ActiveSkillDetail>();
        foreach (var (slot, entry) in myInfo.activeSkill.skillsInfo.Index())
        {
            var skill = new ActiveSkillDetail(myInfo, entry.info, entry.levelEvolutionCanBeUnlocked)
            {
                myIndex = slot,
                level = LevelInSlot(slot),
            };
            // Unlocking is worked out from the evolution level on each build, not read from
            // levelSkills.
            skill.Unlock(levelEvolution);
            skills.Add(skill);
        }
        return skills;
    }

    private List<PassiveSkillDetail> BuildPassiveSkills()
    {
        var skills = new List<PassiveSkillDetail>();
        foreach (var (position, entry) in myInfo.passiveSkill.skillsInfo.Index())
        {
            // Passive slots follow the active ones. With one active skill, the first passive skill
            // has slot 1 and the second slot 2.
            var slot = myInfo.activeSkill.skillsInfo.Count + position;
            var skill = new PassiveSkillDetail(myInfo, entry.info, entry.levelEvolutionCanBeUnlocked, slot)
            {
                level = LevelInSlot(slot),
            };
            skill.Unlock(levelEvolution);
            skills.Add(skill);
        }
        return skills;
    }

    /// <summary>
    /// A missing or short list gives level 1: comparing with the Count of a null list is false, so
    /// the index is never used.
    /// </summary>
    private int LevelInSlot(int slot) => slot < levelSkills?.Count ? levelSkills[slot] : 1;
}
