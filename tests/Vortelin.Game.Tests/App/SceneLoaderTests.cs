/*
 * Follows SceneLoader through a scene change, along with the screens that cover a wait. LoadLevel
 * returns null when it refuses, and otherwise keeps isLoading set and the overlay up until the new
 * scene is ready. SlowRoot and NoTexture let a test hold that moment back. The other tests cover
 * the tip screen, which waits for a battle result, and the spinner shown while a screen is built.
 */
using SkiaSharp;

namespace Vortelin.Tests;

public class SceneLoaderTests : GameTest
{
    [Fact]
    public void A_change_clears_the_menus_and_keeps_the_overlay_up_until_the_scene_is_ready()
    {
        var root = new SlowRoot();
        Scenes.Register("Slow", scene => scene.AddChild("Root").Attach(root));
        PopupManager.Instance.CreatePopupMessage("Title", "Text", "");
        // Time stands still and a popup is open, so the change has to run without game time, set
        // the scale back to 1 and close the popup.
        Time.Scale = 0;

        Assert.NotNull(SceneLoader.Instance.LoadLevel("Slow"));
        // A second request during a change is refused, and the first goes on to "Slow".
        Assert.Null(SceneLoader.Instance.LoadLevel(SceneNames.Login));
        RunSeconds(1);
        Assert.Equal(("Slow", 1f, null), (Scenes.CurrentName, Time.Scale, TopPopup));
        // A reply that comes meanwhile ends its own wait only.
        LoadingCanvas.Instance.Hide();
        Assert.True(SceneLoader.isLoading && LoadingCanvas.Instance.IsShowing);

        root.canShowScene = true;
        RunFrames(2);
        Assert.False(SceneLoader.isLoading || LoadingCanvas.Instance.IsShowing);
        Assert.False(AudioManager.instance.isStopPlayingNewSound);
    }

    [Fact]
    public void The_overlay_hides_a_scene_whose_pictures_are_not_made_yet_but_not_for_ever()
    {
        using var atlas = new SpriteAtlas((_, _) => new NoTexture(), inBackground: true);
        Scenes.Register("Painted", scene => scene.Attach(new SpriteRenderer { Sprite = LargePicture() }));

        SceneLoader.Instance.LoadLevel("Painted");
        RunUntil(() => Scenes.CurrentName == "Painted");
        // The sprite would be taken in when the next list is built, and none is.
        SceneDrawing.Build(new DrawList(atlas), 576, 1024);
        RunSeconds(0.1f);
        // One long step mustn't use up the overlay's patience. Counted in full, it would bring the
        // wait to 3.8 seconds by the next check, where the overlay must still be up; 0.4 seconds
        // later it gives up.
        GameLoop.Step(3);
        RunSeconds(0.7f);
        Assert.True(LoadingCanvas.Instance.IsShowing);
        RunSeconds(0.4f);
        Assert.False(LoadingCanvas.Instance.IsShowing);
    }

    [Fact]
    public void An_unknown_scene_leaves_the_loader_free()
    {
        Assert.Null(SceneLoader.Instance.LoadLevel("Nowhere"));
        Assert.False(SceneLoader.isLoading || LoadingCanvas.Instance.IsShowing);
    }

    [Fact]
    public void The_tip_screen_waits_for_the_result_of_its_mode()
    {
        var screen = Overlays.TipScreen.Create();
        screen.Show(minimal: false);
        var waiting = Scheduler.Run(screen.DoActionShowLoadWhenSubmitScore(GameSetting.GamePlayMode.StoryMode));
        RunSeconds(1);
        // Without a result the bar stops at 0.2 and the routine keeps running.
        Assert.Equal((true, 0.2f), (waiting.IsRunning, screen.mySliderLoading.Value));

        DataManager.Instance.dataSubmitScoreStoryMode = new(
            new BattleOutcome(null, null, null, new(), IsWin: true, HadPets: false),
            new()
        );
        RunFrames(2);
        Assert.False(waiting.IsRunning);
    }

    [Theory]
    [InlineData(EventResultController.TemplatePath, true)]
    [InlineData("", false)]
    public void A_screen_is_built_under_the_spinner(string path, bool exists)
    {
        List<EventResultController?> answers = [];

        ApplicationManager.instance.SpawnUI<EventResultController>(path, answers.Add);
        // The spinner must be up as soon as SpawnUI returns, before any frame has run.
        Assert.True(MiniLoading.Instance.Node.IsActive);
        RunFrames(2);

        // An unknown path still answers, once and with null, and the spinner goes away in both
        // cases.
        Assert.Equal(exists, Assert.Single(answers) != null);
        Assert.False(MiniLoading.Instance.Node.IsActive);
    }

    private static Sprite LargePicture() => Sprite.FromDrawing(SKRect.Create(800, 800), _ => { });

    private sealed class NoTexture : ITexture
    {
        public void Write(int x, int y, int width, int height, ReadOnlySpan<byte> pixels) { }

        public void Dispose() { }
    }

    private sealed class SlowRoot : Component, ISceneRoot
    {
        /// <summary>
        /// Starts as false, so the overlay stays until the test sets it.
        /// </summary>
        public bool canShowScene { get; set; }
    }
}
