namespace Vortelin.Content;

/// <summary>Lays an authored map out from bottom to top: stretches of flight, and the encounters between them.</summary>
public sealed partial class MapBuilder
{
    private const int PlayerHp = 3;
    private const float TurnEasing = 0.8f;

    /// <summary>Before the loader's factor, which is 1.7 to 3 over the story.</summary>
    private const float CruisingSpeed = 1.1f;

    /// <summary>A stretch up to this long is only the way to the next encounter, with nothing to shoot at.</summary>
    private const float LongestHop = 5;
    private const float HoppingSpeed = 2;

    private readonly Node root;
    private readonly string setting;
    private readonly GradeType grade;
    private readonly LE_CameraEditor path;
    private readonly LE_GameplayContent content;

    /// <summary>Where the camera is after the stretches laid so far.</summary>
    private Vector2 here;
    private float zoom = Camera.DefaultSize;

    public MapBuilder(Node root, string setting, GradeType grade)
    {
        (this.root, this.setting, this.grade) = (root, setting, grade);
        path = root.AddChild("CameraPath").Attach(new LE_CameraEditor());
        content = root.AddChild("Groups").Attach(new LE_GameplayContent());
    }

    /// <summary>From the next stretch on, the view is this many times its usual size.</summary>
    public MapBuilder Zoom(float factor)
    {
        zoom = Camera.DefaultSize * factor;
        return this;
    }

    /// <summary>Flies on, easing off before whatever comes next.</summary>
    public MapBuilder Fly(float distance)
    {
        var speed = distance <= LongestHop ? HoppingSpeed : CruisingSpeed;
        var waypoint = new LE_CameraWaypoint
        {
            distance = distance,
            speedCurve = Curve.Smooth((0, speed * 0.7f), (0.3f, speed), (1, speed * 0.8f)),
            easingTimeChangeDirection = TurnEasing,
            cameraZoomValue = zoom,
            cameraZoomEaseType = Ease.InOutSine,
        };
        path.ListWayPoints.Add(path.Node.AddChild("Waypoint", here).Attach(waypoint));
        here.Y += distance;
        return this;
    }

    /// <summary>Ends the map: the last group laid wins it.</summary>
    public LE_MapContent Finish(EStarTarget secondStar, EStarTarget thirdStar)
    {
        content.ListEnemyGroup[^1].SetUpEndGameAfterThisBehaviour = true;

        // The camera reports only the waypoints that have another after them.
        Fly(Camera.DefaultSize).Fly(0);
        return root.Attach(
            new LE_MapContent
            {
                _bgEditor = BuildBackground(root.AddChild("Background")),
                _cameraEditor = path,
                _gamplayContent = content,
                _star1 = EStarTarget.COMPLETE_STAGE,
                _star2 = secondStar,
                _star3 = thirdStar,
                _playerMaxHP = PlayerHp,
                _atkLevelCurve = Curve.Linear((0, 0), (1, 12)),
            }
        );
    }

    /// <summary>The ground scrolls by itself, as in any battle. Clouds that stay put show the camera's own travel.</summary>
    private LE_BackgroundEditor BuildBackground(Node node)
    {
        const int GroundTiles = 3;
        const float TileHeight = 10.24f;
        const float CloudParallax = 1.4f;

        var ground = node.AddChild("Ground")
            .Attach(
                new LE_BackgroundLayerEditor
                {
                    _isFixedDistanceFromCamera = true,
                    _partSize = new(0, GroundTiles * TileHeight),
                    _cameraAutoScrollDirection = -Vector2.UnitY,
                    _cameraAutoScrollSpeed = 2,
                }
            );
        var land = Sprite.Load($"Lands/{setting}/ground");
        var tiles = Stack(ground, GroundTiles, () => BattleScene.GroundTile(new(7.68f, TileHeight)));
        tiles.ForEach(tile => tile.Sprite = land);
        LandBanners.Beside(tiles[0]);
        node.AddChild("Parallax")
            .Attach(
                new Parallax
                {
                    Ground = tiles[0],
                    SortingLayer = SortingLayer.Background,
                    SortingOrder = 1,
                }
            );

        var clouds = node.AddChild("Clouds")
            .Attach(new LE_BackgroundLayerEditor { _ratioParallaxVertical = CloudParallax });
        var cloudTiles = (int)(here.Y * CloudParallax / TileHeight) + GroundTiles;
        Stack(clouds, cloudTiles, () => new("Backgrounds/Isles/clouds", SortingLayer.Background, order: 2))
            .ForEach(tile => tile.Alpha = 0.6f);

        var background = node.Attach(new LE_BackgroundEditor());
        background.UpdateLayers();
        return background;

        static List<SpriteRenderer> Stack(LE_BackgroundLayerEditor layer, int count, Func<SpriteRenderer> make)
        {
            var tiles = Enumerable
                .Range(-1, count)
                .Select(row => layer.Node.AddChild("Tile", new(0, row * TileHeight)))
                .Select(tile => tile.Attach(make()))
                .ToList();
            layer._listRenderers.AddRange(tiles);
            return tiles;
        }
    }
}
