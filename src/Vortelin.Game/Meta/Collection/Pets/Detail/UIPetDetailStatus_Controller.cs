/*
 * Slides the lower panel of the pet screen in and out and manages the view of the open tab. Show
 * keeps the owning screen and builds the basic tab; OnChangeTab destroys the present view and
 * builds the one now selected. StartRefresh hands a changed pet to whichever view exists, so the
 * controller property of the other tab is null. Hide keeps the view until the panel has slid away.
 */
namespace Vortelin.Game;

/// <summary>The links of <see cref="UIPetDetailStatus_Controller"/>.</summary>
public sealed record UIPetDetailStatus_Panel(UiRect panelMain, Node panelContents);

/// <summary>The two tabs of <see cref="UIPetDetailStatus_Controller"/>.</summary>
public sealed record UIPetDetailStatusTabs_Controller(Toggle tabBasic, Toggle tabSkills);

/// <summary>The lower half of the pet screen. Only the open tab's view exists.</summary>
public sealed class UIPetDetailStatus_Controller : Component
{
    public const float AwayY = -900;

    private const float SlideSeconds = 0.2f;

    public required ITemplate<UIPetDetailStatusStats_Controller> pathStatsController;
    public required ITemplate<UIPetDetailStatusSkillList_Controller> pathSkillListController;
    public required UIPetDetailStatus_Panel viewObject;
    public required UIPetDetailStatusTabs_Controller tabsController;

    /// <summary>
    /// Null until Show has run. A tab change before then only clears the views, as there is no
    /// screen to connect a new one to.
    /// </summary>
    private UIPetDetail_Controller? screen;

    public UIPetDetailStatusStats_Controller? statsController { get; private set; }

    public UIPetDetailStatusSkillList_Controller? skillListController { get; private set; }

    /// <summary>
    /// This is not an iterator, so the view is built as soon as it is called, and only the slide
    /// waits for the returned enumerator to be run.
    /// </summary>
    public IEnumerator Show(UIPetDetail_Controller owner, PetDetail pet)
    {
        screen = owner;
        tabsController.tabBasic.SetSilently(true);
        // Called directly because the tab was set silently. It has to follow the assignment of
        // screen, or no view would be built.
        OnChangeTab();
        StartRefresh(pet);
        return Slide(0);
    }

    public IEnumerator Hide()
    {
        yield return Slide(AwayY);
        DestroyViews();
    }

    public void StartRefresh(PetDetail pet)
    {
        // Being shown here is enough for a pet to lose its new mark.
        pet.isNew = false;
        // Pets that are not summoned and food have no skills tab.
        tabsController.tabSkills.Node.SetActive(pet.isSummoned && !IPetInfo.IsFood(pet.petType));
        statsController?.Refresh(pet);
        skillListController?.StartShow(pet);
    }

    public void OnChangeTab()
    {
        DestroyViews();
        if (screen == null)
            return;
        if (tabsController.tabBasic.IsOn)
        {
            statsController = pathStatsController.Create(viewObject.panelContents);
            statsController.StartShow(screen);
            return;
        }
        skillListController = pathSkillListController.Create(viewObject.panelContents);
        skillListController.callbackOnClickUpgradeSkill = screen.OnClickButtonUpgradeSkill;
        skillListController.callbackOnClickRerollSkill = screen.OnClickButtonRerollSkill;
        skillListController.StartShow(screen.petDetail);
    }

    private IEnumerator Slide(float y)
    {
        viewObject.panelMain.TweenAnchoredY(y, SlideSeconds);
        yield return Wait.Seconds(SlideSeconds);
    }

    /// <summary>
    /// The references are cleared together with the nodes, so that StartRefresh does not reach a
    /// destroyed view.
    /// </summary>
    private void DestroyViews()
    {
        viewObject.panelContents.ClearChildren();
        (statsController, skillListController) = (null, null);
    }
}
