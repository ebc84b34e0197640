/*
 * Registers two celebration screens and builds the one for a higher league; the other template
 * comes from RankUpScreen. BuildLeagueUp gets its frame from Stage, then attaches an animator, an
 * event component and a controller that share the same badge. The clips drive the show: they move
 * the badge and the rays, play the sounds and, in Intro and Transform, write events.state to mark
 * how far it has come.
 */
using static Vortelin.Content.Kit;
using State = Vortelin.Game.EndlessModeLeagueUpAnimationEvent.State;

namespace Vortelin.Content;

/// <summary>The two celebrations that can follow an endless battle: a higher place, and a higher league.</summary>
public sealed class LeagueAnnouncements : IContentModule
{
    private static readonly Template<EndlessModeLeagueUpPanelController> LeagueUp = new("LeagueUp", BuildLeagueUp);

    public void Register()
    {
        MenuContent.AddScreen<RankUpUIData>(UIKeys.RankUp, RankUpScreen.Template);
        MenuContent.AddScreen(UIKeys.LeagueUp, LeagueUp);
    }

    private static EndlessModeLeagueUpPanelController BuildLeagueUp(Node node)
    {
        var cells = LeagueRows.PrizeCells(CellSize);
        var (rays, badge) = (Rays(760), Icon(size: 340).On(Anchor.Center));
        var content = Stage(
            node,
            "Leaderboard/LeagueUp",
            out var next,
            Stack(rays, badge).Size(380, 380),
            Title().Tint(Palette.Gold).As(out var name),
            Body("Leaderboard/WeekPrizes"),
            Row(gap: 14, [.. cells.Select(cell => cell.Node)])
        );
        var animator = node.Attach(new Animator());
        // The shake lasts 0.5, as long as the rotation keys of the Transform clip, which starts it
        // at 0.
        var events = node.Attach(
            new EndlessModeLeagueUpAnimationEvent
            {
                panelIcon = badge,
                shakeDuration = 0.5f,
                shakeStrength = 16,
                shakeVibration = 30,
                sfxShake = "soundGiftBoxCharge",
                sfxTransform = "sfxStarSuccess",
                sfxAppear = "soundRewardAppear",
                sfxCongrat = "rankUp",
                sfxZoomOut = "storyPieceReach",
            }
        );
        // Has to follow Stage, which puts the canvas on the node that Require looks for here.
        var screen = node.Attach(
            new EndlessModeLeagueUpPanelController
            {
                mainCanvas = node.Require<Canvas>(),
                contentPanel = content,
                animator = animator,
                animationEvent = events,
                textLeagueRank = name,
                imageLeagueIcon = badge,
                listRewardPanelController = cells,
            }
        );

        // Intro and Transform have no keys for the rays, so Ready is what keeps them at zero until
        // Congrat opens them. In Transform the flash reaches 1 at 0.6, just when state becomes
        // Execute, so a badge swapped on that signal changes under the full flash; move the two
        // times together. Complete falls on the last key of each clip that sets it, 0.5 and 1.1.
        animator
            .Add(new Clip("Ready", 0.1f).Scale(badge, (0, 0)).Scale(rays, (0, 0)))
            .Add(
                new Clip("Intro", 0.5f)
                    .Scale(badge, (0, 0), (0.5f, 1, Ease.OutBack))
                    .Event(0, events.PlaySFXAppear)
                    .Event(0.5f, () => events.state = State.Complete)
            )
            .Add(
                new Clip("Transform", 1.1f)
                    .Rotate(badge, (0, 0), (0.1f, 7), (0.2f, -7), (0.3f, 9), (0.4f, -9), (0.5f, 0))
                    .Scale(badge, (0, 1), (0.5f, 0.8f), (0.65f, 1.35f), (1.1f, 1, Ease.OutBack))
                    .Track(amount => badge.FlashAmount = amount, (0, 0), (0.6f, 1), (1, 0))
                    .Event(0, events.ShakeIcon)
                    .Event(0.6f, () => events.state = State.Execute)
                    .Event(0.6f, events.PlaySFXTransform)
                    .Event(0.9f, events.PlaySFXZoomOut)
                    .Event(1.1f, () => events.state = State.Complete)
            )
            .Add(
                new Clip("Congrat", 0.5f).Scale(rays, (0, 0), (0.5f, 1, Ease.OutCubic)).Event(0, events.PlaySFXCongrat)
            );
        next.Clicked += screen.OnButtonNextClicked;
        return screen;
    }

    /// <summary>
    /// Puts the title first, the caller's nodes next and the Continue button last. The returned
    /// column leaves out the dimmer, so moving or scaling it leaves the dark ground still.
    /// </summary>
    internal static Node Stage(Node node, string titleKey, out Button next, params Node[] middle)
    {
        var content = Column(
            gap: 28,
            [Title(titleKey), .. middle, Button(Tone.Main, "Leaderboard/Continue").As(out next)]
        );
        Canvas(node).With(Dimmer(0.96f), content);
        return content;
    }
}
