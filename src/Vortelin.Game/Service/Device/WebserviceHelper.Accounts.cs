namespace Vortelin.Game;

// Accounts, answered on the device. The callers apply names, mounts and balances.
public partial class WebserviceHelper
{
    public virtual void CheckVersion(
        string gameVersion,
        string os,
        Action<bool, WSError?, WSCheckVersionResponse>? onFinished
    ) =>
        Answer(
            onFinished,
            new()
            {
                link = "",
                api = serviceBaseURL,
                chatSocket = chatSocketUrl,
                server = "",
                tf = "",
            }
        );

    /// <summary>Counts the sign-in. Its caller moves the calendar on.</summary>
    public virtual void Login(
        string kind,
        string loginToken,
        string deviceId,
        Action<bool, WSError?, WSLoginResponse>? onFinished
    )
    {
        Data.loginCount++;
        Answer(
            onFinished,
            new()
            {
                tf = "",
                isLeagueDisabled = true,
                accessToken = "",
                guestToken = "",
                timezoneOffset = (float)
                    DateTimeHelper.DeviceZone.GetUtcOffset(DateTimeHelper.Instance.LocalNow).TotalHours,
            }
        );
    }

    public void ChooseName(Action<bool, WSError?, WSSelectNameResponse>? onFinished) =>
        Answer(onFinished, new() { accessToken = accessToken });

    /// <summary>The first change pays diamonds, every later one costs some.</summary>
    public void ChangeName(Action<bool, WSError?, WSChangeNameResponse>? onFinished)
    {
        var change =
            Player.changeNameCount < 1
                ? Info.diamondChangeNameReward
                : -Info.GetChangeNamePrice(Player.changeNameCount - 1);
        Answer(onFinished, new() { diamond = Player.diamond + change });
    }

    /// <summary>Nothing in the game uses it at present.</summary>
    public void MergeFBAccount(Action<bool, WSError?, WSBaseDataResponse>? onFinished)
    {
        LoginPreferences.Type = LoginType.Facebook;
        Answer(onFinished, new());
    }

    /// <summary>Replaces the save by a new one.</summary>
    public void DeleteAccount(Action<bool, WSError?, WSBaseDataResponse>? onFinished)
    {
        DataManager.ResetToDefault();
        Answer(onFinished, new());
    }
}
