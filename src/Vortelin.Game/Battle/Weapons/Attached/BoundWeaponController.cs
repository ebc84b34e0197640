/*
 * Ties a gun to the events of the mount that carries it. A subclass calls TryBind, which stores
 * the host and subscribes; onInstallGun then runs Install, which readies the gun and gives it its
 * share of the host's damage. OnDispose unsubscribes an installed weapon and resets its flags.
 */
namespace Vortelin.Game;

/// <summary>A weapon that, once bound to a mount, starts, pauses and stops with the mount's own gun.</summary>
public abstract class BoundWeaponController<TGun> : IWeaponXController
    where TGun : IGunController
{
    public required TGun gun;

    public void Install()
    {
        if (!isInitFirst || isInstalled)
            return;
        gun.Install(host, 1);
        // Must be set before SetUpHostGetPowerUp, which does nothing until the weapon is
        // installed.
        isInstalled = true;
        OnInstalled();
        SetUpHostGetPowerUp();
    }

    /// <summary>The host's gun has grown stronger.</summary>
    public virtual void SetUpHostGetPowerUp()
    {
        if (isInstalled)
            TakeDamageShare(gun);
    }

    public void SetUpShot()
    {
        if (isInstalled)
            gun.SetUpShot();
    }

    public void SetUpStopShot() => gun.SetUpStopShot();

    public void SetUpPauseShot() => gun.PauseShot();

    public void SetUpResumeShot() => gun.ResumeShot();

    public override void OnDispose()
    {
        if (!isInstalled || host?.myCallbackManager is not { } events)
            return;
        // Mirrors TryBind: a handler added there must be removed here too, or the mount keeps
        // calling this weapon.
        events.onInstallGun -= Install;
        events.onShot -= SetUpShot;
        events.onCollectItemLevelUp -= SetUpHostGetPowerUp;
        events.onBeginSilent -= SetUpPauseShot;
        events.onFinishSilent -= SetUpResumeShot;
        events.onHideAndWaitToRevive -= SetUpStopShot;
        gun.SetUpStopShot();
        ResetData();
    }

    protected virtual void OnInstalled() { }

    /// <summary>False when the weapon is bound already.</summary>
    protected bool TryBind(IMountController mount)
    {
        // Subscribing a second time would run each handler twice per event.
        if (isInitFirst)
            return false;
        (host, isInitFirst) = (mount, true);
        var events = mount.myCallbackManager;
        events.onInstallGun += Install;
        events.onShot += SetUpShot;
        events.onCollectItemLevelUp += SetUpHostGetPowerUp;
        events.onBeginSilent += SetUpPauseShot;
        events.onFinishSilent += SetUpResumeShot;
        events.onHideAndWaitToRevive += SetUpStopShot;
        return true;
    }
}
