namespace Vortelin.Game;

/// <summary>A special skill that one mount owns. The names and order of its fields are the save format.</summary>
public sealed class ActiveSkillDetail : IOwnedSkill
{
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

    public void Unlock(int _levelEvolution) => unLocked |= myInfo != null && _levelEvolution >= levelCanBeUnlocked;
}
