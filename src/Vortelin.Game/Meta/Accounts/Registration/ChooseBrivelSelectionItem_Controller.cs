/*
 * Passes clicks to callbackOnClick without changing its own look; that happens in StartSelect and
 * StartUnselect, which each stop a running take-off first.
 */
namespace Vortelin.Game;

/// <summary>One mount that a new player can pick.</summary>
public sealed class ChooseBrivelSelectionItem_Controller : Component
{
    public required ChooseBrivelSelectionItem_Panel chooseBrivelSelectionItemPanel;
    public required IMountInfo.MountType mountType;
    public Action<ChooseBrivelSelectionItem_Controller>? callbackOnClick;

    public void OnClickSelect() => callbackOnClick?.Invoke(this);

    public void StartSelect()
    {
        StopAllRoutines();
        StartRoutine(TakeOff());
    }

    public void StartUnselect()
    {
        // A take-off still waiting would otherwise call StartFloat later and lift a mount that has
        // landed.
        StopAllRoutines();
        chooseBrivelSelectionItemPanel.StartLand();
    }

    private IEnumerator TakeOff()
    {
        yield return null;
        chooseBrivelSelectionItemPanel.StartFly();
        yield return Wait.Seconds(ChooseBrivelSelectionItem_Panel.MoveDuration);
        chooseBrivelSelectionItemPanel.StartFloat();
    }
}
