/*
 * Previews the next level of one skill, active or passive, in a single panel. Show stores the
 * skill, and Check asks the mount about it and draws the answer through the matching refresh
 * method. ShowPrice keeps the status and the gold cost, which the button handlers read. The
 * upgrade itself is run by the owner of the two callbacks.
 */
using Status = Vortelin.Game.UpgradeSkillMountResult.Status;

namespace Vortelin.Game;

/// <summary>Shows what the next level of a mount's skill would bring, and asks for its price.</summary>
public sealed class UIMountDetailUpgradeSkillup_Controller : MountScreenPart
{
    public required UIIconLabelController skillController;
    public required UIEstimateControllerNumber levelController;
    public required UIEstimateControllerNumber statController;
    public required UIMountProgessController soulStoneController;
    public required Button buttonSubmit;
    public required Label textCost;
    public Action<ActiveSkillDetail>? callbackOnSubmitActiveSkill;
    public Action<PassiveSkillDetail>? callbackOnSubmitPassiveSkill;

    /// <summary>
    /// Once the panel is shown, one of these two is set and the other null, which is how Check and
    /// the submit handler tell the kinds apart.
    /// </summary>
    private ActiveSkillDetail? activeSkill;
    private PassiveSkillDetail? passiveSkill;
    /// <summary>
    /// Status and cost come from the latest check and are written together in ShowPrice, so they
    /// belong to the same answer.
    /// </summary>
    private Status status;
    private int goldCost;

    /// <summary>
    /// Passing null for the other kind clears what an earlier use of the panel left there.
    /// </summary>
    public Routine StartShow(ActiveSkillDetail newSkillDetail) => StartBlocking(Show(newSkillDetail, null));

    public Routine StartShow(PassiveSkillDetail newSkillDetail) => StartBlocking(Show(null, newSkillDetail));

    public void OnClickButtonSubmit()
    {
        // The bar of currencies stays in reach, so the balance may have changed since the last check.
        Check();
        // The status is read right after Check, so the mount has to answer before Check returns.
        if (status == Status.NotEnoughGold)
            ApplicationManager.instance.PromptForBuyGold(goldCost, OnCloseCashShop);
        else if (status == Status.Successful && activeSkill != null)
            callbackOnSubmitActiveSkill?.Invoke(activeSkill);
        else if (status == Status.Successful && passiveSkill != null)
            callbackOnSubmitPassiveSkill?.Invoke(passiveSkill);
    }

    /// <summary>
    /// Lack of gold does not lead here, since the button stays open for it. Statuses other than
    /// missing stones get no message.
    /// </summary>
    public void OnClickButtonSubmitDisabled()
    {
        if (status == Status.NotEnoughSoulStone)
            PopupManager.Toast("MountPetDetail/Not enough soulstones");
    }

    public void OnCloseCashShop()
    {
        if (IsActiveAndEnabled)
            Check();
    }

    private IEnumerator Show(ActiveSkillDetail? active, PassiveSkillDetail? passive)
    {
        (activeSkill, passiveSkill) = (active, passive);
        // Needs the skill fields set above. The slide is not waited for, so the routine ends after
        // one frame.
        Check();
        SlideUp();
        yield return null;
    }

    private void Check()
    {
        // The skill is copied to a local that the callback captures, so an answer is drawn with
        // the skill it was asked for, even if the field has changed since.
        if (activeSkill is { } active)
            Mount.CheckUpgradeActiveSkill(active, result => RefreshActiveSkill(active, result));
        else if (passiveSkill is { } passive)
            Mount.CheckUpgradePassiveSkill(passive, result => RefreshPassiveSkill(passive, result));
    }

    private void RefreshActiveSkill(ActiveSkillDetail skill, UpgradeSkillMountResult result)
    {
        skillController.Show(skill.myInfo?.avatar, skill.myInfo?.myName);
        // The last argument formats the main value at a given level, and ShowGain calls it for the
        // present level and the next. Active values are rounded to whole numbers, so 1234.6 reads
        // "1,235".
        ShowGain(
            skill.level,
            result.newLevel,
            ActiveSkillView.GetMainStatName(skill),
            level => $"{skill.myInfo?.GetMainValueDetail(level, Mount).value:N0}"
        );
        ShowPrice(
            result.status,
            ActiveSkillView.GetSoulStoneAmountToUpgrade(skill),
            ActiveSkillView.GetGoldAmountToUpgrade(skill)
        );
    }

    private void RefreshPassiveSkill(PassiveSkillDetail skill, UpgradeSkillMountResult result)
    {
        skillController.Show(skill.myInfo?.avatar, skill.myInfo?.myName);
        // Passive values keep up to two decimals and carry a unit, so 2.50 reads "2.5" followed by
        // the unit.
        ShowGain(
            skill.level,
            result.newLevel,
            PassiveSkillView.GetMainStatName(skill),
            level =>
                $"{skill.myInfo?.GetMainValueDetail(level, Mount).value:#,0.##} {PassiveSkillView.GetMainStatUnit(skill)}"
        );
        ShowPrice(
            result.status,
            PassiveSkillView.GetSoulStoneAmountToUpgrade(skill),
            PassiveSkillView.GetGoldAmountToUpgrade(skill)
        );
    }

    private void ShowGain(int level, int newLevel, string statName, Func<int, string> valueAt)
    {
        levelController.Show($"{level}", $"{newLevel}");
        statController.textLabel.Text = $"{statName} : ";
        // The passive format puts a space before the unit. With an empty unit "2.5 " would keep
        // that space, hence the trimming.
        statController.Show(valueAt(level).TrimEnd(), valueAt(newLevel).TrimEnd());
    }

    private void ShowPrice(Status newStatus, int soulStones, int gold)
    {
        (status, goldCost) = (newStatus, gold);
        soulStoneController.imageIcon.Sprite = Mount.mySoulStoneInfo?.icon;
        soulStoneController.Show(Mount.soulStone, soulStones);
        textCost.Text = StringUtils.FormatNumberCurrency(gold);
        // Missing gold leaves the button open so that a tap can prompt for it. Any other failure
        // closes it.
        buttonSubmit.Interactable = status is Status.Successful or Status.NotEnoughGold;
    }
}
