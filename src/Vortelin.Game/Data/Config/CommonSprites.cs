namespace Vortelin.Game;

/// <summary>Frames and icons that many screens share.</summary>
public class CommonSprites
{
    public Sprite? rewardNormalBorder;
    public Sprite? petFireBorder;
    public Sprite? petWaterBorder;
    public Sprite? petWoodBorder;
    public Sprite? petShardFireBorder;
    public Sprite? petShardWaterBorder;
    public Sprite? petShardWoodBorder;
    public Dictionary<PriceInfo.Currency, Sprite?> currencyIcon = [];
    public Dictionary<SpecialOfferPackType, SpecialOfferBorderData> specialOfferBorder = [];
}

/// <summary>The look of one kind of special offer.</summary>
public class SpecialOfferBorderData
{
    public Color titleColor;
    public Color buttonColor;
    public Color adsTitleColor;
    public Color adsButtonColor;
    public Color grayColor;
    public Sprite? iconSprite;
    public Color tabLineColor;

    /// <summary>The text key of the tab's title.</summary>
    public string tabTitleId = "";
}
