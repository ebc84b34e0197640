namespace Vortelin.Game;

/// <summary>The chapter packs as a popup, which closes when the last has been bought.</summary>
public sealed class ChapterPackPopup : StoreScreen
{
    public required ChapterPackShopController chapterPackShopController;

    protected override void Refresh()
    {
        var data = _uiControllerData as ChapterPackPopupUIData;
        chapterPackShopController.AssignEvent(data?.OnBuyPackSuccess);
        chapterPackShopController.ShowChapter(data?.Chapter ?? 0);
    }

    protected override void OnPurchaseSuccess(string? productId)
    {
        if (Data.shopData.GetCurrentChapterPacks().Count == 0)
            OnButtonCloseClicked();
    }
}
