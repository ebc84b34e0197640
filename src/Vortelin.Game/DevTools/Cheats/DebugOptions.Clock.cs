/*
 * Shows the game's time and shifts it back or forward by a minute, an hour, a day, a week or a
 * month. Each button adds its step to Now and hands the result to SetClock, the one way into the
 * simulated time.
 */
namespace Vortelin.Game;

// Moving the game's clock. A shift starts the simulation, which then runs on across restarts until it is stopped.
public sealed partial class DebugOptions
{
    private const string Simulator = "Clock";

    [Option(Simulator)]
    public DateTime GameTime => Now;

    [Option(Simulator)]
    public bool IsSimulating
    {
        get => DateTimeHelper.Instance.isSimulateDateTime;
        // Switching on starts from the present Now, so the clock doesn't jump at that moment.
        set
        {
            if (value)
                SetClock(Now);
            else
                DateTimeHelper.Instance.StopSimulateTime();
        }
    }

    /// <summary>
    /// AddMonths keeps to the last day of a shorter month, so back and on may not cancel out: 31
    /// March goes to 28 February, or 29 in a leap year, and then to that day of March.
    /// </summary>
    [Option(Simulator, Label = "Month-1")]
    public void MonthBack() => SetClock(Now.AddMonths(-1));

    [Option(Simulator, Label = "Month+1")]
    public void MonthOn() => SetClock(Now.AddMonths(1));

    [Option(Simulator, Label = "Week-1")]
    public void WeekBack() => SetClock(Now.AddDays(-7));

    [Option(Simulator, Label = "Week+1")]
    public void WeekOn() => SetClock(Now.AddDays(7));

    [Option(Simulator, Label = "Day-1")]
    public void DayBack() => SetClock(Now.AddDays(-1));

    [Option(Simulator, Label = "Day+1")]
    public void DayOn() => SetClock(Now.AddDays(1));

    [Option(Simulator, Label = "Hour-1")]
    public void HourBack() => SetClock(Now.AddHours(-1));

    [Option(Simulator, Label = "Hour+1")]
    public void HourOn() => SetClock(Now.AddHours(1));

    [Option(Simulator, Label = "Min-1")]
    public void MinuteBack() => SetClock(Now.AddMinutes(-1));

    [Option(Simulator, Label = "Min+1")]
    public void MinuteOn() => SetClock(Now.AddMinutes(1));

    private static void SetClock(DateTime time) => DateTimeHelper.Instance.SimulateTime(time);
}
