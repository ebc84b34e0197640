using System.Text.Json;

namespace Vortelin.Platform;

/// <summary>The contents of <c>settings.json</c> in the data folder.</summary>
public sealed record DesktopSettings : AppSettings
{
    public const string FileName = "settings.json";

    /// <summary>The name of the local profile that the social and games-service logins sign in to.</summary>
    public string ProfileName { get; init; } = "Rider";

    /// <summary>Where backups go, relative to the data folder unless absolute. A synced folder gives real ones.</summary>
    public string CloudFolder { get; init; } = "cloud";

    /// <summary>A web address whose reply's date is taken as the internet time; empty to trust the device.</summary>
    public string InternetTimeHost { get; init; } = "";

    public bool DeviceIsOffline { get; init; }

    public bool DeviceIsWeak { get; init; }

    /// <summary>The marbles that each week brings for the practice store; with 0 it declines every purchase.</summary>
    public int MarblesAWeek { get; init; } = 2;

    public ServiceSwitches Services { get; init; } = new();

    /// <summary>Reads the folder's settings. A missing file is written with the defaults, for the player to edit.</summary>
    public static DesktopSettings Load(string dataFolder)
    {
        var path = Path.Combine(dataFolder, FileName);
        try
        {
            if (File.Exists(path))
                return JsonFile.Read<DesktopSettings>(path);
            JsonFile.Write(path, new DesktopSettings());
        }
        catch (JsonException exception)
        {
            return new DesktopSettings { UnreadableLine = exception.LineNumber.GetValueOrDefault() + 1 };
        }
        catch (Exception exception) when (exception.IsFileFailure)
        {
            Log.Warning($"{FileName}: {exception.Message}");
        }
        return new DesktopSettings();
    }
}
