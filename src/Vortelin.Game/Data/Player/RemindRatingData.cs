namespace Vortelin.Game;

/// <summary>When to ask the player for a rating. Saved: the fields' names and order are the format.</summary>
public class RemindRatingData
{
    private const int DefaultHighScoreCeiling = 3;

    public int maxTimeGetHighScoreInEndLessMode = DefaultHighScoreCeiling;
    public int timeGetHighScore;
    public bool remindAgain = true;

    /// <summary>The story has moved on since the prompt was last put off.</summary>
    public bool forcedRemind;

    public bool CanShowPopupRemindRating() =>
        remindAgain && forcedRemind && MainMenuScreenController.Current?.tabBarPanelController.InMainTab() == true;

    /// <summary>Ends the reminders. A review that can't be shown falls back to the store's page.</summary>
    public void RateNow(bool openAppStore, Action? onDone = null)
    {
        if (!remindAgain)
            return;
        remindAgain = false;
        if (!openAppStore)
            return;
        Services.Review.Show(wasShown =>
        {
            onDone?.Invoke();
            if (!wasShown)
                Services.Device.OpenUrl(Constant.LINK_RATE_APP);
        });
    }

    public void AddTimeGetHighScoreInEndLessMode()
    {
        if (remindAgain && timeGetHighScore < maxTimeGetHighScoreInEndLessMode)
            timeGetHighScore++;
    }

    public void RateLater()
    {
        if (!remindAgain)
            return;
        forcedRemind = false;
        maxTimeGetHighScoreInEndLessMode = DefaultHighScoreCeiling;
        timeGetHighScore = 0;
    }
}
