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

    /// <summary>The pets that may still be chosen: the cheapest first, and last what had better be kept.</summary>
    public List<PetDetail> listPetDetail { get; private set; } = [];

    protected static PlayerData Player => DataManager.Instance.playerData;

    protected List<PetDetail> Selected => frame.petSelectionController.listPetSelected;

    protected virtual int SlotCount => 1;

    protected virtual bool TakesMore => !frame.petSelectionController.IsFull;

    /// <summary>Whether a material may have any number of stars, so that one of five was hardly meant.</summary>
    protected virtual bool TakesAnyStars => false;

    /// <summary>Whether a tap on an empty cell is answered with a hint.</summary>
    protected virtual bool ExplainsEmptyCells => false;

    /// <summary>Whether the accept button is live.</summary>
    protected abstract bool CanAccept { get; }

    protected abstract int Price { get; }

    protected static PetData Pets => DataManager.Instance.petData;

    private int PlainStars => Math.Max(petDetail.levelEvolution, Pets.LeastStarsInTheTeam);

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
        else if (Selected.FindAll(pet => IsTooGood(pet) && !Pets.HasOutgrown(pet)) is { Count: > 0 } pets)
            PopupManager.ConfirmUsingUp(pets.ConvertAll(pet => pet.myInfo.petName), () => SubmitUnlessNeeded(pets));
        else
            SubmitUnlessNeeded([]);
    }

    /// <summary>Says why the accept button is off.</summary>
    public virtual void OnClickButtonSubmitDisabled()
    {
        if (TakesMore)
            PopupManager.Toast("MountPetDetail/Please select Riroravu to sacrifice");
    }

    /// <summary>Pets of fewer stars are soon won again.</summary>
    protected static bool IsScarce(PetDetail pet) => pet.levelEvolution >= PetDetail.MostPlainStars;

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

    /// <summary>Whether a material is worth so much that the player may have picked it by mistake.</summary>
    protected virtual bool IsTooGood(PetDetail pet) =>
        pet.petType != IPetInfo.PetType.PetFoodExp
        && (
            TakesAnyStars
                ? Pets.WouldBetterTheTeam(pet, Selected)
                    || pet.IsWorthKeeping(Math.Min(PlainStars, PetDetail.MostPlainStars))
                : pet.IsWorthKeeping(petDetail.levelEvolution)
        );

    /// <summary>Whether a material will soon be needed for something better.</summary>
    protected virtual bool IsNeededElsewhere(PetDetail pet) => Pets.IsNeededToEvolve(pet, [.. Selected, petDetail]);

    /// <summary>The experience that is lost with a material. What loses least comes first.</summary>
    protected virtual int Waste(PetDetail pet) => petDetail.CalculateExpLeveling([pet]);

    /// <summary>Works out what the chosen pets would give, and shows that.</summary>
    protected abstract void StartCheckResult();

    /// <summary>Carries the upgrade out and plays it. Input is blocked meanwhile.</summary>
    protected abstract IEnumerator Submit();

    protected virtual void StartSubmit() => StartRoutine(ScreenOverlayCanvasManager.During(Submit()));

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

    /// <summary>A Glowbit that can't help this pet evolve is there to be eaten, the largest first.</summary>
    private int Worth(PetDetail pet) =>
        pet.petType == IPetInfo.PetType.PetFoodExp && pet.levelEvolution < petDetail.levelEvolution
            ? -pet.levelEvolution
            : pet.levelEvolution;

    private void SubmitUnlessNeeded(List<PetDetail> confirmed)
    {
        var peers = Selected.Except(confirmed).Count(pet => IsScarce(pet) && IsNeededElsewhere(pet));
        if (peers > 0)
            PopupManager.Confirm(Loc.Format("PetScreen/NeededToEvolve", peers), StartSubmit);
        else
            StartSubmit();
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
            .. Pets.Spares()
                .Except(Selected)
                .Where(pet => pet != petDetail && Accepts(pet))
                .OrderBy(pet => IsTooGood(pet) || IsNeededElsewhere(pet) ? pet.levelEvolution : 0)
                .ThenBy(Waste)
                .ThenBy(Worth)
                // A twin could raise a skill.
                .ThenBy(pet => pet.petType == petDetail.petType)
                .ThenBy(pet => pet.level),
        ];
        frame.petSelectionController.StartRefresh();
        StartCheckResult();
        RefreshButtonSubmit();
    }
}
