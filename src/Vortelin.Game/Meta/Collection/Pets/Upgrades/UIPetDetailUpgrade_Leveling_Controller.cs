using static Vortelin.Game.MissionInfomation;

namespace Vortelin.Game;

/// <summary>Feeds up to five pets to the main one for experience.</summary>
public sealed class UIPetDetailUpgrade_Leveling_Controller : UIPetDetailUpgrade_Controller
{
    private const float FoldedHeight = 480;
    private const float PauseBefore = 0.5f;
    private const float PauseAfterLevelUp = 0.8f;

    /// <summary>As much as only large Glowbits hold.</summary>
    private const int ExpWorthAQuestion = 5000;

    public required UIPetDetailUpgrade_LevelingEstimate_Controller estimateController;

    public LevelingPetResult result { get; private set; } = new(LevelingPetResult.Status.Unknown, 0, 0, 0);

    protected override int SlotCount => 5;

    protected override bool TakesMore => base.TakesMore && result.newLevel < petDetail.levelCap;

    protected override bool TakesAnyStars => true;

    protected override bool ExplainsEmptyCells => true;

    protected override bool CanAccept =>
        result.status is LevelingPetResult.Status.Successful or LevelingPetResult.Status.NotEnoughGold;

    protected override int Price => result.goldNeedToLeveling;

    /// <summary>What the fed pet needs for its own next star counts too, if that is hard to come by.</summary>
    protected override bool IsNeededElsewhere(PetDetail pet) =>
        base.IsNeededElsewhere(pet) || (IsScarce(petDetail) && Pets.IsNeededToEvolve(pet, Selected, other: petDetail));

    protected override int Waste(PetDetail pet) => LostOf([.. Selected, pet]);

    protected override void StartCheckResult()
    {
        petDetail.CheckLeveling(Selected, estimate => result = estimate);
        var lost = LostOf(Selected);
        frame.textUpgradeGuide.Text =
            Selected.Count > 0 && lost > 0 ? Loc.Format("PetScreen/SomeIsLost", lost) : Loc.Get("PetScreen/FeedGuide");
        if (Selected.Count == 0)
            estimateController.Refresh(petDetail, price: 0);
        else
            estimateController.Estimate(petDetail, result);
    }

    /// <summary>A large Glowbit is mostly lost on a pet with fewer stars, or close to its top level.</summary>
    protected override void StartSubmit()
    {
        var meal = petDetail.CalculateExpLeveling(Selected);
        var room = petDetail.ExpToLevelCap;
        if (
            meal - room > Math.Max(room, ExpWorthAQuestion)
            && Selected.Exists(pet => pet.petType == IPetInfo.PetType.PetFoodExp)
        )
            PopupManager.Confirm(Loc.Format("PetScreen/MostIsLost", room, meal), base.StartSubmit);
        else
            base.StartSubmit();
    }

    protected override IEnumerator Submit()
    {
        var price = Price;
        estimateController.Refresh(petDetail, price);
        yield return Wait.Seconds(PauseBefore);

        // An event may have begun or ended since the price was shown.
        petDetail.CheckLeveling(Selected, estimate => result = estimate);
        if (Price != price)
        {
            StartRefresh();
            yield break;
        }

        var (fromGainRate, fromLevel) = (PetLook.ExpShareOf(petDetail), petDetail.level);
        (LevelingPetResult.Status Status, WSError? Error)? answer = null;
        petDetail.Leveling(Selected, (status, error) => answer = (status, error));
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

    /// <summary>The experience for which the pet has no room.</summary>
    private int LostOf(List<PetDetail> meal) =>
        Math.Max(0, petDetail.CalculateExpLeveling(meal) - petDetail.ExpToLevelCap);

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
