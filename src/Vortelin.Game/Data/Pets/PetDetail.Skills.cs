/*
 * Teaches, upgrades and rerolls a pet's passive skills, and works out which skills may come next.
 * An upgrade is previewed by CheckUpgradePassiveSkill and carried out by UpgradePassiveSkill,
 * whereas a reroll has no preview and only stops early when there is nothing to draw. Both change
 * the pet inside the service's reply, where Pay also sets the gold and removes the sacrifices.
 * LearnSkill serves evolution and the building of a pet from service data.
 */
using RerollStatus = Vortelin.Game.RerollPassiveSkillPetResult.Status;
using Status = Vortelin.Game.UpgradePassiveSkillPetResult.Status;

namespace Vortelin.Game;

public sealed partial class PetDetail
{
    /// <summary>
    /// Reported as the new level when the request names no skill that could be upgraded.
    /// </summary>
    private const int NoLevel = -1;

    /// <summary>The skills of the kind's pool that this pet lacks, in pool order.</summary>
    public List<IPassiveSkillInfo.Type> SkillsLeftToLearn() =>
        myInfo.poolSkill.FindAll(type => !passiveSkills.Exists(skill => skill.myType == type));

    /// <summary>What a reroll may put in a skill's place.</summary>
    public List<IPassiveSkillInfo.Type> SkillsInPlaceOf(PassiveSkillDetail skill)
    {
        // This list holds skills the pet lacks entirely, while SkillsOfNextStar also offers
        // further copies of skills it already has.
        var left = SkillsLeftToLearn();
        // One that its kind no longer learns can still give way to a skill that counts twice.
        return left.Count == 0 && !myInfo.poolSkill.Contains(skill.myType) ? SkillsOfNextStar() : left;
    }

    /// <summary>What an evolution may teach. A kind can learn a skill as often as its pool names it.</summary>
    public List<IPassiveSkillInfo.Type> SkillsOfNextStar()
    {
        // A copy, because the removals below would otherwise shrink the kind's own pool. Remove
        // takes out one entry at a time: with a pool of A, A, B and a pet that knows A once, A and
        // B remain.
        var candidates = myInfo.poolSkill.ToList();
        foreach (var skill in passiveSkills)
            candidates.Remove(skill.myType);
        return candidates;
    }

    public void CheckUpgradePassiveSkill(
        PassiveSkillDetail? passiveSkillDetail,
        List<PetDetail>? listPetSacrifice,
        Action<UpgradePassiveSkillPetResult>? result
    ) => result?.Invoke(PreviewUpgrade(passiveSkillDetail, listPetSacrifice));

    /// <summary>Upgrades without checking: call <see cref="CheckUpgradePassiveSkill"/> first.</summary>
    public void UpgradePassiveSkill(
        PassiveSkillDetail passiveSkillDetail,
        List<PetDetail> listPetSacrifice,
        Action<UpgradePassiveSkillPetResult>? result
    ) =>
        WebserviceHelper.Instance.UpgradePassiveSkillPet(
            id,
            passiveSkillDetail.myIndex,
            ServiceReply.BehindOverlay<WSUpgradePassiveSkillPetResponse>(
                reply =>
                {
                    passiveSkillDetail.level = reply.level;
                    // Runs after the new level is stored, so the upgrade that completes the last
                    // skill counts.
                    if (passiveSkills.TrueForAll(skill => skill.IsMaxLevel()))
                        DataManager.Instance.achievementData.AddValueToAchievement(AchievementValueType.PetMaxSkill, 1);
                    Pay(reply.gold, listPetSacrifice);
                    result?.Invoke(new(Status.Successful, passiveSkillDetail.level));
                },
                error => result?.Invoke(new(Status.ErrorFromServer, passiveSkillDetail.level, error))
            )
        );

    /// <summary>Swaps a skill for one that the pet lacks. The callback also gets the kinds that were drawn from.</summary>
    public void RerollPassiveSkill(
        PassiveSkillDetail passiveSkillIndexNeedToReroll,
        PetDetail petSacrifice,
        Action<RerollPassiveSkillPetResult, List<IPassiveSkillInfo.Type>>? result
    )
    {
        var skill = passiveSkillIndexNeedToReroll;
        // Drawn up once, before the request, so that the reroll and the callback work with the
        // same candidates.
        var candidates = SkillsInPlaceOf(skill);
        if (candidates.Count == 0)
        {
            result?.Invoke(new(RerollStatus.NoSkillLeftToLearn), candidates);
            return;
        }
        WebserviceHelper.Instance.RerollPassiveSkillPet(
            this,
            petSacrifice.id,
            ServiceReply.BehindOverlay<WSRerollPassiveSkillPetResponse>(
                reply =>
                {
                    Pay(reply.gold, [petSacrifice]);
                    // Must precede the result below, which reads the skill's new myType.
                    skill.Reroll(candidates);
                    // Raised before logging, so the first reroll is logged as 1.
                    numberOfReroll++;
                    LogReroll(petSacrifice);
                    result?.Invoke(new(RerollStatus.Successful, null, skill.myType), candidates);
                },
                error => result?.Invoke(new(RerollStatus.ErrorFromServer, error), [])
            )
        );
    }

    private PassiveSkillDetail LearnSkill(WSPassiveSkillDetail described)
    {
        // The count before adding is the new skill's zero-based index: a third skill gets 2.
        var skill = new PassiveSkillDetail(id, described, passiveSkills.Count);
        passiveSkills.Add(skill);
        return skill;
    }

    /// <summary>
    /// Checks the skill first and the price second. A skill at its maximum reports its present
    /// level; otherwise the level after the upgrade is reported, even if the price cannot be met.
    /// </summary>
    private UpgradePassiveSkillPetResult PreviewUpgrade(PassiveSkillDetail? skill, List<PetDetail>? sacrifices)
    {
        if (passiveSkills.Count == 0)
            return new(Status.PassiveSkillIsNull, NoLevel);
        if (skill == null || !passiveSkills.Contains(skill))
            return new(Status.IndexSkillIsWrong, NoLevel);
        if (!skill.unLocked)
            return new(Status.IndexSkillIsNotUnlocked, NoLevel);
        return skill.IsMaxLevel()
            ? new(Status.IndexSkillIsMax, skill.level)
            : new(UpgradePriceStatus(skill, sacrifices), skill.level + 1);
    }

    /// <summary>
    /// The first failed check decides the status: number of pets, then gold, then each pet in list
    /// order. The gold price goes by the level the skill has now, so going from 2 to 3 costs the
    /// price for 2.
    /// </summary>
    private Status UpgradePriceStatus(PassiveSkillDetail skill, List<PetDetail>? sacrifices)
    {
        if (sacrifices == null || sacrifices.Count != PetData.PetsSacrificeNeedToUpgradePassiveSkill())
            return Status.NotEnoughPetSacrifice;
        if (Player.gold < PetData.GoldNeedToUpgradePassiveSkill(skill.level))
            return Status.NotEnoughGold;
        foreach (var pet in sacrifices)
        {
            if (pet.isLocked)
                return Status.PetSacrificeIsBeingLocked;
            if (Collection.IsInBattleSlot(pet))
                return Status.PetSacrificeIsBeingEquipped;
            // Skill food stands in for a pet of the same kind.
            if (pet.petType != petType && pet.petType != IPetInfo.PetType.PetFoodSkill)
                return Status.PetSacrificeIsNotSameType;
        }
        return Status.Successful;
    }

    /// <summary>
    /// Both id entries carry the pets' kinds, not their individual ids. The sacrifice has already
    /// left the collection here, but its object can still be read.
    /// </summary>
    private void LogReroll(PetDetail sacrifice) =>
        ApplicationManager.instance.LogEvent(
            "pet_reroll_skill",
            new()
            {
                ["pet_id"] = petType,
                ["pet_rarity"] = myInfo.rarityValue,
                ["pet_evolution"] = levelEvolution,
                ["sacrifice_pet_id"] = sacrifice.petType,
                ["sacrifice_pet_rarity"] = sacrifice.myInfo.rarityValue,
                ["sacrifice_pet_evolution"] = sacrifice.levelEvolution,
                ["reroll_count"] = numberOfReroll,
                ["player_lv"] = Player.level,
            }
        );
}
