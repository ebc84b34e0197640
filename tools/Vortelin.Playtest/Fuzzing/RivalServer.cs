/*
 * Stands in for the game's web service and chat server on the loopback address, with one answer
 * damaged. The constructor builds the sound answers, picks a victim among them, damages it and
 * only then starts Serve, which gives each request its own Answer task. Answer looks up web
 * replies by path and passes chat sockets to Talk, which looks up events in the same dictionary.
 * The neighbour is a bare port whose only job is to notice a connection, and Dispose ends both
 * listeners.
 */
using System.Net;
using System.Net.Sockets;
using System.Net.WebSockets;
using System.Text;
using System.Text.Json;
using SkiaSharp;

namespace Vortelin.Playtest;

/// <summary>
/// A web service and chat server on this machine, with full boards and talkative players. One of its answers is
/// damaged; some pictures and redirects lead to a neighbour that the game must never call.
/// </summary>
internal sealed class RivalServer : IDisposable
{
    private const string Picture = "/picture";
    private const string Chat = "/socket.io/";
    private const int Rivals = 20;
    private const int LongestMessage = 64 * 1024;

    /// <summary>
    /// Field initialisers run before the constructor's body, so the port is already fixed when
    /// Sound writes picture addresses. Early requests wait in the listener until Serve fetches
    /// them.
    /// </summary>
    private readonly HttpListener listener = Listen();
    private readonly TcpListener neighbour = new(IPAddress.Loopback, 0);
    private readonly CancellationTokenSource stopping = new();
    /// <summary>
    /// Keys that start with a slash are web paths; the others are chat events. It changes only in
    /// the constructor, before Serve starts, so the tasks can read it without a lock.
    /// </summary>
    private readonly Dictionary<string, string> answers;
    private readonly byte[] picture = Paint();

    public RivalServer(Mutator mutator, RandomSource random, DateTime now)
    {
        // Must come before Sound: port 0 asks the system for a free port, and LocalEndpoint tells
        // the real one only after the start. Otherwise the teams' avatars would point to port 0.
        neighbour.Start();
        answers = Sound(now);
        Victim = random.Pick([.. answers.Keys, Picture]);
        if (Victim == Picture)
            picture = Damage(picture, random);
        else
            answers[Victim] = mutator.Mutate(answers[Victim]);
        _ = Task.Run(Serve);
    }

    public string Address => listener.Prefixes.Single().TrimEnd('/');

    /// <summary>The path or the chat event whose answer is damaged.</summary>
    public string Victim { get; }

    /// <summary>
    /// Nothing here accepts the neighbour's connections, so a call shows up as one that is waiting.
    /// Ask before Dispose, because a stopped listener throws.
    /// </summary>
    public bool HasNeighbourBeenCalled => neighbour.Pending();

    private string NeighbourAddress => $"http://{neighbour.LocalEndpoint}/admin/reboot";

    public void Dispose()
    {
        // The token ends chat reads and writes that are under way. Serve waits for a request
        // without a token, so it takes the closing of the listener to end that wait.
        stopping.Cancel();
        listener.Close();
        neighbour.Dispose();
    }

    /// <summary>A listener can't choose a free port itself, and another process may be quicker to take one.</summary>
    private static HttpListener Listen()
    {
        while (true)
        {
            using var probe = new TcpListener(IPAddress.Loopback, 0);
            probe.Start();
            var port = ((IPEndPoint)probe.LocalEndpoint).Port;
            // The port must be released before the HttpListener can have it. If it is lost in
            // between, Start throws and the loop probes for another.
            probe.Stop();
            var listener = new HttpListener { Prefixes = { $"http://127.0.0.1:{port}/" } };
            try
            {
                listener.Start();
                return listener;
            }
            catch (HttpListenerException)
            {
                listener.Close();
            }
        }
    }

    private static byte[] Paint()
    {
        using var bitmap = new SKBitmap(64, 64);
        bitmap.Erase(SKColors.Orange);
        using var data = bitmap.Encode(SKEncodedImageFormat.Png, 100);
        return data.ToArray();
    }

    /// <summary>Breaks a letter, claims a size that no memory can hold, or never seems to end.</summary>
    private static byte[] Damage(byte[] png, RandomSource random)
    {
        // A PNG has 8 bytes of signature, 4 of length and 4 of chunk type before the width, so
        // this is the width's highest byte.
        const int WidthInHeader = 16;
        var place = random.Range(0, png.Length);
        switch (random.Range(0, 3))
        {
            case 0:
                // Flips four of the eight bits, so the byte is sure to change: 0x00 becomes 0x55,
                // and 0x55 becomes 0x00.
                png[place] ^= 0x55;
                return png;
            case 1:
                // This picture is valid, only far wider than it is high.
                using (var wide = new SKBitmap(16_000, 8, SKColorType.Gray8, SKAlphaType.Opaque))
                using (var data = wide.Encode(SKEncodedImageFormat.Png, 100))
                    return data.ToArray();
            default:
                // Turns the width of 64 into 0x7f000040, or 2,130,706,496 pixels. The five million
                // zeros then follow the end of the picture.
                png[WidthInHeader] = 0x7f;
                return [.. png, .. new byte[5_000_000]];
        }
    }

    /// <summary>
    /// With two dollar signs only double braces mark a value, so one of the three closing braces
    /// belongs to the JSON itself.
    /// </summary>
    private static string Reply(WSBaseDataResponse reply) => $$"""{"s":200,"data":{{ServiceJson.Write(reply)}}}""";

    /// <summary>
    /// Boards carry each team as JSON text inside the JSON, so one list of strings serves them all.
    /// Chat entries are whole event arrays, to which Talk adds the packet prefix.
    /// </summary>
    private Dictionary<string, string> Sound(DateTime now)
    {
        var teams = Enumerable.Range(1, Rivals).Select(Team).ToList();
        List<WSRewardData> rewards = [new(ItemInfo.ItemID.gold, 500), new(ItemInfo.ItemID.petEgg1, 2)];
        // The reward reply wants its top three as objects, not as text, so they are read back from
        // the first three teams.
        var podium = teams[..3].ConvertAll(ServiceJson.Read<WSLeaderBoardItem>);
        return new()
        {
            ["/api/league"] = Reply(
                new WSLeagueLeaderboardV2Response
                {
                    leagueId = "L7",
                    leaderboards = teams.ConvertAll(team => new WSOfflineLeaderboardItemV2
                    {
                        score = 9000,
                        team = team,
                    }),
                }
            ),
            ["/api/bossraid"] = Reply(
                new WSBossRaidV2Response
                {
                    now = now,
                    leaderboards = teams.ConvertAll(team => new WSBossRaidLeaderboardItemV2
                    {
                        brScore = 7000,
                        brTeam = team,
                    }),
                }
            ),
            ["/api/game"] = Reply(
                new WSLeagueLeaderboardResponse
                {
                    timeLeft = 3600,
                    nextSeasonTimeLeft = 7200,
                    leaderboardOffline = teams.ConvertAll(team => new WSOfflineLeaderboardItem
                    {
                        score = 5,
                        team = team,
                    }),
                }
            ),
            ["/api/game/league"] = Reply(
                new WSLeagueSeasonPrizeResponse
                {
                    names = [new() { hl = Loc.DefaultLanguage, content = "Season of storms" }],
                    prizeBoard = [new() { rewards = rewards, minTrophy = 10 }],
                }
            ),
            ["/api/game/reward"] = Reply(
                new WSLeagueRewardResponse
                {
                    version = 3,
                    numberOfInactiveDay = 2,
                    dailyMatchResult = new()
                    {
                        top3 = podium,
                        rankMe = 1,
                        me = podium[0],
                    },
                    seasonResult = new()
                    {
                        top3 = podium,
                        me = podium[0],
                        rewards = rewards,
                    },
                }
            ),
            ["/api/announcement"] = Reply(
                new WSAnnouncementResponse
                {
                    announcement = [new() { _id = "a", message = "<b>New</b> [url]eggs[/url]!" }, new() { _id = "b" }],
                }
            ),
            ["/api/frame/hire"] = Reply(new WSBuyFrameResponse { gold = 5, diamond = 5 }),
            ["join room"] =
                """["join room",{"room":7,"msg":[{"user":"Eve","msg":"Hello"},{"user":"Bo","msg":"Hi"}]}]""",
            ["new msg"] = """["new msg",{"user":"Eve","msg":"Anyone for the raid?"}]""",
            ["can chat"] = """["can chat",{"nextTimeCanChat":0}]""",
            ["list room"] = """["list room",{"max":5,"data":[{"room":3,"quantity":5},{"room":150,"quantity":1}]}]""",
        };
    }

    /// <summary>Every third player's picture is at the neighbour's. The first has the player's own profile name.</summary>
    private string Team(int number) =>
        ServiceJson.Write(
            new WSLeaderBoardItem
            {
                playerId = number == 1 ? "local-rider" : $"rival{number}",
                name = $"Rival {number}",
                avatar = number % 3 == 0 ? NeighbourAddress : $"{Address}{Picture}{number}",
                level = number,
                leftPetType = 3,
                leftPetLevelEvolution = 1,
                leftPetLevel = number,
            }
        );

    private async Task Serve()
    {
        // The answer is not awaited, because a chat lasts as long as its socket and would hold up
        // every other request.
        while (!stopping.IsCancellationRequested)
            _ = Answer(await listener.GetContextAsync());
    }

    private async Task Answer(HttpListenerContext call)
    {
        var path = call.Request.Url?.AbsolutePath ?? "";
        if (call.Request.IsWebSocketRequest && path == Chat)
        {
            using var socket = (await call.AcceptWebSocketAsync(null)).WebSocket;
            await Talk(socket);
            return;
        }
        // Compares the whole path, so the second player is redirected but /picture20 is not. The
        // picture is still sent as the body of the redirect.
        if (path == $"{Picture}2")
            call.Response.Redirect(NeighbourAddress);
        // Every player's picture path gives the same bytes. A path without an answer gets a bare
        // success without data.
        var answer = path.StartsWith(Picture)
            ? picture
            : Encoding.UTF8.GetBytes(answers.GetValueOrDefault(path, """{"s":200}"""));
        // The game hangs up on what is too long, which ends only this task.
        await call.Response.OutputStream.WriteAsync(answer, stopping.Token);
        call.Response.Close();
    }

    /// <summary>Tells everything it knows, and then answers each event with the one of the same name.</summary>
    private async Task Talk(WebSocket socket)
    {
        async Task Say(string packet) =>
            await socket.SendAsync(Encoding.UTF8.GetBytes(packet), WebSocketMessageType.Text, true, stopping.Token);

        // Socket.IO packets start with digits: 0 opens the connection, 40 joins and 42 carries an
        // event. The times are in milliseconds.
        await Say("""0{"sid":"a","upgrades":[],"pingInterval":25000,"pingTimeout":20000}""");
        var buffer = new byte[LongestMessage];
        // A close message is not text, so it ends the loop, and Answer then disposes the socket.
        while (await socket.ReceiveAsync(buffer, stopping.Token) is { MessageType: WebSocketMessageType.Text } part)
        {
            var packet = Encoding.UTF8.GetString(buffer, 0, part.Count);
            if (packet.StartsWith("40"))
            {
                await Say("""40{"sid":"b"}""");
                // The prefix is added only here, so damage to an event reaches its JSON but not
                // its packet type.
                foreach (var name in new[] { "join room", "new msg", "can chat", "new msg" })
                    await Say("42" + answers[name]);
            }
            else if (packet.StartsWith("42"))
            {
                // Takes the event's name from the start of the array: 42["list room",{}] gives
                // "list room". A name without an answer gets the "new msg" one.
                var name = JsonDocument.Parse(packet[2..]).RootElement[0].GetString() ?? "";
                await Say("42" + answers.GetValueOrDefault(name, answers["new msg"]));
            }
        }
    }
}
