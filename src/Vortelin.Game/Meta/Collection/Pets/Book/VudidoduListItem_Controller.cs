namespace Vortelin.Game;

/// <summary>A kind in the pet book; a silhouette until the player has owned one.</summary>
public sealed class VudidoduListItem_Controller : Component
{
    public required Image imagePetAvatar;
    public required Image imageItemFrame;

    /// <summary>Sets the outline of a kind that is still to be found off from the dark ground.</summary>
    public required Image imageOutlineLight;
    public required Image imageItemSelect;
    public Action<IPetInfo.PetType>? callbackOnClickItem;

    private IPetInfo.PetType petType = IPetInfo.PetType.None;

    public void StartShow(IPetInfo.PetType type, bool isSelected)
    {
        petType = type;
        var kind = GameInformation.instance.GetPetInfo(type);
        imagePetAvatar.Enabled = imageItemFrame.Enabled = kind != null;
        imageItemSelect.Enabled = kind != null && isSelected;
        var isOwned = Vudidodu_Controller.IsOwned(type);
        imageOutlineLight.Enabled = kind != null && !isOwned;
        if (kind == null)
            return;

        imagePetAvatar.Sprite = kind.models[0].icon;
        imagePetAvatar.Color = isOwned ? Color.White : Color.Black;
        imageItemFrame.Sprite = RewardLook.FrameOf(kind.element);
    }

    public void OnClickItem() => callbackOnClickItem?.Invoke(petType);
}
