namespace Vortelin.Game;

/// <summary>The page of a pack that can be bought once in a week, a month or a quarter.</summary>
public sealed class WeeklyPackController : Component
{
    public required Label txtName;
    public required Label txtDescription;
    public required Image imgBG;
    public required VipPointsView vipPoints;
    public required RewardCellList rewardCells;
    public required OfferTimer timeLeft;
    public required Button btnBuy;
    public required Label txtPrice;

    private WSSpecialPack specialPack = new();

    public void SetData(SpecialPackUI uiInfo, WSSpecialPack pack)
    {
        specialPack = pack;
        var rewards = pack.info?.rewards ?? [];
        rewardCells.Show(rewards.WithoutVipPoints());
        vipPoints.ShowWithBonus(rewards.VipPoints());
        txtName.Text = uiInfo.myName;
        txtDescription.Text = Loc.Format(uiInfo.descriptionTerm, pack.durationInDays);
        txtPrice.Text = StorePrice.Text(pack.packageId);
        imgBG.Sprite = uiInfo.background;
        if (!string.IsNullOrEmpty(pack.backgroundUrl))
            WebserviceHelper.Instance.GetImage(pack.backgroundUrl, picture => imgBG.OrNull()?.Sprite = picture);
        RefreshAvailability();
    }

    public void OnClickBuy() => IAPManager.instance.InitiatePurchase(specialPack.packageId);

    private void RefreshAvailability()
    {
        btnBuy.Interactable = ShopCounter.SecondsUntil(specialPack.expireTime) == 0;
        if (btnBuy.Interactable)
            timeLeft.Node.SetActive(false);
        else
            timeLeft.Run(specialPack.expireTime, left => TimeText.Days(left), RefreshAvailability);
    }
}
