namespace Vortelin.Tests;

public sealed class PetScreenTests : MenuTest
{
    private const int SkillFood = (int)IPetInfo.PetType.PetFoodSkill;

    private static PetData Pets => Data.petData;

    private static UIPetList_Controller List =>
        Assert.IsType<UIPetList_Controller>(UIPetList_Manager.instance.controller);

    private static UIPetDetail_Controller Detail =>
        Assert.IsType<UIPetDetail_Controller>(UIPetDetail_Manager.instance.controller);

    private static UIPetDetailUpgrade_Controller Upgrade =>
        Assert.IsAssignableFrom<UIPetDetailUpgrade_Controller>(Detail.upgradeController);

    [Theory]
    [InlineData(UIPetList_Controller.PetsTab)]
    [InlineData(UIPetList_Controller.ShardsTab)]
    public void TheListOpensOnTheTabAskedFor_AndTakingAPetOutKeepsThatTab(int tab)
    {
        var pet = Pets.currentPetOnLeftDetail = PetCheats.Add(6, stars: 1);
        OpenMenu();
        Show(UIKeys.PetList, new PetListUIData { selectedTab = tab });
        List.StartRemovePet(pet);

        Assert.Null(List.petUsingListController.petUsingLeft.petDetail);
        Assert.Equal(tab == UIPetList_Controller.ShardsTab, List.petShardListController != null);
        Assert.Equal(tab == UIPetList_Controller.PetsTab ? [pet] : null, List.petListController?.listPetDetail);
    }

    [Fact]
    public void TheGridPutsLockedPetsFirst_ThenStarsAndLevels_AndKeepsEqualsInOrder()
    {
        var (first, second) = (PetCheats.Add(1, stars: 2), PetCheats.Add(2, stars: 2));
        var (older, strong, locked) = (PetCheats.Add(3, 2, level: 5), PetCheats.Add(4, 5), PetCheats.Add(5, 1));
        locked.isLocked = true;
        Pets.currentPetOnRightDetail = PetCheats.Add(6, stars: 6);
        Assert.Equal([locked, strong, older, first, second], UIPetList_Controller.listPetDetailAll);
    }

    [Fact]
    public void ChangingASlotRefusesFood_AndTheBackKeyLeavesOneStepAtATime()
    {
        var food = PetCheats.Add(SkillFood, stars: 1);
        OpenMenu();
        Show(UIKeys.PetList);
        Finger.Tap(List.petUsingListController.petUsingRight.imageAvatar);
        List.OnClickPet(food);
        Assert.Null(Pets.currentPetOnRightDetail);
        Assert.NotNull(List.petUsingActive);

        GoBack();
        Assert.Null(List.petUsingActive);
        GoBack();
        Assert.Equal("", Hub.TopKey);
        Assert.True(PressBackKeyController.instance.IsOnHomeScreen());
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_pet_joins_without_the_service_only_where_a_slot_is_being_changed(bool isLeft)
    {
        var pet = PetCheats.Add(6, stars: 1);
        OpenMenu();
        Show(UIKeys.PetList);
        RefusingService.Install();
        List.OnClickPetFake(pet);
        Assert.False(Pets.IsInBattleSlot(pet));

        var slots = List.petUsingListController;
        Finger.Tap((isLeft ? slots.petUsingLeft : slots.petUsingRight).imageAvatar);
        List.OnClickPetFake(pet);
        Assert.Same(pet, isLeft ? Pets.currentPetOnLeftDetail : Pets.currentPetOnRightDetail);
        Assert.Null(List.petUsingActive);
    }

    [Fact]
    public void A_queued_list_stays_in_the_queue_while_one_of_its_pets_is_open()
    {
        var pet = PetCheats.Add(6, stars: 1);
        OpenMenu();
        Data.mainMenuDefaultScreen = MainMenuDefaultScene.None;
        Hub.QueueScreen(UIKeys.PetList);
        Hub.CheckFlowQueueNext();
        RunSeconds(1);
        List.OnClickPet(pet);
        RunSeconds(1);
        Assert.True(Hub.IsBusy);

        Shop(() => { });
        Assert.Null(UIPetList_Manager.instance.controller);

        GoBack();
        GoBack();
        Assert.False(Hub.IsBusy);
        Assert.Equal("", Hub.TopKey);
    }

    [Fact]
    public void Pets_and_gold_bought_over_a_screen_count_on_it()
    {
        OpenMenu();
        Show(UIKeys.PetList);
        Shop(() => Array.ForEach([6, 7], kind => PetCheats.Add(kind, stars: 2)));
        Assert.Equal(Pets.listPetDetail, List.petListController?.listPetDetail);

        Player.gold = 0;
        List.OnClickPet(Pets.listPetDetail[0]);
        RunSeconds(1);
        Detail.OnClickButtonRerollSkill(Detail.petDetail.passiveSkills[0]);
        RunSeconds(1);
        Upgrade.StartAddPet(Pets.listPetDetail[1]);
        Player.gold = PetData.GoldNeedToRerollPassiveSkill();
        Hub.UpdateCashValue();
        Assert.True(Upgrade.frame.buttonAccept.Interactable);
    }

    [Fact]
    public void Every_skill_but_the_one_to_reroll_can_be_locked()
    {
        const int lockedSkill = 0;
        var (spare, pet) = (PetCheats.Add(7, stars: 2), Open(PetCheats.Add(6, stars: 2)));
        Player.gold = PetData.GoldNeedToRerollPassiveSkill();
        Detail.OnClickButtonRerollSkill(pet.passiveSkills[1]);
        RunSeconds(1);
        var reroll = Assert.IsType<UIPetDetailUpgrade_SkillReroll_Controller>(Upgrade);
        reroll.StartAddPet(spare);
        reroll.StartChangeLockStatus(lockedSkill);
        RunSeconds(1);
        Assert.True(reroll.frame.buttonAccept.Interactable);
        Assert.Equal(1, reroll.skillsController.amountSkillLocked);

        reroll.StartChangeLockStatus(lockedSkill);
        Assert.Equal([0, 1], reroll.skillsController.listIndexSkillNotLocked.Take(2));
        Assert.False(reroll.skillsController.listSkillRerollEstimateItem[1].viewObject.buttonSkillLock.Interactable);
    }

    [Fact]
    public void The_skill_under_the_frame_is_the_one_that_is_paid_for()
    {
        var pet = Open(PetCheats.Add(6, stars: 2));
        Detail.OnClickButtonRerollSkill(pet.passiveSkills[1]);
        RunSeconds(1);
        var reroll = Assert.IsType<UIPetDetailUpgrade_SkillReroll_Controller>(Upgrade);
        reroll.StartChangeLockStatus(0);
        Assert.Same(pet.passiveSkills[1], reroll.PassiveSkill);

        Finger.Tap(reroll.skillsController.listSkillRerollEstimateItem[0].viewObject.buttonSkill);

        Assert.Same(pet.passiveSkills[0], reroll.PassiveSkill);
        Assert.Equal([0, 1], reroll.skillsController.listIndexSkillNotLocked.Take(2));
        Assert.False(reroll.skillsController.listSkillRerollEstimateItem[0].viewObject.buttonSkillLock.Interactable);
    }

    [Fact]
    public void A_reroll_shows_which_skills_it_may_bring()
    {
        var pet = Open(PetCheats.Add(6, stars: 2));
        Detail.OnClickButtonRerollSkill(pet.passiveSkills[0]);
        RunSeconds(1);
        var shown = Assert.IsType<UIPetDetailUpgrade_SkillReroll_Controller>(Upgrade).possibleSkills;
        Assert.Equal(
            pet.SkillsLeftToLearn().Select(type => GameInformation.instance.GetPetPassiveSkillInfo(type)?.avatar),
            shown.skillListController.listSkill.Where(icon => icon.Node.IsActive).Select(icon => icon.Sprite)
        );
    }

    [Fact]
    public void A_pet_that_knows_every_skill_is_refused_before_a_reroll_asks_for_gold()
    {
        var pet = PetCheats.Add(6, stars: 2);
        var known = pet.myInfo.poolSkill.Distinct().Select(type => new WSPassiveSkillDetail { type = type, level = 1 });
        pet.passiveSkills = [.. known.Select((skill, index) => new PassiveSkillDetail(pet.id, skill, index))];
        Open(pet);
        Player.gold = 0;
        Detail.OnClickButtonRerollSkill(pet.passiveSkills[0]);
        RunSeconds(1);
        Assert.Null(Detail.upgradeController);
        Assert.Contains(PopupManager.Instance.popupsActive, popup => popup is ToastController);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Another_skill_than_the_one_to_reroll_is_given_up_only_after_a_question(bool looksAtAnother)
    {
        var (spare, pet) = (PetCheats.Add(7, stars: 2), Open(PetCheats.Add(6, stars: 2)));
        Player.gold = PetData.GoldNeedToRerollPassiveSkill();
        Detail.OnClickButtonRerollSkill(pet.passiveSkills[1]);
        RunSeconds(1);
        var reroll = Assert.IsType<UIPetDetailUpgrade_SkillReroll_Controller>(Upgrade);
        if (looksAtAnother)
            Finger.Tap(reroll.skillsController.listSkillRerollEstimateItem[0].viewObject.buttonSkill);
        reroll.StartAddPet(spare);

        reroll.OnClickButtonSubmit();
        RunSeconds(1);
        Assert.Equal(looksAtAnother, Pets.listPetDetail.Contains(spare));

        if (looksAtAnother)
            Finger.Tap(Constant.kOk);
        RunSeconds(1);
        Assert.DoesNotContain(spare, Pets.listPetDetail);
    }

    [Fact]
    public void A_kind_without_shards_cannot_be_summoned()
    {
        OpenMenu();
        Show(UIKeys.PetDetail, new PetDetailUIData { petType = (IPetInfo.PetType)6 });
        Assert.False(Detail.statusController.statsController?.buttonSummon.Interactable);
        Assert.Empty(Pets.listPetDetail);
    }

    [Theory]
    [InlineData(UIPetDetail_Controller.LeftSlot)]
    [InlineData(UIPetDetail_Controller.RightSlot)]
    public void A_pet_goes_into_a_slot_and_out_of_it_from_its_own_screen(int slot)
    {
        var pet = Open(PetCheats.Add(6, stars: 1));
        var buttons = Scenes.FindAll<UIPetDetailStatusStats_Controller>().Single().buttonsController;
        (slot == UIPetDetail_Controller.LeftSlot ? buttons.buttonUseLeft : buttons.buttonUseRight).Click();
        Assert.Same(
            pet,
            slot == UIPetDetail_Controller.LeftSlot ? Pets.currentPetOnLeftDetail : Pets.currentPetOnRightDetail
        );
        RunSeconds(1);
        if (UIPetDetail_Manager.instance.controller == null)
            Open(pet);

        Detail.OnClickButtonRemove();
        Assert.False(Pets.IsInBattleSlot(pet));

        Open(pet);
        RefusingService.Install();
        Detail.OnClickButtonUsePetFake(slot);
        Assert.True(Pets.IsInBattleSlot(pet));
    }

    [Theory]
    [InlineData(6, 4, 1, "Sell this pet for")]
    [InlineData(6, 5, 1, "You may want to keep")]
    [InlineData(6, 1, 10, "Sell this pet for")]
    [InlineData(6, 2, 11, "You may want to keep")]
    [InlineData(6, 3, 1, "You may want to keep", 2)]
    [InlineData(6, 1, 1, "You may want to keep", 6, true)]
    [InlineData(SkillFood, 1, 10, "You may want to keep")]
    [InlineData((int)IPetInfo.PetType.PetFoodExp, 3, 30, "Sell this pet for")]
    public void Backing_out_of_the_sale_keeps_the_pet(
        int kind,
        int stars,
        int level,
        string question,
        int starsInTeam = 6,
        bool hasEmptySlot = false
    )
    {
        Pets.currentPetOnLeftDetail = PetCheats.Add(8, starsInTeam);
        Pets.currentPetOnRightDetail = hasEmptySlot ? null : PetCheats.Add(9, stars: 6);
        var pet = Open(PetCheats.Add(kind, stars, level));
        var gold = Player.gold;
        Detail.OnClickButtonSell();
        RunFrames(2);
        Assert.True(Shows(question));
        GoBack();
        Assert.Null(TopPopup);
        Assert.Contains(pet, Pets.listPetDetail);
        Assert.Equal(gold, Player.gold);
    }

    [Theory]
    [InlineData(6, true)]
    [InlineData(SkillFood, false)]
    public void Only_a_pet_can_be_fed_though_food_has_levels_too(int kind, bool canBeFed)
    {
        Open(PetCheats.Add(kind, stars: 4, level: 1));
        Assert.Equal(canBeFed, Detail.Node.GetInChildren<UIPetDetailStatusStats_Controller>()!.buttonFeed.Interactable);
    }

    [Fact]
    public void Each_upgrade_offers_only_its_own_material()
    {
        var (twin, peer, food) = (PetCheats.Add(6, stars: 1), PetCheats.Add(7, stars: 2), PetCheats.Add(SkillFood, 2));
        PetCheats.Add(6, stars: 2).isLocked = true;
        Pets.currentPetOnLeftDetail = PetCheats.Add(6, stars: 2);
        var skill = Open(PetCheats.Add(6, stars: 2)).passiveSkills[0];
        (Action Enter, bool HasHint, PetDetail[] Offered)[] modes =
        [
            (() => Detail.OnClickButtonUpgradeSkill(skill), false, [food, twin]),
            (() => Detail.OnClickButtonRerollSkill(skill), false, [peer]),
            (Detail.OnClickButtonFeed, true, [peer, food, twin]),
            (Detail.OnClickButtonEvolve, true, [peer, food]),
        ];
        foreach (var (enter, hasHint, offered) in modes)
        {
            enter();
            RunSeconds(1);
            Assert.Equal(offered.ToHashSet(), Upgrade.listPetDetail.ToHashSet());
            Upgrade.StartAddPet(null);
            RunSeconds(0.3f);
            Assert.Equal(hasHint, Shows(Loc.Get("MountPetDetail/Please select Riroravu to sacrifice")));
            PopupManager.Instance.UnActiveAllPopups();
            GoBack();
        }
    }

    [Fact]
    public void FeedingTakesNoMoreThanReachesTheCap_AndBlocksInputToItsEnd()
    {
        var (enough, spare) = (PetCheats.Add(1, stars: 3), PetCheats.Add(2, stars: 1));
        var pet = Open(PetCheats.Add(6, stars: 1));
        Player.gold = 200;
        Detail.OnClickButtonFeed();
        RunSeconds(1);
        Upgrade.StartAddPet(spare);
        RunSeconds(0.5f);
        Finger.Tap(Upgrade.frame.petSelectionController.listItemController[0].selectionView.button);
        Assert.Equal([spare, enough], Upgrade.listPetDetail);
        Upgrade.StartAddPet(enough);
        Assert.True(Shows("1,100 experience would be lost"));
        Upgrade.StartAddPet(spare);
        Upgrade.OnClickButtonSubmit();
        RunSeconds(1);
        Finger.Tap(Constant.kOk);
        RunSeconds(3);
        Assert.Null(UiProbe.PointToTap(Detail.viewObject.btnClose));

        RunUntil(() => !ScreenOverlayCanvasManager.Instance.IsVisible());
        Assert.Equal((10, 0), (pet.level, Player.gold));
        Assert.Equal([spare, pet], Pets.listPetDetail);
    }

    [Theory]
    [InlineData(2, 7, 1, false)]
    [InlineData(2, 7, 3, true)]
    [InlineData(2, SkillFood, 1, true)]
    [InlineData(2, (int)IPetInfo.PetType.PetFoodExp, 5, false)]
    [InlineData(5, 7, 4, false)]
    [InlineData(5, 7, 5, true)]
    [InlineData(5, 7, 4, true, 2)]
    [InlineData(5, 7, 4, true, 1, 40)]
    [InlineData(5, 7, 4, true, 1, 1, 1)]
    public void Feeding_a_pet_that_is_worth_more_or_has_five_stars_or_was_improved_asks_first(
        int fed,
        int kind,
        int stars,
        bool asks,
        int skillLevel = 1,
        int level = 1,
        int rerolls = 0
    )
    {
        var meal = PetCheats.Add(kind, stars, level);
        meal.numberOfReroll = rerolls;
        meal.passiveSkills.ForEach(skill => skill.level = skillLevel);
        Open(PetCheats.Add(6, fed));
        Player.gold = 100_000;
        Detail.OnClickButtonFeed();
        RunSeconds(1);
        Upgrade.StartAddPet(meal);

        Upgrade.OnClickButtonSubmit();
        RunSeconds(2);

        Assert.Equal(asks, Pets.listPetDetail.Contains(meal));
        Assert.Equal(asks, Shows("Use it up all the same?"));
    }

    [Theory]
    [InlineData(3, false, true)]
    [InlineData(4, false, true)]
    [InlineData(4, true, true)]
    [InlineData(5, false, false)]
    [InlineData(5, true, false)]
    public void Feeding_a_pet_that_could_serve_the_team_asks_first(int starsInTeam, bool feedsALesser, bool asks)
    {
        Pets.currentPetOnRightDetail = PetCheats.Add(8, starsInTeam);
        var meal = PetCheats.Add(7, stars: 4);
        Pets.currentPetOnLeftDetail = PetCheats.Add(6, stars: 5);
        Open(feedsALesser ? PetCheats.Add(9, stars: 1) : Pets.currentPetOnLeftDetail);
        Player.gold = 100_000;
        Detail.OnClickButtonFeed();
        RunSeconds(1);
        Upgrade.StartAddPet(meal);

        Upgrade.OnClickButtonSubmit();
        RunSeconds(2);

        Assert.Equal(asks, Pets.listPetDetail.Contains(meal));
    }

    [Theory]
    [InlineData(7, 3, 2, false)]
    [InlineData(7, 3, 3, true)]
    [InlineData(7, 4, 2, true)]
    [InlineData(SkillFood, 1, 1, true)]
    public void Feeding_a_trained_pet_that_the_team_has_outgrown_asks_only_if_its_skills_were_dear(
        int kind,
        int stars,
        int skillLevel,
        bool asks
    )
    {
        Pets.currentPetOnLeftDetail = PetCheats.Add(8, stars: 5);
        Pets.currentPetOnRightDetail = PetCheats.Add(9, stars: 5);
        var meal = PetCheats.Add(kind, stars, level: 30);
        meal.passiveSkills.ForEach(skill => skill.level = skillLevel);
        Open(Pets.currentPetOnLeftDetail);
        Player.gold = 100_000;
        Detail.OnClickButtonFeed();
        RunSeconds(1);
        Upgrade.StartAddPet(meal);

        Upgrade.OnClickButtonSubmit();
        RunSeconds(2);

        Assert.Equal(asks, Pets.listPetDetail.Contains(meal));
    }

    [Fact]
    public void What_an_evolution_needs_is_offered_last_and_taken_only_after_a_question()
    {
        var pet = Pets.currentPetOnLeftDetail = PetCheats.Add(6, stars: 4);
        Pets.currentPetOnRightDetail = PetCheats.Add(8, stars: 5);
        var peers = Enumerable.Range(0, 5).Select(_ => PetCheats.Add(7, stars: 4)).ToList();
        var (small, large) = (
            PetCheats.Add(1, stars: 1),
            PetCheats.Add((int)IPetInfo.PetType.PetFoodExp, 5, level: 50)
        );
        Open(pet);
        Player.gold = 100_000;
        Detail.OnClickButtonFeed();
        RunSeconds(1);
        Assert.Equal([small, .. peers, large], Upgrade.listPetDetail);

        foreach (var (meal, asks) in new[] { (peers[0], false), (peers[1], true) })
        {
            Upgrade.StartAddPet(meal);
            Assert.Equal([small, large, .. peers.Except([peers[0], meal])], Upgrade.listPetDetail);
            Upgrade.OnClickButtonSubmit();
            RunSeconds(1);
            Assert.Equal(asks, Shows("You need this pet to evolve another."));
            RunSeconds(8);
        }
        Assert.Equal(4, peers.Count(Pets.listPetDetail.Contains));
    }

    [Fact]
    public void A_meal_with_a_trained_pet_and_with_one_that_the_team_needs_asks_about_both()
    {
        Pets.currentPetOnLeftDetail = PetCheats.Add(6, stars: 4);
        var pet = Pets.currentPetOnRightDetail = PetCheats.Add(8, stars: 5);
        var peers = Enumerable.Range(0, 4).Select(_ => PetCheats.Add(7, stars: 4)).ToList();
        var trained = PetCheats.Add(9, stars: 4, level: 40);
        Open(pet);
        Player.gold = 100_000;
        Detail.OnClickButtonFeed();
        RunSeconds(1);
        Upgrade.StartAddPet(trained);
        Upgrade.StartAddPet(peers[0]);

        Upgrade.OnClickButtonSubmit();
        RunSeconds(1);
        Finger.Tap(Constant.kOk);
        RunSeconds(1);

        Assert.True(Shows("You need this pet to evolve another."));
        Assert.Contains(trained, Pets.listPetDetail);
    }

    [Theory]
    [InlineData(2, false)]
    [InlineData(3, true)]
    [InlineData(4, false)]
    public void A_Glowbit_is_fed_last_and_after_a_question_if_the_team_lacks_just_that_one_to_evolve(
        int glowbits,
        bool isNeeded
    )
    {
        Pets.currentPetOnLeftDetail = PetCheats.Add(6, stars: 4);
        var pet = Pets.currentPetOnRightDetail = PetCheats.Add(8, stars: 5);
        PetCheats.Add(7, stars: 4);
        var (small, meal) = (PetCheats.Add(1, stars: 1), AddGlowbit(4));
        for (var i = 1; i < glowbits; i++)
            AddGlowbit(4);
        Open(pet);
        Player.gold = 100_000;
        Detail.OnClickButtonFeed();
        RunSeconds(1);
        Assert.Equal(isNeeded ? small : meal, Upgrade.listPetDetail[0]);

        Upgrade.StartAddPet(meal);
        Upgrade.OnClickButtonSubmit();
        RunSeconds(2);

        Assert.Equal(isNeeded, Shows("You need this pet to evolve another."));
        Assert.Equal(isNeeded, Pets.listPetDetail.Contains(meal));
    }

    [Theory]
    [InlineData(false, true)]
    [InlineData(true, false)]
    public void The_only_pet_for_an_empty_slot_is_fed_to_another_only_after_a_question(bool hasOther, bool asks)
    {
        var pet = Pets.currentPetOnLeftDetail = PetCheats.Add(6, stars: 1);
        var meal = PetCheats.Add(7, stars: 1);
        if (hasOther)
            PetCheats.Add(8, stars: 1);
        Open(pet);
        Player.gold = 100_000;
        Detail.OnClickButtonFeed();
        RunSeconds(1);
        Upgrade.StartAddPet(meal);

        Upgrade.OnClickButtonSubmit();
        RunSeconds(2);

        Assert.Equal(asks, Pets.listPetDetail.Contains(meal));
    }

    [Fact]
    public void A_pet_outside_the_team_is_offered_its_own_peers_before_those_of_four_stars()
    {
        Pets.currentPetOnLeftDetail = PetCheats.Add(8, stars: 5);
        Pets.currentPetOnRightDetail = PetCheats.Add(9, stars: 5);
        var (scarce, peer) = (PetCheats.Add(7, stars: 4), PetCheats.Add(7, stars: 3));
        Open(PetCheats.Add(6, stars: 3));
        Detail.OnClickButtonFeed();
        RunSeconds(1);
        Assert.Equal([peer, scarce], Upgrade.listPetDetail);
    }

    [Fact]
    public void Raising_a_skill_offers_twins_before_skill_food_which_any_pet_could_use()
    {
        var (food, strong, weak) = (
            PetCheats.Add(SkillFood, 1),
            PetCheats.Add(6, stars: 2),
            PetCheats.Add(6, stars: 1)
        );
        var pet = Open(PetCheats.Add(6, stars: 2));
        Detail.OnClickButtonUpgradeSkill(pet.passiveSkills[0]);
        RunSeconds(1);
        Assert.Equal([weak, strong, food], Upgrade.listPetDetail);
    }

    [Theory]
    [InlineData(true, 4, true)]
    [InlineData(true, 5, false)]
    [InlineData(false, 4, true)]
    [InlineData(false, 5, false)]
    public void Improving_a_skill_asks_first_for_a_pet_that_the_team_needs_to_evolve(
        bool isReroll,
        int spares,
        bool asks
    )
    {
        var pet = Pets.currentPetOnLeftDetail = PetCheats.Add(6, stars: 4);
        var twins = Enumerable.Range(0, spares).Select(_ => PetCheats.Add(6, stars: 4)).ToList();
        Open(pet);
        Player.gold = PetData.GoldNeedToRerollPassiveSkill();
        if (isReroll)
            Detail.OnClickButtonRerollSkill(pet.passiveSkills[0]);
        else
            Detail.OnClickButtonUpgradeSkill(pet.passiveSkills[0]);
        RunSeconds(1);
        Upgrade.StartAddPet(twins[0]);

        Upgrade.OnClickButtonSubmit();
        RunSeconds(1);

        Assert.Equal(asks, Shows("You need this pet to evolve another."));
        Assert.Equal(asks, Pets.listPetDetail.Contains(twins[0]));
    }

    [Theory]
    [InlineData(true, false)]
    [InlineData(false, true)]
    public void An_evolution_asks_first_for_pets_that_the_team_needs_unless_it_is_the_teams_own(
        bool isInTeam,
        bool asks
    )
    {
        var (member, other) = (PetCheats.Add(6, stars: 4, level: 40), PetCheats.Add(8, stars: 4, level: 40));
        Pets.currentPetOnLeftDetail = member;
        var peers = Enumerable.Range(0, 4).Select(_ => PetCheats.Add(7, stars: 4)).ToList();
        Open(isInTeam ? member : other);
        Player.gold = 100_000;
        Detail.OnClickButtonEvolve();
        RunSeconds(1);
        peers.ForEach(Upgrade.StartAddPet);

        Upgrade.OnClickButtonSubmit();
        RunSeconds(1);

        Assert.Equal(asks, Shows("You need these pets to evolve another."));
        Assert.Equal(asks, Pets.listPetDetail.Contains(peers[0]));
    }

    [Fact]
    public void Feeding_offers_the_largest_Glowbits_that_still_fit_and_then_the_pets_of_fewest_stars()
    {
        var (four, three, one) = (PetCheats.Add(7, stars: 4), PetCheats.Add(7, stars: 3), PetCheats.Add(7, stars: 1));
        var (huge, large, small) = (AddGlowbit(5), AddGlowbit(4), AddGlowbit(1));
        Open(PetCheats.Add(6, stars: 5));
        Detail.OnClickButtonFeed();
        RunSeconds(1);
        Assert.Equal([large, small, one, three, four, huge], Upgrade.listPetDetail);

        Upgrade.StartAddPet(large);
        var nextLarge = AddGlowbit(4);
        Upgrade.StartRefresh();
        Assert.Equal([small, one, three, four, nextLarge, huge], Upgrade.listPetDetail);
    }

    [Theory]
    [InlineData(3, false)]
    [InlineData(5, true)]
    public void An_evolution_offers_twins_last_and_Glowbits_first_only_in_place_of_pets_of_five_stars(
        int stars,
        bool isGlowbitFirst
    )
    {
        var (twin, peer, glowbit) = (PetCheats.Add(6, stars), PetCheats.Add(7, stars), AddGlowbit(stars));
        Open(PetCheats.Add(6, stars, level: 10 * stars));
        Detail.OnClickButtonEvolve();
        RunSeconds(1);
        Assert.Equal(isGlowbitFirst ? [glowbit, peer, twin] : [peer, twin, glowbit], Upgrade.listPetDetail);
    }

    [Theory]
    [InlineData(30, true)]
    [InlineData(1, false)]
    public void Equipping_a_pet_says_so_if_the_one_that_makes_way_has_a_higher_level(int formerLevel, bool says)
    {
        Pets.currentPetOnLeftDetail = PetCheats.Add(6, stars: 4, level: 40);
        Pets.currentPetOnRightDetail = PetCheats.Add(7, stars: 3, formerLevel);
        var pet = Open(PetCheats.Add(8, stars: 4));
        Detail.OnClickButtonUsePet(UIPetDetail_Controller.AnySlot);
        RunSeconds(0.5f);
        Assert.Same(pet, Pets.currentPetOnRightDetail);
        Assert.Equal(says, Shows("who rests now, has level 30."));
    }

    [Theory]
    [InlineData(3, 1, 5, true)]
    [InlineData(5, 1, 5, false)]
    [InlineData(5, 48, 5, true)]
    [InlineData(1, 9, 1, false)]
    public void A_large_Glowbit_of_which_the_pet_can_take_but_little_asks_first(
        int fed,
        int level,
        int stars,
        bool asks
    )
    {
        var meal = PetCheats.Add((int)IPetInfo.PetType.PetFoodExp, stars, level: 10 * stars);
        Open(PetCheats.Add(6, fed, level));
        Player.gold = 100_000;
        Detail.OnClickButtonFeed();
        RunSeconds(1);
        Upgrade.StartAddPet(meal);

        Upgrade.OnClickButtonSubmit();
        RunSeconds(2);

        Assert.Equal(asks, Pets.listPetDetail.Contains(meal));
        Assert.Equal(asks, Shows("The rest would be lost."));
    }

    [Fact]
    public void A_meal_that_an_event_has_made_dearer_is_taken_only_at_the_price_shown()
    {
        var meal = PetCheats.Add(7, stars: 1);
        Open(PetCheats.Add(6, stars: 2));
        Player.gold = 100;
        Detail.OnClickButtonFeed();
        RunSeconds(1);
        Upgrade.StartAddPet(meal);
        Assert.True(Shows("50"));

        Data.listMetaEventData =
        [
            new()
            {
                myType = IEventData.Type.MetaEvent_09,
                timeToInActive = DateTime.MaxValue,
                eventDetail = new WSEventMeta_09_Data { percentEXPReceivedInLevelingIncrease = 100 },
            },
        ];
        Upgrade.OnClickButtonSubmit();
        RunSeconds(1);
        Assert.Equal(100, Player.gold);
        Assert.True(Shows("100"));

        Upgrade.OnClickButtonSubmit();
        RunSeconds(1);
        Assert.Equal(0, Player.gold);
    }

    [Theory]
    [InlineData(4, false)]
    [InlineData(5, true)]
    public void Using_up_a_twin_of_five_stars_for_a_skill_asks_first(int stars, bool asks)
    {
        var (twin, pet) = (PetCheats.Add(6, stars), Open(PetCheats.Add(6, stars: 5)));
        Player.gold = PetData.GoldNeedToUpgradePassiveSkill(1);
        Detail.OnClickButtonUpgradeSkill(pet.passiveSkills[0]);
        RunSeconds(1);
        Upgrade.StartAddPet(twin);

        Upgrade.OnClickButtonSubmit();
        RunSeconds(1);

        Assert.Equal(asks, Pets.listPetDetail.Contains(twin));
        Assert.Equal(asks, Shows("Use it up all the same?"));
    }

    [Theory]
    [InlineData(10, false)]
    [InlineData(11, true)]
    public void Using_up_a_trained_pet_for_an_evolution_asks_first(int level, bool asks)
    {
        var (spare, other) = (PetCheats.Add(1, stars: 2, level), PetCheats.Add(2, stars: 2));
        Open(PetCheats.Add(6, stars: 2, level: 20));
        Player.gold = 10_000;
        Detail.OnClickButtonEvolve();
        RunSeconds(1);
        Upgrade.StartAddPet(spare);
        Upgrade.StartAddPet(other);

        Upgrade.OnClickButtonSubmit();
        RunSeconds(1);

        Assert.Equal(asks, Pets.listPetDetail.Contains(spare));
        Assert.Equal(asks, Shows("Use it up all the same?"));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_refused_feed_or_evolution_says_why_and_gives_the_screen_back(bool evolves)
    {
        var (pet, spare) = (PetCheats.Add(6, stars: 1, level: evolves ? 10 : 1), PetCheats.Add(1, stars: 1));
        PetCheats.Add(2, stars: 1);
        Player.gold = 10_000;
        Open(pet);
        if (evolves)
            Detail.OnClickButtonEvolve();
        else
            Detail.OnClickButtonFeed();
        RunSeconds(1);
        Upgrade.StartAddPet(spare);
        RunSeconds(0.5f);
        RefusingService.Install();

        Upgrade.OnClickButtonSubmit();
        RunSeconds(3);

        Assert.True(Shows($"{WSError.Maintenance}-"));
        Assert.Equal((10_000, 1), (Player.gold, pet.levelEvolution));
        Assert.Contains(spare, Pets.listPetDetail);
        Assert.False(ScreenOverlayCanvasManager.Instance.IsVisible());
    }

    [Theory]
    [InlineData(UpgradePassiveSkillPetResult.Status.NotEnoughGold, true)]
    [InlineData(UpgradePassiveSkillPetResult.Status.PetSacrificeIsBeingLocked, false)]
    public void A_failed_skill_upgrade_blames_gold_only_when_that_is_short(
        UpgradePassiveSkillPetResult.Status cause,
        bool isGold
    )
    {
        var error = new WSError((int)cause);
        Assert.Equal(
            isGold ? Loc.Get("Error/NotEnoughGold") : error.message,
            UIPetDetailUpgrade_Skillup_Controller.ReasonFor(
                new(UpgradePassiveSkillPetResult.Status.ErrorFromServer, 1, error)
            )
        );
    }

    [Fact]
    public void The_pet_book_fetches_what_a_logout_has_cleared()
    {
        Data.vudidoduData.myVudidodu = null;
        OpenMenu();
        Show(UIKeys.Vudidodu);
        GoBack();
        Assert.NotNull(Data.vudidoduData.myVudidodu);
        Assert.Equal("", Hub.TopKey);
    }

    [Fact]
    public void ShardsThatSufficeComeFirst_AndNoneAreLeftOut()
    {
        Pets.petShards.AddRange([Shards(1, 1), Shards(2, 0), Shards(9, 9999), Shards(8, 9999)]);
        OpenMenu();
        Show(UIKeys.PetList, new PetListUIData { selectedTab = UIPetList_Controller.ShardsTab });
        Assert.Equal([8, 9, 1], List.petShardListController?.petShards.Select(shard => (int)shard.petType));

        static PetShard Shards(int kind, int quantity) => new((IPetInfo.PetType)kind, quantity);
    }

    private static PetDetail AddGlowbit(int stars) =>
        PetCheats.Add((int)IPetInfo.PetType.PetFoodExp, stars, level: 10 * stars);

    private static PetDetail Open(PetDetail pet)
    {
        OpenMenu();
        Show(UIKeys.PetDetail, new PetDetailUIData { petDetail = pet });
        return pet;
    }

    private static void Shop(Action purchase)
    {
        Hub.OnButtonBuyWingClicked();
        RunSeconds(1);
        purchase();
        GoBack();
    }

    private static void GoBack()
    {
        PressBack();
        RunSeconds(1);
    }
}
