/*
 * Follows the records of timed events as InitEventData is called again and again with the events
 * now running. A record lives on while its event id stays the same, is replaced when the id
 * changes, and goes once its time is over. Running builds events that started yesterday and end
 * tomorrow by the test clock, so moving it by three days ends them. The piggy bank and the gifted
 * road add what must happen to their contents at such a change.
 */
using System.Globalization;

namespace Vortelin.Tests;

public class EventRecordTests : GameTest
{
    /// <summary>
    /// Half of the diamonds spent are saved, up to 30.
    /// </summary>
    private const string PiggyLevels = """{"piggyConfig":[{"diamondLimit":30,"percentOfDiamondSaved":50}]}""";

    [Fact]
    public void A_record_keeps_its_progress_while_its_id_holds_and_goes_when_it_ends()
    {
        Data.InitEventData([Running(IEventData.Type.MetaEvent_04, "a")]);
        var first = Assert.Single(Data.listGlobalEventData ?? []);

        // The same id must give back the very same object, not an equal copy, or progress would be
        // lost.
        Data.InitEventData([Running(IEventData.Type.MetaEvent_04, "a")]);
        Assert.Same(first, Data.GetAvailableMetaEventWithType(IEventData.Type.MetaEvent_04));

        Data.InitEventData([Running(IEventData.Type.MetaEvent_04, "b")]);
        Assert.NotSame(first, Data.metaEvent_04_Data);

        TestClock.Move(TimeSpan.FromDays(3));
        Data.InitEventData([]);
        Assert.Null(Data.metaEvent_04_Data);
        // The tower of trials stays listed although no running event was passed in.
        Assert.Same(Data.dungeonTowerOfTrialsData, Assert.Single(Data.listDungeonEventData ?? []));
    }

    [Fact]
    public void A_remote_event_without_an_id_keeps_its_progress()
    {
        SetRemoteValues("""{ "ValueMetaEvent04": "{ \"timeExpire\": \"2040-01-01\" }" }""");
        RemoteEvents.InitEventData();
        var first = Data.metaEvent_04_Data;
        RemoteEvents.InitEventData();

        // Without this, two missing records would pass as the same one.
        Assert.NotNull(first);
        Assert.Same(first, Data.metaEvent_04_Data);
    }

    [Fact]
    public void An_ended_gifted_road_leaves_one_token_record_however_often_the_menu_starts()
    {
        Data.InitEventData([Running(IEventData.Type.EventInGame_GiftRoad, "1")]);
        Player.AddStackableItemNum(ItemInfo.ItemID.FortuneToken, 12);
        TestClock.Move(TimeSpan.FromDays(3));

        // Each start finds the event ended. Only the first may turn the 12 leftover tokens into a
        // record, since the pattern below allows just one.
        for (var start = 0; start < 3; start++)
            Data.InitEventData([]);
        Data.InitEventData([Running(IEventData.Type.EventInGame_GiftRoad, "2")]);

        Assert.True(Player.tokenRemainEventData is [{ eventId: "1", remainData: [{ quantity: 12 }] }]);
        Assert.Equal(2, Data.FortuneTreeOperatingSeason);
    }

    [Fact]
    public void Spent_diamonds_fill_the_piggy_bank_up_to_its_limit_until_a_new_one_starts()
    {
        Data.InitEventData([Running(IEventData.Type.MetaEvent_20, "a", PiggyLevels)]);
        // A gain is not spending, so the bank stays at 0.
        Player.Diamond = 100;
        Assert.Equal(0, Player.CurrentPiggyBankSpent());

        // 25 spent at 50 percent save 12.5.
        Player.Diamond -= 25;
        Assert.Equal((12.5f, false), (Player.CurrentPiggyBankSpent(), Player.IsPiggyBankFull()));

        // 95 spent in all would save 47.5, which the limit cuts to 30.
        Player.Diamond -= 70;
        Assert.Equal((30f, true), (Player.CurrentPiggyBankSpent(), Player.IsPiggyBankFull()));

        Player.OnPurchasePiggyBankSuccess();
        Assert.False(Player.IsPiggyBankActive());

        Data.InitEventData([Running(IEventData.Type.MetaEvent_20, "b", PiggyLevels)]);
        Assert.Equal((0f, true), (Player.CurrentPiggyBankSpent(), Player.IsPiggyBankActive()));
    }

    [Fact]
    public void A_piggy_bank_that_follows_an_ended_one_starts_empty()
    {
        Data.InitEventData([Running(IEventData.Type.MetaEvent_20, "a", PiggyLevels)]);
        Player.Diamond = 100;
        Player.Diamond -= 20;

        TestClock.Move(TimeSpan.FromDays(3));
        // No call with an empty list comes between the two, so the ended bank with its 10 diamonds
        // is still there when the new one arrives.
        Data.InitEventData([LiveEvents.Describe(IEventData.Type.MetaEvent_20, PiggyLevels, "b")]);

        Assert.Equal((0f, true), (Player.CurrentPiggyBankSpent(), Player.IsPiggyBankActive()));
    }

    [Fact]
    public void Running_events_survive_the_save()
    {
        Data.InitEventData([.. Enum.GetValues<IEventData.Type>().Select(type => Running(type, "1"))]);
        var listed = Data.listGlobalEventData?.Count;
        var expiry = Data.metaEvent_05_Data?.timeToInActive;

        RestartGame();
        // The list names none of the saved events. Their records must stay all the same, because
        // their time is not over.
        Data.InitEventData([Running(IEventData.Type.Unknown, "")]);

        Assert.Equal(8, listed);
        Assert.Equal((listed, expiry), (Data.listGlobalEventData?.Count, Data.metaEvent_05_Data?.timeToInActive));
    }

    /// <summary>
    /// The dates carry no time zone and are therefore written from local time. The fixed format and
    /// culture keep them readable whatever the machine's language.
    /// </summary>
    private static WSEventData Running(IEventData.Type type, string id, string json = "{}") =>
        new()
        {
            eventType = type,
            eventId = id,
            data = json,
            timeStart = Clock.LocalNow.AddDays(-1).ToString("s", CultureInfo.InvariantCulture),
            timeExpire = Clock.LocalNow.AddDays(1).ToString("s", CultureInfo.InvariantCulture),
        };
}
