/*
 * Keeps the tower's summary current by redrawing it once a second from the shared tower data.
 * StartShow starts the loop, and calling it again, as after a reset, redraws through a fresh loop.
 */
namespace Vortelin.Game;

/// <summary>The block over the tower's floors: the resets left, the price of the next, and the time to their refill.</summary>
public sealed class UITowerOfTrialsInfo_Controller : Component
{
    public required Label textDungeonDescription;
    public required Label textDungeonResetCount;
    public required Label txtTimeLeft;
    public required ClockController clock;
    public required Button buttonReset;
    public required Node textResetFree;
    public required Node panelResetDiamond;
    public required Label textResetPrice;

    private Routine? countdown;

    private static DungeonEvent_04_Data Tower => DataManager.Instance.dungeonTowerOfTrialsData;

    public void StartShow()
    {
        // Stopping the former loop first keeps repeated calls from leaving several running side by
        // side.
        countdown?.Stop();
        countdown = StartRoutine(CountdownTimeLeft());
    }

    private void StartRefresh()
    {
        // currentMap counts from 0, so with 10 floors 9 is still the last climb and 10 means
        // cleared; the text then depends on whether a reset is possible.
        textDungeonDescription.Text = Loc.Get(
            Tower.currentMap < Tower.listMapInfo.Count ? Tower.myInfo.descriptionTerm
            : Tower.CanReset ? "Tower/Cleared"
            : "Tower/ClearedForNow"
        );
        textDungeonResetCount.Text = $"{Loc.Get("UI/Reset")}: {Tower.currentKey}/{Tower.maxCurrentKey}";

        // A free reset rules out the price, so the two panels are not shown together.
        var hasPrice = Tower.CanReset && !Tower.canRefreshFree;
        buttonReset.Interactable = Tower.CanReset;
        textResetFree.SetActive(Tower.canRefreshFree);
        panelResetDiamond.SetActive(hasPrice);
        textResetPrice.Text = $"{Tower.diamondNeedToRefresh}";
    }

    private IEnumerator CountdownTimeLeft()
    {
        while (true)
        {
            if (Tower.timeToRegainMaxKey <= DateTimeHelper.Instance.GetTimeNow())
                SLog.Log(">>> Break CountdownTimeLeft");
            // Runs before StartRefresh so that the labels are read from the recalculated data.
            Tower.RecalculateEventKey();
            StartRefresh();
            txtTimeLeft.Text = TimeText.Days(Tower.TimeToRefill);
            clock.Tick();
            yield return Wait.Seconds(1);
        }
    }
}
