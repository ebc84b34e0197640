/*
 * Assembles the victory overlay as one hidden, grouped stack and hands its moving parts to a
 * Panel_StoryModeVictoryController. Two animators drive it: the one on the screen fades everything
 * and drops the emblem in, while the one on the goals panel scales the three stars in separately.
 * Each goal carries its own animator for its result. A tap anywhere on the tap area goes to the
 * controller's Hurry, and the end of the "Hide" clip calls its OnShowFinish.
 */
using static Vortelin.Content.Kit;

namespace Vortelin.Content;

/// <summary>The victory banner, with confetti and the three stars of a story map.</summary>
internal static class HudVictory
{
    private const float EnterSeconds = 0.5f;
    private const float LeaveSeconds = 0.35f;
    private const float StarSize = 150;

    public static Panel_StoryModeVictoryController Banner()
    {
        var emblem = Stack(
            Rays(820),
            Glow(520),
            Picture("Ui/Battle/laurel").Size(620, 310).On(Anchor.Center, 0, 60).Shining(),
            Ribbon(Title("Hud/Victory").Sized(66)).Size(560, 128).On(Anchor.Center, 0, -80)
        );
        // The order clear, unhurt, all enemies is repeated in starRows below, so a row's index
        // there matches its place on the screen.
        var goals = Panel(
            Row(
                gap: 4,
                Goal("Hud/GoalClear", out var clear),
                Goal("Hud/GoalUnhurt", out var unhurt),
                Goal("Hud/GoalAllEnemies", out var allEnemies)
            )
        );
        var screen = Stack(
            Dimmer(0.45f),
            Confetti(),
            emblem.Size(620, 310).On(Anchor.Center, 0, 240),
            goals.On(Anchor.Center, 0, -110),
            TapArea().With(Caption("Result/TapToHurry").Across(Anchor.Bottom, 70)).As(out var hurry)
        );
        screen.Fill().Named("Victory").Hidden().Grouped(out var group);

        // The goals need an animator of their own because their "Idle" clip holds them at scale 0
        // until "Show" is played, whatever the main panel is doing.
        var banner = screen.Attach(
            new Panel_StoryModeVictoryController
            {
                animMainPanel = screen.Attach(new Animator()),
                animPanelStar = goals
                    .Attach(new Animator())
                    .Add(new Clip("Idle", 1).Scale(goals, (0, 0)))
                    .Add(new Clip("Show", EnterSeconds).Scale(goals, (0, 0), (EnterSeconds, 1, Ease.OutBack))),
                starRows = [clear, unhurt, allEnemies],
            }
        );
        hurry.Clicked += banner.Hurry;
        // These clips are added only after the controller exists, since the end of "Hide" refers
        // to it. In "Show" the alpha is full at 0.25 s, while the emblem still shrinks from double
        // size until 0.5 s.
        banner
            .animMainPanel.Add(
                new Clip("Show", EnterSeconds)
                    .Track(alpha => group.Alpha = alpha, (0, 0), (EnterSeconds / 2, 1))
                    .Scale(emblem, (0, 2), (EnterSeconds, 1, Ease.OutBack))
            )
            .Add(
                new Clip("Hide", LeaveSeconds)
                    .Track(alpha => group.Alpha = alpha, (0, 1), (LeaveSeconds, 0))
                    .AtEnd(banner.OnShowFinish)
            );
        return banner;
    }

    /// <summary>
    /// Makes one star socket with its caption, and the row through which the controller reaches its
    /// animator and text. The lit star lies inside the socket, so the shake of "Failed" turns both.
    /// </summary>
    private static Node Goal(string key, out StarGoalRow row)
    {
        // The burst is switched off before it gets its emitters. "Success" turns it on at 0.15 s,
        // just when the star has shrunk from 3 to 0.85 and turned from 70 degrees to 0, so the
        // sparks fly as it lands.
        var burst = new Node("Burst") { Scale = new(2.2f) };
        burst.SetActive(false);
        burst.Attach(Emitters.Ring(Palette.Gold));
        burst.Attach(Emitters.Sparks(Palette.Gold, 14));
        var goal = Column(
            gap: 4,
            Icon(UiIcon.StarEmpty, StarSize)
                .With(Stage(burst), Icon(UiIcon.Star).Fill().Hidden().As(out var star))
                .As(out var socket),
            Caption(key, lines: 3).Height(84).As(out var text)
        );
        // "Idle" has no tracks and moves nothing. "Failed" swings the socket 14, -12, 7 and back
        // to 0, and leaves the caption at half alpha.
        var animator = goal.Attach(new Animator())
            .Add(new Clip("Idle", 1))
            .Add(
                new Clip("Success", 0.4f)
                    .Visible(star, 0)
                    .Visible(burst, 0.15f)
                    .Scale(star, (0, 3), (0.15f, 0.85f, Ease.InQuad), (0.4f, 1, Ease.OutBack))
                    .Rotate(star, (0, 70), (0.15f, 0))
            )
            .Add(
                new Clip("Failed", 0.4f)
                    .Rotate(socket, (0, 0), (0.08f, 14), (0.2f, -12), (0.3f, 7), (0.4f, 0))
                    .Track(alpha => text.Alpha = alpha, (0, 1), (0.4f, 0.5f))
            );
        row = new(animator, text);
        return goal.Width(200);
    }

    /// <summary>
    /// Debris is created with a count of 0, so the pieces come from Rate alone: four colours at 9
    /// each make 36 together.
    /// </summary>
    private static Node Confetti()
    {
        var source = new Node("Confetti");
        foreach (var color in (Color[])[Palette.Gold, Palette.Sky, Palette.Good, Palette.Bad])
        {
            var rain = source.Attach(Emitters.Debris(color, "confetti", count: 0));
            (rain.Rate, rain.Area, rain.Direction, rain.Spread, rain.Gravity) = (9, new(8, 0), -90, 25, 0.45f);
            (rain.StartLifetime, rain.StartSize, rain.SizeOverLife) = (4, (0.2f, 0.32f), null);
        }
        return Stage(source).Size(10).On(Anchor.Top, 0, 20);
    }
}
