namespace Vortelin.Playtest;

/// <summary>Every kind of mount, pet and monster in the tables has its texts, its pictures and its form in battle.</summary>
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
        }

        var monsters = MonsterTable.Instance.kinds.ConvertAll(row => row.id);
        FindTexts([.. monsters.Select(id => $"MonsterInfo/{id}_Name")]);
        foreach (var id in monsters.Except(BroughtMonsters))
            Find<MonsterTypeInfo>("formation in Troops", MonsterTypeInfo.Folder + id);
        return $"{mounts.Count} mounts, {pets.Count} pets, {monsters.Count} monsters";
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
