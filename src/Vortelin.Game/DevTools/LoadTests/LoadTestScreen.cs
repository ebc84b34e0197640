using System.Globalization;

namespace Vortelin.Game;

/// <summary>The base of the load tests, which keeps them on this machine and limits their size and length.</summary>
public abstract class LoadTestScreen : Component
{
    public const int MostRows = 100;
    public const float LongestRun = 120;

    public required Node rowContainers;
    public required TextInput inputAddress;
    public required Label txtState;

    private Routine? timeLimit;

    public static bool IsLoopback(string address) =>
        Uri.TryCreate(address, UriKind.Absolute, out var uri)
        && uri is { IsLoopback: true, Scheme: "http" or "https" or "ws" or "wss" };

    protected static int Number(TextInput input) => int.TryParse(input.Text, out var number) ? number : 0;

    protected static float Seconds(TextInput input) =>
        float.TryParse(input.Text, CultureInfo.InvariantCulture, out var seconds) && seconds > 0 ? seconds : 0;

    /// <summary>Clears away the last run and starts the clock of the next; false when its address is refused.</summary>
    protected bool TryBegin()
    {
        Stop();
        rowContainers.ClearChildren();
        if (!IsLoopback(inputAddress.Text))
        {
            txtState.Text = "Refused: the server must be on this machine.";
            return false;
        }

        txtState.Text = $"Running for {LongestRun} seconds, with {MostRows} rows at most.";
        timeLimit = StartRoutine(Scheduler.Delay(Wait.RealSeconds(LongestRun), Stop));
        return true;
    }

    protected void Stop()
    {
        timeLimit?.Stop();
        txtState.Text = "Stopped.";
        StopRows();
    }

    protected abstract void StopRows();

    protected override void OnDisable() => StopRows();
}
