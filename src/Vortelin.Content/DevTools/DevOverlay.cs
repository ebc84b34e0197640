/*
 * Builds the developer overlay as one template, whose root node carries the debugging components,
 * the console window and the sliding sheet of options. Build makes the canvas, then AddConsole and
 * AddPanel add their nodes, collect the controls through out variables and hand them to the
 * components that run them. Buttons are wired last, because their handlers are methods of those
 * components. The option rows and buttons are only templates here; DevPanel receives them along
 * with the containers for them. Register does something separate: it puts the DataManagerUI
 * template into the catalog.
 */
using static Vortelin.Content.DevKit;
using static Vortelin.Content.Kit;

namespace Vortelin.Content;

/// <summary>What stays over every scene in the development environment: the panel, the console and the overlays.</summary>
public sealed class DevOverlay : IContentModule
{
    /// <summary>
    /// Far above the 10 and 20 that the launcher gives its own covers, so the overlay stays on top
    /// of them.
    /// </summary>
    private const int Order = 30_000;

    /// <summary>
    /// Starts without a text or a click action, so whoever makes a copy has to supply both.
    /// </summary>
    private static readonly Template OptionButton = new("OptionButton", node => node.Add(Command("").Fill()));

    /// <summary>
    /// One row serves each kind of option: it holds a read-out, a field, a switch and an opening
    /// button, all hidden at first. Whoever fills the row must show the one that it needs.
    /// </summary>
    private static readonly Template<OptionRow> ValueRow = new(
        "OptionRow",
        node =>
        {
            // The minimum height equals that of a field and of the opening button, so a row keeps
            // it while those are hidden.
            node.Add(
                Line(
                        Caption().As(out var title),
                        Caption().Tint(Palette.Sky).Width(330).Hidden().As(out var readOut),
                        Field().Named("Field").Hidden().As(out var input),
                        Switch().Named("Switch").Hidden().As(out var toggle),
                        Command("", tone: Tone.Quiet).Size(330, 68).Named("Open").Hidden().As(out var opener)
                    )
                    .MinSize(height: 68)
            );
            return node.Attach(
                new OptionRow
                {
                    title = title,
                    readOut = readOut,
                    input = input,
                    toggle = toggle,
                    opener = opener,
                }
            );
        }
    );

    /// <summary>
    /// The label sits on the template's own node, since the template must yield a Label. Note() is
    /// called only to borrow its style.
    /// </summary>
    private static readonly Template<Label> ConsoleLine = new(
        "ConsoleLine",
        node => node.Attach(new Label { Style = Note().Style, Alignment = Anchor.Left })
    );

    /// <summary>
    /// Stands below the row templates because static initialisers run from top to bottom, and Build
    /// reads those templates.
    /// </summary>
    public static Template<DevPanel> Template { get; } = new("DevTools", Build);

    public void Register() =>
        Catalog.Register(
            DataManagerUI.TemplatePath,
            new Template<DataManagerUI>(nameof(DataManagerUI), node => node.Attach(new DataManagerUI()))
        );

    private static DevPanel Build(Node node)
    {
        Canvas(node, Order);
        node.Attach(new CanvasGroup());
        node.Attach(new CheatAndGUIGamePlay());
        node.Attach(new ScreenCapture());
        node.Add(Note(lines: 2).Tint(new Color(0, 1, 0)).At(Anchor.TopLeft).As(out var pointerState));
        node.Attach(new EventSystemDebugUI { label = pointerState });
        AddConsole(node);
        return AddPanel(node);
    }

    /// <summary>
    /// The Console component goes on the holder, which fills the overlay and stays shown; only the
    /// window inside it starts hidden.
    /// </summary>
    private static void AddConsole(Node overlay)
    {
        var titleBar = Line(
            "Console",
            Command("Clear", tone: Tone.Quiet).Width(130).As(out var clear),
            CloseButton().Named("CloseConsole").As(out var close)
        );
        // The size is worked out once, when the overlay is built. A screen of 1080 by 1920 units
        // gives a window of 1000 by 880.
        var window = Panel(Blocker(), titleBar, Inset(List().Grow().As(out var list)).Grow())
            .Size(Screen.Width - 80, Screen.Height / 2 - 80)
            .At(Anchor.Top, y: -40)
            .Hidden();
        var holder = new Node("Console").Fill().With(window);
        overlay.Add(holder);
        titleBar.Attach(new WindowHandle { window = window.Rect });
        var console = holder.Attach(
            new Tallowfern.Console
            {
                windowRect = window.Rect,
                scrollView = list,
                lineTemplate = ConsoleLine,
            }
        );
        clear.Clicked += console.Clear;
        // Closing goes through the console's own flag rather than hiding the window directly, so
        // the flag doesn't fall out of step.
        close.Clicked += () => console.show = false;
    }

    private static DevPanel AddPanel(Node node)
    {
        node.Add(
            Command("DEV", tone: Tone.Special)
                .Size(92, 60)
                .At(Anchor.Top, y: -96)
                .Named("DevHandle")
                .As(out var handle),
            Panel(
                    Blocker(),
                    Row(
                        BackButton().Named("DevBack").As(out var back),
                        Text().Grow().As(out var title),
                        Note(lines: 1).Width(140).As(out var fps),
                        CloseButton().Named("DevClose").As(out var close)
                    ),
                    Explanation("A test has changed the records: nothing is saved until the game is started again.")
                        .Tint(Palette.Gold)
                        .As(out var savingOff),
                    List(Column(gap: 8).As(out var values), Commands().As(out var buttons)).Grow().As(out var list)
                )
                .Height(1000)
                .Across(Anchor.Bottom)
                .Named("DevSheet")
                .Hidden()
                .As(out var sheet)
        );

        fps.Node.Attach(new FPSdebug { fpsText = fps });
        // The component sits on the overlay's root and not on the sheet, so hiding the sheet
        // doesn't hide the node that has to open it again.
        var panel = node.Attach(
            new DevPanel
            {
                handle = handle,
                sheet = sheet,
                title = title,
                backButton = back,
                savingOffNote = savingOff,
                list = list,
                valueRows = values,
                buttonGrid = buttons,
                rowTemplate = ValueRow,
                buttonTemplate = OptionButton,
            }
        );
        handle.Clicked += panel.Open;
        back.Clicked += panel.GoBack;
        close.Clicked += panel.Close;
        return panel;
    }
}
