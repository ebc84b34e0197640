namespace Vortelin.Playtest;

// The world map and its battles.
internal sealed partial class Career
{
    private const int StarsOfAMap = 3;

    /// <summary>After so many defeats in a row, an earlier map is played for its coins.</summary>
    private const int Patience = 2;

    private readonly Dictionary<int, int> replays = [];
    private int battles;
    private int defeats;
    private int defeatsInARow;

    private static StoryModeData Story => Data.storyModeData;

    private static int MapCount =>
        GameInformation.instance.mapStoryModeInfo.listStageInfo.Sum(stage => stage.listMapInfo.Count);

    private static ScrollView WorldMap => Scenes.FindAll<UIStoryMode_WorldMap_Controller>()[0].scrollRect;

    private void AdvanceStory()
    {
        PressOnUntil(() => IsAtHome || IsOn(UIKeys.Battle), "the world map");
        while (!IsOn(UIKeys.Battle))
        {
            Tap("@Row/Play");
            ReturnTo(UIKeys.Battle);
        }
        OpenBoxes();
        if (Story.CanUnlockStage())
            RescuePet();
        else
            PlayMap(Story.HasClearedAllMapInStage() || defeatsInARow >= Patience ? MapToReplay() : Story.currentMap);
        GoHome();
    }

    /// <summary>One that still has stars to give and has been tried least; for stars an easy one, for coins a late one.</summary>
    private int MapToReplay()
    {
        var direction = Story.HasClearedAllMapInStage() ? 1 : -1;
        var map = Enumerable
            .Range(0, Math.Max(1, Story.currentMap))
            .MinBy(map => (Story.stars[map] == StarsOfAMap, replays.GetValueOrDefault(map), direction * map));
        replays[map] = replays.GetValueOrDefault(map) + 1;
        defeatsInARow = 0;
        return map;
    }

    private void PlayMap(int map)
    {
        TapInList(MapPart(map, item => item.button), WorldMap);
        PressOnUntil(() => new Target("@MapDetails/Play").PointToTap() is not null, "the map's details");
        Tap("@MapDetails/Play");
    }

    private void Fight()
    {
        session.WaitUntil(() => BattlePlan.IsReadyForTouch || Dialogue_Manager.instance.IsPlaying, "the battle");
        var (battle, start, map) = (GamePlayManager.instance, Time.RealNow, Story.CurrentMapSelected);
        var isNewMap = map == Story.currentMap;
        session.Fight(bot: NewBot());
        battles++;
        defeats += battle.isWin ? 0 : 1;
        if (isNewMap)
            defeatsInARow = battle.isWin ? 0 : defeatsInARow + 1;
        if (ListsBattles)
            Console.WriteLine($"  map {map}, mount {Mount.level}: {BattleReport.Result(battle, Time.RealNow - start)}");
    }

    private void RescuePet()
    {
        TapInList("@Locker/Rescue", WorldMap);
        Tap("Let's go!");
        session.WaitUntil(() => Scenes.CurrentName == SceneNames.Minigame, "the rescue");
        session.WaitUntil(ClimbsToTheEnd, "the end of the rescue", 2 * LongestWayThrough);
        ReturnTo(UIKeys.Battle);

        bool ClimbsToTheEnd()
        {
            session.Wait(Glance);
            if (Scenes.CurrentName != SceneNames.Minigame)
                return true;
            if (IsPopupOpen || Dialogue_Manager.instance.IsPlaying)
                PressOn();
            else
                session.TryTap("Give up", "@Jump");
            return false;
        }
    }

    private void OpenBoxes()
    {
        var info = GameInformation.instance;
        for (var chapter = 1; info.ChapterBoxConfigs.GetChapterBoxData(chapter) is { } box; chapter++)
        {
            if (UIStoryMode_WorldMap_Controller.ConvertChapterBoxItemData(chapter, box).State is ChapterBoxState.AVAILABLE)
                OpenBox($"@ChapterBox{chapter}/Button");
        }
        for (var map = 0; map < Story.currentMap; map++)
        {
            if (info.SpecialBoxConfigSO.GetSpecialBoxData(map) != null && !Player.CheckSpecialBoxIsClaimed(map))
                OpenBox(MapPart(map, item => item.btnSpecialBox));
        }
    }

    private void OpenBox(Target box)
    {
        TapInList(box, WorldMap);
        ReturnTo(UIKeys.Battle);
    }

    private static Target MapPart(int map, Func<UIStoryMode_WorldMap_MapItem_Controller, Node> part) =>
        Target.PartOf<UIStoryMode_WorldMap_MapItem_Controller>(item => item.Data.MapIndex == map ? part(item) : null);
}
