/*
 * Most tests here spoil the live objects behind Data and Player, call RestartGame to put them
 * through a save and a load, and check what comes back. Numbers out of range are clamped, and
 * emptied lists and offers are filled again. Owned things of an unknown kind are set aside in
 * separate lists and return once their kind is known. The other tests feed bad JSON or remote
 * values straight to the reader or the feature that uses them. The number 7777 serves throughout
 * as a kind that the game does not know.
 */
using System.Text.Json.Nodes;

namespace Vortelin.Tests;

/// <summary>Values that no game writes, but a damaged file or remote value may hold.</summary>
public sealed class SaveRepairTests : GameTest
{
    [Fact]
    public void Levels_and_places_out_of_range_are_brought_back_into_it()
    {
        var pet = PetCheats.Add(kind: 6, stars: 3, level: int.MinValue);
        pet.levelEvolution = int.MaxValue;
        Data.mountData.listMountDetail[0].level = int.MaxValue;
        (Data.storyModeData.currentMap, Data.storyModeData.lastCurrentStage) = (-1, int.MinValue);
        (Player.seasonPassData.maxStep, Player.seasonPassData.currentStep) = (0, -1);
        // Emptied lists count as damage too: the wheel's rewards and the shop's items must come
        // back filled.
        Data.luckyWheelData.rewards.Clear();
        Data.storyModeData.stars[0] = int.MaxValue;
        Data.shopData.dailyShopV2.items[0].listItems.Clear();
        Player.piggyLevelIndex = Data.dailyLoginRewardData.numberOfRewardReceived = -1;
        Data.shopData.superBonusData.numberOfRewardCollected = -1;

        RestartGame();

        // The object from before the restart is no longer the one in the save, so the pet is
        // looked up again at the end of the list.
        pet = Data.petData.listPetDetail[^1];
        // The level is raised to its lower bound of 1, and the evolution is cut to the number of
        // models that this pet has.
        Assert.Equal((1, pet.myInfo.models.Count), (pet.level, pet.levelEvolution));
        Assert.Equal(MountData.levelMax, Data.mountData.listMountDetail[0].level);
        Assert.Equal((0, 0), (Data.storyModeData.currentStage, Data.storyModeData.lastCurrentStage));
        // A maxStep of 0 goes back to 30 instead of to the nearest valid number, while currentStep
        // is merely raised to 0.
        Assert.Equal((30, 0), (Player.seasonPassData.maxStep, Player.seasonPassData.currentStep));
        Assert.False(Data.shopData.superBonusData.CanPick);
        // The overlarge entry ends up counting for three stars, and the total does not overflow.
        Assert.Equal(3, Data.storyModeData.GetTotalStars());
        Assert.NotEmpty(Data.shopData.dailyShopV2.items[0].listItems);
        Assert.Equal((0, 0), (Player.piggyLevelIndex, Data.dailyLoginRewardData.numberOfRewardReceived));
        Assert.NotEmpty(Data.luckyWheelData.rewards);
    }

    [Fact]
    public void A_wheel_whose_slots_are_not_the_tables_is_drawn_anew()
    {
        Data.luckyWheelData.listSlotIndex[8] = -1;

        RestartGame();

        Assert.DoesNotContain(-1, Data.luckyWheelData.listSlotIndex);
    }

    [Theory]
    [InlineData("_today")]
    [InlineData("_thisWeek")]
    [InlineData("_thisMonth")]
    public void A_calendar_at_the_end_of_time_starts_again(string field)
    {
        // A Wednesday, so the expected week starts on Monday 8 March and the month on the 1st.
        var now = new DateTime(2027, 3, 10, 15, 0, 0);
        var save = JsonNode.Parse(JsonFieldOnlyMapper.ToJson(new CalendarData().At(now)))!.AsObject();
        // The last second that DateTime can hold in the save's format, where adding even one day
        // would throw. One field is spoilt at a time, and all three dates are checked, so the
        // repair must leave the calendar consistent.
        save[field] = "12/31/9999 23:59:59";
        var calendar = JsonFieldOnlyMapper.ToObject<CalendarData>(save.ToJsonString());

        calendar.At(now);

        Assert.Equal(
            (new DateTime(2027, 3, 10), new DateTime(2027, 3, 8), new DateTime(2027, 3, 1)),
            (calendar.Today, calendar.ThisWeek, calendar.ThisMonth)
        );
    }

    [Fact]
    public void A_null_in_a_list_of_lists_is_dropped()
    {
        // The outer list keeps its one week; the null inside goes, which leaves that week empty.
        var missions = JsonFieldOnlyMapper.ToObject<MissionData>("""{"_currentWeeklyMissions":[[null]]}""");

        Assert.Empty(missions.currentWeeklyMissions[0]);
    }

    [Fact]
    public void A_banner_leaves_out_a_pet_of_an_unknown_kind()
    {
        // Of the two ids, 91 names a known pet and 7777 does not, so one entry is left.
        var value = ServiceJson.Read<FirebaseBannerValue>(
            """{"timeStart":"2027-03-01T00:00:00Z","listDrones":[{"drone_id":7777},{"drone_id":91}]}"""
        );

        Assert.Single(new BannerData(value).ListDronesBanner);
    }

    [Fact]
    public void What_is_of_an_unknown_kind_waits_in_the_save_for_a_version_that_has_it()
    {
        var (pets, mounts, bag) = (Data.petData, Data.mountData, Data.inventoryData);
        var (pet, mount) = (PetCheats.Add(kind: 6, stars: 3, level: 5), mounts.listMountDetail[3]);
        // The piece is worn by the mount through its id, so the test can also show that this link
        // survives while both are set aside.
        var piece = new EquipmentItemData { infoId = ItemInfo.ItemID.Equipment_Weapon_03 };
        bag.AddEquipment(piece);
        mount.ForcedSummon();
        mount.weaponId = piece.id;
        (pets.currentPetOnLeftDetail, mounts.currentMountDetail) = (pet, mount);
        // Kept to give each thing its real kind back later, as a newer version would recognise it.
        var kinds = (pet.petType, mount.mountType, piece.infoId);
        (pet.petType, piece.infoId) = ((IPetInfo.PetType)7777, (ItemInfo.ItemID)7777);
        mount.mountType = mounts.currentMountType = (IMountInfo.MountType)7777;

        RestartGame();
        (pets, mounts, bag) = (Data.petData, Data.mountData, Data.inventoryData);
        // With its kind unknown, the current mount falls back to Brivel_00. The left pet has no
        // such fallback and becomes null.
        Assert.Equal(IMountInfo.MountType.Brivel_00, mounts.currentMountDetail?.mountType);
        Assert.True(pets.currentPetOnLeftDetail == null && pets.listPetDetail.Count == 0 && bag.equipments.Count == 0);

        // Any mount of the same kind is taken out first, so that the one set aside returns without
        // a rival.
        mounts.listMountDetail.RemoveAll(other => other.mountType == kinds.mountType);
        pets.petsOfUnknownKinds[0].petType = kinds.petType;
        mounts.mountsOfUnknownKinds[0].mountType = kinds.mountType;
        bag.equipmentsOfUnknownKinds[0].infoId = kinds.infoId;
        RestartGame();

        // Level 5 shows that this is the pet from the start and not a fresh one.
        Assert.Equal(
            (kinds.petType, 5),
            Data.petData.listPetDetail.Select(back => (back.petType, back.level)).Single()
        );
        // The weapon is found through the mount, which proves that both came back and that
        // weaponId still matches.
        Assert.Equal(kinds.infoId, Data.mountData.GetMountDetail(kinds.mountType)?.weaponData?.infoId);
    }

    [Fact]
    public void A_mail_whose_reward_is_of_an_unknown_kind_can_be_claimed_once_a_version_has_it()
    {
        WSRewardData[] rewards =
        [
            WSRewardData.OfPet(new() { petType = IPetInfo.PetType.Pet_15, levelEvolution = 3 }),
            WSRewardData.OfEquipment(new() { infoId = ItemInfo.ItemID.Equipment_Weapon_03 }),
            new(ItemInfo.ItemID.gold, 7),
        ];
        UtilitiesForWebserviceOffline.CreateMail(rewards, MailDetail.MailType.Event);
        // The kinds change only after the mails exist, so the test relies on the mails holding
        // these same reward objects.
        rewards[0].pet!.petType = (IPetInfo.PetType)7777;
        rewards[1].equipment!.infoId = rewards[2].item!.infoId = (ItemInfo.ItemID)7777;
        // Loops over a copy, because claiming may change listMails. A refused claim must report a
        // status other than the default and leave its mail in place.
        foreach (var mail in Data.mailBoxData.listMails.ToList())
            Data.mailBoxData.ClaimMail(mail, result => Assert.NotEqual(default, result.status));
        Assert.Equal(3, Data.mailBoxData.listMails.Count);

        RestartGame();
        Assert.Empty(Data.mailBoxData.listMails);
        // One mail of the three gets a known kind again, so exactly one returns to the list.
        Data.mailBoxData.mailsOfUnknownKinds[0].reward!.pet!.petType = IPetInfo.PetType.Pet_15;
        RestartGame();
        Assert.Equal(IPetInfo.PetType.Pet_15, Assert.Single(Data.mailBoxData.listMails).reward?.AsPet?.petType);
    }

    [Fact]
    public void What_another_version_had_on_offer_gives_way_to_what_this_one_knows()
    {
        const ItemInfo.ItemID unknown = (ItemInfo.ItemID)7777;
        // Offers are not owned by the player, so they are replaced at once and not set aside. The
        // nine tickets are owned, and must outlast the reward next to them.
        Data.shopData.dailyShopV2.items[0].listItems[0] = new(unknown, 1);
        (Data.shopData.superBonusData.ticket, Data.shopData.superBonusData.rewards[0].rewardData) = (
            9,
            new(unknown, 1)
        );
        Data.luckyWheelData.rewards[0].infoId = unknown;
        Data.dungeonTowerOfTrialsData.listMapId[0] = 7777;

        RestartGame();

        Assert.True(RewardRules.Knows(Data.shopData.dailyShopV2.items[0].listItems[0]!));
        Assert.True(RewardRules.Knows(Data.shopData.superBonusData.rewards[0].rewardData!));
        Assert.Equal(9, Data.shopData.superBonusData.ticket);
        Assert.NotEqual(unknown, Data.luckyWheelData.rewards[0].infoId);
        Assert.NotEmpty(Data.dungeonTowerOfTrialsData.listMapInfo);
    }

    [Fact]
    public void A_prize_of_an_unknown_kind_stays_out_of_the_save()
    {
        Data.petData.AddNewPet(new PetDetail { petType = (IPetInfo.PetType)7777 });
        Data.inventoryData.AddEquipment(new EquipmentItemData { infoId = (ItemInfo.ItemID)7777 });

        RestartGame();

        // Shows that the load ran to its end in spite of the two unknown prizes.
        Assert.True(DataManager.isInited);
        Assert.True(WSRewardData.OfPet(new() { petType = (IPetInfo.PetType)7777 }).IsEmpty);
    }

    [Fact]
    public void An_absurd_gold_multiplier_is_capped()
    {
        SetRemoteValues("""{ "gold_drop_multiplier": 2147483647 }""");

        // The multiplier is read after the battle is ready for touch, so that the launch has had
        // its chance to apply the remote value.
        new BattlePlan().Launch();
        RunUntil(() => BattlePlan.IsReadyForTouch);

        Assert.InRange(ItemManager.goldDropMultiplier, 1, 20);
    }

    [Fact]
    public void A_season_whose_title_has_no_text_takes_the_usual_one()
    {
        var info = GameInformation.instance;
        // The entry is for the season now running, so it is the one looked up, and its title "x"
        // has no text.
        info.MiniFortuneTreeConfig.SeasonConfigs =
        [
            new() { Season = Data.FortuneTreeOperatingSeason, AliasTitle = "x" },
        ];

        Assert.True(Loc.Has(info.GetFortuneTreeTitle()));
    }

    [Fact]
    public void An_empty_reward_is_not_shown()
    {
        // A popup on show would keep the routine waiting, so a routine that has already ended
        // means that none was opened.
        var showing = Scheduler.Run(PopupManager.Instance.ShowInTurn([new WSRewardData()]));

        Assert.False(showing.IsRunning);
    }

    [Theory]
    [InlineData("[null]")]
    [InlineData("[{}]")]
    public void A_pending_purchase_that_names_nothing_is_passed_over(string json)
    {
        // Written before the restart, so that the new run finds it. The five seconds then give a
        // popup time to appear.
        File.WriteAllText(Path.Combine(DataFolder, "pending-purchases.json"), json);

        RestartGame();
        RunSeconds(5);

        Assert.Null(TopPopup);
    }
}
