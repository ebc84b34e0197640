namespace Vortelin.Game;

/// <summary>One pet. The names and order of its fields are the save format.</summary>
public sealed partial class PetDetail
{
    /// <summary>Asks for evolution level 1.</summary>
    public const int FirstEvolution = -1;

    public bool isNew;
    public int level;
    public int levelEvolution;
    public string id = "";
    public int exp;
    public IPetInfo.PetType petType;

    [NonSerialized]
    private IPetInfo? _myInfo;

    private List<PassiveSkillDetail>? _passiveSkills;

    /// <summary>A locked pet can be neither sold nor fed to another.</summary>
    public bool isLocked;
    public int salePriceDefault = 100;

    /// <summary>False only for the preview of a kind that has yet to be summoned from shards.</summary>
    public bool isSummoned = true;
    public int numberOfReroll;

    public PetDetail() { }

    public PetDetail(IPetInfo.PetType petType, string id, int levelEvolution = FirstEvolution, bool isNew = false)
    {
        this.petType = petType;
        this.id = id;
        this.levelEvolution = levelEvolution == FirstEvolution ? 1 : levelEvolution;
        this.isNew = isNew;
        level = 1;
        _passiveSkills = [];
    }

    /// <summary>A pet as the service describes it.</summary>
    public PetDetail(WSPetDetail other, bool isNew = false)
        : this(other.petType, other.id, other.levelEvolution, isNew)
    {
        level = other.level;
        exp = other.exp;
        isLocked = other.isLocked;
        foreach (var skill in other.passiveSkills)
            LearnSkill(skill);
    }

    public IPetInfo myInfo
    {
        get =>
            _myInfo ??=
                GameInformation.instance.GetPetInfo(petType)
                ?? throw new InvalidOperationException($"There is no pet of kind {petType}.");
        set => _myInfo = value;
    }

    public List<PassiveSkillDetail> passiveSkills
    {
        get => _passiveSkills ??= [];
        set => _passiveSkills = value;
    }

    public ICharacterController.Element element => myInfo.element;
    public int levelMax => PetData.levelMax;
    public int levelEvolutionMax => PetData.levelEvolutionMax;
    public int levelCap => PetData.LevelCap(levelEvolution);
    public int expLimit => PetData.ExpNeedToUpLevel(level);
    public int goldNeedToEvolve => PetData.GoldNeedToEvolve(levelEvolution);

    private static PlayerData Player => DataManager.Instance.playerData;
    private static PetData Collection => DataManager.Instance.petData;

    public ModelInfo GetCurrentModelInfo() => myInfo.models[Math.Clamp(levelEvolution, 1, myInfo.models.Count) - 1];

    /// <summary>A stand-in at another level, which leaves this record as it is.</summary>
    public PetDetail AtLevel(int newLevel, int newEvolution)
    {
        var copy = (PetDetail)MemberwiseClone();
        (copy.level, copy.levelEvolution) = (newLevel, newEvolution);
        return copy;
    }

    public int GetSalePrice()
    {
        var prices = GameInformation.instance.salePriceInfo?.pets;
        return levelEvolution >= 1 && levelEvolution <= prices?.Count ? prices[levelEvolution - 1] : salePriceDefault;
    }

    /// <summary>Locks an unlocked pet and unlocks a locked one.</summary>
    public void SetLockStatus(Action? onLockSucessfully = null) =>
        WebserviceHelper.Instance.LockPet(
            id,
            ServiceReply.BehindOverlay<WSLockPet>(
                reply =>
                {
                    isLocked = reply.isLocked;
                    onLockSucessfully?.Invoke();
                },
                ServiceReply.ShowError
            )
        );

    private static List<string> IdsOf(List<PetDetail> pets) => pets.ConvertAll(pet => pet.id);

    /// <summary>Settles a growth step: the gold that is left, and the pets that it used up.</summary>
    private static void Pay(int goldLeft, IEnumerable<PetDetail> sacrifices)
    {
        Player.gold = goldLeft;
        foreach (var pet in sacrifices.ToList())
            Collection.RemovePet(pet);
    }
}
