namespace Vortelin.Game;

// The top bar's counters, and the ways to get more.
public sealed partial class MainMenuScreenController
{
    private const int QuickBuyGold = 1000;
    private const int QuickBuyDiamonds = 100;

    public required RollingNumber txtGold;
    public required RollingNumber txtDiamond;
    public required Label txtEnergy;
    public required Label txtEnergyCountdown;

    private Routine? energyCountdown;

    /// <summary>Raised when the counters have been brought up to date.</summary>
    public event Action? CashValueUpdated;

    /// <summary>Brings the counters, the home panel and the badges up to date after the player's means have changed.</summary>
    public void UpdateCashValue()
    {
        txtDiamond.RollTo(Player.diamond);
        txtGold.RollTo(Player.gold);
        levelBar.CatchUp();
        homePanel.RefreshDataHome();
        CalculateNotificationBadge();
        CashValueUpdated?.Invoke();
    }

    public void OnButtonBuyGoldClicked() => AbandonQueueAndBuy(ResourceType.Gold);

    public void OnButtonBuyDiamondClicked() => AbandonQueueAndBuy(ResourceType.Diamond);

    public void OnButtonBuyWingClicked() => CheckAndQuickBuyResources(ResourceType.Wing);

    /// <summary>From the tabs it leads to the shop; over a screen it opens a prompt and leaves that screen be.</summary>
    public void CheckAndQuickBuyResources(ResourceType resource)
    {
        if (resource == ResourceType.Wing || PressBackKeyController.instance.IsOnHomeScreen())
            CheckShowResources(resource);
        else if (resource == ResourceType.Gold)
            ApplicationManager.instance.PromptForBuyGold(QuickBuyGold);
        else
            ApplicationManager.instance.PromptForBuyDiamond(QuickBuyDiamonds);
    }

    public void CheckShowResources(ResourceType resource)
    {
        if (resource is not (ResourceType.Gold or ResourceType.Diamond))
        {
            TriggerShowUI(UIKeys.CashShop);
            return;
        }
        ShopPanelController.GoToTab(
            resource == ResourceType.Gold ? ShopPanelController.ShopTabId.Gold : ShopPanelController.ShopTabId.Diamond
        );
        GoToScreen(ScreenID.ShopSoulstone);
        ClearProcess();
    }

    /// <summary>
    /// Adds to the stamina, and leaves the save and the labels to the caller.
    /// Nothing in the game uses it at present.
    /// </summary>
    public void Gain10Energy() => Player.staminaInfo.stamina += 10;

    public void StartCountDownEnergy()
    {
        StopCountDownEnergyGainTime();
        energyCountdown = StartRoutine(CountDownEnergy());
    }

    public void StopCountDownEnergyGainTime() => energyCountdown?.Stop();

    public void UpdateGainAPTime(int currentEnergy, int maxEnergy, TimeSpan timeLeft)
    {
        txtEnergy.Text = $"{currentEnergy}/{maxEnergy}";
        txtEnergyCountdown.Node.SetActive(currentEnergy < maxEnergy);
        txtEnergyCountdown.Text = TimeText.Short(timeLeft);
    }

    public void RefreshLuckyWheel()
    {
        if (FindScreen<LuckyWheelController>(UIKeys.LuckyWheel) is { Node.IsActive: true } wheel)
            wheel.RefreshUI();
    }

    private void AbandonQueueAndBuy(ResourceType resource)
    {
        if (isBusy)
            ClearProcess();
        CheckAndQuickBuyResources(resource);
    }

    /// <summary>Goes on at a full bar too, since a reward can overfill it from any screen.</summary>
    private IEnumerator CountDownEnergy()
    {
        while (true)
        {
            // Also stops the clock at a full bar, so that idle time can't refund the next spending.
            Player.reCaculateStamina();
            var (stamina, max) = (Player.staminaInfo.stamina, Player.maxStamina);
            UpdateGainAPTime(stamina, max, stamina < max ? Player.timeToRegainStamina - Now : TimeSpan.Zero);
            yield return Wait.Seconds(1);
        }
    }
}
