/*
 * Covers pets from joining the inventory to being sold, fed, sacrificed or taught. Pets get their
 * ids by counting up from 0 in the order in which they are added, and several tests depend on that
 * order. As with mounts, Check methods preview through a callback and the real call follows, often
 * with gold set to the exact price. Sacrificed pets must leave the inventory on success and stay
 * in it on a refusal. Food pets share the inventory with the others but may not fight or enter the
 * book.
 */
using static Vortelin.Game.IPetInfo;
using SkillType = Vortelin.Game.IPassiveSkillInfo.Type;
using Status = Vortelin.Game.UpgradePassiveSkillPetResult.Status;

namespace Vortelin.Tests;

public class PetTests : GameTest
{
    private static PetData Pets => Data.petData;

    [Fact]
    public void Selling_spares_a_locked_pet_empties_the_slot_and_never_frees_an_id()
    {
        var pet = Add();
        Pets.SetEquipPetSlot(pet);
        Player.gold = 0;

        // SetLockStatus is a toggle: this call locks the pet, so the sale below does nothing, and
        // the second call unlocks it.
        pet.SetLockStatus();
        Pets.Sell(pet, null);
        Assert.Same(pet, Pets.currentPetOnLeftDetail);
        pet.SetLockStatus();
        Pets.Sell(pet, null);

        Assert.Null(Pets.currentPetOnLeftDetail);
        Assert.Equal(pet.GetSalePrice(), Player.gold);
        // Id 0 was sold but is not handed out again; otherwise a stored id could come to mean
        // another pet.
        Assert.Equal("1", Add().id);
        Add(type: PetType.PetFoodExp);
        // Two pets of this kind were added but it is listed once, and the food is not listed at
        // all.
        Assert.Equal([PetType.Pet_00], Data.vudidoduData.myVudidodu);
    }

    /// <summary>
    /// The pets get ids 0 to 3 and the first two fill the slots. With 3 and 2 stars, pet 2 takes
    /// the right slot; on a tie it takes the left. It does so although it has only one star itself.
    /// Pet 3 is food and is refused.
    /// </summary>
    [Theory]
    [InlineData(3, 2, "0", "2")]
    [InlineData(3, 3, "2", "1")]
    public void A_third_pet_replaces_the_less_evolved_one_and_food_never_fights(
        int leftStars,
        int rightStars,
        string left,
        string right
    )
    {
        foreach (var pet in new[] { Add(leftStars), Add(rightStars), Add(), Add(type: PetType.PetFoodExp) })
            Pets.SetEquipPetSlot(pet);

        Assert.Equal((left, right), (Pets.petOnLeftId, Pets.petOnRightId));
    }

    [Fact]
    public void Only_a_new_pet_that_can_fight_is_recommended_for_an_empty_slot()
    {
        Add(type: PetType.PetFoodExp).isNew = true;
        Assert.False(Data.CheckHasPetBetter());
        Add().isNew = true;
        Assert.True(Data.CheckHasPetBetter());
    }

    [Fact]
    public void A_pet_stays_in_its_slot_until_the_inventory_has_room_for_it()
    {
        Pets.SetEquipPetSlot(Add());
        // The equipped pet takes no inventory room, so after this loop there is no place for it to
        // return to.
        while (Pets.totalPetSlotsEmpty > 0)
            Add();

        Pets.SetUnEquipPetOnLeft();
        Assert.NotNull(Pets.currentPetOnLeftDetail);
        Assert.NotNull(TopPopup);

        // Exactly the price of one extension, so the balance must end at zero.
        Player.Diamond = Pets.basicSlotPetInfo.priceInfoNeedToExtend.price;
        Pets.ExtendPetSlot(null);
        Pets.SetUnEquipPetOnLeft();
        Assert.Null(Pets.currentPetOnLeftDetail);
        Assert.Equal(0, Player.Diamond);
    }

    [Fact]
    public void Loading_refunds_retired_shards_once_and_repairs_starless_pets()
    {
        Pets.petShards.Add(new PetShard(PetType.PetFoodSkill, 7));
        Add(stars: 0);
        var mails = Data.mailBoxData.listMails.Count;

        // Run twice because each load would validate again: the first run has to remove the 7
        // shards, or a second mail would refund them once more. They are worth 2 diamonds each, 14
        // in all.
        Pets.ValidateData();
        Pets.ValidateData();

        Assert.Equal(1, Pets.listPetDetail[0].levelEvolution);
        Assert.Equal(mails + 1, Data.mailBoxData.listMails.Count);
        Assert.Contains(Data.mailBoxData.listMails, mail => mail.reward?.QuantityOf(ItemInfo.ItemID.diamond) == 14);
    }

    /// <summary>
    /// The fed pet has one star and stops at level 10. One plain food pet takes it to level 7 with
    /// 80 points over; two reach the cap, and the surplus is dropped and not stored. The price
    /// grows with the number of food pets and depends on their kind, stars and level.
    /// </summary>
    [Theory]
    [InlineData(PetType.Pet_01, 1, 1, 1, 7, 80, 50)]
    [InlineData(PetType.Pet_01, 1, 1, 2, 10, 0, 100)]
    [InlineData(PetType.Pet_01, 2, 10, 1, 10, 0, 145)]
    [InlineData(PetType.PetFoodExp, 1, 5, 1, 5, 0, 20)]
    public void Feeding_pets_gives_levels_up_to_the_cap(
        PetType type,
        int stars,
        int level,
        int count,
        int newLevel,
        int newExp,
        int price
    )
    {
        var pet = Add();
        var food = Enumerable.Range(0, count).Select(_ => Add(stars, level, type)).ToList();
        Player.gold = price;

        pet.Leveling(food, null);

        Assert.Equal((newLevel, newExp, 0), (pet.level, pet.exp, Player.gold));
        Assert.Equal([pet], Pets.listPetDetail);
    }

    [Fact]
    public void Battle_experience_stops_at_the_cap()
    {
        var pet = Add(level: 8);
        var calls = "";

        // This gain is too small for a level, so only the first callback runs. The next one calls
        // the level callback once for each level, 9 and 10, then the cap callback, and never the
        // first.
        pet.AddExp(100, () => calls += "exp ", () => calls += "level ", () => calls += "cap");
        pet.AddExp(9999, () => calls += "exp ", () => calls += "level ", () => calls += "cap");

        Assert.Equal(("exp level level cap", 10, 0), (calls, pet.level, pet.exp));
    }

    [Fact]
    public void Evolving_keeps_the_level_as_previewed_and_teaches_a_skill()
    {
        var (pet, spare) = (Add(level: 10), Add());
        Player.gold = 1000;
        EvolvePetResult? preview = null,
            outcome = null;

        // The preview must leave the spare pet and the gold in place, because the real call needs
        // both.
        pet.CheckEvolve([spare], result => preview = result);
        pet.Evolve([spare], result => outcome = result);

        // Level 10 is kept, the second star is gained and the level cap rises to 20.
        Assert.Equal(new EvolvePetResult(EvolvePetResult.Status.Successful, 10, 2, 20), preview);
        Assert.Equal((10, 2, 0), (pet.level, pet.levelEvolution, Player.gold));
        Assert.Equal(pet.passiveSkills, outcome?.listPassiveSkillUnlocked);
        Assert.True(Assert.Single(pet.passiveSkills).unLocked);
        Assert.Equal([pet], Pets.listPetDetail);
    }

    [Fact]
    public void Evolving_refuses_unfit_sacrifices()
    {
        // The pet has the level and the gold it needs, so that each refusal can only come from the
        // sacrifice.
        var (pet, locked, fighting) = (Add(level: 10), Add(), Add());
        locked.isLocked = true;
        Pets.SetPetOnRightSlot(fighting);
        Player.gold = 1000;
        (List<PetDetail>, EvolvePetResult.Status)[] cases =
        [
            ([], EvolvePetResult.Status.NotEnoughPetSacrifice),
            ([locked], EvolvePetResult.Status.PetSacrificeIsBeingLocked),
            ([fighting], EvolvePetResult.Status.PetSacrificeIsBeingEquipped),
            ([Add(stars: 2)], EvolvePetResult.Status.PetSacrificeIsNotEqualLevelEvolution),
        ];

        foreach (var (sacrifices, refusal) in cases)
        {
            // Cleared for each case, so a callback that is never made fails instead of passing on
            // the previous code.
            int? code = null;
            pet.Evolve(sacrifices, result => code = result.error?.code);
            Assert.Equal((int)refusal, code);
        }
        Assert.Equal((1, 1000), (pet.levelEvolution, Player.gold));
    }

    /// <summary>
    /// A twin of the same kind or skill food is accepted. The refused row still reports level 2,
    /// the level the upgrade would have reached.
    /// </summary>
    [Theory]
    [InlineData(PetType.Pet_00, Status.Successful)]
    [InlineData(PetType.PetFoodSkill, Status.Successful)]
    [InlineData(PetType.Pet_01, Status.PetSacrificeIsNotSameType)]
    public void A_skill_upgrade_takes_a_twin_or_skill_food(PetType sacrifice, Status status)
    {
        var pet = AddKnowing(1);
        Player.gold = 1000;
        UpgradePassiveSkillPetResult? preview = null;

        pet.CheckUpgradePassiveSkill(pet.passiveSkills[0], [Add(type: sacrifice)], result => preview = result);

        Assert.Equal(new UpgradePassiveSkillPetResult(status, 2), preview);
    }

    [Fact]
    public void A_skill_upgrade_refuses_whatever_is_unfit_before_anything_is_spent()
    {
        // Both pets learn from the front of the same pool, so their first skills are of one type;
        // the refusal must go by whose skill it is.
        var (pet, other, plain) = (AddKnowing(3), AddKnowing(1), Add());
        var (skill, locked, fighting) = (pet.passiveSkills[0], Add(), Add());
        (locked.isLocked, pet.passiveSkills[1].unLocked) = (true, false);
        pet.passiveSkills[2].level = pet.passiveSkills[2].levelMax;
        Pets.SetPetOnRightSlot(fighting);
        Player.gold = 100_000;

        // Without a usable skill the level is -1, at the maximum it is that maximum, and when only
        // the price or the sacrifice is at fault it is the next level, 2.
        Assert.Equal((Status.PassiveSkillIsNull, -1), Check(plain, skill, Add()));
        Assert.Equal((Status.IndexSkillIsWrong, -1), Check(pet, other.passiveSkills[0], Add()));
        Assert.Equal((Status.IndexSkillIsNotUnlocked, -1), Check(pet, pet.passiveSkills[1], Add()));
        Assert.Equal((Status.IndexSkillIsMax, skill.levelMax), Check(pet, pet.passiveSkills[2], Add()));
        Assert.Equal((Status.NotEnoughPetSacrifice, 2), Check(pet, skill));
        Assert.Equal((Status.PetSacrificeIsBeingLocked, 2), Check(pet, skill, locked));
        Assert.Equal((Status.PetSacrificeIsBeingEquipped, 2), Check(pet, skill, fighting));
        // Gold is taken away last, since the cases above must fail for their own reasons.
        Player.gold = 0;
        Assert.Equal((Status.NotEnoughGold, 2), Check(pet, skill, Add()));

        static (Status?, int?) Check(PetDetail pet, PassiveSkillDetail skill, params PetDetail[] sacrifices)
        {
            UpgradePassiveSkillPetResult? preview = null;
            pet.CheckUpgradePassiveSkill(skill, [.. sacrifices], result => preview = result);
            return (preview?.status, preview?.newLevel);
        }
    }

    [Fact]
    public void A_fully_evolved_pet_stays_as_it_is_and_its_sale_is_an_achievement()
    {
        var pet = Add(stars: 6, level: 30);
        EvolvePetResult? preview = null;
        pet.CheckEvolve([], result => preview = result);
        Assert.Equal(new EvolvePetResult(EvolvePetResult.Status.CanNotEvolve, 30, 6, pet.levelCap), preview);

        List<SellPetResult.Status> sales = [];
        var star = Add(stars: 5);
        // The same pet is sold twice. The second sale finds it gone, and the achievement must
        // count 1 and not 2.
        foreach (var _ in (int[])[1, 2])
            Pets.Sell(star, result => sales.Add(result.status));
        Assert.Equal([SellPetResult.Status.Successful, SellPetResult.Status.Unknown], sales);
        Assert.Equal(
            1,
            Data.achievementData.achievements?.First(detail =>
                detail.GetAchievementInfo()?.type == AchievementValueType.SellPet5Stars
            ).currentValue
        );
    }

    [Fact]
    public void The_book_gains_the_kinds_of_an_update_in_order_and_loses_food()
    {
        var book = Data.vudidoduData;
        // The spread makes a copy, which is needed because the next line removes the fourth and
        // fifth kinds from the original list.
        List<PetType> all = [.. book.globalVudidoduInfo!];
        book.globalVudidoduInfo!.RemoveRange(3, 2);
        book.myVudidodu = [PetType.PetFoodExp, all[0]];
        book.CheckForNewPet();
        // The two kinds must come back at their old places, as this comparison minds the order.
        Assert.Equal(all, book.globalVudidoduInfo);
        Assert.Equal([all[0]], book.myVudidodu);
    }

    [Fact]
    public void A_reroll_draws_a_skill_that_the_pet_lacks()
    {
        var pool = Add().myInfo.poolSkill;
        // The pet knows all but the last skill of the pool, so the draw has one possible outcome.
        var (pet, spare) = (AddKnowing(pool.Count - 1), Add());
        Player.gold = 100_000;

        pet.RerollPassiveSkill(pet.passiveSkills[0], spare, null);

        Assert.Equal((pool[^1], pool[^1]), (pet.passiveSkills[0].myType, pet.passiveSkills[0].myInfo?.myType));
        Assert.Equal((0, 1), (Player.gold, pet.numberOfReroll));
        Assert.DoesNotContain(spare, Pets.listPetDetail);
    }

    [Fact]
    public void A_reroll_with_nothing_to_draw_costs_nothing()
    {
        // Take accepts a count beyond the end and gives the whole pool, so no skill is left to
        // draw.
        var (pet, spare) = (AddKnowing(int.MaxValue), Add());
        Player.gold = 100_000;
        RerollPassiveSkillPetResult? outcome = null;

        pet.RerollPassiveSkill(pet.passiveSkills[0], spare, (result, _) => outcome = result);

        Assert.Equal(RerollPassiveSkillPetResult.Status.NoSkillLeftToLearn, outcome?.status);
        Assert.Equal(100_000, Player.gold);
        Assert.Contains(spare, Pets.listPetDetail);
    }

    [Fact]
    public void A_skill_that_the_kind_no_longer_learns_gives_way_to_one_that_counts_twice()
    {
        var (pet, spare) = (Add(type: PetType.Pet_30), Add());
        // The pet knows each type of its pool once, plus SwiftHands from outside it. Nothing new
        // is left, so the reroll can succeed only if a type listed twice in the pool may be
        // learned a second time.
        pet.passiveSkills = [.. pet.myInfo.poolSkill.Distinct().Append(SkillType.SwiftHands).Select(Knowing(pet))];
        Player.gold = 100_000;

        pet.RerollPassiveSkill(pet.passiveSkills[^1], spare, null);

        Assert.Contains(pet.passiveSkills[^1].myType, pet.myInfo.poolSkill);
    }

    /// <summary>
    /// Puts the pet into the inventory and then sets its level directly, which spends nothing and
    /// checks no cap.
    /// </summary>
    private static PetDetail Add(int stars = 1, int level = 1, PetType type = PetType.Pet_00)
    {
        var pet = Pets.AddNewPet(type, stars);
        pet.level = level;
        return pet;
    }

    /// <summary>
    /// Gives the first skills of the pet's own pool, all at level 1, and replaces whatever it knew.
    /// A count above the pool's size gives the whole pool.
    /// </summary>
    private static PetDetail AddKnowing(int skillCount)
    {
        var pet = Add();
        pet.passiveSkills = [.. pet.myInfo.poolSkill.Take(skillCount).Select(Knowing(pet))];
        return pet;
    }

    /// <summary>
    /// The second parameter makes Select pass the position as well, so each skill gets its index in
    /// the list along with its owner's id.
    /// </summary>
    private static Func<SkillType, int, PassiveSkillDetail> Knowing(PetDetail pet) =>
        (type, index) => new(pet.id, new WSPassiveSkillDetail { type = type, level = 1 }, index);
}
