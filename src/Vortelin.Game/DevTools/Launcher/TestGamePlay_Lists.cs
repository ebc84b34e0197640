/*
 * Fills the launcher's lists of mounts, pets, pet skills and maps. Each class only supplies
 * AddRows, which the base class calls when Show finds the container empty, so the rows are built
 * once and reused. A row carries a function instead of a finished value; it runs on the click,
 * after the list has hidden, and its result goes to the callback last given to Show.
 */
using Row = Vortelin.Engine.ITemplate<Vortelin.Game.TestGamePlay_Option>;

namespace Vortelin.Game;

/// <summary>The mounts that can be flown.</summary>
public sealed class TestGamePlay_ListMount(Node container, Row row) : TestGamePlay_List<IMountInfo>(container, row)
{
    protected override void AddRows()
    {
        // The icon is that of the last model, so a mount listed here needs at least one.
        foreach (var mount in Info.mountInfos.Where(mount => mount.canEnable))
            AddRow(mount.mountName, mount.models[^1].icon, () => mount);
    }
}

/// <summary>No pet, and then the pets that can fight.</summary>
public sealed class TestGamePlay_ListPet(Node container, Row row) : TestGamePlay_List<IPetInfo?>(container, row)
{
    protected override void AddRows()
    {
        // Choosing this row passes null to the callback, which must take it as an empty pet slot.
        AddRow("None", null, () => null);
        // A pet must carry the flag and must not be of a food type. The type is added to the
        // title, which tells pets of the same name apart.
        foreach (var pet in Info.petInfos.Where(pet => pet.canAddGlobalVudidodu && !IPetInfo.IsFood(pet.petType)))
            AddRow($"{pet.petName}_{pet.petType}", pet.models[0].modelSprite, () => pet);
    }
}

/// <summary>The passive skills of pets; a choice is a new, unlocked skill.</summary>
public sealed class TestGamePlay_ListPetSkill(Node container, Row row)
    : TestGamePlay_List<PassiveSkillDetail>(container, row)
{
    protected override void AddRows()
    {
        // The skill is made on the click, so choosing the same row for two pets gives each its own
        // object.
        foreach (var skill in DOListPetPassiveSkill.Instance.ListPetPassiveSkill)
            AddRow(skill.myName, skill.avatar, () => new PassiveSkillDetail("", skill, 1) { unLocked = true });
    }
}

/// <summary>The story's maps; a choice is also stored as the story's selection.</summary>
public sealed class TestGamePlay_ListMapStoryMode(Node container, Row row) : TestGamePlay_List<MapInfo>(container, row)
{
    protected override void AddRows()
    {
        foreach (var (stage, chapter) in Info.mapStoryModeInfo.listStageInfo.Index())
        {
            // Titles count from one while the indexes count from zero: stage 0, map 1 reads "Map
            // Story Mode 01_02".
            foreach (var (index, map) in chapter.listMapInfo.Index())
                AddRow(StoryTitle(stage, index), null, () => Select(stage, index, map));
        }
    }

    /// <summary>
    /// Runs before the callback receives the map, so the story's selection is already stored when
    /// the battle starts. The stage and map indexes are first turned into the single map index that
    /// the story data also wants.
    /// </summary>
    private static MapInfo Select(int stage, int index, MapInfo map)
    {
        var story = DataManager.Instance.storyModeData;
        story.SetMapSelectedData(story.GetMapIndexByStageIndexAndSubMapIndex(stage, index), stage, index);
        return map;
    }
}

/// <summary>The tower's maps.</summary>
public sealed class TestGamePlay_ListMapTowerOfTrials(Node container, Row row)
    : TestGamePlay_List<MapInfo>(container, row)
{
    protected override void AddRows()
    {
        // The first map, at index 0, is titled 01.
        foreach (var (index, map) in Info.mapTowerOfTrialsInfo.listMapInfo.Index())
            AddRow($"Map Tower Of Trials {index + 1:00}", null, () => map);
    }
}

/// <summary>The raid's stages, by their index.</summary>
public sealed class TestGamePlay_ListMapBossRaid(Node container, Row row) : TestGamePlay_List<int>(container, row)
{
    protected override void AddRows()
    {
        // Passes on the index and not the stage, since the raid's storage keeps its stage by
        // number. The title borrows the story's form with the map fixed at 0, so index 4 reads
        // "Map Story Mode 05_01".
        foreach (var (index, stage) in Info.bossRaidInfo.ModeInfo.listStageInfo.Index())
            AddRow(StoryTitle(index, 0), stage.ArtworkSprite, () => index);
    }
}
