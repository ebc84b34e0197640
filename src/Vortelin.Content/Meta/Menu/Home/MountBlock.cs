/*
 * Builds the box with the mount's level bar and the buttons for feeding, evolving, gear and the
 * two ads. All five buttons lie in one row and start hidden, so other code decides which of them
 * is seen. HomePage passes the parts to its controller, then calls Bind to connect the three plain
 * buttons. The two ad buttons are not connected there but go to the controller as AdsButton
 * objects.
 */
using static Vortelin.Content.Kit;

namespace Vortelin.Content;

/// <summary>The box under the mount, with its level and whichever button makes it grow next.</summary>
internal sealed class MountBlock
{
    /// <summary>
    /// The labels, icons and numbers have initializers, which run before this body, so they exist
    /// when the buttons are built around them. The buttons cannot have initializers themselves,
    /// since those may not refer to other instance members.
    /// </summary>
    public MountBlock()
    {
        Feed = Control(Tone.Confirm, "Home/Feed", Amount(Icon(UiIcon.Gold, 38), Price.label));
        Evolve = Control(Tone.Special, "Home/Evolve", Amount(Stone, Stones));
        Evolve.Image?.Shining();
        FullyGrown = Control(Tone.Info, "Home/Gear", Icon("Icons/Items/Equipment_Weapon_00", 40));
        GoldAd = AdControl(
            "Home/GetGold",
            "Home/BuyGold",
            Row(gap: 6, Caption("Home/Feed"), Icon(UiIcon.Gold, 34), AdPrice.label)
        );
        SoulAd = AdControl("Home/GetStones", "Home/BuyStones", Amount(AdStone, StonesMissing));

        // The text for the highest level fills the bar itself, so it lies over the bar and takes
        // no room in the column.
        var progress = Column(gap: 6, Row(gap: 6, Bullet, Level.Align(Anchor.Left).Grow()), LevelBar.With(Max.Fill()));
        Node = Panel(Row(progress.Grow(), Feed, Evolve, FullyGrown, GoldAd, SoulAd))
            .Padding(new Edges(22, 14, 16, 18))
            .Width(496)
            .Named("MountBlock");
    }

    public Node Node { get; }
    public Label Level { get; } = Text().Sized(30);
    public ProgressBar LevelBar { get; } = Bar(Tone.Info, height: 32);
    public Label Max { get; } = Caption("Home/Max").Sized(22).Tint(Palette.Gold);
    public Image Bullet { get; } = Icon(size: 42);
    public RollingNumber Price { get; } = MenuTopBar.Rolling(Text());
    public RollingNumber AdPrice { get; } = MenuTopBar.Rolling(Text());
    public Image Stone { get; } = Icon(size: 40);
    public Image AdStone { get; } = Icon(size: 40);
    public Label Stones { get; } = Text();
    public Label StonesMissing { get; } = Text();
    public Button Feed { get; }
    public Button Evolve { get; }
    public Button FullyGrown { get; }
    public AdsButton GoldAd { get; }
    public AdsButton SoulAd { get; }

    /// <summary>
    /// Evolving opens through the same handler as the mount tile on the home page. Call this once,
    /// after the controller exists.
    /// </summary>
    public void Bind(HomePanelController home)
    {
        Feed.Clicked += home.OnClickButtonUpgrade;
        Evolve.Clicked += home.OnButtonBrivelsClicked;
        FullyGrown.Clicked += home.OnButtonEquipmentsClicked;
    }

    /// <summary>
    /// The key serves as both caption and node name here. The ad buttons use the other overload,
    /// because their caption is not fixed.
    /// </summary>
    private static Button Control(Tone tone, string key, Node price) => Control(tone, Caption(key), key, price);

    private static Button Control(Tone tone, Label caption, string key, Node price) =>
        SmallButton(tone, caption, price).Size(204, 104).Named(Path.GetFileName(key)).Hidden();

    /// <summary>
    /// The caption starts without a text: both keys go to the AdsButton, one for use with an ad and
    /// one for without. The node is named after the ad key, such as GetGold, whichever text is
    /// shown.
    /// </summary>
    private static AdsButton AdControl(string adKey, string plainKey, Node price)
    {
        var button = Control(Tone.Info, Caption().As(out var caption), adKey, price)
            .With(Icon(UiIcon.Video, 48).On(Anchor.TopRight, 8, 10).As(out var video));
        return button.Node.Attach(
            new AdsButton
            {
                button = button,
                adsImg = video,
                caption = caption,
                adsCaption = adKey,
                plainCaption = plainKey,
            }
        );
    }
}
