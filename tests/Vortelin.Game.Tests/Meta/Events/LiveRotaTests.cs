using static Vortelin.Game.IEventData.Type;

namespace Vortelin.Tests;

public class LiveRotaTests : GameTest
{
    private static readonly Dictionary<string, IEventData.Type> EventKeys = new()
    {
        ["ValueEventInGame04"] = EventInGame_04,
        ["ValueMetaEvent04"] = MetaEvent_04,
        ["ValueMetaEvent05"] = MetaEvent_05,
        ["ValueMetaEvent06"] = MetaEvent_06,
        ["ValueMetaEvent18"] = MetaEvent_18,
        ["ValueMetaEvent19"] = MetaEvent_19,
        ["ValueMetaEvent20_PiggyBank_Reworks"] = MetaEvent_20,
        ["ValueMetaEvent21"] = MetaEvent_21,
        ["ValueMetaEvent22"] = MetaEvent_22,
    };

    [Theory]
    [InlineData(0)]
    [InlineData(5)]
    [InlineData(40)]
    public void EveryDayHasEventsBannersAPiggyBankAndARoad(int yearsAhead)
    {
        TestClock.Move(TimeSpan.FromDays(365 * yearsAhead));
        HashSet<IEventData.Type> kinds = [];
        HashSet<int> trees = [];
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
    public void ARunKeepsItsIdAndTheNextHasAnother()
    {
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
    public void ASaveFullOfEventsReadsBackEqual()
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

    /// <summary>Builds today's records from the remote values, as the menu does when it starts.</summary>
    private static void TakeRemoteValues()
    {
        List<WSEventData> events = [];
        foreach (var (key, type) in EventKeys)
        {
            if (FirebaseInit.GetJson<FireBase_Event_Value>(key) is { } value)
                Add(type, value.eventId, FirebaseInit.GetValueRemoteConfig(key), value.timeStart, value.timeExpire);
        }

        var calendar = GameInformation.instance.MiniFortuneTreeConfig;
        calendar.MergeWithRemote(FirebaseInit.GetValueRemoteConfig("fortune_tree_config"));
        if (calendar.GetSeasonConfigIn(DateTimeHelper.Instance.GetTimeNow()) is { } season)
            Add(
                EventInGame_GiftRoad,
                $"{season.Season}",
                calendar.GetSeasonTreeConfig(season.Season),
                season.timeStart,
                season.timeEnd
            );
        Data.InitEventData(events);

        var banners = Enumerable
            .Range(1, 7)
            .Select(slot => FirebaseInit.GetJson<FirebaseBannerValue>($"Rotating_Banner_0{slot}"));
        Data.GachaData.GachaDataInit([
            .. banners.OfType<FirebaseBannerValue>().Select(banner => new BannerData(banner)),
        ]);
        RunFrames(2);

        void Add(IEventData.Type type, string? id, string? json, string? start, string? end) =>
            events.Add(
                new()
                {
                    eventType = type,
                    eventId = id,
                    data = json,
                    timeStart = start ?? "",
                    timeExpire = end ?? "",
                }
            );
    }
}
