using System.Globalization;

namespace Vortelin.Game;

/// <summary>Starts the remote configuration and answers every read of a remote key.</summary>
public sealed class FirebaseInit : Singleton<FirebaseInit>
{
    private static readonly RemoteKey[] timingKeys =
    [
        RemoteKeys.ad_begin_show_at_v2,
        RemoteKeys.ad_show_frequency_v2,
        RemoteKeys.ad_show_if_failed_v2,
        RemoteKeys.diamond_pack_min,
        RemoteKeys.loginpack_show_at,
        RemoteKeys.loginpack_delay,
        RemoteKeys.playgameoffer_min_required,
        RemoteKeys.playgameoffer_max_required,
        RemoteKeys.game_difficult,
    ];
    private static readonly HashSet<RemoteKey> reportedKeys = [];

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
    public static string GetValueRemoteConfig(RemoteKey key)
    {
        var fallback = key.Default;
        if (!isFirebaseInitialized || Services.RemoteConfig.GetValue(key.Name) is not { } value)
            return fallback;
        if (!IsNumber(fallback) || IsNumber(value))
            return value;
        ReportMalformed(key);
        return fallback;
    }

    public static int GetInt(RemoteKey key) => Read(key, text => int.Parse(text, CultureInfo.InvariantCulture));

    public static float GetFloat(RemoteKey key) => Read(key, FBUtils.ParseFloat);

    /// <summary>The key's JSON as a record, or null when the key is not configured.</summary>
    public static T? GetJson<T>(RemoteKey key)
        where T : class => Read(key, ServiceJson.Read<T>);

    /// <summary>
    /// Logs the values by which adverts and offers are timed.
    /// Nothing in the game uses it at present.
    /// </summary>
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

    private static T? Read<T>(RemoteKey key, Func<string, T> parse)
    {
        try
        {
            return Parse(GetValueRemoteConfig(key));
        }
        catch (Exception)
        {
            ReportMalformed(key);
            return Parse(key.Default);
        }

        T? Parse(string text) => text.Length == 0 ? default : parse(text);
    }

    private static bool IsNumber(string text) =>
        float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var number)
        && float.IsFinite(number);

    private static void ReportMalformed(RemoteKey key)
    {
        if (reportedKeys.Add(key))
            Log.Warning($"The remote value \"{key}\" is malformed; using its default.");
    }
}
