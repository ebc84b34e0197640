using static Vortelin.Game.GameSetting;

namespace Vortelin.Playtest;

/// <summary>A battle to go straight into, without the menus, with the team that a player would have by that map.</summary>
public sealed record BattlePlan
{
    private const int StoryMapAtFootOfTower = 20;
    private const int StoryMapsPerFloor = 4;

    private static readonly Curve MountLevelByMap = Curve.Linear((0, 1), (6, 10), (16, 18), (28, 25), (60, 46));
    private static readonly Curve PetLevelByMap = Curve.Linear((0, 1), (6, 6), (16, 22), (28, 40), (60, 52));
    private static readonly int[] MapsOfEvolutions = [12, 28, 50];
    private static readonly int[] MapsOfPetEvolutions = [5, 12, 24, 48];

    public GamePlayMode Mode { get; init; } = GamePlayMode.StoryMode;

    /// <summary>The story map or the tower's floor, from 0. In other modes, how far the player is in the story.</summary>
    public int Map { get; init; }

    /// <summary>Which of a tower floor's maps, or the raid's day of the week.</summary>
    public int Variant { get; init; }

    public IMountInfo.MountType Mount { get; init; } = IMountInfo.MountType.Brivel_00;

    /// <summary>Left and right. By default none at first, and then two plain ones.</summary>
    public IPetInfo.PetType[]? Pets { get; init; }

    /// <summary>The mount's and the pets' level, in place of the one that fits the map.</summary>
    public int? Level { get; init; }

    /// <summary>The mount's and the pets' evolution, in place of the one that fits the map.</summary>
    public int? Evolution { get; init; }

    /// <summary>Skill potions to add to the stock; a battle takes one along.</summary>
    public int Potions { get; init; }

    /// <summary>Whether the map is played for the first time. On the first chapter that brings Master Veza's help.</summary>
    public bool IsFirstVisit { get; init; }

    /// <summary>Flies with the save's own mount and pets, as they are.</summary>
    public bool KeepsTeam { get; init; }

    private static DataManager Data => DataManager.Instance;

    private static int StoryMaps =>
        GameInformation.instance.mapStoryModeInfo.listStageInfo.Sum(stage => stage.listMapInfo.Count);

    private int Progress => Mode == GamePlayMode.TowerOfTrials ? StoryMapAtFootOfTower + StoryMapsPerFloor * Map : Map;

    /// <summary>Whether a battle is on show and its mount waits for the first touch.</summary>
    public static bool IsReadyForTouch =>
        !SceneLoader.isLoading && GamePlayManager.Current?.Mount is { canTouch: true };

    /// <summary>Prepares the save, as the menus would have, and starts the change to the battle's scene.</summary>
    public void Launch()
    {
        Data.TutorialComplete.AddRange(new[] { "stage11", "feedBrivi" }.Except(Data.TutorialComplete).ToList());
        ChooseMap();
        if (!KeepsTeam)
        {
            ChooseMount();
            ChoosePets();
        }
        if (Potions > 0)
            Data.inventoryData.AddStackableItem(ItemInfo.ItemID.ConsumableSpecialSkill, Potions);
        Data.InitEventInGameData();
        gamePlayMode = Mode;
        SceneLoader.Instance.LoadLevel(SceneNames.GamePlay);
    }

    /// <summary>Puts an empty scene in the menu's place, so that a battle's result stays as it was left.</summary>
    public static void SkipMenu() => Scenes.Register(SceneNames.MainMenu, _ => { });

    private void ChooseMap()
    {
        var story = Data.storyModeData;
        var map = Math.Min(Progress, StoryMaps - 1);
        story.currentMap = IsFirstVisit ? map : map + 1;
        story.CurrentMapSelected = map;
        story.mapInfoSelected = story.GetListMapInfo(story.currentStageSelected)?[story.subCurrentMapSelected];

        var tower = Data.dungeonTowerOfTrialsData;
        if (Mode == GamePlayMode.TowerOfTrials)
        {
            tower.SetFloors(tower.myInfo.poolIdInfo.ConvertAll(floor => floor.mapId[Variant]));
            (tower.currentMap, tower.mapInfoSelected) = (Map, tower.listMapInfo[Map]);
        }
        if (Mode == GamePlayMode.BossRaid)
            BossRaidStorage.Instance.Data.CurrentStageIndex = Variant;
        Data.currentDungeonEventData = Mode switch
        {
            GamePlayMode.TowerOfTrials => tower,
            GamePlayMode.InterChange => new DungeonEvent_01_Data
            {
                listMountInterChange = [new(Mount), new(IMountInfo.MountType.Brivel_01)],
            },
            GamePlayMode.ElementalLand => new DungeonEvent_02_Data(),
            GamePlayMode.TourDeSky => new DungeonEvent_03_Data { mount = new(Mount) },
            GamePlayMode.SurvivalDodging => new DungeonEventData(),
            _ => null,
        };
    }

    private void ChooseMount()
    {
        var mounts = Data.mountData;
        var mount =
            mounts.GetMountDetail(Mount)
            ?? mounts.AddNewMount(Mount)
            ?? throw new ArgumentException($"There is no mount {Mount}.");
        mount.hasSummoned = true;
        mount.levelEvolution = Math.Clamp(
            FittingEvolution(MapsOfEvolutions),
            mount.levelEvolution,
            mount.levelEvolutionMax
        );
        mount.level = FittingLevel;
        mount.UnlockPassiveSkill();
        mounts.SetCurrentMount(mount);
    }

    private void ChoosePets()
    {
        var kinds = Pets ?? (Progress < 2 ? [] : [IPetInfo.PetType.Pet_11, IPetInfo.PetType.Pet_03]);
        var pets = kinds.Select(kind => Data.petData.AddNewPet(kind)).ToList();
        foreach (var pet in pets)
        {
            pet.levelEvolution = Math.Clamp(
                FittingEvolution(MapsOfPetEvolutions),
                pet.levelEvolution,
                pet.levelEvolutionMax
            );
            pet.level = Math.Min(Level ?? (int)PetLevelByMap.Evaluate(Progress), pet.levelCap);
        }
        Data.petData.currentPetOnLeftDetail = pets.ElementAtOrDefault(0);
        Data.petData.currentPetOnRightDetail = pets.ElementAtOrDefault(1);
    }

    private int FittingLevel => Math.Min(Level ?? (int)MountLevelByMap.Evaluate(Progress), MountData.levelMax);

    private int FittingEvolution(int[] maps) => Evolution ?? 1 + maps.Count(map => Progress >= map);
}
