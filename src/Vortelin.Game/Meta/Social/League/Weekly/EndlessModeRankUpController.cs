namespace Vortelin.Game;

/// <summary>After an endless battle, the player's row shoulders its way up past the players it has overtaken.</summary>
public sealed class EndlessModeRankUpController : AnnouncementScreen
{
    public required Animator animator;
    public required EndlessModeRankUpAnimationEventTrigger animationEvent;
    public required EndlessModeRankUpRowController myRow;
    public required IReadOnlyList<EndlessModeRankUpRowController> below4Rows;

    /// <summary>There is a clip for each number of players overtaken.</summary>
    public static string ClipFor(int count) => $"Overtake{count}";

    public override void Show()
    {
        base.Show();
        if ((_uiControllerData as RankUpUIData)?.wsRankChanged is not { me: { } me } change)
            return;

        var mostShown = Math.Min(below4Rows.Count, change.placesGained);
        List<WSLeaderBoardItem> passed = [.. (change.fourBelow ?? []).Take(mostShown)];
        me.rank = change.rankMe;
        foreach (var (index, line) in passed.Index())
            line.rank = change.rankMe + index + 1;
        myRow.SetData(me);
        below4Rows.ShowLines(passed);
        animationEvent.SetEnemyCount(passed.Count);
        animator.PlayNow(ClipFor(passed.Count));
        AudioManager.PlaySound(DataAudioList.Instance.listAudioInUi.rankUp);
    }
}
