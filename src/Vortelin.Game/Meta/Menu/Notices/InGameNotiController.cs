namespace Vortelin.Game;

/// <summary>Turns gains for the piggy bank and the fortune tree into notices at the top of the menu, one at a time.</summary>
public sealed class InGameNotiController : Component
{
    private static InGameNotiController? current;

    /// <summary>Set by screens that must not be left just now, such as the spinning wheel.</summary>
    public static bool BlockingAllClicked;

    public required PiggyNotiView piggyView;
    public required FortuneTreeNotiView fortuneTreeView;

    private InGameNotiView? currentView;

    static InGameNotiController() => GameLoop.ResetOnShutdown(() => (current, BlockingAllClicked) = (null, false));

    /// <summary>Null outside the menu, where no notice is shown.</summary>
    public static InGameNotiController? Instance => current.OrNull();

    /// <param name="value">The tokens gained, or the diamonds that went into the piggy bank.</param>
    public void UpdateNotifyEvent(ItemInfo.ItemID itemId, int value)
    {
        if (itemId == ItemInfo.ItemID.diamond)
            UpdateNotifyPiggyBank(value);
        else if (itemId == ItemInfo.ItemID.FortuneToken)
            UpdateNotifyFortuneTree(value);
    }

    protected override void OnCreate() => (current, BlockingAllClicked) = (this, false);

    private void UpdateNotifyPiggyBank(int value)
    {
        var data = DataManager.Instance;
        var tracker = data.playerData.listPiggySpent?.Find(level => level.levelIdx == data.playerData.piggyLevelIndex);
        if (tracker != null && data.metaEvent_20_Data is { } piggy && TryTakeTurn(piggyView))
            piggyView.Load(Maths.RoundToInt(tracker.piggySpent), piggy.DiamondLimit, value);
    }

    private void UpdateNotifyFortuneTree(int value)
    {
        var data = DataManager.Instance;
        if (
            !data.CheckFeatureAvailable(FeatureKeys.FortuneTree)
            || data.metaEvent_RoadGift?.GetNodeLevel() is not (var row, > 0 and var nextRow, var cost)
        )
            return;
        var tokens = Math.Clamp(data.playerData.GetStackableItemNum(ItemInfo.ItemID.FortuneToken), 0, cost);
        if (TryTakeTurn(fortuneTreeView))
            fortuneTreeView.Load(row, nextRow, tokens, cost, value);
    }

    /// <summary>A notice keeps the place until it has hidden, unless a more important one wants it.</summary>
    private bool TryTakeTurn(InGameNotiView view)
    {
        if (currentView is { Node.ActiveSelf: true } && currentView != view)
        {
            if (currentView.IsShowing && view.Priority <= currentView.Priority)
                return false;
            currentView.Hide();
        }
        currentView = view;
        return true;
    }
}
