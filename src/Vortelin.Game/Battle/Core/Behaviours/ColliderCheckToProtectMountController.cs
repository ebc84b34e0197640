namespace Vortelin.Game;

/// <summary>
/// Calls for help while an enemy is within its collider, at most ten times a second.
/// Nothing in the game uses it at present.
/// </summary>
public sealed class ColliderCheckToProtectMountController : Component, IContactStay
{
    private const double Interval = 0.1;

    public Action? callbackProtect;

    private double lastCall;

    void IContactStay.OnContactStay(Collider other)
    {
        if (other.Tag != Tags.Enemy || Time.Now - lastCall < Interval)
            return;
        lastCall = Time.Now;
        callbackProtect?.Invoke();
    }

    protected override void OnCreate() => lastCall = Time.Now;
}
