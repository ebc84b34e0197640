namespace Vortelin.Game;

/// <summary>Fetches an account's cloud copy onto this machine.</summary>
public sealed class DevUtils
{
    private const string Category = "Cloud copy";

    [Option(Category)]
    public string SocialId { get; set; } = "";

    [Option(Category)]
    public void FetchSaveAndStorages() => GetUserData(SocialId);

    [Option(Category)]
    public void FetchStorages() => DownloadFromFirebaseStorage(SocialId);

    /// <summary>Writes the account's save as the debug export, and installs its storages.</summary>
    public static void GetUserData(string userSocialId) => Download(userSocialId, DataManager.Instance.SaveForDebug);

    /// <summary>Installs the account's storages only.</summary>
    public static void DownloadFromFirebaseStorage(string userId) => Download(userId, null);

    private static void Download(string socialId, Action<DataManager>? onSave)
    {
        var application = ApplicationManager.instance;
        application.StartRoutine(application.DownloadFromFirebaseStorageWithStream(socialId, OnDownloaded));

        void OnDownloaded(int code, DataManager? save)
        {
            if (save != null)
                onSave?.Invoke(save);
            if (CloudPath.IsSegment(socialId))
                StorageHelper.DownloadDataFromCloud(socialId, install => install());
        }
    }
}
