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

    /// <summary>While the lucky wheel turns, the bar keeps quiet about stamina that is won already.</summary>
    public bool holdsStaminaShown;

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

    public void OnButtonBuyGoldClicked() => AbandonQueueAndBuy(CashShopManager.TabId.Gold);

    public void OnButtonBuyDiamondClicked() => AbandonQueueAndBuy(CashShopManager.TabId.Diamond);

    public void OnButtonBuyWingClicked() => CheckAndQuickBuyResources(CashShopManager.TabId.Wing);

    /// <summary>From the tabs it leads to the shop; over a screen it opens a prompt and leaves that screen be.</summary>
    /// <param name="isShort">False if the player only asks for more.</param>
    public void CheckAndQuickBuyResources(CashShopManager.TabId tabId, bool isShort = true)
    {
        if (tabId == CashShopManager.TabId.Wing || PressBackKeyController.instance.IsOnHomeScreen())
            CheckShowResources(tabId);
        else if (tabId == CashShopManager.TabId.Gold)
            PromptForResourceController.Open(ResourceType.Gold, QuickBuyGold - Player.gold, null, isShort);
        else
            PromptForResourceController.Open(ResourceType.Diamond, QuickBuyDiamonds - Player.diamond, null, isShort);
    }

    public void CheckShowResources(CashShopManager.TabId tabId)
    {
        if (tabId is not (CashShopManager.TabId.Gold or CashShopManager.TabId.Diamond))
        {
            TriggerShowUI(UIKeys.CashShop);
            return;
        }
        ShopPanelController.GoToTab(
            tabId == CashShopManager.TabId.Gold
                ? ShopPanelController.ShopTabId.Gold
                : ShopPanelController.ShopTabId.Diamond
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
        if (holdsStaminaShown)
            return;
        txtEnergy.Text = $"{currentEnergy}/{maxEnergy}";
        txtEnergyCountdown.Node.SetActive(currentEnergy < maxEnergy);
        txtEnergyCountdown.Text = TimeText.Short(timeLeft);
    }

    public void RefreshLuckyWheel()
    {
        if (FindScreen<LuckyWheelController>(UIKeys.LuckyWheel) is { Node.IsActive: true } wheel)
            wheel.RefreshUI();
    }

    private void AbandonQueueAndBuy(CashShopManager.TabId tabId)
    {
        if (isBusy)
            ClearProcess();
        CheckAndQuickBuyResources(tabId, isShort: false);
    }

    /// <summary>Goes on at a full bar too, since a reward can overfill it from any screen.</summary>
    private IEnumerator CountDownEnergy()
    {
        while (true)
        {
            // Also stops the clock at a full bar, so that idle time can't refund the next spending.
            var before = Player.staminaInfo.stamina;
            Player.reCaculateStamina();
            if (Player.staminaInfo.stamina != before)
                PromptForResourceController.RefreshShown();
            var (stamina, max) = (Player.staminaInfo.stamina, Player.maxStamina);
            UpdateGainAPTime(stamina, max, stamina < max ? Player.timeToRegainStamina - Now : TimeSpan.Zero);
            yield return Wait.Seconds(1);
        }
    }
}
