/*
 * Builds the profile at the top of the home screen: a card with the name, experience bar and VIP
 * button, and a grid of perk icons beside it. The perks are made in advance up to a fixed number
 * and start hidden, so other code only has to fill and show those it needs. Renaming and perk taps
 * are connected here, while the VIP button is left to whoever uses the card.
 */
using static Vortelin.Content.Kit;

namespace Vortelin.Content;

/// <summary>The player's name, experience, VIP button and perks, at the top of the home screen.</summary>
internal sealed class ProfileCard
{
    /// <summary>
    /// With five in a row, seven perks make one full row and a second one of two.
    /// </summary>
    private const int MostPerks = 7;
    private const int PerksInRow = 5;
    private const float PerkSize = 56;
    private const float CardHeight = 86;

    public ProfileCard()
    {
        ExpBar = Bar(Tone.Info, ExpText, height: 32);
        Vip = Tappable(Icon("Icons/Items/vipPoint", 68)).Size(68).Named("Vip");
        // The dark patch fills the card as its background, and the rename area lies in the column
        // with the name and the bar, so it leaves the VIP button free.
        var card = Row(
                gap: 10,
                Patch(Palette.Night.SetAlpha(0.45f)).Fill(),
                Column(gap: 0, Name, ExpBar, Rename()).Grow(),
                Vip
            )
            .Padding(new Edges(16, 4, 12, 10))
            .Size(320, CardHeight);
        // The padding of (86 - 56) / 2 = 15 centres the first row of perks on the card's height;
        // the second row hangs below.
        Node = Row(
                gap: 10,
                card,
                Grid(PerksInRow, new Vector2(PerkSize), 4, [.. Perks.Select(perk => perk.Node)])
                    .Align(Anchor.TopLeft)
                    .Padding(new Edges(Top: (CardHeight - PerkSize) / 2))
            )
            .Named("Profile");
    }

    public Node Node { get; }
    public Label Name { get; } = Text().Sized(26).Align(Anchor.Left);
    public Label ExpText { get; } = Caption().Sized(22);
    public ProgressBar ExpBar { get; }
    public Button Vip { get; }
    public List<SeasonPassPerkPreviewController> Perks { get; } =
    [.. Enumerable.Range(0, MostPerks).Select(_ => Perk())];

    private static Button Rename() => TapArea().Named("Rename").OnClick(UISetting_Controller.OnClickButtonChangeName);

    private static SeasonPassPerkPreviewController Perk()
    {
        var button = Tappable(Icon(size: PerkSize).As(out var icon)).Size(PerkSize).Named("Perk").Hidden();
        var perk = button.Node.Attach(new SeasonPassPerkPreviewController { image = icon });
        button.Clicked += perk.OnPerkClicked;
        return perk;
    }
}
