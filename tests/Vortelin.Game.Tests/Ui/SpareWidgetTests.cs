/*
 * Puts widgets through their behaviour one at a time on a bare canvas, which the constructor
 * builds and hangs under the scene root. A test adds its widget to that node, often runs a few
 * frames so that it starts and gets a layout, and then works it by finger, by direct calls or by
 * letting time pass. xUnit makes a new instance for each test, so the node is not shared between
 * them. Sound.Started and Log.Written are static, so a handler added to them has to be taken off
 * again.
 */
using static Vortelin.Game.ICharacterController;

namespace Vortelin.Tests;

/// <summary>Widgets that only their test scene holds today.</summary>
public class SpareWidgetTests : GameTest
{
    private readonly Node screen = new("Screen");

    /// <summary>
    /// The loading canvas is hidden so that it does not come between the finger and the widgets.
    /// </summary>
    public SpareWidgetTests()
    {
        Kit.Canvas(screen);
        LoadingCanvas.Instance.Hide();
        Scenes.Root.Add(screen);
    }

    [Fact]
    public void A_toggle_button_flips_pops_and_sounds()
    {
        List<string> sounds = [];
        List<bool> answers = [];
        var button = Kit.Tappable(Kit.Icon(UiIcon.Check).As(out var on), Kit.Icon(UiIcon.Close).As(out var off))
            .At(Anchor.Center);
        button.Node.Attach(
            new UIToggleButtonController
            {
                button = button,
                imageOn = on,
                imageOff = off,
                callbackOnClick = answers.Add,
            }
        );
        // This part makes the button pop, which shows as a scale above 1 four frames after the
        // tap.
        button.Node.Attach(new ButtonAnimAndCheckInteraction { button = button, triggerOnClickOnly = true });
        button.Node.Attach(new AudioManagerPlayerOnTouchDown { clip = "switchTab" });
        button.Node.Attach(new AudioManagerPlayerOnTouchDown2 { clip = "shopCoin" });
        screen.Add(button);
        Sound.Started += sounds.Add;
        RunFrames(2);

        Finger.Tap(button.Node);
        RunFrames(4);
        Assert.True(button.Node.Scale.X > 1);
        Assert.Equal((true, false), (on.Node.IsActive, off.Node.IsActive));
        // Intersect keeps the order of sounds and drops repeats and other clips, so this also
        // demands that shopCoin starts before switchTab, although it was attached later.
        Assert.Equal(["shopCoin", "switchTab"], sounds.Intersect(["shopCoin", "switchTab"]));

        // Gives the pop time to end before the second tap, which must turn the state back and
        // report false.
        RunSeconds(1);
        Finger.Tap(button.Node);
        Assert.Equal([true, false], answers);
        // This sounds.Add is a new delegate, but equal to the one added above because list and
        // method are the same, so the removal works.
        Sound.Started -= sounds.Add;
    }

    [Fact]
    public void A_spring_button_clicks_unless_the_finger_slides_off_or_it_is_off()
    {
        var clicks = 0;
        var button = Widgets.SpringButton(Kit.Icon(UiIcon.Check));
        screen.Add(button.Node.On(Anchor.Center));
        button.onClick += () => clicks++;
        RunFrames(2);

        Finger.Press(Screen.Size / 2);
        Assert.Equal("Pressed", button.myAnimator.CurrentState);
        // The finger leaves the button before it is released, so the press must not count as a
        // click.
        Finger.Move(new(300, 0));
        Finger.Release();
        button.SetDisable();
        Finger.Tap(button.Node);
        // Leaves time for a click that comes late. The zero below covers both the slide and the
        // tap on the disabled button.
        RunSeconds(1);
        Assert.Equal(0, clicks);

        button.Enable();
        Finger.Tap(button.Node);
        RunSeconds(1);
        Assert.Equal(1, clicks);
    }

    [Fact]
    public void Clearing_the_highlights_takes_the_shine_off_hidden_images_too()
    {
        var (shown, hidden) = (Kit.Icon(UiIcon.Check), Kit.Icon(UiIcon.Close));
        foreach (var image in new[] { shown, hidden })
        {
            screen.Add(image);
            HighlighterManager.StartShow(image);
        }
        RunFrames(2);
        Assert.True(shown.Shine > 0);
        // Hidden before Clear, so Clear must also reach images that are not active at that moment.
        hidden.Node.SetActive(false);

        HighlighterManager.Clear();

        // Shown again and run for two frames, so that a highlight still at work would have the
        // chance to set the shine anew.
        hidden.Node.SetActive(true);
        RunFrames(2);
        Assert.Equal((0, 0), (shown.Shine, hidden.Shine));
    }

    [Fact]
    public void Grids_fit_their_cells_to_the_room_they_have()
    {
        var (wide, tall, offers) = (Grid(cells: 4), Grid(cells: 6), Grid(cells: 4));
        // Four columns share the 600, which gives 150, and the height follows in the 2 to 1 shape
        // of the starting cell: 75.
        wide.Node.Attach(new CustomGridLayout { _gridContainer = wide, _column = 4 });
        tall.Node.Attach(new CustomSizeGrid { gridLayout = tall });
        // The offer flag outweighs the column count: a cell takes the whole 600 by 300 instead of
        // a quarter of the width.
        offers.Node.Attach(
            new CustomGridLayout
            {
                _gridContainer = offers,
                _column = 4,
                _isButtonOffer = true,
            }
        );
        screen.Add(wide.Node, tall.Node, offers.Node);
        RunFrames(3);

        Assert.Equal(new Vector2(150, 75), wide.CellSize);
        Assert.Equal(new Vector2(100, 95), tall.CellSize);
        Assert.Equal(new Vector2(600, 300), offers.CellSize);

        // The grids start out alike with cells of 100 by 50 and no spacing, so a different size at
        // the end is the work of the attached component.
        static GridLayout Grid(int cells) =>
            Kit.Grid(2, new Vector2(100, 50), 0, [.. Enumerable.Range(0, cells).Select(_ => Kit.Stack())])
                .Size(600, 300)
                .At(Anchor.Center)
                .Require<GridLayout>();
    }

    [Fact]
    public void A_parallax_layer_travels_its_share_and_a_twin_keeps_up_with_it()
    {
        var list = Kit.List(Kit.Stack().Height(3000)).Size(400, 500).At(Anchor.Center);
        var (layer, twin) = (Kit.Stack().Size(80).At(Anchor.Center), Kit.Stack().At(Anchor.Top));
        screen.Add(list, layer, twin);
        RunFrames(2);
        // Attached after two frames, when the list and the layer already have their resting
        // places, from which the travel is measured.
        layer.Attach(new ScrollParallaxLayer { scrollRect = list });
        twin.Attach(new MatchRectransform { target = layer.Rect });

        // Scrolling by 200 moves the layer by 100, as its share is left at the default of one
        // half. The twin starts at another anchor without a size, so it has to take over both
        // place and size.
        list.Content.AnchoredPosition += new Vector2(0, 200);
        RunFrames(3);
        Assert.Equal(100, layer.Rect.AnchoredPosition.Y, 0.1f);
        Assert.Equal((layer.Position, layer.Rect.Size), (twin.Position, twin.Rect.Size));
    }

    [Fact]
    public void A_row_of_stars_can_grey_those_that_are_not_earned()
    {
        var stars = Widgets.StarList();
        screen.Add(stars.Node);
        stars.StartShow(3);

        // The row was made for three and is refreshed with one earned: the first star keeps its
        // colour, the other two turn grey but stay active.
        stars.amount = 1;
        stars.StartRefreshNew();

        Assert.Equal([0, 1, 1], stars.listStarPanel.Select(star => star.imageStar.GreyAmount));
        Assert.All(stars.listStarPanel, star => Assert.True(star.Node.ActiveSelf));
    }

    [Fact]
    public void A_row_of_the_third_kind_shows_no_stars_and_says_so()
    {
        List<string> errors = [];
        Log.Written += Record;
        // The panel prefab comes from an ordinary star list, so a missing prefab cannot be what
        // leaves this row empty.
        var stars = screen.Attach(new UIStarListV3 { prefabStarPanel = Widgets.StarList().prefabStarPanel });

        stars.StartShow(3);
        // Taken off before the checks, so a failing check cannot leave the handler behind on the
        // static event.
        Log.Written -= Record;

        Assert.Equal(["[FORTUNE] StartRefreshNew"], errors);
        Assert.Empty(stars.listStarPanel);

        void Record(LogEntry entry) => errors.Add(entry.Message);
    }

    [Theory]
    [InlineData(Element.water, Element.water, 0)]
    [InlineData(Element.unknown, Element.fire, 1)]
    public void A_pet_of_no_known_element_gets_the_frame_of_fire(Element element, Element frame, int errorCount)
    {
        List<string> errors = [];
        Log.Written += Record;
        // Changes the pet's entry in the game's info before the cell reads it, which is how the
        // row with the unknown element comes about.
        Info.GetPetInfo(IPetInfo.PetType.Pet_05)!.element = element;
        var cell = Widgets.PetCell();

        cell.InitDataForDroneFeature(IPetInfo.PetType.Pet_05, 3);
        Log.Written -= Record;

        Assert.Equal(RewardLook.FrameOf(frame), cell._elementBorder.Sprite);
        Assert.Equal(3, cell._listStars.Count(star => star.ActiveSelf));
        // Entries of any level are counted, so the water row demands silence and the unknown one a
        // single message.
        Assert.Equal(errorCount, errors.Count);

        void Record(LogEntry entry) => errors.Add(entry.Message);
    }

    [Fact]
    public void A_pets_frame_has_the_rim_of_its_element()
    {
        var cell = Widgets.PetCell();
        cell.InitDataForDroneFeature(IPetInfo.PetType.Pet_05, 3);
        screen.Add(cell.Node.On(Anchor.Center));
        RunFrames(2);
        var picture = Screenshot.Png(144, 256);

        // If the cell had no rim, nothing would be switched off, the two pictures would be equal
        // and the check below would fail.
        cell.Node.GetInChildren<ElementRim>()?.Enabled = false;
        RunFrames(1);
        Assert.NotEqual(picture, Screenshot.Png(144, 256));
    }

    [Fact]
    public void A_place_of_a_formation_moves_if_it_may_and_its_lines_follow_at_once()
    {
        var place = Widgets.FormationPlace(Kit.Icon());
        var (left, right) = (Kit.Stack().Size(10).At(Anchor.Left), Kit.Stack().Size(10).At(Anchor.Right));
        var trail = Widgets.FormationTrail(place.Node, left, right);
        screen.Add(trail.Node, place.Node.On(Anchor.Center), left, right);
        RunFrames(2);
        var before = place.Position;

        // The first move is refused because canChangePos is still false, and the same call works
        // once it is set.
        place.ChangePos(before.Y + 1);
        Assert.Equal(before, place.Position);
        place.canChangePos = true;
        place.ChangePos(before.Y + 1);
        // Redraws the lines without a frame, so a marker must already lie on the new place when
        // the check runs.
        trail.ForceUpdateTrail();

        Assert.Equal(before.Y + 1, place.Position.Y, 0.001f);
        Assert.Contains(
            trail.cloneRectTransformPositions,
            marker => Vector2.Distance(marker.Position, place.Position) < 0.01f
        );
        place.SetShowMain(false);
        Assert.False(place.Node.IsActive);
    }

    [Fact]
    public void A_row_of_boosts_starts_over_without_a_focus()
    {
        var boosts = Widgets.Consumables();
        screen.Add(boosts.Node);
        var treat = boosts.AddItem(new(ConsumableItemInfo.Type.RiroravuExpBoost, 3));
        boosts.SetFocusConsumableItem(treat);
        Assert.Same(treat, boosts.currentConsumableItem);

        // Must drop the focus along with the items, or currentConsumableItem would go on pointing
        // at a treat that is no longer in the row. Both are checked without running a frame.
        boosts.ResetData();

        Assert.Null(boosts.currentConsumableItem);
        Assert.Empty(boosts.contentOfListItem.Children);
    }

    [Fact]
    public void Only_a_filled_place_for_a_pet_answers_a_tap()
    {
        List<IPetInfo.PetType?> taps = [];
        var cell = OfferWidgets.PetReward(120);
        // An empty place that answered would add a null here, so the single entry expected at the
        // end rules that out.
        cell.onClick = tapped => taps.Add(tapped.data?.petType);
        screen.Add(cell.Node.On(Anchor.Center));
        // The same cell is first empty and then filled, so SetData must also switch the answering
        // on.
        foreach (var pet in new[] { null, new PetDetail(IPetInfo.PetType.Pet_05, "") })
        {
            cell.SetData(pet);
            RunFrames(2);
            Finger.Tap(cell.Node);
        }
        Assert.Equal([IPetInfo.PetType.Pet_05], taps);
    }

    [Fact]
    public void A_price_button_marks_a_lowered_price_and_can_ask_first()
    {
        List<int> asked = [];
        var (button, mark) = (BuyButtons.Build(), Kit.Icon().Node);
        button.showWhenHasOldPrice = [mark];
        // The first load has no old price and must hide the mark, the second lowers 90 to 70 and
        // must show it.
        foreach (var oldPrice in new[] { null, new PriceInfo(PriceInfo.Currency.gold, 90) })
        {
            button.Load(new(PriceInfo.Currency.gold, 70), null, oldPrice, onPrecheck: price => asked.Add(price.price));
            Assert.Equal(oldPrice != null, mark.ActiveSelf);
        }
        button.OnPrecheck();
        // One entry after two loads means that the second callback replaced the first. It gets the
        // present price, 70, not the old 90.
        Assert.Equal([70], asked);
    }

    [Fact]
    public void A_new_language_brings_its_picture_in_its_own_proportions()
    {
        var (english, vietnamese) = (Sprite.Load(UiIcon.Gold), Sprite.Load(UiIcon.Star));
        var sign = Node.Create("Sign").Attach(new SpriteRenderer());
        // Given a size of 300 by 20 on purpose, so that the picture's own proportions can come
        // only from the component.
        var picture = Kit.Icon(UiIcon.Gold).Size(300, 20).At(Anchor.Center);
        screen.Add(picture);

        sign.Node.Attach(
            new SpriteLocalize
            {
                mySprite = sign,
                spriteEnglish = english,
                spriteVietnamese = vietnamese,
            }
        );
        // OnLocalized is called by hand, so the resizing is tested without a change of language.
        picture.Node.Attach(new SetImageNativeSizeOnLocalized { image = picture }).OnLocalized();
        RunSeconds(0.2f);

        Assert.Equal(english, sign.Sprite);
        Assert.Equal(picture.Sprite?.Size, picture.Rect.Size);
    }

    [Fact]
    public void A_picture_comes_from_the_bytes_of_a_file_once_there_are_some()
    {
        var picture = Kit.Icon().At(Anchor.Center);
        var loader = picture.Node.Attach(new AutoLoadSpriteFromTextAsset());
        screen.Add(picture);
        // Without bytes the loader leaves the picture empty.
        Assert.Null(picture.Sprite);

        loader.myTextAsset = Convert.FromBase64String(
            "iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mP8z8BQDwAEhQGAhKmMIQAAAABJRU5ErkJggg=="
        );
        // The bytes are read when the node becomes active, so it has to be switched off and on
        // after they are set.
        picture.Node.SetActive(false);
        picture.Node.SetActive(true);

        Assert.Equal(Vector2.One, picture.Sprite?.Size);
    }

    [Fact]
    public void The_end_of_an_animation_is_passed_on()
    {
        var (box, ends) = (Kit.Icon().Node, 0);
        var relay = box.Attach(new AnimationEventController());
        box.Attach(new Animator()).Add(new Clip("Open", 0.2f).AtEnd(relay.OnFinished));
        relay.onFnished += () => ends++;
        screen.Add(box);
        // Five times the length of the clip, so an end that was reported again would raise the
        // count above 1.
        RunSeconds(1);
        Assert.Equal(1, ends);
    }

    [Fact]
    public void An_unlock_effect_ends_with_its_animation()
    {
        var effect = Kit.Icon(UiIcon.Star).Node;
        var unlock = effect.Attach(new UnlockEffect());
        // The clip calls DestroyEvent at its end, and this must remove the whole node from the
        // screen, not just the component.
        effect.Attach(new Animator()).Add(new Clip("Open", 0.2f).AtEnd(unlock.DestroyEvent));
        screen.Add(effect);
        RunSeconds(1);
        Assert.Empty(screen.Children);
    }

    [Fact]
    public void A_switched_off_button_still_tells_of_its_taps()
    {
        var (button, taps) = (Kit.Tappable(Kit.Icon()).At(Anchor.Center), 0);
        // This event works the other way round from a click: it stays quiet while the button is
        // interactable and fires once it is not.
        button.Node.Attach(new DisabledButtonClickEvent()).eventOnClick += () => taps++;
        screen.Add(button);
        RunFrames();

        Finger.Tap(button.Node);
        Assert.Equal(0, taps);
        button.Interactable = false;
        Finger.Tap(button.Node);
        Assert.Equal(1, taps);
    }

    [Fact]
    public void Particles_lie_and_fly_as_the_node_they_follow()
    {
        var target = Node.Create("Target");
        var flame = new ParticleEmitter { Rate = 50, StartSpeed = 1 };
        Node.Create("Flame").Attach(flame).Node.Attach(new ParticleDirectionSync { targetTransform = target });
        flame.Node.Attach(new ParticleRotationSync { targetTransform = target, deltaAngle = 10 });
        var flash = Node.Create("Flash").Attach(new ParticleEmitter { Duration = 0.1f });
        flash.Node.Attach(new ParticleRotationSync { targetTransform = target, isSingle = true });

        // Turned after the parts are attached, so they must pick the angle up while running. The
        // flame's direction becomes 40 + 180 = 220, its rotation 40 - 10 = 30 because deltaAngle
        // is subtracted, and the flash without a delta gets 40.
        target.Rotation = 40;
        RunSeconds(0.2f);

        Assert.Equal((220, 30), (flame.Direction, flame.StartRotation.Max));
        Assert.Equal(30, flame.Particles[^1].Rotation, 0.01f);
        Assert.Equal(40, flash.StartRotation.Max);
    }

    [Fact]
    public void A_bar_tells_when_it_has_filled_up_and_a_star_when_it_has_landed()
    {
        var calls = "";
        var bar = Kit.Bar(Tone.Info).Counting(Kit.Text());
        var star = Widgets.AnimatedStars();
        screen.Add(bar.Node, star.Node);
        bar.onReachMaxBar = () => calls += "full ";
        bar.Init(0, 10);
        star.SetStar(1, 1);

        // Stopping at 4 of 10 must not report a full bar. A false report would show as a second
        // "full " in the string.
        bar.SetValue(4, animated: true);
        RunSeconds(1);
        bar.SetValue(10, animated: true);
        RunSeconds(1);
        star.Node.Children[0].Require<Star>().RunMoveInAnim(() => calls += "landed");
        RunSeconds(0.2f);

        Assert.Equal("full landed", calls);
    }

    [Fact]
    public void A_bar_can_hide_its_numbers_and_take_another_maximum()
    {
        var bar = Kit.Bar(Tone.Info).Counting(Kit.Text());
        screen.Add(bar.Node);
        bar.HideTextProgress();
        Assert.False(bar.txtProgress.Node.ActiveSelf);

        bar.ShowTextProgress();
        bar.maxValue = 8;
        // Set without animation, so text and slider must be right at once: 2 / 8 = 0.25.
        bar.SetValue(2);

        Assert.True(bar.txtProgress.Node.ActiveSelf);
        Assert.Equal(("2/8", 0.25f), (bar.txtProgress.Text, bar.slider.Fraction));
    }

    [Fact]
    public void What_wiggles_now_and_then_can_be_stilled()
    {
        var icon = Kit.Icon(UiIcon.Star).At(Anchor.Center);
        screen.Add(icon);
        var wiggle = Widgets.Wiggle(icon.Node, interval: 0.5f);
        // Waits for a wiggle to be under way, in scale or in rotation, so that ForceStop has
        // something to interrupt.
        RunUntil(() => icon.Node.Scale != Vector2.One || icon.Node.Rotation != 0, timeLimit: 3);

        wiggle.ForceStop();
        var (scale, rotation) = (icon.Node.Scale, icon.Node.Rotation);
        RunSeconds(2);

        // The first pair demands that the scale was back at one right after ForceStop. The other
        // two demand that nothing moved during the following two seconds, which is four intervals.
        Assert.Equal((Vector2.One, scale, rotation), (scale, icon.Node.Scale, icon.Node.Rotation));
    }

    [Fact]
    public void A_banner_takes_room_and_gives_it_back()
    {
        var page = Kit.Stack().Fill();
        screen.Add(page);
        page.Rect.SetLeft(30);
        page.Rect.SetRight(40);
        // AsPlaced takes the page as it lies now, so the insets of 30 and 40 have to be set
        // before.
        var (resizer, changes) = (
            screen.Attach(new AdBannerResizer { Panels = [AdBannerResizer.Panel.AsPlaced(page.Rect)] }),
            0
        );
        resizer._onChangedSize += () => changes++;
        RunFrames();
        var whole = page.Rect.Size;
        Assert.Equal(Screen.Width - 70, whole.X);

        resizer.CallOnBannerShowed();
        Assert.Equal(whole.Y - TipBanner.Height, page.Rect.Height, 0.1f);
        resizer.CallOnBannerHide();
        // Hiding must restore the exact size. Two changes mean one for showing and one for hiding,
        // and none from the frame that was run at the start.
        Assert.Equal((whole, 2), (page.Rect.Size, changes));
    }

    [Fact]
    public void A_menu_panel_takes_the_canvas_that_it_is_given()
    {
        var (panel, canvas) = (screen.Attach(new GuiBase { contentPanel = screen }), Kit.Canvas(Node.Create("Other")));
        panel.SetCanvas(canvas);
        // The order must land on the canvas handed over just before, not on the one the panel's
        // own node carries.
        panel.SetCanvasSortingOrder(panel.GetCanvasSortingOrder(), 7);
        Assert.Equal(7, canvas.SortingOrder);
    }

    [Theory]
    [InlineData(true, 100)]
    [InlineData(false, 0)]
    public void A_group_of_one_can_leave_its_child_alone(bool forceChild, float x)
    {
        var child = Kit.Stack().MinSize(100, 40);
        var group = Kit.Stack(child).Size(300, 40).At(Anchor.Center);
        group.Attach(new SingleLayoutGroup { forceChild = forceChild, Alignment = Anchor.Center });
        screen.Add(group);
        RunFrames(2);
        // Left is measured from the middle of the group, so adding half of 300 gives the distance
        // from its edge. A forced child of 100 is centred at (300 - 100) / 2 = 100, and one left
        // alone stays at 0.
        Assert.Equal(x, child.Rect.AreaIn(group).Left + 150, 1f);
    }

    [Fact]
    public void A_button_with_a_video_notice_can_be_kept_quiet()
    {
        var button = Widgets.VideoNotice(Kit.Tappable(Kit.Icon()).At(Anchor.Center));
        screen.Add(button.Node);
        RunFrames(2);
        Assert.True(button.badge.ActiveSelf);

        button.ForceSetEnableNoti(enable: false, breakLoop: true);
        button.Resume();
        // Pause comes last, so neither switching the node off and on nor three seconds of waiting
        // may bring the badge back.
        button.Pause();
        button.Node.SetActive(false);
        button.Node.SetActive(true);
        RunSeconds(3);
        Assert.False(button.badge.ActiveSelf);

        // After Resume, the next switching on shows the badge again, so the quiet is not for good.
        button.Resume();
        button.Node.SetActive(false);
        button.Node.SetActive(true);
        RunFrames(2);
        Assert.True(button.badge.ActiveSelf);
    }

    [Fact]
    public void A_tab_shows_what_belongs_to_it()
    {
        var tabs = Widgets.SlidingTabs("UI/Yes", "UI/No");
        Node[] pages = [Kit.Stack(), Kit.Stack()];
        // Pages are matched to tabs by index, so both must be in the same order.
        tabs._gameObjectToggleEnables = pages;
        screen.Add(tabs.Node);
        RunFrames();

        tabs.ChangeTab(1);

        Assert.Equal([false, true], pages.Select(page => page.ActiveSelf));
    }

    [Fact]
    public void A_gift_box_lists_its_rewards_until_the_back_key()
    {
        var gift = Widgets.NestedRewards();
        screen.Add(gift.Node);
        gift.Load([new(ItemInfo.ItemID.gold, 5)]);

        // Opening the list also makes it answer the back key, which then closes it without a
        // second click.
        gift.OnClick();
        Assert.True(gift.rectInfo.ActiveSelf);
        PressBack();
        Assert.False(gift.rectInfo.ActiveSelf);
    }

    [Fact]
    public void A_panel_takes_touches_only_while_it_is_zoomed_in()
    {
        var box = Kit.Panel().Size(300).At(Anchor.Center).Grouped(out var group);
        var panel = box.Attach(new UIPanel { canvasGroup = group });
        screen.Add(box);

        panel.StartZoomIn(0.5f);
        // Called while the longer zoom in has barely begun. It must cancel that one, which would
        // otherwise end later, at 0.5 seconds, and leave the box open.
        panel.StartZoomOutAndStop(0.2f);
        RunSeconds(1);
        Assert.Equal((0, false), (box.Scale.Y, group.BlocksPointer));

        panel.StartZoomIn(0.2f);
        RunSeconds(1);
        Assert.Equal((1, true), (box.Scale.Y, group.BlocksPointer));

        // Takes effect at once and without a zoom: the group turns transparent and lets touches
        // through.
        panel.SetCanvasGroupActive(false);
        Assert.Equal((0, false), (group.Alpha, group.BlocksPointer));
    }
}
