using System.Globalization;

namespace Vortelin.Game;

/// <summary>The player's pets and shards. The names and order of its fields are the save format.</summary>
public sealed partial class PetData
{
    /// <summary>The id in an empty battle slot.</summary>
    public const string NoPet = "-1";

    private const int DiamondsPerRetiredShard = 2;
    private const int RefundMailSeconds = 99 * 24 * 60 * 60;
    private const int StarsForSaleAchievement = 5;

    private List<PetShard>? _petShards;
    public List<PetDetail> listPetDetail = [];
    public BasicSlotInfo basicSlotPetInfo = new();
    public int countTimeExtendSlotPet;

    /// <summary>The next new pet's id. Ids are never used twice.</summary>
    public int currentIdCreated;
    public string petOnLeftId = NoPet;
    public string petOnRightId = NoPet;

    /// <summary>See <see cref="KnownKinds"/>.</summary>
    public List<PetDetail> petsOfUnknownKinds = [];

    [NonSerialized]
    private PetDetail? _currentPetOnLeftDetail;

    [NonSerialized]
    private PetDetail? _currentPetOnRightDetail;

    public List<PetShard> petShards => _petShards ??= [];

    private static GameInformation Info => GameInformation.instance;
    private static PlayerData Player => DataManager.Instance.playerData;
    private string NextId => currentIdCreated.ToString(CultureInfo.InvariantCulture);

    public void InitData()
    {
        currentPetOnLeftDetail = null;
        currentPetOnRightDetail = null;
        currentIdCreated = 0;
        listPetDetail = [];
        countTimeExtendSlotPet = 0;
        basicSlotPetInfo = new BasicSlotInfo();
        basicSlotPetInfo.Init(Info.extendSlotPetInfo[0]);
    }

    /// <summary>Repairs what earlier versions saved.</summary>
    public void ValidateData()
    {
        listPetDetail ??= [];
        KnownKinds.Part(listPetDetail, petsOfUnknownKinds, pet => Info.GetPetInfo(pet.petType) != null);
        if (GetPetDetail(petOnLeftId) == null)
            currentPetOnLeftDetail = null;
        if (GetPetDetail(petOnRightId) == null)
            currentPetOnRightDetail = null;
        foreach (var pet in listPetDetail)
        {
            pet.levelEvolution = Math.Clamp(pet.levelEvolution, 1, pet.myInfo.models.Count);
            pet.level = Math.Clamp(pet.level, 1, levelMax);
        }
        foreach (
            var shard in petShards.Where(shard => shard is { petType: IPetInfo.PetType.PetFoodSkill, quantity: > 0 })
        )
            RefundByMail(shard);
    }

    /// <summary>A pet that the player does not own.</summary>
    public PetDetail CreateNewPet(IPetInfo.PetType petType, int levelEvolution = PetDetail.FirstEvolution) =>
        new(petType, NextId, levelEvolution, isNew: true);

    public PetDetail AddNewPet(IPetInfo.PetType petType, int levelEvolution = PetDetail.FirstEvolution)
    {
        var pet = CreateNewPet(petType, levelEvolution);
        AddNewPet(pet);
        return pet;
    }

    /// <summary>Takes in a pet built elsewhere, under a new id.</summary>
    public void AddNewPet(PetDetail petDetail)
    {
        // A faulty remote value can name an unknown kind.
        if (Info.GetPetInfo(petDetail.petType) == null)
        {
            Log.Error($"There is no pet of kind {petDetail.petType}.");
            return;
        }
        petDetail.id = NextId;
        petDetail.passiveSkills.ForEach(skill => skill.petID = petDetail.id);
        currentIdCreated++;
        listPetDetail.Add(petDetail);
        DataManager.Instance.vudidoduData.AddToMyVudidOdu(petDetail.petType);
    }

    public PetDetail? GetPetDetail(string? id) => listPetDetail.Find(pet => pet.id == id);

    /// <summary>Whether the player has the shards and the gold for any pet.</summary>
    public bool CanSummonPet =>
        petShards.Exists(shard =>
            Info.GetPetInfo(shard.petType) is { } kind
            && shard.quantity >= kind.shardRequired
            && Player.gold >= kind.summonPrice
        );

    /// <summary>Null for a kind of which the player has never held a shard.</summary>
    public PetShard? ShardsOf(IPetInfo.PetType petType) => petShards.Find(shard => shard.petType == petType);

    public bool HaveOwnedPetType(IPetInfo.PetType petType) => listPetDetail.Exists(pet => pet.petType == petType);

    /// <summary>Removes a pet unless it is locked.</summary>
    public void RemovePet(PetDetail petDetail)
    {
        if (listPetDetail.Count == 0)
            Log.Info("Empty!");
        else if (!listPetDetail.Contains(petDetail))
            Log.Info("Không có pet này, xóa tào lao!"); // No such pet: a bogus removal.
        else if (petDetail.isLocked)
            Log.Info("Pet đang bị khóa"); // The pet is locked.
        else
            listPetDetail.Remove(petDetail);
    }

    public void Sell(PetDetail petDetail, Action<SellPetResult>? result)
    {
        if (!listPetDetail.Contains(petDetail))
        {
            result?.Invoke(new(SellPetResult.Status.Unknown));
            return;
        }
        if (petDetail.isLocked)
        {
            result?.Invoke(new(SellPetResult.Status.PetIsBeingLocked));
            return;
        }
        WebserviceHelper.Instance.SellPet(
            petDetail.id,
            ServiceReply.BehindOverlay<WSSellPet>(
                reply =>
                {
                    RemoveSold(petDetail);
                    Player.gold = reply.gold;
                    result?.Invoke(new(SellPetResult.Status.Successful));
                },
                error => result?.Invoke(new(SellPetResult.Status.ErrorFromServer, error))
            )
        );
    }

    private void RemoveSold(PetDetail pet)
    {
        if (pet.id == petOnLeftId)
            currentPetOnLeftDetail = null;
        if (pet.id == petOnRightId)
            currentPetOnRightDetail = null;
        listPetDetail.Remove(pet);
        if (pet.levelEvolution == StarsForSaleAchievement)
            DataManager.Instance.achievementData.AddValueToAchievement(AchievementValueType.SellPet5Stars, 1);
    }

    /// <summary>Skill food can no longer be summoned from shards, so they are paid back in diamonds.</summary>
    private static void RefundByMail(PetShard shard)
    {
        var refund = new WSRewardData(ItemInfo.ItemID.diamond, DiamondsPerRetiredShard * shard.quantity);
        DataManager.Instance.mailBoxData.CreateAndAddNewMail(
            "Vortelin",
            MailDetail.MailType.CompensateDadovuv,
            refund,
            RefundMailSeconds
        );
        shard.quantity = 0;
    }
}
