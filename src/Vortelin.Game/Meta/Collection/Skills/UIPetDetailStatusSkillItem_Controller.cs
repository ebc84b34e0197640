/*
 * Shows one passive skill of a pet and reports taps on its two buttons. StartShow stores the skill
 * and its owner, then fills the row through Refresh and slides it in. Refresh works from the
 * stored fields alone, so it can also redraw a changed skill without the slide.
 */
namespace Vortelin.Game;

/// <summary>One passive skill of a pet, with its buttons to upgrade and to reroll.</summary>
public sealed class UIPetDetailStatusSkillItem_Controller : SkillRow
{
    public required Label textSkillType;
    public required Label textSkillName;
    public required Label textSkillDescription;
    public required Label textSkillMainStat;
    public required Label textSkillLevel;
    public required Image imageSkillIcon;
    public required Node panelSkillLock;
    public Action<PassiveSkillDetail>? callbackOnClickUpgradeSkill;
    public Action<PassiveSkillDetail>? callbackOnClickRerollSkill;
    public PassiveSkillDetail? skillDetail;

    /// <summary>
    /// Kept because the main value is worked out from the pet as well as the level, and Refresh
    /// takes no arguments.
    /// </summary>
    private PetDetail? owner;

    public Routine StartShow(PassiveSkillDetail skill, PetDetail pet)
    {
        Node.SetActive(true);
        (skillDetail, owner) = (skill, pet);
        return StartRoutine(Show());
    }

    public void Refresh()
    {
        // Before the first StartShow there is no skill, and the row stays as it is.
        if (skillDetail is not { } skill)
            return;

        if (skill.myInfo is { } info)
        {
            var value = info.GetMainValueDetail(skill.level, owner)?.value;
            textSkillType.Text = Loc.Get("MountPetDetail/Passive");
            textSkillName.Text = info.myName;
            textSkillDescription.Text = info.description;
            textSkillMainStat.Text =
                $"{PassiveSkillView.GetMainStatName(skill)} : {value:#,0.###} {PassiveSkillView.GetMainStatUnit(skill)}";
            imageSkillIcon.Sprite = info.avatar;
        }
        ShowLevel(textSkillLevel, panelSkillLock, skill.unLocked, skill.level, skill.IsMaxLevel());
    }

    public void OnClickButtonUpgrade()
    {
        if (skillDetail != null)
            callbackOnClickUpgradeSkill?.Invoke(skillDetail);
    }

    public void OnClickButtonReroll()
    {
        if (skillDetail != null)
            callbackOnClickRerollSkill?.Invoke(skillDetail);
    }

    private IEnumerator Show()
    {
        Refresh();
        // Without a starting point the panel slides from where it stands, so one already at 0
        // doesn't move.
        panelContent.Rect.TweenAnchoredX(0, SlideSeconds);
        yield return null;
    }
}
