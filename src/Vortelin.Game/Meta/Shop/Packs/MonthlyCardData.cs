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

    /// <summary>The end of the run before, and how often that was extended.</summary>
    public DateTime lastExpiredDay;
    public int lastExtensionCount;

    /// <summary>By how many days the card's dates are ahead of the clock, where that was set back to before the purchase.</summary>
    public int daysAhead;

    private DateTime Bought =>
        ExpiredDay.AddDays(-GameInformation.instance.MonthlyPackConfig.GetExpirationDays() * (ExtensionCount + 1));

    /// <summary>When the card runs out by the present clock.</summary>
    public DateTime ExpiredDayByClock => ExpiredDay == DateTime.MinValue ? ExpiredDay : ExpiredDay.AddDays(-daysAhead);

    public void ResetData()
    {
        Paid = false;
        ExpiredDay = DateTime.MinValue;
        LastReceivedRewardDate = DateTime.MinValue;
        ExtensionCount = 0;
        daysAhead = 0;
    }

    /// <summary>Starts the card, or extends a running one from its current end.</summary>
    public void SetIsPaid(bool paid)
    {
        Paid = paid;
        if (ExpiredDay == DateTime.MinValue)
            ExpiredDay = DateTimeHelper.Instance.GetTimeNow();
        else
            ExtensionCount++;
        ExpiredDay = ExpiredDay.AddDays(GameInformation.instance.MonthlyPackConfig.GetExpirationDays());
    }

    /// <summary>A card whose end a spoilt file has lost runs for its usual time from now.</summary>
    public void CheckAndFixDateTimeBug()
    {
        var now = DateTimeHelper.Instance.GetTimeNow();
        if (IsSpoilt(ExpiredDay))
            (ExpiredDay, ExtensionCount) = (
                now.AddDays(GameInformation.instance.MonthlyPackConfig.GetExpirationDays()),
                0
            );
        // Without its last gift's date, a running card would owe one for each day since the calendar began.
        if (IsSpoilt(LastReceivedRewardDate) || (Paid && LastReceivedRewardDate == default))
            LastReceivedRewardDate = now.Date;
        if (IsSpoilt(lastExpiredDay))
            lastExpiredDay = default;

        // No clock shows the last year that a date can hold.
        static bool IsSpoilt(DateTime date) => date.Year == DateTime.MaxValue.Year;
    }

    /// <summary>A card that was bought while the clock was behind runs from the right day once that is known.</summary>
    public void MoveIfBoughtIn(WrongTime time)
    {
        // One that has brought gifts of later days was there before the clock went back.
        if (!Paid || LastReceivedRewardDate > time.End.Date)
            return;
        var bought = Bought;
        if (bought < time.Start || bought > time.End + ClockData.Noticeable)
            return;
        ExpiredDay += time.Correction;
        if (LastReceivedRewardDate >= bought.Date)
            LastReceivedRewardDate += (bought + time.Correction).Date - bought.Date;
    }

    /// <summary>
    /// The present by the card's own dates. A card from the future was bought by a clock that was ahead, or the clock is behind
    /// now. Either way it runs on from where it stands, and takes the clock's dates again if that leaps back to them.
    /// </summary>
    public DateTime Follow(DateTime now)
    {
        var nextGift = LastReceivedRewardDate.AddDays(1);
        var date = now.Date.AddDays(daysAhead);
        if (date < Bought.AddDays(-1))
            daysAhead = (LastReceivedRewardDate - now.Date).Days;
        else if (daysAhead > 0 && date > nextGift)
        {
            if (now.AddDays(1) >= LastReceivedRewardDate)
                daysAhead = 0;
            else if (date > ExpiredDay)
                daysAhead = (nextGift - now.Date).Days;
        }
        return now.AddDays(daysAhead);
    }

    public bool IsValid() => Paid && LastReceivedRewardDate <= ExpiredDay.Date;

    /// <summary>
    /// Resets the card and answers true when it has run out by then; otherwise marks the days up to then as delivered.
    /// </summary>
    public bool CalculateExpiredDate(DateTime time)
    {
        if (time > ExpiredDay)
        {
            (lastExpiredDay, lastExtensionCount) = (ExpiredDayByClock, ExtensionCount);
            ResetData();
            return true;
        }

        // A clock that is set back doesn't take back what was delivered.
        if (time.Date > LastReceivedRewardDate)
            LastReceivedRewardDate = time.Date;
        return false;
    }

    /// <summary>
    /// Takes a card up again that a clock set ahead has ended, and answers whether there was one. Its gifts have all come.
    /// </summary>
    public bool ResumeIfEndedEarly(DateTime time)
    {
        if (Paid || time >= lastExpiredDay)
            return false;
        (Paid, ExpiredDay, ExtensionCount) = (true, lastExpiredDay, lastExtensionCount);
        LastReceivedRewardDate = ExpiredDay.Date;
        return true;
    }
}
