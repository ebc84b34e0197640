/*
 * Runs the web service client against a real HTTP server on the loopback address, which records
 * requests and answers with whatever body or misbehaviour a test sets. Await makes a call and
 * returns what its completion received; RunWithNetwork keeps the game going until a condition
 * holds, for calls that end in a popup or are made to fail. The tests then compare the recorded
 * requests, the outcome, the popups and the log. Settings must point at the server before the game
 * starts, which the constructor sees to.
 */
using static Vortelin.Tests.LoopbackServer;

namespace Vortelin.Tests;

public sealed class ClientTests : ServiceTest
{
    private readonly LoopbackServer server = new();

    /// <summary>
    /// The base class is kept from starting the game because the addresses below come from the
    /// server, and the game must start with them in place.
    /// </summary>
    public ClientTests()
        : base(startsGame: false)
    {
        Settings = Settings with
        {
            ServiceAddress = server.Address + "/api",
            FeedbackAddress = server.Address,
            FeedbackToken = "abc",
        };
        StartGame();
    }

    public override void Dispose()
    {
        server.Dispose();
        base.Dispose();
    }

    [Fact]
    public void A_get_carries_the_session_and_maps_the_reply()
    {
        (Service.accessToken, Service.server) = ("session", "north");
        // The reply is deliberately untidy: a status in quotes, an unknown "extra" and a null
        // leaderboardOffline, which must still come out as an object.
        server.AnswerWith(
            """{"s":"200","data":{"leagueId":"L7","extra":[1],"leaderboardOffline":null,"leaderboards":[{"score":12,"team":"{}"}]}}"""
        );

        var (ok, error, reply) = Await<WSLeagueLeaderboardV2Response>(done =>
            Service.LoadLeagueLeaderboardV2(40, "a&b", "", "1.2", done)
        );

        Assert.Equal((true, null, "L7", 12), (ok, error, reply?.leagueId, reply?.leaderboards[0].score));
        Assert.NotNull(reply?.leaderboardOffline);
        var request = Assert.Single(server.Requests);
        // Getting "a&b" back whole proves that the value was escaped; otherwise the query would
        // split at the ampersand.
        Assert.Equal(("GET", "/api/league", "a&b"), (request.Method, request.Path, request.Query["device"]));
        Assert.Equal("device score v t", string.Join(' ', request.Query.AllKeys));
        Assert.Equal(
            ("session", "north", "en-US", null),
            (request.Headers["accessToken"], request.Headers["server"], request.Headers["hl"], request.Headers["tf"])
        );
    }

    [Fact]
    public void The_version_and_a_renewed_facebook_token_are_sent_where_they_belong()
    {
        Assert.True(Await<WSCheckVersionResponse>(done => Service.CheckVersionOnline("1.2", "linux", done)).Ok);
        Assert.True(Await<WSBaseDataResponse>(done => Service.RefreshFBAccessToken("token", done)).Ok);

        var (version, renewal) = (server.Requests.First(), server.Requests.Last());
        Assert.Equal(("1.2", "linux"), (version.Query["v"], version.Query["os"]));
        Assert.EndsWith("/game/version", version.Path);
        Assert.Equal(("/api/user/facebook", "token"), (renewal.Path, renewal.Form["facebookAccesstoken"]));
    }

    [Fact]
    public void A_score_post_carries_the_whole_team_and_its_checksum()
    {
        Service.accessToken = "";
        var team = new WSLeaderBoardItem
        {
            name = "Zoë",
            score = 900,
            updatedAtTime = new(2026, 3, 4, 15, 6, 7),
            frameId = FrameId.Ice,
        };

        Assert.True(Await<WSBaseDataResponse>(done => Service.PostScoreOffline(3, team, done)).Ok);

        var form = Assert.Single(server.Requests).Form;
        Assert.Equal("device score team level checksum v accessToken", string.Join(' ', form.AllKeys));
        // The checksum is the MD5 hash of the secret word followed directly by the score, so both
        // sides must write the score in the same way.
        Assert.Equal(WebserviceHelper.CalculateMD5Hash(Settings.ChecksumWord + "900"), form["checksum"]);
        // The well-known digest of "abc" pins the helper to plain MD5 in lower-case hex; without
        // it, the line above would pass with any hash.
        Assert.Equal("900150983cd24fb0d6963f7d28e17f72", WebserviceHelper.CalculateMD5Hash("abc"));
        // Month first and a 24-hour clock: this is 4 March, seven seconds past 15:06.
        Assert.Contains("\"updatedAtTime\":\"03/04/2026 15:06:07\"", form["team"]);
        // Reading the team back shows that the ë in the name, the time and the frame survive both
        // JSON and form encoding.
        var sent = ServiceJson.Read<WSLeaderBoardItem>(form["team"] ?? "");
        Assert.Equal((team.name, team.updatedAtTime, FrameId.Ice), (sent.name, sent.updatedAtTime, sent.frameId));
    }

    /// <summary>
    /// The status "s" decides: 200 is a success even with a code beside it, and 500 fails with the
    /// code from the body, quoted or not. A body that isn't JSON, or has no whole number as status,
    /// fails with 9002 and an empty reply. If the status is readable but the data doesn't fit, the
    /// code is 9002 too, but there is no reply and the log says 9003.
    /// </summary>
    [Theory]
    [InlineData("""{"s":200}""", true, null, true, null)]
    [InlineData("""{"s":200,"code":77}""", true, 77, true, null)]
    [InlineData("""{"s":500,"code":"1001","data":null}""", false, 1001, true, null)]
    [InlineData("<html>Bad gateway</html>", false, 9002, true, "bug_9002_server_error")]
    [InlineData("", false, 9002, true, "bug_9002_server_error")]
    [InlineData("""{"data":{}}""", false, 9002, true, "bug_9002_server_error")]
    [InlineData("""{"s":200.5}""", false, 9002, true, "bug_9002_server_error")]
    [InlineData("""{"s":200,"data":{"gold":"lots"}}""", false, 9002, false, "bug_9003_data_error")]
    public void Every_body_completes_a_get_and_a_post(
        string body,
        bool isOk,
        int? code,
        bool hasReply,
        string? reported
    )
    {
        server.AnswerWith(body);

        var got = Await<WSGoldResponse>(done => Service.GetWS(server.Address, done));
        var posted = Await<WSGoldResponse>(done => Service.PostWS(server.Address, null, done));

        Assert.All(
            [got, posted],
            outcome => Assert.Equal((isOk, code, hasReply), (outcome.Ok, outcome.Error?.code, outcome.Reply != null))
        );
        // Two reports, one from the get and one from the post; where none is expected, the prefix
        // alone must not turn up at all.
        Assert.Equal(reported == null ? 0 : 2, CountLogged(reported ?? "bug_"));
    }

    [Theory]
    [InlineData(Manner.StaysSilent)]
    [InlineData(Manner.HangsUp)]
    [InlineData(Manner.CutsBodyShort)]
    public void No_response_completes_with_an_empty_reply(Manner manner)
    {
        server.Behaviour = manner;
        // A silent server is only ended by the time-out, so that one is short. For the other
        // manners it is long, so that the broken connection is what ends the call.
        Service.Transport.RequestTimeOut = TimeSpan.FromSeconds(manner == Manner.StaysSilent ? 0.2 : 20);

        var (ok, error, reply) = Await<WSAnnouncementResponse>(done => Service.GetAnnouncement(done));

        Assert.Equal((false, 9001, true), (ok, error?.code, reply != null));
        Assert.Equal(1, CountLogged("bug_9001_connection_error"));
    }

    [Fact]
    public void A_retried_call_waits_for_the_player()
    {
        var outcomes = new List<(bool, int?)>();
        // Makes a call that loses its connection, waits for the dialog and then lets the server
        // answer again, so that a retry would succeed.
        void FailOnce()
        {
            server.Behaviour = Manner.HangsUp;
            Service.BuyFrame(FrameId.Ice, (ok, error, _) => outcomes.Add((ok, error?.code)));
            RunWithNetwork(() => TopPopup is PopupDialogController);
            server.Behaviour = Manner.Answers;
        }

        FailOnce();
        // While the dialog is open, the caller hasn't been told anything yet.
        Assert.Empty(outcomes);
        // Going back declines the retry and completes the first call with 9001; the Yes below
        // sends the second one again, which then succeeds.
        PressBack();
        FailOnce();
        Assert.IsType<PopupDialogController>(TopPopup).OnButtonYesClicked();
        RunWithNetwork(() => outcomes.Count == 2);

        Assert.Equal([(false, 9001), (true, null)], outcomes);
        // The frame travels as its number, not as its name.
        Assert.Equal("4", server.Requests.Last().Form["frameId"]);
    }

    [Fact]
    public void A_general_error_leads_back_to_the_login_in_place_of_the_completion()
    {
        // Code 8001 takes precedence over the good status. The time left counts in minutes: 61
        // gives 0 days, 1 hour and 1 minute in the message.
        server.AnswerWith("""{"s":200,"code":8001,"banReason":"Cheating","timeLeft":61}""");

        Service.LoadSeasonPrize((_, _, _) => Assert.Fail("Completed"));
        RunWithNetwork(() => TopPopup is PopupMessageController);
        Assert.Contains(Scenes.FindAll<Label>(), label => label.Text.Contains("0d:1h:1m. Reason: Cheating"));
        PressBack();

        Assert.Equal(SceneNames.Login, SceneLoader.Instance.RequestedScene);
    }

    [Fact]
    public void An_aborted_call_is_silent_and_a_throwing_one_harmless()
    {
        Service.GetAnnouncement((_, _, _) => Assert.Fail("Completed")).Abort();
        var hasThrown = false;
        // The assignment inside the message notes that the completion has run, which is what the
        // wait below looks for.
        Service.GetAnnouncement((_, _, _) => throw new InvalidOperationException($"{hasThrown = true}"));
        RunWithNetwork(() => hasThrown);

        Assert.True(Await<WSAnnouncementResponse>(done => Service.GetAnnouncement(done)).Ok);
        // Exactly one defect: the exception was caught and recorded, and the aborted call's
        // Assert.Fail didn't add another.
        Assert.IsType<InvalidOperationException>(Assert.Single(TakeDefects()).Exception);
    }

    /// <summary>
    /// Each secret has its own number, so a leak tells its source: 0 is the session, 1 the login
    /// token in the query, 2 to 4 come back in replies. The bodies hide them in a field next to bad
    /// data, in JSON nested in a string, under a harmless name, and in a body that is cut off in
    /// mid-value.
    /// </summary>
    [Theory]
    [InlineData(
        """{"s":200,"data":{"accessToken":"SECRET2","guestToken": "SECRET3","tf":"SECRET4","timezoneOffset":"bad"}}"""
    )]
    [InlineData("""{"s":400,"code":501,"data":{"nested":"{\"accessToken\":\"SECRET2\"}","echo":"SECRET0"}}""")]
    [InlineData("""{"data":{"accessToken":"SECRET2""")]
    public void No_token_reaches_the_log(string body)
    {
        var lines = new List<string>();
        void Record(LogEntry entry) => lines.Add(entry.ToString());
        Log.Written += Record;
        Service.accessToken = "SECRET0";
        server.AnswerWith(body);

        Await<WSLoginResponse>(done => Service.LoginOnline("guest", "SECRET1", "device", done));
        Log.Written -= Record;

        // The server gets the real token while the log shows asterisks, so masking must touch only
        // what is logged.
        Assert.Equal("SECRET1", Assert.Single(server.Requests).Query["loginToken"]);
        Assert.Contains(lines, line => line.Contains("loginToken=***&deviceId=device"));
        // The analytics file is searched as well as the log entries.
        Assert.DoesNotContain(lines.Concat(ReadLog("analytics")), line => line.Contains("SECRET"));
    }

    [Fact]
    public void Feedback_goes_without_the_session_and_always_completes()
    {
        Service.accessToken = "session";
        // Even with the connection dropped, the completion has to run, as the wait below depends
        // on it.
        server.Behaviour = Manner.HangsUp;
        var isDone = false;

        Service.LogFeedback("More dragons", () => isDone = true);
        RunWithNetwork(() => isDone);

        var request = server.Requests.First();
        // The feedback address isn't the game's own service, so the session set above must not be
        // sent along.
        Assert.Equal(
            ("/inputs/abc/tag/http/", "More dragons", null),
            (request.Path, request.Form["message"], request.Headers["accessToken"])
        );
    }

    [Fact]
    public void Pictures_are_shared_cached_and_withdrawable()
    {
        server.Body = OnePixelPng;
        var url = server.Address + "/face.png";
        var served = new List<string>();
        var (reusedRow, row) = (new object(), new object());

        Service.GetImage(url, reusedRow, _ => served.Add("reused"));
        Service.GetImage(url, row, _ => served.Add("row"));
        Service.GetImage(url, _ => served.Add("pack"));
        // Withdraws only the callback registered for this row; the other two wait for the same
        // picture and must still get it.
        Service.DeleteImageOnFinishedAction(url, reusedRow);
        // A null owner must withdraw nothing, not even the callback that was registered without an
        // owner.
        Service.DeleteImageOnFinishedAction(url, null);
        RunWithNetwork(() => served.Count > 0);
        // Served within the call itself, since no network runs between here and the assert.
        Service.GetImage(url, _ => served.Add("cached"));

        Assert.Equal(["row", "pack", "cached"], served);

        Service.ClearImageCache();
        Service.GetImage(url, _ => served.Add("loaded again"));
        // Still three right after the call: with the cache cleared, the picture has to come over
        // the network again.
        Assert.Equal(3, served.Count);
        RunWithNetwork(() => served.Count == 4);
    }

    [Fact]
    public void The_fifty_latest_pictures_are_kept()
    {
        var face = Sprite.FromDrawing(new(0, 0, 1, 1), _ => { });
        for (var number = 1; number <= 52; number++)
            Service.imageLoader.StoreImage($"{number}", face);
        // Storing a name again must not take up a second place. With 52 names and room for 50,
        // only 1 and 2 are dropped; counted twice, this would push out 3 as well.
        Service.imageLoader.StoreImage("52", face);

        Assert.Equal(
            Enumerable.Range(3, 50),
            Enumerable.Range(1, 52).Where(number => Service.imageLoader.GetImageFromStore($"{number}") != null)
        );
    }

    [Fact]
    public void Only_pictures_on_the_web_are_loaded()
    {
        var file = Path.Combine(DataFolder, "private.png");
        File.WriteAllBytes(file, OnePixelPng);

        // The first four addresses must be turned down without a request. The last one is fetched,
        // but what it returns is no picture, so its callback must not run either.
        foreach (
            var url in new[]
            {
                file,
                new Uri(file).AbsoluteUri,
                "ftp://127.0.0.1/a.png",
                "nonsense",
                server.Address + "/not-a-picture",
            }
        )
            Service.GetImage(url, _ => Assert.Fail($"Loaded {url}"));
        // Lets pending requests end first, so that a callback that came late would still fail this
        // test.
        FinishRequests();

        Assert.Equal("/not-a-picture", Assert.Single(server.Requests).Path);
    }

    private static byte[] OnePixelPng =>
        Convert.FromBase64String(
            "iVBORw0KGgoAAAANSUhEUgAAAAEAAAABCAYAAAAfFcSJAAAADUlEQVR42mP8z8BQDwAEhQGAhKmMIQAAAABJRU5ErkJggg=="
        );
}
