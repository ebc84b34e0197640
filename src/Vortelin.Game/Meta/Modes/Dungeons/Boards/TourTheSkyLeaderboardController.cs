/*
 * Adds to the shared event screen a lent mount and two pets, a second countdown to the server's
 * new day, and ways to the day's prizes and the overall ranking. The play button warns when the
 * day is about to turn, and both the direct way and the dialog's confirmation end in
 * OnButtonPlayClick2, where the start checks are made.
 */
namespace Vortelin.Game;

/// <summary>The screen of Tour de Sky: the borrowed team and the day's ranking.</summary>
public sealed class TourTheSkyLeaderboardController : BaseEventLeaderboardController
{
    private const int WarningMinutes = 30;

    public required ITemplate<TourTheSkyTopLeaderboardController> topLeaderboardPrefab;
    public required ITemplate<TourTheSkyDailyPrizesController> dailyPrizePrefab;
    public required TeamMemberCard mountCtrl;
    public required TeamMemberCard leftPetCtrl;
    public required TeamMemberCard rightPetCtrl;
    public required ClockController clockDaily;
    public required Label txtTimeLeftDaily;

    private TourTheSkyTopLeaderboardController? topLeaderboard;
    private TourTheSkyDailyPrizesController? dailyPrizes;
    private Routine? dailyCountdown;
    private DateTime newDate;

    public override void Show(DungeonEventData dungeon)
    {
        // Must be set before the base call, which runs RefreshData and so starts the daily
        // countdown from this date.
        newDate = ApplicationManager.instance.newDayServerInLocal;
        base.Show(dungeon);
    }

    public override void RefreshData(DungeonEventData dungeon)
    {
        base.RefreshData(dungeon);
        // RefreshData also runs after keys are restored, when the earlier countdown is still held.
        dailyCountdown?.Stop();
        dailyCountdown = StartRoutine(CountdownDailyMatchTimeLeft());

        // Null for another kind of event, and the three cards are then given null.
        var tour = dungeon as DungeonEvent_03_Data;
        mountCtrl.SetData(tour?.mount);
        leftPetCtrl.SetData(tour?.leftPet);
        rightPetCtrl.SetData(tour?.rightPet);
    }

    /// <summary>Asks first when the day might turn during the flight.</summary>
    public void OnButtonPlayClick()
    {
        // Asks only strictly between 0 and 30 minutes: with 29.5 left it warns, while at 30, or
        // once the day has turned, the flight starts without asking.
        if ((newDate - DateTimeHelper.Instance.GetTimeNow()).TotalMinutes is not (> 0 and < WarningMinutes))
        {
            OnButtonPlayClick2();
            return;
        }
        PopupManager.Instance.CreatePopupDialog(
            Constant.kWarning,
            Loc.Get("Leaderboard/NewDayNear"),
            Loc.Get("Leaderboard/Leaderboard_Start"),
            Constant.kCancel,
            OnButtonPlayClick2,
            null
        );
    }

    /// <summary>
    /// The checks come after the dialog and not before it, since the event may end or a key change
    /// while the question is open.
    /// </summary>
    public void OnButtonPlayClick2()
    {
        if (CanStartGame())
            LoadGamePlay();
    }

    /// <summary>
    /// Passes the player's place as a share of the board, taken from the rows as they are loaded
    /// now.
    /// </summary>
    public void OnButtonPrizeClicked() =>
        (dailyPrizes ??= dailyPrizePrefab.Create(Node)).Show(leaderboardPanel.Standing(EventStanding.Fraction));

    public void OnButtonInfoClicked() => (topLeaderboard ??= topLeaderboardPrefab.Create(Node)).Show(eventData);

    private IEnumerator CountdownDailyMatchTimeLeft()
    {
        // The closing text waits until the nested countdown has run out.
        yield return Leagues.CountDown(newDate, clockDaily, left => txtTimeLeftDaily.Text = TimeText.Hours(left));
        txtTimeLeftDaily.Text = Loc.Get("Leaderboard/ProcessingPrize");
    }
}
