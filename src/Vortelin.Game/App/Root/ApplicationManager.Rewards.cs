namespace Vortelin.Game;

public sealed partial class ApplicationManager
{
    /// <summary>Offers the gold that the player lacks for <paramref name="cost"/>.</summary>
    public void PromptForBuyGold(int cost, Action? onFinished = null) =>
        PromptForResourceController.Open(ResourceType.Gold, cost - DataManager.Instance.playerData.gold, onFinished);

    public void PromptForBuyStamina(int cost, Action? onFinished = null) =>
        PromptForResourceController.Open(
            ResourceType.Wing,
            cost - DataManager.Instance.playerData.staminaInfo.stamina,
            onFinished
        );

    public void PromptForBuyDiamond(int cost, Action? onFinished = null) =>
        PromptForResourceController.Open(
            ResourceType.Diamond,
            cost - DataManager.Instance.playerData.diamond,
            onFinished
        );

    /// <summary>
    /// Creates a screen by its path under the small spinner, and hands it over, or null if there is none.
    /// Nothing in the game uses it at present.
    /// </summary>
    public Routine SpawnUI<T>(string assetRef, Action<T?>? action)
        where T : Component => StartRoutine(SpawnUnderSpinner(assetRef, action));

    /// <summary>Credits a reward as it is, with the gifts of the VIP levels that it reaches.</summary>
    public void ReceiveReward(WSRewardData reward, bool updateCashValue = true)
    {
        if (reward.AsItem is { infoId: ItemInfo.ItemID.vipPoint } points)
            UtilitiesForWebserviceOffline.AddVipPointAndCheckHasReward(points.quantity);
        else
            RewardClaim.Keep(reward);
        if (updateCashValue)
            MainMenuScreenController.Current?.UpdateCashValue();
    }

    private static IEnumerator SpawnUnderSpinner<T>(string assetRef, Action<T?>? action)
        where T : Component
    {
        MiniLoading.Instance.ShowLoading();
        try
        {
            yield return null;
            action?.Invoke(Constant.GetAssest<ITemplate<T>>(assetRef)?.Create());
        }
        finally
        {
            MiniLoading.Instance.HideLoading();
        }
    }
}
