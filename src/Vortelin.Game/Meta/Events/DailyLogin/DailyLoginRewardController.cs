/*
 * Runs the login calendar from a record of two things: how many rewards this round has given, and
 * the date of the last one. OnOpening draws the cells from it and lights the next reward. The
 * claim button, the lit cell and the video all lead to ClaimReward, which updates the record,
 * credits the reward and only then shows popups. CheckHasReward guards these paths and turns false
 * once today's date is recorded.
 */
using ItemID = Vortelin.Game.ItemInfo.ItemID;

namespace Vortelin.Game;

/// <summary>The login calendar: one reward a day, doubled for a video.</summary>
public sealed class DailyLoginRewardController : BackKeyPanel
{
    public required Node cellContainer;
    public required ITemplate<DailyLoginRewardCellController> cellTemplate;
    public required Node buttonClaim;
    public required Node buttonClaimX2;
    public required Node buttonClose;

    private readonly List<DailyLoginRewardCellController> cells = [];

    private static DailyLoginRewardData Record => DataManager.Instance.dailyLoginRewardData;

    private static List<WSRewardData> Calendar => GameInformation.instance.loginRewardInfo.rewards;

    private static DateTime Today => DataManager.Instance.calendar.Today;

    protected override string BackKeyEntry => "DailyLoginRewardController_OnCloseClicked";

    /// <summary>
    /// Only the date of the last claim counts. A missed day loses nothing, because the calendar
    /// moves on by claims and not by days.
    /// </summary>
    public static bool CheckHasReward() => Record.lastReceiveRewardDate.Date != Today;

    public void OnClaimClick()
    {
        if (CheckHasReward())
            StartRoutine(ClaimReward(1));
    }

    public void OnClaimX2Click()
    {
        if (AdsMediation.Instance.IsRewardedVideoReady())
            AdsMediation.Instance.ShowRewardedVideo(OnRewardVideoRewarded);
        else
            MenuAd.SayUnavailable();
    }

    public void OnRewardVideoRewarded()
    {
        // The day's reward may have been claimed while the video ran, so the check is made at its
        // end.
        if (!CheckHasReward())
            return;
        Scheduler.Run(ClaimReward(2));
        AdsAnalytics.LogVideoComplete("daily_x2_reward");
    }

    /// <summary>Offers the new day's gift on a calendar that is open.</summary>
    public void OnNewDay()
    {
        // A closed calendar needs no redraw, as OnOpening reads the record afresh.
        if (isShowing)
            OnOpening();
    }

    public override void Hide(Action? callback = null)
    {
        HomePanelController.Instance?.CalculateNotificationBadge();
        base.Hide(callback);
    }

    /// <summary>
    /// With 7 rewards, the seventh claim leaves the count at 7, and each cell stays checked for
    /// that day. On the next day 7 &gt;= 7 resets it to 0, and cell 0 glows.
    /// </summary>
    protected override void OnOpening()
    {
        // On the last day itself the calendar stays up, full.
        if (CheckHasReward() && Record.numberOfRewardReceived >= Calendar.Count)
            Record.numberOfRewardReceived = 0;
        cells.GrowTo(Calendar.Count, cellTemplate, cellContainer);
        foreach (var (day, cell) in cells.Index())
        {
            cell.SetData(day, Calendar[day], isReceived: day < Record.numberOfRewardReceived);
            // Each cell gets the handler, but only the lit one has its border switched on to be
            // tapped.
            cell.onGlowBorderClicked = OnClaimClick;
        }
        // The count is a valid index here because a full round was reset above.
        if (CheckHasReward())
            cells[Record.numberOfRewardReceived].ShowNewestDayEffect();
        RefreshButtons();
    }

    /// <summary>What stacks comes as one larger reward; anything else comes so many times.</summary>
    private static IEnumerable<WSRewardData> Multiplied(WSRewardData reward, int multiplier) =>
        reward.AsItem is { } item && Stacks(item.infoId)
            ? [new(item.infoId, item.quantity * multiplier)]
            : Enumerable.Range(0, multiplier).SelectMany(_ => OneByOne(reward));

    /// <summary>Opening takes one chest, whatever the size of its stack.</summary>
    private static IEnumerable<WSRewardData> OneByOne(WSRewardData reward) =>
        reward.AsItem is { } item && RewardRules.FateOf(item.infoId) == RewardFate.Opened
            ? Enumerable.Range(0, item.quantity).Select(_ => new WSRewardData(item.infoId, 1))
            : [new WSRewardData(reward)];

    /// <summary>
    /// Decides how a multiplier applies. Doubling 100 gold gives one reward of 200, while a stack
    /// of 3 items that are opened and don't stack gives six rewards of one each.
    /// </summary>
    private static bool Stacks(ItemID id) =>
        id is ItemID.gold or ItemID.diamond
        || ItemInfo.IsItemAConsumable(id)
        || (ItemInfo.IsChestInShop(id) && RewardRules.FateOf(id) == RewardFate.Kept);

    /// <summary>
    /// Runs after the count has gone up, so the first claim of a round is logged as day 1.
    /// </summary>
    private static void LogClaim()
    {
        var application = ApplicationManager.instance;
        application.LogMilestone("login_reward", ++CountAdjustStorage.Data.countLoginReward, 1, 3, 7, 14, 30);
        application.LogEvent(
            "login_reward",
            new() { ["day"] = Record.numberOfRewardReceived, ["player_lv"] = DataManager.Instance.playerData.level }
        );
    }

    /// <summary>Marks the day along with crediting it, so that quitting during the popups can't repeat it.</summary>
    private IEnumerator ClaimReward(int multiplier)
    {
        // With 4 rewards received, day becomes 4, the index of the fifth reward, and the record
        // moves to 5.
        var day = Record.numberOfRewardReceived++;
        Record.lastReceiveRewardDate = Today;
        // The list is built once, so the rewards credited are the same objects that the popups
        // show; OfType drops any null.
        var rewards = Multiplied(Calendar[day], multiplier)
            .Select(UtilitiesForWebserviceOffline.GetRewardFromMailDetail)
            .OfType<WSRewardData>()
            .ToList();
        rewards.ForEach(reward => ApplicationManager.instance.ReceiveReward(reward));
        LogClaim();
        // The claim buttons go before the popups start, not after them.
        RefreshButtons();
        yield return PopupManager.Instance.ShowInTurn(rewards);
        // Midnight may pass while the popups are open. The calendar is then redrawn with the new
        // gift instead of fading the claimed cell.
        if (CheckHasReward())
            OnNewDay();
        else
            cells[day].ShowAnimReceivedReward();
    }

    /// <summary>
    /// Claiming and closing exclude each other: the close button appears only when today's reward
    /// is taken.
    /// </summary>
    private void RefreshButtons()
    {
        buttonClaim.SetActive(CheckHasReward());
        buttonClaimX2.SetActive(CheckHasReward());
        buttonClose.SetActive(!CheckHasReward());
    }
}
