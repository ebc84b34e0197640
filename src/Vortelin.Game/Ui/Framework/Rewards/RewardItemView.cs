namespace Vortelin.Game;

/// <summary>A plain view of an item, which remembers the colours of some images so that it can put them back.</summary>
public class RewardItemView : Component
{
    /// <summary>Its parent is the quantity's frame, which is hidden with it.</summary>
    public Label? quantityText;
    public Label? descriptionText;
    public Image? itemIcon;
    public Image? border;
    public List<Image> listImgChangeColor = [];

    private List<Color> listCacheColor = [];

    public void SetData(Sprite? icon, string description, int quantity)
    {
        quantityText?.Text = quantity == 0 ? "" : $"x{StringUtils.FormatNumberCurrency(quantity)}";
        quantityText?.Node.Parent?.SetActive(quantity != 0);
        descriptionText?.Text = description;
        itemIcon?.Sprite = icon;
        CacheListColor();
    }

    /// <summary>Restores the colours a frame later, unless the reward has been taken.</summary>
    public void UpdateStatusCleared(bool isCleared)
    {
        if (isCleared)
            Log.Info("[FORTUNE] Set color disable");
        else if (Node.IsActive)
            StartRoutine(Scheduler.Delay(null, RestoreColors));
    }

    public void CacheListColor() => listCacheColor = listImgChangeColor.ConvertAll(image => image.Color);

    private void RestoreColors()
    {
        foreach (var (image, color) in listImgChangeColor.Zip(listCacheColor))
            image.Color = color;
    }
}

/// <summary>The view of a soulstone reward: its mount's face, element and first stars.</summary>
public sealed class ShipRewardItemView : RewardItemView
{
    public required UIStarList starsController;

    public void SetData(WSRewardData reward)
    {
        if (
            reward.AsItem is not { } stone
            || GameInformation.instance.GetMountInfoByItemId(stone.infoId) is not { } mount
        )
            return;

        border?.Sprite = RewardLook.FrameOf(mount.element);
        itemIcon?.Sprite = mount.GetFirstModelInfo().icon;
        starsController.StartShow(mount.basicLevelEvolution);
    }
}
