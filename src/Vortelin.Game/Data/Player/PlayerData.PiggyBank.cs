/*
 * Moves a share of spent diamonds, and a configured sum for each watched video, into a bank that
 * is filled level by level. Spending reaches it through the Diamond setter and videos through
 * OnWatchedAdsPiggyBank; both end in UpdatePiggyBalance, which caps the balance and raises the
 * notices. Each level has its own tracker, found by piggyLevelIndex, so raising the index moves
 * saving on to another balance. Without the event's data nothing is added.
 */
namespace Vortelin.Game;

public partial class PlayerData
{
    /// <summary>The diamond balance. A share of whatever is spent goes into the piggy bank.</summary>
    public int Diamond
    {
        get => diamond;
        set
        {
            var spent = diamond - value;
            diamond = value;
            if (spent <= 0)
                return;

            // The cast keeps fractions: 15 diamonds spent at 10 percent save 1.5. Writing the
            // diamond field directly bypasses this.
            if (IsPiggyBankActive() && PiggyEvent is { } piggy)
                UpdatePiggyBalance((float)spent * piggy.PercentOfDiamondSaved(piggyLevelIndex) / 100);
            justBoughtIAPPackage = false;
            SLog.Log("Spend diamond");
        }
    }

    private static MetaEvent_20_Data? PiggyEvent =>
        DataManager.isInited ? DataManager.Instance.metaEvent_20_Data : null;

    private List<PiggySpentTracker> PiggyLevels => listPiggySpent ??= [];

    private PiggySpentTracker? CurrentPiggyLevel => PiggyLevels.Find(tracker => tracker.levelIdx == piggyLevelIndex);

    /// <summary>
    /// With a maximum of 3, indexes 0 to 2 take a share of spending; the purchase that makes it 3
    /// ends that.
    /// </summary>
    public bool IsPiggyBankActive() =>
        PiggyEvent is { isStillActive: true } piggy && piggyLevelIndex < piggy.MaxPiggyLevel;

    public float CurrentPiggyBankSpent() => CurrentPiggyLevel?.piggySpent ?? 0;

    public bool IsPiggyBankFull() => PiggyEvent is { } piggy && CurrentPiggyBankSpent() >= piggy.DiamondLimit;

    public void UpdatePiggyBalance(float value)
    {
        if (PiggyEvent is not { } piggy)
            return;

        var tracker = CurrentPiggyLevel;
        if (tracker == null)
            PiggyLevels.Add(tracker = new PiggySpentTracker { levelIdx = piggyLevelIndex });

        // Notices compare rounded balances instead of rounding each share, so small shares add up:
        // going from 1.4 to 1.7 announces 1 diamond, from 1.0 to 1.4 none.
        var savedBefore = Maths.RoundToInt(tracker.piggySpent);
        tracker.piggySpent += value;
        if (tracker.piggySpent >= piggy.DiamondLimit)
        {
            tracker.piggySpent = piggy.DiamondLimit;
            // Must run before the mark is set, or the screen would never be asked for; the |=
            // keeps a request that is still pending.
            MainMenuScreenController.WILL_SHOW_PIGGY_UI |= !tracker.markedFullNoti;
            tracker.markedFullNoti = true;
            HomePanelController.HAS_READ_PIGGY_BANK = false;
        }
        // A full piggy takes nothing more, and a small share may not make a whole diamond.
        var added = Maths.RoundToInt(tracker.piggySpent) - savedBefore;
        if (added > 0)
            InGameNotiController.Instance?.UpdateNotifyEvent(ItemInfo.ItemID.diamond, added);
    }

    public void OnPurchasePiggyBankSuccess()
    {
        if (PiggyEvent is not { } piggy)
            return;
        if (piggyLevelIndex < piggy.MaxPiggyLevel)
            piggyLevelIndex++;
        else
            piggy.didBuyPiggyBank = true;
    }

    /// <summary>Pays a watched video into the piggy bank; false when today's limit is used up.</summary>
    public bool OnWatchedAdsPiggyBank()
    {
        var videos = DataManager.Instance.videoAdData;
        var tuning = GameInformation.instance.videoAdInfo;
        if (videos.piggyRVCount >= tuning.MaxPiggyAdsPerDay)
        {
            Log.Error("reched limit!");
            return false;
        }
        videos.piggyRVCount++;
        UpdatePiggyBalance(tuning.PiggyAdsEarn);
        return true;
    }

    private void MigratePiggyBank()
    {
        SLog.Log("Validate piggy bank data!");
        if (piggyBank <= 0)
            return;
        // levelIdx stays 0, so the old balance goes to the first level. Zeroing the field
        // afterwards keeps the next ValidateData from adding it again.
        PiggyLevels.Add(new PiggySpentTracker { piggySpent = piggyBank });
        piggyBank = 0;
    }
}
