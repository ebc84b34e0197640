using static Vortelin.Content.Kit;

namespace Vortelin.Content;

/// <summary>The first scene: the emblem over an evening sky, and a progress bar.</summary>
public sealed class BootScene : IContentModule
{
    public void Register() => Scenes.Register(SceneNames.Boot, Build);

    private static void Build(Node scene)
    {
        var bar = Bar(Tone.Main, height: 44);
        var screen = scene.AddChild("BootScreen");
        Canvas(screen);
        screen.Add(
            Surface("Boot/Sky").Fill(),
            Stack(Glow(760, Palette.Sky.SetAlpha(0.5f)), Emblem.Build(440)).Size(440).At(Anchor.Center, y: 130),
            Column(Heading("UI/Loading"), bar).Width(560).At(Anchor.Bottom, y: 170)
        );

        var loader = screen.Attach(
            new AutoLoadSingleTonObjects1
            {
                singletonObjects = ServiceObjects.All,
                developerTools = DevOverlay.Template,
            }
        );
        screen.Attach(new LoadScene1 { progressSlider = bar, loader = loader });

        // Lasts for the whole game, but gives way to a battle's land.
        scene.AddChild("Sides").Attach(new SkyBanners()).Node.MakePersistent();
    }
}
