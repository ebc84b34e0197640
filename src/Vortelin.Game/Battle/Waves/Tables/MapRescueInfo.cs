namespace Vortelin.Game;

/// <summary>The steps and rewards of a story stage's pet-rescue game.</summary>
public sealed class MapRescueInfo
{
    public bool useABTest;
    public List<StepInfo> steps = [];

    /// <summary>The pet to rescue: the first reward of the last step.</summary>
    public PetDetail? GetRewardPet() =>
        steps.LastOrDefault()?.rewards.FirstOrDefault() is { type: WSRewardData.RewardType.pet, pet: { } pet }
            ? new PetDetail(pet)
            : null;

    /// <summary>Nothing in the game uses it at present.</summary>
    public Sprite? GetRewardPetIcon() => RewardPetModel()?.icon;

    public Sprite? GetRewardPetModelSprite() => RewardPetModel()?.modelSprite;

    private ModelInfo? RewardPetModel() =>
        GetRewardPet() is { } pet && GameInformation.instance.GetPetInfo(pet.petType) != null
            ? pet.GetCurrentModelInfo()
            : null;

    /// <summary>One row of chests.</summary>
    public sealed class StepInfo
    {
        public int BombCount;

        /// <summary>In percent.</summary>
        public int BombExplodeRate;
        public List<WSRewardData> rewards = [];
    }
}
