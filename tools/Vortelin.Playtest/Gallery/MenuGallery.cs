/*
 * Stages the home screen, the nest and popups of the hub. AtHome opens the hub over the save that
 * Furnish fills, and InNest goes on from there with taps. WithBanner instead restarts the game
 * with a changed remote value and uses a save without Furnish. Actions get the hub, and some the
 * session too, so they can either trigger a screen by code or tap like a player.
 */
using static Vortelin.Game.ItemInfo.ItemID;

namespace Vortelin.Playtest;

/// <summary>The home screen and what belongs to the hub.</summary>
internal sealed class MenuGallery : IGallerySection
{
    public IEnumerable<GalleryPicture> Pictures =>
        [
            new("home-new", session => session.OpenMenu()),
            AtHome("home", (_, _) => { }),
            AtHome("home-menu", (session, _) => session.Tap("@SideMenuButton")),
            AtHome("home-perk", (_, hub) => hub.listPerkPreviewers[0].OnPerkClicked()),
            AtHome("home-notice", (_, _) => DataManager.Instance.playerData.UpdatePiggyBalance(40)),
            AtHome("home-pass-notice", (_, _) => ShowMissionNotice()),
            new("arena", session => session.OpenMenu(maps: 16, level: 8).GoToScreen(ScreenID.Ranking)),
            WithBanner("home", _ => { }),
            WithBanner("map", hub => hub.TriggerShowUI(UIKeys.Battle)),
            WithBanner("mount", hub => hub.TriggerShowUI(UIKeys.MountDetail)),
            WithBanner(
                "pet",
                hub =>
                    hub.TriggerShowUI(
                        UIKeys.PetDetail,
                        new PetDetailUIData
                        {
                            petDetail = DataManager.Instance.petData.AddNewPet(IPetInfo.PetType.Pet_06, 3),
                        }
                    )
            ),
            AtHome("level-up", (_, hub) => ShowLevelUp(hub, 12)),
            AtHome(
                "feature-unlock",
                (_, hub) =>
                    hub.TriggerShowUI(
                        UIKeys.FeatureUnlock,
                        new FeatureUnlockUIData { Data = hub.GetFeatureUnlockData(FeatureKeys.FortuneTree) }
                    )
            ),
            AtHome(
                "rate-app",
                (session, hub) =>
                {
                    hub.TriggerShowUI(UIKeys.RateApp);
                    session.Tap("@Star4");
                }
            ),
            InNest("nest"),
            InNest("nest-egg-hatching", "@Egg2"),
            InNest("nest-egg-waiting", "@Egg3"),
            InNest("nest-egg-remove", "@Egg3", "@Remove"),
        ];

    /// <summary>
    /// Hands over both session and hub, because some pictures need taps and others a direct call.
    /// Furnish is passed to OpenMenu, so the save is filled before the action runs.
    /// </summary>
    private static GalleryPicture AtHome(string name, Action<Session, MainMenuScreenController> show) =>
        new(name, session => show(session, session.OpenMenu(maps: 18, level: 12, Furnish)));

    /// <summary>
    /// Spawns the notice directly with a made-up progress of 2 out of 5; only the description comes
    /// from a real mission, whose own progress stays as it is. Without a notice controller nothing
    /// is shown.
    /// </summary>
    private static void ShowMissionNotice()
    {
        var notices = InGameNotiController.Instance;
        var mission = DataManager.Instance.missionData.currentMissions[0];
        notices?.SpawnView(
            notices.battlePassView,
            () => notices.battlePassView.Load(mission.Description, progress: 2, target: 5)
        );
    }

    private static GalleryPicture InNest(string name, params string[] taps) =>
        AtHome(
            name,
            (session, _) =>
            {
                session.TapInTurn(taps.Prepend("@Nest"));
            }
        );

    /// <summary>A save some hours into the game.</summary>
    private static void Furnish(DataManager data)
    {
        (data.playerData.gold, data.playerData.diamond, data.playerData.exp) = (12480, 340, 150);
        data.playerData.UnlockPerk(EggHatchPerk);
        data.playerData.UnlockPerk(GoldPerk);
        // A save without a current mount skips this step.
        if (data.mountData.currentMountDetail is { } mount)
            (mount.levelEvolution, mount.level) = (3, 24);
        // Keeps only the new pet's id, so the pet has to be added to petData first.
        data.petData.petOnLeftId = data.petData.AddNewPet(IPetInfo.PetType.Pet_06, 3).id;
        data.petData.petOnRightId = data.petData.AddNewPet(IPetInfo.PetType.Pet_04, 3).id;

        var nest = data.inventoryData.eggStoreData;
        foreach (var egg in new[] { goldEgg, MagicalEgg, SuperMagicalEgg, silverEgg, silverEgg })
            nest.AddEgg(egg, data.mountData.currentMountType);
        nest.slots[0].status = EggStatus.Hatched;
        nest.HatchEgg(1);
    }

    /// <summary>A screen as it looks when the remote values switch the banner on.</summary>
    private static GalleryPicture WithBanner(string name, Action<MainMenuScreenController> show) =>
        new(
            $"banner-{name}",
            session =>
            {
                // The game is already running when a picture is staged, so it has to stop here and
                // start again after the file is written, to read the new value at startup.
                session.QuitGame();
                // Goes into the session's own data folder, so other pictures don't get the banner.
                File.WriteAllText(
                    Path.Combine(session.Host.DataFolder, "remote-config.json"),
                    """{ "enable_banner_ads": 1 }"""
                );
                show(session.StartGame().OpenMenu(maps: 30, level: 20));
            }
        );

    /// <summary>
    /// The rewards are left in tmpLevelUpRewards before the popup is triggered, because its own
    /// data carries just the level. Both use the same level, so the rewards fit the number shown.
    /// </summary>
    private static void ShowLevelUp(MainMenuScreenController hub, int level)
    {
        var data = DataManager.Instance;
        data.tmpLevelUpRewards = GameInformation.instance.levelUpInfos.GenerateLevelUpReward(
            level,
            data.mountData.originalMountType
        );
        hub.TriggerShowUI(UIKeys.LevelUp, new LevelUpUIData { Level = level });
    }
}
