namespace Vortelin.Game;

/// <summary>A record with a file of its own beside the save, which is written off the main thread.</summary>
public abstract class BaseUserStorage
{
    /// <summary>The last write that was started. Each waits for the one before it.</summary>
    private Task<bool> lastWrite = Task.FromResult(true);
    private string? lastSaved;

    /// <summary>Raised on the main thread.</summary>
    public event Action? OnSaveCompleted;

    /// <summary>Raised on the main thread, with the reason.</summary>
    public event Action<string>? OnSaveFailed;

    public static string FOLDER_STORAGE => Path.Combine(Services.DataFolder, "urst");

    public static IReadOnlyList<BaseUserStorage> ListAllStorage =>
        [CountAdjustStorage.Instance, BossRaidStorage.Instance];

    public abstract string FileName { get; }

    /// <summary>The record; null until it is loaded.</summary>
    public abstract object? SerializedObject { get; }

    /// <summary>The record as it is uploaded.</summary>
    public virtual object? OptimizedSerializedObject => SerializedObject;

    /// <summary>Whether the record differs from the one that was saved last.</summary>
    public bool HasChanged => SerializedObject is { } record && JsonFieldOnlyMapper.ToJson(record) != lastSaved;

    /// <summary>Nothing in the game uses it at present.</summary>
    public string PathFile => OwnFile.MainPath;

    private SaveFile OwnFile => new(FOLDER_STORAGE, FileName);

    private static string SocialId => DataManager.Instance.playerData.socialId;

    public abstract void ResetToDefaultValue();

    /// <summary>Replaces the record by the one that the text describes.</summary>
    public abstract void OnLoadDataJson(string json);

    /// <summary>Reads the record, once in a run. A missing or unreadable file gives a default record.</summary>
    public void Load()
    {
        if (SerializedObject != null)
            return;

        try
        {
            if (OwnFile.Read() is { } json)
            {
                OnLoadDataJson(json);
                return;
            }
        }
        catch (Exception error)
        {
            Log.Error(error.ToString());
            SetUnreadableFileAside();
        }
        ClearData();
    }

    /// <summary>Takes the record as it is now and writes it on a worker. The task tells whether that worked.</summary>
    public Task<bool> Save()
    {
        if (SerializedObject == null || TestGamePlay.TestFlag)
            return Task.FromResult(false);

        var file = OwnFile;
        var json = lastSaved = JsonFieldOnlyMapper.ToJson(SerializedObject);
        return lastWrite = lastWrite.ContinueWith(_ => Write(file, json), TaskScheduler.Default);
    }

    public void WaitForWrites() => lastWrite.Wait();

    public void ClearData()
    {
        ResetToDefaultValue();
        Save();
    }

    public Task UploadToCloud() => CloudStorageHelper.UploadFile(FileName, SocialId, OptimizedSerializedObject);

    /// <summary>Fetches an account's copy as text. Nothing changes until it is given to <see cref="Restore"/>.</summary>
    public Task<string> DownloadFromCloud(string socialID) => CloudStorageHelper.DownloadFile(FileName, socialID);

    public Task DeleteFromCloud() => CloudStorageHelper.DeleteFile(FileName, SocialId);

    /// <summary>Installs and writes a downloaded copy. One that can't be read leaves the record as it is.</summary>
    public void Restore(string json)
    {
        try
        {
            OnLoadDataJson(json);
            Save();
        }
        catch (Exception error)
        {
            Log.Error($"The backup of {FileName} can't be read: {error.Message}");
        }
    }

    private bool Write(SaveFile file, string json)
    {
        try
        {
            file.Write(json);
            MainThread.Post(() => OnSaveCompleted?.Invoke());
            return true;
        }
        catch (Exception error)
        {
            Log.Error($"{FileName} can't be written: {error.Message}");
            lastSaved = null;
            MainThread.Post(() => ReportFailure(error, file));
            return false;
        }
    }

    private void ReportFailure(Exception error, SaveFile file)
    {
        OnSaveFailed?.Invoke(error.Message);

        // A folder that takes no file at all is reported once, by the main save.
        if (File.Exists(file.TemporaryPath))
            SaveFile.ReportWriteFailure(error);
    }

    private void SetUnreadableFileAside()
    {
        try
        {
            OwnFile.SetAside();
        }
        catch (Exception error) when (error.IsFileFailure)
        {
            Log.Error(error.Message);
        }
    }
}
