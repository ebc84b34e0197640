/*
 * Runs battles in the test harness and checks what the battle screen shows and does: skill button,
 * consumable offer, combo counter, pause page, score ticker, boss bars and victory panel. A test
 * puts stock or saved data in place, then calls OpenBattle, which stops before the first touch, or
 * StartEmptyBattle, which goes on into play. Events are raised through the delegates of
 * Battle.callbackManager or by calling a widget directly. RunSeconds, RunFrames and RunUntil then
 * let the game move on, so a widget that changes over time is read only after such a wait.
 */
using static Vortelin.Game.GameSetting;

namespace Vortelin.Tests;

public sealed class HudTests : BattleTest
{
    /// <summary>
    /// Looked up anew at each use, so it follows the current Battle when a test opens more than
    /// one.
    /// </summary>
    private static ButtonSkillController Skill => Battle.btnSkill;

    /// <summary>
    /// Single throws if the panel has no cell of this type or more than one, so a missing cell
    /// fails the test here rather than at a later assertion.
    /// </summary>
    private static ConsumableItemInGameController Treat =>
        Battle.consumableItemPanel.items.Single(cell => cell.myType == ConsumableItemInfo.Type.RiroravuExpBoost);

    [Theory]
    [InlineData(3, 2, 1)]
    [InlineData(1, 0, 1)]
    [InlineData(0, 0, 0)]
    public void One_potion_from_the_stock_becomes_one_charge(int stock, int left, int charges)
    {
        // The stock is set before the battle starts because the charge is taken from it during the
        // start: 3 becomes 2 in stock and 1 on the button, while 0 stays 0 and gives no charge.
        Player.specialSkillItem = stock;

        StartEmptyBattle(new() { Mode = GamePlayMode.Endless });

        Assert.Equal((left, charges), (Player.specialSkillItem, Skill.totalQuantitySpecialSkillPotion));
        Assert.Equal(1, Tally.listConsumableItemUseInGame.Sum(used => used.quantity));
    }

    [Fact]
    public void A_treat_is_used_only_if_the_player_picks_it_and_doubles_the_pets_experience()
    {
        Player.petDoubleExpItem = 2;
        // This first battle is the control: the treat is in stock but was not picked, so both
        // treats remain and the pet gets nothing extra.
        StartEmptyBattle(new() { Pets = [IPetInfo.PetType.Pet_01] });
        Assert.Equal((2, 0), (Player.petDoubleExpItem, PetBonus()));

        // The second battle is only opened, since a treat can be picked or put back just until
        // play begins. The tap on the cell must not count as the touch that starts the battle.
        OpenBattle(new() { Pets = [IPetInfo.PetType.Pet_01] });
        Assert.Equal("Use", Treat.textUse.Text);
        Finger.Tap(Treat.btnBuy.Node);
        Assert.Equal("Put back", Treat.textUse.Text);
        Assert.False(Battle.IsPlaying);
        Input.SendPress(Screen.Size / 2);
        RunUntil(() => Battle.IsPlaying);
        // The treat leaves the stock with the start of the battle: 2 becomes 1, and the bonus of
        // 100 equals the basic 100, which makes double.
        Assert.Equal((1, 100), (Player.petDoubleExpItem, PetBonus()));

        // Sets the basic experience itself and fires the bonus callback by hand, so no enemy has
        // to be killed. The result is 0 without a treat and 100 with one.
        static int PetBonus()
        {
            Tally.basicExp = 100;
            Battle.callbackManager.callbackBonusExpToPet?.Invoke();
            return Tally.exp;
        }
    }

    /// <summary>
    /// A treat counts towards the offer only with a pet: one treat without a pet keeps the panel
    /// closed. A potion opens it by itself, and the treat's cell is then there too, even if it
    /// cannot be used.
    /// </summary>
    [Theory]
    [InlineData(0, 0, true, false)]
    [InlineData(1, 0, false, true)]
    [InlineData(1, 1, false, true)]
    [InlineData(0, 1, true, true)]
    [InlineData(0, 1, false, false)]
    public void Consumables_are_offered_only_when_one_would_be_of_use(
        int potions,
        int treats,
        bool hasPet,
        bool offered
    )
    {
        (Player.specialSkillItem, Player.petDoubleExpItem) = (potions, treats);

        OpenBattle(new() { Pets = hasPet ? [IPetInfo.PetType.Pet_01] : [] });

        Assert.Equal(offered, Battle.consumableItemPanel.Node.IsActive);
        // The shadow behind the panel is compared to two decimals, as its alpha is a float that is
        // faded.
        Assert.Equal(offered ? 0.6f : 0, Battle.consumableItemPanel.myShadow.Color.A, 2);
        if (!offered)
            return;
        Assert.Equal(hasPet && treats > 0, Treat.btnBuy.Interactable);

        // A treat that no pet could learn from says so.
        Finger.Tap(Treat.btnBuy.Node);
        // Among the offered rows only the one with a potion, a treat and no pet expects a toast.
        // With no treat in stock the tap stays silent.
        var isExplained = PopupManager.Instance.popupsActive.Any(popup => popup is ToastController);
        Assert.Equal(treats > 0 && !hasPet, isExplained);
    }

    /// <summary>
    /// The pause meant here is a lull between kills, not the pause screen. Once timeOver passes
    /// without a kill, the count drops to 0 and the counter fades out.
    /// </summary>
    [Fact]
    public void Kills_in_quick_succession_make_a_combo_which_a_pause_ends()
    {
        StartEmptyBattle();
        var (combo, increases, decreases) = (Battle.comboCounter, 0, 0);
        // Kept in variables because RemoveCallback has to be given the same delegates as
        // InitCallback; a lambda written out a second time would not be equal to the first.
        Action onKill = () => increases++,
            onEnd = () => decreases++;
        combo.InitCallback(onKill, onEnd);
        // Kills come half a timeOver apart, so each falls within the time left by the one before,
        // and the count reaches 3 instead of starting over.
        for (var kill = 0; kill < 3; kill++)
        {
            Battle.callbackManager.callbackEnemyDie?.Invoke();
            RunSeconds(combo.timeOver / 2);
        }
        Assert.Equal(("3", 1), (combo.txtQuantity.Text, combo.myCanvasGroup.Alpha));

        RunSeconds(combo.timeOver);
        Assert.Equal((0, 0), (combo.numCombo, combo.myCanvasGroup.Alpha));
        Assert.Equal((3, 1), (increases, decreases));

        // The next kill starts again from 1 and is the fourth increase. After RemoveCallback the
        // counter itself still goes on to 2, but increases stays at 4.
        Battle.callbackManager.callbackEnemyDie?.Invoke();
        Assert.Equal("1", combo.txtQuantity.Text);
        combo.RemoveCallback(onKill, onEnd);
        Battle.callbackManager.callbackEnemyDie?.Invoke();
        Assert.Equal(("2", 4), (combo.txtQuantity.Text, increases));
    }

    [Fact]
    public void A_partner_and_a_passed_rival_show_their_own_pictures()
    {
        // The service address and the fixed reply are put in place before StartGame. The picture
        // cannot come from that reply, so it is stored under the key "face" for both widgets to
        // find.
        Settings = new() { ServiceAddress = "https://vortelin.example/api" };
        AdjustServices = services => services with { Http = new FixedService("""{"s":400,"code":501}""") };
        StartGame();
        BattlePlan.SkipMenu();
        var face = Assert.IsType<Sprite>(Sprite.Load(UiIcon.Star));
        WebserviceHelper.Instance.imageLoader.StoreImage("face", face);
        StartEmptyBattle(new() { Mode = GamePlayMode.Endless });
        var (partner, rival) = (Battle.panelPartnerAppear, Scenes.FindAll<PassUserController>()[0]);

        partner.SetAvatar("face");
        // No frame runs between these calls and the assertion, so the stored picture has to be set
        // at once, for the rival before its routine first waits.
        rival.StartRoutine(rival.DoShow("Eve", "500", "face"));

        Assert.Equal((face, face), (partner.partnerAvatar.Sprite, rival.imgAvatar.Sprite));
    }

    [Fact]
    public void The_skill_needs_a_charge_and_a_full_gauge_which_waits_while_hidden()
    {
        // With no potion in stock the two charges collected below are the only ones, which makes
        // the final "0" meaningful.
        Player.specialSkillItem = 0;
        StartEmptyBattle();
        // Both callbacks write to one list, so the last check covers their order as well as their
        // number; one signal too many or too few fails it.
        List<bool> readiness = [];
        Battle.callbackManager.callbackSpecialSkillIsReady += () => readiness.Add(true);
        Battle.callbackManager.callbackSpecialSkillIsNotReady += () => readiness.Add(false);
        Skill.CollectSpecialSkillItem();
        Skill.CollectSpecialSkillItem();
        RunSeconds(0.4f);

        Finger.Tap(Skill.myButton);
        RunSeconds(0.5f);
        // Half a second after the first use the gauge is not yet full, so this click must do
        // nothing although a charge is left; the used count is still 1 below.
        Skill.OnBtnSkillClicked();
        Skill.Hide(setNow: true);
        // A whole timeDelay passes while the button is hidden and must not fill the gauge. That is
        // why canBeTouched is still false after Show and a further timeDelay is needed.
        RunSeconds(Skill.timeDelay);
        Skill.Show(setNow: true);
        Assert.Equal((1, false), (Tally.specialSkillUsedCount, Skill.canBeTouched));

        RunSeconds(Skill.timeDelay);
        // Two taps in the middle of the screen use the skill as well, without touching the button.
        Finger.Tap(Screen.Size / 2);
        Finger.Tap(Screen.Size / 2);
        RunSeconds(Skill.timeDelay + 1);
        Assert.Equal((2, "0", false), (Tally.specialSkillUsedCount, Skill.txtQuantity.Text, Skill.canBeTouched));
        Assert.Equal([true, true, false, true, false, true], readiness);
        // The gauge has filled again, but without a charge the button stays closed. Taking 0.25
        // from it gives 0.75 only if it stood at exactly 1.
        Skill.AddProgress(-0.25f, setNow: true);
        Assert.Equal(0.75f, Skill.imgProgress.FillAmount);
    }

    [Fact]
    public void The_next_mount_of_a_relay_brings_its_own_haste_to_the_skill()
    {
        StartEmptyBattle(new() { Mode = GamePlayMode.InterChange });
        var next = Battle.playerManager.listMountInterChange[0];
        // The bonus is given to the waiting mount alone, so the halved delay at the end proves
        // that the skill reads the mount now flying and not the first one. At 50 percent the
        // cooldown is divided by 2.
        next.parameterBonus.percentDecreaseSpecialSkillCountdown = 50;
        (Mount.hp, Mount.immortal) = (1, false);
        // With 1 hp and no immortality a single hit ends the first mount and brings on the next.
        Mount.SetUpHitByEnemy();
        RunUntil(() => next.currentState == IMountController.State.fly);
        Skill.CollectSpecialSkillItem();

        Skill.OnBtnSkillClicked();

        Assert.Equal(Battle.currentGamePlayInfo.timeCoolDownSpecialSkill / 2, Skill.timeDelay);
    }

    [Fact]
    public void The_pause_button_stays_away_until_there_is_something_to_pause()
    {
        OpenBattle();
        var list = Node.Create("PartnerList");
        // A canvas of high order with a blocker covers the screen, so the tap lands on it and does
        // not reach the battle, which must remain unstarted with its pause button closed.
        Kit.Canvas(list, order: 100);
        list.Add(Kit.Blocker());
        RunFrames();

        Finger.Tap(Screen.Size / 2);

        Assert.Equal((false, false), (Battle.IsPlaying, Battle.btnPause.canBeTouched));
    }

    [Fact]
    public void The_pause_screen_changes_settings_and_the_back_key_steps_out_of_it()
    {
        StartEmptyBattle();
        RunSeconds(0.5f);
        Finger.Tap(Battle.btnPause.myButton);
        RunSeconds(0.3f);
        Finger.Tap("Settings");
        RunSeconds(0.3f);
        var page = Battle.panelPause.panelSetting;

        // Volume 0 also switches the music toggle off. The touch slider runs at ten times the
        // stored value, so 15 is saved as 1.5.
        page.sliderMusicVolume.slider.Value = 0;
        page.sliderTouchSensitivity.slider.Value = 15;
        Finger.Tap(page.toggleGroupSkillButtonPosition[(int)DataManager.PositionOfButtonSkillInGame.MiddleRight]);
        Assert.Equal((false, 1.5f, 0), (page.toggleMusic.IsOn, Data.sensitivity, Time.Scale));
        Assert.Equal(Skill.holderMiddleRight.Rect.WorldArea, Skill.Node.Rect.WorldArea);

        // The back key goes one level at a time: from the settings to the pause panel, then from
        // there into the battle, where Time.Scale returns from 0 to 1.
        PressBack();
        Assert.True(Battle.panelPause.panelPause.IsActive);
        PressBack();
        RunSeconds(1);
        Assert.Equal((false, 1), (Battle.panelPause.Node.IsActive, Time.Scale));
    }

    [Fact]
    public void The_ticker_shows_the_lowest_score_still_to_beat()
    {
        // "Top" is in the list twice under one playerId. At a score of 250 the ticker must pass
        // over that player's lower 300 and show 500.
        Data.leaderboardDataV2.leaderboards =
        [
            Rival("Top", 900),
            Rival("Twin", 500),
            Rival("Mid", 500),
            Rival("Top", 300),
            Rival("Low", 200),
        ];
        StartEmptyBattle(new() { Mode = GamePlayMode.Endless });
        var ticker = Battle.collectObject.passUserController;

        // Nothing is shown at score 0, nor at 900, since drawing level with the best leaves nobody
        // to beat. Null stands for a ticker that is not in its "Show" state.
        foreach (
            var (score, shown) in ((int, string?)[])[(0, null), (150, "200"), (250, "500"), (500, "900"), (900, null)]
        )
        {
            Tally.score = score;
            RunSeconds(1);
            Assert.Equal(shown, ticker.anim.CurrentState == "Show" ? ticker.txtScore.Text : null);
        }

        static WSLeaderBoardItem Rival(string name, int score) =>
            new()
            {
                name = name,
                playerId = name,
                score = score,
            };
    }

    [Fact]
    public void Midnight_before_the_first_touch_brings_the_new_days_gift_boxes()
    {
        ApplicationManager.instance.SetServerDate(Now);
        // One assignment sets both the day's received count and the expected text to the maximum,
        // so the day starts out used up.
        var boxes = Data.endlessModeRewardData.receivedRewardToday = Info.endlessModeInfo.dailyBattleGiftBoxInfo.max;
        OpenBattle(new() { Mode = GamePlayMode.Endless });
        Assert.Equal("Left today: 0", Battle.panelGiftBox.textLimit.Text);

        // Moves the clock by just what is left of the day: at 15:00 that is nine hours. The battle
        // is still waiting for its first touch, and the panel has to renew itself there.
        TestClock.Move(Now.Date.AddDays(1) - Now);
        RunFrames(2);
        Assert.Equal($"Left today: {boxes}", Battle.panelGiftBox.textLimit.Text);
        Assert.False(Battle.panelGiftBox.timeLeftController.Node.IsActive);
    }

    [Fact]
    public void A_partner_is_picked_without_starting_the_battle()
    {
        OpenBattle();
        var list = Battle.panelListPartnerController;
        // Fills partnersInfo, so it has to come before Install, which builds the rows from it.
        ListPartnerInfo.InitMasterVeza(canUseInGame: true);
        list.Install(ListPartnerInfo.partnersInfo);
        list.Show(isShowNow: true);
        RunFrames();
        var row = list.Node.GetAllInChildren<PanelPartnerInfoController>().Single();
        Battle.panelGiftBox.Node.SetActive(true);
        Assert.False(list.Node.Rect.ScreenArea.Overlaps(Battle.panelGiftBox.Node.Rect.ScreenArea));

        // Taps on the same row select, release and select again. The odd number leaves the partner
        // chosen for the start of the battle below.
        foreach (var isSelected in (bool[])[true, false, true])
        {
            Finger.Tap(row.myButton);
            Assert.Equal(isSelected, list.panelPartnerSelected == row);
        }
        Assert.False(CheckLogicGamePlay.IsFlying(Mount));

        Finger.Tap(new Vector2(Screen.Width / 2, 200));
        RunSeconds(0.5f);
        // The local variable is never reassigned, so this comparison with null holds only through
        // the type's own equality for destroyed objects; "is null" would not do the same.
        Assert.True(Battle.playerManager.havePartner && list == null);

        Battle.panelPartnerAppear.Hide(setNow: true);
        Battle.panelPartnerAppear.Show(setNow: true);
        Assert.Equal(1, Battle.panelPartnerAppear.myCanvasGroup.Alpha);
    }

    [Theory]
    [InlineData(ICharacterController.Element.fire, true)]
    [InlineData(ICharacterController.Element.unknown, false)]
    public void A_boss_is_announced_with_its_element_if_it_has_one(ICharacterController.Element element, bool isShown)
    {
        StartEmptyBattle(new());

        Battle.bossWarning.Show(element, "Tavrin", 1, IEnemyController.TypeEnemy.Boss08);

        Assert.Equal(isShown, Battle.bossWarning.iconElement.Node.IsActive);
    }

    /// <summary>
    /// 30 of 200 hp is low enough for the glow and the blinking. ResetData and Install must clear
    /// both for the next boss, and the resting position is noted first to show that the slider
    /// returns to it.
    /// </summary>
    [Fact]
    public void The_boss_bar_blinks_and_glows_near_the_end_and_starts_afresh_for_the_next_boss()
    {
        StartEmptyBattle(new() { Mode = GamePlayMode.Endless });
        var bar = Battle.bossHealthBar;
        bar.Install(200);
        bar.Show(setNow: true);
        var rest = bar.slider.Node.LocalPosition;
        bar.SetCurrentHp(30, setNow: false);
        RunSeconds(0.15f);
        Assert.True(bar.aura.IsActive && bar.myCanvasGroup.Alpha < 1);

        bar.MinusHp(20);
        Assert.Equal(10, bar.GetCurrentHp());
        // Health stops at 0 when 20 is taken from 10, and a negative amount does not heal: after
        // -50 it is still 0.
        bar.MinusHp(20);
        bar.MinusHp(-50);
        Assert.Equal(0, bar.GetCurrentHp());

        bar.ResetData();
        bar.Install(50);
        bar.Show(setNow: true);
        RunSeconds(0.15f);
        Assert.Equal(
            (false, 1, 1, rest),
            (bar.aura.IsActive, bar.myCanvasGroup.Alpha, bar.slider.Value, bar.slider.Node.LocalPosition)
        );
    }

    [Fact]
    public void A_raids_score_goes_with_its_bar()
    {
        StartEmptyBattle(new() { Mode = GamePlayMode.BossRaid });
        var bar = Battle.bossRaidHealthBar;
        bar.Show();
        bar.SetScore(5);
        Assert.True(bar._txtScore.Node.ActiveSelf && bar._rectMultiplier.ActiveSelf);
        bar.Hide();
        Assert.False(bar._txtScore.Node.ActiveSelf || bar._rectMultiplier.ActiveSelf);
    }

    [Fact]
    public void The_skill_button_lets_a_mount_beneath_it_show_through()
    {
        StartEmptyBattle();
        Skill.CollectSpecialSkillItem();
        RunSeconds(0.3f);
        // The usual alpha is read with a charge at hand and after a short wait, so the later drop
        // below half can come only from the mount moved under the button.
        var usual = Skill.face.Alpha;

        Mount.Position = Camera.Main.ScreenToWorld(Skill.Node.Rect.ScreenArea.Center);
        RunSeconds(0.3f);

        Assert.True(Skill.face.Alpha < usual / 2);
    }

    [Fact]
    public void No_more_than_thirty_texts_float_at_once()
    {
        StartEmptyBattle();
        // The forty requests come without a frame between them, so none of the texts can have
        // expired before the count is taken.
        for (var i = 0; i < 40; i++)
            Battle.floatingTextManager.CreateFloatingText(Vector2.Zero, "+10");
        Assert.Equal(30, Pools.FloatingText.SpawnedCount);
        RunSeconds(1.4f);
        Assert.Equal(0, Pools.FloatingText.SpawnedCount);
    }

    [Fact]
    public void An_authored_maps_stars_are_added_to_those_won_before()
    {
        StartEmptyBattle();
        var saved = Data.storyModeData.listStarData[0];
        // The same saved object is changed here and read again at the end, as the panel adds its
        // stars to the stored list.
        saved.stars = [true, true, false];

        Battle.panelVictory.ShowNewStarTarget(new Goal(true), new Goal(false), new Goal(true));
        RunSeconds(3);

        // Stars are joined by "or": true, true, false with true, false, true gives three. The rows
        // show this attempt alone, so the second says "Failed" though its star is kept.
        Assert.Equal([true, true, true], saved.stars);
        Assert.Equal(
            ["Success", "Failed", "Success"],
            Battle.panelVictory.starRows.Select(row => row.Animator.CurrentState)
        );
        RunUntil(() => !Battle.panelVictory.Node.IsActive, timeLimit: 2);
    }

    [Fact]
    public void A_tap_hurries_the_victory()
    {
        StartEmptyBattle();
        Battle.panelVictory.Show(false);
        RunFrames();
        Finger.Tap(Screen.Size / 2);
        // The time limit is the real check: the panel has to be gone within 1.5 seconds of the
        // tap, and Time.Scale must be back at 1 by then.
        RunUntil(() => !Battle.panelVictory.Node.IsActive, timeLimit: 1.5f);
        Assert.Equal(1, Time.Scale);
    }

    [Fact]
    public void The_gift_box_shows_itself_opens_and_leaves()
    {
        var opener = Content.GiftBoxOpener.Template.Create();
        var opened = 0;
        opener.Show(() => opened++);
        RunSeconds(3);
        Assert.Equal((1, false), (opened, opener.Node.IsActive));
    }

    /// <summary>
    /// A star target with a fixed answer, so that the victory panel can be tested without meeting a
    /// real goal.
    /// </summary>
    private sealed class Goal(bool isComplete) : IStarTarget
    {
        public bool IsComplete() => isComplete;

        public string GetDescription() => "A goal";
    }
}
