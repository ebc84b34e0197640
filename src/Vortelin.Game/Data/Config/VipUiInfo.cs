namespace Vortelin.Game;

/// <summary>The badges and text keys of the VIP screens.</summary>
public class VipUiInfo
{
    /// <summary>One badge per level, from level 0.</summary>
    public Sprite[] vipLevelSprites = [];
    public string isAutoOpenVideoRewardBoxTerm = "";
    public string staminaLimitBonusTerm = "";
    public string hatchEggSlotBonusTerm = "";
    public string freeReviveBonusTerm = "";
    public string inventoryLimitBonusTerm = "";
    public string previousVipBenefitTerm = "";
}
