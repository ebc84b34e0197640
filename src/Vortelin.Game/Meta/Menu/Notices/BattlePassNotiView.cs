/*
 * Fills in the mission's description and has the base class count the bar up from zero, even when
 * the notice is already up; a tap leads to the mission screen.
 */
namespace Vortelin.Game;

/// <summary>Shows progress in a mission of the season pass.</summary>
public sealed class BattlePassNotiView : InGameNotiView
{
    public required Label txtMissionDesc;

    public override IN_GAME_NOTI NotiType => IN_GAME_NOTI.BATTLE_PASS;

    public void Load(string missionDescription, int progress, int target)
    {
        txtMissionDesc.Text = missionDescription;
        Show(progress, target, fromStart: true);
    }

    protected override void Open() => MainMenuScreenController.Current?.GoToScreen(ScreenID.Mission);
}
