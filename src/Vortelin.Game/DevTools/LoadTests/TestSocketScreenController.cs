namespace Vortelin.Game;

/// <summary>Opens a number of connections to a socket server.</summary>
public sealed class TestSocketScreenController : LoadTestScreen
{
    public readonly List<TestSocketIORowController> rows = [];

    public required ITemplate<TestSocketIORowController> rowTemplate;
    public required TextInput inputNumberOfConnection;
    public required Toggle isLogEnabled;

    public void StartTest()
    {
        if (!TryBegin())
            return;
        for (var number = 1; number <= Math.Min(Number(inputNumberOfConnection), MostRows); number++)
        {
            rows.Add(rowTemplate.Create(rowContainers));
            rows[^1].isLogEnabled = isLogEnabled.IsOn;
            rows[^1].Begin(Services.CreateChatSocket(inputAddress.Text), number);
        }
    }

    public void StopTest() => Stop();

    protected override void StopRows()
    {
        rows.ForEach(row => row.Stop());
        rows.Clear();
    }
}
