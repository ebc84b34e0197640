/*
 * Builds two lists from remote config, live events and gacha banners, and hands each to
 * DataManager in a call of its own. Parse reads a text and yields null when it is empty or
 * malformed, and the nulls are dropped before a list is passed on, so one bad value doesn't hold
 * back the rest. The gifted road takes a longer way: its text comes from a season calendar, into
 * which the remote value is merged first.
 */
using System.Text.Json;
using static Vortelin.Game.IEventData.Type;

namespace Vortelin.Game;

/// <summary>Turns the remote values into the live events and gacha banners of this visit to the menu.</summary>
public static class RemoteEvents
{
    /// <summary>
    /// Banners are handed over in this order. An empty or malformed slot is left out, so the later
    /// ones move up.
    /// </summary>
    private static readonly RemoteKey[] bannerSlots =
    [
        RemoteKeys.Rotating_Banner_01,
        RemoteKeys.Rotating_Banner_02,
        RemoteKeys.Rotating_Banner_03,
        RemoteKeys.Rotating_Banner_04,
        RemoteKeys.Rotating_Banner_05,
        RemoteKeys.Rotating_Banner_06,
        RemoteKeys.Rotating_Banner_07,
    ];

    private static DataManager Data => DataManager.Instance;

    public static void InitEventData()
    {
        // The callbacks clear data kept on DataManager when the value is malformed; an empty value
        // doesn't run them. The double first purchase has a fixed text and no times, so it is
        // listed whatever the remote values say.
        WSEventData?[] events =
        [
            Describe<FireBase_EventInGame_04_Value>(RemoteKeys.ValueEventInGame04, EventInGame_04),
            Describe<FireBase_MetaEvent_04_Value>(RemoteKeys.ValueMetaEvent04, MetaEvent_04),
            Describe<FireBase_MetaEvent_05_Value>(RemoteKeys.ValueMetaEvent05, MetaEvent_05),
            Describe<FireBase_MetaEvent_18_Value>(RemoteKeys.ValueMetaEvent18, MetaEvent_18),
            Describe<FireBase_MetaEvent_19_Value>(RemoteKeys.ValueMetaEvent19, MetaEvent_19),
            Describe<FireBase_MetaEvent_20_Value>(RemoteKeys.ValueMetaEvent20_PiggyBank_Reworks, MetaEvent_20),
            Describe<FireBase_MetaEvent_06_Value>(
                RemoteKeys.ValueMetaEvent06,
                MetaEvent_06,
                () => Data.metaEvent_06_Data = null
            ),
            Describe<FireBase_MetaEvent_21_Value>(
                RemoteKeys.ValueMetaEvent21,
                MetaEvent_21,
                () => Data.metaEvent_21_Data = null
            ),
            Describe<FireBase_MetaEvent_22_Value>(
                RemoteKeys.ValueMetaEvent22,
                MetaEvent_22,
                () => Data.metaEvent_22_Data = null
            ),
            Event(IEventData.Type.MetaEvent_DoubleFirstBuyDiamond, "", "{\"isActive\" : 1}", null, null),
            Describe<FireBase_MetaEvent_ShipShardChest>(
                RemoteKeys.ValueMetaEvent_ShipShardChest,
                IEventData.Type.MetaEvent_ShipShardChest,
                () => Data.metaEvent_ShipShardChest = null
            ),
            DescribeGiftedRoad(),
        ];
        Data.InitEventData([.. events.OfType<WSEventData>()]);
    }

    public static void InitGachaBannerData()
    {
        var banners = bannerSlots.Select(key => Parse(key, FirebaseInit.GetValueRemoteConfig(key), ReadBanner));
        Data.GachaData.GachaDataInit([.. banners.OfType<BannerData>()]);

        static BannerData? ReadBanner(string text) =>
            ServiceJson.Read<FirebaseBannerValue>(text) is { } value ? new(value) : null;
    }

    /// <summary>
    /// The parsed value proves that the text can be read, and supplies the id and the times. The
    /// event itself carries the raw text as its data.
    /// </summary>
    private static WSEventData? Describe<T>(RemoteKey key, IEventData.Type type, Action? onMalformed = null)
        where T : FireBase_Event_Value
    {
        var text = FirebaseInit.GetValueRemoteConfig(key);
        return Parse(key, text, ServiceJson.Read<T>, onMalformed) is { } value
            ? Event(type, value.eventId, text, value.timeStart, value.timeExpire)
            : null;
    }

    /// <summary>The season that the player is in while it lasts, and otherwise today's.</summary>
    private static WSEventData? DescribeGiftedRoad()
    {
        var key = RemoteKeys.fortune_tree_config;
        var calendar = GameInformation.instance.MiniFortuneTreeConfig;
        // Merged before a season is looked up, so that the choice below sees the remote seasons
        // too. An empty value leaves the calendar as it is.
        if (FirebaseInit.GetValueRemoteConfig(key) is { Length: > 0 } remote)
            calendar.MergeWithRemote(remote);

        var now = DateTimeHelper.Instance.GetTimeNow();
        var season = calendar.DictSeasonConfig.GetValueOrDefault(Data.FortuneTreeOperatingSeason);
        // The start is inclusive and the end exclusive: at exactly TimeEnd the player's season is
        // over, and the calendar is asked for the one that holds now. An unknown operating season
        // is null and goes the same way.
        if (season == null || now < season.TimeStart || now >= season.TimeEnd)
            season = calendar.GetSeasonConfigIn(now);
        if (season == null)
        {
            Log.Warning($"can not get operatingSeason:{Data.FortuneTreeOperatingSeason}");
            return null;
        }
        var tree = calendar.GetSeasonTreeConfig(season.Season);
        // The result serves only as a check. The event gets the tree's text as its data and the
        // season as its id.
        return Parse(key, tree, ServiceJson.Read<FireBase_MetaEvent_RoadGift_Value>) == null
            ? null
            : Event(EventInGame_GiftRoad, $"{season.Season}", tree, season.timeStart, season.timeEnd);
    }

    /// <summary>A malformed value costs only its own event or banner.</summary>
    private static T? Parse<T>(RemoteKey key, string? text, Func<string, T?> read, Action? onMalformed = null)
        where T : class
    {
        try
        {
            // Empty text, or a read that gives null, ends here without the warning or the
            // callback. Only the exception types named below count as malformed; others reach the
            // caller.
            return string.IsNullOrEmpty(text) ? null : read(text);
        }
        catch (Exception error) when (error is JsonException or FormatException or ArgumentException)
        {
            Log.Warning($"The remote value \"{key}\" is malformed: {error.Message}");
            onMalformed?.Invoke();
            return null;
        }
    }

    /// <summary>
    /// A missing id or time becomes an empty string, while the data may stay null.
    /// </summary>
    private static WSEventData Event(IEventData.Type type, string? id, string? json, string? start, string? end) =>
        new()
        {
            eventType = type,
            eventId = id ?? "",
            data = json,
            timeStart = start ?? "",
            timeExpire = end ?? "",
        };
}
