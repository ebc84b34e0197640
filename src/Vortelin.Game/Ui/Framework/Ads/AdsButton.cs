namespace Vortelin.Game;

/// <summary>A button that plays a rewarded video while today's limit allows one, and does its plain action after that.</summary>
public sealed class AdsButton : Component
{
    public required Button button;
    public required Node adsImg;
    public required Label caption;

    /// <summary>The caption while a video pays; see <see cref="VideoWords"/>.</summary>
    public required string adsCaption;
    public required string plainCaption;

    private Action? onClickAction;
    private Action? onClickAdsAction;

    public bool isValidAds { get; private set; }

    public void Initialize()
    {
        button.Clicked -= OnClickButton;
        button.Clicked += OnClickButton;
        isValidAds = RewardAdHelper.CheckLimitAdsRewardValid();
    }

    public void AssignEvent(Action? onClickEvent, Action? onClickAdsEvent) =>
        (onClickAction, onClickAdsAction) = (onClickEvent, onClickAdsEvent);

    public void SetActiveButton(bool active)
    {
        button.Node.SetActive(active);
        if (active)
            CheckValidAds();
    }

    public void CheckValidAds()
    {
        isValidAds = RewardAdHelper.CheckLimitAdsRewardValid();
        adsImg.SetActive(isValidAds);
        caption.Key = isValidAds ? VideoWords.KeyFor(adsCaption) : plainCaption;
    }

    public void OnClickButton() => (isValidAds ? onClickAdsAction : onClickAction)?.Invoke();
}
