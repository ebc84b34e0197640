/*
 * Lays out the weekly table by descending score and animates the step from one layout to the next.
 * LayOutRows matches new lines to the rows on screen by player, so that MoveRow can slide those
 * that stay and bring in new ones, while RemoveRow sends off the rest. The order of `rows` is the
 * order on screen, and PlaceOf turns an index in it into a position. After a rank-up,
 * ShowNewScoreInOldPlace has to run before ShowRankUpThenNewOpponent, because Climb works out the
 * distance from the scores that the rows hold.
 */
namespace Vortelin.Game;

// The table. Rows are placed by hand rather than by a layout, so that they can slide from place to place.
public sealed partial class LeagueLeaderboardPanelV2Controller
{
    private const float RowGap = 10;
    private const float SlideTime = 0.5f;
    private const float ClimbSpeed = 800;
    private const float LiftTime = 0.3f;
    private const float LiftedScale = 1.05f;

    public required ITemplate<LeaderboardRowV2Controller> rowTemplate;
    public required UiRect rowContainer;

    private List<LeaderboardRowV2Controller> rows = [];
    private bool needScrollToPlayer = true;

    private ScrollView scrollRect => dragToRefreshController.scrollRect;

    private float RowPitch => rowTemplate.PrototypeNode.Rect.Height + RowGap;

    /// <summary>
    /// Gives -1 when the player has no row; the score update and the climb both check for that.
    /// </summary>
    private int OwnPlace => rows.FindIndex(row => row.item.isMe());

    /// <summary>
    /// Positions go down from the top, hence the minus: with a pitch of 100, index 3 lies at -300.
    /// </summary>
    private Vector2 PlaceOf(int index) => new(0, -index * RowPitch);

    private void LayOutRows(List<WSLeaderBoardItem> table, bool animated)
    {
        var leaving = rows;
        rows = [];
        foreach (var (index, line) in table.OrderByDescending(line => line.score).Index())
        {
            // A row that finds its player again is taken out of `leaving`, so what is left there
            // after the loop belongs to players who have dropped out of the table.
            var kept = leaving.Find(row => row.item.playerId == line.playerId);
            var row = kept ?? rowTemplate.Create(rowContainer);
            leaving.Remove(row);
            rows.Add(row);
            row.onClick = OnLeaderboardRowClicked;
            row.SetData(line, line.isMe() && leaderboardDataV2.isRankedUp);
            MoveRow(row, PlaceOf(index), animated, isNew: kept == null);
        }
        leaving.ForEach(row => RemoveRow(row, animated));

        // The last row has no gap below it: three rows of height 90 take 3 * 100 - 10 = 290.
        // Without the Max, an empty table would get a height of -10.
        rowContainer.Height = Math.Max(0, rows.Count * RowPitch - RowGap);
        if (needScrollToPlayer)
            scrollRect.VerticalPosition = scrollRect.PositionOfRow(OwnPlace, rows.Count);
        needScrollToPlayer = false;
    }

    private void MoveRow(LeaderboardRowV2Controller row, Vector2 place, bool animated, bool isNew)
    {
        var rect = row.Node.Rect;
        // Ends a slide or fade left from an earlier layout, which would otherwise work against the
        // new one.
        row.Node.CompleteTweens();
        if (!animated)
        {
            rect.AnchoredPosition = place;
        }
        else if (isNew)
        {
            (rect.AnchoredPosition, row.canvasGroup.Alpha) = (place.WithX(-rect.Width), 0);
            // The delays stagger the change: leaving rows go at once, kept rows start after 0.25
            // s, and new rows come in from 0.5 s, when the leaving ones are gone.
            rect.TweenAnchored(place, SlideTime).Eased(Ease.OutQuart).Delayed(SlideTime);
            row.canvasGroup.TweenAlpha(1, SlideTime).Delayed(SlideTime);
        }
        else
        {
            rect.TweenAnchored(place, SlideTime).Delayed(SlideTime / 2);
        }
    }

    private static void RemoveRow(LeaderboardRowV2Controller row, bool animated)
    {
        if (!animated)
        {
            row.Node.Destroy();
            return;
        }
        var rect = row.Node.Rect;
        rect.TweenAnchored(rect.AnchoredPosition.WithX(rect.Width), SlideTime).Eased(Ease.OutQuart);
        row.canvasGroup.TweenAlpha(0, SlideTime).OnComplete(row.Node.Destroy);
    }

    private void ShowNewScoreInOldPlace()
    {
        if (rows.ElementAtOrDefault(OwnPlace) is not { } own)
            return;
        own.item.score = Data.bestScoreInWeek2;
        own.SetData(own.item, leaderboardDataV2.isRankedUp);
    }

    private IEnumerator ShowRankUpThenNewOpponent()
    {
        yield return Wait.Seconds(CommonTweenFunction.ShowDuration);
        yield return Climb();
        // The climb plays on the old rows, so the fresh table may be laid out only when the climb
        // and the load have both ended.
        yield return Wait.While(() => isLoadingLeaderboard);

        RefreshUi(animated: true);
        yield return Wait.Seconds(SlideTime / 2);
        ScrollTo(OwnPlace, SlideTime);
    }

    /// <summary>Lifts the player's row, carries it past the scores that it has beaten, and sets it down again.</summary>
    private IEnumerator Climb()
    {
        int from = OwnPlace;
        // The target is the first row with a lower score. With scores 900, 700 and the player's
        // 800 in the third row, that is index 1, so the row climbs from 2 to 1. If no row above is
        // lower, there is nothing to climb.
        int to = from < 0 ? -1 : rows.FindIndex(row => row.item.score < rows[from].item.score);
        if (to < 0 || to >= from)
            yield break;

        var own = rows[from];
        // Since `to` is less than `from`, taking the row out doesn't shift the index at which it
        // goes back in.
        rows.RemoveAt(from);
        rows.Insert(to, own);
        own.Node.MoveToLast();
        yield return own.Node.TweenScale(new Vector2(LiftedScale), LiftTime).WaitForEnd();

        // The time grows with the distance, for a steady speed: two places at a pitch of 100 take
        // 200 / 800 = 0.25 s. The scroll gets the same time and is linear too, so the view keeps
        // pace with the row.
        float time = (from - to) * RowPitch / ClimbSpeed;
        ScrollTo(to, time);
        yield return own.Node.Rect.TweenAnchored(PlaceOf(to), time).Linear().WaitForEnd();

        // The rows that were passed close up only now, each to its index in the reordered list.
        foreach (var (index, row) in rows.Index())
            row.Node.Rect.TweenAnchored(PlaceOf(index), LiftTime);
        yield return own.Node.TweenScale(Vector2.One, LiftTime).WaitForEnd();
    }

    private void ScrollTo(int index, float time) =>
        Tween
            .Value(
                scrollRect.VerticalPosition,
                scrollRect.PositionOfRow(index, rows.Count),
                time,
                place => scrollRect.VerticalPosition = place
            )
            .Linear()
            .For(this);
}
