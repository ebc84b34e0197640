using static Vortelin.Game.PassiveSkillValueDetailInfo;

namespace Vortelin.Game;

/// <summary>Surrounds the mount with a ring of souls.</summary>
public sealed class SkillWanderingSoulsInfo()
    : LevelledPassiveSkillInfo<SkillWanderingSoulsValueLevelDetail>(
        Type.WanderingSouls,
        TypeNameValue.ATK_Damage,
        TypeValue.Percent,
        "Skill Wandering Souls Rush Lv "
    ),
        IMountSkillInfo
{
    /// <summary>Path of the template that delivers the skill in battle.</summary>
    public string SkillLauncherRef => LauncherPath;

    public override PassiveSkillValueDetailInfo GetMainValueDetail(int _levelSkill) => Measured(0);

    public override PassiveSkillValueDetailInfo? GetMainValueDetail(int _levelSkill, PetDetail? _petDetail) => null;

    protected override float MainValue(SkillWanderingSoulsValueLevelDetail level) => level.percentDamageBaseOnHost;
}

/// <summary>One level of <see cref="SkillWanderingSoulsInfo"/>.</summary>
public sealed class SkillWanderingSoulsValueLevelDetail
{
    public float percentDamageBaseOnHost;
}
