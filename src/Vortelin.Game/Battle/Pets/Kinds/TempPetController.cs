/*
 * Models a simple pet as a small state machine. State requests go through Enter, which drops those
 * made before installation or for the current state, then passes the previous state to
 * OnStateChanged. PetTemp01Controller turns the changes into gun calls. PetTemp00Controller turns
 * them into shield requests, helped by a routine that counts flight time after a break.
 */
namespace Vortelin.Game;

/// <summary>A pet with one state at a time, which gains no levels and is idle after a revive.</summary>
public abstract class TempPetController : IPetController
{
    public enum State
    {
        none = 0,
        fly = 1,
        silent = 2,
        waitToRevive = 3,
    }

    public State currentState { get; protected set; }

    /// <summary>
    /// Bypasses Enter, so it works before installation and the subclass is not told.
    /// </summary>
    public override void ResetState() => currentState = State.none;

    public override void SetUpFly() => Enter(State.fly);

    public override void SetUpSilent() => Enter(State.silent);

    public override void HideAndWaitToRevive() => Enter(State.waitToRevive);

    public override void SetUpRevive() => Enter(State.none);

    public override void SetUpFinishSilent()
    {
        // The pet may have been hidden or reset during the silence, and must not take off when it
        // ends.
        if (currentState == State.silent)
            Enter(State.fly);
    }

    protected abstract void OnStateChanged(State previous);

    private void Enter(State state)
    {
        if (!isInstalled || currentState == state)
            return;

        var previous = currentState;
        // Set before the calls below, so OnStateChanged finds the new state here and the old one
        // in its argument.
        currentState = state;
        if (state == State.waitToRevive)
            ReturnToSlot();
        OnStateChanged(previous);
    }
}

/// <summary>Fires a gun with its template's own values.</summary>
public sealed class PetTemp01Controller : TempPetController
{
    public override void InstallGun()
    {
        if (!isInstalled)
            return;

        gunController.SetParameterBonusFromHost(parameterBonus);
        gunController.Install(this, currentLevel);
        // The count is rounded up, so an attack speed of 2.5 preloads 3.
        if (gunController is { typeGun: IGunController.TypeGun.normal, currentBulletPrefab: { } bullet })
            Pools.BulletsOfPlayer.For(bullet).Preload(Maths.CeilToInt(gunController.currentAttackSpeed));
    }

    public override void SetUpStopAction() => gunController.PauseShot();

    protected override void OnStateChanged(State previous)
    {
        // Only a silence leaves a paused shot to resume; flight from another state starts a new
        // one.
        if (currentState == State.fly && previous == State.silent)
            gunController.ResumeShot();
        else if (currentState == State.fly)
            gunController.SetUpShot();
        else if (currentState == State.silent)
            gunController.PauseShot();
        else if (currentState == State.waitToRevive)
            gunController.SetUpStopShot();
    }
}

/// <summary>Fires nothing; it asks for a shield when it flies, and again a while after it is told of a break.</summary>
public sealed class PetTemp00Controller : TempPetController
{
    public Action? OnCreateShield;

    /// <summary>Seconds of flight between a break and the next shield.</summary>
    public float timeDelayToCreateShieldAgain;

    /// <summary>
    /// Permission for one request. Installation, leaving waitToRevive and the end of the countdown
    /// grant it.
    /// </summary>
    private bool canCreateShield;
    private Routine? actionBreakShield;

    public override void SetUpStopAction() => ResetState();

    public void SetUpBreakShield()
    {
        // A break reported during the countdown is dropped and does not restart it.
        if (isInstalled && !actionBreakShield.IsActive)
            actionBreakShield = StartRoutine(DoActionBreakeShield());
    }

    protected override void OnInstalled() => canCreateShield = true;

    protected override void OnStateChanged(State previous)
    {
        // A revive enters none, so the permission gained here waits for the next flight.
        canCreateShield |= previous == State.waitToRevive;
        SetUpCreateShield();
    }

    private void SetUpCreateShield()
    {
        // Without a mount the permission is kept, and is tried again at the next state change.
        if (currentState != State.fly || !canCreateShield || Battle.playerManager.GetMount() == null)
            return;

        // Spent before the callback, so a handler that leads back here cannot ask twice.
        canCreateShield = false;
        OnCreateShield?.Invoke();
    }

    private IEnumerator DoActionBreakeShield()
    {
        // Only flight counts. With a delay of 5, 3 seconds of flight, 4 of silence and 2 more of
        // flight bring the shield after 9.
        for (
            var flown = 0f;
            flown < timeDelayToCreateShieldAgain;
            flown += currentState == State.fly ? Time.FixedDelta : 0
        )
            yield return Wait.PhysicsStep;
        canCreateShield = true;
        SetUpCreateShield();
    }
}
