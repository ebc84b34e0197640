/*
 * Builds the scenery nodes of a battle and returns the controllers that drive them.
 * BattleScene.Build calls the camera rig first, because cloud and mist hang from its node, and the
 * background before the cloud, which follows a ground tile. The first ground tile is shared: the
 * parallax, the land banners and the cloud all read it. Everything that covers the view starts
 * clear, hidden or inactive, so a new battle shows bare ground until a controller acts.
 */
using static Vortelin.Content.Kit;
using static Vortelin.Game.BackgroundManager;

namespace Vortelin.Content;

// The camera, and all that is seen of a battle apart from its fighters and its HUD.
public sealed partial class BattleScene
{
    /// <summary>
    /// Used twice, and both uses must agree: the style table's "Isles" becomes
    /// "Prefabs/Gameplay/Backgrounds/Isles", which the alias family leads to "Lands/Isles/ground".
    /// </summary>
    private const string BackgroundPrefix = "Prefabs/Gameplay/Backgrounds/";
    private const int BackgroundTiles = 3;

    /// <summary>More than the view at any zoom or shake.</summary>
    private static readonly Vector2 Everywhere = new(20, 30);

    private static void RegisterBackgrounds() => Sprite.AliasFamily(BackgroundPrefix, place => $"Lands/{place}/ground");

    /// <summary>Overlaps the next one: tiles that only met would now and then leave a row of pixels between them bare.</summary>
    internal static SpriteRenderer GroundTile(Vector2 size) =>
        new() { Size = size + new Vector2(0, 0.04f), SortingLayer = SortingLayer.Background };

    /// <summary>
    /// Controller and shake sit on separate nodes above the camera, so that what one does to its
    /// node adds to the other instead of overwriting it. The returned controller's node is the
    /// outer one: what Build hangs there follows the camera but not its shake.
    /// </summary>
    private static (CameraController, ShakeController) BuildCameraRig(Node rig)
    {
        var shaken = rig.AddChild("Shake");
        var camera = shaken.AddChild("Camera").Attach(new Camera());
        return (rig.Attach(new CameraController { _camera = camera }), shaken.Attach(new ShakeController()));
    }

    private static BackgroundManager BuildBackground(Node node)
    {
        var column = node.AddChild("Tiles");
        var scroller = column.Attach(new BackgroundController { bgDetails = [] });
        // With three tiles the offsets are -1, 0 and 1 heights: one tile below the middle, one on
        // it and one above. The spacing is the bare height, so the extra 0.04 of each tile becomes
        // the overlap.
        for (var i = 0; i < BackgroundTiles; i++)
        {
            var tile = column.AddChild("Tile", new(0, (i - 1) * scroller.sizeOfBg.Y));
            scroller.bgDetails.Add(tile.Attach(GroundTile(scroller.sizeOfBg)));
        }
        node.AddChild("Parallax")
            .Attach(
                new Parallax
                {
                    Ground = scroller.bgDetails[0],
                    SortingLayer = SortingLayer.Background,
                    SortingOrder = 1,
                }
            );

        // Order 100 covers the ground and the parallax at 1, yet stays below the shadow that Build
        // adds at 101.
        var dimMask = node.AddChild("Dim").Attach(Veil(Color.Black, SortingLayer.Background, order: 100));
        dimMask.Node.SetActive(false);
        return node.Attach(
            new BackgroundManager
            {
                backgroundController = scroller,
                bannerController = LandBanners.Beside(scroller.bgDetails[0]),
                dimMask = dimMask,
                styles = Tables
                    .Load<Dictionary<TypeBackground, List<string>>>("modes/backgrounds")
                    .ToDictionary(
                        style => style.Key,
                        style => style.Value.ConvertAll(place => BackgroundPrefix + place)
                    ),
            }
        );
    }

    // Both lie below the fighters, so that the mount and the last coins stay in sight.
    private static CloudController BuildCloud(Node node, BackgroundManager background)
    {
        // Puffs start above the view and fall 16 to 27 units in their 1.8 seconds, enough to cross
        // it. They are simulated in local space, so they keep up with a moving camera.
        var puffs = new ParticleEmitter
        {
            SortingLayer = SortingLayer.Default,
            SortingOrder = 102,
            IsWorldSpace = false,
            Area = new(7, 0),
            Direction = -90,
            StartSpeed = (9, 15),
            StartLifetime = 1.8f,
            StartSize = (2.4f, 4.6f),
            StartColors = Gradient.Between(Color.White, Color.Hex("#dcebff")),
        };
        var fog = node.AddChild("Fog").Attach(Veil(Color.White, SortingLayer.Default, order: 100));
        // Takes its opacity from the fog, so it is invisible while the fog is clear. Order 101
        // puts it over the fog at 100 and under the puffs at 102.
        fog.Node.Attach(new FoggedFrame { Fog = fog, SortingOrder = 101 });
        node.SetActive(false);
        return node.Attach(
            new CloudController
            {
                fog = fog,
                cloud = node.AddChild("Puffs", new(0, 6.8f)).Attach(puffs),
                ground = background.backgroundController.bgDetails[0],
            }
        );
    }

    /// <summary>Wisps that stream past the mount as it arrives, and clear when the battle begins.</summary>
    private static FogController BuildMist(Node node)
    {
        // Four wisps a second, living 1.9 seconds each, leave about eight in sight. Each fades
        // from nothing to 22% and back, so none pops in or out.
        var wisps = new ParticleEmitter
        {
            Sprite = Sprite.Load("Lands/Isles/clouds"),
            SortingLayer = SortingLayer.Default,
            IsWorldSpace = false,
            Rate = 4,
            Area = new(7, 10),
            Direction = -90,
            StartSpeed = (2.5f, 4),
            StartLifetime = 1.9f,
            StartSize = (2.4f, 4),
            ColorOverLife = new(
                (0, Color.White.SetAlpha(0)),
                (0.5f, Color.White.SetAlpha(0.22f)),
                (1, Color.White.SetAlpha(0))
            ),
        };
        return node.Attach(new FogController { myParticleSystem = node.AddChild("Wisps", new(0, 2)).Attach(wisps) });
    }

    private static StageTitle BuildStageTitle(Node node)
    {
        // The title lies over the field, and must not catch the touches that steer.
        Canvas(node).TakesInput = false;
        var stars = Emitters.Twinkles(Palette.Gold, perSecond: 12);
        (stars.PlaysOnEnable, stars.Radius, stars.Area) = (false, 0, new(4.2f, 1.1f));
        // This chain also fills text, sparkles and group, which the controller below needs, so it
        // has to come first.
        node.Add(
            Stack(
                    Picture("Effects/Weather/title-band").Size(Screen.Width, 200),
                    Title().Sized(76).As(out var text),
                    Stage(out var sparkles)
                )
                .Size(Screen.Width, 200)
                .At(Anchor.Center, 0, 230)
                .Grouped(out var group)
                .Hidden()
        );
        return node.Attach(
            new StageTitle
            {
                textStage = text,
                setBg = group,
                particleStage = sparkles.Attach(stars),
            }
        );
    }

    /// <summary>A plain colour over the whole field, clear at first.</summary>
    private static SpriteRenderer Veil(Color color, SortingLayer layer, int order) =>
        new()
        {
            Sprite = Sprite.White,
            Size = Everywhere,
            Color = color.SetAlpha(0),
            SortingLayer = layer,
            SortingOrder = order,
        };
}
