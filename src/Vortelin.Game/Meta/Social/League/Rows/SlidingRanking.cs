/*
 * Keeps a list of row widgets in table order and works out each position from the index in that
 * list. LayOutRows matches a new table to the present rows by player, then moves, adds or removes
 * rows. For a climb, ShowNewScoreInOldPlace has to run first, because ShowRankUpThenNewOpponent
 * finds the target place by comparing the new score with rows that still stand in the old order.
 * The routine then waits for loading to end before the caller's action lays out the new table.
 */
namespace Vortelin.Game;

/// <summary>A short ranking whose rows are placed by hand rather than by a layout, so that they can slide.</summary>
public sealed class SlidingRanking : Component
{
    private const float RowGap = 10;
    private const float SlideTime = 0.5f;
    private const float ClimbSpeed = 800;
    private const float LiftTime = 0.3f;
    private const float LiftedScale = 1.05f;

    public required ITemplate<LeaderboardRowV2Controller> rowTemplate;
    public required ITemplate<ViewPlayerInfoController> playerCardTemplate;
    public required UiRect rowContainer;
    public required ScrollRectDragToRefreshController dragToRefreshController;
    public bool needScrollToPlayer = true;

    /// <summary>Told the place of a row whose player's card has been opened.</summary>
    public Action<int>? onRowClicked;

    private List<LeaderboardRowV2Controller> rows = [];
    private ViewPlayerInfoController? playerCard;

    private ScrollView scrollRect => dragToRefreshController.scrollRect;

    private float RowPitch => rowTemplate.PrototypeNode.Rect.Height + RowGap;

    /// <summary>The index of the player's row, or -1.</summary>
    public int OwnPlace => rows.FindIndex(row => row.item.isMe());

    /// <summary>
    /// Places run downward from the top: with a pitch of 100, index 2 lies at -200.
    /// </summary>
    private Vector2 PlaceOf(int index) => new(0, -index * RowPitch);

    public void LayOutRows(List<WSLeaderBoardItem> table, bool isRankUp, bool animated)
    {
        var leaving = rows;
        rows = [];
        foreach (var (index, line) in table.OrderByDescending(line => line.score).Index())
        {
            // Reusing the row of the same player lets it slide from its old place. Each reused row
            // is taken out of the leaving list, so what remains there at the end is exactly what
            // must go.
            var kept = leaving.Find(row => row.item.playerId == line.playerId);
            var row = kept ?? rowTemplate.Create(rowContainer);
            leaving.Remove(row);
            rows.Add(row);
            row.onClick = OnRowClicked;
            row.SetData(line, line.isMe() && isRankUp);
            MoveRow(row, PlaceOf(index), animated, isNew: kept == null);
        }
        leaving.ForEach(row => RemoveRow(row, animated));

        // There is one gap fewer than there are rows, and an empty table would otherwise give a
        // negative height.
        rowContainer.Height = Math.Max(0, rows.Count * RowPitch - RowGap);
        if (needScrollToPlayer)
            scrollRect.VerticalPosition = scrollRect.PositionOfRow(OwnPlace, rows.Count);
        // The jump to the player happens once per request, so later layouts leave the scroll
        // position alone.
        needScrollToPlayer = false;
    }

    private void MoveRow(LeaderboardRowV2Controller row, Vector2 place, bool animated, bool isNew)
    {
        var rect = row.Node.Rect;
        // Running tweens are finished first, or they would go on pulling the row towards its
        // former place. The scale is reset in case a lift was cut short.
        row.Node.CompleteTweens();
        row.Node.Scale = Vector2.One;
        if (!animated)
        {
            rect.AnchoredPosition = place;
        }
        else if (isNew)
        {
            (rect.AnchoredPosition, row.canvasGroup.Alpha) = (place.SetX(-rect.Width), 0);
            rect.TweenAnchored(place, SlideTime).Eased(Ease.OutQuart).Delayed(SlideTime);
            row.canvasGroup.TweenAlpha(1, SlideTime).Delayed(SlideTime);
        }
        else
        {
            // Kept rows start after half a slide and new ones after a whole one, so places are
            // being vacated before newcomers come in.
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
        rect.TweenAnchored(rect.AnchoredPosition.SetX(rect.Width), SlideTime).Eased(Ease.OutQuart);
        // The row has already left the list, but its node must live until the fade has ended.
        row.canvasGroup.TweenAlpha(0, SlideTime).OnComplete(row.Node.Destroy);
    }

    /// <summary>Gives the player's row its new score where it stands, ready for the climb.</summary>
    public void ShowNewScoreInOldPlace(int score, bool isRankUp)
    {
        if (rows.ElementAtOrDefault(OwnPlace) is not { } own)
            return;
        // The row holds the same line object as the table it was laid out from, so the score
        // changes there too. The order of the rows stays as it was until the climb.
        own.item.score = score;
        own.SetData(own.item, isRankUp);
    }

    /// <summary>Plays the climb, and then slides into the table that was being loaded meanwhile.</summary>
    public IEnumerator ShowRankUpThenNewOpponent(Func<bool> isLoading, Action layOutLoadedTable)
    {
        yield return Wait.Seconds(CommonTweenFunction.ShowDuration);
        yield return Climb();
        yield return Wait.While(isLoading);

        layOutLoadedTable();
        yield return Wait.Seconds(SlideTime / 2);
        ScrollTo(OwnPlace, SlideTime);
    }

    private void OnRowClicked(WSLeaderBoardItem line)
    {
        (playerCard ??= playerCardTemplate.Create()).Show(line);
        onRowClicked?.Invoke(rows.FindIndex(row => row.item == line));
    }

    /// <summary>Lifts the player's row, carries it past the scores that it has beaten, and sets it down again.</summary>
    private IEnumerator Climb()
    {
        var from = OwnPlace;
        // Rows stand from the highest score down, so the first lower score marks the new place,
        // and an equal score stays ahead. With 900, 700, 500 and the player raised from 400 to
        // 750, the row goes from index 3 to 1. No player's row, or no higher place, ends the climb
        // here.
        int to = from < 0 ? -1 : rows.FindIndex(row => row.item.score < rows[from].item.score);
        if (to < 0 || to >= from)
            yield break;

        var own = rows[from];
        rows.RemoveAt(from);
        rows.Insert(to, own);
        own.Node.MoveToLast();
        yield return own.Node.TweenScale(new Vector2(LiftedScale), LiftTime).WaitForEnd();

        // The time grows with the distance to keep the speed constant: two places at a pitch of
        // 100 take 200 / 800 = 0.25 seconds. The scroll gets the same time and is linear too, so
        // it keeps pace with the row.
        var time = (from - to) * RowPitch / ClimbSpeed;
        ScrollTo(to, time);
        yield return own.Node.Rect.TweenAnchored(PlaceOf(to), time).Linear().WaitForEnd();

        foreach (var (index, row) in rows.Index())
        {
            // Only the displayed ranks are renumbered; the overtaken rows then slide down to the
            // places that their new indexes give.
            row.ShowRank(index + 1);
            row.Node.Rect.TweenAnchored(PlaceOf(index), LiftTime);
        }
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
