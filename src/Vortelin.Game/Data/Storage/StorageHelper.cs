namespace Vortelin.Game;

/// <summary>Loads the storages after login, saves them on pause and quit, and moves them to and from the cloud together.</summary>
public sealed class StorageHelper : Singleton<StorageHelper>
{
    /// <summary>Nothing is saved before the storages are loaded.</summary>
    private bool inited;

    private static IReadOnlyList<BaseUserStorage> Storages => BaseUserStorage.ListAllStorage;

    public static void LoadData()
    {
        Instance.inited = true;
        foreach (var storage in Storages)
            storage.Load();
    }

    /// <summary>Writes every storage, then tells whether all were written.</summary>
    public static void SaveData(Action<bool>? onFinish = null)
    {
        if (!Instance.inited)
        {
            onFinish?.Invoke(false);
            return;
        }
        var writes = Task.WhenAll(Storages.Select(storage => storage.Save()));
        // Without a window the frames outrun any disk, and a run would depend on how busy the machine is.
        if (!GameLoop.Host.HasWindow)
            writes.Wait();
        if (onFinish != null)
            When(writes, () => onFinish(!writes.Result.Contains(false)));
    }

    /// <summary>Writes the storages that have changed since they were last written.</summary>
    internal static void SaveChanges()
    {
        if (!Instance.inited)
            return;
        foreach (var storage in Storages.Where(storage => storage.HasChanged))
            storage.Save();
        if (!GameLoop.Host.HasWindow)
            WaitForWrites();
    }

    internal static void SaveAndWait()
    {
        SaveChanges();
        WaitForWrites();
    }

    /// <summary>
    /// Saves and uploads every storage, then tells whether all were uploaded. A disk that is full here needs the backup all the more.
    /// </summary>
    public static void UploadDataToCloud(Action<bool>? onFinish = null)
    {
        LoadData();
        SaveData(_ =>
        {
            if (DataManager.Instance.playerData.socialId == "")
            {
                onFinish?.Invoke(false);
                return;
            }
            var uploads = Task.WhenAll(Storages.Select(storage => storage.UploadToCloud()));
            When(uploads, () => onFinish?.Invoke(uploads.IsCompletedSuccessfully));
        });
    }

    public static Task DeleteAllStorageFromCloud() =>
        Task.WhenAll(Storages.Select(storage => storage.DeleteFromCloud()));

    /// <summary>Fetches an account's copies, and hands back the step that installs those that arrived.</summary>
    public static void DownloadDataFromCloud(string fileName, Action<Action> onDownloaded)
    {
        var downloads = Storages.ToDictionary(storage => storage, storage => storage.DownloadFromCloud(fileName));
        When(Task.WhenAll(downloads.Values), () => onDownloaded(Install));

        void Install()
        {
            foreach (var (storage, download) in downloads)
            {
                if (download.IsCompletedSuccessfully)
                    storage.Restore(download.Result);
            }
        }
    }

    public static void ClearData()
    {
        foreach (var storage in Storages)
            storage.ClearData();
    }

    protected override void OnPause(bool isPaused)
    {
        if (isPaused)
            SaveData();
    }

    protected override void OnDestroy() => WaitForWrites();

    private static void WaitForWrites()
    {
        foreach (var storage in Storages)
            storage.WaitForWrites();
    }

    /// <summary>Carries on in a later frame, on the main thread, however the task ends.</summary>
    private static void When(Task task, Action? then) =>
        Instance.StartRoutine(
            Scheduler.Delay(
                Wait.Until(() => task.IsCompleted),
                () =>
                {
                    // An account without a backup has nothing to fetch.
                    var failure = task.Exception?.InnerException;
                    if (failure is not (null or CloudStoreException { ErrorCode: CloudStoreException.ObjectNotFound }))
                        Log.Warning(failure.Message);
                    then?.Invoke();
                }
            )
        );
}
