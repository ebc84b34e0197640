namespace Vortelin.Game;

/// <summary>Tells the player that gold, diamonds or stamina are short, and offers ways to get the missing amount.</summary>
public sealed partial class PromptForResourceController : BackKeyPanel, IFollowsEvents
{
    private const string PoolName = "PromptForResourceDialog";

    /// <summary>The row whose price led to the last prompt for diamonds, if it is one that says so.</summary>
    public static string purchased_from_ui = "";

    /// <summary>The prompt on the screen. One that has led to another waits unseen until that closes.</summary>
    private static PromptForResourceController? shown;

    private ResourceType type;
    private bool isShort = true;

    /// <summary>The missing amount.</summary>
    private int expectedResourceValue;

    /// <summary>The balance at which nothing is missing any more.</summary>
    private int balanceNeeded;

    static PromptForResourceController() => GameLoop.ResetOnShutdown(() => (shown, purchased_from_ui) = (null, ""));

    protected override string BackKeyEntry => "PromptForResourceController_OnButtonBackClicked";

    private static PlayerData Player => DataManager.Instance.playerData;

    private int Balance =>
        type switch
        {
            ResourceType.Diamond => Player.diamond,
            ResourceType.Wing => Player.staminaInfo.stamina,
            _ => Player.gold,
        };

    /// <summary>Opens a prompt from the pool, to which it returns before <paramref name="onFinished"/> runs.</summary>
    /// <param name="isShort">False if nothing has been refused for want of it, and the title must not say so.</param>
    public static void Open(ResourceType type, int missing, Action? onFinished, bool isShort = true)
    {
        GiveWay();
        var prompt = Pool.Named(PoolName).Spawn(ApplicationManager.instance.promptForResourcePrefab);
        prompt.onBack = () =>
        {
            Pool.Release(prompt);
            onFinished?.Invoke();
        };
        prompt.isShort = isShort;
        prompt.Show(type, missing);
    }

    /// <summary>Takes every prompt off the screen without running its callback.</summary>
    public static void CloseAll() => Pool.Find(PoolName)?.DespawnAll();

    /// <summary>
    /// Closes the prompt on the screen for something else that the player has chosen, as they can from the bar of
    /// currencies above it, or that the clock brings: nothing opens over a prompt.
    /// </summary>
    public static void GiveWay()
    {
        if (shown != null)
            CloseAll();
    }

    /// <summary>Shows the present amounts.</summary>
    public static void RefreshShown() => shown?.Refresh();

    public void OnEventsChanged() => Refresh();

    public void Show(ResourceType type, int expectedResourceValue)
    {
        shown = this;
        MainMenuScreenController.Current?.RaiseResourcePrompt(mainCanvas!);
        (this.type, this.expectedResourceValue) = (type, expectedResourceValue);
        balanceNeeded = Balance + expectedResourceValue;
        IAPManager.onPurchaseSuccess += OnPurchaseSuccess;
        Refresh();
        Show();
    }

    /// <param name="invokeOnBack">False if the player goes on to something else.</param>
    public void Hide(bool invokeOnBack, Action? onFinished = null)
    {
        Leave();
        if (invokeOnBack)
            Hide(onFinished);
        else
            Fold(onFinished);
    }

    public override void OnCloseClicked() => OnButtonBackClicked();

    public void OnButtonBackClicked() => Hide(invokeOnBack: true);

    public void OnGoToShopClick() =>
        Hide(
            invokeOnBack: false,
            () =>
            {
                // A diamond prompt may have been opened from another, which is waiting unseen.
                CloseAll();
                PressBackKeyController.instance.NavigateToHomeScreen(() =>
                    MainMenuScreenController.Current?.CheckShowResources(
                        GameDefineConstant.ConvertShopTabByResourceID(type)
                    )
                );
            }
        );

    /// <summary>Also when the pool takes it back while it is open.</summary>
    protected override void OnDisable()
    {
        Leave();
        Dismiss();
    }

    private void OnPurchaseSuccess(string? productId) => Hide(invokeOnBack: true);

    private void Leave()
    {
        if (shown != this)
            return;
        shown = null;
        IAPManager.onPurchaseSuccess -= OnPurchaseSuccess;
        MainMenuScreenController.Current?.LowerResourcePrompt();
    }
}
