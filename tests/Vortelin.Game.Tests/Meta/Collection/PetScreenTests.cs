/*
 * Drives the pet list, the pet detail screen with its upgrade panels, and the pet book inside a
 * running menu. PetCheats puts pets into the data, Show opens a screen with the pet, kind or tab
 * it should start on, and the test then calls the controllers behind List, Detail and Upgrade or
 * taps their buttons. Upgrade hangs on Detail, so the detail screen must be open and an upgrade
 * entered before it is used. Tests that install the refusing service do so after opening, to see
 * what works without the service or how a refusal is reported.
 */
namespace Vortelin.Tests;

public sealed class PetScreenTests : MenuTest
{
    /// <summary>
    /// Kept as a number because PetCheats.Add takes the kind as one, like the plain kinds 1 to 7
    /// used here.
    /// </summary>
    private const int SkillFood = (int)IPetInfo.PetType.PetFoodSkill;

    private static PetData Pets => Data.petData;

    /// <summary>
    /// Fails when the list is closed, so tests that expect it closed read the manager directly.
    /// </summary>
    private static UIPetList_Controller List =>
        Assert.IsType<UIPetList_Controller>(UIPetList_Manager.instance.controller);

    private static UIPetDetail_Controller Detail =>
        Assert.IsType<UIPetDetail_Controller>(UIPetDetail_Manager.instance.controller);

    /// <summary>
    /// Accepts subclasses, since the kinds of upgrade have panels of their own; tests that need the
    /// reroll panel narrow it with IsType.
    /// </summary>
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
        // Out of its slot, the pet is back in the grid. On the shards tab no grid exists, so null
        // is expected there.
        Assert.Equal(tab == UIPetList_Controller.PetsTab ? [pet] : null, List.petListController?.listPetDetail);
    }

    [Fact]
    public void TheGridPutsLockedPetsFirst_ThenStarsAndLevels_AndKeepsEqualsInOrder()
    {
        var (first, second) = (PetCheats.Add(1, stars: 2), PetCheats.Add(2, stars: 2));
        var (older, strong, locked) = (PetCheats.Add(3, 2, level: 5), PetCheats.Add(4, 5), PetCheats.Add(5, 1));
        locked.isLocked = true;
        Pets.currentPetOnRightDetail = PetCheats.Add(6, stars: 6);
        // The locked pet leads with a single star, then five stars beat two, and level 5 beats the
        // remaining two-star pets, which tie and keep the order in which they were added. The
        // six-star pet is missing because it holds a battle slot.
        Assert.Equal([locked, strong, older, first, second], UIPetList_Controller.listPetDetailAll);
    }

    [Fact]
    public void ChangingASlotRefusesFood_AndTheBackKeyLeavesOneStepAtATime()
    {
        var food = PetCheats.Add(SkillFood, stars: 1);
        OpenMenu();
        Show(UIKeys.PetList);
        // Tapping the avatar starts the change of that slot; petUsingActive is set for as long as
        // it lasts.
        Finger.Tap(List.petUsingListController.petUsingRight.imageAvatar);
        List.OnClickPet(food);
        Assert.Null(Pets.currentPetOnRightDetail);
        // The refused food doesn't end the change, so the first Back has to end it and only the
        // second closes the list.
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
        // No slot is being changed yet, so the same call that works below must do nothing here.
        Assert.False(Pets.IsInBattleSlot(pet));

        var slots = List.petUsingListController;
        Finger.Tap((isLeft ? slots.petUsingLeft : slots.petUsingRight).imageAvatar);
        List.OnClickPetFake(pet);
        Assert.Same(pet, isLeft ? Pets.currentPetOnLeftDetail : Pets.currentPetOnRightDetail);
        // The pet is in its slot without any time passing, and its arrival ends the change.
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
        // The detail screen now covers the queued list, yet the queue must still wait for it.
        Assert.True(Hub.IsBusy);

        Shop(() => { });
        // A visit to the shop returns to the detail screen and doesn't rebuild the list beneath
        // it. The first Back then leads to the list, the second to the menu, and only there is the
        // queue released.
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
        // Both pets arrived while the shop lay over the list, so the list must take them in on its
        // return.
        Assert.Equal(Pets.listPetDetail, List.petListController?.listPetDetail);

        Player.gold = 0;
        List.OnClickPet(Pets.listPetDetail[0]);
        RunSeconds(1);
        Detail.OnClickButtonRerollSkill(Detail.petDetail.passiveSkills[0]);
        RunSeconds(1);
        Upgrade.StartAddPet(Pets.listPetDetail[1]);
        Player.gold = PetData.GoldNeedToRerollPassiveSkill();
        // The panel was entered with no gold. Once the exact price is there, this call alone must
        // enable the button, without choosing the pet again.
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
        // Works as a switch: the first call locks the skill and the second, further down, frees it
        // again.
        reroll.StartChangeLockStatus(lockedSkill);
        RunSeconds(1);
        Assert.True(reroll.frame.buttonAccept.Interactable);
        Assert.Equal(1, reroll.skillsController.amountSkillLocked);

        reroll.StartChangeLockStatus(lockedSkill);
        Assert.Equal([0, 1], reroll.skillsController.listIndexSkillNotLocked.Take(2));
        // Skill 1 is the one to be rerolled, so its lock stays disabled even when no other skill
        // is locked.
        Assert.False(reroll.skillsController.listSkillRerollEstimateItem[1].viewObject.buttonSkillLock.Interactable);
    }

    [Fact]
    public void A_tap_on_another_skill_describes_it_and_leaves_the_one_that_is_paid_for()
    {
        var pet = Open(PetCheats.Add(6, stars: 2));
        Detail.OnClickButtonRerollSkill(pet.passiveSkills[1]);
        RunSeconds(1);
        var reroll = Assert.IsType<UIPetDetailUpgrade_SkillReroll_Controller>(Upgrade);
        var skills = reroll.skillsController;

        Finger.Tap(skills.listSkillRerollEstimateItem[0].viewObject.buttonSkill);
        RunSeconds(1);

        Assert.Equal(pet.passiveSkills[0].myInfo?.myName, skills.viewObject.textSkillName.Text);
        // The tap changes only the description. The panel still rerolls skill 1, and the frame
        // stays on it, so the player pays for the skill first chosen.
        Assert.Same(pet.passiveSkills[1], reroll.PassiveSkill);
        Assert.True(skills.listSkillRerollEstimateItem[1].viewObject.imageFrameSelected.Enabled);
    }

    [Fact]
    public void A_reroll_shows_which_skills_it_may_bring()
    {
        var pet = Open(PetCheats.Add(6, stars: 2));
        Detail.OnClickButtonRerollSkill(pet.passiveSkills[0]);
        RunSeconds(1);
        var shown = Assert.IsType<UIPetDetailUpgrade_SkillReroll_Controller>(Upgrade).possibleSkills;
        // Compares pictures in order. Icons that aren't needed stay in the list but inactive, so
        // they are filtered out first.
        Assert.Equal(
            pet.SkillsLeftToLearn().Select(type => GameInformation.instance.GetPetPassiveSkillInfo(type)?.avatar),
            shown.skillListController.listSkill.Where(icon => icon.Node.IsActive).Select(icon => icon.Sprite)
        );
    }

    [Fact]
    public void A_pet_that_knows_every_skill_is_refused_before_a_reroll_asks_for_gold()
    {
        var pet = PetCheats.Add(6, stars: 2);
        // The pool may name a skill more than once, hence Distinct; the pet then knows each kind
        // once, at level 1.
        var known = pet.myInfo.poolSkill.Distinct().Select(type => new WSPassiveSkillDetail { type = type, level = 1 });
        pet.passiveSkills = [.. known.Select((skill, index) => new PassiveSkillDetail(pet.id, skill, index))];
        Open(pet);
        // Without gold a price check would fail too, so the toast with no panel behind it shows
        // that the full set of skills is noticed first.
        Player.gold = 0;
        Detail.OnClickButtonRerollSkill(pet.passiveSkills[0]);
        RunSeconds(1);
        Assert.Null(Detail.upgradeController);
        Assert.Contains(PopupManager.Instance.popupsActive, popup => popup is ToastController);
    }

    [Fact]
    public void A_kind_without_shards_cannot_be_summoned()
    {
        OpenMenu();
        Show(UIKeys.PetDetail, new PetDetailUIData { petType = (IPetInfo.PetType)6 });
        // The screen is opened by kind, not by pet, and no shards exist. A missing stats panel
        // would give null, which Assert.False also rejects.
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
        // Putting the pet to use may have closed its screen, so it is opened again only if needed.
        if (UIPetDetail_Manager.instance.controller == null)
            Open(pet);

        Detail.OnClickButtonRemove();
        Assert.False(Pets.IsInBattleSlot(pet));

        Open(pet);
        RefusingService.Install();
        // Must fill the slot at once, with the service refusing.
        Detail.OnClickButtonUsePetFake(slot);
        Assert.True(Pets.IsInBattleSlot(pet));
    }

    [Fact]
    public void Backing_out_of_the_sale_keeps_the_pet()
    {
        var pet = Open(PetCheats.Add(6, stars: 5));
        var gold = Player.gold;
        Detail.OnClickButtonSell();
        RunFrames(2);
        Assert.True(Shows("Sell this pet for"));
        // Back answers the question with no: it closes the popup, and neither pet nor gold
        // changes.
        GoBack();
        Assert.Null(TopPopup);
        Assert.Contains(pet, Pets.listPetDetail);
        Assert.Equal(gold, Player.gold);
    }

    [Theory]
    [InlineData(6, 39, true)]
    [InlineData(6, 40, false)]
    [InlineData(SkillFood, 39, true)]
    public void A_pet_can_be_fed_below_its_top_level(int kind, int level, bool canBeFed)
    {
        // Four stars allow level 40, so 39 can still be fed and 40 can't. The feeding test below
        // stops a one-star pet at 10, which fits ten levels for each star.
        Open(PetCheats.Add(kind, stars: 4, level));
        Assert.Equal(canBeFed, Detail.Node.GetInChildren<UIPetDetailStatusStats_Controller>()!.buttonFeed.Interactable);
    }

    [Fact]
    public void Each_upgrade_offers_only_its_own_material()
    {
        var (twin, peer, food) = (PetCheats.Add(6, stars: 1), PetCheats.Add(7, stars: 2), PetCheats.Add(SkillFood, 2));
        // This pet and the next match the opened one in kind and stars, but one is locked and the
        // other in battle, so no upgrade may offer them.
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
            Assert.Equal(offered, Upgrade.listPetDetail);
            // Adding nothing brings up the hint in feeding and evolving, but not in the two skill
            // upgrades.
            Upgrade.StartAddPet(null);
            RunSeconds(0.3f);
            Assert.Equal(hasHint, Shows(Loc.Get("MountPetDetail/Please select Riroravu to sacrifice")));
            // An open popup would catch the Back key; without it, Back leaves the upgrade and the
            // next one starts from the same detail screen.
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
        // Takes the spare out of the selection again, after which the grid must list both pets in
        // their old order.
        Finger.Tap(Upgrade.frame.petSelectionController.listItemController[0].selectionView.button);
        Assert.Equal([enough, spare], Upgrade.listPetDetail);
        Upgrade.StartAddPet(enough);
        // The three-star pet already brings enough for the top level, so this one is turned away
        // and still exists at the end.
        Upgrade.StartAddPet(spare);
        Upgrade.OnClickButtonSubmit();
        RunSeconds(3);
        // Three seconds in, the close button can't be reached by a tap, because the overlay holds
        // off input until the feeding has ended.
        Assert.Null(UiProbe.PointToTap(Detail.viewObject.btnClose));

        RunUntil(() => !ScreenOverlayCanvasManager.Instance.IsVisible());
        Assert.Equal((10, 0), (pet.level, Player.gold));
        Assert.Equal([spare, pet], Pets.listPetDetail);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_refused_feed_or_evolution_says_why_and_gives_the_screen_back(bool evolves)
    {
        // Evolving starts from level 10, the top for one star, while feeding needs a pet below it.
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

        // The message begins with the number or name of the error and a hyphen. Gold, stars and
        // the chosen pet must be as before, and the overlay gone.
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
        // The status given to ReasonFor is the general server error in both cases, so the real
        // cause has to be read from the error's code. Only a lack of gold gets its own text;
        // otherwise the error's message is used.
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
        // Emptied before the menu opens, so the data must have been fetched by the time the screen
        // is left.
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
        // Kinds 8 and 9 have plenty and lead, ordered by kind although 9 was added first. Kind 1
        // follows with too few, and kind 2 with none is dropped.
        Assert.Equal([8, 9, 1], List.petShardListController?.petShards.Select(shard => (int)shard.petType));

        static PetShard Shards(int kind, int quantity) => new((IPetInfo.PetType)kind, quantity);
    }

    /// <summary>
    /// Returns the pet, so a test can add, open and keep it in one expression. The pet and its
    /// rivals must exist before this call.
    /// </summary>
    private static PetDetail Open(PetDetail pet)
    {
        OpenMenu();
        Show(UIKeys.PetDetail, new PetDetailUIData { petDetail = pet });
        return pet;
    }

    /// <summary>
    /// Runs the purchase while another screen lies on top, so the one beneath can learn of it only
    /// on the way back.
    /// </summary>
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
