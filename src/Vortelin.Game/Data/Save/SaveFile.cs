using System.Text;

namespace Vortelin.Game;

/// <summary>
/// A scrambled JSON file that a crash can't ruin: the new text goes to a ".tmp" twin, reaches the disk, and only then
/// replaces the ".dat" file in one step.
/// </summary>
public sealed class SaveFile(string folder, string name)
{
    private readonly string key = DataManager.encodePassword;

    public string MainPath { get; } = Path.Combine(folder, name + ".dat");

    public string TemporaryPath { get; } = Path.Combine(folder, name + ".tmp");

    private string? ExistingPath =>
        File.Exists(MainPath) ? MainPath
        : File.Exists(TemporaryPath) ? TemporaryPath
        : null;

    /// <summary>Tells the player, the analytics and the crash log that a write failed.</summary>
    public static void ReportWriteFailure(Exception error)
    {
        Log.Error(error.ToString());
        PopupManager.ShowError("Error while saving data: " + error.Message);
        ApplicationManager.instance.LogEvent("error_cant_save_data");
        Services.CrashReporter.LogException(error);
    }

    /// <summary>The unscrambled text, or null when there is no file.</summary>
    public string? Read() =>
        ExistingPath is { } path ? SaveGameSimpleEncoder.EncryptDecrypt(File.ReadAllText(path), key) : null;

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
}
