using static Vortelin.Content.Kit;

namespace Vortelin.Content;

/// <summary>What the screens of the battle modes are laid out from.</summary>
internal static class ModePage
{
    public static readonly Vector2 BannerSize = new(704, 300);

    /// <summary>Makes a node a screen under the top bar: a body over a row of buttons.</summary>
    public static Node Build(Node node, Place place, Label title, out Button back, Node body, params Node[] buttons)
    {
        Canvas(node);
        return Cover(node, place, title, out back, body, buttons);
    }

    /// <summary>The same for a page that covers another screen, within that one's canvas.</summary>
    public static Node Cover(Node node, Place place, Label title, out Button back, Node body, params Node[] buttons)
    {
        var footer = Row(gap: 24, buttons);
        footer.SetActive(buttons.Length > 0);
        var page = Page(place, title, BackButton().As(out back), body.Grow(), footer)
            .Padding(new Edges(Top: TopBarHeight));
        node.Add(Blocker(), page);
        return page;
    }

    public static Node Timer(out ClockController clock, out Label timeLeft) =>
        Row(gap: 6, MenuArt.Clock(40).As(out clock), Caption().As(out timeLeft));

    private static Button PlayButton(out Label energy) =>
        Button(Tone.Main, Row(gap: 18, Heading("Leaderboard/Play"), Amount(UiIcon.Stamina, Heading().As(out energy))))
            .MinSize(340, 116)
            .Named("Play");

    /// <summary>A play button from which the stamina floats up when it is paid.</summary>
    public static Button PayingPlayButton(out RunCostView runCost)
    {
        const float seconds = 0.6f;
        var button = PlayButton(out var cost);
        var paid = Row(gap: 2, Heading().Showing("-"), Heading().As(out var consumed), Icon(UiIcon.Stamina));
        var effect = Stack(paid.On(Anchor.Center).Grouped(out var group)).Size(10).On(Anchor.Center, 90, 0).Hidden();
        effect
            .Attach(new Animator())
            .Add(
                new Clip("Pay", seconds)
                    .MoveY(paid, (0, 0), (seconds, 130, Ease.OutCubic))
                    .Track(alpha => group.Alpha = alpha, (0, 1), (seconds / 2, 1), (seconds, 0))
            );
        runCost = button
            .With(effect)
            .Node.Attach(
                new RunCostView
                {
                    txtEnergyCost = cost,
                    txtEnergyConsumed = consumed,
                    effectConsumeEnergy = effect,
                    consumeEnergySound = DataAudioList.Instance.listAudioInUi.shopWing,
                }
            );
        return button;
    }
}
