/*
 * Guards the rota that supplies live events when remote values are taken. One test steps through
 * six weeks in half days, at several distances into the future, and checks that the player has
 * something on at each step. The others check how long a run keeps its event id, and that a save
 * holding these events survives a round trip.
 */
namespace Vortelin.Tests;

public class LiveRotaTests : GameTest
{
    [Theory]
    [InlineData(0)]
    [InlineData(5)]
    [InlineData(40)]
    public void Every_day_has_events_banners_a_piggy_bank_and_a_road(int yearsAhead)
    {
        TestClock.Move(TimeSpan.FromDays(365 * yearsAhead));
        HashSet<IEventData.Type> kinds = [];
        HashSet<int> trees = [];
        // Covers 42 days in 84 steps of 12 hours, gathering event kinds and tree ids on the way;
        // only the whole span has to show each listed kind and three different trees.
        for (var halfDay = 0; halfDay < 2 * 42; halfDay++)
        {
            TakeRemoteValues();

            Assert.True(Data.listGlobalEventData?.Count >= 2);
            Assert.Equal(3, Data.metaEvent_20_Data?.MaxPiggyLevel);
            Assert.True(
                Data.metaEvent_RoadGift is { isStillActive: true, Data.Count: > 0, featuredExchangeData.items.Count: 4 }
            );
            Assert.Equal(
                2,
                Data.GachaData.GetListActiveBannerForUI()
                    .Count(banner => banner.listDroneFeatureDisplay[0].levelEvolution == 5)
            );
            kinds.UnionWith(Data.listGlobalEventData.Select(record => record.myType));
            trees.Add(FortuneTreeEvent_Data.CurrentEventTreeID);
            TestClock.Move(TimeSpan.FromHours(12));
        }

        Assert.Equal(GameInformation.instance.listEventInfo.Select(info => info.eventType).Order(), kinds.Order());
        Assert.Equal(3, trees.Count);
    }

    [Fact]
    public void A_run_keeps_its_id_and_the_next_has_another()
    {
        // Asks for one minute before midnight and returns null when the rota has no text for that
        // moment. Days 1 and 9 share an id, day 10 falls in a gap, and day 15 no longer has the
        // first id.
        string? IdOn(int day) =>
            LiveRota.Load().GetValue("ValueEventInGame04", new DateTime(2024, 1, day, 23, 59, 0))
                is { Length: > 0 } json
                ? ServiceJson.Read<FireBase_Event_Value>(json).eventId
                : null;

        Assert.NotNull(IdOn(1));
        Assert.Equal(IdOn(1), IdOn(9));
        Assert.Null(IdOn(10));
        Assert.NotEqual(IdOn(1), IdOn(15));
    }

    [Fact]
    public void A_save_full_of_events_reads_back_equal()
    {
        TakeRemoteValues();
        var text = DataManager.GenerateDataJsonString();
        var loaded = DataManager.Load(text);

        Assert.Equal(
            JsonFieldOnlyMapper.ToJson(Data.metaEvent_RoadGift),
            JsonFieldOnlyMapper.ToJson(loaded.metaEvent_RoadGift)
        );
        Assert.Equal(JsonFieldOnlyMapper.ToJson(Data.GachaData), JsonFieldOnlyMapper.ToJson(loaded.GachaData));
    }

    /// <summary>
    /// The two frames let the values that both calls request take effect before a test reads them.
    /// </summary>
    private static void TakeRemoteValues()
    {
        RemoteEvents.InitEventData();
        RemoteEvents.InitGachaBannerData();
        RunFrames(2);
    }
}
