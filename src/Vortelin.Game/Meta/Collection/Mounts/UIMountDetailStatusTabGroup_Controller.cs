/*
 * Turns a tab number into its toggle and tells the host when a different tab is switched on, upon
 * which the host has the status panel build that tab's view.
 */
namespace Vortelin.Game;

/// <summary>The three tabs of the mount's status panel, all off at first.</summary>
public sealed class UIMountDetailStatusTabGroup_Controller : MountScreenPart
{
    public required Toggle tabStat;
    public required Toggle tabSkills;
    public required Toggle tabEquip;

    private Toggle? lastSelectedTab;

    public Toggle TabAt(int index) =>
        index switch
        {
            MountDetailUIData.SkillTab => tabSkills,
            MountDetailUIData.EquipmentTab => tabEquip,
            _ => tabStat,
        };

    public void OnSwitchOn(Toggle toggle)
    {
        // A repeated signal from the open tab would otherwise build its view anew.
        if (toggle == lastSelectedTab)
            return;
        lastSelectedTab = toggle;
        Host.OnChangeTab();
    }

    public void Refresh() => tabEquip.Interactable = Mount.hasSummoned;

    public void OnClickEquipmentDisabled() => PopupManager.Toast("MountPetDetail/Brivel not summoned yet");
}
