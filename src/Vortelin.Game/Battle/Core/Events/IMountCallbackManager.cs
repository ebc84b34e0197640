namespace Vortelin.Game;

/// <summary>The mount's events, for skills, weapons, pets and the HUD to follow.</summary>
public sealed class IMountCallbackManager : Component
{
    public Action? onFirstTouch;
    public Action? onInstallGun;
    public Action? onShot;
    public Action? onBeginSilent;
    public Action? onFinishSilent;
    public Action? onBeginShotSlowly;
    public Action? onFinishShotSlowly;
    public Action? onBeginUseDualGun;
    public Action? onFinishUseDualGun;
    public Action? onHideAndWaitToRevive;
    public Action? onRevive;
    public Action? onDestroy;
    public Action? onStartSetUpDie;
    public Action? onCollectItemLevelUp;
    public Action? callbackLoadAuraFromSkill;
    public Action? onStopUseOtherTempoGun;
    public Action? onStopShooting;

    /// <summary>
    /// A new event needs its own line here, or its listeners survive. An event that is being raised
    /// during this call still reaches its remaining listeners.
    /// </summary>
    public void RemoveAllCallback()
    {
        onFirstTouch = null;
        onInstallGun = null;
        onShot = null;
        onBeginSilent = null;
        onFinishSilent = null;
        onBeginShotSlowly = null;
        onFinishShotSlowly = null;
        onBeginUseDualGun = null;
        onFinishUseDualGun = null;
        onHideAndWaitToRevive = null;
        onRevive = null;
        onDestroy = null;
        onStartSetUpDie = null;
        onCollectItemLevelUp = null;
        callbackLoadAuraFromSkill = null;
        onStopUseOtherTempoGun = null;
        onStopShooting = null;
    }
}
