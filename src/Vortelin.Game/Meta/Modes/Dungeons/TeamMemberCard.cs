/*
 * Both public overloads of SetData reduce a mount or a pet to a model, an element, a level and a
 * star count, and Show draws those. A null member gives nulls and 0 stars, which is what makes the
 * place look empty.
 */
namespace Vortelin.Game;

/// <summary>A small card of a mount or a pet, framed by its element; without one it is an empty place.</summary>
public sealed class TeamMemberCard : Component
{
    private const int MostStars = 5;

    public required Image imageAvatar;
    public required Image imageFrame;
    public required Sprite? emptyFrame;
    public required Label textLevel;
    public required UIStarList groupStar;
    public required Node effect5Stars;

    public void SetData(MountDetail? mount) =>
        Show(mount?.GetCurrentModelInfo(), mount?.element, mount?.level, mount?.levelEvolution ?? 0);

    public void SetData(PetDetail? pet) =>
        Show(pet?.GetCurrentModelInfo(), pet?.element, pet?.level, pet?.levelEvolution ?? 0);

    private void Show(ModelInfo? model, ICharacterController.Element? element, int? level, int stars)
    {
        imageAvatar.Sprite = model?.icon;
        imageAvatar.Node.SetActive(model != null);
        imageFrame.Sprite = element is { } known ? RewardLook.FrameOf(known) : emptyFrame;
        // A level of 7 reads "07", and a null level gives an empty text.
        textLevel.Text = $"{level:00}";
        groupStar.StartShow(stars);
        effect5Stars.SetActive(stars == MostStars);
    }
}
