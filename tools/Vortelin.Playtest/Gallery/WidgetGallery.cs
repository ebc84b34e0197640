/*
 * Stages popups, prompts and shared widgets, each alone over a backdrop in an empty scene, with no
 * battle or menu behind it. Of wraps every picture: it clears the scene, draws the backdrop on a
 * canvas, then runs the picture's action. Popups come from the game's own managers, while Focus,
 * Cells and Controls build a page with Screenful and Tabs builds its own canvas. Those builders
 * first lay out the nodes, catching the widgets through out variables, and then fill them with
 * sample data. Some actions also write to the game's shared data, so that what they show does not
 * depend on a save.
 */
using static Vortelin.Content.Kit;
using ItemID = Vortelin.Game.ItemInfo.ItemID;

namespace Vortelin.Playtest;

/// <summary>The reward popups, tooltips, prompts, conversations and shared widgets.</summary>
internal sealed class WidgetGallery : IGallerySection
{
    /// <summary>
    /// Leaves these pictures out of the buttons command's crawl, which takes playable sections
    /// only.
    /// </summary>
    public bool IsPlayable => false;

    /// <summary>
    /// Settle times differ from the default of 1.5 where a picture needs another moment. The two
    /// egg pictures show the same opener, at 0.6 while it waits and at 2.2 after Hide has been
    /// called.
    /// </summary>
    public IEnumerable<GalleryPicture> Pictures =>
        [
            Of("reward-gold", () => Popups.CreatePopupReward(new StackableItemData(ItemID.gold, 2500)), settle: 0.95f),
            Of("reward-soulstone", () => Popups.CreatePopupReward(new StackableItemData(Soulstone(3), 10))),
            Of("reward-equipment", () => Popups.CreatePopupReward(Piece(Rarity.Legendary))),
            Of("reward-pet", () => Popups.CreatePopupReward(Pet(3))),
            Of("reward-pet-large", () => Popups.CreatePopupReward(Pet(5), rewardsCount: 1)),
            Of(
                "reward-mount",
                () => Popups.CreatePopupReward(new WSRewardData { rewardMount = IMountInfo.MountType.Brivel_05 })
            ),
            Of("reward-season-points", () => Popups.CreatePopupSSPointColect(100)),
            Of("reward-perk", () => Popups.CreatePopupPerkReward(ItemID.GoldPerk)),
            Of(
                "reward-remove-ads",
                () =>
                    Popups.CreatePopupRewardAndCheckRemoveAds(
                        new(ItemID.diamond, 7),
                        Loc.Get("UI/Reward for watching ads"),
                        isCheckRemoveAds: true
                    )
            ),
            Of("reward-list", () => Popups.CreatePopupRewardList(Assortment()), settle: 3),
            Of(
                "reward-soulstones",
                () =>
                    Popups.CreatePopupRewardShipShard([
                        .. Enumerable.Range(0, 3).Select(i => new WSRewardData(Soulstone(i * 4), 5)),
                    ])
            ),
            Of("reward-picker", () => Popups.CreatePopupSelectSoulstone(new RewardInfo(ItemID.RandomSoulStone, 10))),
            Of("reward-contents", () => Popups.CreatePopupRewardInfo(Assortment())),
            Of("info-item", () => Popups.CreatePopupInfo(new StackableItemData(Soulstone(2), 1))),
            Of("info-perk", () => Popups.CreatePopupInfo(new StackableItemData(ItemID.EggHatchPerk, 1))),
            Of("info-pet", () => Popups.CreatePopupInfo(Pet(2))),
            Of("info-equipment", () => Popups.CreatePopupInfo(Piece(Rarity.Rare))),
            Of("account-link", () => Popups.CreatePopupLogin(null)),
            Of("purchase-waiting", () => Popups.CreatePopupValidateIAP()),
            Of("purchase-success", () => PurchasePopup().ShowSuccess()),
            Of("purchase-failed", () => PurchasePopup().ShowFailed()),
            Of("ad-notice", () => InfoPopups.AdNotice.Create().Show()),
            Of("prompt-gold", () => PromptWithVideo(ResourceType.Gold)),
            Of("prompt-diamond", () => PromptWithVideo(ResourceType.Diamond)),
            Of("prompt-stamina", () => PromptWithVideo(ResourceType.Wing)),
            Of("egg-waiting", () => Egg(), settle: 0.6f),
            Of("egg-burst", () => Egg().Hide(null, haveFinishAnimation: true), settle: 2.2f),
            Of(
                "dialogue",
                () => Dialogue_Manager.StartShowDialogueList(GameInformation.instance.dialogueMrVezaHelpToRevive),
                settle: 4
            ),
            Of("focus", Focus),
            Of("cells", Cells),
            Of("controls", Controls, settle: 0.4f),
            Of("tabs", Tabs),
        ];

    private static PopupManager Popups => PopupManager.Instance;

    private static GalleryPicture Of(string name, Action show, float settle = 1.5f) =>
        new(
            $"widgets-{name}",
            session =>
            {
                // Each picture starts from an empty scene, so nothing that an earlier one opened
                // remains in view. The backdrop must follow this call, or it would go with the old
                // scene.
                session.OpenEmptyScene();
                Canvas(Node.Create("Behind")).With(Backdrop());
                show();
            }
        )
        {
            SettleTime = settle,
        };

    /// <summary>
    /// The index must lie within the game's mountInfos. The largest one used here is 8, from the
    /// third entry of the soulstones picture (2 * 4), so that table needs at least nine mounts.
    /// </summary>
    private static ItemID Soulstone(int index) =>
        ItemInfo.ItemIdFromMountType(GameInformation.instance.mountInfos[index].mountType);

    private static PetDetail Pet(int stars) => new(IPetInfo.PetType.Pet_06, "", stars);

    private static EquipmentItemData Piece(Rarity rarity) =>
        new() { infoId = ItemID.Equipment_Weapon_03, rarity = rarity };

    /// <summary>
    /// Up to ten rewards of different kinds: four stackable ones, the first five pets at levels 1
    /// to 5, and one piece of equipment. A shorter pet table only gives fewer entries. Cells takes
    /// the first three by position, so the order of the opening entries matters there.
    /// </summary>
    private static List<WSRewardData> Assortment() =>
        [
            new(ItemID.gold, 25000),
            new(ItemID.diamond, 40),
            new(Soulstone(1), 5),
            new(ItemInfo.ItemID.Shard_Riroravu_02, 12),
            .. GameInformation
                .instance.petInfos.Take(5)
                .Select(
                    (pet, i) => WSRewardData.OfPet(new WSPetDetail { petType = pet.petType, levelEvolution = i + 1 })
                ),
            WSRewardData.OfEquipment(
                new WSEquipmentDetail { infoId = ItemID.Equipment_Jewelry_02, rarity = Rarity.Rare }
            ),
        ];

    /// <summary>
    /// Opens the popup and returns it, so that the caller can switch it to its success or failure
    /// state. The create call's result is not used; the popup is read back as the last active one,
    /// which holds only while a new popup joins the end of that list at once.
    /// </summary>
    private static PopupIAPValidate PurchasePopup()
    {
        Popups.CreatePopupValidateIAP();
        return (PopupIAPValidate)Popups.popupsActive[^1];
    }

    private static void PromptWithVideo(ResourceType type)
    {
        var videos = DataManager.Instance.videoAdData;
        // Clears all three waiting times, so that no time left over from the loaded data holds
        // back an offer. This and the pack count must be set before the prompt opens.
        videos.nextEarnGoldTime = videos.nextEarnDiamondTime = videos.nextEarnWingTime = default;
        DataManager.Instance.playerData.staminaPackCount = 2;
        PromptForResourceController.Open(type, missing: 1, onFinished: null);
    }

    /// <summary>
    /// Creates and shows a new opener on each call. It is returned because the burst picture goes
    /// on to hide it, while the waiting picture ignores the result.
    /// </summary>
    private static PanelEggOpener Egg()
    {
        var opener = EggOpener.Template.Create();
        opener.Show(Sprite.Load("Icons/Items/petEgg2"));
        return opener;
    }

    /// <summary>
    /// Order 1 puts the page above the backdrop, whose canvas is given no order of its own in Of.
    /// </summary>
    private static void Screenful(params Node[] children) =>
        Canvas(Node.Create("Page"), order: 1).With(Page(Heading("Kit/Widgets"), back: null, children));

    private static void Focus()
    {
        // The out variable is filled while the arguments are evaluated, so the button exists
        // before the mask is asked to focus on it.
        Screenful(Spacer(), BigButton("Kit/Battle").As(out var button), Space(200));
        // ShowFocusOnRectTransform hands back a routine, which does nothing until the scheduler
        // runs it.
        Scheduler.Run(TutorialOverlays.FocusMask.Create().ShowFocusOnRectTransform(button));
    }

    private static void Cells()
    {
        // Only lays out the cells. They receive their data further down, once they are part of the
        // page.
        Screenful(
            Inset(Widgets.RewardFlow(out var cells)),
            Spacer(),
            Row(
                Widgets.RewardCell(160).As(out var large),
                Widgets.RewardCell(84).As(out var small),
                Widgets.PetCell(160).As(out var pet)
            ),
            Spacer(),
            Row(Widgets.NestedRewards().As(out var nested)),
            Row(
                gap: 40,
                Widgets.StarList().As(out var stars),
                Widgets.StarCount().As(out var count),
                Widgets.AnimatedStars().As(out var sockets)
            )
        );
        cells.Show(Assortment());
        large.SetData(Pet(6));
        small.SetData(new StackableItemData(ItemID.stamina, 5));
        // Switched on by hand after the data is set, so that both badges can be seen whatever the
        // rewards themselves would show.
        large.imgVIP.Node.SetActive(true);
        small.imgADS.Node.SetActive(true);
        pet.InitDataForDroneFeature(IPetInfo.PetType.Pet_01, 4);
        // The range takes the gold, the diamonds and the soulstones from the head of a newly built
        // list.
        nested.Load(Assortment()[..3]);
        nested.ShowInfo();
        stars.StartShow(4);
        count.SetStar(5);
        sockets.SetStar(2, 3);
    }

    private static void Controls()
    {
        // The template from which the long list makes its rows. Its label is what the list's
        // callback below looks for in each cell.
        var row = new Template("Row", node => node.Add(Card(Text()).Height(90)));
        Screenful(
            Widgets.GlowingTitle(Palette.Gold).As(out var title),
            Widgets.SlidingTabs("Kit/Buttons", "Kit/Widgets", "Kit/Lists"),
            Panel(
                Widgets.LabelSlider().As(out var slider),
                Widgets.InstalledBar(Tone.Confirm).As(out var bar),
                Row(
                    gap: 30,
                    Widgets.Countdown().As(out var countdown),
                    Widgets.SpringButton(Icon(UiIcon.Gift, 80)),
                    Button(Tone.Info, "Kit/Free", UiIcon.Video).ShiningForVideo()
                )
            ),
            Inset(Widgets.LongList(row).As(out var list)).Padding(6).Grow()
        );
        title.SetText(Loc.Get("Kit/Reward"));
        slider.Refresh(70);
        // Installed with 10 and then set to 4, so the bar stands partly filled. The value comes
        // last, after the bar has its range and is shown.
        bar.Install(10);
        bar.Show();
        bar.SetCurrentValue(4);
        // Counts to 5.3 days after the game's own present time, which is 5 days, 7 hours and 12
        // minutes. Reading that clock rather than the system's keeps the remaining time the same
        // when the clock is set.
        countdown.Load(DateTimeHelper.Instance.GetTimeNow().AddDays(5.3));
        countdown.Play();
        // The callback fills a cell for a given index. Indexes start at 0 and the text at 1, so
        // index 41 reads 42. A cell without a label is left without text.
        list.StartShow(
            10_000,
            (cell, index) =>
            {
                cell.SetActive(true);
                cell.GetInChildren<Label>()?.Text = $"{index + 1}";
            }
        );
        // Moves away from the start of the list, so the picture shows rows from its midst and not
        // just the first ones.
        list.VerticalPosition = 0.5f;
        ResourceFlyController.Instance.Play(ItemID.diamond, title, 10);

        var circle = Widgets.CountdownCircle.Create(position: title.Position + Vector2.Right * 2);
        // Above the page, which has order 1; with a lower order the page would cover the circle.
        circle.Node.GetInChildren<Canvas>()?.SortingOrder = 2;
        // Runs for 1.2, longer than this picture's settle time of 0.4, so the circle is caught
        // partway.
        circle.StartCountdown(1.2f);
    }

    private static void Tabs()
    {
        // One panel for each value of TabType, so a new tab gets its panel here without a change.
        var tabs = Widgets.TabBar([
            .. Enum.GetValues<TabType>().Select(_ => Stack(Backdrop()).Attach(new PanelController())),
        ]);
        var top = Widgets.TopBar(
            Icon(UiIcon.Star, 70),
            Icon("Icons/Items/GoldPerk"),
            (ItemID.stamina, Counter(UiIcon.Stamina, Text().Showing("28/30"))),
            (ItemID.gold, Counter(UiIcon.Gold, Text().Showing("12,480"))),
            (ItemID.diamond, Counter(UiIcon.Diamond, Text().Showing("340")))
        );
        Canvas(Node.Create("Menu"), order: 1).With(tabs, top);
        // Puts the story at the stage that unlocks endless mode. It must be set before
        // CheckUnlockTab, so that the check meets this progress and not that of the loaded data.
        DataManager.Instance.storyModeData.currentMap = DataManager.Instance.endlessUnlockStage;
        tabs.CheckUnlockTab();
        tabs.StartRoutine(tabs.Init());
    }
}
