/*
 * Builds the addresses and forms of the remote operations and hands them to GetWS or PostWS, which
 * start the call and return its handle. League, leaderboard and score traffic goes to
 * serviceCheckVersionURL, while announcements and frames go to serviceBaseURL. LeagueAddress and
 * BoardAddress compose the queries, ScoreForm the score posts, and PostAttended adds the retry
 * dialog and the handling of general errors. Score posts carry a checksum that must be made from
 * the very score in the form.
 */
using System.Globalization;
using System.Security.Cryptography;
using System.Text;

namespace Vortelin.Game;

// The operations that send a request. On a failure the reply is empty, or null.
public partial class WebserviceHelper
{
    /// <summary>
    /// Fills the score field when only the account link is posted. The checksum is computed over it
    /// as over a real score.
    /// </summary>
    private const int NoScore = -1;

    /// <summary>
    /// Gives 32 lowercase hexadecimal digits. Checksum is built on this, so another encoding or
    /// letter case would change what the score posts send.
    /// </summary>
    public static string CalculateMD5Hash(string text) =>
        Convert.ToHexStringLower(MD5.HashData(Encoding.UTF8.GetBytes(text)));

    /// <summary>
    /// Uses the defaults of GetWS: a missing response fails at once without a retry dialog, and
    /// general errors reach onFinished like other errors.
    /// </summary>
    public ServiceRequest LoadOfflineLeagueEndReward(
        int version,
        string deviceId,
        string? socialId,
        Action<bool, WSError?, WSLeagueRewardResponse?>? onFinished
    ) =>
        GetWS(
            LeagueAddress(
                "/game/reward",
                new()
                {
                    { "device", deviceId },
                    { "version", version },
                    SocialId(socialId),
                }
            ),
            onFinished
        );

    /// <summary>
    /// The level is both sent and named as the ranking value; the two boards below send a score
    /// instead.
    /// </summary>
    public ServiceRequest LoadLeagueLeaderboard(
        int level,
        string deviceId,
        string? socialId,
        string appVersion,
        Action<bool, WSError?, WSLeagueLeaderboardResponse?>? onFinished
    ) => GetWS(BoardAddress("/game", deviceId, socialId, "level", level, appVersion), onFinished);

    /// <summary>
    /// Differs from the first version in its path, "/league", in ranking by score and in the type
    /// of its reply.
    /// </summary>
    public ServiceRequest LoadLeagueLeaderboardV2(
        int score,
        string deviceId,
        string? socialId,
        string appVersion,
        Action<bool, WSError?, WSLeagueLeaderboardV2Response?>? onFinished
    ) => GetWS(BoardAddress("/league", deviceId, socialId, "score", score, appVersion), onFinished);

    public ServiceRequest RequestBossRaidLeaderBoardData(
        int score,
        string deviceId,
        string? socialId,
        string appVersion,
        Action<bool, WSError?, WSBossRaidV2Response?>? onFinished
    ) => GetWS(BoardAddress("/bossraid", deviceId, socialId, "score", score, appVersion), onFinished);

    /// <summary>
    /// Has no query of its own, so the time that ServiceCall appends starts one. A general error
    /// sends the player to the login instead of reaching onFinished.
    /// </summary>
    public ServiceRequest LoadSeasonPrize(Action<bool, WSError?, WSLeagueSeasonPrizeResponse?>? onFinished) =>
        GetWS(serviceCheckVersionURL + "/game/league", onFinished, handleDefaultError: true);

    /// <summary>
    /// Adds no fields for a mode. The handle is not returned, so the caller cannot abort the post.
    /// </summary>
    public void PostScoreOffline(
        int level,
        WSLeaderBoardItem team,
        Action<bool, WSError?, WSBaseDataResponse?>? onFinished
    ) => PostWS(serviceCheckVersionURL + "/game", ScoreForm(level, team, []), onFinished);

    public void PostBossRaidData(
        int level,
        WSLeaderBoardItem team,
        Action<bool, WSError?, WSBaseDataResponse?>? onFinished
    )
    {
        // Changes only the kind of the date, not its clock reading, so EventTime.ToUtc receives a
        // time marked neither local nor UTC.
        var raidTime = DateTime.SpecifyKind(BossRaidStorage.Instance.Data.Now, DateTimeKind.Unspecified);
        var raidFields = new FormFields
        {
            { "system", "" },
            { "currentDateTime", EventTime.ToUtc(raidTime).ToString(CultureInfo.CurrentCulture) },
        };
        PostWS(serviceCheckVersionURL + "/bossraid", ScoreForm(level, team, raidFields), onFinished);
    }

    /// <summary>Tells the service which account the device's scores belong to.</summary>
    public void UpdateSocialIdOffline(
        string deviceId,
        string socialId,
        Action<bool, WSError?, WSBaseDataResponse?>? onFinished = null
    )
    {
        // Goes to the same address as PostScoreOffline but without team and level. The score field
        // and the checksum both use NoScore and must change together.
        var form = new FormFields
        {
            { "device", deviceId },
            { "score", NoScore },
            { "socialId", socialId },
            { "checksum", Checksum(NoScore) },
            { "v", GameConstant.Version },
        };
        PostWS(serviceCheckVersionURL + "/game", form, onFinished);
    }

    /// <summary>Nothing in the game uses it at present.</summary>
    public void CheckVersionOnline(
        string gameVersion,
        string os,
        Action<bool, WSError?, WSCheckVersionResponse?>? onFinished
    ) => GetWS(LeagueAddress("/game/version", new() { { "v", gameVersion }, { "os", os } }), onFinished);

    /// <summary>Nothing in the game uses it at present.</summary>
    public ServiceRequest LoginOnline(
        string kind,
        string loginToken,
        string deviceId,
        Action<bool, WSError?, WSLoginResponse?>? onFinished
    ) => PostLogin(serviceBaseURL, kind, loginToken, deviceId, onFinished);

    /// <summary>Signs in on any server.</summary>
    public ServiceRequest PostLogin(
        string baseUrl,
        string kind,
        string loginToken,
        string deviceId,
        Action<bool, WSError?, WSLoginResponse?>? onFinished
    )
    {
        var form = new FormFields
        {
            { "kind", kind },
            { "loginToken", loginToken },
            { "deviceId", deviceId },
        };
        // The login fields travel in the query as well as in the body. The address is composed
        // before ServiceCall adds the session's access token to the form, so that token is only in
        // the body and the headers.
        return PostWS($"{baseUrl}/user/login?{form}", form, onFinished);
    }

    /// <summary>For developers: signs in as a guest on the test server of the settings.</summary>
    public ServiceRequest CheatLoginOnline(Action<bool, WSError?, WSLoginResponse?>? onFinished) =>
        PostLogin(
            Services.Settings.TestServerAddress.TrimEnd('/') + "/api",
            GuestManager.GuestKind,
            GuestManager.accessToken,
            Services.Device.UniqueId,
            onFinished
        );

    /// <summary>Nothing in the game uses it at present.</summary>
    public ServiceRequest RefreshFBAccessToken(
        string fbAccessToken,
        Action<bool, WSError?, WSBaseDataResponse?>? onFinished
    ) => PostAttended("/user/facebook", new() { { "facebookAccesstoken", fbAccessToken } }, onFinished);

    public ServiceRequest GetAnnouncement(Action<bool, WSError?, WSAnnouncementResponse?>? onFinished) =>
        GetWS(serviceBaseURL + "/announcement", onFinished);

    /// <summary>
    /// Hiring and buying differ only in the action within the path, "/frame/hire" against
    /// "/frame/buy"; both return the same type of reply.
    /// </summary>
    public ServiceRequest HireFrame(FrameId frameId, Action<bool, WSError?, WSBuyFrameResponse?>? onFinished) =>
        PostFrame("hire", frameId, onFinished);

    public ServiceRequest BuyFrame(FrameId frameId, Action<bool, WSError?, WSBuyFrameResponse?>? onFinished) =>
        PostFrame("buy", frameId, onFinished);

    /// <summary>
    /// The path says "hang" for equipping and "unhang" for the reverse.
    /// </summary>
    public ServiceRequest EquipFrame(FrameId frameId, Action<bool, WSError?, WSBaseDataResponse?>? onFinished) =>
        PostFrame("hang", frameId, onFinished);

    public ServiceRequest UnEquipFrame(FrameId frameId, Action<bool, WSError?, WSBaseDataResponse?>? onFinished) =>
        PostFrame("unhang", frameId, onFinished);

    /// <summary>Answered on the device.</summary>
    public void CheckAppAvailableOnItunes(Action<bool> onFinished) => onFinished(true);

    /// <summary>
    /// Hashes the configured word followed directly by the score, so NoScore adds "-1". The
    /// invariant culture keeps the digits and the sign independent of the device's language.
    /// </summary>
    private static string Checksum(int score) =>
        CalculateMD5Hash(Services.Settings.ChecksumWord + score.ToString(CultureInfo.InvariantCulture));

    /// <summary>
    /// Gives an empty set for a null or empty id, so that the key is left out of the request
    /// instead of being sent without a value.
    /// </summary>
    private static FormFields SocialId(string? socialId) =>
        string.IsNullOrEmpty(socialId) ? [] : new() { { "socialId", socialId } };

    /// <summary>
    /// The score field, the team's JSON and the checksum all come from the same team object, which
    /// keeps them in step. The fields of modeFields are merged into the form, and the account is
    /// left out when the player has none.
    /// </summary>
    private static FormFields ScoreForm(int level, WSLeaderBoardItem team, FormFields modeFields) =>
        new()
        {
            { "device", Services.Device.UniqueId },
            { "score", team.score },
            { "team", ServiceJson.Write(team) },
            { "level", level },
            { "checksum", Checksum(team.score) },
            modeFields,
            SocialId(Player.accountId),
            { "v", GameConstant.Version },
        };

    /// <summary>
    /// The path must begin with a slash, because OnRegistered trims the one at the end of the base
    /// address. The question mark is already in place, so ServiceCall appends its time with
    /// "&amp;".
    /// </summary>
    private string LeagueAddress(string path, FormFields query) => $"{serviceCheckVersionURL}{path}?{query}";

    /// <summary>
    /// The text in rankedBy becomes the key of the value: "score" with 1200 puts score=1200 into
    /// the query, and "level" with 12 puts level=12.
    /// </summary>
    private string BoardAddress(
        string path,
        string deviceId,
        string? socialId,
        string rankedBy,
        int value,
        string appVersion
    ) =>
        LeagueAddress(
            path,
            new()
            {
                { "device", deviceId },
                SocialId(socialId),
                { rankedBy, value },
                { "v", appVersion },
            }
        );

    /// <summary>
    /// Sends the frame's number, not its name, so renumbering FrameId would make requests refer to
    /// other frames.
    /// </summary>
    private ServiceRequest PostFrame<T>(string action, FrameId frameId, Action<bool, WSError?, T?>? onFinished)
        where T : WSBaseDataResponse, new() =>
        PostAttended($"/frame/{action}", new() { { "frameId", (int)frameId } }, onFinished);

    /// <summary>A post that the player waits for, and so is told about when it fails.</summary>
    private ServiceRequest PostAttended<T>(string path, FormFields form, Action<bool, WSError?, T?>? onFinished)
        where T : WSBaseDataResponse, new() =>
        PostWS(serviceBaseURL + path, form, onFinished, enableRetry: true, handleDefaultError: true);
}
