namespace Vortelin.Game;

/// <summary>What the rows of a mount's and a pet's skills share: the level, the upgrade button and the lock.</summary>
public abstract class SkillRow : Component
{
    protected const float SlideSeconds = 0.1f;

    public required Node panelContent;
    public required Button buttonUpgrage;
    public required Label textButtonUpgrade;

    /// <summary>Makes a list's rows as many as it has skills, keeping those that it can.</summary>
    public static void Fit<TRow>(List<TRow> rows, int count, Func<TRow> addRow)
        where TRow : SkillRow
    {
        for (; rows.Count > count; rows.RemoveAt(0))
            rows[0].Node.Destroy();
        while (rows.Count < count)
            addRow().Node.SetActive(false);
    }

    protected void ShowLevel(Label textLevel, Node panelLock, bool isUsable, int level, bool isMaxLevel)
    {
        panelLock.SetActive(!isUsable);
        textLevel.Text = isUsable ? Loc.Format("MountPetDetail/LevelSkill", level) : "";
        buttonUpgrage.Node.SetActive(isUsable);
        buttonUpgrage.Interactable = !isMaxLevel;
        textButtonUpgrade.Text = Loc.Get(isMaxLevel ? "MountPetDetail/MAX" : "MountPetDetail/Upgrade");
    }
}
