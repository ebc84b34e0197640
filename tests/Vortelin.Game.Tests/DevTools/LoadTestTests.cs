/*
 * Runs the bot and socket load tests from their developer screens and checks which servers they
 * accept, what they send and where they stop. Bot tests fill in the screen's inputs, press start,
 * and read either the screen's rows or the paths that the fake server has recorded. That fake
 * answers HTTP requests inside the process, while the socket test talks to a chat server it opens
 * itself.
 */
namespace Vortelin.Game.Tests;

public sealed class LoadTestTests : DeveloperTest
{
    private readonly FakeServer server = new();

    public LoadTestTests()
    {
        // Services are swapped only while a game boots, so the one started by the base
        // constructors has to be replaced.
        AdjustServices = services => services with { Http = server };
        StartGame();
    }

    private static PerformanceTestController OpenBots() =>
        Open<PerformanceTestController>(scenes => scenes.ServiceLoadTest());

    [Theory]
    [InlineData("http://127.0.0.1:3000/api", true)]
    [InlineData("ws://localhost", true)]
    [InlineData("http://[::1]/api", true)]
    [InlineData("http://localhost.example.com/api", false)]
    [InlineData("http://127.0.0.1@example.com/api", false)]
    [InlineData("file:///api", false)]
    public void Only_servers_on_this_machine_are_loaded(string address, bool isAllowed)
    {
        var test = OpenBots();
        test.inputAddress.Text = address;
        test.StartBot();

        Assert.Equal(isAllowed, test.rows.Count > 0);
    }

    [Fact]
    public void A_bot_without_a_record_chooses_a_name_buys_wings_and_goes_round()
    {
        var test = OpenBots();
        test.inputTo.Text = "1";
        test.StartBot();
        RunUntil(() => server.Paths.Count >= 10);

        // The first "/game/start" is refused, which sends the bot to the two purchases before it
        // tries again. That is why the path appears twice.
        Assert.Equal(
            [
                "/user/login",
                "/user/name",
                "/game/home",
                "/leaderboard/global",
                "/game/start",
                "/purchase/android",
                "/purchase/wing",
                "/game/start",
                "/game/end",
                "/game/home",
            ],
            server.Paths
        );
    }

    [Fact]
    public void A_bot_with_a_record_starts_its_round_at_once()
    {
        var test = OpenBots();
        (test.inputTo.Text, server.PlayerName) = ("1", "bot0");
        test.StartBot();
        // With a name in the login reply the bot skips "/user/name", so its second request is
        // already "/game/home".
        RunUntil(() => server.Paths.Count >= 2);

        Assert.Equal(["/user/login", "/game/home"], server.Paths);
    }

    [Fact]
    public void A_connection_hears_its_own_echo_from_a_real_server()
    {
        using var echo = new ChatServer();
        var test = Open<TestSocketScreenController>(scenes => scenes.SocketLoadTest());
        (test.inputAddress.Text, test.inputNumberOfConnection.Text) = (echo.Address, "1");
        test.StartTest();
        var status = test.rows[0].statusText;

        RunUntil(ChatServer.Paced(() => status.Text.Contains("Echo Me received")), ChatServer.Patience);

        Assert.Contains("My name is 1", status.Text);
        test.StopTest();
    }

    [Fact]
    public void A_run_is_limited_in_rows_and_in_time()
    {
        var test = OpenBots();
        (test.inputTo.Text, test.inputRowDelay.Text, test.inputRequestDelay.Text) = ("100000", "0", "60");
        test.StartBot();
        RunSeconds(5);
        // Far more bots are asked for than the screen allows, so the count stops at the limit, and
        // the rows are gone once the longest run has passed.
        Assert.Equal(LoadTestScreen.MostRows, test.rows.Count);

        RunSeconds(LoadTestScreen.LongestRun);
        Assert.Empty(test.rows);
    }

    /// <summary>Agrees to everything but the first start of a game, for which the player has no wings.</summary>
    private sealed class FakeServer : HttpMessageHandler
    {
        public List<string> Paths { get; } = [];
        public string PlayerName { get; set; } = "";

        protected override Task<HttpResponseMessage> SendAsync(
            HttpRequestMessage request,
            CancellationToken cancellationToken
        )
        {
            var path = request.RequestUri?.AbsolutePath.Replace("/api", "") ?? "";
            // This must be worked out before the path is added below. The first start then finds
            // no earlier one and is refused, and the second finds the first and passes.
            var isRefused = path == "/game/start" && !Paths.Contains(path);
            if (request.RequestUri is { IsLoopback: true })
                Paths.Add(path);
            // A refusal travels in the envelope's "s" and "code", while the HTTP status stays at
            // its default of 200.
            var envelope = isRefused
                ? """{"s":400,"code":700}"""
                : $$$"""{"s":200,"data":{"playerData":{"name":"{{{PlayerName}}}"},"gameId":"g"}}""";
            return Task.FromResult(new HttpResponseMessage { Content = new StringContent(envelope) });
        }
    }
}
