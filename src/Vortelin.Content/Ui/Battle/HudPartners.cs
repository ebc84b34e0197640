/*
 * Builds the three displays that deal with partners: a list to choose from, a banner with the
 * partner's name and remaining seconds, and a bar for the time. List hands the Row template to its
 * controller as the prefab for its lines, and each line connects its own button to its own
 * controller. The banner and the time bar are built apart from the list and share no state with
 * it.
 */
using static Vortelin.Content.Kit;

namespace Vortelin.Content;

/// <summary>The list of partners, the announcement of the one who is called, and the time that is left to them.</summary>
internal static class HudPartners
{
    /// <summary>Leaves the daily gift box above it in view.</summary>
    private const float ListTop = 425;

    /// <summary>
    /// Builds a line in two steps: first the card with its picture, name, stars and level, then a
    /// button around it with the overlays. The controller is attached to the outer node and
    /// receives the parts of both.
    /// </summary>
    private static readonly Template<PanelPartnerInfoController> Row = new(
        "PartnerRow",
        node =>
        {
            // The stars get the highest evolution level for both of their counts, so there is room
            // for a fully evolved mount. Their child nodes go to the controller as a list.
            var card = Card(
                Kit.Row(
                    Cell(CellFrame.Plain, Icon().As(out var mount), size: 92).As(out var frame),
                    Column(
                            gap: 4,
                            Text().Align(Anchor.Left).As(out var name),
                            Stars(MountData.levelEvolutionMax, MountData.levelEvolutionMax, 32)
                                .Align(Anchor.Left)
                                .Wide()
                                .As(out var stars)
                        )
                        .Grow(),
                    Caption("Hud/Level").Tint(Palette.Gold),
                    Heading().As(out var level)
                )
            );
            // Shows the name as plain text, so characters that look like markup appear as they
            // are. The with expression keeps the rest of the style.
            name.Style = name.Style with { IsRich = false };
            // The order matters for what covers what: the card, then the mark of selection, then
            // the half-dark patch with the clock over everything.
            node.Add(
                Tappable(
                        card.Padding(18, 10),
                        Selection().With(Icon(UiIcon.Check).On(Anchor.TopLeft, 22, -22)).As(out var mark),
                        Patch(Palette.Night.SetAlpha(0.5f))
                            .Fill()
                            .With(Icon(UiIcon.Clock).On(Anchor.Center, 80))
                            .As(out var shadow)
                    )
                    .Named("Partner")
                    .As(out var button)
            );
            // The inset of 7 keeps the picture clear of the frame. The rim is added afterwards so
            // that it lies over the picture's edge.
            mount.Fill(7);
            frame.Node.Add(Widgets.RimOf(frame));
            var row = node.Attach(
                new PanelPartnerInfoController
                {
                    myButton = button,
                    txtName = name,
                    txtLevel = level,
                    imgAvatarBrivel = mount,
                    imgBoderAvatarBrivel = frame,
                    imgSelected = mark,
                    shadow = shadow,
                    stars = stars.Children,
                    imgBoderStyleFire = Widgets.ElementFrame("fire"),
                    imgBoderStyleWood = Widgets.ElementFrame("wood"),
                    imgBoderStyleWater = Widgets.ElementFrame("water"),
                }
            );
            // Waits until here because the handler needs the finished row.
            button.Clicked += row.OnSelected;
            return row;
        }
    );

    /// <summary>
    /// Starts hidden and without a close button. Kit.List must be named in full, because inside
    /// this class List means this very method.
    /// </summary>
    public static PanelListPartnerController List() =>
        Dialog(Heading("Hud/PartnerTitle"), close: null, Note("Hud/PartnerHint"), Kit.List().As(out var list))
            .Gap(10)
            .At(Anchor.Top, 0, -ListTop)
            .Named("PartnerList")
            .Hidden()
            .Grouped(out var group)
            .Attach(
                new PanelListPartnerController
                {
                    myCanvasGroup = group,
                    myScrollView = list,
                    rowPrefab = Row,
                }
            );

    public static PanelPartnerAppearController Announcement()
    {
        // The backdrop is the first child, so the text stands in front of it. Its negative edges
        // carry it 40 units past the banner on two opposite sides.
        var banner = Kit.Row(
            gap: 28,
            Patch(Palette.Night.SetAlpha(0.8f)).Fill(new Edges(-40, 0, -40, 0)),
            Stack(
                    Rays(380, Palette.Sky),
                    HudLayout.Socket(190),
                    Icon("Icons/Glyphs/wing", 130).On(Anchor.Center).As(out var avatar)
                )
                .Size(190),
            Column(
                gap: 4,
                Title().As(out var name),
                Text("Hud/PartnerArrives").Tint(Palette.Sky),
                Kit.Row(gap: 8, Icon(UiIcon.Clock, 44), Heading().As(out var seconds), Text("Hud/Seconds"))
            )
        );
        name.Style = name.Style with { IsRich = false };
        banner.Height(230).Across(Anchor.Center, 120).Named("PartnerAppear").Grouped(out var group);
        // Unlike the list, the banner is not hidden but only transparent, so its node stays active
        // and raising the alpha is enough to show it.
        group.Alpha = 0;
        return banner.Attach(
            new PanelPartnerAppearController
            {
                myCanvasGroup = group,
                txtName = name,
                txtTimeActive = seconds,
                partnerAvatar = avatar,
                msVeza = Sprite.Load("Portraits/Veza"),
            }
        );
    }

    /// <summary>
    /// The clock icon is 50 high on a bar of 30, so it stands out above and below the bar.
    /// </summary>
    public static MyProgressBarController TimeBar() =>
        Widgets
            .InstalledBar(height: 30)
            .With(Icon(UiIcon.Clock, 50).On(Anchor.Left))
            .Width(320)
            .At(Anchor.Bottom, 0, 30)
            .Named("PartnerTime");
}
