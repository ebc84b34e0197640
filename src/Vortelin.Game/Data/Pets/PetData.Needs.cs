namespace Vortelin.Game;

// What the player had better neither use up on another pet nor sell.
public sealed partial class PetData
{
    private const int TeamSize = 2;
    private const int CheapSkillLevel = 2;

    /// <summary>Zero while a slot is empty.</summary>
    public int LeastStarsInTheTeam => Team.Count < TeamSize ? 0 : Team.Min(pet => pet.levelEvolution);

    private List<PetDetail> Team => listPetDetail.FindAll(IsInBattleSlot);

    /// <summary>The pets that can be parted with.</summary>
    public IEnumerable<PetDetail> Spares() => listPetDetail.Where(pet => !pet.isLocked && !IsInBattleSlot(pet));

    public bool WouldBetterTheTeam(PetDetail pet) =>
        !IPetInfo.IsFood(pet.petType) && Team.Exists(member => pet.levelEvolution > member.levelEvolution);

    /// <summary>Whether a pet of few stars is below all of the team, and its skills cost little.</summary>
    public bool HasOutgrown(PetDetail pet) =>
        pet.levelEvolution < Math.Min(LeastStarsInTheTeam, PetDetail.MostPlainStars)
        && !IPetInfo.IsFood(pet.petType)
        && pet.numberOfReroll == 0
        && pet.passiveSkills.TrueForAll(skill => skill.level <= CheapSkillLevel);

    /// <summary>
    /// Whether one of the team, or another pet that is to grow, would have too few pets left for its next star without
    /// this one and those that are spoken for.
    /// </summary>
    public bool IsNeededToEvolve(PetDetail pet, List<PetDetail> spokenFor, PetDetail? other = null) =>
        !IPetInfo.IsFood(pet.petType)
        && Team.Append(other).Any(grower => grower?.levelEvolution == pet.levelEvolution)
        && Spares()
            .Count(peer =>
                peer != pet
                && peer != other
                && peer.levelEvolution == pet.levelEvolution
                && !IPetInfo.IsFood(peer.petType)
                && !spokenFor.Contains(peer)
            ) < PetsSacrificeNeedToEvolve(pet.levelEvolution);
}
