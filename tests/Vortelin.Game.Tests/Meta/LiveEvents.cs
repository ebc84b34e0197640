namespace Vortelin.Tests;

/// <summary>Event descriptions for tests.</summary>
internal static class LiveEvents
{
    /// <summary>A description that is in force for years on either side of the tests' clock.</summary>
    public static WSEventData Describe(IEventData.Type type, string json, string id = "1") =>
        new()
        {
            eventType = type,
            eventId = id,
            data = json,
            timeStart = "2020-01-01T00:00:00Z",
            timeExpire = "2040-01-01T00:00:00Z",
        };

    /// <summary>A record that is filled from such a description.</summary>
    public static T Record<T>(IEventData.Type type, string json)
        where T : IEventData, new()
    {
        var record = new T();
        record.InitData(Describe(type, json));
        return record;
    }

    /// <summary>Rewards as "gold 5, diamond 2", for short assertions.</summary>
    public static string Summary(IEnumerable<WSRewardData?> rewards) =>
        string.Join(", ", rewards.Select(reward => $"{reward?.GetItemTypeStr()} {reward?.item?.quantity}".Trim()));
}
