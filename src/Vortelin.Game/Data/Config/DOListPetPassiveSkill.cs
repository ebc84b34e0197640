namespace Vortelin.Game;

/// <summary>The list of the pets' passive skills, loaded by its path without <see cref="GameInformation"/>.</summary>
public class DOListPetPassiveSkill
{
    public const string PATH_FILE = "DataObject/Pet/List Pet Passive Skill Data";

    public List<IPassiveSkillInfo> listPetPassiveSkill = [];

    public static DOListPetPassiveSkill Instance => Tables.Load<DOListPetPassiveSkill>(PATH_FILE);

    public IReadOnlyList<IPassiveSkillInfo> ListPetPassiveSkill => listPetPassiveSkill;

    public IPassiveSkillInfo? GetPetPassiveSkillInfo(IPassiveSkillInfo.Type type) =>
        listPetPassiveSkill.Find(skill => skill.myType == type);
}
