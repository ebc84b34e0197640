/*
 * Takes the game from launch to loaded data. Init asks DataManager to load the save; success leads
 * to OnDataReady, which starts what depends on the data, and failure to OnSaveUnreadable, which
 * offers a retry or restore, or a reset. The onFinished callback is handed through each of those
 * choices, so whichever one succeeds continues the same start.
 */
namespace Vortelin.Game;

public sealed partial class ApplicationManager
{
    private bool isToldOfSettings;

    public void Init()
    {
        // OnDataReady sets isInited, so the guard takes effect once the data is ready.
        if (isInited)
            return;
        InstallReferrerManager.GetInstallReferrer();
        InitDataManager(OnDataReady);
    }

    /// <summary>Loads the save. If it cannot be read, the game waits until the player restores, retries or resets.</summary>
    public void InitDataManager(Action onFinished) =>
        DataManager.Init(onFinished, failure => OnSaveUnreadable(failure, onFinished));

    public void CheckNewVersion()
    {
        var versions = FirebaseInit.GetJson<VersionInfoData>(RemoteKeys.version_android);
        // Without version data both flags are cleared, so a missing remote value never forces an
        // update.
        DataManager.Instance.hasForceUpdate = versions?.ForcesUpdate ?? false;
        DataManager.Instance.hasNewVersion = versions?.HasNewerVersion ?? false;
    }

    private void OnDataReady()
    {
        CancelAllNotification();
        isInited = true;
        ApplyDisplayQuality();
        AudioManager.instance.Init();
        InitFBIfNeeded();
        CheckNewVersion();
        // Events logged during loading, such as the one for a corrupted save, have waited in the
        // queue until here.
        StartRoutine(firebaseLogCachedEvents());
        StartRoutine(trackLifeTimeUserSpentInGame());
        CountSession();
        TellWhatWentWrong();
    }

    private void TellWhatWentWrong()
    {
        if (DataManager.WentBackTo is { } time)
            PopupManager.Warn(Loc.Format("Error/WentBack", TimeText.Moment(time)));
        TellOfUnreadableSettings();
    }

    private void TellOfUnreadableSettings()
    {
        // Both a failed load and the later OnDataReady come here, and the flag keeps the player
        // from being warned twice.
        if (isToldOfSettings || Services.Settings.UnreadableLine is not { } line)
            return;
        isToldOfSettings = true;
        PopupManager.Warn(Loc.Format("Error/UnreadableSettings", line));
    }

    private static void CountSession()
    {
        var data = DataManager.Instance;
        var now = DateTimeHelper.Instance.GetTimeNow();
        // The gap runs from the stored lastTimeOnline, which must be read before it is overwritten
        // below. A return within SessionGap still counts as the same session.
        if (now - data.lastTimeOnline > SessionGap)
            data.countSession++;
        data.lastTimeOnline = now;
    }

    private void OnSaveUnreadable(Exception failure, Action onFinished)
    {
        Log.Warning("The save cannot be read: " + failure.Message);
        LogEvent("error_saved_data_corrupted");

        // The login type is read from the preferences and not from the save, so it can be used
        // although the save can't.
        var loginType = StoredLoginType;
        var isGuest = loginType == LoginType.Guest;
        // A guest's dialog is removed on submit, and cancelling the reset warning builds it again.
        // An account's dialog is kept, so the choices remain if the login or the download fails.
        PopupManager.Instance.CreatePopupDialog(
            Constant.kError,
            Loc.Get(isGuest ? "Error/CantReadSaveFile" : "Error/CantReadSaveFile2"),
            isGuest ? Constant.kTryAgain : Loc.Get("Setting/Setting_Load"),
            Loc.Get("UI/Reset Data"),
            isGuest ? () => InitDataManager(onFinished) : () => RestoreAtStart(loginType, onFinished),
            // The back key presses this button, so it only asks.
            () =>
                PopupManager.Instance.CreatePopupDialog(
                    Constant.kWarning,
                    Loc.Get("Error/StartOverWarning"),
                    Loc.Get("UI/Reset Data"),
                    Constant.kCancel,
                    () => StartOver(onFinished),
                    isGuest ? () => OnSaveUnreadable(failure, onFinished) : null
                ),
            isRemoveOnSubmit: isGuest
        );
        // The key that the save was written with may be among them.
        TellOfUnreadableSettings();
    }

    private static void StartOver(Action onFinished)
    {
        // Closed first, so that an error from writing the new save stays on screen.
        PopupManager.Instance.UnActiveAllPopups();
        DataManager.ResetToDefault();
        ClearLoginInfo();
        onFinished();
    }

    private void RestoreAtStart(LoginType loginType, Action onFinished) =>
        LogIn(
            loginType,
            accountId =>
            {
                LogEvent("data_restore_start");
                StartRoutine(
                    DownloadFromFirebaseStorageWithStream(
                        accountId,
                        (code, root) => OnRestoreDownloaded(code, root, onFinished)
                    )
                );
            }
        );

    private void OnRestoreDownloaded(int code, DataManager? root, Action onFinished)
    {
        // The download reports this code without a message, so the player is told here. For other
        // failures it has already shown one, and neither branch runs. In both cases onFinished is
        // not called and the start keeps waiting.
        if (code == CloudStoreException.ObjectNotFound)
        {
            LogEvent("data_restore_complete");
            PopupManager.ShowError(Loc.Get("Error/SavedFileIsNotExist"));
        }
        else if (root != null)
        {
            LogEvent("data_restore_complete");
            // The install has shown its own error, and the dialog stays open for another choice.
            if (!InstallDownloadedSave(root))
                return;
            PopupManager.Instance.UnActiveAllPopups();
            // The install has written the restored save, so the start goes through the normal load
            // again, and onFinished is called from there.
            InitDataManager(onFinished);
        }
    }
}
