namespace Vortelin.Game;

/// <summary>The pictures of one slot for a material pet.</summary>
public sealed record UIPetSelection(
    Button button,
    Image imageFrame,
    Image imageAvatar,
    Node imageIcon,
    Label textStar,
    UIStarList starList
);

/// <summary>A slot for a pet that an upgrade will use up. Its kinds differ in what they show while empty.</summary>
public abstract class UIPetSelectionController(UIPetSelection view) : Component
{
    private const float FlightSeconds = 0.2f;
    private const float LandingScale = 0.1f;

    public readonly UIPetSelection selectionView = view;
    private readonly Sprite? emptyFrame = view.imageFrame.Sprite;
    public PetDetail? petDetailMain;
    public PetDetail? petDetail;
    public Action<PetDetail?>? callbackOnClick;

    public void StartRefresh()
    {
        var avatar = selectionView.imageAvatar;
        (avatar.Sprite, avatar.Color) = (petDetail?.GetCurrentModelInfo().icon, Color.White);
        (avatar.Node.Rect.AnchoredPosition, avatar.Node.Scale) = (Vector2.Zero, Vector2.One);
        avatar.Enabled = petDetail != null;
        ShowFrameOf(petDetail);
        selectionView.imageIcon.SetActive(false);
        selectionView.starList.StartShow(petDetail?.levelEvolution ?? 0);
        if (petDetail == null && petDetailMain != null)
            ShowWhatFits(petDetailMain);
    }

    /// <summary>Flies the picture into the pet that grows.</summary>
    public void SacrificePet(Node toPanel)
    {
        var avatar = selectionView.imageAvatar;
        selectionView.starList.ResetAll();
        ShowFrameOf(null);
        avatar.Node.TweenPosition(toPanel.Position.MoveY(0.1f), FlightSeconds);
        avatar.Node.TweenScale(LandingScale, FlightSeconds);
        avatar.TweenAlpha(0, FlightSeconds).Eased(Ease.InQuad);
    }

    public void OnClick() => callbackOnClick?.Invoke(petDetail);

    protected virtual void ShowWhatFits(PetDetail mainPet) { }

    protected void ShowFrameOf(PetDetail? pet) =>
        selectionView.imageFrame.Sprite = pet == null ? emptyFrame : RewardLook.FrameOf(pet.element);

    protected override void OnCreate() => selectionView.button.Clicked += OnClick;
}

/// <summary>Takes any pet, so it shows nothing while empty.</summary>
public sealed class UIPetSelectionControllerLeveling(UIPetSelection view) : UIPetSelectionController(view);

/// <summary>Shows the stars that a material must have.</summary>
public sealed class UIPetSelectionControllerEvolution(UIPetSelection view) : UIPetSelectionController(view)
{
    protected override void ShowWhatFits(PetDetail mainPet)
    {
        selectionView.imageIcon.SetActive(true);
        selectionView.textStar.Text = $"{mainPet.levelEvolution}";
    }
}

/// <summary>Shows a ghost of the kind that a material must be.</summary>
public sealed class UIPetSelectionControllerSkillup(UIPetSelection view) : UIPetSelectionController(view)
{
    protected override void ShowWhatFits(PetDetail mainPet)
    {
        var avatar = selectionView.imageAvatar;
        (avatar.Enabled, avatar.Sprite, avatar.Alpha) = (true, mainPet.GetCurrentModelInfo().icon, 0.25f);
        ShowFrameOf(mainPet);
    }
}
