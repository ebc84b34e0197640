namespace Vortelin.Game;

/// <summary>A chest that carries a pet, which joins the fight when it is picked up.</summary>
public sealed class ChestPetController : MagicChestController
{
    public required SpriteRenderer imgPetIcon;

    private PetDetail? _petDetail;

    public void InitPetData(IPetInfo.PetType petType)
    {
        _petDetail = new PetDetail(petType, "", 1, true);
        imgPetIcon.Sprite = _petDetail.GetCurrentModelInfo().icon;
    }

    protected override void DropItems()
    {
        if (RollDrop(itemDropRate) && DropNearby(listItemCanDrop[0].item) is ItemPet pet && _petDetail != null)
            pet.InitPetInfo(_petDetail);
    }
}
