namespace Vortelin.Game;

/// <summary>The player's mounts: one record per kind. The names and order of its fields are the save format.</summary>
public sealed partial class MountData
{
    public List<MountDetail> listMountDetail = [];
    public IMountInfo.MountType currentMountType;

    [NonSerialized]
    private MountDetail? _currentMountDetail;

    /// <summary>The mount that the player started with.</summary>
    public IMountInfo.MountType originalMountType;

    /// <summary>See <see cref="KnownKinds"/>.</summary>
    public List<MountDetail> mountsOfUnknownKinds = [];

    /// <summary>The mount that goes into battle. Only a summoned mount is accepted.</summary>
    public MountDetail? currentMountDetail
    {
        get => _currentMountDetail ??= GetMountDetail(currentMountType);
        set
        {
            if (value == null)
                Log.Info("Không thể bỏ Brivel ra!"); // The mount can't be taken off.
            else if (!value.hasSummoned)
                Log.Info("Brivel chưa được summon!"); // The mount hasn't been summoned yet.
            else
                (_currentMountDetail, currentMountType) = (value, value.mountType);
        }
    }

    public void InitData()
    {
        listMountDetail = [];
        AddMissingKinds();
    }

    /// <summary>Brings a loaded collection up to date with the kinds and skills that the game has now.</summary>
    public void ValidateData()
    {
        listMountDetail ??= [];
        KnownKinds.Part(listMountDetail, mountsOfUnknownKinds, mount => IsKnown(mount.mountType));
        foreach (var mount in listMountDetail)
        {
            mount.levelEvolution = Math.Clamp(mount.levelEvolution, 1, mount.myInfo.models.Count);
            mount.level = Math.Clamp(mount.level, 1, levelMax);
        }
        AddMissingKinds();
        listMountDetail.Sort((a, b) => a.mountType.CompareTo(b.mountType));
        if (currentMountDetail == null && GetMountDetail(IMountInfo.MountType.Brivel_00) is { } starter)
        {
            starter.ForcedSummon();
            currentMountDetail = starter;
            if (!IsKnown(originalMountType))
                originalMountType = starter.mountType;
        }
        ReplaceRetiredSkill();
    }

    /// <summary>Adds an unsummoned mount; null when the kind is there already.</summary>
    public MountDetail? AddNewMount(IMountInfo.MountType type)
    {
        if (GetMountDetail(type) != null)
            return null;
        var mount = new MountDetail(type);
        listMountDetail.Add(mount);
        return mount;
    }

    public MountDetail? GetMountDetail(IMountInfo.MountType type) =>
        listMountDetail.Find(mount => mount.mountType == type);

    public void SetCurrentMount(MountDetail mountDetail, Action? onFinished = null)
    {
        if (GetMountDetail(mountDetail.mountType) is not { } stored)
        {
            Log.Info(
                listMountDetail.Count == 0
                    ? "listMountDetail is Null or listMountDetail.Count = 0"
                    : "Không có trong danh sách!" // Not in the list.
            );
            return;
        }
        WebserviceHelper.Instance.SellectMount(
            ServiceReply.BehindOverlay(() =>
            {
                currentMountDetail = stored;
                onFinished?.Invoke();
            })
        );
    }

    private static bool IsKnown(IMountInfo.MountType type) => GameInformation.instance.GetMountInfo(type) != null;

    private void AddMissingKinds()
    {
        foreach (var info in GameInformation.instance.mountInfos.Where(info => info.canEnable))
            AddNewMount(info.mountType);
    }

    private void ReplaceRetiredSkill()
    {
        foreach (var skill in GetMountDetail(IMountInfo.MountType.Brivel_08)?.passiveSkills ?? [])
        {
            if (skill.myType == IPassiveSkillInfo.Type.QuickLearner)
                skill.myType = IPassiveSkillInfo.Type.ExtraGuns;
        }
    }
}
