/*
 * Waits for the condition that starts a group, then raises onTrigger. BeginToCheckTrigger listens
 * for a camera waypoint or polls the view; for OnEventTrigger it sets up nothing, and the group
 * waits for a call to OnCorvaEventTrigger. The three ways meet in that method, where isTriggerred
 * lets just the first one through.
 */
namespace Vortelin.Game;

/// <summary>Decides when a behaviour-tree group starts. It fires once.</summary>
public sealed class LE_Activator : Component
{
    public enum TypeOfActivator
    {
        OnVisible = 0,
        OnReachCameraWaypoint = 1,
        OnEventTrigger = 2,
    }

    private const float LookInterval = 0.1f;

    public TypeOfActivator type;
    public int indexWayPointTrigger;

    private bool isTriggerred;

    public event Action? onTrigger;

    private static CallbackInGamePlay Callbacks => GamePlayManager.instance.callbackManager;

    public void BeginToCheckTrigger()
    {
        isTriggerred = false;
        if (type == TypeOfActivator.OnReachCameraWaypoint)
            Callbacks.onCameraReachWaypoint += OnCameraReachingEndOfWaypoint;
        else if (type == TypeOfActivator.OnVisible)
            StartRoutine(CheckForVisibleOnScreen());
    }

    /// <summary>Fires, unless it already has.</summary>
    public void OnCorvaEventTrigger()
    {
        if (isTriggerred)
            return;
        // Set before the event, so a handler that calls back in here can't fire it again.
        isTriggerred = true;
        onTrigger?.Invoke();
    }

    /// <summary>
    /// The callbacks belong to the battle and could otherwise still call a destroyed activator.
    /// Removing a handler that was never added is harmless.
    /// </summary>
    protected override void OnDestroy() => Callbacks.onCameraReachWaypoint -= OnCameraReachingEndOfWaypoint;

    private void OnCameraReachingEndOfWaypoint(int indexWayPoint)
    {
        if (indexWayPoint == indexWayPointTrigger)
            OnCorvaEventTrigger();
    }

    private IEnumerator CheckForVisibleOnScreen()
    {
        // At a camera size of 10 the point must lie within 5.5 units across and 10.5 up or down.
        while (!MapActivator.IsInView(Position, heightPerWidth: 2))
            yield return Wait.Seconds(LookInterval);
        OnCorvaEventTrigger();
    }
}
