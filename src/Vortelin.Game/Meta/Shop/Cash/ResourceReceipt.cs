/*
 * Saves, plays the currency's sound, shows the reward and updates the main menu. It credits
 * nothing itself, so the amount must be the player's before Show is called, or the save would miss
 * it.
 */
namespace Vortelin.Game;

/// <summary>What follows once gold, diamonds or stamina have been credited.</summary>
internal static class ResourceReceipt
{
    public static void Show(ItemInfo.ItemID item, int amount)
    {
        var sounds = DataAudioList.Instance.listAudioInUi;
        DataManager.SaveOrDefer();
        AudioManager.PlaySound(
            item switch
            {
                ItemInfo.ItemID.diamond => sounds.shopDiamond,
                ItemInfo.ItemID.stamina => sounds.shopWing,
                _ => sounds.shopCoin,
            }
        );
        PopupManager.Instance.CreatePopupReward(new StackableItemData(item, amount));
        MainMenuScreenController.Current?.UpdateCashValue();
        MainMenuScreenController.Current?.StartCountDownEnergy();
    }
}
