/*
 * Animates progress towards the daily gift box, counting down the enemies still missing. Install
 * draws the state from before the battle, and Show then counts to the state after it. If nothing
 * is missing, Show opens the box, refills the counter for the next one and switches to the
 * countdown when no more can be won.
 */
namespace Vortelin.Game;

/// <summary>The day's gift box on the endless result. Its counter is the number of enemies still to shoot.</summary>
public sealed class PanelGiftBox : Component
{
    private const float FillSeconds = 1;
    private const float TickVolume = 0.5f;

    public required GiftBoxView box;
    public required Label textProgress;
    public required PanelGiftBox_TimeLeft_Controller timeLeftController;
    public required PanelGiftBoxOpenerController panelGiftBoxOpener;

    private EndlessModeRewardData endlessModeRewardData = new();
    /// <summary>
    /// The whole number last drawn, which Count compares with to find when a tick is due.
    /// </summary>
    private int shownCount;

    private static int Limit => GameInformation.instance.endlessModeInfo.dailyBattleGiftBoxInfo.limitPoint;

    public void Install(EndlessModeRewardData data)
    {
        endlessModeRewardData = data;
        // The countdown gets its end time before SetAvailable can switch its node on, because
        // switching it on starts the counting.
        timeLeftController.Install(data.rewardAvailableTimeLeft, () => SetAvailable(true));
        ShowMissing(MissingAt(data.lastPoint));
        // Comes after ShowMissing, since an unavailable box resets its bar to empty.
        SetAvailable(data.canGetCurrentReward);
    }

    public IEnumerator Show()
    {
        var data = endlessModeRewardData;
        if (!data.canGetCurrentReward)
            yield break;
        var missing = MissingAt(data.currentPoint);
        yield return Count(MissingAt(data.lastPoint), missing, ticks: true);
        if (missing > 0)
            yield break;

        yield return GiftBoxView.Open(panelGiftBoxOpener, data.rewards ?? []);
        // The counter runs back up to the full limit, which empties the bar for the next box.
        yield return Count(0, Limit, ticks: false);
        SetAvailable(data.canGetMoreReward);
    }

    /// <summary>
    /// Stays between 0 and the limit: with a limit of 50, 20 points leave 30 missing, and 60 points
    /// leave 0.
    /// </summary>
    private static int MissingAt(int points) => Math.Clamp(Limit - points, 0, Limit);

    private Wait Count(int from, int to, bool ticks) =>
        Tween
            .Progress(
                this,
                FillSeconds,
                t =>
                {
                    var missing = Maths.SmoothStep(from, to, t);
                    // The tween passes through fractions, so the sound plays only when the whole
                    // number changes. ShowMissing updates shownCount afterwards, so the comparison
                    // must come first.
                    if (ticks && (int)missing != shownCount)
                        AudioManager.PlaySound(DataAudioList.Instance.listAudioInUi.soundProgress, TickVolume);
                    ShowMissing(missing);
                }
            )
            .Linear()
            .WaitForEnd();

    private void ShowMissing(float missing)
    {
        shownCount = (int)missing;
        // With 30 of 50 missing the bar stands at 0.4.
        box.SetProgress(1 - missing / Limit);
        textProgress.Text = Loc.Format("GamePlay/Shoot {0} enemies to open", shownCount);
        // It keeps its place while the full box opens.
        textProgress.Alpha = shownCount > 0 ? 1 : 0;
    }

    private void SetAvailable(bool isAvailable)
    {
        box.SetAvailable(isAvailable);
        textProgress.Node.SetActive(isAvailable);
        timeLeftController.Node.SetActive(!isAvailable);
    }
}
