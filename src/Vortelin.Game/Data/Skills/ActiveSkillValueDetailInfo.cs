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
        ATK = 1,
    }

    public enum TypeValue
    {
        Unit = 1,
    }
}
