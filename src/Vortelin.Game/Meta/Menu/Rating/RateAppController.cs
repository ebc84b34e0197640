/*
 * Keeps the chosen number of stars and redraws the row from it: a star's click comes back through
 * Choose, which stores the number and refreshes. Submitting and backing out each tell the shared
 * reminder record first, and Close then saves and hides the panel.
 */
namespace Vortelin.Game;

/// <summary>Asks for one to five stars. A good rating leads on to the store's review.</summary>
public sealed class RateAppController : BackKeyPanel
{
    /// <summary>
    /// 4 and 5 stars ask RateNow to open the store; 1 to 3 do not.
    /// </summary>
    private const int LowestGoodRating = 4;

    public required Button btnRate;
    public required List<RateAppStarController> stars;

    private int star;

    protected override string BackKeyEntry => "RateAppController_OnButtonBackClicked";

    private static RemindRatingData Reminder => DataManager.Instance.remindRatingData;

    public override void OnCloseClicked() => OnButtonBackClicked();

    public void Refresh()
    {
        btnRate.Interactable = star > 0;
        foreach (var (index, view) in stars.Index())
        {
            view.SetData(index, enabled: index < star);
            // Assigned rather than added, so repeated refreshes leave one handler on a star.
            view.onClick = Choose;
        }
    }

    public void OnButtonSubmitClicked()
    {
        Reminder.RateNow(openAppStore: star >= LowestGoodRating);
        Close();
        ApplicationManager.instance.LogEvent(
            "rate_app",
            new() { ["player_lv"] = DataManager.Instance.playerData.level, ["star"] = star }
        );
    }

    public void OnButtonBackClicked()
    {
        Reminder.RateLater();
        Close();
    }

    protected override void OnOpening()
    {
        SLog.LogError("Show Rating");
        Refresh();
    }

    private void Choose(int index)
    {
        // Indexes start at 0: a click on the third star gives index 2, so star becomes 3 and
        // indexes 0 to 2 light up.
        star = index + 1;
        Refresh();
    }

    private void Close()
    {
        DataManager.Save();
        Hide();
    }
}
