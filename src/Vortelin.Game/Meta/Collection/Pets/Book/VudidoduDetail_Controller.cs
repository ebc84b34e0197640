/*
 * Shows one kind of pet on a card that slides in from AwayY to 0 and turns over when another kind
 * is chosen. StartShow fills the card before it slides in. StartChangePet instead runs Flip, which
 * narrows the card to nothing, swaps its face at zero width and widens it again, once for the back
 * and once for the new front. Both paths end in StartRefresh, which looks the kind up in
 * GameInformation.
 */
namespace Vortelin.Game;

/// <summary>The links of <see cref="VudidoduDetail_Controller"/>.</summary>
public sealed class VudidoduDetail_Panel
{
    public required Image imagePetCard;
    public required Image imagePetAvatar;
    public required Image imagePetElemental;
    public required Label textPetName;
    public required Label textPetDescription;
    public required UIBasicSkillController attack;
}

/// <summary>The card of the pet book, which turns over to show another kind.</summary>
public sealed class VudidoduDetail_Controller : Component
{
    public const float AwayY = 700;

    private const float SlideSeconds = 0.2f;
    private const float QuarterTurnSeconds = 0.04f;

    public required VudidoduDetail_Panel viewObject;
    public required ElementSprites elementSprites;
    public required Sprite? spriteCardFont;
    public required Sprite? spriteCardBack;

    private Routine? flip;

    public Wait StartShow(IPetInfo.PetType kind)
    {
        StartRefresh(kind);
        return Node.Rect.TweenAnchoredY(0, SlideSeconds).WaitForEnd();
    }

    public void Hide() => Node.Rect.TweenAnchoredY(AwayY, SlideSeconds);

    public void StartChangePet(IPetInfo.PetType kind)
    {
        // Stopping the flip under way keeps its later steps from filling the card with the earlier
        // kind after the newer one has been chosen.
        flip?.Stop();
        flip = StartRoutine(Flip(kind));
    }

    /// <summary>
    /// Four turns and one pause on the back take 0.04 s each, so a whole flip lasts about 0.2 s.
    /// </summary>
    private IEnumerator Flip(IPetInfo.PetType kind)
    {
        yield return Turn(0);
        ShowFace(isFront: false);
        yield return Turn(1);
        yield return Wait.Seconds(QuarterTurnSeconds);
        yield return Turn(0);
        ShowFace(isFront: true);
        StartRefresh(kind);
        yield return Turn(1);
    }

    private IEnumerator Turn(float width)
    {
        yield return viewObject
            .imagePetCard.Node.TweenScaleX(width, QuarterTurnSeconds)
            .Eased(Ease.InCirc)
            .WaitForEnd();
    }

    private void ShowFace(bool isFront)
    {
        viewObject.imagePetCard.Sprite = isFront ? spriteCardFont : spriteCardBack;
        viewObject.imagePetAvatar.Node.SetActive(isFront);
    }

    private void StartRefresh(IPetInfo.PetType petType)
    {
        // A kind without data leaves the card's earlier content in place.
        if (GameInformation.instance.GetPetInfo(petType) is not { } kind)
            return;
        var view = viewObject;
        view.imagePetAvatar.Sprite = kind.models[0].modelSprite;
        view.imagePetAvatar.Color = Vudidodu_Controller.IsOwned(petType) ? Color.White : GrowthEffects.Silhouette;
        view.imagePetElemental.Sprite = elementSprites.For(kind.element);
        view.textPetName.Text = kind.petName;
        view.textPetDescription.Text = kind.description;
        var attack = kind.basicAttackInfo;
        view.attack.Show(attack.sprite, attack.myName, attack.description);
    }
}
