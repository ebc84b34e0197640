namespace Vortelin.Game;

/// <summary>The state of one monthly card. The fields and their order are the save format.</summary>
public class MonthlyCardData
{
    public bool Paid;

    /// <summary>When the card runs out; the minimum date while it is not running.</summary>
    public DateTime ExpiredDay;

    /// <summary>The last day whose reward was delivered.</summary>
    public DateTime LastReceivedRewardDate;

    /// <summary>Purchases made while the card was already running; each added its benefits again.</summary>
    public int ExtensionCount;

    private static int DaysPerPurchase => GameInformation.instance.MonthlyPackConfig.GetExpirationDays();

    public void ResetData()
    {
        Paid = false;
        ExpiredDay = DateTime.MinValue;
        LastReceivedRewardDate = DateTime.MinValue;
        ExtensionCount = 0;
    }

    /// <summary>Starts the card, or extends a running one from its current end.</summary>
    public void SetIsPaid(bool paid)
    {
        Paid = paid;
        if (ExpiredDay == DateTime.MinValue)
            ExpiredDay = DateTimeHelper.Instance.GetTimeNow();
        else
            ExtensionCount++;
        ExpiredDay = ExpiredDay.AddDays(DaysPerPurchase);
    }

    /// <summary>Runs a card whose dates a spoilt file has lost for what was paid. No clock shows the last year of all.</summary>
    public void RestoreSpoiltDates()
    {
        var length = DaysPerPurchase * (ExtensionCount + 1);
        var giftsLeft = Math.Clamp((ExpiredDay.Date - LastReceivedRewardDate).Days, 0, length);
        if (ExpiredDay.Year == DateTime.MaxValue.Year)
            ExpiredDay = DateTimeHelper.Instance.GetTimeNow().AddDays(length);
        LastReceivedRewardDate = ExpiredDay.Date.AddDays(-giftsLeft);
    }

    public bool IsValid() => Paid && LastReceivedRewardDate <= ExpiredDay.Date;

    /// <summary>
    /// Resets the card and answers true when it has run out by then; otherwise marks the days up to then as delivered.
    /// </summary>
    public bool CalculateExpiredDate(DateTime time)
    {
        if (time > ExpiredDay)
        {
            ResetData();
            return true;
        }

        // A clock that is set back doesn't take back what was delivered.
        if (time.Date > LastReceivedRewardDate)
            LastReceivedRewardDate = time.Date;
        return false;
    }
}
