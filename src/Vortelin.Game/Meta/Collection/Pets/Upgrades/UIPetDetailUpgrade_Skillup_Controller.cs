/*
 * Raises one passive skill of the pet in exchange for the selected pets. For picks the skill and
 * has to come before the panel is used; StartCheckResult then stores and draws an estimate, on
 * whose status CanAccept depends. Submit sends the real request and goes by its outcome alone: a
 * failure ends in a toast, a success is recorded and played from fold to unfold.
 */
using static Vortelin.Game.MissionInfomation;

namespace Vortelin.Game;

/// <summary>Raises one skill by a level, for a pet of the same kind or a piece of skill food.</summary>
public sealed class UIPetDetailUpgrade_Skillup_Controller : UIPetDetailUpgrade_Controller
{
    private const float FoldedHeight = 565;

    public required UIPetDetailUpgrade_SkillupEstimate_Controller estimateController;

    private PassiveSkillDetail skillDetail = new();
    private UpgradePassiveSkillPetResult? result;

    /// <summary>
    /// Not enough gold still passes, so a fitting selection isn't rejected over its price. With no
    /// estimate yet the answer is false.
    /// </summary>
    protected override bool CanAccept =>
        result?.status
            is UpgradePassiveSkillPetResult.Status.Successful
                or UpgradePassiveSkillPetResult.Status.NotEnoughGold;

    /// <summary>
    /// Comes from the skill's own level and not from the estimate, so it is known before any pet is
    /// chosen.
    /// </summary>
    protected override int Price => PetData.GoldNeedToUpgradePassiveSkill(skillDetail.level);

    public UIPetDetailUpgrade_Skillup_Controller For(PassiveSkillDetail skill)
    {
        skillDetail = skill;
        return this;
    }

    /// <summary>
    /// At the maximum level no pet or gold could help, so the click is ignored without a message.
    /// </summary>
    public override void OnClickButtonSubmitDisabled()
    {
        if (!skillDetail.IsMaxLevel())
            base.OnClickButtonSubmitDisabled();
    }

    /// <summary>
    /// Stars play no part: a pet of the same petType fits at any levelEvolution, and skill food
    /// fits whatever the main pet is.
    /// </summary>
    protected override bool Accepts(PetDetail pet) =>
        pet.petType == petDetail.petType || pet.petType == IPetInfo.PetType.PetFoodSkill;

    protected override void StartCheckResult() =>
        petDetail.CheckUpgradePassiveSkill(
            skillDetail,
            Selected,
            estimate => estimateController.Refresh(petDetail, skillDetail, result = estimate)
        );

    protected override IEnumerator Submit()
    {
        // PendingResult hands its own callback to the request, and yielding it holds Submit until
        // the answer is in, so Value must not be read earlier.
        var pending = new PendingResult<UpgradePassiveSkillPetResult>(answer =>
            petDetail.UpgradePassiveSkill(skillDetail, Selected, answer)
        );
        yield return pending;
        var outcome = pending.Value;
        if (outcome.status != UpgradePassiveSkillPetResult.Status.Successful)
        {
            PopupManager.Instance.CreateToast(ReasonFor(outcome));
            yield break;
        }

        Record();
        yield return Fold(FoldedHeight);
        yield return Sacrifice();
        yield return UpgradeEffect();
        yield return Unfold();
    }

    /// <summary>
    /// Recognises a lack of gold by the code inside the error, not by the result's status. A null
    /// error fails the comparison and goes on to MessageOf.
    /// </summary>
    internal static string ReasonFor(UpgradePassiveSkillPetResult failure) =>
        failure.error?.code == (int)UpgradePassiveSkillPetResult.Status.NotEnoughGold
            ? Loc.Get("Error/NotEnoughGold")
            : MessageOf(failure.error);

    private void Record()
    {
        ApplicationManager.instance.LogEvent(
            "pet_skill_up",
            new()
            {
                ["skill_id"] = skillDetail.myType,
                ["skill_level"] = skillDetail.level,
                ["pet_type"] = petDetail.petType,
                ["player_lv"] = Player.level,
            }
        );
        CountForMissions(MissionValueType.UpgradeSkillPet);
    }
}
