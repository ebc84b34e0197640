/*
 * Drives the screen of one pet with a stack of back actions. Show picks the pet, pushes the action
 * that closes the screen and brings in the background, main and status views. Each upgrade button
 * pushes one more action and swaps the status panel for an upgrade panel. The close button and the
 * back key both pop the newest action, so they leave an upgrade first and the screen after it.
 * While the screen is enabled, PetUpgradeFinish redraws the main and status views.
 */
namespace Vortelin.Game;

/// <summary>The links of <see cref="UIPetDetail_Controller"/>.</summary>
public sealed record UIPetDetail_Panel(Button btnClose, Node panelUpgradeHolder);

/// <summary>The screen of one pet, or of a kind that may be summoned from its shards.</summary>
public sealed partial class UIPetDetail_Controller : PetScreen<PetDetailUIData>
{
    private const string BackKeyEntry = "UIPetDetail_Controller_OnClickButtonClose";
    private const string PreviewId = "this is a temporaryid";
    private const int SkillFoodEvolution = 5;
    private const float CloseSeconds = 0.4f;

    public required UIPetDetail_Panel viewObject;
    public required UIPetDetailMain_Controller mainController;
    public required UIPetDetailStatus_Controller statusController;
    public required UIPetDetailBackground_Controller backgroundController;
    public required ITemplate<UIPetDetailUpgrade_Leveling_Controller> pathLevelingController;
    public required ITemplate<UIPetDetailUpgrade_Evolution_Controller> pathEvolutionController;
    public required ITemplate<UIPetDetailUpgrade_Skillup_Controller> pathSkillupController;
    public required ITemplate<UIPetDetailUpgrade_SkillReroll_Controller> pathSkillRerollController;

    /// <summary>What the close button and the back key do, newest first.</summary>
    private readonly List<Action> listCallbackOnBack = [];

    /// <summary>
    /// Set in Show, before a mode can open, because an upgrade panel takes its pet from here when
    /// it is shown.
    /// </summary>
    public PetDetail petDetail { get; private set; } = new();

    /// <summary>The panel of the upgrade that has taken the status panel's place.</summary>
    public UIPetDetailUpgrade_Controller? upgradeController { get; private set; }

    /// <summary>A pet of a kind as it would be summoned. It belongs to nobody.</summary>
    public static PetDetail FakePetData(IPetInfo.PetType petType)
    {
        // A kind without info counts as rarity 1, and the clamp keeps the value between 1 and
        // PetData.levelEvolutionMax.
        var rarity = GameInformation.instance.GetPetInfo(petType)?.rarityValue ?? 1;
        var pet = new PetDetail(petType, PreviewId, Math.Clamp(rarity, 1, PetData.levelEvolutionMax));
        pet.isSummoned = false;
        // Skill food is previewed at evolution 5 and at the level cap of that evolution, not at
        // its starting level.
        return petType == IPetInfo.PetType.PetFoodSkill
            ? pet.AtLevel(PetData.LevelCap(SkillFoodEvolution), SkillFoodEvolution)
            : pet;
    }

    public void StartRefresh()
    {
        mainController.Refresh(petDetail);
        statusController.StartRefresh(petDetail);
    }

    public void OnClickButtonClose()
    {
        // The list is empty once the closing action has been taken, so further presses during the
        // hiding do nothing.
        if (listCallbackOnBack is not [var newest, ..])
            return;
        // Removed before it runs, so a second press can't run the same action again.
        listCallbackOnBack.RemoveAt(0);
        newest();
    }

    public void OnClickButtonFeed() => EnterMode(() => Create(pathLevelingController));

    public void OnClickButtonEvolve() => EnterMode(() => Create(pathEvolutionController));

    public void OnClickButtonUpgradeSkill(PassiveSkillDetail passiveSkillDetail)
    {
        if (!passiveSkillDetail.IsMaxLevel())
            EnterMode(() => Create(pathSkillupController).For(passiveSkillDetail));
    }

    public void OnClickButtonRerollSkill(PassiveSkillDetail passiveSkillDetail)
    {
        // Checked before the mode is entered, so the player never lands in a panel that has no
        // skill to offer.
        if (petDetail.SkillsInPlaceOf(passiveSkillDetail).Count == 0)
            PopupManager.Toast("PetScreen/NoSkillLeft");
        else
            EnterMode(() => Create(pathSkillRerollController).For(passiveSkillDetail));
    }

    protected override void OnEnable() =>
        EventSystemServiceStatic.AddListener(this, EventNames.PetUpgradeFinish, StartRefresh);

    protected override void OnDisable() =>
        EventSystemServiceStatic.RemoveListener(this, EventNames.PetUpgradeFinish, StartRefresh);

    protected override IEnumerator Show()
    {
        // A tap on a shard passes only the kind, and the screen then shows a preview that nobody
        // owns.
        petDetail = _uiControllerData.petDetail ?? FakePetData(_uiControllerData.petType);
        PressBackKeyController.instance.RegisterCallback(BackKeyEntry, OnClickButtonClose);
        // The first action pushed. Upgrades insert theirs in front of it, so it is the last to be
        // reached.
        listCallbackOnBack.Insert(0, () => StartRoutine(ScreenOverlayCanvasManager.During(Hide())));
        viewObject.btnClose.Node.TweenScale(1, CloseSeconds).From(Vector2.Zero);
        backgroundController.StartShow(petDetail);
        mainController.StartShow(petDetail);
        yield return statusController.Show(this, petDetail);
    }

    private IEnumerator Hide()
    {
        PressBackKeyController.instance.RemoveCallback(BackKeyEntry);
        viewObject.btnClose.Node.TweenScale(0, CloseSeconds);
        mainController.Hide();
        // Runs beside the other animations; the wait below alone decides when the screen goes,
        // after the 0.4 seconds the button takes to shrink.
        StartRoutine(statusController.Hide());
        yield return Wait.Seconds(CloseSeconds);

        // Gone before anyone hears of it, since what opens next may be this screen again.
        Node.Destroy();
        // The pet list sets this when it was opened outside the hub's stack, to bring itself back.
        _uiControllerData.onClose?.Invoke();
        _uiControllerData.ReportHidden();
    }

    /// <summary>
    /// Returns the concrete type, so that callers can go on to call For on the new panel.
    /// </summary>
    private T Create<T>(ITemplate<T> mode)
        where T : UIPetDetailUpgrade_Controller => mode.Create(viewObject.panelUpgradeHolder);

    /// <summary>
    /// Takes a factory instead of a panel, so that nothing is built until the status panel has
    /// gone.
    /// </summary>
    private void EnterMode(Func<UIPetDetailUpgrade_Controller> create)
    {
        var entering = StartRoutine(ScreenOverlayCanvasManager.During(ShowMode(create)));
        listCallbackOnBack.Insert(
            0,
            () =>
            {
                // Without this stop, an action run while the status panel is still hiding would
                // let ShowMode create its panel after HideMode had cleared up. In that case
                // upgradeController is still null, hence the null check there.
                entering.Stop();
                StartRoutine(ScreenOverlayCanvasManager.During(HideMode()));
            }
        );
    }

    private IEnumerator ShowMode(Func<UIPetDetailUpgrade_Controller> create)
    {
        yield return statusController.Hide();
        upgradeController = create();
        yield return upgradeController.Show(this);
    }

    private IEnumerator HideMode()
    {
        upgradeController?.Node.Destroy();
        upgradeController = null;
        mainController.Refresh(petDetail);
        mainController.SetCloseUp(false);
        yield return statusController.Show(this, petDetail);
    }
}
