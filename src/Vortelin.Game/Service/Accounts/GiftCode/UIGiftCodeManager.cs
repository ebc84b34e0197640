namespace Vortelin.Game;

/// <summary>Owns the gift-code screen and opens it once; closing destroys both.</summary>
public sealed class UIGiftCodeManager : Singleton<UIGiftCodeManager>
{
    public required UIGiftCodeController controller;

    public static UIGiftCodeManager? instance => Current;

    protected override bool IsPersistent => false;

    public void StartShowController() => controller.StartShow();

    public void StartHideController() => controller.StartHide(Node.Destroy);

    protected override void OnRegistered() => controller.Node.SetActive(false);
}
