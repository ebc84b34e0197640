/*
 * Builds the popups that reveal a single prize or a new pet, the two reward lists, the soulstone
 * picker, and the canvas on which icons fly to a counter. The single reveals share RevealStage:
 * its constructor lays out the scene and its Show clip, the builder then makes a controller from
 * the stage's parts, and Bind joins the clip and the buttons to it, in that order. The two lists
 * share BuildList and differ only in their controller. The picker and the flying icons get
 * templates for the items that are added at run time. Celebration is also used by the egg opener.
 */
using static Vortelin.Content.Kit;

namespace Vortelin.Content;

/// <summary>The popups in which rewards are handed over, and the icons that fly into a counter.</summary>
public static class RewardPopups
{
    /// <summary>
    /// The length of the Show clip, which ends as the OK button reaches full size. It must not drop
    /// below 0.8, where the last key of StepOut lies.
    /// </summary>
    private const float RevealSeconds = 0.9f;
    /// <summary>
    /// The height above the centre at which haze, light, prize and sparkles are all placed, so that
    /// the prize stays in the middle of its light.
    /// </summary>
    private const float PrizeY = 130;

    private static readonly Color Warm = Color.Hex("#ffc13c");
    private static readonly Color Haze = Color.Hex("#8a4dff").SetAlpha(0.75f);

    public static readonly Template<RewardDetailPanelController> Detail = new("RewardDetail", BuildDetail);

    public static readonly Template<PopupRewardDronePanelController> Pet = new("RewardPet", BuildPet);

    /// <summary>
    /// BuildList cannot name the fields of a controller that it knows only as T, so the caller
    /// passes a function that makes one from the finished parts.
    /// </summary>
    public static readonly Template<PopupRewardListController> List = new(
        "RewardList",
        node =>
            BuildList(
                node,
                (title, cells, list, ok) =>
                    new PopupRewardListController
                    {
                        title = title,
                        rewardItems = cells,
                        scrollView = list,
                        okGroup = ok,
                    }
            )
    );

    public static readonly Template<PopupRewardShipShardController> SoulstoneList = new(
        "RewardSoulstoneList",
        node =>
            BuildList(
                node,
                (title, cells, list, ok) =>
                    new PopupRewardShipShardController
                    {
                        title = title,
                        rewardItems = cells,
                        scrollView = list,
                        okGroup = ok,
                    }
            )
    );

    public static readonly Template<PopupRewardSelectSoul> SoulstonePicker = new("SoulstonePicker", BuildPicker);

    public static readonly Template<ResourceFlyController> ResourceFly = new(
        nameof(ResourceFlyController),
        BuildResourceFly
    );

    /// <summary>
    /// The picker's cell. It is handed over as a template because the number of choices is known
    /// only when the popup is filled.
    /// </summary>
    private static readonly Template<SoulstoneChoice> Choice = new("SoulstoneChoice", BuildChoice);

    private static readonly Template<ResourceFlyItem> FlyingIcon = new(
        "FlyingIcon",
        node =>
            node.With(Icon(size: 72).As(out var icon)).On(Anchor.Center).Attach(new ResourceFlyItem { imgIcon = icon })
    );

    /// <summary>
    /// A plain template without a controller: a flash and six sparks.
    /// </summary>
    private static readonly Template Arrival = new(
        "ResourceArrival",
        node =>
            node.On(Anchor.Center)
                .Add(Widgets.Particles(90, Emitters.Flash(Palette.Gold), Emitters.Sparks(Color.White, 6)))
    );

    /// <summary>A shower of confetti in the game's colours, with a flash and a ring.</summary>
    public static Node Celebration(float size = 300)
    {
        Color[] colors = [Palette.Gold, Palette.Sky, Palette.Good, Color.Hex("#ff7ab8")];
        // The list must be real, because it is read twice: the loop below changes the emitters,
        // and the return passes them on. A lazy query would make new emitters at the second
        // reading, and the changes would be lost.
        var confetti = colors.Select(color => Emitters.Debris(color, "confetti", 10)).ToList();
        // Sizes are fractions of the whole effect, so at the default of 300 a piece measures 21 to
        // 39 units, and at 420 about 29 to 55. With ten pieces in each of four colours, 40 fall in
        // all.
        foreach (var shower in confetti)
            (shower.StartLifetime, shower.StartSize, shower.Gravity) = ((1.1f, 1.9f), (0.07f, 0.13f), 0.3f);
        return Widgets.Particles(
            size,
            [Emitters.Flash(Color.White), Emitters.Ring(Palette.Gold), Emitters.Sparks(Palette.Gold, 18), .. confetti]
        );
    }

    private static Node Twinkles(Color color, float size, float perSecond)
    {
        var twinkles = Emitters.Twinkles(color, perSecond);
        // An emitter's sizes are fractions of the effect, so dividing by size keeps the stars at
        // 24 to 56 units whatever area they cover. For an area of 800 that gives 0.03 to 0.07.
        twinkles.StartSize = (24 / size, 56 / size);
        return Widgets.Particles(size, twinkles);
    }

    private static RewardDetailPanelController BuildDetail(Node node)
    {
        // The rare and the legendary light are both built, and go to the controller as
        // effect4Stars and effect5Stars. The warm light in front of them belongs to neither.
        var rare = Stack(Rays(900, Widgets.RarePurple), Glow(700, Widgets.RarePurple)).Fill();
        var legendary = Stack(Rays(1300, Warm).Rotated(15), Glow(900), Twinkles(Palette.Gold, 700, 24)).Fill();
        var light = Stack(rare, legendary, Rays(760, Warm), Glow(560, Warm), Glow(440, Color.White));
        // One stack holds every form that a prize can take: an icon, a large icon with a thinner
        // margin (14 instead of 34), a letter or a live creature. They lie on top of each other,
        // so the controller must show only those that suit the reward.
        var prize = Stack(
            Cell().Fill().As(out var frame),
            Glow(0, Color.White.SetAlpha(0.4f)).Fill().As(out var inner),
            Picture().Wide().Fill(34).Shining().As(out var icon),
            Picture().Wide().Fill(14).Shining().As(out var largeIcon),
            Picture().Wide().Fill(26).As(out var letter),
            Widgets.LivePicture(620, 450, isFull: true).On(Anchor.Center, 0, 22).As(out var creature),
            Title().Align(Anchor.Right).Across(Anchor.Bottom, y: 8, margin: 20).As(out var quantity)
        );
        frame.ArtScale = 1.6f;

        var removeAds = SmallButton(Tone.Special, "Reward/RemoveAds", "Icons/Items/RemoveAds").At(Anchor.Bottom, 0, 70);
        // The star row stands in for the details above the name, and the controller gets the stars
        // themselves to set their number.
        var stage = new RevealStage(node, "Reward/Title", light, prize, Widgets.StarRow(out var stars, 64));
        // The creature is a child of the prize, so its scale multiplies with the prize's: at 0.3
        // seconds it shows at 1.3 x 0.6 = 0.78. It reaches full size at 0.8, after the frame has
        // settled.
        stage.StepOut(creature);
        var showAll = SmallButton(Tone.Quiet, "Reward/ShowAll").At(Anchor.Bottom, 0, 130);
        // Added to the stage's content, the two buttons fade in with everything else. They come
        // after the background's tap area, so a tap on them is not taken for a tap on the
        // background.
        stage.Content.Add(removeAds, showAll);

        var popup = node.Attach(
            new RewardDetailPanelController
            {
                anim = stage.Animator,
                _imgBGSkip = stage.Background,
                _effectLevelUp = stage.Sparkle,
                txtTitle = stage.Banner,
                picture = prize.Rect,
                imgBG = inner,
                imgBorder = frame,
                imgItemIcon = icon,
                imgItemLargeIcon = largeIcon,
                imgLetter = letter,
                imgCreature = creature,
                txtReward = stage.Name,
                txtDescription = stage.Description,
                txtRewardQuantity = quantity,
                stars = stars,
                effect4Stars = rare,
                effect5Stars = legendary,
                panelRemoveAds = removeAds,
                btnShowAll = showAll,
                seasonPointImage = Sprite.Load("Icons/Items/SeasonPoint"),
                _sprEggEquipment2 = Sprite.Load("Icons/Items/equipmentEgg2"),
            }
        );
        removeAds.Clicked += popup.OnButtonRemoveAdsClicked;
        showAll.Clicked += popup.OnButtonShowAllClicked;
        // Bind comes last, as it needs the finished controller. The OK button and the background
        // are wired there, not here.
        return stage.Bind(popup);
    }

    private static PopupRewardDronePanelController BuildPet(Node node)
    {
        // This glow is kept in a variable because the controller needs it apart from the other
        // layers of the light, as _lightBack.
        var back = Glow(280, Color.Hex("#ff9a3c"));
        var light = Stack(back, Rays(800, Color.Hex("#fff3c4")), Glow(560, Color.White));
        // The live picture is itself the prize, without a frame to grow out of, so StepOut is not
        // called for it.
        var picture = Widgets.LivePicture(620, 450, isFull: true);
        var details = Row(Icon(size: 64).As(out var element), Widgets.StarRow(out var stars, 64));
        var stage = new RevealStage(node, "Reward/NewPet", light, picture, details);
        // The three element icons are loaded here and given to the controller, which has one image
        // to show them in.
        return stage.Bind(
            node.Attach(
                new PopupRewardDronePanelController
                {
                    anim = stage.Animator,
                    _imgBGSkip = stage.Background,
                    _effectLevelUp = stage.Sparkle,
                    txtTitle = stage.Banner,
                    _imgItemIcon = picture,
                    _txtReward = stage.Name,
                    _txtDescription = stage.Description,
                    _listStars = stars,
                    _imgElement = element,
                    _sprElementFire = Sprite.Load(UiIcon.Fire),
                    _sprElementWater = Sprite.Load(UiIcon.Water),
                    _sprElementWood = Sprite.Load(UiIcon.Wood),
                    _lightBack = back,
                }
            )
        );
    }

    /// <summary>
    /// The constraint gives access to OnButtonOKClicked, so both kinds of list get their OK button
    /// wired in one place.
    /// </summary>
    private static T BuildList<T>(Node node, Func<Node, RewardCellList, ScrollView, CanvasGroup, T> create)
        where T : PopupRewardListController
    {
        var flow = Flow(new Vector2(200, 244), gap: 14);
        // Grow(0) keeps the column from stretching the list, whose height is left to the size
        // controller below.
        var list = Scroller(content => new ScrollView { Content = content }, flow, Axis.Vertical).Grow(0);
        flow.Padding(new Edges(50, 50, 50, 28));
        // The height follows the content up to 1100. Four rows take 4 x 244 + 3 x 14 = 1018 units
        // before padding, but five take 1276, so from there on the player has to scroll.
        list.Node.Attach(new ScrollViewSizeController { scrollView = list, maxContentSizeHeight = 1100 });
        var title = Ribbon(Heading("Reward/ListTitle")).Width(540);
        // The button has a group of its own, so the controller can fade or block it apart from the
        // list.
        var ok = Button(Tone.Main, "UI/Ok").Width(300).Grouped(out var okGroup);

        // The first dimmer is fully opaque, so the screen below is hidden and the light has a dark
        // ground. No tap area is added, so only the OK button is wired to leave.
        node.Fill()
            .Add(
                Dimmer(1),
                Glow(1500, Haze),
                Rays(1300, Color.White.SetAlpha(0.2f)),
                Twinkles(Palette.Gold, 800, 12),
                Column(gap: 0, title, list, ok).Fill()
            );
        // The cell list gets the cell template and the flow to put cells into, so the popup starts
        // empty and takes on as many cells as there are rewards.
        var popup = node.Attach(create(title, new RewardCellList(Widgets.ShiningRewardCell, flow), list, okGroup));
        ok.Clicked += popup.OnButtonOKClicked;
        return popup;
    }

    private static PopupRewardSelectSoul BuildPicker(Node node)
    {
        var collect = Button(Tone.Confirm, "Reward/Collect").Width(300);
        // There is no close button and no tap area, so the player can leave only by collecting.
        // The confirmation line has a fixed height of 76, which keeps the box from jumping when
        // its text appears or changes.
        BasicPopups.PopUp(
            node.Grouped(out var group),
            Dialog(
                Heading("Reward/PickerTitle"),
                close: null,
                Body("UI/SelectableSoulstonePopUpTitle"),
                Inset(Flow(new Vector2(CellSize), gap: 18).As(out var choices)),
                Body(lines: 2).Height(76).As(out var confirmation),
                collect
            )
        );
        // The controller makes one Choice for each soulstone on offer and puts it into choices.
        var popup = node.Attach(
            new PopupRewardSelectSoul
            {
                group = group,
                cellPrefab = Choice,
                cellContainer = choices,
                buttonBuy = collect,
                textSelectedNotification = confirmation,
            }
        );
        collect.Clicked += popup.CollectSoulstone;
        return popup;
    }

    private static SoulstoneChoice BuildChoice(Node node)
    {
        // The mark starts hidden, and the controller shows it on the chosen cell. Its tick is
        // moved 12 units in from the top right corner.
        var mark = Selection().With(Icon(UiIcon.Check, 48).On(Anchor.TopRight, -12, -12)).Hidden();
        var cell = Cell(CellFrame.Plain, Icon().As(out var picture), Caption().As(out var quantity));
        picture.Fill(8);
        // Cell and mark lie inside one button, so the whole cell can be tapped, whether it is
        // marked or not.
        node.Add(Tappable(cell, mark).As(out var button));
        return node.Attach(
            new SoulstoneChoice
            {
                button = button,
                picture = picture,
                quantity = quantity,
                mark = mark,
            }
        );
    }

    private static ResourceFlyController BuildResourceFly(Node node)
    {
        // The canvas lies over the screen while icons fly, so it must not take input, or it would
        // block the buttons beneath.
        Canvas(node, CanvasOrder.FlyingResources).TakesInput = false;
        // The icons and their arrival effects are made from templates at run time, with this
        // canvas's own node as their parent.
        return node.Attach(
            new ResourceFlyController
            {
                itemPrefab = FlyingIcon,
                takeEffectPrefab = Arrival,
                resourceHolder = node,
            }
        );
    }

    /// <summary>What the reveals share: the prize springs out of a light, and then its name and the button appear.</summary>
    private sealed class RevealStage
    {
        private readonly Button ok = Button(Tone.Main, "UI/Ok").Width(300);
        private readonly Clip show;

        /// <summary>
        /// The field and property initialisers run before this body, so the OK button, the labels,
        /// the background and the sparkle already exist when they are placed below.
        /// </summary>
        public RevealStage(Node node, string titleKey, Node light, Node prize, Node details)
        {
            Banner = Heading(titleKey);
            var title = Ribbon(Banner).Width(540).On(Anchor.Center, 0, 450);
            var words = Column(gap: 10, details, Name, Description)
                .Align(Anchor.Top)
                .Height(260)
                .Across(Anchor.Center, y: -210, margin: 40);
            var burst = Celebration().Hidden();
            // The background's tap area lies low in the stack, over the dimmer and the haze only.
            // If it came after the OK button, it would take the taps meant for it.
            Content = Stack(
                    Dimmer(1),
                    Glow(1500, Haze).On(Anchor.Center, 0, PrizeY),
                    Background,
                    light.On(Anchor.Center, 0, PrizeY),
                    prize.On(Anchor.Center, 0, PrizeY),
                    Stack(burst, Sparkle).On(Anchor.Center, 0, PrizeY),
                    title,
                    words.Grouped(out var wordGroup),
                    ok.On(Anchor.Center, 0, -420)
                )
                .Grouped(out var whole);
            node.Fill().Add(Content);

            // The prize shoots up to 1.3 at 0.3 seconds and settles at 1 by 0.55, while the light
            // opens behind it. The burst starts at 0.2, the words fade in from 0.4 to 0.65, and
            // only then does the OK button grow, so it cannot be hit before the prize has been
            // seen.
            show = new Clip("Show", RevealSeconds)
                .Track(alpha => whole.Alpha = alpha, (0, 0), (0.12f, 1))
                .Scale(prize, (0, 0), (0.08f, 0), (0.3f, 1.3f, Ease.OutCubic), (0.55f, 1, Ease.OutBack))
                .Rotate(prize, (0, 0), (0.08f, -25), (0.5f, 0, Ease.OutBack))
                .Scale(light, (0, 0), (0.15f, 0), (0.6f, 1, Ease.OutCubic))
                .Visible(burst, 0.2f)
                .Scale(title, (0, 0), (0.25f, 0), (0.55f, 1, Ease.OutBack))
                .Track(alpha => wordGroup.Alpha = alpha, (0, 0), (0.4f, 0), (0.65f, 1))
                .Scale(ok, (0, 0), (0.65f, 0), (RevealSeconds, 1, Ease.OutBack));
            // Idle holds the whole stage at an alpha of 0, so nothing shows until Show plays and
            // raises it to 1 within 0.12 seconds.
            Animator = node.Attach(new Animator { UsesRealTime = true })
                .Add(show)
                .Add(new Clip("Idle", 1).Track(alpha => whole.Alpha = alpha, (0, 0)));
        }

        public Node Content { get; }
        public Label Banner { get; }
        public Animator Animator { get; }
        public Button Background { get; } = TapArea();
        public Node Sparkle { get; } = Twinkles(Color.White, 460, 10);
        public Label Name { get; } = Title().Sized(52);
        public Label Description { get; } = Body(lines: 3).Sized(30);

        /// <summary>Has a creature grow beyond the frame that it came in.</summary>
        public void StepOut(Image creature) => show.Scale(creature, (0, 0.6f), (0.4f, 0.6f), (0.8f, 1, Ease.OutBack));

        /// <summary>
        /// A step of its own, because the popup is made from the stage's parts and the stage needs
        /// the popup's methods. Call it once for a stage: a second call would add the click
        /// handlers again, and one tap would count twice.
        /// </summary>
        public T Bind<T>(T popup)
            where T : AnimatedRewardPopup
        {
            show.Event(0, popup.OnShowAnimationStart).AtEnd(popup.OnShowAnimationFinished);
            ok.Clicked += popup.OnButtonOKClicked;
            // Unlike the OK button, the background can be tapped from the first frame, so
            // OnButtonOKClicked may be called before OnShowAnimationFinished.
            Background.Clicked += popup.OnButtonOKClicked;
            return popup;
        }
    }
}
