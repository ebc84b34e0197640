namespace Vortelin.Game;

/// <summary>A special skill's main value, with what it measures and its unit.</summary>
public sealed record ActiveSkillValueDetailInfo(
    ActiveSkillValueDetailInfo.TypeNameValue typeNameValue,
    ActiveSkillValueDetailInfo.TypeValue typeValue,
    float value
)
{
    public enum TypeNameValue
    {
        NONE = 0,
        ATK = 1,
    }

    public enum TypeValue
    {
        NONE = 0,
        Unit = 1,
    }
}
