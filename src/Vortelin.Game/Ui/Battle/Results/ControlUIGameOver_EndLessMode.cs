/*
 * Shows an endless battle's result after the day's gift box. Install gives the box its own reward
 * data and the panels the loot, ShowOpening plays the box, and HandleCloseUI records the menu
 * screen to return to.
 */
namespace Vortelin.Game;

/// <summary>The result of an endless battle, which first fills the day's gift box.</summary>
public sealed class ControlUIGameOver_EndLessMode : GameOverWithChestController
{
    private const float GiftBoxPause = 1;

    public required PanelGiftBox panelGiftBox;

    protected override MainMenuDefaultScene NextScene => MainMenuDefaultScene.Endless;

    protected override string AdPlacement => "additional_reward_endless";

    public void Install(DataSubmitScoreEndlessMode result)
    {
        panelGiftBox.Install(result.endlessModeRewardData);
        // The loot is made without rewards, so its reward list stays empty; the reward data goes
        // to the gift box.
        InstallPanels(result, BattleLoot.Of(result.gamePlayCollectInfo), showsPets: true);
    }

    protected override IEnumerator ShowOpening()
    {
        yield return panelGiftBox.Show();
        // The filled box stays in view for a second before it is hidden.
        yield return Wait.Seconds(GiftBoxPause);
        panelGiftBox.Node.SetActive(false);
    }

    protected override void HandleCloseUI(bool goesOn)
    {
        // Set before the base method runs, so the screen is already chosen when closing begins.
        Data.mainMenuDefaultScreen = NextScene;
        base.HandleCloseUI(goesOn);
    }
}
