/*
 * Logs the main values of skills, taking the mount's from the player's current record in
 * DataManager and the pets' from dictPetControllers, so while a partner flies the two can describe
 * different teams.
 */
namespace Vortelin.Game;

// Lines for a developer's log.
public partial class PlayerManager
{
    public void ShowMountActiveSkillInfo()
    {
        // Takes the first active skill alone, and logs nothing without one.
        if (DataManager.Instance.mountData.currentMountDetail is { activeSkills: [var skill, ..] } mount)
            SLog.Log($"DMG ACTIVE SKILL: {skill.myInfo?.GetMainValueDetail(skill.level, mount).value}");
    }

    public void ShowPassiveSkillInfoOfPetsAndMount()
    {
        foreach (var skill in DataManager.Instance.mountData.currentMountDetail?.passiveSkills ?? [])
            SLog.Log($"DMG PASSIVE SKILL OF MOUNT: {skill.myInfo?.GetMainValueDetail(skill.level).value}");

        foreach (var (slot, pet) in dictPetControllers)
        {
            foreach (var skill in pet.petDetail?.passiveSkills ?? [])
                SLog.Log($"DMG PASSIVE SKILL OF PET : {slot} -- {skill.myInfo?.GetMainValueDetail(skill.level).value}");
        }
    }
}
