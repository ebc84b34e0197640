/*
 * Stages the battle's display by starting a battle and handing its GamePlayManager to an action,
 * which mostly calls the panels directly instead of playing up to them. Waiting and Playing are
 * the two ways to start: the first turns touches off and gives potions, the second takes a whole
 * plan or none. Some scenes build on others, as the raid bar does on the boss bar and the
 * consumables do on the partners. Pictures of longer animations set their own SettleTime.
 */
using static Vortelin.Game.GameSetting;

namespace Vortelin.Playtest;

/// <summary>The battle's display and its panels, and the collectibles.</summary>
internal sealed class HudGallery : IGallerySection
{
    public IEnumerable<GalleryPicture> Pictures =>
        [
            Waiting("hand", _ => { }),
            Waiting("partners", ShowPartners, GamePlayMode.Endless),
            Waiting(
                "consumables",
                battle =>
                {
                    // The consumables are shown over the partners, so this picture also depends on
                    // all that ShowPartners sets up.
                    ShowPartners(battle);
                    // Set before the panel is shown, so that it opens with two of the item in
                    // stock.
                    DataManager.Instance.playerData.petDoubleExpItem = 2;
                    battle.consumableItemPanel.Show(true);
                },
                GamePlayMode.Endless
            ),
            Playing("items", ScatterItems),
            Playing(
                "boss-warning",
                battle =>
                    battle.bossWarning.Show(
                        ICharacterController.Element.wood,
                        "Queen Zizzabel",
                        12,
                        IEnemyController.TypeEnemy.Boss01
                    )
            ),
            Playing("boss-bar", ShowBossBar, new() { Mode = GamePlayMode.Endless }),
            Playing("raid-bar", ShowRaidBar, new() { Mode = GamePlayMode.Endless }),
            Playing("burning-life", _ => { }, new() { Mode = GamePlayMode.TowerOfTrials, Map = 3 }) with
            {
                SettleTime = 6,
            },
            Playing("pause", battle => battle.OpenPauseScreen()),
            Playing("settings", ShowSettings),
            Playing("revive", battle => battle.panelAskForRevive.Show()),
            Playing("partner-arrives", ShowPartnerArriving),
            Playing("victory", ShowVictory) with
            {
                SettleTime = 2.9f,
            },
            Playing("gift-box", battle => GiftBoxOpener.Template.Create(battle.myCanvas).Show(null)),
        ];

    /// <summary>
    /// Each staging makes a new plan with four potions. Only the mode varies, and it falls back to
    /// the story.
    /// </summary>
    private static GalleryPicture Waiting(
        string name,
        Action<GamePlayManager> show,
        GamePlayMode mode = GamePlayMode.StoryMode
    ) => new($"hud-{name}", session => show(session.StartBattle(new() { Mode = mode, Potions = 4 }, touches: false)));

    /// <summary>
    /// A null plan leaves the kind of battle to StartBattle.
    /// </summary>
    private static GalleryPicture Playing(string name, Action<GamePlayManager> show, BattlePlan? plan = null) =>
        new($"hud-{name}", session => show(session.StartBattle(plan)));

    /// <summary>
    /// Lays one of each item out in rows of five, then adds a special skill that appears on its
    /// own.
    /// </summary>
    private static void ScatterItems(GamePlayManager battle)
    {
        Template[] all =
        [
            .. PowerUps.All,
            Items.Gold01,
            Items.Gold02,
            Items.Gold03,
            Items.Gold04,
            Items.Gold05,
            Items.Gem,
            Items.Egg,
            Items.RewardChest,
            Items.EventToken,
            Items.WordLetter,
            Items.EventItem,
        ];
        // Has to come before battle.After below, so that this stop can't reach the delayed item.
        battle.StopAllRoutines();
        foreach (var (index, template) in all.Index())
        {
            // The remainder gives the column and the whole-number division the row. Index 0 lands
            // at (-2.2, 3.5); index 7 is column 2 of row 1, so x = 2 * 1.1 - 2.2 = 0 and y = 4.1 -
            // 0.8 - 0.6 = 2.7.
            var item = battle.itemManager.CreateItem(
                template,
                new(index % 5 * 1.1f - 2.2f, 4.1f - index / 5 * 0.8f - 0.6f)
            );
            // Keeps the item at its place in the grid. When nothing was created, this line and the
            // next do nothing; the next affects word letters only.
            item?.myPhysic2DController.needUpdate = false;
            (item as ItemWordEventController)?.SetWordInfo("v");
        }
        // The delay has to stay below the picture's settle time of 1.5, or the item would be
        // missing. Unlike those in the grid, it is left free to move.
        battle.After(1, () => battle.itemManager.CreateItem(PowerUps.SpecialSkill, new(0, -3)));
    }

    /// <summary>
    /// Fills the whole display with sample values; ShowRaidBar starts from the same state, so a
    /// change here shows in both pictures.
    /// </summary>
    private static void ShowBossBar(GamePlayManager battle)
    {
        (battle.collectionInfo.score, battle.collectionInfo.gold, battle.collectionInfo.numberOfEgg) = (1920, 312, 1);
        battle.lootItemIndicatorController.UpdateEventToken(ItemInfo.ItemID.FortuneToken, 4);
        // The counter is raised as in play, by one call for each kill, instead of being given a
        // total.
        for (var kill = 0; kill < 12; kill++)
            battle.comboCounter.SetDataAndShow();
        battle.fightBossProgressBar.SetProgress(0.7f, setNow: true);
        battle.StartRoutine(battle.collectObject.passUserController.DoShow("Juniper", "2,450", null));
        // Install sets the full health that SetCurrentHp is measured against, so it comes first:
        // 66 of 100 leaves the bar about two thirds full. With setNow the bar needn't slide there.
        battle.bossHealthBar.Install(100);
        battle.bossHealthBar.Show(true);
        battle.bossHealthBar.SetCurrentHp(66, setNow: true);
    }

    /// <summary>
    /// Hides the ordinary score that ShowBossBar has filled before the raid bar is shown. The
    /// raid's score and multiplier go into collectionInfo, not to the bar itself.
    /// </summary>
    private static void ShowRaidBar(GamePlayManager battle)
    {
        ShowBossBar(battle);
        battle.collectObject.scoreHolder.SetActive(false);
        battle.bossRaidHealthBar.Show();
        (battle.collectionInfo.BossRaidScore, battle.collectionInfo.BossRaidMultiplier) = (48920, 3);
    }

    /// <summary>
    /// Goes through the pause panel's own button handler, so the pause screen has to be open first.
    /// </summary>
    private static void ShowSettings(GamePlayManager battle)
    {
        battle.OpenPauseScreen();
        battle.panelPause.OnButtonSettingClicked();
    }

    private static void ShowPartners(GamePlayManager battle)
    {
        // Runs before partnersInfo is read below, so that Master Veza can be in the list.
        ListPartnerInfo.InitMasterVeza(canUseInGame: true);
        var friend = new PartnerInfo(new WSLeaderBoardItem { name = "Juniper" })
        {
            mountDetail = new(IMountInfo.MountType.Brivel_02),
        };
        // Installs a new list, so the friend isn't added to the static partnersInfo.
        battle.panelListPartnerController.Install([.. ListPartnerInfo.partnersInfo, friend]);
        battle.panelListPartnerController.Show(true);
        // Selects the first partner found in the panel; with none there, nothing is selected.
        battle.panelListPartnerController.Node.GetInChildren<PanelPartnerInfoController>()?.OnSelected();
    }

    /// <summary>
    /// Puts the panel together by hand, with its opacity set at once. The panel and the time bar
    /// both get 30, and these should stay equal so that the two agree.
    /// </summary>
    private static void ShowPartnerArriving(GamePlayManager battle)
    {
        battle.panelPartnerAppear.Node.SetActive(true);
        battle.panelPartnerAppear.SetData("veza", "Master Veza", 30);
        battle.panelPartnerAppear.myCanvasGroup.Alpha = 1;
        battle.timePartnerActiveBar.Install(30);
        battle.timePartnerActiveBar.Show();
    }

    /// <summary>
    /// Meets two of the three conditions, so that the picture has both a met and an unmet one. Init
    /// has to set them before Show.
    /// </summary>
    private static void ShowVictory(GamePlayManager battle)
    {
        battle.panelVictory.Init(clearMap: true, killAllEnemies: true, fullHp: false);
        battle.panelVictory.Show(showPanelStar: true);
    }
}
