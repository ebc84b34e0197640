/*
 * Fills the basic tab of the pet screen from a PetDetail. StartShow connects the buttons to the
 * screen's click handlers and then calls Refresh, which may be repeated whenever the pet changes.
 * Refresh always updates growth and attack, then shows either the buttons for an owned pet or the
 * summon button with its price and shards, depending on isSummoned.
 */
namespace Vortelin.Game;

/// <summary>The buttons for a pet that the player owns.</summary>
public sealed class UIPetDetailStatusButtons_Panel : Component
{
    public required Button buttonEquip;
    public required Button buttonUseLeft;
    public required Button buttonUseRight;
    public required Button buttonRemove;
    public required Button buttonSell;
    public required Button buttonLock;
}

/// <summary>The basic tab of the pet screen: level, attack, and what can be done with the pet.</summary>
public sealed class UIPetDetailStatusStats_Controller : Component
{
    private const float FadeSeconds = 0.2f;

    public required CanvasGroup canvasGroup;
    public required UIBasicSkillController basicSkillController;
    public required UIMountProgessController levelController;
    public required UIParameterController mainStatController;
    public required UIPetDetailStatusButtons_Panel buttonsController;
    public required Button buttonFeed;
    public required Button buttonEvolve;
    public required ShowPopUpIfButtonIsDisable buttonFeedPopUpController;
    public required ShowPopUpIfButtonIsDisable buttonEvolvePopUpController;
    public required Button buttonSummon;
    public required Label txtSummonPrice;
    public required Label txtShards;
    public required Label textLock;

    private static PetData Pets => DataManager.Instance.petData;

    /// <summary>
    /// Call this once for each view: the handlers are added with +=, so a second call would make
    /// one click act twice. UIPetDetailStatus_Controller creates a new view each time the tab
    /// opens.
    /// </summary>
    public void StartShow(UIPetDetail_Controller screen)
    {
        var buttons = buttonsController;
        buttonFeed.Clicked += screen.OnClickButtonFeed;
        buttonEvolve.Clicked += screen.OnClickButtonEvolve;
        buttonSummon.Clicked += screen.OnClickButtonSummon;
        buttons.buttonRemove.Clicked += screen.OnClickButtonRemove;
        buttons.buttonSell.Clicked += screen.OnClickButtonSell;
        buttons.buttonLock.Clicked += screen.OnClickButtonLock;
        buttons.buttonEquip.Clicked += () => screen.OnClickButtonUsePet(UIPetDetail_Controller.AnySlot);
        buttons.buttonUseLeft.Clicked += () => screen.OnClickButtonUsePet(UIPetDetail_Controller.LeftSlot);
        buttons.buttonUseRight.Clicked += () => screen.OnClickButtonUsePet(UIPetDetail_Controller.RightSlot);
        Refresh(screen.petDetail);
        canvasGroup.TweenAlpha(1, FadeSeconds).From(0);
    }

    public void Refresh(PetDetail pet)
    {
        RefreshGrowth(pet);
        RefreshAttack(pet);
        buttonsController.Node.SetActive(pet.isSummoned);
        buttonSummon.Node.SetActive(!pet.isSummoned);
        if (pet.isSummoned)
            RefreshButtons(pet);
        else
            RefreshSummon(pet.myInfo);
    }

    /// <summary>
    /// Feeding and evolving exclude each other. A summoned pet at level 12 of 20 can be fed but not
    /// evolved; at 20 of 20 it can no longer be fed, and can evolve if it has an evolution left and
    /// is not food.
    /// </summary>
    private void RefreshGrowth(PetDetail pet)
    {
        var isCapped = pet.level == pet.levelCap;
        var hasEvolutionLeft = pet.levelEvolution < pet.levelEvolutionMax;
        var isFood = IPetInfo.IsFood(pet.petType);
        buttonFeed.Interactable = pet.isSummoned && !isCapped;
        buttonEvolve.Interactable = pet.isSummoned && isCapped && hasEvolutionLeft && !isFood;
        // The messages tell why a button is disabled: a capped pet must evolve before it is fed,
        // one below its cap must be fed before it evolves, and one without evolutions left gets
        // the final pair. Food is tested first, because it cannot evolve at any level. For a pet
        // that is not summoned the pop-ups are off, since none of these reasons applies.
        buttonFeedPopUpController.Enabled = buttonEvolvePopUpController.Enabled = pet.isSummoned;
        (buttonFeedPopUpController.message, buttonEvolvePopUpController.message) =
            isFood ? ("PetScreen/IsFood", "PetScreen/IsFood")
            : hasEvolutionLeft ? ("PetScreen/EvolveFirst", "PetScreen/FeedFirst")
            : ("PetScreen/FullyGrown", "PetScreen/NoEvolution");
        levelController.textQuantity.Text = $"{pet.level}/{pet.levelCap}";
        levelController.imageValue.fillAmount = PetLook.ExpShareOf(pet);
    }

    private void RefreshAttack(PetDetail pet)
    {
        var attack = pet.myInfo.basicAttackInfo;
        basicSkillController.Show(attack.sprite, attack.myName, attack.description);

        var stat = pet.myInfo.MainStat(pet.levelEvolution, pet.level);
        mainStatController.textLabel.Text = $"{stat.myName} : ";
        mainStatController.textValue.Text = stat.value;
    }

    private void RefreshButtons(PetDetail pet)
    {
        var buttons = buttonsController;
        var isInUse = Pets.IsInBattleSlot(pet);
        // The value "1" gives a single equip button, which sends AnySlot. Any other value gives
        // the left and right buttons, so that the player picks the side.
        var choosesSlotItself = FirebaseInit.GetValueRemoteConfig(RemoteKeys.enable_new_ux_equip_pet) == "1";
        buttons.buttonRemove.Node.SetActive(isInUse);
        buttons.buttonEquip.Node.SetActive(!isInUse && choosesSlotItself);
        buttons.buttonUseLeft.Node.SetActive(!isInUse && !choosesSlotItself);
        buttons.buttonUseRight.Node.SetActive(!isInUse && !choosesSlotItself);
        // Food cannot be taken into battle. All three buttons are set, including hidden ones, so
        // the result does not depend on which layout is in use.
        foreach (var use in new[] { buttons.buttonEquip, buttons.buttonUseLeft, buttons.buttonUseRight })
            use.Interactable = !IPetInfo.IsFood(pet.petType);
        // A pet in a battle slot must be removed, and a locked one unlocked, before it can be
        // sold.
        buttons.buttonSell.Interactable = !isInUse && !pet.isLocked;
        // The text names what a click will do, not the present state.
        textLock.Key = pet.isLocked ? "MountPetDetail/UnLock" : "MountPetDetail/Lock";
    }

    private void RefreshSummon(IPetInfo kind)
    {
        // A kind without a shard record counts as 0 shards. With 30 shards of 50 required the
        // button is disabled and its highlight hidden. Gold is not checked here:
        // OnClickButtonSummon does that and offers to buy more.
        var shards = Pets.ShardsOf(kind.petType)?.quantity ?? 0;
        buttonSummon.Interactable = shards >= kind.shardRequired;
        HighlighterManager.StartSetVisible(buttonSummon.Image, buttonSummon.Interactable);
        txtSummonPrice.Text = $"{kind.summonPrice:N0}";
        txtShards.Text = Loc.Format("PetScreen/ShardCount", shards, kind.shardRequired);
    }
}
