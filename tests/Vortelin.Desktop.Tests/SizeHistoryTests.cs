namespace Vortelin.Tests;

public class SizeHistoryTests
{
    /// <param name="reports">
    /// What the system reports of a window that opens at 500x600: its sizes, and "maximised" and "restored". A size has a
    /// star if the system counts the window as maximised by then. "…" stands for five seconds.
    /// </param>
    [Theory]
    // On Linux the word comes first, on Windows the size.
    [InlineData("… maximised *1000x741", "500x600", true)]
    [InlineData("… 1000x741 maximised", "500x600", true)]
    [InlineData("… 420x640 … maximised *1000x741", "420x640", true)]
    [InlineData("… 420x640 … 1000x741 maximised", "420x640", true)]
    // The game was busy while the player resized the window and maximised it.
    [InlineData("maximised *420x640 *1000x741", "420x640", true)]
    [InlineData("… 450x620 470x650 maximised *420x640 *1000x741", "420x640", true)]
    [InlineData("… 520x640 470x700 450x620 1000x741 maximised", "450x620", true)]
    // Opened maximised.
    [InlineData("*1000x741 *500x600 *1000x741 …", "500x600", true)]
    [InlineData(
        "1000x741 maximised *500x600 restored maximised *1000x741 restored maximised … *500x600 restored",
        "500x600",
        false
    )]
    // The display changes, and with it all maximised windows.
    [InlineData("… maximised *1000x741 … *1000x700", "500x600", true)]
    [InlineData("… 1000x741 maximised … *1000x700 restored maximised", "500x600", true)]
    // Restored, at once too, and to another size.
    [InlineData("… maximised *1000x741 … restored 500x600", "500x600", false)]
    [InlineData("… 1000x741 maximised *500x600 restored", "500x600", false)]
    [InlineData("… 1000x741 maximised *500x741 restored", "500x741", false)]
    [InlineData("… maximised *1000x741 restored 500x600 maximised *1000x741 *500x600 *1000x741", "500x600", true)]
    [InlineData("… 1000x741 maximised … *500x600 restored … 420x640 … 1000x741 maximised", "420x640", true)]
    // Back from being minimised.
    [InlineData("… maximised *1000x741 … restored maximised restored", "500x600", true)]
    [InlineData("… maximised *1000x741 restored maximised restored", "500x600", true)]
    [InlineData("… 1000x741 maximised … restored maximised", "500x600", true)]
    [InlineData("… restored", "500x600", false)]
    public void The_normal_size_is_known_in_whatever_order_the_system_reports(
        string reports,
        string normal,
        bool isMaximised
    )
    {
        var sizes = new SizeHistory(500, 600);
        var now = 100.0;
        var isCalledMaximised = false;
        foreach (var report in reports.Split(' '))
        {
            now += 0.001;
            switch (report)
            {
                case "…":
                    now += 5;
                    break;
                case "maximised":
                    isCalledMaximised = true;
                    sizes.Maximise(now);
                    break;
                case "restored":
                    isCalledMaximised = false;
                    break;
                default:
                    isCalledMaximised = report.StartsWith('*');
                    var size = report.TrimStart('*').Split('x').Select(int.Parse).ToArray();
                    sizes.Resize(size[0], size[1], isCalledMaximised, now);
                    break;
            }
        }
        Assert.Equal(normal, $"{sizes.Normal.Width}x{sizes.Normal.Height}");
        Assert.Equal(isMaximised, isCalledMaximised || sizes.IsMaximised);
    }
}
