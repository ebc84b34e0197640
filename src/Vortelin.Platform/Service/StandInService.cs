/*
 * Answers web requests in memory: Answer reads the fields, strips the path's prefix and lets Get
 * or Post choose a reply by path, which Success or Refusal wraps in a JSON envelope. The HTTP
 * status is 200 even for a refusal, so a caller has to look at the envelope's "s" to tell the two
 * apart. Boards, prizes and prices come from the game's own live data. The one thing this class
 * remembers between requests is whether the welcome was sent.
 */
using System.Collections.Specialized;
using System.Globalization;
using System.Web;

namespace Vortelin.Platform;

/// <summary>
/// Plays the web service for a game that has none. Its boards are empty, so the game fills them with generated
/// rivals. It answers inside the call and on the main thread, which lets it read the player's balances.
/// </summary>
internal static class StandInService
{
    private const int UnknownFrame = 2001;
    private const int CannotPay = 2002;
    private const string BasePath = "/api";

    private static bool hasWelcomed;

    /// <summary>
    /// The flag is static and outlives a game that ends within the process, so without this the
    /// next one started there would get no welcome.
    /// </summary>
    static StandInService() => GameLoop.ResetOnShutdown(() => hasWelcomed = false);

    public static async Task<HttpResponseMessage> Answer(HttpRequestMessage request, Uri address)
    {
        // A request with a body is read from that alone, and its query is ignored.
        // ParseQueryString fits both, as a form body has the same key=value&key=value shape and a
        // leading ? is dropped.
        var fields = HttpUtility.ParseQueryString(
            request.Content == null ? address.Query : await request.Content.ReadAsStringAsync()
        );
        // "/api/game/league" becomes "/game/league", the form that Get and Post match; a path
        // without the prefix is matched as it stands.
        var path = address.AbsolutePath.StartsWith(BasePath)
            ? address.AbsolutePath[BasePath.Length..]
            : address.AbsolutePath;
        var envelope = request.Method == HttpMethod.Post ? Post(path, fields) : Get(path, fields);
        return new HttpResponseMessage { Content = new StringContent(envelope) };
    }

    private static string ServerTime => DateTimeHelper.Instance.GetTimeNow().ToString(CultureInfo.InvariantCulture);

    private static string Get(string path, NameValueCollection query) =>
        path switch
        {
            "/game" => Success(TrophyBoard()),
            "/game/league" => Success(SeasonPrizes()),
            "/game/reward" => Success(
                new WSLeagueRewardResponse
                {
                    version = DataHelper.IntOrZero(query["version"]),
                    serverTime = ServerTime,
                    timezoneOffset = DateTimeHelper.BASE_UTC_HOUR_OFFSET,
                    mails = [],
                }
            ),
            "/game/version" => Success(new WSCheckVersionResponse { api = AppSettings.BuiltInServiceAddress }),
            "/league" or "/bossraid" => Success(),
            "/announcement" => Success(Announcements()),
            _ => Refusal(WSError.InvalidRequest),
        };

    /// <summary>Once in a run: the ticker counts only whole passes, and few visits home last that long.</summary>
    private static WSAnnouncementResponse Announcements()
    {
        var welcome = new WSAnnouncement
        {
            _id = "welcome",
            message = Loc.Get("Announcement/Welcome"),
            repeat = 1,
        };
        // The flag is read before it is set, so the first reply carries the welcome and later ones
        // an empty list.
        var reply = new WSAnnouncementResponse { announcement = hasWelcomed ? [] : [welcome] };
        hasWelcomed = true;
        return reply;
    }

    private static string Post(string path, NameValueCollection form) =>
        path switch
        {
            "/game" or "/bossraid" or "/user/login" or "/user/facebook" or "/frame/hang" or "/frame/unhang" =>
                Success(),
            "/frame/hire" => Charge(FrameOf(form)?.hirePrice),
            "/frame/buy" => Charge(FrameOf(form)?.buyPrice),
            _ => Refusal(WSError.InvalidRequest),
        };

    private static WSLeagueLeaderboardResponse TrophyBoard()
    {
        // One reading of the clock serves both countdowns. At 22:30:00 timeLeft is 5400, the
        // seconds up to the next midnight; the cast drops any fraction.
        var now = DateTimeHelper.Instance.GetTimeNow();
        return new()
        {
            serverTime = ServerTime,
            timezoneOffset = DateTimeHelper.BASE_UTC_HOUR_OFFSET,
            timeLeft = (int)(now.Date.AddDays(1) - now).TotalSeconds,
            nextSeasonTimeLeft = (int)(DateTimeHelper.GetNextMondayOfWeek() - now).TotalSeconds,
        };
    }

    private static WSLeagueSeasonPrizeResponse SeasonPrizes()
    {
        var season = GameInformation.instance.leagueInfo.seasonPrizeInfo;
        return new()
        {
            names = [new() { hl = Loc.DefaultLanguage, content = season.seasonName }],
            prizeBoard = season.prizes.ConvertAll(tier => new WSLeagueSeasonPrizeItem
            {
                id = tier.id,
                rewards = tier.rewards,
                minTrophy = tier.minTrophy,
            }),
        };
    }

    private static FrameItemInfo? FrameOf(NameValueCollection form) =>
        GameInformation.instance.frameInfo.GetFrameInfoWithId((FrameId)DataHelper.IntOrZero(form["frameId"]));

    /// <summary>
    /// A frame that FrameOf doesn't find and one without a price both arrive here as null, through
    /// the ?. in Post. The new balances go back in the reply; this method doesn't store them
    /// itself.
    /// </summary>
    private static string Charge(PriceInfo? price)
    {
        if (price == null)
            return Refusal(UnknownFrame);
        // Either balance below 0 refuses the whole purchase, while exactly 0 still passes.
        var (gold, diamond) = WebserviceHelper.BalancesAfter(price);
        return gold < 0 || diamond < 0
            ? Refusal(CannotPay)
            : Success(new WSBuyFrameResponse { gold = gold, diamond = diamond });
    }

    /// <summary>
    /// Without a reply, an empty WSBaseDataResponse is written, so the envelope has its data field
    /// in that case too.
    /// </summary>
    private static string Success(WSBaseDataResponse? reply = null) =>
        $$"""{"s":200,"data":{{ServiceJson.Write(reply ?? new())}}}""";

    private static string Refusal(int code) => $$"""{"s":400,"code":{{code}}}""";
}
