/*
 * Stages the pictures of the season pass, the live events and the gifted road, each as a name with
 * an action that runs against a freshly started game. The helpers stack: Open brings up the hub
 * over a prepared save, OpenMissions and OpenRoad go on from there to one screen, and OpenSeason,
 * OpenOverRoad and OpenExchangeWithoutItsMount build on those two. Changes given as prepare are
 * handed to OpenMenu, while the others are made through the static DataManager.Instance once the
 * hub is open. Either way the data has to be changed before its screen is shown.
 */
namespace Vortelin.Playtest;

/// <summary>The season pass, the live events and the gifted road.</summary>
internal sealed class EventGallery : IGallerySection
{
    /// <summary>
    /// Reading this only builds names and actions; nothing is staged until GalleryPicture.Stage
    /// calls an action. A name is also the PNG's file name, so two equal names would overwrite each
    /// other's picture.
    /// </summary>
    public IEnumerable<GalleryPicture> Pictures =>
        [
            new(
                "season-starter",
                session => OpenMissions(session, data => data.missionData.currentMissions[1].currentValue = 1)
            ),
            new("season-waiting", session => OpenMissions(session, FinishStarters)),
            new("season-missions", session => OpenSeason(session)),
            new("season-later-weeks", ScrollToLaterWeeks),
            new("season-mission-detail", session => OpenSeason(session, "@Daily/Button[2]")),
            new("season-track", session => OpenSeason(session, "@SeasonPass/Rewards")),
            new("season-premium", session => OpenSeason(session, "@GoPremium")),
            new("season-points", session => OpenSeason(session, "@BuyPoints")),
            new(
                "events-login",
                session =>
                    Open(session, data => data.dailyLoginRewardData.numberOfRewardReceived = 2)
                        .TriggerShowUI(UIKeys.DailyLogin)
            ),
            new("events-list", session => Open(session).TriggerShowUI(UIKeys.EventList)),
            new("events-none", OpenEmptyList),
            new("events-word", session => OpenEvent(session, "ValueEventInGame04", "Letter Hunt")),
            new("events-points", session => OpenEvent(session, "ValueMetaEvent04", "Collector's Points")),
            new("events-sale", session => OpenEvent(session, "ValueMetaEvent05", "Bargain Days")),
            new("events-egg", session => OpenEvent(session, "ValueMetaEvent21", "Festival Egg")),
            new("events-chest", session => OpenEvent(session, "ValueMetaEvent22", "Festival Chest")),
            new("road-start", session => OpenRoad(session)),
            new("road-end", session => OpenRoad(session, boughtNodes: 10)),
            new("road-exchange", session => OpenRoad(session).TabController.ChangeTab(1)),
            new("road-exchange-stones", OpenExchangeWithoutItsMount),
            new("road-pack", session => OpenOverRoad(session, UIKeys.EventGiftedRoadPack)),
            new("road-tokens", session => OpenOverRoad(session, UIKeys.BuyFortuneToken)),
        ];

    /// <summary>
    /// Gives the pictures here the same progress, and returns the hub so that a call can be chained
    /// to it.
    /// </summary>
    private static MainMenuScreenController Open(Session session, Action<DataManager>? prepare = null) =>
        session.OpenMenu(maps: 20, level: 12, prepare);

    /// <summary>
    /// The list is replaced after the hub has opened but before the event list is triggered, so the
    /// popup opens on no events.
    /// </summary>
    private static void OpenEmptyList(Session session)
    {
        var hub = Open(session);
        DataManager.Instance.listGlobalEventData = [];
        hub.TriggerShowUI(UIKeys.EventList);
    }

    /// <summary>
    /// The pause of one second lets the screen come up before a caller taps or scrolls in it.
    /// </summary>
    private static void OpenMissions(Session session, Action<DataManager> prepare)
    {
        Open(session, prepare).GoToScreen(ScreenID.Mission);
        session.Wait(1);
    }

    /// <summary>
    /// Claims each current mission and dates the finish to today by the data's own calendar, so the
    /// picture falls on the very day on which the starters were done.
    /// </summary>
    private static void FinishStarters(DataManager data)
    {
        data.missionData.initializedNewMissions = true;
        data.missionData.currentMissions.ForEach(mission => mission.isClaimedReward = true);
        data.missionData.finishedMainMissionDate = data.calendar.Today;
    }

    /// <summary>
    /// Goes to the mission screen with a season under way, then taps thenTap if one is given; null
    /// leaves the screen as it opened.
    /// </summary>
    private static void OpenSeason(Session session, string? thenTap = null)
    {
        OpenMissions(
            session,
            data =>
            {
                // Has to run before the next line, which takes references to a daily mission and
                // to the season's data as the cheat leaves them.
                MenuCheats.StartSeason();
                var (daily, season) = (data.missionData.dailyMissions[0], data.playerData.seasonPassData);
                // Takes the mission's own target, so it counts as done whatever that number is.
                daily.Progress = daily.GetRealTargetValue();
                season.AddPoints(240);
                // Only a null list is skipped here; an empty one would throw.
                season.rewards?[0].freeReward.claim = true;
                season.AddCompletedMission(data.missionData.currentWeeklyMissions[0][0]);
            }
        );
        if (thenTap != null)
            session.Tap(thenTap);
    }

    /// <summary>
    /// Sets the scroll position directly instead of dragging. If there is no season panel, the
    /// whole chain is skipped, assignment included, and the picture shows the unscrolled list.
    /// </summary>
    private static void ScrollToLaterWeeks(Session session)
    {
        OpenSeason(session);
        MainMenuScreenController
            .instance
            .seasonPassPanel
            ?.missionController.missionTab.Node.Require<ScrollView>().VerticalPosition = 0;
    }

    /// <summary>
    /// Buys the first boughtNodes nodes in list order and returns the road's screen, for callers
    /// that change its tab. A count beyond the list's end buys all nodes.
    /// </summary>
    private static RoadGiftUIController OpenRoad(Session session, int boughtNodes = 2)
    {
        var hub = Open(session);
        var road = DataManager.Instance.metaEvent_RoadGift ?? throw session.Failure("There is no road.");
        road.givedFirstReward = true;
        // Buying a node opens its followers: with two bought, nodes 0 and 1 end as PURCHASED and
        // their followers as AVAILABLE. A follower has to stand later in the list than its
        // predecessor, or it would be set back from PURCHASED to AVAILABLE.
        foreach (var node in road.Data.Take(boughtNodes))
        {
            node.Status = MetaEvent_RoadGiftData.STATUS.PURCHASED;
            road.Data.FindAll(next => node.NextNode.Contains(next.Node))
                .ForEach(next => next.Status = MetaEvent_RoadGiftData.STATUS.AVAILABLE);
        }
        // Comes after the statuses are set, so that the road is shown with them.
        hub.ShowRoadGift();
        session.Wait(1);
        return hub.GetScreen<RoadGiftUIController>(UIKeys.EventGiftedRoad);
    }

    /// <summary>
    /// The mounts are summoned before the tab changes, so the exchange opens with them already
    /// owned; road-exchange opens the same tab without that step.
    /// </summary>
    private static void OpenExchangeWithoutItsMount(Session session)
    {
        var screen = OpenRoad(session);
        DungeonCheats.SummonEveryMount();
        screen.TabController.ChangeTab(1);
    }

    /// <summary>
    /// Opens the popup second, so that it lies over the road. The hub comes from the static
    /// instance, because OpenRoad returns the road's controller.
    /// </summary>
    private static void OpenOverRoad(Session session, string key)
    {
        OpenRoad(session);
        MainMenuScreenController.instance.TriggerShowUI(key);
    }

    /// <summary>
    /// The clock moves before the hub opens, so the menu starts at the event's time. The key picks
    /// that time, while the name is what gets tapped in the list, so both must belong to the same
    /// event.
    /// </summary>
    private static void OpenEvent(Session session, string key, string name)
    {
        session.MoveClockToEvent(key);
        Open(session).TriggerShowUI(UIKeys.EventList);
        session.Tap(name);
    }
}
