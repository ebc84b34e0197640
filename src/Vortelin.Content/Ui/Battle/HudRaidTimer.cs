/*
 * Builds the raid's countdown clock and the banner for the end of time, and gives all their parts
 * to one controller. Shade, glow, clock and banner are stacked in that order, from back to front.
 */
using static Vortelin.Content.Kit;

namespace Vortelin.Content;

/// <summary>The raid's clock and its finish banner.</summary>
internal static class HudRaidTimer
{
    public static UIBossRaidTimerController Build()
    {
        var dial = MenuArt.Clock(110);
        var clock = Row(gap: 6, dial, Title().Sized(84).Width(150).As(out var seconds))
            .Size(270, 120)
            .On(Anchor.Center, 0, 120)
            .Hidden()
            .Grouped(out var group);
        // Starts with an alpha of zero, so it stays unseen until its colour is changed.
        var shadow = Glow(620, Palette.Night.SetAlpha(0)).On(Anchor.Center, 0, 120);
        var shade = Dimmer(0);
        // The shade spans the screen, so it must let touches through to the battle.
        shade.CatchesPointer = false;
        // The holder has no size of its own, so the rays and the ribbon spread evenly around one
        // point.
        var finish = Stack(Rays(820), Ribbon(Title("Hud/TimeUp").Sized(70)).Size(580, 136).On(Anchor.Center))
            .Size(0)
            .On(Anchor.Center, 0, 140)
            .Hidden();
        // These two empty nodes show nothing; they only mark positions that the controller gets as
        // its targets.
        var corner = Space(0).On(Anchor.TopLeft, 110, -190);
        var middle = Space(0).On(Anchor.Top, 0, -250);
        return Stack(shade, shadow, corner, middle, clock, finish)
            .Fill()
            .Named("RaidTimer")
            .Attach(
                new UIBossRaidTimerController
                {
                    _textClock = seconds,
                    _panelClock = group,
                    _needle = dial,
                    _targetPos = corner,
                    _targetPosMid = middle,
                    _shadow = shadow,
                    _cachedBG = shade,
                    _panelFinish = finish,
                    _sfxTick = "soundProgress",
                    _sfxFinish = "rankUp",
                }
            );
    }
}
