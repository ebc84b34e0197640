namespace Vortelin.Game;

/// <summary>The game's tale, in pictures that gain a piece with every player level.</summary>
public sealed class StoryBookController : StackedScreen
{
    public required List<StoryPageController> pages;
    public required Label txtPageIndex;
    public required PagedView horizontalScrollSnap;

    private bool isInited;

    private static int LatestPage => Math.Max(0, Info.levelUpInfos.LatestPageIndexForLevel(Player.level));

    public static bool ShouldMoveToPage(int page)
    {
        if (page > LatestPage)
            PopupManager.Toast("Mission/PageNotUnlock");
        return page <= LatestPage;
    }

    public void UpdatePageIndex(int page) => txtPageIndex.Text = $"{Loc.Get("Mission/Page")} {page + 1}/{pages.Count}";

    protected override void OnOpened()
    {
        var showUnlockEffect = _uiControllerData is StoryBookUIData { PlaysUnlockEffect: true };
        foreach (var (index, page) in pages.Index())
            page.SetData(index, Player.level);
        if (showUnlockEffect || !isInited)
            horizontalScrollSnap.GoTo(LatestPage, animated: false);
        isInited = true;
        UpdatePageIndex(horizontalScrollSnap.Page);
        if (showUnlockEffect)
            pages[LatestPage].ShowUnlockEffect(Info.levelUpInfos.LatestPieceIndexForLevel(Player.level));
    }
}
