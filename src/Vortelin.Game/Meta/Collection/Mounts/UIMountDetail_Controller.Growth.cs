/*
 * Runs the operations that make a mount stronger. Each sends a request, waits for its answer
 * through PendingResult, and on success plays an effect, redraws and logs. Evolution and skill
 * upgrades have a panel of their own: MakeRoomForUpgradePanel clears the lower half and puts the
 * closing action at the front of the back list, and CloseUpgradePanel brings the lower half back
 * on the fitting tab. After a success the open panel is closed through OnClickButtonClose, just as
 * if the player had tapped it.
 */
namespace Vortelin.Game;

// Feeding, evolving and raising skills, and the two panels that take the status panel's place for it.
public sealed partial class UIMountDetail_Controller
{
    /// <summary>
    /// How long a feed or a skill upgrade holds back its redraw while the effect plays.
    /// </summary>
    private const float CelebrationSeconds = 0.8f;

    public required ITemplate<UIMountDetailUpgradeSkillup_Controller> assetUpgradeSkillup;
    public required ITemplate<UIMountDetailUpgradeEvolution_Controller> assetUpgradeEvolution;

    public UIMountDetailUpgradeSkillup_Controller? mountDetailSkillup
    {
        // CloseUpgradePanel destroys the panel without clearing this property. OrNull lets the
        // tests for null and the ??= see that it has gone.
        get => field.OrNull();
        private set;
    }

    public UIMountDetailUpgradeEvolution_Controller? mountDetailevolution
    {
        get => field.OrNull();
        private set;
    }

    public void OnClickButtonFeed() => StartFeed(isFakeService: false);

    /// <summary>Feeds without telling the service. No button does this at present.</summary>
    public void OnClickButtonFeedFake() => StartFeed(isFakeService: true);

    /// <summary>
    /// Takes over a feed's outcome as the service has it.
    /// The service of this device has nothing to correct, so nothing calls it at present.
    /// </summary>
    public void OnRefreshFeedMountResult(RefreshFeedMountResult result)
    {
        // Only a success overwrites the mount. The redraw and the hiding of the loading canvas
        // follow in either case, so that a failure does not leave the screen covered.
        if (result.status == RefreshFeedMountResult.Status.Successful)
            (mountDetail.exp, mountDetail.level) = (result.newExp, result.newLevel);
        StartRefresh();
        RefreshMenu();
        LoadingCanvas.Instance.Hide();
    }

    public void OnClickButtonCheckEvolve() => StartShowEvolutionController();

    public Routine StartShowEvolutionController() => StartBlocking(ShowEvolution());

    /// <summary>
    /// Meant to be run from the back list. Called directly, it would leave its entry there for the
    /// next tap on close.
    /// </summary>
    public void StartHideEvolutionController() => CloseUpgradePanel(mountDetailevolution, MountDetailUIData.StatsTab);

    public void OnEvolve() => StartEvolve();

    /// <summary>Evolves without checking; the evolution panel does that.</summary>
    public Routine StartEvolve() => StartBlocking(Evolve());

    /// <summary>The shop is a tab, so whatever this screen was opened from has to close too.</summary>
    public void StartPromtForBuySoulstone() =>
        PopupManager.OfferSoulStoneShop(
            mountDetail,
            () =>
                PressBackKeyController.instance.NavigateToHomeScreen(() =>
                    MainMenuScreenController.Current?.GoToScreen(ScreenID.ShopSoulstone)
                )
        );

    /// <summary>
    /// The lambda picks the StartShow overload for this kind of skill, so ShowSkillup can serve
    /// both kinds.
    /// </summary>
    public void OnClickButtonUpgradeActiveSkill(ActiveSkillDetail skillDetail) =>
        StartBlocking(ShowSkillup(panel => panel.StartShow(skillDetail)));

    public void OnClickButtonUpgradePassiveSkill(PassiveSkillDetail skillDetail) =>
        StartBlocking(ShowSkillup(panel => panel.StartShow(skillDetail)));

    public void OnUpgradeActiveSkill(ActiveSkillDetail activeSkill) => StartUpgradeActiveSkill(activeSkill);

    public void OnUpgradePassiveSkill(PassiveSkillDetail passiveSkill) => StartUpgradePassiveSkill(passiveSkill);

    public Routine StartUpgradeActiveSkill(ActiveSkillDetail skillDetail) =>
        StartBlocking(UpgradeSkill(skillDetail.myType, answer => mountDetail.UpgradeActiveSkill(skillDetail, answer)));

    public Routine StartUpgradePassiveSkill(PassiveSkillDetail skillDetail) =>
        StartBlocking(UpgradeSkill(skillDetail.myType, answer => mountDetail.UpgradePassiveSkill(skillDetail, answer)));

    /// <summary>
    /// A summon and an evolution count towards the same mission, one point each.
    /// </summary>
    private static void CountNewForm() =>
        DataManager.Instance.missionData.AddValueToOrderedMission(
            MissionInfomation.MissionValueType.SummonOrEvolveBrivel,
            1
        );

    /// <summary>
    /// Adds to the dictionary it is given, so callers pass a new one. Type and level are read at
    /// the time of the call, after the operation.
    /// </summary>
    private void LogGrowth(string eventName, Dictionary<string, object> details)
    {
        details["brivel_type"] = mountDetail.mountType;
        details["player_lv"] = Player.level;
        ApplicationManager.instance.LogEvent(eventName, details);
    }

    private void StartFeed(bool isFakeService)
    {
        // Does nothing when gold is short; the prompt to buy some comes from the button's handler
        // in the stats tab.
        if (Player.gold >= mountDetail.expLimit)
            StartBlocking(BehaviorFeed(isFakeService));
    }

    private IEnumerator BehaviorFeed(bool isFakeService)
    {
        // Taken before the request, because feeding changes the mount and the stats tab needs the
        // old values to show the way from them. The whole limit is fed at once: with a limit of
        // 200 the mount is asked to take 200.
        var (level, exp, expLimit) = (mountDetail.level, mountDetail.exp, mountDetail.expLimit);
        var result = new PendingResult<FeedMountResult>(answer => mountDetail.Feed(expLimit, answer, isFakeService));
        yield return result;
        if (result.Value.status != FeedMountResult.Status.Successful)
            yield break;

        GrowthEffects.PlayMunch(mountDetail);
        // The next feed has to wait, and the button shows that until the menu is refreshed.
        mountDetailStatus?.statsController?.buttonFeed.button.Interactable = false;
        yield return Celebrate(Sounds.sfxMountLevelUp);
        RefreshMenu();
        // Looked up again after the wait, since the player's tab may have changed; without the
        // stats tab the step is skipped.
        mountDetailStatus?.statsController?.Feed(level, exp, expLimit);
        LogGrowth("brivel_level_up", new() { ["level"] = mountDetail.level });
    }

    /// <summary>
    /// Sound and effect start at the call itself. The pause happens only if the caller yields the
    /// returned wait.
    /// </summary>
    private Wait Celebrate(string sound)
    {
        AudioManager.PlaySound(sound);
        mountDetailMain.StartPlayUpgradeEffect();
        return Wait.Seconds(CelebrationSeconds);
    }

    private IEnumerator ShowEvolution()
    {
        // The closing action is registered before the panel exists, and looks the panel up when it
        // runs.
        MakeRoomForUpgradePanel(StartHideEvolutionController);
        mountDetailevolution ??= assetUpgradeEvolution.Create(viewObject.panelUpgradeHolder);
        mountDetailevolution.callbackOnSubmit = OnEvolve;
        yield return mountDetailevolution.StartShow();
    }

    private IEnumerator Evolve()
    {
        var result = new PendingResult<EvolveMountResult>(mountDetail.Evolve);
        yield return result;
        switch (result.Value.status)
        {
            case EvolveMountResult.Status.Successful:
                // Counted and logged before the animation, as the evolution has already taken
                // place. The redraw waits until the animation is over.
                CountNewForm();
                LogGrowth("brivel_evolve", new() { ["star"] = result.Value.newLevelEvolution });
                yield return mountDetailMain.StartEvolve();
                StartRefresh();
                // With the panel open, the front of the back list is its own closing action.
                // Without it, the same call would run some other entry and could close the screen.
                if (mountDetailevolution != null)
                    OnClickButtonClose();
                break;
            case EvolveMountResult.Status.NotEnoughSoulStone:
                PopupManager.Toast("MountPetDetail/Not enough soulstones");
                break;
            case EvolveMountResult.Status.NotEnoughGold or EvolveMountResult.Status.NotEnoughDiamond:
                ApplicationManager.instance.PromptForBuyGold(mountDetail.goldNeedToEvolve);
                break;
            default:
                PopupManager.Instance.CreateToast("Unknow error occured");
                break;
        }
    }

    private IEnumerator ShowSkillup(Func<UIMountDetailUpgradeSkillup_Controller, Routine> show)
    {
        MakeRoomForUpgradePanel(() => CloseUpgradePanel(mountDetailSkillup, MountDetailUIData.SkillTab));
        // Gives the lower half time to move away before the panel comes up in its place.
        yield return Wait.Seconds(MoveSeconds);
        mountDetailSkillup ??= assetUpgradeSkillup.Create(viewObject.panelUpgradeHolder);
        mountDetailSkillup.callbackOnSubmitActiveSkill = OnUpgradeActiveSkill;
        mountDetailSkillup.callbackOnSubmitPassiveSkill = OnUpgradePassiveSkill;
        yield return show(mountDetailSkillup);
    }

    private IEnumerator UpgradeSkill(Enum skillType, Action<Action<UpgradeSkillMountResult>> request)
    {
        var result = new PendingResult<UpgradeSkillMountResult>(request);
        yield return result;
        // On failure the toast shows the bare name of the status, and the panel stays open for
        // another try.
        if (result.Value.status != UpgradeSkillMountResult.Status.Successful)
        {
            PopupManager.Instance.CreateToast($"{result.Value.status}");
            yield break;
        }

        yield return Celebrate(Sounds.sfxSkillUpgrade);
        StartRefresh();
        // The level logged is the one in the answer. The skill's type arrives as a plain Enum, so
        // that both kinds of skill fit.
        LogGrowth("brivel_skill_up", new() { ["level"] = result.Value.newLevel, ["skill_id"] = skillType });
        if (mountDetailSkillup != null)
            OnClickButtonClose();
    }

    private void MakeRoomForUpgradePanel(Action close)
    {
        // Goes to the front, so that the close button undoes the latest step first.
        // CloseUpgradePanel has to reverse the two calls below.
        listCallbackOnBack.Insert(0, close);
        mountDetailMain.StartHideSwitcher();
        HideLowerHalf();
    }

    private void CloseUpgradePanel(Component? panel, int tab)
    {
        // Takes null as well, so closing works even if the panel was never created. The entry in
        // the back list is not touched here; OnClickButtonClose has removed it by then.
        panel?.Node.Destroy();
        mountDetailMain.StartShowSwitcher();
        mountDetailEquipmentUsingList.StartShow();
        ShowStatus(tab);
    }
}
