/*
 * Registers the scenes for stacked canvases, panel navigation and small tools, and builds each
 * under a new "Screen" node. The pattern is the same throughout: create the component under test,
 * give it the templates or widgets it works on, bind its methods to buttons, and lay the result
 * out with TestPage. The navigation panels form a chain in which the first holds the templates of
 * the second and the detail panel, and the second holds that of the third. The components
 * therefore have to exist before the buttons that call them.
 */
using static Vortelin.Content.DevKit;
using static Vortelin.Content.Kit;

namespace Vortelin.Content;

/// <summary>The test scenes for canvases, panel navigation and the small tools.</summary>
public sealed class ScreenSampleScenes : IContentModule
{
    /// <summary>
    /// Faint enough that stacked layers can be told apart by their depth: one veil covers 0.08 of
    /// what lies beneath, two cover about 0.15 (1 - 0.92 × 0.92).
    /// </summary>
    private static readonly Color Veil = Palette.Sky.SetAlpha(0.08f);

    private static readonly Template EmptyLayer = new("EmptyLayer", node => node.Fill().Add(Patch(Veil).Fill()));

    /// <summary>
    /// Unlike the plain layer above, this node is made a canvas itself, and the template hands that
    /// canvas back to whoever creates it.
    /// </summary>
    private static readonly Template<Canvas> EmptyCanvas = new(
        "EmptyCanvas",
        node =>
        {
            node.Add(Patch(Veil).Fill());
            return Canvas(node);
        }
    );

    /// <summary>
    /// The panel is attached before the sheet is built because the buttons are bound to this very
    /// instance. As the last of the chain it holds no further template, and its "next" handler is
    /// offered as the way back to the first.
    /// </summary>
    private static readonly Template<Panel3Controller> Third = new(
        "Panel3",
        node =>
        {
            var panel = node.Attach(new Panel3Controller());
            Sheet(
                node,
                "Panel 3",
                Command("Back", panel.OnButtonBackClicked),
                Command("To the first", panel.OnButtonNextClicked)
            );
            return panel;
        }
    );

    /// <summary>
    /// Static fields are filled in textual order, so Third, declared above, is set before this
    /// template can use it.
    /// </summary>
    private static readonly Template<Panel2Controller> Second = new(
        "Panel2",
        node =>
        {
            var panel = node.Attach(new Panel2Controller { panel3 = Third });
            Sheet(
                node,
                "Panel 2",
                Command("Back", panel.OnButtonBackClicked),
                Command("Next", panel.OnButtonNextClicked)
            );
            return panel;
        }
    );

    private static readonly Template<DetailPanelController> Detail = new(
        "Detail",
        node =>
        {
            var panel = node.Attach(new DetailPanelController());
            Sheet(node, "Detail panel", Command("Dismiss", panel.OnButtonDismissClicked));
            return panel;
        }
    );

    public void Register()
    {
        Scenes.Register(DevScenes.Canvases, scene => BuildCanvases(scene.AddChild("Screen")));
        Scenes.Register(DevScenes.Panels, scene => BuildPanels(scene.AddChild("Screen")));
        Scenes.Register(DevScenes.Tools, scene => BuildTools(scene.AddChild("Screen")));
    }

    /// <summary>
    /// Stretches the node over its parent and lays a filling panel in it, with the title above the
    /// buttons in the order they are passed.
    /// </summary>
    private static void Sheet(Node node, string title, params Node[] buttons) =>
        node.Fill().Add(Panel(Blocker(), Title().Showing(title), Commands(buttons)).Fill());

    /// <summary>
    /// The layer container is created inside the initializer because two sides need the same node:
    /// the component, which puts new layers there, and the page, which shows it. The component
    /// joins the scene last, on the node that TestPage returns.
    /// </summary>
    private static void BuildCanvases(Node screen)
    {
        var test = new TestMultipleCanvasScrollRect
        {
            layerContainer = new Node("Layers").Grow(),
            emptyLayerTemplate = EmptyLayer,
            emptyCanvasTemplate = EmptyCanvas,
            roomListTemplate = ChatScreens.Rooms,
        };
        TestPage(
                screen,
                "Stacked canvases",
                test.layerContainer,
                Commands(
                    Command("Add a layer", test.OnButtonEmptyLayerClick),
                    Command("Add a canvas", test.OnButtonEmptyCanvasClick),
                    Command("Add a long list", test.OnButtonScrollRectClick),
                    Command("To the title", test.OnButtonQuitClick, Tone.Danger)
                )
            )
            .Attach(test);
    }

    private static void BuildPanels(Node screen)
    {
        // The first panel is built here as a live child of the stack, while the others are passed
        // as templates. The navigation controller comes after it, since it takes that panel as its
        // starting point.
        var stack = new Node("Navigation");
        var first = stack.AddChild("Panel1").Attach(new Panel1Controller { panel2 = Second, panelDetail = Detail });
        Sheet(
            first,
            "Panel 1",
            Command("Detail", first.OnButtonDetailClicked),
            Command("Next", first.OnButtonNextClicked)
        );
        stack.Attach(new PanelNavigationController { initialPanel = first });
        TestPage(screen, "Panel navigation", stack.Grow().Clipped());
    }

    /// <summary>
    /// The inspector example and the event values have no control on this page; the note at the end
    /// of the list tells where the values are printed. The tools in the list attach their
    /// components to the same screen node.
    /// </summary>
    private static void BuildTools(Node screen)
    {
        screen.Attach(new ObjectInspectorExample());
        screen.Attach(
            new TestForGetEventValue
            {
                eventInGame_04_Value = new()
                {
                    eventId = "letters",
                    wordEvent = "WINGS",
                    percentDropRateFromBoss = 50,
                    maxExchangeReward = 3,
                },
                metaEvent_05_Value = new() { eventId = "sale", percentDecreaseDailyShop = 20 },
                metaEvent_18_Value = new() { eventId = "diamonds", percentDiamondBonus = 50 },
                metaEvent_19_Value = new() { eventId = "gold", percentGoldBonus = 50 },
            }
        );
        TestPage(
            screen,
            "Small tools",
            List(
                    WordFilter(screen),
                    BossSequence(screen),
                    PictureDownload(screen),
                    Explanation(
                        "Here the developer panel also has \"Event values\", which prints remote values to the console."
                    )
                )
                .Grow()
        );
    }

    /// <summary>
    /// The input field and both captions are made for the component and then placed in the lines
    /// below, so the page shows the same objects that the component reads and writes.
    /// </summary>
    private static Node WordFilter(Node screen)
    {
        var test = screen.Attach(
            new TestWordFilterController
            {
                inputField = Field("damn fine wings", 480),
                txtResult = Caption(),
                txtCountTime = Caption(),
            }
        );
        return Panel(
            Line("Text", test.inputField),
            Line("Censored", test.txtResult),
            Line("Milliseconds", test.txtCountTime),
            Command("Censor", test.OnButtonTestClicked)
        );
    }

    private static Node BossSequence(Node screen)
    {
        // The two-digit format turns 1 to 8 into "Boss01" to "Boss08".
        var generator = screen.Attach(
            new BossIDGenerator { listBossID = [.. Enumerable.Range(1, 8).Select(number => $"Boss{number:00}")] }
        );
        var result = Explanation("No boss comes twice in a row.");
        return Panel(
            result,
            Command(
                "Draw bosses",
                () =>
                {
                    // Generate leaves its result in output, so it has to run before the text is
                    // read. Line breaks become double spaces, which keeps the draw in one flowing
                    // paragraph.
                    generator.Generate();
                    result.Text = generator.output.ReplaceLineEndings("  ");
                }
            )
        );
    }

    private static Node PictureDownload(Node screen)
    {
        var address = Field("http://127.0.0.1:3000/picture.png", 480);
        var sample = screen.Attach(new MonstersController { image = Icon(UiIcon.Help, 120) });
        // The sample's image is placed on the page itself, so whatever the component does to it
        // shows at once.
        return Panel(
            Line("Picture", address),
            sample.image,
            Command(
                "Download",
                () =>
                {
                    // The address is read at the click, not when the page is built, so an edited
                    // field counts for the next download.
                    sample.uri = address.Text;
                    sample.Download();
                }
            )
        );
    }
}
