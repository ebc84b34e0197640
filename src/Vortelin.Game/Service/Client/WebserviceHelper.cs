namespace Vortelin.Game;

/// <summary>
/// The game's one way to its web service. Every operation ends in a completion that receives success, an error and
/// the reply. A few send a request and complete in a later frame; most are answered on the device, inside the call.
/// </summary>
public partial class WebserviceHelper : Singleton<WebserviceHelper>
{
    public static readonly WSError nullResponseError = new(WSError.NoResponse);
    public static readonly WSError serverResponseError = new(WSError.UnreadableReply);

    public string? server;

    /// <summary>The base address of the version check, the leagues and the score posts.</summary>
    public string serviceCheckVersionURL = "";

    /// <summary>The base address of everything else; the version check may move it.</summary>
    public string serviceBaseURL = "";
    public string? chatSocketUrl = "";
    public string? accessToken;
    public string? tf;

    public static WebserviceHelper instance => Instance;

    public HttpTransport Transport { get; } = new();

    private static DataManager Data => DataManager.Instance;
    private static PlayerData Player => Data.playerData;
    private static GameInformation Info => GameInformation.instance;
    private static DateTime Now => DateTimeHelper.Instance.GetTimeNow();

    /// <param name="url">The address, to which the time is appended.</param>
    /// <param name="onFinished">Not called when the request is aborted or a general error ends the session.</param>
    /// <param name="enableRetry">Offers to try again when no response comes.</param>
    /// <param name="handleDefaultError">Sends the player back to the login on a general error.</param>
    /// <param name="token">An access token to send in place of the session's.</param>
    public ServiceRequest GetWS<T>(
        string url,
        Action<bool, WSError?, T?>? onFinished,
        bool enableRetry = false,
        bool handleDefaultError = false,
        string? token = null
    )
        where T : WSBaseDataResponse, new() =>
        new ServiceCall<T>(this, url, null, onFinished, enableRetry).Send(handleDefaultError, token);

    /// <summary>Posts a form; otherwise like <see cref="GetWS"/>.</summary>
    public ServiceRequest PostWS<T>(
        string url,
        FormFields? form,
        Action<bool, WSError?, T?>? onFinished,
        bool enableRetry = false,
        bool handleDefaultError = false,
        string? token = null
    )
        where T : WSBaseDataResponse, new() =>
        new ServiceCall<T>(this, url, form ?? [], onFinished, enableRetry).Send(handleDefaultError, token);

    /// <summary>False, after telling the player and arranging the way back to the login, on a general error.</summary>
    public bool CheckValidForGeneralError(WSRootResponse root)
    {
        if (root.error is not { IsGeneral: true } error)
            return true;
        LoadingCanvas.Instance.Hide();
        PopupManager.ShowError(error.message, () => ApplicationManager.instance.BackToSceneLogin());
        return false;
    }

    /// <summary>Takes over the access token of a reply, if it brings one.</summary>
    public void RenewAccessToken(string? token)
    {
        if (!string.IsNullOrEmpty(token))
            accessToken = token;
    }

    /// <summary>Where every failed call is reported.</summary>
    public void LogError(string url, string? responseText, string? failure) =>
        Log.Warning(
            TokenMask.Apply(
                $"Service call {url} failed: {OutsideText.Excerpt(failure)} {OutsideText.Excerpt(responseText)}"
            )
        );

    protected override void OnRegistered()
    {
        var configured = Services.Settings.ServiceAddress.Trim();
        serviceCheckVersionURL = serviceBaseURL = (
            configured == "" ? AppSettings.BuiltInServiceAddress : configured
        ).TrimEnd('/');
    }

    /// <summary>Completes an operation that is answered on the device.</summary>
    protected virtual void Answer<T>(Action<bool, WSError?, T>? onFinished, T reply) =>
        onFinished?.Invoke(true, null, reply);

    private void Confirm(Action<bool, WSError?, WSBaseDataResponse?>? onFinished) => Answer(onFinished, null);

    private static int Total(IEnumerable<WSRewardData> rewards, ItemInfo.ItemID id) =>
        rewards.Sum(reward => reward.QuantityOf(id));

    /// <summary>What the player would have left after paying; a price in another currency changes neither.</summary>
    public static (int Gold, int Diamond) BalancesAfter(PriceInfo price) =>
        (
            Player.gold - (price.currency == PriceInfo.Currency.gold ? price.price : 0),
            Player.diamond - (price.currency == PriceInfo.Currency.diamond ? price.price : 0)
        );
}
