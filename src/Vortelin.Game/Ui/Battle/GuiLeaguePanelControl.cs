namespace Vortelin.Game;

/// <summary>Before an endless battle, sets the player against whoever is next to pass in the league.</summary>
public sealed class GuiLeaguePanelControl : Component
{
    private const float fadeDuration = 0.3f;
    private const float SoundVolume = 0.8f;

    public required CanvasGroup canvasGroup;
    public required GuiLeagueInfo myLeagueInfo;
    public required GuiLeagueInfo passLeagueInfo;

    /// <summary>Its clip "Show" slides the two sides in and strikes the emblem between them.</summary>
    public required Animator animator;

    /// <summary>The lowest score above the player's line; the player's own when nobody is ahead.</summary>
    public static WSLeaderBoardItem? NextToPass(List<WSLeaderBoardItem> table) =>
        Leagues.PlayersAhead(table).LastOrDefault() ?? table.FirstOrDefault();

    public void Show()
    {
        var data = DataManager.Instance;
        if (NextToPass(data.leaderboardDataV2.leaderboards) is not { } rival)
            return;
        Node.SetActive(true);
        myLeagueInfo.SetData(WSLeaderBoardItem.GenerateLeaderboardItemOfCurrentUser(data.bestScoreInWeek2));
        passLeagueInfo.SetData(rival);
        AudioManager.PlaySound(DataAudioList.Instance.listAudioInUi.leagueVs, SoundVolume);
        animator.PlayNow("Show");
    }

    public void Hide()
    {
        if (Node.IsActive)
            canvasGroup.TweenAlpha(0, fadeDuration).OnComplete(() => Node.SetActive(false));
    }
}

/// <summary>One side of the versus panel.</summary>
public sealed record GuiLeagueInfo(Label nameTxt, Label scoreTxt, AvatarView avatar)
{
    public void SetData(WSLeaderBoardItem line)
    {
        (nameTxt.Text, scoreTxt.Text) = (Leagues.NameOn(line), $"{line.score:N0}");
        avatar.Show(line);
    }
}
