namespace Vortelin.Game;

/// <summary>One kind of consumable, which the player may tick to take into the battle.</summary>
public sealed class ConsumableItemInGameController : Component
{
    public ConsumableItemInfo.Type myType;
    public required Button btnBuy;
    public required Image imageButton;
    public required Node imageSelected;
    public required Label textUse;
    public required Label txtQuantity;

    /// <summary>Answers a tap on the button while what is in stock would be of no use.</summary>
    public required ShowPopUpIfButtonIsDisable noUseNote;
    public Sprite? spriteSelected;
    public Sprite? spriteSelect;

    /// <summary>The look when there is none in stock.</summary>
    public Sprite? spriteBuy;

    /// <summary>0 or 1.</summary>
    public int quantitySelected;

    /// <summary>How much of the selection has been taken already.</summary>
    public int QuantityUsed { get; private set; }

    private static PlayerData Player => DataManager.Instance.playerData;

    private int Stock =>
        myType switch
        {
            ConsumableItemInfo.Type.SpecialSkillPotion => Player.specialSkillItem,
            ConsumableItemInfo.Type.RiroravuExpBoost => Player.petDoubleExpItem,
            _ => 0,
        };

    /// <summary>A treat is wasted on a team without a pet that can still learn.</summary>
    private bool IsOfUse =>
        myType != ConsumableItemInfo.Type.RiroravuExpBoost || ConsumableItemPanelInGameController.CanTreatPets;

    public void Refresh()
    {
        var (canBeTaken, isSelected) = (Stock > 0 && IsOfUse, quantitySelected > 0);
        imageButton.Sprite = canBeTaken ? (isSelected ? spriteSelected : spriteSelect) : spriteBuy;
        imageSelected.SetActive(canBeTaken && isSelected);
        textUse.Key = canBeTaken && isSelected ? "Hud/PutBack" : "Hud/Use";
        btnBuy.Interactable = canBeTaken;
        noUseNote.Enabled = Stock > 0;
        txtQuantity.Text = $"{Math.Max(0, Stock - (quantitySelected - QuantityUsed)):N0}";
    }

    public void onButtonBuyClicked()
    {
        quantitySelected = quantitySelected < 1 ? 1 : 0;
        Refresh();
    }

    /// <summary>Marks a pick as used, and takes it from the stock; false when the stock doesn't cover it.</summary>
    public bool Take(int quantity)
    {
        QuantityUsed += quantity;
        if (quantity < 1 || Stock < quantity)
            return false;
        if (myType == ConsumableItemInfo.Type.SpecialSkillPotion)
            Player.specialSkillItem -= quantity;
        else
            Player.petDoubleExpItem -= quantity;
        return true;
    }

    protected override void OnCreate()
    {
        if (GameSetting.gamePlayMode == GameSetting.GamePlayMode.Tutorial)
            Player.specialSkillItem = 1;
    }
}
