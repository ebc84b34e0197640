/*
 * Each event goes through Report to the application manager, most of them by way of
 * ReportWithHealth, which adds the health the mount has lost so far. SendPowerUpEvent also
 * advances the counter that the label shows.
 */
namespace Vortelin.Game;

// The counter of power-ups, and the events that tell how far new players get.
public sealed partial class GamePlayTutorialController
{
    private const float FullHealth = 3;

    private int currentWaveIndex;
    private int currentPowerUpIndex;

    private static void Report(string eventName, Dictionary<string, object>? parameters = null) =>
        ApplicationManager.instance.LogEvent(eventName, parameters);

    private static void ReportWithHealth(string eventName, Dictionary<string, object> parameters)
    {
        // Written into the caller's dictionary. A mount with 2 health left reports 1 lost.
        parameters["health_lost"] = FullHealth - Mount.hp;
        Report(eventName, parameters);
    }

    private static void SendBossWarningEvent() => ReportWithHealth("tutorial_gameplay_boss_warning", []);

    private void SendStartWaveEvent() =>
        ReportWithHealth("tutorial_gameplay_wave_start", new() { ["wave_id"] = currentWaveIndex });

    private void SendPowerUpEvent()
    {
        currentPowerUpIndex++;
        ShowPowerUpCount();
        ReportWithHealth("tutorial_gameplay_power_up", new() { ["power_up_id"] = currentPowerUpIndex });
    }

    /// <summary>
    /// Shows one more than the index: "x 1" at 0, and "x 2" after the first power-up.
    /// </summary>
    private void ShowPowerUpCount() => txtPowerUp.Text = $"x {currentPowerUpIndex + 1}";
}
