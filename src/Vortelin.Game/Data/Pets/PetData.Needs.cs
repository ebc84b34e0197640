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

    /// <summary>
    /// Whether a pet has more stars than one of the team, or an empty slot would stay empty without it and those that are
    /// spoken for.
    /// </summary>
    public bool WouldBetterTheTeam(PetDetail pet, List<PetDetail> spokenFor) =>
        !IPetInfo.IsFood(pet.petType)
        && (
            Team.Exists(member => pet.levelEvolution > member.levelEvolution)
            || (
                Team.Count < TeamSize
                && !listPetDetail.Exists(other =>
                    other != pet
                    && !IPetInfo.IsFood(other.petType)
                    && !IsInBattleSlot(other)
                    && !spokenFor.Contains(other)
                )
            )
        );

    /// <summary>Whether a pet of few stars is below all of the team, and its skills cost little.</summary>
    public bool HasOutgrown(PetDetail pet) =>
        pet.levelEvolution < Math.Min(LeastStarsInTheTeam, PetDetail.MostPlainStars)
        && !IPetInfo.IsFood(pet.petType)
        && pet.numberOfReroll == 0
        && pet.passiveSkills.TrueForAll(skill => skill.level <= CheapSkillLevel);

    /// <summary>
    /// Whether one of the team, or another pet that is to grow, would have too few left for its next star without this one
    /// and those that are spoken for. A Glowbit serves as well as a pet, but is kept only if there are enough by now.
    /// </summary>
    public bool IsNeededToEvolve(PetDetail pet, List<PetDetail> spokenFor, PetDetail? other = null)
    {
        if (
            pet.petType == IPetInfo.PetType.PetFoodSkill
            || !Team.Append(other).Any(grower => grower?.levelEvolution == pet.levelEvolution)
        )
            return false;

        var needed = PetsSacrificeNeedToEvolve(pet.levelEvolution);
        var peers = Spares()
            .Where(peer =>
                peer != other
                && peer.levelEvolution == pet.levelEvolution
                && peer.petType != IPetInfo.PetType.PetFoodSkill
            )
            .ToList();
        return peers.Count(peer => peer != pet && !spokenFor.Contains(peer)) < needed
            && (pet.petType != IPetInfo.PetType.PetFoodExp || peers.Count >= needed);
    }
}
