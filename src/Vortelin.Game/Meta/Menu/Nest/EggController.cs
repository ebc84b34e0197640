/*
 * Shows one egg slot according to its status and passes taps on. GuiEggPanel hands it a countdown
 * callback through AssignEvent and then a slot through SetData, which picks the visible parts and,
 * for a hatching egg, runs EggTime.Tick until the time is past. Taps go to the home panel, or
 * bring up a description of the nest when there is no egg.
 */
namespace Vortelin.Game;

/// <summary>One slot of the nest.</summary>
public sealed class EggController : Component
{
    public required Animator anim;
    public required Image imgEgg;

    /// <summary>What is shown of an egg besides its picture.</summary>
    public required Node content;
    public required Button btnOpen;
    public required Label txtCountdown;
    public required Label txtDuration;

    private Action? onFinishCountdown;

    public EggSlotData? data { get; private set; }

    private static HomePanelController Home => MainMenuScreenController.instance.homePanel;

    public void AssignEvent(Action onFinishCountdown) => this.onFinishCountdown = onFinishCountdown;

    public void SetData(EggSlotData slot)
    {
        // The countdown of the slot shown before has to stop first, or two routines would write to
        // the same label and the old one could still report its end.
        Dispose();
        data = slot;
        var status = slot.status;
        content.SetActive(status != EggStatus.Empty);
        imgEgg.Node.SetActive(status != EggStatus.Empty);
        btnOpen.Node.SetActive(status == EggStatus.Hatched);
        txtCountdown.Node.SetActive(status == EggStatus.Hatching);
        txtDuration.Node.SetActive(status == EggStatus.NewEgg);
        anim.SetTrigger(TriggerFor(status));
        if (status == EggStatus.Empty)
            return;

        imgEgg.Sprite = GameInformation.instance.GetItemInfo(slot.egg)?.icon;
        txtDuration.Text = EggTime.Duration(slot.HatchTime);
        // The callback is looked up only when the time is past, so one assigned during the
        // countdown is the one that runs.
        if (status == EggStatus.Hatching)
            StartRoutine(EggTime.Tick(slot, ShowTimeLeft, () => onFinishCountdown?.Invoke()));
    }

    public void OnClick()
    {
        if (data == null || data.status == EggStatus.Empty)
            MainMenuScreenController.instance.ShowFloatingText(
                TextType.LocalizedTerm,
                PopUpType.InfoBox,
                "UI/Egg Nest Description",
                "UI/Egg Nest"
            );
        else if (data.status == EggStatus.Hatched)
            OnButtonOpenClick();
        else
            Home.OnEggClick(this);
    }

    public void OnButtonOpenClick()
    {
        if (data != null)
            Home.OnEggOpenClick(data);
    }

    /// <summary>Stops the countdown.</summary>
    public void Dispose() => StopAllRoutines();

    /// <summary>
    /// A new egg gets its own animation only while the nest has room to hatch it; otherwise it
    /// falls through to "Idle", as an empty slot does.
    /// </summary>
    private static string TriggerFor(EggStatus status) =>
        status switch
        {
            EggStatus.Hatching => "Hatching",
            EggStatus.Hatched => "Hatched",
            EggStatus.NewEgg when DataManager.Instance.inventoryData.eggStoreData.canHatchEgg => "NewEgg",
            _ => "Idle",
        };

    private void ShowTimeLeft(int seconds) => txtCountdown.Text = TimeText.Clock(seconds);
}
