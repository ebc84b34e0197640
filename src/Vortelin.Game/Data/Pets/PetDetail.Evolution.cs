/*
 * Raises a pet's evolution level by one, paid for with gold and other pets. CheckEvolve tests the
 * conditions locally and calls back at once without changing anything. Evolve skips those tests,
 * sends the ids to the service and changes the pet only when a reply arrives. Its sacrifice list
 * is read again at that point, so it must stay unchanged until then.
 */
using Status = Vortelin.Game.EvolvePetResult.Status;

namespace Vortelin.Game;

public sealed partial class PetDetail
{
    private const int StarsForAchievement = 5;

    /// <summary>Previews the next evolution, which keeps the pet's level and raises its cap.</summary>
    public void CheckEvolve(List<PetDetail>? listPetSacrifice, Action<EvolvePetResult>? result) =>
        result?.Invoke(PreviewEvolution(listPetSacrifice));

    public void Evolve(List<PetDetail> listPetSacrifice, Action<EvolvePetResult>? result) =>
        WebserviceHelper.Instance.EvolvePet(
            id,
            IdsOf(listPetSacrifice),
            ServiceReply.Split<WSEvolvePetResponse>(
                reply =>
                {
                    // Set first, because the achievement test and the levelCap in the result both
                    // read it.
                    levelEvolution = reply.levelEvolution;
                    exp = 0;
                    if (levelEvolution == StarsForAchievement)
                        DataManager.Instance.achievementData.AddValueToAchievement(AchievementValueType.Pet5Stars, 1);
                    List<PassiveSkillDetail> learned = reply.newPassiveSkill is { } skill ? [LearnSkill(skill)] : [];
                    Pay(reply.gold, listPetSacrifice);
                    result?.Invoke(new(Status.Successful, level, levelEvolution, levelCap, learned));
                },
                error => result?.Invoke(new(Status.ErrorFromServer, level, levelEvolution, levelCap, null, error))
            )
        );

    private EvolvePetResult PreviewEvolution(List<PetDetail>? sacrifices)
    {
        if (levelEvolution >= levelEvolutionMax)
            return new(Status.CanNotEvolve, level, levelEvolution, levelCap);
        var next = levelEvolution + 1;
        // The next evolution's values are reported even when the status is a refusal: at evolution
        // 2 the result shows 3 and the cap for 3.
        return new(EvolutionStatus(sacrifices), level, next, PetData.LevelCap(next));
    }

    private Status EvolutionStatus(List<PetDetail>? sacrifices)
    {
        if (!PetData.CanEvolve(levelEvolution, level))
            return Status.CanNotEvolve;
        // The count must match exactly, so too many pets also give NotEnoughPetSacrifice.
        if (sacrifices == null || sacrifices.Count != PetData.PetsSacrificeNeedToEvolve(levelEvolution))
            return Status.NotEnoughPetSacrifice;
        if (Player.gold < goldNeedToEvolve)
            return Status.NotEnoughGold;
        foreach (var pet in sacrifices)
        {
            if (pet.isLocked)
                return Status.PetSacrificeIsBeingLocked;
            if (Collection.IsInBattleSlot(pet))
                return Status.PetSacrificeIsBeingEquipped;
            if (pet.levelEvolution != levelEvolution)
                return Status.PetSacrificeIsNotEqualLevelEvolution;
        }
        return Status.Successful;
    }
}
