using System.Text;

namespace Vortelin.Game;

/// <summary>
/// A scrambled JSON file that a crash can't ruin: the new text goes to a ".tmp" twin, reaches the disk, and only then
/// replaces the ".dat" file in one step.
/// </summary>
public sealed class SaveFile(string folder, string name)
{
    private static bool isWriteFailureKnown;
    private static bool isWriteFailureRead;
    private static IPopupController? writeFailureMessage;

    private readonly string key = DataManager.encodePassword;

    static SaveFile() =>
        GameLoop.ResetOnShutdown(() =>
        {
            isWriteFailureKnown = isWriteFailureRead = false;
            writeFailureMessage = null;
        });

    public string MainPath { get; } = Path.Combine(folder, name + ".dat");

    public string TemporaryPath { get; } = Path.Combine(folder, name + ".tmp");

    /// <summary>The file as it was when it loaded last.</summary>
    public string LastGoodPath { get; } = Path.Combine(folder, name + ".last-good.dat");

    private string? ExistingPath =>
        File.Exists(MainPath) ? MainPath
        : File.Exists(TemporaryPath) ? TemporaryPath
        : null;

    /// <summary>
    /// Tells the player, the analytics and the crash log that a write failed. The saving goes on trying, so only the first
    /// failure in a row is news; to the player, the first whose message is read.
    /// </summary>
    public static void ReportWriteFailure(Exception error)
    {
        TellPlayer(error);
        if (isWriteFailureKnown)
            return;
        isWriteFailureKnown = true;
        Log.Error(error.ToString());
        ApplicationManager.instance.LogEvent("error_cant_save_data");
        Services.CrashReporter.LogException(error);
    }

    /// <summary>The save can be written again. That a smaller file can be doesn't say so.</summary>
    public static void ForgetWriteFailure() => isWriteFailureKnown = isWriteFailureRead = false;

    /// <summary>Why a write failed, in the game's words.</summary>
    public static string Describe(Exception error) =>
        error.IsDiskFull ? Loc.Get("Error/DiskFull") : Loc.Format("Error/CantSave", Services.DataFolder);

    /// <summary>The unscrambled text, or null when there is no file.</summary>
    public string? Read() => ReadIfThere(ExistingPath);

    public string? ReadLastGood() => ReadIfThere(File.Exists(LastGoodPath) ? LastGoodPath : null);

    /// <summary>Keeps a copy of the file, which has just proved sound.</summary>
    public void KeepAsLastGood()
    {
        try
        {
            if (ExistingPath is { } path)
                AtomicFile.Write(LastGoodPath, File.ReadAllBytes(path));
        }
        catch (Exception error) when (error.IsFileFailure)
        {
            Log.Error(error.Message);
        }
    }

    public void Write(string json)
    {
        // A twin without its ".dat" file is the only save there is.
        if (ExistingPath == TemporaryPath)
            File.Move(TemporaryPath, MainPath);

        AtomicFile.Write(
            MainPath,
            Encoding.UTF8.GetBytes(SaveGameSimpleEncoder.EncryptDecrypt(json, key)),
            TemporaryPath
        );
    }

    /// <summary>Keeps files that could not be read under other names, so that the next write doesn't destroy them.</summary>
    public void SetAside()
    {
        for (var number = 1; ExistingPath is { } path; number++)
        {
            var kept = Path.Combine(folder, $"{name}.unreadable-{number}.dat");
            if (!File.Exists(kept))
                File.Move(path, kept);
        }
    }

    /// <summary>
    /// A change of scene takes messages away unread, so this one comes back until it is answered. In a battle, which it would
    /// cover, the player isn't told.
    /// </summary>
    private static void TellPlayer(Exception error)
    {
        var open = PopupManager.Instance.popupsActive;
        var isOpen = writeFailureMessage != null && open.Contains(writeFailureMessage);
        if (isWriteFailureRead || isOpen || ApplicationManager.instance.IsInGameplayScene())
            return;
        PopupManager.ShowError(Describe(error), () => isWriteFailureRead = true);
        writeFailureMessage = open[^1];
    }

    private string? ReadIfThere(string? path) =>
        path == null ? null : SaveGameSimpleEncoder.EncryptDecrypt(AtomicFile.Read(path, File.ReadAllText), key);
}
