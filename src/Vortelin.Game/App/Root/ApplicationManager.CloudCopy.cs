using System.Text;

namespace Vortelin.Game;

public sealed partial class ApplicationManager
{
    /// <summary>A download's code when it brought a save. Other codes are <see cref="CloudStoreException"/>'s.</summary>
    public const int DownloadSucceeded = 0;

    /// <summary>A download's code for a failure that is not the cloud store's own.</summary>
    public const int DownloadFailed = -1;

    /// <summary>A download's code for a backup that can't be read. A new one may take its place.</summary>
    public const int BackupDamaged = -2;

    private const string CloudSaveFolder = "SaveData/";

    /// <summary>The last downloaded save, with the step that applies the storages that came with it.</summary>
    private (DataManager Root, Action ApplyStorages)? downloaded;

    /// <summary>
    /// Backs up the storages and the save, and tells the player how it went. A backup that neither came from this save nor was
    /// loaded into it is only replaced if the player says so.
    /// </summary>
    public IEnumerator UploadToFirebaseStorage(Action? onSuccess = null)
    {
        var socialId = DataManager.Instance.playerData.socialId;
        if (TestGamePlay.TestFlag || !CloudPath.IsSegment(socialId) || !Services.Cloud.IsAvailable)
        {
            PopupManager.ShowError(Loc.Get("Setting/Setting_SaveFailedDescription"));
            yield break;
        }
        LoadingCanvas.Instance.Show();
        var present = Services.Cloud.Get(CloudSaveFolder + socialId);
        while (!present.IsCompleted)
            yield return null;
        LoadingCanvas.Instance.Hide();

        if (BackupOf(present) is { } backup && !IsOwn(backup))
            PopupManager.Confirm(
                AccountProfile.Compare("Setting/ReplaceBackup", backup),
                () => StartRoutine(Upload(socialId, onSuccess))
            );
        else
            yield return Upload(socialId, onSuccess);
    }

    private IEnumerator Upload(string socialId, Action? onSuccess)
    {
        LoadingCanvas.Instance.Show();
        bool? storagesUploaded = null;
        StorageHelper.UploadDataToCloud(succeeded => storagesUploaded = succeeded);
        while (storagesUploaded == null)
            yield return null;

        var lastBackup = DataManager.Instance.lastDateOnline;
        DataManager.Instance.lastDateOnline = DateTimeHelper.Instance.GetTimeNow();
        var content = Encoding.UTF8.GetBytes(DataManager.GenerateDataJsonString());
        var upload = Services.Cloud.Put(CloudSaveFolder + socialId, content);
        while (!upload.IsCompleted)
            yield return null;
        LoadingCanvas.Instance.Hide();

        if (!upload.IsCompletedSuccessfully)
        {
            DataManager.Instance.lastDateOnline = lastBackup;
            PopupManager.ShowError(FailureOf(upload).Message);
            yield break;
        }
        if (storagesUploaded == false)
            PopupManager.ShowError(Loc.Get("Setting/Setting_SaveFailedDescription"));
        else
            ConfirmUpload(onSuccess);
    }

    /// <summary>
    /// Fetches an account's backup and answers a code and the parsed save. Nothing changes until that save is given
    /// to <see cref="InstallDownloadedSave"/>. The player is told of every failure, but not that there is no backup.
    /// </summary>
    public IEnumerator DownloadFromFirebaseStorageWithStream(string fileName, Action<int, DataManager?> onFinished)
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

        if (BackupOf(download) is { } root)
        {
            downloaded = (root, applyStorages);
            onFinished(DownloadSucceeded, root);
        }
        else if (download.IsCompletedSuccessfully)
            PopupManager.ShowError(Loc.Get("Error/BackupDamaged"), () => onFinished(BackupDamaged, null));
        else
        {
            var failure = FailureOf(download);
            FailDownload((failure as CloudStoreException)?.ErrorCode ?? DownloadFailed, failure.Message, onFinished);
        }
    }

    /// <summary>Whether a download's code says that the account has nothing to load, and so nothing to lose.</summary>
    public static bool HasNoBackup(int code) => code is CloudStoreException.ObjectNotFound or BackupDamaged;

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

        DataManager root;
        try
        {
            root = Parse(reading.GetAwaiter().GetResult());
        }
        catch (Exception exception)
        {
            FailDownload(DownloadFailed, exception.Message, onFinished);
            yield break;
        }
        onFinished(DownloadSucceeded, root);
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
    /// Whether this save has made the backup, or was loaded from it. Saved dates lack the fractions of a second.
    /// </summary>
    private static bool IsOwn(DataManager backup) =>
        (backup.lastDateOnline - DataManager.Instance.lastDateOnline).Duration() < TimeSpan.FromSeconds(1);

    private static DataManager Parse(byte[] content) => DataManager.Load(Encoding.UTF8.GetString(content));

    /// <summary>Null when there is none that can be read.</summary>
    private static DataManager? BackupOf(Task<byte[]> download)
    {
        if (!download.IsCompletedSuccessfully)
            return null;
        try
        {
            return Parse(download.Result);
        }
        catch (Exception error)
        {
            Log.Warning($"The backup can't be read: {error.Message}");
            return null;
        }
    }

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
}
