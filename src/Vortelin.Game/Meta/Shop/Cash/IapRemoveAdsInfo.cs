namespace Vortelin.Game;

/// <summary>The note that any purchase removes ads, which only those who have never paid get to see.</summary>
public sealed class IapRemoveAdsInfo : Component
{
    public static void OnClickButtonRemoveAdsInfo() =>
        PopupManager.Instance.CreatePopupInfo(Loc.Get("UI/purchaseWillRemoveAds"), Loc.Get("UI/RemoveAdsDetails"));

    public void Refresh() => Node.SetActive(AdsMediation.SellsSilence);
}
