using static Vortelin.Game.MissionInfomation;

namespace Vortelin.Game;

/// <summary>The links that every pet upgrade has.</summary>
public sealed class PetUpgradeFrame
{
    public required UIPetScrollViewController scrollviewController;
    public required UIPetSelectionListController petSelectionController;
    public required CanvasGroup canvasGroup;
    public required UiRect panelMain;
    public required Label textUpgradeGuide;
    public required Button buttonAccept;
}

/// <summary>
/// An upgrade that costs gold and other pets. The player moves pets from a grid into slots, sees after every change
/// what that would give, and accepts.
/// </summary>
public abstract class UIPetDetailUpgrade_Controller : Component
{
    private const float AwayY = -1024;
    private const float ShowSeconds = 0.2f;
    private const float ResizeSeconds = 0.4f;
    private const float PulseSeconds = 0.4f;

    public required PetUpgradeFrame frame;

    private float fullHeight;

    public PetDetail petDetail { get; private set; } = new();

    /// <summary>The pets that may still be chosen, the strongest first.</summary>
    public List<PetDetail> listPetDetail { get; private set; } = [];

    protected static PlayerData Player => DataManager.Instance.playerData;

    protected List<PetDetail> Selected => frame.petSelectionController.listPetSelected;

    protected virtual int SlotCount => 1;

    protected virtual bool TakesMore => !frame.petSelectionController.IsFull;

    /// <summary>Whether a tap on an empty cell is answered with a hint.</summary>
    protected virtual bool ExplainsEmptyCells => false;

    /// <summary>Whether the accept button is live.</summary>
    protected abstract bool CanAccept { get; }

    protected abstract int Price { get; }

    protected static PetData Pets => DataManager.Instance.petData;

    private static UIPetDetailMain_Controller? MainView => UIPetDetail_Manager.instance.controller?.mainController;

    public virtual IEnumerator Show(UIPetDetail_Controller screen)
    {
        petDetail = screen.petDetail;
        fullHeight = frame.panelMain.Height;
        var slots = frame.petSelectionController;
        (slots.petDetailMain, slots.maxAmount, slots.callbackOnClickPet) = (petDetail, SlotCount, StartRemovePet);
        frame.scrollviewController.callbackOnClickPet = StartAddPet;
        RefreshChoice();

        frame.canvasGroup.TweenAlpha(1, ShowSeconds).From(0);
        frame.panelMain.TweenAnchoredY(0, ShowSeconds).From(AwayY);
        frame.textUpgradeGuide.TweenAlpha(0.75f, PulseSeconds).Yoyo();
        frame.scrollviewController.StartShow(listPetDetail, showExpandButton: false);
        yield return Wait.Seconds(ShowSeconds);
    }

    public void StartAddPet(PetDetail? pet)
    {
        if (pet == null)
        {
            if (ExplainsEmptyCells)
                PopupManager.Toast("MountPetDetail/Please select Riroravu to sacrifice");
        }
        else if (!TakesMore)
            PopupManager.Toast("MountPetDetail/Can not sacrifice more Riroravu");
        else if (listPetDetail.Contains(pet))
        {
            Selected.Add(pet);
            StartRefresh();
        }
    }

    public void StartRemovePet(PetDetail? pet)
    {
        if (pet != null && Selected.Remove(pet))
            StartRefresh();
    }

    public void StartRefresh()
    {
        RefreshChoice();
        frame.scrollviewController.StartChange(listPetDetail, showExpandButton: false);
    }

    public void RefreshButtonSubmit() => frame.buttonAccept.Interactable = CanAccept;

    public void OnClickButtonSubmit()
    {
        if (Player.gold < Price)
            PromptForGold();
        else
            StartRoutine(ScreenOverlayCanvasManager.During(Submit()));
    }

    /// <summary>Says why the accept button is off.</summary>
    public virtual void OnClickButtonSubmitDisabled()
    {
        if (TakesMore)
            PopupManager.Toast("MountPetDetail/Please select Riroravu to sacrifice");
    }

    protected static void ShowError(WSError? error) => PopupManager.ShowError(MessageOf(error));

    protected static string MessageOf(WSError? error) => error?.message ?? Loc.Get("PetScreen/UpgradeFailed");

    protected static void CountForMissions(MissionValueType type, int amount = 1) =>
        DataManager.Instance.missionData.AddValueToOrderedMission(type, amount);

    protected static void StartUpgradeEffect()
    {
        AudioManager.PlaySound(DataAudioList.Instance.listAudioInUi.sfxSkillUpgrade);
        MainView?.PlayUpgrade();
    }

    /// <summary>The flash, and a moment to admire the result.</summary>
    protected static IEnumerator UpgradeEffect()
    {
        StartUpgradeEffect();
        yield return Wait.Seconds(4 * GrowthEffects.FlashSeconds);
    }

    /// <summary>The mode's own condition for a material.</summary>
    protected virtual bool Accepts(PetDetail pet) => true;

    /// <summary>Works out what the chosen pets would give, and shows that.</summary>
    protected abstract void StartCheckResult();

    /// <summary>Carries the upgrade out and plays it. Input is blocked meanwhile.</summary>
    protected abstract IEnumerator Submit();

    protected void PromptForGold() => ApplicationManager.instance.PromptForBuyGold(Price, OnCloseCashShop);

    /// <summary>Puts the means of choosing away and shrinks the panel to what is left.</summary>
    protected IEnumerator Fold(float height)
    {
        frame.scrollviewController.Hide();
        frame.textUpgradeGuide.Node.SetActive(false);
        frame.buttonAccept.Node.SetActive(false);
        return Resize(height);
    }

    /// <summary>Returns to choosing, with empty slots.</summary>
    protected IEnumerator Unfold()
    {
        frame.textUpgradeGuide.Node.SetActive(true);
        frame.buttonAccept.Node.SetActive(true);
        Selected.Clear();
        StartRefresh();
        return Resize(fullHeight);
    }

    protected IEnumerator Resize(float height)
    {
        yield return frame.panelMain.TweenHeight(height, ResizeSeconds).WaitForEnd();
    }

    /// <summary>Shows the price being paid: the gold leaves the counter and the chosen pets fly into the main one.</summary>
    protected IEnumerator Sacrifice()
    {
        MainMenuScreenController.instance.UpdateCashValue();
        if (MainView is { } view)
            yield return frame.petSelectionController.SacrificePet(view);
    }

    private void OnCloseCashShop()
    {
        // The prompt can lead to the shop, which closes this screen.
        if (this != null)
            StartRefresh();
    }

    private void RefreshChoice()
    {
        listPetDetail =
        [
            .. Pets
                .listPetDetail.Except(Selected)
                .Where(pet => pet != petDetail && !pet.isLocked && !Pets.IsInBattleSlot(pet) && Accepts(pet))
                .OrderByDescending(pet => pet.levelEvolution)
                .ThenByDescending(pet => pet.level),
        ];
        frame.petSelectionController.StartRefresh();
        StartCheckResult();
        RefreshButtonSubmit();
    }
}
