namespace Vortelin.Game;

/// <summary>The countdown to the super bonus's next set of prizes.</summary>
public static class SuperBonusWeek
{
    private static SuperBonusData Bonus => DataManager.Instance.shopData.superBonusData;

    /// <summary>Counts down for ever, and rolls each new week that nobody else has.</summary>
    public static IEnumerator CountDown(Label text, Action onNewWeek)
    {
        var weekEnd = Bonus.refreshTime;
        while (true)
        {
            Bonus.CheckAndRefreshRewardForNewWeek();
            if (weekEnd != Bonus.refreshTime)
                onNewWeek();
            weekEnd = Bonus.refreshTime;
            text.Text = TimeText.Days(
                TimeSpan.FromSeconds(ShopCounter.SecondsUntil(DateTimeHelper.GetNextMondayOfWeek()))
            );
            yield return Wait.Seconds(1);
        }
    }
}
