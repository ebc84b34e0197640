namespace Vortelin.Game;

public sealed partial class ApplicationManager
{
    /// <summary>Offers the gold that the player lacks for <paramref name="cost"/>.</summary>
    public void PromptForBuyGold(int cost, Action? onFinished = null) =>
        PromptFor(ResourceType.Gold, cost - DataManager.Instance.playerData.gold, onFinished);

    public void PromptForBuyStamina(int cost, Action? onFinished = null) =>
        PromptFor(ResourceType.Wing, cost - DataManager.Instance.playerData.staminaInfo.stamina, onFinished);

    public void PromptForBuyDiamond(int cost, Action? onFinished = null) =>
        PromptFor(ResourceType.Diamond, cost - DataManager.Instance.playerData.diamond, onFinished);

    /// <summary>Credits an item, a pet or a piece of equipment. Mounts are not credited this way.</summary>
    public void ReceiveReward(WSRewardData reward, bool updateCashValue = true)
    {
        if (reward.AsItem is { infoId: ItemInfo.ItemID.vipPoint } points)
            UtilitiesForWebserviceOffline.AddVipPointAndCheckHasReward(points.quantity);
        else if (reward.AsItem is { infoId: ItemInfo.ItemID.battlePass })
            SeasonPass.paid = true;
        else
            UtilitiesForWebserviceOffline.ReceiveReward(reward);
        // TODO(MainMenuScreenController): UpdateCashValue when updateCashValue is set and the menu exists
    }

    private static void PromptFor(ResourceType type, int missing, Action? onFinished)
    {
        // TODO(PromptForResourceController): spawn promptForResourcePrefab from the pool "PromptForResourceDialog" and
        // Show(type, missing); its onBack runs onFinished and gives it back to the pool
        onFinished?.Invoke();
    }
}
