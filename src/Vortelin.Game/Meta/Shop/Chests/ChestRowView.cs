namespace Vortelin.Game;

/// <summary>The elements that every row of eggs or chests has.</summary>
public sealed class ChestRowView
{
    public required Image imgWhiteEgg;
    public required GlowText txtWhiteEggName;
    public required Label descriptionText;
    public required ShowPopUpOnTouch whiteEggPopUpInfo;

    /// <summary>The super-bonus tickets that an opening earns.</summary>
    public required Label txtBonus;
    public required Button freeBuyBtn;
    public required Label txtWhiteEggCountdown;
    public required Button openFreeMultiButton;
    public required Label openFreeMultiText;

    /// <summary>How many the player holds unopened.</summary>
    public required Label txtBuy10EggValue;
}

/// <summary>The further elements of a row that sells one or ten.</summary>
public sealed class ChestOfferView
{
    public required ShopBuyButton btnBuyEgg;
    public required Label txtBuy1Egg;
    public required ShopBuyButton btnBuy10Egg;
    public required Label txtBuy10Egg;

    public required IReadOnlyList<Label> guaranteeTexts;
}
