/*
 * Draws one reward tile and keeps its reward, so that a click can open the matching info.
 */
namespace Vortelin.Game;

/// <summary>One reward of the starter pack, in the frame of its rarity.</summary>
public sealed class GuiStarterPackItem : Component
{
    public required Image imgIcon;
    public required Image imgBorder;
    public required Label txtValue;

    private WSRewardData reward = new();

    public void SetData(GuiStarterPackItemData data)
    {
        reward = data.RewardData;
        imgIcon.Sprite = reward.AsItem?.myInfo.icon;
        imgBorder.Sprite = GameInformation.instance.GetRaritySprite(data.Rarity);
        // A reward that is no item counts as one and reads "x" followed by the formatted 1.
        txtValue.Text = "x" + Constant.convertMoneyToLocalLocale(reward.AsItem?.quantity ?? 1);
    }

    public void OnClickMainBtn() => UtilitiesForWebserviceOffline.ShowItemInfo(reward);
}
