/*
 * Keeps the strongest pets in the two battle slots and uses up the rest as food, peers for
 * evolving, teachers of skills or goods to sell. Team and Spares are queries over the live pet
 * list, so they change after each action; loops that act on the team copy it first. Evolve, Feed
 * and the skill upgrades only choose the sacrifices, and Upgrade does the tapping for them all.
 * Choose is the shared way to pick pets in a list.
 */
namespace Vortelin.Playtest;

// Taking the two best pets along, and growing them on the others.
internal sealed partial class Career
{
    private const int MostPetsInAMeal = 5;
    private const int RoomForNewPets = 4;

    private static PetData Pets => Data.petData;

    private static IEnumerable<PetDetail> Team => Pets.listPetDetail.Where(Pets.IsInBattleSlot);

    /// <summary>
    /// Locked pets are left out, so they are never eaten, sold or put into a slot by the methods
    /// that draw on this.
    /// </summary>
    private static IEnumerable<PetDetail> Spares => Pets.listPetDetail.Except(Team).Where(pet => !pet.isLocked);

    private void GrowPets()
    {
        TakeBestPet("@LeftSlot", Pets.currentPetOnLeftDetail, Pets.currentPetOnRightDetail);
        // The slots are read again here, after the left one may have changed.
        TakeBestPet("@RightSlot", Pets.currentPetOnRightDetail, Pets.currentPetOnLeftDetail);
        // Lowest level first, from a copy, because feeding and evolving remove pets from the list
        // behind Team.
        foreach (var pet in Team.Where(pet => pet.level < pet.levelMax).OrderBy(pet => pet.level).ToList())
        {
            if (PetData.CanEvolve(pet.levelEvolution, pet.level))
                Evolve(pet);
            else if (!IsAsked(MissionInfomation.MissionValueType.EvolvePet) || Spares.Count(IsFodder) > MostPetsInAMeal)
                Feed(pet, Spares.Where(IsFodder));
        }
        // Sells the spare with the fewest stars until four places are free. It needs a spare to
        // sell, as First throws without one.
        while (Pets.totalPetSlotsEmpty < RoomForNewPets)
            Sell(Spares.OrderBy(pet => pet.levelEvolution).First());
    }

    /// <summary>Replaces the pet of a slot, if it is the lesser of the two and a spare one has more stars.</summary>
    private void TakeBestPet(string slot, PetDetail? pet, PetDetail? other)
    {
        // An empty slot counts as zero stars. With 2 and 4 stars in the slots, a spare of 3
        // replaces the 2; the 4 is left alone because it is the better of the two.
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
        var peers = Spares
            .Where(spare => spare != pet && spare.levelEvolution == pet.levelEvolution)
            .Take(needed)
            .ToList();
        // Does nothing if peers or gold fall short, so callers need not check either.
        if (peers.Count == needed && Player.gold >= pet.goldNeedToEvolve)
            Upgrade(pet, peers, "Evolve");
    }

    private void Feed(PetDetail pet, IEnumerable<PetDetail> fodder)
    {
        List<PetDetail> meal = [];
        foreach (var spare in fodder.Take(MostPetsInAMeal))
        {
            // The result comes through a callback and is read right after the call. Without a
            // result the comparison with Successful fails too, and the meal ends there.
            LevelingPetResult? estimate = null;
            pet.CheckLeveling([.. meal, spare], result => estimate = result);
            if (estimate?.status != LevelingPetResult.Status.Successful)
                break;
            meal.Add(spare);
            // The pet that reaches the cap is still eaten; further ones would be wasted.
            if (estimate.newLevel >= pet.levelCap)
                break;
        }
        if (meal.Count > 0)
            Upgrade(pet, meal, "@PetScreen/Feed");
    }

    /// <summary>Food, and pets of fewer stars than the team's; its peers are kept for evolving.</summary>
    private static bool IsFodder(PetDetail spare) =>
        spare.petType == IPetInfo.PetType.PetFoodExp
        || Team.All(pet => spare.levelEvolution < pet.levelEvolution && !Teaches(spare, pet));

    /// <summary>
    /// Serves two ends: such a spare can raise the pet's skill, and for that reason IsFodder
    /// doesn't count it as food unless it is experience food.
    /// </summary>
    private static bool Teaches(PetDetail spare, PetDetail pet) =>
        spare.petType == IPetInfo.PetType.PetFoodSkill || spare.petType == pet.petType;

    /// <summary>Raises each team member's first skill, with a twin or skill food.</summary>
    private void UpgradePetSkills()
    {
        // Spares is queried anew for each member, so a teacher used up for one isn't offered to
        // the next.
        foreach (var pet in Team.ToList())
        {
            if (
                pet.passiveSkills.FirstOrDefault() is { } skill
                && !skill.IsMaxLevel()
                && Player.gold >= PetData.GoldNeedToUpgradePassiveSkill(skill.level)
                && Spares.FirstOrDefault(spare => Teaches(spare, pet)) is { } teacher
            )
                Upgrade(pet, [teacher], "Skills", "Upgrade");
        }
    }

    /// <summary>When a mission asks for an evolution, it is had cheapest from a pet of few stars and its peers.</summary>
    private void EvolveSparePet()
    {
        if (
            !IsAsked(MissionInfomation.MissionValueType.EvolvePet)
            || Spares.Where(spare => !IPetInfo.IsFood(spare.petType)).MinBy(spare => spare.levelEvolution)
                is not { } pet
        )
            return;
        if (pet.level < pet.levelCap)
            Feed(
                pet,
                Spares.Where(spare => spare != pet && IsFodder(spare)).OrderByDescending(spare => spare.levelEvolution)
            );
        // Read again after feeding. A pet still below the cap is left for a later call.
        if (pet.level == pet.levelCap)
            Evolve(pet);
    }

    private void SummonPets()
    {
        // Stops with one place still empty.
        while (Pets.totalPetSlotsEmpty > 1 && Pets.petShards.Exists(CanSummon))
        {
            // The list starts with those that have enough shards.
            var place = Pets.petShards.Where(AreEnough).OrderBy(shard => shard.petType).ToList().FindIndex(CanSummon);
            // Names on screen count from 1. If the first listed shard is too dear and the second
            // affordable, the index is 1 and the target is Shard[2]. The loop's condition
            // guarantees a match.
            Errand("@Row/Pets", "Shards", $"@Shard[{place + 1}]", "@Summon");
        }

        static IPetInfo? Kind(PetShard shard) => GameInformation.instance.GetPetInfo(shard.petType);
        // Comparing with null is false, so a shard whose kind isn't known is never enough.
        static bool AreEnough(PetShard shard) => shard.quantity >= Kind(shard)?.shardRequired;
        static bool CanSummon(PetShard shard) => AreEnough(shard) && Player.gold >= Kind(shard)?.summonPrice;
    }

    /// <summary>
    /// The order follows the screens: the pet to improve is picked first, then the buttons open the
    /// right page, and only there are the sacrifices chosen. A team member is reached by its slot,
    /// any other pet through the list.
    /// </summary>
    private void Upgrade(PetDetail pet, List<PetDetail> sacrifices, params ReadOnlySpan<Target> buttons)
    {
        Tap("@Row/Pets");
        if (Pets.IsInBattleSlot(pet))
            Tap(pet == Pets.currentPetOnLeftDetail ? "@LeftSlot/View" : "@RightSlot/View");
        else
            Choose([pet]);
        Tap(buttons);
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
                ListIn<UIPetScrollViewController>()
            );
    }
}
