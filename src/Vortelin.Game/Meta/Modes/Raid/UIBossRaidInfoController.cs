/*
 * Writes the localised description on each Show, so the panel has to call it again when the day's
 * boss changes.
 */
namespace Vortelin.Game;

/// <summary>The raid's tab that describes today's boss.</summary>
public sealed class UIBossRaidInfoController : Component
{
    public required Label _textBossInfoDescription;

    public void Show()
    {
        Node.SetActive(true);
        ApplicationManager.instance.LogEvent("boss_raid_view_info");
        _textBossInfoDescription.Text = Loc.Get(BossRaidStorage.Instance.Data.CurrentStageDetailInfo.I2KeyDescription);
    }
}
