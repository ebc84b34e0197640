/*
 * Registers three developer scenes: one runs bots against a service, one opens socket connections,
 * and one signs in as a guest. The two load tests are built alike: a controller is created
 * together with its input fields, the same fields are laid out on a test page, and the controller
 * is attached to that page. Start and Stop call the controller, which gets a row template and a
 * container for showing its progress. The login scene has no controls, since attaching its
 * component is all it needs.
 */
using static Vortelin.Content.DevKit;
using static Vortelin.Content.Kit;

namespace Vortelin.Content;

/// <summary>The scenes that put load on a server on this machine.</summary>
public sealed class LoadTestScenes : IContentModule
{
    /// <summary>
    /// Wider than the usual 330, so that a whole server address can be read.
    /// </summary>
    private const float AddressWidth = 480;

    private static readonly Template<PerformanceTestRowController> BotRow = new(
        "Bot",
        node =>
        {
            node.Add(
                Card(
                    Row(
                        Caption().Width(130).As(out var name),
                        Note(lines: 2).Grow().As(out var status),
                        Caption().Width(110).As(out var time)
                    )
                )
            );
            return node.Attach(
                new PerformanceTestRowController
                {
                    txtName = name,
                    txtStatus = status,
                    txtResponseTime = time,
                }
            );
        }
    );

    private static readonly Template<TestSocketIORowController> SocketRow = new(
        "Connection",
        node =>
        {
            node.Add(Card(Note(lines: 2).As(out var status)));
            return node.Attach(new TestSocketIORowController { statusText = status });
        }
    );

    /// <summary>
    /// The builders are passed as functions that take the scene, so each adds its screen to the
    /// scene it is given.
    /// </summary>
    public void Register()
    {
        Scenes.Register(DevScenes.ServiceLoad, scene => BuildBots(scene.AddChild("Screen")));
        Scenes.Register(DevScenes.SocketLoad, scene => BuildSockets(scene.AddChild("Screen")));
        Scenes.Register(
            DevScenes.GuestLogin,
            scene =>
                TestPage(
                        scene.AddChild("Screen"),
                        "Login test",
                        Explanation("Opening this scene signs in once as a guest.")
                    )
                    .Attach(new TestLogin())
        );
    }

    private static void BuildBots(Node screen)
    {
        var list = List();
        // The fields are made here with their starting values, as text even for numbers and
        // delays. The page below must show these very objects, or the controller would read fields
        // that nobody can edit.
        var test = new PerformanceTestController
        {
            rowContainers = list.Content.Node,
            rowTemplate = BotRow,
            txtState = Explanation("Stopped."),
            inputAddress = Field("http://127.0.0.1:3000/api", AddressWidth),
            inputNamePrefix = Field("bot"),
            inputFrom = Field("0"),
            inputTo = Field("3"),
            inputRowDelay = Field("0.5"),
            inputRequestDelay = Field("1"),
        };
        // The controller is attached only once the page is complete, so its fields, state text and
        // list are already in place by then.
        TestPage(
                screen,
                "Service load test",
                Panel(
                    Line("Server", test.inputAddress),
                    Line("Name prefix", test.inputNamePrefix),
                    Line("From", test.inputFrom),
                    Line("Up to", test.inputTo),
                    Line("Seconds between rows", test.inputRowDelay),
                    Line("Seconds between calls", test.inputRequestDelay)
                ),
                StartAndStop(test.StartBot, test.StopBot),
                test.txtState,
                list.Grow()
            )
            .Attach(test);
    }

    private static void BuildSockets(Node screen)
    {
        var list = List();
        var test = new TestSocketScreenController
        {
            rowContainers = list.Content.Node,
            rowTemplate = SocketRow,
            txtState = Explanation("Stopped."),
            inputAddress = Field("http://127.0.0.1:3001", AddressWidth),
            inputNumberOfConnection = Field("3"),
            isLogEnabled = Switch(),
        };
        // Set before the controller is attached, so it finds event logging on from the beginning.
        test.isLogEnabled.IsOn = true;
        TestPage(
                screen,
                "Socket load test",
                Panel(
                    Line("Server", test.inputAddress),
                    Line("Connections", test.inputNumberOfConnection),
                    Line("Show events", test.isLogEnabled)
                ),
                StartAndStop(test.StartTest, test.StopTest),
                test.txtState,
                list.Grow()
            )
            .Attach(test);
    }

    /// <summary>
    /// Takes the actions as arguments so that both load tests can share it. The two buttons fill
    /// exactly one line of the two-column grid.
    /// </summary>
    private static Node StartAndStop(Action start, Action stop) =>
        Commands(Command("Start", start, Tone.Confirm), Command("Stop", stop, Tone.Danger));
}
