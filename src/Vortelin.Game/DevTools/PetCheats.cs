namespace Vortelin.Game;

/// <summary>Shortcuts to a collection of pets, for tests and playtests.</summary>
public static class PetCheats
{
    /// <summary>A pet as the service hands it out, with the skills that go with its stars.</summary>
    public static PetDetail Add(int kind, int stars, int level = 1)
    {
        var described =
            UtilitiesForWebserviceOffline.CreateNewPetDetail((IPetInfo.PetType)kind, stars)
            ?? throw new ArgumentException($"There is no pet of kind {kind}.");
        var pet = new PetDetail(described, isNew: true) { level = level };
        DataManager.Instance.petData.AddNewPet(pet);
        return pet;
    }

    /// <summary>A pet on the left that is ready to evolve, material for every upgrade, shards and gold.</summary>
    public static void FillCollection()
    {
        var data = DataManager.Instance;
        var pets = data.petData;
        pets.currentPetOnLeftDetail = Add(6, stars: 3, level: 30);
        Add(21, stars: 5, level: 44).isLocked = true;
        foreach (var kind in new[] { 6, 6, 9, 12, 15, 30 })
            Add(kind, stars: 3);
        foreach (var kind in new[] { 1, 2, 3, 4 })
            Add(kind, stars: 1).isNew = false;
        pets.petShards.AddRange([new((IPetInfo.PetType)5, 12), new((IPetInfo.PetType)40, 120)]);
        data.playerData.gold = 200_000;
    }
}
