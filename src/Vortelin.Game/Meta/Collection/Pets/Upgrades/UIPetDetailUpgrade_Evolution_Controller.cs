/*
 * Takes a pet through its evolution, from the check of the chosen pets to the view of what it
 * gained. StartCheckResult asks the pet for an estimate, keeps it in result and draws it;
 * CanAccept judges by that stored status. Submit then sends the real request and waits for its own
 * outcome, which drives the rest. On success the panel stays folded around the result, and the way
 * out is buttonDone.
 */
using static Vortelin.Game.MissionInfomation;

namespace Vortelin.Game;

/// <summary>Gives a pet at its level cap another star, for as many pets of its own stars as it has.</summary>
public sealed class UIPetDetailUpgrade_Evolution_Controller : UIPetDetailUpgrade_Controller
{
    private const float FoldedHeight = 565;
    private const float ResultHeight = 420;
    private const float FlashLead = 0.2f;

    public required UIPetDetailUpgrade_EvolutionEstimate_Controller estimateController;

    /// <summary>Leaves the result, after which there is nothing more to choose.</summary>
    public required Button buttonDone;

    private EvolvePetResult? result;

    /// <summary>
    /// One slot for each star: a pet with levelEvolution 3 has three slots, and Accepts lets in
    /// pets whose levelEvolution is also 3.
    /// </summary>
    protected override int SlotCount => petDetail.levelEvolution;

    protected override bool ExplainsEmptyCells => true;

    /// <summary>
    /// A lack of gold still counts as an acceptable choice of pets. Until the first estimate
    /// arrives result is null, which matches neither status and gives false.
    /// </summary>
    protected override bool CanAccept =>
        result?.status is EvolvePetResult.Status.Successful or EvolvePetResult.Status.NotEnoughGold;

    protected override int Price => petDetail.goldNeedToEvolve;

    public void OnClickButtonDone() => UIPetDetail_Manager.instance.controller?.OnClickButtonClose();

    protected override bool Accepts(PetDetail pet) => pet.levelEvolution == petDetail.levelEvolution;

    /// <summary>
    /// The assignment inside the argument stores the estimate before Estimate draws it, so
    /// CanAccept and the panel rest on the same answer.
    /// </summary>
    protected override void StartCheckResult() =>
        petDetail.CheckEvolve(Selected, estimate => estimateController.Estimate(petDetail, result = estimate));

    protected override IEnumerator Submit()
    {
        estimateController.StartShow(petDetail);
        var pending = new PendingResult<EvolvePetResult>(answer => petDetail.Evolve(Selected, answer));
        yield return pending;
        var outcome = pending.Value;
        // A refusal leaves before Record and the animations, so nothing is logged, counted or
        // folded for an evolution that did not happen.
        if (outcome.status != EvolvePetResult.Status.Successful)
        {
            StartRefresh();
            ShowError(outcome.error);
            yield break;
        }

        Record();
        yield return Fold(FoldedHeight);
        yield return Sacrifice();
        estimateController.Animate(outcome);
        frame.petSelectionController.Node.SetActive(false);
        frame.scrollviewController.Node.SetActive(false);
        UIPetDetail_Manager.instance.controller?.mainController.SetCloseUp(true);
        yield return Resize(ResultHeight);
        // The effect is started but not waited for, so PetUpgradeFinish goes out FlashLead seconds
        // after its start, not after its end.
        StartUpgradeEffect();
        yield return Wait.Seconds(FlashLead);
        EventSystemServiceStatic.DispatchAll(EventNames.PetUpgradeFinish);
        buttonDone.Node.SetActive(true);
    }

    private void Record()
    {
        ApplicationManager.instance.LogEvent(
            "pet_evolve",
            new()
            {
                ["star"] = petDetail.levelEvolution,
                ["pet_type"] = petDetail.petType,
                ["rarity"] = petDetail.myInfo.rarityValue,
                ["player_lv"] = Player.level,
            }
        );
        CountForMissions(MissionValueType.EvolvePet);
    }
}
