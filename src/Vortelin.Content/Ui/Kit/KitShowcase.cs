/*
 * Builds sample screens from the static methods of Kit and registers them with the Catalog as
 * templates. Showcase wraps a page builder in a Template, and the builder runs only when the
 * template's callback does, so the static fields hold recipes rather than nodes. A page is mostly
 * one nested expression, in which small helpers make the rows, cells and portraits and return them
 * to the call around them. What the chain cannot set is set afterwards, through a local or an out
 * variable.
 */
using static Vortelin.Content.Kit;

namespace Vortelin.Content;

/// <summary>Every element of the kit in use, for the gallery and as examples to copy from.</summary>
public sealed class KitShowcase : IContentModule
{
    public static readonly Template Buttons = Showcase("Buttons", ButtonPage);
    public static readonly Template Widgets = Showcase("Widgets", WidgetPage);
    public static readonly Template Lists = Showcase("Lists", ListPage);
    public static readonly Template Creatures = Showcase("Creatures", CreaturePage);
    /// <summary>
    /// Back to front: the dimmer must come between the page and the dialog to darken the one and
    /// not the other. ListPage is called anew here, so the dialog has its own copy of that page.
    /// </summary>
    public static readonly Template Reward = Showcase("Dialog", () => Stack(ListPage(), Dimmer(), RewardDialog()));

    public void Register()
    {
        // A template that is missing from this array is not registered, even if it has a field
        // above.
        foreach (var template in new[] { Buttons, Widgets, Lists, Creatures, Reward })
            Catalog.Register($"Showcase/{template.Name}", template);
    }

    /// <summary>
    /// Canvas sizes the given node to the screen and makes it the root; the built page then becomes
    /// its child.
    /// </summary>
    private static Template Showcase(string name, Func<Node> build) =>
        new($"Kit{name}", node => Canvas(node).With(build()));

    /// <summary>
    /// The Stack with the trophy grows, which takes the spare height and pushes the BigButton to
    /// the bottom. Rays and Glow come before the icon so that they lie behind it.
    /// </summary>
    private static Node ButtonPage() =>
        Page(
            Heading("Kit/Buttons"),
            BackButton(),
            Row(
                Counter(UiIcon.Stamina, Text().Showing("28/30")).Grow(),
                Counter(UiIcon.Gold, Text().Showing("12,480")).Grow(),
                Counter(UiIcon.Diamond, Text().Showing("340")).Grow()
            ),
            Panel(
                Row(Button(Tone.Confirm, "Kit/Claim"), Button(Tone.Info, "Kit/Go"), Button(Tone.Danger, "Kit/Quit")),
                Row(
                    Button(Tone.Special, "Kit/Summon"),
                    Button(Tone.Quiet, "Kit/Later"),
                    Disabled(Button(Tone.Confirm, "Kit/Claim"))
                ),
                Row(
                    Button(Tone.Info, "Kit/Free", UiIcon.Video),
                    PriceButton(Tone.Confirm, Icon(UiIcon.Gold), Text().Showing("1,200")),
                    PriceButton(Tone.Special, Icon(UiIcon.Diamond), Text().Showing("90"), "Kit/Upgrade")
                ),
                Divider(),
                Row(
                    SmallButton(Tone.Main, "Kit/Claim").With(Badge()),
                    SmallButton(Tone.Info, "Kit/Go"),
                    IconButton(UiIcon.Gear),
                    IconButton(UiIcon.Pause, Tone.Info),
                    CloseButton()
                )
            ),
            Row(
                gap: 48,
                TileButton(Icon(UiIcon.Mail), Caption("Kit/Mail")).With(Badge(Caption().Showing("2"))),
                TileButton(Icon(UiIcon.Trophy), Caption("Kit/Goals")),
                TileButton(Icon(UiIcon.Gift), Caption("Kit/Gifts"))
                    .With(Tag(Tone.Danger, Caption("Kit/New")).On(Anchor.TopRight))
            ),
            Stack(Rays(380), Glow(260), Icon(UiIcon.Trophy, 170).Shining()).Grow(),
            BigButton("Kit/Battle", Caption("Kit/Stage"))
        );

    private static Node WidgetPage()
    {
        var page = Page(
            Heading("Kit/Widgets"),
            BackButton(),
            Tabs("Kit/Buttons", "Kit/Widgets", "Kit/Lists"),
            Inset(
                Row(
                    gap: 10,
                    Cell(CellFrame.Common, Icon(UiIcon.Gold), Caption().Showing("2,500")),
                    Cell(CellFrame.Uncommon, Icon(UiIcon.Wood), Caption().Showing("12")),
                    Cell(CellFrame.Magical, Icon(UiIcon.Heart)).With(Selection()),
                    Cell(CellFrame.Rare, Icon(UiIcon.Water), Caption().Showing("3")),
                    Cell(CellFrame.Legendary, Icon(UiIcon.Fire)).Shining()
                )
            ),
            Panel(
                Row(Text("Kit/Stage").Align(Anchor.Left).Grow(), Stars(5, lit: 3)),
                Filled(Bar(Tone.Info, Caption().Showing("7/10")), 0.7f),
                Filled(Bar(Tone.Main, height: 26), 0.3f),
                Row(Icon(UiIcon.Sound), Filled(Slider(Tone.Confirm), 0.6f).Grow()),
                Row(Icon(UiIcon.Music), Text("Kit/Music"), Spacer(), Switch(), Switch().As(out var music)),
                Checkbox("Kit/Remember").As(out var remember),
                TextField("Kit/Name", limit: 16)
            ),
            Paper(Writing("Kit/Tip"), PaperTail(-180))
        );
        // Both variables are filled by As while the page is being built, so this has to come after
        // the Page call.
        music.IsOn = remember.IsOn = true;
        return page;
    }

    /// <summary>
    /// The list's Inset grows to give the rows a height to scroll in. EmptyNote floats and adds no
    /// height to its parent, so the second Inset needs a fixed one.
    /// </summary>
    private static Node ListPage() =>
        Page(
            Heading("Kit/Lists"),
            BackButton(),
            Inset(List([.. Enumerable.Range(0, 9).Select(MissionRow)])).Padding(6).Grow(),
            Inset(EmptyNote("Kit/Empty", UiIcon.Mail)).Height(390)
        );

    /// <summary>
    /// Caption and bar are worked out separately and must agree: a step of 6 in 50 is 0.12, so
    /// index 3 shows 32/50 and fills 0.64. Index 8 gives 2/50; a tenth row would fall below zero.
    /// </summary>
    private static Node MissionRow(int index)
    {
        var isDone = index == 0;
        var row = Row(
            Cell(CellFrame.Plain, Icon(UiIcon.Diamond), Caption().Showing("20"), size: 104),
            Column(
                    gap: 8,
                    Text("Kit/Mission").Align(Anchor.Left),
                    Filled(
                        Bar(isDone ? Tone.Confirm : Tone.Info, Caption().Showing($"{50 - 6 * index}/50")),
                        1 - 0.12f * index
                    )
                )
                .Grow(),
            isDone ? SmallButton(Tone.Confirm, "Kit/Claim") : SmallButton(Tone.Info, "Kit/Go")
        );
        return isDone ? LitCard(row) : Card(row);
    }

    /// <summary>
    /// The Strip's 140 is a cell of 120 plus the list margin of 10 above and below. Twelve cells in
    /// five columns make three rows, 404 high with gaps and margins, so the grid scrolls within its
    /// 230.
    /// </summary>
    private static Node CreaturePage()
    {
        var page = Page(
            Heading("Kit/Creatures"),
            BackButton(),
            Pages([.. Enumerable.Range(1, 3).Select(MountPage)]),
            Row(gap: 10, Dot(isLit: true), Dot(), Dot()),
            Inset(Strip(140, [.. Enumerable.Range(1, 6).Select(PetCell)])).Padding(6),
            Inset(GridList(5, new Vector2(CellSize), gap: 12, [.. Enumerable.Range(1, 12).Select(PetCell)]))
                .Padding(6)
                .Height(230)
        );
        var ring = Ring(64).Tint(Palette.Gold);
        ring.FillAmount = 0.7f;
        // Added to the page itself, the footer lies below the growing body and reaches the
        // screen's edges. As an argument of Page it would end up inside the body's padding.
        return page.With(Footer(ring, Spacer(), Button(Tone.Main, "Kit/Upgrade")));
    }

    private static Node MountPage(int stage)
    {
        var place = Stack(Glow(520, Color.White.SetAlpha(0.5f))).Grow();
        // The glow is already in place, so what is added later is drawn in front of it.
        Creature.Portrait(place, 480, 380).Show("Creatures/Mounts/Brivel_00", stage);
        return Column(place, Stars(5, lit: stage));
    }

    /// <summary>
    /// The two remainders run in cycles of 5 and 6, so frame and stage pair up differently in all
    /// twelve cells: index 6 gives frame 1 and stage 1, index 7 frame 2 and stage 2.
    /// </summary>
    private static Node PetCell(int index) =>
        Tappable(Cell((CellFrame)(index % 5), Icon($"Creatures/Pets/Pet_06?stage={1 + index % 6}&view=drawn")));

    /// <summary>
    /// The dialog's 660, less its own and the Inset's padding, leaves 552. Three cells with gaps
    /// take 392 and stay in one row; a fifth would wrap.
    /// </summary>
    private static Node RewardDialog() =>
        Dialog(
            Heading("Kit/Reward"),
            CloseButton(),
            Body("Kit/RewardText"),
            Inset(
                Flow(
                    new Vector2(CellSize),
                    gap: 16,
                    Cell(CellFrame.Legendary, Icon(UiIcon.Gold), Caption().Showing("5,000")),
                    Cell(CellFrame.Rare, Icon(UiIcon.Diamond), Caption().Showing("30")),
                    Cell(CellFrame.Plain, Icon(UiIcon.Stamina), Caption().Showing("10"))
                )
            ),
            Amount(UiIcon.Clock, Caption().Showing("23h 59m")),
            Row(Button(Tone.Quiet, "Kit/Later"), Button(Tone.Confirm, "Kit/Claim"))
        );

    /// <summary>
    /// Changes the button it is given and hands it back, so that it can be used inside a
    /// declaration.
    /// </summary>
    private static Button Disabled(Button button)
    {
        button.Interactable = false;
        return button;
    }

    private static ProgressBar Filled(ProgressBar bar, float value)
    {
        bar.Value = value;
        return bar;
    }
}
