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
        _elementBorder.Sprite = RewardLook.FrameOf(pet.element);
        _listStars.ShowFirst(numberOfStar);
    }

    public void DoActionOnClick() =>
        PopupManager.Instance.CreatePopupInfo(new PetDetail(_petID, "")).MoveToHeightOf(Node);
}
