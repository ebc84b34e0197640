/*
 * Shows a batch of rewards as cells that start at scale zero and pop up one at a time, then waits
 * until the popup is closed. ShowMultiReward fills the cells, starts PopCells beside itself and
 * ends with UntilClosed. PopCells finishes by setting showCompleted, the gate that both the OK
 * button and the back key meet in OnButtonOKClicked. The subclass changes the title's easing, the
 * back-key entry and, through Decorate, the stars on a cell.
 */
namespace Vortelin.Game;

/// <summary>A grid of rewards that pop in one after the other. It can be closed once all are there.</summary>
public class PopupRewardListController : IPopupController
{
    private const float TitleSeconds = 0.5f;
    private const float OpeningPause = 0.1f;
    private const float SecondsBetweenCells = 0.2f;
    private const float PopScale = 1.2f;
    private const float PopSeconds = 0.15f;
    private const float SettleSeconds = 0.1f;

    public required Node title;
    public required RewardCellList rewardItems;

    /// <summary>Scrolls when there are more rewards than the screen holds.</summary>
    public required ScrollView scrollView;

    /// <summary>Holds the OK button, which shows once it works.</summary>
    public required CanvasGroup okGroup;

    public bool showCompleted { get; private set; }

    protected virtual Ease TitleEase => Ease.OutBack;

    protected override float Shade => 1;

    protected virtual string BackKeyEntry => "RewardDetailListPanelController_OnButtonOKClicked";

    /// <summary>Ends when the popup has closed.</summary>
    public IEnumerator ShowMultiReward(List<WSRewardData> rewards, bool runScaleAnim, Action? _onClose)
    {
        onClose = _onClose;
        RegisterBackKey(BackKeyEntry, OnButtonOKClicked);
        // Shuts the gate before any cell appears, or a popup shown a second time would still count
        // as completed.
        SetCompleted(false);
        if (runScaleAnim)
            title.TweenScale(1, TitleSeconds).From(Vector2.Zero).Eased(TitleEase).InRealTime();

        rewardItems.Show(rewards);
        foreach (var cell in rewardItems.Shown)
        {
            // Comes after the filling, because an override reads the cell's reward and its stars
            // would otherwise be overwritten.
            Decorate(cell);
            (cell as RewardCellV2Controller)?.ShowName();
            // The cells are reused, and a tween left from an earlier showing would work against
            // the zero scale set next.
            cell.Node.KillTweens();
            cell.Node.Scale = Vector2.Zero;
        }

        StartRoutine(PopCells());
        yield return UntilClosed();
    }

    public void OnButtonOKClicked()
    {
        if (showCompleted)
            CloseOnPress();
    }

    protected virtual void Decorate(RewardCellController cell) { }

    private IEnumerator PopCells()
    {
        scrollView.VerticalPosition = 1;
        yield return Wait.RealSeconds(OpeningPause);
        foreach (var cell in rewardItems.Shown)
        {
            cell.Node.GetInChildren<ParticleEmitter>()?.Play();
            AudioManager.PlaySound(DataAudioList.Instance.listAudioInUi.showRewardPanel);
            // Takes 0.15 + 0.1 = 0.25 seconds, a little more than the 0.2 between cells, so one
            // cell is still settling when the next starts.
            Tween
                .Sequence(cell.Node)
                .Then(cell.Node.TweenScale(PopScale, PopSeconds))
                .Then(cell.Node.TweenScale(1, SettleSeconds))
                .InRealTime();
            scrollView.ScrollTo(cell, animated: true);
            yield return Wait.RealSeconds(SecondsBetweenCells);
        }

        // Five cells get here after about 0.1 + 5 × 0.2 = 1.1 seconds, an empty list after 0.1.
        SetCompleted(true);
    }

    private void SetCompleted(bool isCompleted)
    {
        showCompleted = okGroup.BlocksPointer = isCompleted;
        okGroup.Alpha = isCompleted ? 1 : 0;
    }
}

/// <summary>The grid for a chest of soulstones, whose cells show the stars that each mount starts with.</summary>
public sealed class PopupRewardShipShardController : PopupRewardListController
{
    protected override Ease TitleEase => Ease.OutQuad;

    protected override string BackKeyEntry => "RewardDetailPanelController_OnButtonOKClicked";

    protected override void Decorate(RewardCellController cell)
    {
        // The filling drew this item with no stars, so the mount's count is added here; a cell
        // that doesn't match keeps what it has.
        if (
            cell is { rewardType: RewardCellController.RewardType.Item, item: { } stone }
            && GameInformation.instance.GetMountInfoByItemId(stone.infoId) is { } mount
        )
            cell.SetStar(mount.basicLevelEvolution);
    }
}
