/*
 * Shows the boost held in myDetail and passes taps to onTouch, handing over the cell itself so
 * that one handler can serve several cells. Set myDetail before calling RefreshItem; showing the
 * node again renews only the quantity, not the icon.
 */
namespace Vortelin.Game;

/// <summary>The cell of one boost, which can have the focus or be unavailable.</summary>
public sealed class ConsumableItemUIController : Component
{
    private const float DisabledAlpha = 0.5f;

    public required Image imgIcon;
    public required Image imgFocus;
    public required Label txtQuantity;
    public required CanvasGroup myCanvasGroup;
    public Action<ConsumableItemUIController>? onTouch;
    public ConsumableItemDetail? myDetail;

    public ConsumableItemInfo? myInfo => myDetail?.myInfo;

    public bool isDisable { get; private set; }

    public void RefreshItemQuantity() => txtQuantity.Text = $"{myDetail?.quantity:N0}";

    public void RefreshItem()
    {
        imgIcon.Sprite = myInfo?.sprite;
        RefreshItemQuantity();
    }

    public void SetFocus() => imgFocus.Node.SetActive(true);

    public void SetNonFocus() => imgFocus.Node.SetActive(false);

    /// <summary>
    /// Drops the focus as well, and SetEnable does not bring it back. The cell still takes taps,
    /// which CallEventOnTouch answers with a toast.
    /// </summary>
    public void SetDisable()
    {
        SetNonFocus();
        (myCanvasGroup.Alpha, isDisable) = (DisabledAlpha, true);
    }

    public void SetEnable() => (myCanvasGroup.Alpha, isDisable) = (1, false);

    public void CallEventOnTouch()
    {
        if (isDisable)
            PopupManager.Toast("UI/ItemNotAvailable");
        else
            onTouch?.Invoke(this);
    }

    protected override void OnEnable() => RefreshItemQuantity();
}
