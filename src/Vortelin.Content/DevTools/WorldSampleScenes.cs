/*
 * Registers three developer scenes, giving each scene name a builder that receives the scene's
 * root node. A builder puts the components under test on child nodes, connects them through their
 * fields, and passes TestFrame a title and the buttons or texts that go with it. The static
 * templates hold no scene state: the lightning builder uses the bolt, the pool builder both
 * creatures, and the capture builder the bat.
 */
using static Vortelin.Content.DevKit;
using static Vortelin.Content.Kit;

namespace Vortelin.Content;

/// <summary>The test scenes for lightning, pools and capturing.</summary>
public sealed class WorldSampleScenes : IContentModule
{
    private static readonly Template Bat = new("Bat", node => Creature.Foe(node, "Creatures/Monsters/Bat"));
    private static readonly Template Drop = new("Drop", node => Creature.Friend(node, "Creatures/Pets/Pet_06"));

    /// <summary>
    /// Stroke runs while the initializer is evaluated, so the line renderer is already on the
    /// bolt's node when the controller is attached. Each bolt made from the template therefore has
    /// a renderer of its own.
    /// </summary>
    private static readonly Template<LightningController> Bolt = new(
        "Bolt",
        node => node.Attach(new LightningController { lineRenderer = Stroke(node, Color.White), radius = 0.3f })
    );

    public void Register()
    {
        Scenes.Register(DevScenes.Lightning, BuildLightning);
        Scenes.Register(DevScenes.Pooling, BuildPool);
        Scenes.Register(DevScenes.Capture, BuildStudio);
    }

    /// <summary>
    /// Attaches the renderer to the given node as well as returning it, so a caller only stores the
    /// result and must not attach it again. Colour and width are the same at both ends, which gives
    /// an even line.
    /// </summary>
    private static LineRenderer Stroke(Node node, Color color) =>
        node.Attach(
            new LineRenderer
            {
                StartColor = color,
                EndColor = color,
                StartWidth = 0.05f,
                EndWidth = 0.05f,
            }
        );

    private static void BuildLightning(Node scene)
    {
        // The line's own node doubles as the start anchor. Both anchors share x = -1.4, with y
        // running from 3 to -1.5, so the stroke spans 4.5 units straight down.
        var line = scene.AddChild("Line", new(-1.4f, 3));
        line.Attach(
            new TestLightning
            {
                myLine = Stroke(line, Palette.Gold),
                startAnchor = line,
                endAnchor = scene.AddChild("LineEnd", new(-1.4f, -1.5f)),
                numOfSegments = 12,
                radius = 0.3f,
            }
        );
        scene
            .AddChild("Zeus", new(1.4f, 3))
            .Attach(
                new GreatZeuslightingmaker { Lightningpref = Bolt, target = scene.AddChild("Ground", new(1.4f, -1.5f)) }
            );

        // Renderer and watcher sit on the same node, with the renderer attached first because the
        // watcher needs it as its target. The command below flips only the renderer's Enabled
        // flag, so the node, the watcher and the sparks stay in place while the star is hidden.
        var star = scene.AddChild("Star", new(0, -2.6f));
        var watcher = star.Attach(
            new VisibilityWatcher { Target = star.Attach(new SpriteRenderer { Sprite = Sprite.Load(UiIcon.Star) }) }
        );
        star.Attach(
            new PlayParticleSystemOnVisible
            {
                watcher = watcher,
                particleSystem = star.AddChild("Sparks").Attach(Emitters.Sparks(Palette.Gold, 24)),
            }
        );

        TestFrame(
            scene.AddChild("Screen"),
            "Lightning",
            Explanation("One jagged line, two new bolts a frame, and sparks when the star comes into view."),
            Command("Hide or show the star", () => watcher.Target.Enabled ^= true)
        );
    }

    private static void BuildPool(Node scene)
    {
        // Created ahead of the frame because the frame shows its text and the commands bind to its
        // methods. The two bats in gameObjExistA are made directly from the template, outside the
        // pool, so that the first command has loose objects to take in.
        var test = new TestPool
        {
            templateA = Bat,
            templateB = Drop,
            gameObjExistA = [Bat.CreateNode(scene, new(-1.5f, 2)), Bat.CreateNode(scene, new(1.5f, 2))],
            txtContents = Body(lines: 2),
        };
        TestFrame(
                scene.AddChild("Screen"),
                "Object pool",
                test.txtContents,
                Commands(
                    Command("Pool the loose bats", test.AddToPoolFromGameobjectExist),
                    Command("Add a drop", test.AddFromTemplate),
                    Command("Spawn a bat", test.Spawn),
                    Command("Remove the last bat", test.RemoveItem),
                    Command("Remove all bats", test.TestRemove),
                    Command("Empty the pool", test.RemoveAllTemplatePools),
                    Command("Destroy the pool", test.TestRemovePool, Tone.Danger)
                )
            )
            .Attach(test);
    }

    private static void BuildStudio(Node scene)
    {
        // Names both the action added to the rig and the state the recorder is told to play. The
        // two must match, so keep them on this one constant.
        const string Action = "Cheer";
        var model = scene.AddChild("Model");
        model.Scale = new(2.5f);
        var rig = Creature.Friend(model, "Creatures/Pets/Pet_06", stage: 5);
        rig.Act(Action, Gesture.Cheer);
        scene.AddChild("Recorder").Attach(new CaptureGIF { animator = rig.Animator, stateName = Action });

        var studio = scene.AddChild("Studio");
        // Both the saver and the live preview below share this one component, and with it the
        // camera and the 256 by 256 texture size. The camera starts disabled and is reached
        // through the snapshot component.
        var snapshot = studio.Attach(
            new ObjectImageSnapshot
            {
                objectImageCamera = studio.Attach(new Camera { Enabled = false, Size = 1.8f }),
                snapshotTextureWidth = 256,
                snapshotTextureHeight = 256,
            }
        );
        var saver = studio.Attach(
            new ObjectImageSnapshotSaver { objectSnapshot = snapshot, objectToTakeSnapshot = model }
        );
        TestFrame(
            scene.AddChild("Screen"),
            "Capture studio",
            Row(
                Inset(Icon(size: 200).As(out var preview)),
                Explanation(
                        "After two seconds the model's cheer is written to PNGsForGIF in the data folder. On the left is a live snapshot of a template."
                    )
                    .Grow()
            ),
            Command("Save a snapshot of the model", saver.Save)
        );
        // Has to follow TestFrame, since the preview image is only assigned while that call's
        // arguments are evaluated. This test is given the bat template, whereas the saver above is
        // given the model that stands in the scene.
        studio.Attach(
            new ObjectSnapshotTest
            {
                objectToSnapshot = Bat,
                snapshot = snapshot,
                img = preview,
            }
        );
    }
}
