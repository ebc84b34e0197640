/*
 * Shows at the start of a battle which gift box is at stake. Show picks the layout from the game
 * mode: daily progress for the endless mode, a plain box for a tower floor or an uncleared story
 * map, and nothing otherwise. While the panel is enabled it listens for the new day and calls Show
 * again.
 */
using static Vortelin.Game.GameSetting;

namespace Vortelin.Game;

/// <summary>Shows, until the first touch, the gift box that this battle can win.</summary>
public sealed class PanelGiftBox_StartGameplay_Controller : Component
{
    public required GiftBoxView box;
    public required Label textTitle;
    public required Label textDescription;
    public required Label textLimit;
    public required PanelGiftBox_TimeLeft_Controller timeLeftController;
    public required Sprite? spriteGiftTowerMode;

    private static DataManager Data => DataManager.Instance;

    public void Show()
    {
        // True when the selected map is the furthest one reached; replaying an earlier story map
        // hides the panel.
        var isNewMap = Data.storyModeData.CurrentMapSelected == Data.storyModeData.currentMap;
        if (gamePlayMode == GamePlayMode.Endless)
            ShowEndlessMode();
        else if (gamePlayMode == GamePlayMode.TowerOfTrials || (gamePlayMode == GamePlayMode.StoryMode && isNewMap))
            ShowMapReward();
        else
            Hide();
    }

    /// <summary>
    /// Switching the node off also ends the subscription to the new day, so midnight doesn't bring
    /// a hidden panel back.
    /// </summary>
    public void Hide() => Node.SetActive(false);

    // Midnight brings new boxes.
    protected override void OnEnable() => ApplicationManager.onNewDayArrived += Show;

    protected override void OnDisable() => ApplicationManager.onNewDayArrived -= Show;

    private void ShowEndlessMode()
    {
        var rules = GameInformation.instance.endlessModeInfo.dailyBattleGiftBoxInfo;
        var (progress, now) = (Data.endlessModeRewardData, DateTimeHelper.Instance.GetTimeNow());
        var boxesLeft = Math.Max(0, rules.max - progress.receivedRewardToday);
        Node.SetActive(true);
        // What is shot beyond a full box doesn't count for the next one.
        textLimit.Text = Loc.Format("UI/Daily Limit", boxesLeft);
        textDescription.Text = Loc.Format(
            "GamePlay/Shoot {0} enemies to open",
            rules.limitPoint - progress.currentPoint
        );
        textDescription.Node.SetActive(boxesLeft > 0);
        // The cast keeps the fraction: 20 of 50 points give 0.4, where whole numbers would give 0.
        box.SetProgress((float)progress.currentPoint / rules.limitPoint);
        // Follows SetProgress because a box that can't be won empties its bar.
        box.SetAvailable(boxesLeft > 0);
        // Seconds until the next midnight, so 23:30 gives 1800. No callback is needed, as the new
        // day's event redraws the panel.
        timeLeftController.Install((int)(now.Date.AddDays(1) - now).TotalSeconds);
        timeLeftController.Node.SetActive(boxesLeft == 0);
    }

    private void ShowMapReward()
    {
        Node.SetActive(true);
        textTitle.Node.SetActive(false);
        textLimit.Node.SetActive(false);
        textDescription.Text = Loc.Get("GamePlay/Clear stage to get reward");
        box.SetProgress(0);
        // Only the tower changes the picture; a story map keeps the one already on the box.
        if (gamePlayMode == GamePlayMode.TowerOfTrials)
            box.imageGiftBox.Sprite = spriteGiftTowerMode;
    }
}
