namespace Vortelin.Game;

// What the player had better neither use up on another pet nor sell.
public sealed partial class PetData
{
    private const int TeamSize = 2;

    /// <summary>Zero while a slot is empty.</summary>
    public int LeastStarsInTheTeam => Team.Count < TeamSize ? 0 : Team.Min(pet => pet.levelEvolution);

    private List<PetDetail> Team => listPetDetail.FindAll(IsInBattleSlot);

    /// <summary>The pets that can be parted with.</summary>
    public IEnumerable<PetDetail> Spares() => listPetDetail.Where(pet => !pet.isLocked && !IsInBattleSlot(pet));

    public bool WouldBetterTheTeam(PetDetail pet) =>
        !IPetInfo.IsFood(pet.petType) && Team.Exists(member => pet.levelEvolution > member.levelEvolution);

    /// <summary>
    /// The spare pets that one of the team, or another pet that is to grow, will use up for its next star. Those that
    /// aren't about to go are counted first.
    /// </summary>
    public List<PetDetail> NeededToEvolve(List<PetDetail> goers, PetDetail? other = null) =>
        [
            .. Team.Append(other)
                .OfType<PetDetail>()
                .Select(pet => pet.levelEvolution)
                .Distinct()
                .SelectMany(stars =>
                    Spares()
                        .Where(pet => pet != other && pet.levelEvolution == stars && !IPetInfo.IsFood(pet.petType))
                        .OrderBy(goers.Contains)
                        .ThenBy(pet => pet.level)
                        .Take(PetsSacrificeNeedToEvolve(stars))
                ),
        ];
}
