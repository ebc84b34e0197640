using System.Globalization;
using System.IO.Compression;
using System.Text;
using System.Text.Json;

namespace Vortelin.Game;

public partial class DataManager
{
    private const string FileName = "PlayerInfo1";

    /// <summary>Guards against a save from a callback that a write sets off.</summary>
    public static bool isSaving;

    /// <summary>The last load failed, so the file has to be set aside before anything is written in its place.</summary>
    private static bool isFileUnreadable;

    /// <summary>The last write that a worker was given.</summary>
    internal static Task LastWrite { get; private set; } = Task.CompletedTask;

    /// <summary>The text of the last write that worked.</summary>
    private static string? lastWritten;

    /// <summary>Raised before the root is put into words for a file.</summary>
    public static event Action? Saving;

    /// <summary>When the save was written that this run had to go back to; null if the latest one loaded.</summary>
    public static DateTime? WentBackTo { get; private set; }

    /// <summary>The key that scrambles the save and the storages.</summary>
    public static string encodePassword => Services.Settings.ScramblingKey;

    public static string GetApplicationPersistentPath() => Services.DataFolder;

    /// <summary>Reads and validates the save in the next frame; completes at once when it is already loaded.</summary>
    public static void Load(Action? onCompleted, Action<Exception>? onFailed = null)
    {
        if (!isInited)
        {
            MainThread.Post(() => LoadOrCreate(onCompleted, onFailed));
            return;
        }
        Log.Info("Already loaded");
        Instance.ValidateDataAfterLoading();
        onCompleted?.Invoke();
    }

    /// <summary>The root that an unscrambled save text describes, neither installed nor validated.</summary>
    public static DataManager Load(string text)
    {
        var root = JsonFieldOnlyMapper.ToObject<DataManager>(text);
        // Every save has a player. Taking a text without one for a new game would soon write over what is left.
        if (root._playerData == null)
            throw new FormatException("The save holds no player.");
        root.missionData.completedOldStarterMissions = IsCompletedOldStarterMissions(text);
        return root;
    }

    /// <summary>
    /// Has the save and then the preferences written at the end of the frame, so that all that a flow does in it reaches the
    /// disk together. Outside a frame they are written at once.
    /// </summary>
    public static void Save()
    {
        if (GameLoop.IsInFrame && SaveKeeper.Current is { } keeper)
            keeper.SaveAfterFrame();
        else
        {
            TrySave();
            Preferences.Flush();
        }
    }

    /// <summary>After a purchase or a claim: saves now or, without continuous saving, at the next pause.</summary>
    public static void SaveOrDefer()
    {
        if (ContinuousSave)
            Save();
        else
            ApplicationManager.enableSave = true;
    }

    /// <summary>Writes the save before it returns, and tells whether that worked. Everything that belongs together has to be done.</summary>
    public static bool TrySave() => Save2(GetApplicationPersistentPath());

    public static bool Save2(string persistantDataPath)
    {
        if (isSaving || !isInited || TestGamePlay.TestFlag)
            return false;

        isSaving = true;
        LastWrite.Wait();
        try
        {
            var file = FileToWrite(persistantDataPath);
            var json = GenerateDataJsonString();
            Write(file, json);
            LogInTestMode("Save Success to:" + file.MainPath);
            return true;
        }
        catch (Exception error)
        {
            SaveFile.ReportWriteFailure(error);
            return false;
        }
        finally
        {
            isSaving = false;
        }
    }

    /// <summary>Has a worker write the save, unless it is the same as the last time.</summary>
    /// <returns>False while the last write is still under way.</returns>
    internal static bool SaveChanges()
    {
        if (!LastWrite.IsCompleted)
            return false;
        if (isSaving || !isInited || TestGamePlay.TestFlag)
            return true;
        try
        {
            var file = FileToWrite(GetApplicationPersistentPath());
            var json = GenerateDataJsonString();
            if (json != lastWritten)
                LastWrite = Task.Run(() => WriteInBackground(file, json));
        }
        catch (Exception error) when (error.IsFileFailure)
        {
            SaveFile.ReportWriteFailure(error);
        }
        // Without a window the frames outrun any disk, and a run would depend on how busy the machine is.
        if (!GameLoop.Host.HasWindow)
            LastWrite.Wait();
        return true;
    }

    public static string GenerateDataJsonString()
    {
        Saving?.Invoke();
        Instance.bossRaid = BossRaidStorage.Instance.LoadedData ?? Instance.bossRaid;
        return GenerateDataJsonStringWithTarget(Instance);
    }

    public static string GenerateDataJsonStringWithTarget(DataManager target) => JsonFieldOnlyMapper.ToJson(target);

    /// <summary>Whether the text records a finishing date for the starter missions of earlier versions.</summary>
    public static bool IsCompletedOldStarterMissions(string json)
    {
        var reader = new Utf8JsonReader(Encoding.UTF8.GetBytes(json));
        while (reader.Read())
        {
            if (reader.TokenType != JsonTokenType.PropertyName || !reader.ValueTextEquals("finishedMainMissionDate"))
                continue;
            return reader.Read()
                && reader.TokenType == JsonTokenType.String
                && DateTime.Parse(reader.GetString() ?? "", CultureInfo.InvariantCulture) != DateTime.MinValue;
        }
        return false;
    }

    /// <summary>Exports a root for inspection, once scrambled and compressed and once as plain JSON.</summary>
    public void SaveForDebug(DataManager target)
    {
        try
        {
            var json = GenerateDataJsonStringWithTarget(target);
            var path = Path.Combine(Services.DataFolder, "debug-user.dat");
            using (var packed = new GZipStream(File.Create(path), CompressionLevel.Optimal))
                packed.Write(Encoding.UTF8.GetBytes(SaveGameSimpleEncoder.EncryptDecrypt(json, encodePassword)));
            File.WriteAllText(Path.Combine(Services.DataFolder, "debug-user-json.dat"), json);
            LogInTestMode("Save Success to:" + path);
        }
        catch (Exception error)
        {
            SaveFile.ReportWriteFailure(error);
        }
    }

    private static void LoadOrCreate(Action? onCompleted, Action<Exception>? onFailed)
    {
        if (TryLoadFile() is { } error)
        {
            onFailed?.Invoke(error);
            return;
        }
        if (!isInited)
            ResetToDefault();
        onCompleted?.Invoke();
    }

    /// <summary>Installs the file's root, if there is a file. One that parses but can't be validated counts as unreadable too.</summary>
    private static Exception? TryLoadFile()
    {
        var file = new SaveFile(GetApplicationPersistentPath(), FileName);
        isFileUnreadable = false;
        if (TryInstall(file.Read) is not { } damage)
        {
            if (isInited)
            {
                file.KeepAsLastGood();
                LogInTestMode("Load Success:" + file.MainPath);
            }
            return null;
        }
        isFileUnreadable = true;
        TryInstall(file.ReadLastGood);
        if (!isInited)
            return damage;
        WentBackTo = File.GetLastWriteTime(file.LastGoodPath);
        return null;
    }

    /// <summary>Leaves nothing installed when there is no text, or when it can't be used.</summary>
    private static Exception? TryInstall(Func<string?> read)
    {
        try
        {
            if (read() is { } text)
            {
                Instance = Load(text);
                Instance.ValidateDataAfterLoading();
            }
            return null;
        }
        catch (Exception error)
        {
            Log.Error("Error loading file:" + error.Message);
            instance = null;
            return error;
        }
    }

    private static SaveFile FileToWrite(string folder)
    {
        var file = new SaveFile(folder, FileName);
        if (isFileUnreadable)
            file.SetAside();
        isFileUnreadable = false;
        return file;
    }

    private static void Write(SaveFile file, string json)
    {
        file.Write(json);
        lastWritten = json;
        SaveFile.ForgetWriteFailure();
    }

    private static void WriteInBackground(SaveFile file, string json)
    {
        try
        {
            Write(file, json);
        }
        catch (Exception error)
        {
            MainThread.Post(() => SaveFile.ReportWriteFailure(error));
        }
    }

    private static void LogInTestMode(string line)
    {
        if (GameSetting.isTestMode)
            Log.Info(line);
    }
}
