/*
 * Names three of the crab's animation triggers and offers each as a routine, through the inherited
 * Play.
 */
namespace Vortelin.Game;

/// <summary>The crab boss's figure.</summary>
public sealed class Boss04Object : BossView
{
    public const string ShootTrigger = "Shoot";
    public const string HideTrigger = "Hide";
    public const string UnhideTrigger = "Unhide";

    public IEnumerator Shoot() => Play(ShootTrigger);

    public IEnumerator Hide() => Play(HideTrigger);

    public IEnumerator Unhide() => Play(UnhideTrigger);
}
