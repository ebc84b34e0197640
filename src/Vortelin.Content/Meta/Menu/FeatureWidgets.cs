/*
 * Defines the templates for a feature's home-screen shortcut and for the screen that presents the
 * feature, and registers that screen with the menu. Each template has a builder that furnishes the
 * node it is given, attaches a controller holding the parts, connects the tap to it and returns
 * it. Register ties the screen's key to its template and passes the opening data on to Show.
 */
using static Vortelin.Content.Kit;

namespace Vortelin.Content;

/// <summary>The presentation of a new feature, and the shortcut that it may leave on the home screen.</summary>
public sealed class FeatureWidgets : IContentModule
{
    public static readonly Template<ShortcutButtonController> Shortcut = new("Shortcut", BuildShortcut);

    /// <summary>
    /// Handed to the presentation's controller as a template, not as a finished node, so the burst
    /// is made only when something instantiates it.
    /// </summary>
    private static readonly Template Arrival = new(
        "FeatureArrival",
        node =>
            node.Fill()
                .Add(
                    Widgets.Particles(
                        150,
                        Emitters.Flash(Color.White),
                        Emitters.Ring(Palette.Gold),
                        Emitters.Sparks(Palette.Gold)
                    )
                )
    );

    private static readonly Template<FeatureUnlockController> Presentation = new("FeatureUnlock", BuildPresentation);

    public void Register() =>
        MenuContent.AddScreen(
            UIKeys.FeatureUnlock,
            Presentation,
            (FeatureUnlockController screen, FeatureUnlockUIData data) => screen.Show(data),
            new(CoversHub: true, TopBarPlace.Below, PlaysOnce: true)
        );

    private static ShortcutButtonController BuildShortcut(Node node)
    {
        var (icon, light, glow, countdown) = (Icon(), Glow(170), Glow(104), MenuArt.TileCountdown());
        var tile = MenuArt.Tile(icon, Caption().As(out var name));
        // The tile has to be built first, since the glow goes into whichever node holds the icon.
        // Added last, the glow then takes the icon's index and so comes just before it, behind the
        // icon and not over it.
        icon.Node.Parent?.Add(glow);
        glow.Node.SiblingIndex = icon.Node.SiblingIndex;
        Widgets.Wiggle(icon, interval: 5);
        node.Size(100).Grouped(out var group).Add(light, tile, countdown);
        var shortcut = node.Attach(
            new ShortcutButtonController
            {
                mainGroup = group,
                CDTimeView = countdown,
                featureImg = icon,
                featureName = name,
                outline = icon.Node.Attach(new Outline()),
                imgLightBack = light,
                imgGlow = glow,
                defaultEffColor = Palette.Gold,
            }
        );
        tile.Clicked += shortcut.OnClick;
        return shortcut;
    }

    private static FeatureUnlockController BuildPresentation(Node node)
    {
        var canvas = Canvas(node.Hidden());
        // The wide gap of 560 keeps the ribbon and the feature's name apart, leaving the middle
        // free for the 160 icon and the rays. The tap area comes last, above the rest, so a tap
        // anywhere on it counts.
        node.Add(
            Dimmer(0.86f).Grouped(out var overlay),
            Rays(900).As(out var light),
            Icon(size: 160).On(Anchor.Center).As(out var icon),
            Column(gap: 560, Ribbon(Heading("Feature/Unlocked")), Title().Sized(64).As(out var name))
                .Width(720)
                .On(Anchor.Center, 0, 20)
                .Grouped(out var title),
            TapArea()
                .With(Text("Menu/TapToContinue").On(Anchor.Bottom, 0, 166).Breathing().As(out var prompt))
                .As(out var tap)
        );
        // The overlay and the title are passed as groups of their own, apart from the canvas, so
        // the controller can treat each separately from the rest of the screen.
        var presentation = node.Attach(
            new FeatureUnlockController
            {
                mainCanvas = canvas,
                txtTitle = name,
                tittleCanvasGroup = title,
                overlay = overlay,
                tapToContinue = prompt,
                effectGO = light,
                icon = icon,
                outline = icon.Node.Attach(new Outline()),
                arrivalEffect = Arrival,
            }
        );
        tap.Clicked += presentation.TapToContinue;
        return presentation;
    }
}
