using System.Globalization;

namespace Vortelin.Game;

/// <summary>Starts the remote configuration and answers every read of a remote key.</summary>
public sealed class FirebaseInit : Singleton<FirebaseInit>
{
    private static readonly string[] timingKeys =
    [
        "ad_begin_show_at_v2",
        "ad_show_frequency_v2",
        "ad_show_if_failed_v2",
        "diamond_pack_min",
        "loginpack_show_at",
        "loginpack_delay",
        "playgameoffer_min_required",
        "playgameoffer_max_required",
        "game_difficult",
    ];
    private static readonly HashSet<string> reportedKeys = [];

    static FirebaseInit() =>
        GameLoop.ResetOnShutdown(() =>
        {
            isFirebaseInitialized = false;
            reportedKeys.Clear();
        });

    /// <summary>Whether reads go to the remote source. Otherwise they answer the defaults.</summary>
    public static bool isFirebaseInitialized { get; private set; }

    /// <summary>The key's value as text: the remote one, else the default, else empty.</summary>
    /// <remarks>A key whose default is a number always answers a number.</remarks>
    public static string GetValueRemoteConfig(string key)
    {
        var fallback = DefaultOf(key);
        if (!isFirebaseInitialized || Services.RemoteConfig.GetValue(key) is not { } value)
            return fallback;
        if (!IsNumber(fallback) || IsNumber(value))
            return value;
        ReportMalformed(key);
        return fallback;
    }

    public static int GetInt(string key) => Read(key, text => int.Parse(text, CultureInfo.InvariantCulture));

    public static float GetFloat(string key) => Read(key, FBUtils.ParseFloat);

    /// <summary>The key's JSON as a record, or null when the key is not configured.</summary>
    public static T? GetJson<T>(string key)
        where T : class => Read(key, ServiceJson.Read<T>);

    /// <summary>Logs the values by which adverts and offers are timed.</summary>
    public static void DisplayData()
    {
        Log.Info("Current Data:");
        foreach (var key in timingKeys)
            Log.Info($"{key}: {GetInt(key)}");
    }

    protected override void OnRegistered()
    {
        if (!Services.RemoteConfig.IsAvailable)
        {
            Log.Warning("The remote configuration is unavailable; using the defaults.");
            return;
        }
        isFirebaseInitialized = true;
        Services.RemoteConfig.Fetch(succeeded =>
        {
            Log.Info(succeeded ? "Fetch completed successfully!" : "Fetch encountered an error.");
            EventSystemServiceStatic.DispatchAll(EventNames.FetchRemoteComplete);
        });
    }

    private static T? Read<T>(string key, Func<string, T> parse)
    {
        try
        {
            return Parse(GetValueRemoteConfig(key));
        }
        catch (Exception)
        {
            ReportMalformed(key);
            return Parse(DefaultOf(key));
        }

        T? Parse(string text) => text.Length == 0 ? default : parse(text);
    }

    private static string DefaultOf(string key) => RemoteDefaults.Values.GetValueOrDefault(key, "");

    private static bool IsNumber(string text) =>
        float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var number)
        && float.IsFinite(number);

    private static void ReportMalformed(string key)
    {
        if (reportedKeys.Add(key))
            Log.Warning($"The remote value \"{key}\" is malformed; using its default.");
    }
}
