using System.Text;

namespace Vortelin.Game;

public sealed partial class ApplicationManager
{
    /// <summary>A download's code when it brought a save. Other codes are <see cref="CloudStoreException"/>'s.</summary>
    public const int DownloadSucceeded = 0;

    /// <summary>A download's code for a failure that is not the cloud store's own.</summary>
    public const int DownloadFailed = -1;

    private const string CloudSaveFolder = "SaveData/";

    /// <summary>The last downloaded save, with the step that applies the storages that came with it.</summary>
    private (DataManager Root, Action ApplyStorages)? downloaded;

    /// <summary>Backs up the storages and the save, and tells the player how it went.</summary>
    public IEnumerator UploadToFirebaseStorage(Action? onSuccess = null)
    {
        var socialId = DataManager.Instance.playerData.socialId;
        if (TestGamePlay.TestFlag || !CloudPath.IsSegment(socialId) || !Services.Cloud.IsAvailable)
        {
            PopupManager.ShowError(Loc.Get("Setting/Setting_SaveFailedDescription"));
            yield break;
        }
        LoadingCanvas.Instance.Show();
        bool? storagesUploaded = null;
        StorageHelper.UploadDataToCloud(succeeded => storagesUploaded = succeeded);
        while (storagesUploaded == null)
            yield return null;

        // The save notes the backup only once it is there: the window may close before.
        var (lastBackup, thisBackup) = (DataManager.Instance.lastDateOnline, DateTimeHelper.Instance.GetTimeNow());
        DataManager.Instance.lastDateOnline = thisBackup;
        var content = Encoding.UTF8.GetBytes(DataManager.GenerateDataJsonString());
        DataManager.Instance.lastDateOnline = lastBackup;
        var upload = Services.Cloud.Put(CloudSaveFolder + socialId, content);
        while (!upload.IsCompleted)
            yield return null;
        LoadingCanvas.Instance.Hide();

        if (!upload.IsCompletedSuccessfully)
        {
            PopupManager.ShowError(FailureOf(upload).Message);
            yield break;
        }
        DataManager.Instance.lastDateOnline = thisBackup;
        if (storagesUploaded == false)
            PopupManager.ShowError(Loc.Get("Setting/Setting_SaveFailedDescription"));
        else
            ConfirmUpload(onSuccess);
    }

    /// <summary>
    /// Answers whether the account has a backup that is newer than the last one of this save. If the store can't tell, the player
    /// hears of that instead: whatever is there is not to be replaced unseen.
    /// </summary>
    /// <param name="refusal">The key of a text that also says what then doesn't happen, with the reason as {0}.</param>
    public IEnumerator LookForNewerBackup(string accountId, Action<bool> onFinished, string? refusal = null)
    {
        if (!Services.Cloud.IsAvailable || !CloudPath.IsSegment(accountId))
        {
            onFinished(false);
            yield break;
        }
        LoadingCanvas.Instance.Show();
        var download = Services.Cloud.Get(CloudSaveFolder + accountId);
        while (!download.IsCompleted)
            yield return null;
        LoadingCanvas.Instance.Hide();

        if (IsOutOfReach(download))
        {
            var reason = FailureOf(download).Message;
            PopupManager.ShowError(refusal == null ? reason : Loc.Format(refusal, reason));
        }
        else
            onFinished(BackupOf(download) is { } backup && !IsOwn(backup));
    }

    /// <summary>
    /// Says what the player loses if a new save takes this one's place: what came after its last backup or, if the account has
    /// another backup or none, everything. Whatever starts the game over asks with these words.
    /// </summary>
    public IEnumerator TellWhatIsLost(string accountId, Action<string> ask)
    {
        if (!CloudPath.IsSegment(accountId))
        {
            ask(Loc.Get("Setting/LosesAll"));
            yield break;
        }
        LoadingCanvas.Instance.Show();
        var download = Services.Cloud.Get(CloudSaveFolder + accountId);
        yield return Wait.Until(() => download.IsCompleted);
        LoadingCanvas.Instance.Hide();

        if (IsOutOfReach(download))
            ask(Loc.Format("Setting/MayLoseAll", FailureOf(download).Message));
        else if (BackupOf(download) is not { } backup)
            ask(Loc.Get("Setting/LosesAll"));
        else
            ask(AccountProfile.Compare(IsOwn(backup) ? "Setting/LosesLatest" : "Setting/LosesToOther", backup));
    }

    /// <summary>Tells, without disturbing the player, if the account's backup is not this save's last one, or is gone.</summary>
    public static IEnumerator NoticeLostBackup(string accountId, Action onFound)
    {
        if (!Services.Cloud.IsAvailable || !CloudPath.IsSegment(accountId))
            yield break;
        var download = Services.Cloud.Get(CloudSaveFolder + accountId);
        yield return Wait.Until(() => download.IsCompleted);
        if (!IsOutOfReach(download) && (BackupOf(download) is not { } backup || !IsOwn(backup)))
            onFound();
    }

    /// <summary>
    /// Fetches an account's backup and answers a code and the parsed save. Nothing changes until that save is given
    /// to <see cref="InstallDownloadedSave"/>. Every failure but a missing backup is shown to the player.
    /// </summary>
    /// <param name="goOnWithout">What the player may do instead if the backup is damaged, and would be at every further try.</param>
    public IEnumerator DownloadFromFirebaseStorageWithStream(
        string fileName,
        Action<int, DataManager?> onFinished,
        Action? goOnWithout = null
    )
    {
        if (!Services.Cloud.IsAvailable || !CloudPath.IsSegment(fileName))
        {
            var reason = Loc.Get(Services.Cloud.IsAvailable ? "Error/BadAccountId" : "Error/CloudUnavailable");
            FailDownload(DownloadFailed, reason, onFinished);
            yield break;
        }
        LoadingCanvas.Instance.Show();
        Action? applyStorages = null;
        StorageHelper.DownloadDataFromCloud(fileName, apply => applyStorages = apply);
        var download = Services.Cloud.Get(CloudSaveFolder + fileName);
        while (!download.IsCompleted || applyStorages == null)
            yield return null;
        LoadingCanvas.Instance.Hide();

        if (download.IsCompletedSuccessfully)
        {
            ParseDownload(download.Result, applyStorages, onFinished, goOnWithout);
            yield break;
        }
        var failure = FailureOf(download);
        FailDownload((failure as CloudStoreException)?.ErrorCode ?? DownloadFailed, failure.Message, onFinished);
    }

    /// <summary>Erases the account's backup. The task fails if some of it may be left.</summary>
    public static Task DeleteBackup() =>
        CloudPath.IsSegment(DataManager.Instance.playerData.socialId)
            ? Task.WhenAll(
                StorageHelper.DeleteAllStorageFromCloud(),
                Services.Cloud.Delete(CloudSaveFolder + DataManager.Instance.playerData.socialId)
            )
            : Task.CompletedTask;

    /// <summary>
    /// Reads a backup that lies on this device, and answers like a download.
    /// Nothing in the game uses it at present.
    /// </summary>
    public IEnumerator DownloadFromOfflineStorage(string file, Action<int, DataManager?> onFinished)
    {
        LoadingCanvas.Instance.Show();
        var reading = Task.Run(() => File.ReadAllBytes(file));
        while (!reading.IsCompleted)
            yield return null;
        LoadingCanvas.Instance.Hide();

        if (reading.IsCompletedSuccessfully)
            ParseDownload(reading.Result, () => { }, onFinished);
        else
            FailDownload(DownloadFailed, FailureOf(reading).Message, onFinished);
    }

    /// <summary>Makes a downloaded save the game's own, with its storages. If it is unusable the player is told.</summary>
    /// <returns>False when the save failed validation, in which case nothing has changed.</returns>
    public bool InstallDownloadedSave(DataManager root)
    {
        if (DataManager.TryInstall(root) is { } failure)
        {
            PopupManager.ShowError(Loc.Format("Setting/CantLoadSavedData", failure.Message));
            return false;
        }
        if (downloaded is { } download && download.Root == root)
            download.ApplyStorages();
        // The backup's files can be of different days. What the raid's coins have bought is in this one.
        if (root.bossRaid != null)
            BossRaidStorage.Instance.Adopt(root.bossRaid);
        downloaded = null;
        AudioManager.instance.Init();
        DataManager.Save();
        return true;
    }

    /// <summary>
    /// Whether this save has made the backup, or was loaded from it. Any other date counts as newer, since the clock may have been
    /// set. Saved dates lack the fractions of a second.
    /// </summary>
    private static bool IsOwn(DataManager backup) =>
        (backup.lastDateOnline - DataManager.Instance.lastDateOnline).Duration() < TimeSpan.FromSeconds(1);

    /// <summary>A backup that can't be read is as good as none.</summary>
    private static DataManager? BackupOf(Task<byte[]> download)
    {
        if (!download.IsCompletedSuccessfully)
            return null;
        try
        {
            return DataManager.Load(Encoding.UTF8.GetString(download.Result));
        }
        catch (Exception error)
        {
            Log.Warning($"The backup can't be read: {error.Message}");
            return null;
        }
    }

    /// <summary>Whether nobody can tell if there is a backup.</summary>
    private static bool IsOutOfReach(Task download) =>
        !download.IsCompletedSuccessfully
        && FailureOf(download) is not CloudStoreException { ErrorCode: CloudStoreException.ObjectNotFound };

    private static Exception FailureOf(Task task) => task.Exception?.InnerException ?? new TaskCanceledException();

    private static void ConfirmUpload(Action? onSuccess)
    {
        PopupManager.Instance.CreatePopupMessage(
            Loc.Get("Setting/Setting_SaveSuccessTitle"),
            Loc.Format("Setting/Setting_SaveSuccessDescription", TextMarkup.Escape(Services.Cloud.Place)),
            Constant.kOk
        );
        DataManager.Instance.lastSaveTime = DateTimeHelper.Instance.GetTimeNow();
        onSuccess?.Invoke();
    }

    private static void FailDownload(int code, string reason, Action<int, DataManager?> onFinished)
    {
        if (code != CloudStoreException.ObjectNotFound)
            PopupManager.ShowError(Loc.Format("Setting/CantLoadSavedData", reason));
        onFinished(code, null);
    }

    private void ParseDownload(
        byte[] content,
        Action applyStorages,
        Action<int, DataManager?> onFinished,
        Action? goOnWithout = null
    )
    {
        DataManager root;
        try
        {
            root = DataManager.Load(Encoding.UTF8.GetString(content));
        }
        catch (Exception exception)
        {
            Log.Warning($"The backup can't be read: {exception.Message}");
            if (goOnWithout == null)
                FailDownload(DownloadFailed, exception.Message, onFinished);
            else
                PopupManager.Confirm(Loc.Get("Setting/DamagedBackup"), goOnWithout);
            return;
        }
        downloaded = (root, applyStorages);
        onFinished(DownloadSucceeded, root);
    }
}
