/*
 * Puts the game up against a service, a chat server and picture addresses that lead elsewhere or
 * answer with far too much. Each test sets what a LoopbackServer replies, makes the game call it,
 * runs the game until the requests are done, and then reads the server's Requests queue. The
 * server field plays the configured service, while neighbour is an address that nothing should
 * reach. The service address has to be in Settings before StartGame, so a test that changes
 * Settings starts the game again.
 */
using SkiaSharp;

namespace Vortelin.Tests;

/// <summary>What a server, or another player through it, must not be able to do to the game.</summary>
public sealed class HostileServiceTests : ServiceTest
{
    private readonly LoopbackServer server = new();
    private readonly LoopbackServer neighbour = new();

    /// <summary>
    /// Field initializers run before the base constructor, so the server already has its port here.
    /// The base must not start the game, since the address is only put in Settings afterwards.
    /// </summary>
    public HostileServiceTests()
        : base(startsGame: false)
    {
        Settings = Settings with { ServiceAddress = server.Address + "/api" };
        StartGame();
    }

    public override void Dispose()
    {
        server.Dispose();
        neighbour.Dispose();
        base.Dispose();
    }

    [Fact]
    public void Another_player_s_picture_leads_to_no_private_address_but_the_service_s_own()
    {
        // Even the one permitted address redirects to the neighbour, so a followed redirect would
        // show up in the neighbour's queue.
        server.Redirect = neighbour.Address + "/admin/reboot";
        // Both servers offer a valid picture, so a picture that fails to load can't be put down to
        // bad data.
        neighbour.Body = server.Body = Picture(1, 1);

        foreach (
            var address in new[]
            {
                neighbour.Address + "/admin/reboot",
                neighbour.Address.Replace("127.0.0.1", "localhost"),
                neighbour.Address.Replace("127.0.0.1", "[::ffff:127.0.0.1]"),
                server.Address + "/face.png",
            }
        )
            Service.GetImage(address, _ => Assert.Fail($"Loaded {address}"));
        FinishRequests();

        Assert.Empty(neighbour.Requests);
        Assert.Equal("/face.png", Assert.Single(server.Requests).Path);
    }

    [Fact]
    public void A_chat_server_can_t_send_the_game_elsewhere()
    {
        server.Redirect = neighbour.Address + "/admin/reboot";
        var chat = Services.CreateChatSocket(server.Address);
        var hasFailed = false;
        chat.On(ChatSocket.Failed, _ => hasFailed = true);

        chat.Connect();
        RunWithNetwork(() => hasFailed);
        chat.Close();

        Assert.NotEmpty(server.Requests);
        Assert.Empty(neighbour.Requests);
    }

    [Fact]
    public void Offline_neither_the_chat_nor_the_clock_calls_anybody()
    {
        Settings = Settings with { DeviceIsOffline = true, InternetTimeHost = server.Address };
        StartGame();
        var answers = new List<string>();
        var chat = Services.CreateChatSocket(server.Address);
        chat.On(ChatSocket.Failed, _ => answers.Add("chat"));

        chat.Connect();
        Services.InternetTime.GetUtcNow(time => answers.Add($"time {time}"));
        RunWithNetwork(() => answers.Count == 2);

        // A null time interpolates to nothing, which leaves "time ". The clock's answer comes
        // first although the chat was asked first.
        Assert.Equal(["time ", "chat"], answers);
        Assert.Empty(server.Requests);
    }

    [Fact]
    public void Without_a_service_no_picture_is_fetched_at_all()
    {
        Settings = new();
        StartGame();

        Service.GetImage(server.Address + "/face.png", _ => Assert.Fail("Loaded"));
        FinishRequests();

        Assert.Empty(server.Requests);
    }

    [Fact]
    public void Neither_a_small_file_with_a_huge_picture_nor_a_huge_file_is_taken_in()
    {
        // The picture makes a small file but unpacks to 64 million pixels; the other body is 60 MB
        // as it stands.
        foreach (var body in new[] { Picture(8000, 8000), new byte[60_000_000] })
        {
            server.Body = body;
            Service.GetImage($"{server.Address}/{body.Length}", _ => Assert.Fail("Loaded"));
            FinishRequests();
            // The same body then answers an ordinary service call, which must end in an error too.
            Assert.Equal(9002, Await<WSAnnouncementResponse>(done => Service.GetAnnouncement(done)).Error?.code);
        }
    }

    [Fact]
    public void An_error_page_leaves_one_short_line_in_the_log()
    {
        // The line break puts the forged entry at the start of a line, and the 200,000 letters
        // test the length limit at the same time.
        server.AnswerWith("<html>\n2027-01-01T00:00:00 Warning: forged" + new string('x', 200_000));

        Await<WSAnnouncementResponse>(done => Service.GetAnnouncement(done));

        var log = ReadLog("crash").ToList();
        Assert.Contains(log, line => line.Contains("forged"));
        Assert.All(log, line => Assert.True(line.Length < 1000 && !line.StartsWith("2027-01-01T00:00:00 Warning")));
    }

    private static byte[] Picture(int width, int height)
    {
        using var bitmap = new SKBitmap(width, height, SKColorType.Gray8, SKAlphaType.Opaque);
        using var data = bitmap.Encode(SKEncodedImageFormat.Png, 100);
        return data.ToArray();
    }
}
