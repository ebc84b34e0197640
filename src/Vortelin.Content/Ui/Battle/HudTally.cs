/*
 * Builds the running figures of a battle: life, score, gold and power level along the top, then
 * the loot, the combo counter and the next rival. Panel creates the rival's card itself through
 * Rival and passes its controller on, while Loot and Combo give separate pieces that the caller
 * must place. The life display is not built here; Panel only reserves a box and hands over the two
 * templates from HudGauges.
 */
using static Vortelin.Content.HudLayout;
using static Vortelin.Content.Kit;

namespace Vortelin.Content;

/// <summary>Life, score and gold along the top, and the loot and the rival to beat under them.</summary>
internal static class HudTally
{
    private const float RivalWidth = 250;
    /// <summary>
    /// Goes to the combo controller as its timeOver.
    /// </summary>
    private const float ComboSeconds = 1.5f;
    private const float SlideSeconds = 0.35f;

    /// <summary>
    /// Hugging lets each line be only as wide as its icon and number need.
    /// </summary>
    private static readonly Template<ItemNumView> LootRow = new(
        "LootRow",
        node =>
        {
            node.Add(Amount(Icon(size: 48).As(out var icon), Text().As(out var count)).Popping());
            return node.Hug().Attach(new ItemNumView { icon = icon, txtValue = count });
        }
    );

    /// <summary>
    /// The empty box of 230 by 68 sets the size of the life display, because both templates fill
    /// the node they are built into. The score serves as its own holder, while the gold is held by
    /// the whole counter with its icon.
    /// </summary>
    public static CollectInfoController Panel() =>
        Stack(
                Stack().Size(230, 68).At(Anchor.TopLeft, Margin, -Margin).As(out var health),
                Title().Sized(50).Showing("0").Size(270, 68).At(Anchor.Top, 0, -Margin).As(out var score),
                Counter(UiIcon.Gold, Text().Showing("0").As(out var gold))
                    .At(Anchor.TopRight, -Margin, -Margin - 7)
                    .As(out var goldHolder),
                Amount(Icon(UiIcon.Upgrade, 50).As(out var power), Text().Showing("x 1").As(out var level))
                    .Gap(2)
                    .At(Anchor.TopLeft, Margin + 8, SecondRow),
                Rival().As(out var rival)
            )
            .Fill()
            .Named("Tally")
            .Grouped(out var group)
            .Attach(
                new CollectInfoController
                {
                    myCanvasGroup = group,
                    scoreInfo = score,
                    scoreHolder = score,
                    goldInfo = gold,
                    goldHolder = goldHolder,
                    imgPowerUp = power,
                    txtLevelPowerUp = level,
                    scaleValue = 1.5f,
                    healthTransform = health,
                    healthBarPrefab = HudGauges.Hearts,
                    burningLifeBarPrefab = HudGauges.BurningLife,
                    passUserController = rival,
                }
            );

    public static PanelLootItemsController Loot()
    {
        // Both icons are built at once and start hidden, so showing one needs no new node.
        var column = Column(
                gap: 6,
                Icon("Menu/Home/nest").Hidden().As(out var egg),
                Icon("Items/Loot/chest").Hidden().As(out var chest)
            )
            .Align(Anchor.TopLeft)
            .At(Anchor.TopLeft, Margin, -250)
            .Named("Loot");
        // The result is not used, because Attach gives back the new controller and not the column.
        // The column itself must carry the second controller too.
        column.Attach(
            new UIEggIconController { transformEggIcon = egg.Node.Popping(), transformChestIcon = chest.Node.Popping() }
        );
        return column.Attach(new PanelLootItemsController { rowPrefab = LootRow });
    }

    public static PanelComboInfoController Combo()
    {
        var count = Heading().Tint(Palette.Gold);
        // The width of 80 + 2 * 16 = 112 puts the centre 56 units from the right edge, exactly
        // under the round buttons. The top is at -96 - 160 - 28 = -284, which is 16 below the end
        // of the pause button.
        var combo = Column(gap: 0, count, Caption("Hud/Combo").Sized(22))
            .Width(DialSize + 2 * Margin)
            .At(Anchor.TopRight, 0, SecondRow - 2 * DialSize - 28)
            .Named("Combo")
            .Grouped(out var group)
            .Attach(
                new PanelComboInfoController
                {
                    myCanvasGroup = group,
                    txtQuantity = count,
                    timeOver = ComboSeconds,
                }
            );
        // The number jumps to 1.35 times its size and is back to normal after 0.15 seconds.
        var beat = count.Node.Attach(new Animator()).Add(new Clip("Beat", 0.15f).Scale(count, (0, 1.35f), (0.15f, 1)));
        // Set after the controller exists, as the beat lives in an animator on the number's node
        // and not in the controller. The second callback is left empty.
        combo.InitCallback(() => beat.PlayNow("Beat"), null);
        return combo;
    }

    private static PassUserController Rival()
    {
        // The card rests with its left side at -250, its full width, so it starts just outside the
        // screen.
        var card = Row(
                gap: 10,
                Patch(Palette.Night.SetAlpha(0.6f)).Fill(),
                Icon(size: 54).As(out var avatar),
                Column(
                        gap: 0,
                        Caption().Sized(22).Align(Anchor.Left).As(out var name),
                        Caption().Tint(Palette.Gold).Align(Anchor.Left).As(out var score)
                    )
                    .Grow()
            )
            .Padding(new Edges(10, 6, 12, 6))
            .Size(RivalWidth, 72)
            .At(Anchor.TopLeft, -RivalWidth, -166)
            .Named("Rival");
        // The name is shown literally, with no markup read from it.
        name.Style = name.Style with { IsRich = false };
        // Moving by 250 + 16 = 266 brings the card from -250 to 16, the usual margin. Both clips
        // must use the same distance, or the card would jump between them.
        const float travel = RivalWidth + Margin;
        // Idle has no track and leaves the card where it is. Show overshoots a little before it
        // settles, and Hide pulls back the same way before it leaves.
        var slide = card.Attach(new Animator())
            .Add(new Clip("Idle", 1))
            .Add(new Clip("Show", SlideSeconds).MoveX(card, (0, 0), (SlideSeconds, travel, Ease.OutBack)))
            .Add(new Clip("Hide", SlideSeconds).MoveX(card, (0, travel), (SlideSeconds, 0, Ease.InBack)));
        return card.Attach(
            new PassUserController
            {
                anim = slide,
                txtName = name,
                txtScore = score,
                imgAvatar = avatar,
                defaultAvatar = Sprite.Load(UiIcon.Trophy),
            }
        );
    }
}
