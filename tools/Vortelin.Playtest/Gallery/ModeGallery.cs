/*
 * Stages the tower, the boss raid and the dungeon events from one hub with fixed progress. Screen
 * does the work for every picture: it opens the hub, prepares the data, triggers the panel and
 * taps through it. Event is a shortcut on top of it for pictures inside a running event. The small
 * methods at the end set up single states, such as no keys or no tickets left.
 */
using static Vortelin.Game.IEventData.Type;

namespace Vortelin.Playtest;

/// <summary>The tower, the boss raid and the dungeon events.</summary>
internal sealed class ModeGallery : IGallerySection
{
    public IEnumerable<GalleryPicture> Pictures =>
        [
            Screen("modes-tower", UIKeys.TowerTrialPanel, ClimbTwoFloors),
            Screen("modes-tower-floor", UIKeys.TowerTrialPanel, ClimbTwoFloors, "@Fight"),
            Screen("modes-raid", UIKeys.BossRaidPanel, null),
            Screen("modes-raid-info", UIKeys.BossRaidPanel, null, "Info"),
            Screen("modes-raid-shop", UIKeys.BossRaidPanel, null, "Shop"),
            Screen("modes-raid-tickets", UIKeys.BossRaidPanel, UseUpTickets, "@BossRaid/Play"),
            Screen("modes-dungeons", UIKeys.DungeonEvent, ListEveryState),
            Screen("modes-event-offline", UIKeys.DungeonEvent, () => DungeonCheats.Open(DungeonEvent_00), "@Enter"),
            Event("modes-event", DungeonEvent_02),
            Event("modes-event-prizes", DungeonEvent_02, "@Prizes"),
            Screen("modes-event-keys", UIKeys.DungeonEvent, UseUpKeys, "@Enter", "@EventBoard/Play"),
            Event("modes-interchange", DungeonEvent_01, "@EventBoard/Play", "@Stable/Button"),
            Event("modes-tour", DungeonEvent_03),
            Event("modes-tour-daily", DungeonEvent_03, "@Prizes"),
            Event("modes-tour-top", DungeonEvent_03, "@TopRanking"),
            Screen("modes-event-result", UIKeys.DungeonEvent, DungeonCheats.ShowSampleResult),
        ];

    /// <summary>
    /// Here prepare runs after the hub has opened, not while the save is made, so it can use the
    /// running game's storages. It has to finish before the panel is triggered. Each picture gets 3
    /// seconds to settle instead of 1.5.
    /// </summary>
    private static GalleryPicture Screen(string name, string key, Action? prepare, params string[] taps) =>
        new(
            name,
            session =>
            {
                var hub = session.OpenMenu(maps: 30, level: 20);
                prepare?.Invoke();
                hub.TriggerShowUI(key);
                session.TapInTurn(taps, pause: 1.5f);
            }
        )
        {
            SettleTime = 3,
        };

    private static GalleryPicture Event(string name, IEventData.Type kind, params string[] taps) =>
        Screen(
            name,
            UIKeys.DungeonEvent,
            () =>
            {
                DungeonCheats.UseSampleStandings();
                DungeonCheats.Open(kind);
                DungeonCheats.SummonEveryMount();
            },
            ["@Enter", .. taps]
        );

    private static void ClimbTwoFloors() => DataManager.Instance.dungeonTowerOfTrialsData.currentMap = 2;

    /// <summary>
    /// Open returns the event's data, so the keys can be taken away right after it is opened.
    /// </summary>
    private static void UseUpKeys() => DungeonCheats.Open(DungeonEvent_02).currentKey = 0;

    private static void UseUpTickets()
    {
        // Any refresh that is due has to happen first, or it could refill the attempts after they
        // were set to 0.
        BossRaidStorage.Instance.Data.CheckForRefresh();
        BossRaidStorage.Instance.Data.CurrentAttempt = 0;
    }

    /// <summary>
    /// Lists three events side by side: one not open to all, one that becomes active in 30 hours by
    /// the game's clock, and one left as the cheat opens it.
    /// </summary>
    private static void ListEveryState()
    {
        DungeonCheats.Open(DungeonEvent_02).isOpenToAll = false;
        DungeonCheats.Open(DungeonEvent_01).timeToActive = Clock.LocalNow.AddHours(30);
        DungeonCheats.Open(DungeonEvent_00);
    }
}
