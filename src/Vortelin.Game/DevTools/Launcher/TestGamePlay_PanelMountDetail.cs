namespace Vortelin.Game;

/// <summary>Edits a mount's level, evolution and skills for a test battle.</summary>
public sealed class TestGamePlay_PanelMountDetail : TestGamePlay_PanelDetail
{
    public required Node activeSkillContainer;

    public MountDetail? mountDetail { get; private set; }

    public void Show(IMountInfo.MountType kind)
    {
        if (mountDetail?.mountType != kind)
            SetDataFirst(new MountDetail(kind));
        Node.SetActive(true);
    }

    public void SetDataFirst(MountDetail mount)
    {
        mountDetail = mount;
        ShowLevels(mount.level, mount.levelEvolution);
        activeSkillContainer.ClearChildren();
        foreach (var skill in mount.activeSkills)
            rowTemplate.Create(activeSkillContainer).Show(skill);
        ShowPassiveSkills(mount);
    }

    public override void CheckValueLevel() => mountDetail?.level = ReadClamped(inputLevel, 1, mountDetail.levelMax);

    public override void CheckValueLevelEvolution()
    {
        if (mountDetail is not { } mount)
            return;
        var evolution = ReadClamped(inputLevelEvolution, mount.myInfo.basicLevelEvolution, mount.levelEvolutionMax);
        if (evolution == mount.levelEvolution)
            return;

        mount.levelEvolution = evolution;
        mount.passiveSkills.ForEach(skill => skill.unLocked = skill.levelCanBeUnlocked <= evolution);
        ShowPassiveSkills(mount);
    }

    /// <summary>The edited mount, if it is of the same kind as the given one.</summary>
    public MountDetail? GetData(MountDetail detail)
    {
        if (mountDetail?.mountType != detail.mountType)
            return null;
        mountDetail.ForcedSummon();
        return mountDetail;
    }

    private void ShowPassiveSkills(MountDetail mount)
    {
        passiveSkillContainer.ClearChildren();
        foreach (var skill in mount.passiveSkills.Where(skill => skill.unLocked))
            rowTemplate.Create(passiveSkillContainer).Show(skill);
    }
}
