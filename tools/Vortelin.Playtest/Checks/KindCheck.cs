/*
 * Checks the tables of mounts, pets, monsters and bosses against the catalog, the texts, the
 * drawings and each other. Run takes one kind of creature after another and leaves the shared work
 * to helpers: Inspect for texts and models, FindStages for what a drawing changes as it evolves,
 * FindSecondRows for ids given twice. Bosses are found the other way round, from the catalog, in
 * InspectBosses, whose result Run needs before it can compare the bestiary.
 */
namespace Vortelin.Playtest;

/// <summary>
/// Every kind of mount, pet and monster in the tables has its texts, its pictures and its form in battle, every boss its
/// name, its portrait and its wave, and all but the monsters their line in the bestiary.
/// </summary>
internal sealed class KindCheck : ContentCheck
{
    public override string Run()
    {
        var (mounts, pets) = (GameInformation.instance.mountInfos, GameInformation.instance.petInfos);
        foreach (var mount in mounts)
        {
            // Models without a prefabPath are left out here, as Inspect looks up every path it
            // gets. They still count as stages below, where models.Count is the last stage.
            Inspect(mount.models.Where(model => model.prefabPath != ""), mount.mountNameTerm, mount.descriptionTerm);
            if (mount.gunInfo.basicDamage <= 0)
                Report($"The mount {mount.mountType} has no basicDamage.");
            foreach (var look in mount.gunInfo.bulletsInfo.Distinct())
                FindPicture(look.pathBulletSprite);
            // A legendary form shares the looks of the kind whose number it ends in.
            var drawing = $"Creatures/Mounts/Brivel_{$"{mount.mountType}"[^2..]}";
            // The stage a mount starts in is the first, so one that starts in 3 and has 5 models
            // must change in 4 and 5. Its front and its back are read apart, and each must show
            // the change.
            FindStages(drawing, mount.basicLevelEvolution, mount.models.Count);
            FindStages(drawing + "_Back", mount.basicLevelEvolution, mount.models.Count);
        }
        // Grouped by item, so that two mounts which lead to the same item are noticed, and a
        // missing row is named once and not for each mount.
        foreach (var sharing in mounts.GroupBy(mount => ItemInfo.ItemIdFromMountType(mount.mountType)))
        {
            if (sharing.Count() > 1)
                Report($"{string.Join(" and ", sharing.Select(mount => mount.mountType))} share {sharing.Key}.");
            if (GameInformation.instance.GetItemInfo(sharing.Key) == null)
                Log.Missing("row of soul-stones.json", $"{sharing.Key}");
        }
        foreach (var pet in pets.Where(pet => !IPetInfo.IsFood(pet.petType)))
        {
            var attack = pet.basicAttackInfo;
            Inspect(pet.models, pet.petNameTerm, pet.descriptionTerm, attack.myNameTerm, attack.descriptionTerm);
            FindPicture(attack.spritePath);
            FindStages($"Creatures/Pets/{pet.petType}", first: 1, pet.models.Count);
            // A pet whose basicDamage is 0 may go without a speed; only one that deals damage
            // needs it.
            if (pet.mainStat is { basicDamage: > 0, basicAtkSpeed: <= 0 })
                Report($"The pet {pet.petType} has no basicAtkSpeed.");
            // The conversion can yield a number that no member of the enum has. Such a pet is
            // passed over and needs no row.
            var shard = ItemInfo.ItemIdFromPetType(pet.petType);
            if (Enum.IsDefined(shard) && GameInformation.instance.GetItemInfo(shard) == null)
                Log.Missing("row of pet-shards.json", $"{shard}");
        }

        // The other direction: each pet in the catalog must be used by some row. Food counts here,
        // though the loop above skips it, so a form that only food uses isn't reported.
        var formsOfPets = pets.SelectMany(pet => pet.models).Select(model => model.prefabPath).ToHashSet();
        foreach (var (path, content) in Catalog.All)
        {
            if (content is ITemplate<IPetController> && !formsOfPets.Contains(path))
                Log.Missing("row of pets/list.json for the pet", path);
        }

        var monsters = MonsterTable.Instance.kinds;
        foreach (var row in monsters)
        {
            FindTexts($"MonsterInfo/{row.id}_Name");
            FindPicture(row.PortraitPath);
            if (row.interval <= 0 || row.guns.Exists(gun => gun.speed <= 0))
                Report($"The monster {row.id} needs an interval above 0, and a speed for what it shoots.");
            // Marks of grade are asked only of a monster that has grades and whose MonsterTypeInfo
            // is in the catalog.
            if (row.HasGrades && Catalog.Find<MonsterTypeInfo>(MonsterTypeInfo.Folder + row.id) != null)
                FindMonsterMarks(row.DrawingPath);
        }
        foreach (var kind in ListedEnemies().Distinct())
        {
            if (GameInformation.instance.monsterInfos.FindByMonsterID(kind) == null)
                Log.Missing("kind of enemy, which a map lists,", $"{kind}");
        }
        // Repeated ids are looked for in the rows themselves, since a lookup by id gives one row
        // and would hide the second.
        FindSecondRows("bosses/kinds.json", Tables.Load<List<BossRow>>("bosses/kinds").Select(row => row.id));
        FindSecondRows(
            "bosses/portraits.json",
            GameInformation.instance.monsterInfos.monsterInfos.Select(row => $"{row.monsterType}")
        );
        FindSecondRows("pets/list.json", pets.Select(pet => $"{pet.petType}"));
        FindSecondRows("mounts/list.json", mounts.Select(mount => $"{mount.mountType}"));
        FindSecondRows(
            "rewards/treasure-hunt.json",
            GameInformation.instance.treasureHuntInfo.treasureLands.Select(land => $"{land.type}")
        );
        // Must come before the bestiary, which takes its lines for bosses from here. The list may
        // repeat a line, so Distinct is applied there, while the count returned below is of all
        // forms.
        var bosses = InspectBosses();
        FindInBestiary([
            .. mounts.Select(mount =>
                $"`{mount.mountType}` | {mount.mountName} | {mount.element} | {mount.basicLevelEvolution}"
            ),
            .. pets.Select(pet => $"`{pet.petType}` | {pet.petName} | {pet.element} | {pet.rarityValue}"),
            .. bosses.Distinct(),
        ]);
        return $"{mounts.Count} mounts, {pets.Count} pets, {monsters.Count} monsters, {bosses.Count} bosses";
    }

    /// <returns>The kinds of those in the catalog, where a raid's form stands beside the story's.</returns>
    private static List<string> InspectBosses()
    {
        // The paths of all bosses that have a wave, gathered once so that each boss below needs
        // only a lookup.
        var (kinds, inWaves) = (new List<string>(), BossWaves.All.Select(wave => wave.BossPath).ToHashSet());
        foreach (var (path, content) in Catalog.All)
        {
            // The forms for endless runs come with those for the story.
            if (
                content is not ITemplate<IBossController> template
                || path.EndsWith("_Endless", StringComparison.Ordinal)
            )
                continue;
            var boss = template.Prototype;
            var name = boss.monsterData?.myNameTerm ?? "";
            // A raid's form has a name of its own, but no line.
            var isInRaid = path.EndsWith("_Raid", StringComparison.Ordinal);
            // A story's form is listed as its kind in backquotes, a bar and its name; a raid's
            // form as the kind alone, so its own name isn't asked of the bestiary.
            kinds.Add(isInRaid ? $"`{boss.typeEnemy}`" : $"`{boss.typeEnemy}` | {Loc.Get(name)}");
            FindTexts(name);
            if (GameInformation.instance.monsterInfos.FindByMonsterID(boss.typeEnemy) is { } portrait)
            {
                FindPicture(portrait.avatarPath);
                // What follows a "?" in the path is cut off, because DrawingsOf gives bare paths:
                // "Creatures/Bosses/A?b=1" is compared as "Creatures/Bosses/A". One match among
                // the boss's drawings is enough.
                if (!DrawingsOf(boss).Contains(portrait.avatarPath.Split('?')[0]))
                    Report($"{boss.typeEnemy} doesn't look like {portrait.avatarPath} of bosses/portraits.json.");
                if (portrait.element != boss.element)
                    Report(
                        $"{boss.typeEnemy} is {boss.element}, but bosses/portraits.json announces {portrait.element}."
                    );
            }
            else
                Log.Missing("row of bosses/portraits.json", $"{boss.typeEnemy}");
            if (boss.score <= 0)
                Report($"The boss {path} brings no score.");
            if (!inWaves.Contains(path))
                Log.Missing("number in BossWaves for the boss", path);
        }
        return kinds;
    }

    /// <summary>A boss can have parts of other looks, whose ids begin with its own.</summary>
    private static IEnumerable<string> DrawingsOf(IBossController boss) =>
        Tables
            .Load<List<BossRow>>("bosses/kinds")
            .Where(row => row.id.StartsWith($"{boss.typeEnemy}", StringComparison.Ordinal))
            .Select(row => "Creatures/Bosses/" + row.drawing);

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

    /// <summary>
    /// The models are walked once, so a filtered query can be passed in. Each needs its picture,
    /// its icon and a template at its prefabPath.
    /// </summary>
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

    /// <summary>Something must come or go with each stage after the first.</summary>
    private static void FindStages(string drawing, int first, int last)
    {
        var source = SourceOf(drawing);
        // With first 1 and last 3, stage 2 needs a data-from of 2 or a data-until of 1, and stage
        // 3 a data-from of 3 or a data-until of 2. If last isn't above first, nothing is asked.
        for (var stage = first + 1; stage <= last; stage++)
        {
            if (!source.Contains($"data-from=\"{stage}\"") && !source.Contains($"data-until=\"{stage - 1}\""))
                Report($"{drawing} shows nothing new in stage {stage}. Give a part of it data-from=\"{stage}\".");
        }
    }

    /// <summary>One of them would be used, whatever the others say.</summary>
    private static void FindSecondRows(string table, IEnumerable<string> ids)
    {
        // An id is reported once with its number of rows, however often it is repeated.
        foreach (var (id, count) in ids.CountBy(id => id).Where(row => row.Value > 1))
            Report($"{table} gives {id} {count} rows, but only one can count.");
    }

    /// <summary>Monsters show their grade by a crest, a mantle and what the two highest grow, not by their size.</summary>
    private static void FindMonsterMarks(string drawing)
    {
        var source = SourceOf(drawing);
        foreach (var mark in new[] { "#crest", "#mantle" }.Where(mark => !source.Contains($"href=\"{mark}\"")))
            Report($"{drawing} doesn't show the monster's grade. Add <use href=\"{mark}\"/> to it.");
        // Starting from 3 makes 4 and 5 the stages that are checked, which are the two highest
        // grades.
        FindStages(drawing, first: 3, last: 5);
        if (!source.Contains("data-grow=\"0\""))
            Report($"{drawing} grows with the monster's grade, but its body doesn't. Give the <svg> data-grow=\"0\".");
    }

    /// <summary>
    /// The drawing must exist, as File.ReadAllText throws for a missing file. The marks are then
    /// searched as plain text, so they must be written in the drawing exactly as the callers spell
    /// them.
    /// </summary>
    private static string SourceOf(string drawing) => File.ReadAllText(AssetFolder.PathOf($"art/{drawing}.svg"));

    private static void Find<T>(string kind, string path)
        where T : class
    {
        if (Catalog.Find<T>(path) == null)
            Log.Missing(kind, path);
    }
}
