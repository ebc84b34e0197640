/*
 * Carries out the offers of the prompt: a store purchase, an exchange of diamonds, a stamina
 * refill or a video. All but the store purchase go through WebserviceHelper and end in Announce,
 * which warns on failure, or redraws the prompt and shows the receipt.
 */
namespace Vortelin.Game;

// What the buttons of the offers do.
public sealed partial class PromptForResourceController
{
    private string Placement => $"resource_prompt_{type}".ToLowerInvariant();

    public void OnButtonIAPClick() =>
        IAPManager.instance.InitiatePurchase(FindBestDiamondPack().packageId, isPrompted: true);

    /// <summary>Exchanges diamonds for the pack on offer, or asks for the diamonds first. The service does the sums.</summary>
    public void OnBuyClick()
    {
        var (amount, price) = Exchange();
        // With 120 diamonds and a price of 300, a diamond prompt opens for the missing 180. Its
        // callback returns to this resource, and works out what is still needed when it runs, not
        // now.
        if (Player.diamond < price)
            Hide(
                invokeOnBack: false,
                () => Open(ResourceType.Diamond, price - Player.diamond, () => Show(type, balanceNeeded - Balance))
            );
        else
            Buy(amount);
    }

    private void Buy(int amount)
    {
        var service = WebserviceHelper.Instance;
        if (type == ResourceType.Wing)
            service.ExchangeDiamondToWing(FindBestWingPack().packageId, (ok, error, _) => Announce(ok, error, amount));
        else
            service.ExchangeDiamondToGold(FindBestGoldPack().packageId, (ok, error, _) => Announce(ok, error, amount));
    }

    public void OnRefillWingClick() =>
        WebserviceHelper.Instance.UseRefillStaminaPack(
            (ok, error, _) =>
            {
                if (ok)
                {
                    // The reply's data is ignored, so the player's counts are changed here, and
                    // only on success; a refusal leaves them alone and goes on to the warning.
                    Player.staminaPackCount--;
                    Player.staminaInfo.stamina += Player.maxStamina;
                    Hide(invokeOnBack: true);
                }

                Announce(ok, error, Player.maxStamina);
            }
        );

    public void OnWatchClick() => MenuAd.Show(this, Placement, OnRewardVideoValidated);

    private void OnRewardVideoValidated(bool wasLongEnough)
    {
        // Counted before the length check, so a video that was too short to pay still counts as
        // watched.
        ResourceVideo.CountWatched();
        if (!wasLongEnough)
            return;

        WebserviceHelper.Instance.WatchVideoForResource(
            (ok, error, _) =>
            {
                // Pays before Announce, whose redraw must already see the new balance.
                if (ok)
                    Video.Pay();
                Announce(ok, error, Video.Amount);
            }
        );
    }

    /// <summary>Shows what the player received, or why they didn't.</summary>
    private void Announce(bool ok, WSError? error, int amount)
    {
        if (!ok)
        {
            PopupManager.Warn(error);
            return;
        }
        RefreshShown();
        ResourceReceipt.Show(Video.Item, amount);
    }
}
