namespace Vortelin.Game;

/// <summary>Shows the stage list by itself. The world map does its job in the game, so no button leads here.</summary>
public sealed class StageListPopup : BackKeyPanel
{
    public const string ScreenKey = "StageList";

    public required UIStageList_Controller list;

    protected override void OnOpening() => list.StartShow(stage => list.StartChange(stage), isFirstLoad: true);
}
