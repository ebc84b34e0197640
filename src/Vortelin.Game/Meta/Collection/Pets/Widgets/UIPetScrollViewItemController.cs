/*
 * Fills one cell of the grid from a pet, or blanks it for null, and passes on taps. The row binds
 * the callback and hands in the pet through StartChange, which keeps it in petDetail; OnClick
 * sends whatever is kept there.
 */
namespace Vortelin.Game;

/// <summary>A cell of the pet grid. An empty one reports its taps too.</summary>
public sealed class UIPetScrollViewItemController : Component
{
    private const int StarsThatShine = 5;

    /// <summary>All that an empty cell lacks.</summary>
    public required Node content;
    public required Label textLevel;
    public required Image imageAvatar;
    public required Image imageFrame;
    public required Node imageNew;
    public required Node imageLock;
    public required Button button;
    public required UIStarList groupStar;
    public required Node effect5Stars;
    public required CanvasGroup canvasGroup;
    public Action<PetDetail?>? callbackOnClickPet;

    public PetDetail? petDetail { get; private set; }

    public void StartChange(PetDetail? pet)
    {
        petDetail = pet;
        // A reused cell may still be fading in, and that tween would go on overwriting the alpha
        // set next.
        Tween.KillAll(canvasGroup);
        canvasGroup.Alpha = 1;
        content.SetActive(pet != null);
        // An empty cell can be tapped, while a pet that is in a battle slot can't.
        button.Interactable = pet == null || !DataManager.Instance.petData.IsInBattleSlot(pet);
        if (pet == null)
            return;

        imageNew.SetActive(pet.isNew);
        imageLock.SetActive(pet.isLocked);
        imageAvatar.Sprite = pet.GetCurrentModelInfo().icon;
        imageFrame.Sprite = RewardLook.FrameOf(pet.element);
        textLevel.Text = $"{pet.level:00}";
        groupStar.StartShow(pet.levelEvolution);
        effect5Stars.SetActive(pet.levelEvolution >= StarsThatShine);
    }

    public void OnClick()
    {
        AudioManager.PlaySound(DataAudioList.Instance.listAudioInUi.buttonClicked);
        callbackOnClickPet?.Invoke(petDetail);
    }
}
