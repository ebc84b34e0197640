namespace Vortelin.Game;

// What the buttons of the offers do.
public sealed partial class PromptForResourceController
{
    /// <summary>A video that ended sooner than this pays nothing.</summary>
    private static readonly TimeSpan ShortestVideo = TimeSpan.FromSeconds(5);

    private DateTime startVideoTime;

    private static ListAudioInUi Sounds => DataAudioList.Instance.listAudioInUi;

    private string Placement => $"resource_prompt_{type}".ToLowerInvariant();

    public void OnButtonIAPClick() =>
        IAPManager.instance.InitiatePurchase(FindBestDiamondPack().packageId, isPrompted: true);

    /// <summary>Exchanges diamonds for the pack on offer, or asks for the diamonds first. The service does the sums.</summary>
    public void OnBuyClick()
    {
        var (amount, price) = Exchange();
        if (Player.diamond < price)
        {
            Hide(
                invokeOnBack: false,
                () => Open(ResourceType.Diamond, price - Player.diamond, () => Show(type, expectedResourceValue))
            );
            return;
        }

        var service = WebserviceHelper.Instance;
        if (type == ResourceType.Wing)
            service.ExchangeDiamondToWing(
                FindBestWingPack().packageId,
                (ok, error, _) => Announce(ok, error, amount, Sounds.shopWing)
            );
        else
            service.ExchangeDiamondToGold(
                FindBestGoldPack().packageId,
                (ok, error, _) => Announce(ok, error, amount, Sounds.shopCoin)
            );
    }

    public void OnRefillWingClick() =>
        WebserviceHelper.Instance.UseRefillStaminaPack(
            (ok, error, _) =>
            {
                if (ok)
                {
                    Player.staminaPackCount--;
                    Player.staminaInfo.stamina += Player.maxStamina;
                    Hide(invokeOnBack: true);
                }

                Announce(ok, error, Player.maxStamina, Sounds.shopWing);
            }
        );

    public void OnWatchClick()
    {
        if (!AdsMediation.Instance.IsRewardedVideoReady())
        {
            PopupManager.Instance.CreateToast(Loc.Get("Error/Video is not available"));
            return;
        }

        startVideoTime = Clock.LocalNow;
        ApplicationManager.instance.LogEvent("ad_start", new() { ["placement"] = Placement });
        AdsMediation.Instance.ShowRewardedVideo(OnRewardVideoValidated);
    }

    private void OnRewardVideoValidated()
    {
        if (!IsActiveAndEnabled)
            return;

        CountAdjustStorage.Data.countAdComplete++;
        ApplicationManager.instance.LogAdsEvent();
        ApplicationManager.instance.LogEvent("ad_complete", new() { ["placement"] = Placement });
        DataManager.Instance.missionData.AddValueToOrderedMission(MissionInfomation.MissionValueType.WatchAd, 1);
        if (Clock.LocalNow - startVideoTime < ShortestVideo)
            return;

        WebserviceHelper.Instance.WatchVideoForResource(
            (int)type,
            (ok, error, _) =>
            {
                if (ok)
                {
                    Video.Pay();
                    Refresh();
                }

                Announce(ok, error, Video.Amount, sound: null);
            }
        );
    }

    /// <summary>Shows what the player received, or why they didn't.</summary>
    private void Announce(bool ok, WSError? error, int amount, string? sound)
    {
        if (!ok)
        {
            if (error != null)
                PopupManager.Instance.CreatePopupMessage(Constant.kWarning, error.message, Constant.kOk);
            return;
        }

        AudioManager.PlaySound(sound);
        PopupManager.Instance.CreatePopupReward(new StackableItemData(Item, amount));
        MainMenuScreenController.Current?.UpdateCashValue();
        MainMenuScreenController.Current?.StartCountDownEnergy();
    }
}
