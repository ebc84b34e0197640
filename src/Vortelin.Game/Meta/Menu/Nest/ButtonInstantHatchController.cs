namespace Vortelin.Game;

/// <summary>The button of the perk that opens an egg for free once a day.</summary>
public sealed class ButtonInstantHatchController : Component
{
    public required Button button;
    public required Label textCountdown;

    private static PlayerData Player => DataManager.Instance.playerData;

    /// <param name="onRefresh">Runs when the wait for the next free hatch is over.</param>
    public void RefreshUI(Action onRefresh)
    {
        StopAllRoutines();
        Node.SetActive(Player.HasPerk(ItemInfo.ItemID.EggHatchPerk));
        if (!Node.ActiveSelf)
            return;
        var isUsed = Player.IsUsedDailyEggHatch();
        button.Interactable = !isUsed;
        textCountdown.Node.SetActive(isUsed);
        HighlighterManager.StartSetVisible(button.Image, !isUsed);
        if (isUsed)
            StartRoutine(WaitForNextHatch(onRefresh));
    }

    public void Hide() => Node.SetActive(false);

    private IEnumerator WaitForNextHatch(Action onRefresh)
    {
        while (!Player.IsNextEggHatchPerkAvailable())
        {
            textCountdown.Text = TimeText.Clock((int)Player.GetNextEggHatchPerkTime().TotalSeconds);
            yield return Wait.Seconds(1);
        }
        Player.ResetEggHatchPerk();
        onRefresh();
    }
}
