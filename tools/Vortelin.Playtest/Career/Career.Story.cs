/*
 * Takes the player through the story: AdvanceStory opens the world map, empties its boxes, then
 * rescues a pet or plays one map, and goes home. PlayMap leads through FightThrough to Fight,
 * which is also what GoHome and ReturnTo hand to the session for battles met on the way. Fight
 * keeps the counters: Play clears battles and defeats every day, while defeatsInARow lives on and
 * decides through GoesOn whether the next battle is on the newest map or an earlier one.
 */
namespace Vortelin.Playtest;

// The world map, and the battles.
internal sealed partial class Career
{
    private const int StarsOfAMap = 3;

    private const float MapsWorthAStar = 10;

    /// <summary>After so many defeats in a row, an earlier map is played.</summary>
    private const int Patience = 2;

    /// <summary>In seconds. By then a person has had enough of a battle that goes nowhere.</summary>
    private const float LongestBattle = 480;

    private const string StoryPursuit = "story";

    private static readonly Target OnWorldMap = "@Story/Header/Back";

    /// <summary>
    /// How often MapToReplay has chosen each map, by map index; a map that is missing counts as
    /// zero.
    /// </summary>
    private readonly Dictionary<int, int> replays = [];
    private int botsMade;
    private int battles;
    private int defeats;
    private int defeatsInARow;

    private static StoryModeData Story => Data.storyModeData;

    private static int MapCount =>
        GameInformation.instance.mapStoryModeInfo.listStageInfo.Sum(stage => stage.listMapInfo.Count);

    /// <summary>
    /// Needs the world map to be open, as the index throws when there is no controller.
    /// </summary>
    private static ScrollView WorldMap => Scenes.FindAll<UIStoryMode_WorldMap_Controller>()[0].scrollRect;

    private bool GoesOn => !IsStoryOver && !Story.HasClearedAllMapInStage() && defeatsInARow < Patience;

    private void AdvanceStory()
    {
        OpenWorldMap();
        OpenBoxes();
        // With the chapter cleared but the next one still locked, GoesOn is false, so earlier maps
        // are replayed until it can be unlocked.
        if (Story.HasClearedAllMapInStage() && Story.CanUnlockStage())
            RescuePet();
        else
            PlayMap(GoesOn ? Story.currentMap : MapToReplay());
        GoHome();
    }

    private void OpenWorldMap()
    {
        Tap("@Row/Play");
        ReturnTo(OnWorldMap);
    }

    /// <summary>One that still has stars to give: the more the better, the earlier and the less tried the better.</summary>
    private int MapToReplay()
    {
        // False sorts before true, so maps short of three stars come first. Among those the lowest
        // sum wins: map 2 with one star and one replay gives 1 + 0.5 + 0.2 = 1.7, and loses to an
        // untried map 8 without stars at 0.8. The current map is outside the range, except that
        // map 0 is there from the start.
        var map = Enumerable
            .Range(0, Math.Max(1, Story.currentMap))
            .MinBy(map =>
                (
                    Story.stars[map] == StarsOfAMap,
                    Story.stars[map] + replays.GetValueOrDefault(map) / 2f + map / MapsWorthAStar
                )
            );
        replays[map] = replays.GetValueOrDefault(map) + 1;
        // One replay is enough to restore the patience, so the newest map gets two more tries
        // afterwards.
        defeatsInARow = 0;
        return map;
    }

    private void PlayMap(int map)
    {
        TapInList(MapPart(map, item => item.button), WorldMap);
        // What came over the details may have taken them along.
        while (!ReturnTo("@MapDetails/Play"))
        {
            OpenWorldMap();
            TapInList(MapPart(map, item => item.button), WorldMap);
        }
        Tap("@MapDetails/Play");
        FightThrough();
    }

    private void FightThrough()
    {
        session.WaitUntil(() => GamePlayManager.Current != null && !SceneLoader.isLoading, "the battle to load");
        Fight();
    }

    private void Fight()
    {
        session.WaitUntil(() => BattlePlan.IsReadyForTouch || Dialogue_Manager.instance.IsPlaying, "the battle");
        // All this is taken before the battle. FightAndGiveUp returns only once
        // GamePlayManager.Current is null, so the result has to be read from this reference, and a
        // win may move Story.currentMap on.
        var (battle, start, map) = (GamePlayManager.instance, Time.RealNow, Story.CurrentMapSelected);
        var isNewMap = map == Story.currentMap;
        var isStory = GameSetting.gamePlayMode == GameSetting.GamePlayMode.StoryMode;
        var place = isStory ? $"map {map}" : ArenaPlace;
        FightAndGiveUp(battle, start + LongestBattle);
        if (ListsBattles)
            Console.WriteLine(
                $"  {place}, power {TeamPower.OfPlayer():0}: {BattleReport.Result(battle, Time.RealNow - start)}"
            );
        if (!isStory)
            return;
        battles++;
        defeats += battle.isWin ? 0 : 1;
        // Replays leave the row of defeats alone; on the newest map a win ends it and a second
        // defeat in a row makes GoesOn false.
        if (isNewMap)
            defeatsInARow = battle.isWin ? 0 : defeatsInARow + 1;
    }

    private void FightAndGiveUp(GamePlayManager battle, double time)
    {
        // Each battle gets a seed of its own, counted up from the host's, and keeps the same bot
        // through every attempt to quit.
        var bot = NewBot(session.Host.Seed + botsMade++);
        while (true)
        {
            session.Fight(() => Time.RealNow > time && CheckLogicGamePlay.IsFlying(battle.Mount), bot: bot);
            if (GamePlayManager.Current == null)
                return;
            // Still in battle after the fight was broken off, so it is given up through the pause
            // menu. If that fails, the bot plays at least ten more seconds before the next
            // attempt.
            session.Press(Key.Back);
            session.Wait(2 * Glance);
            session.TryTap("=Quit");
            // The battle does not always let itself be paused.
            time = Time.RealNow + 20 * Glance;
        }
    }

    private void RescuePet()
    {
        TapInList("@Locker/Rescue", WorldMap);
        Tap("Let's go!");
        session.WaitUntil(() => Scenes.CurrentName == SceneNames.Minigame, "the rescue");
    }

    private void OpenBoxes()
    {
        var info = GameInformation.instance;
        // Chapters count from 1 and end at the first without box data, while the maps below count
        // from 0 and stop before the current one.
        for (var chapter = 1; info.ChapterBoxConfigs.GetChapterBoxData(chapter) is { } box; chapter++)
        {
            if (
                UIStoryMode_WorldMap_Controller.ConvertChapterBoxItemData(chapter, box).State
                is ChapterBoxState.AVAILABLE
            )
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
        ReturnTo(OnWorldMap);
    }

    /// <summary>
    /// Yields a node only for the item with this map index, and null for the others.
    /// </summary>
    private static Target MapPart(int map, Func<UIStoryMode_WorldMap_MapItem_Controller, Node> part) =>
        Target.PartOf<UIStoryMode_WorldMap_MapItem_Controller>(item => item.Data.MapIndex == map ? part(item) : null);
}
