namespace Vortelin.Game;

/// <summary>The definition of a mount's special skill.</summary>
public abstract class IActiveSkillInfo
{
    /// <summary>Saved as numbers; icon paths and text keys are built from the names.</summary>
    public enum Type
    {
        Unknown = 0,
        BlazingClaw = 1,
        WindSlashs = 2,
        FrostBlast = 3,
        TriBlast = 4,
        LovelyKiss = 5,
        PsychoStorm = 6,
        SuperCrunch = 7,
        FireWhale = 8,
        AlchemyBang = 9,
        MarchOfTheSheeps = 10,
    }

    private Template? cachedLoadSkillLauncherRef;

    public abstract Type myType { get; }

    /// <summary>The record of each level, from level 1.</summary>
    public abstract IReadOnlyList<ActiveSkillLevelDetail> levelInfo { get; }
    public int levelMax => levelInfo.Count;

    public string pathAvatar => $"Sprites/ActiveSkills/{myType}";
    public string myNameTerm => $"ActiveSkillInfo/ActiveSkill_{myType}_Name";
    public string descriptionTerm => $"ActiveSkillInfo/ActiveSkill_{myType}_Description";

    /// <summary>Path of the template that delivers the skill in battle.</summary>
    public string SkillLauncherAssetRef => $"Prefabs/Gameplay/Skills/Active/{myType}";
    public Sprite? avatar => Constant.GetSprite(pathAvatar);
    public string myName => Loc.Get(myNameTerm);
    public string description => Loc.Get(descriptionTerm);

    public Template? LoadSkillLauncherRef() =>
        cachedLoadSkillLauncherRef ??= Constant.GetAssest<Template>(SkillLauncherAssetRef);

    /// <summary>The damage of one whole firing, for a level 1 mount when none is given; 0 outside the table.</summary>
    public virtual ActiveSkillValueDetailInfo GetMainValueDetail(int _levelSkill, MountDetail? _mountDetail = null)
    {
        var level = levelInfo.ElementAtOrDefault(_levelSkill - 1);
        var damage = level == null ? 0 : level.GetTotalDamagePerHit(_mountDetail?.level ?? 1) * level.numShotLoop;
        return new(ActiveSkillValueDetailInfo.TypeNameValue.ATK, ActiveSkillValueDetailInfo.TypeValue.Unit, damage);
    }
}
