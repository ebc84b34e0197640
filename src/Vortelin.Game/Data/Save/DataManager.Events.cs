/*
 * Turns the list of event descriptions into live-event records held in fields of the save root,
 * one field per event type. InitEventData clears out what is over, applies each description
 * through ApplyEvent, clears out again and then fills the lists from the fields. A record whose
 * event id is unchanged is usually kept and only described anew, so progress outlives a refresh.
 * The lists hold the same objects as the fields and are only as fresh as the last InitEventData,
 * so run it before InitEventInGameData, which sums up the in-battle list.
 */
namespace Vortelin.Game;

public partial class DataManager
{
    /// <summary>Creates, refreshes or drops the live-event records, then rebuilds the lists of running events.</summary>
    public void InitEventData(List<WSEventData>? listEventData)
    {
        CheckAndRemoveInactiveEvent();
        listGlobalEventData = [];
        listMetaEventData = [];
        listEventInGameData = [];
        listDungeonEventData = [dungeonTowerOfTrialsData];
        eventInGameData = null;
        currentDungeonEventData = null;
        // With no descriptions the lists stay as just reset, with only the tower in the dungeon
        // list, even if a record that is still running remains in its field.
        if (listEventData == null || listEventData.Count == 0)
            return;

        foreach (var description in listEventData)
        {
            // Each description has its own try, so one that throws is logged and the rest still
            // apply. When Renew throws, the assignment is never reached and the field keeps the
            // record it had.
            try
            {
                ApplyEvent(description);
            }
            catch (Exception error)
            {
                Log.Error(error.ToString());
            }
        }
        // A description may be of an event that is over or has not begun, so the fresh records are
        // sifted before any of them reaches a list.
        CheckAndRemoveInactiveEvent();

        if (eventInGame_04_Data != null)
        {
            eventInGame_04_Data.CheckWhenLogin();
            listEventInGameData.Add(eventInGame_04_Data);
        }
        IEventData?[] listed =
        [
            metaEvent_04_Data,
            metaEvent_05_Data,
            metaEvent_06_Data,
            metaEvent_18_Data,
            metaEvent_19_Data,
            metaEvent_21_Data,
            metaEvent_22_Data,
        ];
        // OfType skips the empty fields. Records left out of this array, such as the piggy bank
        // and the gifted road, can't be found through GetAvailableMetaEventWithType and are
        // reached by their own fields.
        listMetaEventData.AddRange(listed.OfType<IEventData>());
        listGlobalEventData.AddRange([.. listEventInGameData, .. listMetaEventData]);
    }

    /// <summary>Sums up the in-battle events for the battle that is starting.</summary>
    public void InitEventInGameData() =>
        eventInGameData = listEventInGameData is { Count: > 0 } ? new EventInGameData(listEventInGameData) : null;

    public void CheckAndRemoveInactiveEvent()
    {
        DropUnlessRunning(ref eventInGame_04_Data);
        DropUnlessRunning(ref metaEvent_04_Data);
        DropUnlessRunning(ref metaEvent_05_Data);
        DropUnlessRunning(ref metaEvent_06_Data);
        DropUnlessRunning(ref metaEvent_18_Data);
        DropUnlessRunning(ref metaEvent_19_Data);
        var piggyBank = metaEvent_20_Data;
        DropUnlessRunning(ref metaEvent_20_Data);
        // The next piggy bank starts from its first level, and must not find the old one's savings there.
        if (metaEvent_20_Data != piggyBank)
            playerData.listPiggySpent = [];
        DropUnlessRunning(ref metaEvent_21_Data);
        DropUnlessRunning(ref metaEvent_22_Data);
        DropUnlessRunning(ref metaEvent_DoubleFirstBuyDiamond);
        // Unlike the others, the gifted road stays in its field when it isn't running;
        // ApplyGiftedRoad still needs it to compare seasons.
        if (metaEvent_RoadGift is { } road && !IsRunning(road))
            road.SaveBeforeReset();
    }

    /// <summary>
    /// The activity is asked again here, because an event can end after the list was built.
    /// </summary>
    public IEventData? GetAvailableMetaEventWithType(IEventData.Type type) =>
        listMetaEventData?.Find(record => record.myType == type) is { isStillActive: true } found ? found : null;

    /// <summary>The rules by which battles drop the gifted road's tokens; none while it isn't on.</summary>
    public List<EventItemDropConfig> GetAvailableEventDropconfig() =>
        metaEvent_RoadGift is { isStillActive: true, EventDropConfig: { } rules } ? [.. rules] : [];

    private static bool IsRunning(IEventData record) => record.hasStarted && record.isStillActive;

    /// <summary>
    /// Takes the field by reference so that the save root itself lets go of the record; a later
    /// description then starts a new one.
    /// </summary>
    private static void DropUnlessRunning<T>(ref T? record)
        where T : IEventData
    {
        if (record != null && !IsRunning(record))
            record = null;
    }

    /// <summary>The record that keeps the player's progress while the event keeps its id; else a new one.</summary>
    private static T Renew<T>(T? held, WSEventData description)
        where T : IEventData, new() =>
        Describe(held != null && held.eventId == description.eventId ? held : new T(), description);

    private static T Describe<T>(T record, WSEventData description)
        where T : IEventData
    {
        // Runs on kept records too, so a running event takes over changed terms.
        record.InitData(description);
        return record;
    }

    private void ApplyEvent(WSEventData description)
    {
        // A type without a case is passed over silently.
        switch (description.eventType)
        {
            case IEventData.Type.EventInGame_04:
                eventInGame_04_Data = Renew(eventInGame_04_Data, description);
                break;
            case IEventData.Type.MetaEvent_04:
                metaEvent_04_Data = Renew(metaEvent_04_Data, description);
                break;
            case IEventData.Type.MetaEvent_05:
                metaEvent_05_Data = Renew(metaEvent_05_Data, description);
                break;
            case IEventData.Type.MetaEvent_06:
                metaEvent_06_Data = Renew(metaEvent_06_Data, description);
                break;
            case IEventData.Type.MetaEvent_18:
                metaEvent_18_Data = Renew(metaEvent_18_Data, description);
                break;
            case IEventData.Type.MetaEvent_19:
                metaEvent_19_Data = Renew(metaEvent_19_Data, description);
                break;
            case IEventData.Type.MetaEvent_21:
                metaEvent_21_Data = Renew(metaEvent_21_Data, description);
                break;
            case IEventData.Type.MetaEvent_22:
                metaEvent_22_Data = Renew(metaEvent_22_Data, description);
                break;
            case IEventData.Type.MetaEvent_ShipShardChest:
                metaEvent_ShipShardChest = Renew(metaEvent_ShipShardChest, description);
                break;
            case IEventData.Type.MetaEvent_DoubleFirstBuyDiamond:
                // Keeps the held record whatever its event id, where Renew would start afresh on a
                // new one.
                metaEvent_DoubleFirstBuyDiamond = Describe(metaEvent_DoubleFirstBuyDiamond ?? new(), description);
                break;
            case IEventData.Type.MetaEvent_20:
                ApplyPiggyBank(description);
                break;
            case IEventData.Type.EventInGame_GiftRoad:
                ApplyGiftedRoad(description);
                break;
        }
    }

    private void ApplyPiggyBank(WSEventData description)
    {
        var held = metaEvent_20_Data;
        metaEvent_20_Data = Renew(held, description);
        // The same object means the same event id, so level and savings carry on.
        if (metaEvent_20_Data == held)
            return;

        playerData.piggyLevelIndex = 0;
        // Savings are emptied when one bank directly replaces another, or created when missing.
        // With no bank held before, an existing list is left as it is.
        if (held != null || playerData.listPiggySpent == null)
            playerData.listPiggySpent = [];
    }

    private void ApplyGiftedRoad(WSEventData description)
    {
        // The event id doubles as the season number: "7" gives 7, while "0", "-3" and text that is
        // no number give 1.
        var season = int.TryParse(description.eventId, out var number) ? Math.Max(1, number) : 1;
        if (metaEvent_RoadGift?.OperatingSeason == season)
        {
            metaEvent_RoadGift.InitData(description);
            metaEvent_RoadGift.ValidateData();
        }
        else
        {
            // Must come before the next line, which replaces the old season's record.
            metaEvent_RoadGift?.SaveBeforeReset();
            metaEvent_RoadGift = new MetaEvent_RoadGiftData(description);
        }
        metaEvent_RoadGift.ValidateShop();
    }
}
