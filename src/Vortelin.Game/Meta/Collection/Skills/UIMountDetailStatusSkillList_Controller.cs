/*
 * Matches the rows to the mount's skills and brings them in one by one. StartChange first slides
 * the present rows out and then takes the same path as StartShow. Rows are reused, and their
 * callbacks are bound to Host once, on creation, so Host must be set before the first show.
 */
namespace Vortelin.Game;

/// <summary>The skills tab of a mount: its special skill, then the passive ones.</summary>
public sealed class UIMountDetailStatusSkillList_Controller : MountTabView
{
    public required ITemplate<UIMountDetailStatusSkillListItem_Controller> assetItem;
    public required ScrollView scrollView;
    public readonly List<UIMountDetailStatusSkillListItem_Controller> listItem = [];

    public override Routine StartShow() => Restart(Show());

    public override Routine StartChange() => Restart(Change());

    public override void RefreshAffordable() => listItem.ForEach(row => row.RefreshShine(Mount));

    public UIMountDetailStatusSkillListItem_Controller CreateItemController()
    {
        var row = assetItem.Create(scrollView.Content);
        row.onCLickUpgradeActiveSkill = Host.OnClickButtonUpgradeActiveSkill;
        row.onCLickUpgradePassiveSkill = Host.OnClickButtonUpgradePassiveSkill;
        listItem.Add(row);
        return row;
    }

    private IEnumerator Show()
    {
        var (mount, index) = (Mount, 0);
        SkillRow.Fit(listItem, mount.activeSkills.Count + mount.passiveSkills.Count, CreateItemController);
        // Reused rows would otherwise show their old skill until their turn comes.
        listItem.ForEach(row => row.Node.SetActive(false));
        // One index runs through both loops: with 1 active and 4 passive skills, the passive ones
        // take rows 1 to 4.
        foreach (var skill in mount.activeSkills)
            yield return listItem[index++].StartShowActiveSkill(skill, mount);
        foreach (var skill in mount.passiveSkills)
            yield return listItem[index++].StartShowPassiveSkill(skill, mount);
    }

    private IEnumerator Change()
    {
        yield return new BehaviorList(this, [.. listItem.Select(row => row.StartHide())]);
        yield return Show();
    }
}
