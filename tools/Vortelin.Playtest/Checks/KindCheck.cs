namespace Vortelin.Playtest;

/// <summary>
/// Every kind of mount, pet and monster in the tables has its texts, its pictures, its form in battle and its line in the
/// bestiary.
/// </summary>
internal sealed class KindCheck : ContentCheck
{
    /// <summary>What other enemies and maps bring, and so has no formations of its own.</summary>
    private static readonly string[] BroughtMonsters =
    [
        "Monster26Minion",
        "Monster50Small",
        "Monster51Small",
        "Monster21Bomb",
        "Meteor",
        "Tadpole",
        "SpiderEgg",
        "Minnow",
        "MagicChest_New",
        "ChestPet",
    ];

    public override string Run()
    {
        var (mounts, pets) = (GameInformation.instance.mountInfos, GameInformation.instance.petInfos);
        foreach (var mount in mounts)
            Inspect(mount.models.Where(model => model.prefabPath != ""), mount.mountNameTerm, mount.descriptionTerm);
        foreach (var pet in pets.Where(pet => !IPetInfo.IsFood(pet.petType)))
        {
            var attack = pet.basicAttackInfo;
            Inspect(pet.models, pet.petNameTerm, pet.descriptionTerm, attack.myNameTerm, attack.descriptionTerm);
            FindPicture(attack.spritePath);
            if (pet.mainStat is { basicDamage: > 0, basicAtkSpeed: <= 0 })
                Report($"The pet {pet.petType} has no basicAtkSpeed.");
            var shard = ItemInfo.ItemIdFromPetType(pet.petType);
            if (Enum.IsDefined(shard) && GameInformation.instance.GetItemInfo(shard) == null)
                Log.Missing("row of pet-shards.json", $"{shard}");
        }

        var monsters = MonsterTable.Instance.kinds;
        foreach (var row in monsters)
        {
            FindTexts($"MonsterInfo/{row.id}_Name");
            FindPicture(row.PortraitPath);
            if (!BroughtMonsters.Contains(row.id))
                Find<MonsterTypeInfo>("formation in Troops", MonsterTypeInfo.Folder + row.id);
        }
        foreach (var kind in ListedEnemies().Distinct())
        {
            if (GameInformation.instance.monsterInfos.FindByMonsterID(kind) == null)
                Log.Missing("kind of enemy, which a map lists,", $"{kind}");
        }
        FindInBestiary([
            .. mounts.Select(mount => $"{mount.mountType}"),
            .. pets.Select(pet => $"{pet.petType}"),
            .. monsters.Select(monster => monster.id),
        ]);
        return $"{mounts.Count} mounts, {pets.Count} pets, {monsters.Count} monsters";
    }

    /// <summary>What the maps of the story and the tower show beforehand, which leaves out a kind that isn't there.</summary>
    private static IEnumerable<IEnemyController.TypeEnemy> ListedEnemies()
    {
        var info = GameInformation.instance;
        return info
            .mapStoryModeInfo.listStageInfo.SelectMany(stage => stage.listMapInfo)
            .Concat(info.mapTowerOfTrialsInfo.listMapInfo)
            .SelectMany(map => map.listEnemyInfo)
            .Select(enemy => enemy.monsterType);
    }

    private static void Inspect(IEnumerable<ModelInfo> models, params string[] texts)
    {
        FindTexts(texts);
        foreach (var model in models)
        {
            FindPicture(model.modelSpritePath);
            FindPicture(model.iconPath);
            Find<ITemplate>("form in battle", model.prefabPath);
        }
    }

    private static void FindInBestiary(IEnumerable<string> kinds)
    {
        var bestiary = File.ReadAllText(Repository.PathOf("docs/bestiary.md"));
        foreach (var kind in kinds.Where(kind => !bestiary.Contains($"\n| `{kind}` |")))
            Log.Missing("line in docs/bestiary.md", kind);
    }

    private static void FindTexts(params string[] keys)
    {
        foreach (var key in keys.Where(key => !Loc.Has(key)))
            Log.Missing("text", key);
    }

    private static void FindPicture(string path)
    {
        if (Sprite.Find(path) == null)
            Log.Missing("picture", path);
    }

    private static void Find<T>(string kind, string path)
        where T : class
    {
        if (Catalog.Find<T>(path) == null)
            Log.Missing(kind, path);
    }
}
