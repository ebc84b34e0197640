namespace Vortelin.Game;

/// <summary>One pet in the frame of its element, or an empty place that takes no tap.</summary>
public sealed class RewardPetCell : Component
{
    public required Image imgIcon;
    public required Image imgBorder;
    public Action<RewardPetCell>? onClick;

    public PetDetail? data { get; private set; }

    public void SetData(PetDetail? pet)
    {
        data = pet;
        imgIcon.Enabled = imgBorder.Enabled = pet != null;
        if (pet != null)
            (imgIcon.Sprite, imgBorder.Sprite) = (pet.GetCurrentModelInfo().icon, RewardLook.FrameOf(pet.element));
    }

    public void OnClick()
    {
        if (data != null)
            onClick?.Invoke(this);
    }
}
