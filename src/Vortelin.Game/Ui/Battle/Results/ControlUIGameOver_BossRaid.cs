/*
 * Shows a boss raid's result behind an opening gift box. Install fills the box and the panels from
 * the submitted result, and ShowOpening then plays the box and clears it away.
 */
namespace Vortelin.Game;

/// <summary>The result of a boss raid, which first counts the health bars that were broken.</summary>
public sealed class ControlUIGameOver_BossRaid : GameOverWithChestController
{
    private const float GiftBoxPause = 0.25f;

    public required PanelGiftBox_BossRaid panelGiftBox;

    protected override MainMenuDefaultScene NextScene => MainMenuDefaultScene.BossRaid;

    public void Install(DataSubmitScoreStoryMode result)
    {
        var tally = result.gamePlayCollectInfo;
        // Taking the rewards from the loot gives the box an empty list when the response has none.
        var loot = BattleLoot.Of(tally, result.response.rewards);
        panelGiftBox.Install(loot.Rewards, tally.BossRaidMultiplier, tally.score);
        InstallPanels(result, loot, result.canShowPet);
        // This comes after InstallPanels, so the panels' setup can't undo it.
        panelButton.btn_Upgrade.Node.SetActive(false);
    }

    protected override IEnumerator ShowOpening()
    {
        yield return panelGiftBox.DoActionShow();
        yield return Wait.Seconds(GiftBoxPause);
        panelGiftBox.Node.SetActive(false);
    }
}
