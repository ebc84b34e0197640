namespace Vortelin.Game;

/// <summary>A pet that fights through a chain of minions. The first sits on the pet, and can't be lost.</summary>
public abstract class PetMinionGroupController : IPetController
{
    public enum State
    {
        none = 0,
        fly = 1,
    }

    private const float FollowerScale = 0.7f;

    public required ITemplate<PetMinionController> minionPrefab;
    public int maxMinionAmount = 5;
    public readonly List<PetMinionController> listMinion = [];

    public State currentState { get; private set; }

    protected bool IsChainFull => listMinion.Count >= maxMinionAmount;

    public override void ResetData()
    {
        base.ResetData();
        currentState = State.none;
    }

    public override void InstallGun() => listMinion.ForEach(InstallGunOf);

    public override void SetUpFly()
    {
        currentState = State.fly;
        listMinion.ForEach(minion => minion.SetUpFly());
    }

    public override void SetUpSilent() => listMinion.ForEach(minion => minion.SetUpSilent());

    public override void SetUpFinishSilent() => listMinion.ForEach(minion => minion.SetUpFinishSilent());

    /// <summary>The pet counts too, since whoever takes its place goes on from there.</summary>
    public override void GetItemLevelUp()
    {
        if (isInstalled && CanCollectPowerUp())
            (powerUpCollected, currentLevel) = (powerUpCollected + 1, currentLevel + 1);
        listMinion.ForEach(minion => minion.GetItemLevelUp());
    }

    public override void HideAndWaitToRevive()
    {
        listMinion.ForEach(minion => minion.HideAndWaitToRevive());
        ReturnToSlot();
    }

    public override void SetUpRevive()
    {
        // It may have joined while the mount was down, and so never have flown before.
        currentState = State.fly;
        listMinion.ForEach(minion => minion.SetUpRevive());
    }

    public override void SelfDestruction()
    {
        listMinion.ForEach(minion => minion.SelfDestruction());
        listMinion.Clear();
        base.SelfDestruction();
    }

    /// <summary>Adds a minion to the end of the chain; null when that is full.</summary>
    public PetMinionController? CreateMinion()
    {
        if (IsChainFull || petDetail == null)
            return null;

        var leader = listMinion.Count > 0 ? listMinion[^1].Node : Node;
        var minion = Pools.BulletsOfPlayer.Spawn(minionPrefab, Position, rotation: Node.Rotation);
        minion.isFirstMinion = listMinion.Count == 0;
        minion.Node.Scale = new Vector2(minion.isFirstMinion ? 1 : FollowerScale);
        minion.Install(petDetail, null);
        minion.InstallPassiveSkill();
        InstallGunOf(minion);
        minion.onDied = RemoveMinion;
        minion.SetUpFollow(leader);
        if (currentState == State.fly)
            minion.SetUpFly();
        listMinion.Add(minion);
        AudioManager.PlaySound(Sounds.createMinion);
        return minion;
    }

    /// <summary>Closes the chain up behind a lost minion.</summary>
    public void RemoveMinion(PetMinionController minion)
    {
        listMinion.Remove(minion);
        for (var index = 0; index < listMinion.Count; index++)
        {
            listMinion[index].isFirstMinion = index == 0;
            listMinion[index].SetObjectToFollow(index == 0 ? Node : listMinion[index - 1].Node);
        }
    }

    protected override void OnInstalled() => CreateMinion();

    /// <summary>A minion has the pet's skills itself, but the mount's gifts reach it only through these three sums.</summary>
    private void InstallGunOf(PetMinionController minion)
    {
        minion.parameterBonus.percentDamageBonus = parameterBonus.percentDamageBonus;
        minion.parameterBonus.criticalChanceBonus = parameterBonus.criticalChanceBonus;
        minion.parameterBonus.percentAtkSpeedBonus = parameterBonus.percentAtkSpeedBonus;
        minion.InstallGun();
    }
}

/// <summary>Caterpillow grows a segment with every level-up power-up.</summary>
public class Pet73Controller : PetMinionGroupController
{
    /// <summary>One that takes over from another pet grows as many segments as it is handed power-ups.</summary>
    public override int PowerUpCollected
    {
        set
        {
            base.PowerUpCollected = value;
            for (var grown = 0; grown < value && !IsChainFull; grown++)
                CreateMinion();
        }
    }

    public override void GetItemLevelUp()
    {
        base.GetItemLevelUp();
        CreateMinion();
    }
}
