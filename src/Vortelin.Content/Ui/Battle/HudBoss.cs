/*
 * Builds the boss's part of the battle display: a round progress gauge, a health bar with a raid
 * score beside it, and a warning with striped ribbons at both edges. Each builder lays out nodes,
 * catches the pieces that must change later through out variables, and hands them to a controller
 * attached to the same root. The health bar and the raid score share the same two images, so they
 * have to be built together. What the pieces show during a battle is left to the controllers.
 */
using static Vortelin.Content.HudLayout;
using static Vortelin.Content.Kit;

namespace Vortelin.Content;

/// <summary>The gauge that leads to the boss, the warning of its coming, and its health bar.</summary>
internal static class HudBoss
{
    private const string BossIcon = "Icons/Glyphs/boss";
    /// <summary>
    /// Ribbon subtracts half of this from its index, so 4 pieces get the steps -2, -1, 0 and 1
    /// around the middle of the side.
    /// </summary>
    private const int RibbonPieces = 4;
    /// <summary>
    /// Shared by the hazard pieces, the height of their text before it is turned, and the end caps,
    /// so that all of them line up.
    /// </summary>
    private const float RibbonWidth = 72;

    /// <summary>The warning stands between the hearts, the gold and the pause button above and the skill button below.</summary>
    private const float WarningTop = 190;
    /// <summary>
    /// Together with WarningTop this makes the warning reach from 190 to 610 units below the top
    /// edge.
    /// </summary>
    private const float WarningHeight = 420;
    /// <summary>
    /// Scales BossWarning.RibbonPiece by Screen.Height over twice the default camera size, so a
    /// piece here follows the length that BossWarning declares. Change the length there and not
    /// here, or the two drift apart.
    /// </summary>
    private const float PieceLength = BossWarning.RibbonPiece * Screen.Height / (2 * Camera.DefaultSize);

    /// <summary>
    /// The ring is 72 wide inside a socket of 80, which leaves a dark rim of 4 all round. The same
    /// ring goes to the controller as its progress image.
    /// </summary>
    public static FightBossProgressBarController Progress() =>
        Stack(
                Socket(DialSize),
                Ring(DialSize - 8).Tint(Color.Hex("#ff6f9f")).On(Anchor.Center).As(out var ring),
                Icon(BossIcon, 54).On(Anchor.Center)
            )
            .Size(DialSize)
            .At(Anchor.TopRight, -Margin, SecondRow)
            .Named("BossProgress")
            .Grouped(out var group)
            .Attach(new FightBossProgressBarController { myCanvasGroup = group, imgProgress = ring });

    /// <summary>
    /// Gives back two separate roots: the bar as the result and the raid score through raid. The
    /// score is not added to the bar's node here, so placing the bar does not place the score.
    /// </summary>
    public static BossHealthBarController HealthBar(out BossRaidHealthBarController raid)
    {
        var bar = Bar(Tone.Danger, height: 30).Across(Anchor.Center);
        var gloss = Patch(Color.White.SetAlpha(0.5f)).Height(4).Across(Anchor.Top, -8, margin: 16);
        // Hands over the bar's own image and the gloss, not copies, so the raid controller can put
        // its replacement sprites on the very bar that is shown. Require expects the bar's node to
        // carry an Image already.
        raid = RaidScore(bar.Node.Require<Image>(), gloss);
        // The aura comes before the bar so that it glows behind it, and it starts hidden on its
        // own, apart from the hidden root.
        return Stack(
                Glow(100, Color.Red).Size(680, 150).Throbbing(1.15f, 0.4f).Hidden().As(out var aura),
                bar.With(gloss)
            )
            .Size(470, 30)
            .At(Anchor.Top, 10, SecondRow + 12)
            .Named("BossHealth")
            .Hidden()
            .Grouped(out var group)
            .Attach(
                new BossHealthBarController
                {
                    myCanvasGroup = group,
                    aura = aura,
                    slider = bar,
                    imgProgress = gloss,
                }
            );
    }

    public static BossWarning Warning()
    {
        // The red layer is first and fills the screen, so the ribbons and the column stand in
        // front of it. It does not catch the pointer, so touches pass through the tint.
        var screen = Stack(
            new Node("Throb")
                .Attach(new Image { Color = Color.Hex("#ff1e3c"), CatchesPointer = false })
                .Fill()
                .As(out var throb),
            Ribbon(Anchor.Left, 90, out var left),
            Ribbon(Anchor.Right, -90, out var right),
            Column(
                    gap: 6,
                    Patch(Palette.Night.SetAlpha(0.72f)).Fill(),
                    Stack(
                            Rays(400, Color.Red),
                            Icon(size: 240).As(out var portrait).On(Anchor.Center).Throbbing(1.06f, 0.5f)
                        )
                        .Height(236),
                    Title().As(out var name),
                    Row(
                        gap: 10,
                        Icon().As(out var element),
                        Text("Hud/BossPower").Tint(Palette.Gold),
                        Heading().As(out var level)
                    )
                )
                .Padding(28, 24)
                .Width(560)
                .At(Anchor.Top, 0, -WarningTop)
                .Popping()
        );
        // The warning starts both hidden and fully transparent. Making the node active is not
        // enough to show it; the group's alpha has to be raised as well.
        screen.Fill().Named("BossWarning").Hidden().Grouped(out var group);
        group.Alpha = 0;
        return screen.Attach(
            new BossWarning
            {
                canvasGroup = group,
                background = throb,
                portrait = portrait,
                iconElement = element,
                txtName = name,
                txtLevel = level,
                textWarningOnLeft = left,
                textWarningOnRight = right,
                iconElementFire = Sprite.Load(UiIcon.Fire),
                iconElementWood = Sprite.Load(UiIcon.Wood),
                iconElementWater = Sprite.Load(UiIcon.Water),
            }
        );
    }

    /// <summary>Stands where the ordinary score is in the other modes.</summary>
    private static BossRaidHealthBarController RaidScore(Image frame, Image gloss) =>
        Stack(
                Title().Sized(50).Size(330, 68).At(Anchor.Top, 0, -Margin).Hidden().As(out var score),
                Stack(Heading().Tint(Palette.Gold).Hidden().As(out var multiplier))
                    .Size(120, 50)
                    .At(Anchor.Top, 200, SecondRow - 20)
                    .Hidden()
                    .As(out var box)
            )
            .Fill()
            .Named("RaidScore")
            .Attach(
                new BossRaidHealthBarController
                {
                    _txtScore = score,
                    _txtMultiplier = multiplier,
                    _rectMultiplier = box,
                    _imageBar = frame,
                    _imageProgress = gloss,
                    _replaceBar = Sprite.Load("Ui/Battle/raidTrack"),
                    _replaceProgress = Art("mainBar"),
                }
            );

    /// <summary>
    /// Stacks hazard pieces along one side, each with its own warning text turned by textAngle, and
    /// clips them to the height of the warning. The pieces list leaves out the end caps, so the
    /// controller that receives it handles only the striped parts.
    /// </summary>
    private static Node Ribbon(Vector2 side, float textAngle, out List<Node> pieces)
    {
        pieces = [];
        for (var i = 0; i < RibbonPieces; i++)
        {
            var text = Heading("Hud/Warning").Size(250, RibbonWidth).On(Anchor.Center).Rotated(textAngle);
            // One extra unit of length makes neighbouring pieces overlap, which hides the seam
            // between them. KeepAspect is switched off next, so that the picture fills this exact
            // size.
            var piece = Picture("Ui/Battle/hazard").With(text).Size(RibbonWidth, PieceLength + 1);
            piece.KeepAspect = false;
            pieces.Add(piece.At(side, 0, (i - RibbonPieces / 2) * PieceLength));
        }
        // The ends 0 and 1 replace the height of the side's anchor and give a cap at the bottom
        // and one at the top. The query builds its patches when it is enumerated, so it must be
        // spread only once. The caps come after the pieces and thus cover their cut edges.
        var ends = new[] { 0f, 1 }.Select(end => Patch(Palette.Ink).Size(RibbonWidth, 10).At(side.SetY(end)));
        return Stack([.. pieces, .. ends])
            .Height(WarningHeight)
            .Across(Anchor.Top, -WarningTop)
            .Clipped()
            .Named("Ribbon");
    }
}
