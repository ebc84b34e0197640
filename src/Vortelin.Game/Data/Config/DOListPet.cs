namespace Vortelin.Game;

/// <summary>The list of all pets, loaded by its path without <see cref="GameInformation"/>.</summary>
public class DOListPet : ITableRecord
{
    public const string PATH_FILE = "DataObject/Pet/List Pet Data";

    public List<IPetInfo> listPetData = [];
    private List<IPetInfo> listPetDataValidated = [];

    public static DOListPet Instance => Tables.Load<DOListPet>(PATH_FILE);

    /// <summary>The pets that have a rarity.</summary>
    public IReadOnlyList<IPetInfo> ListPetData => listPetDataValidated;

    public void OnLoaded() => listPetDataValidated = listPetData.FindAll(pet => pet.rarityValue > 0);

    public IPetInfo? GetPetInfo(IPetInfo.PetType type)
    {
        var info = listPetDataValidated.FindLast(pet => pet.petType == type);
        if (info == null)
            Log.Error($"GetPetInfo error: {type}");
        return info;
    }
}
