namespace Vortelin.Game;

/// <summary>The links of a <see cref="SlotCounter"/>.</summary>
public sealed record SlotCounterView(
    Button button,
    Animator animator,
    CanvasGroup canvasGroup,
    Label textItemAmount,
    Label textItemLimit
);

/// <summary>The first cell of a grid: it counts the slots in use, flashes when none is left, and sells more.</summary>
public abstract class SlotCounter(SlotCounterView view) : Component
{
    public const string IdleState = "ExpandButton_Idle";
    public const string FlashState = "ExpandButton_Flash";

    public Action? callbackOnClickExpand;

    protected abstract (int Used, int Limit) Slots { get; }

    public void StartShow() => CellGrid.FadeIn(view.canvasGroup, column: 0);

    public void StartRefresh()
    {
        var (used, limit) = Slots;
        view.textItemAmount.Text = $"{used} ";
        view.textItemLimit.Text = $"/ {limit}";
        view.animator.Play(used < limit ? IdleState : FlashState);
    }

    public void OnClickButton() => callbackOnClickExpand?.Invoke();

    protected override void OnCreate() => view.button.Clicked += OnClickButton;

    // The VIP level that a purchase through the top bar brings can add slots.
    protected override void OnEnable() => MainMenuScreenController.Current?.CashValueUpdated += StartRefresh;

    protected override void OnDisable() => MainMenuScreenController.Current?.CashValueUpdated -= StartRefresh;
}

/// <summary>Counts the pets that stay at home.</summary>
public sealed class UIPetExpandButtonController(SlotCounterView view) : SlotCounter(view)
{
    protected override (int Used, int Limit) Slots =>
        (DataManager.Instance.petData.totalPetNotUsed, DataManager.Instance.petData.limitPetSlot);
}

/// <summary>Counts the equipment that nobody wears.</summary>
public sealed class UIMountDetailEquipmentListScrollviewRowItem_Expand_Controller(SlotCounterView view)
    : SlotCounter(view)
{
    protected override (int Used, int Limit) Slots =>
        (
            DataManager.Instance.inventoryData.totalEquipmentsNotUsed,
            DataManager.Instance.inventoryData.limitEquipmentSlot
        );
}
