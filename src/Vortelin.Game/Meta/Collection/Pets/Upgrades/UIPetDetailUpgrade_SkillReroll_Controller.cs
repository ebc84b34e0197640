/*
 * Replaces one passive skill of the pet and plays the draw of the new one. For must come before
 * Show, which looks up the skill's place in the pet's list to frame its slot. StartCheckResult
 * asks for no estimate: it fills in the price, the present icon and the candidates, while
 * CanAccept looks at gold and selection alone. Submit sends the request and polls for the answer,
 * and on success Reveal spins _rerollCell, flies its picture onto _baseCell and replays the row of
 * skills.
 */
namespace Vortelin.Game;

/// <summary>Swaps one skill for a random one that the pet lacks, for gold and a pet of the same stars.</summary>
public sealed class UIPetDetailUpgrade_SkillReroll_Controller : UIPetDetailUpgrade_Controller
{
    private const float FoldedHeight = 560;

    public required Label textUpgradeCost;
    public required UISkillRerollCell _baseCell;
    public required UISkillRerollCell _rerollCell;
    public required UIPetDetailUpgrade_SkillRerollEstimate_Controller skillsController;

    /// <summary>Those that may take the skill's place.</summary>
    public required UIEstimateControllerSkills possibleSkills;

    /// <summary>
    /// An empty detail stands here until For sets the skill, so it can be read without a null
    /// check.
    /// </summary>
    public PassiveSkillDetail PassiveSkill { get; private set; } = new();

    /// <summary>
    /// Too little gold disables the button here, so it has to be refreshed when the gold changes;
    /// OnEnable subscribes to CashValueUpdated for that.
    /// </summary>
    protected override bool CanAccept => Player.gold >= Price && Selected.Count > 0;

    protected override int Price => PetData.GoldNeedToRerollPassiveSkill();

    /// <summary>
    /// Gives -1 when the pet's list doesn't hold PassiveSkill. Reveal reads it after the reroll and
    /// passes it on as a slot index, so it relies on the same entry still being in the list.
    /// </summary>
    private int SkillIndex => petDetail.passiveSkills.IndexOf(PassiveSkill);

    public UIPetDetailUpgrade_SkillReroll_Controller For(PassiveSkillDetail skill)
    {
        PassiveSkill = skill;
        return this;
    }

    /// <summary>
    /// Has no yield of its own, so the row is set up as soon as Show is called, not when the
    /// returned routine first runs.
    /// </summary>
    public override IEnumerator Show(UIPetDetail_Controller screen)
    {
        skillsController.StartShow(screen.petDetail, screen.petDetail.passiveSkills.IndexOf(PassiveSkill));
        return base.Show(screen);
    }

    public void StartChangeLockStatus(int index)
    {
        skillsController.StartChangeLockStatus(index);
        RefreshButtonSubmit();
    }

    public override void OnClickButtonSubmitDisabled()
    {
        // With no candidate left, neither gold nor a pet would help, so this case returns first.
        // The other two are tested separately, and a player who lacks both gets the gold prompt
        // and the toast.
        if (petDetail.SkillsInPlaceOf(PassiveSkill).Count == 0)
        {
            PopupManager.Toast("PetScreen/NoSkillLeft");
            return;
        }
        if (Player.gold < Price)
            PromptForGold();
        if (Selected.Count == 0)
            PopupManager.Toast("Need pet to fuse");
    }

    // Gold can be bought through the top bar at any time.
    protected override void OnEnable() => MainMenuScreenController.Current?.CashValueUpdated += RefreshButtonSubmit;

    protected override void OnDisable() => MainMenuScreenController.Current?.CashValueUpdated -= RefreshButtonSubmit;

    /// <summary>
    /// Food is turned away even when its stars match.
    /// </summary>
    protected override bool Accepts(PetDetail pet) =>
        pet.levelEvolution == petDetail.levelEvolution && !IPetInfo.IsFood(pet.petType);

    protected override void StartCheckResult()
    {
        textUpgradeCost.Text = $"{Price:N0}";
        _baseCell.SetData(PassiveSkill.myType);
        possibleSkills.Show(petDetail.SkillsInPlaceOf(PassiveSkill));
    }

    protected override IEnumerator Submit()
    {
        RerollPassiveSkillPetResult? result = null;
        List<IPassiveSkillInfo.Type> poolRandom = [];
        // Takes the first selected pet, so it needs a selection that isn't empty, which CanAccept
        // asks for. The callback sets result and poolRandom together, so the pool is ready when
        // the loop below ends.
        petDetail.RerollPassiveSkill(
            PassiveSkill,
            Selected[0],
            (answer, pool) => (result, poolRandom) = (answer, pool)
        );
        while (result == null)
            yield return null;
        if (result.status == RerollPassiveSkillPetResult.Status.NoSkillLeftToLearn)
            PopupManager.Toast("PetScreen/NoSkillLeft");
        else if (result.status != RerollPassiveSkillPetResult.Status.Successful)
            ShowError(result.error);
        else
            yield return Reveal(poolRandom, result.skillType);
    }

    private IEnumerator Reveal(List<IPassiveSkillInfo.Type> poolRandom, IPassiveSkillInfo.Type skillType)
    {
        yield return Fold(FoldedHeight);
        yield return Sacrifice();
        yield return _rerollCell.RerollSkillAnimation(poolRandom, skillType);
        // The flying cell empties itself on landing, so _baseCell takes over the skill right
        // afterwards.
        yield return _rerollCell.TweenImageToPosistion(_baseCell.MyIcon.Node.Position);
        _baseCell.SetData(skillType);
        // Started before the effect and awaited after it, so the two run side by side and Unfold
        // waits for the longer one.
        var replay = skillsController.StartShowUpgradeResult(SkillIndex);
        yield return UpgradeEffect();
        yield return replay;
        yield return Unfold();
    }
}
