/*
 * Gives the selected pets to the main one and plays the gain in experience. StartCheckResult
 * renews result, and CanAccept, Price and TakesMore all read it, so they are only as fresh as the
 * last check. Submit notes the old state, sends the request, polls for the answer and then runs
 * fold, sacrifice, bar and unfold in turn. A refused request refreshes the panel and shows the
 * error instead.
 */
using static Vortelin.Game.MissionInfomation;

namespace Vortelin.Game;

/// <summary>Feeds up to five pets to the main one for experience.</summary>
public sealed class UIPetDetailUpgrade_Leveling_Controller : UIPetDetailUpgrade_Controller
{
    private const float FoldedHeight = 480;
    private const float PauseBefore = 0.5f;
    private const float PauseAfterLevelUp = 0.8f;

    public required UIPetDetailUpgrade_LevelingEstimate_Controller estimateController;

    /// <summary>
    /// Starts with zeros and an Unknown status in place of null, so Price and CanAccept can be read
    /// before any check: the one gives 0, the other false.
    /// </summary>
    public LevelingPetResult result { get; private set; } = new(LevelingPetResult.Status.Unknown, 0, 0, 0);

    protected override int SlotCount => 5;

    /// <summary>
    /// Once the forecast reaches the cap, further pets are refused even if slots are free: with a
    /// cap of 20, a forecast of level 20 ends the selection.
    /// </summary>
    protected override bool TakesMore => base.TakesMore && result.newLevel < petDetail.levelCap;

    protected override bool ExplainsEmptyCells => true;

    protected override bool CanAccept =>
        result.status is LevelingPetResult.Status.Successful or LevelingPetResult.Status.NotEnoughGold;

    protected override int Price => result.goldNeedToLeveling;

    protected override void StartCheckResult()
    {
        // The new result is used right after this call, so CheckLeveling has to call back before
        // it returns. A later callback would leave Estimate drawing the previous forecast.
        petDetail.CheckLeveling(Selected, estimate => result = estimate);
        if (Selected.Count == 0)
            estimateController.Refresh(petDetail, price: 0);
        else
            estimateController.Estimate(petDetail, result);
    }

    protected override IEnumerator Submit()
    {
        // Takes the bar back from the forecast to the present state, from which Animate will
        // start.
        estimateController.Refresh(petDetail, Price);
        yield return Wait.Seconds(PauseBefore);

        // Must be read before Leveling is called: Animate takes the old values from here and the
        // new ones from petDetail.
        var (fromGainRate, fromLevel) = (PetLook.ExpShareOf(petDetail), petDetail.level);
        (LevelingPetResult.Status Status, WSError? Error)? answer = null;
        petDetail.Leveling(Selected, (status, error) => answer = (status, error));
        // Null means that no answer has come yet, which keeps waiting distinct from every status.
        while (answer == null)
            yield return null;
        if (answer.Value.Status != LevelingPetResult.Status.Successful)
        {
            StartRefresh();
            ShowError(answer.Value.Error);
            yield break;
        }

        Record();
        yield return Fold(FoldedHeight);
        yield return Sacrifice();
        yield return estimateController.Animate(petDetail, fromGainRate, fromLevel, StartUpgradeEffect);
        if (fromLevel < petDetail.level)
            yield return Wait.Seconds(PauseAfterLevelUp);
        yield return Unfold();
    }

    /// <summary>
    /// Reads Selected for the rarities and the number of pets fed, so it must run while those pets
    /// are still selected. Feeding four adds 4 to FeedPet.
    /// </summary>
    private void Record()
    {
        ApplicationManager.instance.LogEvent(
            "pet_level_up",
            new()
            {
                ["level"] = petDetail.level,
                ["pet_type"] = petDetail.petType,
                ["highest_rarity_sacrificed"] = Selected.Max(pet => pet.myInfo.rarityValue),
                ["lowest_rarity_sacrificed"] = Selected.Min(pet => pet.myInfo.rarityValue),
                ["player_lv"] = Player.level,
            }
        );
        CountForMissions(MissionValueType.FeedPet, Selected.Count);
        CountForMissions(MissionValueType.LevelUpPet);
    }
}
