namespace Vortelin.Game;

/// <summary>The stars that a story map has earned so far, and the goals that they stand for.</summary>
public sealed class PanelStarInfo_StoryMode_Controller : Component
{
    private const float FadeSeconds = 0.2f;
    private const float OpenGoalAlpha = 0.6f;

    public required CanvasGroup starCanvasGroup;
    public required IReadOnlyList<Node> listStars;

    /// <summary>In the order of the saved flags. One that is still open is grey.</summary>
    public required IReadOnlyList<CanvasGroup> goals;

    /// <summary>Says that some of the stars come from earlier battles.</summary>
    public required Node earlierMark;

    /// <summary>Stands in the stars' place until they are installed.</summary>
    public required Node emblem;

    private bool isInstalled;

    /// <param name="earnedNow">How many of the goals this battle has met.</param>
    public void Install(int stars, bool[] goalsMet, int earnedNow)
    {
        earlierMark.SetActive(stars > earnedNow);
        isInstalled = true;
        emblem.SetActive(false);
        listStars.ShowFirst(stars);
        foreach (var (index, goal) in goals.Index())
            (goal.Alpha, goal.GreyAmount) = goalsMet.ElementAtOrDefault(index) ? (1f, 0f) : (OpenGoalAlpha, 1f);
    }

    public void Show()
    {
        if (isInstalled)
            starCanvasGroup.TweenAlpha(1, FadeSeconds);
    }
}
