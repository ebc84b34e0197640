namespace Vortelin.Game;

/// <summary>The links of <see cref="UIPetDetailUpgrade_SkillRerollEstimateItem_Controller"/>.</summary>
public sealed class UIPetDetailUpgrade_SkillRerollEstimateItem_Panel
{
    public required Button buttonSkill;
    public required Button buttonSkillLock;
    public required Label textSkillLock;
    public required Image imageSkillIcon;
    public required Image imageFrameSelected;
    public required Image imageIconLock;
}

/// <summary>One skill in the row of a pet's skills, with the button that locks it against a reroll.</summary>
public sealed class UIPetDetailUpgrade_SkillRerollEstimateItem_Controller : Component
{
    private const float FlashSeconds = 0.2f;

    public required UIPetDetailUpgrade_SkillRerollEstimateItem_Panel viewObject;
    public required Sprite? spriteButtonLock;
    public required Sprite? spriteButtonUnlock;

    private PassiveSkillDetail? passiveSkillDetail;

    public bool isLocked { get; private set; }

    /// <param name="skill">Null hides the slot.</param>
    public void StartShow(PassiveSkillDetail? skill)
    {
        passiveSkillDetail = skill;
        Node.SetActive(skill != null);
        StartChangeSelectionState(false);
        StartChangeLockState(false);
        RefreshIcon();
    }

    public void StartChangeSelectionState(bool isSelected) => viewObject.imageFrameSelected.Enabled = isSelected;

    public void StartChangeLockState(bool value)
    {
        isLocked = value;
        viewObject.imageSkillIcon.Color = isLocked ? Color.Grey : Color.White;
        viewObject.imageIconLock.Enabled = isLocked;
        viewObject.textSkillLock.Key = isLocked ? "MountPetDetail/UnLock" : "MountPetDetail/Lock";
        viewObject.buttonSkillLock.Image?.Sprite = isLocked ? spriteButtonUnlock : spriteButtonLock;
    }

    /// <summary>Flashes, and shows at the brightest moment what the skill has become. A locked slot stays as it is.</summary>
    public Routine? StartRerollSkill() => passiveSkillDetail == null || isLocked ? null : StartRoutine(RerollSkill());

    private void RefreshIcon() => viewObject.imageSkillIcon.Sprite = passiveSkillDetail?.myInfo?.avatar;

    private IEnumerator RerollSkill()
    {
        yield return viewObject.imageSkillIcon.TweenFlash(1, FlashSeconds).WaitForEnd();
        RefreshIcon();
        yield return viewObject.imageSkillIcon.TweenFlash(0, FlashSeconds).WaitForEnd();
    }
}
