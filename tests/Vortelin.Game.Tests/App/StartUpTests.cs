/*
 * Boots the game on a test host and checks what start-up leaves behind, from scenes and lasting
 * objects to service defaults, remote values, frame rate and the lock on the data folder. The base
 * is told not to start the game, so that a test can first put in place what the boot reads:
 * Settings, settings.json or remote values. StartGame or GameHost.Start then boots it, and the Run
 * methods let game time pass until the result can be read.
 */
using Vortelin.Platform;

namespace Vortelin.Tests;

public class StartUpTests() : GameTest(startsGame: false)
{
    [Fact]
    public void The_boot_shows_rising_progress_and_hands_over_to_the_login()
    {
        // The host is started directly, so that the test can catch the loading scene while it is
        // still up and listen to its slider.
        GameHost.Start(new HostSettings { DataFolder = DataFolder });
        RunFrames();
        List<float> shown = [];
        // If the loading scene isn't found, nothing is subscribed and the list stays empty; the
        // range check on its last item then fails the test.
        Scenes.Root.GetInChildren<LoadScene1>()?.progressSlider.Changed += shown.Add;
        RunUntil(() => Scenes.CurrentName == SceneNames.Login);

        // Equal neighbours pass, but a value below the one before it makes the sorted copy differ.
        Assert.Equal(shown.Order(), shown);
        Assert.InRange(shown[^1], 0.95f, 1);
        Assert.True(ApplicationManager.instance.isInited);
        Assert.False(ApplicationManager.IsShowingLoadingScreen);
    }

    [Fact]
    public void A_scene_that_is_started_by_itself_brings_what_it_needs_and_leads_to_the_login()
    {
        StartGame();
        static Template Named(string name) => new(name, _ => { });
        Scenes.Register(
            "Alone",
            scene =>
            {
                // One entry for each case: nothing stands in for the first, so it is created; the
                // second already has its object in the scene; the third opts out.
                SingletonObject[] objects =
                [
                    new() { prefab = Named("Missing"), parent = scene.AddChild("Parent") },
                    new() { prefab = Named("Copy"), singletonObjectCreatedOnScene = scene.AddChild("Present") },
                    new() { prefab = Named("Unwanted"), createOnAwake = false },
                ];
                scene.AddChild("Kept").Attach(new PersistantGameObject());
                // Unlike "Kept", this one hangs below another node, and so it goes with its scene
                // in spite of its component.
                scene.AddChild("Group").AddChild("Lost").Attach(new PersistantGameObject());
                scene.AddChild("Loader").Attach(new AutoLoadSingleTonObjects { singletonObjects = objects });
                scene.AddChild("Delayed").Attach(new AutoLoadSingletonDelayed { prefab = Named("Late") });
                scene.AddChild("Start").Attach(new AutoLoadSceneLogin());
            }
        );
        // Lists the matches in the order of the walk, scene first and lasting objects second. A
        // duplicate would appear twice and fail the comparison.
        static string[] Find(params string[] names) =>
            [
                .. Scenes
                    .Root.SelfAndDescendants()
                    .Concat(Scenes.PersistentRoot.SelfAndDescendants())
                    .Select(node => node.Name)
                    .Where(names.Contains),
            ];

        Scenes.Load("Alone");
        RunFrames();
        Assert.Equal(["Missing"], Find("Missing", "Copy", "Unwanted", "Late"));
        RunSeconds(0.2f);
        Assert.Equal(SceneNames.Login, Scenes.CurrentName);
        Assert.Equal(["Late", "Kept"], Find("Missing", "Kept", "Lost", "Late"));

        // Only the first such scene of a run is left for the login.
        Scenes.Load("Alone");
        RunSeconds(0.2f);
        Assert.Equal("Alone", Scenes.CurrentName);
        // "Missing" went away with the first visit, and the loader doesn't create it a second time
        // in the same run.
        Assert.Empty(Find("Missing"));
    }

    [Fact]
    public void The_game_starts_with_every_service_unavailable()
    {
        // The names come from the properties themselves, so a service added to ServiceSwitches is
        // switched off here too.
        var switches = typeof(ServiceSwitches)
            .GetProperties()
            .Select(service => $"\"{service.Name}\": \"unavailable\"");
        var json = $$"""{ "deviceIsOffline": true, "services": { {{string.Join(',', switches)}} } }""";
        File.WriteAllText(Path.Combine(DataFolder, "settings.json"), json);
        // The file has to be written before this load, and Settings replaced before the game
        // starts.
        Settings = DesktopSettings.Load(DataFolder);
        StartGame();
        RunSeconds(1);

        Assert.True(ApplicationManager.instance.isInited);
        Assert.False(AdsMediation.Instance.IsRewardedVideoReady());
        Assert.Equal("", FirebaseInit.GetValueRemoteConfig(RemoteKeys.show_story_map));
        Assert.Equal(28800, FirebaseInit.GetInt(RemoteKeys.freeEggCountdownTime));
        Assert.Empty(ReadLog("analytics"));
    }

    [Fact]
    public void Remote_values_come_in_layers_and_a_malformed_one_gives_way_to_its_default()
    {
        // One good number and three bad values: "many" is no number, 1.5 is not whole and "[{" is
        // broken JSON. The bad ones fall back to 3, 3 and a rule that ends at stage 998. Keys that
        // aren't sent keep their defaults.
        SetRemoteValues(
            """{ "piggyAdsEarn": 75, "base_player_hp": "many", "maxPiggyAdsPerDay": 1.5, "customBannerRuleByStage": "[{" }"""
        );
        StartGame();

        Assert.Equal("true", FirebaseInit.GetValueRemoteConfig(RemoteKeys.show_story_map));
        Assert.NotEqual("", FirebaseInit.GetValueRemoteConfig(RemoteKeys.freeDailyData));
        Assert.Equal(75, FirebaseInit.GetInt(RemoteKeys.piggyAdsEarn));
        Assert.Equal("3", FirebaseInit.GetValueRemoteConfig(RemoteKeys.base_player_hp));
        Assert.Equal(3, FirebaseInit.GetInt(RemoteKeys.maxPiggyAdsPerDay));
        Assert.Equal(998, BannerAdHelper.GetCurrentRule().toStage);
        // Exactly one line may name the key: the bad value is reported, but not repeatedly.
        Assert.Single(ReadLog("crash"), line => line.Contains("base_player_hp"));
    }

    /// <summary>
    /// As text, "100000" sorts before "90200" and "9999" after it, so comparing text would turn the
    /// first two rows round. In the third row nothing newer exists, and the list of buggy versions
    /// alone forces the update.
    /// </summary>
    [Theory]
    [InlineData("""{ "minimumRequiredVersion": "100000", "newestVersion": "100000" }""", true, true)]
    [InlineData("""{ "minimumRequiredVersion": "9999", "newestVersion": "9999" }""", false, false)]
    [InlineData("""{ "newestVersion": "90200", "buggyVersions": ["90200"] }""", true, false)]
    public void Version_codes_compare_as_numbers(string versions, bool isForced, bool hasNewer)
    {
        SetRemoteValues($$"""{ "version_android": {{versions}} }""");
        StartGame();
        Assert.Equal((isForced, hasNewer), (Data.hasForceUpdate, Data.hasNewVersion));
    }

    /// <summary>
    /// Only a strong device with the player's consent gets 60; the last row shows that a weak
    /// device overrules the player.
    /// </summary>
    [Theory]
    [InlineData(false, true, 60)]
    [InlineData(false, false, 30)]
    [InlineData(true, true, 30)]
    public void A_scene_load_keeps_to_the_device_and_the_players_frame_rate(bool isWeak, bool isHighFps, int expected)
    {
        Settings = new() { DeviceIsWeak = isWeak };
        StartGame();
        Data.isHighFPS = isHighFps;
        SceneLoader.Instance.LoadLevel(SceneNames.Login);
        RunSeconds(1);
        Assert.Equal(expected, GameLoop.TargetFrameRate);
    }

    /// <summary>
    /// The limit lies between the two rows. The first start itself adds nothing to the count.
    /// </summary>
    [Theory]
    [InlineData(29, 0)]
    [InlineData(31, 1)]
    public void Half_an_hour_away_counts_as_a_new_visit(int minutesAway, int expected)
    {
        StartGame();
        RestartGame(TimeSpan.FromMinutes(minutesAway));
        Assert.Equal(expected, Data.countSession);
    }

    [Fact]
    public void A_second_copy_on_the_same_folder_is_refused_until_the_first_ends()
    {
        StartGame();
        Assert.Throws<AlreadyRunningException>(() => new SingleCopyLock(DataFolder));
        QuitGame();
        // The constructor throws while the folder is held, so getting past it proves the release.
        // Disposing gives the folder free again.
        new SingleCopyLock(DataFolder).Dispose();
    }
}
