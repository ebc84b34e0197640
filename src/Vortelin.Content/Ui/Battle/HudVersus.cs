/*
 * Builds a hidden panel with two plates, a blue one on the left and a bad-coloured one on the
 * right, around a bolt emblem. The labels made by Side come back through out parameters and go
 * into the returned GuiLeaguePanelControl, which also gets the canvas group and an animator
 * holding the one "Show" clip.
 */
using static Vortelin.Content.Kit;

namespace Vortelin.Content;

/// <summary>The two name plates that meet at the start of an endless battle.</summary>
public static class HudVersus
{
    private const float SideWidth = 300;
    private const float SideDistance = 215;
    private const float SlideTime = 0.3f;

    /// <summary>
    /// The inner edges of the plates meet the emblem: half of 300 taken from 215 leaves 65, which
    /// is half of the emblem's 130. Change these sizes together.
    /// </summary>
    public static GuiLeaguePanelControl Panel()
    {
        var left = Side(Palette.Sky, out var me).At(Anchor.Center, -SideDistance);
        var right = Side(Palette.Bad, out var rival).At(Anchor.Center, SideDistance);
        var emblem = Stack(Rays(260), Icon("Icons/Glyphs/bolt", 150).On(Anchor.Center), Title("Leaderboard/Versus"))
            .Size(130, 130)
            .At(Anchor.Center);
        var panel = Stack(left, right, emblem)
            .Size(Screen.Width, 130)
            .At(Anchor.Top, 0, -40)
            .Grouped(out var group)
            .Named("Versus")
            .Hidden();
        group.BlocksPointer = false;

        // For 0.3 s the plates slide in from a full screen width away to 215 from the middle, with
        // OutBack carrying them slightly past it. The emblem keeps scale 0 during that time and
        // grows to 1 between 0.3 and 0.6 s, hence a clip of twice SlideTime.
        var show = new Clip("Show", 2 * SlideTime)
            .Track(
                x => left.Rect.AnchoredPosition = new(-x, 0),
                (0, Screen.Width),
                (SlideTime, SideDistance, Ease.OutBack)
            )
            .Track(
                x => right.Rect.AnchoredPosition = new(x, 0),
                (0, Screen.Width),
                (SlideTime, SideDistance, Ease.OutBack)
            )
            .Scale(emblem, (0, 0), (SlideTime, 0), (2 * SlideTime, 1, Ease.OutBack));
        return panel.Attach(
            new GuiLeaguePanelControl
            {
                canvasGroup = group,
                myLeagueInfo = me,
                passLeagueInfo = rival,
                animator = panel.Attach(new Animator()).Add(show),
            }
        );
    }

    private static Node Side(Color tint, out GuiLeagueInfo info)
    {
        info = new GuiLeagueInfo(Text().Tint(tint), Text(), LeagueRows.Avatar(72));
        return Card(Row(gap: 10, info.avatar, Column(gap: 0, info.nameTxt, info.scoreTxt).Grow())).Width(SideWidth);
    }
}
