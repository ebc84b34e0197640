/*
 * Looks up pets by id and replies with the values that the caller should store, such as the gold
 * left, a new level or a flipped lock. Leveling and evolving leave the rules to the pet's own
 * check, whose callback either builds the reply or passes the refusal's status on as an error.
 * Sacrificed pets are only looked up here, and using them up falls to the caller. ExtendPetSlot
 * raises its counter at once, so each call moves on to the next step.
 */
namespace Vortelin.Game;

// Pets, answered on the device. The callers apply the replies; an unknown pet gets no answer.
public partial class WebserviceHelper
{
    private const int SummonedSkillFoodStars = 5;

    private static PetData Pets => Data.petData;

    public void EquipPet(Action<bool, WSError?, WSBaseDataResponse?>? onFinished) => Confirm(onFinished);

    public void UnEquipPet(Action<bool, WSError?, WSBaseDataResponse?>? onFinished) => Confirm(onFinished);

    public void SellPet(string petId, Action<bool, WSError?, WSSellPet>? onFinished)
    {
        // The pet stays in the player's data; the reply only adds its sale price to the gold.
        if (Pets.GetPetDetail(petId) is { } pet)
            Answer(onFinished, new() { gold = Player.gold + pet.GetSalePrice() });
    }

    public void LockPet(string petId, Action<bool, WSError?, WSLockPet>? onFinished)
    {
        // The reply carries the opposite of the stored lock, which itself stays as it was. Asking
        // twice without storing the reply gives the same answer.
        if (Pets.GetPetDetail(petId) is { } pet)
            Answer(onFinished, new() { isLocked = !pet.isLocked });
    }

    public void GetVudidOdu(Action<bool, WSError?, WSGetVudidOduResponse>? onFinished) =>
        Answer(onFinished, new() { vudidodu = Data.vudidoduData.myVudidodu ?? [] });

    public void SummonPet(IPetInfo.PetType petType, Action<bool, WSError?, WSSummonPet>? onFinished)
    {
        // Skill food has a fixed star count; other types pass on NaturalEvolution instead of a
        // number chosen here.
        var stars =
            petType == IPetInfo.PetType.PetFoodSkill
                ? SummonedSkillFoodStars
                : UtilitiesForWebserviceOffline.NaturalEvolution;
        Answer(onFinished, new() { pet = UtilitiesForWebserviceOffline.CreateNewPetDetail(petType, stars) });
    }

    /// <summary>Counts the extension itself.</summary>
    public void ExtendPetSlot(Action<bool, WSError?, WSExtendPetSlot>? onFinished)
    {
        // The counter's value before the increment picks the step to pay for, and ExtendSlots
        // writes the step after it into the reply's own slot info.
        var reply = new WSExtendPetSlot();
        (reply.gold, reply.diamond) = ExtendSlots(
            Info.extendSlotPetInfo,
            Pets.countTimeExtendSlotPet++,
            reply.basicSlotPetInfo
        );
        Answer(onFinished, reply);
    }

    /// <summary>A refusal's code is the number of its <see cref="LevelingPetResult.Status"/>.</summary>
    public void LevelingPet(
        string petId,
        List<string> listIdPetSacrifice,
        Action<bool, WSError?, WSLevelingPetResponse?>? onFinished
    ) =>
        Pets.GetPetDetail(petId)
            ?.CheckLeveling(
                FindPets(listIdPetSacrifice),
                result =>
                {
                    // Only success goes through Answer. A refusal calls back directly with a null
                    // reply, so the caller must look at the flag before reading it.
                    if (result.status == LevelingPetResult.Status.Successful)
                        Answer(
                            onFinished,
                            new()
                            {
                                level = result.newLevel,
                                exp = result.newExp,
                                gold = Player.gold - result.goldNeedToLeveling,
                            }
                        );
                    else
                        onFinished?.Invoke(false, new WSError((int)result.status), null);
                }
            );

    /// <summary>A refusal's code is the number of its <see cref="EvolvePetResult.Status"/>.</summary>
    public void EvolvePet(
        string petId,
        List<string> listIdPetSacrifice,
        Action<bool, WSError?, WSEvolvePetResponse?>? onFinished
    )
    {
        var pet = Pets.GetPetDetail(petId);
        // The callback can use the pet without a null check, since it is only handed over when the
        // pet was found.
        pet?.CheckEvolve(
            FindPets(listIdPetSacrifice),
            result =>
            {
                if (result.status != EvolvePetResult.Status.Successful)
                {
                    onFinished?.Invoke(false, new WSError((int)result.status), null);
                    return;
                }
                // A new skill is drawn at random for each successful check, so the caller has to
                // keep the one in this reply.
                Answer(
                    onFinished,
                    new()
                    {
                        level = result.newLevel,
                        levelEvolution = result.newLevelEvolution,
                        gold = Player.gold - pet.goldNeedToEvolve,
                        newPassiveSkill = DrawNewSkill(pet),
                    }
                );
            }
        );
    }

    public void UpgradePassiveSkillPet(
        string petId,
        int indexSkill,
        Action<bool, WSError?, WSUpgradePassiveSkillPetResponse>? onFinished
    )
    {
        // The skill is matched by its own myIndex, not by its place in the list. A missing skill
        // gets no answer, just like a missing pet.
        if (Pets.GetPetDetail(petId)?.passiveSkills.Find(skill => skill.myIndex == indexSkill) is not { } skill)
            return;
        // The level stops at the maximum: 4 of 5 becomes 5, and 5 of 5 stays 5. The price follows
        // the level before the upgrade.
        Answer(
            onFinished,
            new()
            {
                level = Math.Min(skill.level + 1, skill.levelMax),
                gold = Player.gold - PetData.GoldNeedToUpgradePassiveSkill(skill.level),
            }
        );
    }

    /// <summary>Checks the gold and the sacrifice; the caller draws the new skill.</summary>
    public void RerollPassiveSkillPet(
        PetDetail petDetail,
        string listIdPetSacrifice,
        Action<bool, WSError?, WSRerollPassiveSkillPetResponse> onFinished
    )
    {
        var sacrifice = Pets.GetPetDetail(listIdPetSacrifice);
        // With 300 gold and a price of 500 this is -200, and the negative sign is what refuses the
        // reroll below. A missing sacrifice gives 0, which passes that test, but its null star
        // level never equals the pet's, so it is refused too.
        var gold = sacrifice == null ? 0 : Player.gold - PetData.GoldNeedToRerollPassiveSkill();
        // An error object is passed even on success, so only the flag tells the outcome.
        onFinished(
            gold >= 0 && sacrifice?.levelEvolution == petDetail.levelEvolution,
            new WSError(),
            new() { gold = gold }
        );
    }

    /// <summary>
    /// Ids that match no pet are dropped without notice, so the checks see only the pets that were
    /// found.
    /// </summary>
    private static List<PetDetail> FindPets(List<string> ids) => [.. ids.Select(Pets.GetPetDetail).OfType<PetDetail>()];

    private static WSPassiveSkillDetail? DrawNewSkill(PetDetail pet)
    {
        // A pet whose next star offers no skills gets null, which also avoids drawing from an
        // empty list.
        var candidates = pet.SkillsOfNextStar();
        return candidates.Count == 0 ? null : new() { type = candidates[Rng.Range(0, candidates.Count)], level = 1 };
    }

    /// <summary>Fills in the step that follows <paramref name="stepIndex"/> and returns the balances after paying for it.</summary>
    private static (int Gold, int Diamond) ExtendSlots(List<BasicSlotInfo> steps, int stepIndex, BasicSlotInfo next)
    {
        // The last step has no successor, so the index stops one short of it: with 5 steps, a
        // count of 7 becomes 3, which pays for step 3 and shows step 4. The list needs at least
        // two steps, or Clamp throws.
        stepIndex = Math.Clamp(stepIndex, 0, steps.Count - 2);
        next.Init(steps[stepIndex + 1]);
        return BalancesAfter(steps[stepIndex].priceInfoNeedToExtend);
    }
}
