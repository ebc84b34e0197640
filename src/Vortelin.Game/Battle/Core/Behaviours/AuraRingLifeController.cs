/*
 * Shows one of three nodes for the mount's new element, then after a delay calls back and switches
 * its own node off.
 */
namespace Vortelin.Game;

/// <summary>The ring that announces a change of the mount's element.</summary>
public sealed class AuraRingLifeController : Component
{
    public float duration = 2;
    public required Node wood;
    public required Node fire;
    public required Node water;

    /// <summary>The announcement is over.</summary>
    public Action? onElementSwitch;

    public void Run(ICharacterController.Element element)
    {
        Node.SetActive(true);
        water.SetActive(element == ICharacterController.Element.water);
        fire.SetActive(element == ICharacterController.Element.fire);
        // Wood is the fallback for any element other than water and fire.
        wood.SetActive(!water.ActiveSelf && !fire.ActiveSelf);
        After(duration, Finish);
    }

    private void Finish()
    {
        // The callback runs first, so a Run made from inside it would be hidden again by the next
        // line.
        onElementSwitch?.Invoke();
        Node.SetActive(false);
    }
}
