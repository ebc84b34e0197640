using System.Text.RegularExpressions;

namespace Vortelin.Playtest;

/// <summary>
/// Every skill has its texts and its symbol, every passive one can be learned or comes with a mount, and every bonus that
/// skills and gear give is in use.
/// </summary>
internal sealed class SkillCheck : ContentCheck
{
    public override string Run()
    {
        var info = GameInformation.instance;
        var owned = info
            .mountInfos.SelectMany(mount => mount.passiveSkill.skillsInfo)
            .Select(skill => skill.info.myType)
            .Concat(info.petInfos.SelectMany(pet => pet.poolSkill))
            .ToHashSet();
        var skills = info.petPassiveSkillInfos;
        foreach (var skill in skills.Where(skill => !owned.Contains(skill.myType)))
            Report($"Nobody has the skill {skill.myType}. Add it to files of pets/skill-pools, or to a mount.");

        foreach (var pet in info.GetAllValidPetInfos())
        {
            if (pet.poolSkill.Count <= PetData.levelEvolutionMax)
                Report($"{pet.petType} can't learn a skill with each star. Give its file of pets/skill-pools more.");
            // A pool that is too small may teach a skill twice.
            if (pet.poolSkill.Distinct().Count() > PetData.levelEvolutionMax)
                FindSecond($"{pet.petType}", pet.poolSkill);
            foreach (var type in pet.poolSkill.Where(type => info.GetPetPassiveSkillInfo(type) is IMountSkillInfo))
                Report($"{pet.petType} can learn {type}, which does nothing for a pet. Take it out of its skill pool.");
        }

        foreach (var mount in info.mountInfos)
            FindSecond($"{mount.mountType}", mount.passiveSkill.skillsInfo.Select(skill => skill.info.myType));

        foreach (var skill in skills)
            Inspect(skill.pathAvatar, skill.myNameTerm, skill.descriptionTerm);
        foreach (var skill in info.mountInfos.SelectMany(mount => mount.activeSkill.skillsInfo))
            Inspect(skill.info.pathAvatar, skill.info.myNameTerm, skill.info.descriptionTerm);

        var code = string.Concat(Repository.CodeAndTables().Where(ReadsBonuses).Select(File.ReadAllText));
        var bonuses = typeof(CharactorParameterBonus).GetFields().Where(field => field.FieldType == typeof(float));
        foreach (var bonus in bonuses.Select(field => field.Name))
        {
            // Neither where it is declared nor where it is set.
            if (!Regex.IsMatch(code, $@"(?<!float )\b{bonus}\b(?!\s*[+-]?=[^=])"))
                Report(
                    $"The bonus {bonus} has no effect. Apply it in the guns, bullets, drops or timers that it names."
                );
        }
        return $"{skills.Count} passive skills";
    }

    private static void FindSecond(string owner, IEnumerable<IPassiveSkillInfo.Type> skills)
    {
        foreach (var (skill, count) in skills.CountBy(skill => skill).Where(skill => skill.Value > 1))
            Report($"{owner} has {skill} {count} times.");
    }

    private static void Inspect(string symbol, params string[] texts)
    {
        FindPicture(symbol);
        FindTexts(texts);
    }

    /// <summary>The tables' records have members of the same names as the bonuses to which they are added.</summary>
    private static bool ReadsBonuses(string file) =>
        file.EndsWith(".cs", StringComparison.Ordinal)
        && Path.GetFileName(file) != "UtilitiesForHost.Passives.cs"
        && !file.StartsWith(Repository.PathOf("src/Vortelin.Game/Data/Skills"), StringComparison.Ordinal);
}
