namespace Vortelin.Game;

/// <summary>The chapter packs on sale, a card to a page. It is a section of the shop, and the body of their popup.</summary>
public sealed class ChapterPackShopController : ShopTabController
{
    private const int maxItemPreload = 2;
    private const float GrowSeconds = 0.3f;

    public required ITemplate<ChapterPackItemUI> cardTemplate;
    public required PagedView pages;
    public required Node buttonNext;
    public required Node buttonPrev;

    private readonly List<ChapterPackItemUI> chapterPackItemUIs = [];
    private List<ChapterPackInfo> allPacks = [];
    private Action<int>? _onBuyPackSuccess;

    private static ShopData Shop => DataManager.Instance.shopData;

    public void AssignEvent(Action<int>? onBuyPackSuccess) => _onBuyPackSuccess = onBuyPackSuccess;

    public override int NumberOfGreenNotice() =>
        Shop.GetCurrentChapterPacks() is [.., var last] && Shop.lastSawChapterPack < last.chapter ? 1 : 0;

    /// <summary>Stays at the pack shown, since a new day can refresh the shop under the player's pointer.</summary>
    public override IEnumerator RefreshList()
    {
        ShowChapter(allPacks.ElementAtOrDefault(pages.Page)?.chapter ?? 0);
        yield break;
    }

    /// <summary>Rebuilds the list and opens it at a chapter's pack, or else at the first. Empty, it switches itself off.</summary>
    public void ShowChapter(int chapter)
    {
        allPacks = Shop.GetCurrentChapterPacks();
        Node.SetActive(allPacks.Count > 0);
        if (allPacks.Count == 0)
            return;

        chapterPackItemUIs.ShowEach(allPacks, (card, pack) => card.Show(pack));
        var page = Math.Max(0, allPacks.FindIndex(pack => pack.chapter == chapter));
        OnPageShown(page);
        pages.GoTo(page, animated: false);
    }

    protected override void OnCreate() => pages.PageChanged += OnPageShown;

    private void OnPageShown(int page)
    {
        // Always one card ahead, so that there is something to swipe to.
        while (chapterPackItemUIs.Count < Math.Min(page + maxItemPreload, allPacks.Count))
            AddCard();
        buttonPrev.SetActive(page > 0);
        buttonNext.SetActive(page < allPacks.Count - 1);

        if (Shop.lastSawChapterPack < allPacks[page].chapter)
        {
            Shop.lastSawChapterPack = allPacks[page].chapter;
            ShopPanelController.UpdateBadges();
        }
        ShopCounter.SetBadge(buttonNext, NumberOfGreenNotice() > 0);
    }

    private void AddCard()
    {
        var card = cardTemplate.Create(pages.View.Content.Node);
        card.onBuySuccess = OnBuyPackSuccess;
        card.Show(allPacks[chapterPackItemUIs.Count]);
        if (chapterPackItemUIs.Count == 0)
            card.Node.TweenScale(1, GrowSeconds).From(Vector2.Zero);
        chapterPackItemUIs.Add(card);
    }

    private void OnBuyPackSuccess(int chapter)
    {
        ShowChapter(0);
        _onBuyPackSuccess?.Invoke(chapter);
    }
}
