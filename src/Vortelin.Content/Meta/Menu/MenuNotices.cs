/*
 * Builds the three menu notices, for the piggy bank, the season and the fortune tree, and the
 * controller that holds their views. Parts makes what they share: a hidden card with an icon, a
 * title and a progress bar, and an animator with a show and a hide clip. Build makes the Parts
 * first, puts their cards on one canvas, then attaches to each card a view that is given that
 * card's own parts.
 */
using static Vortelin.Content.Kit;

namespace Vortelin.Content;

/// <summary>
/// The notices that slide in at the top of the menu. They keep to the height of its bar, and leave the diamonds in view.
/// </summary>
internal static class MenuNotices
{
    /// <summary>
    /// The offset at which a card's box starts its show clip and ends its hide clip. At offset 0
    /// the box fills its card.
    /// </summary>
    private const float SlideDistance = 110;

    public static Node Build()
    {
        var piggy = new Parts(
            "PiggyNotice",
            "Icons/Items/IAP_PACKAGE_PIGGY_BANK",
            Text("Events/PiggyBank_Title"),
            Tone.Info
        );
        var (title, level, nextLevel) = (Text(), Caption(), Caption().Tint(Palette.Gold));
        // The tree has no fixed icon, but its image is still made and handed to the view as
        // imgIcon. The two level labels go on either side of the bar.
        var tree = new Parts("TreeNotice", null, title, Tone.Confirm, level, nextLevel);

        var mission = Text(lines: 2);
        var season = new Parts("SeasonNotice", "Icons/Items/SeasonPoint", mission, Tone.Special);

        var node = new Node("Notices");
        // One order below the flying resources, so these pass over the notices.
        Canvas(node, CanvasOrder.FlyingResources - 1).With(piggy.Card, season.Card, tree.Card);
        node.Attach(
            new InGameNotiController
            {
                piggyView = piggy.Attach(
                    new PiggyNotiView
                    {
                        Priority = 1,
                        Animator = piggy.Animator,
                        txtSlider = piggy.Amount,
                        Slider = piggy.Bar,
                        imgIcon = piggy.Icon,
                    }
                ),
                battlePassView = season.Attach(
                    new BattlePassNotiView
                    {
                        Priority = 1,
                        Animator = season.Animator,
                        txtSlider = season.Amount,
                        Slider = season.Bar,
                        imgIcon = season.Icon,
                        txtMissionDesc = mission,
                    }
                ),
                fortuneTreeView = tree.Attach(
                    new FortuneTreeNotiView
                    {
                        Priority = 2,
                        Animator = tree.Animator,
                        txtSlider = tree.Amount,
                        Slider = tree.Bar,
                        imgIcon = tree.Icon,
                        txtTittle = title,
                        txtLevel = level,
                        txtNextLevel = nextLevel,
                    }
                ),
            }
        );
        return node;
    }

    /// <summary>What every notice is made of.</summary>
    private sealed class Parts
    {
        public Parts(string name, string? icon, Label title, Tone tone, Label? from = null, Label? to = null)
        {
            // The length and the names of both clips come from InGameNotiView, so the views and
            // the animator built here keep to the same values.
            const float Seconds = InGameNotiView.SlideSeconds;
            (Icon, Bar) = (Kit.Icon(icon, 66), Kit.Bar(tone, Amount, 32));
            // OfType drops the nulls. The tree gets level, bar, next level; the piggy bank and the
            // season, which pass no labels, get the bar alone across the row.
            Node?[] progress = [from?.Node, Bar.Grow(), to?.Node];
            // The clips move this box inside the card and not the card itself, whose place under
            // the bar stays fixed.
            var box = Panel(
                    Row(
                            Icon,
                            Column(
                                    gap: 0,
                                    title.Sized(24).Align(Anchor.Left),
                                    Row(gap: 8, [.. progress.OfType<Node>()])
                                )
                                .Grow()
                        )
                        .Gap(10)
                )
                .Padding(16, 6)
                .Fill();
            // Starting 2 below the top and 4 lower than the bar, the card leaves a margin of 2
            // above and below.
            Card = Tappable(box).Size(410, TopBarHeight - 4).At(Anchor.TopLeft, 122, -2).Named(name).Hidden();
            Animator = Card
                .Node.Attach(new Animator { UsesRealTime = true })
                .Add(
                    new Clip(InGameNotiView.KEY_SHOW, Seconds).MoveY(
                        box,
                        (0, SlideDistance),
                        (Seconds, 0, Ease.OutBack)
                    )
                )
                .Add(
                    new Clip(InGameNotiView.KEY_HIDE, Seconds).MoveY(box, (0, 0), (Seconds, SlideDistance, Ease.InBack))
                );
        }

        public Button Card { get; }
        public Image Icon { get; }
        /// <summary>
        /// Set by an initializer, which runs before the constructor's body, so the bar can take the
        /// label there.
        /// </summary>
        public Label Amount { get; } = Caption();
        public ProgressBar Bar { get; }
        public Animator Animator { get; }

        /// <summary>
        /// Call it once for each notice: every call adds a view to the card and another click
        /// handler.
        /// </summary>
        public T Attach<T>(T view)
            where T : InGameNotiView
        {
            Card.Clicked += view.OnClick;
            return Card.Node.Attach(view);
        }
    }
}
