namespace Vortelin.Game;

/// <summary>The kinds of notice.</summary>
public enum IN_GAME_NOTI
{
    NONE = 0,
    PIGGY = 1,
    BATTLE_PASS = 2,
    FORTUNE_TREE = 3,
}

/// <summary>Turns gains for the piggy bank and the fortune tree into notices at the top of the menu, one at a time.</summary>
public sealed class InGameNotiController : Component
{
    private static InGameNotiController? current;

    /// <summary>Set by screens that must not be left just now, such as the spinning wheel.</summary>
    public static bool BlockingAllClicked;

    public required PiggyNotiView piggyView;
    public required FortuneTreeNotiView fortuneTreeView;
    public required BattlePassNotiView battlePassView;

    private InGameNotiView? currentView;

    /// <summary>What a battle's result kept from being shown. It looks up the amounts once it may, since a festival can end meanwhile.</summary>
    private Action? postponed;

    private static bool IsResultUp => Scenes.Find<IGameOverUIController>() != null;

    static InGameNotiController() => GameLoop.ResetOnShutdown(() => (current, BlockingAllClicked) = (null, false));

    /// <summary>Null outside the menu, where no notice is shown.</summary>
    public static InGameNotiController? Instance => current.OrNull();

    private InGameNotiView[] Views => [piggyView, battlePassView, fortuneTreeView];

    /// <param name="value">The tokens gained, or the diamonds that went into the piggy bank.</param>
    public void UpdateNotifyEvent(ItemInfo.ItemID itemId, int value)
    {
        Action? show = itemId switch
        {
            ItemInfo.ItemID.diamond => () => UpdateNotifyPiggyBank(value),
            ItemInfo.ItemID.FortuneToken => () => UpdateNotifyFortuneTree(value),
            _ => null,
        };
        if (show != null && IsResultUp)
            postponed = show;
        else
            show?.Invoke();
    }

    /// <summary>Shows a notice, unless one that is at least as important keeps the place until it has hidden.</summary>
    /// <param name="load">Fills the view, which brings it up.</param>
    public void SpawnView(InGameNotiView view, Action load)
    {
        SLog.Log($"SpawnView: {view.NotiType}");
        if (currentView is { Node.ActiveSelf: true } && currentView != view)
        {
            if (currentView.IsShowing && view.Priority <= currentView.Priority)
                return;
            currentView.Hide();
        }
        currentView = view;
        load();
    }

    /// <summary>For developers: the piggy bank's notice, with made-up values.</summary>
    public void TestShow() => SpawnView(piggyView, () => piggyView.Load(120, 500, 20));

    public void TestHide() => HideView(IN_GAME_NOTI.PIGGY);

    public void HideView(IN_GAME_NOTI type) => ViewOf(type)?.Hide();

    /// <summary>Nothing in the game uses it at present.</summary>
    public void SetBlockingClick(IN_GAME_NOTI type, bool value) => ViewOf(type)?.SetBlockingOpen(value);

    /// <summary>Nothing in the game uses it at present.</summary>
    public void SetBlockingAllNoti(bool value) => Array.ForEach(Views, view => view.SetBlockingOpen(value));

    protected override void OnCreate() => (current, BlockingAllClicked) = (this, false);

    protected override void OnUpdate()
    {
        // What follows a result, such as a level-up, would be covered, and the notice couldn't be tapped.
        if (postponed is not { } show || IsResultUp || MainMenuScreenController.Current?.IsValidFlowQueue() == true)
            return;
        postponed = null;
        show();
    }

    private InGameNotiView? ViewOf(IN_GAME_NOTI type) => Array.Find(Views, view => view.NotiType == type);

    private void UpdateNotifyPiggyBank(int value)
    {
        var data = DataManager.Instance;
        var tracker = data.playerData.listPiggySpent?.Find(level => level.levelIdx == data.playerData.piggyLevelIndex);
        // Without a button for it, nobody would find it again.
        if (!HomePanelController.IsPiggyBankUnlocked || tracker == null || data.metaEvent_20_Data is not { } piggy)
            return;
        var saved = Maths.RoundToInt(tracker.piggySpent);
        SpawnView(piggyView, () => piggyView.Load(saved, piggy.DiamondLimit, value));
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
        SpawnView(fortuneTreeView, () => fortuneTreeView.Load(row, nextRow, tokens, cost, value));
    }
}
