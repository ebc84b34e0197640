namespace Vortelin.Game;

public partial class PlayerManager
{
    private const int CompassReach = 15;
    private static readonly Vector2 CountdownOffset = new(0, -0.62f);

    // By loan: a partner may borrow for a slot whose own team has a loan running as well.
    private readonly Dictionary<(bool IsPartners, int Slot), Routine> resetPetHandlers = [];
    private readonly Dictionary<(bool IsPartners, int Slot), CountdownCircleController> dictCountdownCircle = [];

    /// <summary>How many seconds a lent pet stays.</summary>
    private float timeToResetPet;
    private int lastReplaceSlot = RightSlot;
    private Routine? actionAsynCompassOfPet37;
    private Action<float>? onUpdateAsynCompassOfPet37;

    /// <summary>What a pet has gained so far, which passes to the next pet in its slot.</summary>
    private readonly record struct PetProgress(int Level, int Evolution, int PowerUps);

    /// <summary>Lends a pet for a while, in a free slot or else in each slot by turns.</summary>
    public void TakeNewPet(PetDetail petDetail)
    {
        try
        {
            var slot = ChooseSlotToLend();
            var progress = DismissPet(slot) ?? new PetProgress(1, 1, 0);
            if (SpawnNewPetInBattle(petDetail, progress, slot, isShowEffect: true) is not { } pet)
                return;

            SLog.Log(
                $"<######> SpawnNewPet => level: {pet.CurrentLevel} ; level evolution: {pet.CurrentLevelEvolution} ; powerUpCollect: {pet.PowerUpCollected}"
            );
            var loan = LoanIn(slot);
            var circle = dictCountdownCircle[loan] = Battle.SpawnCountdownCircle(timeToResetPet, pet.Node);
            circle.Node.LocalPosition = CountdownOffset;
            resetPetHandlers.GetValueOrDefault(loan)?.Stop();
            resetPetHandlers[loan] = StartRoutine(ResetToOriginalPet(loan));
        }
        catch (Exception failure)
        {
            Log.Exception(failure, $"Replace Pet error : {failure.Message}");
        }
    }

    /// <summary>
    /// Gives the mount the tutorial's two pets, without guns or skills as yet.
    /// Nothing in the game uses it at present.
    /// </summary>
    public void AddPetInTutorial(ITemplate leftPrefab, ITemplate rightPrefab, IPetInfo leftInfo, IPetInfo rightInfo)
    {
        mainPetLeftDetail = FixedTeams.TutorialPet(leftInfo, evolution: 1);
        mainPetRightDetail = FixedTeams.TutorialPet(rightInfo, evolution: 5);
        dictPetControllers = [];
        if (!Mode.canSummonMyPets || mountController is not { } mount)
            return;

        AddPet(CreatePet(leftPrefab, mount, LeftSlot), mainPetLeftDetail, mount, LeftSlot);
        AddPet(CreatePet(rightPrefab, mount, RightSlot), mainPetRightDetail, mount, RightSlot);
    }

    /// <summary>Reports a needle's angle at every physics step; one sweep serves all, so that they swing together.</summary>
    public Routine? RegistAsyncCompassOfPet37(Action<float> onUpdate)
    {
        onUpdateAsynCompassOfPet37 -= onUpdate;
        onUpdateAsynCompassOfPet37 += onUpdate;
        return actionAsynCompassOfPet37 == null ? actionAsynCompassOfPet37 = StartRoutine(SweepCompass()) : null;
    }

    /// <summary>Passes the mount's gifts on to a pet, and arms it.</summary>
    private static void InstallPetGun(IPetController pet, IMountController mount)
    {
        pet.parameterBonus.percentDamageBonus += mount.parameterBonus.percentDamageBonusBuffToPet;
        pet.parameterBonus.criticalChanceBonus += mount.parameterBonus.criticalChanceBonusBuffToPet;
        pet.parameterBonus.percentAtkSpeedBonus += mount.parameterBonus.percentAtkSpeedBonusBuffToPet;
        pet.InstallGun();
    }

    private static Node SlotOf(IMountController mount, int slot) => mount.GetSlotTransform(slot == LeftSlot);

    /// <summary>The pet that belongs in a slot of the team that is flying now.</summary>
    private PetDetail? OwnPetIn(int slot)
    {
        if (mountController is { isPartner: true })
            return partnerInfo?.PetIn(slot);
        return slot == LeftSlot ? mainPetLeftDetail : mainPetRightDetail;
    }

    private void SummonOwnPets(IMountController mount)
    {
        for (var slot = LeftSlot; slot <= RightSlot; slot++)
        {
            if (OwnPetIn(slot) is { } record)
                AddPet(SpawnPet(record, mount, slot), record, mount, slot);
        }
    }

    private IPetController SpawnPet(PetDetail record, IMountController mount, int slot) =>
        Pools
            .Other.SpawnNode(TemplateOf(record.GetCurrentModelInfo()), SlotOf(mount, slot).Position, Node, rotation: 0)
            .Require<IPetController>();

    private IPetController CreatePet(ITemplate template, IMountController mount, int slot) =>
        template.CreateNode(Node, SlotOf(mount, slot).Position).Require<IPetController>();

    private void AddPet(
        IPetController pet,
        PetDetail record,
        IMountController mount,
        int slot,
        bool isShowEffect = false
    )
    {
        if (mount.isPartner)
            pet.InstallForPartner(record, mount);
        else
            pet.Install(record, mount);
        pet.SetUpFollow(SlotOf(mount, slot));
        dictPetControllers[slot] = pet;
        mount.AddToMyListPet(pet, isShowEffect);
    }

    private void InstallPetSkills()
    {
        foreach (var pet in dictPetControllers.Values)
            pet.InstallPassiveSkill();
    }

    /// <summary>The loan that the team flying now has in a slot, if it has one.</summary>
    private (bool IsPartners, int Slot) LoanIn(int slot) => (mountController is { isPartner: true }, slot);

    private int ChooseSlotToLend()
    {
        if (dictPetControllers.Count < 2)
            return dictPetControllers.ContainsKey(LeftSlot) ? RightSlot : LeftSlot;
        return lastReplaceSlot = lastReplaceSlot == LeftSlot ? RightSlot : LeftSlot;
    }

    private PetProgress? DismissPet(int slot)
    {
        if (!dictPetControllers.Remove(slot, out var pet))
            return null;
        RemoveCountdown(slot, pet);

        var progress = new PetProgress(pet.CurrentLevel, pet.CurrentLevelEvolution, pet.PowerUpCollected);
        pet.SelfDestruction();
        mountController?.RemoveFromMyListPet(pet);
        return progress;
    }

    /// <summary>Takes the ring off a pet that is leaving, since the next one may be the same object.</summary>
    private void RemoveCountdown(int slot, IPetController pet)
    {
        if (dictCountdownCircle.Remove(LoanIn(slot), out var circle) && circle.Node.IsWithin(pet.Node))
            circle.SelfDestruction();
    }

    private IPetController? SpawnNewPetInBattle(PetDetail record, PetProgress progress, int slot, bool isShowEffect)
    {
        if (mountController is not { } mount)
            return null;

        // A pet that circles the mount leaves its slot wherever it had got to.
        SlotOf(mount, slot).Parent?.LocalRotation = 0;

        var standIn = record.AtLevel(progress.Level, progress.Evolution);
        var pet = SpawnPet(standIn, mount, slot);
        AddPet(pet, standIn, mount, slot, isShowEffect);
        pet.PowerUpCollected = progress.PowerUps;
        if (!Mode.canAttack)
            return pet;

        pet.InstallPassiveSkill();
        InstallPetGun(pet, mount);
        if (mount.currentState == IMountController.State.fly)
            pet.SetUpFly();
        return pet;
    }

    private IEnumerator ResetToOriginalPet((bool IsPartners, int Slot) loan)
    {
        yield return Wait.Seconds(timeToResetPet);

        // A loan is settled with the team that took it, never with the one that flies in its place.
        var slot = loan.Slot;
        yield return Wait.While(() => LoanIn(slot) != loan);
        if (GetMount() != null && DismissPet(slot) is { } progress && OwnPetIn(slot) is { } record)
            SpawnNewPetInBattle(record, progress, slot, isShowEffect: false);
    }

    private IEnumerator SweepCompass()
    {
        var (angle, step) = (0, 1);
        while (true)
        {
            yield return Wait.PhysicsStep;
            angle += step;
            if (Math.Abs(angle) == CompassReach)
                step = -step;
            onUpdateAsynCompassOfPet37?.Invoke(angle);
        }
    }
}
