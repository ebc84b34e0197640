namespace Vortelin.Game;

/// <summary>The box that describes the selected skill, and the arrow that points from it to the skill.</summary>
public sealed class UIPetDetailUpgrade_SkillRerollEstimate_Panel
{
    public required UiRect panelSkillInfo;
    public required CanvasGroup canvasGroupSkillInfo;
    public required Label textSkillName;
    public required Label textSkillDescription;
    public required Image imageSkillArrow;
}

/// <summary>The row of a pet's skills on the reroll panel. Each can be read about, and locked for as long as the panel is up.</summary>
public sealed class UIPetDetailUpgrade_SkillRerollEstimate_Controller : Component
{
    private const float StepSeconds = 0.2f;
    private const float ClearSeconds = 0.1f;

    public required UIPetDetailUpgrade_SkillRerollEstimate_Panel viewObject;
    public required IReadOnlyList<UIPetDetailUpgrade_SkillRerollEstimateItem_Controller> listSkillRerollEstimateItem;

    private List<PassiveSkillDetail> skills = [];
    private Routine? behaviorChangeSkill;

    /// <summary>The skill that is described.</summary>
    public int skillIndex { get; private set; }

    public PassiveSkillDetail? currentSkillDetail => skills.ElementAtOrDefault(skillIndex);

    public IEnumerable<int> listIndexSkillNotLocked =>
        Enumerable.Range(0, skills.Count).Where(index => !listSkillRerollEstimateItem[index].isLocked);

    /// <summary>Nothing in the game uses it at present.</summary>
    public int amountSkillLocked => skills.Count - listIndexSkillNotLocked.Count();

    private Rect SelectedArea => listSkillRerollEstimateItem[skillIndex].Node.Rect.WorldArea;

    /// <summary>Shows a pet's skills, all unlocked. The one to change is framed, and can't be locked.</summary>
    public void StartShow(PetDetail pet, int changedIndex)
    {
        (skills, skillIndex) = (pet.passiveSkills, changedIndex);
        foreach (var (i, slot) in listSkillRerollEstimateItem.Index())
        {
            slot.StartShow(skills.ElementAtOrDefault(i));
            slot.StartChangeSelectionState(i == changedIndex);
            slot.viewObject.buttonSkillLock.Interactable = i != changedIndex;
        }
        var arrow = viewObject.imageSkillArrow.Node;
        arrow.Position = arrow.Position.SetX(SelectedArea.Center.X);
        viewObject.canvasGroupSkillInfo.Alpha = 0;
        ShowInfo();
    }

    /// <summary>Describes another skill.</summary>
    public Routine StartChangePassiveSkill(int index)
    {
        StopChanging();
        skillIndex = index;
        return behaviorChangeSkill = StartRoutine(ChangePassiveSkill());
    }

    public void StartChangeLockStatus(int index)
    {
        var slot = listSkillRerollEstimateItem[index];
        slot.StartChangeLockState(!slot.isLocked);
    }

    /// <summary>Runs a flash along the unlocked skills, and ends on the one that was rerolled.</summary>
    public Routine StartShowUpgradeResult(int rerolledIndex) => StartRoutine(ShowUpgradeResult(rerolledIndex));

    private void StopChanging()
    {
        behaviorChangeSkill?.Stop();
        Tween.KillAll(viewObject.imageSkillArrow.Node);
        Tween.KillAll(viewObject.canvasGroupSkillInfo);
    }

    private void RefreshSkillDetail()
    {
        viewObject.textSkillName.Text = currentSkillDetail?.myInfo?.myName ?? "";
        viewObject.textSkillDescription.Text = currentSkillDetail?.myInfo?.description ?? "";
    }

    /// <summary>The box hangs by the same share of its width as its slot stands in the row, so it never leaves the panel.</summary>
    private void ShowInfo()
    {
        RefreshSkillDetail();
        var (row, box) = (Node.Rect.WorldArea, viewObject.panelSkillInfo);
        var share = Maths.InverseLerp(row.Min.X, row.Max.X, SelectedArea.Center.X);
        box.AnchorMin = box.AnchorMax = box.Pivot = new Vector2(share, 1);
        box.AnchoredPosition = Vector2.Zero;
        viewObject.canvasGroupSkillInfo.TweenAlpha(1, StepSeconds);
    }

    private IEnumerator ChangePassiveSkill()
    {
        yield return viewObject.imageSkillArrow.Node.TweenX(SelectedArea.Center.X, StepSeconds).WaitForEnd();
        yield return viewObject.canvasGroupSkillInfo.TweenAlpha(0, StepSeconds).WaitForEnd();
        ShowInfo();
    }

    private IEnumerator ShowUpgradeResult(int rerolledIndex)
    {
        StopChanging();
        yield return viewObject.canvasGroupSkillInfo.TweenAlpha(0, ClearSeconds).WaitForEnd();
        foreach (var slot in listSkillRerollEstimateItem)
            yield return slot.StartRerollSkill();
        StartChangePassiveSkill(rerolledIndex);
    }
}
