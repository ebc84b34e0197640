/*
 * Builds the arena tab with its three banners and returns the RankingPanelController that answers
 * them. Build gets each banner from Banner, hands them to the controller and only then subscribes
 * the controller's handlers to the enter buttons. Taps on a banner's lock go to the banner's own
 * ModeBanner, which Banner wires itself.
 */
using static Vortelin.Content.Kit;

namespace Vortelin.Content;

/// <summary>The arena tab: a banner for each mode beside the story.</summary>
internal static class ArenaPage
{
    private static readonly Vector2 BannerSize = new(704, 300);

    public static RankingPanelController Build()
    {
        var endless = Banner("Endless", Tone.Info, Hero("Creatures/Mounts/Brivel_01", stage: 4));
        var raid = Banner("Raid", Tone.Danger, null);
        var tower = Banner("Tower", Tone.Special, null);
        var panel = Page(Place.Arena, Heading("Arena/Title"), null, Column(gap: 26, endless, raid, tower).Grow())
            .Padding(new Edges(Top: TopBarHeight - 8, Bottom: Widgets.TabBarHeight))
            .Named("Arena")
            .Attach(
                new RankingPanelController
                {
                    btnEndLess = endless,
                    btnBossRaid = raid,
                    btnTrials = tower,
                }
            );
        endless.button.Clicked += panel.OnClickButtonEndlessMode;
        raid.button.Clicked += panel.OnClickButtonBossRaidMode;
        tower.button.Clicked += panel.OnClickButtonTowerMode;
        return panel;
    }

    /// <summary>
    /// Makes a fixed place of 300 by 300 and has the portrait, slightly larger at 310, shown in it.
    /// The banner stacks the place, not the portrait.
    /// </summary>
    private static Node Hero(string drawing, int stage)
    {
        var place = Stack().Size(300).On(Anchor.Right, -160, -8);
        Creature.Portrait(place, 310, 310).Show(drawing, stage);
        return place;
    }

    /// <summary>
    /// The mode is also a key: "Raid" gives the texts Arena/Raid and Arena/RaidText, the picture
    /// Menu/Arena/Raid and the node name EnterRaid, so a new name needs all of these to exist.
    /// </summary>
    private static ModeBanner Banner(string mode, Tone tone, Node? hero)
    {
        var words = Column(
                gap: 8,
                Title($"Arena/{mode}").Sized(46).Align(Anchor.Left),
                Caption($"Arena/{mode}Text", lines: 2).Align(Anchor.Left)
            )
            .Width(380)
            .At(Anchor.TopLeft, 34, -28);
        var button = SmallButton(tone, "Arena/Enter", UiIcon.Play)
            .Width(220)
            .At(Anchor.BottomLeft, 32, 30)
            .Named($"Enter{mode}");
        // Starts 2 units outside the enter button's corner, is 400 wide against its 220 and comes
        // after it in the stack, so it covers the button while it is shown.
        var locked = Tappable(
                Patch(Palette.Night.SetAlpha(0.75f)).Fill(),
                Row(gap: 10, Icon(UiIcon.Lock, 48), Caption(lines: 2).Align(Anchor.Left).Grow().As(out var hint))
                    .Padding(14, 4)
            )
            .Size(400, 84)
            .At(Anchor.BottomLeft, 30, 28);
        // Without a hero an empty stack takes its place, so the layers keep the same order in each
        // banner.
        var banner = Stack(Surface($"Menu/Arena/{mode}").Fill(), hero ?? Stack(), words, button, locked)
            .Size(BannerSize.X, BannerSize.Y)
            .Named(mode)
            .Attach(
                new ModeBanner
                {
                    button = button,
                    lockObject = locked,
                    lockMessage = hint,
                }
            );
        locked.Clicked += banner.OnLockClicked;
        return banner;
    }
}
