namespace Vortelin.Game;

/// <summary>A button that plays a rewarded video while today's limit allows one, and does its plain action after that.</summary>
public sealed class AdsButton : Component
{
    public required Button button;
    public required Node adsImg;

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
    }

    public void OnClickButton() => (isValidAds ? onClickAdsAction : onClickAction)?.Invoke();
}
