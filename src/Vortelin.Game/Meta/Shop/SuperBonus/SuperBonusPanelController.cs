/*
 * Shows the week's prizes on a grid and runs a pick as a chain of routines. Pick sets isPicking,
 * then DealAndPick raises and shuffles the unwon cards, waits for OnCellPicked to set pickedCell,
 * and lets Reveal pay for and show the prize. Each cell shows the prize at its own index in
 * Bonus.rewards, and Refresh restores that match after a change. While isPicking is set,
 * OnCloseClicked does nothing and no new week's prizes are rolled.
 */
namespace Vortelin.Game;

/// <summary>The week's prizes as cards. For tickets they are turned over and shuffled, and the player picks one.</summary>
public sealed class SuperBonusPanelController : BackKeyPanel
{
    private const float StepSeconds = 0.2f;
    private const float MaskAlpha = 0.9f;

    public required ITemplate<SuperBonusPanelRewardCellController> cellTemplate;
    public required GridLayout gridLayoutCell;
    public required Label txtRefreshTime;
    public required Label txtTicketYouHave;
    public required Label txtStartPickingPrice;
    public required Button btnStartPicking;
    public required Node allRewardReceived;

    /// <summary>Like the text that asks for a tap, a child of the grid, so that cards can be raised above it.</summary>
    public required Image maskStartPicking;
    public required Label txtTap1ItemToPick;

    /// <summary>Gives its place to the prompt during a pick.</summary>
    public required Label txtHint;

    private readonly List<SuperBonusPanelRewardCellController> cells = [];
    private SuperBonusPanelRewardCellController? pickedCell;

    protected override string BackKeyEntry => "SuperBonusPanelController_OnCloseClicked";

    private static SuperBonusData Bonus => DataManager.Instance.shopData.superBonusData;

    public override void Show()
    {
        base.Show();
        Refresh();
        StartRoutine(SuperBonusWeek.CountDown(txtRefreshTime, Refresh));
    }

    public void Refresh()
    {
        cells.GrowTo(Bonus.rewards.Count, cellTemplate, gridLayoutCell.Node);
        foreach (var (cell, prize) in cells.Zip(Bonus.rewards))
        {
            cell.onClicked = OnCellPicked;
            cell.SetData(prize);
        }
        txtTicketYouHave.Text = $"{Bonus.ticket:N0}";
        txtStartPickingPrice.Text = $"{Bonus.ticketRequired}";
        allRewardReceived.SetActive(Bonus.didReceiveAllReward);
        btnStartPicking.Node.SetActive(!Bonus.didReceiveAllReward);
        btnStartPicking.Interactable = Bonus.CanPick;
    }

    public override void OnCloseClicked()
    {
        if (!Bonus.isPicking)
            Hide();
    }

    public void OnStartPickingClicked()
    {
        if (!Bonus.isPicking && Bonus.CanPick)
            StartRoutine(Pick());
    }

    /// <summary>
    /// Only the first tap counts, until DealAndPick clears the field.
    /// </summary>
    public void OnCellPicked(SuperBonusPanelRewardCellController cell) => pickedCell ??= cell;

    private static void FadeIn(Graphic graphic, float alpha)
    {
        graphic.Alpha = 0;
        graphic.Node.SetActive(true);
        graphic.TweenAlpha(alpha, StepSeconds);
    }

    private static void FadeOut(Graphic graphic) =>
        graphic.TweenAlpha(0, StepSeconds).OnComplete(() => graphic.Node.SetActive(false));

    private IEnumerator Pick()
    {
        // The local makes sure that the flag is cleared on the same object that it was set on. The
        // finally block also runs if the enumerator is disposed midway; a flag left set would
        // block closing and the weekly refresh.
        var bonus = Bonus;
        bonus.isPicking = true;
        try
        {
            yield return DealAndPick();
        }
        finally
        {
            bonus.isPicking = false;
        }
    }

    private IEnumerator DealAndPick()
    {
        // The grid could otherwise lay the cards out again while they are raised and moved.
        gridLayoutCell.Enabled = false;
        var hidden = cells
            .Zip(Bonus.rewards)
            .Where(card => !card.Second.isReceived)
            .Select(card => card.First)
            .ToList();
        yield return Raise(hidden);
        yield return Shuffle(hidden);

        FadeIn(txtTap1ItemToPick, 1);
        txtHint.TweenAlpha(0, StepSeconds);
        // Drops any tap made during the shuffle.
        pickedCell = null;
        while (pickedCell is null)
            yield return null;
        var picked = pickedCell;
        yield return Reveal(picked);

        // Reveal has refreshed the cells, so these cards show the prizes left in their new places.
        foreach (var cell in hidden.Where(cell => cell != picked))
            cell.TurnFaceUp();
        FadeOut(maskStartPicking);
        FadeOut(txtTap1ItemToPick);
        txtHint.TweenAlpha(1, StepSeconds);
        yield return Wait.Seconds(2 * StepSeconds);
        // Raise moved only the unwon cards to the end. With the second of four won, the order is
        // 2, 1, 3, 4; moving each to the end in turn gives 1, 2, 3, 4 again before the grid is
        // switched on.
        cells.ForEach(cell => cell.Node.MoveToLast());
        gridLayoutCell.Enabled = true;
        Refresh();
    }

    private IEnumerator Raise(List<SuperBonusPanelRewardCellController> hidden)
    {
        FadeIn(maskStartPicking, MaskAlpha);
        // The order of these moves stacks the prompt above the mask and the unwon cards above
        // both. Cards already won stay below the mask.
        maskStartPicking.Node.MoveToLast();
        txtTap1ItemToPick.Node.MoveToLast();
        foreach (var cell in hidden)
        {
            cell.Node.MoveToLast();
            cell.Node.TweenScale(1.3f, 1);
        }
        yield return Wait.Seconds(1);
    }

    private IEnumerator Shuffle(List<SuperBonusPanelRewardCellController> hidden)
    {
        foreach (var cell in hidden)
        {
            cell.TurnFaceDown();
            cell.Node.TweenScale(1, StepSeconds);
        }
        yield return Wait.Seconds(0.5f);

        var middle = cells[cells.Count / 2].Node.LocalPosition;
        foreach (var card in hidden.Select(cell => cell.Node))
        {
            // The return position is read while the sequence is built, so each card goes back to
            // its own place. The movement is only for show: Bonus.Pick shuffles the prizes.
            Tween
                .Sequence(card)
                .Then(card.TweenLocalPosition(middle, StepSeconds))
                .Rest(StepSeconds)
                .Then(card.TweenLocalPosition(card.LocalPosition, StepSeconds));
        }
        // Covers the way in, the rest and the way back, 0.2 seconds each.
        yield return Wait.Seconds(3 * StepSeconds);
    }

    /// <summary>The prize is paid for and credited before it is seen, so that quitting neither loses nor redraws it.</summary>
    private IEnumerator Reveal(SuperBonusPanelRewardCellController picked)
    {
        var claim = new RewardClaim(RewardRoute.AtOnce, MailDetail.MailType.Event);
        if (Bonus.Pick(cells.IndexOf(picked)).rewardData is { } prize)
            claim.CreditAnew(prize);

        // Pick has rearranged the rewards, so the cells must take them in before the card is
        // turned. The received mark is then hidden until the card is face up.
        Refresh();
        picked.receivedContainer.SetActive(false);
        yield return picked.TurnFaceUp();
        yield return Wait.Seconds(0.5f);
        yield return picked.ShowCheckMark();
        MainMenuScreenController.Current?.UpdateCashValue();
        yield return PopupManager.Instance.ShowInTurn(claim.Shown);
    }
}
