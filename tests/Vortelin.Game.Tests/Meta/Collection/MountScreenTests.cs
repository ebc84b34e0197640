/*
 * Drives the mount screen inside a running menu and checks the controllers, the player's data and
 * the visible labels afterwards. A test puts gear, gold and stones in place, opens the screen with
 * Open or OpenUpgrade, then calls the controller behind Detail or taps a label by its text. Act
 * lets one second of game time pass after a step, so that popups and routines have moved on before
 * an assertion looks. Starter and Inventory read the same data that the screen works on, so what a
 * test sets before opening is what the screen starts from.
 */
using static Vortelin.Game.ItemInfo.ItemID;

namespace Vortelin.Tests;

public sealed class MountScreenTests : MenuTest
{
    /// <summary>
    /// Looked up afresh on every use, because closing the screen takes the controller away. It
    /// throws when there is none, so a test that expects a closed screen must ask the manager
    /// itself.
    /// </summary>
    private static UIMountDetail_Controller Detail =>
        UIMountDetail_Manager.instance?.controller ?? throw new InvalidOperationException("The screen is closed.");

    /// <summary>
    /// The mount on which the screen opens in these tests: one step back from it is the last in the
    /// list, and one step forward returns to it.
    /// </summary>
    private static MountDetail Starter => Data.mountData.listMountDetail[0];

    private static InventoryData Inventory => Data.inventoryData;

    [Fact]
    public void Back_closes_the_newest_panel_and_lastly_the_screen_which_forgets_what_is_new()
    {
        var (opened, unseen) = (Give(Equipment_Weapon_00), Give(Equipment_Weapon_01));
        Open();
        Act(() => Detail.OnClickButtonUpgradeActiveSkill(Starter.activeSkills[0]));
        // The skill's upgrade panel takes the place of the status panel, and Back must rebuild the
        // status panel on its skill list, the part that the player came from.
        Assert.Null(Detail.mountDetailStatus);
        Act(PressBack);
        Assert.NotNull(Scenes.Find<UIMountDetailStatusSkillList_Controller>());

        Act(() => Detail.OnClickEquipment(opened));
        Act(PressBack);
        Assert.NotNull(Detail.mountDetailStatus?.equipsController);
        // Opening a piece clears the new mark of that piece alone. The other one keeps its mark
        // until the screen closes, which is checked below.
        Assert.Equal((false, true), (opened.isNew, unseen.isNew));

        Act(PressBack);
        Assert.Null(UIMountDetail_Manager.instance?.controller);
        Assert.False(unseen.isNew);
        Assert.Equal("", Hub.TopKey);
        Assert.True(PressBackKeyController.instance.IsOnHomeScreen());
        Assert.False(ScreenOverlayCanvasManager.Instance.IsVisible());
    }

    [Fact]
    public void The_mounts_form_a_circle_and_each_arrow_points_to_its_half()
    {
        // The last mount is one step back from the starter but almost a full round forward, so it
        // belongs to the backward arrow only. It gets exactly the stones and gold that a summon
        // needs, which must count as enough.
        var last = Data.mountData.listMountDetail[^1];
        (last.soulStone, Player.gold) = (last.numSoulStonesNeedToSummon, last.goldNeedToSummon);
        Open();
        Assert.True(Detail.mountDetailMain.CanSummonOrEvolve(-1));
        Assert.False(Detail.mountDetailMain.CanSummonOrEvolve(1));

        Act(Detail.OnChangePrevMount);
        Assert.Same(last, Detail.mountDetail);
        Act(Detail.OnChangeNextMount);
        Assert.Same(Starter, Detail.mountDetail);
    }

    [Theory]
    [InlineData(SummonMountResult.Status.Successfull, 1)]
    [InlineData(SummonMountResult.Status.ErrorFromServer, 0)]
    public void Only_a_summon_that_works_is_logged_and_animated(SummonMountResult.Status status, int events)
    {
        Open();
        // The lambda answers at once with the status under test, so the outcome doesn't depend on
        // a service. The value of events doubles as a flag: 1 for a summon that works, 0 for one
        // that fails.
        var summon = Detail.StartRoutine(
            Detail.Summon(UIMountDetail_Controller.SummonType.Diamonds, answer => answer(new(status)))
        );
        RunSeconds(1);
        // After one second a good summon is still busy with its animation, while a failed one has
        // already ended and left a message on top.
        Assert.Equal(events == 1, summon.IsRunning);
        Assert.Equal(events == 0, TopPopup is PopupMessageController);
        RunSeconds(5);
        Assert.Equal(events, ReadLog("analytics").Count(line => line.Contains("brivel_summon")));
    }

    [Theory]
    [InlineData(0, "Not enough gold")]
    [InlineData(1, "Summon now")]
    public void Who_lacks_gold_for_a_summon_is_offered_gold_and_who_lacks_stones_the_mount(int missing, string offer)
    {
        var dear = Data.mountData.listMountDetail.First(mount => mount.levelEvolution == 3);
        Open();
        // Ends only because the arrow goes through the whole circle and so must reach the wanted
        // mount.
        while (Detail.mountDetail != dear)
            Act(Detail.OnChangeNextMount);
        (dear.soulStone, Player.gold) = (dear.numSoulStonesNeedToSummon - missing, 5000);
        // Gold is 5000 in both cases, which is too little. With missing 0 the stones suffice and
        // gold is the obstacle; with missing 1 a single stone is short, and that is judged before
        // the gold.
        Act(Detail.OnClickButtonSummon);
        Assert.True(IsShown(offer));
    }

    [Theory]
    [InlineData(1, true)]
    [InlineData(4, false)]
    public void The_evolution_panel_names_a_skill_only_when_one_unlocks(int stars, bool namesSkill)
    {
        Starter.levelEvolution = stars;
        Starter.UnlockPassiveSkill();
        Open();
        Act(Detail.OnClickButtonCheckEvolve);
        // If the panel had not opened, the right side would be null, which equals neither true nor
        // false, so this also proves that the panel is there.
        Assert.Equal(namesSkill, Detail.mountDetailevolution?.skillsController.Node.IsActive);
    }

    [Fact]
    public void Gold_spent_behind_an_open_panel_is_not_spent_again()
    {
        (Starter.soulStone, Player.gold) = (Starter.numSoulStoneNeedToEvolve, Starter.goldNeedToEvolve);
        Open();
        Act(Detail.OnClickButtonCheckEvolve);
        // The gold was exactly enough when the panel opened. Taking it away now forces the submit
        // to check again: level and gold must stay at 1 and 0, not become 2 and a negative sum.
        Player.gold = 0;
        Act(() => Detail.mountDetailevolution?.OnClickButtonSubmit());
        Assert.Equal((1, 0), (Starter.levelEvolution, Player.gold));
    }

    [Theory]
    [InlineData("Stats")]
    [InlineData("Skills")]
    public void Shines_follow_the_gold_on_the_top_bar(string tab)
    {
        (Starter.soulStone, Player.gold) = (60, 0);
        Open();
        Tap(tab);
        foreach (var gold in new[] { 5000, 0 })
        {
            Player.gold = gold;
            // Setting the gold only changes the data; this call is what tells the open screen.
            // Going from 5000 back to 0 shows that the shines also go out.
            Hub.UpdateCashValue();
            Assert.Equal(gold > 0, Detail.Node.GetAllInChildren<HighlighterController>().Any());
        }
    }

    [Fact]
    public void The_offer_of_soul_stones_leads_to_the_shop()
    {
        Open();
        Act(Detail.StartPromtForBuySoulstone);
        Assert.True(Shows($"more {Detail.mountDetail.mySoulStoneInfo?.myName}"));
        Tap(Constant.kYes);
        // The way to the shop leads through the home screen, so the checks wait until the return
        // has ended, and a second more for the tab.
        RunUntil(() => !PressBackKeyController.instance.IsGoingHome);
        RunSeconds(1);
        Assert.Null(UIMountDetail_Manager.instance?.controller);
        Assert.Equal(("", TabType.SHOP), (Hub.TopKey, Hub.tabBarPanelController.currentTab));
        Assert.False(ScreenOverlayCanvasManager.Instance.IsVisible());
    }

    [Fact]
    public void Feeds_in_quick_succession_end_on_the_true_attack()
    {
        Player.gold = 900;
        Open();
        Act(Detail.OnClickButtonFeed);
        Act(Detail.OnClickButtonFeed);
        RunSeconds(2);
        var stats = Detail.mountDetailStatus?.statsController;
        Assert.Equal((3, 0), (Starter.level, Player.gold));
        // The label shows the attack cut to a whole number, and the label for the increase must be
        // empty again once both feeds are done.
        Assert.Equal(($"{(int)Starter.currentAtkPower}", ""), (stats?.textDamage.Text, stats?.textDamagePlus.Text));
    }

    [Fact]
    public void A_feed_may_skip_the_service_and_only_a_good_correction_of_it_counts()
    {
        Player.gold = 400;
        Open();
        // Installed only after the screen is open, so that the feed alone has to do without the
        // service.
        RefusingService.Install();
        Act(Detail.OnClickButtonFeedFake);
        Assert.Equal((2, 0, 0), (Starter.level, Starter.exp, Player.gold));
        Assert.Empty(Starter.stackFeed);

        // The failed answer carries level 7 and 70 experience as well, so the same numbers must be
        // ignored here and taken over from the successful answer below.
        Detail.OnRefreshFeedMountResult(new(RefreshFeedMountResult.Status.ErrorFromServer, 7, 70));
        Assert.Equal(2, Starter.level);
        Detail.OnRefreshFeedMountResult(new(RefreshFeedMountResult.Status.Successful, 7, 70));
        Assert.Equal((7, 70), (Starter.level, Starter.exp));
        Assert.Equal($"{(int)Starter.currentAtkPower}", Detail.mountDetailStatus?.statsController?.textDamage.Text);
    }

    [Theory]
    [InlineData(100, "UI/NotEnoughGold")]
    [InlineData(-1, "Error/EquipmentSlotReachedLimit")]
    public void A_refused_expansion_says_why(int price, string reason)
    {
        // A price of 100 against no gold gives the message about gold. A price of -1 isn't read as
        // something affordable but as the end of all expansion.
        Inventory.basicSlotEquipmentInfo.priceInfoNeedToExtend = new(PriceInfo.Currency.gold, price);
        Player.gold = 0;
        Open();
        Act(Detail.OnClickButtonSubmitEquipmentExpansion);
        Assert.True(IsShown(Loc.Get(reason)));
    }

    [Fact]
    public void The_bag_lists_what_nobody_wears_best_first()
    {
        var (ring, sword, laterSword) = (
            Give(Equipment_Jewelry_00),
            Give(Equipment_Weapon_00),
            Give(Equipment_Weapon_01)
        );
        var (rare, levelled) = (Give(Equipment_Clothes_00, Rarity.Rare), Give(Equipment_Jewelry_01));
        levelled.level = 1;
        Data.mountData.listMountDetail[3].EquipEquipment(Give(Equipment_Weapon_02));
        // Level outranks rarity: the common piece at level 1 stands before the rare one. Among the
        // equals that remain, the later weapon precedes the earlier, and the ring comes last
        // although it was given first. The piece worn by the fourth mount is absent.
        Assert.Equal([levelled, rare, laterSword, sword, ring], EquipmentListing.Unworn());
    }

    [Fact]
    public void A_worn_piece_can_be_sold_but_not_taken_off_into_a_full_bag()
    {
        var worn = Give(Equipment_Weapon_00);
        Starter.EquipEquipment(worn);
        while (Inventory.totalEquipmentSlotsEmpty > 0)
            Give(Equipment_Weapon_01);
        Player.gold = 0;
        Open();
        Act(() => Detail.OnClickEquipment(worn));
        Tap("Take off", "OK");
        Assert.Same(worn, Starter.weaponData);

        Tap($"Sell {worn.GetSalePrice()}");
        Assert.True(IsShown("Sell this piece for 50 gold?"));
        Tap("OK");
        // Unlike taking off, a sale needs no free slot, so it works with the full bag.
        Assert.False(Starter.IsEquipEquipment(worn.id));
        Assert.Equal(worn.GetSalePrice(), Player.gold);
    }

    [Fact]
    public void An_upgrade_takes_five_sacrifices_at_most_and_keeps_the_stat_that_it_brings()
    {
        var piece = Give(Equipment_Weapon_00, Rarity.Legendary);
        piece.level = 2;
        piece.substats.Clear();
        // One spare more than an upgrade accepts, so that one must be left over.
        var spares = Enumerable.Range(0, 6).Select(_ => Give(Equipment_Weapon_01, Rarity.Magical)).ToList();
        (Player.gold, Player.Diamond) = (piece.GoldNeedToUpgrade(), piece.DiamondNeedToUpgrade());
        MenuCheats.StartSeason();
        var mission = Data
            .missionData.currentWeeklyMissions.SelectMany(week => week)
            .First(it => it.IsOfType(MissionInfomation.MissionValueType.UpgradeEquipmentSuccess));
        var upgrade = OpenUpgrade(piece);
        var estimate = upgrade.upgradeEstimate;
        Assert.False(estimate.textSecondaryStat.Node.IsActive);

        upgrade.StartAddEquipment(spares[5]);
        RunSeconds(1);
        // Takes the sixth spare out again through its cell, which needs the second before to
        // appear. All six are then offered in order: the first five fill the places and the sixth
        // is turned away, which is why it survives.
        upgrade.upgradeSelectedList.Node.GetInChildren<SacrificeCell>()?.OnClickButton();
        spares.ForEach(upgrade.StartAddEquipment);
        upgrade.OnClickButtonUpgrade();
        // Checked without any waiting: the mission counts with the upgrade itself, not with the
        // end of its animation.
        Assert.Equal(1, mission.Progress);
        RunSeconds(8);
        Assert.Equal([piece, spares[5]], Inventory.equipments);
        Assert.True(estimate.textSecondaryStat.Node.IsActive);
        Assert.True(IsShown(EquipmentListing.Describe(Assert.Single(piece.substats))));
        Assert.False(InGameNotiController.BlockingAllClicked);
    }

    [Fact]
    public void Any_spare_gear_can_go_into_an_upgrade_also_once_that_is_certain()
    {
        (Player.gold, Player.Diamond) = (1000, 10);
        var (fine, plain) = (Give(Equipment_Weapon_01, Rarity.Legendary), Give(Equipment_Weapon_01));
        var upgrade = OpenUpgrade(Give(Equipment_Weapon_00));
        Assert.Equal([fine, plain], upgrade.upgradeScrollview.listEquipmentDetail);
        upgrade.StartAddEquipment(fine);
        upgrade.StartAddEquipment(plain);
        Act(upgrade.OnClickButtonUpgrade);
        // The plain piece is accepted after the legendary one, and both are used up.
        Assert.Equal([upgrade.equipmentDetail], Inventory.equipments);
    }

    [Fact]
    public void The_seasons_perk_adds_to_the_chance()
    {
        Player.UnlockPerk(IncreaseUpgradeEquipmentSuccessRatePerk);
        var upgrade = OpenUpgrade(Give(Equipment_Weapon_00));
        upgrade.StartAddEquipment(Give(Equipment_Weapon_01));
        var chance = upgrade.viewObject.barSuccessRate.textValue;
        Assert.EndsWith("+10%", chance.PlainText);
    }

    [Theory]
    [InlineData(Equipment_Weapon_00, "100%")]
    [InlineData(Equipment_Jewelry_16, "100")]
    public void A_stat_that_has_risen_keeps_its_unit(ItemInfo.ItemID kind, string risen)
    {
        var piece = Give(kind);
        var estimate = OpenUpgrade(piece).upgradeEstimate;
        // Set by hand after opening, so no upgrade has to succeed. The weapon's stat must then
        // read as a percentage and the jewelry's as a bare number.
        piece.primaryStat.value = 100;
        estimate.StartShowUpgradeResult(piece);
        RunSeconds(4);
        Assert.Equal(risen, estimate.estimateStatPrimary.testStatResult.PlainText);
    }

    [Fact]
    public void The_heading_of_secondary_stats_shows_from_the_start()
    {
        var upgrade = OpenUpgrade(Give(Equipment_Weapon_00, Rarity.Rare));
        Assert.True(upgrade.upgradeEstimate.textSecondaryStat.Node.IsActive);
    }

    private static EquipmentItemData Give(ItemInfo.ItemID kind, Rarity rarity = Rarity.Common) =>
        MenuCheats.GiveEquipment(kind, rarity);

    /// <summary>
    /// The whole text of a label must match; a fragment finds nothing.
    /// </summary>
    private static bool IsShown(string text) => UiProbe.VisibleLabels().Any(label => label.PlainText == text);

    private static void Open()
    {
        OpenMenu();
        Act(() => Show(UIKeys.MountDetail));
    }

    /// <summary>
    /// Fails right here if another panel or none has opened, instead of later on a null.
    /// </summary>
    private static UIMountDetailEquipmentUpgrade_Controller OpenUpgrade(EquipmentItemData piece)
    {
        Open();
        Act(() => Detail.StartShowEquipmentUpgrade(piece));
        return Assert.IsType<UIMountDetailEquipmentUpgrade_Controller>(Detail.mountDetailEquipmentUpgrade);
    }

    /// <summary>
    /// Taps in the given order with a pause after each, so a later text may belong to a popup that
    /// an earlier tap has opened.
    /// </summary>
    private static void Tap(params string[] texts) => Array.ForEach(texts, text => Act(() => Finger.Tap(text)));

    /// <summary>Does something and lets the screen come to rest.</summary>
    private static void Act(Action action)
    {
        // The pause comes after the action. Code that must see the state right after a call makes
        // that call without this helper.
        action();
        RunSeconds(1);
    }
}
