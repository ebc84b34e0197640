/*
 * Builds the dialog that asks for a rating and registers it under the offer rule. Build makes five
 * stars, each with its own controller, and gives them to the prompt's controller along with the
 * send button. A tap on a star goes to that star's controller, while sending goes to the prompt.
 */
using static Vortelin.Content.Kit;

namespace Vortelin.Content;

/// <summary>The prompt for a rating.</summary>
public sealed class RateAppScreen : IContentModule
{
    private const int StarCount = 5;
    private const float StarSize = 96;

    private static readonly Template<RateAppController> Template = new("RateApp", Build);

    public void Register() => MenuContent.AddScreen(UIKeys.RateApp, Template, ScreenRule.Offer);

    private static RateAppController Build(Node node)
    {
        // ToList matters, as the stars are read twice: for their nodes in the row and for the
        // prompt's list. A lazy sequence would give the prompt five other stars than those on
        // screen.
        var stars = Enumerable.Range(1, StarCount).Select(Star).ToList();
        var mascot = Stack(Glow(380)).Height(260);
        Creature.Portrait(mascot, 380, 380).Show("Creatures/Mounts/Brivel_00", 2);
        var box = Dialog(
            Heading("RateApp/Title"),
            CloseButton().As(out var close),
            mascot,
            Body("RateApp/Text"),
            Inset(Row(gap: 8, [.. stars.Select(star => star.Node)])),
            Button(Tone.Confirm, "RateApp/Send").Width(300).As(out var send)
        );
        var prompt = Widgets.Modal(
            node.Hidden(),
            close,
            new RateAppController
            {
                contentPanel = box,
                btnRate = send,
                stars = stars,
            }
        );
        send.Clicked += prompt.OnButtonSubmitClicked;
        return prompt;
    }

    /// <summary>
    /// The lit star lies exactly over the empty one and is the controller's foreground, so hiding
    /// it reveals the empty star. The number only names the node.
    /// </summary>
    private static RateAppStarController Star(int number)
    {
        var button = Tappable(Icon(UiIcon.StarEmpty, StarSize), Icon(UiIcon.Star, StarSize).As(out var lit))
            .Size(StarSize)
            .Named($"Star{number}");
        button.Node.Attach(new ButtonAnim());
        var star = button.Node.Attach(new RateAppStarController { foreground = lit });
        button.Clicked += star.OnClick;
        return star;
    }
}
