/*
 * Fades the equipment tab in and starts its grid when it opens.
 */
namespace Vortelin.Game;

/// <summary>The equipment tab, which is the same for every mount.</summary>
public sealed class UIMountDetailEquipmentList_Controller : MountTabView
{
    public required UIMountDetailEquipmentListScrollviewController equipmentList;
    public required CanvasGroup canvasGroup;

    public override Routine StartShow() => Restart(Show());

    /// <summary>
    /// A change of mount leaves the list as it is, so the tab only fades out and in to acknowledge
    /// it; nothing is refilled.
    /// </summary>
    public override Routine StartChange() => StartRoutine(Blink());

    private IEnumerator Show()
    {
        canvasGroup.TweenAlpha(1, MoveSeconds).From(0);
        yield return equipmentList.StartShow();
    }

    private IEnumerator Blink()
    {
        yield return canvasGroup.TweenAlpha(0, MoveSeconds).WaitForEnd();
        yield return canvasGroup.TweenAlpha(1, MoveSeconds).WaitForEnd();
    }
}
