/*
 * Swaps the player's team for a partner's in mid-battle, and back again. SetDataForPartner picks
 * the partner, after the install has cleared the last one, and CallPartner then stops time, builds
 * the new mount and pets, makes them current and hides the panel. The panel's callback starts
 * FlyPartnerIn, which sets hasCalledPartner, and CallPartner waits for that flag before it brings
 * the time scale back. The player's own mount and pets stay in the temp fields until
 * SetUpCallBackCurrentTeam restores them.
 */
namespace Vortelin.Game;

public partial class PlayerManager
{
    public const float NoPartnerTimeLimit = -1;

    private const float PauseBeforeBuilding = 0.1f;
    private const float AnnouncementTime = 1;
    private const float ArrivalTimeScale = 0.3f;
    private const float ArrivalRecovery = 0.5f;
    private const float ArrivalBlastDelay = 0.5f;

    public PartnerInfo? partnerInfo;

    /// <summary>How many seconds a partner stays, or <see cref="NoPartnerTimeLimit"/>.</summary>
    public float timePartnerActive;
    public bool hasCalledPartner;
    public IMountController? mountOfParntnerController;
    public Dictionary<int, IPetController> petsOfPartnerController = [];

    /// <summary>The player's own mount, while the partner's flies.</summary>
    public IMountController? tempMountController;

    /// <summary>The player's own pets, while the partner's fly.</summary>
    public Dictionary<int, IPetController> tempPetControllers = [];

    public bool havePartner => partnerInfo != null;

    /// <summary>Describes the partner's team for error reports.</summary>
    public string myPartnerInfo { get; private set; } = "";

    /// <summary>
    /// 20 seconds with 25 percent become 25. The no-limit value must pass unscaled: at 50 percent,
    /// -1 would turn into -1.5, no longer match NoPartnerTimeLimit, and start a timer in
    /// FlyPartnerIn.
    /// </summary>
    public static float PartnerTimeWithBonus(float time, float percent) =>
        time == NoPartnerTimeLimit || percent <= 0 ? time : time + time * percent / 100;

    public void SetDataForPartner(PartnerInfo? partnerInfo) => this.partnerInfo = partnerInfo;

    /// <summary>Announces the partner with time stopped, builds that team meanwhile, and flies it in.</summary>
    public Routine InitAndCallPartner() => StartRoutine(CallPartner());

    /// <summary>
    /// Runs after the switch, so GetMount looks at the partner's mount here. Returns null and
    /// starts nothing if that mount is inactive, no partner is set, or one has been called already.
    /// </summary>
    public Routine? SetUpCallPartnerTeam() =>
        GetMount() == null || hasCalledPartner || !havePartner ? null : StartRoutine(FlyPartnerIn());

    /// <summary>Makes the player's own team the current one again.</summary>
    public void SetUpCallBackCurrentTeam()
    {
        if (GetMount() is not { } partner)
            return;

        partner.Position = startPos;
        // Must come before the fields are switched back: RemoveCountdown finds a ring by whether
        // the current mount is a partner's, and would otherwise look among the player's own loans.
        foreach (var (slot, pet) in dictPetControllers)
        {
            pet.JumpToSlot();
            RemoveCountdown(slot, pet);
        }
        mountController = tempMountController;
        dictPetControllers = tempPetControllers;
    }

    private void PrepareForPartner()
    {
        partnerInfo = null;
        hasCalledPartner = false;
        var eventBonus = Battle.eventManager.myData?.percentTimePartnerActiveBonus ?? 0;
        timePartnerActive = PartnerTimeWithBonus(Mode.timePartnerActive, eventBonus);
    }

    private IEnumerator CallPartner()
    {
        // A partner whose mount is missing or unreadable ends the call before the battle's state
        // or time is touched.
        if (partnerInfo is not { mountDetail: { } record } partner)
            yield break;

        Battle.currentSubState = GamePlayManager.SubState.changeMount;
        yield return Wait.Until(() => Battle.shakeController.state == ShakeController.State.none);
        yield return null;
        yield return AnnouncePartner();

        var mount = InitMountOfPartner(partner, record);
        yield return null;
        InitPetOfPartner(partner, mount);
        yield return null;
        SwitchToPartnerTeam(mount);
        // Counted in real seconds because the time scale is still 0.
        yield return Wait.RealSeconds(AnnouncementTime);

        Time.Scale = ArrivalTimeScale;
        Battle.panelPartnerAppear.Hide(false, () => SetUpCallPartnerTeam());
        // Ends once FlyPartnerIn has started the flight, so the slow motion lasts until then.
        yield return Wait.Until(() => hasCalledPartner);

        var time = Battle.timeScaleManager;
        time.StopTweenTimeScale();
        time.TweenTimeScale(Time.Scale, time.currenTimeScale, ArrivalRecovery, null);
        Battle.currentSubState = GamePlayManager.SubState.none;
    }

    private static IEnumerator AnnouncePartner()
    {
        var isShown = false;
        Battle.panelPartnerAppear.Show(false, () => isShown = true);
        yield return Wait.Until(() => isShown);
        // A tween still running could overwrite the 0 set next.
        Battle.timeScaleManager.StopTweenTimeScale();
        Time.Scale = 0;
        yield return Wait.RealSeconds(PauseBeforeBuilding);
    }

    private IMountController InitMountOfPartner(PartnerInfo partner, MountDetail record)
    {
        var mount = mountOfParntnerController = CreateMount(record);
        mount.InstallForPartner(record);
        if (Mode.canAttack)
        {
            mount.InstallPassiveSkill();
            mount.InstallMyEquipment(partner.weaponData, partner.hatData, partner.jewelData);
        }

        return mount;
    }

    private void InitPetOfPartner(PartnerInfo partner, IMountController mount)
    {
        // A new dictionary each time, since SwitchToPartnerTeam makes this very object the current
        // dictPetControllers. Slots without a pet get no entry.
        petsOfPartnerController = [];
        if (!Mode.canSummonMyPets)
            return;

        for (var slot = LeftSlot; slot <= RightSlot; slot++)
        {
            if (partner.PetIn(slot) is not { } record)
                continue;

            var pet = petsOfPartnerController[slot] = CreatePet(TemplateOf(record.GetCurrentModelInfo()), mount, slot);
            pet.InstallForPartner(record, mount);
            pet.SetObjectToFollow(SlotOf(mount, slot));
            mount.AddToMyListPet(pet, false);
            if (Mode.canAttack)
                pet.InstallPassiveSkill();
        }
    }

    private void SwitchToPartnerTeam(IMountController mount)
    {
        (tempMountController, tempPetControllers) = (mountController, dictPetControllers);
        (mountController, dictPetControllers) = (mount, petsOfPartnerController);
        mount.SetBeforeAppearingForPartner();
        foreach (var pet in dictPetControllers.Values)
            pet.SetBeforeAppearingForPartner();
        // Has to follow the swap, because the guns go to whatever is in dictPetControllers. Before
        // it, the player's own pets would be armed again and have the partner mount's bonuses
        // added to theirs.
        if (Mode.canAttack)
            InstallGunsAndActiveSkill(mount);
        myPartnerInfo += DescribeTeam(mount);
    }

    private IEnumerator FlyPartnerIn()
    {
        yield return null;
        if (mountController is not { } mount)
            yield break;

        FlyIn(
            mount,
            () =>
            {
                if (Mode.canBurningLife)
                    Battle.BurningLife(mount);
                // Set on arrival, so the intro doesn't use up the partner's time.
                if (timePartnerActive != NoPartnerTimeLimit)
                    mount.SetUpPartnerAutoDestroy(timePartnerActive);
            }
        );
        // Set as soon as the flight is under way, without waiting for the arrival callback above.
        hasCalledPartner = true;
    }

    /// <summary>Brings a mount into a battle under way: a blast clears the field, and it blinks for a while.</summary>
    private void FlyIn(IMountController mount, Action? onArrived = null)
    {
        mount.SetUpExplodeWhenRevive(ArrivalBlastDelay);
        mount.SetUpIntro(() =>
        {
            mount.SetUpFly();
            // Reads the pets when the intro ends, not when it starts, so a pet lent meanwhile,
            // which SpawnNewPetInBattle doesn't launch before the mount flies, sets off here too.
            foreach (var pet in dictPetControllers.Values)
                pet.SetUpFly();
            mount.SetImmortalAndEffect();
            onArrived?.Invoke();
        });
    }
}
