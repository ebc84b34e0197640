/*
 * Guards each state change, then calls a hook that a subclass can override. Flight and silence are
 * held in separate fields, so a silenced pet is still flying but not free to act. Calls that
 * change state do nothing until the pet is installed, and the new state is stored before the hook
 * runs.
 */
namespace Vortelin.Game;

/// <summary>The states that nearly every pet goes through. A kind says only what it does at each change.</summary>
public abstract class FlyingPetController : IPetController
{
    public enum State
    {
        none = 0,
        fly = 1,
    }

    public enum SubState
    {
        none = 0,
        silent = 1,
    }

    public State currentState { get; private set; }
    public SubState currentSubState { get; private set; }

    public bool IsFlying => currentState == State.fly;
    public bool IsSilent => currentSubState == SubState.silent;

    protected bool IsFreeToAct => IsFlying && !IsSilent;

    public override void ResetData()
    {
        base.ResetData();
        ResetState();
    }

    /// <summary>
    /// Clears both fields without running hooks, so a pet hidden while silenced gets no
    /// OnSilenceEnded.
    /// </summary>
    public override void ResetState() => (currentState, currentSubState) = (State.none, SubState.none);

    public sealed override void SetUpFly()
    {
        if (!isInstalled || IsFlying)
            return;

        currentState = State.fly;
        OnFly();
    }

    public sealed override void SetUpSilent()
    {
        if (!isInstalled || IsSilent)
            return;

        currentSubState = SubState.silent;
        OnSilenced();
    }

    public sealed override void SetUpFinishSilent()
    {
        if (!isInstalled || !IsSilent)
            return;

        currentSubState = SubState.none;
        OnSilenceEnded();
    }

    public override void HideAndWaitToRevive()
    {
        if (!isInstalled)
            return;

        ResetState();
        OnHide();
        ReturnToSlot();
    }

    public override void SetUpRevive()
    {
        if (!isInstalled)
            return;

        // Unlike SetUpFly, this has no IsFlying check, so OnRevive runs even for a pet already
        // flying.
        currentState = State.fly;
        OnRevive();
    }

    public sealed override void GetItemLevelUp()
    {
        if (!isInstalled || !CanCollectPowerUp())
            return;

        // With a cap of 2, counts 0 and 1 pass the check and a third item is ignored. Both numbers
        // rise before OnLevelUp, which therefore reads the new level.
        powerUpCollected++;
        currentLevel++;
        OnLevelUp();
    }

    protected virtual void OnFly() { }

    protected virtual void OnSilenced() { }

    protected virtual void OnSilenceEnded() { }

    /// <summary>The pet's routines are stopped right after this.</summary>
    protected virtual void OnHide() { }

    protected virtual void OnRevive() => OnFly();

    protected virtual void OnLevelUp() { }
}
