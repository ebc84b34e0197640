using static Vortelin.Game.PassiveSkillValueDetailInfo;

namespace Vortelin.Game;

/// <summary>Keeps the mount fighting for some seconds after a fatal hit.</summary>
public sealed class SkillTheGoldenFleeceInfo()
    : LevelledPassiveSkillInfo<SkillTheGoldenFleeceValueLevelDetail>(
        Type.PushTheLimit,
        TypeNameValue.Duration,
        TypeValue.Second,
        "Push the limit !!!!!"
    ),
        IMountSkillInfo
{
    protected override float MainValue(SkillTheGoldenFleeceValueLevelDetail level) => level.time;
}

/// <summary>One level of <see cref="SkillTheGoldenFleeceInfo"/>.</summary>
public sealed class SkillTheGoldenFleeceValueLevelDetail
{
    public int time;
}
