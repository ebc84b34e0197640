/*
 * Turns a submitted battle score into the result screen for a story map or a tower floor. Install
 * has to run before the inherited Show, because it fills the panels and sets the state that
 * ShowOpening reads. Show then plays the stars, the shared panels and, once the loot is on screen,
 * the gold offer. The global game mode decides which parts apply and which menu screen follows.
 */
using static Vortelin.Game.GameSetting;

namespace Vortelin.Game;

/// <summary>The result of a story map or of a floor of the tower.</summary>
public sealed class ControlUIGameOver_StoryMode : GameOverWithChestController
{
    private const float FrontierPause = 1;

    /// <summary>The last story battle was lost.</summary>
    public static bool justLose;

    public required PanelStarInfo_StoryMode_Controller panelStarController;
    public required CoinDropPanel coinDropPanel;
    public required Node panel_win;
    public required Node panel_lose;

    /// <summary>Told the gold of the battle, and the bonus in it.</summary>
    public Action<int, int>? OnCollectCoin;

    private bool hasNewPetOrEquipment;

    static ControlUIGameOver_StoryMode() => GameLoop.ResetOnShutdown(() => justLose = false);

    protected override MainMenuDefaultScene NextScene =>
        IsStory ? MainMenuDefaultScene.Story : MainMenuDefaultScene.TowerOfTrials;

    private static bool IsStory => gamePlayMode == GamePlayMode.StoryMode;

    public void Install<TReply>(DataSubmitScoreOfMap<TReply> result, List<WSRewardData>? rewards)
    {
        // Only a story map that was won and had not been cleared before counts as a first win; a
        // tower floor doesn't.
        var loot = BattleLoot.Of(result.gamePlayCollectInfo, rewards) with
        {
            IsFirstWin = IsStory && result is { isWin: true, hadClearedBefore: false },
        };
        justLose = !result.isWin;
        SLog.Log($"stats{justLose}");
        // This must be known before InstallPanels, which calls UpgradeNotice to choose the badge.
        hasNewPetOrEquipment =
            loot.IsFirstWin && loot.Rewards.Any(reward => reward.AsPet != null || reward.AsEquipment != null);

        InstallPanels(result, loot, result.canShowPet);
        OnCollectCoin?.Invoke(loot.Gold, loot.BonusGold);
        coinDropPanel.Load(loot.Gold, loot.BonusGold);
        panel_win.SetActive(result.isWin);
        panel_lose.SetActive(!result.isWin);
        // The tower has no stage number or star goals to fill in, so it stops here with its own
        // text for an empty reward panel.
        if (!IsStory)
        {
            panelReward.panelTextEmpty.Key = "Result/NoFloorPrize";
            return;
        }
        var story = Data.storyModeData;
        // A map without an entry in the star list counts as having no goals met yet.
        var goalsMet = story.listStarData.ElementAtOrDefault(story.CurrentMapSelected)?.stars ?? [];
        panelResult.UpdateStageUI(story.CurrentMapSelected);
        var tally = result.gamePlayCollectInfo;
        panelStarController.Install(tally.stars, goalsMet, tally.goalsMet.Count(isMet => isMet));
    }

    protected override NoticeBadgeType? UpgradeNotice() =>
        hasNewPetOrEquipment ? NoticeBadgeType.Red : base.UpgradeNotice();

    protected override IEnumerator ShowOpening()
    {
        var story = Data.storyModeData;
        if (justLose && story.currentMap >= GameInformation.instance.chapterPackAuToPopupUnlockStage)
            Data.shopData.loseBattleCountToShowChapterPack--;
        // Only the furthest map reached gets the pause; a replayed map shows its stars at once.
        if (story.CurrentMapSelected == story.currentMap)
            yield return Wait.Seconds(FrontierPause);
        panelStarController.Show();
    }

    protected override void OnLootShown()
    {
        base.OnLootShown();
        coinDropPanel.ShowOffer();
    }

    protected override void HandleCloseUI(bool goesOn)
    {
        MainMenuScreenController.Current?.homePanel.CheckAndShowSpecialOfferButton();
        base.HandleCloseUI(goesOn);
    }
}
