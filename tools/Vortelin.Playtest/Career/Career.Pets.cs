namespace Vortelin.Playtest;

// Taking the two best pets along, and growing them on the others.
internal sealed partial class Career
{
    private const int MostPetsInAMeal = 5;

    private static PetData Pets => Data.petData;

    private static IEnumerable<PetDetail> Team => Pets.listPetDetail.Where(Pets.IsInBattleSlot);

    private static IEnumerable<PetDetail> Spares => Pets.listPetDetail.Except(Team).Where(pet => !pet.isLocked);

    private static ScrollView PetGrid =>
        Scenes.FindAll<UIPetScrollViewController>()[^1].Node.GetAllInChildren<ScrollView>().First();

    private void GrowPets()
    {
        TakeBestPet("@LeftSlot", Pets.currentPetOnLeftDetail, Pets.currentPetOnRightDetail);
        TakeBestPet("@RightSlot", Pets.currentPetOnRightDetail, Pets.currentPetOnLeftDetail);
        foreach (var pet in Team.OrderBy(pet => pet.level).ToList())
        {
            if (PetData.CanEvolve(pet.levelEvolution, pet.level))
                Evolve(pet);
            else
                Feed(pet);
        }
        while (Pets.totalPetSlotsEmpty < 1)
            Sell(Spares.OrderBy(pet => pet.levelEvolution).First());
    }

    /// <summary>Replaces the pet of a slot, if it is the lesser of the two and a spare one has more stars.</summary>
    private void TakeBestPet(string slot, PetDetail? pet, PetDetail? other)
    {
        var stars = pet?.levelEvolution ?? 0;
        var best = Spares.Where(spare => !IPetInfo.IsFood(spare.petType)).MaxBy(spare => spare.levelEvolution);
        if (best == null || best.levelEvolution <= stars || stars > (other?.levelEvolution ?? 0))
            return;
        Tap("@Row/Pets", $"{slot}/Change");
        Choose([best]);
        GoHome();
    }

    private void Evolve(PetDetail pet)
    {
        var needed = PetData.PetsSacrificeNeedToEvolve(pet.levelEvolution);
        var peers = Spares.Where(spare => spare.levelEvolution == pet.levelEvolution).Take(needed).ToList();
        if (peers.Count == needed && Player.gold >= pet.goldNeedToEvolve)
            Upgrade(pet, "Evolve", peers);
    }

    /// <summary>Feeds it food and pets of fewer stars; its peers are kept for evolving.</summary>
    private void Feed(PetDetail pet)
    {
        var fewestStars = Team.Min(member => member.levelEvolution);
        List<PetDetail> meal = [];
        foreach (var spare in Spares.Where(spare => IsFodder(spare, fewestStars)).Take(MostPetsInAMeal))
        {
            LevelingPetResult? estimate = null;
            pet.CheckLeveling([.. meal, spare], result => estimate = result);
            if (estimate?.status != LevelingPetResult.Status.Successful)
                break;
            meal.Add(spare);
            if (estimate.newLevel >= pet.levelCap)
                break;
        }
        if (meal.Count > 0)
            Upgrade(pet, "@PetScreen/Feed", meal);
    }

    private static bool IsFodder(PetDetail spare, int fewestStars) =>
        spare.petType == IPetInfo.PetType.PetFoodExp || spare.levelEvolution < fewestStars;

    private void Upgrade(PetDetail pet, Target button, List<PetDetail> sacrifices)
    {
        Tap("@Row/Pets", pet == Pets.currentPetOnLeftDetail ? "@LeftSlot/View" : "@RightSlot/View", button);
        Choose(sacrifices);
        Tap("@Accept");
        GoHome();
    }

    private void Sell(PetDetail pet)
    {
        Tap("@Row/Pets");
        Choose([pet]);
        Tap("@PetStats/Sell", "Sell");
        GoHome();
    }

    private void Choose(List<PetDetail> pets)
    {
        session.Wait(Glance);
        foreach (var pet in pets)
            TapInList(
                Target.PartOf<UIPetScrollViewItemController>(cell => cell.petDetail == pet ? cell.button.Node : null),
                PetGrid
            );
    }
}
