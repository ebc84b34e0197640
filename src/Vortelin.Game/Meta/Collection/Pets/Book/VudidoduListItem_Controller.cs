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

    /// <summary>A whole drawing has more room around it than a face.</summary>
    private const float OutlineScale = 1.2f;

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

        // A face says nothing in black, so a kind that is still to be found shows its whole outline.
        var look = kind.models[0];
        imagePetAvatar.Sprite = isOwned ? look.icon : look.modelSprite;
        imagePetAvatar.Color = isOwned ? Color.White : Color.Black;
        imagePetAvatar.Node.Scale = Vector2.One * (isOwned ? 1 : OutlineScale);
        imageItemFrame.Sprite = RewardLook.FrameOf(kind.element);
    }

    public void OnClickItem() => callbackOnClickItem?.Invoke(petType);
}
