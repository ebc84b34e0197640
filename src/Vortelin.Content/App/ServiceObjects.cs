/*
 * Supplies the templates that the boot scene hands to its loader. Most entries are a bare node
 * with one component, while the application root is put together by hand, with its own effects
 * canvas and a touch sparkle that it gets as references.
 */
namespace Vortelin.Content;

/// <summary>The objects that the boot creates and that live for the whole run.</summary>
public static class ServiceObjects
{
    /// <summary>In the order of creation: each may use those before it.</summary>
    public static IReadOnlyList<ITemplate> All { get; } =
    [
        Plain<DateTimeHelper>(),
        Plain<FirebaseInit>(),
        Plain<GameInformation>(),
        Plain<AudioManager>(),
        Plain<SceneLoader>(),
        Plain<PressBackKeyController>(),
        Overlays.Loading,
        Overlays.Spinner,
        Overlays.InputBlocker,
        BasicPopups.Manager,
        RewardPopups.ResourceFly,
        TutorialOverlays.Dialogues,
        Plain<WebserviceHelper>(),
        Plain<StorageHelper>(),
        Plain<SaveKeeper>(),
        Plain<AdsMediation>(),
        Plain<IAPManager>(),
        new Template<ApplicationManager>(nameof(ApplicationManager), BuildApplicationRoot),
    ];

    /// <summary>
    /// The template takes its name from the type, so renaming a component class renames its
    /// template as well.
    /// </summary>
    private static Template<T> Plain<T>()
        where T : Component, new() => new(typeof(T).Name, node => node.Attach(new T()));

    private static ApplicationManager BuildApplicationRoot(Node node)
    {
        // The sparkle comes first because the canvas has to hold the same instance that the
        // manager is given.
        var touch = TouchSparkle();
        var effects = Kit.Canvas(node.AddChild("Effects"), CanvasOrder.TouchEffect).With(touch);
        return node.Attach(
            new ApplicationManager
            {
                _canvasFx = effects,
                _fxTouch = touch,
                DefaultCharacterData = new CharacterData(),
                DefaultEnemyData = new EnemyData(),
                audoListSO = new DataAudioList(),
                promptForResourcePrefab = ResourcePrompt.Template,
            }
        );
    }

    private static TouchEffect TouchSparkle()
    {
        // The stars have no steady rate; the burst of 5 set on the next line is what brings them
        // out.
        var (ring, stars) = (Emitters.Ring(Color.White), Emitters.Twinkles(Palette.Gold, perSecond: 0));
        (stars.Burst, stars.Radius, stars.StartSpeed, stars.StartLifetime) = (5, 0.3f, (1.2f, 2), 0.4f);
        stars.StartSize = (0.35f, 0.55f);
        // With this left on, both emitters would play as soon as their node is enabled, without a
        // touch.
        ring.PlaysOnEnable = stars.PlaysOnEnable = false;
        return Widgets.Particles(64, ring, stars).On(Anchor.BottomLeft).Attach(new TouchEffect { sparkle = ring });
    }
}
