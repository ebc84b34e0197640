/*
 * Handles two hindrances to the mount's gun: silence, which lasts until SetUpFinishSilent is
 * called, and slowed shots, which a countdown in physics steps ends. Neither touches the gun here;
 * they raise hooks in myCallbackManager, and the handlers from WireGunToHooks pause, slow or
 * restore it.
 */
namespace Vortelin.Game;

public abstract partial class IMountController
{
    public bool isSilent;
    public bool hasShotSlowly;
    public float currentTimeShotSlowly;

    private Routine? actionShotSlowly;

    private bool CanBeHindered => isInstalled && !isImmune && !IsDown;

    /// <summary>Silent gas stops every gun of the mount.</summary>
    public virtual void SetUpSilent()
    {
        if (!CanBeHindered || isSilent)
            return;

        isSilent = true;
        myCallbackManager.onBeginSilent?.Invoke();
    }

    public virtual void SetUpFinishSilent()
    {
        // Immunity isn't asked about here, so a mount that became immune while silenced can still
        // get its gun back.
        if (!isInstalled || IsDown || !isSilent)
            return;

        isSilent = false;
        myCallbackManager.onFinishSilent?.Invoke();
    }

    /// <summary>A burst bubble slows the gun for a while; a further one starts that time afresh.</summary>
    public void SetUpShotSlowly()
    {
        if (!CanBeHindered)
            return;

        // The running countdown reads this field at each step, so refilling it is enough to
        // prolong the effect without a second routine.
        currentTimeShotSlowly = timeDurationOfState.timeShotSlowly;
        if (hasShotSlowly)
            return;

        aura.shotSlowlyAuraController?.SetVisible();
        myCallbackManager.onBeginShotSlowly?.Invoke();
        hasShotSlowly = true;
        actionShotSlowly = StartRoutine(CountDownSlowedShots());
    }

    public void SetUpStopShotSlowly()
    {
        if (!hasShotSlowly)
            return;

        actionShotSlowly?.Stop();
        actionShotSlowly = null;
        currentTimeShotSlowly = 0;
        aura.shotSlowlyAuraController?.Hide();
        myCallbackManager.onFinishShotSlowly?.Invoke();
        hasShotSlowly = false;
    }

    private IEnumerator CountDownSlowedShots()
    {
        do
        {
            yield return Wait.PhysicsStep;
            currentTimeShotSlowly -= Time.FixedDelta;
        } while (currentTimeShotSlowly > 0);

        SetUpStopShotSlowly();
    }
}
