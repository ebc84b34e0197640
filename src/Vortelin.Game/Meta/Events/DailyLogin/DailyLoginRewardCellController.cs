/*
 * Shows one calendar day as received, claimable or still to come. SetData puts the cell in a
 * resting state without glow, so ShowNewestDayEffect has to come after it. ShowAnimReceivedReward
 * fades to the same look that SetData gives a received day.
 */
namespace Vortelin.Game;

/// <summary>One day of the login calendar.</summary>
public sealed class DailyLoginRewardCellController : Component
{
    private const float FadeSeconds = 0.3f;

    public required RewardCellController rewardCell;
    public required Node glowBorder;
    public required Node glow;
    public required Label txtDay;
    public required Node imgCheck;
    public Action? onGlowBorderClicked;

    private Graphic[] Faded => [rewardCell.icon, rewardCell.iconFull, rewardCell.txtQuantity];

    public void SetData(int index, WSRewardData reward, bool isReceived)
    {
        // The index counts from zero, so index 0 is labelled as day 1.
        txtDay.Text = Loc.Format("UI/DAY", index + 1);
        rewardCell.SetData(reward);
        SetGlowing(false);
        imgCheck.SetActive(isReceived);
        // White is set too, since a cell may be grey from the last round of the calendar.
        foreach (var graphic in Faded)
            graphic.Color = isReceived ? Color.Grey : Color.White;
    }

    public void ShowNewestDayEffect() => SetGlowing(true);

    public void ShowAnimReceivedReward()
    {
        SetGlowing(false);
        imgCheck.SetActive(true);
        foreach (var graphic in Faded)
            graphic.TweenColor(Color.Grey, FadeSeconds);
    }

    public void OnGlowBorderClicked() => onGlowBorderClicked?.Invoke();

    private void SetGlowing(bool isGlowing)
    {
        glow.SetActive(isGlowing);
        glowBorder.SetActive(isGlowing);
    }
}
