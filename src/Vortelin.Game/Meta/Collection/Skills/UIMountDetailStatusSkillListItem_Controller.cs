/*
 * Shows one skill of a mount, active or passive, and routes its upgrade button. Each StartShow
 * method keeps the skill in one of two fields and clears the other, and RefreshShine and
 * OnClickButtonUpgrade read those fields to learn the kind. The mount judges whether the upgrade
 * is possible and answers through OnFinishCheckUpgrade.
 */
namespace Vortelin.Game;

/// <summary>One skill of a mount. Its button shines while the next level can be paid for.</summary>
public sealed class UIMountDetailStatusSkillListItem_Controller : SkillRow
{
    public required Label textType;
    public required Label textName;
    public required Label textInfo;
    public required Label textStat;
    public required Label textLevel;
    public required Label textLockHint;
    public required Image imageIcon;
    public required Node panelLock;
    public required Color colorTextActive;
    public required Color colorTextPassive;
    public Action<ActiveSkillDetail>? onCLickUpgradeActiveSkill;
    public Action<PassiveSkillDetail>? onCLickUpgradePassiveSkill;

    /// <summary>
    /// At most one of these two is set; both are null before the first show and after StartHide.
    /// </summary>
    private ActiveSkillDetail? activeSkilDetail;
    private PassiveSkillDetail? passiveSkillDetail;

    public Routine StartShowActiveSkill(ActiveSkillDetail skill, MountDetail mount)
    {
        // The list switches its rows off before it shows them, so each row switches itself on
        // again.
        Node.SetActive(true);
        (activeSkilDetail, passiveSkillDetail) = (skill, null);
        (textType.Text, textType.Color) = (Loc.Get("MountPetDetail/Active"), colorTextActive);
        if (skill.myInfo is { } info)
        {
            var value = info.GetMainValueDetail(skill.level, mount).value;
            (textName.Text, textInfo.Text, imageIcon.Sprite) = (info.myName, info.description, info.avatar);
            textStat.Text = $"{ActiveSkillView.GetMainStatName(skill)} : {value:#,0.#}";
        }
        // An active skill has no lock of its own: it is usable once the mount is summoned.
        ShowLevel(textLevel, panelLock, mount.hasSummoned, skill.level, skill.IsMaxLevel());
        textLockHint.Text = "";
        RefreshShine(mount);
        return StartRoutine(SlideIn());
    }

    public Routine StartShowPassiveSkill(PassiveSkillDetail skill, MountDetail mount)
    {
        Node.SetActive(true);
        (activeSkilDetail, passiveSkillDetail) = (null, skill);
        (textType.Text, textType.Color) = (Loc.Get("MountPetDetail/Passive"), colorTextPassive);
        if (skill.myInfo is { } info)
        {
            var value = info.GetMainValueDetail(skill.level, mount).value;
            (textName.Text, textInfo.Text, imageIcon.Sprite) = (info.myName, info.description, info.avatar);
            // Up to two decimals are kept, so 1234.567 reads 1,234.57 where commas group the
            // digits; an active skill keeps one.
            textStat.Text =
                $"{PassiveSkillView.GetMainStatName(skill)} : {value:#,0.##} {PassiveSkillView.GetMainStatUnit(skill)}";
        }
        ShowLevel(textLevel, panelLock, mount.hasSummoned && skill.unLocked, skill.level, skill.IsMaxLevel());
        // The hint follows the skill's own lock only. An unlocked skill of a mount not yet
        // summoned shows the lock panel without a hint.
        textLockHint.Text = skill.unLocked ? "" : Loc.Format("MountPetDetail/UnlocksAt", skill.levelCanBeUnlocked);
        RefreshShine(mount);
        return StartRoutine(SlideIn());
    }

    public void RefreshShine(MountDetail mount)
    {
        if (passiveSkillDetail != null)
            mount.CheckUpgradePassiveSkill(passiveSkillDetail, OnFinishCheckUpgrade);
        else if (activeSkilDetail != null)
            mount.CheckUpgradeActiveSkill(activeSkilDetail, OnFinishCheckUpgrade);
    }

    /// <summary>
    /// The fields are cleared before the slide, so a tap on a row that is leaving finds no skill to
    /// upgrade.
    /// </summary>
    public IEnumerator StartHide()
    {
        (activeSkilDetail, passiveSkillDetail) = (null, null);
        yield return panelContent.Rect.TweenAnchoredX(-Screen.Width, SlideSeconds).WaitForEnd();
    }

    public void OnClickButtonUpgrade()
    {
        if (passiveSkillDetail != null)
            onCLickUpgradePassiveSkill?.Invoke(passiveSkillDetail);
        else if (activeSkilDetail != null)
            onCLickUpgradeActiveSkill?.Invoke(activeSkilDetail);
    }

    /// <summary>
    /// A status other than Successful also switches off a shine left from an earlier check.
    /// </summary>
    private void OnFinishCheckUpgrade(UpgradeSkillMountResult result) =>
        HighlighterManager.StartSetVisible(
            buttonUpgrage.Image,
            result.status == UpgradeSkillMountResult.Status.Successful
        );

    private IEnumerator SlideIn()
    {
        // Nobody waits for this tween. The routine ends after two yields, so a list that waits on
        // it can start the next row while this one is still sliding.
        panelContent.Rect.TweenAnchoredX(0, SlideSeconds).From(Screen.Width);
        yield return null;
        yield return null;
    }
}
