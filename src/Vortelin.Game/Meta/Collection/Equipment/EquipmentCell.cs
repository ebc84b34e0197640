namespace Vortelin.Game;

/// <summary>The square that shows a piece of equipment with its rarity and level, wherever one is shown.</summary>
public sealed class EquipmentCell : Component
{
    public required Button button;

    /// <summary>Keeps taps from an empty cell, which a disabled button would do too, but in grey.</summary>
    public required CanvasGroup canvasGroup;
    public required Image imageFrame;
    public required Image imageIcon;
    public required Image imageFoot;
    public required Image imageType;
    public required Node imageNew;
    public required Label textLevel;
    public required IReadOnlyList<Node> stars;
    public required Node effect5Stars;
    public required Sprite? emptyFrame;
    public required IReadOnlyList<Sprite> rarityFrames;
    public required IReadOnlyDictionary<ItemType, Sprite?> typeSprites;

    public void Show(EquipmentItemData? piece, bool marksNew = false)
    {
        canvasGroup.BlocksPointer = piece != null;
        imageFrame.Sprite =
            piece == null ? emptyFrame : rarityFrames.ElementAtOrDefault((int)piece.rarity) ?? emptyFrame;
        imageIcon.Sprite = piece?.myInfo.icon;
        imageIcon.Enabled = imageType.Enabled = piece != null;
        imageType.Sprite = piece == null ? null : typeSprites.GetValueOrDefault(piece.myInfo.ItemType);
        imageNew.SetActive(marksNew && piece is { isNew: true });
        imageFoot.Enabled = piece?.level > 0;
        textLevel.Text = piece?.level > 0 ? $"+{piece.level}" : "";
        stars.ShowFirst(piece == null ? 0 : RewardLook.StarsOf(piece));
        effect5Stars.SetActive(piece?.rarity == Rarity.Legendary);
    }
}
