using ItemID = Vortelin.Game.ItemInfo.ItemID;

namespace Vortelin.Game;

/// <summary>Gives the player a reward of the season's track.</summary>
internal static class SeasonRewardClaim
{
    private const int PoolPetWeight = 10;
    private const int PoolPetEvolution = 4;

    private static DataManager Data => DataManager.Instance;

    private static PopupManager Popups => PopupManager.Instance;

    /// <param name="onChanged">Runs when the reward may have been claimed.</param>
    public static void TryClaimReward(RewardInfo reward, Action onChanged)
    {
        if (ItemInfo.IsItemAnEgg(reward.reward) && !Data.inventoryData.eggStoreData.canAddEgg)
        {
            Popups.CreateToast(Loc.Get("UI/FullEggSlot"));
        }
        else if (reward.reward == ItemID.RandomSoulStone)
        {
            // The picker marks the reward itself, as it credits the stones.
            Popups.CreatePopupSelectSoulstone(reward, onChanged);
        }
        else
        {
            reward.claim = true;
            Grant(reward.reward, reward.quantity);
            onChanged();
        }
    }

    /// <summary>The pet that a <see cref="ItemID.PetRare10"/> turns out to be.</summary>
    public static WSRewardData? DrawRarePet()
    {
        var pool = GameInformation.instance.shopInfo.superBonusInfo.poolPets.FindAll(pet =>
            (int)pet.weight == PoolPetWeight
        );
        return UtilitiesForWebserviceOffline.CreateRewardPet(pool[Rng.Range(0, pool.Count)].petType, PoolPetEvolution);
    }

    private static void Grant(ItemID id, int quantity)
    {
        if (id == ItemID.PetRare10)
        {
            CreateRandomPetShard();
        }
        else if (ItemInfo.IsItemAPerk(id))
        {
            Data.playerData.UnlockPerk(id);
            Popups.CreatePopupPerkReward(id);
        }
        else if (RewardClaim.OpensAtOnce(id))
        {
            Scheduler.Run(
                UtilitiesForWebserviceOffline.ClaimReward([new(id, quantity)], MailDetail.MailType.SeasonPassReward)
            );
        }
        else
        {
            Data.inventoryData.AddStackableItem(id, quantity);
            Popups.CreatePopupReward(new StackableItemData(id, quantity));
        }
    }

    private static void CreateRandomPetShard()
    {
        if (DrawRarePet() is not { } pet)
            return;
        ApplicationManager.instance.ReceiveReward(pet);
        Popups.CreatePopupReward(pet);
    }
}
