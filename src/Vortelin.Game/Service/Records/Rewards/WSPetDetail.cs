namespace Vortelin.Game;

/// <summary>A pet as rewards and replies carry it. Its fields are saved by name.</summary>
public class WSPetDetail
{
    public int level = 1;
    public int levelEvolution = 1;
    public string id = "";
    public int exp;
    public IPetInfo.PetType petType;
    public List<WSPassiveSkillDetail> passiveSkills = [];
    public bool isLocked;
}

/// <summary>One passive skill of a <see cref="WSPetDetail"/>.</summary>
public class WSPassiveSkillDetail
{
    public IPassiveSkillInfo.Type type;
    public int level;
}
