/*
 * Checks what the player sees of a battle: camera shake, title particles, zoom, background change,
 * banner speed, rendering and the camera's path. The constructor starts an empty battle, and since
 * the test framework builds a new instance per test, no state passes between them through fields.
 * A test calls a controller under Battle, or invokes a delegate of its callbackManager as the game
 * would, then lets time run and compares the state reached.
 */
namespace Vortelin.Tests;

public class BattleViewTests : BattleTest
{
    public BattleViewTests() => StartEmptyBattle();

    [Fact]
    public void A_shake_yields_to_no_weaker_one_and_dies_down_also_in_a_pause()
    {
        var shake = Battle.shakeController;
        Time.Scale = 0;
        shake.SetUpShakeWorldPoint(-1, 0.3f);
        // This shake is weaker than the running one and would be over within the second that
        // follows, so an intensity still at 0.3 shows that it was turned away. The duration of -1
        // keeps the first shake going until it is stopped.
        shake.SetUpShakeWorldPoint(0.1f, 0.1f);
        RunSeconds(1);
        Assert.Equal(0.3f, shake.m_shakeIntensity);
        Assert.NotEqual(Vector2.Zero, Camera.Main.Position);

        shake.SetUpStopShake();
        // Time.Scale is still 0 here, so the shake has to fade without scaled time.
        RunSeconds(0.5f);

        Assert.Equal((ShakeController.State.none, Vector2.Zero), (shake.state, Camera.Main.Position));

        shake.SetUpShakeLocalPoint(1);
        RunSeconds(1);
        Assert.Equal(ShakeController.State.shake, shake.state);
        // One second has passed already, so the shake must end between one and two seconds after
        // its start.
        RunUntil(() => shake.state == ShakeController.State.none, timeLimit: 1);
    }

    [Fact]
    public void The_stage_titles_sparkles_can_be_had_for_a_while()
    {
        var title = Battle.stageTitle;
        title.setBg.Node.SetActive(true);
        title.StartRoutine(title.PlayEffectForDuration(1));
        RunSeconds(0.8f);
        Assert.True(title.particleStage.Count > 0);

        // 0.8 + 0.3 seconds is just past the duration of 1. The count must be 0 as well, since a
        // system that has merely stopped emitting can still show old particles.
        RunSeconds(0.3f);
        Assert.Equal((false, 0), (title.particleStage.IsPlaying, title.particleStage.Count));
    }

    [Fact]
    public void A_close_up_pans_to_its_point_and_then_gives_the_view_back()
    {
        var (rig, size) = (Battle.MainCamera, Camera.Main.Size);
        List<(Vector2, float)> views = [];

        rig.StartRoutine(rig.ZoomFocus(Vector2.One, 3, 0.5f, 0.2f, onZoomOut: Look, onFinish: Look));
        RunSeconds(1);

        Assert.Equal([(Vector2.One, 3), (Vector2.Zero, size)], views);

        // Records the view at the moment of the callback, so the list proves both the order of the
        // calls and where the camera stood at each.
        void Look() => views.Add((rig.Position, Camera.Main.Size));
    }

    [Fact]
    public void A_stage_change_swaps_the_scenery_behind_the_cloud_and_the_tiles_never_part()
    {
        var background = Battle.backgroundManager;
        var before = background.currentPathBg;
        List<string> calls = [];
        background.SetSpeedWhenAfterFightBoss(0);

        background.SetUpChangeBackground(
            BackgroundManager.TypeBackground.Begin,
            () => Note("covered"),
            () => Note("clear")
        );
        RunSeconds(5);

        Assert.Equal(["covered 1", "clear 0"], calls);
        Assert.NotEqual(before, background.currentPathBg);
        Assert.False(Battle.cloudController.Node.IsActive);
        var heights = background.backgroundController.bgDetails.Select(tile => tile.Position.Y).Order().ToList();
        // The tiles move for five seconds and change places, hence the sorting. The span of 20.48
        // is twice 10.24, which is also the width of the range allowed for the second lowest tile.
        Assert.Equal(20.48f, heights[^1] - heights[0], 3);
        Assert.InRange(heights[1], -5.12f, 5.12f);

        // The fog's alpha goes into the note: the first callback must come at full cover (1), the
        // second when the fog is gone (0). Returning null gives the change no routine to wait for.
        Routine? Note(string call)
        {
            calls.Add($"{call} {Battle.cloudController.fog.Alpha}");
            return null;
        }
    }

    [Fact]
    public void The_banners_take_up_each_pace_more_slowly_than_the_ground()
    {
        var (background, banners) = (Battle.backgroundManager, Battle.backgroundManager.bannerController);
        Assert.Equal(3, banners.currentSpeed);

        background.SetSpeedWhenFightBoss(1);
        RunSeconds(1.1f);
        Assert.Equal(1, background.backgroundController.currentSpeed);
        // By now the ground has reached 1, while the banners have left 3 but are still well above
        // 1.
        Assert.InRange(banners.currentSpeed, 1.51f, 2.9f);

        background.SetSpeedWhenAfterFightBoss(0.5f);
        RunSeconds(2.1f);
        Assert.Equal(15, banners.currentSpeed);
    }

    [Fact]
    public void The_scenery_and_the_texts_of_the_field_are_in_the_picture()
    {
        Battle.floatingTextManager.CreateFloatingText(Vector2.Zero, "+100");
        RunSeconds(0.3f);
        Renderer[][] parts =
        [
            [.. Scenes.FindAll<Parallax>()],
            [.. Scenes.FindAll<WorldText>()],
        ];
        // Hiding a part must alter the picture. A part that is empty, covered or outside the view
        // would leave both pictures equal and fail.
        foreach (var part in parts)
        {
            var picture = Screenshot.Png(144, 256);
            Array.ForEach(part, renderer => renderer.Enabled = false);
            Assert.NotEqual(picture, Screenshot.Png(144, 256));
        }
        Assert.All(parts[1], text => Assert.True(text.SortingLayer < SortingLayer.BulletOfEnemy));
    }

    [Fact]
    public void The_camera_stops_on_request_and_needs_two_resumes_to_start_a_second_path()
    {
        var camera = Battle.MainCamera;
        List<int> reached = [];
        var ends = 0;
        Battle.callbackManager.onCameraReachWaypoint += reached.Add;
        Battle.callbackManager.onCameraReachEndPath += () => ends++;
        camera.InitCameraInformation(
            new() { _waypoints = [Waypoint(0), Waypoint(2, isEnd: true), Waypoint(20), Waypoint(22)] },
            2
        );

        camera.BeginCamera();
        RunSeconds(0.5f);
        Assert.True(camera.CurrentVelocity.Y > 1);
        camera.StopCameraNow();
        // Half a second at the pace of 2 given above makes a height of 1, between two waypoints.
        Assert.Equal(1, HeightAtRest(), 0.1f);
        Assert.Equal(0, camera.CurrentVelocity.Y, 0.01f);
        Assert.Equal(2, ResumedHeight(), 0.1f);
        // The first resume ends the path at 2, the second only moves the camera to the next path's
        // start at 20, and the third runs that path to 22.
        Assert.Equal(20, ResumedHeight(), 0.1f);
        Assert.Equal(22, ResumedHeight(), 0.1f);
        Assert.Equal([0, 2], reached);
        // The last waypoint at 22 carries no end mark, so only the one at 2 counts.
        Assert.Equal(1, ends);

        float ResumedHeight()
        {
            Battle.callbackManager.onNeedToResumeCamera?.Invoke();
            return HeightAtRest();
        }

        float HeightAtRest()
        {
            // Three seconds is ample for a stretch of 2 units at a pace of 2.
            RunSeconds(3);
            return CameraController.CameraPosition.Y;
        }
    }

    [Fact]
    public void The_camera_can_finish_its_stretch_before_it_waits_and_jolts_on_request()
    {
        var camera = Battle.MainCamera;
        camera.InitCameraInformation(new() { _waypoints = [Waypoint(0), Waypoint(2), Waypoint(4)] }, 2);
        camera.BeginCamera();
        RunSeconds(0.5f);
        Battle.callbackManager.onNeedToStopCameraNextWaypoint?.Invoke();
        Battle.callbackManager.onNeedToShakeCamera?.Invoke(1, 0.5f);
        RunFrames(2);
        Assert.NotEqual(Vector2.Zero, camera.Camera.Node.LocalPosition);

        RunSeconds(4);
        // The shake moves the camera's node within its rig and leaves the path's height alone.
        // Without the request to stop, these seconds would have taken the camera on to 4.
        Assert.Equal(2, CameraController.CameraPosition.Y, 0.1f);
        Assert.Equal(Vector2.Zero, camera.Camera.Node.LocalPosition);

        Battle.callbackManager.onNeedToResumeCamera?.Invoke();
        RunSeconds(3);
        Assert.Equal(4, CameraController.CameraPosition.Y, 0.1f);
    }

    /// <summary>
    /// The distance of 2 matches the gap between the waypoints of a path, and the constant curve
    /// keeps the pace even.
    /// </summary>
    private static CameraWaypointInformation Waypoint(float y, bool isEnd = false) =>
        new()
        {
            _headPosition = new(0, y),
            _isEndOfPath = isEnd,
            _distance = 2,
            _speedCurve = Curve.Constant(1),
            _cameraZoomValue = Camera.DefaultSize,
        };
}
