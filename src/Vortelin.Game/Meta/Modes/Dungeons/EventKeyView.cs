/*
 * Shows keys as held and maximum, and counts down to the next one while any is missing.
 * StartCountDownEnergy runs a routine that recalculates the event's keys every second and passes
 * the result to UpdateGainAPTime; it ends when the keys are full.
 */
namespace Vortelin.Game;

/// <summary>The keys that the player holds for an event, and the time to the next one.</summary>
public sealed class EventKeyView : Component
{
    public required Label txtEnergy;
    public required Node energyCountdownContainer;
    public required Label txtEnergyCountdown;

    private Routine? counting;

    public void StartCountDownEnergy(DungeonEventData dungeon)
    {
        // Only one routine may write to the labels, and the old one might belong to another event.
        counting?.Stop();
        counting = StartRoutine(countDownEnergyGainTime(dungeon));
    }

    public void UpdateGainAPTime(int currentEnergy, int maxEnergy, TimeSpan timeLeft)
    {
        txtEnergy.Text = $"{currentEnergy}/{maxEnergy}";
        // With 5/5 the timer is hidden; with 4/5 it shows.
        energyCountdownContainer.SetActive(currentEnergy < maxEnergy);
        txtEnergyCountdown.Text = TimeText.Short(timeLeft);
    }

    private IEnumerator countDownEnergyGainTime(DungeonEventData dungeon)
    {
        dungeon.RecalculateEventKey();
        while (dungeon.currentKey < dungeon.maxCurrentKey)
        {
            var left = dungeon.timeToRegainKey - DateTimeHelper.Instance.GetTimeNow();
            UpdateGainAPTime(dungeon.currentKey, dungeon.maxCurrentKey, left);
            yield return Wait.Seconds(1);
            // Recalculated before the condition is tested again, so a key regained during the wait
            // can end the loop.
            dungeon.RecalculateEventKey();
        }
        // Also the only update when the keys were full from the start.
        UpdateGainAPTime(dungeon.currentKey, dungeon.maxCurrentKey, TimeSpan.Zero);
    }
}
