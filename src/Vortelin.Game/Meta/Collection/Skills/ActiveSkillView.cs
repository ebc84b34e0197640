namespace Vortelin.Game;

/// <summary>How screens label a special skill's main value, and what its next level costs.</summary>
public static class ActiveSkillView
{
    public static int GetSoulStoneAmountToUpgrade(ActiveSkillDetail skill) =>
        MountData.SoulStoneNeedToUpgradeActiveSkill(skill.level);

    public static int GetGoldAmountToUpgrade(ActiveSkillDetail skill) =>
        MountData.GoldNeedToUpgradeActiveSkill(skill.level);

    public static string GetMainStatName(ActiveSkillDetail skill) =>
        skill.myInfo?.GetMainValueDetail(0).typeNameValue == ActiveSkillValueDetailInfo.TypeNameValue.ATK
            ? Loc.Get("MountPetDetail/SkillStatAtk")
            : "";
}
