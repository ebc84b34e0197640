namespace Vortelin.Game;

/// <summary>The links of <see cref="UIPetDetailMain_Controller"/>.</summary>
public sealed class UIPetDetailMain_Panel
{
    public required UiRect panelMain;
    public required Image imageAvatar;
    public required Image imageShadow;
    public required Label textName;
    public required Image imageLock;
    public required Image imageElement;
    public required ParticleEmitter particleSacrifice;
    public required ParticleEmitter particleLevelup;
    public required ParticleEmitter particleEvolution;
}

/// <summary>The upper half of the pet screen: the pet itself, with its name and stars.</summary>
public sealed class UIPetDetailMain_Controller : Component
{
    private const float AwayY = 600;
    private const float SlideSeconds = 0.2f;
    private const float FloatHeight = 30;
    private const float FloatSeconds = 2;
    private const float CloseUpZoom = 1.4f;
    private const float CloseUpCenterY = -134;
    private const float CloseUpSeconds = 0.4f;

    public required UIPetDetailMain_Panel viewObject;
    public required UIStarList starsController;
    public required ElementSprites elementSprites;

    /// <summary>The pet and the scenery, which come nearer for a result.</summary>
    public IReadOnlyList<UiRect> stage = [];

    private bool isCloseUp;

    public void StartShow(PetDetail pet)
    {
        Refresh(pet);
        viewObject.panelMain.TweenAnchoredY(0, SlideSeconds).From(AwayY);
        viewObject.imageAvatar.Node.Rect.TweenAnchoredY(FloatHeight, FloatSeconds).Eased(Ease.InOutSine).Yoyo();
    }

    public void Refresh(PetDetail pet)
    {
        var avatar = viewObject.imageAvatar;
        avatar.Sprite = pet.GetCurrentModelInfo().modelSprite;
        avatar.Color = pet.isSummoned ? Color.White : GrowthEffects.Silhouette;
        avatar.Node.Scale = viewObject.imageShadow.Node.Scale = PetLook.ScaleOf(pet);
        viewObject.textName.Text = pet.myInfo.petName;
        viewObject.imageLock.Node.SetActive(pet.isLocked);
        viewObject.imageElement.Sprite = elementSprites.For(pet.element);
        starsController.StartShow(pet.levelEvolution);
    }

    public void Hide() => viewObject.panelMain.TweenAnchoredY(AwayY, SlideSeconds);

    /// <summary>Fills the room over a low panel with the pet, or steps back again.</summary>
    public void SetCloseUp(bool isClose)
    {
        if (isCloseUp == isClose)
            return;
        isCloseUp = isClose;
        var (zoom, scale) = isClose ? (CloseUpZoom, CloseUpZoom) : (1 / CloseUpZoom, 1);
        foreach (var part in stage)
        {
            var y = CloseUpCenterY + (part.AnchoredPosition.Y - CloseUpCenterY) * zoom;
            part.TweenAnchoredY(y, CloseUpSeconds);
            part.Node.TweenScale(scale, CloseUpSeconds);
        }
    }

    /// <summary>Sparks fly, and the pet turns white and back. It plays out even if the upgrade's panel closes.</summary>
    public void PlayUpgrade()
    {
        viewObject.particleLevelup.Play();
        GrowthEffects.Flash(viewObject.imageAvatar);
    }
}
