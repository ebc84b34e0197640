namespace Vortelin.Game;

/// <summary>One skill in the row of a pet's skills.</summary>
public sealed record UIPetDetailUpgrade_SkillRerollEstimateItem_Panel(
    Button buttonSkill,
    Image imageSkillIcon,
    Image imageFrameSelected
);

/// <summary>The skills that a pet has, and so cannot draw in a reroll, with the description of the one that is tapped.</summary>
public sealed class UIPetDetailUpgrade_SkillRerollEstimate_Controller : Component
{
    private const float FadeSeconds = 0.2f;

    public required IReadOnlyList<UIPetDetailUpgrade_SkillRerollEstimateItem_Panel> listSkillRerollEstimateItem;
    public required CanvasGroup canvasGroupSkillInfo;
    public required Label textSkillName;
    public required Label textSkillDescription;

    private List<PassiveSkillDetail> skills = [];

    public int skillIndex { get; private set; } = -1;

    private IPassiveSkillInfo? CurrentSkill => skills.ElementAtOrDefault(skillIndex)?.myInfo;

    public void StartShow(PetDetail pet, int index)
    {
        skills = pet.passiveSkills;
        foreach (var (i, slot) in listSkillRerollEstimateItem.Index())
        {
            slot.buttonSkill.Node.SetActive(i < skills.Count);
            slot.imageSkillIcon.Sprite = skills.ElementAtOrDefault(i)?.myInfo?.avatar;
        }
        if (index != skillIndex)
            StartChangePassiveSkill(index);
    }

    public void StartChangePassiveSkill(int index)
    {
        skillIndex = index;
        foreach (var (i, slot) in listSkillRerollEstimateItem.Index())
            slot.imageFrameSelected.Enabled = i == index;
        textSkillName.Text = CurrentSkill?.myName ?? "";
        textSkillDescription.Text = CurrentSkill?.description ?? "";
        Tween.KillAll(canvasGroupSkillInfo);
        canvasGroupSkillInfo.TweenAlpha(1, FadeSeconds).From(0);
    }

    /// <summary>Turns the slot of a rerolled skill into the new one, under a flash.</summary>
    public void StartShowUpgradeResult(int index)
    {
        var icon = listSkillRerollEstimateItem[index].imageSkillIcon;
        Tween
            .Sequence(icon)
            .Then(icon.TweenFlash(1, FadeSeconds))
            .Then(() =>
            {
                StartChangePassiveSkill(index);
                icon.Sprite = CurrentSkill?.avatar;
            })
            .Then(icon.TweenFlash(0, FadeSeconds));
    }
}
