using System.Text.Json;

namespace Vortelin.Game;

/// <summary>
/// A live event: a change to the game for a limited time. A record keeps the player's progress for as long as the
/// event keeps its id. The fields and their order, here and in every kind, are the save format.
/// </summary>
public partial class IEventData
{
    public Type myType;
    public WSEventMetaDataBase? eventDetail;
    protected string? _timeExpire;
    protected string? _jSonData;
    public DateTime timeToInActive;
    public DateTime timeToActive;
    public string eventId = "";
    protected string? _timeStart;

    public string timeExpire
    {
        get => _timeExpire ?? "";
        set
        {
            _timeExpire = value;
            timeToInActive = EventTime.Parse(value);
        }
    }

    public string timeStart
    {
        set
        {
            _timeStart = value;
            timeToActive = EventTime.Parse(value);
        }
    }

    /// <summary>The event's configuration; setting it reads it again.</summary>
    public string? jSonData
    {
        get => _jSonData;
        set
        {
            _jSonData = value;
            InitDataFromJsonString();
        }
    }

    public virtual bool hasStarted => timeToActive <= DateTimeHelper.Instance.LocalNow;

    public virtual bool isStillActive => timeToInActive > DateTimeHelper.Instance.LocalNow;

    public bool IsInForce => hasStarted && isStillActive;

    /// <summary>Fills the record from a description. If that is malformed, the record keeps its id and dates.</summary>
    public virtual void InitData(WSEventData description)
    {
        try
        {
            myType = description.eventType;
            jSonData = description.data;
            eventId = description.eventId ?? "";
            if (!string.IsNullOrEmpty(description.timeExpire))
                timeExpire = description.timeExpire;
            if (!string.IsNullOrEmpty(description.timeStart))
                timeStart = description.timeStart;
        }
        catch (Exception error) when (error is JsonException or FormatException)
        {
            Log.Error($"The event {description.eventType} can't be read: {error.Message}");
        }
    }

    /// <summary>Reads the kind's own values from the event's configuration.</summary>
    public virtual void InitDataFromJsonString() =>
        eventDetail = myType switch
        {
            Type.MetaEvent_00 => ReadValue<WSEventMeta_00_Data>(),
            Type.MetaEvent_03 => ReadValue<WSEventMeta_03_Data>(),
            Type.MetaEvent_09 => ReadValue<WSEventMeta_09_Data>(),
            Type.MetaEvent_13 => ReadValue<WSEventMeta_13_Data>(),
            _ => new WSEventMetaDataBase(),
        };

    /// <summary>The event's configuration as a record; nothing when it is empty.</summary>
    protected T? ReadValue<T>()
        where T : class => string.IsNullOrEmpty(_jSonData) ? null : ServiceJson.Read<T>(_jSonData);

    protected static List<WSRewardData> ToItemRewards(List<EventRewardData>? rewards) =>
        rewards?.ConvertAll(reward => new WSRewardData(reward.rewardId, reward.quantity)) ?? [];
}
