/*
 * Plays the story's world map, its stage list popup and the chapter rewards against a prepared
 * amount of progress. Tests call Reach to set the cleared maps, stars and unlocked stage, then
 * open the map with OpenMap or the list with Show. Map tiles are reused and moved between holders,
 * so ScrollTo brings a distant map into view before ItemOf looks for its tile. Map and stage
 * indices count from 0 while the texts on screen count from 1: with five maps to a stage, map
 * index 6 is "Stage 2-2".
 */
namespace Vortelin.Tests;

public sealed class WorldMapTests : MenuTest
{
    private static StoryModeData Story => Data.storyModeData;

    private static UIStoryMode_Controller Screen =>
        (UIStoryMode_Controller?)Hub.GetScreen<BattleController>(UIKeys.Battle).storyModeController
        ?? throw new InvalidOperationException();

    private static UIStoryMode_WorldMap_Controller Map => Screen.worldMapController;

    [Fact]
    public void A_map_tapped_while_the_screen_leaves_is_not_there_at_the_next_visit()
    {
        Reach(1, 3, unlockedStage: 0);
        OpenMap();
        Screen.OnClickButtonClose();
        RunSeconds(0.1f);
        // The close is still under way after 0.1 seconds when this tap arrives; details opened by
        // it must not outlive the screen.
        Screen.OnClickButtonShowMap(0);
        RunSeconds(2);

        Assert.True(Screen.mapDetails == null);
        Assert.True(PressBackKeyController.instance.IsOnHomeScreen());
    }

    [Fact]
    public void Nothing_to_read_or_tap_scrolls_under_the_tiles()
    {
        Reach(60);
        OpenMap();
        var (left, right) = (Screen.btnStarterPack.Node.Rect.WorldArea, Screen.btnBossRaid.Node.Rect.WorldArea);

        for (var map = 2; map < Map.listMapItemHolder.Count; map += 5)
        {
            ScrollTo(Map.listMapItemHolder[map]);
            RunSeconds(1.5f);
            var signs = UiProbe.VisibleLabels().Select(label => label.Node);
            var buttons = Map.listItemController.Select(item => item.button.Node);
            var marks = signs.Where(node => node.IsWithin(Map.Node)).Concat(buttons).ToList();
            // Assert.All passes on an empty list, so this line keeps the check from succeeding
            // without a single mark.
            Assert.NotEmpty(marks);
            Assert.All(
                marks,
                mark =>
                    Assert.True(
                        mark.Rect.WorldArea is var area && area.Left > left.Right && area.Right < right.Left,
                        mark.Path
                    )
            );
        }
    }

    [Fact]
    public void A_map_for_which_its_page_has_no_place_is_reported()
    {
        // Index 1 is the second stage, hence the "2" in the report. The stage now holds one map
        // more than its page has places for.
        Info.mapStoryModeInfo.listStageInfo[1].listMapInfo.Add(StoryMaps[0]);
        WorldMap.Template.Create();
        Assert.EndsWith("in stage \"2\"", Assert.Single(TakeDefects()).Message);
    }

    /// <summary>
    /// The gates set by Reach are 6 stars for stage 1 and 14 for stage 2. One map is too few for
    /// locker 1. Five maps reach it, with 5 * 1 = 5 stars falling short of 6 and 5 * 3 = 15 being
    /// enough, while locker 2 lies a chapter further on.
    /// </summary>
    [Theory]
    [InlineData(1, 0, 1, "Win every stage up to here to unlock this.")]
    [InlineData(5, 3, 2, "This chapter is still locked.")]
    [InlineData(5, 1, 1, "5/6")]
    [InlineData(5, 3, 1, "Let's go!")]
    public void A_locker_says_what_is_missing(int maps, int starsEach, int locker, string text)
    {
        Reach(maps, starsEach, unlockedStage: 0);
        OpenMap();
        Screen.OnClickButtonUnlockStage(locker);
        RunSeconds(0.5f);
        Assert.Contains(text, Texts);
    }

    /// <summary>
    /// With 5 stars the first gate of 6 holds and the list stays on stage 0. With 15 the list has
    /// moved on to stage 1 and shows the next gate, 14; the stars suffice there, but the stage is
    /// refused as still locked.
    /// </summary>
    [Theory]
    [InlineData(1, 0, "5 / 6", "Error/NotEnoughStar")]
    [InlineData(3, 1, "15 / 14", "Error/StageIsLocked")]
    public void The_stage_list_opens_a_new_stage_only_with_enough_stars(
        int starsEach,
        int stage,
        string lockText,
        string refusal
    )
    {
        Reach(5, starsEach, unlockedStage: 0);
        OpenMenu();
        Show(StageListPopup.ScreenKey);
        RunSeconds(3);
        var list = Hub.GetScreen<StageListPopup>(StageListPopup.ScreenKey).list;
        Assert.Equal((stage, stage), (list.selectedStageIndex, Story.lastCurrentStage));
        Assert.Equal(lockText, list.lockController.textStarAmount.PlainText);
        Assert.False(list.buttonRight.Interactable);

        Finger.Tap(list.listItem[stage + 1].Node);
        RunSeconds(0.5f);
        Assert.Contains(Loc.Get(refusal), Texts);

        Finger.Tap(list.listItem[0].Node);
        Assert.Equal(0, list.selectedStageIndex);
    }

    [Fact]
    public void A_tap_on_a_rattling_lock_opens_it_at_once()
    {
        Reach(5, 3, unlockedStage: 0);
        OpenMenu();
        Hub.TriggerShowUI(StageListPopup.ScreenKey);
        var list = Hub.GetScreen<StageListPopup>(StageListPopup.ScreenKey).list;
        // Waiting for the shake puts the click in the middle of it, where it has to end the
        // shaking within two frames.
        RunUntil(() => list.lockController.isShaking);

        list.OnClickStage(list.selectedStageIndex);

        RunFrames(2);
        Assert.False(list.lockController.isShaking);
    }

    [Fact]
    public void The_stage_list_replays_a_map_of_the_selected_stage()
    {
        Reach(7, 3, unlockedStage: 1);
        OpenMenu();
        Show(StageListPopup.ScreenKey);
        var popup = Hub.GetScreen<StageListPopup>(StageListPopup.ScreenKey);
        popup.list.OnClickStage(0);
        RunSeconds(1);
        popup.list.OnClickStage(1);
        RunSeconds(2);

        Finger.Tap(popup.mapList.listItem[1].buttonBattle.Node);
        RunSeconds(1);

        Assert.Contains("Stage 2-2", Texts);
        Assert.Contains("PLAY", Texts);
        // Seven cleared maps fill stage 0 and two places of stage 1, so the next map to play is
        // row 2, and it alone is highlighted although row 1 was tapped.
        Assert.Equal(
            [2],
            popup
                .mapList.listItem.Index()
                .Where(row => row.Item.buttonBattleHighlighted.Node.ActiveSelf)
                .Select(row => row.Index)
        );

        Finger.Tap("PLAY");
        Assert.Equal(6, Story.CurrentMapSelected);
    }

    [Fact]
    public void A_map_that_cant_be_shown_is_reported_and_its_row_still_slides_in()
    {
        Reach(3);
        OpenMenu();
        // The missing enemy list makes showing the first map fail, which must neither stop the
        // other rows nor leave its own row off to the side.
        StoryMaps[0].listEnemyInfo = null!;
        List<string> warnings = [];
        Log.Written += Record;

        Show(StageListPopup.ScreenKey);
        RunSeconds(1);
        Log.Written -= Record;

        Assert.Single(warnings, line => line.Contains("Show Story Mode Error"));
        var rows = Hub.GetScreen<StageListPopup>(StageListPopup.ScreenKey).mapList.listItem;
        Assert.All(rows, row => Assert.Equal(0, row.panelContent.AnchoredPosition.X));

        void Record(LogEntry entry) => warnings.Add(entry.Message);
    }

    [Fact]
    public void The_stage_lists_rows_leave_one_by_one()
    {
        Reach(7, 3, unlockedStage: 1);
        OpenMenu();
        Show(StageListPopup.ScreenKey);
        var rows = Hub.GetScreen<StageListPopup>(StageListPopup.ScreenKey).mapList;
        RunSeconds(1);

        rows.StartHide();
        RunSeconds(0.12f);
        Assert.Equal((false, true), (rows.listItem[0].Node.IsActive, rows.listItem[^1].Node.IsActive));
        RunSeconds(0.5f);
        Assert.DoesNotContain(rows.listItem, row => row.Node.IsActive);
    }

    [Theory]
    [InlineData(true, UIKeys.PetList)]
    [InlineData(false, UIKeys.MountDetail)]
    public void A_full_bag_leads_from_the_map_to_where_room_is_made(bool isPets, string screen)
    {
        Reach(1);
        // Only the loop that matches the row of data runs, and it fills that bag to its last slot.
        while (isPets && Data.petData.totalPetSlotsEmpty > 0)
            PetCheats.Add(6, stars: 1);
        while (!isPets && Data.inventoryData.totalEquipmentSlotsEmpty > 0)
            MenuCheats.GiveEquipment(ItemInfo.ItemID.Equipment_Weapon_01, Rarity.Common);
        OpenMap();
        Screen.OnClickButtonPlay();
        PressBack();
        RunSeconds(2);
        Assert.Equal(screen, Hub.TopKey);

        PressBack();
        RunSeconds(1);
        Assert.True(PressBackKeyController.instance.IsOnHomeScreen());
    }

    [Fact]
    public void The_chapter_packs_are_presented_on_the_map_once()
    {
        Reach(21);
        OpenMenu();
        // Forgotten after the menu has opened, so that the visit to the map is what presents the
        // packs; the last assert shows that the unlock is recorded again.
        Data.RemoveFeatureUnlock(FeatureKeys.ChapterPack);
        Show(UIKeys.Battle);
        RunUntil(() => Shows("Click to continue"));
        RunSeconds(0.5f);
        Finger.Tap("Click to continue");
        RunSeconds(2);
        Assert.Equal(UIKeys.ChapterPack, Hub.TopKey);
        Assert.Contains(FeatureKeys.ChapterPack, Data.FeatureUnlock);
    }

    [Fact]
    public void A_mode_visited_from_the_map_loses_its_badge()
    {
        Reach(1, 3, unlockedStage: 0);
        Player.level = Info.bossRaidUnlockLevel;
        OpenMap();
        var withBadge = Screen.btnBossRaid.Node.Children.Count(child => child.ActiveSelf);

        Finger.Tap(Screen.btnBossRaid.Node);
        RunSeconds(2);
        PressBack();
        RunSeconds(2);

        Assert.Equal(withBadge - 1, Screen.btnBossRaid.Node.Children.Count(child => child.ActiveSelf));
    }

    [Theory]
    [InlineData(5, 0, false, 0)]
    [InlineData(5, 1, false, 1)]
    [InlineData(5, 0, true, 1)]
    [InlineData(55, 11, false, 11)]
    public void A_stage_opens_only_after_its_rescue_has_ended(
        int maps,
        int lastRescue,
        bool diedInRescue,
        int unlockedStage
    )
    {
        // The next stage is left closed: 5 maps give stage 0 and 55 give stage 10. The rescue data
        // is set after this call, since Reach overwrites lastClearedStageIndex.
        Reach(maps, unlockedStage: maps / 5 - 1);
        Data.minigameRescueData.lastClearedStageIndex = lastRescue;
        Data.minigameRescueData.currentGameData = diedInRescue ? new() { isDie = true } : null;
        OpenMap();

        Assert.Equal(unlockedStage, Story.lastCurrentStage);
        // Only the rows in which the next stage opens expect an index above 0. As indices count
        // from 0, the map at index maps is the first one not yet cleared.
        Assert.Equal(unlockedStage > 0, ItemOf(maps).button.Interactable);
        Assert.Equal(unlockedStage > 0, Map.imgIndicator.Node.IsActive);
        Assert.True(Data.minigameRescueData.HasFinishedGame);
    }

    [Fact]
    public void The_first_rescue_is_presented_and_its_cage_appears_afterwards()
    {
        Reach(maps: 5, unlockedStage: 0);
        OpenMenu();
        Data.FeatureUnlock.Remove(FeatureKeys.PetRescue);
        Show(UIKeys.Battle);
        var locker = Assert.Single(Map.listStageLockerController);
        Assert.False(locker.petRescueObj.IsActive);

        // Taps the presentation away second by second; the limit of 8 ends the loop if the cage
        // fails to appear.
        for (var second = 0; second < 8 && !locker.petRescueObj.IsActive; second++)
        {
            Finger.Tap(new Vector2(20, 600));
            RunSeconds(1);
        }
        Assert.True(locker.petRescueObj.IsActive);
    }

    [Fact]
    public void Chapter_boxes_follow_stars_and_chapter_and_pay_once()
    {
        Reach(maps: 8, starsEach: 2);
        var boxes = GameInformation.instance.ChapterBoxConfigs.DictData;
        Assert.Equal(
            [ChapterBoxState.AVAILABLE, ChapterBoxState.NONE, ChapterBoxState.LOCKED],
            boxes
                .Take(3)
                .Select(box => UIStoryMode_WorldMap_Controller.ConvertChapterBoxItemData(box.Key, box.Value).State)
        );

        OpenMap();
        ScrollTo(Map.listChapterBoxHolder[0]);
        var (first, gold) = (Map.listChapterBoxHolder[0].Children[0].Require<GuiChapterBoxItem>(), Player.gold);
        // The second click finds the box claimed, so the gold rises by the rewards once. The
        // restart then shows that the claim of key 1 was saved.
        first.OnClick();
        first.OnClick();
        Assert.Equal(gold + boxes[1].Rewards.Sum(reward => reward.QuantityOf(ItemInfo.ItemID.gold)), Player.gold);
        RestartGame();
        Assert.Equal([1], Player.ChapterBoxClaimed);
    }

    /// <summary>
    /// Map index 2 is the third map: with 2 maps cleared it is still ahead and pays nothing, with 3
    /// it pays 500, and only for the first of the two clicks.
    /// </summary>
    [Theory]
    [InlineData(2, 0)]
    [InlineData(3, 500)]
    public void A_present_opens_once_its_map_is_passed(int maps, int paid)
    {
        Reach(maps);
        OpenMap();
        var gold = Player.gold;
        ItemOf(2).OnClickSpecialBox();
        ItemOf(2).OnClickSpecialBox();
        Assert.Equal(gold + paid, Player.gold);
    }

    [Fact]
    public void Scrolling_the_whole_finished_story_reuses_its_buttons()
    {
        Reach(maps: 60);
        OpenMap();
        HashSet<Component> used = [];
        foreach (var (map, holder) in Map.listMapItemHolder.Index())
        {
            ScrollTo(holder);
            Assert.Equal(holder, ItemOf(map).Node.Parent);
            used.UnionWith(Map.listItemController);
        }
        // With a tile of its own for each map this set would grow to the number of maps. The
        // bounds allow only a small pool that is handed from holder to holder.
        Assert.InRange(used.Count, 5, 10);
    }

    [Fact]
    public void The_back_key_closes_the_details_and_then_the_map()
    {
        Reach(maps: 3);
        OpenMap();
        Finger.Tap(ItemOf(1).button);
        RunSeconds(1);
        Assert.Contains("Stage 1-2", Texts);

        PressBack();
        RunSeconds(1);
        Assert.DoesNotContain("Stage 1-2", Texts);
        PressBack();
        RunSeconds(1);
        Assert.True(PressBackKeyController.instance.IsOnHomeScreen());

        Show(UIKeys.Battle);
        RunSeconds(2);
        // After three cleared maps index 3 is the next to play; its button must be at full size
        // again on the second visit.
        Assert.Equal(Vector2.One, ItemOf(3).button.Node.Scale);
    }

    /// <summary>
    /// Prepares the progress that the screens are opened on. starsEach is only an upper limit on
    /// the stars that Advance has given. Without unlockedStage the stage follows the progress made;
    /// either way the last cleared rescue is set to the same stage, so that the two agree.
    /// </summary>
    private static void Reach(int maps, int starsEach = 3, int? unlockedStage = null)
    {
        // Gates of the tests' own, whatever the story's are.
        var stages = GameInformation.instance.mapStoryModeInfo.listStageInfo;
        (stages[1].starNeedUnlockStage, stages[2].starNeedUnlockStage) = (6, 14);
        MenuCheats.Advance(maps, level: 2);
        Story.stars = Story.stars.ConvertAll(stars => Math.Min(stars, starsEach));
        Data.minigameRescueData.lastClearedStageIndex = Story.lastCurrentStage = unlockedStage ?? Story.currentStage;
        Story.ClearSelection();
    }

    private static void OpenMap()
    {
        OpenMenu();
        Show(UIKeys.Battle);
        RunUntil(() => !ScreenOverlayCanvasManager.Instance.IsVisible());
        RunSeconds(1);
    }

    private static void ScrollTo(Node holder)
    {
        Map.ScrollToCenter(holder, 0.5f);
        RunSeconds(0.05f);
    }

    /// <summary>
    /// Single throws if no tile or more than one shows the map, so a map far from the view has to
    /// be scrolled to first.
    /// </summary>
    private static UIStoryMode_WorldMap_MapItem_Controller ItemOf(int map) =>
        Map.listItemController.Single(item => item.Data.MapIndex == map);
}
