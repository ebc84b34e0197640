/*
 * Holds a mount's progress in one special skill as plain saved fields, and finds the shared
 * definition from the saved kinds when it is first asked for. CanUnlock and Unlock both go through
 * UnlockStatus, so the check and the act follow the same rules, but only Unlock sets unLocked.
 */
namespace Vortelin.Game;

/// <summary>A special skill that one mount owns. The names and order of its fields are the save format.</summary>
public sealed class ActiveSkillDetail : IOwnedSkill
{
    public enum UnlockActiveSkillStatus
    {
        Already = 0,
        NotEnoughLevel = 1,
        Successful = 2,
        Unknown = 3,
    }

    public IActiveSkillInfo.Type myType;
    public IMountInfo.MountType mountType;
    public int level;
    public int levelMax;
    public int levelCanBeUnlocked;
    public bool unLocked;
    public int myIndex;

    [NonSerialized]
    private IActiveSkillInfo? _myInfo;

    public ActiveSkillDetail() { }

    public ActiveSkillDetail(IMountInfo _mountInfo, IActiveSkillInfo _myInfo, int _levelCanBeUnlocked)
    {
        myType = _myInfo.myType;
        mountType = _mountInfo.mountType;
        level = 1;
        levelMax = _myInfo.levelMax;
        levelCanBeUnlocked = _levelCanBeUnlocked;
    }

    /// <summary>
    /// Keeps the definition once found; a null result isn't kept, so the next call searches again.
    /// </summary>
    public IActiveSkillInfo? myInfo =>
        _myInfo ??= GameInformation
            .instance.GetMountInfo(mountType)
            ?.activeSkill.skillsInfo.Find(entry => entry.info.myType == myType)
            ?.info;

    int IOwnedSkill.Level
    {
        get => level;
        set => level = value;
    }
    int IOwnedSkill.Slot => myIndex;
    bool IOwnedSkill.IsUnlocked => unLocked;

    public bool IsMaxLevel() => level >= levelMax;

    public bool CanUnlock(int _levelEvolution, Action<UnlockActiveSkillStatus>? _result = null)
    {
        var status = UnlockStatus(_levelEvolution);
        _result?.Invoke(status);
        return status == UnlockActiveSkillStatus.Successful;
    }

    public void Unlock(int _levelEvolution, Action<UnlockActiveSkillStatus>? _result = null)
    {
        var status = UnlockStatus(_levelEvolution);
        // With |= a skill that is already unlocked stays so when the status is Already. The
        // callback runs after the change.
        unLocked |= status == UnlockActiveSkillStatus.Successful;
        _result?.Invoke(status);
    }

    private UnlockActiveSkillStatus UnlockStatus(int levelEvolution)
    {
        // Comes before the unLocked check, so a skill without a definition is Unknown even when it
        // was unlocked.
        if (myInfo == null)
            return UnlockActiveSkillStatus.Unknown;
        if (unLocked)
            return UnlockActiveSkillStatus.Already;
        // With levelCanBeUnlocked at 3, evolution level 2 gives NotEnoughLevel and 3 gives
        // Successful.
        return levelEvolution >= levelCanBeUnlocked
            ? UnlockActiveSkillStatus.Successful
            : UnlockActiveSkillStatus.NotEnoughLevel;
    }
}
