namespace Vortelin.Game;

/// <summary>The stars that a story map has earned so far.</summary>
public sealed class PanelStarInfo_StoryMode_Controller : Component
{
    private const float FadeSeconds = 0.2f;

    public required CanvasGroup starCanvasGroup;
    public required IReadOnlyList<Node> listStars;

    /// <summary>Stands in the stars' place until they are installed.</summary>
    public required Node emblem;

    private bool isInstalled;

    public void Install(int stars)
    {
        isInstalled = true;
        emblem.SetActive(false);
        listStars.ShowFirst(stars);
    }

    public void Show()
    {
        if (isInstalled)
            starCanvasGroup.TweenAlpha(1, FadeSeconds);
    }
}
