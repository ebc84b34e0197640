/*
 * Holds what the event screens have in common. Show opens the panel, fills it through RefreshData
 * and then loads the ranking; RefreshData can also run alone, as it does when the player returns
 * from restoring keys. Subclasses call CanStartGame before LoadGamePlay, which does no checks
 * itself. The event on show is kept in eventData, which the countdown, the checks and the start
 * all read.
 */
namespace Vortelin.Game;

/// <summary>What the screens of the timed dungeon events share: the texts, countdowns, ranking and start checks.</summary>
public abstract class BaseEventLeaderboardController : BackKeyPanel
{
    public required EventBoardParts parts;
    public required ITemplate<RestoreEventKeyController> restoreFullKeyPrefab;

    private RestoreEventKeyController? restoreKeyPanel;
    private Routine? timeLeftRoutine;
    /// <summary>
    /// Set by the first start and not cleared, so that further taps can't pay again while the
    /// battle loads.
    /// </summary>
    private bool isHandlingButtonPlayClick;

    /// <summary>
    /// Starts as an empty event, so that there is something to compare with before the first Show.
    /// </summary>
    protected DungeonEventData eventData { get; private set; } = new();

    protected EventLeaderboardTableController leaderboardPanel => parts.leaderboardPanel;

    protected override string BackKeyEntry => "BaseEventLeaderboardController_OnButtonCloseClick";

    public virtual void Show(DungeonEventData dungeon)
    {
        // The table keeps a board it has already loaded, so without this the ranking of the
        // previous event would stay on view. For the same event it is kept.
        if (dungeon.eventId != eventData.eventId)
            leaderboardPanel.DropBoard();
        Show();
        RefreshData(dungeon);
        leaderboardPanel.LoadData(dungeon);
    }

    public virtual void RefreshData(DungeonEventData dungeon)
    {
        eventData = dungeon;
        (parts.txtTitle.Text, parts.txtDescription.Text) = (dungeon.myName, dungeon.myDescription);
        parts.imageEvent.Sprite = dungeon.spriteBg;
        parts.runCost.Show(dungeon.staminaCost);
        parts.keys.StartCountDownEnergy(dungeon);
        // A countdown left running would write to the same label and move the clock's hand twice a
        // second.
        timeLeftRoutine?.Stop();
        timeLeftRoutine = StartRoutine(CountdownTimeLeft());
    }

    /// <summary>False, with what would help, when the event is over or a key or stamina is missing.</summary>
    public bool CanStartGame()
    {
        if (!DungeonRun.IsStillOn(eventData, OnButtonCloseClicked))
            return false;
        // Keys are checked before stamina, so a player who lacks both is first offered the keys.
        if (eventData.currentKey > 0)
            return BattleStart.HasStamina(eventData.staminaCost);

        restoreKeyPanel ??= restoreFullKeyPrefab.Create(Node);
        // Keys may have been bought in the panel, so the key count and its countdown are started
        // again on the way back.
        restoreKeyPanel.onBack = () => RefreshData(eventData);
        restoreKeyPanel.Show(eventData);
        return false;
    }

    protected void LoadGamePlay()
    {
        if (isHandlingButtonPlayClick)
            return;
        isHandlingButtonPlayClick = true;
        // The rows are saved before the battle replaces the screen, to be compared with the next
        // ranking.
        leaderboardPanel.SaveLeagueRankData();
        parts.runCost.PlayPayment();
        StartRoutine(DungeonRun.LoadGamePlay(eventData));
    }

    private IEnumerator CountdownTimeLeft()
    {
        // Ends as soon as no time is left; an event that is already over skips the loop and gets
        // the closing text at once.
        while (EventTime.Until(eventData.timeToInActive) is { Ticks: > 0 } left)
        {
            parts.txtTimeLeft.Text = TimeText.Days(left);
            parts.clock.Tick();
            yield return Wait.Seconds(1);
        }
        parts.txtTimeLeft.Text = Loc.Get("Leaderboard/EventEnded");
    }
}

/// <summary>The widgets that every event's screen has.</summary>
public sealed record EventBoardParts(
    Label txtTitle,
    Label txtDescription,
    Image imageEvent,
    ClockController clock,
    Label txtTimeLeft,
    EventKeyView keys,
    EventLeaderboardTableController leaderboardPanel,
    RunCostView runCost
);
