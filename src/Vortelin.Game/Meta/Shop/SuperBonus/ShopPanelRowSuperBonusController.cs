/*
 * Shows the super bonus as a ticket bar with a countdown, and opens the prize panel from a button.
 * InitBasicData and InitCountdownData fill the row; the countdown and the panel's onBack are both
 * given ShowChanges, which redraws the row before it calls onDataChanged.
 */
namespace Vortelin.Game;

/// <summary>The shop's row that counts tickets towards the next super-bonus pick and opens the week's prizes.</summary>
public sealed class ShopPanelRowSuperBonusController : Component
{
    public required ITemplate<SuperBonusPanelController> panelTemplate;
    public required Label txtRefreshTime;
    public required Button btnView;
    public required ProgressBarController ticketProgressBar;
    public required Image imgProgressBar;
    public Action? onDataChanged;

    private SuperBonusPanelController? _superBonusPanel;
    private Routine? countdownRefreshTime;

    private static SuperBonusData Bonus => DataManager.Instance.shopData.superBonusData;

    public void InitBasicData()
    {
        var isDone = Bonus.didReceiveAllReward;
        // Once all prizes are won, the bar stands full at 1 of 1 and its text is replaced
        // afterwards.
        ticketProgressBar.Init(0, isDone ? 1 : Bonus.ticketRequired);
        ticketProgressBar.SetValue(isDone ? 1 : Bonus.ticket);
        if (isDone)
            ticketProgressBar.txtProgress.Text = Loc.Get("MountPetDetail/MAX");
        HighlighterManager.StartSetVisible(imgProgressBar, Bonus.CanPick);
        ShopCounter.SetBadge(btnView, Bonus.CanPick);
    }

    public void InitCountdownData()
    {
        // Without the stop, a second call could leave two routines writing to one label.
        countdownRefreshTime?.Stop();
        countdownRefreshTime = StartRoutine(SuperBonusWeek.CountDown(txtRefreshTime, ShowChanges));
    }

    public void OnButtonViewClicked()
    {
        _superBonusPanel ??= panelTemplate.Create();
        _superBonusPanel.onBack = ShowChanges;
        _superBonusPanel.Show();
    }

    private void ShowChanges()
    {
        InitBasicData();
        onDataChanged?.Invoke();
    }
}
