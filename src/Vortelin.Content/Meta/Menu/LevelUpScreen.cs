/*
 * Builds the level-up panel in code and registers it as a screen of the menu. Register gives
 * MenuContent a function that creates the panel from Template and hands it, with the level's data,
 * to the hub. Build lays out the crest and the dialog, passes their parts to the controller, and
 * last adds the clip that scales them in and tells the controller when it has ended.
 */
using static Vortelin.Content.Kit;

namespace Vortelin.Content;

/// <summary>The celebration of a new player level.</summary>
public sealed class LevelUpScreen : IContentModule
{
    /// <summary>
    /// Serves as both the clip's length and the last key of the rewards, so DidFinishShowAnim comes
    /// just as they reach full size. Change the two together.
    /// </summary>
    private const float ShowSeconds = 1.1f;

    public static readonly Template<LevelUpPanelController> Template = new("LevelUp", Build);

    public void Register() =>
        MenuContent.AddScreen(
            UIKeys.LevelUp,
            (MainMenuScreenController hub, LevelUpUIData data) =>
            {
                hub.ShowLevelUp(MiniLoading.Build(() => Template.Create()), data);
                return true;
            },
            ScreenRule.Moment
        );

    private static LevelUpPanelController Build(Node node)
    {
        var canvas = Canvas(node);
        var stars = Widgets.Particles(
            520,
            Emitters.Twinkles(Palette.Gold, 14),
            Emitters.Sparks(Palette.Gold, 24),
            Emitters.Ring(Color.White)
        );
        // A stack of no size: rays, glow, icon and number are all centred on one point, the same
        // one the star particles use, 330 from the centre.
        var crest = Stack(
                Rays(760),
                Glow(600),
                Icon(MenuArt.Sheet + "crest", 480).On(Anchor.Center),
                Title().Sized(116).On(Anchor.Center, 0, 4).As(out var number)
            )
            .Size(0)
            .On(Anchor.Center, 0, 330);
        var box = Dialog(
                Heading("LevelUp/Title"),
                close: null,
                Row(
                    Title().Tint(Palette.Muted).As(out var before),
                    Icon(UiIcon.Becomes),
                    Title().Tint(Palette.Gold).As(out var after)
                ),
                Inset(Flow(new Vector2(CellSize), DefaultGap).As(out var rewards)),
                Amount(UiIcon.Stamina, Text("LevelUp/StaminaRefilled").Sized(26)).As(out var refill),
                Button(Tone.Confirm, "LevelUp/Collect").Width(320).As(out var close)
            )
            .Gap(18)
            .At(Anchor.Center, 0, -200);
        node.Add(Dimmer(0.85f), stars.On(Anchor.Center, 0, 330), crest, box);

        var panel = node.Attach(
            new LevelUpPanelController
            {
                mainCanvas = canvas,
                anim = node.Attach(new Animator()),
                txtIconNewLevel = number,
                txtCurrentLevel = before,
                txtNewLevel = after,
                effectStars = stars,
                rewardCellTemplate = Widgets.RewardCellTemplate,
                rewardContainer = rewards,
                refillNote = refill,
                fadeTime = 0.25f,
            }
        );
        // The parts open in turn: the crest grows from 0 to 0.5 s, the box waits until 0.3 s and
        // is full at 0.7 s, and the rewards start only then. The clip is added after the
        // controller is attached because its end calls a method of that controller.
        panel.anim.Add(
            new Clip("Show", ShowSeconds)
                .Scale(crest, (0, 0), (0.5f, 1, Ease.OutBack))
                .Scale(box, (0, 0), (0.3f, 0), (0.7f, 1, Ease.OutBack))
                .Scale(rewards, (0, 0), (0.7f, 0), (ShowSeconds, 1, Ease.OutBack))
                .AtEnd(panel.DidFinishShowAnim)
        );
        close.Clicked += panel.OnButtonCloseClicked;
        return panel;
    }
}
