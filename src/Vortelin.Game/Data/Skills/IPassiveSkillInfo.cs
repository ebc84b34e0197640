namespace Vortelin.Game;

/// <summary>The definition of a passive-skill kind.</summary>
public abstract partial class IPassiveSkillInfo
{
    public abstract Type myType { get; }
    public abstract int levelMax { get; }

    public string pathAvatar => $"Sprites/PassiveSkills/{myType}";
    public string myNameTerm => $"PassiveSkillInfo/PassiveSkill_{myType}_Name";
    public string descriptionTerm => $"PassiveSkillInfo/PassiveSkill_{myType}_Description";
    public Sprite? avatar => Constant.GetSprite(pathAvatar);
    public string myName => Loc.Get(myNameTerm);
    public string description => Loc.Get(descriptionTerm);

    /// <summary>The value that screens show for a level: 0, with label and unit, outside the level table.</summary>
    public abstract PassiveSkillValueDetailInfo GetMainValueDetail(int _levelSkill);

    public abstract PassiveSkillValueDetailInfo GetMainValueDetail(int _levelSkill, MountDetail? _mountDetail);

    /// <summary>Null for the kinds that only a mount can use.</summary>
    public abstract PassiveSkillValueDetailInfo? GetMainValueDetail(int _levelSkill, PetDetail? _petDetail);
}
