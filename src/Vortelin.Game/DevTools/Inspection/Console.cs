/*
 * Keeps the latest log entries and shows the end of them in a scrolling window. While enabled it
 * listens to Log.Written; Record passes each entry to HandleLog, which stores it under a lock and
 * raises hasChanged. OnUpdate redraws only when the window is shown and that flag is up, so
 * entries logged while it is hidden appear once it opens. ConsoleWindow works on a copy from Lines
 * and reuses its labels.
 */
using Vortelin.Game;

namespace Tallowfern;

/// <summary>A window that lists the log.</summary>
public sealed class Console : Component, IHasOptions
{
    private const string Category = "Console";
    private const int MostKept = 1000;
    private const int MostShown = 100;
    private const int LongestLine = 600;

    private static readonly Dictionary<LogLevel, Color> logTypeColors = new()
    {
        [LogLevel.Info] = Color.White,
        [LogLevel.Warning] = Color.FromBytes(255, 235, 4),
        [LogLevel.Error] = new(1, 0, 0),
        [LogLevel.Missing] = new(1, 0, 0),
        [LogLevel.Exception] = new(1, 0, 0),
    };

    public required UiRect windowRect;
    public required ScrollView scrollView;
    public required ITemplate<Label> lineTemplate;

    [Option(Category)]
    public bool show;

    /// <summary>Locked on every use, since any thread may log.</summary>
    private readonly List<Log> logs = [];
    private readonly List<Label> labels = [];
    /// <summary>
    /// Tells the update loop that the list has changed. It is volatile because the thread that logs
    /// may not be the one that draws.
    /// </summary>
    private volatile bool hasChanged;

    /// <summary>The entries, with repeats in a row given once.</summary>
    public List<Log> Lines
    {
        get
        {
            // The copy is completed inside the lock. Only the message is compared, and only with
            // the entry just before: A, A, B, A gives A, B, A.
            lock (logs)
                return [.. logs.Where((log, index) => index == 0 || log.message != logs[index - 1].message)];
        }
    }

    public void HandleLog(string message, string stackTrace, LogLevel type)
    {
        lock (logs)
        {
            // At 1,000 entries the oldest makes room for the new one.
            if (logs.Count == MostKept)
                logs.RemoveAt(0);
            logs.Add(new(message, stackTrace, type));
        }
        hasChanged = true;
    }

    public void Clear()
    {
        lock (logs)
            logs.Clear();
        hasChanged = true;
    }

    [Option(Category)]
    public void GUIButtonTestRating()
    {
        Vortelin.Engine.Log.Error(" Rate app");
        var reminder = DataManager.Instance.remindRatingData;
        reminder.remindAgain = true;
        reminder.RateNow(openAppStore: true);
    }

    protected override void OnEnable() => Vortelin.Engine.Log.Written += Record;

    protected override void OnDisable() => Vortelin.Engine.Log.Written -= Record;

    protected override void OnUpdate()
    {
        windowRect.Node.SetActive(show);
        if (show && hasChanged)
            ConsoleWindow();
    }

    private void Record(LogEntry entry) => HandleLog(entry.Message, entry.Exception?.ToString() ?? "", entry.Level);

    private void ConsoleWindow()
    {
        // Lowered before the lines are read. An entry that arrives during the redraw raises it
        // again and is drawn next frame; lowering it afterwards could lose that entry.
        hasChanged = false;
        // Position 0 is the end of the list. This is measured before the labels change, so that a
        // reader who has scrolled up isn't pulled down; a list that doesn't fill the view counts
        // as at its end.
        var followsEnd = scrollView.Range.Y <= 0 || scrollView.VerticalPosition < 0.01f;
        var lines = Lines.TakeLast(MostShown).ToList();
        labels.GrowTo(lines.Count, lineTemplate, scrollView.Content.Node);
        labels.ShowFirst(lines.Count);
        foreach (var (line, label) in lines.Zip(labels))
        {
            // The stack trace counts towards the 600 characters. Math.Min keeps the slice within a
            // shorter text.
            var text = $"{line.message} {line.stackTrace}";
            (label.Text, label.Color) = (text[..Math.Min(text.Length, LongestLine)], logTypeColors[line.type]);
        }
        if (followsEnd)
            scrollView.VerticalPosition = 0;
    }

    /// <summary>One recorded message.</summary>
    public readonly record struct Log(string message, string stackTrace, LogLevel type);
}
