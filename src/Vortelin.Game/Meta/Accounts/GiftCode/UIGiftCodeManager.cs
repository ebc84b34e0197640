/*
 * Keeps the screen inactive from registration until StartShowController opens it. Hiding runs
 * through the controller, and its finish callback destroys this node before calling the caller's
 * own, so that callback mustn't rely on the screen.
 */
namespace Vortelin.Game;

/// <summary>Owns the gift-code screen and opens it once; closing destroys both.</summary>
public sealed class UIGiftCodeManager : Singleton<UIGiftCodeManager>
{
    public required UIGiftCodeController controller;

    public static UIGiftCodeManager? instance => Current;

    protected override bool IsPersistent => false;

    public void StartShowController(Action? callbackOnBack = null) => controller.StartShow(callbackOnBack);

    public void StartHideController(Action? callbackOnFinish = null) =>
        controller.StartHide(() =>
        {
            Node.Destroy();
            callbackOnFinish?.Invoke();
        });

    protected override void OnRegistered() => controller.Node.SetActive(false);
}
