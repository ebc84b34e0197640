/*
 * Draws a pet from a temporary PetDetail built of its kind and stars, and keeps only the kind for
 * the tap. InitDataForDroneFeature therefore has to run before DoActionOnClick, whose tooltip is
 * not given the stars.
 */
using static Vortelin.Game.ICharacterController;

namespace Vortelin.Game;

/// <summary>A kind of pet at a number of stars. A tap opens its tooltip.</summary>
public sealed class DroneIconCell : Component
{
    public required Image _shipIcon;
    public required Image _elementBorder;
    public required IReadOnlyList<Node> _listStars;

    private IPetInfo.PetType _petID;

    public void InitDataForDroneFeature(IPetInfo.PetType petType, int numberOfStar)
    {
        _petID = petType;
        var pet = new PetDetail(petType, "", numberOfStar);
        _shipIcon.Sprite = pet.GetCurrentModelInfo().modelSprite;
        _elementBorder.Sprite = RewardLook.FrameOf(KnownElement(pet.element));
        _listStars.ShowFirst(numberOfStar);
    }

    public void DoActionOnClick() =>
        PopupManager.Instance.CreatePopupInfo(new PetDetail(_petID, "")).MoveToHeightOf(Node);

    /// <summary>
    /// Replaces other elements with fire before FrameOf sees them, which would otherwise choose the
    /// normal border.
    /// </summary>
    private static Element KnownElement(Element element)
    {
        if (element is Element.fire or Element.water or Element.wood)
            return element;
        Log.Error("Unknown Element!!! Temporary use Fire Border.");
        return Element.fire;
    }
}
