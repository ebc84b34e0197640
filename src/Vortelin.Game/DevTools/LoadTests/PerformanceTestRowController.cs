namespace Vortelin.Game;

/// <summary>One simulated player: it signs in as a guest, and then goes round the calls of a game.</summary>
public sealed class PerformanceTestRowController : Component
{
    private const float LoginDelay = 1;
    private const int OutOfWings = 700;
    private const int WingPackage = 5;

    public required Label txtName;
    public required Label txtStatus;
    public required Label txtResponseTime;

    private string name = "";
    private string serviceBaseURL = "";
    private string accessToken = "";
    private string? GameId;
    private float delay;
    private float averReponseTime;
    private int responseCount;
    private int currentActionIndex;
    private double requestTime;
    private ServiceRequest? request;

    private static WebserviceHelper Service => WebserviceHelper.instance;

    private Action[] gamePlayLoopMethods => [GetHomeScreenData, GetLeaderboard, StartGame, PostScore];

    public void Begin(string playerName, string address, float requestDelay)
    {
        (name, serviceBaseURL, delay) = (playerName, address, requestDelay);
        txtName.Text = name;
        After(LoginDelay, Login);
    }

    protected override void OnDestroy() => request?.Abort();

    private void Login()
    {
        BeginTimed("LOGIN");
        request = Service.PostLogin(serviceBaseURL, "guest", "guest", name, OnLoggedIn);
    }

    private void OnLoggedIn(bool ok, WSError? error, WSLoginResponse? reply)
    {
        if (!ok)
        {
            ShowFailure("LOGIN ERROR:", error);
            return;
        }

        EndTimed("LOGIN SUCCESS");
        accessToken = reply?.accessToken ?? "";
        if (string.IsNullOrEmpty(reply?.playerData?.name))
            ChooseName();
        else
            ScheduleAction();
    }

    private void ChooseName()
    {
        var form = new FormFields { { "name", name }, { "mountType", (int)IMountInfo.MountType.Brivel_00 } };
        Post<WSBaseDataResponse>("/user/name", form, OnChosen, enableRetry: true);

        void OnChosen(bool ok, WSError? error, WSBaseDataResponse? _)
        {
            if (ok)
                ShowAndGoOn("CHOOSE NAME SUCCESS");
            else
                ShowFailure("CHOOSE NAME ERROR:", error);
        }
    }

    private void GetHomeScreenData()
    {
        BeginTimed("GET HOME SCREEN DATA");
        Get("/game/home", (ok, error, _) => EndAction(ok, error, "GET HOME SCREEN SUCCESS", "GETHOMESCREEN ERROR:"));
    }

    private void GetLeaderboard()
    {
        BeginTimed("GET LEADERBOARD");
        Get(
            "/leaderboard/global",
            (ok, error, _) => EndAction(ok, error, "GET LEADERBOARD SUCCESS", "GETLEADERBOARD ERROR:")
        );
    }

    private void StartGame()
    {
        BeginTimed("START GAME");
        Post<StartReply>("/game/start", [], OnStarted);
    }

    private void OnStarted(bool ok, WSError? error, StartReply? reply)
    {
        GameId = reply?.gameId;
        if (!ok && error?.code == OutOfWings)
            BuyDiamonds();
        else
            EndAction(ok, error, "START SUCCESS", "START GAME ERROR:");
    }

    private void PostScore()
    {
        BeginTimed("POST SCORE");
        var form = new FormFields
        {
            { "gameId", GameId },
            { "score", Rng.Range(0, 1000) },
            { "gold", Rng.Range(0, 1000) },
            { "monster", Rng.Range(0, 500) },
            { "egg", 0 },
            { "checksum", WebserviceHelper.CalculateMD5Hash(GameId + Services.Settings.LoadTestChecksumWord) },
            { "petExpGain", Rng.Range(0, 1000) },
        };
        Post<WSBaseDataResponse>(
            "/game/end",
            form,
            (ok, error, _) => EndAction(ok, error, "POST SCORE SUCCESS", "POSTSCORE ERROR:")
        );
    }

    private void BuyDiamonds()
    {
        txtStatus.Text = "BUY DIANMOND";
        Post<WSBaseDataResponse>("/purchase/android", [], OnBought);

        void OnBought(bool ok, WSError? error, WSBaseDataResponse? _)
        {
            if (ok)
                BuyWings();
            else
                ShowAndGoOn("BUY DIANMOND ERROR");
        }
    }

    private void BuyWings()
    {
        txtStatus.Text = "BUY WING";
        Post<WSBaseDataResponse>(
            "/purchase/wing",
            new() { { "package", WingPackage } },
            (ok, _, _) => ShowAndGoOn(ok ? "BUY WING SUCCESS" : "BUY WING ERROR")
        );
    }

    private void Get(string path, Action<bool, WSError?, WSBaseDataResponse?> onFinished) =>
        request = Service.GetWS(serviceBaseURL + path, onFinished, token: accessToken);

    private void Post<T>(string path, FormFields form, Action<bool, WSError?, T?> onFinished, bool enableRetry = false)
        where T : WSBaseDataResponse, new() =>
        request = Service.PostWS(serviceBaseURL + path, form, onFinished, enableRetry, token: accessToken);

    private void BeginTimed(string status) => (txtStatus.Text, requestTime) = (status, Time.Now);

    private void EndTimed(string status)
    {
        averReponseTime = (averReponseTime * responseCount + (float)(Time.Now - requestTime)) / ++responseCount;
        txtResponseTime.Text = $"{averReponseTime:F2}sec";
        txtStatus.Text = status;
    }

    private void EndAction(bool ok, WSError? error, string success, string failure)
    {
        if (ok)
        {
            EndTimed(success);
            currentActionIndex = (currentActionIndex + 1) % gamePlayLoopMethods.Length;
        }
        else
            ShowFailure(failure, error);
        ScheduleAction();
    }

    private void ShowAndGoOn(string status)
    {
        txtStatus.Text = status;
        ScheduleAction();
    }

    private void ShowFailure(string status, WSError? error) => Log.Error(txtStatus.Text = status + error?.message);

    private void ScheduleAction() => After(delay, gamePlayLoopMethods[currentActionIndex]);

    private sealed class StartReply : WSBaseDataResponse
    {
        public string? gameId = "";
    }
}
