namespace Vortelin.Game;

/// <summary>Starts a range of simulated players against a web service.</summary>
public sealed class PerformanceTestController : LoadTestScreen
{
    public readonly List<PerformanceTestRowController> rows = [];

    public required ITemplate<PerformanceTestRowController> rowTemplate;
    public required TextInput inputNamePrefix;
    public required TextInput inputFrom;
    public required TextInput inputTo;
    public required TextInput inputRowDelay;
    public required TextInput inputRequestDelay;

    private Routine? starting;

    public void StartBot()
    {
        if (TryBegin())
            starting = StartRoutine(AddRows());
    }

    public void StopBot() => Stop();

    protected override void StopRows()
    {
        starting?.Stop();
        rows.ForEach(row => row.Node.Destroy());
        rows.Clear();
    }

    private IEnumerator AddRows()
    {
        // Read once: the address has only been checked as it is now.
        var (address, prefix) = (inputAddress.Text.TrimEnd('/'), inputNamePrefix.Text);
        var (from, to) = (Number(inputFrom), Number(inputTo));
        var (rowDelay, requestDelay) = (Seconds(inputRowDelay), Seconds(inputRequestDelay));
        for (var index = from; index < to && rows.Count < MostRows; index++)
        {
            rows.Add(rowTemplate.Create(rowContainers));
            rows[^1].Begin($"{prefix}{index}", address, requestDelay);
            yield return Wait.Seconds(rowDelay);
        }
    }
}
