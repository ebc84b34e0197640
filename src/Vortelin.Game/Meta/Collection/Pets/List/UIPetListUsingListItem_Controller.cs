/*
 * Shows one battle slot, left or right, and reads its pet anew from the player's data at every
 * Refresh. UIPetListUsingList_Controller slides and refreshes the two slots together, while
 * UIPetList_Controller calls SetChanging on the one that is being changed. Taps aren't decided
 * here: they go to the open pet list with this slot as argument.
 */
namespace Vortelin.Game;

/// <summary>A battle slot, with its pet and the buttons that change it.</summary>
public sealed class UIPetListUsingListItem_Controller : Component
{
    private const float SlideSeconds = 0.2f;
    private const float BobHeight = 20;
    private const float BobSeconds = 2;

    public required Side side;
    public required UiRect panelMain;

    /// <summary>All that an empty slot lacks.</summary>
    public required Node content;
    public required Node emptyMark;
    public required Image imageAvatar;
    public required Image imageShadow;
    public required Image imageElement;
    public required ElementSprites elementSprites;
    public required Label textLevel;
    public required Label textName;
    public required UIStarList groupStar;
    public required ImageTextButton buttonChange;
    public required Sprite? spriteIconChange;
    public required Sprite? spriteIconSelect;
    public required Button buttonRemove;

    /// <summary>
    /// True while this slot is the one being changed. SetChanging sets it, and Refresh reads it to
    /// show either the change or the remove button.
    /// </summary>
    private bool isCharging;

    public enum Side
    {
        Left = 0,
        Right = 1,
    }

    /// <summary>
    /// The pet as of the last Refresh. The list reads it to tell a filled slot from an empty one.
    /// </summary>
    public PetDetail? petDetail { get; private set; }

    /// <summary>
    /// Null while the list is closed, and taps are then dropped.
    /// </summary>
    private static UIPetList_Controller? List => UIPetList_Manager.instance.controller;

    public void StartShow(Vector2 from)
    {
        // Drawn before the slide, so the slot comes in with its present pet.
        Refresh();
        panelMain.TweenAnchored(Vector2.Zero, SlideSeconds).From(from);
        imageAvatar.Node.Rect.TweenAnchoredY(BobHeight, BobSeconds).Eased(Ease.InOutSine).Yoyo();
        imageShadow.TweenAlpha(0.25f, BobSeconds).Eased(Ease.InOutSine).Yoyo();
    }

    public void StartHide(Vector2 to) => panelMain.TweenAnchored(to, SlideSeconds);

    public void SetChanging(bool isChanging)
    {
        isCharging = isChanging;
        Refresh();
    }

    public void Refresh()
    {
        var pets = DataManager.Instance.petData;
        petDetail = side == Side.Left ? pets.currentPetOnLeftDetail : pets.currentPetOnRightDetail;
        content.SetActive(petDetail != null);
        emptyMark.SetActive(petDetail == null);
        buttonChange.Node.SetActive(!isCharging);
        buttonRemove.Node.SetActive(isCharging);
        buttonChange.imageIcon.Sprite = petDetail == null ? spriteIconSelect : spriteIconChange;
        buttonChange.textValue.Key = petDetail == null ? "PetScreen/Choose" : "PetScreen/Change";
        buttonRemove.Label?.Key = petDetail == null ? "UI/Cancel" : "PetScreen/Remove";
        // An empty slot needs nothing more, since its content is already hidden.
        if (petDetail is not { } pet)
            return;

        imageAvatar.Sprite = pet.GetCurrentModelInfo().modelSprite;
        // The shadow keeps the size of the avatar. At evolution 5 the scale is 0.7 + 0.06 * 5 = 1.
        imageAvatar.Node.Scale = imageShadow.Node.Scale = PetLook.ScaleOf(pet);
        imageElement.Sprite = elementSprites.For(pet.element);
        textLevel.Text = Loc.Format("MountPetDetail/LVPet", pet.level);
        textName.Text = pet.myInfo.petName;
        groupStar.StartShow(pet.levelEvolution);
    }

    public void OnClickView() => List?.OnClickPetUsing(this);

    public void OnClickButonChange() => List?.OnClickButtonChangePet(this);
}
