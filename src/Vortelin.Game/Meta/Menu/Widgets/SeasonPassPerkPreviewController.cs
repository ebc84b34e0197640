/*
 * Shows one perk's icon, with its name where there is a label, and hands itself to onClicked so
 * that the listener can ask which perk was tapped.
 */
namespace Vortelin.Game;

/// <summary>The icon of a perk of the season pass.</summary>
public sealed class SeasonPassPerkPreviewController : Component
{
    public required Image image;
    public Label? textName;
    public Action<SeasonPassPerkPreviewController>? onClicked;

    private ItemInfo? item;

    public void SetData(ItemInfo perk)
    {
        item = perk;
        image.Sprite = perk.icon;
        textName?.Text = perk.myName;
    }

    /// <summary>
    /// Gives none until SetData has been called.
    /// </summary>
    public ItemInfo.ItemID GetPerkID() => item?.id ?? ItemInfo.ItemID.none;

    public void OnPerkClicked() => onClicked?.Invoke(this);
}
