namespace Vortelin.Game;

/// <summary>A kind in the pet book; a silhouette until the player has owned one.</summary>
public sealed class VudidoduListItem_Controller : Component
{
    public required Image imagePetAvatar;
    public required Image imageItemFrame;
    public required Image imageItemSelect;
    public Action<IPetInfo.PetType>? callbackOnClickItem;

    private IPetInfo.PetType petType = IPetInfo.PetType.None;

    public void StartShow(IPetInfo.PetType type, bool isSelected)
    {
        petType = type;
        var kind = GameInformation.instance.GetPetInfo(type);
        imagePetAvatar.Enabled = imageItemFrame.Enabled = kind != null;
        imageItemSelect.Enabled = kind != null && isSelected;
        if (kind == null)
            return;

        // A face says nothing in black, so a kind that is still to be found shows its whole outline.
        var (look, isOwned) = (kind.models[0], Vudidodu_Controller.IsOwned(type));
        imagePetAvatar.Sprite = isOwned ? look.icon : look.modelSprite;
        imagePetAvatar.Color = isOwned ? Color.White : Color.Black;
        imageItemFrame.Sprite = RewardLook.FrameOf(kind.element);
    }

    public void OnClickItem() => callbackOnClickItem?.Invoke(petType);
}
