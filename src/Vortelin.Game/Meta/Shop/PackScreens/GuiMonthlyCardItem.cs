/*
 * Draws one benefit line, choosing background, icon and amount from the reward's type and item.
 */
namespace Vortelin.Game;

/// <summary>One benefit of a monthly card.</summary>
public sealed class GuiMonthlyCardItem : Component
{
    public required Node imgBg;
    public required Node imgRareBg;
    public required Image imgDot;
    public required Label txtDesc;
    public required Node pnlIcon;
    public required Image imgIcon;
    public required Label txtValue;

    public void SetData(GuiMonthlyCardItemData data, Color color)
    {
        // Null when the reward is no item; the description then gets 0 and the icon has no sprite.
        var item = data.RewardData.AsItem;
        (imgDot.Color, txtDesc.Text) = (color, Loc.Format(data.DescKey, item?.quantity ?? 0));
        imgBg.SetActive(!data.IsRare);
        imgRareBg.SetActive(data.IsRare);

        // Counted types show icon and amount, so a DailyGem of 50 reads "x50"; a RemoveAds item of
        // another type shows its icon without a number.
        var isCounted =
            data.RewardType
            is MonthlyRewardType.InstantGem
                or MonthlyRewardType.DailyGem
                or MonthlyRewardType.DailyEgg
                or MonthlyRewardType.VipPoint;
        pnlIcon.SetActive(isCounted || item?.infoId == ItemInfo.ItemID.RemoveAds);
        imgIcon.Sprite = item?.myInfo.icon;
        txtValue.Text = isCounted ? $"x{item?.quantity}" : "";
    }
}
