/*
 * Turns a prize card over in two quarter turns and swaps which side is active between them.
 * SetData fills the face and sets the received mark, and a click is handed to onClicked with the
 * card itself as the argument.
 */
namespace Vortelin.Game;

/// <summary>A card of the super bonus, with a prize on its face.</summary>
public sealed class SuperBonusPanelRewardCellController : Component
{
    private const float QuarterTurnSeconds = 0.2f;

    public required RewardCellController rewardCellController;
    public required Node receivedContainer;
    public required Node imgCheckMark;
    public required Node imgBack;
    public Action<SuperBonusPanelRewardCellController>? onClicked;

    public void SetData(SuperBonusRewardData data)
    {
        if (data.rewardData is { } prize)
            rewardCellController.SetData(prize);
        receivedContainer.SetActive(data.isReceived);
    }

    public void OnBackgroundClicked() => onClicked?.Invoke(this);

    public Routine TurnFaceDown() => StartRoutine(Flip(showsBack: true));

    public Routine TurnFaceUp() => StartRoutine(Flip(showsBack: false));

    public Wait ShowCheckMark()
    {
        receivedContainer.SetActive(true);
        // Shrunk to nothing first, so that the mark grows from zero even if it was already shown.
        imgCheckMark.Scale = Vector2.Zero;
        return imgCheckMark.TweenScale(1, 0.3f).Eased(Ease.OutBack).WaitForEnd();
    }

    private IEnumerator Flip(bool showsBack)
    {
        yield return Node.TweenTurn(90, QuarterTurnSeconds).WaitForEnd();
        // Swapped halfway through a flip of about 2 × 0.2 = 0.4 seconds; swapped at either end,
        // the change of side would show.
        imgBack.SetActive(showsBack);
        rewardCellController.Node.SetActive(!showsBack);
        yield return Node.TweenTurn(0, QuarterTurnSeconds).WaitForEnd();
    }
}
