/*
 * Previews an evolution beside the present state of the mount. Each check asks the mount through
 * CheckEvolve, and Refresh keeps the answer and draws it. A tap on the button checks again and
 * then acts on the kept answer: it calls callbackOnSubmit, whose owner runs the evolution, or
 * prompts for gold.
 */
using Status = Vortelin.Game.EvolveMountResult.Status;

namespace Vortelin.Game;

/// <summary>Shows what an evolution would bring, and asks for its price.</summary>
public sealed class UIMountDetailUpgradeEvolution_Controller : MountScreenPart
{
    public required UIEstimateControllerStars starsController;
    public required UIEstimateControllerNumber damageController;
    public required UIIconLabelController skillsController;
    public required UIMountProgessController soulStoneController;
    public required Button buttonEvolve;
    public required Label textCost;
    public Action? callbackOnSubmit;

    private EvolveMountResult? result;

    public Routine StartShow() => StartBlocking(Show());

    public void StartCheckEvolution() => Mount.CheckEvolve(Refresh);

    public void OnClickButtonSubmit()
    {
        // The bar of currencies stays in reach, so the balance may have changed since the last check.
        StartCheckEvolution();
        // Reads what Refresh has just stored, so it relies on CheckEvolve answering before it
        // returns.
        if (result?.status == Status.Successful)
            callbackOnSubmit?.Invoke();
        else if (result?.status == Status.NotEnoughGold)
            ApplicationManager.instance.PromptForBuyGold(Mount.goldNeedToEvolve, OnCloseCashShop);
    }

    public void OnCloseCashShop()
    {
        // The shop can close after this panel has gone, and then there is nothing to redraw.
        if (IsActiveAndEnabled)
            StartCheckEvolution();
    }

    private IEnumerator Show()
    {
        StartCheckEvolution();
        yield return SlideUp().WaitForEnd();
    }

    private void Refresh(EvolveMountResult preview)
    {
        result = preview;
        starsController.listStarsController[0].StartShow(Mount.levelEvolution);
        starsController.listStarsController[1].StartShow(preview.newLevelEvolution);
        // The format groups thousands and drops empty decimals: 1234.5 gives "1,234.5" and 1234
        // gives "1,234".
        damageController.Show($"{Mount.currentAtkPower:#,0.##}", $"{preview.newAtkPower:#,0.##}");

        // Shows the first unlocked skill alone. A missing or empty list gives null, which hides
        // the row.
        var newSkill = preview.listPassiveSkillUnlocked?.FirstOrDefault()?.myInfo;
        skillsController.Node.SetActive(newSkill != null);
        skillsController.Show(newSkill?.avatar, newSkill?.myName);

        soulStoneController.imageIcon.Sprite = Mount.mySoulStoneInfo?.icon;
        soulStoneController.Show(Mount.soulStone, Mount.numSoulStoneNeedToEvolve);
        textCost.Text = StringUtils.FormatNumberCurrency(Mount.goldNeedToEvolve);
        // Stays open when gold is short, because the tap is what leads to the gold prompt.
        buttonEvolve.Interactable = preview.status is Status.Successful or Status.NotEnoughGold;
    }
}
