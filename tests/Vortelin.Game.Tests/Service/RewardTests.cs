/*
 * Covers how rewards are made, opened, claimed, mailed and shown, mostly through
 * UtilitiesForWebserviceOffline, whose methods are imported statically. A reward is created as
 * WSRewardData, then either credited to the player's data, opened into pets or gear, or put in a
 * mail to be claimed later. Tests count pets, pieces and mails before and after, since the game
 * starts with data of its own. Several depend on StackChests, which decides whether a chest is
 * kept as an item or opened at once, and on routines that credit everything before their first
 * wait.
 */
using static Vortelin.Game.ItemInfo.ItemID;
using static Vortelin.Game.UtilitiesForWebserviceOffline;

namespace Vortelin.Tests;

public sealed class RewardTests : ServiceTest
{
    /// <summary>
    /// Starts each test with an empty mailbox, so that counts and sums over Mails see only what the
    /// test itself causes.
    /// </summary>
    public RewardTests() => Mails.Clear();

    private static List<MailDetail> Mails => Data.mailBoxData.listMails;

    [Fact]
    public void Eggs_opened_in_a_row_are_credited_together_and_shown_one_at_a_time()
    {
        var petsBefore = Data.petData.listPetDetail.Count;
        // StartRoutine runs the routine up to its first wait, so both pets must be there before a
        // single frame has passed. Showing the eggs comes later and credits nothing.
        var opening = ApplicationManager.instance.StartRoutine(OpenRewards(petEgg1, 2));

        Assert.Equal(2, Data.petData.listPetDetail.Count - petsBefore);
        for (var egg = 1; egg <= 2; egg++)
        {
            RunSeconds(3);
            // Three seconds are not enough to end the routine: it waits for the player to dismiss
            // each egg, here with the back button.
            Assert.True(opening.IsRunning);
            PressBack();
            RunFrames(3);
        }
        Assert.False(opening.IsRunning);
    }

    [Fact]
    public void An_egg_can_be_opened_alone()
    {
        var petsBefore = Data.petData.listPetDetail.Count;
        ApplicationManager.instance.StartRoutine(OpenRewardSingle(petEgg1));
        Assert.Equal(1, Data.petData.listPetDetail.Count - petsBefore);
    }

    [Fact]
    public void What_an_event_features_grows_likelier_until_it_is_drawn()
    {
        // The base weight of this pet is 0 and every miss adds 1e9, so it can't be drawn at first
        // and is all but certain after one miss. The weapon in the next record works the same way.
        var pets = LiveEvents.Record<MetaEvent_21_Data>(
            IEventData.Type.MetaEvent_21,
            """{ "overridenPets": [{ "petType": 7, "weightDelta": 1e9 }] }"""
        );
        var pieces = LiveEvents.Record<MetaEvent_22_Data>(
            IEventData.Type.MetaEvent_22,
            """{ "overridenEquipments": [{ "equipmentType": 105, "weightDelta": 1e9 }] }"""
        );
        (Data.metaEvent_21_Data, Data.metaEvent_22_Data) = (pets, pieces);
        // The events have to be available for their weights to count in a draw.
        pets.available = pieces.available = true;

        for (var roll = 0; roll < 4; roll++)
        {
            var pet = CreateRewardsWhenBuyEgg(petEgg2, null, false).Single().AsPet?.petType;
            var piece = CreateRewardsWhenBuyEgg(equipmentEgg2, null, false).Single().AsEquipment?.infoId;
            // The draws alternate: roll 0 misses and raises the weight, roll 1 hits and resets it,
            // then roll 2 misses and roll 3 hits.
            Assert.Equal(
                (roll % 2 == 1, roll % 2 == 1),
                (pet == IPetInfo.PetType.Pet_06, piece == Equipment_Weapon_05)
            );
        }
        // The last roll was a hit, so the miss count is back at 0 and the weight at its base.
        Assert.Equal("Pet_06 (0 (count=0, base=0, delta=1E+09) ", new RewardCollectInfo().GetPetWeightData());
    }

    [Theory]
    [InlineData(WSRewardData.RewardType.item)]
    [InlineData(WSRewardData.RewardType.pet)]
    [InlineData(WSRewardData.RewardType.equipment)]
    public void A_reward_starts_with_the_empty_record_of_its_kind(WSRewardData.RewardType kind)
    {
        var reward = new WSRewardData(kind);
        // The records are tried in a fixed order, so a pet reward that also held an item record
        // would answer "item" and fail. Mount is what remains when the other three are null.
        Assert.Equal(
            kind,
            reward.item != null ? WSRewardData.RewardType.item
                : reward.pet != null ? WSRewardData.RewardType.pet
                : reward.equipment != null ? WSRewardData.RewardType.equipment
                : WSRewardData.RewardType.mount
        );
    }

    [Theory]
    [InlineData(200, 200, 100)]
    [InlineData(20, 20, 20)]
    public void A_picture_takes_a_height_and_keeps_its_proportions(float height, float free, float clamped)
    {
        var picture = Kit.Icon(UiIcon.Gold);
        // The picture is half as wide as it is high. At height 200 it becomes 100 by 200 when
        // free, but the clamped version stops at its own height of 100 and stays 50 by 100. At
        // height 20 both give 10 by 20.
        picture.Sprite = Sprite.FromDrawing(new(0, 0, 50, 100), _ => { });
        SetNativeSizeByHeight(picture, height);
        Assert.Equal(new Vector2(free / 2, free), picture.Rect.Size);
        SetClampedNativeSizeByHeight(picture, height);
        Assert.Equal(new Vector2(clamped / 2, clamped), picture.Rect.Size);
    }

    [Fact]
    public void Every_egg_and_chest_opens_into_its_kind_of_reward()
    {
        ItemInfo.ItemID[] eggs =
        [
            petEgg1,
            petEgg2,
            petLegendaryEgg,
            petEggFire,
            petEggWood,
            petEggWater,
            Glowbit,
            Dadovuv,
        ];
        ItemInfo.ItemID[] chests = [equipmentEgg1, equipmentEgg2, equipmentLegendaryEgg];

        // Each egg is opened twenty times in one go, so a kind that only sometimes yields
        // something other than a pet would probably show.
        Assert.All(
            eggs,
            egg => Assert.Equal(20, GetOpenRewardDatas(new(egg, 20)).Count(reward => reward.AsPet != null))
        );
        Assert.All(
            chests,
            chest => Assert.Equal(20, GetOpenRewardDatas(new(chest, 20)).Count(reward => reward.AsEquipment != null))
        );
        Assert.All(
            [petEgg3, equipmentEgg3, shipShardChest1],
            sold => Assert.NotEmpty(CreateRewardsWhenBuyEgg(sold, null, false))
        );
        // Nest eggs need the mount type besides the egg, so they go through a method of their own.
        Assert.All(
            [silverEgg, goldEgg, MagicalEgg, SuperMagicalEgg],
            egg =>
                Assert.NotEmpty(
                    CreateRewardsWhenOpenEgg(new() { egg = egg, mountType = IMountInfo.MountType.Brivel_01 }, null)
                )
        );
        // Something that isn't a chest opens into an empty list, not into an error. The same goes
        // for a nest egg passed to the method for bought eggs.
        Assert.Empty(GetOpenRewardDatas(new(gold, 3)));
        Assert.Empty(CreateRewardsWhenBuyEgg(silverEgg, null, true));
    }

    [Fact]
    public void New_pets_and_pieces_get_a_different_skill_or_stat_for_each_star()
    {
        var pet = CreateNewPetDetail(IPetInfo.PetType.Pet_00, 3);
        var food = CreateNewPetDetail(IPetInfo.PetType.PetFoodSkill, 3);
        var piece = CreateNewEquipmentDetail(Equipment_Weapon_00, Rarity.Legendary);

        // Three stars mean three different skills. Counting by type catches a skill that was drawn
        // twice.
        Assert.Equal((1, 3), (pet?.level, pet?.passiveSkills.DistinctBy(skill => skill.type).Count()));
        // This kind of pet is made to be used up on others: it arrives at level 30 and has no
        // skills, whatever its stars.
        Assert.Equal((30, 0), (food?.level, food?.passiveSkills.Count));
        Assert.Equal(4, piece?.substats.DistinctBy(stat => stat.id).Count());
        // Gold is no piece of equipment, so there is nothing to create and the answer is null.
        Assert.Null(CreateRewardEquipment(gold, Rarity.Common));
    }

    [Theory]
    [InlineData(petEgg2)]
    [InlineData(equipmentEgg2)]
    public void The_highest_guarantee_due_is_honoured_first(ItemInfo.ItemID chest)
    {
        // Draws one reward and returns its stars. Pets carry the number directly; for gear the
        // rarity's number is one below the star, hence the + 1.
        int Roll(bool counts)
        {
            var reward = Assert.Single(
                CreateRewardsWhenBuyEgg(chest, RandomProvider.Stream(RandomProvider.ShopEgg), counts)
            );
            return reward.AsPet?.levelEvolution ?? (int)(reward.equipment?.rarity ?? Rarity.None) + 1;
        }
        var four = new ChestGuaranteeByStarData
        {
            itemID = chest,
            star = 4,
            openNeed = 10,
            currentCounter = 9,
        };
        // Both counters stand one short of their need, 9 of 10 and 49 of 50, so the next counted
        // roll makes both guarantees due at once.
        var five = new ChestGuaranteeByStarData
        {
            itemID = chest,
            star = 5,
            openNeed = 50,
            currentCounter = 49,
        };
        Data.shopData.chestGuaranteeByStarDatas = [four, five];

        Roll(counts: false);
        // A roll that doesn't count leaves both counters alone.
        Assert.Equal((9, 49), (four.currentCounter, five.currentCounter));
        // The tuple is evaluated from left to right, so the counters are read after the roll. The
        // five-star guarantee wins and goes back to 0, while the other one moves on to 10 and
        // stays due.
        Assert.Equal((5, 10, 0), (Roll(counts: true), four.currentCounter, five.currentCounter));
        // Now the four-star guarantee is paid out and reset, and the five-star counter begins
        // again at 1.
        Assert.Equal((4, 0, 1), (Roll(counts: true), four.currentCounter, five.currentCounter));
    }

    [Theory]
    [InlineData(false, 3)]
    [InlineData(true, 1)]
    public void A_claim_credits_everything_in_its_first_step(bool stacksChests, int newPets)
    {
        // Opened at once, the two eggs and the Glowbit make three pets. When chests stack, the two
        // eggs stay in the inventory and only the Glowbit becomes a pet.
        StackChests(stacksChests);
        var (goldBefore, petsBefore) = (Player.gold, Data.petData.listPetDetail.Count);

        // The test runs no frames after this, so whatever it finds below was credited before the
        // routine's first wait.
        Scheduler.Run(
            ClaimReward(
                [
                    new(gold, 100),
                    new(petEgg2, 2),
                    new(Glowbit, 1),
                    new(RandomSoulStone, 5),
                    CreateRewardMount(IMountInfo.MountType.Brivel_02, null),
                ],
                MailDetail.MailType.Event
            )
        );

        Assert.Equal((100, newPets), (Player.gold - goldBefore, Data.petData.listPetDetail.Count - petsBefore));

        // The picker has opened, and put the random stones on its first choice; the mount gave nothing.
        Assert.Equal(5, Data.mountData.listMountDetail.Sum(mount => mount.soulStone));
    }

    [Fact]
    public void What_the_inventory_cannot_keep_is_opened_and_what_nothing_knows_is_reported()
    {
        StackChests(false);
        var (pets, pieces) = (Data.petData.listPetDetail.Count, Data.inventoryData.equipments.Count);

        // Glowbit5 gives two pets and PetRare10 one, the three chests give three pieces, and
        // socialEgg gives nothing.
        Data.inventoryData.AddStackableItem(Glowbit5, 2);
        Data.inventoryData.AddStackableItem(PetRare10, 1);
        Data.inventoryData.AddStackableItem(equipmentEgg1, 3);
        Data.inventoryData.AddStackableItem(socialEgg, 1);

        Assert.Equal((pets + 3, pieces + 3), (Data.petData.listPetDetail.Count, Data.inventoryData.equipments.Count));
        Assert.Equal(2, Data.petData.listPetDetail.Count(pet => pet.levelEvolution == 5));
        // An item that can be neither kept nor opened is recorded as a defect that names it, and
        // nothing is thrown at the caller.
        Assert.Contains("socialEgg", Assert.Single(TakeDefects()).Message);
    }

    [Theory]
    [InlineData(0, 3)]
    [InlineData(1, 2)]
    [InlineData(3, 0)]
    public void Nest_eggs_that_find_no_slot_are_mailed(int freeSlots, int mailed)
    {
        // Three eggs are claimed with 0, 1 or 3 places free. With one free, one egg goes into the
        // nest and two are mailed.
        FillNest(freeSlots);

        Scheduler.Run(ClaimReward([new(goldEgg, 3)], MailDetail.MailType.League));

        Assert.Equal(3 - mailed, Data.inventoryData.eggStoreData.slots.Count(slot => slot.egg == goldEgg));
        // Each leftover egg gets a mail of its own, with quantity 1 and the mail type that the
        // claim was made with.
        Assert.Equal(
            mailed,
            Mails.Count(mail => mail.kind == MailDetail.MailType.League && mail.reward?.QuantityOf(goldEgg) == 1)
        );
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Each_vip_level_reached_mails_its_gifts_once(bool throughClaim)
    {
        var levels = Info.vipInfo.levels;
        // Read before any points are added, because reaching a level also raises the stamina.
        var staminaBefore = Player.staminaInfo.stamina;

        if (throughClaim)
            Scheduler.Run(ClaimReward([new(vipPoint, levels[2].vipPoint)], MailDetail.MailType.Event));
        else
            Assert.True(AddVipPointAndCheckHasReward(levels[2].vipPoint));
        // One point more reaches no new level. The call says so, and the sums below would be too
        // high if it mailed the gifts again.
        Assert.False(AddVipPointAndCheckHasReward(1));

        Assert.Equal(2, Player.vipData.vipLevel);
        // The points skip straight to level 2, yet the gifts of level 1 have to be mailed too.
        Assert.Equal(
            levels[1].gift.Concat(levels[2].gift).Sum(gift => gift.quantity),
            Mails.Sum(mail => mail.reward?.item?.quantity)
        );
        // The stamina grows by the difference between the bonus of the level reached and that of
        // the starting level.
        Assert.Equal(
            levels[2].staminaLimitBonus - levels[0].staminaLimitBonus,
            Player.staminaInfo.stamina - staminaBefore
        );
    }

    [Fact]
    public void Each_kind_of_reward_says_what_it_is()
    {
        var pet = CreateRewardPet(IPetInfo.PetType.Pet_05, 1);
        var piece = CreateRewardEquipment(Equipment_Weapon_03, Rarity.Rare);
        (WSRewardData? Reward, string Name)[] rewards =
        [
            (new(gold, 5), RewardLook.NameOf(Info.GetItemInfo(gold)!)),
            (pet, Info.GetPetInfo(IPetInfo.PetType.Pet_05)!.petName),
            (piece, RewardLook.NameOf(Info.GetItemInfo(Equipment_Weapon_03)!)),
        ];
        foreach (var (reward, name) in rewards)
        {
            ShowItemInfo(reward!);
            RunSeconds(1);
            Assert.True(Shows(name), name);
            // Closes the popup before the next reward is shown, so that a name left on the screen
            // can't satisfy the next check.
            PopupManager.Instance.UnActiveAllPopups();
        }
    }

    [Fact]
    public void Pets_and_gear_are_claimed_mail_by_mail()
    {
        CreateMail(CreateRewardPet(IPetInfo.PetType.Pet_05, 2)!, MailDetail.MailType.Event);
        CreateMail(CreateRewardEquipment(Equipment_Weapon_03, Rarity.Rare)!, MailDetail.MailType.Event);

        // Bulk claiming has to be unavailable while the mailbox holds only pets and gear.
        Assert.False(Data.mailBoxData.canClaimAll);
        // Claiming takes the mail out of the list, which would break a loop over the list itself,
        // so the loop runs over a copy.
        foreach (var mail in Mails.ToList())
            Data.mailBoxData.ClaimMail(mail, _ => { });

        Assert.Empty(Mails);
        var (pet, piece) = (Data.petData.listPetDetail[^1], Data.inventoryData.equipments[^1]);
        Assert.Equal((IPetInfo.PetType.Pet_05, 2), (pet.petType, pet.levelEvolution));
        Assert.Equal((Equipment_Weapon_03, Rarity.Rare), (piece.infoId, piece.rarity));
    }

    [Fact]
    public void Claiming_all_mails_merges_currencies_and_leaves_what_is_worth_opening()
    {
        // A list is spread over mails by CreateMail; the two petEgg1, for example, end up in two
        // mails of one egg each.
        CreateMail(
            [
                new(gold, 100),
                new(gold, 50),
                new(Shard_Riroravu_03, 5),
                new(Shard_Riroravu_03, 5),
                new(petEgg1, 2),
                WSRewardData.OfPet(new() { petType = IPetInfo.PetType.PetFoodExp }),
            ],
            MailDetail.MailType.Event
        );
        CreateMail(new WSRewardData(gold, 1), MailDetail.MailType.Message);

        var reply = Ask<WSClaimAllRewardsMailBoxResponse>(Service.ClaimAllMailBoxRewards);

        // Describe joins the type and the quantity: the two gold rewards have merged into 150,
        // while the shards stay two rewards of 5. PetFoodExp is a pet and has no item quantity, so
        // nothing follows its name.
        Assert.Equal(
            ["gold150", "Shard_Riroravu_035", "Shard_Riroravu_035", "PetFoodExp"],
            reply.rewards.Select(Describe)
        );
        // Left behind are the two eggs, which the player should open one by one, and the gold in
        // the mail of type Message.
        Assert.Equal(["petEgg11", "petEgg11", "gold1"], Mails.Select(mail => Describe(mail.reward)));
    }

    [Theory]
    [InlineData(petEgg1, true, WSRewardData.RewardType.item)]
    [InlineData(petEgg1, false, WSRewardData.RewardType.pet)]
    [InlineData(equipmentEgg2, false, WSRewardData.RewardType.equipment)]
    [InlineData(petLegendaryEgg, true, WSRewardData.RewardType.pet)]
    [InlineData(shipShardChest1, false, WSRewardData.RewardType.item)]
    public void Mails_and_shops_open_a_chest_unless_it_stacks(
        ItemInfo.ItemID chest,
        bool stacksChests,
        WSRewardData.RewardType type
    )
    {
        // The setting applies to both calls below, which must agree. It doesn't cover everything:
        // the legendary egg becomes a pet even when chests stack, and the ship chest opens into an
        // item either way.
        StackChests(stacksChests);

        Assert.Equal(type, GetRewardFromMailDetail(new(chest, 1))?.type);
        Assert.Equal(type, Ask<WSBuyDailyShopResponse>(done => Service.BuyBossRaidItem(new(chest, 1), done)).item.type);
    }

    /// <summary>
    /// A claim puts nest eggs in a slot or a mail, but bought in this shop they come as the
    /// finished pet.
    /// </summary>
    [Theory, InlineData(silverEgg), InlineData(SuperMagicalEgg)]
    public void The_raid_s_shop_sells_eggs_hatched(ItemInfo.ItemID egg) =>
        Assert.NotNull(Ask<WSBuyDailyShopResponse>(done => Service.BuyBossRaidItem(new(egg, 1), done)).item.AsPet);

    [Fact]
    public void Every_third_level_brings_a_rarity_and_a_stat()
    {
        var piece = new EquipmentItemData(CreateNewEquipmentDetail(Equipment_Weapon_00, Rarity.Uncommon) ?? new());
        // The values are copied here, because RaiseLevel changes the piece itself and the growth
        // is measured against them at the end.
        var (primary, firstStat) = (piece.primaryStat.value, piece.substats[0].value);
        var stages = new List<(Rarity, int)>();

        while (piece.level < 12)
        {
            EquipmentGrowth.RaiseLevel(piece);
            // Looks at the piece after levels 3, 6, 9 and 12. An Uncommon piece with one stat is
            // unchanged at 3, and then gains a rarity and a stat at each of the other three,
            // ending Legendary with four.
            if (piece.level % 3 == 0)
                stages.Add((piece.rarity, piece.substats.DistinctBy(stat => stat.id).Count()));
        }

        Assert.Equal([(Rarity.Uncommon, 1), (Rarity.Magical, 2), (Rarity.Rare, 3), (Rarity.Legendary, 4)], stages);
        // Growth contains chance, so the twelve levels are checked as a range: the main stat about
        // doubles, and the first substat grows by a quarter to three quarters.
        Assert.InRange(piece.primaryStat.value / primary, 1.8f, 2.25f);
        Assert.InRange(piece.substats[0].value / firstStat, 1.25f, 1.75f);
    }

    [Fact]
    public void Every_level_of_a_piece_that_makes_immune_raises_another_stat()
    {
        var piece = new EquipmentItemData(CreateNewEquipmentDetail(Equipment_Clothes_04, Rarity.Common) ?? new());
        while (piece.level < 12)
        {
            var before = piece.substats.Sum(stat => stat.value);
            EquipmentGrowth.RaiseLevel(piece);
            // The sum must rise at each single level, so it is compared with the value just before
            // and not with the start. A new stat counts as a gain as well as a raised one.
            Assert.True(piece.substats.Sum(stat => stat.value) > before, $"Level {piece.level} brings nothing.");
        }
    }

    /// <summary>
    /// A null reward or a reward without an item leaves that part of the text empty, so pets and
    /// gear are described by their type alone.
    /// </summary>
    private static string Describe(WSRewardData? reward) => $"{reward?.GetItemTypeStr()}{reward?.item?.quantity}";
}
