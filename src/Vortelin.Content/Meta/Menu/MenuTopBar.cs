/*
 * Builds the top bar and exposes its parts as properties, which the menu scene passes to the hub.
 * The constructor makes the avatar with its experience ring, the counters for stamina, tokens,
 * gold and diamonds, and the level bar's controller. The profile card must exist first: the ring
 * follows its experience bar, and the level controller writes to its text and bar. Clicks on
 * stamina, gold and diamonds are left to the caller to wire; the token counter handles its own.
 */
using static Vortelin.Content.Kit;

namespace Vortelin.Content;

/// <summary>The bar across the top of the menu: the player's picture and level, stamina, gold and diamonds.</summary>
internal sealed class MenuTopBar
{
    /// <summary>The room under each counter, where stamina shows when the next comes.</summary>
    private const float CountdownHeight = 22;

    /// <summary>Stamina needs less room than the balances, of which those of more than eight digits are shortened.</summary>
    private const float StaminaShare = 0.85f;
    private const int LargestInFull = 99_999_999;

    /// <summary>
    /// The level bar's controller gets this template together with the holder for the pieces.
    /// </summary>
    private static readonly Template ExpPiece = new(
        "ExpPiece",
        node => node.Size(54).On(Anchor.Center).Add(Icon("Icons/Items/exp", 54))
    );

    public MenuTopBar(ProfileCard profile)
    {
        var levelDisc = Stack(Icon(MenuArt.Sheet + "levelDisc", 46), Caption().As(out var level)).Size(46);
        var ring = Ring(78).Tint(Palette.Sky).On(Anchor.Center);
        // The disc is 84 wide and the ring 78, so a dark rim of 3 shows around the ring. The
        // picture, 62 wide, leaves 8 on each side within it.
        var face = Stack(Disc(84).Tint(Palette.Night).On(Anchor.Center), ring, Avatar.On(Anchor.Center))
            .Size(78)
            .At(Anchor.Left);
        var avatar = Stack(face, levelDisc.On(Anchor.BottomRight, -16, 18)).Size(94, 80).Named("Avatar");
        // The ring has no value of its own: it copies the fraction of the profile's bar at each
        // change, and stays empty until the first.
        profile.ExpBar.Changed += _ => ring.FillAmount = profile.ExpBar.Fraction;
        ring.FillAmount = 0;

        // Counter has already called Grow; this second call gives stamina its smaller share of the
        // width. The countdown goes into the strip left free under the pill.
        BuyStamina = Counter(Icon(UiIcon.Stamina), Stamina)
            .With(StaminaCountdown.On(Anchor.Bottom, 6, 10))
            .Grow(StaminaShare)
            .Named("BuyStamina");
        BuyGold = Counter(Icon(UiIcon.Gold), Gold.label).Named("BuyGold");
        BuyDiamonds = Counter(Icon(UiIcon.Diamond), Diamonds.label).Named("BuyDiamonds");
        Bar = Widgets.TopBar(
            avatar,
            Stack(),
            (ItemInfo.ItemID.stamina, BuyStamina),
            (ItemInfo.ItemID.FortuneToken, Tokens()),
            (ItemInfo.ItemID.gold, BuyGold),
            (ItemInfo.ItemID.diamond, BuyDiamonds)
        );
        Canvas = Kit.Canvas(new Node("Top")).With(Bar);

        // This node is not added to the bar. The scene adds it through Level.pieceHolder, so the
        // pieces fly on a canvas of their own above the notices.
        var pieces = new Node("ExpPieces");
        Kit.Canvas(pieces, CanvasOrder.FlyingResources);
        Level = Canvas.Node.Attach(
            new LevelBarController
            {
                expPiece = ExpPiece,
                pieceHolder = pieces,
                anim = LevelAnimator(avatar, face, levelDisc),
                txtLevel = level,
                txtExp = profile.ExpText,
                sliderExp = profile.ExpBar,
            }
        );
    }

    public Canvas Canvas { get; }
    public TopBarController Bar { get; }
    public LevelBarController Level { get; }
    /// <summary>
    /// Properties with initializers are ready before the constructor's body runs, which is why it
    /// can place the picture, the numbers and the countdown at once.
    /// </summary>
    public Image Avatar { get; } = Icon(MenuArt.Sheet + "rider", 62);
    public Label Stamina { get; } = Number();
    public Label StaminaCountdown { get; } = Caption().Sized(22).Tint(Palette.Good).Hidden();
    public RollingNumber Gold { get; } = Balance();
    public RollingNumber Diamonds { get; } = Balance();
    public Button BuyStamina { get; }
    public Button BuyGold { get; }
    public Button BuyDiamonds { get; }

    public static RollingNumber Rolling(Label label) => label.Node.Attach(new RollingNumber { label = label });

    private static Label Number() => Text().Sized(26);

    private static RollingNumber Balance()
    {
        var balance = Rolling(Number());
        balance.largestInFull = LargestInFull;
        return balance;
    }

    /// <summary>
    /// The height is 50 + 22 = 72. The pill and the number keep clear of the lowest 22, and both
    /// icons are raised by 22 / 2 = 11, which centres them on the pill and not on the whole button.
    /// </summary>
    private static Button Counter(Image icon, Label number) =>
        Tappable(
                Surface("Ui/Kit/litPill").Fill(new Edges(Bottom: CountdownHeight)),
                number.Align(Anchor.Left).Fill(new Edges(Left: 56, Right: 42, Bottom: CountdownHeight)),
                icon.Size(48).On(Anchor.Left, 28, CountdownHeight / 2),
                Icon(MenuArt.Sheet + "more", 32).At(Anchor.Right, -9, CountdownHeight / 2)
            )
            .Height(50 + CountdownHeight)
            .Grow();

    /// <summary>
    /// Starts hidden and with an empty icon; the display controller on the same node is given the
    /// icon, the amount and the item's type. Its click goes to that controller and not to the hub.
    /// </summary>
    private static Button Tokens()
    {
        var amount = Balance();
        var counter = Counter(Icon().As(out var icon), amount.label).Named("BuyTokens").Hidden();
        var display = counter.Node.Attach(
            new ResourceDisplayController
            {
                txtResource = amount,
                resourceImg = icon,
                typeResource = ItemInfo.ItemID.FortuneToken,
            }
        );
        return counter.OnClick(display.OnBuyMore);
    }

    /// <summary>
    /// GainExp moves between Idle and Gain, where the face pulses to 1.08 and back every 0.25 s.
    /// Both rules name the state they leave, so neither cuts LevelUp short; that clip swells the
    /// level disc to 1.7 once and then returns to Idle.
    /// </summary>
    private static Animator LevelAnimator(Node avatar, Node face, Node levelDisc)
    {
        return avatar
            .Attach(new Animator())
            .Add(new Clip("Idle", 1).Loop())
            .Add(new Clip("Gain", 0.25f).Scale(face, (0, 1), (0.12f, 1.08f), (0.25f, 1)).Loop())
            .Add(
                new Clip("LevelUp", 0.5f).Scale(levelDisc, (0, 1), (0.2f, 1.7f), (0.5f, 1, Ease.OutBack)),
                then: "Idle"
            )
            .OnBool("GainExp", true, "Gain", from: "Idle")
            .OnBool("GainExp", false, "Idle", from: "Gain");
    }
}
