namespace Vortelin.Game;

// The banner ad along the bottom of a battle, which is off unless a remote value asks for it.
public partial class GamePlayManager
{
    private const float BannerPixels = 100;
    private const float ViewHeight = 10.24f;
    private const float LowestFlight = -5;

    private bool hasBanner;

    public void ShowAdsInGamePlay()
    {
        if (FirebaseInit.GetInt(RemoteKeys.banner_in_gameplay) == 1)
            CheckInternet.IsOnline(this, SetBannerShown);
        else
            SetBannerShown(false);
    }

    /// <summary>Keeps the mount and the skill button above the banner.</summary>
    public void CalculateLayoutForBanner()
    {
        Mount?.bound.yBottom = LowestFlight + BannerPixels / (Screen.Size.Y / ViewHeight);
        btnSkill.holderBottomLeft.Parent?.Rect.SetBottom(TipBanner.Height);
    }

    private void SetBannerShown(bool isShown)
    {
        var ads = AdsMediation.Instance;
        if (isShown)
            ads.ShowBanner();
        else
            ads.HideBanner();

        // A paying player gets none, and keeps the room.
        hasBanner = ads.IsShowingBanner;
        if (hasBanner)
            CalculateLayoutForBanner();
    }

    private void RemoveBanner()
    {
        if (hasBanner)
            AdsMediation.Current?.HideBanner();
    }
}
