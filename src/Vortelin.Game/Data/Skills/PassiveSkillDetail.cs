namespace Vortelin.Game;

/// <summary>A passive skill that one mount or pet owns. The names and order of its fields are the save format.</summary>
public sealed class PassiveSkillDetail : IOwnedSkill
{
    public enum TypeHost
    {
        pet = 0,
        mount = 1,
    }

    public enum UnlockPassiveSkillStatus
    {
        Already = 0,
        NotEnoughLevel = 1,
        Successful = 2,
        Unknown = 3,
    }

    // Only here for the save format: prices come from the owner's tables.
    private int[] _numSoulStonesNeedToUpdragePassiveSkill = [0, 10, 20, 50, 100];

    public TypeHost typeHost;
    public IPassiveSkillInfo.Type myType;
    public IMountInfo.MountType mountType;
    public string? petID;
    public int level;
    public int levelMax;
    public int levelCanBeUnlocked;
    public bool unLocked;

    /// <summary>A mount's skills count from 1 (0 is its active skill), a pet's from 0.</summary>
    public int myIndex;

    [NonSerialized]
    private IPassiveSkillInfo? _myInfo;

    public PassiveSkillDetail() { }

    public PassiveSkillDetail(IMountInfo _mountInfo, IPassiveSkillInfo _myInfo, int _levelCanBeUnlocked, int _index)
        : this(null, _myInfo, _levelCanBeUnlocked)
    {
        typeHost = TypeHost.mount;
        mountType = _mountInfo.mountType;
        myIndex = _index;
    }

    public PassiveSkillDetail(string? _petId, IPassiveSkillInfo _myInfo, int _levelCanBeUnlocked)
    {
        petID = _petId;
        myType = _myInfo.myType;
        level = 1;
        levelMax = _myInfo.levelMax;
        levelCanBeUnlocked = _levelCanBeUnlocked;
    }

    /// <summary>A pet's skill as the service describes it, already unlocked.</summary>
    public PassiveSkillDetail(string? _petId, WSPassiveSkillDetail skill, int _myIndex)
    {
        petID = _petId;
        myType = skill.type;
        level = skill.level;
        levelMax = myInfo?.levelMax ?? level;
        levelCanBeUnlocked = 1;
        unLocked = true;
        myIndex = _myIndex;
    }

    /// <summary>The definition: a pet's is found by kind, a mount's by slot.</summary>
    public IPassiveSkillInfo? myInfo =>
        _myInfo ??= typeHost switch
        {
            TypeHost.pet => GameInformation.instance.GetPetPassiveSkillInfo(myType),
            TypeHost.mount => FindInMountSlot(),
            _ => null,
        };

    int IOwnedSkill.Level
    {
        get => level;
        set => level = value;
    }
    int IOwnedSkill.Slot => myIndex;
    bool IOwnedSkill.IsUnlocked => unLocked;

    public bool IsMaxLevel() => level >= levelMax;

    public bool CanUnlock(int _levelEvolution, Action<UnlockPassiveSkillStatus>? _result = null)
    {
        var status = UnlockStatus(_levelEvolution);
        _result?.Invoke(status);
        return status == UnlockPassiveSkillStatus.Successful;
    }

    public void Unlock(int _levelEvolution, Action<UnlockPassiveSkillStatus>? _result = null)
    {
        var status = UnlockStatus(_levelEvolution);
        unLocked |= status == UnlockPassiveSkillStatus.Successful;
        _result?.Invoke(status);
    }

    /// <summary>Becomes one of the given kinds at random, keeping as much of its level as that kind allows.</summary>
    public void Reroll(List<IPassiveSkillInfo.Type> _newSkillType)
    {
        if (_newSkillType.Count == 0)
            return;
        var random = DataManager.Instance.randomProvider.GetOrCreateNewRandomObject(RandomProvider.PetSkillReroll);
        myType = _newSkillType[random.Range(0, _newSkillType.Count)];
        _myInfo = null;
        levelMax = myInfo?.levelMax ?? levelMax;
        level = Math.Max(1, Math.Min(level, levelMax));
    }

    private UnlockPassiveSkillStatus UnlockStatus(int levelEvolution)
    {
        if (myInfo == null)
            return UnlockPassiveSkillStatus.Unknown;
        if (unLocked)
            return UnlockPassiveSkillStatus.Already;
        return levelEvolution >= levelCanBeUnlocked
            ? UnlockPassiveSkillStatus.Successful
            : UnlockPassiveSkillStatus.NotEnoughLevel;
    }

    private IPassiveSkillInfo? FindInMountSlot()
    {
        if (GameInformation.instance.GetMountInfo(mountType) is not { } mount)
            return null;
        if (myIndex == 0)
            myIndex = 1;
        return mount.passiveSkill.skillsInfo.ElementAtOrDefault(myIndex - 1)?.info;
    }
}
