namespace Vortelin.Game;

// Pools that follow from the pet and item tables, so that a new pet or piece needs no entry here.
public partial class RewardCollectInfo
{
    /// <summary>Keeps the filled-in pet pool to one element.</summary>
    public ICharacterController.Element? petElement;

    /// <summary>Shares each star group's weight out among its pets, for an egg that is drawn without groups.</summary>
    public bool weighPetsByStars;

    internal void FillPools(List<IPetInfo> pets, List<ItemInfo> items)
    {
        if (rewardPetDropRate > 0 && poolRewardPet.Count == 0)
        {
            var pool = pets.FindAll(pet => petElement == null || pet.element == petElement);
            poolRewardPet = pool.ConvertAll(pet => new RewardPetCollectInfo
            {
                petType = pet.petType,
                weight = WeightOf(pet, pool),
            });
        }
        if (rewardEquipmentDropRate > 0 && poolRewardEquipment.Count == 0)
            poolRewardEquipment.AddRange(
                items.OfType<EquipmentInfo>().Select(kind => new RewardEquipmentCollectInfo { equipmentType = kind.id })
            );
    }

    private float WeightOf(IPetInfo pet, List<IPetInfo> pool) =>
        weighPetsByStars
            ? groupRarity.ElementAtOrDefault(pet.rarityValue - 1)
                / pool.Count(other => other.rarityValue == pet.rarityValue)
            : 1;
}
