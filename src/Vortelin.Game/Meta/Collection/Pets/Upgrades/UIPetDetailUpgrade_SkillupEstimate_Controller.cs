/*
 * Shows a passive skill with its level, main stat and gold cost beside the values one upgrade
 * would give. At the maximum level there is no next value, so nulls are passed for the right-hand
 * side, and the price and gold icon give way to the MAX text.
 */
namespace Vortelin.Game;

/// <summary>A pet's skill at its level and at the next.</summary>
public sealed class UIPetDetailUpgrade_SkillupEstimate_Controller : Component
{
    public required UIBasicSkillController skillController;
    public required UIEstimateControllerNumber levelController;
    public required UIEstimateControllerNumber statController;
    public required Label textCost;
    public required Image imageGold;

    public void Refresh(PetDetail pet, PassiveSkillDetail skill, UpgradePassiveSkillPetResult result)
    {
        // Without info nothing is redrawn, and what was shown before stays.
        if (skill.myInfo is not { } info)
            return;
        skillController.Show(info.avatar, info.myName, info.description);

        var isMax = skill.IsMaxLevel();
        levelController.Show($"{skill.level}", isMax ? null : $"{result.newLevel}");
        statController.textLabel.Text = $"{PassiveSkillView.GetMainStatName(skill)} :";
        statController.Show(ValueAt(skill.level), isMax ? null : ValueAt(result.newLevel));
        imageGold.Node.SetActive(!isMax);
        textCost.Text = isMax
            ? Loc.Get("MountPetDetail/MAX")
            : $"{PetData.GoldNeedToUpgradePassiveSkill(skill.level):N0}";

        // At most two decimals, with trailing zeros dropped: 12.50 reads 12.5. If there is no
        // detail for the level, only the unit remains.
        string ValueAt(int level) =>
            $"{info.GetMainValueDetail(level, pet)?.value:0.##}{PassiveSkillView.GetMainStatUnit(skill)}";
    }
}
