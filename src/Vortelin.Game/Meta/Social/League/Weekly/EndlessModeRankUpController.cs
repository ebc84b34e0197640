namespace Vortelin.Game;

/// <summary>After an endless battle, the player's row shoulders its way up past the players it has overtaken.</summary>
public sealed class EndlessModeRankUpController : AnnouncementScreen
{
    private const float EntranceTime = 0.7f;
    private const float OvertakeTime = 0.35f;
    private const float BumpStrength = 0.12f;

    /// <summary>The rows are placed by hand, this far apart.</summary>
    public required float rowPitch;
    public required EndlessModeRankUpRowController myRow;
    public required IReadOnlyList<EndlessModeRankUpRowController> below4Rows;

    public enum TypeRankUp
    {
        League = 0,
        Friend = 1,
        Global = 2,
    }

    private static ListAudioInUi Sounds => DataAudioList.Instance.listAudioInUi;

    public override void Show()
    {
        base.Show();
        if ((_uiControllerData as RankUpUIData)?.wsRankChanged is not { me: { } me } change)
            return;

        List<WSLeaderBoardItem> passed = [.. (change.fourBelow ?? []).Take(below4Rows.Count)];
        me.rank = change.rankMe;
        foreach (var (index, line) in passed.Index())
            line.rank = change.rankMe + index + 1;
        myRow.SetData(me);
        below4Rows.ShowLines(passed);
        StartRoutine(Overtake(passed.Count));
    }

    private IEnumerator Overtake(int count)
    {
        myRow.Node.Rect.AnchoredPosition = PlaceOf(count);
        foreach (var (index, row) in below4Rows.Index())
            row.Node.Rect.AnchoredPosition = PlaceOf(index);
        yield return Wait.Seconds(EntranceTime);

        for (var place = count - 1; place >= 0; place--)
        {
            var rival = below4Rows[place].Node;
            AudioManager.PlaySound(Sounds.storyPieceReach);
            rival.Rect.TweenAnchored(PlaceOf(place + 1), OvertakeTime).Eased(Ease.OutBack);
            rival.PunchScale(-BumpStrength, OvertakeTime);
            yield return myRow.Node.Rect.TweenAnchored(PlaceOf(place), OvertakeTime).Eased(Ease.OutBack).WaitForEnd();
        }
        AudioManager.PlaySound(Sounds.rankUp);
    }

    private Vector2 PlaceOf(int index) => new(0, -index * rowPitch);
}
