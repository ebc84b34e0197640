/*
 * Fills each page for the player's level whenever the book opens, then picks the page to show: the
 * newest unlocked one on the first opening or when a new piece is to be celebrated, otherwise the
 * one last looked at. For a celebration, the newest piece is hidden, a copy flies to its place,
 * and the page reveals the real one when the flight reports its end. Page numbers count from zero;
 * the counter on screen adds one.
 */
namespace Vortelin.Game;

/// <summary>The game's tale, in pictures that gain a piece with every player level.</summary>
public sealed class StoryBookController : StackedScreen
{
    private const float UnlockDelay = 0.3f;

    public required List<StoryPageController> pages;
    public required Label txtPageIndex;
    public required PagedView horizontalScrollSnap;
    public required Button previousButton;
    public required Button nextButton;
    public required StoryUnlockEffectController unlockEffect;

    private bool isInited;

    /// <summary>
    /// Held at zero or above, so that it can index the pages even when the level has no page yet.
    /// </summary>
    private static int LatestPage => Math.Max(0, Info.levelUpInfos.LatestPageIndexForLevel(Player.level));

    public static bool ShouldMoveToPage(int page)
    {
        if (page > LatestPage)
            PopupManager.Toast("Mission/PageNotUnlock");
        return page <= LatestPage;
    }

    public void UpdatePageIndex(int page)
    {
        txtPageIndex.Text = $"{Loc.Get("Mission/Page")} {page + 1}/{pages.Count}";
        previousButton.Interactable = page > 0;
        nextButton.Interactable = page < pages.Count - 1;
    }

    protected override void OnOpened()
    {
        var showUnlockEffect = _uiControllerData is StoryBookUIData { PlaysUnlockEffect: true };
        unlockEffect.Node.SetActive(false);
        foreach (var (index, page) in pages.Index())
            page.SetData(index, Player.level);
        if (showUnlockEffect || !isInited)
            horizontalScrollSnap.GoTo(LatestPage, animated: false);
        isInited = true;
        UpdatePageIndex(horizontalScrollSnap.Page);
        // SetData has just enabled the unlocked pieces, so the last enabled one is the newest. It
        // is null when the page has none, and then no effect plays.
        var newest = pages[LatestPage].pieceCtrls.LastOrDefault(piece => piece.image.Enabled);
        if (showUnlockEffect && newest != null)
            StartRoutine(ShowUnlockEffect(pages[LatestPage], newest));
    }

    /// <summary>Once the book has unfolded, the new piece flies in from where the effect stands.</summary>
    private IEnumerator ShowUnlockEffect(StoryPageController page, StoryPieceController piece)
    {
        // Hidden before the wait, or the piece would be on view before it has flown in.
        page.HoldBack(piece);
        yield return Wait.Seconds(UnlockDelay);
        unlockEffect.onFinished = () => page.ShowUnlockEffect(piece);
        unlockEffect.ShowUnlockEffect(piece.image.Sprite, unlockEffect.Node.Position, piece.image.Position);
    }
}
